// What the server is told of a fight, in the texts that it reads.
import type { Calculator } from "#game_core/fight/calculator";
import { Value } from "#game_core/fight/value";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { encodeBase64 } from "#platform/host/base64";
import { game } from "../../../globals";
import type { FightResult } from "../../../player/fight_stage";

export function serializeEquippedConsumables(): string {
  const slots = game.Profile.getConsumables().getEquippedConsumablesSlots();
  return SerializationService.serialize(slots);
}

/** The health that each enemy has kept, 0 to 1: the mission's next fight may go on from there. */
export function serializeMissionState(calculator: Calculator): string {
  const health = calculator.fightAI.unitsRight.map((unit) => [
    unit.getId(),
    unit.getNormalizedHealth(),
  ]);
  return encodeBase64(JSON.stringify(Object.fromEntries(health)));
}

export function serializeHeroesStates(result: FightResult): string {
  const entries = Object.entries(result).map(
    ([slot, health]) => [slot, new Value(health)] as const,
  );
  return SerializationService.serialize(new Map(entries));
}

import { PlayerObjectID } from "../fight_constants";
import type { Unit } from "../unit";
import { Effect } from "./effect";

/** Shows its targets' abilities as blocked; whoever casts asks for this effect and refuses. */
export class Silence extends Effect {
  override init(): void {
    for (const target of this.targets) {
      if (target.isInParty()) this.setDisabled(target, true);
    }
  }

  /** Also for those who left the field meanwhile: their stun ends too. */
  override remove(): void {
    for (const target of this.targets) this.setDisabled(target, false);
  }

  protected setDisabled(unit: Unit, isDisabled: boolean): void {
    if (!unit.isInParty()) return;
    // Something else may disable it still.
    if (!isDisabled && !unit.canCast(this.calculator)) return;
    const command = isDisabled ? "on_ability_disabled" : "on_ability_enabled";
    this.calculator.cmd.push(PlayerObjectID, command, {
      party_id: unit.getPartyId(),
      unit: unit.objectId,
    });
  }
}

// Writes the commands of one attack or ability in the simulation's order.

import { Dictionary } from "#game_core/fight/dictionary";
import { convertAbilityVisuals, toValueArray } from "#game_core/fight/player_utils";
import { game } from "../../globals";
import type { FightPitch } from "./fight_pitch";

/** The target shows its damage once the blow has landed. */
export function pushAttack(pitch: FightPitch, attackerId: string, targetId: string): void {
  pitch.queue.push(attackerId, "attack", { target_id: targetId });
  // Pushed between the attack and the damage, since the order of pushing is what ties the target's
  // reaction to the blow.
  pitch.queue.wait(attackerId, "deal_damage");
  pushDamage(pitch, targetId, "physical");
}

/**
 * The id is looked up before anything is pushed, so an unknown one throws and leaves the queue as
 * it was. With no targets the cast and its wait are still pushed, but no damage follows.
 */
export function pushAbility(
  pitch: FightPitch,
  casterId: string,
  abilityId: string,
  targetIds: readonly string[],
): void {
  const ability = game.AbilityDatabase.getAbilityDescription(abilityId);
  if (!ability) throw new Error(`There is no ability "${abilityId}"`);
  const targets = targetIds.map((objectId) => Dictionary.fromMap({ objectId, uid: objectId }));
  pitch.queue.push(casterId, "use_ability", {
    ability_id: abilityId,
    visuals: convertAbilityVisuals(ability.visuals),
    targets: toValueArray(targets),
  });
  pitch.queue.wait(casterId, "ability_used");
  // One wait serves the whole ability: for three targets, six commands follow it, two for each.
  for (const targetId of targetIds) pushDamage(pitch, targetId, "ability");
}

function pushDamage(pitch: FightPitch, targetId: string, style: "physical" | "ability"): void {
  // The amounts are fixed and not worked out from each other, so a second call for the same target
  // sends the same 0.6 and -1234 again.
  const blow = { weapon_type: "rangedBullet", dodged: false };
  pitch.queue.push(targetId, "on_damage_received", { ...blow, health_value: 0.6 });
  pitch.queue.push(targetId, "show_popup_text", { is_number: true, text: "-1234", style });
}

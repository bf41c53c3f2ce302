import type { Dictionary } from "#game_core/fight/dictionary";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import type { TargetUnit } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";
import { Area } from "./area";

/** Slots of the model that hold the grenades, hidden until one is thrown. */
const GRENADE_SLOTS = new Map([
  ["abl_hero_solvane_base_flash", "wp_grenade_yellow"],
  ["abl_hero_solvane_base_electric", "wp_grenade_green"],
  ["abl_hero_solvane_base_red", "wp_grenade_purple"],
]);

/** The caster holds the grenade from the order until the throw is over. */
export class AreaSolvane extends Area {
  override build(
    caster: UnitObject,
    targets: readonly TargetUnit[],
    visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction {
    const slotName = GRENADE_SLOTS.get(abilityId);
    if (!slotName) throw new Error(`No grenade belongs to ability "${abilityId}"`);
    const slot = caster.getUnitNode()?.getSkeleton().findSlot(slotName);
    if (!slot) throw new Error(`Unit #${caster.__objectId} has no slot "${slotName}"`);
    const throwing = super.build(caster, targets, visuals, abilityId, onStarted);
    slot.alpha = 1;
    return sequence([
      throwing,
      exec(() => {
        slot.alpha = 0;
      }),
    ]);
  }
}

import type { Dictionary } from "../../../game_core/fight/dictionary";
import type { IAction } from "../actions/action";
import type { TargetUnit } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";
import { AttackRanged } from "./attack_ranged";

/** The shot that ends an aim, after which the caster moves in its own way again. */
export class AttackRangedAim extends AttackRanged {
  override build(
    caster: UnitObject,
    targets: readonly TargetUnit[],
    visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction {
    return super.build(caster, targets, visuals, abilityId, () => {
      const listener = caster.getUnitNode()?.getStateListener();
      listener?.wait("idle_normal", () => caster.setDefaultAnimationController());
      onStarted?.();
    });
  }
}

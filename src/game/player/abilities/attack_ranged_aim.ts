import type { IAction } from "../actions/action";
import type { AbilityUse } from "./ability_use";
import { AttackRanged } from "./attack_ranged";

/** The shot that ends an aim, after which the caster moves in its own way again. */
export class AttackRangedAim extends AttackRanged {
  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster } = use;
    return super.stepsOf(use, () => {
      const listener = caster.getUnitNode()?.getStateListener();
      listener?.wait("idle_normal", () => caster.setDefaultAnimationController());
      onStarted();
    });
  }
}

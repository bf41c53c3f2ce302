/*
 * Replaces the damage about to reach its owner with 0 and floats a text over the owner instead of
 * a number.
 */
import type { Calculator } from "../calculator";
import { PopupText } from "../popup_text";
import { FightBehavior } from "./fight_behavior";

/** Nothing hurts its owner. */
export class AbsorptionDamage extends FightBehavior {
  protected override onOwnerHurt(calc: Calculator): number {
    const popup = { isNum: false, text: "fight_absorbed", style: "shield" } as const;
    PopupText.show(calc.cmd, this.owner.objectId, popup);
    return 0;
  }

  toString(): string {
    return "[absorption_damage]";
  }
}

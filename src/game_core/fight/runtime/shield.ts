/*
 * Keeps a pool that absorbs damage for one unit and reports its level to the presentation.
 * `setCapacity` has to come before `init`, which announces the value. A hit runs through
 * `onOwnerHurt` and `weaken`; at zero the behaviour is removed, and `destroy` takes the bar away.
 */
import type { Calculator } from "../calculator";
import { PopupText } from "../popup_text";
import { FightBehavior } from "./fight_behavior";

/** The bar that stands in for the health bar while a shield holds. */
export const SHIELD_BAR = {
  res_low: "fight:ui/hp_bar/health_bar_full_yellow_4px.png",
  res_top: "fight:ui/hp_bar/health_bar_full_blue_4px.png",
};

/** Swallows every hit on its owner until it is used up; the last one whole, however large. */
export class Shield extends FightBehavior {
  shieldMax = 0;
  shieldValue = 0;

  setCapacity(capacity: number): void {
    this.shieldMax = capacity;
    this.shieldValue = capacity;
  }

  getShieldValue(): number {
    return this.shieldValue;
  }

  override init(calc: Calculator): void {
    calc.cmd.push(this.owner.objectId, "on_shield_appeared", {
      value: this.shieldValue,
      ...SHIELD_BAR,
    });
  }

  override destroy(calc: Calculator): void {
    calc.cmd.push(this.owner.objectId, "on_shield_destroyed");
  }

  protected override onOwnerHurt(calc: Calculator, damage: number): number {
    this.owner.earnIncomeRage(calc, damage);
    this.weaken(calc, damage);
    PopupText.show(calc.cmd, this.owner.objectId, {
      isNum: true,
      text: `${Math.floor(damage)}`,
      style: "shield",
    });
    if (this.shieldValue === 0) calc.removeBehavior(this);
    return 0;
  }

  /**
   * Leaves removal to the caller, which must test for 0 afterwards.
   */
  protected weaken(calc: Calculator, damage: number): void {
    // Stops at exactly 0, which the callers compare with: 30 left and a hit of 45 give 0, not -15.
    this.shieldValue = Math.max(this.shieldValue - damage, 0);
    calc.cmd.push(this.owner.objectId, "on_shield_damage", {
      health_value: this.shieldValue / this.shieldMax,
    });
  }

  toString(): string {
    return "[shield]";
  }
}

import type { Calculator } from "../calculator";
import { PopupText } from "../popup_text";
import type { Unit } from "../unit";
import { FightBehavior } from "./fight_behavior";

/** Nothing hurts its owner. */
export class AbsorptionDamage extends FightBehavior {
  override onDamageReceived(calc: Calculator, unit: Unit): number | undefined {
    if (unit !== this.owner) return undefined;
    const popup = { isNum: false, text: "fight_absorbed", style: "shield" } as const;
    PopupText.show(calc.cmd, unit.objectId, popup);
    return 0;
  }

  toString(): string {
    return "[absorption_damage]";
  }
}

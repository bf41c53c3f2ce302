import type { Calculator } from "../calculator";
import { PopupText } from "../popup_text";
import type { Unit } from "../unit";
import { FightBehavior } from "./fight_behavior";

/** Its owner's auto-attacks miss with a fixed chance; abilities do not. */
export class Blind extends FightBehavior {
  constructor(
    owner: Unit,
    objectId: string,
    readonly probability: number,
  ) {
    super(owner, objectId);
  }

  override onDamageReceived(
    calc: Calculator,
    unit: Unit,
    attacker: Unit | undefined,
    damage: number,
    isAbility: boolean,
  ): number | undefined {
    // What was dodged already needs no second word.
    if (isAbility || attacker !== this.owner || damage <= 0) return undefined;
    if (calc.random() > this.probability) return undefined;
    const popup = { isNum: false, text: "fight_dodge", style: "dodge" } as const;
    PopupText.show(calc.cmd, unit.objectId, popup);
    return 0;
  }

  toString(): string {
    return "[blind]";
  }
}

/*
 * Takes an effect or a behaviour off the fight through the calculator, which has a separate
 * removal method for each. The choice is made by instanceof, so Effect has to be a real import
 * here and not a type-only one.
 */
import type { Calculator } from "../calculator";
import { Effect } from "../effects/effect";
import type { IFightBehavior } from "../runtime/i_fight_behavior";
import type { IEventAction } from "./i_event_action";

export class ActionRemoveEffect implements IEventAction {
  constructor(private readonly effect: Effect | IFightBehavior) {}

  run(calc: Calculator): void {
    if (this.effect instanceof Effect) {
      calc.trace?.(`Removing effect ${this.effect} from ${this.effect.targets[0]?.objectId ?? ""}`);
      calc.removeEffect(this.effect);
    } else {
      calc.removeBehavior(this.effect);
    }
  }
}

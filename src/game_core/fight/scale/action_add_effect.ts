import type { Calculator } from "../calculator";
import { Effect } from "../effects/effect";
import type { IFightBehavior } from "../runtime/i_fight_behavior";
import type { IEventAction } from "./i_event_action";

/** Effects go through the recast rules, behaviours straight into the calculator's list. */
export class ActionAddEffect implements IEventAction {
  constructor(private readonly effect: Effect | IFightBehavior) {}

  run(calc: Calculator): void {
    if (this.effect instanceof Effect) {
      calc.addEffect(this.effect);
      return;
    }
    calc.trace?.(`Adding behavior ${this.effect}`);
    calc.addBehavior(this.effect);
  }
}

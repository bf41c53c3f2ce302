/*
 * Reports a "tick" command under the effect's object id, then lets the effect do its tick, so that
 * commands from the tick itself come after.
 */
import type { Calculator } from "../calculator";
import type { Effect } from "../effects/effect";
import type { IEventAction } from "./i_event_action";

export class ActionEffectTick implements IEventAction {
  constructor(private readonly effect: Effect) {}

  run(calc: Calculator): void {
    calc.cmd.push(this.effect.objectId, "tick");
    this.effect.tick();
  }
}

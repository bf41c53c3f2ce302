import type { Calculator } from "../calculator";

/** What an event of the active-time line does when it falls due. */
export interface IEventAction {
  run(calc: Calculator): void;
}

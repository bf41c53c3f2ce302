import type { ATBEventOwner } from "./atb_event_owner";
import type { IEventAction } from "./i_event_action";

/** One entry of the active-time line; positions are fight seconds. */
export class ATBEvent {
  readonly owner: ATBEventOwner;
  position: number;
  private readonly action: IEventAction;

  constructor(owner: ATBEventOwner, position: number, action: IEventAction) {
    this.owner = owner;
    this.position = position;
    this.action = action;
  }

  getAction(): IEventAction {
    return this.action;
  }

  /** Asked after the action has run: whether the event stays on the line. */
  process(): boolean {
    return false;
  }

  /** Its owner is no longer sped up or slowed. */
  resumePace(_now: number): void {}
}

// The fight's clock and agenda: a position in fight seconds and the events due along it.
import type { ATBEvent } from "./atb_event";
import type { ATBEventOwner } from "./atb_event_owner";

export class ATBScale {
  /** The longest stretch, in seconds, that is walked in frame time before an event. */
  static readonly MaxDelta = 1.0;

  private position = 0;
  /** In the order of addition, which settles who goes first at equal positions. */
  private readonly events: ATBEvent[] = [];

  get_position(): number {
    return this.position;
  }

  addEvent(event: ATBEvent): void {
    this.events.push(event);
  }

  removeEvent(event: ATBEvent): void {
    const index = this.events.indexOf(event);
    if (index >= 0) this.events.splice(index, 1);
  }

  removeEvents(owner: ATBEventOwner): void {
    let kept = 0;
    for (const event of this.events) {
      if (event.owner !== owner) this.events[kept++] = event;
    }
    this.events.length = kept;
  }

  resumePace(owner: ATBEventOwner): void {
    for (const event of this.events) if (event.owner === owner) event.resumePace(this.position);
  }

  hasEvent(test: (event: ATBEvent) => boolean): boolean {
    return this.events.some(test);
  }

  /** Advances by `dt` seconds, but stops on the next event and returns it when it falls due. */
  move(dt: number): ATBEvent | undefined {
    const next = this.findNextEvent(this.position);
    let target = this.position + dt;
    if (next) {
      if (next.position - this.position > ATBScale.MaxDelta) {
        target = next.position - ATBScale.MaxDelta + dt;
      }
      if (next.position <= target) {
        this.position = next.position;
        return next;
      }
    }
    this.position = target;
    return undefined;
  }

  findNextEvent(position: number): ATBEvent | undefined {
    let next: ATBEvent | undefined;
    for (const event of this.events) {
      if (event.position >= position && (!next || event.position < next.position)) next = event;
    }
    return next;
  }
}

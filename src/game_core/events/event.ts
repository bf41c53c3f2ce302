import type { EventType } from "../model/enums";

/** Something that happened to the player outside the screen on show; from the server or from the client itself. */
export class Event {
  /** What it is about: an item, a hero, a clan, a daily mission, or the new account level. */
  declare objectId?: string | number | null;
  declare data?: unknown;

  constructor(
    public id: string,
    public type: EventType,
    public createdAt: Date,
  ) {}
}

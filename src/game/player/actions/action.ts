/** One running piece of the fight's playback, driven by whoever holds it. */
export interface IAction {
  /** Once a frame; false when it is done, after which it is not called again. */
  update(): boolean;
  /** Asks it to end early: from its next update on. Its children are left where they stand. */
  finish(): void;
  /** Told instead of a further update when whoever holds it was cut off: takes away what it shows. */
  abandon?(): void;
}

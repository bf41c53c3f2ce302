/** Something that moves in a screen's interface. */
export interface UiAnimation {
  /** Seconds since the last frame. True while it goes on. */
  update(dt: number): boolean;
}

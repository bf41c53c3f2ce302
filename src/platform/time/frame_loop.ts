// Calls once for each frame of the browser, at most 60 times a second: some of the game counts frames.

const FRAME_MS = 1000 / 60;
/** Displays of 60 Hz tick a little early or late; none of their frames may be left out. */
const TOLERANCE_MS = 2;

/** Decides which of the display's ticks are frames. */
export class FramePacer {
  private dueMs = Number.NEGATIVE_INFINITY;

  isDue(nowMs: number): boolean {
    if (nowMs < this.dueMs - TOLERANCE_MS) return false;
    // Kept on the beat, so that faster displays get 60 frames and not the next lower part of their own rate.
    this.dueMs = Math.max(this.dueMs + FRAME_MS, nowMs - TOLERANCE_MS);
    return true;
  }
}

/** `frame` gets the seconds since the one before. */
export function startFrameLoop(frame: (seconds: number) => void): void {
  const pacer = new FramePacer();
  let lastMs = performance.now();
  const tick = (nowMs: number) => {
    // Asked for first: an error in one frame must not stop the game.
    requestAnimationFrame(tick);
    if (!pacer.isDue(nowMs)) return;
    const seconds = Math.max(0, nowMs - lastMs) / 1000;
    lastMs = nowMs;
    frame(seconds);
  };
  requestAnimationFrame(tick);
}

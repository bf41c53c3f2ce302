import { ScreenTouch, type TouchPhase } from "#platform/input/input";
import { platform } from "#platform/platform";

/** Lets code tap the screen: whoever listens to touches hears of these as of a finger's. */
export class MockedInputService {
  /** A tap at a point of the view, y up: it begins and ends within the call. */
  touch(x: number, y: number): void {
    const touch = new ScreenTouch(undefined, { x, y }, { x: 0, y: 0 });
    for (const phase of ["began", "ended"] satisfies TouchPhase[]) {
      platform.input.dispatchTouch(phase, [touch]);
    }
  }
}

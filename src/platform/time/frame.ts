// One frame of the game, the same in the browser and without it.
import type { SteppedActionManager } from "../actions/action_manager";
import type { SceneDirector } from "../nodes/director";
import { runAll } from "../run_all";
import type { FrameScheduler } from "./scheduler";

/** After a long gap the game goes on where it stood: no frame counts for more. */
const LONGEST_FRAME_S = 0.25;

export interface FrameParts {
  director: SceneDirector;
  actions: SteppedActionManager;
  scheduler: FrameScheduler;
}

/** Everything that moves reads the same interval: capped and scaled. The picture is drawn afterwards. */
export function stepFrame({ director, actions, scheduler }: FrameParts, realSeconds: number): void {
  const interval = Math.min(realSeconds, LONGEST_FRAME_S) * scheduler.timeScale;
  director.setLastFrameInterval(interval);
  const stages = [
    () => actions.step(interval),
    () => scheduler.step(interval),
    () => director.changeScene(),
  ];
  runAll(stages, (stage) => stage());
}

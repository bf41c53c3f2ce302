import { platform } from "#platform/platform";
import { Scene } from "./scene";

/** Nothing while the preload screen is on show, which is none of the game's own. */
export function runningScene(): Scene | undefined {
  const scene = platform.director.getRunningScene();
  return scene instanceof Scene ? scene : undefined;
}

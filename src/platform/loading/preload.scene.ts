import type { PlayScene } from "#tools/playground/play_scene";
import { platform } from "../platform";

/** One of the files is broken: the screen offers to try again, and goes on by itself after a while. */
export const scene: PlayScene = {
  title: "Preload screen",
  open() {
    // Errors are what this page is about.
    platform.log.level = "off";
    platform.loader.retryDelayMs = 1;
    platform.loader.retryOfferS = 10;
    platform.loader.preload(["/src/favicon.svg", "data:,broken.json"], () =>
      platform.director.popScene(),
    );
  },
};

// Wires the client up on a platform that is running, and opens the first screen.

import { Application } from "#engine/application";
import { setClientServices } from "#engine/globals";
import { Sound } from "#game_core/model/enums";
import { SoundMap } from "#game_core/model/sounds/sound_map";
import { version } from "../../package.json";
import { CLASS_LIST } from "./class_list";
import { Shake } from "./client/effects/shake";
import { initEventsQueue } from "./client/events/init_events_queue";
import { keepUpWithServer, readAfterAbsence } from "./client/meta/reread_player";
import { registerClientClasses } from "./client/ui/layout_classes";
import { Config } from "./core/config";
import { TransitionLog } from "./core/log/transition_log";
import { Initializer } from "./core/login/initializer";
import { restoreVolumes } from "./core/platform/audio_settings";
import { Platform } from "./core/platform/platform";
import { game } from "./globals";
import { fillFightTables } from "./player/fill_fight_tables";
import { LoaderScene } from "./scenes/login/loader/loader_scene";
import { openFirstScreen } from "./scenes/login/open_first_screen";

/**
 * Sets up sound volumes, engine services, classes, fight tables, the log and the event queue, and
 * only then hands control to the application. The engine gets what it needs from the game as
 * values and callbacks, so it need not import game code. The first screen opens from the onStart
 * callback, after this setup is complete, and onAfterResume rereads the player when the client
 * comes back.
 */
export function startClient(): void {
  restoreVolumes();

  setClientServices({
    touchZone: { width: Config.TOUCH_ZONE_WIDTH, height: Config.TOUCH_ZONE_HEIGHT },
    touchMoveThresholdPx: Config.TOUCH_MOVE_THRESHOLD,
    // Asked at each call rather than fixed here; "web" stands in when no platform is reported.
    runningPlatform: () => Platform.getRunningPlatform() ?? "web",
    bundlesUrl: Config.BUNDLES_URL,
    showLoader: (urls, completion) => LoaderScene.preload(urls, completion),
    sounds: new SoundMap(),
    clickSound: Sound.ButtonClick,
    shake: (...shake) => new Shake(...shake),
  });
  // "1.4.2" gives 1, 4 and 2, and "1.4" gives 0 as the last part. The defaults cover missing parts
  // only: a suffix such as "2-beta" would become NaN.
  const [major = 0, minor = 0, rev = 0] = version.split(".").map(Number);
  const application = new Application({ major, minor, rev });
  registerClientClasses();
  fillFightTables();
  Object.assign(game.classes, CLASS_LIST);
  // One log under two names, so entries made through either end up together.
  game.LogService = game.services.sessionLog = new TransitionLog();
  initEventsQueue();
  keepUpWithServer();
  Initializer.boot();

  application.run({ onStart: openFirstScreen, onAfterResume: readAfterAbsence });
}

// Wires the client up on a platform that is running, and opens the first screen.

import { Application } from "#engine/application";
import { engine, setClientServices } from "#engine/globals";
import { Sound } from "#game_core/model/enums";
import { SoundMap } from "#game_core/model/sounds/sound_map";
import { platform } from "#platform/platform";
import { version } from "../../package.json";
import { CLASS_LIST } from "./class_list";
import { Shake } from "./client/effects/shake";
import { initEventsQueue } from "./client/events/init_events_queue";
import { registerClientClasses } from "./client/ui/layout_classes";
import { Config } from "./core/config";
import { TransitionLog } from "./core/log/transition_log";
import { Initializer } from "./core/login/initializer";
import { restoreVolumes } from "./core/platform/audio_settings";
import { Platform } from "./core/platform/platform";
import { ALWAYS_MOUNTED } from "./core/platform/start_bundles";
import { game } from "./globals";
import { fillFightTables } from "./player/fill_fight_tables";
import { HelloScene } from "./scenes/login/hello_scene";

export function startClient(): void {
  restoreVolumes();

  setClientServices({
    touchZone: { width: Config.TOUCH_ZONE_WIDTH, height: Config.TOUCH_ZONE_HEIGHT },
    touchMoveThresholdPx: Config.TOUCH_MOVE_THRESHOLD,
    runningPlatform: () => Platform.getRunningPlatform() ?? "web",
    bundlesUrl: Config.BUNDLES_URL,
    sounds: new SoundMap(),
    clickSound: Sound.ButtonClick,
    shake: (...shake) => new Shake(...shake),
  });
  const [major = 0, minor = 0, rev = 0] = version.split(".").map(Number);
  const application = new Application({ major, minor, rev });
  registerClientClasses();
  fillFightTables();
  Object.assign(game.classes, CLASS_LIST);
  game.LogService = game.services.sessionLog = new TransitionLog();
  initEventsQueue();
  Initializer.boot();
  platform.host.onFullScreenChange(() => application.adjustSize());

  application.run({
    onStart: () => application.downloadAssets(ALWAYS_MOUNTED, openFirstScreen),
  });
}

/** While files are missing that it cannot do without, the preload screen stays and goes on asking for them. */
function openFirstScreen(): void {
  const { application } = engine;
  try {
    platform.director.runScene(new HelloScene());
  } catch (problem) {
    platform.log.error(`The first screen has to wait: ${problem}`);
    application.downloadAssets(ALWAYS_MOUNTED, (downloaded) => {
      if (downloaded !== false) openFirstScreen();
      else platform.loader.preload(application.getAssets().getAssetsList(), openFirstScreen);
    });
  }
}

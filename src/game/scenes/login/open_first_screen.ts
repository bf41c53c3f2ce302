// From an empty page to the first screen, which waits only for what it shows: the other files load behind it.
import { engine } from "#engine/globals";
import { platform } from "#platform/platform";
import { ALWAYS_MOUNTED, NEEDED_FOR_LOGIN } from "../../core/platform/start_bundles";
import { HelloScene } from "./hello_scene";
import { openOnPhone } from "./open_on_phone";

export function openFirstScreen(): void {
  if (platform.phone) {
    openOnPhone(showHello);
    return;
  }
  const { application, assets } = engine;
  application.mountBundles(ALWAYS_MOUNTED, (areMounted) => {
    if (areMounted) platform.loader.preload(assets.getEarlyList(NEEDED_FOR_LOGIN), showHello);
    else loadAllFirst();
  });
}

function showHello(): void {
  const { director, loader, log } = platform;
  loader.preloadLook = {
    picture: engine.assets.getPictureUrl("textures_ui:loader_start"),
    font: engine.assets.getUrl("fonts:OpenSans-ExtraBoldItalic.ttf"),
  };
  const laterFiles = engine.assets.getPreloadList().filter((url) => !loader.getContent(url));
  try {
    director.runScene(new HelloScene(laterFiles));
    loader.load(laterFiles);
  } catch (problem) {
    log.error(`The first screen has to wait: ${problem}`);
    if (!engine.application.dropUpdate(showHello)) loadAllFirst();
  }
}

/** While something is missing, the preload screen stays and offers to ask for it again. */
function loadAllFirst(): void {
  engine.application.downloadAssets(ALWAYS_MOUNTED, (downloaded) => {
    if (downloaded !== false) showHello();
    else platform.loader.preload(engine.assets.getPreloadList(), showHello);
  });
}

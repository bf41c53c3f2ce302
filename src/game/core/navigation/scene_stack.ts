// What the navigator does to the screens that are there, as another one comes.
import { Widget } from "#engine/ui/widget";
import { platform } from "#platform/platform";
import type { Stop } from "./lifetime";
import { rootOf } from "./root_of";
import type { Scene } from "./scene";

/**
 * Ways in a circle must not pile screens up, nor lead back to one that is outdated: the third of a kind takes the place
 * of the second, and any that of the first that it outdates. True when there is such a place, which is on top then.
 */
export function cutCircle(next: Scene): boolean {
  const scenes = platform.director.getScenes();
  const [, second] = scenes.filter((scene) => scene.constructor === next.constructor);
  const place = scenes.findIndex((scene) => scene === second || next.outdates(scene));
  if (place >= 0) keepScenes(place + 1);
  return place >= 0;
}

/** A screen stays on show until the next one's manifests have come: it turns its spinner, and leads nowhere else. */
export function shutOutTouches(scene: Scene): Stop {
  scene.useOwnSize();
  const root = rootOf(scene);
  const curtain = new Widget(root);
  root.getTouchesHandler().setCurrentModal(curtain);
  scene.showLoader();
  return () => {
    curtain.removeFromParent();
    scene.hideLoader();
  };
}

export function keepScenes(count: number): void {
  while (platform.director.getSceneCount() > count) platform.director.popScene();
}

// What the navigator does to the screens that are there, as another one comes.
import { Widget } from "#engine/ui/widget";
import { platform } from "#platform/platform";
import type { Stop } from "./lifetime";
import { rootOf } from "./root_of";
import type { Scene } from "./scene";

/**
 * Ways in a circle must not pile screens up: the third of a kind takes the place of the second. True when there is
 * a second, which is on top then.
 */
export function cutCircle(next: Scene): boolean {
  const scenes = platform.director.getScenes();
  const [, second] = scenes.filter((scene) => scene.constructor === next.constructor);
  if (second) keepScenes(scenes.indexOf(second) + 1);
  return second !== undefined;
}

/** A screen stays on show until the next one's manifests have come, and must not lead somewhere else meanwhile. */
export function shutOutTouches(scene: Scene): Stop {
  scene.useOwnSize();
  const root = rootOf(scene);
  const curtain = new Widget(root);
  root.getTouchesHandler().setCurrentModal(curtain);
  return () => curtain.removeFromParent();
}

/** Before a scene takes the running one's place: when one of its kind lies right beneath, it takes that place too. */
export function goBackToItsKind(next: Scene): void {
  const { director } = platform;
  if (director.getScenes().at(-2)?.constructor === next.constructor) director.popScene();
}

export function keepScenes(count: number): void {
  while (platform.director.getSceneCount() > count) platform.director.popScene();
}

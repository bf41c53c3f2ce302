import { Context } from "#engine/ui/context";
import { Widget } from "#engine/ui/widget";
import { runningScene } from "./running_scene";
import type { Scene } from "./scene";

/** Screens without an interface get an empty one when a dialog comes. */
export function rootOf(scene: Scene): Widget {
  return scene.getRootWidget() ?? giveRoot(scene, 1);
}

/** For what services have to tell. The preload screen has no interface: there it goes unseen. */
export function runningRoot(): Widget {
  const scene = runningScene();
  return scene ? rootOf(scene) : new Widget();
}

/** Shows the widget, an empty one if need be: it is the scene's interface for all that come to it from now on. */
export function giveRoot(scene: Scene, zOrder = 0, root = new Widget()): Widget {
  const context = new Context();
  scene.addChild(context, zOrder);
  context.show(root);
  scene.setRootWidget(root);
  return root;
}

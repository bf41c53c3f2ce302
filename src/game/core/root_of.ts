import { Context } from "../../engine/ui/context";
import { Widget } from "../../engine/ui/widget";
import type { Scene } from "./scene";

/** Screens without an interface get an empty one when a dialog comes. */
export function rootOf(scene: Scene): Widget {
  return scene.getRootWidget() ?? giveRoot(scene, 1);
}

/** An empty interface, in place of the scene's own for all that come to it from now on. */
export function giveRoot(scene: Scene, zOrder: number): Widget {
  const context = new Context();
  const root = new Widget();
  scene.addChild(context, zOrder);
  context.show(root);
  scene.setRootWidget(root);
  return root;
}

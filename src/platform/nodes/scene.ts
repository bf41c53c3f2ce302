import { platform } from "../globals";
import { SceneNode } from "./scene_node";

/** The root of a screen's nodes. It keeps the display size it was made with. */
export class Scene extends SceneNode {
  /** A cover only lies on the scene beneath: whatever takes its place takes the place of both. */
  readonly isCover: boolean = false;

  constructor() {
    super();
    this.setContentSize(platform.view.getDesignSize());
  }
}

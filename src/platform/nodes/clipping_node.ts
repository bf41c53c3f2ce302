import { graphics } from "../drawing/graphics";
import type { Point } from "../geometry";
import { SceneNode } from "./scene_node";

/** Shows its children only inside a polygon, given in this node's coordinates. */
export class ClippingNode extends SceneNode {
  constructor(readonly stencil: readonly Point[]) {
    super();
    const pixi = graphics()?.pixi;
    if (!pixi || !this.display) return;
    const shape = new pixi.Graphics().poly(stencil.map(({ x, y }) => ({ x, y }))).fill(0xffffff);
    this.setPicture(shape);
    this.display.mask = shape;
  }

  protected override layoutPicture(): void {}

  /** The stencil is no picture: faded or tinted it clips all the same. */
  protected override refreshLook(): void {}
}

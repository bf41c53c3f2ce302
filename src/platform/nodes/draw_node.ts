/*
 * Collects polygons in one PixiJS shape that lives as long as the node: each call adds to it, and
 * nothing here clears it. Without graphics the shape is missing and drawing does nothing.
 */
import type { Graphics } from "pixi.js";
import { graphics } from "../drawing/graphics";
import { type Color, colorNumber, type Point } from "../geometry";
import { SceneNode } from "./scene_node";

/** Polygons drawn by code, in the node's own coordinates. */
export class DrawNode extends SceneNode {
  private readonly shape: Graphics | undefined;

  constructor() {
    super();
    const pixi = graphics()?.pixi;
    if (!pixi) return;
    this.shape = new pixi.Graphics();
    this.setPicture(this.shape);
  }

  drawPolygon(points: readonly Point[], fill?: Color, borderWidth = 0, border?: Color): void {
    if (!this.shape || points.length < 2) return;
    this.shape.poly(points.map(({ x, y }) => ({ x, y })));
    if (fill) this.shape.fill(paint(fill));
    // Stroked after the fill, so the border lies over it.
    if (border && borderWidth > 0) this.shape.stroke({ ...paint(border), width: borderWidth });
  }

  /** Its points count upwards like the node's. */
  protected override layoutPicture(): void {}
}

function paint(color: Color): { color: number; alpha: number } {
  // Brings `a` from 0–255 to PixiJS's 0–1: 51 becomes 0.2, and a missing one 1.
  return { color: colorNumber(color), alpha: (color.a ?? 255) / 255 };
}

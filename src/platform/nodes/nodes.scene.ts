/*
 * Puts coloured arrows on a playground stage, each with a caption, so that turning, mirroring,
 * child order and running actions can be judged by eye. `open` makes an arrow, changes it and
 * passes it to `show`, which adds arrow and caption to the stage separately. The caption is no
 * child of its arrow, so it stays upright and unmirrored beside one that is turned or flipped.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { moveBy, repeatForever, rotateBy, sequence } from "../actions/actions";
import { easeSineInOut } from "../actions/easing";
import type { Color } from "../geometry";
import { LabelNode } from "../text/label_node";
import { DrawNode } from "./draw_node";
import type { SceneNode } from "./scene_node";

function arrow(color: Color): SceneNode {
  const node = new DrawNode();
  const points = [-60, -12, 20, -12, 20, -36, 70, 0, 20, 36, 20, 12, -60, 12];
  const corners = [];
  // The list holds x and y in turn, so 14 numbers give 7 corners; the tip is (70, 0), hence an
  // unturned arrow points right.
  for (let at = 0; at < points.length; at += 2)
    corners.push({ x: points[at]!, y: points[at + 1]! });
  node.drawPolygon(corners, color, 3, { r: 255, g: 255, b: 255, a: 255 });
  return node;
}

export const scene: PlayScene = {
  title: "Nodes: places, turns, mirrors and orders",
  open(stage) {
    const show = (node: SceneNode, text: string, x: number, y: number) => {
      stage.add(node, x, y);
      stage.add(new LabelNode(text, "Arial", 22), x, y - 110);
    };
    show(arrow({ r: 224, g: 53, b: 63 }), "points right", 250, 250);
    const up = arrow({ r: 63, g: 125, b: 58 });
    up.rotation = -90;
    show(up, "turned by -90° points up", 250, 550);
    const mirrored = arrow({ r: 40, g: 87, b: 207 });
    mirrored.scaleX = -1;
    show(mirrored, "mirrored", 520, 250);
    const wheel = arrow({ r: 243, g: 193, b: 74 });
    // The order also sets the place: -1 puts a child at y = -40 under the wheel's own picture, 1
    // puts one at y = 40 above it.
    for (const order of [-1, 1]) {
      const child = arrow({ r: 90, g: 42, b: 168 });
      child.setPosition(0, order * 40);
      child.setScale(0.6);
      wheel.addChild(child, order);
    }
    wheel.runAction(repeatForever(rotateBy(4, 360)));
    show(wheel, "one child above, one below", 800, 400);
    const slider = arrow({ r: 53, g: 224, b: 208 });
    // The two moves are relative and cancel out, 200 and then -200, so the endless repeat does not
    // drift.
    const sway = (way: number) => easeSineInOut(moveBy(1, 0, way));
    slider.runAction(repeatForever(sequence(sway(200), sway(-200))));
    show(slider, "moves", 1100, 280);
  },
};

/*
 * Paints a two-coloured flag into render textures and shows the results in a row, to compare which
 * way up they stand. The first texture is filled before the others use it: its node is drawn into
 * the second, and its picture is shown by two ordinary sprites. The third is shown through a
 * triangular clipping node.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { ClippingNode } from "../nodes/clipping_node";
import { DrawNode } from "../nodes/draw_node";
import { SceneNode } from "../nodes/scene_node";
import { Sprite } from "../nodes/sprite";
import { LabelNode } from "../text/label_node";
import { RenderTexture } from "./render_texture";

const SIZE = 180;

/** Red below, blue above, with a letter that shows mirroring. */
function flag(): SceneNode {
  const node = new SceneNode();
  // Adds one band, half the picture high: from 0 to 90 for the red, from 90 to 180 for the blue.
  const half = (bottom: number, color: { r: number; g: number; b: number }) => {
    const shape = new DrawNode();
    const top = bottom + SIZE / 2;
    shape.drawPolygon(
      [
        { x: 0, y: bottom },
        { x: SIZE, y: bottom },
        { x: SIZE, y: top },
        { x: 0, y: top },
      ],
      color,
    );
    node.addChild(shape);
  };
  half(0, { r: 224, g: 53, b: 63 });
  half(SIZE / 2, { r: 40, g: 87, b: 207 });
  const letter = new LabelNode("Я1", "Arial", 80);
  letter.setPosition(SIZE / 2, SIZE / 2);
  node.addChild(letter);
  return node;
}

export const scene: PlayScene = {
  title: "Render textures: own sprite, ordinary picture, mirrored, drawn into another, clipped",
  open(stage) {
    const first = new RenderTexture(SIZE, SIZE);
    first.begin();
    first.draw(flag());
    first.end();

    const second = new RenderTexture(SIZE, SIZE);
    // Drawing uses the node's own position, so it must be set before second.draw; (90, 90) is the
    // middle of the target. The loop below then gives the node its place on the page.
    first.setPosition(SIZE / 2, SIZE / 2);
    second.begin();
    second.draw(first);
    second.end();

    const clipped = new RenderTexture(SIZE, SIZE);
    // Without an alpha the colour counts as opaque. The flag then covers the whole square.
    clipped.begin({ r: 243, g: 193, b: 74 });
    clipped.draw(flag());
    clipped.end();
    const clipper = new ClippingNode([
      { x: -90, y: -90 },
      { x: 90, y: -90 },
      { x: 0, y: 90 },
    ]);
    clipper.addChild(clipped);

    const ordinary = new Sprite(first.getTexture());
    const turnedBack = new Sprite(first.getTexture());
    // The stored rows run upwards, so an ordinary sprite shows them upside down; this flip sets
    // them upright again.
    turnedBack.scaleY = -1;
    const shown: readonly (readonly [string, SceneNode])[] = [
      ["itself", first],
      ["as a picture", ordinary],
      ["scale (1, -1)", turnedBack],
      ["drawn into another", second],
      ["clipped", clipper],
    ];
    shown.forEach(([name, node], index) => {
      const x = 160 + index * 260;
      stage.add(node, x, 450);
      stage.add(new LabelNode(name, "Arial", 24), x, 320);
    });
  },
};

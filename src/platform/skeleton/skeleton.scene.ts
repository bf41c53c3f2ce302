/*
 * Draws the parts of a scarecrow and its sword onto one canvas page, describes both as skeleton
 * files held in memory and shows the armed figure in three ways. The same rectangles feed the page
 * and the atlas text, so regions and picture agree. Opening provides the files first, because a
 * skeleton node reads its model while it is built and throws if one is missing.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { RenderTexture } from "../drawing/render_texture";
import { drawCanvas, provideFiles } from "../loading/made_files";
import { DrawNode } from "../nodes/draw_node";
import { SceneNode } from "../nodes/scene_node";
import { ParticleSystem } from "../particles/particle_system";
import { LabelNode } from "../text/label_node";
import { SkeletonNode } from "./skeleton_node";

const FOLDER = "playground/scarecrow/";
/**
 * Pixels on the 256 by 256 page, without overlap: the arm ends at 170 + 36 = 206, the blade starts
 * at 220. The keys become the region names that attachments refer to.
 */
const PARTS = {
  trunk: { x: 0, y: 0, width: 80, height: 160, color: "#3f7d3a" },
  head: { x: 90, y: 0, width: 90, height: 90, color: "#f3c14a" },
  arm: { x: 0, y: 170, width: 120, height: 36, color: "#5a2aa8" },
  blade: { x: 0, y: 220, width: 200, height: 30, color: "#35e0d0" },
};

const page = () =>
  drawCanvas(256, 256, (surface) => {
    for (const { x, y, width, height, color } of Object.values(PARTS)) {
      surface.fillStyle = "#170d2b";
      surface.beginPath();
      surface.roundRect(x, y, width, height, 14);
      surface.fill();
      surface.fillStyle = color;
      surface.beginPath();
      // Inset by 5 on each side, which leaves a dark rim: the trunk's 80 by 160 is filled 70 by
      // 150.
      surface.roundRect(x + 5, y + 5, width - 10, height - 10, 10);
      surface.fill();
    }
  });

const atlas = [
  "page.png\nsize: 256,256",
  ...Object.entries(PARTS).map(
    ([name, { x, y, width, height }]) => `${name}\n  xy: ${x}, ${y}\n  size: ${width}, ${height}`,
  ),
].join("\n");

const EASE = [0.4, 0, 0.6, 1];

/**
 * Slots are drawn in list order, so whatever hangs in the hand lies over the head and under the
 * front arm. In wave, the first and last keys of each bone are equal, so the loop closes without a
 * jump.
 */
const scarecrow = {
  skeleton: { width: 300, height: 400 },
  bones: [
    { name: "root" },
    { name: "trunk", parent: "root", y: 80 },
    { name: "head", parent: "trunk", y: 120 },
    { name: "front", parent: "trunk", x: 30, y: 55, rotation: -30 },
    { name: "hand", parent: "front", x: 95 },
    { name: "back", parent: "trunk", x: -30, y: 55, rotation: 200 },
  ],
  slots: [
    { name: "back", bone: "back", attachment: "arm", color: "b0b0b0ff" },
    { name: "trunk", bone: "trunk", attachment: "trunk" },
    { name: "head", bone: "head", attachment: "head" },
    { name: "hand", bone: "hand" },
    { name: "front", bone: "front", attachment: "arm" },
  ],
  skins: {
    default: {
      back: { arm: { x: 50, width: 120, height: 36 } },
      trunk: { trunk: { width: 80, height: 160 } },
      head: { head: { width: 90, height: 90 } },
      front: { arm: { x: 50, width: 120, height: 36 } },
    },
  },
  animations: {
    wave: {
      bones: {
        front: {
          rotate: [
            { time: 0, angle: 0, curve: EASE },
            { time: 0.6, angle: 80, curve: EASE },
            { time: 1.2, angle: 0 },
          ],
        },
        trunk: {
          rotate: [
            { time: 0, angle: -6, curve: EASE },
            { time: 0.6, angle: 6, curve: EASE },
            { time: 1.2, angle: -6 },
          ],
        },
      },
    },
  },
};

/**
 * The blade is 200 wide around x 80, so it spans -20 to 180, where the tip bone sits. The root
 * comes to lie on the carrier's hand bone.
 */
const sword = {
  skeleton: { width: 200, height: 30 },
  bones: [{ name: "root" }, { name: "tip", parent: "root", x: 180 }],
  slots: [{ name: "blade", bone: "root", attachment: "blade" }],
  skins: { default: { blade: { blade: { x: 80, rotation: 0, width: 200, height: 30 } } } },
  animations: {},
};

function load(name: string, scale: number): SkeletonNode {
  return new SkeletonNode(`${FOLDER}${name}.json`, `${FOLDER}skeleton.atlas`, scale);
}

function armed(scale: number): SkeletonNode {
  const model = load("scarecrow", scale);
  model.setAnimation(0, "wave", true);
  // The sword does not become a child node: its carrier steps it and writes its quads, so
  // mirroring and fading the carrier affect the sword too.
  model.attachSkeleton("hand", load("sword", scale));
  return model;
}

/** A model that lies in no scene: moved by hand and drawn into a picture, sparks on its head included. */
class Pictured extends SceneNode {
  private readonly model = armed(0.8);
  private readonly target = new RenderTexture(512, 512);

  constructor() {
    super();
    this.model.setPosition(256, 512 / 12);
    const sparks = new ParticleSystem({ color: [255, 200, 80, 255], size: [14, 6], blend: "add" });
    sparks.setPosition(0, 250);
    this.model.addChild(sparks);
    // Tied to the model's position above: 256 is half of 512, and 512 / 12 leaves 11/12 of the
    // height. Change them together.
    this.target.sprite.setAnchor(0.5, 11 / 12);
    this.addChild(this.target);
    this.scheduleUpdate();
  }

  override update(dt: number): void {
    // Outside the scene nobody else steps the model. It must be visited between begin and end,
    // since visit draws into the render texture that is open.
    this.model.step(dt);
    this.target.begin();
    this.model.visit();
    this.target.end();
  }
}

export const scene: PlayScene = {
  title: "Skeletons with a carried one: in the scene, mirrored and faded, and drawn into a picture",
  async open(stage) {
    await provideFiles({
      [`${FOLDER}page.png`]: page(),
      [`${FOLDER}skeleton.atlas`]: atlas,
      [`${FOLDER}scarecrow.json`]: JSON.stringify(scarecrow),
      [`${FOLDER}sword.json`]: JSON.stringify(sword),
    });
    const ground = new DrawNode();
    const corner = (x: number, y: number) => ({ x, y });
    ground.drawPolygon(
      [corner(0, 0), corner(stage.width, 0), corner(stage.width, 150), corner(0, 150)],
      { r: 60, g: 70, b: 90 },
    );
    stage.add(ground, 0, 0);
    stage.add(armed(1), 220, 150);
    const mirrored = armed(1);
    mirrored.scaleX = -1;
    mirrored.opacity = 140;
    stage.add(mirrored, 720, 150);
    stage.add(new Pictured(), 1080, 150);
    ["in the scene", "mirrored, faded", "in a picture"].forEach((name, index) => {
      stage.add(new LabelNode(name, "Arial", 24), 220 + index * 430, 80);
    });
  },
};

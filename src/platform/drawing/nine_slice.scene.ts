/*
 * Draws one small framed picture at many sizes, both through a canvas that is redrawn in every
 * update and through two nine-slice sprites. The canvas looks the picture up by name while
 * drawing, so it must be provided before the page is added. The time gathered by the base class
 * drives the moving bar and the turning frames.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { platform } from "../globals";
import { drawCanvas, provideFiles } from "../loading/made_files";
import { NineSliceSprite } from "../nodes/nine_slice_sprite";
import type { CanvasBitmap } from "./canvas";
import { PlayingCanvas } from "./playing_canvas";

const FRAME = "playground/frame.png";

class FramePage extends PlayingCanvas {
  protected override draw(): void {
    const texture = platform.textures.addImage(FRAME);
    const bitmap: CanvasBitmap = { texture, x: 0, y: 0, width: 40, height: 40 };
    const sizes = [400, 200, 100, 40, 20, 4, 0.4];
    let x = 30;
    for (const width of sizes) {
      this.drawFrame(bitmap, { x, y: 30, width, height: 150 });
      this.drawProgressBar(bitmap, { x, y: 210, width, height: 20 });
      x += width + 30;
    }
    // Brings the sine from -1..1 to 0..1, so the bar starts at 300 wide and swings between 0 and
    // 600.
    const fill = (Math.sin(this.seconds) + 1) / 2;
    this.drawProgressBar(bitmap, { x: 30, y: 260, width: 600 * fill, height: 40 });
    // Everything below lies behind a window.
    this.setClipRegion(100, 350, 500, 120);
    for (let column = 0; column < 12; column++) {
      const turn = this.seconds + column;
      const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
      // Turns each frame about its own middle, one radian ahead of its neighbour. The centres run
      // from 80 to 630 at the window's mid-height, so the outermost ones lie beyond its sides. The
      // pop in each pass keeps the turns from adding up.
      this.pushTransform({ a: cos, b: sin, c: -sin, d: cos, tx: 80 + column * 50, ty: 410 });
      this.drawFrame(bitmap, { x: -40, y: -60, width: 80, height: 120 });
      this.popTransform();
    }
    this.disableClipRegion();
  }
}

export const scene: PlayScene = {
  title: "Frames and bars of any size, and a window over turning ones",
  async open(stage) {
    const picture = drawCanvas(40, 40, (surface) => {
      surface.fillStyle = "#170d2b";
      surface.beginPath();
      surface.roundRect(0, 0, 40, 40, 14);
      surface.fill();
      surface.fillStyle = "#f3c14a";
      surface.beginPath();
      // Inset by 4 with a radius smaller by 4, as is the next one, so the rims stay equally thick
      // round the corners.
      surface.roundRect(4, 4, 32, 32, 10);
      surface.fill();
      surface.fillStyle = "#5a2aa8";
      surface.beginPath();
      surface.roundRect(8, 8, 24, 24, 6);
      surface.fill();
    });
    await provideFiles({ [FRAME]: picture });
    stage.scene.addChild(new FramePage({ width: stage.width, height: stage.height }));
    const sprite = new NineSliceSprite(FRAME, { x: 15, y: 15, width: 10, height: 10 });
    sprite.setContentSize(300, 120);
    stage.add(sprite, 1000, 200);
    const flat = new NineSliceSprite(FRAME, { x: 15, y: 15, width: 10, height: 10 });
    flat.setContentSize(80, 300);
    flat.rotation = 30;
    stage.add(flat, 1200, 350);
  },
};

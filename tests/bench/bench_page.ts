// Draws 400 widgets through Canvas, and the same picture as a plain PixiJS scene whose objects are all moved.
// Both take turns in the same run; only the time of their scripts counts.
import type { Container } from "pixi.js";
import { Application } from "#engine/application";
import { resetEngine } from "#engine/globals";
import { Context } from "#engine/ui/context";
import { Frame } from "#engine/ui/frame";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { graphics } from "#platform/drawing/graphics";
import { drawCanvas, provideFiles } from "#platform/loading/made_files";
import { platform, startPlatform } from "#platform/platform";

/**
 * 400 widgets make 20 rows. The last one starts at x 1264 and y 694 and ends at 1324 and 724, so
 * with 10 of sway the grid still fits into 1365 by 768.
 */
const COLUMNS = 20;
const WIDGETS = 400;
const CELL = { width: 66, height: 36 };
const FRAMES = 600;
const STRETCHES = 5;
/**
 * Frames before this one run but are not timed, which leaves 480 times for each contender.
 */
const WARM_UP = 120;
const PICTURES = ["bench/red.png", "bench/blue.png", "bench/gold.png"];

declare global {
  interface Window {
    /** There when Chromium runs with --js-flags=--expose-gc. */
    gc?: () => void;
    result?: BenchResult;
  }
  interface Performance {
    memory?: { usedJSHeapSize: number };
  }
}

export interface BenchResult {
  /** Median milliseconds of script a frame. */
  widgetsMs: number;
  plainMs: number;
  /** Bytes that stay after a frame of widgets, on average. */
  bytesKept: number;
  /** What both drew, as data URLs: they must look alike. */
  pictures: string[];
}

/**
 * Shared by both contenders, so that their pictures can match. Index 25 is column 5 of row 1: x =
 * 5 * 66 + 10 = 340, y = 36 + 10 = 46.
 */
const place = (index: number) => ({
  x: (index % COLUMNS) * CELL.width + 10,
  y: Math.floor(index / COLUMNS) * CELL.height + 10,
});
/**
 * Swings between -10 and 10 and is 0 at frame 0, where the pictures are taken.
 */
const sway = (frame: number) => Math.sin(frame / 20) * 10;

interface Contender {
  container: Container;
  /** All the script work of a frame but the renderer's own. */
  move(frame: number): void;
}

function widgets(): Contender {
  resetEngine();
  new Application({ major: 1, minor: 0, rev: 0 });
  const context = new Context();
  const root = new Widget();
  for (let index = 0; index < WIDGETS; index++) {
    const widget = makeWidget(index);
    const { x, y } = place(index);
    widget.setOrigin(x, y);
    widget.setSize(60, 30);
    root.addChild(widget);
  }
  context.show(root);
  const container = new (graphics()!.pixi.Container)();
  container.addChild(context.display!);
  // As the screen does: below it y counts upwards.
  container.scale.y = -1;
  // Together with the flipped scale this puts the context's y = 0 at the bottom edge and y =
  // height at the top.
  container.position.y = context.getCanvas().height;
  return {
    container,
    move(frame) {
      // One shift of the root moves all the widgets; the update then carries it through the tree.
      root.setTranslate(sway(frame), 0);
      context.update(1 / 60);
    },
  };
}

/**
 * The remainder by 4 picks the kind: 100 labels, 100 frames and 200 images. `plainScene` repeats
 * this split and the same choice of picture, so a change here must be made there too.
 */
function makeWidget(index: number): Widget {
  const texture = platform.textures.addImage(PICTURES[index % PICTURES.length]!);
  if (index % 4 === 0) {
    const label = new Label();
    label.setTextStyle({ font_id: "Arial", font_size: 14, text_color: { r: 255, g: 255, b: 255 } });
    label.setText(`Item ${index}`);
    return label;
  }
  const widget = index % 4 === 1 ? new Frame() : new Image();
  widget.setBitmap(texture);
  return widget;
}

function plainScene(): Contender {
  const { pixi } = graphics()!;
  const root = new pixi.Container();
  const objects = Array.from({ length: WIDGETS }, (_, index) => {
    const { source } = platform.textures.addImage(PICTURES[index % PICTURES.length]!);
    const texture = new pixi.Texture({ source: source! });
    // Upper and lower caps of 15 fill the height of 30; across, a middle of 30 is left to stretch.
    const caps = { leftWidth: 15, topHeight: 15, rightWidth: 15, bottomHeight: 15 };
    const object =
      index % 4 === 0
        ? new pixi.Text({
            text: `Item ${index}`,
            style: { fontFamily: "Arial", fontSize: 14, fill: 0xffffff },
          })
        : index % 4 === 1
          ? new pixi.NineSliceSprite({ texture, ...caps, width: 60, height: 30 })
          : new pixi.Sprite(texture);
    root.addChild(object);
    return object;
  });
  return {
    container: root,
    move(frame) {
      // Here each object gets its own new position every frame, unlike the single shift of the
      // widgets' root.
      objects.forEach((object, index) => {
        const { x, y } = place(index);
        object.position.set(x + sway(frame), y);
      });
    },
  };
}

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
/**
 * Sorts the given array in place and takes the upper middle: index 240 of 480 values, index 2 of
 * 5.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;

async function run(): Promise<BenchResult> {
  await startPlatform(document.getElementById("gameCanvas")!);
  platform.log.level = "warn";
  platform.view.setDesignResolution(1365, 768);
  const colors = ["#e0353f", "#2857cf", "#f3c14a"];
  const files = colors.map((color, index) => {
    const canvas = drawCanvas(60, 30, (surface) => {
      surface.fillStyle = color;
      // Leaves a clear border of 2 on every side of the 60 by 30 picture.
      surface.fillRect(2, 2, 56, 26);
    });
    return [PICTURES[index]!, canvas] as const;
  });
  // Must be done before the contenders are built, since both ask for these pictures by name.
  await provideFiles(Object.fromEntries(files));
  const { renderer } = graphics()!;
  const contenders = {
    widgets: { ...widgets(), times: [] as number[] },
    plain: { ...plainScene(), times: [] as number[] },
  };
  const measure = (name: keyof typeof contenders, frame: number) => {
    const { move, container, times } = contenders[name];
    const start = performance.now();
    move(frame);
    // The time covers the move and the renderer's script; what the graphics card does afterwards
    // is not waited for.
    renderer.render({ container });
    if (frame >= WARM_UP) times.push(performance.now() - start);
  };
  for (let frame = 0; frame < FRAMES; frame++) {
    await nextFrame();
    // Who comes first finds colder caches.
    if (frame % 2) measure("widgets", frame);
    measure("plain", frame);
    if (frame % 2 === 0) measure("widgets", frame);
  }
  const pictures = [contenders.widgets, contenders.plain].map(({ move, container }) => {
    move(0);
    // The canvas is read in the same turn as the drawing, because a drawing buffer need not keep
    // its content once the browser has shown it.
    renderer.render({ container });
    return renderer.canvas.toDataURL!();
  });
  // Without the exposed `gc` the reading includes garbage not yet collected; without
  // `performance.memory` it is 0 and so is the difference.
  const heap = () => {
    window.gc?.();
    return performance.memory?.usedJSHeapSize ?? 0;
  };
  // The browser's own housekeeping falls into one stretch or another; a leak is in each of them.
  const kept: number[] = [];
  for (let stretch = 0; stretch < STRETCHES; stretch++) {
    const before = heap();
    for (let frame = 0; frame < FRAMES; frame++) {
      // Gives the browser a turn at every tenth frame, 60 times in a stretch.
      if (frame % 10 === 0) await nextFrame();
      // Frame 0 lies below the warm-up limit, so no time is pushed: the medians stay as they were,
      // and the array does not grow during the heap measurement.
      measure("widgets", 0);
    }
    // 600,000 bytes more after a stretch of 600 frames count as 1000 a frame. A heap that has
    // shrunk gives a negative value.
    kept.push((heap() - before) / FRAMES);
  }
  return {
    widgetsMs: median(contenders.widgets.times),
    plainMs: median(contenders.plain.times),
    bytesKept: median(kept),
    pictures,
  };
}

// Set once everything has been measured, so its presence means that the run is complete; if the
// run fails, it stays unset.
window.result = await run();

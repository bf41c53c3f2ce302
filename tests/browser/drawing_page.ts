// Runs in the page of drawing.test.ts: each case draws something, the test reads single pixels of it.
import { Canvas } from "#platform/drawing/canvas";
import { graphics } from "#platform/drawing/graphics";
import { RenderTexture } from "#platform/drawing/render_texture";
import { ShaderProgram } from "#platform/drawing/shader_program";
import type { Color } from "#platform/geometry";
import { IDENTITY } from "#platform/geometry";
import { drawCanvas, loadFiles, provideFiles } from "#platform/loading/made_files";
import { ColorLayer } from "#platform/nodes/color_layer";
import { DrawNode } from "#platform/nodes/draw_node";
import { Scene } from "#platform/nodes/scene";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { platform, startPlatform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";
import { textImage } from "#platform/text/text_atlas";
import { layoutText } from "#platform/text/text_layout";

const SHADERS = "/pack/controllers/shaders/";
const DOT = "dot.png";
const FRAME = "frame.png";
const RED = { r: 255, g: 0, b: 0 };
const BLUE = { r: 0, g: 0, b: 255 };

/**
 * The corners go round the rectangle in order, from (x, y) as the lower left one, since y points
 * up here.
 */
function box(x: number, y: number, width: number, height: number, color: Color): DrawNode {
  const node = new DrawNode();
  const corners = [
    [x, y],
    [x + width, y],
    [x + width, y + height],
    [x, y + height],
  ];
  node.drawPolygon(
    corners.map(([cornerX = 0, cornerY = 0]) => ({ x: cornerX, y: cornerY })),
    color,
  );
  return node;
}

/**
 * Draws the nodes in the order given, so a later one covers an earlier one. Their positions count
 * from the picture's lower left corner: a flag of 80 px must stand at (40, 40) to fill a picture
 * of 80 px.
 */
function pictureOf(width: number, height: number, ...nodes: SceneNode[]): RenderTexture {
  const texture = new RenderTexture(width, height);
  texture.begin();
  for (const node of nodes) texture.draw(node);
  texture.end();
  return texture;
}

/** Red below, blue above, 40 px each. */
const flag = () => pictureOf(80, 80, box(0, 0, 80, 40, RED), box(0, 40, 80, 40, BLUE));

/**
 * Makes a new program for each sprite, so that two outlines in one frame hold their own uniforms.
 * The sources are read without waiting, which works only for shaders that were loaded at the end
 * of this module.
 */
function shaded(fragment: string, uniforms: Readonly<Record<string, readonly number[]>>): Sprite {
  const source = (name: string) => platform.loader.getContent(SHADERS + name) as string;
  const program = new ShaderProgram(source("generic_vert_web.vsh"), source(fragment));
  for (const [name, values] of Object.entries(uniforms)) program.setUniform(name, ...values);
  const sprite = new Sprite(DOT);
  sprite.program = program;
  return sprite;
}

/**
 * 1/60 fits the 60 px side of the dot. The thickness of 6 must stay below the 15 px that are
 * transparent around its middle, or the outline would be cut off.
 */
const outlined = (...color: number[]) =>
  shaded("outline.fsh", {
    u_pixelSize: [1 / 60, 1 / 60],
    u_outlineColor: color,
    u_thickness: [6],
  });

function at(node: SceneNode, x: number, y: number): SceneNode {
  node.setPosition(x, y);
  return node;
}

/**
 * Rectangles count from the upper left corner of the canvas and start 120 px apart, at x 10, 130
 * and 250. A height of 60 from y 10 therefore ends up between 230 and 290 in the test's
 * coordinates, where y points up.
 */
function frames(...sizes: (readonly [number, number])[]): Canvas {
  const canvas = new Canvas({ width: 400, height: 300 });
  const texture = platform.textures.addImage(FRAME);
  canvas.pushTransform(IDENTITY);
  sizes.forEach(([width, height], index) => {
    const rect = { x: 10 + index * 120, y: 10, width, height };
    canvas.drawFrame({ texture, x: 0, y: 0, width: 40, height: 40 }, rect);
  });
  canvas.popTransform();
  return canvas;
}

/** Of several strips: blue above, red below. */
async function largePicture(): Promise<Sprite> {
  const image = await createImageBitmap(
    drawCanvas(1000, 280, (surface) => {
      surface.fillStyle = "#0000ff";
      surface.fillRect(0, 0, 1000, 100);
      surface.fillStyle = "#ff0000";
      surface.fillRect(0, 100, 1000, 180);
    }),
  );
  return new Sprite(platform.textures.put("large.png", { width: 1000, height: 280, image }));
}

/** One letter was on the card when it lost the page, the other comes afterwards. */
function lettersAroundALoss(): SceneNode[] {
  // The small picture is thrown away: drawing into it only makes the card need the letter now,
  // before the case goes on.
  const letter = (size: number) => {
    const label = new LabelNode("I", "Arial", size);
    label.color = RED;
    pictureOf(10, 10, label);
    return label;
  };
  const first = letter(200);
  // Asks for the same letter in the same font and size as the first label, to get at the page that
  // holds it. The label must have been drawn before, or there would be nothing to lose. The second
  // letter has size 190, so it cannot be the image made for size 200.
  textImage(layoutText("Arial", 200, "I").lines[0]!, "Arial", 200, 1).texture.source!.unload();
  pictureOf(10, 10, first);
  return [at(first, 100, 150), at(letter(190), 300, 150)];
}

/** One picture was there when the browser took the card away; the other came meanwhile, with new shaders. */
async function picturesAroundALoss(): Promise<SceneNode[]> {
  const { gl } = graphics()!.renderer;
  const card = gl.getExtension("WEBGL_lose_context")!;
  const hear = (event: string) =>
    new Promise((done) => gl.canvas.addEventListener(event, done, { once: true }));
  const grey = () => shaded("greyscale.fsh", {});
  const first = flag();
  // Both pictures have to last over several waits before a scene takes them in, so they are
  // retained.
  first.retain();
  card.loseContext();
  const second = pictureOf(60, 60, at(grey(), 30, 30));
  second.retain();
  // The event comes in a later task than loseContext(), so a listener added here still hears it,
  // as long as nothing above waits. The second picture is thus drawn while the card is already
  // gone.
  await hear("webglcontextlost");
  // The browser hears only after all listeners that it may come back.
  await new Promise(requestAnimationFrame);
  card.restoreContext();
  await hear("webglcontextrestored");
  return [at(first, 100, 100), at(second, 200, 100), at(grey(), 300, 100)];
}

/**
 * Functions, not finished nodes: a case draws only when it is asked for, and may use the large
 * picture, which is made further down. The keys form DrawingCase, so the test cannot name a case
 * that isn't here.
 */
const CASES = {
  "large picture": () => [at(large, 200, 150)],
  "lost card": picturesAroundALoss,
  letters: lettersAroundALoss,
  "own sprite": () => [at(flag(), 100, 100)],
  "ordinary picture": () => [at(new Sprite(flag().getTexture()), 100, 100)],
  "turned back": () => {
    // Used as an ordinary picture, the texture shows red above. The negative scale mirrors it
    // about its centre, which brings blue back to the top without moving it.
    const sprite = new Sprite(flag().getTexture());
    sprite.setScale(1, -1);
    return [at(sprite, 100, 100)];
  },
  "drawn into another": () => [at(pictureOf(80, 80, at(flag(), 40, 40)), 100, 100)],
  "drawn into another, as a picture": () => {
    // The inner flag is drawn by its own sprite and so arrives upright. Only the outer texture is
    // used as a picture, hence it is turned over once, not twice.
    const second = pictureOf(80, 80, at(flag(), 40, 40));
    return [at(new Sprite(second.getTexture()), 100, 100)];
  },
  "anchor from the top": () => {
    // The box has its centre at (60, 20), counted from below. 11/12 of 240 is 220 from the upper
    // edge, which is the same height, so the centre of the box lands on the node's position (200,
    // 100).
    const picture = pictureOf(120, 240, box(57, 17, 6, 6, RED));
    picture.sprite.setAnchor(0.5, 11 / 12);
    return [at(picture, 200, 100)];
  },
  effects: () => [
    at(outlined(0, 1, 0), 60, 100),
    at(outlined(1, 0, 1), 160, 100),
    at(shaded("flat.fsh", { u_color: [0, 0, 0, 1] }), 260, 100),
  ],
  frames: () => [frames([100, 60], [4, 200], [0.4, 20])],
} as const satisfies Record<string, () => SceneNode[] | Promise<SceneNode[]>>;

export type DrawingCase = keyof typeof CASES;

export interface DrawingProbe {
  /** Draws the case on white; returns the colours at these points, y up, as "rrggbb". */
  colors(name: DrawingCase, points: readonly (readonly [number, number])[]): Promise<string[]>;
}

/**
 * Draws the case in a scene of its own, then renders that scene once more and copies it to a 2D
 * canvas, where single pixels can be read.
 */
async function colors(
  name: DrawingCase,
  points: readonly (readonly [number, number])[],
): Promise<string[]> {
  const scene = new Scene();
  // Goes in first, to lie beneath the nodes: what they leave free reads as ffffff.
  scene.addChild(new ColorLayer({ r: 255, g: 255, b: 255 }));
  for (const node of await CASES[name]()) scene.addChild(node);
  platform.director.runScene(scene);
  // The director changes scenes in a later frame. There is no limit here; a scene that never
  // starts is ended by the test's timeout.
  while (!scene.isRunning()) await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  // Nodes stay usable after it: all must look as before.
  scene.cleanup();
  // The frame that is drawn now is still there for who asks within the same call.
  const { renderer } = graphics()!;
  // No await may come between this and the copy below, as the browser may empty the canvas once it
  // has shown the frame.
  renderer.render({ container: scene.display!.parent! });
  const copy = drawCanvas(400, 300, (surface) =>
    surface.drawImage(renderer.canvas as HTMLCanvasElement, 0, 0),
  );
  return points.map(([x, y]) => {
    // Rows of the copy count from the top: y 0 is row 299, y 299 is row 0. A point outside the 400
    // by 300 px would read as 000000, just like black.
    const [red = 0, green = 0, blue = 0] = copy
      .getContext("2d")!
      .getImageData(x, 299 - y, 1, 1).data;
    // The bit above the colour keeps leading zeros: blue becomes "10000ff", and without its first
    // digit "0000ff".
    return ((1 << 24) | (red << 16) | (green << 8) | blue).toString(16).slice(1);
  });
}

await startPlatform(document.getElementById("gameCanvas")!);
// The same size as the test's viewport, so that one unit is one pixel.
platform.view.setDesignResolution(400, 300);
await provideFiles({
  // Opaque in the middle only, so that an outline has its place.
  [DOT]: drawCanvas(60, 60, (surface) => {
    surface.fillStyle = "#ffff00";
    surface.fillRect(15, 15, 30, 30);
  }),
  [FRAME]: drawCanvas(40, 40, (surface) => {
    surface.fillStyle = "#000000";
    surface.fillRect(0, 0, 40, 40);
  }),
});
/**
 * A shader used by a case must be listed here, because shaded() does not wait for files.
 */
const shaders = ["generic_vert_web.vsh", "outline.fsh", "flat.fsh", "greyscale.fsh"];
await loadFiles(shaders.map((name) => SHADERS + name));
const large = await largePicture();
// The probe must be there before "open" is logged, since the test calls it right after.
Object.assign(window, { probe: { colors } satisfies DrawingProbe });
console.log("open");

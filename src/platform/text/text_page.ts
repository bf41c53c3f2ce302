// A page of text lines on the graphics card. No copy of its megabytes is kept: each line is painted on a small
// canvas and sent by itself, and all of them again when the card has lost the page.
import type { GlTexture, TextureSource } from "pixi.js";
import { graphics, type Pixi } from "../drawing/graphics";
import type { Rect } from "../geometry";

const UPLOAD_METHOD = "text-page";

interface Patch extends Rect {
  /** On an empty surface of the patch's size, ready for white letters. */
  paint(surface: CanvasRenderingContext2D): void;
}

export type TextPageSource = TextureSource<Patch[]>;

let scratch: CanvasRenderingContext2D | undefined;

/** Before the renderer is made. */
export function teachTextPages(pixi: Pixi): void {
  pixi.extensions.add({
    extension: { type: pixi.ExtensionType.TextureUploaderWebGL, name: UPLOAD_METHOD },
    id: UPLOAD_METHOD,
    upload({ width, height, resource }: TextPageSource, _: GlTexture, gl: WebGL2RenderingContext) {
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
      for (const patch of resource) send(gl, patch);
    },
  });
}

/** Undefined without a page. */
export function makeTextPageSource(width: number, height: number): TextPageSource | undefined {
  const pixi = graphics()?.pixi;
  if (!pixi) return undefined;
  const source = new pixi.TextureSource<Patch[]>({
    resource: [],
    width,
    height,
    alphaMode: "premultiply-alpha-on-upload",
    // The renderer would hold on to dropped pages for ever.
    autoGarbageCollect: true,
  });
  source.uploadMethodId = UPLOAD_METHOD;
  return source;
}

export function addPatch(source: TextPageSource, patch: Patch): void {
  source.resource.push(patch);
  const renderer = graphics()?.renderer;
  if (!renderer || !source._gpuData[renderer.uid]) return;
  const { gl } = renderer;
  // PixiJS keeps its own account of what is bound: everything is put back as it was.
  const bound = gl.getParameter(gl.TEXTURE_BINDING_2D);
  const premultiplies = gl.getParameter(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL);
  gl.bindTexture(gl.TEXTURE_2D, renderer.texture.getGlSource(source).texture);
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
  send(gl, patch);
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, premultiplies);
  gl.bindTexture(gl.TEXTURE_2D, bound);
}

/** Into the texture that is bound. */
function send(gl: WebGL2RenderingContext, { x, y, width, height, paint }: Patch): void {
  // In main memory: a canvas on the card makes the script wait for it.
  scratch ??= document.createElement("canvas").getContext("2d", { willReadFrequently: true })!;
  scratch.canvas.width = width;
  scratch.canvas.height = height;
  scratch.fillStyle = "white";
  scratch.strokeStyle = "white";
  scratch.lineJoin = "round";
  paint(scratch);
  gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, scratch.canvas);
}

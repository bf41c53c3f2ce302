// A decoded picture's way to the graphics card. Chromium converts what it is handed in a fresh buffer, and a large
// one stops the script ten times as long as the same pixels in strips.
import type { GlTexture, ImageSource, TextureSource } from "pixi.js";
import type { Pixi } from "./graphics";

const UPLOAD_METHOD = "strips";
const PIXELS_A_STRIP = 65_536;

/** Before the renderer is made. */
export function teachStrips(pixi: Pixi): void {
  pixi.extensions.add({
    extension: { type: pixi.ExtensionType.TextureUploaderWebGL, name: UPLOAD_METHOD },
    id: UPLOAD_METHOD,
    upload: uploadInStrips,
  });
}

export function pictureSource(
  pixi: Pixi,
  image: HTMLImageElement | ImageBitmap | HTMLCanvasElement,
): ImageSource {
  const source = new pixi.ImageSource({
    resource: image,
    alphaMode: "premultiply-alpha-on-upload",
  });
  const isLarge = image instanceof ImageBitmap && image.width * image.height > PIXELS_A_STRIP;
  // Other browsers may go through the whole picture for each strip.
  if (isLarge && navigator.userAgent.includes("Chrome")) source.uploadMethodId = UPLOAD_METHOD;
  return source;
}

function uploadInStrips(
  { resource: image }: TextureSource<ImageBitmap>,
  { target, internalFormat, format, type }: GlTexture,
  gl: WebGL2RenderingContext,
): void {
  const { width, height } = image;
  const rows = Math.ceil(PIXELS_A_STRIP / width);
  gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
  for (let y = 0; y < height; y += rows) {
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, y);
    gl.texSubImage2D(target, 0, 0, y, width, Math.min(rows, height - y), format, type, image);
  }
  gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
}

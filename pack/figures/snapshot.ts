// Pictures of posed figures: drawn whole, then cut to a frame.

import { type Frame, Ink } from "../art/ink";
import { drawSvg, type Pixels, pngOf } from "../png";
import type { PosedFigure } from "./humanoid_figure";
import { boxOf } from "./rig/picture_page";
import { drawShot, type Shot } from "./rig/poser";

/** What a shot covers, in art units around the ground point. */
export function shotBox(figure: PosedFigure, shot: Shot): Frame {
  const box = boxOf((ink) => drawShot(ink, figure, shot));
  if (!box) throw new Error("The figure shows nothing");
  return box;
}

/**
 * `frame` in art units. The renderer cannot draw filtered shapes outside its picture, so the whole
 * figure is drawn and the frame cut out of its pixels.
 */
export function takeSnapshot(figure: PosedFigure, shot: Shot, frame: Frame, scale: number): Pixels {
  const box = shotBox(figure, shot);
  const left = Math.min(box.x - 4, frame.x);
  const top = Math.min(box.y - 4, frame.y);
  const right = Math.max(box.x + box.width + 4, frame.x + frame.width);
  const bottom = Math.max(box.y + box.height + 4, frame.y + frame.height);
  const ink = new Ink();
  const drawing = drawShot(ink, figure, shot);
  const whole = drawSvg(
    ink.document({ x: left, y: top, width: right - left, height: bottom - top }, drawing),
    scale,
  );
  return cut(whole, {
    x: Math.round((frame.x - left) * scale),
    y: Math.round((frame.y - top) * scale),
    width: Math.round(frame.width * scale),
    height: Math.round(frame.height * scale),
  });
}

function cut({ width, height, data }: Pixels, frame: Frame): Pixels {
  const part = new Uint8Array(frame.width * frame.height * 4);
  const rowWidth = Math.min(frame.width, width - frame.x);
  for (let y = 0; y < Math.min(frame.height, height - frame.y); y++) {
    const from = ((y + frame.y) * width + frame.x) * 4;
    part.set(data.subarray(from, from + rowWidth * 4), y * frame.width * 4);
  }
  return { width: frame.width, height: frame.height, data: part };
}

/** An SVG element that shows the pixels, for drawings around them. */
export function asImage(
  pixels: Pixels,
  x: number,
  y: number,
  width: number,
  height: number,
): string {
  const png = Buffer.from(pngOf(pixels, 0)).toString("base64");
  return `<image x="${x}" y="${y}" width="${width}" height="${height}" href="data:image/png;base64,${png}"/>`;
}

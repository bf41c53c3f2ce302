// How a picture fills its widget; shared by images and image buttons.
import type { Canvas, CanvasBitmap } from "#platform/drawing/canvas";
import type { Color, Size } from "#platform/geometry";
import type { Bitmap } from "./bitmap";
import { SizePolicy } from "./size_policy";
import type { Widget } from "./widget";

export const ImageStyle = {
  /** At its own size, also when the widget is smaller. */
  Center: 0,
  /** As large as the widget, proportions not kept. */
  Fill: 1,
  /** As large as fits the widget, proportions kept. */
  Fit: 2,
  /** The same as Fill. */
  Stretch: 3,
  /** Draws nothing. */
  Tiled: 4,
} as const;
export type ImageStyle = (typeof ImageStyle)[keyof typeof ImageStyle];

const NAMES = {
  center: ImageStyle.Center,
  fill: ImageStyle.Fill,
  fit: ImageStyle.Fit,
  stretch: ImageStyle.Stretch,
  tiled: ImageStyle.Tiled,
} as const;
export type ImageStyleName = keyof typeof NAMES;

/** Layout files name a style or give its number. */
export function imageStyleOf(style: ImageStyle | ImageStyleName): ImageStyle {
  return typeof style === "string" ? NAMES[style] : style;
}

/** The colour tints the style Center only. */
export function drawImage(
  canvas: Canvas,
  widget: Widget,
  bitmap: CanvasBitmap,
  style: ImageStyle,
  color?: Color,
): void {
  const { x, y } = widget.getOrigin();
  const size = widget.getSize();
  switch (style) {
    case ImageStyle.Center:
      canvas.drawBitmap(bitmap, centred(x, y, size, bitmap.width, bitmap.height), color);
      break;
    case ImageStyle.Fill:
    case ImageStyle.Stretch:
      canvas.drawBitmap(bitmap, { x, y, width: size.width, height: size.height });
      break;
    case ImageStyle.Fit: {
      const scale = Math.min(size.width / bitmap.width, size.height / bitmap.height);
      const { width, height } = bitmap;
      canvas.drawBitmap(bitmap, centred(x, y, size, width * scale, height * scale));
      break;
    }
  }
}

function centred(x: number, y: number, room: Size, width: number, height: number) {
  return { x: x + (room.width - width) / 2, y: y + (room.height - height) / 2, width, height };
}

export function minimumImageSize(
  widget: Widget,
  bitmap: Bitmap | undefined,
  style: ImageStyle,
): Size {
  if (!bitmap?.isValid()) return { width: 0, height: 0 };
  const { width, height } = bitmap;
  if (style !== ImageStyle.Fit) return { width, height };
  const scale = Math.min(widget.getWidth() / width || 1, widget.getHeight() / height || 1);
  return { width: width * scale, height: height * scale };
}

/** A fitted picture keeps its proportions on the axes whose policy is Minimum. */
export function fittedSize(
  widget: Widget,
  size: Size,
  bitmap: Bitmap | undefined,
  style: ImageStyle,
): Size {
  if (style !== ImageStyle.Fit || !bitmap?.width || !bitmap.height) return size;
  const scale = Math.min(size.width / bitmap.width, size.height / bitmap.height);
  const keepsWidth = widget.getHorizontalSizePolicy() !== SizePolicy.Minimum;
  const keepsHeight = widget.getVerticalSizePolicy() !== SizePolicy.Minimum;
  return {
    width: keepsWidth ? size.width : bitmap.width * scale,
    height: keepsHeight ? size.height : bitmap.height * scale,
  };
}

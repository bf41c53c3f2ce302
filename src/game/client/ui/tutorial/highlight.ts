// The pulsing ring that says "tap here", and the layer that dims all the rest.

import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { Rect } from "#platform/geometry";
import { screenBoxOf } from "../screen_origin";
import { Utils } from "../utils";

/** Px from the edge of the picture to the inner side of its ring, on both sides together. */
const RIM = 40;
/** The ring still goes around its control when the pulse has nearly shrunk it. */
const SHRUNK = 0.94;
/** Px of mere glow outside the ring, on both sides together: that may leave the screen. */
const GLOW = 30;
const SCALE = { least: 0.95, most: 1.15 };

/** Shows the ring around the control, wherever in the tree the two are; `scale` is the one it is drawn at. */
export function highlight(ring: Widget, control: Widget, scale = 1): void {
  const { x, y, width, height } = comingBoxOf(control);
  const size = {
    width: (scale * width + RIM) / SHRUNK,
    height: (scale * height + RIM) / SHRUNK,
  };
  const corner = { x: x + (width - size.width) / 2, y: y + (height - size.height) / 2 };
  ring.dropAnchor();
  ring.setSizePolicy(SizePolicy.Fixed);
  ring.setSize(size);
  ring.setOrigin(ring.getParent()?.mapToLocal(corner) ?? corner);
  ring.__markLayoutDirty();
  pulse(ring);
}

/** Shows a ring that has its place, and lets it swell as far as the screen has room. */
export function pulse(ring: Widget): void {
  ring.setHidden(false);
  const { x, y, width, height } = comingBoxOf(ring);
  const screen = units.size("1vw", "1vh");
  const room = (from: number, length: number, whole: number) => {
    const middle = from + length / 2;
    return (2 * Math.min(middle, whole - middle)) / (length - GLOW);
  };
  const most = Math.min(room(x, width, screen.width), room(y, height, screen.height), SCALE.most);
  Utils.setTutorialScaleAnimation(ring, Math.max(most, SCALE.least));
}

/** A hidden layer of that name, without its ring. */
export function makeDarkening(name = "generalDarkening"): Widget {
  const layer = loadLayout("ui:shared/tutorial_selection.json");
  layer.setName(name);
  layer.requireChild("hl", Widget).setHidden(true);
  return layer;
}

/**
 * Lays a screen's own layer over everything that the root shows: only the control shines, through a window in the
 * darkness. The returned function puts the layer back.
 */
export function spotlight(
  layer: Widget,
  control: Widget,
  root = control.getTopmostAncestor(),
): () => void {
  const home = layer.getParent();
  layer.removeFromParent();
  layer.setOrigin(0, 0);
  layer.setHidden(false);
  root.addChild(layer);
  openWindow(layer.requireChild("darkening", Image), comingBoxOf(control));
  highlight(layer.requireChild("hl", Widget), control);
  return () => {
    layer.setHidden(true);
    layer.removeFromParent();
    home?.addChild(layer);
  };
}

function openWindow(darkness: Image, { x, y, width, height }: Rect): void {
  darkness.__renderSelf = (canvas) => {
    const bitmap = darkness.getBitmap();
    const screen = darkness.getSize();
    const [right, bottom] = [x + width, y + height];
    const around = [
      { x: 0, y: 0, width: screen.width, height: y },
      { x: 0, y: bottom, width: screen.width, height: screen.height - bottom },
      { x: 0, y, width: x, height },
      { x: right, y, width: screen.width - right, height },
    ];
    if (bitmap?.isValid()) for (const part of around) canvas.drawBitmap(bitmap, part);
  };
}

/** Where it will be drawn next. */
function comingBoxOf(widget: Widget): Rect {
  widget.getTopmostAncestor().__updateLayout();
  return screenBoxOf(widget);
}

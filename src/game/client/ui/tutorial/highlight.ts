// The pulsing ring that says "tap here", and the layer that dims all the rest.

import { loadLayout } from "#engine/reflect/load_layout";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { screenOriginOf } from "../screen_origin";
import { Utils } from "../utils";

/** Px from the edge of the picture to the inner side of its ring, on both sides together. */
const RIM = 40;
/** The ring still goes around its control when the pulse has nearly shrunk it. */
const SHRUNK = 0.94;

/** Shows the ring around the control, wherever in the tree the two are; `scale` is the one it is drawn at. */
export function highlight(ring: Widget, control: Widget, scale = 1): void {
  control.getTopmostAncestor().__updateLayout();
  const { x, y } = screenOriginOf(control);
  const size = {
    width: (scale * control.getWidth() + RIM) / SHRUNK,
    // Flatter where the upper edge of the screen would cut it.
    height: Math.min((scale * control.getHeight() + RIM) / SHRUNK, 2 * y + control.getHeight()),
  };
  const corner = {
    x: x + (control.getWidth() - size.width) / 2,
    y: y + (control.getHeight() - size.height) / 2,
  };
  ring.dropAnchor();
  ring.setSizePolicy(SizePolicy.Fixed);
  ring.setSize(size);
  ring.setOrigin(ring.getParent()?.mapToLocal(corner) ?? corner);
  ring.setHidden(false);
  ring.__markLayoutDirty();
  Utils.setTutorialScaleAnimation(ring);
}

/** A hidden layer of that name, without its ring. */
export function makeDarkening(name = "generalDarkening"): Widget {
  const layer = loadLayout("ui:shared/tutorial_selection.json");
  layer.setName(name);
  layer.requireChild("hl", Widget).setHidden(true);
  return layer;
}

// The way back, at the same place on every screen: the lower left corner.
import { loadLayout } from "#engine/reflect/load_layout";
import { ImageButton } from "#engine/ui/image_button";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";

/** Of the screen's height, on all sides. */
const MARGIN = 0.016;

/** The margin as a share of the screen's width; what stands at the right edge is anchored at 1 less this. */
export function sideMargin(): number {
  return (MARGIN * units.map("1vh")) / units.map("1vw");
}

/** The pane is as large as the screen. */
export function addBackButton(pane: Widget, onClick: () => void): ImageButton {
  const button = loadLayout("ui:shared/btn_back.json", ImageButton);
  button.setAnchor({ parent: { x: sideMargin(), y: 1 - MARGIN }, self: { x: 0, y: 1 } });
  button.onClicked.connect(() => onClick());
  pane.addChild(button);
  return button;
}

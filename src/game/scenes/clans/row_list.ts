// The lists of the clan screens: rows of one layout, with the scroll bar beside them.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import type { Widget } from "#engine/ui/widget";
import { type Length, units } from "#engine/units";
import { BAR_BREADTH } from "../../client/ui/lists/scroll_area";
import { ScrollList } from "../../client/ui/lists/scroll_list";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";

const LIST_WIDTH: Length = "0.799vw";
const SPACING = 8;
/** Px on both sides of the rows, before the bar. */
const GAP = 2;

/** Its rows stand in the middle of the parent, from `top` on; both measures in px. */
export function buildRowList<Item>(
  { rowLayout, top, height }: { rowLayout: string; top: number; height: number },
  makeCell: (item: Item) => Widget,
): ScrollList<Item> {
  const width = units.map(LIST_WIDTH);
  const cellSize = { width, height: loadLayout(rowLayout).getHeight() };
  const list = new ScrollList<Item>({ makeCell, cellSize, spacing: SPACING });
  list.setName("scroll");
  list.setSizePolicy(SizePolicy.Fixed);
  list.setSize(width + 2 * GAP + BAR_BREADTH, height);
  const self = { x: (GAP + width / 2) / list.getWidth(), y: -top / height };
  list.setAnchor({ parent: { x: 0.5, y: 0 }, self });
  return list;
}

/** Sets the labels of these names; numbers are grouped, what players have written is shown as it is. */
export function fillLabels(widget: Widget, texts: Record<string, string | number>): void {
  for (const [name, text] of Object.entries(texts)) {
    widget
      .requireChild(name, Label)
      .setText(typeof text === "number" ? NumberFormatter.numberToStringWithSpace(text) : text);
  }
}

// The carousel's layout in its place, and its three holders of cards.
import { loadLayout } from "#engine/reflect/load_layout";
import { Widget } from "#engine/ui/widget";
import { sideMargin } from "../../../client/ui/buttons/back_button";
import type { ArcCard } from "./arc_card";

const HOLDERS = ["left_block", "center_block", "right_block"];
const MIDDLE = { x: 0.5, y: 0.5 };

export function loadCarousel(): Widget {
  const carousel = loadLayout("ui:campaign/arc_selection/arc_selection.json");
  carousel.setAnchor({ parent: { x: sideMargin(), y: 0.984 }, self: { x: 0, y: 1 } });
  return carousel;
}

/** From left to right. */
export function holdersOf(carousel: Widget): Widget[] {
  return HOLDERS.map((name) => carousel.requireChild(name, Widget));
}

/** The cards for the left, the middle and the right holder. */
export function holdCards(carousel: Widget, cards: readonly (ArcCard | undefined)[]): void {
  for (const [index, holder] of holdersOf(carousel).entries()) {
    const card = cards[index];
    holder.setHidden(false);
    if (!card) continue;
    card.widget.removeFromParent();
    card.widget.setAnchor(MIDDLE, MIDDLE);
    card.setActive(index === 1);
    holder.addChild(card.widget);
  }
}

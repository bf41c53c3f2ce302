// What stands at the end of a map: the name and the card of the next arc, open with a button or still closed.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import type { Context } from "#engine/ui/context";
import type { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { Arc } from "#game_core/campaign/arc";
import type { Size } from "#platform/geometry";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { loadClosedCard, loadOpenCard, showArcOnCard } from "../arc_selection/arc_card";

/**
 * Both cards are built once and lie in the same box; setArc fills in the name and the open card,
 * while setLocked decides which of the two is seen. Taps on the button and on the open card leave
 * through the one event `clicked`, with the id of the arc set last. The class is no widget itself,
 * so getRootWidget hands out the tree to be placed.
 */
export class NextArcWidget {
  readonly clicked = new Event<[arcId: string]>("nextArcInfo.click");
  private readonly root = loadLayout("ui:campaign/map/next_arc.json");
  private readonly openCard = loadOpenCard();
  private readonly closedCard = loadClosedCard();
  private readonly button = this.root.requireChild("btn_next_arc", Button);

  /** The open card needs the context to tell its size. */
  constructor(context: Context) {
    const { root, openCard, closedCard } = this;
    root.requireChild("shading", Widget).setScale(-1, 1);
    for (const card of [openCard, closedCard]) this.addCard(card);
    openCard.setCurrentContext(context);
    closedCard.setEnabled(false);
  }

  setArc(arc: Arc): void {
    const { id } = arc;
    const name = new LocalizedString(arc.getArcNameKey());
    this.root.requireChild("next_arc_name", Label).setText(name);
    showArcOnCard(this.openCard, id);
    for (const { onClicked } of [this.button, this.openCard]) {
      // Without this a second setArc would leave the earlier handler in place, and one tap would
      // report the old arc as well as the new.
      onClicked.disconnectAll();
      onClicked.connect(() => this.clicked.notify(id));
    }
  }

  setLocked(isLocked: boolean): void {
    this.closedCard.setHidden(!isLocked);
    this.openCard.setHidden(isLocked);
    this.button.setHidden(isLocked);
  }

  getRootWidget(): Widget {
    return this.root;
  }

  /**
   * Asks the open card even while the closed one is shown; the size it was given counts only if it
   * has no minimum size.
   */
  getSize(): Size {
    return this.openCard.getMinimumSize() ?? this.openCard.getSize();
  }

  private addCard(card: ImageButton): void {
    // Both cards hang from the top centre of the box, so they take the same place.
    card.setAnchor({ x: 0.5, y: 0 }, { x: 0.5, y: 0 });
    card.setSizePolicy(SizePolicy.Minimum, SizePolicy.Fixed);
    card.setSize(0, "0.55vh");
    this.root.requireChild("card_box", Widget).addChild(card);
  }
}

// What stands at the end of a map: the card of the next arc, open with a button or still closed.
import { Event } from "#engine/events/event";
import type { Context } from "#engine/ui/context";
import { Image } from "#engine/ui/image";
import type { ImageButton } from "#engine/ui/image_button";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { Arc } from "#game_core/campaign/arc";
import type { Size } from "#platform/geometry";
import { ButtonsFactory } from "../../../client/ui/buttons/buttons_factory";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { loadClosedCard, loadOpenCard, showArcOnCard } from "../arc_selection/arc_card";

export class NextArcWidget {
  readonly clicked = new Event<[arcId: string]>("nextArcInfo.click");
  private readonly root = new Widget();
  private readonly openCard = loadOpenCard();
  private readonly closedCard = loadClosedCard();
  private readonly button = new ButtonsFactory().positiveButton({
    name: "btn_next_arc",
    text: new LocalizedString("pvp_pve_campaign_continue"),
    size: { width: "0.2vw", height: "0.05vh" },
    hsize_policy: SizePolicy.Fixed,
    vsize_policy: SizePolicy.Fixed,
  });

  /** The open card needs the context to tell its size. */
  constructor(context: Context) {
    const { root, openCard, closedCard, button } = this;
    root.setSizePolicy(SizePolicy.Fixed);
    root.addChild(makeShading());
    for (const card of [openCard, closedCard]) this.addCard(card);
    openCard.setCurrentContext(context);
    closedCard.setEnabled(false);
    button.setAnchor({ x: 0.5, y: 1 }, { x: 0.5, y: 1 });
    root.addChild(button);
  }

  setArc({ id }: Arc): void {
    showArcOnCard(this.openCard, id);
    this.root.setSize(this.getSize());
    for (const { onClicked } of [this.button, this.openCard]) {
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

  getSize(): Size {
    return this.openCard.getMinimumSize() ?? this.openCard.getSize();
  }

  private addCard(card: ImageButton): void {
    card.setAnchor({ x: 0.5, y: 0 }, { x: 0.5, y: 0 });
    card.setNormalScale(0.75);
    card.setSizePolicy(SizePolicy.Minimum, SizePolicy.Fixed);
    card.setSize(0, "0.5vh");
    this.root.addChild(card);
  }
}

/** Darkest at the map's end. */
function makeShading(): Image {
  const shading = new Image();
  shading.setBitmap("textures:ui/campaign_map/arc_info/hl_map_shadow_left");
  shading.setSizePolicy(SizePolicy.Fixed);
  shading.setStyle(Image.StyleFill);
  shading.setSize("0.7vw", "1vh");
  shading.setScale(-1, 1);
  shading.setAnchor({ x: 0.5, y: 0.5 }, { x: 0.5, y: 0.5 });
  return shading;
}

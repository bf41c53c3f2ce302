// The card of an arc: open with its pictures, or closed.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { Widget } from "#engine/ui/widget";
import type { Arc } from "#game_core/campaign/arc";
import { Utils } from "../../../client/ui/utils";
import { game } from "../../../globals";

export const SIDE_CARD_SCALE = 0.7;
export const FULLY_EXPLORED = exploredText(100);
const CENTRE_PARTS = ["active_beams", "active_frame", "top_block", "bottom_block"];
const SIDE_PARTS = ["inactive_beams", "inactive_over"];

export function loadOpenCard(): ImageButton {
  const card = loadLayout("ui:campaign/arc_selection/open_arc.json", ImageButton);
  // Its own picture only gives it its size: drawn, its corners would stick out of the round frame.
  card.__renderSelf = () => {};
  return card;
}

export function loadClosedCard(): ImageButton {
  return loadLayout("ui:campaign/arc_selection/closed_arc.json", ImageButton);
}

export function showArcOnCard(card: ImageButton, arcId: string): void {
  const picture = Utils.getArcImage(arcId);
  card.setStates({ normal: picture, pressed: picture, disabled: picture });
  card.requireChild("arc_img", Image).setBitmap(picture);
  card.requireChild("top_img", Image).setBitmap(Utils.getArcTopImage(arcId));
  card.requireChild("bottom_img", Image).setBitmap(Utils.getArcBottomImage(arcId));
}

/** In the carousel. It tells the progress as it was when the card was made. */
export class ArcCard {
  readonly widget: ImageButton;
  readonly arcName: string;
  readonly isLocked: boolean;
  /** Empty for a closed arc. */
  readonly arcProgress: string = "";

  constructor(
    readonly arc: Arc,
    index: number,
  ) {
    const progress = game.CampaignProgressService;
    const passed = progress.getArcProgress(arc.id);
    this.arcName = arc.getArcNameKey();
    this.isLocked = !passed;
    this.widget = passed ? loadOpenCard() : loadClosedCard();
    this.widget.setName(arc.id);
    if (passed) {
      this.arcProgress = exploredText(Math.floor((passed.length * 100) / arc.pointsUids.length));
      showArcOnCard(this.widget, arc.id);
      this.widget.setTag(index);
    }
    const hasOpenGate = progress.hasAvailableGates(arc.id, game.Profile.getAccountLvl());
    this.widget.requireChild("open_gate_label", Widget).setVisible(hasOpenGate);
  }

  /** Active is the card in the centre. */
  setActive(isActive: boolean): void {
    const { widget } = this;
    widget.setNormalScale(isActive ? 1 : SIDE_CARD_SCALE);
    widget.__markLayoutDirty();
    if (this.isLocked) return;
    for (const name of CENTRE_PARTS) widget.requireChild(name, Widget).setVisible(isActive);
    for (const name of SIDE_PARTS) widget.requireChild(name, Widget).setVisible(!isActive);
  }
}

function exploredText(percent: number): string {
  return `${percent}% \${common_explored}`;
}

// One special offer in full. Its whole look comes from the server; what its button does is up to the opener.
import { Event } from "#engine/events/event";
import { Button } from "#engine/ui/button";
import { TextButton } from "#engine/ui/text_button";
import type { OfferEntry } from "../../client/ui/offers/offer_entry";
import { loadOfferLayout } from "../../client/ui/offers/offer_picture";
import { TransitionLog } from "../../core/log/transition_log";
import { Modal } from "../../core/navigation/modal";
import { game } from "../../globals";

export class SpecialOfferModal extends Modal {
  /** After `closed`. */
  readonly btnClicked = new Event<[offerData: OfferEntry]>("SpecialOfferModal.btnClicked");

  /** Throws when the offer has no layout in the player's language, or one without "btn_close". */
  constructor(offerData: OfferEntry, btnText?: string) {
    super();
    const root = loadOfferLayout(offerData, "contentsLayout");
    this.rootWidget = root;
    root.requireChild("btn_close", Button).onClicked.connect(() => this.closed.notify(this));

    const action = root.findChildByName("btn", true);
    if (!(action instanceof Button)) return;
    this.setBtnText(btnText);
    action.onClicked.connect(() => {
      this.closed.notify(this);
      this.btnClicked.notify(offerData);
    });
  }

  /** Without a text the layout's own stays. */
  setBtnText(text: string | undefined): void {
    const action = this.rootWidget?.findChildByName("btn", true);
    if (text && action instanceof TextButton) action.setText(text);
  }

  override onEnter(): void {
    game.LogService.addEntry(TransitionLog.OfferModal);
  }
}

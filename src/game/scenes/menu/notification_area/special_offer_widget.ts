// The small picture of an offer beside the map.
import { Event } from "#engine/events/event";
import type { Button } from "#engine/ui/button";
import type { Widget } from "#engine/ui/widget";
import type { OfferEntry } from "../../../client/ui/offers/offer_entry";
import { buildOfferPicture } from "../../../client/ui/offers/offer_picture";

export class SpecialOfferWidget {
  readonly clicked = new Event<[entry: OfferEntry, widget: Widget]>("specialOffer.clicked");
  private readonly root: Button | undefined;

  constructor(entry: OfferEntry) {
    this.root = buildOfferPicture(entry, "previewLayout");
    this.root?.setTag(entry);
    this.root?.onClicked.connect((root) => this.clicked.notify(entry, root));
  }

  /** Nothing for an offer that has no preview to show. */
  getRootWidget(): Widget | undefined {
    return this.root;
  }
}

// The dashboard's corner for the most important offer. Without one it hides.
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { OfferEntry } from "../../../client/ui/offers/offer_entry";
import { buildOfferPicture } from "../../../client/ui/offers/offer_picture";
import { game } from "../../../globals";
import type { CornerWidget } from "./widgets_block";

/**
 * Holds an empty fixed frame and puts the picture of the current offer into it, building a new one
 * only when the offer's uid changes. `active` says whether there is a picture, not merely an
 * offer. The block updates this corner before the missions' corner, which takes its width from
 * that flag.
 */
export class OfferWidget implements CornerWidget {
  active = false;
  private readonly root = new Widget();
  private shownUid: string | undefined;
  private content: Widget | undefined;

  constructor() {
    this.root.setName("offer_widget");
    this.root.setSize("0.3676vh", "0.4185vh");
    this.root.setSizePolicy(SizePolicy.Fixed);
    this.updateState();
  }

  getRootWidget(): Widget {
    return this.root;
  }

  updateState(): void {
    const { services } = game;
    const entry = services.has("offerService")
      ? services.offerService.getOfferForDashboard()
      : undefined;
    // Without an offer both sides are undefined at first, so nothing is built.
    if (entry?.offer.uid !== this.shownUid) this.show(entry);
    this.active = this.content !== undefined;
    this.root.setVisible(this.active);
  }

  private show(entry: OfferEntry | undefined): void {
    // Kept even if no picture comes of the offer, so the same offer is not tried again on each
    // update.
    this.shownUid = entry?.offer.uid;
    this.content?.removeFromParent();
    const picture = entry && buildOfferPicture(entry, "dashboardLayout");
    this.content = picture;
    if (!picture) return;
    picture.onClicked.connect(() => entry.onClicked.notify(entry, picture));
    this.root.addChild(picture);
  }
}

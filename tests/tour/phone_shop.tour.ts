/*
 * Takes an Android player from the rating request through an offered video to a store purchase.
 * The account has 1 energy, so that btn_fight leads to the video offer and not to a fight.
 */
import { Navigator } from "#game/core/navigation/navigator";
import { openPreview } from "../play/missions";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "rating, video and store",
    phone: "android",
    account: { act: 2, edit: (player) => Object.assign(player.energy.pve, { value: 1 }) },
    async walk(visitor, stop) {
      Navigator.startOrContinueCampaignFromMap();
      await visitor.sees("rate_us_later");
      await stop("rating");
      await visitor.tap("rate_us_later");
      await stop("map");
      await openPreview(visitor, "arc01_step009_point001");
      await visitor.tap("btn_fight");
      await stop("video");
      await visitor.tap("btn_close");
      Navigator.showShop();
      await visitor.isOn("ShopScene");
      await stop("prices");
      await visitor.tapAll("hard_pack1_name", "btn_buy");
      await stop("paying", /tap/);
      // The purchase is still pending at the stop above and goes through once the phone's side
      // agrees here.
      await visitor.phone.agree();
      await stop("paid");
    },
  },
];

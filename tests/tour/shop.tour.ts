/*
 * Looks through the shop's tabs and their purchase dialogs, then at a shop whose containers fail
 * to load, then at the rune selection with many runes and with few. The first walk leaves its
 * dialogs through btn_cancel before moving on, so nothing is bought and later stops still show the
 * account as it was set up.
 */
import { Navigator } from "#game/core/navigation/navigator";
import { ShopSelectionScene } from "#game/scenes/shop/rune_selection/shop_selection_scene";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "all four tabs",
    account: { act: 2, level: 8, heroLevel: 12, rich: true, consumables: 5 },
    async walk(visitor, stop) {
      Navigator.showShop();
      await visitor.isOn("ShopScene");
      await stop("shards");
      await visitor.tap("hard_pack3_name");
      await stop("shards_dialog");
      await visitor.tap("btn_cancel");
      await visitor.tap("shop_exp_spheres");
      await visitor.tap("btn_next");
      await stop("orbs");
      await visitor.tap("shop_consumables");
      await stop("runes");
      await visitor.tap("cons_damageAll_1");
      await visitor.tap("btn_plus");
      await stop("rune_dialog");
      await visitor.tap("btn_cancel");
      await visitor.tap("btn_next");
      await stop("locked_runes");
      await visitor.tap("cons_stasis");
      await stop("locked_rune_dialog");
      await visitor.tap("btn_cancel");
      await visitor.tap("shop_containers");
      await stop("containers");
      await visitor.tap({ name: "item_icon", nth: 3 });
      await stop("container_dialog");
    },
  },
  {
    name: "goods that do not come",
    account: { act: 2 },
    async walk(visitor, stop) {
      visitor.network.refuse("GET shop/containers");
      Navigator.showShop();
      await visitor.isOn("ShopScene");
      // Refused a second time once the scene is up, so that a request made by opening the tab
      // fails as well as one made while the shop was loading.
      visitor.network.refuse("GET shop/containers");
      await visitor.tap("shop_containers");
      await visitor.tap("btn_close");
      await stop("no_goods");
    },
  },
  {
    name: "all runes to choose from",
    account: { act: 3, level: 12, consumables: 150 },
    async walk(visitor, stop) {
      Navigator.navigateToConsumableSelection(0);
      // Takes the class here and not a name; in the last route the same call hands back the scene,
      // through which the walk reaches the shop widget.
      await visitor.isOn(ShopSelectionScene);
      await visitor.wait(0.1);
      await visitor.tap(visitor.centreOf({ name: "icon", nth: 4 }));
      await stop("rune_selection");
    },
  },
  {
    name: "the first runes",
    account: { level: 2, consumables: 1 },
    async walk(visitor, stop) {
      Navigator.navigateToConsumableSelection(0);
      const scene = await visitor.isOn(ShopSelectionScene);
      await stop("first_runes");
      // Selects through the widget's own method, without a tap.
      scene.getConsumableShopWidget().selectBtn();
      await stop("rune_lit", /btn_back|player_info/);
    },
  },
];

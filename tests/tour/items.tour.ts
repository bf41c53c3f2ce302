/*
 * Sells and upgrades items in the collection, first with plenty to choose from and then with a
 * single item. The first account fixes the uid and rank of the items its walk touches, so the
 * outcome of adding them as upgrade material is known beforehand.
 */
import { game } from "#game/globals";
import type { Route } from "../play/tour/route";
import { giveWardrobe, ITEM, inGrid, openCollection, toggleMaterial } from "../play/wardrobe";

/** The small card lies over some tiles. */
const COVERED_TILES = /short_info/;

export const routes: Route[] = [
  {
    name: "selling and upgrading",
    account: {
      act: 2,
      level: 12,
      rich: true,
      items: 30,
      edit(player) {
        // Comes first because the assignments below replace entries under the ITEM keys; in the
        // other order the wardrobe could write over them.
        giveWardrobe(player);
        player.items[ITEM.tooHigh] = { uid: "epic_at_ap_dCrystals_40", rank: 7 };
        player.items[ITEM.spare] = { uid: "common_ap_40", rank: 3 };
        player.items[ITEM.spareEpic] = { uid: "epic_at_ap_dCrystals_40", rank: 4 };
        player.items[ITEM.onSecondHero] = { uid: "common_hp_at_40", rank: 2 };
      },
    },
    async walk(visitor, stop) {
      game.Profile.getNotifications().addNotification("inventory", ITEM.spare);
      await openCollection(visitor);
      await visitor.tap(inGrid(ITEM.tooHigh));
      await stop("collection");
      await visitor.tap("btn_sell");
      await stop("sale");
      // Backs out of the sale: the same item is needed further down as upgrade material.
      await visitor.tap("btn_left");
      await visitor.tap("tab_heroes");
      await stop("heroes");
      await visitor.tap("tab_unequipped");
      await visitor.tap(inGrid(ITEM.spareEpic));
      await visitor.tap("btn_upgrade");
      // The rank 3 common item alone falls short for the rank 4 epic; adding the rank 7 epic later
      // brings the material up to enough.
      await toggleMaterial(visitor, ITEM.spare);
      await visitor.tap("btn_upgrade");
      await stop("too_little_material");
      await visitor.tap({ x: 300, y: 200 });
      await visitor.tap(inGrid(ITEM.tooHigh));
      await stop("material", COVERED_TILES);
      await visitor.tap("btn_ok");
      await stop("enough_material");
      await visitor.tap(visitor.centreOf({ in: "grid_place", name: "substrate", nth: 15 }));
      await stop("spare_material", COVERED_TILES);
    },
  },
  {
    name: "a beginner's items",
    account: {
      edit(player) {
        giveWardrobe(player);
        for (const hero of player.heroes) hero.slots.fill(null);
        // With one item in the inventory and empty slots, selling it in the walk leaves nothing
        // for the last stop to list.
        player.inventory = [ITEM.spare];
      },
    },
    async walk(visitor, stop) {
      await openCollection(visitor);
      await visitor.tap("btn_upgrade_locked");
      await stop("locked_upgrade");
      await visitor.tap({ x: 300, y: 200 });
      await visitor.tap("btn_sell");
      await visitor.tap("btn_right");
      await stop("empty");
    },
  },
];

/*
 * Walks the equipment screen twice: once with a full wardrobe, through filtering, comparing,
 * taking an item from another hero, upgrading and a failed save, and once with a single item and
 * empty slots. Both accounts are dressed by giveWardrobe, and the walks find its items in the grid
 * through the ITEM keys. Notification and new-slot marks are set on the profile before the screen
 * opens.
 */
import { game } from "#game/globals";
import type { Route } from "../play/tour/route";
import { giveWardrobe, heroSlot, ITEM, inGrid, openEquipment } from "../play/wardrobe";

export const routes: Route[] = [
  {
    name: "dressing a hero",
    account: { act: 2, level: 12, heroes: "all", heroLevel: 12, items: 40, edit: giveWardrobe },
    async walk(visitor, stop) {
      game.Profile.getNotifications().addNotification("inventory", ITEM.spare);
      await openEquipment(visitor);
      await stop("hero");
      await visitor.tap("btn");
      await visitor.tap("equipment_all");
      await stop("all_items");
      await visitor.tap(inGrid(ITEM.spareEpic));
      await stop("item");
      await visitor.tap(heroSlot(0));
      await stop("comparison");
      await visitor.tap(inGrid(ITEM.onSecondHero));
      await visitor.tap("btn_replace");
      await stop("take_from_hero");
      await visitor.tap("inventory_equip_btn_cancel");
      await visitor.tap(heroSlot(1));
      await stop("worn_item");
      await visitor.tap("btn_upgrade");
      await stop("highest_grade");
      await visitor.tap("item_upgrade_btn");
      await visitor.tap("item_btn_cancel");
      await visitor.tap("btn_abilities");
      await stop("abilities");
      await visitor.tap("btn_back");
      // The drop has to be in place before btn_unequip is tapped, as that tap changes the
      // equipment; the stop then shows the failed save.
      visitor.network.drop("items/equip");
      await visitor.wheel(80);
      await visitor.tap(heroSlot(1));
      await visitor.tap("btn_unequip");
      await stop("save_failed");
    },
  },
  {
    name: "a hero with little to wear",
    account: {
      heroLevel: 4,
      edit(player) {
        // Goes first, so that the lines after it strip what it put on. fill(null) keeps the number
        // of slots, and the inventory is left with one item.
        giveWardrobe(player);
        for (const hero of player.heroes) hero.slots.fill(null);
        player.inventory = [ITEM.tooHigh];
      },
    },
    async walk(visitor, stop) {
      game.Profile.__heroNewSlot.set("korvald_base", 3);
      await openEquipment(visitor);
      await visitor.wait(3.5);
      await visitor.tap(heroSlot(3));
      await stop("locked_slot");
      await visitor.tap({ x: 500, y: 400 });
      await visitor.tap(inGrid(ITEM.tooHigh));
      await visitor.tap("btn_upgrade_locked");
      await stop("locked_upgrade");
    },
  },
];

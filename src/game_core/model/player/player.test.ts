/*
 * Checks the player's state together with the services that change it: consumable slots, worn
 * items, held amounts, owned items and heroes, the team, and the price of skipping a timer. Real
 * objects are used throughout, and the steps within a test build on each other, so their order
 * matters.
 */
import { expect, test } from "vitest";
import { ItemDescription } from "../../items/item_description";
import { RangedItemDatabase } from "../databases/ranged_item_database";
import { ConsumableInventory } from "../items/consumable_inventory";
import { EquipmentService } from "../items/equipment_service";
import { Item } from "../items/item";
import { record } from "../record";
import { Player } from "./player";
import { PlayerHero } from "./player_hero";
import { TimersService } from "./timers_service";

test("a consumable sits in one slot, which it overwrites", () => {
  const player = new Player(1);
  player.consumableInventory.addItem("heal", 4);
  const service = new EquipmentService(player.inventory, player.consumableInventory);
  // A function, so that each call reads the slots as they are at that moment.
  const slots = () => player.equippedConsumables.map(({ id, number }) => [id, number]);

  expect(service.equipConsumableById(player, "heal", 0)).toBe(true);
  // None of it is held, yet it is equipped, with number 0.
  expect(service.equipConsumableById(player, "used_up", 2)).toBe(true);
  // Empties slot 0, where heal sat, and overwrites used_up in slot 2.
  expect(service.equipConsumableById(player, "heal", 2)).toBe(true);
  expect(slots()).toEqual([
    [null, 0],
    [null, 0],
    ["heal", 4],
  ]);
  // Slots run from 0 to 2. The slot is looked up before heal is taken off its old one, so a
  // refusal leaves heal in place.
  expect(service.equipConsumableById(player, "heal", 3)).toBe(false);
  expect(service.unequipConsumable(player, "used_up")).toBe(false);
  expect(slots()[2]).toEqual(["heal", 4]);
});

test("an item is worn or in the inventory, never lost to a full one", () => {
  const player = new Player(1);
  const hero = new PlayerHero("korvald_base", 1);
  const service = new EquipmentService(player.inventory, player.consumableInventory);
  player.inventory.addItemId(11);

  // A hero's slots end at 5; the refused item stays in the inventory, which the call with slot 5
  // relies on.
  expect(service.equipItemById(hero, 11, 6)).toBe(false);
  // Item 12 is not in the inventory, so the hero is not touched.
  expect(service.equipItemById(hero, 12, 0)).toBe(false);
  expect(service.equipItemById(hero, 11, 5)).toBe(true);
  expect([hero.getEquippedItemsIds(), player.inventory.itemIds]).toEqual([[11], []]);

  // Size 0 makes even an empty inventory full. Room is checked before the hero gives up the item.
  player.inventory.size = 0;
  expect(service.unequipItem(hero, 11)).toBe(false);
  player.inventory.size = 1;
  expect(service.unequipItem(hero, 11)).toBe(true);
  expect([hero.getEquippedItemsIds(), player.inventory.itemIds]).toEqual([[], [11]]);
});

test("consumables are taken whole or not at all", () => {
  const inventory = new ConsumableInventory();
  inventory.addItem("xpSphere_200", 2);
  // Two spheres are one id, and that id alone counts as nothing to fight with.
  expect(inventory.isEmpty()).toBe(true);
  inventory.addItem("heal", 2);
  inventory.addItem("heal");
  // 2 + 1 = 3 are held, fewer than 5, so nothing is taken.
  inventory.removeItem("heal", 5);
  expect([inventory.getItemAmount("heal"), inventory.packAmount]).toEqual([3, 2]);
  expect(inventory.isEmpty()).toBe(false);
  inventory.removeItem("heal", 3);
  expect([inventory.getItemAmount("heal"), inventory.packAmount]).toEqual([0, 1]);
});

test("owned items are listed by id; an id is taken once", () => {
  const items = new RangedItemDatabase();
  const description = record(ItemDescription, { uid: "ring" });
  for (const id of [7, 3, 5]) items.add(new Item(id, 0, description));
  expect(items.getAll().map(({ id }) => id)).toEqual([3, 5, 7]);
  // An unknown id keeps its place in the result as undefined.
  expect(items.getItems([5, 6]).map((item) => item?.id)).toEqual([5, undefined]);
  expect(() => items.add(new Item(7, 1, description))).toThrow(
    new Error("RangeItemDatabase : item with id=7 already exist"),
  );
});

test("a hero's new state goes into the owned record; guests are not owned", () => {
  const player = new Player(1);
  const hero = new PlayerHero("korvald_base", 1);
  player.playerHeroes.push(hero);
  player.tempPlayerHeroes.push(new PlayerHero("tessk_base", 1));
  player.assignPlayerHero(new PlayerHero("korvald_base", 2));
  expect(player.getPlayerHeroById("korvald_base")).toBe(hero);
  expect(hero.levelId).toBe(2);
  expect(player.getPlayerHeroById("tessk_base")).toBeUndefined();
  // The team starts as an empty list, so places 0 and 1 are filled with null first; place 3 is
  // then ignored.
  player.addPlayerToTeam(hero, 2);
  player.addPlayerToTeam(hero, 3);
  expect(player.team).toEqual([null, null, "korvald_base"]);
});

// First row: 1,200,000 of 3,600,000 ms are left, a third of 30. In the last row the timer has no
// length, which gives 0 before any division.
test.each([
  { finish: 3_600_000, now: 2_400_000, full: 30, price: 10 },
  { finish: 4, now: 2, full: 5, price: 3 }, // 2.5 goes up
  { finish: 100, now: 100, full: 30, price: 0 },
  { finish: 0, now: -5, full: 30, price: 0 },
])("skipping to $finish from $now costs $price of $full", ({ finish, now, full, price }) => {
  expect(TimersService.getCurrentSkipCost(new Date(0), new Date(finish), now, full)).toBe(price);
});

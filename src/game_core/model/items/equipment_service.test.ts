/*
 * Runs EquipmentService on real players, heroes and inventories and checks what slots and lists
 * hold afterwards.
 */
import { expect, test } from "vitest";
import { Player } from "../player/player";
import { PlayerHero } from "../player/player_hero";
import { EquipmentService } from "./equipment_service";

test("runes move to the front slots with the numbers now held", () => {
  const player = new Player(1);
  player.equipConsumableItem("heal", 1, 1);
  player.equipConsumableItem("stasis", 1, 2);
  player.consumableInventory.addItems(new Map([["heal", 4]]));
  // The ids are read as heal, stasis. Heal goes to slot 0 with 4; stasis goes to slot 1 with 0, as
  // none is held.
  new EquipmentService(player.inventory, player.consumableInventory).updateEquipmentConsumable(
    player,
  );
  expect(player.equippedConsumables.map(({ id, number }) => [id, number])).toEqual([
    ["heal", 4],
    ["stasis", 0],
    [null, 0],
  ]);
});

test("a batch of items comes whole or not at all, and is worn by its places", () => {
  const { inventory, consumableInventory } = new Player(1);
  inventory.size = 3;
  // With room for 3, [7] fits, [1, 2, 3] would make 4 and is dropped whole, [8, 9] makes exactly
  // 3.
  for (const batch of [[7], [1, 2, 3], [8, 9]]) inventory.addItemIds(batch);
  const hero = new PlayerHero("korvald_base", 1);
  const service = new EquipmentService(inventory, consumableInventory);
  // Place 1 of [7, 8, 9] is 8. Its removal leaves [7, 9], so place 2 no longer exists.
  expect([1, 2].map((place) => service.equipItemByIndex(hero, place, 0))).toEqual([true, false]);
  expect([hero.getEquippedItemsIds(), inventory.getAll()]).toEqual([[8], [7, 9]]);
});

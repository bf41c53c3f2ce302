/*
 * Checks how items are made, upgraded and drawn from a loot table. One kind of item, its stats and
 * fixed prices are set up once and shared. The upgrade rows each build their own player and items,
 * so no row sees what another consumed. A last table feeds chosen draws into `pick` to test the
 * limits between weights.
 */
import { expect, test } from "vitest";
import { ItemStatsDatabase } from "../model/databases/item_stats_database";
import { Rarity } from "../model/enums";
import { Item } from "../model/items/item";
import { Player } from "../model/player/player";
import { record } from "../model/record";
import { Modifier } from "../model/units/modifier";
import { Caldron } from "./caldron";
import { ItemDescription } from "./item_description";
import { ItemFactory } from "./item_factory";
import { ItemRankTableEntry } from "./item_rank_table_entry";
import { LootTable } from "./loot_table";
import { LootTableEntry } from "./loot_table_entry";

const ring = record(ItemDescription, { uid: "ring", rarity: Rarity.Common, requiredLevel: 1 });

const stats = new ItemStatsDatabase();
// Rank 4 is left out: the count from 1 stops at this gap, so the highest rank is 3 although 5 has
// stats.
for (const rank of [0, 1, 2, 3, 5]) {
  const entry = new ItemRankTableEntry("ring", rank, rank * 10, 4);
  entry.modifiers.push(new Modifier(1, "attack", rank));
  stats.add(entry);
}
/**
 * Two items of 4 points each just pay the 8.
 */
const costs = { getCostGold: () => 100, getCostPoints: () => 8 };

test("an item is made with the numbers of its rank", () => {
  const [first, second] = [2, 0].map((rank) => new ItemFactory(stats).fillItem(ring, rank));
  expect(first).toMatchObject({ rank: 2, maxRank: 3, sellCost: 20, fusionPoints: 4 });
  expect(first?.modifiers).toEqual([new Modifier(1, "attack", 2)]);
  // The counter is shared, so ids go on from one factory to the next.
  expect(second!.id - first!.id).toBe(1);
  expect(() => new ItemFactory(stats).fillItem(ring, 4)).toThrow('"ring" has no stats of rank 4');
});

// The player upgrades item 0 of the inventory 0 to 3; item 4 is worn, item 9 is somebody else's.
test.each([
  { rule: "paid in full", consumed: [1, 2], left: [3] },
  { rule: "more points than needed", consumed: [1, 2, 3], left: [] },
  { rule: "too much gold", gold: 120, consumed: [1, 2] },
  { rule: "too little gold", gold: 80, consumed: [1, 2] },
  { rule: "too few points", consumed: [1] },
  { rule: "gold that is not there", owned: 99, consumed: [1, 2] },
  { rule: "one item twice", consumed: [1, 1] },
  { rule: "the upgraded item itself", consumed: [0, 1] },
  { rule: "a worn item", consumed: [1, 4] },
  { rule: "an item of somebody else", consumed: [1, 9] },
])("upgrade with $rule", ({ gold = 100, owned = 100, consumed, left }) => {
  const player = new Player(1);
  player.playerResources.softCurrency = owned;
  const items = new Map([0, 1, 2, 3, 4, 9].map((id) => [id, new Item(id, 1, ring)]));
  for (const item of items.values()) {
    item.fusionPoints = 4;
    if (item.id < 9) player.localItemDatabase.add(item);
    if (item.id < 4) player.inventory.addItemId(item.id);
  }
  const caldron = new Caldron(stats, costs, items.get(0)!, player);
  const upgraded = caldron.produce(
    gold,
    consumed.map((id) => items.get(id)!),
  );
  // Rows without `left` expect a refusal. An empty array still counts as true, so the row that
  // uses up everything expects rank 2 as well.
  expect(upgraded?.rank).toBe(left && 2);
  // A refused upgrade must leave the inventory as it was.
  expect(player.inventory.itemIds).toEqual(left ?? [0, 1, 2, 3]);
});

// The weights 1, 0 and 3 add up to 4. A draw of 0.24 gives 0.96, cut to 0, and falls to "a". A
// draw of 0.25 gives 1, which "a" brings to 0 and the weightless "b" leaves there; only "c" takes
// it below 0.
test.each([
  [0, "a"],
  [0.24, "a"],
  [0.25, "c"],
  [0.99, "c"],
])("a draw of %d picks %s", (draw, id) => {
  const table = new LootTable("t");
  for (const [id, weight] of Object.entries({ a: 1, b: 0, c: 3 })) {
    table.addEntry(new LootTableEntry(id, weight));
  }
  expect(table.pick(() => draw)?.id).toBe(id);
});

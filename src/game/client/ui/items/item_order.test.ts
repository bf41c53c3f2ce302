import { expect, test } from "vitest";
import type { ItemDescription } from "#game_core/items/item_description";
import { Rarity } from "#game_core/model/enums";
import { Item } from "#game_core/model/items/item";
import { byLevelAndKind, byLevelAndRarity, usableFirst } from "./item_order";

const KINDS = [
  ["a", 7, Rarity.Rare],
  ["c", 5, Rarity.Common],
  ["d", 5, Rarity.Epic],
  ["e", 3, Rarity.Rare],
  ["f", 7, Rarity.Epic],
  ["b", 5, Rarity.Common],
] as const;

test.each([
  { rule: "by level and rarity", order: byLevelAndRarity, uids: "fadbce" },
  { rule: "by level and kind", order: byLevelAndKind, uids: "afbcde" },
  { rule: "for a hero of level 5", order: usableFirst(5), uids: "dbcefa" },
  { rule: "for a hero who can wear none", order: usableFirst(1), uids: "fadbce" },
])("items $rule", ({ order, uids }) => {
  const records = KINDS.map(([uid, requiredLevel, rarity], id) => ({
    item: new Item(id, 0, { uid, requiredLevel, rarity } as ItemDescription),
  }));
  expect(
    records
      .sort(order)
      .map(({ item }) => item.description.uid)
      .join(""),
  ).toBe(uids);
});

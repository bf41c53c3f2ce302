/*
 * Sorts one small set of items by each listing order and compares the joined uids with the
 * expected sequence.
 */
import { expect, test } from "vitest";
import type { ItemDescription } from "#game_core/items/item_description";
import { Rarity } from "#game_core/model/enums";
import { Item } from "#game_core/model/items/item";
import { byLevelAndKind, byLevelAndRarity, usableFirst } from "./item_order";

const KINDS = [
  ["a", 7, Rarity.Rare],
  // Plainly before "b", and after it in the order of any language.
  ["C", 5, Rarity.Common],
  ["d", 5, Rarity.Epic],
  ["e", 3, Rarity.Rare],
  ["f", 7, Rarity.Epic],
  ["b", 5, Rarity.Common],
] as const;

// For level 5, "f" and "a" of level 7 fall behind even "e" of level 3; for level 1 every item is
// too high, so level and rarity alone decide.
test.each([
  { rule: "by level and rarity", order: byLevelAndRarity, uids: "fadCbe" },
  { rule: "by level and kind", order: byLevelAndKind, uids: "afCbde" },
  { rule: "for a hero of level 5", order: usableFirst(5), uids: "dCbefa" },
  { rule: "for a hero who can wear none", order: usableFirst(1), uids: "fadCbe" },
])("items $rule", ({ order, uids }) => {
  // Made anew for each case, since sort reorders the array in place.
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

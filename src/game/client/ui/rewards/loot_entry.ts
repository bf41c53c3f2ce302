// One piece of loot, as a reward tile shows it and the loot card describes it.
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type { Item } from "#game_core/model/items/item";
import type { Currency } from "../money/currency";

export type LootEntry =
  | { type: "item"; item: Item }
  | { type: "exp_sphere" | "consumable"; item: ConsumableDescription; amount?: number }
  /** `item` is the sum. */
  | { type: Currency; item: number };

/** What a mission, a container or an offer has brought. */
export interface Loot {
  items?: readonly Item[];
  consumables?: readonly { consumable: ConsumableDescription; amount: number }[];
  hard?: number;
  soft?: number;
}

export const CURRENCY_HEAPS: Readonly<Record<Currency, string>> = {
  hard: "textures:ui/shop_screens/packs/ico_bank_crystal_1",
  soft: "textures:ui/shop_screens/packs/ico_bank_gold1",
};

/** Items, consumables, hard currency, soft currency; no entry for a sum of 0. */
export function lootEntriesOf({ items = [], consumables = [], hard, soft }: Loot): LootEntry[] {
  const entries: LootEntry[] = items.map((item) => ({ type: "item", item }));
  for (const { consumable: item, amount } of consumables) {
    const type = item.consumableClassName === "SphereExp" ? "exp_sphere" : "consumable";
    entries.push({ type, item, amount });
  }
  if (hard && hard > 0) entries.push({ type: "hard", item: hard });
  if (soft && soft > 0) entries.push({ type: "soft", item: soft });
  return entries;
}

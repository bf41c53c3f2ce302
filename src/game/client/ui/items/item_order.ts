// The orders in which items are listed; all are comparisons for `sort`.
import { type InventoryItem, requiredLevelOf } from "./inventory_item";

const RARITY_WEIGHT: Readonly<Record<string, number>> = { Epic: 2, Rare: 1 };

type Order = (one: InventoryItem, other: InventoryItem) => number;

const byLevel: Order = (one, other) => requiredLevelOf(other.item) - requiredLevelOf(one.item);
const byRarity: Order = (one, other) => weightOf(other) - weightOf(one);
const byKind: Order = (one, other) =>
  compareIds(one.item.description.uid, other.item.description.uid);

/** The highest level first, then the rarest; items of one kind stand together. */
export const byLevelAndRarity: Order = (one, other) =>
  byLevel(one, other) || byRarity(one, other) || byKind(one, other);

/** For the material of an upgrade. */
export const byLevelAndKind: Order = (one, other) => byLevel(one, other) || byKind(one, other);

/** What a hero of that level can wear comes before the rest. */
export function usableFirst(heroLevel: number): Order {
  const isTooHigh = ({ item }: InventoryItem) => Number(requiredLevelOf(item) > heroLevel);
  return (one, other) => isTooHigh(one) - isTooHigh(other) || byLevelAndRarity(one, other);
}

/** The same in every browser, whatever its language. */
export function compareIds(one: string, other: string): number {
  return Number(one > other) - Number(one < other);
}

function weightOf({ item }: InventoryItem): number {
  return RARITY_WEIGHT[String(item.description.rarity)] ?? 0;
}

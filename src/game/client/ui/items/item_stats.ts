// What an item gives, and how such a value is written.
import type { Item } from "#game_core/model/items/item";

/** Values by stat id; a stat that the item doesn't carry has no entry. */
export type ModifierMap = ReadonlyMap<string, number>;

const WITH_ONE_DECIMAL = ["attack_speed", "rage_income", "rage_outcome"];

export function modifiersOf(item: Item): ModifierMap {
  return new Map(
    item.modifiers.map((modifier) => [modifier.getAttributeId(), modifier.getValue()]),
  );
}

/** Whether the stat's values are fractions that the player reads as per cent. */
export function isPercentStat(statId: string): boolean {
  return statId === "critical" || /dam_\w/.test(statId);
}

/** "120", "13%", "0.3". */
export function formatStat(statId: string, value: number): string {
  if (isPercentStat(statId)) return `${(value * 100).toFixed(0)}%`;
  return WITH_ONE_DECIMAL.includes(statId) ? value.toFixed(1) : String(Math.floor(value));
}

/** With its sign: "+120", "+13%", "+0.3", "-3", "+0". */
export function formatBonus(statId: string, value: number): string {
  return (value >= 0 ? "+" : "") + formatStat(statId, value);
}

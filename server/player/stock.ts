// The player's consumables and the slots in which he takes them into fights.
import { Refusal } from "../request/refusal";
import type { PlayerState } from "./player_state";
import type { Turn } from "./turn";

export const EXPERIENCE_SPHERE = "SphereExp";

export function addConsumable({ consumables }: PlayerState, id: string, amount: number): void {
  consumables[id] = (consumables[id] ?? 0) + amount;
}

export function takeConsumable({ consumables }: PlayerState, id: string, amount: number): void {
  const left = (consumables[id] ?? 0) - amount;
  if (left < 0) throw new Refusal("NOT_ALLOWED");
  if (left > 0) consumables[id] = left;
  else delete consumables[id];
}

/** A consumable that may not be in its slot is left at home. */
export function chooseSlots(
  { player, unlocks, world }: Turn,
  wanted: readonly { index: number; id: string | null }[],
): (string | null)[] {
  const slots: (string | null)[] = [null, null, null];
  for (const { index, id } of wanted) {
    const consumable = id === null ? undefined : world.consumables.getConsumable(id);
    const isAllowed =
      consumable !== undefined &&
      index < unlocks.getConsumablesSlotsNumber() &&
      consumable.consumableClassName !== EXPERIENCE_SPHERE &&
      consumable.requiredAccLvl <= player.level &&
      !slots.includes(id);
    if (isAllowed) slots[index] = id;
  }
  player.equippedConsumables = slots;
  return slots;
}

/** Each slot works once a fight, and no fight adds anything. Returns how many were used. */
export function settleStock(
  player: PlayerState,
  slots: readonly (string | null)[],
  stockAfter: ReadonlyMap<string, number>,
): number {
  let used = 0;
  for (const id of slots) {
    const held = id === null ? 0 : (player.consumables[id] ?? 0);
    if (id === null || held === 0 || (stockAfter.get(id) ?? 0) >= held) continue;
    takeConsumable(player, id, 1);
    used++;
  }
  return used;
}

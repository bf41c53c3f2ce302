// The runes and orbs that the player holds.
import { game } from "../../globals";

export const EXP_SPHERE = "xpSphere_200";

export function stockOf(consumableId: string): number {
  return game.PlayerEntity.getConsumableInventory().getItemAmount(consumableId);
}

export function spheresInStock(): number {
  return stockOf(EXP_SPHERE);
}

/** After the stock has changed: the fight's slots follow it, and whoever shows it hears of it. */
export function tellOfNewStock(): void {
  const consumables = game.Profile.getConsumables();
  consumables.matchSlotsToStock();
  consumables.stateChangedNotify();
}

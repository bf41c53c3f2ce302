import type { Rarity } from "../model/enums";

/** Prices of raising an item to a rank, by its rarity and required level; -1 for no price. */
export interface IItemUpgradeCostsProvider {
  getCostGold(rarity: Rarity, level: number, rank: number): number;
  getCostPoints(rarity: Rarity, level: number, rank: number): number;
}

import { IntMap } from "../serialization/int_map";

/** What upgrading to each rank costs for the items of one rarity and required level. */
export class UpgradeCostTableEntry {
  goldCost = new IntMap<number>();
  pointsCost = new IntMap<number>();

  addRank(rank: number, gold: number, points: number): void {
    this.goldCost.set(rank, gold);
    this.pointsCost.set(rank, points);
  }

  /** -1 for a rank without a price. */
  getCostGold(rank: number): number {
    return this.goldCost.get(rank) ?? -1;
  }

  getCostPoints(rank: number): number {
    return this.pointsCost.get(rank) ?? -1;
  }
}

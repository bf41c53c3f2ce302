import type { Modifier } from "../model/units/modifier";

/** One item kind at one rank: its price, its worth in an upgrade and its bonuses. */
export class ItemRankTableEntry {
  modifiers: Modifier[] = [];

  constructor(
    public itemUid: string,
    public rank: number,
    public sellCost = 100,
    public fusionPoints = 1,
  ) {}
}

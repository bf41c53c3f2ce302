/*
 * Data shape for what the player's account gains from a reward; the fields are only declared, so
 * an instance holds none until they are assigned.
 */
import type { Item } from "../model/items/item";
import type { UnlockedHero } from "./unlocked_hero";

export interface ConsumableReward {
  consumableUid: string;
  amount: number;
}

export class AccountRewards {
  declare softCurrency: number;
  declare hard: number;
  /** Account experience. */
  declare reputation: number;
  declare items: Item[];
  declare consumables: ConsumableReward[];
  declare unlockedHero?: UnlockedHero | null;
}

// What a fight or a mission has brought. Workflows write it; the result screens read it.
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type { Item } from "#game_core/model/items/item";
import type { PlayerHero } from "#game_core/model/player/player_hero";

/** The part that the result screen hands on to the next one. */
export interface FightResultRewards {
  reputation?: number;
  softCurrency?: number;
  /** By how much the arena rating changed. */
  earnedPvpRate?: number;
  /** The rating cannot tell: a fight in the arena may leave it as it was. */
  isArena?: boolean;
  items?: Item[] | null;
  consumables?: { consumable: ConsumableDescription; amount: number }[];
  hard?: number;
  shouldShowStars?: boolean;
  earnedStars?: number;
  maxStars?: number;
}

/** What is left out counts as 0, false or none. The lists have one entry a hero, in one order. */
export interface MissionResultData extends FightResultRewards {
  victory: boolean;
  /** After the rewards. */
  team: PlayerHero[];
  earnedTeamXp: number[];
  /** Before the rewards. */
  initialTeamState: HeroProgress[];
  newSlot?: boolean[];
  /** The way leads on to the map, unlike that from the arena. */
  endsMission?: boolean;
  /** Energy for another automatic fight. */
  repeatCost?: number;
}

export interface HeroProgress {
  level: number;
  exp: number;
}

import type { FightInfo } from "./fight_info";
import type { Rewards } from "./rewards";

export class Mission {
  static readonly MaxStars = 3;

  /** Begins with the arc's id and "_"; also the localization key of the title. */
  declare uid: string;
  declare fights: FightInfo[];
  declare rewards: Rewards;
  declare energyCost: number;
  declare iconResId: string;
  declare level: number;
  /** Replaces the enemy power that the fights add up to. */
  declare power?: number | null;
}

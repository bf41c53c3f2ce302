/*
 * Joins the account's and the heroes' shares of one reward.
 */
import type { AccountRewards } from "./account_rewards";
import type { HeroesRewards } from "./heroes_rewards";

export class Rewards {
  declare account: AccountRewards;
  declare heroes: HeroesRewards;
}

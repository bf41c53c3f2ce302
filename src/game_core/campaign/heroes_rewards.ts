/**
 * The heroes' share of a reward: experience, unset until assigned.
 */
export class HeroesRewards {
  declare exp: number;
}

// What fights and missions bring.

import type { Mission } from "#game_core/campaign/mission";
import type {
  AccountRewardsAnswer,
  HeroRewardAnswer,
  MissionRewardsAnswer,
} from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { gainReputation } from "../player/account";
import { giveItems } from "../player/item_gifts";
import type { HeroState } from "../player/player_state";
import { addConsumable } from "../player/stock";
import { isTraining } from "../player/training_run";
import type { Turn } from "../player/turn";
import { grantHero } from "./map";

/** Share of the mission's experience after a defeat. */
const DEFEAT_SHARE = 0.25;

export function rewardVictory(
  turn: Turn,
  mission: Mission,
  team: readonly string[],
  isFirstVictory: boolean,
): Required<MissionRewardsAnswer> {
  const { player } = turn;
  const reward = mission.rewards.account;
  const items = giveItems(
    turn,
    (reward.items ?? []).map(({ description, rank }) => ({ uid: description.uid, rank })),
  );
  const consumables = reward.consumables ?? [];
  for (const { consumableUid, amount } of consumables) addConsumable(player, consumableUid, amount);
  const account: AccountRewardsAnswer = {
    softCurrency: reward.softCurrency ?? 0,
    reputation: reward.reputation ?? 0,
    hard: isFirstVictory ? (reward.hard ?? 0) : 0,
    items: items.length > 0 ? SerializationService.serialize(items) : null,
    consumables,
  };
  player.soft += account.softCurrency;
  player.hard += account.hard;
  gainReputation(player, reward.reputation ?? 0);

  // Before the hero joins: the client does not know him yet.
  const joining = reward.unlockedHero;
  const isNew = joining && !turn.hero(joining.uid);
  const earning = isNew ? team.filter((heroId) => heroId !== joining.uid) : team;
  const units = earnExperience(turn, earning, mission.rewards.heroes.exp);
  if (joining && (isNew || isFirstVictory)) account.unlockedHero = grantHero(turn, joining);
  return { heroes: { units }, account };
}

export function rewardDefeat(
  turn: Turn,
  mission: Mission,
  team: readonly string[],
): MissionRewardsAnswer {
  const exp = Math.round(mission.rewards.heroes.exp * DEFEAT_SHARE);
  return { heroes: { units: earnExperience(turn, team, exp) } };
}

/** Experience stops at what the next level needs: only training leads on. */
export function earnExperience(
  turn: Turn,
  heroIds: readonly string[],
  amount: number,
): HeroRewardAnswer[] {
  const guest = turn.player.run?.guest;
  return heroIds.flatMap((heroId) => {
    const hero = turn.hero(heroId) ?? (guest?.heroId === heroId ? guest : undefined);
    if (!hero) return [];
    const earnedXp = Math.min(amount, experienceMissing(turn, hero));
    hero.exp += earnedXp;
    const { exp, levelId, power, availableSlotsNumber } = turn.records.hero(hero);
    return [{ id: heroId, xp: exp, level: levelId, power, slots: availableSlotsNumber, earnedXp }];
  });
}

/** The level beyond which no hero trains: the account's cap, or the last there is. */
export function levelCap({ world, unlocks }: Turn): number {
  return Math.min(unlocks.getHeroesMaxLevel(), world.heroLevels.getMaxLevelId());
}

/** Up to the next level; none for who may not have one or is on the way there. */
export function experienceMissing(turn: Turn, hero: HeroState): number {
  if (hero.level >= levelCap(turn) || isTraining(hero)) return 0;
  return Math.max(0, turn.world.heroLevels.getExperience(hero.level + 1) - hero.exp);
}

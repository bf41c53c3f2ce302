// Fills the record of a fight from the player's state.
import type { FightInfo } from "#game_core/campaign/fight_info";
import { HeroUnlockType } from "#game_core/campaign/hero_unlock_type";
import type { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { platform } from "#platform/platform";
import { game } from "../../../globals";
import { FightSceneConstructionInfo } from "../../../scenes/fight/fight_scene/fight_scene_construction_info";
import { TeamMember } from "../../fight/team_member";

export function makeFightSceneConstructionInfo(fight: FightInfo): FightSceneConstructionInfo {
  const info = new FightSceneConstructionInfo();
  // Read once, so each calculator made from this record is given the same mission state.
  const missionState = game.CampaignProgressService.getCurrentMissionState();
  info.__fightInfo = fight;
  // A function, not a calculator: each call makes a new one, and __logger is read only then, so it
  // may be set after this method has returned.
  info.__makeCalculator = () =>
    CalculatorFactory.create(fight, missionState, info.__logger, platform.random);
  enterPlayerSide(info, game.Profile.getTeam());
  info.__enemiesTeamMembers = (fight.getEnemies() ?? []).map(
    ({ id, levelId, power }) => new TeamMember(id, levelId, power, true, ""),
  );
  return info;
}

/** The heroes and the runes as they are now. */
export function enterPlayerSide(
  info: FightSceneConstructionInfo,
  team: readonly PlayerHero[],
): void {
  info.__playerTeamMembers = team.map(memberOf);
  info.__playerConsumables = game.Profile.getConsumables().getEquippedConsumablesSlots();
  info.__playerConsumableSlotsNumber = game.UnlockFeatureInfoService.getConsumablesSlotsNumber();
}

/** Minions alone come through a portal. */
export function hasPortal(fight: FightInfo): boolean {
  // One id without "minion" is enough for no portal. An empty or absent list of enemies gives
  // true.
  return (fight.getEnemies() ?? []).every(({ id }) => id.includes("minion"));
}

/** A hero who comes before the team begins the fight alone. */
export function beginWithUnlockedHero(
  info: FightSceneConstructionInfo,
  { uid, level, unlockType }: UnlockedHero,
): void {
  // For any other unlock type the team filled in before stays as it is.
  if (unlockType?.unlockType !== HeroUnlockType.HeroUnlockTypeBeforeTeam) return;
  // Replaces the team set by enterPlayerSide, so it must run after makeFightSceneConstructionInfo.
  // The consumables stay. The team follows through addTeamToFight, once this hero is down to half
  // of his health.
  info.__playerTeamMembers = [memberOf(new PlayerHero(uid, level))];
}

/**
 * Used both for the profile's heroes and for one made from just a uid and a level.
 */
function memberOf(hero: PlayerHero): TeamMember {
  return TeamMember.fromPlayerHero(hero, game.CharactersDatabase);
}

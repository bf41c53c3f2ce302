// Fills the record of a fight against another player's team.
import { FightInfo } from "#game_core/campaign/fight_info";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { ARENA_STATS, CharacterLevel } from "#game_core/model/units/character_level";
import type { PvpHeroAnswer, PvpMatchAnswer } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { game } from "../../../globals";
import { FightSceneConstructionInfo } from "../../../scenes/fight/fight_scene/fight_scene_construction_info";
import { TeamMember } from "../../fight/team_member";
import { enterPlayerSide } from "../fight/make_fight";

/** The first and the last come up half as often as the others. */
const ARENA_BACKGROUNDS = [
  "hell_crystal",
  "hell_stairs",
  "msk_arbat",
  "msk_factory",
  "hell_cageInfected",
  "msk_roof",
  "mskHell_metro",
  "eu_canalization",
  "eu_catacombsNight",
  "eu_londonNight",
  "eu_metroRailways",
  "eu_trainStation",
  "usa_jungle",
  "usa_jungle3",
  "usa_pyramids",
  "spaceMountains2",
  "spaceMountainsRilk",
] as const;

/**
 * Only builds the record and asks the server nothing, so it can run anew for each opponent. The
 * player's side is entered from the given team, the other side from the answer.
 */
export function makeArenaFight(
  team: readonly PlayerHero[],
  opponent: PvpMatchAnswer["opponent"],
): FightSceneConstructionInfo {
  const info = new FightSceneConstructionInfo();
  // With 17 names, a random 0.5 gives 8, and 0.98 gives 15.68, which rounds to 16, the last index.
  // The result thus stays inside the list.
  const background = Math.round(platform.random() * (ARENA_BACKGROUNDS.length - 1));
  info.__fightInfo = new FightInfo();
  info.__fightInfo.setFightBackgroundResId(ARENA_BACKGROUNDS[background]!);
  // A function, so that the logger is read from the record when a calculator is made and not now.
  info.__makeCalculator = () =>
    CalculatorFactory.makeDefaultCalculator(info.__logger, platform.random);
  enterPlayerSide(info, team);
  info.__enemiesTeamMembers = opponent.heroes.map(memberOf);
  info.__enemiesConsumables = opponent.consumables;
  return info;
}

/**
 * A hero whom the database doesn't know still becomes a member, only without an icon. Without
 * stats the member gets null, and its values are computed.
 */
function memberOf({ uid, level, power, stats }: PvpHeroAnswer): TeamMember {
  const icon = game.CharactersDatabase.getHero(uid)?.getIconResourceId();
  return new TeamMember(uid, level, power, false, icon, stats ? levelOf(stats) : null);
}

/**
 * Starts from the default stats and overwrites those that ARENA_STATS names. Other ids in the
 * answer are ignored, a missing one keeps its default, and a 0 counts as a value.
 */
function levelOf(stats: Record<string, number>): CharacterLevel {
  const level = new CharacterLevel(0, CharacterLevel.MakeDefaultStats());
  for (const id of ARENA_STATS) {
    const value = stats[id];
    if (value !== undefined) level.setStatValue(id, value);
  }
  return level;
}

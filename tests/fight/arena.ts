// Draws whole fights from a seed: the catalogue as it is, line-ups at random, every scripted fight.

import { CONSUMABLES } from "#game_core/balance/consumables";
import { HEROES } from "#game_core/balance/heroes";
import { FightInfo } from "#game_core/campaign/fight_info";
import { MissionState } from "#game_core/campaign/mission_state";
import { TeamMember } from "#game_core/fight/team_member";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { Team } from "#game_core/model/player/team";
import { MobState } from "#game_core/model/units/mob_state";
import { pick, type Random } from "#game_core/random";
import { makeMobDatabase } from "#pack/data/mobs/mob_database";
import { makeFightBalance } from "./fight_balance";

/**
 * One database serves the ids drawn here, the teams and the balance, so that all of them look at
 * the same mobs.
 */
const mobs = makeMobDatabase();
export const HERO_IDS = Object.keys(HEROES).map((name) => `${name}_base`);
/** Without those that only scripts bring in. */
export const MOB_IDS = [...mobs.map.keys()].filter((id) => mobs.getMob(id)?.getLevel(1));
const RUNES = Object.entries(CONSUMABLES)
  .filter(([, row]) => row.class !== "SphereExp")
  .map(([id]) => id);

/**
 * No item is ever found in it, which suits heroes that are made without equipment.
 */
export const arenaBalance = makeFightBalance(mobs, { getItem: () => undefined });

/** The fights that run by a script of their own; the last field: fights of the mission behind them. */
const SCRIPTED: readonly (readonly [uid: string, enemies: readonly string[], finished?: number])[] =
  [
    ["", ["poloz_oskelt_head1", "", ""]],
    ["", ["poloz_oskelt_head1", "poloz_oskelt_head2", "poloz_oskelt_head3"]],
    ["", ["df_grausel", "", "", ""], 0],
    ["", ["df_grausel", "", "", ""], 1],
    ["", ["df_grausel", "", ""], 2],
    ["arc04_step010_point003_fight01", ["alien_quorVesh"]],
    ["arc04_step010_point003_fight02", ["alien_quorVesh"]],
    ["arc04_step003_point004_fight01", [""]],
    ["arc04_step003_point004_fight02", ["", ""]],
    ["arc05_step009_point001_fight01", ["cx_foremothersEyes"]],
    ["arc05_step009_point001_fight03", ["cx_foremothersEyes"]],
    ["arc05_step011_point001_fight03", ["cx_foremother"]],
    ["arc04_step200_point009_fight03", ["", "", ""]],
    ["arc06_step010_point001_fight03", ["", "", "plagSolider_general", ""]],
    ["arc06_step011_point001_fight02", ["plagSolider_generalInfected"]],
  ];
/** One fight in so many is a scripted one. */
const SCRIPTED_EVERY = 4;

export interface FightPlan {
  fightInfo: FightInfo;
  missionState: MissionState;
  left: Team;
  right: Team;
}

/** What a caller fixes instead of leaving it to chance; ids of heroes or mobs. */
export interface Wishes {
  heroes?: readonly string[] | undefined;
  /**
   * An empty id in the list is filled with a random mob.
   */
  enemies?: readonly string[] | undefined;
  /**
   * Holds for both sides. Fixing it alone still leaves room for a scripted fight.
   */
  level?: number | undefined;
  /** Uid of a fight of the campaign, for its script. */
  fight?: string | undefined;
}

/**
 * The same seed, wishes and random numbers give the same plan. That rests on the order of the
 * draws: level, heroes, enemies, blanks among the enemies, then the runes of the left and of the
 * right team. Moving or adding a draw changes the fight behind a seed.
 */
export function planFight(seed: number, random: Random, wishes: Wishes = {}): FightPlan {
  const isFixed = wishes.heroes || wishes.enemies || wishes.fight;
  // Seed 4 takes entry 1 of the list, seed 8 entry 2; after the last entry the count starts again
  // at 0. Seeds that aren't multiples of four get no script.
  const scripted = wishes.fight
    ? SCRIPTED.find(([uid]) => uid === wishes.fight)
    : !isFixed && seed % SCRIPTED_EVERY === 0
      ? SCRIPTED[(seed / SCRIPTED_EVERY) % SCRIPTED.length]
      : undefined;
  // Levels run from 1 to 20, or from 24 to 43 when the fight is scripted.
  const level = wishes.level ?? (scripted ? 24 : 1) + Math.floor(random() * 20);
  const heroes = wishes.heroes ?? drawSome(HERO_IDS, 3, random);
  const enemies = wishes.enemies ?? scripted?.[1] ?? drawEnemies(random);
  const enemyIds = enemies.map((id) => id || pick(MOB_IDS, random)!);
  const missionState = new MissionState();
  // Just the length carries meaning here, since all entries are the same word.
  missionState.finishedFightsUids = Array.from({ length: scripted?.[2] ?? 0 }, () => "earlier");
  return {
    fightInfo: describeFight(scripted?.[0] ?? wishes.fight ?? "", enemyIds, level),
    missionState,
    left: makeTeam(heroes, level, random),
    right: makeTeam(enemyIds, level, random),
  };
}

/** Mostly mobs; sometimes another player's heroes. */
function drawEnemies(random: Random): string[] {
  if (random() < 0.15) return drawSome(HERO_IDS, 3, random);
  // Three or four mobs.
  return drawSome(MOB_IDS, 3 + Math.floor(random() * 2), random);
}

function drawSome(ids: readonly string[], count: number, random: Random): string[] {
  // Works on a copy, because splice takes out what it draws and the lists of ids are shared. So no
  // id comes twice, and `count` must not exceed the length of `ids`.
  const left = [...ids];
  return Array.from(
    { length: count },
    () => left.splice(Math.floor(random() * left.length), 1)[0]!,
  );
}

function describeFight(uid: string, enemyIds: readonly string[], level: number): FightInfo {
  const fight = new FightInfo();
  fight.uid = uid;
  // The last argument is false for heroes, who may stand among the enemies too.
  for (const id of enemyIds) fight.addEnemy(id, level, 1, mobs.getMob(id) !== undefined);
  return fight;
}

function makeTeam(ids: readonly string[], level: number, random: Random): Team {
  const team = new Team();
  for (const id of ids) team.add(makeMember(id, level));
  // Three different runes, one each for slots 0, 1 and 2.
  for (const [slot, rune] of drawSome(RUNES, 3, random).entries()) {
    team.setConsumablesToSlot(rune, 2, slot);
  }
  return team;
}

function makeMember(id: string, level: number): TeamMember {
  const { heroes, items } = arenaBalance;
  const mob = mobs.getMob(id);
  // Mobs are looked up first, so either team may mix mobs and heroes.
  if (mob) {
    // A mob without a record for this level fights with power 1.
    const power = mob.getLevel(level)?.power ?? 1;
    return TeamMember.fromCampaignFightMob(new MobState(id, level, power), mobs);
  }
  if (!heroes.getHero(id)) throw new Error(`"${id}" is neither a hero nor a mob`);
  const hero = new PlayerHero(id, level);
  // Power grows evenly with the level: 3000 at level 10.
  hero.setPower(level * 300);
  return TeamMember.fromPlayerHero(hero, heroes, items, []);
}

// Plays every fight of the campaign, one after another, each with three heroes drawn by chance and just
// strong enough for its mission, and writes down how they end. It runs in a client that has started.

import { TeamMember } from "#game/client/fight/team_member";
import { game } from "#game/globals";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { FightSceneConstructionInfo } from "#game/scenes/fight/fight_scene/fight_scene_construction_info";
import type { FightInfo } from "#game_core/campaign/fight_info";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import { MissionDifficulty, PointType } from "#game_core/model/enums";
import { platform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";
import { AutoWalkthroughDump } from "./auto_walkthrough_dump";
import { AutoWalkthroughFight, type WalkingHero } from "./auto_walkthrough_fight";
import { showResultsFile } from "./results_file";

const TEAM_SIZE = 3;
/**
 * Also the way out of the search for a level: a team that never suits its mission goes with this
 * one.
 */
const HIGHEST_LEVEL = 50;
const OPEN_RUNE_SLOTS = 3;
/**
 * `x` and `y` are shares of the scene's size: at a height of 768 the label stands at 0.15 * 768 =
 * 115.2.
 */
const NAME = { font: "Arial", size: 30, color: { r: 0, g: 0, b: 255 }, x: 0.5, y: 0.15 };
const ABOVE_EVERYTHING = 999_999;

/**
 * Drives itself by callbacks: `start` fills the pools and runs the first fight, and each end, good
 * or bad, passes through `__handleFightFinished`, which records it and starts the next. Other
 * tools override or replace the `__` methods, and the walk's page reads and clears
 * `__currentFight`, so their names and signatures are relied on outside this class.
 */
export class AutoWalkthrough {
  __currentFight: AutoWalkthroughFight | undefined;
  /** By the fight's uid, in the order in which they are played. */
  __fightsPool = new Map<string, AutoWalkthroughFight>();
  __heroesPool: string[] = [];
  __dump: AutoWalkthroughDump[] = [];
  /**
   * A field with an arrow function keeps `this` and stays one and the same object, which the
   * browser needs to recognise a listener added before. Errors that come before a first fight runs
   * are passed over.
   */
  private readonly onPageError = ({ message }: ErrorEvent) => {
    if (this.__currentFight) this.__handleFightCrashed(this.__currentFight, message);
  };

  /** `isWanted` leaves out fights, by their uid. */
  start(isWanted: (uid: string) => boolean = () => true): void {
    this.__fightsPool = this.__makeFightsPool();
    // A Map may lose the current key during its own iteration; the remaining keys are still
    // visited.
    for (const uid of this.__fightsPool.keys()) if (!isWanted(uid)) this.__fightsPool.delete(uid);
    this.__heroesPool = this.__makeHeroesUidsPool();
    this.__dump = [];
    // With no fight left the walk ends at once, with an empty dump.
    const [first] = this.__fightsPool.values();
    if (first) this.__startFight(first);
    else this.__handleWalkthroughFinished();
  }

  /** At any time: writes what has been played so far, and sends the page to it. */
  dump(): void {
    void showResultsFile(this.__dump.map((record) => record.toLine()).join(""));
  }

  __makeFightsPool(): Map<string, AutoWalkthroughFight> {
    const pool = new Map<string, AutoWalkthroughFight>();
    for (const { type, missionUid, uid } of game.PointsDatabase.map.values()) {
      if (type !== PointType.Mission) continue;
      // A point without a `missionUid` stands for the mission that bears its own uid.
      const mission = game.MissionsDatabase.getMission(missionUid ?? uid);
      if (!mission) throw new Error(`Point "${uid}" names a mission that does not exist`);
      for (const fightInfo of mission.fights) {
        const fight = new AutoWalkthroughFight(fightInfo);
        fight.missionUid = mission.uid;
        // A fight uid met again replaces the earlier fight but keeps its place in the order, as a
        // Map does.
        pool.set(fightInfo.uid, fight);
      }
    }
    return pool;
  }

  __makeHeroesUidsPool(): string[] {
    return game.CharactersDatabase.getAll().map(({ id }) => id);
  }

  __startFight(fight: AutoWalkthroughFight): void {
    // The same listener counts once, however often it is added.
    window.addEventListener("error", this.onPageError);
    // Whatever fails while the fight is set up becomes a defeat with its error, and the walk goes
    // on to the next fight.
    try {
      const heroes = this.__makeRandomHeroes(fight, MissionDifficulty.Easy);
      const scene = new FightScene(this.__makeFightBuildInfo(fight, heroes));
      scene.startFight();
      const uid = infoOf(fight).uid;
      const label = new LabelNode(`Current fight UID: ${uid}`, NAME.font, NAME.size, NAME.color);
      label.setPosition(NAME.x * scene.width, NAME.y * scene.height);
      scene.addChild(label, ABOVE_EVERYTHING);
      platform.director.runScene(scene);
      platform.log.log(`Start fight with id: ${uid}`);
      this.__currentFight = fight;
      // Comes last, so a fight that could not be set up is recorded without heroes.
      fight.heroes = heroes;
    } catch (error) {
      this.__handleFightCrashed(fight, error);
    }
  }

  /** Three by chance, perhaps one of them twice, on the lowest level on which they suffice. */
  __makeRandomHeroes(
    { missionUid }: AutoWalkthroughFight,
    difficulty: MissionDifficulty,
  ): WalkingHero[] {
    const { powerCalculator } = game.services;
    const pool = this.__heroesPool;
    // Each place is drawn on its own, which is why a hero can come twice. In a pool of 40, a draw
    // of 0.5 gives index 20.
    const ids = Array.from(
      { length: TEAM_SIZE },
      () => pool[Math.floor(platform.random() * pool.length)]!,
    );
    const mission = game.MissionsDatabase.getMission(missionUid);
    if (!mission) throw new Error(`There is no mission "${missionUid}"`);
    // Does not depend on the heroes' level, so one calculation serves the whole search.
    const needed = powerCalculator.calculateMissionPower(mission, game.MobDatabase);
    let level = 1;
    while (level < HIGHEST_LEVEL) {
      const power = ids.reduce((sum, id) => sum + powerOf(id, level), 0);
      // Climbs from 1 and stops at the first level whose comparison gives exactly the wanted
      // difficulty. If none from 1 to 49 does, level 50 is taken without being compared.
      if (powerCalculator.compareTeamPowers(power, needed) === difficulty) break;
      level++;
    }
    return ids.map((id) => ({ id, isMob: false, level }));
  }

  __makeFightBuildInfo(
    fight: AutoWalkthroughFight,
    heroes: readonly WalkingHero[],
  ): FightSceneConstructionInfo {
    const fightInfo = infoOf(fight);
    const info = new FightSceneConstructionInfo();
    info.__fightInfo = fightInfo;
    // Runs when the scene asks for its calculator, so it takes the logger that `info` holds at
    // that moment.
    info.__makeCalculator = () =>
      CalculatorFactory.create(fightInfo, undefined, info.__logger, platform.random);
    // Bound to this very fight, so its result is recorded under the right uid.
    info.__fightHandler = (isVictory) => this.__handleFightFinished(fight, isVictory);
    for (const { id, level } of heroes) {
      info.__playerTeamMembers.push(new TeamMember(id, level, 0, false, undefined));
    }
    // A fight that names no enemies leaves their team empty.
    for (const { id, levelId, power } of fightInfo.getEnemies() ?? []) {
      info.__enemiesTeamMembers.push(new TeamMember(id, levelId, power, true, ""));
    }
    info.__playerConsumableSlotsNumber = OPEN_RUNE_SLOTS;
    return info;
  }

  /**
   * The next fight is found by identity, so `fight` must be the object that lies in the pool, not
   * a copy. With three fights, the one at index 0 leads to index 1, and the one at index 2 finds
   * nothing and ends the walk.
   */
  __handleFightFinished(fight: AutoWalkthroughFight, result: boolean, error?: unknown): void {
    this.__saveFightDump(fight, result, error);
    const fights = [...this.__fightsPool.values()];
    const next = fights[fights.indexOf(fight) + 1];
    if (next) this.__startFight(next);
    else this.__handleWalkthroughFinished();
  }

  __handleFightCrashed(fight: AutoWalkthroughFight, error: unknown): void {
    this.__handleFightFinished(fight, false, error);
  }

  __saveFightDump(fight: AutoWalkthroughFight, result: boolean, error?: unknown): void {
    const record = new AutoWalkthroughDump(infoOf(fight).uid);
    record.heroes = fight.heroes;
    record.result = result;
    // Stays undefined for a fight that ran to its end, and the line then has nothing after its
    // last ";".
    record.errorLog = error;
    this.__dump.push(record);
  }

  __handleWalkthroughFinished(): void {
    this.dump();
  }
}

/**
 * The description is optional in the fight's type, but everything here needs it: a missing one
 * stops here with a clear message.
 */
function infoOf({ fightInfo }: AutoWalkthroughFight): FightInfo {
  if (!fightInfo) throw new Error("This fight has no description");
  return fightInfo;
}

/** Without equipment. */
function powerOf(heroId: string, levelId: number): number {
  // An unknown hero, one without a "default" character and a missing level all end in the same
  // error.
  const level = game.CharactersDatabase.getHero(heroId)?.getCharacter("default")?.getLevel(levelId);
  if (!level) throw new Error(`Hero "${heroId}" has no level ${levelId}`);
  return game.services.powerCalculator.calculateHeroPower(level, level.makeAttributes());
}

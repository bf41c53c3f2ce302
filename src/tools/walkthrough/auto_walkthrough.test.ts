/*
 * Plays the walk against small made databases: two missions with three fights between them, each
 * mission of a power that the test chooses. A subclass turns the end of the walk into a flag, so
 * the records can be read from memory. One test sends the fights through `start`, the other calls
 * the steps that draw heroes by hand and so fills the heroes' pool itself.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { game } from "#game/globals";
import { startTestPitch } from "#game/player/testing/test_pitch";
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { BalanceValues } from "#game_core/model/balance_values";
import { MissionsDatabase } from "#game_core/model/databases/missions_database";
import { MissionDifficulty, PointType } from "#game_core/model/enums";
import { PowerCalculatorImpl } from "#game_core/rules/power_calculator_impl";
import { AutoWalkthrough } from "./auto_walkthrough";

/** Two missions, the second with two fights. */
const FIGHTS = { a: ["a_1"], b: ["b_1", "b_2"] };

class WatchedWalk extends AutoWalkthrough {
  isOver = false;

  /**
   * The inherited step would write a file and lead the page away to it.
   */
  override __handleWalkthroughFinished(): void {
    this.isOver = true;
  }
}

let walk: WatchedWalk;

beforeEach(() => {
  startTestPitch();
  // Starting a fight adds its listener before the `try`, so without a `window` the walk itself
  // would throw.
  vi.stubGlobal("window", { addEventListener() {} });
  setPower(4000);
  const points = Object.keys(FIGHTS).map(
    (uid) => [uid, { uid, type: PointType.Mission, missionUid: uid } as unknown as Point] as const,
  );
  const gate = { uid: "gate", type: PointType.Gate } as unknown as Point;
  // The gate comes first and has no mission: the pool must pass it over, or it would throw for the
  // missing one.
  const map = new Map([["gate", gate], ...points]);
  game.PointsDatabase = { map } as unknown as typeof game.PointsDatabase;
  game.services.powerCalculator = new PowerCalculatorImpl(new BalanceValues());
  walk = new WatchedWalk();
});

function setPower(power: number): void {
  const missions = Object.entries(FIGHTS).map(
    ([uid, fights]) =>
      ({ uid, power, fights: fights.map((fightUid) => ({ uid: fightUid })) }) as unknown as Mission,
  );
  game.MissionsDatabase = new MissionsDatabase(missions);
}

test("fights come in the map's order, and one that cannot start does not end the walk", () => {
  walk.__makeFightBuildInfo = () => {
    throw new Error("no such picture");
  };
  // Each failure starts the next fight within the same call, so the walk is over when `start`
  // returns.
  walk.start();
  expect(walk.isOver).toBe(true);
  // No hero stands in the lines, because a fight receives its heroes after its scene has been run.
  expect(walk.__dump.map((record) => record.toLine())).toEqual(
    ["a_1", "b_1", "b_2"].map((uid) => `${uid};defeat;Error: no such picture\n`),
  );
});

test.each([
  { power: 1, level: 1 },
  { power: 4000, level: expect.any(Number) },
  { power: 10_000_000, level: 50 },
])("against a power of $power three heroes of one level go", ({ power, level }) => {
  setPower(power);
  walk.__heroesPool = walk.__makeHeroesUidsPool();
  const [fight] = walk.__makeFightsPool().values();
  const heroes = walk.__makeRandomHeroes(fight!, MissionDifficulty.Easy);
  expect(heroes).toHaveLength(3);
  expect(heroes.map((hero) => hero.level)).toEqual([level, level, level]);
  // The other two cases end at the limits, 1 and 50, where no neighbouring level decides.
  if (power !== 4000) return;
  // One level lower they would not do.
  const { powerCalculator } = game.services;
  const powerAt = (levelId: number) =>
    heroes.reduce((sum, { id }) => {
      const record = game.CharactersDatabase.getHero(id)!
        .getCharacter("default")!
        .getLevel(levelId)!;
      return sum + powerCalculator.calculateHeroPower(record, record.makeAttributes());
    }, 0);
  const found = heroes[0]!.level;
  expect(powerAt(found) * 0.95).toBeGreaterThanOrEqual(power);
  expect(powerAt(found - 1) * 0.95).toBeLessThan(power);
});

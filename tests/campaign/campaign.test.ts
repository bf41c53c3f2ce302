// Four players go through the whole campaign; `npm run campaign` sends more, and tells more.
// The bounds leave room for chance: they must hold with any `seed` of the habits.
import { beforeAll, describe, expect, test } from "vitest";
import type { Mission } from "#game_core/campaign/mission";
import type { HeroState } from "#server/player/player_state";
import type { Career } from "./career";
import type { FightOutcome } from "./expedition";
import { bosses, fromSecondAct, mostTries, ordinary, shareWon } from "./figures";
import { goodHand } from "./hands";
import { type Habits, isWon, type Journey, readWorld, type Setting, travel } from "./journey";
import { dress } from "./outfit";
import { TASTES } from "./teams";

/**
 * One fight more or less moves a share by 0.05, so bounds finer than that would mean nothing.
 */
const REHEARSALS = 20;
/**
 * Picks the missions to rehearse and also names the tests that read the results, so both stay in
 * step.
 */
const FOREMOTHER = ["arc05_step009_point001", "arc05_step011_point001"];
/** Three of each kind, so that every fight of a mission has them. */
const ALL_RUNES = { cons_heal_2: 3, cons_heal_1: 3, cons_healAll_1: 3 };
/** `ahead`: levels above the mission. */
const AT_FOREMOTHER = [
  { heroes: ["korvald", "marit", "ombrin"], ahead: 0, runes: {}, least: 0.8, most: 1 },
  { heroes: ["tessk", "nimra", "galdemar"], ahead: 0, runes: {}, least: 0, most: 0.2 },
  { heroes: ["korvald"], ahead: 2, runes: {}, least: 0, most: 0.2 },
  { heroes: ["tessk"], ahead: 2, runes: ALL_RUNES, least: 0, most: 0.4 },
  { heroes: ["tamsel"], ahead: 2, runes: ALL_RUNES, least: 0, most: 0.4 },
];

/**
 * Only the hasty player rehearses, so everything in `rehearsed` comes from his journey.
 */
const PLAYERS = {
  thorough: { taste: TASTES.first },
  curious: { taste: TASTES.newest },
  fickle: { taste: TASTES.newest, isHasty: true },
  hasty: { taste: TASTES.gunners, isHasty: true, onArrival: rehearse },
} satisfies Record<string, Habits>;

/**
 * Filled by the beforeAll of each player and read by the tests further down, which therefore need
 * the players' tests to run before them.
 */
const journeys = new Map<string, Journey>();
/** By the joining hero, or by the foremother's mission and the team. */
const rehearsed = new Map<string, FightOutcome[][]>();

function rehearse(career: Career, mission: Mission, team: readonly HeroState[]): void {
  // Plays the mission REHEARSALS times with the same heroes and stores a list of outcomes for each
  // time, one outcome a fight.
  const keep = (name: string, heroes: readonly HeroState[]) => {
    const play = () => career.rehearse(heroes, mission, goodHand);
    rehearsed.set(name, Array.from({ length: REHEARSALS }, play));
  };
  const joining = mission.rewards.account.unlockedHero;
  // Here the team goes in as it arrived, while the foremother's missions below are tried with
  // made-up teams.
  if (joining?.unlockType) keep(joining.uid, team);
  if (!FOREMOTHER.includes(mission.uid)) return;
  for (const { heroes: names, ahead, runes } of AT_FOREMOTHER) {
    // keep has to be called inside, where the supposed levels, runes and outfit are in place. In a
    // mission of level 30, say, `ahead` 2 makes heroes of level 32.
    career.suppose((turn) => {
      const heroes = names.map((hero) => turn.hero(`${hero}_base`)!);
      for (const hero of heroes) hero.level = mission.level + ahead;
      // A copy, since two teams share ALL_RUNES and what happens to the player's stock must not
      // reach it.
      turn.player.consumables = { ...runes };
      dress(turn, heroes);
      // The names are joined by commas, as in "arc05_step009_point001 korvald,marit,ombrin". The
      // last tests build the same key from their row.
      keep(`${mission.uid} ${names}`, heroes);
    });
  }
}

let setting: Setting;
beforeAll(async () => {
  setting = await readWorld();
}, 120_000);

describe.each(Object.entries(PLAYERS))("a %s player", (name, habits) => {
  let journey: Journey;
  // One journey for all four tests of a player, since it takes long and they only read it.
  beforeAll(() => {
    journey = travel(setting, habits);
    journeys.set(name, journey);
  }, 120_000);

  test("comes to the end, with ten tries at a mission at most", () => {
    expect(journey.visits.at(-1)?.mission.uid).toMatch(/^arc07_step008/);
    expect(mostTries(journey.visits)).toBeLessThanOrEqual(10);
  });

  test("is not stopped in the first hour, and waits less than he plays", () => {
    const { play, energy, training } = journey.visits.at(-1)!.spent;
    // In seconds, so one hour. A journey without any stop gives undefined and fails as well.
    expect(journey.stops[0]?.at).toBeGreaterThan(3600);
    expect(energy + training).toBeLessThan(play);
  });

  test("would lose about a third of the ordinary missions from act 2 on by pressing nothing", () => {
    // Wider bounds than the 0.55 to 0.75 for idle play further down, because one player's share
    // strays more than that of all four together.
    const won = shareWon(ordinary(fromSecondAct(journey.visits)), "idle");
    expect(won).toBeGreaterThanOrEqual(0.45);
    expect(won).toBeLessThanOrEqual(0.83);
  });

  test("has heroes who keep pace with the missions, and still grow in the last act", () => {
    // Only the strongest hero counts. At a mission of level 20 he may have from 18 to 24.
    const levelOf = ({ levels }: Journey["visits"][number]) => Math.max(...levels);
    const gaps = journey.visits.map((visit) => levelOf(visit) - visit.mission.level);
    expect(Math.min(...gaps)).toBeGreaterThanOrEqual(-2);
    expect(Math.max(...gaps)).toBeLessThanOrEqual(4);
    // Uids are compared as text, which works because acts have two digits: "arc06_…" sorts before
    // "arc07" and "arc07_…" after it.
    const last = journey.visits.filter(({ mission }) => mission.uid >= "arc07").map(levelOf);
    expect(last.at(-1)! - last[0]!).toBeGreaterThanOrEqual(3);
  });
});

test("energy and training both run short now and then", () => {
  const causes = journeys.get("thorough")!.stops.map(({ cause }) => cause);
  // Equal sets ask for both causes to occur, and for no third.
  expect(new Set(causes)).toEqual(new Set(["energy", "training"]));
});

// The functions stand in the table themselves, and their own names go into the titles.
test.each([
  { missions: ordinary, play: "good", least: 0.9, most: 1 },
  { missions: ordinary, play: "idle", least: 0.55, most: 0.75 },
  { missions: bosses, play: "good", least: 0.5, most: 0.9 },
  { missions: bosses, play: "idle", least: 0, most: 0.35 },
] as const)("from act 2 on, $play play wins $least to $most of $missions.name", (row) => {
  // The visits of all four players are put together before the share is taken, so a longer journey
  // weighs more.
  const visits = fromSecondAct([...journeys.values()].flatMap(({ visits }) => visits));
  const won = shareWon(row.missions(visits), row.play);
  expect(won).toBeGreaterThanOrEqual(row.least);
  expect(won).toBeLessThanOrEqual(row.most);
});

test.each(["ombrin_base", "cindra_base"])(
  "the fight in which %s joins mostly calls for help",
  (id) => {
    // Of each rehearsal only the mission's first fight is looked at.
    const firstFights = rehearsed.get(id)!.map(([first]) => first!);
    // isWon is here a field of one outcome and hides the imported function, which judges a whole
    // mission. More than 10 of the 20 must be both helped and won.
    const saved = firstFights.filter(({ wasHelped, isWon }) => wasHelped && isWon);
    expect(saved.length / REHEARSALS).toBeGreaterThan(0.5);
  },
);

describe.each(FOREMOTHER)("%s wants three who shoot, as the talks say", (uid) => {
  test.each(AT_FOREMOTHER)("$heroes, $ahead levels ahead, win $least to $most", (row) => {
    // With 20 rehearsals, a least of 0.8 means 16 wins, and a most of 0.2 allows 4.
    const won = rehearsed.get(`${uid} ${row.heroes}`)!.filter(isWon).length / REHEARSALS;
    expect(won).toBeGreaterThanOrEqual(row.least);
    expect(won).toBeLessThanOrEqual(row.most);
  });
});

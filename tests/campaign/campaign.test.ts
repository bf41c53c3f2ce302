// Three players go through the whole campaign; `npm run campaign` sends more, and tells more.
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

const REHEARSALS = 10;
const FOREMOTHER = "arc05_step011_point001";
const AT_FOREMOTHER = {
  shooters: ["korvald", "marit", "ombrin"],
  blades: ["tessk", "nimra", "galdemar"],
  "Tessk alone": ["tessk"],
};

const PLAYERS = {
  thorough: { taste: TASTES.first },
  fickle: { taste: TASTES.newest, isHasty: true },
  hasty: { taste: TASTES.gunners, isHasty: true, onArrival: rehearse },
} satisfies Record<string, Habits>;

const journeys = new Map<string, Journey>();
/** By the joining hero, or by the team at the foremother. */
const rehearsed = new Map<string, FightOutcome[][]>();

function rehearse(career: Career, mission: Mission, team: readonly HeroState[]): void {
  const { turn } = career;
  const keep = (name: string, heroes: readonly HeroState[]) => {
    const play = () => career.rehearse(heroes, mission, goodHand);
    rehearsed.set(name, Array.from({ length: REHEARSALS }, play));
  };
  const joining = mission.rewards.account.unlockedHero;
  if (joining?.unlockType) keep(joining.uid, team);
  if (mission.uid !== FOREMOTHER) return;
  // Each team gets the same levels and the same items.
  for (const [name, names] of Object.entries(AT_FOREMOTHER)) {
    const heroes = names.map((hero) => turn.hero(`${hero}_base`)!);
    for (const hero of heroes) hero.level = team[0]!.level;
    dress(turn, heroes);
    keep(name, heroes);
  }
  dress(turn, team);
}

let setting: Setting;
beforeAll(async () => {
  setting = await readWorld();
}, 120_000);

describe.each(Object.entries(PLAYERS))("a %s player", (name, habits) => {
  let journey: Journey;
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
    expect(journey.stops[0]?.at).toBeGreaterThan(3600);
    expect(energy + training).toBeLessThan(play);
  });

  test("has heroes who keep pace with the missions, and still grow in the last act", () => {
    const levelOf = ({ levels }: Journey["visits"][number]) => Math.max(...levels);
    const gaps = journey.visits.map((visit) => levelOf(visit) - visit.mission.level);
    expect(Math.min(...gaps)).toBeGreaterThanOrEqual(-2);
    expect(Math.max(...gaps)).toBeLessThanOrEqual(4);
    const last = journey.visits.filter(({ mission }) => mission.uid >= "arc07").map(levelOf);
    expect(last.at(-1)! - last[0]!).toBeGreaterThanOrEqual(3);
  });
});

test("energy and training both run short now and then", () => {
  const causes = journeys.get("thorough")!.stops.map(({ cause }) => cause);
  expect(new Set(causes)).toEqual(new Set(["energy", "training"]));
});

test.each([
  { missions: ordinary, play: "good", least: 0.9, most: 1 },
  { missions: ordinary, play: "idle", least: 0.55, most: 0.75 },
  { missions: bosses, play: "good", least: 0.5, most: 0.9 },
  { missions: bosses, play: "idle", least: 0, most: 0.35 },
] as const)("from act 2 on, $play play wins $least to $most of $missions.name", (row) => {
  const visits = fromSecondAct([...journeys.values()].flatMap(({ visits }) => visits));
  const won = shareWon(row.missions(visits), row.play);
  expect(won).toBeGreaterThanOrEqual(row.least);
  expect(won).toBeLessThanOrEqual(row.most);
});

test.each(["ombrin_base", "cindra_base"])("the fight in which %s joins calls for help", (id) => {
  const firstFights = rehearsed.get(id)!.map(([first]) => first!);
  const saved = firstFights.filter(({ wasHelped, isWon }) => wasHelped && isWon);
  expect(saved.length / REHEARSALS).toBeGreaterThanOrEqual(0.7);
});

test("at the foremother it pays to bring heroes who shoot, as the talks say", () => {
  const won = (team: keyof typeof AT_FOREMOTHER) =>
    rehearsed.get(team)!.filter(isWon).length / REHEARSALS;
  expect(won("shooters")).toBeGreaterThanOrEqual(0.8);
  expect(won("blades")).toBeLessThanOrEqual(0.2);
  expect(won("Tessk alone")).toBeLessThanOrEqual(0.3);
});

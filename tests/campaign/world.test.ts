// The data files as the client reads them at login: whatever a record names must be there.
import { beforeAll, expect, test } from "vitest";
import { Initializer } from "#game/core/login/initializer";
import { game } from "#game/globals";
import { startTestGame } from "#game/testing/test_game";
import { HEROES } from "#game_core/balance/heroes";
import type { Point } from "#game_core/campaign/point";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import { TeamMember } from "#game_core/fight/team_member";
import { PointType, Rarity } from "#game_core/model/enums";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { Team } from "#game_core/model/player/team";
import { MobState } from "#game_core/model/units/mob_state";
import { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import { files as dataFiles } from "#pack/data/files";
import { files as storyFiles } from "#pack/story/files";

/**
 * Builds the data files of two bundles, lets the client read them once, and then compares the
 * loaded databases with each other and with fixed totals. The setup in beforeAll fills the
 * databases of the global `game`, and the tests that follow read them there, mostly through the
 * small helpers for points, missions and fights. Where possible a check gathers ids into a list
 * and compares it whole, so a failure shows which ids are wrong. The fight test goes further and
 * runs a few steps of each fight.
 */
const files = [...dataFiles, ...storyFiles];

/** Played by the scripts of their fights. */
const SCRIPTED_DIALOGUES = ["arc04_dlg48", "arc04_dlg49", "arc04_dlg50", "arc05_dlg52"];

// Both bundles have to be mounted before the balance is read, as the databases are filled from
// them. Each file's content goes through text and JSON.parse, so what is mounted is plain parsed
// data, keyed by the file's path.
beforeAll(async () => {
  const { stage } = startTestGame();
  for (const bundle of ["balance", "campaign"]) {
    const contents: [string, object][] = [];
    for (const file of files.filter((other) => other.bundle === bundle)) {
      contents.push([file.path, JSON.parse(`${await file.make()}`) as object]);
    }
    stage.mount(bundle, Object.fromEntries(contents));
  }
  expect(Initializer.deserializeBalance()).toBe(true);
}, 60_000);

/**
 * These are functions and not values because the module's top level runs before beforeAll, when
 * nothing has been read yet.
 */
const pointsOf = (arcId: string) => game.PointsDatabase.getPoints(arcId);
const allPoints = () => game.ArcDatabase.getArcs().flatMap(({ id }) => pointsOf(id));
const missions = () => [...game.MissionsDatabase.map.values()];
const fights = () => missions().flatMap((mission) => mission.fights);

test("the world has its size, and every point and mission its place", () => {
  // Apart from the heroes, who are counted from HEROES, the totals are written out: adding or
  // removing a record in the data means changing its number here too.
  expect({
    heroes: game.CharactersDatabase.map.size,
    mobs: game.MobDatabase.map.size,
    items: game.ItemDescriptionDatabase.map.size,
    dialogues: game.DialogsDatabase.map.size,
    phrases: [...game.DialogsDatabase.map.values()].flatMap(({ phrases }) => phrases).length,
    points: game.PointsDatabase.map.size,
    missions: game.MissionsDatabase.map.size,
  }).toEqual({
    heroes: Object.keys(HEROES).length,
    mobs: 251,
    items: 900,
    dialogues: 393,
    phrases: 2267,
    points: 437,
    missions: 344,
  });
  const inArcs = allPoints();
  // A point that belongs to no arc is in the database but not in this set, and the sizes differ.
  expect(new Set(inArcs).size).toBe(game.PointsDatabase.map.size);
  const missionPoints = inArcs.filter(({ type }) => type === PointType.Mission);
  // The order counts as well: missions must stand in the database as their points follow each
  // other through the arcs. The random encounter is left out, having no point of its own.
  expect(missionPoints.map(({ missionUid }) => missionUid)).toEqual(
    missions().flatMap(({ uid }) => (uid === "random_encounter" ? [] : [uid])),
  );
  // The tutorials wait for these two.
  expect(missionPoints.slice(0, 2).map(({ uid }) => uid)).toEqual([
    "arc00_step001_point002",
    "arc00_step002_point001",
  ]);
});

test("every point of an arc can be reached from its first, and no way leads back", () => {
  for (const { id } of game.ArcDatabase.getArcs()) {
    const points = new Map(pointsOf(id).map((point) => [point.uid, point]));
    const reached = new Set<Point>();
    // Goes depth first. `before` holds the way to this point, `reached` everything seen in the
    // arc. With A to B to D and A to C to D, the second visit to D finds it in `reached` but not
    // in its own way, which is fine. A point found in its own way is a loop and throws. That test
    // must come first, since points on the way are in `reached` too and a loop would pass
    // unnoticed. An unknown uid also throws, naming the point that led there.
    const walk = (point: Point | undefined, before: readonly Point[]) => {
      if (!point || before.includes(point)) throw new Error(`${id}: ${before.at(-1)?.uid}`);
      if (reached.has(point)) return;
      reached.add(point);
      for (const next of point.nextPointsUids) walk(points.get(next), [...before, point]);
    };
    walk(pointsOf(id)[0], []);
    expect(reached.size).toBe(points.size);
  }
});

test("each dialogue plays at exactly one place", () => {
  const triggers = [...allPoints(), ...fights()].flatMap(({ dialogues }) => dialogues ?? []);
  // Points without such a reward give an empty list, which flatMap drops.
  const entrances = allPoints().flatMap(
    ({ rewards }) => rewards?.account.unlockedHero?.unlockType?.dialogId ?? [],
  );
  const played = [
    ...triggers.map(({ dialogueId }) => dialogueId),
    ...entrances,
    ...SCRIPTED_DIALOGUES,
  ];
  // Sorted lists are compared, not sets: a dialogue played twice stands twice on the left, one
  // that is never played is missing there, and both fail.
  expect(played.sort()).toEqual([...game.DialogsDatabase.map.keys()].sort());
});

test("whatever a unit casts is in the catalogue", () => {
  const units = [
    ...[...game.CharactersDatabase.map.values()].map((hero) => hero.getDefaultCharacter()!),
    ...game.MobDatabase.map.values(),
  ];
  const unknown = units.flatMap(({ abilitiesIds, skillsIds }) => [
    ...abilitiesIds.filter((id) => !game.AbilityDatabase.getAbilityDescription(id)),
    ...skillsIds.filter((id) => !game.SkillsDatabase.getSkill(id)),
  ]);
  expect(unknown).toEqual([]);
});

test("each hero joins once, at a point where the heroes' screen finds the act", () => {
  const joined = allPoints().flatMap(({ rewards }) => rewards?.account.unlockedHero?.uid ?? []);
  // The first hero is added by hand, as no point's reward unlocks him. A hero unlocked twice would
  // make this list too long.
  const all = ["korvald_base", ...joined];
  expect(all.sort()).toEqual([...game.CharactersDatabase.map.keys()].sort());
});

test("every fight of every mission can be set up", () => {
  const balance = game.Balance;
  balance.setItemsProvider({ getItem: () => undefined });
  const heroIds = ["korvald_base", "ombrin_base", "tessk_base"];
  for (const fight of fights()) {
    const [left, right] = [new Team(), new Team()];
    for (const id of heroIds) {
      left.add(TeamMember.fromPlayerHero(new PlayerHero(id, 1), balance.heroes, balance.items, []));
    }
    for (const { id, levelId, power } of fight.enemies!) {
      const level = balance.mobs.getMob(id)?.getLevel(levelId);
      // The fight repeats the power of the mob's level, and the two must agree. An unknown mob or
      // level gives undefined here and fails with the fight's name, before the mob is put into the
      // team.
      expect(level?.power, `${fight.uid}: ${id} of level ${levelId}`).toBe(power);
      right.add(TeamMember.fromCampaignFightMob(new MobState(id, levelId, power), balance.mobs));
    }
    // The last argument always returns 0.5, so whatever is drawn from it is the same in each run.
    const calc = CalculatorFactory.create(fight, undefined, undefined, () => 0.5);
    calc.init(balance, new StatisticsCollector(), undefined, left, right);
    for (let step = 0; step < 3; step++) calc.update(0.1);
    expect(calc.field.right.getNumberOfUnits(), fight.uid).toBeGreaterThan(0);
  }
});

test("no epic item is called basic", () => {
  const epic = [...game.ItemDescriptionDatabase.map.values()].filter(
    ({ rarity }) => rarity === Rarity.Epic,
  );
  // Without this line the next one would pass on an empty list, for instance if no item were read
  // as epic.
  expect(epic.length).toBeGreaterThan(0);
  expect(epic.filter(({ nameKey }) => nameKey.endsWith("_base")).map(({ uid }) => uid)).toEqual([]);
});

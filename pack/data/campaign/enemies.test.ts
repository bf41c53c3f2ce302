/*
 * Builds the game's world once and flattens its campaign into a list of mission and enemy pairs,
 * which the tests then only read. The checks match the tables above by the beginning of an enemy's
 * id, so one entry covers its variants too. Each test gathers the offenders or the first meetings
 * before it compares, so a failure shows the names and not just a false.
 */
import { expect, test } from "vitest";
import { makeWorld } from "../world";

type Told = readonly (readonly [uid: string, who: string])[];

/** Met there for the first time, as the story says: the beginning of their ids. */
const NEWCOMERS: Told = [
  ["arc02_step003_point001", "poloz_flyer"],
  ["arc03_step004_point001", "df_ufodrone"],
  ["arc03_step006_point002", "df_ubermerd"],
  ["arc03_step008_point002", "df_juggernaut"],
  ["arc04_step006_point002", "alien_hamat"],
  ["arc04_step008_point003", "alien_fly"],
  ["arc04_step009_point002", "alien_veylan"],
  ["arc05_step001_point003", "cx_mosquito"],
  ["arc05_step008_point002", "cx_giant"],
  ["arc06_step007_point002", "plagSolider_heavy_meleeUnarmed"],
];

/** Cast by strength among others, though the story names them. */
const TOLD: Told = [
  ["arc01_step200_point003", "daemon_smallInfected_spear"],
  ["arc02_step001_point003", "poloz_rat"],
  ["arc03_step005_point004", "df_valkyrie"],
  ["arc03_step008_point003", "df_juggernaut"],
  ["arc03_step008_point006", "df_juggernaut"],
  ["arc04_step005_point002", "alien_robotHeavy_meleeUnarmed"],
  ["arc04_step006_point003", "alien_hamat"],
  ["arc04_step008_point007", "alien_flyInfected"],
  ["arc05_step001_point004", "cx_crab"],
  ["arc05_step005_point003", "cx_worm_rangeHeavy"],
  ["arc05_step007_point004", "cx_worm"],
  ["arc05_step010_point005", "cx_giant"],
  ["arc05_step200_point007", "cx_drowned_melee1hAxe"],
  ["arc06_step001_point006", "animal_dog"],
  ["arc06_step003_point001", "plagSolider_medium"],
  ["arc06_step007_point003", "plagSolider_scientist"],
  ["arc06_step008_point002", "plagSolider_medium_melee1h"],
  ["arc06_step008_point005", "plagSolider_elite"],
  ["arc07_step002_point005", "poloz_rat"],
  ["arc07_step006_point005", "cx_worm"],
];

const { campaign, mobs } = makeWorld();
/**
 * Keeps the order of the missions and of their fights, which the search for a first meeting relies
 * on. A fight without enemies throws here, before any test runs.
 */
const meetings = campaign.missions.flatMap(({ uid, fights }) =>
  fights.flatMap(({ enemies }) => enemies!.map(({ id }) => ({ uid, id }))),
);

test("nobody comes before the story introduces him", () => {
  // The first match in campaign order counts: "alien_fly" also fits "alien_flyInfected", so
  // neither may turn up before arc04_step008_point003. Someone never met yields undefined and
  // fails as well.
  const first = NEWCOMERS.map(([, who]) => [
    meetings.find(({ id }) => id.startsWith(who))?.uid,
    who,
  ]);
  expect(first).toEqual(NEWCOMERS);
});

test("whoever the story announces stands in the fights", () => {
  const absent = TOLD.filter(
    ([there, who]) => !meetings.some(({ uid, id }) => uid === there && id.startsWith(who)),
  );
  expect(absent).toEqual([]);
});

test("every enemy is met somewhere", () => {
  const met = new Set(meetings.map(({ id }) => id));
  // Kinds that are not announceable may stay unmet.
  const unmet = [...mobs.map.values()].filter(
    ({ id, announceable }) => announceable && !met.has(id),
  );
  expect(unmet.map(({ id }) => id)).toEqual([]);
});

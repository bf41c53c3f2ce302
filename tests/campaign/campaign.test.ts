// A sample of the whole campaign; `npm run campaign` plays all of it.
import { expect, test } from "vitest";
import type { MobId } from "#game_core/visuals/mob_looks";
import { isBoss } from "#pack/data/mobs/mob_database";
import { makeWorld } from "#pack/data/world";
import { Expedition, type Tally } from "./expedition";
import { travel, type Visit } from "./journey";

const RUNS = 12;
/** One ordinary mission in so many. */
const SAMPLE = 12;

const world = makeWorld();
const expedition = new Expedition(world);
const visits = travel(world);
const hasBoss = ({ mission }: Visit) =>
  mission.fights.some(({ enemies }) => enemies?.some(({ id }) => isBoss(id as MobId)));
const ordinary = visits
  .filter((visit) => !hasBoss(visit))
  .filter((_, index) => index % SAMPLE === 0);

/** Share of the last fights that were won. */
function wonAtLast(chosen: readonly Visit[], standingOf = ({ before }: Visit) => before): number {
  const last = chosen.map(
    (visit): Tally => expedition.visit(visit.mission, standingOf(visit), RUNS).at(-1)!,
  );
  return last.reduce((sum, { won }) => sum + won, 0) / last.length / RUNS;
}

test("a team that trains wins ordinary missions", () => {
  expect(wonAtLast(ordinary)).toBeGreaterThan(0.93);
});

test("a team two levels behind is stopped", () => {
  const behind = ordinary.filter(({ mission }) => mission.level > 2);
  const won = wonAtLast(behind, ({ mission, before }) => ({
    ...before,
    level: mission.level - 2,
    equipment: [],
  }));
  expect(won).toBeLessThan(0.6);
});

test("bosses are beaten, but seldom at once", () => {
  const won = wonAtLast(visits.filter(hasBoss));
  expect(won).toBeGreaterThan(0.35);
  expect(won).toBeLessThan(0.75);
});

test("the team keeps pace with the missions", () => {
  const gaps = visits.map(({ mission, before }) => before.level - mission.level);
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(-1);
  expect(Math.max(...gaps)).toBeLessThanOrEqual(4);
});

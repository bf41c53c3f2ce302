/*
 * Builds small maps of linked missions and asks isMobToAnnounce whether a mob is new to the player
 * there. The function reads the global databases and a list that outlives a single test, so a
 * fresh pitch and an emptied list come first, then setMap, and only then the question.
 */
import { beforeEach, expect, test } from "vitest";
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { MissionsDatabase } from "#game_core/model/databases/missions_database";
import { PointType } from "#game_core/model/enums";
import { game } from "../globals";
import { alreadyAnnouncedMobs, isMobToAnnounce } from "./mob_announcement";
import { MOB, startTestPitch } from "./testing/test_pitch";

/** Missions in the arc's order, each with the mob of its fight and the points behind it. */
function setMap(rows: readonly { uid: string; mob?: string; next: readonly string[] }[]): void {
  const missions = rows.map(
    ({ uid, mob }) =>
      ({ uid, fights: [{ enemies: [{ id: mob ?? "other" }] }] }) as unknown as Mission,
  );
  const points = rows.map(
    ({ uid, next }) => ({ uid, type: PointType.Mission, nextPointsUids: next }) as unknown as Point,
  );
  game.MissionsDatabase = new MissionsDatabase(missions);
  // The stub ignores the arc uid it is given, so the whole map counts as one arc.
  game.PointsDatabase = { getPoints: () => points } as unknown as typeof game.PointsDatabase;
}

const mission = (uid: string) => game.MissionsDatabase.getMission(uid);

beforeEach(() => {
  startTestPitch();
  // Emptied in place, since an imported binding can't be assigned. Otherwise a mob announced in
  // one case would count as introduced in the next.
  alreadyAnnouncedMobs.length = 0;
});

test.each([
  { where: "later on the map", mob: "a_3", announces: true },
  { where: "earlier on the map", mob: "a_1", announces: false },
])("a mob whose other fight lies $where", ({ mob, announces }) => {
  const with_ = (uid: string) => (uid === mob ? { uid, mob: MOB } : { uid });
  setMap([
    { ...with_("a_1"), next: ["a_2"] },
    { ...with_("a_2"), next: ["a_3"] },
    { ...with_("a_3"), next: [] },
  ]);
  // From a_2 the way back holds a_1 alone: a mob fought there is known already, one fought at a_3
  // is still new.
  expect(isMobToAnnounce(MOB, mission("a_2"))).toBe(announces);
});

test("a ring of points ends the way back, and nobody is introduced twice", () => {
  setMap([
    { uid: "a_1", next: ["a_2"] },
    { uid: "a_2", next: ["a_1"] },
  ]);
  // Without a mission the answer is no before the mob is noted, which leaves the next call free to
  // announce it.
  expect(isMobToAnnounce(MOB, undefined)).toBe(false);
  // The walk from a_1 passes a_2, then a_1 itself, and then finds no point that it has not passed.
  expect(isMobToAnnounce(MOB, mission("a_1"))).toBe(true);
  expect(isMobToAnnounce(MOB, mission("a_1"))).toBe(false);
});

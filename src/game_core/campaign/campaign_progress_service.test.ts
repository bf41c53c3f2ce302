/*
 * Checks the progress rules on a small branching arc held in memory, without a server. Each test
 * builds its own service through `campaign`, passes points in some order and reads back what is
 * available, current or recorded. Mission points need a mission state before they can be passed,
 * which `winMission` sets and clears.
 */
import { expect, test } from "vitest";
import { ArcDatabase } from "../model/databases/arc_database";
import { PointsDatabase } from "../model/databases/points_database";
import { PointType } from "../model/enums";
import { record } from "../model/record";
import { Arc } from "./arc";
import { CampaignProgressService } from "./campaign_progress_service";
import { CampaignState } from "./campaign_state";
import { MissionState } from "./mission_state";
import { Point } from "./point";
import { PointOpenConditions } from "./point_open_conditions";

/** Mission `a` leads to c and d, dialogue `b` to d and e; `e` is a gate of level 10. */
function campaign(): CampaignProgressService {
  const arcs = new ArcDatabase();
  const arc = new Arc("arc00");
  arc.pointsUids = ["a", "b", "c", "d", "e"];
  arcs.add(arc);
  // Every point gets level 10, yet only the gate's is looked at, so the gate test also shows that
  // other types are left out.
  const point = (uid: string, type: PointType, ...nextPointsUids: string[]) =>
    record(Point, {
      uid,
      type,
      nextPointsUids,
      conditions: record(PointOpenConditions, { accountLvl: 10 }),
    });
  const points = [
    point("a", PointType.Mission, "c", "d"),
    point("b", PointType.Dialogue, "d", "e"),
    point("c", PointType.Dialogue),
    point("d", PointType.Dialogue),
    point("e", PointType.Gate),
  ];
  const service = new CampaignProgressService(
    new CampaignState(),
    new PointsDatabase(points, arcs),
  );
  // The arc needs an entry first: in an arc that is not open, markPointPassed records nothing and
  // returns false.
  service.openArc("arc00");
  return service;
}

function winMission(service: CampaignProgressService, stars: number): boolean {
  service.campaignState.currentMissionState = Object.assign(new MissionState(), {
    earnedStarsAmount: stars,
  });
  const hasGrown = service.markPointPassed("arc00", "a");
  // Cleared only after the point is marked, since the stars are read from this state.
  service.clearCurrentMissionState();
  return hasGrown;
}

test("available is what follows the passed points", () => {
  const service = campaign();
  expect(service.isPlayerNew()).toBe(true);
  expect(service.getArcAvailablePoints("arc00")).toEqual([]);
  expect(service.getArcAvailablePoints("arc01")).toBeUndefined();
  winMission(service, 1);
  service.markPointPassed("arc00", "b");
  expect(service.isPlayerNew()).toBe(false);
  expect(service.getArcAvailablePoints("arc00")).toEqual(["c", "d", "e"]);
  // Without b, point a already opens c and d; b leads to d and e, so only e is new.
  expect(service.getArcAvailablePoints("arc00", "b")).toEqual(["e"]);
});

test("a mission's stars only go up", () => {
  const service = campaign();
  expect(() => service.markPointPassed("arc00", "a")).toThrow("No mission is under way");
  // The first win counts because the point was not passed; then 1 and 2 do not beat 2, and 3 does.
  expect([2, 1, 2, 3].map((stars) => winMission(service, stars))).toEqual([
    true,
    false,
    false,
    true,
  ]);
  expect(service.getArcProgress("arc00")).toEqual([{ uid: "a", earnedStarsAmount: 3 }]);
});

test("passing a point makes it current, in an open arc", () => {
  const service = campaign();
  service.markPointPassed("arc00", "b");
  service.setCurrentPoint("arc00", "c");
  // The unopened arc is refused before the current point is touched, so c stays current.
  expect(service.markPointPassed("arc01", "b")).toBe(false);
  expect(service.currentPointInArc("arc00")).toBe("c");
  // Passing b again is no growth, but still moves the current point from c to b.
  expect(service.markPointPassed("arc00", "b")).toBe(false);
  expect(service.currentPointInArc("arc00")).toBe("b");
  expect(service.currentPointInArc("arc01")).toBeUndefined();
});

test("a gate is open from its level on until it is passed", () => {
  const service = campaign();
  // Point b is not passed, so the gate cannot be reached yet; it counts all the same.
  expect([9, 10].map((level) => service.hasAvailableGates("arc00", level))).toEqual([false, true]);
  service.markPointPassed("arc00", "e");
  expect(service.hasAvailableGates("arc00", 10)).toBe(false);
});

test("the arc after another is the next in the arcs' own order", () => {
  const arcs = new ArcDatabase();
  for (const id of ["arc10", "arc00", "arc02"]) arcs.add(new Arc(id));
  const service = new CampaignProgressService(new CampaignState(), new PointsDatabase([], arcs));
  const next = ["arc02", "arc10", "arc05"].map((id) => service.getNextArcId(id, arcs));
  // In the order of adding, arc10 would lead to arc00; sorted by id it is the last. The unknown
  // arc05 has no next.
  expect(next).toEqual(["arc10", undefined, undefined]);
});

/*
 * Joins an arc's progress with its points from the database, so that each listed entry carries the
 * full point and, once passed, its state.
 */
import type { PassedPointState } from "#game_core/campaign/passed_point_state";
import type { Point } from "#game_core/campaign/point";
import { game } from "../../globals";

export interface ListedPoint {
  readonly point: Point;
  /** Absent while the point is new. */
  readonly passed?: PassedPointState;
}

/** What is new first, then what was passed, the latest on top. */
export function listPoints(arcId: string): ListedPoint[] {
  const progress = game.CampaignProgressService;
  const passed = progress.getArcProgress(arcId) ?? [];
  const points = game.PointsDatabase.getPoints(arcId);
  // With nothing passed yet, the first point of the database's list is the one on offer, and the
  // progress service is not asked.
  const available =
    passed.length > 0
      ? (progress.getArcAvailablePoints(arcId) ?? [])
      : points.slice(0, 1).map(({ uid }) => uid);
  // An id that the database lacks gives an empty list, which flatMap drops.
  const list = (uid: string, state?: PassedPointState): ListedPoint[] => {
    const point = points.find((candidate) => candidate.uid === uid);
    return point ? [{ point, passed: state }] : [];
  };
  return [
    ...available.flatMap((uid) => list(uid)),
    ...[...passed].reverse().flatMap((state) => list(state.uid, state)),
  ];
}

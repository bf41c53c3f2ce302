/*
 * Indexes the campaign's points by uid and lists those of an arc. The arc holds only uids, so each
 * request asks the arc provider first and then resolves them here.
 */
import type { Point } from "../../campaign/point";
import type { IArcProvider, IPointsProvider } from "../providers";

export class PointsDatabase implements IPointsProvider {
  /** In the order of the data: the first mission point is the game's first mission. */
  map = new Map<string, Point>();

  constructor(
    points: readonly Point[],
    readonly arcProvider: IArcProvider,
  ) {
    for (const point of points) {
      if (this.map.has(point.uid)) throw new Error(`Point with uid ${point.uid} already exists`);
      this.map.set(point.uid, point);
    }
  }

  /** In the arc's order. */
  getPoints(arcUid: string): Point[] {
    const arc = this.arcProvider.getArc(arcUid);
    if (!arc) throw new Error(`Can't find arc with uid: ${arcUid}`);
    return arc.pointsUids.map((uid) => {
      const point = this.map.get(uid);
      // One missing point fails the whole list, so callers never get gaps.
      if (!point) throw new Error(`Can't find point with uid: ${uid}`);
      return point;
    });
  }

  getParticularPoint(arcUid: string, pointUid: string): Point | undefined {
    // Resolves the whole arc first, so an unknown arc throws; undefined means the point is not in
    // this arc.
    return this.getPoints(arcUid).find((point) => point.uid === pointUid);
  }
}

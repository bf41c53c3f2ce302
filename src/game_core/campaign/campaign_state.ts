import type { MissionState } from "./mission_state";
import type { PassedPointState } from "./passed_point_state";
import type { PointId } from "./point_id";

/** The player's progress through the story. */
export class CampaignState {
  /** By arc id; an arc is open when it has an entry. Points stand in the order they were passed. */
  openedArcsPassedPoints = new Map<string, PassedPointState[]>();
  /** Last passed or selected. */
  declare currentPoint?: PointId | null;
  /** Set while a mission is under way. */
  declare currentMissionState?: MissionState | null;

  /** The arc must be open. */
  addPassedPoint(arcUid: string, state: PassedPointState): void {
    const points = this.openedArcsPassedPoints.get(arcUid);
    if (!points) throw new Error(`Arc "${arcUid}" is not open`);
    points.push(state);
  }

  isPointPassed(arcUid: string, pointUid: string): boolean {
    return this.getPassedPointState(arcUid, pointUid) !== undefined;
  }

  getPassedPointState(arcUid: string, pointUid: string): PassedPointState | undefined {
    return this.openedArcsPassedPoints.get(arcUid)?.find((state) => state.uid === pointUid);
  }

  /** Replaces the point's state at its place; nothing when the point is not passed. */
  setPassedPointState(arcUid: string, pointUid: string, state: PassedPointState): void {
    const points = this.openedArcsPassedPoints.get(arcUid) ?? [];
    const index = points.findIndex(({ uid }) => uid === pointUid);
    if (index >= 0) points[index] = state;
  }
}

// How far the player has come in the story. The server owns the progress; what it confirms is
// mirrored here, so that the screens need not ask again.
import { PointType } from "../model/enums";
import type { IArcProvider, IPointsProvider } from "../model/providers";
import { record } from "../model/record";
import type { CampaignState } from "./campaign_state";
import { MapState } from "./map_state";
import type { MissionState } from "./mission_state";
import { PassedPointState } from "./passed_point_state";
import type { Point } from "./point";
import { PointId } from "./point_id";

export class CampaignProgressService {
  private readonly mapState = new MapState();

  constructor(
    public campaignState: CampaignState,
    readonly pointsDatabase: IPointsProvider,
  ) {}

  updateState(campaignState: CampaignState): void {
    this.campaignState = campaignState;
  }

  /** Nothing after the last arc, or after one that is not among them. */
  getNextArcId(arcId: string, arcs: IArcProvider): string | undefined {
    const ids = arcs.getArcs().map(({ id }) => id);
    return ids.includes(arcId) ? ids[ids.indexOf(arcId) + 1] : undefined;
  }

  isPlayerNew(): boolean {
    const arcs = [...this.campaignState.openedArcsPassedPoints.values()];
    return arcs.every((points) => points.length === 0);
  }

  /** An arc that is open already loses its passed points: callers ask first. */
  openArc(arcUid: string): void {
    this.campaignState.openedArcsPassedPoints.set(arcUid, []);
  }

  getOpenedArcsUids(): string[] {
    return [...this.campaignState.openedArcsPassedPoints.keys()];
  }

  /** The passed points themselves, no copy; nothing when the arc is not open. */
  getArcProgress(arcUid: string): PassedPointState[] | undefined {
    return this.campaignState.openedArcsPassedPoints.get(arcUid);
  }

  /** Whether the account level opens a gate that is not passed, reachable or not. */
  hasAvailableGates(arcUid: string, accountLevel: number): boolean {
    return this.pointsDatabase
      .getPoints(arcUid)
      .some(
        (point) =>
          point.type === PointType.Gate &&
          point.conditions.accountLvl <= accountLevel &&
          !this.campaignState.isPointPassed(arcUid, point.uid),
      );
  }

  /**
   * Uids of the points that follow the passed ones and are not passed themselves; with a last
   * point only those that nothing else has opened. Nothing when the arc is not open.
   */
  getArcAvailablePoints(arcUid: string, lastPointUid?: string | null): string[] | undefined {
    const passed = this.getArcProgress(arcUid);
    if (!passed) return undefined;
    const points = this.pointsDatabase.getPoints(arcUid);
    const passedUids = new Set(passed.map(({ uid }) => uid));
    const openedBy = (uid: string) =>
      nextPointsOf(points, uid).filter((next) => !passedUids.has(next));

    const available = new Set(
      passed.flatMap(({ uid }) => (uid === lastPointUid ? [] : openedBy(uid))),
    );
    if (!lastPointUid) return [...available];
    return openedBy(lastPointUid).filter((uid) => !available.has(uid));
  }

  /**
   * Marks what the server has confirmed and makes the point current; true when the progress grew.
   * For a mission its state must still be set: it holds the stars.
   */
  markPointPassed(arcUid: string, pointUid: string): boolean {
    const { campaignState } = this;
    if (!campaignState.openedArcsPassedPoints.has(arcUid)) return false;
    const state = this.passedState(arcUid, pointUid);
    const before = campaignState.getPassedPointState(arcUid, pointUid);
    const hasGrown = !before || (state.earnedStarsAmount ?? 0) > (before.earnedStarsAmount ?? 0);
    if (!before) campaignState.addPassedPoint(arcUid, state);
    else if (hasGrown) campaignState.setPassedPointState(arcUid, pointUid, state);
    this.setCurrentPoint(arcUid, pointUid);
    return hasGrown;
  }

  private passedState(arcUid: string, pointUid: string): PassedPointState {
    const state = record(PassedPointState, { uid: pointUid });
    const point = this.pointsDatabase.getParticularPoint(arcUid, pointUid);
    if (point?.type === PointType.Mission) {
      const mission = this.campaignState.currentMissionState;
      if (!mission) throw new Error(`No mission is under way that could pass point "${pointUid}"`);
      state.earnedStarsAmount = mission.earnedStarsAmount;
    }
    return state;
  }

  /** While a mission is under way the team cannot change. */
  teamIsLocked(): boolean {
    return Boolean(this.campaignState.currentMissionState);
  }

  getCurrentMissionState(): MissionState | undefined {
    return this.campaignState.currentMissionState ?? undefined;
  }

  clearCurrentMissionState(): void {
    this.campaignState.currentMissionState = null;
  }

  getCurrentPoint(): PointId | undefined {
    return this.campaignState.currentPoint ?? undefined;
  }

  setCurrentPoint(arcUid: string, pointUid: string): void {
    this.campaignState.currentPoint = new PointId(arcUid, pointUid);
  }

  /** The current point's uid when it lies in that arc. */
  currentPointInArc(arcUid: string): string | undefined {
    const point = this.getCurrentPoint();
    return point?.arcUid === arcUid ? point.pointUid : undefined;
  }

  getCurrentMapState(): MapState {
    return this.mapState;
  }

  setCurrentMapState(arcUid: string, mapOffset: number): void {
    this.mapState.arcUid = arcUid;
    this.mapState.mapOffset = mapOffset;
  }
}

/** A passed point that the arc no longer has counts as its first. */
function nextPointsOf(points: readonly Point[], uid: string): string[] {
  const point = points.find((point) => point.uid === uid) ?? points[0];
  return point?.nextPointsUids ?? [];
}

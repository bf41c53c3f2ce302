// The player's way through the story as the records that the client works with.
import { CampaignState } from "#game_core/campaign/campaign_state";
import { MissionState } from "#game_core/campaign/mission_state";
import { PassedPointState } from "#game_core/campaign/passed_point_state";
import { PointId } from "#game_core/campaign/point_id";
import { record } from "#game_core/model/record";
import type { MissionRun, PlayerState } from "../player/player_state";

export function campaignState({ arcs, currentPoint, run }: PlayerState): CampaignState {
  const passed = Object.entries(arcs).map(([arcUid, points]) => {
    const states = points.map(({ uid, stars }) =>
      record(PassedPointState, {
        uid,
        ...(stars === undefined ? {} : { earnedStarsAmount: stars }),
      }),
    );
    return [arcUid, states] as const;
  });
  // A new player's first mission begins anew, and a mission without a won fight must not lock the team.
  const isNew = passed.every(([, points]) => points.length === 0);
  const isUnderWay = run !== undefined && run.finishedFights.length > 0 && !isNew;
  // Another tab may have looked elsewhere meanwhile.
  const point = isUnderWay ? run : currentPoint;
  return record(CampaignState, {
    openedArcsPassedPoints: new Map(passed),
    currentPoint: point ? new PointId(point.arcUid, point.pointUid) : null,
    currentMissionState: isUnderWay ? missionState(run) : null,
  });
}

/** Of a mission under way, or as it was when a fight ended that the server knows nothing of. */
export function missionState(
  run: Pick<MissionRun, "id" | "pointUid" | "finishedFights" | "stars" | "enemyHealth">,
): MissionState {
  return record(MissionState, {
    finishedFightsUids: run.finishedFights,
    earnedStarsAmount: run.stars,
    missionUid: run.pointUid,
    missionId: run.id,
    state: run.enemyHealth ?? null,
  });
}

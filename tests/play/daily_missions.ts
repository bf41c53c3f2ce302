// Missions of the day for a prepared account, in place of those that chance would give.
import type { DailyMission } from "#server/player/player_state";
import { FIRST_VISIT_MS } from "./tab";

const LEFT_MS = 7.5 * 3_600_000;

/** Each is to win three missions in 7.5 hours for 5 shards, unless told otherwise. */
export function withDailyMissions(...missions: Partial<DailyMission>[]) {
  return (player: { dailyMissions: DailyMission[] }): void => {
    player.dailyMissions = missions.map((mission, index) => ({
      id: 9000 + index,
      type: 1,
      target: 3,
      level: 1,
      status: "running",
      progress: 0,
      expiresAt: FIRST_VISIT_MS + LEFT_MS,
      reward: { hard: 5 },
      ...mission,
    }));
  };
}

// Missions of the day for a prepared account, in place of those that chance would give.
import type { DailyMission } from "#server/player/player_state";

const DAY_MS = 86_400_000;

/** Each is to win three missions for 5 shards, unless told otherwise; they end with the ones he had. */
export function withDailyMissions(...missions: Partial<DailyMission>[]) {
  return (player: { dailyMissions: DailyMission[] }): void => {
    const expiresAt = player.dailyMissions[0]?.expiresAt ?? Date.now() + DAY_MS;
    player.dailyMissions = missions.map((mission, index) => ({
      id: 9000 + index,
      type: 1,
      target: 3,
      level: 1,
      status: "running",
      progress: 0,
      expiresAt,
      reward: { hard: 5 },
      ...mission,
    }));
  };
}

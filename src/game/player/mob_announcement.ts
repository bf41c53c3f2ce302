// Which mobs the player meets for the first time.
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { PointType } from "#game_core/model/enums";
import { game } from "../globals";

/** Grows as long as the client runs, over all fights. */
export const alreadyAnnouncedMobs: string[] = [];

/** Whether the mob is to be introduced; it then counts as introduced. */
export function isMobToAnnounce(mobId: string, mission: Mission | undefined): boolean {
  if (!mission || !game.MobDatabase.getMob(mobId)?.announceable) return false;
  if (alreadyAnnouncedMobs.includes(mobId) || wasMetBefore(mobId, mission)) return false;
  alreadyAnnouncedMobs.push(mobId);
  return true;
}

function wasMetBefore(mobId: string, mission: Mission): boolean {
  return pointsBefore(mission).some(
    (point) =>
      point.type === PointType.Mission &&
      game.MissionsDatabase.getMission(point.missionUid ?? point.uid)?.fights.some((fight) =>
        fight.enemies?.some((enemy) => enemy.id === mobId),
      ),
  );
}

/** The way back over the arc's map; each point counts once, so that a ring in the map ends it. */
function pointsBefore(mission: Mission): Point[] {
  const arcUid = mission.uid.split("_")[0]!;
  const points = game.PointsDatabase.getPoints(arcUid);
  let current = points.find((point) => (point.missionUid ?? point.uid) === mission.uid);
  const passed = new Set<Point>();
  while (current) {
    const { uid } = current;
    current = points.find((point) => !passed.has(point) && point.nextPointsUids.includes(uid));
    if (current) passed.add(current);
  }
  return [...passed];
}

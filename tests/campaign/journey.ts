// The order in which a player comes to the missions.

import type { Mission } from "#game_core/campaign/mission";
import { PointType } from "#game_core/model/enums";
import type { World } from "#pack/data/world";
import { Career, type Standing } from "./career";

export interface Visit {
  mission: Mission;
  before: Standing;
}

/** Each mission once: of those that are open always the easiest, the older act first. */
export function travel(world: World): Visit[] {
  const { arcs, points, missions } = world.campaign;
  const pointsByUid = new Map(points.map((point) => [point.uid, point]));
  const missionsByUid = new Map(missions.map((mission) => [mission.uid, mission]));
  const career = new Career(world);
  const visits: Visit[] = [];
  const waiting = arcs.getArcs().map((arc) => arc.pointsUids[0]!);
  const open = [waiting.shift()!];
  const levelOf = (uid: string) => missionsByUid.get(uid)?.level ?? 0;

  for (;;) {
    const { rank } = career.standing;
    const isReachable = (uid: string) =>
      (pointsByUid.get(uid)!.conditions?.accountLvl ?? 0) <= rank;
    const [next] = open
      .filter(isReachable)
      .sort((one, other) => levelOf(one) - levelOf(other) || (one < other ? -1 : 1));
    if (next === undefined) {
      if (open.length > 0) throw new Error(`No way on from ${open.join(", ")} at rank ${rank}`);
      return visits;
    }
    open.splice(open.indexOf(next), 1);
    const point = pointsByUid.get(next)!;
    if (point.type === PointType.Mission) {
      const mission = missionsByUid.get(next)!;
      visits.push({ mission, before: career.standing });
      career.win(mission);
    }
    open.push(...point.nextPointsUids);
    // The end of an act's road opens the next act.
    const isEnd = point.nextPointsUids.every((uid) => uid.includes("_step200_"));
    const isMainRoad = !/step200|[a-z]$/.test(next);
    if (isEnd && isMainRoad && waiting.length > 0) open.push(waiting.shift()!);
  }
}

// Places the points of an act on its map, joins them and gives the missions their levels.
import type { Point } from "#platform/geometry";
import type { ArcRow, MissionRow, PointRow } from "./arc_row";
import { readRoad } from "./road_shape";
import { ROADS } from "./roads";
import { stepOf } from "./step_of";

export type Road = "main" | "branch" | "side";
export type Ending = "step" | "road";

export interface PlacedPoint {
  uid: string;
  x: number;
  y: number;
  next: string[];
  /** Of the mission; other points carry that of the mission before them. */
  level: number;
  road: Road;
  /** What the mission brings to an end, if anything. */
  ends?: Ending;
  /** Absent: a gate. */
  row?: PointRow;
  /** Account rank that opens the gate. */
  rank?: number;
}

const isMission = (row: PointRow): row is MissionRow => "fights" in row;

type JoinedPoint = Omit<PlacedPoint, "x" | "y">;

export function layOut(act: ArcRow): PlacedPoint[] {
  const shape = readRoad(ROADS[act.id] ?? "");
  const main = joinRoad(act.road, "main", levelsAlong(act));
  const road = place([...main, ...joinSide(act, main)], shape.road, `the road of ${act.id}`);
  const branches = Object.entries(act.branches ?? {}).flatMap(([rootUid, rows]) => {
    const index = road.findIndex(({ uid }) => uid === rootUid);
    const root = road[index];
    if (!root) throw new Error(`No point "${rootUid}" for a branch to leave from`);
    const branch = join(rows, "branch", () => root.level);
    root.next.push(branch[0]!.uid);
    return place(branch, shape.branches.get(index) ?? [], `the branch at ${rootUid}`);
  });
  return [...road.slice(0, main.length), ...branches, ...road.slice(main.length)];
}

function place(points: JoinedPoint[], places: readonly Point[], what: string): PlacedPoint[] {
  if (places.length !== points.length) {
    throw new Error(`roads.ts has ${places.length} places for ${what}, not ${points.length}`);
  }
  return points.map((point, index) => ({ ...point, ...places[index]! }));
}

/** The gate and the road behind it. */
function joinSide({ side, levels: [, level] }: ArcRow, main: JoinedPoint[]): JoinedPoint[] {
  if (!side) return [];
  const points = joinRoad(side.road, "side", () => level);
  main.at(-1)!.next.push(side.gate.uid);
  return [{ ...side.gate, level, road: "side", next: [points[0]!.uid] }, ...points];
}

/** From the lowest to the highest level, evenly over the missions of the road. */
function levelsAlong({ road, levels: [lowest, highest] }: ArcRow): LevelOf {
  const missions = road.filter(isMission);
  return (row) => {
    const done = missions.findIndex(({ uid }) => uid >= row.uid);
    const share = (done < 0 ? missions.length - 1 : done) / Math.max(1, missions.length - 1);
    return lowest + Math.floor((highest - lowest) * share + 1e-9);
  };
}

type LevelOf = (row: PointRow) => number;

function joinRoad(rows: readonly PointRow[], road: Road, levelOf: LevelOf): JoinedPoint[] {
  return markEndings(join(rows, road, levelOf));
}

function join(rows: readonly PointRow[], road: Road, levelOf: LevelOf): JoinedPoint[] {
  return rows.map((row, index) => {
    const next = rows.slice(index + 1, index + 2).map(({ uid }) => uid);
    return { uid: row.uid, level: levelOf(row), road, row, next };
  });
}

/** Branches lead nowhere, so that nothing ends there. */
function markEndings(points: JoinedPoint[]): JoinedPoint[] {
  const missions = points.filter(({ row }) => row && isMission(row));
  for (const [index, mission] of missions.entries()) {
    const next = missions[index + 1];
    if (!next) mission.ends = "road";
    else if (stepOf(next.uid) !== stepOf(mission.uid)) mission.ends = "step";
  }
  return points;
}

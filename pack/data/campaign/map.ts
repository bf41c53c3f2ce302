// Places the points of an act on its map, joins them and gives the missions their levels.
import type { ArcRow, MissionRow, PointRow } from "./arc_row";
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

const STEP = 300;
/** The main road winds around the middle of the map. */
const ROAD_Y = [480, 600, 480, 360];
/** Branches leave it downwards and upwards in turn. */
const BRANCH_Y = [900, 100];

const isMission = (row: PointRow): row is MissionRow => "fights" in row;

export function layOut(act: ArcRow): PlacedPoint[] {
  const road = placeRoad(act.road, 0, 0, "main", levelsAlong(act));
  const branches = Object.entries(act.branches ?? {}).flatMap(([rootUid, rows], index) => {
    const root = road.find(({ uid }) => uid === rootUid);
    if (!root) throw new Error(`No point "${rootUid}" for a branch to leave from`);
    const branch = rows.map((row, step) =>
      place(row, root.x + STEP / 2 + step * STEP, BRANCH_Y[index % 2]!, "branch", root.level),
    );
    root.next.push(branch[0]!.uid);
    return chain(branch);
  });
  return [...road, ...branches, ...placeSide(act, road)];
}

function placeSide({ side, levels }: ArcRow, road: PlacedPoint[]): PlacedPoint[] {
  if (!side) return [];
  const points = placeRoad(side.road, road.length, 1, "side", () => levels[1]);
  const { uid, rank } = side.gate;
  const gate = placeAt(road.length, 0, { uid, level: levels[1], road: "side" });
  road.at(-1)!.next.push(uid);
  return [{ ...gate, rank, next: [points[0]!.uid] }, ...points];
}

/** From the lowest to the highest level, evenly over the missions of the road. */
function levelsAlong({ road, levels: [lowest, highest] }: ArcRow): (row: PointRow) => number {
  const missions = road.filter(isMission);
  return (row) => {
    const done = missions.findIndex(({ uid }) => uid >= row.uid);
    const share = (done < 0 ? missions.length - 1 : done) / Math.max(1, missions.length - 1);
    return lowest + Math.floor((highest - lowest) * share + 1e-9);
  };
}

function placeRoad(
  rows: readonly PointRow[],
  start: number,
  skipped: number,
  road: Road,
  levelOf: (row: PointRow) => number,
): PlacedPoint[] {
  const placed = chain(
    rows.map((row, index) => ({
      ...placeAt(start, skipped + index, { uid: row.uid, level: levelOf(row), road }),
      row,
    })),
  );
  return markEndings(placed);
}

function placeAt(
  start: number,
  index: number,
  point: Pick<PlacedPoint, "uid" | "level" | "road">,
): PlacedPoint {
  return {
    ...point,
    x: (start + index) * STEP,
    y: ROAD_Y[index % ROAD_Y.length]!,
    next: [],
  };
}

function place(row: PointRow, x: number, y: number, road: Road, level: number): PlacedPoint {
  return { uid: row.uid, x, y, next: [], level, road, row };
}

function chain(points: PlacedPoint[]): PlacedPoint[] {
  for (const [index, point] of points.entries()) {
    const next = points[index + 1];
    if (next) point.next.push(next.uid);
  }
  return points;
}

/** Branches lead nowhere, so that nothing ends there. */
function markEndings(points: PlacedPoint[]): PlacedPoint[] {
  const missions = points.filter(({ row }) => row && isMission(row));
  for (const [index, mission] of missions.entries()) {
    const next = missions[index + 1];
    if (!next) mission.ends = "road";
    else if (stepOf(next.uid) !== stepOf(mission.uid)) mission.ends = "step";
  }
  return points;
}

// Reads the shapes of roads.ts into places on the map.
import type { Point } from "#platform/geometry";

/** px of the screen. The map is centred on it, so both lie equally far from its middle. */
const TOP = 190;
const BOTTOM = 578;
const LOWEST_HEIGHT = 8;
const STRIDE = 240;
/** px of the map for one unit of the points' data. */
const SCALE: Point = { x: 0.75, y: 0.7 };

export interface RoadShape {
  /** The main road, then gate and side road. In units of the points' data. */
  road: Point[];
  /** By the index of the point where they leave the road. */
  branches: Map<number, Point[]>;
}

export function readRoad(text: string): RoadShape {
  const branches = new Map<number, Point[]>();
  const road: Point[] = [];
  for (const [, step, branch] of text.matchAll(/([<>|]?\d)(?:\((.*?)\))?/g)) {
    const place = stepFrom(road.at(-1), step!);
    let last = place;
    const walk = (branchStep: string) => {
      last = stepFrom(last, branchStep);
      return inDataUnits(last);
    };
    if (branch) branches.set(road.length, branch.split(" ").map(walk));
    road.push(place);
  }
  return { road: road.map(inDataUnits), branches };
}

function stepFrom(last: Point | undefined, step: string): Point {
  const y = TOP + ((BOTTOM - TOP) * Number(step.at(-1))) / LOWEST_HEIGHT;
  if (!last) return { x: 0, y };
  if (step.startsWith("|")) return { x: last.x, y };
  if (step.startsWith(">")) return { x: last.x + STRIDE, y };
  const way = Math.sqrt(STRIDE ** 2 - (y - last.y) ** 2);
  if (Number.isNaN(way)) throw new Error(`"${step}" is too steep for one stride: leap with ">"`);
  return { x: step.startsWith("<") ? last.x - way : last.x + way, y };
}

function inDataUnits({ x, y }: Point): Point {
  return { x: Math.round(x / SCALE.x), y: Math.round(y / SCALE.y) };
}

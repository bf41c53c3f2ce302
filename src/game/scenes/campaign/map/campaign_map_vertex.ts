// What the map keeps of each point of an arc, and where on it the points lie.
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { DialogTrigger } from "#game_core/campaign/dialog_trigger";
import type { Point as CampaignPoint } from "#game_core/campaign/point";
import type { PointOpenConditions } from "#game_core/campaign/point_open_conditions";
import { PointType } from "#game_core/model/enums";
import { describeError } from "#platform/describe_error";
import type { Point, Size } from "#platform/geometry";
import { platform } from "#platform/platform";
import type { InfoPopup } from "../../../client/ui/popups/info_popup";
import { Utils } from "../../../client/ui/utils";
import { game } from "../../../globals";

/** px on the map for one unit of the points' data. */
const SCALE: Point = { x: 0.75, y: 0.7 };
/** So many different ones an arc's map bundle holds. */
const ISLANDS = 6;

export class CampaignMapVertex {
  readonly uid: string;
  readonly type: PointType;
  readonly conditions: PointOpenConditions;
  readonly missionUid: string;
  readonly dialogues: readonly DialogTrigger[];
  /** Of a mission's enemies. */
  readonly power: number;
  /** Shown once the point is passed; gates have none. */
  readonly iconRes: string | undefined;
  /** What the point stands on. */
  readonly islandRes: string;
  /** A gate that asks for a higher rank. The map opens it when that is reached. */
  locked: boolean;
  /** By uid; without a vertex where the arc has no such point. */
  readonly connections = new Map<string, CampaignMapVertex | undefined>();
  visited = false;
  available = false;
  /** The widget that shows the point. */
  bitmap: Widget | undefined;
  /** Tells that the gate is open. */
  popup: InfoPopup | undefined;

  /** `position`: the point's centre in px of the map, y down. */
  constructor(
    arcId: string,
    point: CampaignPoint,
    readonly position: Point,
  ) {
    this.uid = point.uid;
    this.type = point.type;
    this.conditions = point.conditions;
    this.missionUid = point.missionUid ?? "";
    this.dialogues = point.dialogues ?? [];
    this.power = this.type === PointType.Mission ? powerOf(this.missionUid) : 0;
    this.iconRes = Utils.getCampaignPointImage(arcId, point);
    const index = game.PointsDatabase.getPoints(arcId).indexOf(point);
    this.islandRes = `arcs_${arcId}_map:points/island_${index % ISLANDS}`;
    this.locked = this.isAboveRank();
  }

  isAboveRank(): boolean {
    return this.isGate && game.Profile.getAccountLvl() < this.conditions.accountLvl;
  }

  get isGate(): boolean {
    return this.type === PointType.Gate;
  }

  get isReached(): boolean {
    return this.visited || this.available;
  }
}

/** In the order of the arc's points; the first stands at three quarters of the screen's width. */
export function makeVertices(arcId: string): CampaignMapVertex[] {
  const points = game.PointsDatabase.getPoints(arcId);
  const left = (points[0]?.x ?? 0) - units.map("1vw");
  const vertices = points.map(
    (point) =>
      new CampaignMapVertex(arcId, point, { x: (point.x - left) * SCALE.x, y: point.y * SCALE.y }),
  );
  const byUid = new Map(vertices.map((vertex) => [vertex.uid, vertex]));
  for (const point of points) {
    for (const uid of point.nextPointsUids) {
      if (!byUid.has(uid)) platform.log.log(`Point with uid=${uid} was not found`);
      byUid.get(point.uid)?.connections.set(uid, byUid.get(uid));
    }
  }
  return vertices;
}

/** With the same margin behind the last point as before the first, and below as above. */
export function sizeAround(vertices: readonly CampaignMapVertex[]): Size {
  const extent = (axis: keyof Point) => {
    const places = vertices.map(({ position }) => position[axis]);
    return places.length === 0 ? 0 : Math.min(...places) + Math.max(...places);
  };
  return { width: extent("x"), height: extent("y") };
}

function powerOf(missionUid: string): number {
  try {
    const mission = game.MissionsDatabase.getMission(missionUid);
    if (!mission) throw new Error("there is no such mission");
    return game.services.powerCalculator.calculateMissionPower(mission, game.MobDatabase);
  } catch (error) {
    platform.log.error(`Failed to calculate mission ${missionUid} power:${describeError(error)}`);
    throw error;
  }
}

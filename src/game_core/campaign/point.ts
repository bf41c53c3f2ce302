import type { PointType } from "../model/enums";
import type { DialogTrigger } from "./dialog_trigger";
import type { PointOpenConditions } from "./point_open_conditions";
import type { Rewards } from "./rewards";

/** One point of an arc's map. */
export class Point {
  declare uid: string;
  declare type: PointType;
  /** Place on the map in map units, y downwards. */
  declare x: number;
  declare y: number;
  /** Read for gates. */
  declare conditions: PointOpenConditions;
  /** Mission points only: the same text as `uid`. */
  declare missionUid?: string | null;
  declare dialogues: DialogTrigger[];
  declare nextPointsUids: string[];
  declare rewards?: Rewards | null;
  /** Picture of a dialogue point. */
  declare iconResId?: string | null;
}

// What a model's files say, ready for use and shared by all who show the model. Coordinates are y-up, lengths
// already times the load scale, angles in degrees counter-clockwise.

import type { TextureCorners } from "../drawing/quad_batch";
import type { AffineTransform } from "../geometry";
import type { Channel } from "./channel";

/** How a bone takes over its parent's turn and scale. */
export type Inheritance =
  "normal" | "onlyTranslation" | "noRotationOrReflection" | "noScale" | "noScaleOrReflection";

export type BoneField = "x" | "y" | "rotation" | "scaleX" | "scaleY" | "shearX" | "shearY";

export interface BoneData extends Record<BoneField, number> {
  name: string;
  /** Place in the list of bones, where parents come before their children; -1 for the root. */
  parent: number;
  inheritance: Inheritance;
}

/** Red, green, blue, alpha from 0 to 1. */
export type SlotColor = [number, number, number, number];

export interface SlotData {
  name: string;
  bone: number;
  color: SlotColor;
  attachment: string | undefined;
  isAdditive: boolean;
}

export interface Attachment {
  /** URL of the atlas page. */
  page: string;
  corners: TextureCorners;
  /** From the unit square, y down as in the page, to the bone's coordinates. */
  place: AffineTransform;
  color: SlotColor;
}

/** Attachments by slot, then by name. */
export type Skin = ReadonlyMap<string, ReadonlyMap<string, Attachment>>;

export interface SkeletonEvent {
  name: string;
  intValue: number;
  /** Empty when the file gives none. */
  stringValue: string;
}

export interface SlotTimeline {
  slot: number;
  attachmentTimes: number[];
  attachments: (string | undefined)[];
  /** Red, green, blue, alpha; undefined where the animation leaves them alone. */
  color: (Channel | undefined)[];
}

export interface SkeletonAnimation {
  name: string;
  duration: number;
  bones: { bone: number; field: BoneField; channel: Channel }[];
  slots: SlotTimeline[];
  /** Slots in drawing order from each time on. */
  drawOrder: { time: number; slots: readonly number[] }[];
  /** By rising time. */
  events: { time: number; event: SkeletonEvent }[];
  getFirstEventTime(eventName: string): number | undefined;
}

export interface SkeletonData {
  /** As the file declares it, without the load scale. */
  width: number;
  height: number;
  bones: BoneData[];
  slots: SlotData[];
  skins: ReadonlyMap<string, Skin>;
  animations: ReadonlyMap<string, SkeletonAnimation>;
}

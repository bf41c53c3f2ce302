// What a figure is before it becomes files: bones, parts in drawing order, colours and clips.

import type { Drawing } from "../kit/drawing";
import type { Look } from "../kit/look";
import type { Clip } from "./clip";

/** Length in art units to length in the model files: a figure 420 high is 1890 there. */
export const MODEL_UNITS = 4.5;

/**
 * Bones as they stand at rest. x right, y down, angles in degrees clockwise, all in the parent's frame.
 * Parents come before their children.
 */
export interface Bone {
  parent?: string;
  x: number;
  y: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface Part {
  /** Name of the slot, and of the picture unless `picture` says otherwise. */
  slot: string;
  bone: string;
  /** Absent: a slot that the game fills, as with weapons. */
  draw?: Drawing;
  /** Parts with the same picture name share one picture. */
  picture?: string;
  /** Size of the drawing; lines keep their width. */
  scale?: readonly [number, number];
  /** "rrggbbaa", multiplied with the picture: limbs on the far side are dimmed. */
  tint?: string;
  /** Share of the figure's sharpness: soft lights need few pixels. */
  sharpness?: number;
  /** The picture is in the file, but nothing shows at rest. */
  hidden?: boolean;
}

export const FAR_TINT = "9999bdff";

export interface Figure {
  bones: Record<string, Bone>;
  parts: Part[];
  /** Colours by skin; "default" always exists. */
  looks: { default: Look } & Record<string, Look>;
  clips: Record<string, Clip>;
  /** Space that the game reserves, in art units: texture, melee distance, health bar. */
  width: number;
  height: number;
  /** How controls become bones; see clip.ts. */
  solve: Solver;
}

/** Named numbers that a clip moves: "hipX", "torso", "footNearX". */
export type Controls = Record<string, number>;

/** A bone's place in its parent's frame, as in `Bone`. */
export type BonePose = Partial<Pick<Bone, "x" | "y" | "angle" | "scaleX" | "scaleY">>;

/** Only bones that differ from rest need to be in the answer. */
export type Solver = (controls: Controls) => Record<string, BonePose>;

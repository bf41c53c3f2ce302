// Puts a figure that is no biped together: its bones, legs, parts and the points the game needs.

import type { PosedFigure } from "./humanoid_figure";
import type { Drawing } from "./kit/drawing";
import type { Look } from "./kit/look";
import type { Clip, Drag } from "./rig/clip";
import {
  type CreaturePoses,
  creatureClips,
  creatureSolver,
  type Leg,
  legBones,
} from "./rig/creature";
import { type Bone, FAR_TINT, type Part } from "./rig/figure";

export interface CreatureLeg extends Leg {
  /** Drawn behind the body and dimmed. */
  far?: boolean;
}

export interface CreatureSpec {
  look: Look;
  skins?: Record<string, Look>;
  /** Without "ground", which is added. "body" carries the legs. */
  bones: Record<string, Bone>;
  legs?: readonly CreatureLeg[];
  /** Drawings of all legs, hanging down from their joint; a foot only where it shall stay flat on the ground. */
  legParts?: readonly [upper: Drawing, lower: Drawing, foot?: Drawing];
  legScale?: readonly [width: number, height: number];
  /** From back to front; legs on the far side come before, the near ones after `nearLegsAfter` parts. */
  parts: readonly Part[];
  nearLegsAfter?: number;
  poses: CreaturePoses;
  clips?: Record<string, Clip>;
  drags?: readonly Drag[];
  /** Height of the health bar, and how far it stands from the middle. */
  top: number;
  topX?: number;
  /** Points for effects, each on a bone. */
  bodyPoint: Bone;
  headPoint: Bone;
  shadow: number;
  size: readonly [width: number, height: number];
  facesLeft?: boolean;
  /** Enlarges the whole figure. */
  scale?: number;
  /** Factor on weapon models, hung on the bone "weapon". */
  armed?: number;
}

export function creature(spec: CreatureSpec): PosedFigure {
  const legs = spec.legs ?? [];
  const scale = spec.scale ?? 1;
  const bones: Record<string, Bone> = {
    ground: { x: 0, y: 0, scaleX: spec.facesLeft ? -scale : scale, scaleY: scale },
    ...Object.fromEntries(
      Object.entries(spec.bones).map(([name, bone]) => [name, { parent: "ground", ...bone }]),
    ),
    ...legBones("body", legs),
    ch_attach_shadow: { parent: "ground", x: 0, y: 0, scaleX: spec.shadow, scaleY: spec.shadow },
    ch_attach_statusbar: { parent: "ground", x: spec.topX ?? 0, y: -spec.top },
    ch_attach_body: spec.bodyPoint,
    ch_attach_head: spec.headPoint,
  };
  if (spec.armed !== undefined) {
    bones.ch_weapon_main = { parent: "weapon", x: 0, y: 0, scaleX: spec.armed, scaleY: spec.armed };
  }
  const solve = creatureSolver(bones, "body", legs);
  const standing = solve({});
  for (const leg of legs) {
    for (const joint of ["", "_lower", "_foot"]) {
      const name = leg.name + joint;
      bones[name]!.angle = standing[name]!.angle;
    }
  }
  return {
    bones,
    parts: withLegs(spec, legs),
    looks: { default: spec.look, ...spec.skins },
    clips: { ...creatureClips(spec.poses), ...spec.clips },
    width: spec.size[0],
    height: spec.size[1],
    solve,
    rest: {},
    drags: spec.drags ?? [],
  };
}

function withLegs(spec: CreatureSpec, legs: readonly CreatureLeg[]): Part[] {
  const { legParts, legScale: scale = [1, 1] } = spec;
  const draw = (leg: CreatureLeg): Part[] => {
    if (!legParts) return [];
    const tint = leg.far ? { tint: FAR_TINT } : {};
    const part = (joint: string, drawing: Drawing): Part => {
      const name = leg.name + joint;
      return { slot: name, bone: name, draw: drawing, picture: `leg${joint}`, scale, ...tint };
    };
    const [upper, lower, foot] = legParts;
    return [part("", upper), ...(foot ? [part("_foot", foot)] : []), part("_lower", lower)];
  };
  const split = spec.nearLegsAfter ?? spec.parts.length;
  return [
    ...legs.filter((leg) => leg.far).flatMap(draw),
    ...spec.parts.slice(0, split),
    ...legs.filter((leg) => !leg.far).flatMap(draw),
    ...spec.parts.slice(split),
  ];
}

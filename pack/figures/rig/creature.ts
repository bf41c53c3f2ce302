// Rig of everything that is no biped: any bones, legs that stay on the ground, clips from a few poses.

import type { Clip, Wave } from "./clip";
import type { Bone, BonePose, Controls, Solver } from "./figure";
import { FIRE_AND_DAMAGE } from "./humanoid_clips";
import { reach, rotated } from "./two_bone";

/** Two bones from the body to a foot on the ground, named `name` and `name_lower`; `name_foot` stays level. */
export interface Leg {
  name: string;
  /** Joint on the body, in its frame. */
  joint: readonly [number, number];
  /** Foot on the ground, from the figure's middle; `lift` for feet at a distance. */
  foot: number;
  lift?: number;
  upper: number;
  lower: number;
  bend: 1 | -1;
}

/**
 * Controls are changes from rest: "head" turns the bone (degrees), "head.x" and "head.y" move it,
 * "head.sx" and "head.sy" add to its scale, "leg.x" and "leg.y" move a foot.
 */
export function creatureSolver(
  bones: Record<string, Bone>,
  body: string,
  legs: readonly Leg[],
): Solver {
  return (c) => {
    const pose: Record<string, BonePose> = {};
    for (const [name, bone] of Object.entries(bones)) {
      pose[name] = {
        x: bone.x + (c[`${name}.x`] ?? 0),
        y: bone.y + (c[`${name}.y`] ?? 0),
        angle: (bone.angle ?? 0) + (c[name] ?? 0),
        scaleX: (bone.scaleX ?? 1) * (1 + (c[`${name}.sx`] ?? 0)),
        scaleY: (bone.scaleY ?? 1) * (1 + (c[`${name}.sy`] ?? 0)),
      };
    }
    const { x, y, angle } = pose[body]!;
    for (const leg of legs) {
      const [jx, jy] = rotated(leg.joint[0], leg.joint[1], angle!);
      const foot = [
        leg.foot + (c[`${leg.name}.x`] ?? 0),
        -(leg.lift ?? 0) + (c[`${leg.name}.y`] ?? 0),
      ] as const;
      const { upper, lower } = reach([x! + jx, y! + jy], foot, leg.upper, leg.lower, leg.bend);
      pose[leg.name] = { angle: upper - angle! };
      pose[`${leg.name}_lower`] = { angle: lower - upper };
      pose[`${leg.name}_foot`] = { angle: -lower };
    }
    return pose;
  };
}

export function legBones(body: string, legs: readonly Leg[]): Record<string, Bone> {
  return Object.fromEntries(
    legs.flatMap((leg): [string, Bone][] => [
      [leg.name, { parent: body, x: leg.joint[0], y: leg.joint[1] }],
      [`${leg.name}_lower`, { parent: leg.name, x: 0, y: leg.upper }],
      [`${leg.name}_foot`, { parent: `${leg.name}_lower`, x: 0, y: leg.lower }],
    ]),
  );
}

/** What a creature does, as changes from rest. */
export interface CreaturePoses {
  /** Draws back before it strikes; the recoil of its shots. */
  back: Controls;
  strike: Controls;
  hurt: Controls;
  dead: Controls;
  breath: readonly Wave[];
  idleSeconds?: number;
}

export function creatureClips(
  poses: CreaturePoses,
): Record<"idle" | "attack" | "ability" | "hit" | "death", Clip> {
  const attack = strike(poses);
  return {
    idle: breathing(poses.breath, poses.idleSeconds),
    attack,
    ability: attack,
    hit: {
      duration: 0.4,
      keys: [
        [0, {}],
        [0.09, poses.hurt, "brake"],
        [0.4, {}],
      ],
    },
    death: {
      duration: 2.4,
      keys: [
        [0, {}],
        [0.12, poses.hurt, "brake"],
        [0.34, { ...poses.hurt, ...poses.back }],
        [0.86, poses.dead, "accelerate"],
        [0.96, fraction(poses.dead, 0.93), "brake"],
        [1.06, poses.dead, "accelerate"],
        [2.4, poses.dead],
      ],
    },
  };
}

export function breathing(waves: readonly Wave[], duration = 1.6, pose: Controls = {}): Clip {
  return {
    duration,
    loop: true,
    keys: [
      [0, pose],
      [duration, pose],
    ],
    waves,
  };
}

/** One shot or blow. */
function strike({ back, strike: blow }: CreaturePoses): Clip {
  const aimed = fraction(blow, 0.3);
  return {
    duration: 1.2,
    events: FIRE_AND_DAMAGE,
    keys: [
      [0, {}],
      [0.32, aimed],
      [0.5, aimed],
      [0.58, back, "brake"],
      [0.68, back],
      [0.8, blow, "accelerate"],
      [0.9, blow],
      [1.2, {}],
    ],
  };
}

function fraction(pose: Controls, amount: number): Controls {
  return Object.fromEntries(Object.entries(pose).map(([name, value]) => [name, value * amount]));
}

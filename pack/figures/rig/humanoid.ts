// Rig of everything that stands on two legs (or floats on a robe): heroes and most enemies.

import type { Bone, BonePose, Controls, Solver } from "./figure";
import { along, reach, rotated } from "./two_bone";

/** Factors on the sizes of the kit's parts; 1 is the knight. */
export interface Build {
  bulk: number;
  /** Distance of the shoulders beyond what bulk gives. */
  shoulders: number;
  limb: number;
  arm: number;
  leg: number;
  head: number;
  hand: number;
  foot: number;
  pauldron: number;
  weapon: number;
  /** Height of the neck above the hips, negative. */
  neck: number;
  /** Half distance of the hip joints. */
  hips: number;
  /** Moves hand and wrist away from the end of thick forearms. */
  wrist: number;
  /** How far apart the feet stand. */
  stance: number;
}

export const KNIGHT_BUILD: Build = {
  bulk: 1,
  shoulders: 1,
  limb: 1,
  arm: 1,
  leg: 1,
  head: 1,
  hand: 1,
  foot: 1,
  pauldron: 1,
  weapon: 1,
  neck: -98,
  hips: 20,
  wrist: 0,
  stance: 1,
};

/** What the hands do when nothing happens. Angles: degrees clockwise, 0 hangs down; weapon: 0 points up. */
const STANCES = {
  /** Blade or staff upright in the near hand. */
  upright: { armNear: 61, foreNear: 11, weapon: -13, armFar: -21, foreFar: -73 },
  /** Long gun at the hip, both hands on it. */
  longGun: { armNear: 31, foreNear: -59, weapon: 90, armFar: -27, foreFar: -77 },
  /** Pistol up beside the shoulder. */
  pistol: { armNear: 64, foreNear: 142, weapon: -8, armFar: -21, foreFar: -73 },
  /** Pistol low, drawn and ready. */
  lowPistol: { armNear: 50, foreNear: 22, weapon: 124, armFar: -21, foreFar: -73 },
  /** Ready for any weapon model that the game hangs into the hand. */
  armed: { armNear: 44, foreNear: -44, weapon: 82, armFar: -27, foreFar: -77 },
  fists: { armNear: 38, foreNear: -96, weapon: 0, armFar: -12, foreFar: -116 },
  /** Staff in one hand, the other raised open before the body. */
  caster: { armNear: 65, foreNear: 13, weapon: -11, armFar: -47, foreFar: -107 },
  /** Two-handed sword over the shoulder. */
  greatsword: { armNear: 60, foreNear: 4, weapon: -27, armFar: -24, foreFar: -80 },
  /** Arms hang, a little away from the body. */
  loose: { armNear: 40, foreNear: 4, weapon: 0, armFar: -24, foreFar: -40 },
} satisfies Record<string, Controls>;

export type StanceId = keyof typeof STANCES;

const THIGH = 46;
const ARM = 44;
const SOLE = 24;

export interface HumanoidOptions {
  build: Build;
  stance: StanceId;
  /** The far hand holds the weapon this far along the barrel. */
  secondGrip?: number;
  /** Height at which the figure hovers; its legs then hang. */
  hover?: number;
  /** Some controls at rest, when the stance does not fit. */
  rest?: Controls;
}

export interface HumanoidRig {
  bones: Record<string, Bone>;
  rest: Controls;
  solve: Solver;
}

export function humanoidRig(options: HumanoidOptions): HumanoidRig {
  const { build, stance, hover = 0 } = options;
  const shoulder = build.neck + 18;
  const span = build.bulk * build.shoulders;
  const hipHeight = SOLE * build.foot + THIGH * build.leg * 1.85 + hover;
  const bones: Record<string, Bone> = {
    ground: { x: 0, y: 0 },
    hips: { parent: "ground", x: 0, y: -hipHeight },
    skirt: { parent: "hips", x: 0, y: 0 },
    tail: { parent: "hips", x: -20 * build.bulk, y: 6 },
    torso: { parent: "hips", x: 0, y: 0 },
    back: { parent: "torso", x: -12 * build.bulk, y: build.neck + 6 },
    head: { parent: "torso", x: 4, y: build.neck },
    armNear: { parent: "torso", x: -50 * span, y: shoulder },
    foreNear: { parent: "armNear", x: 0, y: ARM * build.arm },
    handNear: { parent: "foreNear", x: 0, y: ARM * build.arm + build.wrist },
    weapon: { parent: "handNear", x: 0, y: 10 },
    shoulderNear: { parent: "torso", x: -50 * span, y: shoulder },
    armFar: { parent: "torso", x: 46 * span, y: shoulder },
    foreFar: { parent: "armFar", x: 0, y: ARM * build.arm },
    handFar: { parent: "foreFar", x: 0, y: ARM * build.arm + build.wrist },
    offHand: { parent: "handFar", x: 2, y: 0 },
    shoulderFar: { parent: "torso", x: 46 * span, y: shoulder - 2 },
    thighNear: { parent: "hips", x: -build.hips * build.bulk, y: 2 },
    shinNear: { parent: "thighNear", x: 0, y: THIGH * build.leg },
    footNear: { parent: "shinNear", x: 0, y: THIGH * build.leg },
    thighFar: { parent: "hips", x: build.hips * build.bulk, y: 2 },
    shinFar: { parent: "thighFar", x: 0, y: THIGH * build.leg },
    footFar: { parent: "shinFar", x: 0, y: THIGH * build.leg },
  };
  const rest: Controls = {
    hipX: 0,
    hipY: 0,
    lean: 0,
    torso: 3,
    head: 0,
    back: 9,
    skirt: 0,
    tail: 0,
    handNear: 8,
    handFar: 0,
    offHand: 0,
    /** How far the hips sink until the figure lies on its back. */
    lieDrop: hipHeight - 80 * build.bulk,
    shoulderNear: 13,
    shoulderFar: -7,
    footNearX: -(build.hips * build.bulk + 33 * build.leg * build.stance),
    footNearY: -hover * 0.8,
    footNearTurn: 0,
    footFarX: build.hips * build.bulk + 19 * build.leg * build.stance,
    footFarY: -hover * 0.66,
    footFarTurn: 0,
    ...(hover ? { footNearTurn: 34, footFarTurn: 26 } : {}),
    ...STANCES[stance],
    ...options.rest,
  };
  const solve = solver(bones, options);
  for (const [name, pose] of Object.entries(solve(rest))) Object.assign(bones[name]!, pose);
  return { bones, rest, solve };
}

function solver(bones: Record<string, Bone>, { build, secondGrip }: HumanoidOptions): Solver {
  const place = (name: string): readonly [number, number] => [bones[name]!.x, bones[name]!.y];
  const hipRest = place("hips");
  const [shoulder, neck] = [place("armFar"), place("head")];
  const armLength = ARM * build.arm;
  const legLength = THIGH * build.leg;

  /** Where the far hand must go to hold the barrel, in the torso's frame. */
  const secondHand = (c: Controls): { upper: number; lower: number } => {
    const grip = along(
      along(
        along(place("armNear"), c.armNear! - c.torso!, armLength),
        c.foreNear! - c.torso!,
        armLength + build.wrist,
      ),
      c.foreNear! + c.handNear! - c.torso!,
      10,
    );
    const target = along(grip, c.weapon! - c.torso! + 180, secondGrip! * build.weapon);
    const { upper, lower } = reach(shoulder, target, armLength, armLength + build.wrist + 8, -1);
    return { upper: upper + c.torso!, lower: lower + c.torso! };
  };

  const leg = (c: Controls, side: "Near" | "Far"): Record<string, BonePose> => {
    const [jointX, jointY] = place(`thigh${side}`);
    const [dx, dy] = rotated(jointX, jointY, c.lean!);
    const hip = [hipRest[0] + c.hipX! + dx, hipRest[1] + c.hipY! + dy] as const;
    const ankle = [c[`foot${side}X`]!, c[`foot${side}Y`]! - SOLE * build.foot] as const;
    const { upper, lower } = reach(hip, ankle, legLength, legLength, 1);
    return {
      [`thigh${side}`]: { angle: upper - c.lean! },
      [`shin${side}`]: { angle: lower - upper },
      [`foot${side}`]: { angle: c[`foot${side}Turn`]! - lower },
    };
  };

  return (c) => {
    const far = secondGrip === undefined ? { upper: c.armFar!, lower: c.foreFar! } : secondHand(c);
    return {
      hips: { x: hipRest[0] + c.hipX!, y: hipRest[1] + c.hipY!, angle: c.lean! },
      skirt: { angle: c.skirt! },
      tail: { angle: c.tail! },
      torso: { angle: c.torso! },
      back: { angle: c.back! - c.torso! },
      head: { angle: c.head! - c.torso!, x: neck[0], y: neck[1] + (c.nod ?? 0) },
      shoulderNear: { angle: c.shoulderNear! - c.torso! },
      shoulderFar: { angle: c.shoulderFar! - c.torso! },
      armNear: { angle: c.armNear! - c.torso! },
      foreNear: { angle: c.foreNear! - c.armNear! },
      handNear: { angle: c.handNear! },
      weapon: { angle: c.weapon! - c.foreNear! - c.handNear! },
      armFar: { angle: far.upper - c.torso! },
      foreFar: { angle: far.lower - far.upper },
      handFar: { angle: c.handFar! },
      offHand: { angle: c.offHand! - far.lower - c.handFar! },
      ...leg(c, "Near"),
      ...leg(c, "Far"),
    };
  };
}

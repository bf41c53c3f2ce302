// Enemies with bodies of many joints: the worm, the heads of Oskelt, the foremother's tentacles.

import type { CreatureSpec } from "../creature_figure";
import type { Drawing } from "../kit/drawing";
import { type Look, lookOf } from "../kit/look";
import {
  ARM_JOINT,
  ARM_LINE,
  ARM_ROOT,
  ARM_TIP,
  BACK_SPINE,
  BURROW,
  dragonHead,
  NECK_JOINT,
  TIP_LINE,
  wormHead,
} from "../kit/serpentine";
import type { Clip, Wave } from "../rig/clip";
import type { Bone, Controls, Part } from "../rig/figure";
import { damage } from "../rig/humanoid_clips";

/**
 * What a spec needs to build in a row of joints: bones and parts to spread into its own, names to
 * steer them by, and a place for the head.
 */
interface Chain {
  /**
   * Two for each joint: one that turns and carries the next joint, and a "_skin" bone that only
   * sizes the picture.
   */
  bones: Record<string, Bone>;
  parts: Part[];
  /**
   * The turning bones, root first. bend and ripple match their amounts to this order.
   */
  names: string[];
  /** End of the last joint. */
  tip: Bone;
}

/** Joints that grow thinner; `turns` are the angles between them, the first one's from upright. */
function chain(
  draw: Drawing,
  length: number,
  turns: readonly number[],
  sizes: readonly number[],
  extra?: readonly [string, Drawing],
): Chain {
  // Needs as many sizes as turns: a size missing in between makes the next joint's offset NaN.
  // Angles add up along the chain, since each joint hangs on the one before.
  const bones: Record<string, Bone> = {};
  const parts: Part[] = [];
  const names = turns.map((_, i) => `joint${i}`);
  names.forEach((name, i) => {
    const before = sizes[i - 1];
    // A joint sits where the picture before it ends, so the offset uses the previous size. With
    // length 56 and sizes 1.12 and 1.06, joint1 lies 62.72 above joint0 and joint2 59.36 above
    // joint1.
    bones[name] =
      i === 0
        ? { x: 0, y: 0, angle: turns[0] }
        : { parent: names[i - 1]!, x: 0, y: -length * before!, angle: turns[i] };
    // The picture's size must not pass on to the next joint.
    bones[`${name}_skin`] = { parent: name, x: 0, y: 0, scaleX: sizes[i], scaleY: sizes[i] };
    // Goes in ahead of its joint, so it lies behind it. Slots are numbered and unique, while the
    // picture's name is shared.
    if (extra)
      parts.push({
        slot: `${extra[0]}${i}`,
        bone: `${name}_skin`,
        draw: extra[1],
        picture: extra[0],
      });
    parts.push({ slot: name, bone: `${name}_skin`, draw, picture: "joint" });
  });
  const last = sizes[sizes.length - 1]!;
  return {
    bones,
    parts,
    names,
    tip: { parent: names[names.length - 1]!, x: 0, y: -length * last },
  };
}

/** The same turn for all joints, a little later from one to the next. */
function ripple(names: readonly string[], size: number, beats = 1): Wave[] {
  // The swing grows towards the tip: size 3 over five joints gives 1.5, 2.25, 3, 3.75 and 4.5,
  // with delays from 0 to 0.48.
  return names.map((control, i) => ({
    control,
    size: size * (0.5 + i * 0.25),
    beats,
    delay: 0.12 * i,
  }));
}

function bend(names: readonly string[], amounts: readonly number[]): Controls {
  // Joints without an amount get 0, and surplus amounts are dropped without a word.
  return Object.fromEntries(names.map((name, i) => [name, amounts[i] ?? 0]));
}

/**
 * The turns sum to 32 at the last joint; the head's own -26 brings it back to 6, nearly upright.
 */
const worm = chain(NECK_JOINT, 56, [-18, -14, 4, 26, 34], [1.12, 1.06, 1, 0.96, 0.92]);

/**
 * The burrow is the last part, so it covers the foot of the chain. Its bone has no parent, so it
 * stays in place when the body moves.
 */
const WORM: CreatureSpec = {
  look: lookOf({
    main: "#7a5a8c",
    skin: "#a8708c",
    second: "#f0c8a8",
    glow: "#eaff5a",
    bone: "#f0e0c8",
  }),
  bones: {
    burrow: { x: -8, y: 6 },
    body: { x: -20, y: 20 },
    ...inBody(worm.bones),
    head: { ...worm.tip, angle: -26 },
    wp_attach_muzzle: { parent: "head", x: 78, y: -22 },
  },
  parts: [
    ...worm.parts,
    headPart("head_back", (ink, look) => wormHead(ink, look).back),
    headPart("head", (ink, look) => wormHead(ink, look).front),
    { slot: "burrow", bone: "burrow", draw: BURROW },
  ],
  poses: {
    back: { ...bend(worm.names, [-8, -10, -12, -10, -6]), head: -8 },
    strike: { ...bend(worm.names, [12, 10, 10, 4, 0]), head: -16 },
    hurt: { ...bend(worm.names, [-10, -8, -10, 8, 10]), head: -20 },
    dead: { ...bend(worm.names, [46, 22, 14, -4, -10]), head: -24 },
    breath: ripple(worm.names, 3),
    idleSeconds: 2,
  },
  top: 340,
  bodyPoint: { parent: "joint2", x: 0, y: -20 },
  headPoint: { parent: "head", x: 10, y: -50 },
  shadow: 0.95,
  size: [230, 380],
};

const neck = chain(
  NECK_JOINT,
  58,
  [-20, -18, 6, 26, 32],
  [1.5, 1.4, 1.3, 1.2, 1.12],
  ["spine", BACK_SPINE],
);
const oskelt = lookOf({
  main: "#2f5a9c",
  skin: "#3f7ac8",
  second: "#d8e8f8",
  trim: "#e0b04a",
  glow: "#ffe04a",
  bone: "#f0e8d0",
});
/**
 * Changes three colours; main, trim and bone stay those of oskelt.
 */
const flesh = (skin: string, second: string, glow: string): Look => ({
  ...oskelt,
  skin,
  second,
  glow,
});
/** Gone below; the ground closes. */
const SUNK = { "body.y": 420, "burrow.sx": -0.7, "burrow.sy": -0.96 };
/**
 * Where the wind-up ends, "attack_ready" waits and "biting" begins; sharing one pose keeps these
 * from jumping. It has no control in common with SUNK, so the two can be spread in either order.
 */
const reared = { ...bend(neck.names, [-8, -6, -8, -6, 4]), head: 18 };
const lunged = { ...bend(neck.names, [34, 18, 10, -8, -14]), head: -24, "body.x": 30 };
/**
 * Damage falls at 0.12 s, just as the lunge arrives; the lunge is then held until 0.3 s before the
 * neck returns to rest.
 */
const biting: Clip = {
  duration: 0.7,
  keys: [
    [0, reared],
    [0.12, lunged, "accelerate"],
    [0.3, lunged],
    [0.7, {}],
  ],
  events: [{ time: 0, name: "ch_event_animate_weapon", int: 1, string: "main" }, damage(0.12)],
};

const OSKELT: CreatureSpec = {
  look: oskelt,
  skins: {
    red: flesh("#c8402f", "#f8dcb0", "#ffd23a"),
    green: flesh("#4f9a3a", "#e8f0b8", "#ff7a3a"),
  },
  facesLeft: true,
  bones: {
    // In front of its place, which lies at the edge of the field: else half the head would be out of sight.
    burrow: { x: 100, y: 6, scaleX: 1.35, scaleY: 1.2 },
    body: { x: 80, y: 26 },
    ...inBody(neck.bones),
    head: { ...neck.tip, angle: -18 },
    ch_attach_muzzle: { parent: "head", x: 150, y: -8 },
  },
  parts: [
    ...neck.parts,
    headPart("head_back", (ink, look) => dragonHead(ink, look).back),
    headPart("head", (ink, look) => dragonHead(ink, look).front),
    { slot: "burrow", bone: "burrow", draw: BURROW },
  ],
  clips: {
    in: {
      duration: 1,
      keys: [
        [0, { ...SUNK, ...reared }],
        [0.7, { "body.y": -12 }, "brake"],
        [1, {}],
      ],
    },
    out: {
      duration: 0.8,
      keys: [
        [0, {}],
        [0.2, { "body.y": -14 }],
        [0.8, { ...SUNK, ...reared }, "accelerate"],
      ],
    },
    attack_ready: {
      duration: 1,
      loop: true,
      keys: [
        [0, reared],
        [1, reared],
      ],
      waves: ripple(neck.names, 2, 2),
    },
    attack_finish: biting,
  },
  poses: {
    back: reared,
    strike: lunged,
    hurt: { ...bend(neck.names, [-12, -8, -10, 10, 14]), head: -24 },
    dead: { ...bend(neck.names, [50, 24, 12, -6, -14]), head: -30, "body.y": 60 },
    breath: ripple(neck.names, 3),
    idleSeconds: 2.2,
  },
  top: 470,
  topX: 120,
  bodyPoint: { parent: "joint2", x: 0, y: -30 },
  headPoint: { parent: "head", x: 30, y: -70 },
  shadow: 1.5,
  size: [330, 520],
};

/** Reaches far into the field from beyond the edge: about 1250 right and 600 up. */
function tentacleSpec(turns: readonly number[]): CreatureSpec {
  // The sizes sum to 24.9, so the joints measure about 1394 along the bend. `turns` has to hold
  // seven angles to match.
  const arm = chain(ARM_JOINT, 56, turns, [4.6, 4.3, 4, 3.6, 3.2, 2.8, 2.4]);
  // Moves the body, and with it the whole chain, off to the left and down.
  const away = { "body.x": -520, "body.y": 260 };
  // Negative turns curl the arm back and up, more strongly towards the tip: together they come to
  // -80 degrees.
  const raised = bend(arm.names, [-3, -5, -8, -12, -16, -18, -18]);
  /** Flat on the ground, as far forward as the model's picture reaches. */
  const stretched = [60, -4, 0, 4, 8, 8, 8];
  // Poses are offsets, so the arm's own turns are subtracted to bring both arms to the same flat
  // shape. The first joint gets 60 - 53 = 7 in one and 60 - 52 = 8 in the other, and both end at
  // 60.
  const slammed = {
    ...bend(
      arm.names,
      stretched.map((angle, i) => angle - turns[i]!),
    ),
    tip: -6,
    "body.x": 70,
  };
  // The lines of all joints come before the first joint's picture, so that a line cannot cut
  // across a neighbouring joint.
  return {
    look: lookOf({
      main: "#5a3a7c",
      skin: "#6a4a9c",
      second: "#f0a0b8",
      bone: "#f0e4cc",
      glow: "#eaff5a",
    }),
    bones: {
      body: { x: 0, y: 0 },
      ...inBody(arm.bones),
      tip: { ...arm.tip, angle: 26 },
      tip_skin: { parent: "tip", x: 0, y: 0, scaleX: 2.1, scaleY: 2.1 },
    },
    parts: [
      ...arm.names.map(
        (name): Part => ({
          slot: `line_${name}`,
          bone: `${name}_skin`,
          draw: ARM_LINE,
          picture: "line",
        }),
      ),
      { slot: "line_tip", bone: "tip_skin", draw: TIP_LINE },
      { slot: "root", bone: "joint0_skin", draw: ARM_ROOT },
      ...arm.parts,
      { slot: "tip", bone: "tip_skin", draw: ARM_TIP },
    ],
    clips: {
      in: {
        duration: 1,
        keys: [
          [0, { ...away, ...raised }],
          [0.75, raised, "brake"],
          [1, {}],
        ],
      },
      out: {
        duration: 0.9,
        keys: [
          [0, {}],
          [0.25, raised],
          [0.9, { ...away, ...raised }, "accelerate"],
        ],
      },
      awake: {
        duration: 1,
        keys: [
          [0, {}],
          [0.35, { ...raised, tip: -30 }],
          [0.6, slammed, "accelerate"],
          [1, {}],
        ],
      },
    },
    poses: {
      back: { ...raised, tip: -24 },
      strike: slammed,
      hurt: { ...bend(arm.names, [-1, -2, -4, 6, 9, 12, 14]), tip: 30 },
      dead: { ...away, ...bend(arm.names, [4, 8, 10, 14, 16, 18, 18]), tip: 40 },
      breath: [...ripple(arm.names, 1.1), { control: "tip", size: 9, beats: 1, delay: 0.8 }],
      idleSeconds: 2.6,
    },
    top: 850,
    topX: 1180,
    bodyPoint: { parent: "tip", x: 0, y: -20 },
    headPoint: { parent: "tip", x: 0, y: -120 },
    shadow: 0,
    size: [978, 622],
  };
}

/**
 * `satisfies` checks the specs but keeps the exact keys in the type. The two tentacles differ in
 * their turns alone.
 */
export const CHAINS = {
  cx_worm: WORM,
  poloz_oskelt_head: OSKELT,
  cx_tentacle_l: tentacleSpec([53, -2, 2, 6, 10, 12, 14]),
  cx_tentacle_r: tentacleSpec([52, 14, -2, -12, -8, 14, 26]),
} satisfies Record<string, CreatureSpec>;

/** Chains are rooted in the body, which clips push out of sight. */
function inBody(bones: Record<string, Bone>): Record<string, Bone> {
  // The bone is spread last, so a parent of its own wins; of a chain's bones only joint0, which
  // has none, is hung on the body. This has to stay a function declaration, because the specs
  // above call it while the module loads.
  return Object.fromEntries(
    Object.entries(bones).map(([name, bone]) => [name, { parent: "body", ...bone }]),
  );
}

function headPart(slot: string, draw: Drawing): Part {
  // Both halves of a head share one bone and one scale, so they stay fitted together in motion.
  return { slot, bone: "head", draw, scale: [1.05, 1.05] };
}

// Two bosses with bodies of their own: the foremother and the mech of Torvek Grausel.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse } from "../../art/path";
import type { CreatureSpec } from "../creature_figure";
import type { HumanoidSpec } from "../humanoid_figure";
import type { Drawing } from "../kit/drawing";
import { humanHead } from "../kit/human_head";
import { MECHANICAL } from "../kit/limbs";
import { lookOf } from "../kit/look";
import { jaws } from "../kit/monster_features";
import { tentacle } from "../kit/tentacle";
import type { Clip } from "../rig/clip";
import { breathing, type CreaturePoses, creatureClips } from "../rig/creature";
import type { Part } from "../rig/figure";
import { damage, fire, rifleShot } from "../rig/humanoid_clips";

/** Places and sizes of the foremother's eyes; the last eight close as she weakens. */
const EYES = [
  [62, -330, 44],
  [150, -300, 30],
  [-34, -306, 30],
  [112, -396, 26],
  [14, -410, 28],
  [-84, -366, 24],
  [190, -236, 22],
  [-112, -280, 22],
  [-58, -440, 20],
  [66, -474, 22],
  [152, -444, 18],
  [-150, -336, 18],
  [214, -306, 18],
  [-134, -410, 16],
  [4, -500, 16],
  [-168, -260, 16],
] as const;

/**
 * Builds one string of shapes, in which later paint lies over earlier paint. The spikes stand
 * outside the body shape; folds, warts, shading, eyes and jaws are handed to it as its details.
 * EYES also places the closed lids in closedEyes, so an eye moved there moves in both pictures.
 */
const foremotherBody: Drawing = (ink, look) => {
  const { skin, second, glow, main } = look;
  /** Lids drop towards the largest eye. */
  const angryLid = (x: number, y: number, r: number) => {
    // Each pair gives the height of the lid's lower edge above the eye's centre, as fractions of
    // r, at its left and right end. The eye at -34, -306 with r 30 takes the first pair: its edge
    // runs from -68, -331.5 down to 0, -313.5, so the end nearer the middle hangs lower. The
    // largest eye, at x 62, falls on the other side of the test and slopes the opposite way.
    const [left, right] = x < 60 ? [0.85, 0.25] : [0.2, 0.8];
    const edge = `${x - r - 4} ${y - r * left}!, ${x + r + 4} ${y - r * right}!`;
    // Follows the slanted edge and comes back 6 above the top of the eye, right corner first, so
    // that the outline does not cross itself. Its square corners reach beyond the eye, which is
    // why it is clipped to an ellipse 5 larger than the ball.
    const lid = `${edge}, ${x + r + 4} ${y - r - 6}!, ${x - r - 4} ${y - r - 6}!`;
    return ink.clipped(
      ellipse(x, y, r + 5, r * 0.86 + 5),
      ink.fill(lid, darker(skin, 0.2)) + ink.line(edge, INK, 5),
    );
  };
  // Painted from the back forward: shaded socket, dark rim, ball, iris, pupil, gleam and the lid
  // last. The inner parts shift right by growing shares of r, which gives the gaze its direction.
  // The iris still stays inside the ball, as 0.2 + 0.62 reaches only 0.82 of r.
  const eyes = EYES.map(([x, y, r]) => {
    const ball = ellipse(x, y, r, r * 0.86);
    return (
      ink.fill(ellipse(x, y, r + 9, r * 0.86 + 9), darker(skin, 0.45), 0.8) +
      ink.fill(ellipse(x, y, r + 3.5, r * 0.86 + 3.5), INK) +
      ink.fill(ball, lighter(glow, 0.25)) +
      ink.fill(ellipse(x + r * 0.2, y, r * 0.62, r * 0.66), darker(glow, 0.25)) +
      ink.fill(ellipse(x + r * 0.26, y, r * 0.2, r * 0.6), INK) +
      ink.fill(ellipse(x + r * 0.44, y - r * 0.34, r * 0.18), "#ffffff") +
      angryLid(x, y, r)
    );
  }).join("");
  const folds = [
    "-214 -90, -150 -130, -96 -120",
    "-226 -170, -180 -200, -140 -196",
    "-60 -560, -40 -520, -60 -486",
    "100 -548, 96 -510, 116 -484",
    "-216 -300, -190 -296, -176 -280",
    "230 -180, 216 -190, 214 -216",
    "-100 -40, -60 -20, 10 -24",
  ]
    .map((line) => ink.line(line, darker(skin, 0.5), 5))
    .join("");
  // Rows of x, y and radius. They are plain number arrays, not fixed triples like EYES, hence the
  // "!" on each value; a row with fewer than three numbers would pass the compiler and spoil the
  // shape.
  const warts = [
    [-200, -230, 13],
    [-186, -130, 17],
    [-120, -80, 14],
    [-220, -60, 15],
    [-90, -214, 11],
    [-30, -250, 9],
    [226, -140, 10],
    [-176, -380, 11],
    [110, -500, 9],
  ]
    .map(
      ([x, y, r]) =>
        ink.fill(ellipse(x!, y!, r!, r! * 0.8), darker(skin, 0.4), 0.7) +
        ink.fill(ellipse(x! + 2, y! - 2, r! * 0.66, r! * 0.5), main),
    )
    .join("");
  const spikes = [
    "-150 -440!, -220 -540!, -92 -500!",
    "-60 -510!, -70 -630!, 16 -540!",
    "54 -530!, 110 -640!, 132 -500!",
    "160 -470!, 250 -540!, 216 -410!",
  ]
    .map((spike) => ink.shape(spike, second, { material: "steel", shadow: 10 }))
    .join("");
  // The spikes come first so that the body hides their bases, which lie within its outline. Among
  // the details the eyes and jaws come last, or the belly colour and the shading would be painted
  // over them.
  return (
    spikes +
    ink.shape(
      "-240 -40, -262 -160, -232 -300, -190 -430, -90 -530, 40 -556, 160 -510, 232 -400, 258 -270, 262 -140, 236 -30, 120 6, -120 6",
      skin,
      {
        material: "skin",
        shadow: 16,
        lineWidth: 4.6,
        gloss: 0,
        details:
          folds +
          warts +
          ink.fill("-280 0, -270 -330, -170 -400, -150 -200, -110 20", darker(skin, 0.35), 0.45) +
          ink.fill("-150 20, -120 -70, 60 -90, 230 -80, 250 20", main, 0.8) +
          eyes +
          jaws(
            ink,
            "-60 -190!, 50 -150, 150 -160, 232 -206!, 210 -90, 130 -46, 30 -54",
            "-54 -188, 50 -148, 150 -158, 226 -200",
            "40 -54, 130 -48, 200 -88",
            26,
          ),
      },
    )
  );
};

/**
 * Takes the eyes from the ninth on. Since i starts again at 0, i + 9 restores the eye's place in
 * EYES counted from one: the slots run from ch_eye_closed_9 to ch_eye_closed_16. Reordering EYES
 * therefore changes which eye a slot closes.
 */
const closedEyes = EYES.slice(8).map(
  ([x, y, r], i): Part => ({
    slot: `ch_eye_closed_${i + 9}`,
    bone: "body",
    hidden: true,
    // The lid is r + 4 wide against r + 3.5 for the open eye's dark rim, so it hides ball and rim
    // and leaves the socket's shadow around it.
    draw: (ink, { skin }) =>
      ink.shape(ellipse(x, y, r + 4, r * 0.86 + 4), skin, { material: "skin", shadow: 4 }) +
      ink.line(
        [
          [x - r, y + 2],
          [x, y + r * 0.5],
          [x + r, y + 2],
        ],
        INK,
        4,
      ),
  }),
);

/**
 * The slot's name doubles as the bone's name, so a bone of that name must stand in the spec. Lines
 * start at or near 0 0, which lets a tentacle swing about its root.
 */
const fringe = (slot: string, line: string, width: number): Part => ({
  slot,
  bone: slot,
  draw: (ink, look) => tentacle(ink, look, line, width),
});

/**
 * Values are offsets from rest, not final positions: "body.sy" of -0.5 leaves half the height, and
 * an empty pose in a clip means rest. A bare bone name turns the bone. The same object feeds
 * slowDeath and the spec's poses, so a new dead pose reaches both.
 */
const motherPoses: CreaturePoses = {
  back: { "body.x": -22, body: -3, "body.sy": 0.03, arm1: 16, arm2: -16 },
  strike: { "body.x": 52, "body.y": 12, body: 6, "body.sy": -0.04, arm1: -30, arm2: 24, arm3: -20 },
  hurt: { "body.x": -24, body: -4, "body.sy": -0.05, arm1: 26, arm2: -24 },
  dead: { "body.sy": -0.5, "body.sx": 0.13, body: 5, arm1: 40, arm2: -30, arm3: 20 },
  breath: [
    { control: "body.sy", size: 0.012, beats: 1 },
    { control: "body.sx", size: -0.01, beats: 1 },
    { control: "arm1", size: 9, beats: 1, delay: 0.1 },
    { control: "arm2", size: 9, beats: 1, delay: 0.35 },
    { control: "arm3", size: 9, beats: 1, delay: 0.6 },
  ],
  idleSeconds: 2.6,
};

/** Her death drags on for 3 s. */
const slowDeath: Clip = (() => {
  // Keeps the poses of the usual death and stretches their times: a key at 2.4 s lands on 3 s. The
  // duration is written by hand, so it and the factor 1.25 have to change together. Keys without
  // an ease of their own become "smooth".
  const { death } = creatureClips(motherPoses);
  return {
    duration: 3,
    keys: death.keys.map(([time, pose, ease]) => [time * 1.25, pose, ease ?? "smooth"]),
  };
})();

/**
 * Shared by "in" and "out": 0.7 of her height and a little wider. In "out" it is held from 0.35 to
 * 0.6 s.
 */
const CROUCHED = { "body.sy": -0.3, "body.sx": 0.08, arm1: 34, arm2: -30 };

/**
 * Parts run from back to front: tentacles first, so that the body covers their roots, and the
 * closed eyes after the body, so that they can lie over the open ones.
 */
export const FOREMOTHER: CreatureSpec = {
  look: lookOf({
    main: "#8a4a7c",
    skin: "#4a3a74",
    second: "#e89ab0",
    glow: "#d8ff5a",
    bone: "#f0e4cc",
  }),
  facesLeft: true,
  bones: {
    body: { x: 0, y: 30 },
    arm1: { x: -190, y: -10 },
    arm2: { x: 200, y: -10 },
    arm3: { x: 20, y: 10 },
  },
  parts: [
    fringe("arm1", "0 0, -90 -40, -190 -10, -230 -110, -190 -190", 84),
    fringe("arm2", "0 0, 100 -30, 180 20, 270 -40, 290 -130", 76),
    fringe("arm3", "0 -30, 50 20, 150 -10, 190 40, 260 10", 64),
    { slot: "body", bone: "body", draw: foremotherBody },
    ...closedEyes,
  ],
  clips: {
    death: slowDeath,
    // Wilder than "idle", but it begins alike: all other clips end there.
    idle_phase2: breathing(
      [
        ...motherPoses.breath,
        { control: "body.sy", size: 0.03, beats: 2 },
        { control: "body", size: 2.4, beats: 1 },
        { control: "arm1", size: -20, beats: 2 },
        { control: "arm2", size: 20, beats: 2 },
        { control: "arm3", size: -16, beats: 2 },
      ],
      2,
    ),
    // She stands on the field from its start, and stays there beaten: nothing takes her off it.
    in: {
      duration: 1.2,
      keys: [
        [0, {}],
        [0.4, CROUCHED],
        [0.8, { "body.y": -40, "body.sy": 0.1, arm1: -34, arm2: 34 }, "brake"],
        [1.2, {}],
      ],
    },
    out: {
      duration: 1,
      keys: [
        [0, {}],
        [0.35, CROUCHED, "accelerate"],
        [0.6, CROUCHED],
        [1, {}],
      ],
    },
  },
  poses: motherPoses,
  top: 650,
  bodyPoint: { parent: "body", x: 60, y: -250 },
  headPoint: { parent: "body", x: 40, y: -420 },
  shadow: 2.6,
  size: [400, 680],
};

const MECH_LOOK = lookOf({
  main: "#6a7048",
  second: "#c8c0a0",
  metal: "#8c949c",
  trim: "#ffd04a",
  glow: "#ff5a3a",
  skin: "#e0ac90",
  hair: "#d8d4cc",
  leather: "#4c4438",
  gem: "#c8283a",
});

/** A walking fortress; its pilot sits under a glass dome, and both arms are guns. */
export const GRAUSEL: HumanoidSpec = {
  look: MECH_LOOK,
  build: {
    bulk: 1.62,
    leg: 1.14,
    limb: 1.5,
    arm: 1.2,
    head: 0.86,
    neck: -128,
    shoulders: 1.36,
    hand: 0.9,
    foot: 1.5,
    pauldron: 1.46,
    wrist: 8,
    hips: 30,
    weapon: 1,
  },
  stance: "armed",
  rest: { armNear: 30, foreNear: -58, weapon: 88, armFar: -62, foreFar: -128, offHand: 88 },
  armed: 1.35,
  secondWeapon: true,
  head: (ink, look) =>
    humanHead(ink, look, {
      hair: "short",
      gear: "dome",
      also: "goggles",
      beard: "moustache",
      mouth: "teeth",
      anger: 6,
    }),
  torso: "mech",
  ...MECHANICAL,
  bothShoulders: true,
  back: "tanks",
  bones: {
    ch_weapon_additional: {
      parent: "offHand",
      x: 0,
      y: 10,
      angle: -90,
      scaleX: 1.35,
      scaleY: 1.35,
    },
    // Each gun's bar lies by its barrel; the three marks are more than a finger apart.
    ch_attach_statusbar_main: { parent: "ground", x: 270, y: -70 },
    ch_attach_statusbar_additional: { parent: "ground", x: 290, y: -335 },
    ch_attach_body: { parent: "torso", x: -50, y: -70 },
    ch_attach_body_main: { parent: "weapon", x: 0, y: -210 },
    ch_attach_body_additional: { parent: "offHand", x: 0, y: -110 },
    wp_attach_muzzle_extra: { parent: "torso", x: 70, y: -80 },
  },
  // One burst clip serves both "attack" and "attack_autofire_2", while the single shot is built by
  // hand because it comes from the gun in the off hand.
  fighting: (rest) => {
    const burst = rifleShot(rest, 4);
    // Here arm angles are full values, not offsets: offHand rests at 88, aims at 90 and is kicked
    // to 78, while foreFar folds from -128 to -144.
    const kicked = { torso: -5, hipX: -14, offHand: 78, foreFar: -144 };
    // In the single shot the aim is held from 0.3 to 0.5 s, the shot goes off as the hold ends,
    // and the kick is complete 0.07 s later. Moving one of these times means moving the others.
    return {
      attack: burst,
      attack_autofire_2: burst,
      ability: rifleShot(rest),
      attack_single_1: {
        duration: 1.2,
        keys: [
          [0, {}],
          [0.3, { torso: 8, offHand: 90 }],
          [0.5, { torso: 8, offHand: 90 }],
          [0.57, kicked, "brake"],
          [0.8, { torso: 6, offHand: 90 }],
          [1.2, {}],
        ],
        events: [fire(0.5, 1, "additional"), damage(0.8)],
      },
    };
  },
  idleSeconds: 2.4,
  shadow: 2.2,
  size: [460, 560],
};

// Enemies that are no bipeds: scorpions, crabs, rats, hounds and machines.

import type { CreatureLeg, CreatureSpec } from "../creature_figure";
import { houndHead } from "../kit/beast_heads";
import type { Drawing } from "../kit/drawing";
import { HOUND_BODY, HOUND_TAIL, PAW_LEG, RAT_BODY, RAT_TAIL } from "../kit/furry_beasts";
import { infectedLook, lookOf } from "../kit/look";
import {
  COLUMN,
  ENERGY_CELL,
  GUN_HEAD,
  SAUCER,
  SPIDER_HULL,
  STRUT,
  TRIPOD,
} from "../kit/machine_parts";
import {
  CRAB_BODY,
  GREAT_CLAW,
  PINCER,
  SCORPION_BODY,
  SCORPION_LOOK,
  SHELL_LEG,
  STING,
  TAIL_JOINT,
} from "../kit/shell_beasts";
import type { Wave } from "../rig/clip";
import { type Bone, type Controls, FAR_TINT, type Part } from "../rig/figure";

/**
 * The base of a walker's breathing: the body rises and sinks once per round, and further waves are
 * added behind it. The two gun turrets, the drone and the energy cell list their waves themselves.
 */
const bob = (size: number, more: readonly Wave[] = []): readonly Wave[] => [
  { control: "body.y", size, beats: 1 },
  ...more,
];

/** Feet on both sides of a body, near ones in front. */
function sideLegs(
  feet: readonly (readonly [joint: number, foot: number])[],
  upper: number,
  lower: number,
): CreatureLeg[] {
  // Gives a far and a near leg for each pair of numbers, both x positions. The place in the list
  // fixes the names, and poses rely on them: the spider's dead pose spreads leg0 and leg1, which
  // are its rearmost and foremost legs because its middle leg is listed last. Reordering the feet
  // would make that pose move the wrong legs.
  return feet.flatMap(([joint, foot], i): CreatureLeg[] => {
    // The knee bends towards the side on which the foot stands out: a joint at -52 with its foot
    // at -104 gives -1, one at 26 with its foot at 52 gives 1. A foot straight below its joint
    // would count as -1. The far leg takes the same sign, so the pair bends alike.
    const bend = foot > joint ? 1 : -1;
    // The far leg is the near one pushed to the right and raised, which makes it look further
    // away. For the pair -52, -104 the near joint is at -52, 14 with its foot at -104; the far
    // joint is at -40, 8 with its foot at -84 and lifted by 12. Both use the same bone lengths, so
    // the lengths must suit both distances.
    return [
      {
        name: `leg_far${i}`,
        joint: [joint + 12, 8],
        foot: foot + 20,
        lift: 12,
        upper,
        lower,
        bend,
        far: true,
      },
      { name: `leg${i}`, joint: [joint, 14], foot, upper, lower, bend },
    ];
  });
}

/**
 * The slot takes the bone's name, so a bone can carry one such part. The picture's name is
 * separate and may repeat: the scorpion's four tail joints share "joint", and its two claws share
 * "pincer", told apart by the tint alone. For near parts the tint key is left out altogether
 * rather than set to undefined.
 */
const beside = (picture: string, draw: Drawing, bone: string, far = false): Part => ({
  slot: bone,
  bone,
  draw,
  picture,
  ...(far ? { tint: FAR_TINT } : {}),
});

/**
 * Each bone hangs on the one before, so the angles add up: -52, -26, 8, 52 and 102 at the sting.
 * The weapon's -102 cancels that sum and leaves it level at rest. Whoever changes one tail angle
 * has to correct the weapon by the same amount the other way. The strike pose keeps this balance
 * too: its tail turns of 22, 14, 12 and 10 make 58, and the weapon gets -58, so that it tilts only
 * with the body.
 */
const scorpionTail: Record<string, Bone> = {
  tail1: { parent: "body", x: -74, y: -8, angle: -52 },
  tail2: { parent: "tail1", x: 0, y: -42, angle: 26 },
  tail3: { parent: "tail2", x: 0, y: -42, angle: 34 },
  tail4: { parent: "tail3", x: 0, y: -42, angle: 44 },
  sting: { parent: "tail4", x: 0, y: -42, angle: 50 },
  weapon: { parent: "sting", x: 0, y: -8, angle: -102 },
};

/**
 * Kept apart from its spec because the infected skin is derived from it; a colour changed here
 * goes into both.
 */
const spider = lookOf({
  main: "#c8ccd8",
  second: "#7a5ad0",
  metal: "#6a7490",
  trim: "#a07af0",
  glow: "#b05aff",
});

/** Sinks out of sight through the floor; `depth` in art units. */
const hatchClips = (depth: number): CreatureSpec["clips"] => ({
  in: {
    duration: 0.8,
    keys: [
      [0, { "body.y": depth }],
      [0.62, { "body.y": -8 }, "brake"],
      [0.8, {}],
    ],
  },
  out: {
    duration: 0.7,
    keys: [
      [0, {}],
      [0.14, { "body.y": -8 }],
      [0.7, { "body.y": depth }, "accelerate"],
    ],
  },
  awake: {
    duration: 0.9,
    keys: [
      [0, {}],
      [0.3, { "body.y": 6, head: 14 }],
      [0.55, { "body.y": -6, head: -10 }, "overshoot"],
      [0.9, {}],
    ],
  },
});

/** Where a beast's hind and fore legs join its body. */
const [HIND, FORE] = [-64, 52];
/**
 * Lengths of the two leg bones, 82 together. The rat's body stands 84 above the ground and its
 * near joints lie 12 lower, which leaves 72 to span, so the knee keeps some bend. A body set much
 * higher would need longer legs, as the hound shows: it stands at 90 and uses 46 and 44.
 */
const PAW = { upper: 42, lower: 40 };
/**
 * Shared by the rat and the hound, whose spec maps it to copies with longer bones and leaves this
 * list as it is. Hind and fore legs bend in opposite directions. The names are also the controls
 * in poses, such as "fore.x" or "hind_far.y", so renaming a leg here means renaming it in both
 * strike poses and in fallenBeast.
 */
const pawLegs: readonly CreatureLeg[] = [
  {
    name: "hind_far",
    joint: [HIND + 16, 8],
    foot: -40,
    lift: 8,
    ...PAW,
    bend: 1,
    far: true,
  },
  {
    name: "fore_far",
    joint: [FORE + 16, 8],
    foot: 70,
    lift: 8,
    ...PAW,
    bend: -1,
    far: true,
  },
  { name: "hind", joint: [HIND, 12], foot: -72, ...PAW, bend: 1 },
  { name: "fore", joint: [FORE, 12], foot: 44, ...PAW, bend: -1 },
];

/** Rolls over onto its back, its legs in the air. */
const fallenBeast = (drop: number): Controls => ({
  "body.y": drop,
  "body.sy": -2,
  "head.y": 62,
  "head.x": 14,
  head: 16,
  tail: -30,
  "fore.x": -16,
  "fore.y": 24,
  "fore_far.y": 30,
  "hind.x": 22,
  "hind.y": 24,
  "hind_far.y": 30,
});

/**
 * Parts are listed from back to front, far claws before the body and near ones after it.
 * `nearLegsAfter` depends on that list, so adding or moving a part calls for a look at the number
 * as well. Pose values are offsets from rest: a "body.sy" of -2 in fallenBeast takes the scale
 * from 1 to -1, which turns the beast upside down. The hatch machines use 290 both as the depth in
 * hatchClips and as "body.y" in their dead pose, so they sink equally far when they leave and when
 * they die.
 */
export const CREATURES = {
  poloz_scorp_light: {
    look: SCORPION_LOOK,
    bones: {
      body: { x: 0, y: -70 },
      clawFar: { parent: "body", x: 86, y: 2, angle: -62 },
      claw: { parent: "body", x: 66, y: 12, angle: -48 },
      ...scorpionTail,
    },
    legs: sideLegs(
      [
        [-52, -104],
        [-14, -30],
        [26, 52],
      ],
      52,
      62,
    ),
    legParts: SHELL_LEG,
    legScale: [0.9, 0.88],
    parts: [
      beside("pincer", PINCER, "clawFar", true),
      beside("joint", TAIL_JOINT, "tail1"),
      beside("joint", TAIL_JOINT, "tail2"),
      beside("joint", TAIL_JOINT, "tail3"),
      beside("joint", TAIL_JOINT, "tail4"),
      beside("sting", STING, "sting"),
      { slot: "ch_weapon_slot_main", bone: "ch_weapon_main" },
      beside("scorpion", SCORPION_BODY, "body"),
      beside("pincer", PINCER, "claw"),
    ],
    nearLegsAfter: 7,
    armed: 0.82,
    poses: {
      back: { "body.x": -14, "body.y": 6, tail1: -14, tail3: -12, claw: 20, clawFar: 16 },
      strike: {
        "body.x": 24,
        "body.y": 4,
        body: 5,
        tail1: 22,
        tail2: 14,
        tail3: 12,
        sting: 10,
        weapon: -58,
        claw: -24,
        clawFar: -20,
      },
      hurt: { "body.x": -18, body: -9, tail1: -16, claw: 26, clawFar: 22 },
      dead: { "body.y": 36, body: 4, tail1: -36, tail2: -20, tail3: 30, claw: 40, clawFar: 30 },
      breath: bob(3, [
        { control: "tail1", size: 3, beats: 1, delay: 0.2 },
        { control: "tail3", size: 5, beats: 1, delay: 0.3 },
        { control: "weapon", size: -8, beats: 1, delay: 0.28 },
        { control: "claw", size: 5, beats: 1, delay: 0.1 },
        { control: "clawFar", size: 5, beats: 1, delay: 0.35 },
      ]),
    },
    top: 290,
    bodyPoint: { parent: "body", x: 10, y: -10 },
    headPoint: { parent: "body", x: 90, y: -30 },
    shadow: 1.2,
    size: [270, 330],
  },
  alien_robotSpider: {
    look: spider,
    skins: { infected: infectedLook(spider) },
    bones: { body: { x: 0, y: -116 }, weapon: { parent: "body", x: 2, y: -78 } },
    legs: sideLegs(
      [
        [-40, -112],
        [34, 96],
        [-6, -26],
      ],
      74,
      92,
    ),
    legParts: STRUT,
    parts: [
      { slot: "ch_weapon_slot_main", bone: "ch_weapon_main" },
      beside("hull", SPIDER_HULL, "body"),
    ],
    nearLegsAfter: 2,
    armed: 0.95,
    poses: {
      back: { "body.x": -15, "body.y": 8, body: -7, weapon: -6 },
      strike: { "body.x": 26, "body.y": 12, body: 8, weapon: -2 },
      hurt: { "body.x": -20, body: -14, weapon: 10 },
      dead: {
        "body.y": 76,
        body: 14,
        weapon: 24,
        "leg0.x": -26,
        "leg1.x": 30,
        "leg_far0.x": -24,
        "leg_far1.x": 30,
      },
      breath: bob(5, [
        { control: "body", size: 1.6, beats: 1, delay: 0.25 },
        { control: "weapon", size: -2, beats: 1, delay: 0.3 },
      ]),
    },
    top: 270,
    bodyPoint: { parent: "body", x: 4, y: -10 },
    headPoint: { parent: "body", x: 20, y: -50 },
    shadow: 1.25,
    size: [270, 330],
  },
  cx_crab: {
    look: lookOf({ main: "#d8503a", second: "#f8c890", trim: "#8a2430", glow: "#eaff5a" }),
    facesLeft: true,
    bones: {
      body: { x: 0, y: -84 },
      clawFar: { parent: "body", x: 98, y: -12, angle: -34 },
      claw: { parent: "body", x: 70, y: 26, angle: -4 },
      wp_attach_muzzle: { parent: "body", x: 100, y: 10 },
    },
    legs: sideLegs(
      [
        [-66, -132],
        [-26, -62],
        [26, 34],
      ],
      56,
      64,
    ),
    legParts: SHELL_LEG,
    legScale: [1.05, 0.92],
    parts: [
      beside("claw", GREAT_CLAW, "clawFar", true),
      beside("crab", CRAB_BODY, "body"),
      beside("claw", GREAT_CLAW, "claw"),
    ],
    nearLegsAfter: 1,
    poses: {
      back: { "body.x": -20, claw: 34, clawFar: 30, body: -5 },
      strike: { "body.x": 34, "body.y": 6, claw: -34, clawFar: -30, body: 6 },
      hurt: { "body.x": -18, body: -9, claw: 26, clawFar: 30 },
      dead: { "body.y": 40, body: 6, claw: 46, clawFar: 50 },
      breath: bob(4, [
        { control: "claw", size: 7, beats: 1, delay: 0.2 },
        { control: "clawFar", size: 6, beats: 1, delay: 0.4 },
      ]),
    },
    top: 220,
    bodyPoint: { parent: "body", x: 0, y: -10 },
    headPoint: { parent: "body", x: 40, y: -60 },
    shadow: 1.45,
    size: [300, 280],
  },
  poloz_rat: {
    look: lookOf({
      main: "#6a5a4c",
      skin: "#8a7464",
      second: "#e8a8a0",
      glow: "#ff5a3a",
      bone: "#f0e4c8",
      leather: "#4c3c30",
    }),
    bones: {
      body: { x: 0, y: -84 },
      tail: { parent: "body", x: -86, y: 8 },
      head: { parent: "body", x: 62, y: -14 },
    },
    legs: pawLegs,
    legParts: PAW_LEG,
    parts: [
      beside("tail", RAT_TAIL, "tail"),
      {
        slot: "head_back",
        bone: "head",
        // The head is drawn as two parts on one bone, with the body listed between them: this half
        // goes behind the body, the other in front. Both turn together, since they follow the same
        // bone.
        draw: (ink, look) => houndHead(ink, look, { rat: true }).back,
      },
      beside("rat", RAT_BODY, "body"),
      {
        slot: "head",
        bone: "head",
        // Calls houndHead again and takes the other half. The options must equal those of
        // "head_back", or the two halves would belong to different heads.
        draw: (ink, look) => houndHead(ink, look, { rat: true }).front,
      },
    ],
    nearLegsAfter: 2,
    poses: {
      back: { "body.x": -24, "body.y": 14, body: -6, head: 12 },
      strike: {
        "body.x": 46,
        "body.y": -10,
        body: -10,
        head: 6,
        tail: 14,
        "fore.x": 40,
        "fore_far.x": 44,
        "fore.y": -20,
        "fore_far.y": -26,
      },
      hurt: { "body.x": -20, body: -8, head: -22 },
      dead: fallenBeast(44),
      breath: bob(3, [
        { control: "head", size: 3, beats: 2, delay: 0.2 },
        { control: "tail", size: 9, beats: 1, delay: 0.1 },
      ]),
      idleSeconds: 1.2,
    },
    top: 230,
    bodyPoint: { parent: "body", x: 10, y: -10 },
    headPoint: { parent: "head", x: 20, y: -60 },
    shadow: 1.05,
    size: [270, 290],
  },
  animal_dog: {
    look: lookOf({
      main: "#2f5c6c",
      skin: "#4c4650",
      second: "#a8806a",
      glow: "#ffb03a",
      bone: "#f0e4c8",
      leather: "#5c2c30",
      metal: "#c0c4cc",
    }),
    bones: {
      body: { x: 0, y: -90 },
      tail: { parent: "body", x: -88, y: -14 },
      head: { parent: "body", x: 70, y: -26 },
    },
    legs: pawLegs.map((leg) => ({ ...leg, upper: 46, lower: 44 })),
    legParts: PAW_LEG,
    legScale: [0.96, 1.09],
    parts: [
      beside("tail", HOUND_TAIL, "tail"),
      {
        slot: "head_back",
        bone: "head",
        // The same split as for the rat, with the mask option in place of the rat's. It reads its
        // colours from the look it is given, so it needs none here.
        draw: (ink, look) => houndHead(ink, look, { mask: true }).back,
      },
      beside("hound", HOUND_BODY, "body"),
      {
        slot: "head",
        bone: "head",
        // Comes after the body so that the face lies over the chest and neck; the mask has to be
        // asked for here as well as in the back half.
        draw: (ink, look) => houndHead(ink, look, { mask: true }).front,
      },
    ],
    nearLegsAfter: 2,
    poses: {
      back: { "body.x": -26, "body.y": 16, body: -5, head: 10 },
      strike: {
        "body.x": 54,
        "body.y": -16,
        body: -12,
        head: 8,
        tail: 16,
        "fore.x": 46,
        "fore_far.x": 50,
        "fore.y": -26,
        "fore_far.y": -32,
      },
      hurt: { "body.x": -20, body: -8, head: -22 },
      dead: fallenBeast(50),
      breath: bob(3, [
        { control: "head", size: 2.5, beats: 1, delay: 0.2 },
        { control: "tail", size: 13, beats: 2 },
      ]),
      idleSeconds: 1.4,
    },
    top: 250,
    bodyPoint: { parent: "body", x: 10, y: -10 },
    headPoint: { parent: "head", x: 20, y: -60 },
    shadow: 1.15,
    size: [280, 300],
  },
  df_turret: {
    look: lookOf({ main: "#7c8a5c", metal: "#8c949c", trim: "#e8c03a", glow: "#ff4a3a" }),
    bones: {
      body: { x: 0, y: 0 },
      head: { parent: "body", x: 0, y: -100 },
      wp_attach_muzzle: { parent: "head", x: 142, y: -32 },
    },
    parts: [beside("tripod", TRIPOD, "body"), beside("gun", GUN_HEAD, "head")],
    poses: {
      back: { "head.x": -16, head: -5 },
      strike: { "head.x": 7, head: 2 },
      hurt: { body: -6, head: -12 },
      dead: { "head.y": 22, head: 38, "head.x": 16, body: 4 },
      breath: [{ control: "head", size: 3, beats: 1 }],
      idleSeconds: 2.4,
    },
    top: 214,
    bodyPoint: { parent: "body", x: 0, y: -90 },
    headPoint: { parent: "head", x: 10, y: -60 },
    shadow: 1,
    size: [240, 260],
  },
  df_ufodrone: {
    look: lookOf({ main: "#5c6a78", metal: "#a0a8b4", trim: "#e8a83a", glow: "#5affb0" }),
    bones: { body: { x: 0, y: -170 }, wp_attach_muzzle: { parent: "body", x: 72, y: 52 } },
    parts: [beside("saucer", SAUCER, "body")],
    poses: {
      back: { "body.x": -18, "body.y": -6, body: -9 },
      strike: { "body.x": 22, "body.y": 8, body: 10 },
      hurt: { "body.x": -16, body: -20 },
      dead: { "body.y": 132, body: 26, "body.x": 20 },
      breath: [
        { control: "body.y", size: 10, beats: 1 },
        { control: "body", size: 3, beats: 1, delay: 0.25 },
      ],
      idleSeconds: 1.8,
    },
    top: 276,
    bodyPoint: { parent: "body", x: 0, y: 0 },
    headPoint: { parent: "body", x: 0, y: -60 },
    shadow: 0.85,
    size: [260, 310],
  },
  alien_robotTurret: {
    look: lookOf({ main: "#d8dde8", metal: "#6a7490", trim: "#a07af0", glow: "#b05aff" }),
    facesLeft: true,
    bones: {
      body: { x: 0, y: 0 },
      head: { parent: "body", x: 0, y: -150 },
      wp_attach_muzzle: { parent: "head", x: 142, y: -32 },
    },
    parts: [beside("column", COLUMN, "body"), beside("gun", GUN_HEAD, "head")],
    clips: hatchClips(290),
    poses: {
      back: { "head.x": -16, head: -5 },
      strike: { "head.x": 7, head: 2 },
      hurt: { body: -3, head: -13 },
      dead: { "body.y": 290, head: 30 },
      breath: [
        { control: "head", size: 4, beats: 1 },
        { control: "head.y", size: 2, beats: 1, delay: 0.2 },
      ],
      idleSeconds: 2,
    },
    top: 262,
    bodyPoint: { parent: "body", x: 0, y: -120 },
    headPoint: { parent: "head", x: 10, y: -60 },
    shadow: 0.9,
    size: [240, 310],
  },
  alien_robotEnergyCell: {
    look: lookOf({ main: "#d8dde8", metal: "#6a7490", trim: "#a07af0", glow: "#5af0ff" }),
    facesLeft: true,
    bones: { body: { x: 0, y: 0 }, wp_attach_muzzle: { parent: "body", x: 0, y: -110 } },
    parts: [beside("cell", ENERGY_CELL, "body")],
    clips: hatchClips(290),
    poses: {
      back: { "body.sx": 0.07, "body.sy": -0.06 },
      strike: { "body.sx": -0.05, "body.sy": 0.08 },
      hurt: { body: 7, "body.sy": -0.05 },
      dead: { "body.y": 290, body: 6 },
      breath: [
        { control: "body.sx", size: 0.016, beats: 1 },
        { control: "body.sy", size: 0.016, beats: 1, delay: 0.5 },
      ],
      idleSeconds: 1.4,
    },
    top: 250,
    bodyPoint: { parent: "body", x: 0, y: -110 },
    headPoint: { parent: "body", x: 0, y: -190 },
    shadow: 0.9,
    size: [220, 300],
  },
} satisfies Record<string, CreatureSpec>;

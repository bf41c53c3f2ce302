// Puts a two-legged figure together from a table of choices: parts, proportions, colours, way of fighting.

import type { Hex } from "../art/colour";
import type { Ink } from "../art/ink";
import { FOREARMS, HANDS, SHOULDERS, UPPER_ARMS } from "./kit/arms";
import { BACKS, TAILS } from "./kit/backs";
import type { Drawing, HeadDrawing } from "./kit/drawing";
import { shotFlash, spellFlash } from "./kit/flashes";
import { HIPS } from "./kit/hips";
import { HEAD_CRYSTALS, TORSO_CRYSTALS } from "./kit/infection";
import { FEET, SHINS, THIGHS } from "./kit/legs";
import type { Look } from "./kit/look";
import { OFF_HANDS } from "./kit/off_hands";
import { TORSOS } from "./kit/torsos";
import { WEAPONS } from "./kit/weapons";
import type { Clip, Drag, Wave } from "./rig/clip";
import { type Bone, type Controls, FAR_TINT, type Figure, type Part } from "./rig/figure";
import { type Build, humanoidRig, KNIGHT_BUILD, type StanceId } from "./rig/humanoid";
import { death, HUMANOID_DRAGS, hit, idle } from "./rig/humanoid_clips";

export type HeadMaker = (ink: Ink, look: Look) => HeadDrawing;

export interface HumanoidSpec {
  look: Look;
  /** Further colourings by skin. */
  skins?: Record<string, Look>;
  build?: Partial<Build>;
  stance: StanceId;
  /** Controls at rest where the stance does not fit. */
  rest?: Controls;
  head: HeadMaker;
  torso: keyof typeof TORSOS;
  hips: keyof typeof HIPS;
  /** "none" for bodies that end in a robe of tentacles or a tail. */
  thigh: keyof typeof THIGHS | "none";
  shin?: keyof typeof SHINS;
  foot?: keyof typeof FEET;
  upperArm: keyof typeof UPPER_ARMS;
  forearm: keyof typeof FOREARMS;
  hand: keyof typeof HANDS;
  shoulder: keyof typeof SHOULDERS;
  /** Shoulder armour on both sides. */
  bothShoulders?: boolean;
  back?: keyof typeof BACKS;
  tail?: keyof typeof TAILS;
  weapon?: keyof typeof WEAPONS;
  offHand?: keyof typeof OFF_HANDS;
  /** What the far hand holds floats before the body. */
  offHandInFront?: boolean;
  /** Distance from the grip to the mouth of the barrel; the far hand, when nothing is held. */
  muzzle?: number | "farHand";
  /** The far hand holds the weapon this far from the grip. */
  secondGrip?: number;
  hover?: number;
  /** The weapon is a model of its own, hung on by the game; factor on its size. */
  armed?: number;
  /** The far hand carries a second one. */
  secondWeapon?: boolean;
  /** Attack and ability, and any further clips. */
  fighting(rest: Controls): Record<"attack" | "ability", Clip> & Record<string, Clip>;
  idleSeconds?: number;
  /** Further movement at rest: beating wings. */
  idleWaves?: readonly Wave[];
  /** Colour of the light that the blade leaves in the air. */
  trail?: Hex;
  /** Colour of the light at the muzzle, for those whose shots the game does not draw. */
  shotLight?: Hex;
  /** The same for spells from the far hand. */
  spellLight?: Hex;
  /** Additional bones and parts, drawn in front. */
  bones?: Record<string, Bone>;
  parts?: readonly Part[];
  /** Size of the shadow on the ground; 1 for a grown man. */
  shadow?: number;
  /** Space for the game, when not the usual 222 x 444. */
  size?: readonly [width: number, height: number];
}

/** A figure with its resting pose, ready to be written to files or drawn as a picture. */
export interface PosedFigure extends Figure {
  rest: Controls;
  drags: readonly Drag[];
}

export function humanoid(spec: HumanoidSpec): PosedFigure {
  const build: Build = { ...KNIGHT_BUILD, ...spec.build };
  const { bones, rest, solve } = humanoidRig({
    build,
    stance: spec.stance,
    secondGrip: spec.secondGrip,
    hover: spec.hover,
    rest: spec.rest,
  });
  return {
    bones: { ...bones, ...attachBones(spec, build, bones), ...spec.bones },
    parts: partsOf(spec, build),
    looks: { default: spec.look, ...spec.skins },
    clips: {
      idle: idle(rest, spec.idleSeconds, spec.idleWaves),
      hit: hit(rest),
      death: death(rest),
      ...spec.fighting(rest),
    },
    width: spec.size?.[0] ?? 222,
    height: spec.size?.[1] ?? 444,
    solve,
    rest,
    drags: HUMANOID_DRAGS,
  };
}

/** The points to which the game attaches shadow, health bar, shots and effects. */
function attachBones(
  spec: HumanoidSpec,
  build: Build,
  bones: Record<string, Bone>,
): Record<string, Bone> {
  const shadow = spec.shadow ?? 0.5 + 0.5 * build.bulk;
  const top = bones.hips!.y + build.neck - 122 * build.head;
  const attached: Record<string, Bone> = {
    ch_attach_shadow: { parent: "ground", x: 0, y: 0, scaleX: shadow, scaleY: shadow },
    ch_attach_statusbar: { parent: "ground", x: 0, y: top - 12 },
    ch_attach_body: { parent: "torso", x: 4, y: build.neck * 0.5 },
    ch_attach_head: { parent: "head", x: 6, y: -56 * build.head },
  };
  if (spec.muzzle === "farHand") {
    attached.wp_attach_muzzle = { parent: "handFar", x: 4, y: 26 };
  } else if (spec.armed === undefined) {
    // The tip of whatever is held; weapon models bring their own.
    const reach = (spec.muzzle ?? (spec.weapon ? 170 : 0)) * build.weapon;
    attached.wp_attach_muzzle = { parent: "weapon", x: 0, y: -reach };
  }
  // Out of the palm, along the arm.
  if (spec.spellLight) attached.spell = { parent: "handFar", x: 4, y: 34, angle: 180 };
  if (spec.armed !== undefined) {
    attached.ch_weapon_main = {
      parent: "weapon",
      x: 0,
      y: 0,
      angle: -90,
      scaleX: spec.armed,
      scaleY: spec.armed,
    };
  }
  return attached;
}

/** From back to front. */
function partsOf(spec: HumanoidSpec, build: Build): Part[] {
  const parts: Part[] = [];
  const add = (
    slot: string,
    bone: string,
    draw: Drawing | undefined,
    sx: number,
    sy = sx,
    more: Partial<Part> = {},
  ) => {
    if (draw) parts.push({ slot, bone, draw, scale: [sx, sy], ...more });
  };
  const far = (picture: string): Partial<Part> => ({ picture, tint: FAR_TINT });
  const { bulk, limb, arm, leg, head, hand, foot, pauldron } = build;
  const thigh = spec.thigh === "none" ? undefined : THIGHS[spec.thigh];
  const shin = thigh && SHINS[spec.shin ?? "boot"];
  const sole = thigh && FEET[spec.foot ?? "boot"];
  const offHand = () => add("off_hand", "offHand", spec.offHand && OFF_HANDS[spec.offHand], 1);

  add("back", "back", spec.back && BACKS[spec.back], 1);
  add("tail", "tail", spec.tail && TAILS[spec.tail], 1);
  add("head_back", "head", (ink, look) => spec.head(ink, look).back, head);
  add("arm_far", "armFar", UPPER_ARMS[spec.upperArm], limb, arm, far("arm"));
  add("forearm_far", "foreFar", FOREARMS[spec.forearm], limb, arm, far("forearm"));
  add("hand_far", "handFar", HANDS[spec.hand], hand, hand, far("hand"));
  if (spec.secondWeapon) {
    parts.push({ slot: "ch_weapon_slot_additional", bone: "ch_weapon_additional" });
  }
  if (spec.bothShoulders)
    add(
      "shoulder_far",
      "shoulderFar",
      SHOULDERS[spec.shoulder],
      pauldron,
      pauldron,
      far("shoulder"),
    );
  add("thigh_far", "thighFar", thigh, limb, leg, far("thigh"));
  add("foot_far", "footFar", sole, foot, foot, far("foot"));
  add("shin_far", "shinFar", shin, limb, leg, far("shin"));
  if (!spec.offHandInFront) offHand();
  add("thigh", "thighNear", thigh, limb, leg);
  add("foot", "footNear", sole, foot);
  add("shin", "shinNear", shin, limb, leg);
  const hips = () => add("hips", "skirt", HIPS[spec.hips], bulk, Math.min(1, leg));
  if (spec.hips !== "loin") hips();
  add("torso", "torso", TORSOS[spec.torso], bulk, build.neck / KNIGHT_BUILD.neck);
  if (spec.hips === "loin") hips();
  add("head", "head", (ink, look) => spec.head(ink, look).front, head);
  if (Object.values(spec.skins ?? {}).some((look) => look.infection)) {
    add("crystals", "torso", TORSO_CRYSTALS, bulk, build.neck / KNIGHT_BUILD.neck);
    add("head_crystals", "head", HEAD_CRYSTALS, head);
  }
  if (spec.armed !== undefined) parts.push({ slot: "ch_weapon_slot_main", bone: "ch_weapon_main" });
  add("weapon", "weapon", spec.weapon && WEAPONS[spec.weapon], build.weapon);
  add("arm", "armNear", UPPER_ARMS[spec.upperArm], limb, arm);
  add("forearm", "foreNear", FOREARMS[spec.forearm], limb, arm);
  add("hand", "handNear", HANDS[spec.hand], hand);
  add("shoulder", "shoulderNear", SHOULDERS[spec.shoulder], pauldron);
  if (spec.offHandInFront) offHand();
  if (spec.trail) {
    const size = (0.55 + 0.45 * build.bulk) * build.weapon;
    parts.push({
      slot: "trail",
      bone: "ground",
      draw: bladeTrail(spec.trail),
      scale: [size, size],
      sharpness: 0.5,
      hidden: true,
    });
  }
  const flash = (slot: string, bone: string, draw: Drawing) =>
    parts.push({ slot, bone, draw, scale: [1, 1], sharpness: 0.6, hidden: true });
  if (spec.shotLight) flash("shot_light", "wp_attach_muzzle", shotFlash(spec.shotLight));
  if (spec.spellLight) flash("spell_light", "spell", spellFlash(spec.spellLight));
  return [...parts, ...(spec.parts ?? [])];
}

function bladeTrail(colour: Hex): Drawing {
  return (ink) => {
    const gradient = ink.define(
      `trail ${colour}`,
      (id) =>
        `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${colour}" stop-opacity="0"/><stop offset=".5" stop-color="${colour}" stop-opacity=".75"/><stop offset="1" stop-color="#ffffff"/></linearGradient>`,
    );
    return ink.fill(
      "M-50 -336 C110 -392 282 -270 266 -66 C232 -204 110 -300 -50 -336Z",
      `url(#${gradient})`,
    );
  };
}

// Servants of the dark god: minions of smoke in four colours, and the chosen in black and gold.

import type { HumanoidSpec } from "../humanoid_figure";
import { humanHead } from "../kit/human_head";
import { ARMOURED } from "../kit/limbs";
import { type Look, lookOf } from "../kit/look";
import { shadowHead } from "../kit/monster_heads";
import { armed } from "./armed";

/**
 * Builds the palettes and body records of one group of enemies. shadow() spreads two colours over
 * a whole look, the looks go into the records of DARK_ONES, and humanoid() turns such a record
 * into bones, parts and clips when enemyFigure() asks for its name. The main colour also serves as
 * skin and cape, the glow also as second, trim and gem, so changing one argument recolours all of
 * these together.
 */
const shadow = (main: string, glow: string): Look =>
  lookOf({
    main,
    skin: main,
    second: glow,
    metal: "#5c5870",
    trim: glow,
    leather: "#2c2438",
    glow,
    bone: "#c8c0d8",
    under: "#2c2840",
    cape: main,
    gem: glow,
  });

/** Brighter than the dusky places in which they fight. */
const MINION_SKINS = {
  blue: shadow("#2f8ad8", "#b0f0ff"),
  red: shadow("#d0402f", "#ffd04a"),
  green: shadow("#2f9a54", "#c8ff6a"),
  purple: shadow("#dcb4f0", "#ffe85a"),
};
/**
 * The default look of the three minions; the named skins stand beside it in the figure's looks.
 */
const ash = shadow("#c8dce0", "#2ae0b8");

/**
 * Where a record names no shadow or size, humanoid() works them out: minion_medium gets a shadow
 * of 0.5 + 0.5 * 0.96 = 0.98 and the usual 222 x 444.
 */
export const DARK_ONES = {
  minion_small: {
    look: ash,
    skins: { blue: MINION_SKINS.blue, red: MINION_SKINS.red, purple: MINION_SKINS.purple },
    build: { bulk: 0.74, limb: 0.72, hand: 0.9, head: 0.98, arm: 0.96 },
    stance: "armed",
    armed: 0.86,
    hover: 14,
    head: shadowHead,
    torso: "bare",
    hips: "smoke",
    thigh: "none",
    upperArm: "skin",
    forearm: "skin",
    hand: "claw",
    shoulder: "none",
    fighting: armed,
    idleSeconds: 1.3,
    shadow: 0.75,
    size: [200, 380],
  },
  minion_medium: {
    look: ash,
    skins: { red: MINION_SKINS.red, green: MINION_SKINS.green },
    build: { bulk: 0.96, limb: 0.96, leg: 0.9, head: 1 },
    stance: "armed",
    armed: 0.98,
    // A head maker receives just ink and look, so the choice of gear is bound here.
    head: (ink, look) => shadowHead(ink, look, { gear: "horns" }),
    torso: "bare",
    hips: "loin",
    thigh: "skin",
    shin: "skin",
    foot: "claw",
    upperArm: "skin",
    forearm: "plate",
    hand: "claw",
    shoulder: "spike",
    tail: "imp",
    fighting: armed,
  },
  minion_heavy: {
    look: ash,
    skins: { blue: MINION_SKINS.blue, red: MINION_SKINS.red },
    build: { bulk: 1.24, limb: 1.2, hand: 1.2, arm: 1.12, leg: 0.92, pauldron: 1.16, head: 0.98 },
    stance: "armed",
    armed: 1.14,
    // Called twice by partsOf(), for the part behind the body and for the one before it.
    head: (ink, look) => shadowHead(ink, look, { gear: "crown" }),
    torso: "plate",
    hips: "tabard",
    thigh: "skin",
    shin: "plate",
    foot: "claw",
    upperArm: "skin",
    forearm: "plate",
    hand: "claw",
    shoulder: "crystal",
    bothShoulders: true,
    back: "cape",
    fighting: armed,
    idleSeconds: 2,
    shadow: 1.25,
    size: [260, 470],
  },
  chosen: {
    look: lookOf({
      main: "#2c2838",
      second: "#f0d890",
      metal: "#4c4a60",
      trim: "#f0b83a",
      leather: "#28222c",
      glow: "#fff0a0",
      gem: "#fff0a0",
      under: "#28242f",
      cape: "#e8e0f4",
    }),
    build: { bulk: 1.12, limb: 1.08, leg: 1.08, pauldron: 1.12, arm: 1.04 },
    stance: "armed",
    secondGrip: 60,
    armed: 1.12,
    // ARMOURED, spread below, supplies the limb choices; a key written after it wins.
    head: (ink, look) => humanHead(ink, look, { gear: "visor" }),
    torso: "plate",
    hips: "tabard",
    ...ARMOURED,
    shoulder: "spike",
    bothShoulders: true,
    back: "angel",
    fighting: armed,
    shadow: 1.15,
    size: [250, 490],
  },
} satisfies Record<string, HumanoidSpec>;

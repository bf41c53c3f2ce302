// Demons, and the two little ones called Fibbet: the guide and the mage.

import type { HumanoidSpec } from "../humanoid_figure";
import { infectedLook, lookOf } from "../kit/look";
import { demonHead, impHead } from "../kit/monster_heads";
import { aimClips, cast, invoke } from "../rig/humanoid_clips";
import { armed } from "./armed";

/**
 * Describes four demons as tables of choices for humanoid(). Three of them share one pattern: a
 * palette used both as default look and as base of the infected skin, and a weapon model hung on
 * by the game. The fourth carries a staff of its own and casts from the far hand. This set of bare
 * limbs is spread into the small and medium ones; `as const` keeps its values literal, without
 * which they would not fit the keys the record type allows.
 */
const FLESH = {
  thigh: "skin",
  shin: "skin",
  foot: "claw",
  upperArm: "skin",
  forearm: "skin",
  hand: "claw",
} as const;

/**
 * Used twice, as default look and as input of infectedLook(), so a change here reaches both.
 */
const small = lookOf({
  main: "#5a3a2e",
  metal: "#7a6a80",
  trim: "#d98a2a",
  skin: "#e0582f",
  leather: "#4a2a22",
  glow: "#ffe04a",
  bone: "#f0dcb0",
});
/**
 * Leaves second, cape, under and gem to lookOf().
 */
const medium = lookOf({
  main: "#4b2a5e",
  metal: "#6b5a80",
  trim: "#d98a2a",
  skin: "#d8362f",
  leather: "#4a2a22",
  glow: "#ffd23a",
  bone: "#e9d8b4",
});
/**
 * Names cape, under and gem as well; this is the daemon with a cape on its back.
 */
const heavy = lookOf({
  main: "#6a1c2c",
  metal: "#4c4a62",
  trim: "#e0a03a",
  skin: "#a8283a",
  leather: "#3a2030",
  glow: "#ffb02a",
  bone: "#5c4a50",
  cape: "#4a1430",
  under: "#3c2438",
  gem: "#ffb02a",
});
/** Cold colours against the red of his hall. */
const mage = lookOf({
  main: "#e8e4f0",
  second: "#ffb8c8",
  metal: "#e0b050",
  trim: "#f0b03a",
  skin: "#4aa8e8",
  leather: "#3c2448",
  glow: "#ffd23a",
  bone: "#f0e0c0",
  cape: "#2456b0",
});

/**
 * The keys are the model names that enemyFigure() looks up, so renaming one breaks the lookup.
 */
export const DEMONS = {
  daemon_small: {
    look: small,
    skins: { infected: infectedLook(small) },
    build: {
      bulk: 0.76,
      leg: 0.62,
      arm: 0.88,
      limb: 0.76,
      head: 1.02,
      hand: 0.88,
      pauldron: 0.72,
      stance: 1.2,
    },
    stance: "armed",
    secondGrip: 50,
    armed: 0.86,
    // Horns are bound here because partsOf() passes just ink and look.
    head: (ink, look) => demonHead(ink, look, { horns: "small" }),
    torso: "bare",
    hips: "loin",
    ...FLESH,
    shoulder: "leather",
    tail: "imp",
    // The clips of aimClips() come second, so they replace any of the same name from armed().
    fighting: (rest) => ({ ...armed(rest), ...aimClips(rest) }),
    idleSeconds: 1.3,
    shadow: 0.85,
    size: [200, 360],
  },
  daemon_medium: {
    look: medium,
    skins: { infected: infectedLook(medium) },
    build: { bulk: 0.9, leg: 0.8, limb: 0.9, arm: 0.94, head: 1.06, hand: 0.98, pauldron: 0.86 },
    stance: "armed",
    secondGrip: 56,
    armed: 0.95,
    head: demonHead,
    torso: "bare",
    hips: "loin",
    ...FLESH,
    shoulder: "spike",
    back: "wings",
    tail: "imp",
    fighting: armed,
  },
  daemon_heavy: {
    look: heavy,
    skins: { infected: infectedLook(heavy) },
    build: { bulk: 1.24, limb: 1.24, hand: 1.2, arm: 1.12, pauldron: 1.2, head: 0.94, leg: 0.96 },
    stance: "armed",
    secondGrip: 62,
    armed: 1.15,
    // Same head as the smaller two, told apart by the horns.
    head: (ink, look) => demonHead(ink, look, { horns: "ram" }),
    torso: "plate",
    hips: "tabard",
    thigh: "mail",
    shin: "plate",
    foot: "claw",
    upperArm: "skin",
    forearm: "plate",
    hand: "claw",
    shoulder: "spike",
    bothShoulders: true,
    back: "cape",
    tail: "imp",
    fighting: armed,
    idleSeconds: 1.9,
    shadow: 1.25,
    size: [260, 470],
  },
  /** Calls himself Fibbet too: a mage, crowned and bad-tempered. */
  daemon_bossFibbet: {
    look: mage,
    build: {
      bulk: 0.82,
      leg: 0.6,
      limb: 0.76,
      arm: 0.94,
      head: 1.3,
      hand: 0.9,
      pauldron: 0.84,
      shoulders: 0.9,
    },
    stance: "caster",
    hover: 34,
    // Runs once for the back and once for the front of the head, so it must give the same result
    // each time.
    head: (ink, look) => {
      const head = impHead(ink, look);
      // Drawn in the head's own units and scaled with it: the middle tip at -164 ends up 164 *
      // 1.3, about 213, above the pivot.
      const crown = ink.shape(
        "-30 -108!, -42 -152!, -18 -130!, 0 -164!, 16 -132!, 42 -156!, 44 -108!, 6 -98",
        look.trim,
        { material: "gold", shadow: 5 },
      );
      // Joined after the front, so the crown is painted over it.
      return { back: head.back, front: head.front + crown };
    },
    torso: "robe",
    hips: "smoke",
    thigh: "none",
    upperArm: "skin",
    forearm: "bell",
    hand: "claw",
    shoulder: "spike",
    back: "wings",
    weapon: "staff",
    offHand: "fireball",
    offHandInFront: true,
    muzzle: "farHand",
    // Both keys are required by HumanoidSpec; each clip starts from the rig's resting pose.
    fighting: (rest) => ({ attack: cast(rest), ability: invoke(rest) }),
    shadow: 0.95,
    size: [240, 470],
  },
} satisfies Record<string, HumanoidSpec>;

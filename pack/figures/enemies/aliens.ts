// The cold stars: machines with lamps for eyes, and the peoples who build them.

import { darker, mix } from "../../art/colour";
import type { HumanoidSpec } from "../humanoid_figure";
import { greyHead, insectHead, scholarHead, toadHead } from "../kit/beast_heads";
import type { Drawing } from "../kit/drawing";
import { MECHANICAL } from "../kit/limbs";
import { infectedLook, lookOf } from "../kit/look";
import { droneHead, robotHead } from "../kit/monster_heads";
import type { Clip } from "../rig/clip";
import type { Controls } from "../rig/figure";
import { death, pistolShot, punch } from "../rig/humanoid_clips";
import { armed } from "./armed";

/**
 * Used twice, as the default look and as the source of the infected skin, so a colour changed here
 * reaches both. The same holds for the next four looks.
 */
const medium = lookOf({
  main: "#d8dde8",
  second: "#7a5ad0",
  metal: "#6a7490",
  trim: "#a07af0",
  glow: "#b05aff",
  leather: "#444450",
});
/**
 * Shares only the leather with the medium machine, so the two are told apart by colour as well as
 * by build.
 */
const heavy = lookOf({
  main: "#4a6ab0",
  second: "#d0d8ec",
  metal: "#8b98ab",
  trim: "#ffd04a",
  glow: "#3fe6ff",
  leather: "#444450",
});
/**
 * `second`, `glow` and `main` also colour the cocoon, which takes them from the look it is drawn
 * with. A change for the wings or the body therefore shows on the silk too.
 */
const fly = lookOf({
  main: "#6a3a8a",
  second: "#c8f0ff",
  skin: "#4c5a8c",
  metal: "#8a94b0",
  trim: "#d8a83a",
  glow: "#ff5a4a",
  bone: "#e8dcc0",
  leather: "#3c3450",
});
/**
 * The only look here that sets `under`.
 */
const hamat = lookOf({
  main: "#a8623a",
  second: "#e8d8a0",
  skin: "#3f9aa8",
  metal: "#9aa4b0",
  trim: "#e8b04a",
  glow: "#ffe04a",
  bone: "#f0e4c8",
  leather: "#5c4030",
  under: "#3a5560",
});
/**
 * Sets `cape` because the figure wears one on its back; the scholar does so for the same reason.
 */
const veylan = lookOf({
  main: "#3a3f7c",
  second: "#a8d8f0",
  skin: "#b8c0d8",
  metal: "#9aa8c8",
  trim: "#8af0e0",
  glow: "#7affe8",
  leather: "#3c3c5c",
  cape: "#2c3068",
});
/**
 * Has no infected skin made from it, unlike the five looks above.
 */
const scholar = lookOf({
  main: "#4a1f4c",
  second: "#c8a0e8",
  metal: "#9aa4bc",
  trim: "#e8c04a",
  skin: "#7fae8a",
  leather: "#3c3448",
  glow: "#ff6a8a",
  gem: "#ff5a7a",
  cape: "#3c1438",
});

/** Shell of silk in which a wounded flyer heals; it hides the whole body. */
const COCOON: Drawing = (ink, { second, glow, main }) =>
  ink.glow(0, -220, 150, glow, 0.35) +
  ink.shape(
    "-26 -408, 30 -412, 74 -350, 98 -250, 90 -150, 56 -70, 10 -36, -40 -56, -84 -130, -100 -236, -78 -340",
    mix(second, "#f4ead0", 0.6),
    {
      material: "steel",
      shadow: 16,
      details:
        [-360, -316, -270, -224, -178, -132, -88]
          .map((y, i) =>
            ink.line(
              `-110 ${y + 20}, -30 ${y - 8 + i * 3}, 40 ${y + 14}, 110 ${y - 18}`,
              darker(main, 0.1),
              4,
              0.55,
            ),
          )
          .join("") +
        ink.line("-50 -390, -20 -250, -60 -80", "#ffffff", 5, 0.6) +
        ink.line("40 -400, 60 -240, 20 -60", "#ffffff", 4, 0.5) +
        ink.glow(6, -240, 60, glow, 0.6),
    },
  );

/**
 * Builds the three clips of the healing flyer. They rely on a part in the slot "cocoon", which the
 * figure declares as hidden, so it is their fades that bring the shell into sight. The return type
 * names all three clips, and leaving one out does not compile.
 */
function cocoonClips(rest: Controls): Record<"cocoon" | "cocoon_hit" | "cocoon_death", Clip> {
  // The pose under the shell, with both forearms folded in. Idle and hit both start and end with
  // it, so the loop closes without a jump and a hit leads back into the idle pose.
  const curled = {
    armNear: 10,
    foreNear: -150,
    weapon: 4,
    armFar: -10,
    foreFar: -150,
    torso: 0,
    head: 6,
  };
  // A single key at time 0 holds for the whole clip: the shell fully there, the wings on the back
  // gone. The wings would otherwise stick out, as the silk covers the body only.
  const inside = { cocoon: [[0, 1]], back: [[0, 0]] } as const;
  // The ordinary death, made from the same resting pose. Its keys and duration are kept below, but
  // the `fades` written after the spread replace any it brings along as a whole; they are not
  // merged.
  const fall = death(rest);
  // In the idle clip both keys are equal and only the wave on `hipY` moves the figure, one beat in
  // 1.6 seconds. The hit throws it back by 12 within 0.1 seconds and takes three times as long to
  // return. In death the shell stays whole until 0.2 and is gone at 0.5, the moment at which the
  // wings are fully back.
  return {
    cocoon: {
      duration: 1.6,
      loop: true,
      keys: [
        [0, curled],
        [1.6, curled],
      ],
      waves: [{ control: "hipY", size: 5, beats: 1 }],
      fades: inside,
    },
    cocoon_hit: {
      duration: 0.4,
      keys: [
        [0, curled],
        [0.1, { ...curled, hipX: -12, lean: -7 }, "brake"],
        [0.4, curled],
      ],
      fades: inside,
    },
    cocoon_death: {
      ...fall,
      fades: {
        cocoon: [
          [0, 1],
          [0.2, 1],
          [0.5, 0],
        ],
        back: [
          [0, 0],
          [0.5, 1],
        ],
      },
    },
  };
}

/**
 * `satisfies` checks each entry against HumanoidSpec but keeps the exact names as keys. Within an
 * entry the order counts: what stands after `...MECHANICAL` wins over a field of the same name in
 * it. The number `armed` is a field of the figure, whereas `fighting: armed` hands over the
 * imported function that makes clips from the resting pose.
 */
export const ALIENS = {
  alien_robotMedium: {
    look: medium,
    skins: { infected: infectedLook(medium) },
    build: {
      bulk: 0.9,
      leg: 1.06,
      limb: 0.8,
      arm: 1.08,
      head: 0.86,
      neck: -112,
      shoulders: 1.3,
      hand: 0.74,
      foot: 0.88,
      pauldron: 0.78,
      wrist: 4,
      hips: 22,
    },
    stance: "armed",
    secondGrip: 58,
    armed: 1,
    head: droneHead,
    torso: "mech",
    ...MECHANICAL,
    bothShoulders: true,
    fighting: armed,
  },
  alien_robotHeavy: {
    look: heavy,
    skins: { infected: infectedLook(heavy) },
    build: {
      bulk: 1.2,
      leg: 0.9,
      limb: 1.12,
      arm: 1.12,
      head: 0.86,
      neck: -112,
      shoulders: 1.45,
      hand: 1.1,
      foot: 1.06,
      pauldron: 1.1,
      wrist: 6,
      hips: 26,
    },
    stance: "armed",
    secondGrip: 66,
    armed: 1.2,
    head: robotHead,
    torso: "mech",
    ...MECHANICAL,
    bothShoulders: true,
    back: "pack",
    fighting: armed,
    idleSeconds: 2,
    shadow: 1.5,
    size: [300, 460],
  },
  alien_fly: {
    look: fly,
    skins: { infected: infectedLook(fly) },
    build: { bulk: 0.8, limb: 0.66, hand: 0.8, head: 0.98, arm: 1 },
    stance: "armed",
    secondGrip: 54,
    armed: 0.92,
    hover: 40,
    head: insectHead,
    torso: "shell",
    hips: "abdomen",
    thigh: "none",
    upperArm: "skin",
    forearm: "skin",
    hand: "claw",
    shoulder: "shell",
    back: "insectWings",
    bones: { ch_attach_weapon_muzzle: { parent: "weapon", x: -10, y: -150 } },
    parts: [{ slot: "cocoon", bone: "ground", draw: COCOON, hidden: true }],
    // Adds the cocoon clips to the usual armed ones, both made from the same resting pose. The
    // cocoon clips come second and would win if a name occurred twice.
    fighting: (rest) => ({ ...armed(rest), ...cocoonClips(rest) }),
    idleSeconds: 1.2,
    idleWaves: [{ control: "back", size: 13, beats: 8 }],
    shadow: 0.85,
  },
  alien_hamat: {
    look: hamat,
    skins: { infected: infectedLook(hamat) },
    build: { bulk: 1.08, limb: 1.1, hand: 1.06, leg: 0.84, head: 1 },
    stance: "armed",
    secondGrip: 58,
    armed: 1,
    head: toadHead,
    torso: "shell",
    hips: "loin",
    thigh: "skin",
    shin: "plate",
    foot: "claw",
    upperArm: "skin",
    forearm: "plate",
    hand: "claw",
    shoulder: "shell",
    bothShoulders: true,
    fighting: armed,
    shadow: 1.15,
  },
  alien_veylan: {
    look: veylan,
    skins: { infected: infectedLook(veylan) },
    build: {
      bulk: 0.84,
      limb: 0.7,
      hand: 0.8,
      head: 0.96,
      leg: 1.1,
      arm: 1.1,
      shoulders: 0.9,
      pauldron: 0.9,
    },
    stance: "armed",
    secondGrip: 56,
    armed: 0.95,
    head: greyHead,
    torso: "robe",
    hips: "robe",
    thigh: "cloth",
    shin: "boot",
    foot: "boot",
    upperArm: "cloth",
    forearm: "bell",
    hand: "skin",
    shoulder: "crystal",
    back: "cape",
    fighting: armed,
  },
  alien_quorVesh: {
    look: scholar,
    build: { bulk: 1, limb: 0.88, hand: 0.94, leg: 1.14, arm: 1.1, head: 1.02 },
    stance: "lowPistol",
    head: scholarHead,
    torso: "robe",
    hips: "robe",
    thigh: "cloth",
    shin: "boot",
    foot: "boot",
    upperArm: "cloth",
    forearm: "cloth",
    hand: "skin",
    shoulder: "epaulette",
    bothShoulders: true,
    back: "cape",
    weapon: "rayPistol",
    muzzle: 108,
    // He carries a fixed weapon instead of taking the shared armed clips, so his attack and
    // ability are put together here. In `printing` the first and last keys are the same, which
    // closes the loop; the arms swing to the other pose at 0.6 and back, while `weapon` stays at
    // 40 throughout.
    fighting: (rest) => ({
      attack: pistolShot(rest),
      ability: punch(rest),
      /** Both hands weave while his machines take shape. */
      printing: {
        duration: 1.2,
        loop: true,
        keys: [
          [0, { torso: -4, armFar: -70, foreFar: -120, armNear: 20, foreNear: -70, weapon: 40 }],
          [0.6, { torso: 5, armFar: -92, foreFar: -86, armNear: -10, foreNear: -100, weapon: 40 }],
          [1.2, { torso: -4, armFar: -70, foreFar: -120, armNear: 20, foreNear: -70, weapon: 40 }],
        ],
      },
    }),
    shadow: 1.1,
    size: [230, 500],
  },
} satisfies Record<string, HumanoidSpec>;

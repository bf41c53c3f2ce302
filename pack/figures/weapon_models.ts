// Weapons as models of their own, which the game hangs into the hands of enemies. The grip is the origin.

import type { PosedFigure } from "./humanoid_figure";
import type { Drawing } from "./kit/drawing";
import { type Look, lookOf } from "./kit/look";
import { WEAPONS } from "./kit/weapons";
import type { Clip, Key } from "./rig/clip";
import { creatureSolver } from "./rig/creature";
import type { Bone, Part } from "./rig/figure";

interface WeaponSpec {
  draw: Drawing;
  look: Look;
  /** From the grip to the mouth or tip. */
  reach: number;
  /** Direction at rest, degrees above the line ahead; guns point ahead. */
  raised?: number;
  /** Swung instead of fired. */
  swings?: boolean;
  /** Bows towards the enemy. */
  nods?: boolean;
  muzzle?: string;
}

const iron = lookOf({
  main: "#8a3a2e",
  second: "#c8ccd4",
  metal: "#a0a8b4",
  trim: "#d8a03a",
  leather: "#5c4030",
  glow: "#ffb45a",
  blade: "#aab4c4",
});
const arcane = { ...iron, main: "#4a3a7c", glow: "#ff8a3a", leather: "#5a3a34" };
const gun = (draw: Drawing, reach: number, look = iron): WeaponSpec => ({ draw, look, reach });

/** Shot to pieces: darkened, split, smouldering. */
const broken =
  (draw: Drawing): Drawing =>
  (ink, look) =>
    draw(ink, look) +
    ink.line("-30 -40!, -8 -58!, -20 -74!, 10 -96!", "#170d2b", 6) +
    ink.line("-30 -40!, -8 -58!, -20 -74!, 10 -96!", "#ff9a3a", 2.4) +
    ink.glow(-8, -64, 34, "#ff8a2a", 0.8) +
    ink.shape("-16 -60, -26 -84, -12 -88, -10 -118!, 6 -92, 16 -104!, 14 -72, 4 -56", "#f2501c", {
      material: "flat",
      shadow: 0,
      lineWidth: 2.4,
      details: ink.fill("-8 -64, -14 -80, -4 -98!, 8 -80, 4 -64", "#ffc83a"),
    });

const wreck = { ...iron, main: "#3c3438", metal: "#5c5c68", trim: "#6a5040", glow: "#7a4a3a" };

const WEAPON_MODELS = {
  wp_rifle: gun(WEAPONS.rifle, 174),
  wp_heavyGun: gun(WEAPONS.minigun, 170),
  wp_pistol: gun(WEAPONS.pistol, 86),
  wp_teslaGun: gun(WEAPONS.teslaGun, 154, { ...iron, main: "#3a5a8c", glow: "#6ad0ff" }),
  wp_flamer: gun(WEAPONS.flamer, 168),
  wp_plasmaGun: gun(WEAPONS.plasmaGun, 170, { ...iron, main: "#4c6a3a", glow: "#7aff5a" }),
  wp_launcher: gun(WEAPONS.launcher, 164, { ...iron, main: "#5c6a44" }),
  wp_laserGun: gun(WEAPONS.laserGun, 156, { ...iron, glow: "#ff4a6a" }),
  wp_spear: {
    draw: WEAPONS.spear,
    look: { ...iron, blade: "#8a7aa0", glow: "#ffd23a" },
    reach: 220,
    raised: 8,
    swings: true,
  },
  wp_blade: { draw: WEAPONS.cleaver, look: iron, reach: 160, raised: 24, swings: true },
  wp_axe: { draw: WEAPONS.axe, look: iron, reach: 170, raised: 24, swings: true },
  wp_anchor: { draw: WEAPONS.anchor, look: iron, reach: 170, raised: 24, swings: true },
  wp_club: { draw: WEAPONS.club, look: iron, reach: 170, raised: 24, swings: true },
  wp_staff: { draw: WEAPONS.staff, look: arcane, reach: 200, raised: 116, nods: true },
  df_grausel_machineGun: { ...gun(WEAPONS.minigun, 170), muzzle: "wp_attach_muzzle_main" },
  df_grausel_heavyGun: {
    ...gun(WEAPONS.plasmaGun, 170, { ...iron, main: "#7a2f3a", glow: "#ff6a4a" }),
    muzzle: "wp_attach_muzzle_additional",
  },
  df_grausel_machineGun_dmg_m: {
    ...gun(broken(WEAPONS.minigun), 170, wreck),
    muzzle: "wp_attach_muzzle_main",
  },
  df_grausel_heavyGun_dmg_a: {
    ...gun(broken(WEAPONS.plasmaGun), 170, wreck),
    muzzle: "wp_attach_muzzle_additional",
  },
} satisfies Record<string, WeaponSpec>;

export const WEAPON_NAMES = Object.keys(WEAPON_MODELS) as (keyof typeof WEAPON_MODELS)[];

/** The body plays its own clip meanwhile: the weapon starts with the shot, the blow lands 0.3 s later. */
const SWING: readonly Key[] = [
  [0, {}],
  [0.14, { weapon: -46 }, "brake"],
  [0.19, { weapon: -50 }],
  [0.3, { weapon: 62 }, "accelerate"],
  [0.42, { weapon: 70 }, "brake"],
  [0.7, {}],
];

const NOD: readonly Key[] = [
  [0, {}],
  [0.1, { weapon: 44 }, "brake"],
  [0.3, { weapon: 38 }],
  [0.6, {}],
];

/** No two shots of a gun look the same. */
const KICKS: readonly (readonly [back: number, up: number])[] = [
  [15, 5],
  [15, 5],
  [19, 3],
  [12, 8],
  [16, 1],
];

function recoil([back, up]: readonly [number, number]): readonly Key[] {
  return [
    [0, {}],
    [0.04, { "weapon.x": -back, weapon: -up }, "brake"],
    [0.22, {}],
  ];
}

/** Shots of some abilities name a muzzle of their own: on weapons with a single one all are the same. */
const MUZZLES = ["wp_attach_muzzle", "wp_attach_muzzle_main", "wp_attach_muzzle_additional"];

export function weaponFigure(name: keyof typeof WEAPON_MODELS): PosedFigure {
  const spec: WeaponSpec = WEAPON_MODELS[name];
  const muzzle = { parent: "weapon", x: spec.swings ? 0 : -12, y: -spec.reach };
  const bones: Record<string, Bone> = {
    ground: { x: 0, y: 0 },
    weapon: { parent: "ground", x: 0, y: 0, angle: 90 - (spec.raised ?? 0) },
    ...Object.fromEntries((spec.muzzle ? [spec.muzzle] : MUZZLES).map((bone) => [bone, muzzle])),
  };
  const clip = (keys: readonly Key[]): Clip => ({ duration: keys[keys.length - 1]![0], keys });
  return {
    bones,
    parts: [{ slot: "weapon", bone: "weapon", draw: spec.draw } satisfies Part],
    looks: { default: spec.look },
    clips: Object.fromEntries(
      ["wp_attack", "wp_attack_1", "wp_attack_2", "wp_attack_3", "wp_attack_4"].map((id, i) => [
        id,
        clip(spec.swings ? SWING : spec.nods ? NOD : recoil(KICKS[i]!)),
      ]),
    ),
    width: 60,
    height: spec.reach,
    solve: creatureSolver(bones, "ground", []),
    rest: {},
    drags: [],
  };
}

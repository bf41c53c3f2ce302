// Icons of the abilities, of heroes and of mobs. A frame of gold is laid over them by the screens.
import { darker, type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import { type HeroName, heroFigure } from "../figures/heroes";
import { boneMatrices } from "../figures/rig/poser";
import { asImage, takeSnapshot } from "../figures/snapshot";
import type { Pen } from "../interface/pen";
import { type Picture, picturesOf, type Size } from "../interface/picture";

/** What an ability deals in decides the colours: its field and its sign. */
const KINDS = {
  blow: ["#b8482a", "#ffe9c4"],
  shot: ["#a86a1e", "#fff0c8"],
  fire: ["#c8321c", "#ffd04a"],
  lightning: ["#2464d8", "#d8f6ff"],
  magic: ["#7a35c8", "#f0d4ff"],
  curse: ["#8a2370", "#ffb8e4"],
  plasma: ["#1480a8", "#a8fff0"],
  poison: ["#4a7d1c", "#dcff7a"],
  blood: ["#a01c34", "#ff9a9a"],
  help: ["#23894a", "#e0ffd0"],
  guard: ["#3d5a9c", "#e4eeff"],
  stone: ["#7d6244", "#f4e4c8"],
} as const satisfies Record<string, readonly [field: Hex, sign: Hex]>;

/**
 * The optional third entry replaces the sign colour of the kind and leaves the field colour as it
 * is. So ["knocked-out-stars", "lightning", "#fff08a"] gets a yellow sign on the blue field of
 * lightning.
 */
type Look = readonly [icon: string, kind: keyof typeof KINDS, sign?: Hex];

/**
 * Shared by all three groups of pictures below. The painters take their measures as shares of
 * `size`, but the margins and corners of the field are fixed numbers.
 */
const SIZE: Size = [90, 90];

/** Abilities of mobs and the plain attack of all heroes; lie with the pictures of all screens. */
const MOB_ABILITIES = {
  abilities_fist_red: ["fist", "blow"],
  abl_meleeDefault: ["sword-slice", "blow"],
  abl_magicDefault: ["magic-swirl", "magic"],
  abl_rangeFirearm: ["heavy-bullets", "shot"],
  abl_rangePlasma: ["ray-gun", "plasma"],
  abl_grenade: ["unlit-bomb", "shot"],
  abl_explosion: ["bright-explosion", "fire"],
  abl_flame: ["flame", "fire"],
  abl_lighting: ["heavy-lightning", "lightning"],
  abl_stun: ["knocked-out-stars", "lightning", "#fff08a"],
  abl_focusing: ["eye-target", "shot"],
  abl_buff: ["upgrade", "help"],
  abl_debuff: ["armor-downgrade", "curse"],
  abl_silence: ["silenced", "curse"],
  abl_bleed: ["droplets", "blood"],
  abl_poison: ["poison-bottle", "poison"],
  abl_shield: ["checked-shield", "guard"],
  abl_heal: ["health-normal", "help"],
  abl_oskelt_stun: ["snake-bite", "poison"],
  abl_oskelt_fireBreath: ["dragon-breath", "fire"],
  abl_oskelt_spawn: ["scorpion", "plasma"],
  abl_df_grausel: ["minigun", "shot"],
  abl_minion_heavy_ranged1h: ["bullet-impacts", "curse"],
} as const satisfies Record<string, Look>;

/** Abilities of the heroes lie with the pictures of the arc in which the hero joins. */
const HERO_ABILITIES: Record<string, Record<string, Look>> = {
  arcs_arc00_ui: { abl_hero_korvald_base: ["supersonic-bullet", "magic", "#ffe27a"] },
  arcs_arc01_ui: {
    abl_hero_ombrin_base: ["lightning-storm", "lightning"],
    abl_hero_tessk_base: ["saber-slash", "curse"],
    abl_hero_zerethan_base: ["fire-wave", "fire"],
  },
  arcs_arc02_ui: {
    abl_hero_brannoc_base: ["energy-shield", "guard", "#a8f0ff"],
    abl_hero_nimra_base: ["lightning-saber", "lightning"],
    abl_hero_orveil_base: ["crossed-chains", "fire"],
    abl_hero_lurran_base: ["serrated-slash", "blood"],
  },
  arcs_arc03_ui: {
    abl_hero_cindra_base: ["wingfoot", "help"],
    abl_hero_marit_base: ["flamethrower", "fire"],
    abl_hero_ferrin_base: ["fire-bomb", "fire"],
    abl_hero_wenna_base: ["bullets", "shot"],
  },
  arcs_arc04_ui: {
    abl_hero_quor_base: ["human-target", "plasma"],
    abl_hero_rilk_base: ["punch-blast", "blow"],
    abl_hero_pibbo_base: ["clover", "help", "#fff08a"],
    abl_hero_solvane_base_1: ["flash-grenade", "shot", "#fff08a"],
    abl_hero_solvane_base_2: ["stun-grenade", "curse"],
    abl_hero_solvane_base_3: ["stick-grenade", "poison"],
    abl_hero_solvane_base_4: ["bundle-grenade", "guard"],
  },
  arcs_arc05_ui: {
    abl_hero_tamsel_base: ["fire-ring", "fire"],
    abl_hero_dorren_base: ["rock-golem", "stone"],
    abl_hero_galdemar_base: ["megaphone", "magic", "#ffe27a"],
    abl_hero_elwin_base: ["warlock-eye", "curse"],
  },
  arcs_arc06_ui: {
    abl_hero_hallek_base: ["gavel", "blood"],
    abl_hero_kestor_base: ["exit-door", "help"],
    abl_hero_veltran_base: ["arrows-shield", "guard"],
    abl_hero_vorrel_base: ["drum", "shot"],
  },
};

/** Two abilities of mobs are also asked for in the bundle of the arc where their owner fights. */
const COPIES: Record<string, keyof typeof MOB_ABILITIES> = {
  arcs_arc03_ui: "abilities_fist_red",
  arcs_arc04_ui: "abl_rangeFirearm",
};

/**
 * Gives back a painter, so nothing is drawn while the list of abilities is built. The icon is
 * centred across, since 0.17 + 0.66 + 0.17 = 1, and sits a little high, with 0.16 above and 0.18
 * below. At size 90 it is 59.4 wide and starts at 15.3, 14.4.
 */
function abilityIcon([icon, kind, sign]: Look) {
  return (pen: Pen, size: number) => {
    const [field, signOfKind] = KINDS[kind];
    return (
      abilityField(pen, size, field) +
      pen.icon(icon, size * 0.17, size * 0.16, size * 0.66, sign ?? signOfKind)
    );
  };
}

/** Art units that the icon shows of a hero, and where his eyes lie in it. */
const FACE = { span: 190, eyesX: 0.38, eyesY: 0.38 };

/** The face tells whose ability it is, the sign before it what it does. */
function heroAbilityIcon(name: string, [icon, kind, sign]: Look) {
  // The figure is built and posed inside the painter, so listing the abilities costs none of that
  // work.
  return (pen: Pen, size: number) => {
    const [field, signOfKind] = KINDS[kind];
    // The hero is the third part of the key: "abl_hero_solvane_base_2" gives "solvane". The cast
    // silences the type check, so a new key must keep a real hero name in that place.
    const figure = heroFigure(name.split("_")[2] as HeroName);
    // The last two numbers of the matrix are its shift, here the spot of the head bone in the rest
    // pose; the four skipped ones hold turn and scale. A figure without this bone would throw
    // here.
    const [, , , , x, y] = boneMatrices(figure.bones, figure.solve(figure.rest)).ch_attach_head!;
    const { span, eyesX, eyesY } = FACE;
    // Puts the head bone at 38% of the frame from the left and from the top: 72.2 units of the 190
    // lie before it and 117.8 after it. The frame is in art units and does not depend on `size`.
    const frame = { x: x - span * eyesX, y: y - span * eyesY, width: span, height: span };
    // Weapon and off hand are left out, so neither can cover the face. At size 90 the factor is
    // 180 / 190, which makes the 190 units 180 wide, twice the 90 that the image is laid into.
    const face = takeSnapshot(
      figure,
      { without: ["weapon", "off_hand"] },
      frame,
      (2 * size) / span,
    );
    // At size 90 the medal has its middle at 65.7 and a radius of 20.7, so it fills the lower
    // right corner. It is drawn inside the field, whose clip ends at 85, and so loses a sliver on
    // the right and below.
    const [middle, radius] = [size * 0.73, size * 0.23];
    // The ink disc comes first and is 2 wider, so that it shows as a ring around the coloured one.
    const medal =
      pen.ellipse(middle, middle, radius + 2, radius + 2, INK) +
      pen.ellipse(
        middle,
        middle,
        radius,
        radius,
        pen.down([lighter(field, 0.2), darker(field, 0.4)]),
      );
    // Face before medal, since later SVG covers earlier. The sign comes last and outside the clip;
    // its middle is 0.54 + 0.38 / 2 = 0.73, the same as the medal's, so change these numbers
    // together.
    return (
      abilityField(pen, size, field, asImage(face, 0, 0, size, size) + medal) +
      pen.icon(icon, size * 0.54, size * 0.54, size * 0.38, sign ?? signOfKind)
    );
  };
}

/** Lit from above, with rays behind `inside`; the rim shows only where no frame covers it. */
function abilityField(pen: Pen, size: number, colour: Hex, inside = ""): string {
  const middle = size / 2;
  const count = 10;
  // Ten wedges start 36 degrees apart and are 0.3 radians wide, about 17 degrees, so light and gap
  // are nearly equal. They reach `size` from the middle, farther than the corners at about 0.71 of
  // it, so their outer ends never show after clipping.
  const rays = Array.from({ length: count }, (_, i) => {
    const point = (turn: number) => {
      const angle = (i / count) * 2 * Math.PI + turn;
      return `${(middle + Math.cos(angle) * size).toFixed(1)} ${(middle + Math.sin(angle) * size).toFixed(1)}`;
    };
    return `<path d="M${middle} ${middle}L${point(0)}L${point(0.3)}Z" fill="#ffffff" opacity=".08"/>`;
  }).join("");
  // A square from 5 to `size` - 5 with corners rounded over 12; at size 90 it runs from 5 to 85.
  // The same outline serves as fill and as clip, which keeps rays and face off the rim.
  const field = `M17 5H${size - 17}Q${size - 5} 5 ${size - 5} 17V${size - 17}Q${size - 5} ${size - 5} ${size - 17} ${size - 5}H17Q5 ${size - 5} 5 ${size - 17}V17Q5 5 17 5Z`;
  // Layers from back to front: ink plate, rim lit from above and inset by 2, field, then the
  // clipped rays with `inside` over them. Another order would hide the lower ones.
  return (
    pen.rect(0, 0, size, size, 15, INK) +
    pen.rect(2, 2, size - 4, size - 4, 13, pen.down([lighter(colour, 0.55), darker(colour, 0.3)])) +
    pen.fill(field, pen.around([lighter(colour, 0.3), darker(colour, 0.5)], 0.42, 0.72)) +
    pen.clipped(field, rays + inside)
  );
}

/**
 * A name may occur twice here, once for each bundle: "abilities_fist_red" is in textures_ui and in
 * arcs_arc03_ui. The copies read their look from MOB_ABILITIES, so both pictures stay alike when
 * it changes.
 */
export const abilities: readonly Picture[] = [
  ...Object.entries(MOB_ABILITIES).map(([name, look]) =>
    picturesOf("textures_ui")(name, SIZE, abilityIcon(look)),
  ),
  ...Object.entries(HERO_ABILITIES).flatMap(([bundle, looks]) =>
    Object.entries(looks).map(([name, look]) =>
      picturesOf(bundle)(name, SIZE, heroAbilityIcon(name, look)),
    ),
  ),
  ...Object.entries(COPIES).map(([bundle, name]) =>
    picturesOf(bundle)(name, SIZE, abilityIcon(MOB_ABILITIES[name])),
  ),
];

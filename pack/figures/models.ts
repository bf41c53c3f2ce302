// Every model of the pack: where it lies, how it is made, and what the game looks up in it.

import { ENEMY_NAMES, enemyFigure } from "./enemies/enemies";
import { type Aura, enlarged, withAura, withBarOverHead } from "./fight_figure";
import { guideFigure } from "./guide";
import { HERO_NAMES, type HeroName, heroFigure } from "./heroes";
import type { Model } from "./model_files";
import { WEAPON_NAMES, weaponFigure } from "./weapon_models";

/** Names that code or records ask for; a missing clip or event stops a fight. */
export interface Needs {
  /**
   * Compared with the names of the animations read back from the finished skeleton.
   */
  clips: readonly string[];
  bones: readonly string[];
  slots: readonly string[];
  /**
   * Lists built by needs() begin with "default", so tables name only the further skins.
   */
  skins: readonly string[];
}

export interface ListedModel extends Model {
  needs: Needs;
}

/** Pixels for each art unit: a figure 420 high stands about 270 px high in a fight, on screens up to 480 px of 768. */
const FIGHT_SHARPNESS = 0.9;
/**
 * A figure 420 units high asks for 714 px at this value, against 378 at the fight value, before
 * the page layout lowers it for want of room.
 */
const SCREEN_SHARPNESS = 1.7;

/**
 * Asked of heroes and enemies alike. Guides and weapons have lists of their own.
 */
const FIGHTING_CLIPS = ["idle", "attack", "ability", "hit", "death"];
/**
 * Bones that heroes need in both their models, and enemies in their one.
 */
const BODY_BONES = ["ch_attach_shadow", "ch_attach_body", "ch_attach_statusbar", "ch_attach_head"];
const MUZZLE = "wp_attach_muzzle";
const MAIN_MUZZLE = "wp_attach_muzzle_main";
const SIDE_MUZZLE = "wp_attach_muzzle_additional";

/**
 * Added to the common lists, not put in their place. The fight model gets all of an entry, the
 * screen model only its skins. Keys are plain strings, so the compiler does not notice a misspelt
 * hero; the entry would merely have no effect.
 */
const HERO_EXTRAS: Record<string, Partial<Needs>> = {
  korvald: { slots: ["ch_attach_fibbet"] },
  ombrin: { bones: ["ch_attach_additional_hand"] },
  elwin: { bones: ["ch_attach_magic_weapon"] },
  solvane: {
    bones: ["ch_attach_additional_hand"],
    slots: ["wp_grenade_yellow", "wp_grenade_green", "wp_grenade_purple"],
  },
  dorren: { skins: ["base"] },
};
/**
 * Adds the skin "dark" to the needs of the fight model alone.
 */
const WITH_DARK_DOUBLE = [
  "rilk",
  "solvane",
  "brannoc",
  "wenna",
  "cindra",
  "korvald",
  "hallek",
  "veltran",
  "tamsel",
];

/** Of those whose ability the game shows by nothing but their gesture. */
const HERO_AURAS: Partial<Record<HeroName, Aura>> = {
  brannoc: ["dome", "#4ad0ff"],
  veltran: ["dome", "#ffc84a"],
  cindra: ["arrows", "#7aff6a"],
  galdemar: ["arrows", "#ffd23a"],
  pibbo: ["sparkles", "#8aff5a"],
  kestor: ["whirl", "#9ae0ff"],
  rilk: ["whirl", "#ffb43a"],
  dorren: ["rocks", "#ff9a3a"],
  quor: ["sight", "#ff4a5a"],
  tamsel: ["waves", "#ff7a2a"],
  elwin: ["waves", "#8affa0"],
  vorrel: ["waves", "#ff4a5a"],
};

/** Bosses tower over heroes. */
const BOSS_SIZES: Record<string, number> = {
  daemon_bossFibbet: 1.2,
  df_vakrin: 1.25,
  df_grausel: 1.35,
  alien_quorVesh: 1.3,
  plagSolider_general: 1.3,
};

/**
 * These three are shared pieces for the table below. Spreading two that both hold clips, such as
 * this and HATCH, would keep only the later list, because a spread replaces a field and does not
 * join it.
 */
const AIMING = { clips: ["aim_idle", "aim_in", "aim_out"] };
const HATCH = { clips: ["in", "out", "awake"] };
const INFECTED = { skins: ["infected"] };

/**
 * Each entry comes on top of the fighting clips, body bones and main weapon slot. So daemon_small
 * ends with eight clips, five common and three for aiming, and with the skins "default" and
 * "infected".
 */
const ENEMY_EXTRAS: Record<string, Partial<Needs>> = {
  daemon_small: { ...AIMING, ...INFECTED },
  daemon_medium: INFECTED,
  daemon_heavy: INFECTED,
  daemon_bossFibbet: { bones: [MUZZLE] },
  poloz_borg_light: INFECTED,
  poloz_borg_medium: INFECTED,
  poloz_borg_heavy: INFECTED,
  poloz_oskelt_head: {
    clips: ["in", "out", "attack_ready", "attack_finish"],
    bones: ["ch_attach_muzzle"],
    skins: ["red", "green"],
  },
  df_soldier: AIMING,
  df_exoskeleton: AIMING,
  df_turret: { bones: [MUZZLE] },
  df_ufodrone: { bones: [MUZZLE] },
  df_grausel: {
    clips: ["attack_single_1", "attack_autofire_2"],
    bones: [
      "ch_attach_statusbar_main",
      "ch_attach_statusbar_additional",
      "ch_attach_body_main",
      "ch_attach_body_additional",
      "wp_attach_muzzle_extra",
    ],
    slots: ["ch_weapon_slot_additional"],
  },
  alien_robotSpider: INFECTED,
  alien_robotHeavy: INFECTED,
  alien_robotMedium: INFECTED,
  alien_fly: {
    ...INFECTED,
    clips: ["cocoon", "cocoon_hit", "cocoon_death"],
    bones: ["ch_attach_weapon_muzzle"],
  },
  alien_hamat: INFECTED,
  alien_veylan: INFECTED,
  alien_quorVesh: { clips: ["printing"], bones: [MUZZLE] },
  alien_robotTurret: { ...HATCH, bones: [MUZZLE] },
  alien_robotEnergyCell: { ...HATCH, bones: [MUZZLE] },
  cx_crab: { bones: [MUZZLE] },
  cx_mosquito: { bones: [MUZZLE] },
  cx_worm: { bones: [MUZZLE] },
  cx_tentacle_l: HATCH,
  cx_tentacle_r: HATCH,
  cx_foremother: {
    clips: ["in", "out", "idle_phase2"],
    slots: [9, 10, 11, 12, 13, 14, 15, 16].map((eye) => `ch_eye_closed_${eye}`),
  },
  plagSolider_general: { ...AIMING, ...INFECTED },
  plagSolider_small: AIMING,
  plagSolider_elite: INFECTED,
  minion_small: { skins: ["blue", "red", "purple"] },
  minion_medium: { skins: ["red", "green"] },
  minion_heavy: { skins: ["blue", "red"] },
};

/** Those of a body with two guns; other weapons answer to every name of a muzzle. */
const WEAPON_MUZZLES: Record<string, string[]> = {
  df_grausel_machineGun: [MAIN_MUZZLE],
  df_grausel_machineGun_dmg_m: [MAIN_MUZZLE],
  df_grausel_heavyGun: [SIDE_MUZZLE],
  df_grausel_heavyGun_dmg_a: [SIDE_MUZZLE],
};

/** Peoples live in the fight bundle of the act where they first appear; some are met everywhere. */
const HOMES: readonly (readonly [prefix: string, bundle: string])[] = [
  ["daemon_", "arcs_arc00_fight"],
  ["poloz_oskelt", "arcs_arc02_fight"],
  ["poloz_", "arcs_arc01_fight"],
  ["df_", "arcs_arc03_fight"],
  ["alien_", "arcs_arc04_fight"],
  ["cx_", "arcs_arc05_fight"],
  ["plagSolider_", "arcs_arc06_fight"],
  ["animal_", "arcs_arc06_fight"],
  ["", "fight"],
];

/** Bodies as large as the screen look soft anyway and would fill several pages. */
const SOFT: Record<string, number> = {
  cx_tentacle_l: 1.7,
  cx_tentacle_r: 1.7,
  cx_foremother: 0.75,
};

/**
 * Joins the common lists with the extras of one model. Fields left out of the extras count as
 * empty, so callers may pass undefined or a partial entry.
 */
function needs(
  clips: readonly string[],
  bones: readonly string[],
  slots: readonly string[],
  extra: Partial<Needs> = {},
): Needs {
  // New arrays each time, so the constants shared by many models are never changed through one of
  // them. Names given twice stay twice, which does no harm to a lookup.
  return {
    clips: [...clips, ...(extra.clips ?? [])],
    bones: [...bones, ...(extra.bones ?? [])],
    slots: [...slots, ...(extra.slots ?? [])],
    skins: ["default", ...(extra.skins ?? [])],
  };
}

/**
 * Two models for each hero: one for fights, with bar, aura and muzzle, and a plain, sharper one
 * for the screens.
 */
const heroes = HERO_NAMES.flatMap((name): ListedModel[] => {
  const extra = HERO_EXTRAS[name] ?? {};
  // Must include the extra skins again, since the spread below lets this list replace theirs. For
  // dorren it is "base", for rilk "dark", and needs() then puts "default" in front.
  const skins = [...(extra.skins ?? []), ...(WITH_DARK_DOUBLE.includes(name) ? ["dark"] : [])];
  return [
    {
      bundle: "arcs_arc00_fight",
      folder: `models/${name}_base_sd`,
      // The bar is placed before the aura is added, so withBarOverHead works on the hero without
      // its effect. Heroes not in HERO_AURAS keep the figure as it is.
      figure: () => {
        const figure = withBarOverHead(heroFigure(name));
        const aura = HERO_AURAS[name];
        return aura ? withAura(figure, aura) : figure;
      },
      sharpness: FIGHT_SHARPNESS,
      needs: needs(FIGHTING_CLIPS, [...BODY_BONES, MUZZLE], [], { ...extra, skins }),
    },
    {
      bundle: "textures_ui",
      folder: `content/models/${name}_base_hd`,
      // Neither bar nor aura here, and no muzzle among the needs.
      figure: () => heroFigure(name, { plain: true }),
      sharpness: SCREEN_SHARPNESS,
      needs: needs(FIGHTING_CLIPS, BODY_BONES, [], { skins: extra.skins }),
    },
  ];
});

/**
 * One object serves both guides; changing it for one would change the other.
 */
const GUIDE_NEEDS = needs(["ch_fibbet_idle"], [], []);
const guides: ListedModel[] = [
  {
    bundle: "fight",
    folder: "models/fibbet_base_sd",
    /** Small enough to fly beside a hero; the game puts his origin behind the hero's head. */
    figure: () => guideFigure({ size: 0.45, x: 158, y: 24 }),
    sharpness: 0.62,
    needs: GUIDE_NEEDS,
  },
  {
    bundle: "textures_ui",
    folder: "content/models/fibbet_base_hd",
    // Without arguments the guide gets the default size and place of guideFigure.
    figure: () => guideFigure(),
    sharpness: 1.6,
    needs: GUIDE_NEEDS,
  },
];

/**
 * The first matching prefix in HOMES decides, so longer ones must come before shorter:
 * poloz_oskelt_head lands in arc02 only because its row precedes "poloz_". The empty prefix at the
 * end matches any name, so a home is always found; minion_small gets "fight" that way.
 */
const enemies = ENEMY_NAMES.map(
  (name): ListedModel => ({
    bundle: HOMES.find(([prefix]) => name.startsWith(prefix))![1],
    folder: `models/${name}`,
    // Enlarging comes last, so the bar is already part of what grows. Names without an entry keep
    // size 1, and likewise their full sharpness; cx_foremother gets 0.9 × 0.75 = 0.675.
    figure: () => enlarged(withBarOverHead(enemyFigure(name)), BOSS_SIZES[name] ?? 1),
    sharpness: FIGHT_SHARPNESS * (SOFT[name] ?? 1),
    needs: needs(FIGHTING_CLIPS, BODY_BONES, ["ch_weapon_slot_main"], ENEMY_EXTRAS[name]),
  }),
);

/**
 * Most weapons must offer all three muzzle names; those listed in WEAPON_MUZZLES need just their
 * own. No slots are asked for.
 */
const weapons = WEAPON_NAMES.map(
  (name): ListedModel => ({
    bundle: "fight",
    folder: `weapons/${name}`,
    figure: () => weaponFigure(name),
    sharpness: FIGHT_SHARPNESS,
    needs: needs(
      ["wp_attack", "wp_attack_1", "wp_attack_2", "wp_attack_3", "wp_attack_4"],
      WEAPON_MUZZLES[name] ?? [MUZZLE, MAIN_MUZZLE, SIDE_MUZZLE],
      [],
    ),
  }),
);

/**
 * Building this list draws nothing, because each figure waits behind a function. A folder may
 * appear once in a bundle, or the files of two models would claim the same paths.
 */
export const MODELS: readonly ListedModel[] = [...heroes, ...guides, ...enemies, ...weapons];

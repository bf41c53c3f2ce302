// The creatures of the book world.
import { AttackType, UnitSpecies } from "#game_core/model/enums";
import { body, heroAsMob, type MobRow } from "./mob_row";
import { ANCHOR, AXE, BLADE, builtIn, CLAWS, FISTS, MACHINE_GUN, PISTOL, STAFF } from "./weapons";

/**
 * Builds the mob rows of this world from bodies that share one species and one kind of flesh.
 * Bodies and special weapons are made once and then combined in the table below, where a row may
 * add settings that hold for that mob alone. One row is not combined here at all but comes whole
 * from heroAsMob.
 */
const TENTACLE_L = body("cx_tentacle_l", "medium", UnitSpecies.Unspecified, "fleshPoloz");
const TENTACLE_R = body("cx_tentacle_r", "medium", UnitSpecies.Unspecified, "fleshPoloz");
/**
 * Serves two mobs with the same weapon and ability; cx_foremothersEyes differs only in not being
 * announced.
 */
const FOREMOTHER = body("cx_foremother", "boss", UnitSpecies.Unspecified, "fleshPoloz");
const CRAB = body("cx_crab", "light", UnitSpecies.Unspecified, "fleshPoloz");
/**
 * The mage shares this medium body, so its row has to set the role "caster".
 */
const DROWNED = body("cx_drowned", "medium", UnitSpecies.Unspecified, "fleshPoloz");
const GIANT = body("cx_giant", "heavy", UnitSpecies.Unspecified, "fleshPoloz");
/**
 * Both variants add the dodge skill in their rows, and share their ability with the crab.
 */
const MOSQUITO = body("cx_mosquito", "light", UnitSpecies.Unspecified, "fleshPoloz");
/**
 * The variant with MACHINE_GUN sets the role "heavy" over this medium body.
 */
const WORM = body("cx_worm", "medium", UnitSpecies.Unspecified, "fleshPoloz");
/**
 * One ability for every weapon, so the variants differ in the weapon alone.
 */
const DEEP_ONE = body("cx_deepOne", "light", UnitSpecies.Unspecified, "fleshPoloz");

/**
 * A copy with other animations; the shared MACHINE_GUN keeps its own.
 */
const EYES = { ...builtIn(MACHINE_GUN), animations: "special_foremother_phase01" };
/** Reaches its victims from where it is rooted, so it never leaps at them. */
const TENTACLE = {
  ...builtIn(FISTS),
  attack: AttackType.Ranged,
  animations: "special_in_out",
};

/**
 * The keys are the mob ids, and a repeated one would be a compile error.
 */
export const CODEXAR_MOBS = {
  cx_tentacle_l: [TENTACLE_L, TENTACLE, undefined, { announced: false }],
  cx_tentacle_r: [TENTACLE_R, TENTACLE, undefined, { announced: false }],
  cx_foremother: [FOREMOTHER, EYES, "abl_cx_worm"],
  cx_foremothersEyes: [FOREMOTHER, EYES, "abl_cx_worm", { announced: false }],
  cx_crab_melee1h: [CRAB, CLAWS, "abl_cx_splitBlind"],
  cx_crab_range1h: [CRAB, builtIn(PISTOL), "abl_cx_splitBlind"],
  cx_drowned_melee1hAxe: [DROWNED, AXE, "abl_cx_drowned_melee1h"],
  cx_drowned_melee1hAnchor: [DROWNED, ANCHOR, "abl_cx_drowned_melee1h"],
  cx_drowned_mage: [DROWNED, STAFF, "abl_cx_drowned_magic", { role: "caster" }],
  cx_giant_melee1hClaw: [GIANT, FISTS, "abl_cx_giant"],
  cx_giant_range1h: [GIANT, PISTOL, "abl_cx_giant"],
  cx_mosquito_melee1h: [MOSQUITO, CLAWS, "abl_cx_splitBlind", { skill: "skill_dodge_15" }],
  cx_mosquito_range1h: [
    MOSQUITO,
    builtIn(PISTOL),
    "abl_cx_splitBlind",
    { skill: "skill_dodge_15" },
  ],
  cx_worm_range1h: [WORM, builtIn(PISTOL), "abl_cx_worm"],
  cx_worm_rangeHeavy: [WORM, builtIn(MACHINE_GUN), "abl_cx_worm", { role: "heavy" }],
  cx_galdemar: heroAsMob("galdemar"),
  cx_deepOne_meleeUnarmed: [DEEP_ONE, FISTS, "abl_cx_deepOne_hasteLifeSteal"],
  cx_deepOne_melee1h: [DEEP_ONE, BLADE, "abl_cx_deepOne_hasteLifeSteal"],
  cx_deepOne_range1h: [DEEP_ONE, PISTOL, "abl_cx_deepOne_hasteLifeSteal"],
} as const satisfies Record<string, MobRow>;

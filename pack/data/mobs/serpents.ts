// The serpent race and its machines.
import { UnitSpecies } from "#game_core/model/enums";
import { body, heroAsMob, type MobRow } from "./mob_row";
import {
  BLADE,
  builtIn,
  FISTS,
  LONG_BLADE,
  MACHINE_GUN,
  PISTOL,
  RIFLE,
  TESLA_GUN,
} from "./weapons";

/**
 * Species and sounds are independent: this one is Tech, yet sounds of flesh when hit.
 */
const BORG_LIGHT = body("poloz_borg_light", "light", UnitSpecies.Tech, "fleshPoloz");
const BORG_HEAVY = body("poloz_borg_heavy", "heavy", UnitSpecies.Tech, "metalPoloz");
const BORG_MEDIUM = body("poloz_borg_medium", "medium", UnitSpecies.Tech, "metalPoloz");
const SCORP_MEDIUM = body("poloz_scorp_medium", "medium", UnitSpecies.Tech, "metalPoloz");
const SCORP_LIGHT = body("poloz_scorp_light", "light", UnitSpecies.Tech, "metalPoloz");
const RAT = body("poloz_rat", "light", UnitSpecies.Alien, "fleshPoloz");
const FLYER = body("poloz_flyer", "light", UnitSpecies.Tech, "metalPoloz");
/**
 * Three mobs share this body and differ by skin, so they have one boss medal between them. Their
 * health is 85 and not the 320 of a boss, since OWN lists each head by id.
 */
const OSKELT_HEAD = body("poloz_oskelt_head", "boss", UnitSpecies.Alien, "oskelt");

/**
 * Without the gun's model no weapon is attached to the head, while attack, type and sound remain
 * those of MACHINE_GUN. The animations must follow the spread to replace the gun's own.
 */
const JAWS = { ...builtIn(MACHINE_GUN), animations: "special_oskelt_head" };

/**
 * A row is read by position, so the rat's undefined holds the place of the ability and keeps its
 * traits fourth. The scorpion's built-in blade is still a "meleeWeapon", because melee() chose the
 * type before builtIn dropped the model. The one with TNT has the type of a thrown weapon but the
 * melee attack of FISTS, so it gets the LIGHT_MELEE numbers, and its ability scales its power by
 * 0.92 x 0.6 = 0.552.
 */
export const SERPENT_MOBS = {
  poloz_borg_light_range2h: [BORG_LIGHT, RIFLE, "abl_poloz_borg_light_range2h"],
  poloz_borg_heavy_range2h: [BORG_HEAVY, RIFLE, "abl_poloz_borg_heavy_range2h"],
  poloz_borg_medium_range2h: [BORG_MEDIUM, RIFLE, "abl_poloz_borg_medium_range2h"],
  poloz_scorp_medium_range1h: [SCORP_MEDIUM, PISTOL, "abl_poloz_scorp_medium_range1h"],
  poloz_scorp_light_rangeTesla: [SCORP_LIGHT, TESLA_GUN, "abl_poloz_scorp_light_rangeTesla"],
  poloz_scorp_light_rangeMashingun: [
    SCORP_LIGHT,
    MACHINE_GUN,
    "abl_poloz_scorp_light_rangeMashingun",
  ],
  poloz_rat: [RAT, FISTS, undefined, { skill: "skill_poison" }],
  poloz_scorp_light_melee: [
    SCORP_LIGHT,
    { ...builtIn(BLADE), animations: "meleeUnarmed" },
    "abl_poloz_scorp_light_melee",
  ],
  poloz_scorp_light_meleeTnt: [
    SCORP_LIGHT,
    { ...builtIn(FISTS), type: "throwingWeapon" },
    "abl_poloz_scorpionSuicide",
  ],
  poloz_flyer_range1h: [FLYER, PISTOL, "abl_poloz_flyer_range1h", { skill: "skill_dodge_10" }],
  poloz_flyer_melee1h: [FLYER, BLADE, "abl_poloz_flyer_melee1h", { skill: "skill_dodge_10" }],
  poloz_scorp_medium_melee1h: [SCORP_MEDIUM, BLADE, "abl_poloz_scorp_medium_melee1h"],
  poloz_borg_light_melee2h: [BORG_LIGHT, LONG_BLADE, "abl_poloz_borg_light_melee2h"],
  poloz_borg_medium_melee2h: [BORG_MEDIUM, LONG_BLADE, "abl_poloz_borg_medium_melee2h"],
  poloz_borg_heavy_melee2h: [BORG_HEAVY, LONG_BLADE, "abl_poloz_borg_heavy_melee2h"],
  poloz_lurran: heroAsMob("lurran"),
  poloz_oskelt_head1: [OSKELT_HEAD, JAWS, "abl_oskelt_spawn"],
  poloz_oskelt_head2: [OSKELT_HEAD, JAWS, "abl_oskelt_fireBreath", { skin: "red" }],
  poloz_oskelt_head3: [OSKELT_HEAD, JAWS, "abl_poloz_oskelt", { skin: "green" }],
} as const satisfies Record<string, MobRow>;

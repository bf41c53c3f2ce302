// The plague soldiers.
import { UnitSpecies } from "#game_core/model/enums";
import { body, type MobRow } from "./mob_row";
import { BLADE, CLUB, FISTS, LAUNCHER, MACHINE_GUN, PISTOL, RIFLE, STAFF } from "./weapons";

/**
 * As bigBoss it counts for isBoss, which names its medal pt_boss_plagSolider_general.
 */
const GENERAL = body("plagSolider_general", "bigBoss", UnitSpecies.Human, "fleshHuman");
const SMALL = body("plagSolider_small", "light", UnitSpecies.Human, "fleshHuman");
const MEDIUM = body("plagSolider_medium", "medium", UnitSpecies.Human, "fleshHuman");
/**
 * The only soldiers here that sound of metal when hit.
 */
const HEAVY = body("plagSolider_heavy", "heavy", UnitSpecies.Human, "metalHuman");
/**
 * Same role as MEDIUM and so the same base numbers, health 85 and attack 75. Where both carry the
 * shotgun ability, even their power is equal; the model sets them apart.
 */
const ELITE = body("plagSolider_elite", "medium", UnitSpecies.Human, "fleshHuman");
const SCIENTIST = body("plagSolider_scientist", "caster", UnitSpecies.Human, "fleshHuman");
const ANIMAL_DOG = body("animal_dog", "light", UnitSpecies.Unspecified, "fleshDog");

/**
 * Keeps the model, type and sound of PISTOL and changes only how it is held. The spread makes a
 * copy, so other pistol bearers are not touched.
 */
const GENERALS_PISTOL = { ...PISTOL, animations: "ranged2h_single" };

/**
 * The infected general has a row of its own, so rowOf returns it as written and adds nothing:
 * species and skin must stand here, and skill_infected is not given. The rocket soldier shoots
 * with the launcher's model, animations and sound, but its targets sound as if hit by a bullet.
 * The grenade ability is shared, and its threat of 1.1 multiplies that of the role: a medium
 * bearer ends at 1.1, a heavy one at 1.1 x 1.1 = 1.21.
 */
export const PLAGUE_SOLDIER_MOBS = {
  plagSolider_general: [GENERAL, GENERALS_PISTOL, "abl_ps_general_main"],
  plagSolider_generalInfected: [
    GENERAL,
    GENERALS_PISTOL,
    "abl_ps_general_main",
    { species: UnitSpecies.Crystal, skin: "infected" },
  ],
  plagSolider_small_range2h: [SMALL, RIFLE, "abl_ps_small_range2h"],
  plagSolider_small_melee1h: [SMALL, BLADE, "abl_ps_small_melee1h"],
  plagSolider_small_range1h: [SMALL, PISTOL, "abl_ps_small_range1h"],
  plagSolider_small_melee1hShoker: [SMALL, CLUB, "abl_ps_small_melee1hShoker"],
  plagSolider_medium_range2h: [MEDIUM, RIFLE, "abl_ps_medium_range2h"],
  plagSolider_medium_range2hGrenade: [MEDIUM, LAUNCHER, "abl_ps_Grenade"],
  plagSolider_medium_melee1h: [MEDIUM, BLADE, "abl_ps_melee1h"],
  plagSolider_medium_range2hShotgun: [MEDIUM, RIFLE, "abl_ps_shotgun"],
  plagSolider_medium_range1h: [MEDIUM, PISTOL, "abl_ps_medium_range1h"],
  plagSolider_heavy_range2hGrenade: [HEAVY, LAUNCHER, "abl_ps_Grenade"],
  plagSolider_heavy_melee1h: [HEAVY, BLADE, "abl_ps_melee1h"],
  plagSolider_heavy_range2hShotgun: [HEAVY, RIFLE, "abl_ps_shotgun"],
  plagSolider_heavy_rangeHeavy: [HEAVY, MACHINE_GUN, "abl_ps_heavy_rangeHeavy"],
  plagSolider_heavy_meleeUnarmed: [HEAVY, FISTS, "abl_ps_heavy_meleeUnarmed"],
  plagSolider_elite_range2h: [ELITE, RIFLE, "abl_ps_elite_range2h"],
  plagSolider_elite_range2hRocket: [
    ELITE,
    { ...LAUNCHER, type: "rangedBullet" },
    "abl_ps_elite_range2hRocket",
  ],
  plagSolider_elite_range2hShotgun: [ELITE, RIFLE, "abl_ps_shotgun"],
  plagSolider_elite_range1h: [ELITE, PISTOL, "abl_ps_elite_range1h"],
  plagSolider_scientist_mage: [SCIENTIST, STAFF, "abl_ps_scientist_mage"],
  animal_dog_plagSolider: [ANIMAL_DOG, FISTS, "abl_animal_dog_plagSolider"],
} as const satisfies Record<string, MobRow>;

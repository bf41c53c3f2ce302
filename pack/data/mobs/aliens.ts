// The aliens: robots of all sizes and those who built them.
import { UnitSpecies } from "#game_core/model/enums";
import { body, type MobRow } from "./mob_row";
import {
  BLADE,
  builtIn,
  CLUB,
  FISTS,
  LASER_GUN,
  LASER_PISTOL,
  MACHINE_GUN,
  PISTOL,
  PLASMA_GUN,
  PLASMA_PISTOL,
  RIFLE,
  TESLA_GUN,
  TESLA_PISTOL,
} from "./weapons";

/**
 * Builds the table of alien mobs out of a few bodies and the shared weapons. Each body is made
 * once when the module loads and is then reused by every row that needs it, so a change to a body
 * reaches all its variants. A row joins a body with a weapon, mostly adds the name of an ability,
 * and may end with settings of its own. The bodies have to stand above the table, which reads them
 * at once.
 */
const ROBOT_TURRET = body("alien_robotTurret", "medium", UnitSpecies.Tech, "metalRobot");
/**
 * Like the turret in all but its id, and armed with the same hatch.
 */
const ROBOT_ENERGY_CELL = body("alien_robotEnergyCell", "medium", UnitSpecies.Tech, "metalRobot");
/**
 * The weapon decides the grenade: Tesla weapons go with the electrical one, plasma and laser with
 * the fire one, PISTOL and RIFLE with the plain one. The blade goes with the bleed instead.
 */
const ROBOT_SPIDER = body("alien_robotSpider", "light", UnitSpecies.Tech, "metalRobot");
/**
 * Fists and blade come with the "damage" ability, all the guns with "overheat".
 */
const ROBOT_HEAVY = body("alien_robotHeavy", "heavy", UnitSpecies.Tech, "metalRobot");
/**
 * Keeps the same ability whatever it holds, so its variants differ by weapon alone, and the two
 * with a club only by id.
 */
const ROBOT_MEDIUM = body("alien_robotMedium", "medium", UnitSpecies.Tech, "metalRobot");
/**
 * Each variant has to repeat the dodge skill in its row, as the body does not carry it. A new one
 * without that setting would differ from the rest.
 */
const FLY = body("alien_fly", "light", UnitSpecies.Alien, "fleshDaemon");
/**
 * Variants with a one-handed gun shield. Those with a two-handed gun deal damage of a kind that
 * follows the weapon: Tesla for TESLA_GUN, fire for plasma and laser, plain for RIFLE.
 */
const HAMAT = body("alien_hamat", "medium", UnitSpecies.Alien, "fleshDaemon");
/**
 * Here the ability does not follow the kind of damage: LASER_GUN and RIFLE go with "reflect",
 * PLASMA_GUN and TESLA_GUN with "stun".
 */
const VEYLAN = body("alien_veylan", "caster", UnitSpecies.Alien, "fleshDaemon");
/**
 * The one alien body made with "fleshHuman"; the other two-legged or flying ones above use
 * "fleshDaemon".
 */
const QUOR_VESH = body("alien_quorVesh", "boss", UnitSpecies.Alien, "fleshHuman");

/**
 * The animations must come after the spread, or a value from the weapon would replace them.
 */
const HATCH = { ...builtIn(MACHINE_GUN), animations: "special_in_out" };

/**
 * Slots go by position, so a mob without an ability needs undefined in the third place before its
 * settings can follow. The satisfies clause checks every row yet keeps the exact ids as keys,
 * which a plain annotation would widen to string.
 */
export const ALIEN_MOBS = {
  alien_robotTurret: [ROBOT_TURRET, HATCH, undefined, { announced: false }],
  alien_robotEnergyCell: [ROBOT_ENERGY_CELL, HATCH, undefined, { announced: false }],
  alien_robotSpider_range1hTesla: [
    ROBOT_SPIDER,
    TESLA_PISTOL,
    "abl_alien_robotSpider_grenadeElectrical",
  ],
  alien_robotSpider_range1hPlasma: [
    ROBOT_SPIDER,
    PLASMA_PISTOL,
    "abl_alien_robotSpider_grenadeFire",
  ],
  alien_robotSpider_range1hLaser: [ROBOT_SPIDER, LASER_PISTOL, "abl_alien_robotSpider_grenadeFire"],
  alien_robotSpider_range1hRilk: [ROBOT_SPIDER, PISTOL, "abl_alien_robotSpider_grenade"],
  alien_robotSpider_range1h: [ROBOT_SPIDER, PISTOL, "abl_alien_robotSpider_grenade"],
  alien_robotSpider_range2hLaser: [ROBOT_SPIDER, LASER_GUN, "abl_alien_robotSpider_grenadeFire"],
  alien_robotSpider_range2hRifle: [ROBOT_SPIDER, RIFLE, "abl_alien_robotSpider_grenade"],
  alien_robotSpider_range2hPlasma: [ROBOT_SPIDER, PLASMA_GUN, "abl_alien_robotSpider_grenadeFire"],
  alien_robotSpider_range2hTesla: [
    ROBOT_SPIDER,
    TESLA_GUN,
    "abl_alien_robotSpider_grenadeElectrical",
  ],
  alien_robotSpider_melee1h: [ROBOT_SPIDER, BLADE, "abl_alien_robotSpider_bleed"],
  alien_robotHeavy_meleeUnarmed: [ROBOT_HEAVY, FISTS, "abl_alien_robotHeavy_damage"],
  alien_robotHeavy_melee1h: [ROBOT_HEAVY, BLADE, "abl_alien_robotHeavy_damage"],
  alien_robotHeavy_range2hTesla: [ROBOT_HEAVY, TESLA_GUN, "abl_alien_robotHeavy_overheat"],
  alien_robotHeavy_range2hLazer: [ROBOT_HEAVY, LASER_GUN, "abl_alien_robotHeavy_overheat"],
  alien_robotHeavy_range2hPlasma: [ROBOT_HEAVY, PLASMA_GUN, "abl_alien_robotHeavy_overheat"],
  alien_robotHeavy_range2hMachinegun: [ROBOT_HEAVY, MACHINE_GUN, "abl_alien_robotHeavy_overheat"],
  alien_robotMedium_melee1hSword: [ROBOT_MEDIUM, BLADE, "abl_alien_robotMedium_pickTarget"],
  alien_robotMedium_melee1hClubRilk: [ROBOT_MEDIUM, CLUB, "abl_alien_robotMedium_pickTarget"],
  alien_robotMedium_melee1hClub: [ROBOT_MEDIUM, CLUB, "abl_alien_robotMedium_pickTarget"],
  alien_robotMedium_range2hPlasma: [ROBOT_MEDIUM, PLASMA_GUN, "abl_alien_robotMedium_pickTarget"],
  alien_robotMedium_range2hTesla: [ROBOT_MEDIUM, TESLA_GUN, "abl_alien_robotMedium_pickTarget"],
  alien_robotMedium_range2hRifle: [ROBOT_MEDIUM, RIFLE, "abl_alien_robotMedium_pickTarget"],
  alien_robotMedium_range2hLazer: [ROBOT_MEDIUM, LASER_GUN, "abl_alien_robotMedium_pickTarget"],
  alien_fly_meleeUnarmed: [FLY, FISTS, "abl_alien_fly_cocon", { skill: "skill_dodge_15" }],
  alien_fly_range2hRifle: [FLY, RIFLE, "abl_alien_fly_cocon", { skill: "skill_dodge_15" }],
  alien_fly_range2hPlasma: [FLY, PLASMA_GUN, "abl_alien_fly_cocon", { skill: "skill_dodge_15" }],
  alien_fly_range2hTesla: [FLY, TESLA_GUN, "abl_alien_fly_cocon", { skill: "skill_dodge_15" }],
  alien_fly_range2hLazer: [FLY, LASER_GUN, "abl_alien_fly_cocon", { skill: "skill_dodge_15" }],
  alien_hamat_range1hTesla: [HAMAT, TESLA_PISTOL, "abl_alien_hamat_shield"],
  alien_hamat_range2hTesla: [HAMAT, TESLA_GUN, "abl_alien_hamat_damageTesla"],
  alien_hamat_range2hRifle: [HAMAT, RIFLE, "abl_alien_hamat_damage"],
  alien_hamat_range1hRifle: [HAMAT, PISTOL, "abl_alien_hamat_shield"],
  alien_hamat_range1hPlasma: [HAMAT, PLASMA_PISTOL, "abl_alien_hamat_shield"],
  alien_hamat_range2hPlasma: [HAMAT, PLASMA_GUN, "abl_alien_hamat_damageFire"],
  alien_hamat_range1hLazer: [HAMAT, LASER_PISTOL, "abl_alien_hamat_shield"],
  alien_hamat_range2hLazer: [HAMAT, LASER_GUN, "abl_alien_hamat_damageFire"],
  alien_veylan_range2hLazer: [VEYLAN, LASER_GUN, "abl_alien_veylan_reflect"],
  alien_veylan_range2hPlasma: [VEYLAN, PLASMA_GUN, "abl_alien_veylan_stun"],
  alien_veylan_range2hRifle: [VEYLAN, RIFLE, "abl_alien_veylan_reflect"],
  alien_veylan_range2hTesla: [VEYLAN, TESLA_GUN, "abl_alien_veylan_stun"],
  alien_quorVesh: [QUOR_VESH, builtIn(PLASMA_PISTOL), "abl_alien_quorVesh_boss"],
} as const satisfies Record<string, MobRow>;

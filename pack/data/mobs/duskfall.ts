// The occupiers, a modern army.
import { UnitSpecies } from "#game_core/model/enums";
import { body, heroAsMob, type MobRow } from "./mob_row";
import {
  AXE,
  BLADE,
  builtIn,
  FISTS,
  FLAMER,
  LAUNCHER,
  MACHINE_GUN,
  PISTOL,
  PLASMA_GUN,
  PLASMA_PISTOL,
  RIFLE,
  TESLA_GUN,
  TESLA_PISTOL,
} from "./weapons";

/**
 * Builds the rows of the army from its bodies and the shared weapons. Soldiers carry weapons as
 * they are, while machines mostly have them built in. Where a mob needs another model or other
 * animations, its row spreads the weapon into a new object and replaces those fields there, which
 * leaves the shared weapon as it was for everybody else.
 */
const SOLDIER = body("df_soldier", "light", UnitSpecies.Human, "fleshHuman");
/**
 * The two variants with FLAMER differ by ability alone, fire or poison. Those with TESLA_GUN and
 * PLASMA_GUN share the plasma one.
 */
const UBERMERD = body("df_ubermerd", "medium", UnitSpecies.Human, "fleshHuman");
/**
 * A Tech unit with the "metalHuman" material, like the exoskeleton. Its variants with MACHINE_GUN
 * have equal rows under two ids.
 */
const JUGGERNAUT = body("df_juggernaut", "heavy", UnitSpecies.Tech, "metalHuman");
/**
 * All its weapons are built in and go with one shield ability. The rocket variant is a MACHINE_GUN
 * with the animations of a grenade launcher, so it keeps the other values of that gun.
 */
const TURRET = body("df_turret", "light", UnitSpecies.Tech, "metalRobot");
/**
 * Built-in weapons again, and a single ability for all three variants.
 */
const UFODRONE = body("df_ufodrone", "light", UnitSpecies.Tech, "metalRobot");
/**
 * Here each weapon has an ability of its own, named after the variant, so a new weapon calls for a
 * new ability.
 */
const VALKYRIE = body("df_valkyrie", "medium", UnitSpecies.Human, "fleshHumanWoman");
/**
 * With a gun the ability depends on which one it is; blade and axe share the "tankBuff".
 */
const EXOSKELETON = body("df_exoskeleton", "heavy", UnitSpecies.Tech, "metalHuman");
/**
 * Two mobs with the same body and weapon: only the ability, State1 or State2, tells them apart.
 */
const VAKRIN = body("df_vakrin", "boss", UnitSpecies.Human, "fleshHuman");
/**
 * The body is a caster already, so the row sets no role. Its weapon is TESLA_PISTOL in everything
 * but the model.
 */
const SCIENTIST = body("df_scientist", "caster", UnitSpecies.Human, "fleshHuman");
/**
 * Fights with the values of a built-in BLADE but moves as if unarmed.
 */
const VICTIM = body("df_victim", "light", UnitSpecies.Human, "fleshHuman");
/**
 * Three mobs share this body and its special animations. The main one shows two weapon models and
 * has the ability; the machine gun and plasma gun ones have neither ability nor announcement.
 */
const GRAUSEL = body("df_grausel", "bigBoss", UnitSpecies.Tech, "metalRobot");

/**
 * In the rows that spread a weapon the replaced fields come last, since the later value of a
 * repeated key wins. df_soldier_rangeHeavy sets its role because the soldier's body is light,
 * while the juggernaut with the same gun is heavy by its body.
 */
export const DUSKFALL_MOBS = {
  df_soldier_melee1h: [SOLDIER, BLADE, "abl_df_soldier_heal"],
  df_ubermerd_range2hFlamer: [UBERMERD, FLAMER, "abl_df_ubermerd_range2hFlamer"],
  df_ubermerd_range2hPoison: [UBERMERD, FLAMER, "abl_df_ubermerd_range2hPoison"],
  df_juggernaut_melee1hDrill: [JUGGERNAUT, builtIn(BLADE), "abl_df_juggernaut_melee1hDrill"],
  df_juggernaut_melee1hFist: [JUGGERNAUT, FISTS, "abl_df_juggernaut_melee1hFist"],
  df_turret_rangeTesla: [TURRET, builtIn(TESLA_GUN), "abl_df_turret_shield"],
  df_ubermerd_range2hTesla: [UBERMERD, TESLA_GUN, "abl_df_ubermerd_range2hPlasma"],
  df_ufodrone_rangeTesla: [UFODRONE, builtIn(TESLA_GUN), "abl_df_ufodrone_debuffAbilityDmg"],
  df_valkyrie_range1hTesla: [VALKYRIE, TESLA_PISTOL, "abl_df_valkyrie_range1hTesla"],
  df_ubermerd_range2hPlasma: [UBERMERD, PLASMA_GUN, "abl_df_ubermerd_range2hPlasma"],
  df_juggernaut_range2hPlasma: [JUGGERNAUT, PLASMA_GUN, "abl_df_juggernaut_range2hPlasma"],
  df_valkyrie_range1hPlasma: [VALKYRIE, PLASMA_PISTOL, "abl_df_valkyrie_range1hPlasma"],
  df_ufodrone_rangePlasma: [UFODRONE, builtIn(PLASMA_GUN), "abl_df_ufodrone_debuffAbilityDmg"],
  df_exoskeleton_HeavyGun: [EXOSKELETON, MACHINE_GUN, "abl_df_exoskeleton_heavyGun"],
  df_exoskeleton_Riffle: [EXOSKELETON, RIFLE, "abl_df_exoskeleton_riffle"],
  df_soldier_range2h: [SOLDIER, RIFLE, "abl_df_soldier_range2h"],
  df_soldier_range1h: [SOLDIER, PISTOL, "abl_df_soldier_heal"],
  df_soldier_range2hShotgun: [SOLDIER, RIFLE, "abl_df_soldier_range2hShotgun"],
  df_juggernaut_range2hMashinegun: [JUGGERNAUT, MACHINE_GUN, "abl_df_juggernaut_range2hMashinegun"],
  df_valkyrie_range1hPistol: [VALKYRIE, PISTOL, "abl_df_valkyrie_range1hPistol"],
  df_turret_rangeMashingun: [TURRET, builtIn(MACHINE_GUN), "abl_df_turret_shield"],
  df_ufodrone_rangeMashingun: [UFODRONE, builtIn(MACHINE_GUN), "abl_df_ufodrone_debuffAbilityDmg"],
  df_vakrin: [VAKRIN, PISTOL, "abl_df_vakrinState1"],
  df_vakrin2: [VAKRIN, PISTOL, "abl_df_vakrinState2"],
  df_soldier_range2hGrenade: [SOLDIER, LAUNCHER, "abl_df_soldier_range2hGrenade"],
  df_soldier_rangeHeavy: [SOLDIER, MACHINE_GUN, "abl_df_soldier_range2hGrenade", { role: "heavy" }],
  df_juggernaut_rangeHeavy: [JUGGERNAUT, MACHINE_GUN, "abl_df_juggernaut_range2hMashinegun"],
  df_turret_rangeRocket: [
    TURRET,
    { ...builtIn(MACHINE_GUN), animations: "ranged2hGrenade_single" },
    "abl_df_turret_shield",
  ],
  df_scientist_range1h: [
    SCIENTIST,
    { ...TESLA_PISTOL, model: "wp_pistol" },
    "abl_df_scientist_range1h",
  ],
  df_victim_melee1h: [
    VICTIM,
    { ...builtIn(BLADE), animations: "meleeUnarmed" },
    "abl_df_victim_melee1h",
  ],
  df_exoskeleton_Machete: [EXOSKELETON, BLADE, "abl_df_exoskeleton_tankBuff"],
  df_exoskeleton_Axe: [EXOSKELETON, AXE, "abl_df_exoskeleton_tankBuff"],
  df_marit: heroAsMob("marit"),
  df_grausel: [
    GRAUSEL,
    {
      ...MACHINE_GUN,
      model: "df_grausel_machineGun",
      secondModel: "df_grausel_heavyGun",
      animations: "special_df_grausel",
    },
    "abl_df_grausel",
  ],
  df_grausel_machineGun: [
    GRAUSEL,
    { ...builtIn(MACHINE_GUN), animations: "special_df_grausel" },
    undefined,
    { announced: false },
  ],
  df_grausel_plasmaGun: [
    GRAUSEL,
    { ...builtIn(PLASMA_GUN), animations: "special_df_grausel" },
    undefined,
    { announced: false },
  ],
} as const satisfies Record<string, MobRow>;

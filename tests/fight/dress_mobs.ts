// Gives the stand-in mobs models of the asset pack, by their names.
import { AttackType } from "../../src/game_core/model/enums";
import type { Mob } from "../../src/game_core/model/mob";
import type { MobDatabase } from "../../src/game_core/model/mob_database";
import { MobsVisualsConfigurer } from "../../src/game_core/visuals/mobs_visuals_configurer";

/** The first that fits counts. */
const CONTROLLERS: readonly (readonly [names: RegExp, set: string])[] = [
  [/^(alien_robot(Turret|EnergyCell)|cx_tentacle)/, "special_in_out"],
  [/^poloz_oskelt_head/, "special_oskelt_head"],
  [/^df_grausel/, "special_df_grausel"],
  [/^cx_foremother/, "special_foremother_phase01"],
  [/Grenade|Rocket/, "ranged2hGrenade_single"],
  [/Mashin|HeavyGun|rangeHeavy/, "rangedHeavy_autofire"],
  [/Flamer|Poison|marit/, "ranged2h_flamer"],
  [/range1h/, "ranged1h_single"],
  [/range|alien_quorVesh/, "ranged2h_single"],
  [/mage|bossFibbet/, "magic"],
  [/melee2h/, "melee2h"],
  [/Unarmed|Fist|poloz_rat|Tnt/, "meleeUnarmed"],
  [/./, "melee1h"],
];

/** `models` are the names of the folders that hold them. */
export function dressMobs(mobs: MobDatabase, models: readonly string[]): void {
  // Longest names first, so that the closest model wins: of "orc" and "orc_big", a mob
  // "orc_big_melee" gets "orc_big". The copy leaves the caller's list in its order.
  const byLength = [...models].sort((one, other) => other.length - one.length);
  for (const mob of mobs.map.values()) {
    // Variants share the model of the plain mob: "plagSolider_generalInfected" is sought as
    // "plagSolider_general".
    const plainId = mob.id.replace("Infected", "").replace("foremothersEyes", "foremother");
    const model = byLength.find((name) => plainId.startsWith(name)) ?? "minion_medium";
    // Goes by the full id, not the shortened one. The last pattern fits any id with a character in
    // it, so something is always found.
    const [, set] = CONTROLLERS.find(([names]) => names.test(mob.id))!;
    mob.setMeshResourceId(`models/${model}`);
    mob.setSkinId("default");
    mob.setAnimationSetId(`heroes/AnimationController_${set}.json`);
    // Tests the set and the id joined together. Turrets need a word of their own, as their set
    // begins with "special".
    mob.setAttackType(
      /^(ranged|magic)|Turret/.test(set + mob.id) ? AttackType.Ranged : AttackType.Melee,
    );
    // Needs the set chosen above, since the weapon has to suit the animations.
    arm(mob, set);
  }
  MobsVisualsConfigurer.configure(mobs);
}

/**
 * Sets that are neither ranged nor melee, such as "magic", get no weapon here. The grausel is told
 * by its id first, because its set begins with "special" and would leave it unarmed.
 */
function arm(mob: Mob, set: string): void {
  if (mob.id.startsWith("df_grausel")) {
    mob.mainWeaponModelResourceId = "df_grausel_machineGun";
    mob.secondWeaponModelResourceId = "df_grausel_heavyGun";
    mob.weaponControllerMain = mob.weaponControllerAdditional = "default";
  } else if (set.startsWith("ranged")) {
    mob.mainWeaponModelResourceId = "wp_rifle";
    mob.weaponControllerMain = "default";
  } else if (set.startsWith("melee")) {
    mob.mainWeaponModelResourceId = "wp_blade";
    mob.weaponControllerMain = "animatedMeleeWeapon";
  }
}

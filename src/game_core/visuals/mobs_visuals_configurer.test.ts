/*
 * Checks how the configurer spreads the table of looks over a mob database. Each case builds a
 * fresh database from the table's own ids, leaves out the ones it names, runs the configurer once
 * and then reads the mobs and the list of missing ids.
 */
import { expect, test } from "vitest";
import { MobDatabase } from "../model/databases/mob_database";
import { AttackType } from "../model/enums";
import { Mob } from "../model/units/mob";
import { MOB_LOOKS } from "./mob_looks";
import { MobsVisualsConfigurer } from "./mobs_visuals_configurer";

const ALL_MOBS: readonly string[] = MOB_LOOKS.flatMap((look) => look.mobs);

function configuredWithout(...absent: string[]) {
  const database = new MobDatabase();
  for (const id of ALL_MOBS.filter((id) => !absent.includes(id))) {
    const mob = new Mob(id);
    // Every mob starts as Melee, so a Ranged one afterwards can only come from its row.
    mob.setAttackType(AttackType.Melee);
    database.add(mob);
  }
  const missing = MobsVisualsConfigurer.configure(database);
  // Ask `mob` only for ids that were added: the `!` hides an absent one from the type check.
  return { missing, mob: (id: string) => database.getMob(id)! };
}

test("dresses every mob, those of one row in the same record", () => {
  const { missing, mob } = configuredWithout();
  expect(missing).toEqual([]);
  // Filtering instead of counting makes a failure list the undressed ids.
  expect(ALL_MOBS.filter((id) => !mob(id).visuals)).toEqual([]);
  expect(mob("minion_small_magic_red").visuals).toBe(mob("minion_small_magic").visuals);
  expect(mob("cx_crab_range1h").visuals).not.toBe(mob("cx_crab_melee1h").visuals);
});

test.each([
  { id: "poloz_oskelt_head1", attackType: AttackType.Melee },
  { id: "poloz_oskelt_head2", attackType: AttackType.Ranged },
  { id: "poloz_oskelt_head3", attackType: AttackType.Ranged },
  { id: "cx_crab_range1h", attackType: AttackType.Ranged },
  { id: "cx_crab_melee1h", attackType: AttackType.Melee },
])("$id attacks as $attackType.name", ({ id, attackType }) => {
  expect(configuredWithout().mob(id).getAttackType()).toBe(attackType);
});

test("reports a mob that the database lacks and dresses the others", () => {
  const { missing, mob } = configuredWithout("daemon_medium_spear");
  expect(missing).toEqual(["daemon_medium_spear"]);
  expect(mob("daemon_mediumInfected_spear").visuals).toBeDefined();
  expect(mob("darkHero_tamsel").visuals).toBeDefined();
});

// The head rows are dropped before the loop looks for their mobs, so even the absent head is not
// reported as missing. The second head keeps the Melee of the helper, though its row would make it
// Ranged.
test("leaves the heads of the oskelt as they are when one is absent", () => {
  const { missing, mob } = configuredWithout("poloz_oskelt_head3");
  expect(missing).toEqual([]);
  expect(mob("poloz_oskelt_head2").visuals).toBeUndefined();
  expect(mob("poloz_oskelt_head2").getAttackType()).toBe(AttackType.Melee);
});

test("does nothing without a database", () => {
  expect(MobsVisualsConfigurer.configure(null)).toEqual([]);
});

/*
 * Checks which script the factory picks for a fight, from its enemies or its uid. Each case builds
 * a fresh fight, creates a calculator and compares the class name of its script.
 */
import { expect, test } from "vitest";
import { FightInfo } from "../../campaign/fight_info";
import { CalculatorFactory } from "./calculator_factory";

const heads = ["poloz_oskelt_head1", "poloz_oskelt_head2", "poloz_oskelt_head3"] as const;

// Two of the three heads match neither serpent script and get the ordinary one. The uid that leads
// to FightAIQuor01 gives FightAIGrausel once df_grausel is among the enemies, so there the enemies
// outweigh the uid.
test.each([
  { enemies: [heads[0], "poloz_scorp"], script: "FightAIOskeltSpawn" },
  { enemies: heads, script: "FightAIOskeltFinal" },
  { enemies: [heads[0], heads[1]], script: "FightAI" },
  { enemies: ["df_grausel"], uid: "arc04_step010_point003_fight01", script: "FightAIGrausel" },
  { uid: "arc04_step010_point003_fight01", script: "FightAIQuor01" },
  { uid: "arc05_step009_point001_fight02", script: "FightAIForemother" },
  { uid: "arc05_step011_point001_fight03", script: "FightAIForemotherFinal" },
  { uid: "arc06_step011_point001_fight02", script: "FightAIGeneralInfected" },
  { uid: "arc01_step001_point001_fight01", script: "FightAI" },
])("fight $uid against $enemies runs by $script", ({ uid = "", enemies = [], script }) => {
  const fight = new FightInfo();
  fight.uid = uid;
  for (const id of enemies) fight.addEnemy(id, 1, 1, true);
  const create = () => CalculatorFactory.create(fight, null, undefined, () => 0);
  const calc = create();
  expect(calc.fightAI.constructor.name).toBe(script);
  expect(create().fightAI).not.toBe(calc.fightAI); // a restart begins anew
});

/*
 * Plays short fights with skills from the real catalogue and checks health, stats and behaviours.
 * The expected numbers therefore rest on the catalogue's tuning as well as on the code, and a
 * change to either can break them.
 */
import { expect, test } from "vitest";
import type { SkillId } from "../../../balance/skills";
import { SkillsCreation } from "../../../balance/skills_creation";
import { abilityHit } from "../../hit";
import { type FighterLiteral, fightOf } from "../../testing/test_fight";

const catalogue = SkillsCreation.create();
const skilled = (...ids: SkillId[]): FighterLiteral => ({
  skills: ids.map((id) => catalogue.getSkill(id)!),
});

test("only the first skill of a unit works", () => {
  const fight = fightOf({ heroes: [skilled("skill_dodge_10", "skill_stoneSkin")] });
  expect(fight.hero.getStat("dodge")).toBeCloseTo(0.1);
  // Stone skin, the second in the list, must not show up here at all.
  expect([...fight.calc.behaviors].map(String)).toEqual(["[skill SkillDodge]"]);
});

test("a unit whose skill keeps it from attacking still casts", () => {
  const hero = { ...skilled("skill_disable_attacks"), abilities: [{ damage: "30" }] };
  const fight = fightOf({ heroes: [{ ...hero, attacks: true }] });
  fight.run(10);
  expect(fight.enemy.health).toBe(100);
  fight.cast(fight.hero, [fight.enemy]);
  expect(fight.enemy.health).toBe(70);
});

test("stone skin softens abilities, not attacks", () => {
  const fight = fightOf({ enemies: [skilled("skill_stoneSkin")] });
  const hit = abilityHit(undefined, "Fire", 5);
  fight.enemy.onDamageReceived(fight.calc, hit);
  // The ability's 5 points shrink to 1; the same hit marked as no ability takes all 5, from 99 to
  // 94.
  expect(fight.enemy.health).toBe(99);
  fight.enemy.onDamageReceived(fight.calc, { ...hit, ability: false });
  expect(fight.enemy.health).toBe(94);
});

// The figures fit a share of 0.2 for each effect: 7 * 0.2 is 1.4, rounded down to 1, so 8; 50 *
// 0.2 * 3 is 30, so 80.
test.each([
  { effects: 0, damage: 7, loses: 7 },
  { effects: 1, damage: 7, loses: 8 },
  { effects: 3, damage: 50, loses: 80 },
])("$damage hurts by $loses under $effects effects", ({ effects, damage, loses }) => {
  const fight = fightOf({ heroes: [skilled("skill_ferrinSpecial")] });
  const { hero, enemy } = fight;
  // An `n1` of 0 lets the effects count for the skill without adding any vulnerability of their
  // own.
  for (let count = 0; count < effects; count++) fight.afflict(enemy, "eff_infected", { n1: 0 });
  fight.hurt(enemy, damage, hero);
  expect(100 - enemy.health).toBe(loses);
});

test("each hit poisons anew, a dodged one does not", () => {
  // With an attack of 0, all lost health comes from the poison.
  const hero = { ...skilled("skill_poison"), stats: { attack: 0, ability_power: 10 } };
  const fight = fightOf({ heroes: [hero], enemies: [{ health: 1000 }] });
  const { enemy } = fight;
  fight.strike(fight.hero, enemy);
  fight.strike(fight.hero, enemy);
  // A certain dodge for the third strike, which must leave the count of effects at 2.
  enemy.attributes.get("dodge")?.setBaseValue(1);
  fight.strike(fight.hero, enemy);
  expect(fight.calc.effectsManager.effects).toHaveLength(2);
  fight.run(11);
  expect(enemy.health).toBe(1000 - 2 * 30);
});

test("infected claws leave a living target more vulnerable with each hit", () => {
  const hero = { ...skilled("skill_infected"), stats: { attack: 40 } };
  // Enough health to outlast both hits of 40, since the skill skips a dead target.
  const fight = fightOf({ heroes: [hero], enemies: [{ health: 200 }] });
  for (const _hit of [1, 2]) fight.strike(fight.hero, fight.enemy);
  expect(fight.enemy.getStat("income_damage_mod")).toBeCloseTo(1.1);
});

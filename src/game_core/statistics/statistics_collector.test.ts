/*
 * Drives a StatisticsCollector through its handlers with stub units that offer only getId, then
 * reads the result back as grouped facts, serialized text, typed parameters and JSON. A new
 * collector for each test keeps facts from leaking between them, as the collector gathers them in
 * its own map.
 */
import { expect, test } from "vitest";
import { CollectableFactType } from "../model/enums";
import { SerializationService } from "../serialization/serialization_service";
import { StatisticsCollector } from "./statistics_collector";

const hero = { getId: () => "korvald_base" };
const mob = { getId: () => "dog" };

test("facts are told in texts, by kind", () => {
  const collector = new StatisticsCollector();
  collector.handleConsumableUsed({ id: "heal" });
  collector.handleAbilityUsed({ id: "abl_a" }, hero, [mob]);
  collector.handleDealDamage(hero, mob, {
    value: 100,
    incomeDamageModifier: 0.5,
    criticalModifier: 2,
  });
  collector.handleUnitDeath(undefined, mob);
  collector.handleUnitDeath(hero, mob);

  const told = [...collector.getData()].map(([type, facts]) => [
    type.name,
    ...facts.map((fact) => Object.fromEntries(fact.params)),
  ]);
  // The kinds do not come out as inserted: ConsumableUsed went in first and is told last. Damage
  // is 100 * 0.5 = "50", with crit kept apart, and the omitted income damage becomes the text
  // "null".
  expect(told).toEqual([
    ["Kill", { victim_uid: "dog" }, { victim_uid: "dog", attacker_uid: "korvald_base" }],
    ["Damage", { attacker_uid: "korvald_base", target_uid: "dog", damage: "50", crit: "2" }],
    ["AbilityUsed", { ability_id: "abl_a", caster_id: "korvald_base", income_damage: "null" }],
    ["ConsumableUsed", { consumable_id: "heal" }],
  ]);
});

test("what was handed out stays when the collection starts anew", () => {
  const collector = new StatisticsCollector();
  collector.handleConsumableUsed({ id: "heal" });
  const sent = collector.getData();
  collector.flushData();
  expect(sent.get(CollectableFactType.ConsumableUsed)).toHaveLength(1);
  expect(SerializationService.serialize(collector.getData())).toBe("cy20:haxe.ds.EnumValueMapg");
});

test("facts are read back as numbers and as JSON", () => {
  const collector = new StatisticsCollector();
  collector.handleDealDamage(hero, mob, { value: 5, incomeDamageModifier: 0.5 });
  const [fact] = collector.getFactsWithType(CollectableFactType.Damage)!;
  // The stored text "2.5" loses its fraction as an integer, and the missing crit, stored as
  // "null", reads as 0.
  expect([
    fact!.getParamAsFloat("damage"),
    fact!.getParamAsInt("damage"),
    fact!.getParamAsInt("crit"),
  ]).toEqual([2.5, 2, 0]);
  collector.flushData();
  collector.handleMissionCompleted("m", "arc00");
  expect(collector.getStringifyedData()).toBe(
    '{"MissionCompleted":[{"mission_uid":"m","arcUid":"arc00"}]}',
  );
});

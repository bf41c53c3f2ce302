// Follows what the catalogue names by text and the compiler can't check.
import { expect, test } from "vitest";
import type { ValueArray } from "../fight/value_array";
import { Utils } from "../formula/utils";
import { EffectTarget } from "../model/enums";
import type { AbilityDescription } from "../model/units/ability_description";
import { MOB_LOOKS } from "../visuals/mob_looks";
import { HERO_ABILITIES } from "./abilities/heroes";
import { AbilitiesCreation } from "./abilities_creation";
import { ConsumablesCreation } from "./consumables_creation";
import type { EffectDescription } from "./effect_description";
import { EFFECTS } from "./effects";
import { EffectsCreation } from "./effects_creation";
import { HEROES } from "./heroes";
import { HeroesCreation } from "./heroes_creation";
import { MAX_HERO_LEVEL } from "./levels/hero_growth";
import { SkillsCreation } from "./skills_creation";

/**
 * Built once while the file loads and then shared by the tests. A failure here, such as an id in
 * two tables, stops the whole file before any test runs.
 */
const database = AbilitiesCreation.getAbilitiesDatabase();
const abilities = [...database.map.values()];
/**
 * The effects as they stand alone, without the `effectsOn` of any ability.
 */
const effects = Object.keys(EFFECTS).map((id) => EffectsCreation.getEffect(id)!);
const heroes = HeroesCreation.getHeroDatabase().getAll();
const skills = [...SkillsCreation.create().map.values()];
const consumables = ConsumablesCreation.getConsumablesDatabase().getConsumables();

/**
 * Needs a prefix, a colon and a path: "textures_ui:abilities_fist_red" passes, while a missing
 * colon, a hyphen or a space fails.
 */
const ASSET_ID = /^[a-z]\w*:[\w/.]+$/;

/** Numbers that the fight adds to those of the ability. */
const OF_THE_FIGHT = new Map([
  ["ability_power", 100],
  ["max_health", 1000],
  ["attack", 100],
]);

// The plain numbers have to be changed by hand when a record is added or removed. Hero abilities
// are counted from their table, so the 112 covers the other tables only. A mob that stands in
// several looks counts once, because of the set.
test("holds every record of the game", () => {
  const heroCount = Object.keys(HEROES).length;
  expect({
    abilities: abilities.length,
    effects: effects.length,
    skills: skills.length,
    consumables: consumables.length,
    heroes: heroes.length,
    heroLevels: heroes.flatMap((hero) => [...hero.getDefaultCharacter()!.levels.keys()]).length,
    dressedMobs: new Set(MOB_LOOKS.flatMap((look): readonly string[] => look.mobs)).size,
  }).toEqual({
    abilities: 112 + Object.keys(HERO_ABILITIES).length,
    effects: 43,
    skills: 10,
    consumables: 7,
    heroes: heroCount,
    heroLevels: heroCount * MAX_HERO_LEVEL,
    dressedMobs: 249,
  });
});

test("abilities name only abilities that exist", () => {
  const named = abilities.flatMap((ability) => {
    const offered = ability.properties.get("uids") as ValueArray | undefined;
    const follower = ability.properties.get("aim_ability_id") as string | undefined;
    return [...(offered?.impl.map((uid) => uid.asString()) ?? []), ...(follower ? [follower] : [])];
  });
  // Guards the next check: if the property names changed and nothing was collected, an empty list
  // would pass it.
  expect(named).toHaveLength(10);
  expect(named.filter((id) => !database.getAbilityDescription(id))).toEqual([]);
});

test("pictures have well-formed ids", () => {
  const pictures = [
    ...abilities.map((ability) => ability.iconResourceId),
    ...heroes.map((hero) => hero.iconResourceId!),
    ...consumables.flatMap((rune) => [rune.smallIconResourceId, rune.bigIconResourceId]),
  ];
  expect(pictures.filter((id) => !ASSET_ID.test(id))).toEqual([]);
});

test("every formula finds its numbers in the ability that uses it", () => {
  const faults = abilities.flatMap((ability) =>
    formulasOf(ability)
      .filter((formula) => !canEvaluate(formula, ability))
      .map((formula) => `${ability.id}: ${formula}`),
  );
  expect(faults).toEqual([]);
});

// The first half sees the target that the ability puts in place of the effect's own, the second
// that this has not leaked into the effect as others get it.
test("the general's aim ends in a gain for his own side, other attack buffs stay as they are", () => {
  const [gain] = database.getAbilityDescription("abl_ps_general2buff")!.effects!;
  expect(gain).toMatchObject({ id: "eff_buff_attack", target: EffectTarget.AllyParty });
  expect(EffectsCreation.getEffect("eff_buff_attack").target).toBe(EffectTarget.Target);
});

test("a hero comes back whole from the data file's format", () => {
  expect(HeroesCreation.rereadZerethan()).toEqual(heroes.find(({ id }) => id === "zerethan_base"));
});

/**
 * An ability without a damage formula contributes "0", which needs no variables.
 */
function formulasOf(ability: AbilityDescription): string[] {
  return [ability.damageFormula ?? "0", ...(ability.effects ?? []).flatMap(numbersOf)];
}

/**
 * Picks formulas by key, since other properties such as "attribute_id" or "damage_type" hold plain
 * names that would not evaluate.
 */
function numbersOf({ properties }: EffectDescription): string[] {
  return [...properties.keys()]
    .filter((key) => /^(duration|ticks|value\w*|ap_\w+|x_\w+)$/.test(key))
    .map((key) => properties.get(key) as string);
}

function canEvaluate(formula: string, ability: AbilityDescription): boolean {
  // Made anew for each ability because "cd" is its own cooldown. For "abl_hero_basic" the formula
  // `ability_power * cd * n1` is worked out with 100, 4.5 and 1, which gives 450.
  const variables = Utils.merge(
    ability.properties.getMap(),
    new Map([...OF_THE_FIGHT, ["cd", ability.cooldown]]),
  );
  try {
    // Damage over time names a property that holds a formula of its own.
    const result = Utils.evaluateToString(formula, variables);
    // A first result that is already a finite number is enough. Otherwise it is taken as a formula
    // and evaluated once more with the same variables; infinity or NaN then counts as a fault.
    return Number.isFinite(Number(result)) || Number.isFinite(Utils.evaluate(result, variables));
  } catch {
    // A throw becomes a plain false, so the test goes on and lists every faulty formula together.
    return false;
  }
}

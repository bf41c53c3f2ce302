/*
 * Runs a table of small abilities through DescriptionConverter and compares the filled template
 * with the expected text. Each case gives only what it needs; the test body supplies defaults,
 * builds a new AbilityDescription and HeroLevelValues, and converts once, so cases share no state.
 * The expected texts also pin the order of the token replacements and the rounding, which differs
 * from token to token.
 */
import { expect, test } from "vitest";
import { EffectDescription } from "../balance/effect_description";
import { BalanceValues } from "../model/balance_values";
import { PropertyMap, type PropertyValue } from "../model/property_map";
import { record } from "../model/record";
import { AbilityDescription } from "../model/units/ability_description";
import { HeroLevelValues } from "../model/units/hero_level_values";
import { DescriptionConverter } from "./description_converter";

type Properties = Record<string, PropertyValue>;

interface Case {
  readonly shows: string;
  readonly ability?: string;
  readonly formula?: string;
  /**
   * These become the ability's properties, so formulas and effects can refer to them by name.
   */
  readonly n?: Properties;
  readonly effects?: readonly (Properties & { id?: string })[];
  /**
   * Left out, it is 1000, so a coefficient of 0.3 shows as 300.
   */
  readonly power?: number;
  readonly level?: number;
  readonly template: string;
  readonly text: string;
}

/**
 * With the reference of 140, power 140 is a ratio of 1, halfway from 0.5 to 1.5, and so gives 20.
 * Power 280 is a ratio of 2 and gives 40: the line goes on past value_max instead of stopping at
 * 30.
 */
const SCALED = {
  id: "eff_dodge_apScaling",
  value_min: "10",
  value_max: "30",
  ap_min: "0.5",
  ap_max: "1.5",
};

const cases: Case[] = [
  { shows: "a text without tokens", template: "Hits.", text: "Hits." },
  {
    shows: "damage, rounded down",
    formula: "ability_power * n1",
    n: { n1: 0.5559 },
    template: "DAMAGE and DAMAGE",
    text: "555 and 555",
  },
  {
    shows: "a share in per cent",
    n: { n1: 0.15, n2: 2.5 },
    effects: [{ value: "n1", duration: "n2" }],
    template: "EFF1_VALUE% for EFF1_TIME s, EFF2_TIME",
    text: "15% for 2.5 s, EFF2_TIME",
  },
  {
    shows: "a share without the sign rounded down",
    n: { n1: 0.2 },
    effects: [{ value: "n1" }],
    template: "EFF1_VALUE N1",
    text: "0 0",
  },
  {
    shows: "a value that names a formula",
    n: { dot_formula: "ability_power * n4", n4: 0.3 },
    effects: [{ value: "dot_formula" }],
    template: "EFF1_VALUE",
    text: "300",
  },
  {
    shows: "a scaled value at the level's reference",
    power: 140,
    effects: [SCALED],
    template: "EFF1_VALUE",
    text: "20",
  },
  {
    shows: "a scaled value beyond its range",
    power: 280,
    effects: [SCALED],
    template: "EFF1_VALUE",
    text: "40",
  },
  {
    shows: "a scaled value at the highest level",
    power: 15684,
    level: 50,
    effects: [SCALED],
    template: "EFF1_VALUE",
    text: "20",
  },
  {
    shows: "orveil's three values",
    ability: "abl_hero_orveil_base",
    n: { n1: 0.07, n3: 3.9 },
    effects: [{ value_1: "n1", value_2: "n1", value_3: "n3" }],
    template: "EFF1_VALUE1% EFF1_VALUE3",
    text: "7.000000000000001% 3",
  },
  {
    shows: "marit's damage with that over time",
    ability: "abl_hero_marit_base",
    formula: "100",
    n: { dot_formula: "ability_power * n1", n1: 0.05 },
    template: "DAMAGE",
    text: "150",
  },
  {
    shows: "nimra's damage for each effect",
    ability: "abl_hero_nimra_base",
    formula: "100 + 30 * (effects + effects_stun)",
    template: "DAMAGE +EFF1_VALUE",
    text: "100 +60",
  },
  {
    shows: "solvane's grenades",
    ability: "abl_hero_solvane_base",
    n: {
      damage1: 0.1,
      damage2: 0.2,
      damage3: 0.3,
      eff1_value: 0.25,
      eff1_time: 4,
      eff2_value: 0.5,
      eff2_time: 5,
      value3: 6,
    },
    template: "DAMAGE_1 DAMAGE_2 DAMAGE_3 EFF1_VALUE% EFF2_TIME VALUE_3",
    text: "100 200 300 25% 5 6",
  },
];

test.each(cases)("$shows", (given) => {
  const description = new AbilityDescription(given.ability ?? "abl_a");
  description.cooldown = 10;
  description.requiredRage = 30;
  description.setProperties(new Map(Object.entries(given.n ?? {})));
  if (given.formula) description.setDamageFormula(given.formula);
  // The position in this list decides the token: the first effect fills EFF1, the second EFF2. The
  // default id is in neither of the converter's effect sets, so such a value is neither scaled nor
  // shown with decimals.
  description.setEffects(
    (given.effects ?? []).map(({ id = "eff_a", ...properties }) =>
      record(EffectDescription, {
        id,
        properties: new PropertyMap(new Map(Object.entries(properties))),
      }),
    ),
  );
  // Level 2, the default, has the reference 140. The case at level 50 lies beyond this short table
  // and still expects 20, so its reference must be close to 15684.
  const levels = new HeroLevelValues();
  levels.setAbilityPowerValues([0, 100, 140]);
  const text = new DescriptionConverter(levels).convertAbilityDescription(
    given.level ?? 2,
    { ability_power: given.power ?? 1000 },
    description,
    given.template,
    new BalanceValues(),
  );
  expect(text).toBe(given.text);
});

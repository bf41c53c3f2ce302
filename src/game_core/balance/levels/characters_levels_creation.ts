// The stats of every hero at every level, out of one row of numbers a hero.
import type { Character } from "../../model/units/character";
import { CharacterLevel } from "../../model/units/character_level";
import { grownValue, MAX_HERO_LEVEL } from "./hero_growth";

/** Health of a plain hero at level 1. */
const COMMON_HEALTH = 2175;

/**
 * Health (per cent of the common one), attack and ability power at level 1; then what stays the
 * same at every level: seconds between attacks, critical chance, rage income, priority as a target
 * and the weight of the ability power in the hero's power.
 */
type HeroRow = readonly [number, number, number, number, number, number, number, number];

const HEROES = {
  korvald: [100, 120, 85, 5, 0.05, 5, 5, 1],
  tessk: [95, 110, 95, 6, 0.15, 4, 5, 0.8],
  ombrin: [90, 90, 120, 5, 0.05, 5, 5, 1.1],
  hallek: [100, 100, 100, 5, 0.1, 6.5, 5, 1.14],
  veltran: [100, 100, 100, 4, 0.05, 3.5, 5, 0.86],
  quor: [105, 95, 100, 4, 0.05, 3.5, 5, 0.92],
  solvane: [100, 105, 95, 3, 0.05, 5, 5, 0.98],
  cindra: [95, 100, 105, 5, 0.05, 4, 5, 0.83],
  marit: [105, 100, 95, 5, 0.05, 5, 5, 1.3],
  ferrin: [95, 95, 110, 5, 0.05, 5, 5, 0.8],
  nimra: [105, 105, 90, 5, 0.05, 5, 5, 0.94],
  orveil: [90, 95, 120, 4, 0.05, 5, 5, 0.8],
  brannoc: [120, 95, 85, 4, 0.05, 6, 10, 1.04],
  tamsel: [90, 90, 120, 5, 0.05, 5, 5, 1.05],
  dorren: [105, 95, 100, 5, 0.05, 4, 5, 1.08],
  galdemar: [95, 105, 100, 5, 0.05, 3.5, 5, 1.18],
  lord: [100, 100, 100, 4, 0.05, 5, 5, 1],
  zerethan: [115, 97.5, 85, 8, 0.05, 6, 10, 1.07],
  kestor: [110, 100, 100, 4, 0.05, 4, 5, 0.82],
  wenna: [90, 115, 95, 4, 0.05, 5, 5, 1.12],
  rilk: [105, 105, 90, 4, 0.05, 3.5, 5, 0.97],
  elwin: [90, 95, 110, 4, 0.05, 5, 5, 0.95],
  lurran: [95, 115, 90, 4, 0.05, 5, 5, 0.97],
  pibbo: [95, 100, 105, 3, 0.2, 6, 5, 1.06],
  vorrel: [95, 105, 95, 4, 0.05, 3.5, 5, 1.03],
} as const satisfies Record<string, HeroRow>;

type HeroName = keyof typeof HEROES;

function levelOf(row: HeroRow, id: number): CharacterLevel {
  const [health, attack, abilityPower, attackSpeed, critical, rageIncome, priority, weight] = row;
  const level = new CharacterLevel(
    id,
    new Map([
      ["health", grownValue(COMMON_HEALTH * health, id)],
      ["attack", grownValue(attack * 100, id)],
      ["attack_speed", attackSpeed],
      ["critical", critical],
      ["ability_power", grownValue(abilityPower * 100, id)],
      ["rage_income", rageIncome],
      ["rage_outcome", 0],
      ["priority", priority],
    ]),
  );
  level.abilityValue = weight;
  return level;
}

/** `create_korvald` and its siblings each give a character the levels 1 to 50 of their hero. */
export const CharactersLevelsCreation = Object.fromEntries(
  Object.entries(HEROES).map(([name, row]) => [
    `create_${name}`,
    (character: Character) => {
      for (let id = 1; id <= MAX_HERO_LEVEL; id++) character.setLevel(levelOf(row, id));
    },
  ]),
) as { readonly [Name in HeroName as `create_${Name}`]: (character: Character) => void };

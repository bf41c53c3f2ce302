/*
 * Pins the numbers of the default balance: soft to hard prices, the steps of the power table,
 * difficulty limits, mission power and rage income. One set of balance values and one calculator
 * serve several tests, which just read from them. The literals are the contract here, so a change
 * to the balance tables or to the order of the arithmetic shows up as a changed number.
 */
import { expect, test } from "vitest";
import { FightInfo } from "../campaign/fight_info";
import { Mission } from "../campaign/mission";
import { Balance } from "../model/balance";
import { BalanceValues } from "../model/balance_values";
import { MobDatabase } from "../model/databases/mob_database";
import { MissionDifficulty } from "../model/enums";
import { record } from "../model/record";
import { Attribute } from "../model/units/attribute";
import { CharacterLevel } from "../model/units/character_level";
import { Mob } from "../model/units/mob";
import { RageCalculator } from "../model/units/rage_calculator";
import { PowerCalculatorImpl } from "./power_calculator_impl";
import { SoftCostCalculator } from "./soft_cost_calculator";

const values = new BalanceValues();
const powers = new PowerCalculatorImpl(values);

// Even 0 soft costs 1 hard, the least price. The largest amounts go on at the rate of 2500000:
// 10000000 costs 4 * 1742 = 6968, and 3000000 costs 1.2 * 1742 = 2090.4, cut to 2090.
test.each([
  [0, 1],
  [100, 1],
  [500, 3],
  [999, 6],
  [1000, 7],
  [4999, 23],
  [5000, 23],
  [5001, 24],
  [10000, 38],
  [2500000, 1742],
  [3000000, 2090],
  [10000000, 6968],
])("%d soft cost %d hard", (soft, hard) => {
  expect(new SoftCostCalculator(values).getCostInHard(soft)).toBe(hard);
});

// A power that stands on a step is its own lower step, while the larger one must be strictly
// above: 1065 gives 1065 and 1491. Below the first step the lower answer is 0, and with nothing
// larger to offer the answer is undefined.
test.each([
  { power: 0, lower: 0, larger: 1065 },
  { power: 1064, lower: 0, larger: 1065 },
  { power: 1065, lower: 1065, larger: 1491 },
  { power: 159962, lower: 153072, larger: 159963 },
  { power: 159963, lower: 159963, larger: undefined },
  { power: 200000, lower: 167034, larger: undefined },
])("power $power lies between the steps $lower and $larger", ({ power, lower, larger }) => {
  expect([values.getNextLowerPower(power), values.getNextLargerPower(power)]).toEqual([
    lower,
    larger,
  ]);
});

test("a damage rune's damage is known at the steps alone", () => {
  expect([0, 1065, 1066].map((power) => values.getDamageValueForPower(power))).toEqual([
    100,
    600,
    undefined,
  ]);
  expect(values.getMaxDamageValue()).toBe(94104);
});

// Each limit belongs to the easier side: 950 is still Easy and 1200 still Medium, and one point
// more tips either over.
test.each([
  [950, MissionDifficulty.Easy],
  [951, MissionDifficulty.Medium],
  [1200, MissionDifficulty.Medium],
  [1201, MissionDifficulty.Hard],
])("a power of %d against 1000 is %s", (theirs, difficulty) => {
  expect(powers.compareTeamPowers(1000, theirs)).toBe(difficulty);
});

test("a mission is as strong as its strongest fight, unless it says otherwise", () => {
  const mobs = new MobDatabase();
  const dog = new Mob("dog");
  dog.setLevel(Object.assign(new CharacterLevel(1, new Map()), { power: 120 }));
  // This level has no power set, so the second dog of the fight below adds nothing.
  dog.setLevel(new CharacterLevel(2, new Map()));
  mobs.add(dog);
  const fight = new FightInfo();
  fight.addEnemy("dog", 1, 1, true);
  fight.addEnemy("dog", 2, 1, true);
  fight.addEnemy("korvald_base", 1, 50, false);
  const weak = new FightInfo();
  weak.addEnemy("dog", 1, 1, true);

  const mission = record(Mission, { fights: [weak, fight] });
  // The stronger fight counts 120 for the first dog and 50 for korvald_base, which is not in the
  // mob database; the weak fight has just the 120.
  expect(powers.calculateMissionPower(mission, mobs)).toBe(170);
  expect(powers.calculateMissionPower(record(Mission, { power: 5 }), mobs)).toBe(5);
  expect(powers.calculateMissionPower(record(Mission, { fights: [] }), mobs)).toBe(0);
});

// The 0.28 is what cutting 0.29 to whole hundredths gives in floating point, where 0.29 * 100
// falls just below 29; 0.3 * 100 is exactly 30.
test.each([
  [0.3, 0.3],
  [0.29, 0.28],
  [5, 5],
])("a rage income of %d gives %d", (income, rage) => {
  const unit = { attributes: new Map([["rage_income", new Attribute(income)]]) };
  expect(new RageCalculator(new Balance()).calculateIncomeRage(unit, 1000)).toBe(rage);
});

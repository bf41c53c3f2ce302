/*
 * Checks `Party` for the limits of its rage pool, which stops at 100 and refuses a payment it
 * can't cover, and for which slots count as free.
 */
import { describe, expect, test } from "vitest";
import { Party } from "./party";
import { fightOf } from "./testing/test_fight";

// 99.5 and 1 would make 100.5, which is cut to 100; paying exactly what the pool holds succeeds.
test.each([
  { pool: 99.5, gain: 1, holds: 100 },
  { pool: 30, pay: 40, paid: false, holds: 30 },
  { pool: 30, pay: 30, paid: true, holds: 0 },
])("a pool of $pool then holds $holds", ({ pool, gain, pay, paid, holds }) => {
  const party = new Party(0, 3);
  party.addRage(pool);
  if (gain !== undefined) party.addRage(gain);
  if (pay !== undefined) expect(party.removeRage(pay)).toBe(paid);
  expect(party.rage).toBe(holds);
});

describe("slots", () => {
  test("are free when empty or when their unit is dead", () => {
    const { calc, heroes } = fightOf({ heroes: [{}, {}, {}] });
    const { left } = calc.field;
    left.removeUnit(heroes[1]!);
    // Health is set directly, so the dead unit keeps its slot and `getUnits` still lists it.
    heroes[2]!.health = 0;
    expect(left.getFreeSlotsIndices()).toEqual([1, 2]);
    expect(left.getFreeSlotsIndices([2])).toEqual([1]);
    expect(left.getUnits()).toEqual([heroes[0], heroes[2]]);
  });

  test("an empty party has no list of units", () => {
    const party = new Party(0, 3);
    expect([party.isEmpty(), party.getUnits()]).toEqual([true, undefined]);
  });
});

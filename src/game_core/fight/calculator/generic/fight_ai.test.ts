/*
 * Plays small fights through the calculator and checks both the field and the commands sent to the
 * presentation. Reading the commands also empties them, so each test reads once before the step it
 * is about and then sees only what that step sent.
 */
import { expect, test } from "vitest";
import { abilityHit } from "../../hit";
import { fightOf } from "../../testing/test_fight";

test("reserves follow the fallen, the last one first", () => {
  const ids = ["a", "b", "c", "d", "e"];
  const fight = fightOf({ enemies: ids.map((id) => ({ id })) });
  const { calc } = fight;
  const line = () => calc.field.right.units.map((unit) => unit?.getId());
  const fell = (slot: number) =>
    calc.field.right.getUnit(slot)?.onDamageReceived(calc, abilityHit(undefined, "Fire", 1000));
  // Three slots take a, b and c; d and e wait in that order, so e enters first.
  expect(line()).toEqual(["a", "b", "c"]);
  fight.commands();
  fell(1);
  expect(line()).toEqual(["a", "e", "c"]);
  const [bind] = fight.commands("bind_unit");
  expect(bind?.args).toMatchObject({ index: 1, unit_id: "e" });
  // The reserve belonged to the line-up from the start, so its bind command carries no
  // description.
  expect(bind?.getArguments()?.exists("state")).toBe(false);
  fell(0);
  // The first blow fells a and brings in d, the last reserve; the second fells d and leaves the
  // slot empty.
  fell(0);
  expect(line()).toEqual([undefined, "e", "c"]);
  expect(calc.fightAI.unitsRight.map((unit) => unit.getId())).toEqual(ids);
});

test("a unit that joins later brings what the presentation needs to build it", () => {
  const fight = fightOf({});
  const { calc, enemy } = fight;
  fight.commands();
  const joins = (slot: number, partyId = 1) =>
    calc.addUnitToFight(enemy.teamMember, partyId, slot, { isNewUnit: true });
  expect(joins(2)?.party).toBe(calc.field.right);
  const [bind] = fight.commands();
  const state = bind?.getArguments()?.get("state")?.asDictionary();
  expect(state?.get("is_mob")?.asBoolean()).toBe(true);
  expect(state?.get("state")?.asDictionary().getString("unit_id")).toBe("mob");
  expect(joins(2)?.party).toBeUndefined(); // waits in reserve
  // No party has the id 7, so no unit is made at all.
  expect(joins(0, 7)).toBeUndefined();
  // Neither the waiting unit nor the refused one may send a command.
  expect(fight.commands()).toEqual([]);
});

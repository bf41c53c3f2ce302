/*
 * Pins the text format from both sides. Tables pair values with their exact texts, list texts that
 * are only read, and list texts that must fail with a set message. Further tests cover records,
 * records that name each other, texts that ask for huge work, and made-up values that are sent
 * there and back and then damaged. The expected texts spell out registered names, so renaming a
 * registered class or enumeration breaks them even when its code still works.
 */
import { describe, expect, test } from "vitest";
import { CampaignState } from "../campaign/campaign_state";
import { PassedPointState } from "../campaign/passed_point_state";
import {
  CharacterClassEnum,
  CollectableFactType,
  HeroStatus,
  Sound,
  UnitSpecies,
} from "../model/enums";
import { Player } from "../model/player/player";
import { PlayerHero } from "../model/player/player_hero";
import { record } from "../model/record";
import { CharacterClass } from "../model/units/character_class";
import { Modifier } from "../model/units/modifier";
import { seededRandom } from "../random";
import { LinkedList, ObjectMap } from "./collections";
import { EnumValueMap } from "./enum_value_map";
import { IntMap } from "./int_map";
import { SerializationService } from "./serialization_service";

/**
 * Taking the methods off the class works because none of them uses "this".
 */
const { serialize, serializeLinked, deserialize } = SerializationService;

/**
 * The end of a tree node: its key, an empty list as value, no right branch and height 1. The two
 * "g" close the node and the map around it.
 */
const KILL =
  "wy40:game.core.statistics.CollectableFactTypey4:Kill:0y5:valueahy5:rightny7:_heighti1gg";

// Each row is checked in both directions. Whole numbers turn into reals beyond 2147483647 on
// either side of zero, so -2147483648 is written with "d". The length after "y" counts encoded
// characters: "é" becomes %C3%A9 and counts 6.
test.each([
  [null, "n"],
  [0, "z"],
  [5, "i5"],
  [-5, "i-5"],
  [2147483647, "i2147483647"],
  [2147483648, "d2147483648"],
  [-2147483648, "d-2147483648"],
  [1.5, "d1.5"],
  [0.1 + 0.2, "d0.30000000000000004"],
  [1e21, "d1e+21"],
  [Number.NaN, "k"],
  [Number.NEGATIVE_INFINITY, "m"],
  ["", "y0:"],
  ["a b+c", "y9:a%20b%2Bc"],
  ["é", "y6:%C3%A9"],
  ["100%", "y6:100%25"],
  [["ab", "ab"], "ay2:abR0h"],
  [[null, null, 1, null], "au2i1nh"],
  [{ x: 1 }, "oy1:xi1g"],
  [Sound.ButtonClick, "wy15:game.core.Soundy11:ButtonClick:0"],
  [
    [HeroStatus.Training, HeroStatus.Available],
    "awy20:game.core.HeroStatusy8:Training:0wR0y9:Available:0h",
  ],
  [new Date(1500000000000), "v1500000000000"],
  [new Map([["a", 1]]), "by1:ai1h"],
  [new IntMap([[3, "x"]]), "q:3y1:xh"],
  [new Uint8Array([0, 255, 62, 7, 200]), "s7:AP8%B8g"],
  [new EnumValueMap(), "cy20:haxe.ds.EnumValueMapg"],
  [
    EnumValueMap.of([[CollectableFactType.Kill, []]]),
    `cy20:haxe.ds.EnumValueMapy4:rootcy16:haxe.ds.TreeNodey4:leftny3:key${KILL}`,
  ],
])("%s is written %s and read back", (value, text) => {
  expect(serialize(value)).toBe(text);
  expect(deserialize(text)).toEqual(value);
});

// Among these are forms that the writer does not produce: "+" for a space, an enum value by its
// index, and a written date. "i5xyz" gives 5 because reading stops after the first value.
test.each([
  ["y3:a+b", "a b"],
  ["i5xyz", 5],
  ["v2017-07-14 02:40:00", new Date(1500000000000)],
  ["jy15:game.core.Sound:2:0", Sound.Jump],
  ["wy21:game.core.UnitSpeciesy5:Alien:0", UnitSpecies.Alien],
  ["Ay16:game.core.Player", Player],
  ["By15:game.core.Sound", Sound],
])("%s is read", (text, value) => {
  const read = deserialize(text);
  // Enum values and enumerations must be the very same objects, since code may compare them by
  // identity. A date is made anew and can only be equal.
  if (typeof value === "object" && !(value instanceof Date)) expect(read).toBe(value);
  else expect(read).toEqual(value);
});

// Positions count from 0: in "ai1?" the list takes 0, the number 1 and 2, so "?" is at 3. A name
// that is no text is shown by its type alone, which keeps the record's own "toString" field from
// being called.
test.each([
  ["", "Invalid char  at position 0"],
  ["ai1?", "Invalid char ? at position 3"],
  ["r0", "Invalid reference"],
  ["R0", "Invalid string reference"],
  ["y9:abc", "Invalid string length"],
  ["y-1:abc", "Invalid string length"],
  ["s4:ab", "Invalid bytes length"],
  ["oy1:xi1", "Invalid object"],
  ["oi1i1g", "Invalid object key"],
  ["q:1i1", "Invalid IntMap format"],
  ["cy4:Beepg", "Class not found Beep"],
  ["cy15:game.core.Soundg", "Class not found game.core.Sound"],
  ["coy8:toStringi1gg", "Class not found (object)"],
  ["wy16:game.core.Playery1:a:0", "Enum not found game.core.Player"],
  ["wy15:game.core.Soundy4:Beep:0", "No such constructor Beep"],
  ["wy15:game.core.Soundy4:Jump0", "Invalid enum format"],
  ["wy15:game.core.Soundy4:Jump:1i1", "Constructor Jump does not need parameters"],
  ["jy15:game.core.Sound:99:0", "Unknown enum index game.core.Sound@99"],
  ["Cy16:game.core.Playerg", "Invalid custom data"],
  ["xy4:oops", "oops"],
])("%s fails: %s", (text, error) => {
  // An Error instance demands the whole message; a plain string would be content with a part of
  // it.
  expect(() => deserialize(text)).toThrow(new Error(error));
});

describe("records", () => {
  test("have the fields of the text and no constructor's values", () => {
    const hero = deserialize<PlayerHero>("cy20:game.core.PlayerHeroy6:heroIdy1:ay5:extrai1g");
    expect(hero).toBeInstanceOf(PlayerHero);
    // Spreading copies own fields only, so a default set by the constructor would show up here as
    // an extra field.
    expect({ ...hero }).toEqual({ heroId: "a", extra: 1 });
    expect(serialize(hero)).toBe("cy20:game.core.PlayerHeroy6:heroIdy1:ay5:extrai1g");
  });

  test("of all depths come back equal", () => {
    const player = new Player(7);
    const hero = new PlayerHero("korvald_base", 3);
    player.addPlayerToTeam(hero, 2);
    player.playerHeroes.push(hero, new PlayerHero("tessk_base", 1));
    player.consumableInventory.addItem("cons_heal_1", 3);
    expect(deserialize(serialize(player))).toEqual(player);

    const state = new CampaignState();
    state.openedArcsPassedPoints.set("arc00", [record(PassedPointState, { uid: "a" })]);
    expect(deserialize(serialize(state))).toEqual(state);
  });

  // In the linked text the list is value 0 and the class value 1, so its second place in the list
  // and each synergy's way back are written as "r1". Without references the writer goes round the
  // circle until the depth limit stops it.
  test("that name each other are linked in data files and refused elsewhere", () => {
    const clazz = new CharacterClass(CharacterClassEnum.Class1, "icon");
    clazz.addSynergy(CharacterClassEnum.Class2, "health", 0.05);
    clazz.addSynergy(CharacterClassEnum.Class3, "attack", 0.05);
    const [first, second] = deserialize<CharacterClass[]>(serializeLinked([clazz, clazz]));
    expect(second).toBe(first);
    expect(first?.synergies[1]?.sourceClass).toBe(first);
    expect(first?.synergies[1]?.modifier).toEqual(new Modifier(2, "attack", 0.05));
    expect(() => serialize(clazz)).toThrow("contains itself");
  });

  // Plain assignment to "__proto__" would replace the prototype, and "admin" would then be found
  // through it.
  test("only ever get fields of their own", () => {
    const read = deserialize<object>("oy9:__proto__oy5:admintgy8:toStringi1g");
    expect(Object.getPrototypeOf(read)).toBe(Object.prototype);
    expect(Object.keys(read)).toEqual(["__proto__", "toString"]);
    expect("admin" in read).toBe(false);
    expect("admin" in {}).toBe(false);
  });
});

// The outer list is value 0 and the inner one value 1, so "r1" names the inner list again.
test("players' texts cannot refer to what was read", () => {
  expect(deserialize("aahr1h")).toEqual([[], []]);
  expect(() => SerializationService.deserializeUntrusted("aahr1h")).toThrow("Invalid reference");
});

test("functions and unknown classes are not written", () => {
  expect(() => serialize(() => 1)).toThrow(new Error("Cannot serialize function"));
  expect(() => serialize({ a: new (class Stranger {})() })).toThrow("Cannot serialize Stranger");
});

// Each text is short for the work it asks for, or nested far beyond the depth limit. The long
// number overflows to Infinity and is returned without an error.
test.each([
  ["deep lists", "a".repeat(1_000_000)],
  ["deep records", "oy1:a".repeat(200_000)],
  ["deep errors", "x".repeat(1_000_000)],
  ["endless nulls", `a${"u999999999".repeat(10)}h`],
  ["endless parameters", "wy15:game.core.Soundy4:Jump:999999999"],
  ["a long number", `i${"9".repeat(1_000_000)}?`],
])("%s end at once", (_, text) => {
  const start = performance.now();
  try {
    deserialize(text);
  } catch (error) {
    // A stack overflow is a RangeError, so this tells a depth limit that works from one that is
    // too high.
    expect(error).not.toBeInstanceOf(RangeError);
  }
  expect(performance.now() - start).toBeLessThan(500);
});

/** A value of all kinds, a few levels deep. */
function madeUpValue(random: () => number, depth = 0): unknown {
  // Array.from drops the fraction of the length, so a list gets 0 to 3 items.
  const list = () => Array.from({ length: random() * 4 }, () => madeUpValue(random, depth + 1));
  const simple = [
    () => null,
    () => random() < 0.5,
    () => Math.floor((random() - 0.5) * 1e10),
    () => (random() - 0.5) * 10 ** Math.floor(random() * 60 - 30),
    () => ["", "ключ", "a+b %41", "y3:abc", "💎", "hero"][Math.floor(random() * 6)],
    () => new Date(Math.floor(random() * 2e12)),
    () => Sound.values[Math.floor(random() * Sound.values.length)],
    () => Uint8Array.from({ length: random() * 9 }, () => random() * 256),
  ];
  // The IntMap keys go down from 5, which makes the map sort itself before it is written.
  const nested = [
    list,
    () => new Map(list().map((value, index) => [`k${index}`, value])),
    () => new IntMap(list().map((value, index) => [5 - index, value])),
    () => new ObjectMap(list().map((value, index) => [{ index }, value])),
    () => Object.assign(new LinkedList(), { items: list() }),
    () => Object.fromEntries(list().map((value, index) => [`f${index}`, value])),
    () => record(Player, { id: 1, team: list() as string[] }),
  ];
  // Nested makers are listed twice to be drawn more often, 14 entries out of 22. From depth 4 on
  // only simple values are made, which ends the recursion.
  const makers = depth < 4 ? [...simple, ...nested, ...nested] : simple;
  return makers[Math.floor(random() * makers.length)]!();
}

test("made-up values come back, and damaged texts end with a value or an error", () => {
  // A fixed seed repeats the same values and damages in each run, so a failure can be reproduced.
  const random = seededRandom(7);
  const known =
    /^(Invalid |Class not found|Enum not found|No such constructor|Constructor |Unknown enum index|URI malformed)/;
  for (let round = 0; round < 4000; round++) {
    const value = madeUpValue(random);
    const text = serialize(value);
    expect(deserialize(text)).toEqual(value);

    const at = Math.floor(random() * text.length);
    const other = Math.floor(random() * text.length);
    // Replaces two characters by up to three from elsewhere in the text. "ay2:abh" with at 1 and
    // other 4 becomes "aabh:abh".
    const damaged = text.slice(0, at) + text.slice(other, other + 3) + text.slice(at + 2);
    try {
      deserialize(damaged);
    } catch (error) {
      // The "x" tag carries an error of the sender's.
      if (error instanceof Error && "cause" in error) continue;
      // Any other error, such as a TypeError from inside the reader, fails the test and shows the
      // damaged text.
      expect(error, damaged).toMatchObject({ message: expect.stringMatching(known) });
    }
  }
});

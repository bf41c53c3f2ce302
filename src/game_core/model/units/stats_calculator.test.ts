/*
 * Checks which class synergies a team activates and how the final stats of heroes and mobs come
 * about. The heroes are built in memory by heroesOf, so the expected numbers follow from the
 * values in each test. The console is replaced where a message is expected, which keeps the output
 * quiet and lets the test compare the exact text.
 */
import { afterEach, expect, test, vi } from "vitest";
import { ItemDescription } from "../../items/item_description";
import { HeroDatabase } from "../databases/hero_database";
import { MobDatabase } from "../databases/mob_database";
import { RangedItemDatabase } from "../databases/ranged_item_database";
import { CharacterClassEnum } from "../enums";
import { Item } from "../items/item";
import { PlayerHero } from "../player/player_hero";
import { record } from "../record";
import { Character } from "./character";
import { CharacterClass } from "./character_class";
import { CharacterLevel } from "./character_level";
import { Hero } from "./hero";
import { MobState } from "./mob_state";
import { Modifier } from "./modifier";
import { StatsCalculator } from "./stats_calculator";
import { SynergyAux } from "./synergy_aux";

// Puts the real console.log back, so that one test's spy does not swallow or count the messages of
// the next.
afterEach(() => void vi.restoreAllMocks());

const { Class1, Class2, Class3 } = CharacterClassEnum;

/**
 * Makes one hero per entry, with the key as its id. Each has only the default character, with a
 * single level 1 that lists 100 health and nothing else.
 */
function heroesOf(classes: Record<string, CharacterClass>): HeroDatabase {
  const heroes = new HeroDatabase();
  for (const [id, clazz] of Object.entries(classes)) {
    const character = new Character();
    character.setClazz(clazz);
    character.setLevel(new CharacterLevel(1, new Map([["health", 100]])));
    const hero = new Hero(id);
    hero.addCharacter(character);
    heroes.add(hero);
  }
  return heroes;
}

test("a synergy counts once, for heroes of the team only", () => {
  const clazz = new CharacterClass(Class1, "");
  clazz.addSynergy(Class3, "health", 0.1);
  clazz.addSynergy(Class2, "health", 0.2);
  const [second, third] = [new CharacterClass(Class2, ""), new CharacterClass(Class3, "")];
  const synergies = new SynergyAux(heroesOf({ a: clazz, b: second, c: third, d: third }));
  const hero = new PlayerHero("a", 1);
  const query = (...team: string[]) => synergies.querySynergyOfTeamMember(hero, team);

  // Both "c" and "d" are of Class3, yet that synergy comes back once. The result keeps the order
  // in which the class lists its synergies, not the order of the team.
  expect(query("c", "d", "b", "a", "some_mob")).toEqual(clazz.synergies);
  // Only Class2 is present besides the hero's own class, which leaves the second synergy.
  expect(query("a", "b")).toEqual([clazz.synergies[1]]);
  // The hero "a" is missing from this team, so nothing is active although both target classes are
  // there.
  expect(query("b", "c")).toEqual([]);
});

test("a hero's stats add its items and synergies; a lost item is skipped", () => {
  const log = vi.spyOn(console, "log").mockImplementation(() => {});
  const clazz = new CharacterClass(Class1, "");
  clazz.addSynergy(Class2, "health", 0.5);
  const items = new RangedItemDatabase();
  const item = new Item(8, 1, record(ItemDescription, {}));
  item.modifiers = [new Modifier(1, "health", 20), new Modifier(1, "priority", 1)];
  items.add(item);
  const hero = new PlayerHero("a", 1);
  // Item 7 is not in the database and stands for the lost item in slot 0; item 8 in slot 2 exists
  // and is applied.
  hero.addItem(7, 0);
  hero.addItem(8, 2);

  const heroes = heroesOf({ a: clazz });
  // Health is (100 + 20) * (1 + 0.5) = 180: the item's flat amount joins the base before the
  // synergy's increase multiplies it. Priority is 5 + 1 = 6.
  const stats = StatsCalculator.calcHeroStats(hero, clazz.synergies, heroes, items);
  // The level lists no priority: its default is 5.
  expect([...stats].map(([id, attribute]) => [id, attribute.eval()])).toEqual([
    ["health", 180],
    ["priority", 6],
  ]);
  expect(log.mock.calls).toEqual([
    ["Unit default try to apply modifiers but item in slot 0 was corrupted"],
  ]);
});

// The database is empty, so the lookup already ends at the mob; the message names the level and
// the mob id all the same.
test("a mob without that level has no stats", () => {
  const log = vi.spyOn(console, "log").mockImplementation(() => {});
  const stats = StatsCalculator.calcMobStats(new MobState("dog", 4, 1), new MobDatabase());
  expect(stats).toBeUndefined();
  expect(log.mock.calls).toEqual([["ERROR: Failed to get level with id 4 of dog unit"]]);
});

/*
 * Checks the databases against small hand-made records, without the game's real data. The cases
 * cover what a lookup returns, which ids are refused and with what exact message, and where a gap
 * in the data gives undefined, -1 or an error.
 */
import { expect, test } from "vitest";
import { Arc } from "../../campaign/arc";
import { Mission } from "../../campaign/mission";
import { Point } from "../../campaign/point";
import { ItemDescription } from "../../items/item_description";
import { ItemRankTableEntry } from "../../items/item_rank_table_entry";
import { UpgradeCostTableEntry } from "../../items/upgrade_cost_table_entry";
import { Rarity, Target } from "../enums";
import { record } from "../record";
import { AbilityDescription } from "../units/ability_description";
import { SkillDescription } from "../units/skill_description";
import { AbilityDatabase } from "./ability_database";
import { ArcDatabase } from "./arc_database";
import { ItemDescriptionDatabase } from "./item_description_database";
import { ItemStatsDatabase } from "./item_stats_database";
import { ItemUpgradeCostsDatabase } from "./item_upgrade_costs_database";
import { MissionsDatabase } from "./missions_database";
import { PointsDatabase } from "./points_database";
import { SkillDatabase } from "./skill_database";

test("an ability is kept once and made anew for every unit", () => {
  const abilities = new AbilityDatabase();
  const description = AbilityDescription.create("abl_a", "icon", 10, 30, Target.EnemyHero);
  // The stored object is the one passed in, not a copy; the lookup further down relies on the same
  // identity.
  expect(abilities.add(description)).toBe(description);
  // An Error passed to toThrow compares the whole message, so any change of wording in addEntry
  // fails here.
  expect(() => abilities.add(new AbilityDescription("abl_a"))).toThrow(
    new Error("AbilityDatabase : ability with id=abl_a already exist."),
  );
  expect(() => abilities.add(new AbilityDescription(""))).toThrow(
    new Error("AbilityDatabase : invalid ability id (empty)"),
  );
  expect(abilities.getAbilityDescription("abl_a")).toBe(description);
  // The 10 and 30 given to create come out as charge time and rage, in that order.
  expect(abilities.getAbility("abl_a")).toMatchObject({ rage: 30, chargeTime: 10 });
  // Two calls must give two objects, or units with the same ability would share its state in a
  // fight.
  expect(abilities.getAbility("abl_a")).not.toBe(abilities.getAbility("abl_a"));
  expect(abilities.getAbility("abl_b")).toBeUndefined();
});

test("each database names itself in its errors", () => {
  const skills = new SkillDatabase();
  skills.add(new SkillDescription("skill_a"));
  expect(() => skills.add(new SkillDescription("skill_a"))).toThrow(
    new Error("SkillDatabase : skill with id=skill_a already exist."),
  );
  // The empty uid is refused even in an empty database, where it cannot be a duplicate.
  expect(() => new ItemDescriptionDatabase().add(record(ItemDescription, { uid: "" }))).toThrow(
    new Error("ItemDescriptionDatabase : invalid item id (empty)"),
  );
});

test("arcs are sorted by number, their points by the arc", () => {
  const arcs = new ArcDatabase();
  // Added out of order on purpose, so that the order stored cannot pass for the sorted one.
  for (const id of ["arc10", "arc02", "arc00"]) arcs.add(new Arc(id));
  expect(arcs.getArcs().map(({ id }) => id)).toEqual(["arc00", "arc02", "arc10"]);

  const points = new PointsDatabase(
    ["a", "b"].map((uid) => record(Point, { uid })),
    arcs,
  );
  // The arcs get their points only after the points database is built, which works because it
  // looks the arc up at each call. The order "b", "a" differs from the order of the points, to
  // show that the arc decides.
  arcs.getArc("arc00")!.pointsUids.push("b", "a");
  arcs.getArc("arc02")!.pointsUids.push("a", "c");
  expect(points.getPoints("arc00").map(({ uid }) => uid)).toEqual(["b", "a"]);
  // "c" is not listed in arc00, so the answer is undefined. In arc02 it is listed but no such
  // point exists, so the whole call throws.
  expect(points.getParticularPoint("arc00", "c")).toBeUndefined();
  expect(() => points.getPoints("arc02")).toThrow(new Error("Can't find point with uid: c"));
});

test("a uid met twice in a list is refused", () => {
  // Two separate records are made from these, so it is the equal uid that is refused and not the
  // same object.
  const twice = [{ uid: "a" }, { uid: "a" }];
  expect(() => new MissionsDatabase(twice.map((fields) => record(Mission, fields)))).toThrow(
    new Error("Mission with uid a already exists"),
  );
  expect(
    () =>
      new PointsDatabase(
        twice.map((fields) => record(Point, fields)),
        new ArcDatabase(),
      ),
  ).toThrow(new Error("Point with uid a already exists"));
});

test("item stats and upgrade prices are found by rank", () => {
  const stats = new ItemStatsDatabase();
  const entry = new ItemRankTableEntry("sword", 1);
  stats.add(entry);
  // A second row for the same item and rank is accepted, but the lookup still finds the first.
  stats.add(new ItemRankTableEntry("sword", 1, 5));
  expect(stats.get("sword", 1)).toBe(entry);
  // 100 and 1 are what an entry holds when only its uid and rank are given.
  expect(entry).toMatchObject({ sellCost: 100, fusionPoints: 1 });
  expect(stats.get("sword", 2)).toBeUndefined();

  const costs = new ItemUpgradeCostsDatabase();
  const prices = new UpgradeCostTableEntry();
  prices.addRank(2, 300, 4);
  costs.addEntry(Rarity.Rare, 10, prices);
  expect(costs.getCostGold(Rarity.Rare, 10, 2)).toBe(300);
  expect(costs.getCostPoints(Rarity.Rare, 10, 2)).toBe(4);
  // Level 10 has prices but none for rank 3, hence -1. A level without any entry, as for Epic
  // below, throws.
  expect(costs.getCostGold(Rarity.Rare, 10, 3)).toBe(-1);
  expect(() => costs.getCostGold(Rarity.Epic, 10, 2)).toThrow("No upgrade prices for Epic");
});

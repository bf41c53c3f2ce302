/*
 * Checks the opening of arcs, the choice of a mission's fight and the taking of rewards. The code
 * under test works on the global game object, so beforeEach builds a new one with a logged-in hero
 * and a small campaign of two arcs. The tests then call the functions and look at the player's
 * records and the campaign's progress.
 */
import { beforeEach, expect, test } from "vitest";
import { Arc } from "#game_core/campaign/arc";
import { CampaignProgressService } from "#game_core/campaign/campaign_progress_service";
import { CampaignState } from "#game_core/campaign/campaign_state";
import { FightInfo } from "#game_core/campaign/fight_info";
import { Mission } from "#game_core/campaign/mission";
import { PassedPointState } from "#game_core/campaign/passed_point_state";
import { Point } from "#game_core/campaign/point";
import { PointId } from "#game_core/campaign/point_id";
import { ArcDatabase } from "#game_core/model/databases/arc_database";
import { ConsumableDatabase } from "#game_core/model/databases/consumable_database";
import { MissionsDatabase } from "#game_core/model/databases/missions_database";
import { PointsDatabase } from "#game_core/model/databases/points_database";
import { PointType } from "#game_core/model/enums";
import { ConsumableDescription } from "#game_core/model/items/consumable_description";
import { Item } from "#game_core/model/items/item";
import { record } from "#game_core/model/record";
import type { UnlockFeatureInfoService } from "#game_core/rules/unlock_feature_info_service";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { game } from "../../../globals";
import { startTestGame, type TestGame } from "../../../testing/test_game";
import { takeAccountRewards, takeHeroesRewards } from "../take_rewards";
import { FightsDatabase } from "./fights_database";
import { openNextArc } from "./open_next_arc";

const HERO = "korvald_base";
const GATE = "arc00_gate";
const MISSION = "arc00_mission";

let started: TestGame;

beforeEach(() => {
  started = startTestGame();
  started.platform.log.level = "off";
  started.logIn(HERO);
  game.ArcDatabase = new ArcDatabase();
  for (const id of ["arc00", "arc01"]) game.ArcDatabase.add(new Arc(id));
  // Only arc00 gets points; arc01 exists without any, which is enough for opening it.
  game.ArcDatabase.getArc("arc00")?.pointsUids.push(GATE, MISSION);
  const base = { dialogues: [], nextPointsUids: [] };
  game.PointsDatabase = new PointsDatabase(
    [
      record(Point, { ...base, uid: GATE, type: PointType.Gate }),
      record(Point, { ...base, uid: MISSION, type: PointType.Mission, missionUid: MISSION }),
    ],
    game.ArcDatabase,
  );
  // A stub behind a cast: any other method of the service would be undefined, and calling it would
  // throw.
  game.UnlockFeatureInfoService = {
    getConsumablesSlotsNumber: () => 0,
  } as UnlockFeatureInfoService;
  const state = new CampaignState();
  // arc00 starts opened with nothing passed, and arc01 is absent from the map, which is what makes
  // it closed.
  state.openedArcsPassedPoints.set("arc00", []);
  state.currentPoint = new PointId("arc00", GATE);
  game.CampaignProgressService = new CampaignProgressService(state, game.PointsDatabase);
});

test("an arc that is opened again keeps what is passed in it, and an unknown one stays closed", () => {
  const progress = game.CampaignProgressService;
  openNextArc("arc01");
  // Put in between two openings of arc01: if the second one set up a new list, this point would be
  // gone.
  progress.campaignState.addPassedPoint("arc01", record(PassedPointState, { uid: "a" }));
  // In turn an arc already open, one that the database doesn't know, and no arc at all; none may
  // change the list of opened arcs.
  for (const uid of ["arc01", "arc77", null]) openNextArc(uid);
  expect(progress.getArcProgress("arc01")).toEqual([{ uid: "a" }]);
  expect(progress.getOpenedArcsUids()).toEqual(["arc00", "arc01"]);
});

// Without a uid the fight at the current index is found. "ambush" comes from the random encounter
// mission, while "f3" belongs to the mission but is not its second fight, so it is refused.
test.each([
  { asked: undefined, found: "f2" },
  { asked: "f2", found: "f2" },
  { asked: "ambush", found: "ambush" },
  { asked: "f3", found: undefined },
])("asked for $asked as the second fight, the mission plays $found", ({ asked, found }) => {
  const mission = (uid: string, ...fights: string[]) =>
    record(Mission, { uid, fights: fights.map((uid) => record(FightInfo, { uid })) });
  const missions = new MissionsDatabase([mission("random_encounter", "ambush")]);
  // The 1 is an index that counts from 0: f1 is at 0, and f2 at 1.
  const fights = new FightsDatabase(1, mission(MISSION, "f1", "f2", "f3"), missions);
  expect(fights.get(asked)?.uid).toBe(found);
});

test("rewards change the player's records, and what was there before is told", () => {
  const unit = { id: HERO, xp: 40, level: 2, power: 90, slots: 3, earnedXp: 15 };
  // The second unit differs only in its id, which no hero of the player has. It must leave no
  // entry, not even an empty one, in any of the lists below.
  const heroes = takeHeroesRewards([unit, { ...unit, id: "unknown" }]);
  // The initial state is the one before the call, level 1 with 0 exp. The earned 15 is taken from
  // the answer as it is, not worked out from the rise from 0 to 40.
  expect(heroes).toMatchObject({
    initialTeamState: [{ level: 1, exp: 0 }],
    earnedTeamXp: [15],
    newSlot: [true],
    team: [{ heroId: HERO, exp: 40, levelId: 2, power: 90, availableSlotsNumber: 3 }],
  });

  game.ConsumablesDatabase = new ConsumableDatabase();
  // The only consumable with a description; the one called "unknown" must be left out of the
  // rewards.
  game.ConsumablesDatabase.add(record(ConsumableDescription, { id: "cons_heal_1" }));
  const items = [record(Item, { id: 31 })];
  const account = takeAccountRewards({
    softCurrency: 1,
    hard: 0,
    items: SerializationService.serialize(items),
    consumables: [
      { consumableUid: "cons_heal_1", amount: 2 },
      { consumableUid: "unknown", amount: 2 },
    ],
  });
  const player = game.PlayerEntity;
  // The inventory holds ids, and the item itself is found in the player's item database.
  expect(player.getInventory().getAll()).toEqual([31]);
  // Compares identity: the reward that is told has to be the very object stored for the player,
  // not an equal copy.
  expect(player.getItemDatabase().getItem(31)).toBe(account.items?.[0]);
  expect(player.getConsumableInventory().getItemAmount("cons_heal_1")).toBe(2);
  expect(account.consumables).toHaveLength(1);
});

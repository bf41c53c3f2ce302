/*
 * Plays a new player's start against a test server, through the requests a client would send. The
 * first test pins down the whole answer to the first load. The second is one long story in which
 * steps lean on earlier ones: a win fills the hero's level, which training requires, a later win
 * brings the item worn at the end, and passing a talk leads to the arc where the ally is found.
 * Balances and stock are running totals, so a step moved or added changes the numbers expected
 * after it.
 */
import { expect, test } from "vitest";
import type { CampaignState } from "#game_core/campaign/campaign_state";
import { HeroStatus } from "#game_core/model/enums";
import type { ConsumableInventory } from "#game_core/model/items/consumable_inventory";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { read, startTestServer, TestPlayer } from "./testing/test_player";

/** As the client reads it: field by field, in this order. */
const NEW_PLAYER =
  "cy16:game.core.Playery2:idi1001y10:playerNamey6:Playery4:teamay12:korvald_baseu2hy16:tempPlayerHeroesah" +
  "y12:playerHeroesacy20:game.core.PlayerHeroy10:instanceIdi1y6:heroIdR5y11:characterIdy7:defaulty7:levelIdi1" +
  "y3:expzy5:poweri362y20:availableSlotsNumberi2y6:statuswy20:game.core.HeroStatusy9:Available:0" +
  "y9:equipmentacy23:game.core.EquipmentSloty5:indexzy6:itemIdngcR21R22i1R23ngcR21R22i2R23ngcR21R22i3R23n" +
  "gcR21R22i4R23ngcR21R22i5R23nghy13:trainingStatenghy9:inventorycy19:game.core.Inventoryy4:sizei9999" +
  "y7:itemIdsahgy17:localItemDatabasecy28:game.core.RangedItemDatabasey3:mapqhg" +
  "y19:consumableInventorycy29:game.core.ConsumableInventoryy5:itemsbhy10:packAmountzg" +
  "y15:playerResourcescy25:game.core.PlayerResourcesy5:leveli1y10:reputationzy12:softCurrencyi500" +
  "y12:hardCurrencyi50y9:pvpRatingi1000y9:pveEnergyi20y17:pveEnergyMaxValuei20y20:pveEnergyRestoreTimei45000" +
  "y25:pveEnergyRestoreStartTimeny20:pveEnergyRestoreCosti10y9:pvpEnergyi5y17:pvpEnergyMaxValuei5" +
  "y20:pvpEnergyRestoreTimei1800000y25:pvpEnergyRestoreStartTimeny21:pvpEneregyRestoreCosti10g" +
  "y19:equippedConsumablesacy24:game.core.ConsumableSlotR22zR1ny6:numberzgcR54R22i1R1nR55zgcR54R22i2R1nR55zgh" +
  "y9:avatarUrly0:y6:clanIdny7:pvpTeamahg";

test("a new player arrives with all that the client's first screen reads", async () => {
  const { server } = startTestServer();
  const player = await new TestPlayer(server, "").logIn();
  const answer = await player.get("profile/load", { clientId: player.clientId });
  // The state is one long string and is compared apart, so that the remaining fields can be
  // checked as a plain object.
  const { state, ...others } = answer;
  // Ids are handed out by the server and may differ from the sample, so both sides lose their
  // digits: "idi1001" becomes "idi?" and "instanceIdi1" becomes "instanceIdi?". The pattern is
  // case-sensitive, so "levelIdi1" keeps its number and a wrong starting level still fails.
  const ownIds = /(idi|instanceIdi)\d+/g;
  expect(state.replace(ownIds, "$1?")).toBe(NEW_PLAYER.replace(ownIds, "$1?"));
  // toEqual also fails on a field that is not listed here, so whatever is added to the answer has
  // to be added to this list.
  expect(others).toEqual({
    success: true,
    clanId: null,
    clientId: player.clientId,
    campaignState:
      "cy32:game.core.campaign.CampaignStatey22:openedArcsPassedPointsby5:arc00ahhy12:currentPointny19:currentMissionStateng",
    completedTutorials: [],
    serverTime: 1_500_000_000_000,
    updates: { events: [], specialEvents: [], dailyMissions: [] },
    resources: {
      energyPvE: 20,
      pveEnergyMaxValue: 20,
      pveEnergyRestoreTime: 45000,
      pveEnergyRestoreStartTime: null,
      pveEnergyRestoreCost: 10,
      energyPvP: 5,
      pvpEnergyMaxValue: 5,
      pvpEnergyRestoreTime: 1800000,
      pvpEnergyRestoreStartTime: null,
      pvpEnergyRestoreCost: 10,
      reputation: 0,
      reputationToRankUp: 100,
      currencySoft: 500,
      currencyHard: 50,
      pvpRating: 1000,
      level: 1,
    },
  });
});

test("the first hour: win, train, buy and use a rune, find an ally, dress a hero", async () => {
  const { server, clock } = startTestServer();
  const player = await new TestPlayer(server).logIn();

  // The 100 experience fill level 1, without which heroes/train would refuse. The 100 soft
  // currency lift the balance from 500 to 600.
  const first = await player.win("arc00_step001_point002");
  expect(first.finishMissionResult).toMatchObject({
    victory: true,
    rewards: {
      heroes: { units: [{ id: "korvald_base", xp: 100, earnedXp: 100, level: 1 }] },
      account: { softCurrency: 100, reputation: 30, hard: 0 },
    },
  });

  const [korvald] = (await player.load()).playerHeroes;
  const id = korvald!.instanceId;
  const price = { soft: 100, hard: 0 };
  const training = await player.post("heroes/train", { id, price });
  // The skip cost is 2 plus one for each full 240 seconds of training, so 2 means that this
  // training is shorter than that.
  expect(read(training.trainingState)).toMatchObject({ skipCost: 2 });
  clock.pass(5000);
  const skipped = await player.post("heroes/skipTraining", { id, price: 2 });
  // Soft currency: 500 at the start, 100 won, 100 paid for the training. Hard currency: 50 less
  // the 2 for skipping.
  expect(skipped.resources).toMatchObject({ currencySoft: 500, currencyHard: 48 });
  // Skipping answers without the hero. This request confirms the finished training and brings the
  // hero at the new level, with experience back at 0.
  const raised = read<PlayerHero>((await player.post("heroes/levelup", { id })).hero);
  expect(raised).toMatchObject({ levelId: 2, exp: 0, status: HeroStatus.Available });
  expect(raised.power).toBeGreaterThan(korvald!.power);

  await player.win("arc00_step002_point001");
  const loot = (await player.win("arc00_step003_point001")).finishMissionResult.rewards.account;
  // Items arrive as a serialized string inside the rewards, so they need a read of their own. The
  // id is kept for dressing korvald further down.
  const [item] = read<{ id: number }[]>(loot.items!);
  const talk = { arcUid: "arc00", pointUid: "arc00_step004_point001" };
  expect(await player.post("campaign/passPoint", talk)).toMatchObject({ nextArcUid: "arc01" });
  // Who has lost that answer asks again.
  expect(await player.post("campaign/passPoint", talk)).toMatchObject({ nextArcUid: "arc01" });
  const start = { arcUid: "arc01", pointUid: "arc01_step001_point001" };
  expect((await player.post("campaign/passPoint", start)).success).toBe(true);
  const ally = await player.win("arc01_step001_point002");
  // An exact match: the account reaches level 2 with this win, and the answer's account part holds
  // nothing else.
  expect(ally.account).toEqual({ level: 2 });
  expect(ally.finishMissionResult.rewards).toMatchObject({
    heroes: { units: [{ id: "korvald_base" }] },
    account: { unlockedHero: { id: "ombrin_base", level: 1 } },
  });

  // Three pieces at 2 each make the 6 in hard currency.
  const order = { consumableUid: "cons_heal_1", amount: 3, cost: 2, hard: 6 };
  const bought = await player.post("shop/buyConsumable", order);
  // The sphere was not bought: it is already in stock from the missions won before.
  expect(read<ConsumableInventory>(bought.consumablesInventoryState).items).toEqual(
    new Map([
      ["xpSphere_200", 1],
      ["cons_heal_1", 3],
    ]),
  );
  const team = ["ombrin_base", "korvald_base"];
  const mission = "arc01_step002_point001";
  const { fight } = await player.startMission(mission, team, ["cons_heal_1"]);
  // The client reports what is left, not what was used: 2 of 3 healing items means one was spent,
  // while the sphere stays at 1.
  await player.finishFight(mission, fight.id, { stock: { cons_heal_1: 2, xpSphere_200: 1 } });

  // All six slots are named, since the request sets the whole outfit and not a single slot.
  const worn = { 0: item!.id, 1: null, 2: null, 3: null, 4: null, 5: null };
  const dressed = await player.post("items/equip", {
    heroUid: "korvald_base",
    equippedItems: worn,
  });
  // The power after dressing is measured against the one at level 2, so the item alone accounts
  // for the 10.
  expect(dressed.power).toBe(raised.power + 10);

  // From here on everything is read after a second login, which shows that the progress is held by
  // the server and not by the session.
  const back = await player.logIn();
  const { campaignState } = await back.get("profile/load", { clientId: back.clientId });
  expect(read<CampaignState>(campaignState)).toMatchObject({
    currentPoint: { arcUid: "arc01", pointUid: mission },
    currentMissionState: { missionUid: mission, finishedFightsUids: [`${mission}_fight01`] },
  });
  const loaded = await back.load();
  expect(loaded.consumableInventory.getItemAmount("cons_heal_1")).toBe(2);
  expect(loaded.playerHeroes[0]!.getEquippedItemsIds()).toEqual([item!.id]);
  // She fights on with the team, and stays when the mission is won.
  expect(loaded.tempPlayerHeroes.map(({ heroId }) => heroId)).toEqual(["tessk_base"]);
  expect(loaded.team).toEqual([...team, "tessk_base"]);
});

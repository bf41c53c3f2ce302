// A screen that stays open tells what a fresh one would, and lets the player go on with what he is doing.
import { describe, expect, test } from "vitest";
import { ClansWorkflow } from "#game/client/meta/clans/clans_workflow";
import { ScrollList } from "#game/client/ui/lists/scroll_list";
import { NumberFormatter } from "#game/client/ui/numbers/number_formatter";
import { Navigator } from "#game/core/navigation/navigator";
import { Server } from "#game/core/network/server";
import { game } from "#game/globals";
import { findOpponent, openArena } from "../play/arena";
import { openMap } from "../play/campaign_map";
import { withDailyMissions } from "../play/daily_missions";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";
import { giveWardrobe, ITEM, inGrid, openCollection } from "../play/wardrobe";

/**
 * The one consumable that these tests put in a slot, buy and count. Setup, purchase and check have
 * to mean the same item, or the sums below would not hold.
 */
const HEAL = "cons_heal_1";

describe("the items' list, scrolled down to a chosen item,", () => {
  // Leaves the list at rest, scrolled down and with ITEM.spare chosen. The wheel has to come
  // before the tap, as the item lies further down than the list shows at first.
  async function browse(): Promise<Visitor> {
    const visitor = await play({
      ...{ heroes: "all", heroLevel: 12, level: 12 },
      ...{ items: 30, edit: giveWardrobe },
    });
    await openCollection(visitor);
    await visitor.wheelTo(inGrid(ITEM.spare));
    await visitor.tap(inGrid(ITEM.spare));
    await visitor.rest();
    return visitor;
  }

  // What a refresh must not disturb: the texts on the card of the chosen item, and how far the
  // list is scrolled. Taking both before and after shows a lost choice as well as a jump.
  const placeOf = (visitor: Visitor) => ({
    card: visitor.texts("card_place"),
    scrolled: visitor.find({ where: (one) => one instanceof ScrollList }, ScrollList).scrolled,
  });

  test("stays as it is when a request in the background is lost", async () => {
    const visitor = await browse();
    const before = placeOf(visitor);
    // A list still at its top would look the same after being built anew, so the comparison below
    // proves something only when the list has been scrolled well down.
    expect(before.scrolled).toBeGreaterThan(100);
    visitor.network.drop("profile/resources", "after");
    Server.loadResources(undefined);
    await visitor.wait(3);
    // One load belongs to the login within play. The second is how the game recovers from the lost
    // answer, so the whole profile was read again beneath the open list.
    expect(visitor.network.sent("profile/load")).toHaveLength(2);
    expect(placeOf(visitor)).toEqual(before);
  });

  test("loses what a hero was given in another tab, and nothing else", async () => {
    const visitor = await browse();
    const before = placeOf(visitor);
    const { itemIds } = game.PlayerEntity.getInventory();
    await visitor.elsewhere((me) =>
      me.post("items/equip", { heroUid: "korvald_base", equippedItems: { 0: ITEM.spareEpic } }),
    );
    // The array taken before the change still holds the item while the inventory of now does not.
    // So the new state came as another array, and code that keeps the old one goes on seeing the
    // old items.
    expect(itemIds).toContain(ITEM.spareEpic);
    expect(game.PlayerEntity.getInventory().itemIds).not.toContain(ITEM.spareEpic);
    expect(placeOf(visitor)).toEqual(before);
  });
});

test("a slot whose rune is used up says 0", async () => {
  const uid = "arc01_step002_point001";
  const visitor = await play({
    at: uid,
    level: 4,
    // The rune is put in the slot although the player is given none to own, which is the state
    // after the last one was thrown. The button has to say 0 then, not go blank.
    edit(player) {
      player.equippedConsumables[0] = HEAL;
    },
  });
  await openPreview(visitor, uid);
  expect(visitor.texts("btn_consumable_1")).toEqual(["0"]);
});

test("runes bought in another tab are not taken for thrown ones", async () => {
  const uid = "arc01_step002_point001";
  const visitor = await play({ at: uid, level: 4, rich: true, consumables: 1 });
  await openPreview(visitor, uid);
  await visitor.elsewhere((me) =>
    me.post("shop/buyConsumable", { consumableUid: HEAL, amount: 2, hard: 1000 }),
  );
  // One rune at the start and two bought make three, shown without leaving the preview.
  expect(visitor.texts("btn_consumable_1")).toEqual(["3"]);
  await visitor.tap("btn_fight");
  await visitor.winFight();
  // No rune is thrown in the fight, so the account must still hold 3. Taking the change from 1 to
  // 3 for a use of runes would make this number differ.
  expect((await (await visitor.me()).state()).consumables[HEAL]).toBe(3);
});

test("what he does in another tab while this one logs in is not missed", async () => {
  const visitor = await play({ at: "arc01_step002_point001", level: 4, rich: true });
  const release = visitor.network.delay("profile/load");
  await visitor.startLoading();
  // The first load was sent by play itself, so the second is the one held back here. The purchase
  // must wait for it, or it would simply be part of what the login asks for.
  await visitor.until(() => visitor.network.sent("profile/load").length === 2);
  await visitor.wait(1);
  await visitor.elsewhere((me) =>
    me.post("shop/buyConsumable", { consumableUid: HEAL, amount: 2, hard: 1000 }),
  );
  // The answer arrives only after the purchase was made. The player began with no runes, so the 2
  // below can come from that purchase alone.
  release();
  await visitor.isOn("DashboardScene");
  await visitor.wait(2);
  expect(game.PlayerEntity.getConsumableInventory().getItemAmount(HEAL)).toBe(2);
});

test("a new rank opens its gate and the arena on the map that is on show", async () => {
  const gate = "arc01_step200_point001";
  const visitor = await play({ act: 2, level: 3 });
  const map = await openMap(visitor, "arc01", gate);
  // Both locks are seen first, so that their absence later is a change on this very map and not
  // how it was opened.
  await visitor.sees("pvp_block_locked");
  await visitor.sees("locked_gate");
  await visitor.elsewhere((me) =>
    me.edit((player) => {
      // The level opens the gate and the arena. The hero's extra level is there to change the
      // team's power, so that the label on the map has something to follow.
      player.level = 7;
      player.heroes[0]!.level += 1;
    }),
  );
  await visitor.tap("btn_ok");
  await visitor.rest();
  const power = NumberFormatter.numberToStringWithSpace(game.Profile.getTeamPower());
  // The search is kept to the team block of the map opened above, and the expected text goes
  // through the same formatter as the label, with a space between thousands.
  expect(visitor.texts({ name: "power_lbl", in: map.__teamBlock })).toEqual([power]);
  expect(visitor.shows("pvp_block_locked")).toBe(false);
  expect(visitor.shows("pvp_block")).toBe(true);
  await visitor.tap("campaign_gate_opened_header");
  await visitor.wait(1);
  // Passing the opened gate is reported to the server once, not again for each refresh of the map.
  expect(visitor.network.sent("campaign/passPoint")).toHaveLength(1);
});

test("a story that was heard in another tab is passed on the map beneath the shop", async () => {
  const [uid, arcUid] = ["arc00_step004_point001", "arc00"];
  const visitor = await play({ at: uid });
  // The map object is kept from before the shop covers it. The last line asks this same object, so
  // a map built anew on the way back would not satisfy it.
  const map = await openMap(visitor, arcUid, uid);
  Navigator.showShop();
  await visitor.isOn("ShopScene");
  await visitor.elsewhere((me) => me.post("campaign/passPoint", { arcUid, pointUid: uid }));
  await visitor.tap("btn_back");
  expect(map.findPointByUid(uid)).toMatchObject({ visited: true });
});

test("the arena's lobby follows heroes and runes", async () => {
  const visitor = await play({ act: 3, level: 8, rich: true, consumables: 1, edit: giveWardrobe });
  await openArena(visitor);
  await findOpponent(visitor);
  // Takes out a single space, so "12 345" becomes 12345. It reads numbers below a million; a
  // missing label gives NaN, which fails the comparisons.
  const powerShown = () => Number(visitor.texts("heroes_power_lbl")[0]?.replace(" ", ""));
  const [before, runes] = [powerShown(), Number(visitor.texts("btn_consumable_1")[0])];
  await visitor.elsewhere(async (me) => {
    // An empty set of equipped items takes off what the hero wore, so the power has to fall.
    await me.post("items/equip", { heroUid: "korvald_base", equippedItems: {} });
    await me.post("shop/buyConsumable", { consumableUid: HEAL, amount: 2, hard: 1000 });
  });
  const power = game.Profile.getPvpTeam().reduce((sum, hero) => sum + hero.power, 0);
  // First the team itself must have become weaker, or the label could agree with it without having
  // followed anything.
  expect(power).toBeLessThan(before);
  expect(powerShown()).toBe(power);
  expect(visitor.texts("btn_consumable_1")).toEqual([String(runes + 2)]);
});

test("runes of a daily mission are in their slot when the player is back at it", async () => {
  const uid = "arc01_step002_point001";
  const reward = { consumableUid: HEAL };
  const visitor = await play({
    at: uid,
    level: 4,
    consumables: 1,
    edit: withDailyMissions({ status: "done", progress: 3, reward }),
  });
  await openPreview(visitor, uid);
  // The reward is collected while the preview is open. The one rune owned and the one from the
  // mission make the 2 in the slot.
  game.services.dailyMissionsService.collectMissionReward(9000);
  await visitor.settle();
  expect(visitor.texts("btn_consumable_1")).toEqual(["2"]);
});

test("the shop's containers follow a hero's new level", async () => {
  const visitor = await play({ act: 2, heroLevel: 4 });
  Navigator.showShop("containers");
  await visitor.rest();
  // Picks the texts that are nothing but a range of levels, such as "5-10". The anchors keep out
  // longer texts that merely contain one.
  const suited = () => visitor.texts().filter((text) => /^\d+-\d+$/.test(text));
  expect(suited()).toEqual([]);
  await visitor.elsewhere((me) =>
    me.edit((player) => {
      // One level is enough: with heroes at 4 no range is shown, and with one at 5 the range 5-10
      // appears in the shop that is already open.
      player.heroes[0]!.level = 5;
    }),
  );
  await visitor.rest();
  expect(suited()).toEqual(["5-10"]);
});

test("the player's own page has the name that he took in another tab", async () => {
  const visitor = await play({ act: 2, name: "Ann" });
  const { id } = await visitor.me();
  // The name handed over here is out of date by the end. Since the id is the player's own, the
  // page must follow his account and not this argument.
  Navigator.showProfileInfo({ profile: { id, name: "Ann", rating: 1 } });
  await visitor.isOn("ProfileScene");
  await visitor.elsewhere((me) => me.post("profile/update", { name: "Bea" }));
  expect(visitor.texts("lbl_name")).toEqual(["Bea"]);
});

test("the dashboard promises nothing more once a rank has come whose next brings nothing", async () => {
  const visitor = await play({ act: 2, level: 7 });
  const promised = () => ["next_lvl_lbl", "next_lvl_feature_lbl"].filter((it) => visitor.shows(it));
  await visitor.isOn("DashboardScene");
  // Both labels must be there at level 7, otherwise their absence after the jump to 60 would prove
  // nothing.
  expect(promised()).toHaveLength(2);
  game.Profile.updateAccountLvl(60);
  await visitor.wait(1.1);
  expect(promised()).toEqual([]);
});

test("the requests to join a clan are those of now at each look", async () => {
  const visitor = await play({ act: 4, level: 8, clan: "admin" });
  ClansWorkflow.shared().run();
  await visitor.isOn("ClanInfoScene");
  // The requests are looked at once before Bob exists, and then left. A list kept from that first
  // look would lack him at the second.
  await visitor.tapAll("invited_bookmark", "info_bookmark");
  const clanId = (await (await visitor.me()).clanId())!;
  const bob = await visitor.server.addPlayer({ act: 2, level: 8, name: "Bob" });
  await bob.post("clans/join", { id: clanId });
  await visitor.tap("invited_bookmark");
  await visitor.reads("Bob");
});

test("a tab that was hidden for an hour logs in anew, and asks for nothing before", async () => {
  const visitor = await play({ act: 2 });
  // The time-out is reported as an error and belongs to this path, so it is announced before the
  // tab goes to sleep.
  visitor.expectError(/^Session: timed out/);
  await visitor.elsewhere(async () => visitor.tab.sleep(3_600_000));
  await visitor.isOn("DashboardScene");
  // One of each comes from the first login and one from the new login. A load tried with the old
  // session before that would make a third.
  expect(visitor.network.sent("auth")).toHaveLength(2);
  expect(visitor.network.sent("profile/load")).toHaveLength(2);
  await visitor.check();
});

test("money that was spent on a screen is not counted again on those beneath", async () => {
  const visitor = await play({ act: 2, rich: true });
  await openMap(visitor, "arc01");
  await visitor.tap("btn_heroes");
  Navigator.showShop();
  await visitor.isOn("ShopScene");
  // The account is changed directly, and loadResources below brings the new sum into the game
  // while the shop is on top.
  await (await visitor.me()).edit((player) => {
    player.soft = 77;
  });
  Server.loadResources(undefined);
  await visitor.reads("77");
  // The screens come back in the reverse of the order in which they were opened. Each must show 77
  // itself; one that subtracted the spending again on its return would show another sum.
  for (const screen of ["HeroesCollectionScene", "CampaignMapScene"] as const) {
    await visitor.tap("btn_back");
    await visitor.isOn(screen);
    expect(visitor.texts("soft_currency")).toEqual(["77"]);
  }
});

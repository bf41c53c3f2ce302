// The server has acted and its answer is lost: the player sees the outcome without a new login.
import { expect, test, vi } from "vitest";
import { rereadPlayer } from "#game/client/meta/reread_player";
import { Navigator } from "#game/core/navigation/navigator";
import { runningScene } from "#game/core/navigation/running_scene";
import { Server } from "#game/core/network/server";
import { game } from "#game/globals";
import { TutorialStatus } from "#game_core/model/enums";
import { TutorialState } from "#game_core/tutorial/tutorial_state";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";
import { giveWardrobe, heroSlot, ITEM, inGrid, openEquipment } from "../play/wardrobe";

const MISSION = "arc00_step001_point002";

/**
 * A picture of what the player owns, as the game itself sees it. It holds plain values, so two
 * pictures from different moments can be compared; the item ids are sorted because their order
 * means nothing.
 */
function holdings() {
  const player = game.PlayerEntity;
  const stock = player.getConsumableInventory();
  return {
    gold: game.Profile.getResources().softCurrency,
    rank: game.Profile.getAccountLvl(),
    items: player.getInventory().itemIds.toSorted(),
    stock: ["xpSphere_200", "cons_heal_1"].map((uid) => stock.getItemAmount(uid)),
    heroes: player.getPlayerHeroes().map(({ heroId, exp, status }) => ({ heroId, exp, status })),
    passed: game.CampaignProgressService.getArcProgress("arc00")?.map(({ uid }) => uid),
  };
}

/**
 * Shared ending of the tests here. `before` must be taken ahead of the action, and `path` names
 * the request that may have been sent just once.
 */
async function expectNoNewsFromLogin(visitor: Visitor, before: object, path: string) {
  await visitor.wait(2);
  const shown = holdings();
  // Without this line a game that showed no change at all could pass, if the server had done
  // nothing either.
  expect(shown).not.toEqual(before);
  expect(visitor.network.sent(path)).toHaveLength(1);
  // The reload reads everything anew from the server. Had the game missed part of the outcome, the
  // holdings would now differ from those shown before.
  await visitor.reload();
  expect(holdings()).toEqual(shown);
}

test.each([
  {
    path: "POST shop/xpSpheres",
    open: () => Navigator.showShop("xpSpheres"),
    taps: ["spherePack_10", "btn_buy_with_cost"],
  },
  {
    path: "shop/buyConsumable",
    open: () => Navigator.showShop("runes"),
    taps: ["cons_heal_1", "btn_buy_with_cost"],
  },
  {
    path: "POST shop/containers",
    open: () => Navigator.showShop("containers"),
    taps: ["contSmall_5_description", "btn_buy_with_cost"],
  },
  {
    path: "heroes/useSphere",
    open: () => Navigator.showHeroesCollection(),
    taps: ["exp_sphere_block", "btn_apply"],
  },
  {
    path: "campaign/autoFight",
    open: (visitor: Visitor) => openPreview(visitor, "arc00_step003_point001"),
    taps: ["btn_autofight"],
  },
])("what $path has done is shown once its failure is read", async ({ path, open, taps }) => {
  // Well supplied on purpose: each row needs something to spend or to use up, such as money, a
  // sphere or a mission that can be fought automatically.
  const visitor = await play({ act: 2, level: 12, heroLevel: 7, rich: true, consumables: 1 });
  const before = holdings();
  await open(visitor);
  // With "after" the server carries the request out and just the answer is lost. The plan is made
  // once the screen is open, so that opening it is not disturbed.
  visitor.network.drop(path, "after");
  await visitor.tapAll(...taps);
  await visitor.reads("dialog_server_fail");
  await visitor.tap("OK");
  await expectNoNewsFromLogin(visitor, before, path);
});

test("a victory whose report is given up has passed its point and brought its spoils", async () => {
  const visitor = await play();
  await visitor.tap("btn_guest");
  await visitor.enterFight();
  const before = holdings();
  // The server records the victory, but the game hears of no success and offers to leave the
  // fight.
  visitor.network.drop("campaign/finishFight", "after");
  await visitor.winFight();
  await visitor.tap("btn_leave");
  await visitor.isOn("CampaignMapScene");
  expect(holdings().passed).toContain(MISSION);
  // Leaving sends a request to abort the mission. It may go out once, and it must not take back
  // the victory that the server has already counted.
  await expectNoNewsFromLogin(visitor, before, "campaign/abortMission");
});

test("when the reading after a lost answer fails too, money and goods come once the line is back", async () => {
  const visitor = await play({ act: 2, level: 12, rich: true });
  const before = holdings();
  Navigator.showShop("containers");
  visitor.network.drop("POST shop/containers", "after");
  await visitor.tapAll("contSmall_5_description", "btn_buy_with_cost");
  // The line goes down before the dialog is closed, so that the reading that follows the lost
  // answer fails as well.
  visitor.network.isDown = true;
  await visitor.tap("OK");
  await visitor.wait(5);
  // Still the old holdings: while the line is down the game must not guess what the purchase has
  // brought.
  expect(holdings()).toEqual(before);
  visitor.network.mend();
  // Nothing is tapped here. The game has to catch up by itself within these three seconds.
  await visitor.wait(3);
  await expectNoNewsFromLogin(visitor, before, "POST shop/containers");
});

test("an offer whose confirmation is cut off is delivered, and offered no more", async () => {
  const visitor = await play({ act: 2, level: 5, offers: true });
  const before = holdings();
  // The confirmation is lost before it reaches the server, so the payment is made while the goods
  // are still undelivered.
  visitor.network.drop("shop/completeTransaction", "before");
  await visitor.tap("btn");
  await visitor.payBox.pay();
  await visitor.wait(1);
  expect(game.services.offerService.getCurrentOffers().length).toBe(0);
  // The order may be placed once: the delivery has to finish the order that was begun and not
  // start a second one.
  await expectNoNewsFromLogin(visitor, before, "shop/startTransaction");
});

test("a reading that waits for a save of equipment ends also when the save fails", async () => {
  const visitor = await play({ heroes: "all", heroLevel: 12, level: 12, edit: giveWardrobe });
  await openEquipment(visitor);
  // The function that would let the answer through is not kept, so the save cannot succeed and has
  // to end by failing.
  visitor.network.delay("items/equip");
  await visitor.tapAll(heroSlot(0), inGrid(ITEM.spare), "btn_replace");
  let isRead = false;
  // The reading is asked for while the save is under way. If it waited for a success alone, its
  // callback would never run.
  rereadPlayer(() => {
    isRead = true;
  });
  await visitor.until(() => isRead);
});

test("an answer that was overtaken does not bring back the money of before", async () => {
  const visitor = await play({ act: 2, level: 12, rich: true });
  // The server answers at once and just the delivery is held back, so this answer carries the
  // balance from before the purchase.
  const release = visitor.network.delay("profile/resources");
  Server.loadResources(undefined);
  Navigator.showShop("xpSpheres");
  await visitor.tapAll("spherePack_10", "btn_buy_with_cost");
  // The old answer arrives after that of the purchase. Taken at its word, it would show the spent
  // money again.
  release();
  await visitor.settle();
  const { softCurrency, hardCurrency } = game.Profile.getResources();
  const { soft, hard } = await (await visitor.me()).state();
  // Compared with the server's own balance, so the test does not depend on the price.
  expect([softCurrency, hardCurrency]).toEqual([soft, hard]);
});

test("a screen that comes as the session ends stands still during the new login", async () => {
  const visitor = await play({ act: 2, level: 12 });
  Navigator.showClansList();
  const late = vi.fn();
  // Due half a second after the sleep of 3,600,000 ms ends. The wait of one second below would
  // reach it if the screen's time went on during the login.
  runningScene()?.lifetime.after(3_600_500, late);
  const release = visitor.network.delay("auth");
  await visitor.sleep(3_600_000);
  await visitor.wait(1);
  expect(late).not.toHaveBeenCalled();
  release();
  await visitor.isOn("DashboardScene");
});

test("an offer that is paid but not yet delivered is not ordered again", async () => {
  const visitor = await play({ act: 2, level: 5, offers: true });
  visitor.network.drop("shop/completeTransaction", "before");
  // The reading is lost as well, so the game cannot learn by that way how the first order stands.
  visitor.network.drop("profile/load", "before");
  await visitor.tap("btn");
  await visitor.payBox.pay();
  // Closes the failure and taps the same offer again. This must complete the paid order, which the
  // single start counted below proves.
  await visitor.tapAll("OK", "starter_pack", "btn");
  await visitor.reads("container_opened");
  expect(visitor.network.sent("shop/startTransaction")).toHaveLength(1);
});

test("a reading that is made up for does not overtake the answer to a purchase", async () => {
  const visitor = await play({ act: 2, level: 12, rich: true });
  const before = holdings();
  Navigator.showShop("containers");
  const release = visitor.network.delay("POST shop/containers");
  await visitor.tapAll("contSmall_5_description", "btn_buy_with_cost");
  // Set by hand to make the game read the player again while the answer to the purchase is still
  // held back.
  game.isBehindServer = true;
  // Time enough for such a reading to slip in between. It would bring the goods early, and the
  // answer released next would then meet a state it does not expect.
  await visitor.wait(3);
  release();
  await expectNoNewsFromLogin(visitor, before, "POST shop/containers");
});

test.each([{ reloads: false }, { reloads: true }])(
  "the end of a tutorial reaches the server once the line is back (after a reload: $reloads)",
  async ({ reloads }) => {
    const visitor = await play({ act: 2, tutorials: ["consumables_usage"] });
    const me = await visitor.me();
    visitor.network.isDown = true;
    const state = Object.assign(new TutorialState(), { status: TutorialStatus.Completed });
    game.services.tutorialService.updateTutorial("consumables_usage", state);
    await visitor.wait(3);
    // Proves that the news has not reached the server yet, so what is found there later comes from
    // a new attempt.
    expect((await me.state()).tutorials.consumables_usage).toBeUndefined();
    visitor.network.mend();
    if (reloads) await visitor.reload();
    else await visitor.wait(2);
    expect((await me.state()).tutorials.consumables_usage).toBe("Completed");
    // Counted after the arrival: however many attempts were needed, none may follow in the next
    // three seconds.
    const { length } = visitor.network.sent("tutorials/update");
    await visitor.wait(3);
    expect(visitor.network.sent("tutorials/update")).toHaveLength(length);
  },
);

test("an offer that began with a lost answer is shown while it runs", async () => {
  const visitor = await play({ act: 2, level: 4, offers: true });
  // A function and not a list, because the offers have to be read afresh before and after.
  const uids = () => game.services.offerService.getCurrentOffers().map(({ offer }) => offer.uid);
  const before = uids();
  await (await visitor.me()).edit((player) => {
    // The rank changes on the server alone. The request below lets the server act on it, and with
    // the answer lost the game has to find the new offer by reading again.
    player.level = 5;
  });
  visitor.network.drop("profile/resources", "after");
  Server.loadResources(undefined);
  await visitor.wait(2);
  expect(uids().length).toBeGreaterThan(before.length);
});

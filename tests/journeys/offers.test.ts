// Special offers: when they begin and open, their time, buying them, and those that cannot be shown.
import { describe, expect, test, vi } from "vitest";
import { Navigator } from "#game/core/navigation/navigator";
import { serverNow } from "#game/core/profile/server_time";
import { game } from "#game/globals";
import type { SpecialOfferRecord } from "#game_core/proto/api";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const START = "shop/startTransaction";
const COMPLETE = "shop/completeTransaction";
/**
 * What one purchase adds, in the shape that watchGain returns; a pack delivered twice would double
 * each number.
 */
const STARTER_PACK = { hard: 300, soft: 5000, items: 2 };

/**
 * Judged by the close button alone, so another dialog with such a button would count as an open
 * offer too.
 */
const isOpen = (visitor: Visitor) => visitor.shows("btn_close");
const listed = () => game.services.offerService.getCurrentOffers().map(({ offer }) => offer.uid);

/** The starter pack has opened by itself. */
async function meetOffers(level = 5) {
  // Level 5 is enough for the starter pack; the tests ask for 6 or 7 when they also need
  // second_rune_slot or race_for_fame.
  const visitor = await play({ act: 2, level, offers: true });
  await visitor.sees("btn_close");
  return visitor;
}

/** Gives what tells the player's gain from now on, by the server's books. */
async function watchGain(visitor: Visitor) {
  const me = await visitor.me();
  // The books are read here and not at the later call, so the watch has to be set before anything
  // is bought. Items are counted as entries of the inventory.
  const before = await me.state();
  return async () => {
    const { hard, soft, inventory } = await me.state();
    const items = inventory.length - before.inventory.length;
    return { hard: hard - before.hard, soft: soft - before.soft, items };
  };
}

async function visitDashboardAgain(visitor: Visitor) {
  await visitor.tap("btn_continue");
  await visitor.isOn("CampaignMapScene");
  Navigator.showDashboard();
  await visitor.isOn("DashboardScene");
  // Gives an offer time to open, so that a later check that none is open means something.
  await visitor.wait(1);
}

describe("opening", () => {
  test("an offer begins with its rank, and opens by itself once a login and not within five minutes", async () => {
    const visitor = await play({ act: 2, level: 4, offers: true });
    await visitor.wait(1);
    expect(listed()).toEqual([]);
    // The level changes on the server's side while the client runs on; the time passed next lets
    // it learn of the offer.
    await (await visitor.me()).edit((player) => Object.assign(player, { level: 5 }));
    await visitor.passTime(6 * MINUTE_MS);
    await visitor.sees("starter_pack");
    // The offer has joined the dashboard the player is already on, but it opens only when he comes
    // to it again.
    expect(isOpen(visitor)).toBe(false);

    await visitDashboardAgain(visitor);
    await visitor.tap("btn_close");
    // A new login, but only three minutes after the last opening, so it stays shut.
    await visitor.reload(3 * MINUTE_MS);
    await visitor.sees("starter_pack");
    expect(isOpen(visitor)).toBe(false);

    // Another three minutes make six since the opening, and this login has not opened anything
    // yet, so the dialog comes.
    await visitor.reload(3 * MINUTE_MS);
    await visitor.tap("btn_close");
    // Five minutes are over again, yet this login has had its opening, so even a fresh visit to
    // the dashboard brings none.
    await visitor.passTime(6 * MINUTE_MS);
    await visitDashboardAgain(visitor);
    expect(isOpen(visitor)).toBe(false);
  });

  test("an offer waits for a dashboard on which the player stays", async () => {
    const visitor = await play({ act: 2, level: 4, offers: true });
    await (await visitor.me()).edit((player) => Object.assign(player, { level: 5 }));
    await visitor.passTime(6 * MINUTE_MS);
    await visitor.tap("btn_continue");
    Navigator.showDashboard();
    await visitor.isOn("DashboardScene");
    // The player turns back as soon as the dashboard is there, before the offer has opened; it
    // must not follow him to the map.
    Navigator.navigateBack();
    await visitor.isOn("CampaignMapScene");
    await visitor.wait(1);
    expect(isOpen(visitor)).toBe(false);
    Navigator.showDashboard();
    // The tap needs the dialog, so it also proves that the abandoned visit did not use up the one
    // opening of this login.
    await visitor.tap("btn_close");
  });

  test("the event leads to the hall of fame, the information nowhere; a tapped picture comes back", async () => {
    const visitor = await meetOffers(7);
    await visitor.tap("btn_close");
    await visitor.tap("btn_continue");
    await visitor.tap("second_rune_slot");
    // The picture leaves the map while its dialog is open.
    expect(visitor.shows("second_rune_slot")).toBe(false);
    await visitor.tap("Got it");
    await visitor.tap("race_for_fame");
    await visitor.tap("To the Hall of Fame");
    await visitor.isOn("LeaderboardScene");

    Navigator.navigateBack();
    await visitor.tap("race_for_fame");
    // Leaves for the same scene, but past the dialog's own button, with the dialog still open. The
    // picture has to return on this way out as well.
    Navigator.showLeaderboard();
    await visitor.isOn("LeaderboardScene");
    Navigator.navigateBack();
    await visitor.sees("race_for_fame");
    expect(visitor.network.sent(START)).toEqual([]);
  });

  test("what an offer cannot show is left out and logged once", async () => {
    const visitor = await play({ act: 2 });
    visitor.expectError(/Offer (foreign|no_way_out)/);
    const logged = vi.spyOn(game.log, "error");
    const box = { size: { width: 180, height: 90 }, hsize_policy: 3, vsize_policy: 3 };
    // One button serves as all three layouts, so each offer has a picture for the dashboard, the
    // map and the dialog, but in a single language.
    const start = (uid: string, priority: number, language: string) => {
      const picture = { __class: "engine.ui.Button", name: uid, ...box };
      const layouts = { previewLayout: picture, dashboardLayout: picture, contentsLayout: picture };
      const offer: SpecialOfferRecord = {
        uid,
        priority,
        status: "new",
        type: "INFORMATION",
        date_end: serverNow() + HOUR_MS,
        localization: { [language]: layouts },
      };
      game.services.offerService.start(offer);
    };
    start("foreign", 1, "ru");
    start("no_way_out", 1, "en");
    // The same uid with another priority has to update the offer that is there, not add a second
    // one to the list.
    start("no_way_out", 2, "en");
    await visitor.wait(3);
    expect(listed()).toEqual(["foreign", "no_way_out"]);
    expect(visitor.shows({ name: "no_way_out", in: "offer_widget" })).toBe(true);

    await visitor.tap("btn_continue");
    await visitor.tap("no_way_out");
    await visitor.tap("no_way_out");
    await visitor.wait(3);
    expect([visitor.shows("no_way_out"), visitor.shows("foreign")]).toEqual([true, false]);
    // The first two entries belong to foreign, which can be drawn neither on the dashboard nor on
    // the map. The last is no_way_out, whose picture shows but whose dialog does not open: two
    // taps, one entry.
    expect(logged.mock.calls.map(([, category]) => category)).toEqual([
      "specialEvent.dashboardWidget",
      "specialEvent.previewWidget",
      "specialEvent.modal",
    ]);
  });
});

describe("time", () => {
  // The number says how far the server is ahead, so a device that is ahead has a negative one. The
  // pattern accepts up to ten seconds gone from 72 hours. At eight days the device's clock is past
  // the offer's whole span, and ten seconds are shown.
  test.each([
    ["an hour behind", HOUR_MS, /^(72:00:00|71:59:5\d)$/],
    ["an hour ahead", -HOUR_MS, /^(72:00:00|71:59:5\d)$/],
    ["eight days ahead", -8 * 24 * HOUR_MS, /^00:00:10$/],
  ])(
    "the countdown and the five minutes of a device that is %s",
    async (_, serverAheadMs, shown) => {
      // The clock is moved before the game begins, so the first login already meets the
      // difference.
      const visitor = await play(
        { act: 2, level: 5, offers: true },
        { before: ({ server }) => server.moveClock(serverAheadMs) },
      );
      await visitor.sees("btn_close");
      await visitor.reads(shown);
      // Three minutes after the opening the offer stays shut, after six it opens; the wrong clock
      // must not shift that.
      for (const opens of [false, true]) {
        await visitor.reload(3 * MINUTE_MS);
        await visitor.wait(1);
        expect(isOpen(visitor)).toBe(opens);
      }
    },
  );

  test("an offer that runs out under its dialog is not sold; the next takes its place", async () => {
    const visitor = await meetOffers(7);
    const me = await visitor.me();
    // Seven minutes, of which the reload takes six: enough for the offer to open by itself again,
    // with one minute left to run out under the open dialog.
    await me.edit(({ offerEnds }) => {
      offerEnds!.starter_pack = visitor.server.now() + 7 * MINUTE_MS;
    });
    await visitor.reload(6 * MINUTE_MS);
    await visitor.sees("btn_close");
    await visitor.passTime(MINUTE_MS);
    await visitor.reads("00:00:00");
    await visitor.tap("btn");
    await visitor.reads("special_offer_over");
    await visitor.sees("race_for_fame");
    expect(visitor.network.sent(START)).toEqual([]);
    // The client stopped the purchase itself, so the server is asked directly to show that it
    // refuses as well.
    expect((await me.post(START, { packUid: "starter_pack" })).success).toBe(false);

    await visitor.reload(24 * HOUR_MS);
    expect(listed()).toEqual(["race_for_fame"]);
  });

  test("a new login knows only the offers that the server still has", async () => {
    const visitor = await meetOffers(7);
    await visitor.tap("btn_close");
    // An end of 0 lies in the past, so the server no longer has the offer while the client still
    // lists it.
    await (await visitor.me()).edit(({ offerEnds }) => {
      offerEnds!.starter_pack = 0;
    });
    await visitor.sleep(6 * MINUTE_MS);
    await visitor.reads("To the Hall of Fame");
    expect(listed()).toEqual(["second_rune_slot", "race_for_fame"]);
    // The next offer opens alone, not on top of a dialog kept from the earlier login.
    expect(Navigator.currentModals).toHaveLength(1);
  });
});

describe("buying", () => {
  test("after a refusal and a change of mind it is bought, once, and stays gone", async () => {
    const visitor = await meetOffers();
    const gain = await watchGain(visitor);
    const me = await visitor.me();
    // Announced before the refusal, since the client logs it as an error.
    visitor.expectError(/starter_pack was refused/);
    visitor.network.refuse(START);
    await visitor.tap("Buy $2.00");
    await visitor.reads("dialog_server_success_false");
    await visitor.tap("btn_ok");

    await visitor.tap("starter_pack");
    await visitor.tap("btn");
    await visitor.payBox.cancel();
    await visitor.tap("starter_pack");
    // Of the three starts expected below, one was refused, one was cancelled in the pay box, and
    // this double tap may add only one.
    await visitor.doubleTap("btn");
    const orderId = visitor.payBox.order!.id;
    await visitor.payBox.pay();
    await visitor.reads("container_opened");
    await visitor.reads("5 000");
    await visitor.tap("btn_ok");
    await visitor.wait(2);
    expect([visitor.shows("offer_widget"), visitor.network.sent(START).length]).toEqual([false, 3]);
    const { inventory, hard } = await me.state();
    expect(game.PlayerEntity.getInventory().getAll()).toEqual(inventory);
    expect(game.Profile.getResources().hardCurrency).toBe(hard);

    // The finished order is completed a second time; the gain measured at the end must still be a
    // single pack.
    await me.post(COMPLETE, { orderId, payload: orderId });
    expect((await me.post(START, { packUid: "starter_pack" })).success).toBe(false);
    await visitor.reload(HOUR_MS);
    expect([listed(), await gain()]).toEqual([[], STARTER_PACK]);
  });

  test("what stands beside a bought offer takes its room, on the map and on the dashboard", async () => {
    const visitor = await meetOffers(6);
    const tasksWidth = () => Math.round(visitor.find("daily_missions_widget").getWidth());
    await visitor.tap("btn_close");
    await visitor.sees("starter_pack");
    expect(tasksWidth()).toBe(660);
    await visitor.tap("btn_continue");
    await visitor.isOn("CampaignMapScene");
    // The map has to be at rest before the position is taken, because the neighbour is later
    // expected at exactly this point.
    await visitor.rest();
    const top = visitor.centreOf("starter_pack");
    await visitor.tap("starter_pack");
    await visitor.tap("btn");
    await visitor.payBox.pay();
    await visitor.tap("btn_ok");
    await visitor.wait(2);
    // The neighbour moves up into the place of the bought offer instead of leaving a gap.
    expect(visitor.centreOf("second_rune_slot")).toEqual(top);

    // After a day the other offer is gone too, so the tasks widen from 660 to 938, over the room
    // the offers had.
    await visitor.reload(24 * HOUR_MS);
    await visitor.wait(2);
    expect([visitor.shows("offer_widget"), tasksWidth()]).toEqual([false, 938]);
  });

  test("of two tabs that have each ordered it one can pay, and none when it is over", async () => {
    const visitor = await meetOffers();
    const gain = await watchGain(visitor);
    const me = await visitor.me();
    // These orders go straight to the server, as another tab would send them, beside the one made
    // in the visible game.
    const order = () => me.post(START, { packUid: "starter_pack" });
    const pay = async ({ orderId }: { orderId: string }) =>
      (await me.post("dev/pay", { orderId })).success;
    await visitor.tap("btn");
    const [first, second] = [await order(), await order()];
    // Paying the same order twice succeeds both times without a second pack, while another order
    // for the same offer is turned down.
    expect([await pay(first), await pay(first), await pay(second)]).toEqual([true, true, false]);
    expect((await order()).success).toBe(false);
    await me.post(COMPLETE, { orderId: first.orderId, payload: first.orderId });

    // The visible tab still holds its older order, which can no longer be paid; the gain below has
    // to remain one pack.
    await visitor.payBox.pay();
    await visitor.reads("dialog_server_success_false");
    await visitor.tap("btn_ok");
    await visitor.wait(3);
    expect([listed(), await gain()]).toEqual([[], STARTER_PACK]);
    expect(game.PlayerEntity.getInventory().getAll()).toEqual((await me.state()).inventory);
  });

  test("an order that was left cannot be paid once its offer is over", async () => {
    const visitor = await meetOffers();
    await visitor.tap("btn");
    const orderId = visitor.payBox.order!.id;
    await visitor.payBox.cancel();
    // The order itself was never withdrawn; only its offer has run out, and that must be enough to
    // turn the payment down.
    visitor.server.moveClock(365 * 24 * HOUR_MS);
    expect((await (await visitor.me()).post("dev/pay", { orderId })).success).toBe(false);
  });

  test.each([undefined, "auth", "profile/load", "shop/premiumPacks"])(
    "paid after five minutes in the pay box, with the new login at %s, it arrives",
    async (step) => {
      const visitor = await meetOffers();
      const gain = await watchGain(visitor);
      await visitor.tap("btn");
      // Without a step nothing is held and release stays undefined. Otherwise the login hangs at
      // that request until it is released.
      const release = step && visitor.network.delay(step);
      await visitor.sleep(5 * MINUTE_MS);
      // The payment comes while the new login is still held, and the release only afterwards, so
      // the goods must survive a profile that loads around them.
      await visitor.payBox.pay();
      if (release) release();
      await visitor.wait(3);
      // The message about the goods is closed only when no request was held; in the other cases
      // the test goes straight to the balance.
      if (!step) await visitor.tap({ name: "btn_ok", in: "panel" });
      expect(isOpen(visitor)).toBe(false);
      expect([listed(), await gain()]).toEqual([[], STARTER_PACK]);
      const { inventory, hard } = await (await visitor.me()).state();
      expect(game.PlayerEntity.getInventory().getAll()).toEqual(inventory);
      expect(game.Profile.getResources().hardCurrency).toBe(hard);
    },
  );

  test.each(["before", "after"] as const)(
    "a connection cut %s the server hears of the payment: no second payment, and the goods arrive",
    async (when) => {
      const visitor = await meetOffers();
      const gain = await watchGain(visitor);
      const me = await visitor.me();
      await visitor.tap("btn");
      // "before" means the server never gets the completion, "after" that it does and only the
      // answer is lost. The player sees the same message in both.
      visitor.network.drop(COMPLETE, when);
      await visitor.payBox.pay();
      await visitor.reads("dialog_server_success_false");
      // The payment already stands, so a second order is refused even if the completion never
      // arrived.
      expect((await me.post(START, { packUid: "starter_pack" })).success).toBe(false);

      // Far beyond the 72 hours of the offer: goods that are paid for must arrive although the
      // offer is over. The second reload must not deliver them again.
      await visitor.reload(100 * HOUR_MS);
      await visitor.reload();
      expect([listed(), await gain()]).toEqual([[], STARTER_PACK]);
      expect(game.PlayerEntity.getInventory().getAll()).toEqual((await me.state()).inventory);
    },
  );
});

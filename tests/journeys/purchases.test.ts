// Packs for real money through each portal and through the phone's store.
import { expect, test } from "vitest";
import { Navigator } from "#game/core/navigation/navigator";
import { Server } from "#game/core/network/server";
import { inapps } from "#game/core/platform/inapps";
import { VideoAds } from "#game/core/platform/video_ads";
import { game } from "#game/globals";
import { PurchaseWaitingModal } from "#game/modals/purchase_waiting_modal";
import { platform } from "#platform/platform";
import type { Account } from "../play/account";
import { play } from "../play/play";
import { PORTALS } from "../play/portals";
import type { VisitOptions } from "../play/visit";
import type { Visitor } from "../play/visitor";

const FAILED = "dialog_server_success_false";
const COMPLETE = "shop/completeTransaction";
/**
 * The balance starts at zero, so the tests can compare it with plain sums: 100 after one small
 * pack, 200 after two.
 */
const PENNILESS: Account = { act: 2, edit: (player) => Object.assign(player, { hard: 0 }) };

const shards = () => game.Profile.getResources().hardCurrency;
/**
 * Looks only at direct children of the running scene, which must exist, because the assertion
 * would otherwise hide a null and the call would throw.
 */
const isWaiting = () =>
  platform.director
    .getRunningScene()!
    .getChildren()
    .some((child) => child instanceof PurchaseWaitingModal);
/**
 * Opens the pack's card and presses its buy button. On a phone this ends with the store's sheet
 * still open, so a test must go on with agree, cancel or fail.
 */
const order = (visitor: Visitor) => visitor.tapAll("hard_pack1_name", "btn_buy");

async function enterShop(visitor: Visitor): Promise<Visitor> {
  Navigator.showShop();
  await visitor.isOn("ShopScene");
  return visitor;
}

const shopOnPhone = async (options: VisitOptions = {}) =>
  enterShop(await play(PENNILESS, { phone: "android", ...options }));

/**
 * Starts an ordinary visit first and then logs in a second time, because the host can be given its
 * portal only once play() has built it. The profile's platform and the portal object are both set
 * before the session is dropped, so that the new login finds them.
 */
async function shopOnPortal(portal: keyof typeof PORTALS): Promise<Visitor> {
  const visitor = await play(PENNILESS);
  Object.assign(platform.host.profile!, { platform: portal.toLowerCase() });
  platform.host.portal = PORTALS[portal]();
  // The next login is the portal's.
  const { PlayerEntity: before } = game;
  visitor.network.loseSession();
  Server.loadResources(undefined);
  // The entities are compared by identity: just after the call the old one may still be
  // registered, so its mere presence could end the wait too early.
  await visitor.until(() => game.has("PlayerEntity") && game.PlayerEntity !== before);
  await visitor.rest();
  return enterShop(visitor);
}

test.each([
  { portal: "VK", price: "1 Votes" },
  { portal: "Facebook", price: "0.93 EUR" },
  { portal: "Kongregate", price: "1 KREDS" },
  { portal: "Palix", price: "1 KREDS" },
] as const)("$portal sells a pack for $price", async ({ portal, price }) => {
  const visitor = await shopOnPortal(portal);
  await visitor.reads(price);
  await order(visitor);
  await visitor.until(() => !isWaiting());
  // The client's own balance and the server's record are compared together, so shards that were
  // merely shown but never booked would fail here.
  expect([shards(), (await (await visitor.me()).state()).hard]).toEqual([100, 100]);
  expect(visitor.shows(FAILED)).toBe(false);
});

test("a payment on VK, of which the server hears from the page alone, outlasts a cut and a reload", async () => {
  const visitor = await shopOnPortal("VK");
  // Armed before the order, since on a portal the payment runs through without a further step of
  // the test. On a phone it can wait until just before agree().
  visitor.network.drop(COMPLETE);
  await order(visitor);
  await visitor.sees(FAILED);
  await visitor.reload();
  expect(shards()).toBe(100);
});

test.each(["android", "ios"] as const)("the store of %s sells at its own price", async (phone) => {
  const visitor = await shopOnPhone({ phone });
  const lines: string[] = [];
  // Replaced before the first order, so that the whole purchase is caught and can be searched for
  // the receipt below.
  platform.log.log = (text) => lines.push(text);
  await visitor.reads("$0.99");
  await order(visitor);
  expect([visitor.phone.sheet?.agree, isWaiting()]).toEqual(["Pay $0.99", true]);
  // A cancel closes the waiting window without an error, whereas the failure below must show one.
  // That is why the OK is tapped only after the failure, before the card can be used again.
  await visitor.phone.cancel();
  expect([visitor.shows(FAILED), isWaiting(), shards()]).toEqual([false, false, 0]);
  await order(visitor);
  await visitor.phone.fail();
  expect([visitor.shows(FAILED), isWaiting(), shards()]).toEqual([true, false, 0]);
  await visitor.tap("OK");
  await order(visitor);
  await visitor.phone.agree();
  expect([visitor.shows(FAILED), isWaiting(), shards()]).toEqual([false, false, 100]);

  // Index 0 is the successful purchase: the count of 1 at the end shows that neither the cancelled
  // nor the failed order sent a confirmation.
  const { receipt } = JSON.parse(String(visitor.network.sent(COMPLETE)[0]!.payload));
  expect(lines.join()).toContain("bought");
  // Both the platform's log and the game's queue of unsent lines are searched, since a receipt
  // must appear in neither, while the purchase itself must be mentioned.
  expect(lines.join() + game.log.getUnsentLog()).not.toContain(receipt);
  await visitor.reload();
  // A confirmed receipt must not be sent again at the next start, so the count stays at 1 and the
  // balance at 100.
  expect([shards(), visitor.network.sent(COMPLETE).length]).toEqual([100, 1]);
});

test("a report that comes again, or is for another product, ends no order", async () => {
  const visitor = await shopOnPhone();
  await order(visitor);
  await visitor.phone.agree();
  const bought = JSON.parse(String(visitor.network.sent(COMPLETE)[0]!.payload));
  const other = inapps.getProductData("hard_pack6")!;
  // No order is open at this point, so the late failure has nothing to end. The last check of the
  // test shows that it raised no error either.
  inapps.callback.onFailure(bought, "too late");
  // The second order is for the same product as the finished one, so the reports below can't be
  // told from its own by the product alone.
  await order(visitor);
  inapps.callback.onSuccess(bought);
  inapps.callback.onRestored(bought);
  inapps.callback.onSuccess(other);
  inapps.callback.onCanceled(other);
  await visitor.settle();
  // Still one confirmation and still waiting: four stray reports have neither closed the open
  // order nor sent anything. Its own payment then brings the balance from 100 to 200.
  expect([visitor.network.sent(COMPLETE).length, isWaiting()]).toEqual([1, true]);
  await visitor.phone.agree();
  expect([shards(), visitor.shows(FAILED)]).toEqual([200, false]);
});

// The same pack is the harder case, because two payments for one product must not be taken for
// one.
test.each([
  { next: "hard_pack1_name", shardsOfNext: 100 },
  { next: "hard_pack2_name", shardsOfNext: 220 },
])(
  "a payment that is answered after a new login is delivered, and so is one for $next made meanwhile",
  async ({ next, shardsOfNext }) => {
    const visitor = await shopOnPhone();
    await order(visitor);
    await visitor.sleep(5 * 60_000);
    // Holds back one request, that of the first payment. The second payment gets its answer before
    // release() is called.
    const release = visitor.network.delay("store/buy");
    await visitor.phone.agree();
    await enterShop(visitor);
    await visitor.tapAll(next, "btn_buy");
    await visitor.phone.agree();
    // Just the second order has been credited by now, 100 or 220, and its window is gone although
    // the first is still unanswered.
    expect([shards(), isWaiting()]).toEqual([shardsOfNext, false]);
    release();
    await visitor.settle();
    // With the second pack this is 100 + 220 = 320, with the first one 200.
    expect([shards(), visitor.shows(FAILED)]).toEqual([100 + shardsOfNext, false]);
  },
);

/** The store's list is asked for at the start and after the login. */
function delayProducts(): Required<Pick<VisitOptions, "before">> & { release(): void } {
  // Filled when play() runs the before hook and read when release() is called, so release() has an
  // effect only after the visit has begun.
  const releases: (() => void)[] = [];
  return {
    before: ({ network }) => {
      for (let times = 0; times < 2; times++) releases.push(network.delay("store/products"));
    },
    release: () => {
      for (const release of releases) release();
    },
  };
}

test("cards and an open dialog get their prices when the store's list comes late", async () => {
  const { before, release } = delayProducts();
  const visitor = await shopOnPhone({ before });
  await visitor.tap("hard_pack1_name");
  await visitor.sees("btn_buy");
  expect(visitor.shows("$0.99")).toBe(false);
  release();
  // Name and text are matched on one widget, so the price has to arrive on the button of the
  // dialog that is already open, not just on a card behind it.
  await visitor.sees({ name: "btn_buy", text: "$0.99" });
  await visitor.tap("btn_cancel");
  await visitor.reads("$0.99");
});

test("an offer that is open gets its price when the store's list comes late", async () => {
  const { before, release } = delayProducts();
  const visitor = await play({ act: 1, level: 7, offers: true }, { phone: "ios", before });
  await visitor.reads("special_offer_buy");
  release();
  await visitor.reads(/\$\d+\.99/);
});

test("a phone that was started without a line has prices and videos after its login", async () => {
  const visitor = await play(PENNILESS, { phone: "android" });
  // The line goes down before the reload, so the start itself finds no server and the store's list
  // has to be fetched after the retried login.
  visitor.network.isDown = true;
  await visitor.reload();
  await visitor.reads("Failed to connect to server");
  visitor.network.mend();
  await visitor.tap("btn_retry");
  await enterShop(visitor);
  await visitor.reads("$0.99");
  expect(VideoAds.isAvailableForAutofight()).toBe(true);
});

test("without the store's products a purchase fails, and the next finds them", async () => {
  const visitor = await shopOnPhone({
    // Two requests are dropped, one at the start and one after the login, so the third, made for a
    // purchase, gets through.
    before: ({ network }) => network.drop("store/products", "before", 2),
  });
  await order(visitor);
  // The sheet is undefined because without a product there is nothing to hand to the store: the
  // order ends with an error before any payment.
  expect([visitor.phone.sheet, visitor.shows(FAILED), isWaiting()]).toEqual([
    undefined,
    true,
    false,
  ]);
  await visitor.tap("OK");
  await order(visitor);
  await visitor.phone.agree();
  expect(shards()).toBe(100);
});

test.each(["before", "after"] as const)(
  "a payment whose confirmation is cut %s the server has it is delivered once, when the line is back",
  async (when) => {
    const visitor = await shopOnPhone();
    await order(visitor);
    // Armed between order and payment. With "after" the server has already booked the purchase
    // when the answer is lost, so the repeat must not be booked twice.
    visitor.network.drop(COMPLETE, when);
    await visitor.phone.agree();
    await visitor.sees(FAILED);
    await visitor.wait(3);
    // Two sends, the cut one and its repeat, give 100 shards and not 200. The reload below adds no
    // third send.
    expect([shards(), visitor.network.sent(COMPLETE).length]).toEqual([100, 2]);
    await visitor.reload();
    expect([shards(), visitor.network.sent(COMPLETE).length]).toEqual([100, 2]);
    await visitor.check();
  },
);

test("a receipt that an earlier version has kept is sent", async () => {
  const visitor = await shopOnPhone();
  await order(visitor);
  visitor.network.drop(COMPLETE);
  await visitor.phone.agree();
  const { orderId, payload } = visitor.network.sent(COMPLETE)[0]!;
  // The kept form maps each order's id to its payload, which stays a JSON string inside the outer
  // JSON.
  const kept = JSON.stringify({ [String(orderId)]: payload });
  visitor.tab.storage.setItem("store.unconfirmed", kept);
  await visitor.reload();
  expect(shards()).toBe(100);
});

test("the store sells an offer, whose goods come at the next login when the line was cut", async () => {
  const visitor = await play({ act: 1, level: 7, offers: true }, { phone: "ios" });
  await visitor.reads(/\$\d+\.99/);
  await visitor.tap("btn");
  visitor.network.drop(COMPLETE);
  await visitor.phone.agree();
  // Taken after the cut payment, so the rise measured below can come only from the reload.
  const before = shards();
  await visitor.reload();
  await visitor.reads("container_opened");
  expect(shards()).toBeGreaterThan(before);
  const offers = game.services.offerService.getCurrentOffers();
  expect(offers.map(({ offer }) => offer.uid)).not.toContain("starter_pack");
});

test("an offer whose receipt still waits is not paid again: the next tap brings its goods", async () => {
  const visitor = await play({ act: 1, level: 7, offers: true }, { phone: "android" });
  const before = shards();
  await visitor.tap("btn");
  visitor.network.drop(COMPLETE);
  // Nine loads of the profile are dropped as well, so that a new login can't bring the goods and
  // the second tap on the offer has to.
  visitor.network.drop("profile/load", "before", 9);
  await visitor.phone.agree();
  await visitor.tapAll("OK", "starter_pack", "btn");
  expect(visitor.phone.sheet).toBeUndefined();
  await visitor.reads("container_opened");
  const bought = shards();
  expect(bought).toBeGreaterThan(before);
  // Ends the drops that are left, so the reload works and can show that the goods are not given a
  // second time.
  visitor.network.mend();
  await visitor.reload();
  expect(shards()).toBe(bought);
});

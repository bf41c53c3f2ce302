/*
 * Drives the purchases service from the factory against a test server and a fake portal. The
 * portal only records orders and callbacks, so a test decides itself when and how a payment ends
 * by calling the callback of that name. What the caller is told gathers in `heard`, which is
 * compared together with the waiting modal or the number of requests. The price test builds its
 * own portal, one that replies at once with a currency.
 */
import { expect, test } from "vitest";
import { platform } from "#platform/platform";
import { game } from "../../../globals";
import { PurchaseWaitingModal } from "../../../modals/purchase_waiting_modal";
import { startTestGame } from "../../../testing/test_game";
import type { TestAnswer } from "../../../testing/test_server";
import { PurchasesServiceFactory } from "./purchases_service_factory";

const PACK = {
  uid: "shards_1",
  nameKey: "hard_pack1_name",
  descriptionKey: "",
  iconResId: "",
  hardCurrency: 10,
  price: 199,
};

type Callbacks = Map<string, (orderId: string) => void>;

function startShop(kind: "portal" | "VK" = "portal") {
  const started = startTestGame();
  started.platform.log.level = "off";
  const picture = { width: 96, height: 96 };
  started.stage.mount("textures", {
    "ui/frames/frame_darkening_75.png": picture,
    "ui/frames/fr_modal_service.png": picture,
  });
  const callbacks: Callbacks = new Map();
  const orders: unknown[][] = [];
  const api = {
    addCallback: (name: string, callback: (orderId: string) => void) =>
      callbacks.set(name, callback),
    callMethod: (...call: unknown[]) => orders.push(call),
  };
  started.platform.host.portal = { kind, api };
  started.server.set("shop/premiumPacks", { success: true, premiumPackList: [PACK] });
  started.server.set("shop/startTransaction", { success: true, orderId: "order-7" });
  const service = PurchasesServiceFactory.create();
  if (!service) throw new Error("The page has a portal");
  started.logIn();
  // Before it confirms a payment, the service looks here for loaded packs. Without them the
  // payment would only be kept, and neither callback would come.
  game.services.purchasesService = service;
  const heard: string[] = [];
  const load = () =>
    service.loadPacks(
      () => heard.push("loaded"),
      () => heard.push("not loaded"),
      undefined,
    );
  return { ...started, callbacks, orders, service, heard, load };
}

/**
 * Without a running scene this is undefined, which equals neither true nor false in the
 * expectations.
 */
const isWaiting = () =>
  platform.director
    .getRunningScene()
    ?.getChildren()
    .some((child) => child instanceof PurchaseWaitingModal);

// The portal's success is only half the way: completeTransaction must grant it too, so a refusal
// and a 500 both end in "failed". A cancel counts as a failure for the plain portal, but under VK
// it just ends the waiting.
test.each([
  { outcome: "onOrderSuccess", heard: ["bought"] },
  { outcome: "onOrderSuccess", confirmation: { success: false }, heard: ["failed"] },
  { outcome: "onOrderSuccess", confirmation: 500, heard: ["failed"] },
  { outcome: "onOrderFailure", heard: ["failed"] },
  { outcome: "onOrderCancel", heard: ["failed"] },
  { kind: "VK", outcome: "onOrderCancel", heard: [] },
] satisfies { kind?: "VK"; outcome: string; confirmation?: TestAnswer; heard: string[] }[])(
  "a payment that ends with $outcome, confirmed with $confirmation, tells $heard and unlocks the screen",
  ({ kind, outcome, confirmation = { success: true }, heard: expected }) => {
    const { service, server, run, callbacks, heard, load } = startShop(kind);
    server.set("shop/completeTransaction", confirmation);
    load();
    run();
    // Drops "loaded". The array is emptied in place because the callbacks hold on to it.
    heard.length = 0;
    service.buy(
      PACK.uid,
      () => heard.push("bought"),
      () => heard.push("failed"),
      undefined,
    );
    run(10);
    expect([heard, isWaiting()]).toEqual([[], true]);
    callbacks.get(outcome)?.("order-7");
    // A portal that reports twice is heard once.
    callbacks.get(outcome)?.("order-7");
    run();
    expect([heard, isWaiting()]).toEqual([expected, false]);
  },
);

// The refusal is handled before the waiting modal and the portal come into play, so both stay
// untouched. No packs are loaded first, as buy does not look the pack up.
test("an order that the server refuses never reaches the portal", () => {
  const { service, server, run, orders, heard } = startShop();
  server.set("shop/startTransaction", { success: false, errorMessage: "NOT_ALLOWED" });
  service.buy(PACK.uid, undefined, () => heard.push("failed"), undefined);
  run();
  expect([heard, orders, isWaiting()]).toEqual([["failed"], [], false]);
});

// One try and three retries make 4 requests in both rows: after 3 failures the fourth brings the
// packs, after 4 the retries are used up. The caller hears one result, not one for each try.
test.each([
  { failures: 3, heard: ["loaded"] },
  { failures: 4, heard: ["not loaded"] },
])("after $failures failed requests the packs are $heard", ({ failures, heard: expected }) => {
  const { server, run, heard, load } = startShop();
  let requests = 0;
  server.set("shop/premiumPacks", () =>
    ++requests > failures ? { success: true, premiumPackList: [PACK] } : 500,
  );
  load();
  run(10);
  expect([heard, requests]).toEqual([expected, 4]);
});

// 1.99 × 0.93 = 1.8507 is cut to two decimals, and a whole amount shows none.
test.each([
  { price: 199, rate: 0.93, shown: "1.85 EUR" },
  { price: 200, rate: 1, shown: "2 EUR" },
])("$price hundredths at a rate of $rate read $shown", ({ price, rate, shown }) => {
  const { platform: page, server, run } = startTestGame();
  const currency = { user_currency: "EUR", usd_exchange_inverse: rate };
  page.host.portal = {
    kind: "FB",
    api: { api: (_: string, reply: (answer: object) => void) => reply({ currency }) },
  };
  server.set("shop/premiumPacks", { success: true, premiumPackList: [{ ...PACK, price }] });
  const service = PurchasesServiceFactory.create();
  service?.loadPacks(
    () => {},
    () => {},
    undefined,
  );
  run();
  expect([service?.getPackPrice(PACK.uid), service?.getPackPrice("unknown")]).toEqual([
    shown,
    undefined,
  ]);
});

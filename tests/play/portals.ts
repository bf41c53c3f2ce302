// Stand-ins of the portals' payments: the player pays at once, and the portal tells our server before the page.
import type { PortalWithCallbacks } from "#game/client/meta/purchases/callback_purchases_service";
import type { FacebookPortal } from "#game/client/meta/purchases/purchases_service_facebook";
import type { KongregatePortal } from "#game/client/meta/purchases/purchases_service_kongregate";
import type { Portal } from "#platform/host/host_page";
import { askTestService } from "#platform/phone/own/ask_test_service";

/**
 * Any answer from the test service counts as paid; undefined counts as not paid.
 */
function pay(orderId: unknown, done: (isPaid: boolean) => void): void {
  askTestService("pay", { orderId }, (answer) => done(answer !== undefined));
}

/**
 * Keeps callbacks by name and looks up "onOrderSuccess" only when the payment succeeds, so it may
 * be added after the box is shown. No other callback is ever called from here.
 */
function withOrderBox(
  showOrderBox: (values: unknown[], succeed: (proof: string) => void) => void,
): PortalWithCallbacks {
  const callbacks = new Map<string, (proof: string) => void>();
  return {
    addCallback: (name, callback) => callbacks.set(name, callback),
    callMethod(name, ...values) {
      if (name !== "showOrderBox") throw new Error(`The portal has no method ${name}`);
      showOrderBox(values, (proof) => callbacks.get("onOrderSuccess")?.(proof));
    },
  };
}

/**
 * Each entry is a function, so every call builds a new portal and no callbacks carry over from one
 * to the next.
 */
export const PORTALS = {
  /** It learns the item only, so its own order id is a receipt. */
  VK: () => ({
    kind: "VK",
    api: withOrderBox(([order], succeed) => {
      // The first value is an object that names the item. The receipt from the answer goes to the
      // success callback as its proof.
      const id = (order as { item: string }).item;
      askTestService<{ receipt: string }>("store/buy", { id }, (paid) => succeed(paid!.receipt));
    }),
  }),
  Facebook: () => ({
    kind: "FB",
    api: {
      // The path is ignored: whatever is asked, the reply is the same currency data.
      api: (_path, reply) =>
        reply({ currency: { user_currency: "EUR", usd_exchange_inverse: 0.93 } }),
      // The page gets a reply in both cases, and the status tells it which.
      ui: (order, reply) =>
        pay((order as { request_id: string }).request_id, (isPaid) =>
          reply({ status: isPaid ? "completed" : "failed" }),
        ),
    } satisfies FacebookPortal,
  }),
  Kongregate: () => ({
    kind: "kongregate",
    api: {
      mtx: {
        // The item order id is the same for every order, paid or not.
        purchaseItemsRemote: (orderId, reply) =>
          pay(orderId, (success) => reply({ success, item_order_id: 4711 })),
      },
    } satisfies KongregatePortal,
  }),
  // The order id is the third value, and goes back as a string for the proof.
  Palix: () => ({
    kind: "portal",
    api: withOrderBox(([, , orderId], succeed) => pay(orderId, () => succeed(String(orderId)))),
  }),
} satisfies Record<string, () => Portal>;

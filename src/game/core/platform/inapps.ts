// The bridge to the phone's store: its products, and one purchase at a time, which ends in one way only.
import { Event } from "#engine/events/event";
import type { Product, StoreListener } from "#platform/phone/store";
import { platform } from "#platform/platform";
import type { PaymentOutcome } from "../../client/meta/purchases/purchases_service";

class InApps {
  readonly productsCame = new Event("inapps.products");
  private _products: Product[] | undefined;
  private pending: { uid: string; outcome: PaymentOutcome } | undefined;
  /** Of this run's purchases: a report that comes again must not end the next purchase of that product. */
  private readonly payloads = new Set<string>();

  readonly callback: StoreListener = {
    onSuccess: (product) => {
      report("bought", product);
      const payload = JSON.stringify(product);
      if (this.payloads.has(payload)) return;
      this.payloads.add(payload);
      this.end(product)?.success(payload);
    },
    onFailure: (product, message) => {
      report(`failed (${message})`, product);
      this.end(product)?.failure();
    },
    onCanceled: (product) => {
      report("canceled", product);
      this.end(product)?.canceled();
    },
    onRestored: (product) => report("restored", product),
    onProductRequestSuccess: (products) => {
      platform.log.log(`inapps: ${products.length} products`);
      this._products = products;
      this.productsCame.notify();
    },
    onProductRequestFailure: (message) => platform.log.log(`inapps: no products (${message})`),
  };

  /** At every login; nothing on a page. */
  init(): void {
    const store = platform.phone?.store;
    if (!store) return;
    store.setDebug(true);
    store.init();
    store.setListener(this.callback);
    store.refresh();
    store.enableUserSideVerification(true);
  }

  getProductData(uid: string): Product | undefined {
    return this._products?.find(({ id }) => id === uid);
  }

  /** A purchase that is still waiting counts as cancelled. */
  purchase(uid: string, outcome: PaymentOutcome): void {
    this.pending?.outcome.canceled();
    this.pending = undefined;
    const product = this.getProductData(uid);
    const store = platform.phone?.store;
    if (product && store) {
      this.pending = { uid, outcome };
      store.purchase(product.name);
      return;
    }
    platform.timers.setTimeout(() => outcome.failure(), 0);
    // The next try may find it.
    store?.refresh();
  }

  /** As at the start of a run. */
  reset(): void {
    this._products = this.pending = undefined;
    this.payloads.clear();
    this.productsCame.disconnectAll();
  }

  /** Who waits for that product; he is told once. */
  private end({ id }: Product): PaymentOutcome | undefined {
    const { pending } = this;
    if (pending?.uid !== id) return undefined;
    this.pending = undefined;
    return pending.outcome;
  }
}

/** Only the fields that are known to hold no receipt. */
function report(what: string, { id, name, price }: Product): void {
  platform.log.log(`inapps: ${what}: id = ${id}, name = ${name}, price = ${price}`);
}

export const inapps = new InApps();

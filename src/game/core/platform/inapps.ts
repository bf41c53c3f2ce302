// The bridge to the phone's store: its products, and the purchases, each of which ends in one way only.
import { Event } from "#engine/events/event";
import type { Product, StoreListener } from "#platform/phone/store";
import { platform } from "#platform/platform";
import type { PaymentOutcome } from "../../client/meta/purchases/purchases_service";

class InApps {
  readonly productsCame = new Event("inapps.products");
  private _products: Product[] | undefined;
  /** Newest first. The answer to one may come long after a new login, when others have been made. */
  private pending: { uid: string; outcome: PaymentOutcome }[] = [];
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

  /** At the start of a login; nothing on a page. */
  init(): void {
    const store = platform.phone?.store;
    if (!store) return;
    store.setDebug(true);
    store.init();
    store.setListener(this.callback);
    store.refresh();
    store.enableUserSideVerification(true);
  }

  /** After every login, as there may have been no line at the start. */
  askForMissingProducts(): void {
    if (!this._products) platform.phone?.store.refresh();
  }

  getProductData(uid: string): Product | undefined {
    return this._products?.find(({ id }) => id === uid);
  }

  purchase(uid: string, outcome: PaymentOutcome): void {
    const product = this.getProductData(uid);
    const store = platform.phone?.store;
    if (product && store) {
      this.pending.unshift({ uid, outcome });
      store.purchase(product.name);
      return;
    }
    platform.timers.setTimeout(() => outcome.failure(), 0);
    // The next try may find it.
    store?.refresh();
  }

  /** As at the start of a run. */
  reset(): void {
    this._products = undefined;
    this.pending = [];
    this.payloads.clear();
    this.productsCame.disconnectAll();
  }

  /**
   * Who waits for that product; he is told once. Of several the newest comes first: the screen is locked for him,
   * and an earlier one may never be answered.
   */
  private end({ id }: Product): PaymentOutcome | undefined {
    const index = this.pending.findIndex(({ uid }) => uid === id);
    return index < 0 ? undefined : this.pending.splice(index, 1)[0]?.outcome;
  }
}

/** Only the fields that are known to hold no receipt. */
function report(what: string, { id, name, price }: Product): void {
  platform.log.log(`inapps: ${what}: id = ${id}, name = ${name}, price = ${price}`);
}

export const inapps = new InApps();

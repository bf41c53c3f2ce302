// Payments in the local page's own pay box, which takes no money.
import { CallbackPurchasesService, type PortalWithCallbacks } from "./callback_purchases_service";
import type { Order, PaymentOutcome } from "./purchases_service";

export class PurchasesService_Local extends CallbackPurchasesService {
  constructor(payBox: PortalWithCallbacks) {
    super(payBox);
    // The three reports are set up once, in the constructor, so they stand before an order can be
    // placed.
    this.report("onOrderSuccess", (outcome, orderId) => outcome.success(orderId));
    this.report("onOrderFailure", (outcome) => outcome.failure());
    this.report("onOrderCancel", (outcome) => outcome.canceled());
  }

  getPackPrice(packUid: string): string | undefined {
    const pack = this.findPack(packUid);
    // The price counts whole units here, so 5 becomes "$5.00"; an unknown pack has no price.
    return pack && `$${pack.price.toFixed(2)}`;
  }

  protected __purchase({ packUid, orderId }: Order, outcome: PaymentOutcome): void {
    // The outcome must be waiting before the box opens, because only the reports can settle it.
    this.waitFor(outcome);
    this.portal.callMethod("showOrderBox", orderId, this.getPackPrice(packUid));
  }
}

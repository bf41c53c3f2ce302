// Payments in the phone's store, on both systems. The store knows the prices, and nothing of orders: the server
// learns of a payment from the client alone, which therefore keeps it until the server has answered.
import { platform } from "#platform/platform";
import { Server } from "../../../core/network/server";
import { inapps } from "../../../core/platform/inapps";
import { type Order, type PaymentOutcome, PurchasesService } from "./purchases_service";

const UNCONFIRMED = "store.unconfirmed";

/** Payloads by order id. */
type Payments = Record<string, string>;

export class PurchasesService_Android extends PurchasesService {
  constructor() {
    super();
    // From then on the goods of an offer can be taken, too.
    this.onPacksLoaded.connect(() => this.confirmEarlierPayments());
  }

  getPackPrice(packUid: string): string | undefined {
    return inapps.getProductData(packUid)?.price;
  }

  protected __purchase({ packUid, orderId }: Order, outcome: PaymentOutcome): void {
    inapps.purchase(packUid, {
      ...outcome,
      success(payload) {
        keep({ ...unconfirmed(), [orderId]: payload });
        outcome.success(payload);
      },
    });
  }

  protected override paymentAnswered(orderId: string): void {
    const { [orderId]: _answered, ...others } = unconfirmed();
    keep(others);
  }

  private confirmEarlierPayments(): void {
    for (const [orderId, payload] of Object.entries(unconfirmed())) {
      const forget = () => this.paymentAnswered(orderId);
      Server.completeTransaction({ orderId, payload }, undefined, forget);
    }
  }
}

function unconfirmed(): Payments {
  try {
    return { ...JSON.parse(platform.storage.getItem(UNCONFIRMED) ?? "{}") };
  } catch {
    return {};
  }
}

function keep(payments: Payments): void {
  platform.storage.setItem(UNCONFIRMED, JSON.stringify(payments));
}

// Prices are kept in hundredths of a US dollar and shown in the player's own currency.
import { platform } from "#platform/platform";
import { Config } from "../../../core/config";
import { type Order, type PaymentOutcome, PurchasesService } from "./purchases_service";

interface CurrencyReply {
  error?: unknown;
  currency?: { user_currency: string; usd_exchange_inverse: number };
}

export interface FacebookPortal {
  api(path: string, callback: (reply?: CurrencyReply) => void): void;
  ui(data: object, callback: (reply?: { status?: string }) => void): void;
}

export class PurchasesService_Facebook extends PurchasesService {
  constructor(private readonly portal: FacebookPortal) {
    super();
  }

  /**
   * Nothing may be priced before `ready`: the player's currency has to be in the host's profile
   * first. A missing reply, one without `currency` and one that carries an `error` all end in
   * `failed`, even if the last also names a currency.
   */
  protected override __init(ready: () => void, failed: () => void): void {
    this.portal.api("/me/?fields=currency", (reply) => {
      if (!reply?.currency || reply.error) {
        platform.log.error("The player's currency is not known");
        failed();
        return;
      }
      // Without a host profile the reply is dropped and the start still succeeds; `getPackPrice`
      // then falls back to USD at rate 1.
      const { profile } = platform.host;
      if (profile) {
        profile.currency = reply.currency.user_currency;
        profile.currency_exchange_rate = reply.currency.usd_exchange_inverse;
      }
      ready();
    });
  }

  /**
   * A price of 499 at rate 0.9 gives 449.1, rounded to 449 hundredths and shown as "4.49 EUR".
   * Trailing zeros are not kept: 500 at rate 1 becomes "5 USD".
   */
  getPackPrice(packUid: string): string | undefined {
    const pack = this.findPack(packUid);
    const { currency = "USD", currency_exchange_rate: rate = 1 } = platform.host.profile ?? {};
    return pack && `${Math.round(pack.price * rate) / 100} ${currency}`;
  }

  protected __purchase({ packUid, orderId }: Order, outcome: PaymentOutcome): void {
    const order = {
      method: "pay",
      action: "purchaseitem",
      product: `${Config.FACEBOOK_PRODUCT_INFO_URL}facebook/product?uid=${packUid}`,
      quantity: 1,
      request_id: orderId,
    };
    this.portal.ui(order, (reply) => {
      // A dialog closed without a reply counts as a failure too.
      if (reply?.status === "completed") outcome.success(JSON.stringify(reply));
      else outcome.failure();
    });
  }
}

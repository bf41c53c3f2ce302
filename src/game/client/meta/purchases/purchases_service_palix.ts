// Payments of the Palix portal.
import { textOf } from "../../../core/l10n/get_string";
import { CallbackPurchasesService, type PortalWithCallbacks } from "./callback_purchases_service";
import type { Order, PaymentOutcome } from "./purchases_service";

export class PurchasesService_Palix extends CallbackPurchasesService {
  constructor(portal: PortalWithCallbacks) {
    super(portal);
    this.report("onOrderSuccess", (outcome, orderId) => outcome.success(orderId));
    // A cancelled order ends as a failure here, so the caller can't tell the two apart.
    for (const name of ["onOrderFailure", "onOrderCancel"]) {
      this.report(name, (outcome) => outcome.failure());
    }
  }

  getPackPrice(packUid: string): string | undefined {
    // The number is shown as it stands, without rounding or conversion: 25 gives "25" and the
    // localized unit. An unknown pack gives `undefined`.
    const pack = this.findPack(packUid);
    return pack && `${pack.price} ${textOf("shop_premium_kg_kreds")}`;
  }

  protected __purchase({ packUid, orderId }: Order, outcome: PaymentOutcome): void {
    // The call below returns no result that is used; the outcome is settled later by a report, so
    // it is handed over first.
    this.waitFor(outcome);
    const price = this.getPackPrice(packUid);
    this.portal.callMethod("showOrderBox", "Shards", "description", orderId, price);
  }
}

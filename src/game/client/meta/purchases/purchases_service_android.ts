// Payments in the phone's store, on both systems. The store knows the prices, and nothing of orders.
import { inapps } from "../../../core/platform/inapps";
import { type Order, type PaymentOutcome, PurchasesService } from "./purchases_service";

export class PurchasesService_Android extends PurchasesService {
  override readonly onPricesChanged = inapps.productsCame;

  getPackPrice(packUid: string): string | undefined {
    return inapps.getProductData(packUid)?.price;
  }

  protected __purchase({ packUid }: Order, outcome: PaymentOutcome): void {
    inapps.purchase(packUid, outcome);
  }
}

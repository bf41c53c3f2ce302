/*
 * Sells packs through the portal's `purchaseItemsRemote`, which is given the order's id and not
 * the pack's. The pack serves only to show a price, its number followed by a localized unit. One
 * callback settles the outcome, as success or failure.
 */
import { textOf } from "../../../core/l10n/get_string";
import { type Order, type PaymentOutcome, PurchasesService } from "./purchases_service";

interface PurchaseResult {
  success: boolean;
  item_order_id: string | number;
}

export interface KongregatePortal {
  mtx: {
    purchaseItemsRemote(orderId: string, callback: (result: PurchaseResult) => void): void;
  };
}

export class PurchasesService_Kongregate extends PurchasesService {
  constructor(private readonly portal: KongregatePortal) {
    super();
  }

  getPackPrice(packUid: string): string | undefined {
    const pack = this.findPack(packUid);
    return pack && `${pack.price} ${textOf("shop_premium_kg_kreds")}`;
  }

  protected __purchase({ orderId }: Order, outcome: PaymentOutcome): void {
    this.portal.mtx.purchaseItemsRemote(orderId, (result) => {
      // The id may come as a number, while the outcome is given text.
      if (result.success) outcome.success(String(result.item_order_id));
      else outcome.failure();
    });
  }
}

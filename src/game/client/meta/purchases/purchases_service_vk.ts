/*
 * Sells packs through the portal's order box and settles each outcome from the portal's reports.
 * These are set up in `__init` before `ready` is called, so no purchase precedes them.
 */
import { textOf } from "../../../core/l10n/get_string";
import { CallbackPurchasesService } from "./callback_purchases_service";
import type { Order, PaymentOutcome } from "./purchases_service";

export class PurchasesService_VK extends CallbackPurchasesService {
  protected override __init(ready: () => void): void {
    this.report("onOrderSuccess", (outcome, orderId) => outcome.success(orderId));
    this.report("onOrderFail", (outcome) => outcome.failure());
    this.report("onOrderCancel", (outcome) => outcome.canceled());
    ready();
  }

  getPackPrice(packUid: string): string | undefined {
    const pack = this.findPack(packUid);
    return pack && `${pack.price} ${textOf("shop_premium_vk_votes")}`;
  }

  protected __purchase({ packUid }: Order, outcome: PaymentOutcome): void {
    this.waitFor(outcome);
    // The box is told the pack alone; the order's id comes back with the success report.
    this.portal.callMethod("showOrderBox", { type: "item", item: packUid });
  }
}

// A sum with the icon of its currency, as wide as it needs. Prices on buttons are `buttonWithCost`'s.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { Color } from "#platform/geometry";
import { NumberFormatter } from "../numbers/number_formatter";

export type Currency = "soft" | "hard";

const WITHIN_REACH: Color = { r: 255, g: 211, b: 90, a: 255 };
const TOO_DEAR: Color = { r: 255, g: 110, b: 110, a: 255 };

/** "video" is what is paid by watching one. */
export function currencyIcon(currency: Currency | "video"): string {
  return `textures_ui:ico_${currency}`;
}

export class PriceWidget {
  /** Stands in the middle of its parent unless it is anchored anew. */
  readonly root = loadLayout("ui:shared/price.json");
  private readonly icon = this.root.requireChild("currency_icon", Image);
  private readonly amount = this.root.requireChild("price_lbl", Label);

  constructor(amount = 0, currency: Currency = "soft") {
    this.setPrice(amount, currency);
  }

  /** With the player's balance given, a price above it is red. */
  setPrice(amount: number, currency: Currency, balance = amount): void {
    this.icon.setBitmap(currencyIcon(currency));
    this.amount.setText(NumberFormatter.numberToStringWithSpace(amount));
    this.amount.setFontColor(amount > balance ? TOO_DEAR : WITHIN_REACH);
  }
}

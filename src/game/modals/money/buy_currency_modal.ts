// Offers to cover a shortage of soft currency with hard currency.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import type { CostButton } from "../../client/ui/buttons/buttons_factory";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { LocalizedString } from "../../core/l10n/localized_string";
import { Modal } from "../../core/navigation/modal";
import type { TextKey } from "../../l10n/strings";

/**
 * Shows a fixed amount of soft currency with its price and reports whether the player agrees to
 * buy it. Nothing is paid here: the buy button closes the dialog and sends the deal through
 * `buyClicked`, and the listener does the rest. The close button notifies `closed` alone, so a
 * refusal is a close without a deal.
 */
const DEFAULT_AMOUNT = 25;

interface Offer {
  /** The soft currency that is missing. */
  amount?: number;
  /** Its price in hard currency. */
  cost: number;
  title?: TextKey;
  text?: TextKey;
}

export class BuyCurrencyModal extends Modal {
  /** After `closed`. */
  readonly buyClicked = new Event<[deal: { amount: number; hard: number }]>("BuyCurrency.buy");
  private readonly amount: number;

  constructor(private readonly offer: Offer) {
    super();
    // A missing amount and 0 both become the default, because || treats them alike. This has to
    // precede init(), which writes the amount on the label.
    this.amount = offer.amount || DEFAULT_AMOUNT;
    this.init();
  }

  private init(): void {
    const { title = "not_enough_currency", text, cost } = this.offer;
    // Taken off its class and called bare, so it works only as long as it doesn't use `this`.
    const { numberToStringWithSpace } = NumberFormatter;
    const root = loadLayout("ui:shop/buy_modal.json");
    this.rootWidget = root;
    root.requireChild("title", Label).setText(new LocalizedString(title));
    root.requireChild("text", Label).setText(text ? new LocalizedString(text) : "");
    root.requireChild("number_label", Label).setText(numberToStringWithSpace(this.amount));
    // The amount is fixed by the offer, so the buttons for changing it are hidden.
    for (const name of ["btn_minus", "btn_plus"]) root.requireChild(name, Button).setHidden(true);
    // The cast convinces only the type checker; the layout has to supply a button that really has
    // setCost.
    const buy = root.requireChild("btn_buy_with_cost", TextButton) as CostButton;
    buy.setHidden(false);
    buy.setCost(numberToStringWithSpace(cost));
    buy.onClicked.connect(this, this.__handleBuyPressed);
    root.requireChild("btn_close", Button).onClicked.connect(this, this.__handleClosePressed);
  }

  private __handleBuyPressed(): void {
    this.closed.notify(this);
    // The deal repeats what was on show: an offer of 300 for 15 gives { amount: 300, hard: 15 }.
    this.buyClicked.notify({ amount: this.amount, hard: this.offer.cost });
  }

  private __handleClosePressed(): void {
    this.closed.notify(this);
  }
}

// Decides how a price is paid from the two balances, asking the player when one of them is short. The caller
// sends the buying request itself.
import type { Price } from "#game_core/proto/api";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { BuyCurrencyModal } from "../../../modals/money/buy_currency_modal";
import { NotEnoughResourceModal } from "../../../modals/money/not_enough_resource_modal";

export class SpendMoneyCommand<Context = void> {
  private readonly __priceHard: number;
  private readonly __priceSoft: number;

  /** A price names one currency. The callback gets what the player agreed to pay, and never comes otherwise. */
  constructor(
    priceData: Price,
    private readonly __callback: (cost: Price, context: Context) => void,
    private readonly __ctx: Context,
  ) {
    this.__priceHard = priceData.hard;
    this.__priceSoft = priceData.soft;
  }

  /** Calls back before it returns when the balance suffices. */
  execute(): void {
    const { softCurrency, hardCurrency } = game.Profile.getResources();
    const pay = (cost: Price) => {
      if (hardCurrency >= cost.hard) this.__callback(cost, this.__ctx);
      else this.__showNotEnoughHardModal(cost.hard - hardCurrency);
    };
    if (this.__priceSoft > 0) {
      const shortage = this.__priceSoft - softCurrency;
      if (shortage > 0) this.offerToCover(shortage, (hard) => pay({ soft: softCurrency, hard }));
      else pay({ soft: this.__priceSoft, hard: 0 });
    } else if (this.__priceHard >= 0) pay({ soft: 0, hard: this.__priceHard });
  }

  private offerToCover(amount: number, onAgreed: (hard: number) => void): void {
    const cost = this.__getSoftCurrencyCost(amount);
    const modal = new BuyCurrencyModal({ amount, cost, text: "not_enough_currency_text" });
    modal.buyClicked.connect(() => onAgreed(cost));
    Navigator.showModal(modal);
  }

  private __getSoftCurrencyCost(amount: number): number {
    return game.services.softCostCalculator.getCostInHard(amount);
  }

  private __showNotEnoughHardModal(amount: number): void {
    const modal = new NotEnoughResourceModal({ amount });
    modal.okClicked.connect(() => Navigator.showShop());
    Navigator.showModal(modal);
  }
}

// The details of one thing in the shop. It is filled through its setters and buys nothing itself.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import type { CostButton } from "../../client/ui/buttons/buttons_factory";
import { type Currency, currencyIcon } from "../../client/ui/money/currency";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { showInGrey } from "../../client/ui/render_targets/show_in_grey";
import { LocalizedString } from "../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { Modal } from "../../core/navigation/modal";

/**
 * `Data` is whatever the opener ties to the goods. The modal does not look into it; it stores the
 * value and hands it back through the events and `getUserData`.
 */
export class ShopItemModal<Data = unknown> extends Modal {
  /** After `closed`: the second tap of a double tap finds no button to pay with. */
  readonly onBuyPressed = new Event<[modal: ShopItemModal<Data>]>("ShopItemModal.buy");
  /**
   * The modal changes no amount itself: the opener answers by calling the setters again. The data
   * is undefined until `setUserData` was called.
   */
  readonly onPlusPressed = new Event<[data: Data | undefined]>("ShopItemModal.plus");
  readonly onMinusPressed = new Event<[data: Data | undefined]>("ShopItemModal.minus");
  readonly __rootWidget = loadLayout("ui:shop/shop_item_modal.json");
  readonly __ui = Widget.buildChildrenMap(this.__rootWidget);
  private __userData: Data | undefined;
  /**
   * Kept for `setLockedState`, which draws the same icon again in grey.
   */
  private __iconResourceId: string | undefined;

  constructor() {
    super();
    this.rootWidget = this.__rootWidget;
    const onClick = (name: string, handler: () => void) =>
      this.__ui.require(name, Button).onClicked.connect(handler);
    onClick("btn_cancel", () => this.closed.notify(this));
    // The data is read at the click, not when connecting, so `setUserData` may come after
    // construction and may be called again.
    onClick("btn_plus", () => this.onPlusPressed.notify(this.__userData));
    onClick("btn_minus", () => this.onMinusPressed.notify(this.__userData));
    // `setPrice` decides which of the two is in use; whichever is pressed, the outcome is the
    // same.
    for (const name of ["btn_buy", "btn_buy_with_cost"]) {
      onClick(name, () => {
        this.closed.notify(this);
        this.onBuyPressed.notify(this);
      });
    }
  }

  setUserData(data: Data): void {
    this.__userData = data;
  }

  getUserData(): Data | undefined {
    return this.__userData;
  }

  /**
   * Takes a text key, not a finished title; the same goes for `setDescription`.
   */
  setTitle(stringId: string): void {
    this.showText("name_lbl", new LocalizedString(stringId));
  }

  setInventoryAmount(stock: number): void {
    const amount = NumberFormatter.numberToStringWithSpace(stock);
    this.showText("in_stock_lbl", new LocalizedVariableString("in_stock", { amount }));
  }

  setIconBacklight(): void {
    this.setVisible(true, "item_backlight");
  }

  setBigIcon(assetId: string): void {
    this.__iconResourceId = assetId;
    this.__ui.require("item_icon", Image).setBitmap(assetId);
  }

  /** Without an icon it reads "x 3". */
  setAmountInPack(amount: number, iconId?: string): void {
    const text = NumberFormatter.numberToStringWithSpace(amount);
    this.setVisible(true, "amount_bg");
    this.showText("amount_lbl", iconId ? text : `x ${text}`);
    if (!iconId) return;
    this.setVisible(true, "amount_icon");
    this.__ui.require("amount_icon", Image).setBitmap(iconId);
  }

  /** Plus and minus stand beside the amount, and show only with it. */
  setChangeAmountBlock(): void {
    this.setVisible(true, "change_amount_block", "price_block");
  }

  setDescription(stringId: string): void {
    this.showText("description_lbl", new LocalizedString(stringId));
  }

  /** Without a type the value is a finished text, such as a platform's price. */
  setPrice(value: number | string, type?: Currency): void {
    // A finished price has no currency icon, so the plain button replaces the one with the cost.
    // The currency branch below changes no button's visibility and fills the one with the cost.
    if (!type) {
      this.setVisible(false, "btn_buy_with_cost");
      this.setVisible(true, "btn_buy");
      this.__ui.require("btn_buy", TextButton).setText(`${value}`);
      return;
    }
    const text = NumberFormatter.numberToStringWithSpace(value);
    // At run time `require` checks for a `TextButton` and no more; the cast is a promise to the
    // compiler. The layout has to supply a button with `setIcon` and `setCost` under this name.
    const button = this.__ui.require("btn_buy_with_cost", TextButton) as CostButton;
    button.setIcon(currencyIcon(type));
    button.setCost(text);
    this.showText("price_text", text);
  }

  /**
   * The modal knows no smallest amount; the opener decides when there is nothing left to take
   * away.
   */
  setBtnMinusEnabled(isEnabled: boolean): void {
    this.__ui.require("btn_minus", Button).setEnabled(isEnabled);
  }

  /** For goods above the player's rank; after `setBigIcon`. */
  setLockedState(unlockLvl: number): void {
    // Call this after the setters for price, stock and amount: `setPrice` without a currency,
    // `setInventoryAmount` and `setAmountInPack` each show one of these parts again.
    this.setVisible(false, "btn_buy_with_cost", "btn_buy", "in_stock_lbl", "amount_bg");
    const text = new LocalizedVariableString("locked_consumable", { acc_lvl: unlockLvl });
    this.showText("locked_lbl", text);
    const icon = this.__ui.require("item_icon", Image);
    // A later `setBigIcon` would put the coloured picture back. Without an icon set before, the
    // layout's picture stays as it is.
    if (this.__iconResourceId) showInGrey(icon, this.__iconResourceId);
  }

  /**
   * Setting a text also reveals its label, so a part that the layout hides appears once it is
   * filled. This is how `locked_lbl` comes into sight.
   */
  private showText(name: string, text: TextValue): void {
    this.setVisible(true, name);
    this.__ui.require(name, Label).setText(text);
  }

  /**
   * Switches just the named widgets, so a part made of several, such as the amount with its
   * background and icon, needs each of them named.
   */
  private setVisible(isVisible: boolean, ...names: string[]): void {
    for (const name of names) this.__ui.require(name, Widget).setVisible(isVisible);
  }
}

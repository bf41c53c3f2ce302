// One card of goods: a title, a big icon and a price, and as needed an amount, a badge, the stock or a lock.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { type Currency, currencyIcon } from "../money/currency";
import { NumberFormatter } from "../numbers/number_formatter";
import { showInGrey } from "../render_targets/show_in_grey";

export class ShopItemWidget<Goods = unknown> {
  readonly clicked = new Event<[card: ShopItemWidget<Goods>]>("shopItem.clicked");
  readonly __ui: ChildrenMap;
  private readonly __widget: Button;
  private __userData: Goods | undefined;
  private __iconResourceId: string | undefined;

  /** A currency card sells hard currency for money: it has a badge, but neither stock nor lock. */
  constructor(readonly __isCurrency = false) {
    const layout = __isCurrency ? "shop_currency_item" : "shop_item_block";
    this.__widget = loadLayout(`ui:shop/${layout}.json`, Button);
    this.__ui = Widget.buildChildrenMap(this.__widget);
    this.__widget.onClicked.connect(() => this.clicked.notify(this));
  }

  getRootWidget(): Button {
    return this.__widget;
  }

  /** The root widget's tag as well. */
  setUserData(data: Goods): void {
    this.__userData = data;
    this.__widget.setTag(data);
  }

  getUserData(): Goods | undefined {
    return this.__userData;
  }

  setTitle(key: string): void {
    this.setText("header", new LocalizedString(key));
  }

  /** For cards that stand under a common line. */
  noTitle(): void {
    this.setVisible("header", false);
  }

  /** In the room of the amount; the picture makes way. After `noTitle`. */
  setDescription(key: string): void {
    this.setVisible("description_lbl", true);
    this.setText("description_lbl", new LocalizedString(key));
    const isUnderLine = this.__ui.require("header", Label).isHidden();
    const middle = isUnderLine ? 0.39 : 0.33;
    for (const name of ["item_icon", "backlight"]) {
      this.__ui.require(name, Image).setAnchor({ x: 0.5, y: middle }, { x: 0.5, y: 0.5 });
    }
    this.__ui.require("item_icon", Image).setSizeFromParent(0.84, isUnderLine ? 0.42 : 0.34);
    if (isUnderLine) {
      this.__ui.require("description_lbl", Label).setAnchor({ x: 0.5, y: 0.585 }, { x: 0.5, y: 0 });
    }
  }

  setBigIcon(assetId: string): void {
    this.__iconResourceId = assetId;
    this.__ui.require("item_icon", Image).setBitmap(assetId);
  }

  setBackground(assetId: string): void {
    this.setVisible("background", false);
    this.showPicture("background_image", assetId);
  }

  noBackgroundHl(): void {
    this.setVisible("backlight", false);
  }

  /** Without a type the value is a finished text, such as a platform's price. */
  setPrice(value: number | string, type?: Currency | "video"): void {
    this.setText("price_text", type ? NumberFormatter.numberToStringWithSpace(value) : `${value}`);
    if (!type) return;
    this.setVisible("hard_icon_widget", true);
    this.showPicture("hard_icon", currencyIcon(type));
  }

  setAmountInPack(amount: number): void {
    this.__ui.get("amount_bg")?.setVisible(true);
    this.setText("amount_lbl", NumberFormatter.numberToStringWithSpace(amount));
  }

  setIconForAmount(assetId: string): void {
    if (this.__ui.has("amount_icon")) this.showPicture("amount_icon", assetId);
  }

  setAdditionalText(tag: string): void {
    this.setVisible("additional_lbl_bg", true);
    this.setText("additional_lbl", new LocalizedString(`shop_badge_${tag}`));
  }

  /** An empty stock is not mentioned. */
  setInventoryAmount(stock: number): void {
    const amount = NumberFormatter.numberToStringWithSpace(stock);
    this.setVisible("in_stock_lbl", stock > 0);
    this.setText("in_stock_lbl", new LocalizedVariableString("in_stock", { amount }));
  }

  /** The look of goods above the player's rank; after `setBigIcon`. */
  setUnlockLvl(level: number): void {
    this.__ui.require("backlight", Image).setBitmap("textures_ui:hl_grey");
    this.setVisible("price_block", false);
    this.setVisible("locked_lbl", true);
    const text = new LocalizedVariableString("locked_consumable", { acc_lvl: level });
    this.setText("locked_lbl", text);
    if (this.__iconResourceId)
      showInGrey(this.__ui.require("item_icon", Image), this.__iconResourceId);
  }

  private setText(name: string, text: TextValue): void {
    this.__ui.require(name, Label).setText(text);
  }

  private setVisible(name: string, isVisible: boolean): void {
    this.__ui.require(name, Widget).setVisible(isVisible);
  }

  private showPicture(name: string, assetId: string): void {
    this.__ui.require(name, Image).setBitmap(assetId);
    this.setVisible(name, true);
  }
}

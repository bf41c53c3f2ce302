/*
 * Lists the named widgets of the two buying dialogs, whose layouts stand under the same keys in
 * shop_dialogs.ts. Both offer a plain buy button and one with a cost under the same two names and
 * the same text key, so code can treat them alike; what differs is which of them is visible at
 * first.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * In buy_modal both buy buttons start hidden, so one has to be shown before anything can be
 * bought. In shop_item_modal btn_buy_with_cost is visible from the start and has to be hidden when
 * btn_buy or locked_lbl takes its place.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shop/buy_modal": {
    root: { is: "Widget" },
    children: {
      title: { is: "Label" },
      text: { is: "Label" },
      icon: { is: "Image" },
      ico_cur: { is: "Image" },
      amount_block: { is: "Widget" },
      number_label: { is: "Label", inside: ["amount_block"] },
      btn_minus: { is: "ImageButton" },
      btn_plus: { is: "ImageButton" },
      cost_block: { is: "Widget", isHidden: true },
      btn_buy: { is: "TextButton", isHidden: true, text: "shop_consumables_btn_buy" },
      btn_buy_with_cost: { is: "buttonWithCost", isHidden: true, text: "shop_consumables_btn_buy" },
      btn_close: { is: "ImageButton" },
    },
  },
  "shop/shop_item_modal": {
    root: { is: "Widget" },
    children: {
      item_backlight: { is: "Image", isHidden: true },
      item_icon: { is: "Image" },
      name_lbl: { is: "Label" },
      in_stock_lbl: { is: "Label", isHidden: true },
      amount_bg: { is: "Widget", isHidden: true },
      amount_icon: { is: "Image", isHidden: true, inside: ["amount_bg"] },
      amount_lbl: { is: "Label", inside: ["amount_bg"] },
      description_lbl: { is: "Label", isHidden: true },
      change_amount_block: { is: "Widget", isHidden: true },
      btn_plus: { is: "ImageButton", inside: ["change_amount_block"] },
      btn_minus: { is: "ImageButton", inside: ["change_amount_block"] },
      price_block: { is: "Widget", isHidden: true },
      price_text: { is: "Label", inside: ["price_block"] },
      btn_buy_with_cost: { is: "buttonWithCost", text: "shop_consumables_btn_buy" },
      btn_buy: { is: "TextButton", isHidden: true, text: "shop_consumables_btn_buy" },
      locked_lbl: { is: "Label", isHidden: true },
      btn_cancel: { is: "TextButton", text: "btn_cancel" },
    },
  },
};

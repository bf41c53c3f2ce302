/*
 * Lists the named widgets of the shop's cards and of the strips and small blocks around them, for
 * the layouts under the same keys in shop.ts. Each entry gives a widget's kind, its first
 * visibility and, where it matters, the widget it has to stand in. Captions are text keys shown by
 * labels that have no name, so they can't be found through children.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The two cards differ in where amount_lbl stands. On shop_item_block it is inside the hidden
 * amount_bg and appears with it; on shop_currency_item it is outside and is seen from the start.
 * In both, amount_icon has a flag of its own, so it needs showing as well as amount_bg.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shop/additional_info": {
    root: { is: "Widget" },
    children: {
      amount: { is: "Label" },
    },
    captions: ["hero_exp_sphere"],
  },
  "shop/container_line": {
    root: { is: "Image" },
    children: {
      lvl_block: { is: "Widget" },
      lvls: { is: "Label", inside: ["lvl_block"] },
      heroes_block: { is: "Widget" },
      unsuitable_lbl: { is: "Label", isHidden: true, text: "container_unsuitable" },
    },
    captions: ["container_lvls", "container_suitable"],
  },
  "shop/hero_face": {
    root: { is: "Widget" },
    children: {
      face: { is: "Image" },
    },
  },
  "shop/shop_item_block": {
    root: { is: "Button" },
    children: {
      background: { is: "Image" },
      background_image: { is: "Image", isHidden: true },
      backlight: { is: "Image" },
      header: { is: "Label" },
      item_icon: { is: "Image" },
      price_block: { is: "Widget" },
      price_text: { is: "Label", inside: ["price_block"] },
      hard_icon_widget: { is: "Widget", isHidden: true, inside: ["price_block"] },
      hard_icon: { is: "Image", inside: ["hard_icon_widget"] },
      amount_bg: { is: "Widget", isHidden: true },
      amount_icon: { is: "Image", isHidden: true, inside: ["amount_bg"] },
      amount_lbl: { is: "Label", inside: ["amount_bg"] },
      description_lbl: { is: "Label", isHidden: true },
      in_stock_lbl: { is: "Label", isHidden: true },
      locked_lbl: { is: "Label", isHidden: true },
    },
  },
  "shop/shop_currency_item": {
    root: { is: "Button" },
    children: {
      header: { is: "Label" },
      item_icon: { is: "Image" },
      price_text: { is: "Label" },
      amount_bg: { is: "Widget", isHidden: true },
      amount_icon: { is: "Image", isHidden: true, inside: ["amount_bg"] },
      amount_lbl: { is: "Label" },
      additional_lbl_bg: { is: "Image", isHidden: true },
      additional_lbl: { is: "Label", inside: ["additional_lbl_bg"] },
    },
  },
  "shop/transfer_widget": {
    root: { is: "Widget" },
    children: {
      transfer_btn: { is: "TextButton", childOf: ["root"], text: "shop_containers" },
    },
    captions: ["shop_transfer_lbl"],
  },
};

/*
 * Lists the named widgets of the shop's screen and of the screen for choosing a rune, for the
 * layouts under the same keys in shop_screens.ts. Widgets whose names end in _place are empty
 * containers there, to be filled at run time with content such as the notice, rune_stats or the
 * rune tiles.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * btn_use, btn_store and in_use_lbl share one spot, and only btn_use is visible at first.
 * rune_amount has no hidden flag but stands inside rune_badge, so it appears only together with
 * the badge.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shop/shop_screen": {
    root: { is: "Widget" },
    children: {
      shade: { is: "Image", isHidden: true },
      tabs_place: { is: "Widget" },
      goods_place: { is: "Widget" },
      btn_previous: { is: "ImageButton", isHidden: true },
      btn_next: { is: "ImageButton", isHidden: true },
    },
  },
  "shop/notice": { root: { is: "Widget" }, children: { notice_lbl: { is: "Label" } } },
  "shop/rune_selection": {
    root: { is: "Widget" },
    children: {
      list_block: { is: "Widget" },
      list_place: { is: "Widget", inside: ["list_block"] },
      stats_place: { is: "Widget" },
      btn_use: { is: "TextButton", text: "shop_consumables_btn_use" },
      btn_store: { is: "TextButton", isHidden: true, text: "mission_preview_consumables_shop" },
      in_use_lbl: { is: "Label", isHidden: true, text: "item_upgrade_btn_equipped" },
    },
    captions: ["shop_consumables"],
  },
  "shop/rune_stats": {
    root: { is: "Widget" },
    children: {
      rune_name: { is: "Label" },
      rune_description: { is: "Label" },
      icon_block: { is: "Widget" },
      rune_icon: { is: "Image", inside: ["icon_block"] },
      rune_badge: { is: "Image", isHidden: true, inside: ["icon_block"] },
      rune_amount: { is: "Label", inside: ["rune_badge"] },
    },
  },
  "shop/rune_slot": { root: { is: "Widget" }, children: { img_slot: { is: "Image" } } },
  "shop/rune_tile": {
    root: { is: "Widget" },
    children: {
      icon: { is: "Image" },
      selection: { is: "Image", isHidden: true },
      equipped_mark: { is: "Image", isHidden: true },
      amount: { is: "Label" },
    },
  },
};

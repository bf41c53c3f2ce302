/*
 * Lists the named widgets of the item screens, cards and stat rows, keyed by the same paths as the
 * layouts in collection.ts. Small shared pieces are spread into the entries, so a change to one of
 * them reaches each layout that uses it.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * Without as const the kind would widen to string and lose its literal type.
 */
const root = { is: "Widget" } as const;
const label = { is: "Label" } as const;
/**
 * Both screens have these places, though in opposite order on screen; order does not matter here.
 */
const halves = { panel_place: root, card_place: root };
const stat = { stat_name: label, stat_value: label };
/**
 * Common to the collection and upgrade cards, matching what card() builds in collection.ts.
 */
const card = {
  item_name: label,
  item_level: label,
  rarity_glow: { is: "Image" },
  shown_item: { is: "Image" },
  icon: { is: "Image", childOf: ["shown_item"] },
  stats: root,
} as const;

export const parts: Readonly<Record<string, LayoutParts>> = {
  "items/collection_screen": {
    root,
    children: { ...halves, no_items: { is: "Widget", isHidden: true }, no_items_lbl: label },
  },
  "items/upgrade_screen": { root, children: halves },
  "items/collection_card": {
    root,
    children: {
      ...card,
      used_by: { is: "ProgressBar" },
      hero_icon: { is: "Image" },
      used_by_lbl: label,
      description: label,
      btn_sell: { is: "buttonWithCost", text: "item_btn_sell" },
      btn_upgrade: { is: "TextButton", text: "item_btn_upgrade" },
      btn_upgrade_locked: { is: "lockedButton", text: "item_btn_upgrade" },
      locked_lbl: { is: "Label", isHidden: true, text: "item_locked" },
    },
  },
  "items/upgrade_card": {
    root,
    children: {
      ...card,
      rank_past: label,
      rank_next: label,
      rank_max: label,
      upgrade_progress: { is: "ProgressBar" },
      btn_upgrade: { is: "buttonWithCost", text: "item_btn_upgrade" },
    },
    captions: ["upgrade_item_instruction"],
  },
  "items/card_stat": { root, children: { ...stat, stat_gain: label } },
  "items/shortInfoPopup": {
    root,
    children: {
      header: label,
      level: label,
      rarity: label,
      stats: root,
      btn_ok: { is: "TextButton" },
      btn_close: { is: "ImageButton" },
    },
  },
  "items/short_stat": { root, children: stat },
};

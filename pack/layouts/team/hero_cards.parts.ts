/*
 * Describes, as plain data, what a reader of each hero layout can count on: which names it holds,
 * what kind of widget each one is, which start hidden, and which text keys they show. The keys are
 * the same as those of `layouts` in hero_cards.ts, so the two tables have to change together.
 * Nothing here builds a widget.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * Names, hidden flags and text keys repeat what the layout sets: `new_slot_block` is hidden in
 * both places. In the stat block the icon is a direct child of the `icon_value` row. `btn_ok` of
 * the unlock name has no text key, since its layout writes a raw "OK". The character card holds a
 * child that is itself called `root`: the inner panel, not the full screen around it.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "team/hero_ability": {
    root: { is: "Widget" },
    children: { scroll_box: { is: "Widget" } },
  },
  "team/hero_ability_column": {
    root: { is: "Widget" },
    children: {
      ability_block: { is: "Widget" },
      synergy_block: { is: "Widget", isHidden: true },
      story: { is: "Label" },
    },
    captions: ["synergy"],
  },
  "team/hero_levelup/hero_levelup_modal": {
    root: { is: "Widget" },
    children: {
      hero_levelup_modal: { is: "Widget" },
      avatar: { is: "Widget" },
      name_lbl: { is: "Label" },
      power_lbl: { is: "Label" },
      level_lbl: { is: "Label" },
      new_slot_block: { is: "Widget", isHidden: true },
      main_stats: { is: "Widget" },
      further_stats: { is: "Widget" },
      ability_box: { is: "Widget" },
      ability_lbl: { is: "Label" },
      btn_ok: { is: "TextButton", text: "btn_ok" },
      btn_inventory: { is: "TextButton", text: "hero_levelup_to_inventory" },
    },
    captions: ["hero_levelup_title", "hero_levelup_subtitle", "hero_levelup_new_slot"],
  },
  "team/hero_levelup/hero_levelup_stat_block": {
    root: { is: "Widget" },
    children: {
      icon_value: { is: "Widget" },
      icon: { is: "Image", childOf: ["icon_value"] },
      value: { is: "Label", inside: ["icon_value"] },
      value_add: { is: "Label", isHidden: true },
      name: { is: "Label" },
    },
  },
  "team/character_card": {
    root: { is: "Widget" },
    children: {
      root: { is: "Widget" },
      name_lbl: { is: "Label" },
      level_lbl: { is: "Label" },
      portrait: { is: "Image" },
      stats: { is: "Widget" },
      description: { is: "Label" },
      btn_close: { is: "TextButton", text: "item_btn_close" },
    },
  },
  "team/character_card_stat": {
    root: { is: "Widget" },
    children: { name: { is: "Label" }, value: { is: "Label" } },
  },
  "team/hero_unlock": {
    root: { is: "Widget", name: "pane" },
    children: {
      ability_box: { is: "Widget" },
      hero_box: { is: "Widget" },
    },
  },
  "team/hero_unlock_header": {
    root: { is: "Widget" },
    children: {},
    captions: ["chapter_finished_new_hero_header"],
  },
  "team/hero_unlock_name": {
    root: { is: "Widget" },
    children: {
      class_icon: { is: "Image" },
      name_lbl: { is: "Label" },
      btn_ok: { is: "TextButton" },
    },
  },
};

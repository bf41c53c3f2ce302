/*
 * Describes, as plain data, the named parts of each "team/inventory" layout: the kind of the root,
 * the kind of each named child, and for some their text, parents or hidden state. Its nine keys
 * are those under which equipment.ts builds the layouts, and the child names recur there as
 * `name`, so a part renamed in one place has to be renamed in the other.
 */
import type { LayoutParts, Part } from "../kit/layout_parts";

/**
 * Gives slot_0 to slot_5, the names that slotPlace sets. They serve twice below: as children, and
 * as the parents of `glow` and `marker`.
 */
const SLOTS = [0, 1, 2, 3, 4, 5].map((index) => `slot_${index}`);
/**
 * Each of these pictures comes from shownItem and has a child called `icon`, hence three parents
 * for one name.
 */
const SHOWN_ITEMS = ["shown_item", "item_before", "item_after"];

/**
 * all("Label", ["name", "value"]) gives { name: { is: "Label" }, value: { is: "Label" } }. A name
 * repeated in the list leaves one entry.
 */
const all = (is: Part["is"], names: readonly string[]): Record<string, Part> =>
  Object.fromEntries(names.map((name) => [name, { is }]));

/**
 * `captions` holds the texts of lines that have no name, such as the three that mainStat writes.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "team/inventory/screen": {
    root: { is: "Widget" },
    children: all("Widget", ["block_place", "card_place", "panel_place"]),
  },
  "team/inventory/name_exp_block": {
    root: { is: "Widget" },
    children: {
      ...all("Label", ["name_lbl", "lvl_lbl", "exp_lbl"]),
      exp_progress_bar: { is: "ProgressBar" },
    },
  },
  "team/inventory/stage": {
    root: { is: "Widget" },
    children: all("Widget", ["hero_place", "stats_place"]),
  },
  "team/inventory/slots": {
    root: { is: "Widget" },
    children: {
      ...all("Image", SLOTS),
      glow: { is: "Image", isHidden: true, childOf: SLOTS },
      marker: { is: "Image", isHidden: true, childOf: SLOTS },
    },
  },
  "team/inventory/slot_opening": {
    root: { is: "Widget" },
    children: { film: { is: "Image" }, level_lbl: { is: "Label" } },
  },
  "team/inventory/hero_stats": {
    root: { is: "Widget" },
    children: {
      ...all("Label", ["power", "health", "damage", "ability_power"]),
      btn: { is: "ImageButton" },
      btn_icon: { is: "Image", childOf: ["btn"] },
      btn_abilities: { is: "TextButton", text: "inventory_abilities" },
      further_stats: { is: "Widget", isHidden: true },
    },
    captions: ["hero_health", "hero_damage", "hero_ability_power"],
  },
  "team/inventory/further_stat": {
    root: { is: "Widget" },
    children: all("Label", ["name", "value"]),
  },
  "team/inventory/item_card": {
    root: { is: "Widget" },
    children: {
      ...all("Label", ["line_1", "line_2", "line_3"]),
      ...all("Image", ["rarity_glow", ...SHOWN_ITEMS]),
      icon: { is: "Image", childOf: SHOWN_ITEMS },
      ...all("Widget", ["compared_items", "first_row", "second_row"]),
      ...all("Widget", ["single_names", "single_values"]),
      ...all("Widget", ["compared_names", "before_values", "after_values", "arrows"]),
      buttons: { is: "Widget", childOf: ["first_row", "second_row"] },
      btn_cancel: { is: "TextButton", text: "item_btn_cancel" },
      btn_unequip: { is: "TextButton", text: "item_btn_unequip" },
      btn_replace: { is: "TextButton", text: "item_btn_replace" },
      btn_upgrade: { is: "TextButton", text: "item_btn_upgrade" },
      btn_upgrade_locked: { is: "lockedButton", text: "item_btn_upgrade" },
    },
  },
  "team/inventory/stat_arrow": { root: { is: "Widget" }, children: { arrow: { is: "Image" } } },
};

/*
 * Lists the named widgets that the layouts shown after a fight must offer, as data keyed by layout
 * path. The layouts in fight_result.ts use the same keys and names, and each entry states the kind
 * of a widget, its parent, its text key and whether it starts hidden. A change on one side has to
 * be carried over to the other.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * A label within a hidden block, such as xp_lbl in xp_block, has no isHidden of its own, because
 * showing the block shows it too. The entries with no children still have a caption, the key of a
 * text whose widget has no name. The lvl_cap_block entry has a path under team but stands here
 * because its layout is built with the same notice helper as training_block.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "fight/fight_result/header": {
    root: { is: "Widget" },
    children: {
      victory_label: { is: "Label", text: "fight_victory" },
      defeat_label: { is: "Label", text: "fight_defeat" },
      soft_currency_block: { is: "Widget", isHidden: true },
      soft_currency_lbl: { is: "Label", inside: ["soft_currency_block"] },
      xp_block: { is: "Widget", isHidden: true },
      xp_lbl: { is: "Label", inside: ["xp_block"] },
      chest_block: { is: "Widget", isHidden: true },
      pvp_rate_block: { is: "Widget", isHidden: true },
      pvp_rate_lbl: { is: "Label", inside: ["pvp_rate_block"] },
    },
  },
  "fight/fight_result/level_block": {
    root: { is: "Widget" },
    children: {
      level_lbl: { is: "Label" },
      exp_progress_bar: { is: "ProgressBar" },
      level_up_hl: { is: "Widget", isHidden: true },
      level_bg_hl: { is: "Widget", isHidden: true },
      level_lbl_hl: { is: "Label", inside: ["level_up_hl"] },
    },
    captions: ["fight_hero_levelup"],
  },
  "fight/fight_result/exp_block": {
    root: { is: "Widget" },
    children: {
      exp_label: { is: "Label" },
    },
  },
  "fight/fight_result/training_block": {
    root: { is: "Widget" },
    children: {},
    captions: ["hero_training_exp_full"],
  },
  "fight/fight_result/item_block": {
    root: { is: "ImageButton" },
    children: {
      icon: { is: "Image" },
      level_lbl: { is: "Label" },
    },
  },
  "fight/fight_result/autofight_result": {
    root: { is: "Widget" },
    children: {
      btn_repeat: { is: "buttonWithCost", text: "autofight_btn_repeat" },
      heroes_list: { is: "Widget" },
      loot_block: { is: "Widget" },
      rewards_block: { is: "Widget" },
      reputation_lbl: { is: "Label", inside: ["rewards_block"] },
      soft_lbl: { is: "Label", inside: ["rewards_block"] },
    },
    captions: ["autofight_modal_title"],
  },
  "fight/fight_result/autofight_result_hero_block": {
    root: { is: "Widget" },
    children: {
      exp_lbl: { is: "Label", isHidden: true },
      exp_progress_bar: { is: "ProgressBar" },
    },
  },
  "team/heroes_collection/lvl_cap_block": {
    root: { is: "Widget" },
    children: {},
    captions: ["hero_training_lvl_cap"],
  },
};

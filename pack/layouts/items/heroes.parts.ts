/*
 * Describes, as plain data, the named parts of the heroes' screen, its training block, the tiles
 * of its list and its two dialogs. For each part it gives the kind and, where needed, the text,
 * the hidden state and the parent it belongs to. The keys and child names are those used in
 * heroes.ts, so the two have to be changed together.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * `inside` also covers a part that sits deeper: `timeToFinish` lies in a group within
 * `train_process_block`. `childOf` is used for direct children, as with `lvl_cap_block` under the
 * root. One name may stand for several widgets: `hl` occurs once in each of three tutorial layers.
 * Of the four blocks that offer an action, `exp_sphere_block` alone starts visible; the training
 * blocks and the level cap wait hidden. An empty `children`, as for `avatar_place`, means that the
 * root is all there is to find by name.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "team/heroes_collection/apply_exp_sphere_block": {
    root: { is: "Widget", name: "apply_exp_sphere_block" },
    children: {
      exp_progress_bar: { is: "ProgressBar" },
      text: { is: "Label", text: "in_stock" },
      sum: { is: "Label" },
      level_lbl: { is: "Label" },
      number_label: { is: "Label" },
      btn_plus: { is: "ImageButton" },
      btn_minus: { is: "ImageButton" },
      btn_apply: { is: "TextButton", text: "hero_exp_sphere_apply_btn" },
      btn_close: { is: "ImageButton" },
      warning: { is: "Label", isHidden: true, text: "hero_exp_sphere_apply_warning" },
      tutorial_hl: { is: "Image", isHidden: true },
    },
    captions: ["hero_exp_sphere_apply_title"],
  },
  "team/heroes_collection/hero_btns_block": {
    root: { is: "Widget" },
    children: {
      class_icon: { is: "Image" },
      name_lbl: { is: "Label" },
      level_lbl: { is: "Label" },
      max_lvl_lbl: { is: "Label" },
      power_lbl: { is: "Label" },
      btn_inventory: { is: "TextButton", text: "team_inventory" },
      exp_block: { is: "Widget" },
      exp_progress_bar: { is: "ProgressBar", inside: ["exp_block"] },
      exp_lbl: { is: "Label", inside: ["exp_block"] },
      full_exp: { is: "Label", isHidden: true, text: "hero_training_ready", inside: ["exp_block"] },
      exp_sphere_block: { is: "Button" },
      train_available_block: { is: "Widget", isHidden: true },
      btn_train: {
        is: "buttonWithCost",
        inside: ["train_available_block"],
        text: "hero_training_train",
      },
      btn_training_hl: { is: "Widget", isHidden: true, inside: ["train_available_block"] },
      train_process_block: { is: "Widget", isHidden: true },
      train_progress: { is: "ProgressBar", inside: ["train_process_block"] },
      timeToFinish: { is: "Label", inside: ["train_process_block"] },
      btn_complete: {
        is: "buttonWithCost",
        inside: ["train_process_block"],
        text: "hero_training_complete",
      },
      btn_complete_hl: { is: "Widget", isHidden: true, inside: ["train_process_block"] },
      lvl_cap_block: { is: "Button", isHidden: true, childOf: ["root"] },
      tutorial_selection: { is: "Widget", isHidden: true },
      hl: { is: "Image", inside: ["btn_training_hl", "btn_complete_hl", "tutorial_selection"] },
    },
    captions: ["hero_training_lvl_cap", "hero_exp_sphere"],
  },
  "team/heroes_collection/screen": {
    root: { is: "Widget" },
    children: {
      hero_place: { is: "Widget" },
      info_place: { is: "Widget" },
      list_place: { is: "Widget" },
      hl_btn_back: { is: "Image", isHidden: true },
    },
  },
  "team/heroes_collection/hero_info": {
    root: { is: "Widget" },
    children: {
      ability_place: { is: "Widget" },
      separator: { is: "Widget" },
      synergy_place: { is: "Widget" },
      story: { is: "Label" },
    },
    captions: ["hero_collect_abl_title"],
  },
  "team/heroes_collection/avatar_place": { root: { is: "Widget" }, children: {} },
  "team/heroes_collection/lock_tile": {
    root: { is: "Widget" },
    children: { lock: { is: "ImageButton" } },
  },
  "team/heroes_collection/locked_hero_modal": {
    root: { is: "Widget" },
    children: {
      avatar: { is: "Widget" },
      description_lbl: { is: "Label" },
      btn_ok: { is: "TextButton", text: "btn_ok" },
    },
  },
};

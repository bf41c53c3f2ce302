/*
 * Tells for each team layout which named widgets it holds, of what kind, which of them start
 * hidden and which text keys they carry. The keys are those of `layouts` in team.ts, and a name, a
 * hidden flag or a text key changed in one table has to be changed in the other. It is data alone
 * and runs nothing.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * Some names occur several times in one layout, so `inside` lists every holder: `hero_icon` is
 * found once in each of `item1`, `item2` and `item3`, and in the synergy widget once in each
 * button. Such a name is unique only within its holder. The three items and their two backgrounds
 * all start hidden, so showing an item does not yet show a background. `btn_in_team` and
 * `btn_in_team_locked` carry the same text, and only the locked one starts hidden. An entry with
 * empty `children`, like `empty_place`, has no named widgets.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "team/synergy_widget": {
    root: { is: "Widget" },
    children: {
      btn1: { is: "ImageButton", isHidden: true, childOf: ["root"] },
      btn2: { is: "ImageButton", isHidden: true, childOf: ["root"] },
      hero_icon: { is: "Image", inside: ["btn1", "btn2"] },
    },
  },
  "team/team_replace/characters_scroll": {
    root: { is: "Widget" },
    children: { list: { is: "Widget" } },
  },
  "team/team_replace/empty_place": { root: { is: "Widget" }, children: {} },
  "team/team_replace/right_block": {
    root: { is: "Widget" },
    children: {
      class_icon: { is: "Image" },
      name_lbl: { is: "Label" },
      level_lbl: { is: "Label" },
      power_lbl: { is: "Label" },
      exp_progress_bar: { is: "ProgressBar" },
      exp_lbl: { is: "Label" },
      btn_inventory: { is: "TextButton", text: "team_inventory" },
      btn_in_team: { is: "TextButton", text: "team_select_hero" },
      btn_in_team_locked: { is: "lockedButton", isHidden: true, text: "team_select_hero" },
      hero_box: { is: "Widget" },
      synergy_list: { is: "Widget" },
      item1: { is: "Widget", isHidden: true, inside: ["synergy_list"] },
      item2: { is: "Widget", isHidden: true, inside: ["synergy_list"] },
      item3: { is: "Widget", isHidden: true, inside: ["synergy_list"] },
      bg_on: { is: "Image", isHidden: true, inside: ["item1", "item2", "item3"] },
      bg_locked: { is: "Image", isHidden: true, inside: ["item1", "item2", "item3"] },
      hero_icon: { is: "Image", inside: ["item1", "item2", "item3"] },
      hero_lock: { is: "Image", inside: ["item1", "item2", "item3"] },
      lbl_description: { is: "Label", inside: ["item1", "item2", "item3"] },
    },
  },
  "team/team_selection/class_synergy_block": {
    root: { is: "Widget" },
    children: {
      class_icon: { is: "Image" },
      synergy1: { is: "Image", isHidden: true },
      synergy2: { is: "Image", isHidden: true },
    },
  },
  "team/team_selection/edit_hero_popup": {
    root: { is: "Widget" },
    children: {
      btn_replace: { is: "TextButton", text: "team_edit" },
      btn_inventory: { is: "TextButton", text: "team_inventory" },
    },
  },
  "team/team_selection/power_block": {
    root: { is: "Widget" },
    children: {
      power_lbl: { is: "Label" },
    },
  },
  "team/team_selection/team_selection": {
    root: { is: "Widget" },
    children: {
      chapter_label: { is: "Label" },
      recommended_power_block: { is: "Widget" },
      recommended_power_label: { is: "Label", inside: ["recommended_power_block"] },
      team_power_label: { is: "Label", inside: ["recommended_power_block"] },
      arena_power_block: { is: "Widget" },
      arena_power_label: { is: "Label", inside: ["arena_power_block"] },
      hint: { is: "Widget" },
      notification_block: { is: "Widget" },
      btn_fight: { is: "TextButton", isHidden: true, text: "team_fight" },
      btn_back: { is: "ImageButton" },
    },
    captions: ["team_change_hero"],
  },
};

/*
 * Plain data describing the named parts of the mission layouts: what kind of widget the root is,
 * which named widgets lie below it, which of them start hidden and which text keys they carry. The
 * keys of the record are the layout paths under which mission.ts builds the widgets, so the two
 * have to change together. A part is tied to its widget by name alone, and a renamed widget no
 * longer answers to its entry here. Text without a name of its own is listed under captions by its
 * text key.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * "inside" names an ancestor, and "childOf" is used where the part lies directly under the one
 * named. The padlock "icon" has two ancestors listed because both locked buttons carry one of that
 * name. The locked buttons repeat the text keys of the buttons they replace, so both states read
 * the same. An empty children list, as in the result header, means that it has captions but no
 * named widgets.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "campaign/mission_info/mission_preview": {
    root: { is: "Widget", name: "root" },
    children: {
      touch_swallower: { is: "Button" },
      background: { is: "Widget" },
      mission_name: { is: "Label" },
      btn_fight: { is: "buttonWithCost", text: "mission_preview_btn_fight" },
      btn_fight_locked: { is: "TextButton", isHidden: true, text: "mission_preview_btn_fight" },
      btn_autofight: { is: "buttonWithCost", text: "mission_preview_btn_autofight" },
      btn_autofight_locked: {
        is: "TextButton",
        isHidden: true,
        text: "mission_preview_btn_autofight",
      },
      icon: { is: "Image", inside: ["btn_fight_locked", "btn_autofight_locked"] },
      soft_reward_lbl: { is: "Label" },
      exp_reward_lbl: { is: "Label" },
      items_reward_block: { is: "Widget" },
      enemy_power_lbl: { is: "Label" },
      heroes_power_lbl: { is: "Label" },
      place: { is: "Image" },
      rewards_panel: { is: "Widget" },
      enemies_panel: { is: "Widget" },
      enemies_block: { is: "Widget" },
      hero_box_1: { is: "Widget" },
      hero_box_2: { is: "Widget" },
      hero_box_3: { is: "Widget" },
      heroes_list: { is: "Widget" },
      notification_block: { is: "Widget", inside: ["background"] },
      slot_darkening: { is: "Image", isHidden: true },
      consumables_block: { is: "Widget", childOf: ["root"] },
      consumable_hl: { is: "Image", isHidden: true },
    },
    captions: [
      "mission_preview_heroes",
      "mission_preview_consumables",
      "mission_preview_enemies",
      "mission_preview_fixed_rewards",
      "mission_preview_potential_rewards",
    ],
  },
  "campaign/mission_info/mission_progress": {
    root: { is: "Widget", name: "root" },
    children: {
      background: { is: "Widget" },
      gradient: { is: "Image" },
      info_block: { is: "Widget" },
      btn_fight: { is: "TextButton", inside: ["info_block"], text: "mission_progress_btn_fight" },
      title_lbl: { is: "Label", text: "mission_progress_victory" },
      failure_lbl: { is: "Label", isHidden: true },
      star_icon: { is: "Image", isHidden: true },
    },
  },
  "campaign/mission_info/train_notification": {
    root: { is: "Button" },
    children: {
      icon: { is: "Image" },
      text: { is: "Label" },
    },
  },
  "campaign/mission_result/container": {
    root: { is: "Widget" },
    children: { btn_chest: { is: "ImageButton" } },
  },
  "campaign/mission_result/header": {
    root: { is: "Widget" },
    children: {},
    captions: ["mission_finished_header", "mission_finished_container_instruction"],
  },
};

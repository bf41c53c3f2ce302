/*
 * Records which named parts the player's dashboard is made of: scenery, bottom bar, profile, clan
 * and daily missions. For a part it gives the widget class and, where they apply, its text key,
 * its enclosing parts and whether it starts hidden. It is plain data under the same keys and names
 * as the layouts in dashboard.ts, so renaming a part means editing both. Text keys under captions
 * stand on labels that have no name of their own.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The same names come out of mission(index) in dashboard.ts for 0, 1 and 2. Parts that recur in
 * the rows give this list as their enclosing parts, so one entry such as task_bar covers three
 * widgets. A fourth row needs a name here, an entry under children and another index in the
 * layout.
 */
const MISSIONS = ["mission_0", "mission_1", "mission_2"];

/**
 * The three state blocks of clan_widget start hidden, so no state shows until one is revealed;
 * within active_block the name, emblem, figures, loader and badge are hidden once more on their
 * own. reward_icon and reward_lbl name two enclosing parts because a mission row holds two
 * rewards, one beside the timer and one by the collect button, which makes six of each in three
 * rows.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "menu/dashboard/scenery": {
    root: { is: "Widget" },
    children: { left_hero: { is: "Widget" }, right_hero: { is: "Widget" } },
  },
  "menu/dashboard/dashboard_bottom_block": {
    root: { is: "Widget" },
    children: {
      settings_block: { is: "Button" },
      fullscreen_block: { is: "Button" },
      img_fullscreen: { is: "Image", childOf: ["fullscreen_block"] },
      btn_continue: { is: "TextButton", text: "dashboard_btn_continue" },
    },
    captions: ["btn_full_screen", "settings_title"],
  },
  "menu/dashboard/profile_widget": {
    root: { is: "Widget" },
    children: {
      player_avatar: { is: "Image" },
      player_name: { is: "Label" },
      player_level: { is: "Label" },
      reputation_lbl: { is: "Label" },
      acc_lvl_progress: { is: "ProgressBar" },
      next_lvl_lbl: { is: "Label", isHidden: true },
      next_lvl_feature_lbl: { is: "Label", isHidden: true },
      btn_edit_name: { is: "ImageButton" },
    },
  },
  "menu/dashboard/clan_widget": {
    root: { is: "Button", name: "clan_widget" },
    children: {
      locked_block: { is: "Widget", isHidden: true },
      unlock_lbl: { is: "Label", inside: ["locked_block"] },
      available_block: { is: "Widget", isHidden: true },
      active_block: { is: "Widget", isHidden: true },
      clan_name: { is: "Label", isHidden: true, inside: ["active_block"] },
      rating: { is: "Label", inside: ["info_block"] },
      members: { is: "Label", inside: ["info_block"] },
      clan_avatar: { is: "Image", isHidden: true, inside: ["active_block"] },
      info_block: { is: "Widget", isHidden: true, inside: ["active_block"] },
      loading_icon: { is: "Image", isHidden: true, inside: ["active_block"] },
      notif_bg: { is: "Image", isHidden: true, inside: ["active_block"] },
      lbl_notif: { is: "Label", inside: ["notif_bg"] },
    },
    captions: ["clan_available_text", "dashboard_clans"],
  },
  "menu/dashboard/daily_missions_widget": {
    root: { is: "Widget", name: "daily_missions_widget" },
    children: {
      missions_list: { is: "Widget" },
      mission_0: { is: "Widget", childOf: ["missions_list"] },
      mission_1: { is: "Widget", childOf: ["missions_list"] },
      mission_2: { is: "Widget", childOf: ["missions_list"] },
      no_missions: { is: "Widget", isHidden: true },
      active_state: {
        is: "Widget",
        isHidden: true,
        inside: MISSIONS,
      },
      mission_icon_block: {
        is: "Widget",
        inside: MISSIONS,
      },
      mission_icon: { is: "Image", inside: ["mission_icon_block"] },
      task_bar: { is: "ProgressBar", inside: MISSIONS },
      task_lbl: { is: "Label", inside: MISSIONS },
      time_and_reward_block: {
        is: "Widget",
        inside: MISSIONS,
      },
      timer_lbl: { is: "Label", inside: ["time_and_reward_block"] },
      reward_block: { is: "Widget", inside: ["time_and_reward_block"] },
      btn_collect: {
        is: "TextButton",
        isHidden: true,
        inside: MISSIONS,
        text: "daily_mission_collect",
      },
      btn_reward_block: { is: "Widget", inside: ["btn_collect"] },
      reward_icon: { is: "Image", inside: ["reward_block", "btn_reward_block"] },
      reward_lbl: { is: "Label", inside: ["reward_block", "btn_reward_block"] },
      collected_block: {
        is: "Widget",
        isHidden: true,
        inside: MISSIONS,
      },
      btn_refresh: { is: "TextButton", isHidden: true, text: "daily_mission_refresh" },
    },
    captions: ["daily_missions_title", "daily_mission_collected"],
  },
};

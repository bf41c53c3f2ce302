/*
 * Lists the named widgets of the screen before an arena fight and of a team panel with three
 * slots, for the layouts under the same keys in fight_lobby.ts. Here the root has a name of its
 * own in both entries. touch_swallower and the two black panels have to be direct children of that
 * root, while inside only asks for a named block around the widget.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The names, ranks and avatars have no hidden flag but stand inside the two party info blocks,
 * which do; showing a block brings all three.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shared/fight_lobby": {
    root: { is: "Widget", name: "root" },
    children: {
      btn_fight: { is: "TextButton", text: "fight_start" },
      btn_skip: { is: "buttonWithCost", isHidden: true, text: "fight_pvp_skip" },
      touch_swallower: { is: "Button", childOf: ["root"] },
      place: { is: "Image" },
      left_champion: { is: "Widget" },
      right_champion: { is: "Widget" },
      consumables_block: { is: "Widget" },
      notification_block: { is: "Widget" },
      left_black: { is: "Image", childOf: ["root"] },
      right_black: { is: "Image", childOf: ["root"] },
      left_party_info_block: { is: "Widget", isHidden: true },
      right_party_info_block: { is: "Widget", isHidden: true },
      lbl_left_team_name: { is: "Label", inside: ["left_party_info_block"] },
      lbl_left_team_rank: { is: "Label", inside: ["left_party_info_block"] },
      left_party_avatar: { is: "Image", inside: ["left_party_info_block"] },
      lbl_right_team_name: { is: "Label", inside: ["right_party_info_block"] },
      lbl_right_team_rank: { is: "Label", inside: ["right_party_info_block"] },
      right_party_avatar: { is: "Image", inside: ["right_party_info_block"] },
      heroes_power_lbl: { is: "Label" },
      mobs_power_lbl: { is: "Label" },
      lbl_left_team_lvl: { is: "Label", isHidden: true },
      lbl_right_team_lvl: { is: "Label", isHidden: true },
    },
    captions: ["fight_team_power", "fight_enemy_power"],
  },
  "campaign/chapter_map/fight_info/team": {
    root: { is: "Widget", name: "root" },
    children: {
      slot_1: { is: "Widget" },
      slot_2: { is: "Widget" },
      slot_3: { is: "Widget" },
    },
  },
};

/*
 * Describes the pieces of the profile screen, which are separate layouts: the title, the player's
 * block, the team's block and the plate of an unknown hero. Names and hidden flags match the
 * layouts of the same paths.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * btn_edit_name lies inside bg_name, which starts hidden, so the button cannot be seen until
 * bg_name is shown.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "profile/title": { root: { is: "Widget" }, children: {}, captions: ["profile_info_tab"] },
  "profile/profile_block": {
    root: { is: "Widget" },
    children: {
      lbl_name: { is: "Label" },
      rating: { is: "Label" },
      avatar: { is: "Image" },
      id_block: { is: "Widget", isHidden: true },
      lbl_id: { is: "Label", inside: ["id_block"] },
      bg_name: { is: "Image", isHidden: true },
      btn_edit_name: { is: "ImageButton", inside: ["bg_name"] },
      lbl_clan: { is: "Label", isHidden: true },
      btn_kick: { is: "TextButton", isHidden: true, text: "profile_kick" },
    },
  },
  "profile/team_block": {
    root: { is: "Widget" },
    children: {
      heroes_power_lbl: { is: "Label" },
      btn_fight: { is: "TextButton", isHidden: true, text: "fight_start" },
      avatars_block: { is: "Widget" },
    },
  },
  "profile/unknown_hero": { root: { is: "Frame" }, children: {} },
};

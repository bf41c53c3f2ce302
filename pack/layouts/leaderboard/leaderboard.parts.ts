/*
 * Lists, for the four leaderboard layouts, the named parts they hold: the widget class and, where
 * they apply, the text key, the enclosing parts and whether the part starts hidden. It is plain
 * data without logic. The keys and part names are the same strings that the layouts in
 * leaderboard.ts use, so a renamed part has to change in both places.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * With childOf the layout holds the part directly under the parent named; inside also serves where
 * it lies deeper, as player_name does in a group within top_1. That name occurs once per button in
 * top3, hence the three entries. lbl_empty has no childOf: it hangs on the panel behind the
 * window, not in the scrolled column.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "leaderboard/leaderboard": {
    root: { is: "Widget" },
    children: {
      leaderboard_window: { is: "Widget" },
      scroll_block: { is: "Widget", childOf: ["leaderboard_window"] },
      spacing_1: { is: "Widget", childOf: ["scroll_block"] },
      top3_container: { is: "Widget", childOf: ["scroll_block"] },
      lbl_empty: { is: "Label", isHidden: true, text: "leaderboard_empty_rating" },
      spacing_2: { is: "Widget", childOf: ["scroll_block"] },
      top100_container: { is: "Widget", childOf: ["scroll_block"] },
      toparound_divider: { is: "Widget", isHidden: true, childOf: ["scroll_block"] },
      divider_label: {
        is: "Label",
        inside: ["toparound_divider"],
        text: "leaderboard_your_rivals",
      },
      toparound_container: { is: "Widget", childOf: ["scroll_block"] },
    },
  },
  "leaderboard/player_position": {
    root: { is: "ImageButton" },
    children: {
      avatar: { is: "Image" },
      position: { is: "Label" },
      pointer: { is: "Image" },
    },
  },
  "leaderboard/top3": {
    root: { is: "Widget" },
    children: {
      top_1: { is: "ImageButton" },
      top_2: { is: "ImageButton" },
      top_3: { is: "ImageButton" },
      player_name: { is: "Label", inside: ["top_1", "top_2", "top_3"] },
      rating: { is: "Label", inside: ["top_1", "top_2", "top_3"] },
      avatar: { is: "Image", inside: ["top_1", "top_2", "top_3"] },
    },
  },
  "leaderboard/top100_player_block": {
    root: { is: "ImageButton" },
    children: {
      background_top100: { is: "Image", isHidden: true },
      background_toparound: { is: "Image", isHidden: true },
      background_player: { is: "Image", isHidden: true },
      ico_rating_top100: { is: "Image", isHidden: true },
      ico_rating_player: { is: "Image", isHidden: true },
      arrow_top100: { is: "Image", isHidden: true },
      arrow_toparound: { is: "Image", isHidden: true },
      position: { is: "Label" },
      player_name: { is: "Label" },
      rating: { is: "Label" },
      avatar_background: { is: "Image" },
      avatar: { is: "Image" },
    },
  },
};

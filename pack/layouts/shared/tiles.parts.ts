/*
 * Names the widgets that code may look for in the tiles of heroes, items and currencies, with the
 * kind of each and whether it starts out hidden. The layouts in tiles.ts stand under the same five
 * keys, so a name, a kind or a hidden state changed in one table has to change in the other.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * A child without isHidden can still be out of sight: train_timer has no flag of its own, but it
 * stands inside training_block, which is hidden. Showing the timer therefore means showing the
 * block.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shared/character_slot": {
    root: { is: "ImageButton" },
    children: {
      ico_avatar: { is: "Image" },
      level_lbl: { is: "Label" },
      class_icon: { is: "Image" },
      edit_decal: { is: "Image", isHidden: true },
      notification: { is: "Widget", isHidden: true },
      selected_background: { is: "Image", isHidden: true },
      indicator_green: { is: "Image", isHidden: true },
      indicator_yellow: { is: "Image", isHidden: true },
      indicator_red: { is: "Image", isHidden: true },
      bg_locked: { is: "Widget", isHidden: true },
      training_block: { is: "Widget", isHidden: true },
      train_timer: { is: "Label", inside: ["training_block"] },
      synergy1: { is: "Image", isHidden: true },
      synergy2: { is: "Image", isHidden: true },
      in_team_decal: { is: "Image", isHidden: true },
    },
  },
  "shared/character_block": {
    root: { is: "ImageButton" },
    children: {
      img_avatar: { is: "Image" },
      info_btn: { is: "Image", isHidden: true },
      level_lbl: { is: "Label" },
    },
  },
  "shared/item_block": {
    root: { is: "Button" },
    children: {
      slot: { is: "Image" },
      icon: { is: "Image" },
      level_lbl: { is: "Label" },
      name_lbl: { is: "Label" },
    },
  },
  "shared/consumable_block": {
    root: { is: "Button" },
    children: {
      slot: { is: "Image" },
      consumable_icon: { is: "Image" },
      name_lbl: { is: "Label" },
      amount_lbl: { is: "Label" },
    },
  },
  "shared/currency_block": {
    root: { is: "Button" },
    children: {
      icon: { is: "Image" },
      currency_amount_lbl: { is: "Label" },
    },
  },
};

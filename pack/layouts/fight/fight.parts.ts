/*
 * Describes, as plain data, which widgets each fight layout must hold, so that code which looks
 * them up by name can rely on them. Each key is a layout path that also stands in the layouts of
 * fight.ts, and each entry gives the kind of the root and of the named children, where they sit,
 * their text key and whether they start hidden. Nothing is computed here beyond sharing the lists
 * of parents. A widget that is renamed, moved or hidden in fight.ts needs the same change here, or
 * the two descriptions drift apart.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * Parents of the ability decals, icon and timer. Those children bear the same name in each slot,
 * so one entry with this list stands for three widgets: img_icon sits once in btn_ability_1, once
 * in btn_ability_2 and once in btn_ability_3.
 */
const ABILITIES = ["btn_ability_1", "btn_ability_2", "btn_ability_3"];
/**
 * Parents for the layout used during a fight. There the buttons of all slots are called
 * btn_consumable, so the numbered block is what tells one slot from another, and the decals lie in
 * the block beside the button.
 */
const RUNES = ["consumable_block_1", "consumable_block_2", "consumable_block_3"];
/**
 * Parents for the layout used before a fight. Here the button itself is numbered and holds the
 * icon, decals and label, so a lookup can start from the button.
 */
const RUNE_BUTTONS = ["btn_consumable_1", "btn_consumable_2", "btn_consumable_3"];

/**
 * In these entries childOf is used where the layout has the widget directly under the named
 * parent, while inside also covers deeper nesting: ability_block_1 stands in a row within
 * ability_widgets_block. The root of the consumables entry has a name because its row is itself
 * the consumable_widgets_block, whereas the other roots are unnamed. Captions hold text keys shown
 * by widgets without a name, such as the message of the error_modal. Note that locked_decal starts
 * visible during a fight but hidden before it.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "fight/fight_scene/abilities": {
    root: { is: "Widget" },
    children: {
      ability_widgets_block: { is: "Widget" },
      ability_block_1: { is: "Widget", inside: ["ability_widgets_block"] },
      ability_block_2: { is: "Widget", inside: ["ability_widgets_block"] },
      ability_block_3: { is: "Widget", inside: ["ability_widgets_block"] },
      btn_ability_1: { is: "ImageButton", inside: ["ability_block_1"] },
      btn_ability_2: { is: "ImageButton", inside: ["ability_block_2"] },
      btn_ability_3: { is: "ImageButton", inside: ["ability_block_3"] },
      img_icon: {
        is: "Image",
        isHidden: true,
        inside: ABILITIES,
      },
      lbl_timer: {
        is: "Label",
        isHidden: true,
        inside: ABILITIES,
      },
      img_inactive_decal: {
        is: "Image",
        inside: ABILITIES,
      },
      img_selected_decal: {
        is: "Image",
        isHidden: true,
        inside: ABILITIES,
      },
      img_dead_decal: {
        is: "Image",
        isHidden: true,
        inside: ABILITIES,
      },
      img_locked_decal: {
        is: "Image",
        inside: ABILITIES,
      },
      tutorial_hl: { is: "Image", isHidden: true, inside: ["ability_block_1"] },
    },
  },
  "fight/fight_scene/consumables_fight": {
    root: { is: "Widget" },
    children: {
      consumable_widgets_block: { is: "Widget" },
      consumable_block_1: { is: "Widget", inside: ["consumable_widgets_block"] },
      consumable_block_2: { is: "Widget", inside: ["consumable_widgets_block"] },
      consumable_block_3: { is: "Widget", inside: ["consumable_widgets_block"] },
      btn_consumable: {
        is: "ImageButton",
        isHidden: true,
        childOf: RUNES,
      },
      consumable_icon: {
        is: "Image",
        inside: RUNES,
      },
      selected_decal: {
        is: "Image",
        isHidden: true,
        inside: RUNES,
      },
      inactive_decal: {
        is: "Image",
        isHidden: true,
        inside: RUNES,
      },
      used_decal: {
        is: "Image",
        isHidden: true,
        inside: RUNES,
      },
      locked_decal: {
        is: "Image",
        inside: RUNES,
      },
      consumable_hl: {
        is: "Image",
        isHidden: true,
        childOf: RUNES,
      },
    },
  },
  "fight/fight_scene/consumables": {
    root: { is: "Widget", name: "consumable_widgets_block" },
    children: {
      consumable_block_1: { is: "Widget", childOf: ["consumable_widgets_block"] },
      consumable_block_2: { is: "Widget", childOf: ["consumable_widgets_block"] },
      consumable_block_3: { is: "Widget", childOf: ["consumable_widgets_block"] },
      btn_consumable_1: { is: "ImageButton", childOf: ["consumable_block_1"] },
      btn_consumable_2: { is: "ImageButton", childOf: ["consumable_block_2"] },
      btn_consumable_3: { is: "ImageButton", childOf: ["consumable_block_3"] },
      locked_decal: {
        is: "Image",
        isHidden: true,
        inside: RUNE_BUTTONS,
      },
      used_decal: {
        is: "Image",
        isHidden: true,
        inside: RUNE_BUTTONS,
      },
      consumable_icon: {
        is: "Image",
        inside: RUNE_BUTTONS,
      },
      number_label: {
        is: "Label",
        isHidden: true,
        inside: RUNE_BUTTONS,
      },
      edit_btn: {
        is: "Image",
        isHidden: true,
        inside: RUNE_BUTTONS,
      },
    },
  },
  "fight/fight_scene/rage_bar": {
    root: { is: "Widget" },
    children: {
      rage_bar: { is: "ProgressBar" },
      lbl_rage: { is: "Label", text: "fight_rage" },
    },
  },
  "fight/fight_scene/fight_menu": {
    root: { is: "Widget" },
    children: {
      btn_quit: { is: "TextButton", text: "fight_quit" },
      btn_back: { is: "TextButton", text: "fight_back" },
      audio_holder: { is: "Widget" },
    },
  },
  "fight/fight_scene/unit_announcement": {
    root: { is: "Widget" },
    children: {
      info_block: { is: "Widget" },
      main_info_holder: { is: "Widget", childOf: ["info_block"] },
      main_info: { is: "Widget", childOf: ["main_info_holder"] },
      character_name: { is: "Label", inside: ["main_info"] },
      character_type: { is: "Label", inside: ["main_info"] },
      character_description_holder: { is: "Widget", childOf: ["info_block"] },
      character_description: { is: "Label", childOf: ["character_description_holder"] },
      btn_next: { is: "TextButton", text: "mob_announcement__btn_fight" },
    },
  },
  "fight/fight_scene/error_modal": {
    root: { is: "Widget" },
    children: {
      btn_left: { is: "TextButton", text: "fight_quit" },
      btn_middle: { is: "TextButton", text: "fight_restart" },
      btn_right: { is: "TextButton", text: "fight_scene_error_btn" },
    },
    captions: ["fight_scene_error"],
  },
};

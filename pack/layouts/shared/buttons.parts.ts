/*
 * Describes five shared buttons and button groups by the class of their root and their named
 * children. The names are the ones the layouts of the same paths give their widgets, some of them
 * put together from a number or a word, as in btn1 or btn_sounds.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * In bookmarks, plate, lbl and active_line occur once in each of the five buttons, so they are
 * found through their button; notif_bg exists in btn1 only.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shared/btn_back": {
    root: { is: "ImageButton", name: "btn_back" },
    children: {},
  },
  "shared/btn_text_icon_text": {
    root: { is: "TextButton" },
    children: {
      text1: { is: "Label" },
      icon: { is: "Image" },
      text2: { is: "Label" },
    },
  },
  "shared/locked_btn": {
    root: { is: "TextButton" },
    children: {
      text: { is: "Label" },
      icon: { is: "Image" },
    },
  },
  "shared/audio_toggle": {
    root: { is: "Widget" },
    children: {
      btn_sounds: { is: "ImageButton" },
      btn_music: { is: "ImageButton" },
      ico_sounds: { is: "Image", inside: ["btn_sounds"] },
      ico_music: { is: "Image", inside: ["btn_music"] },
    },
  },
  "shared/bookmarks": {
    root: { is: "Widget" },
    children: {
      btn1: { is: "ImageButton" },
      btn2: { is: "ImageButton" },
      btn3: { is: "ImageButton" },
      btn4: { is: "ImageButton", isHidden: true },
      btn5: { is: "ImageButton", isHidden: true },
      plate: { is: "Frame", inside: ["btn1", "btn2", "btn3", "btn4", "btn5"] },
      lbl: { is: "Label", inside: ["btn1", "btn2", "btn3", "btn4", "btn5"] },
      active_line: {
        is: "Image",
        isHidden: true,
        inside: ["btn1", "btn2", "btn3", "btn4", "btn5"],
      },
      notif_bg: { is: "Image", isHidden: true, inside: ["btn1"] },
      lbl_notif: { is: "Label", inside: ["notif_bg"] },
    },
  },
};

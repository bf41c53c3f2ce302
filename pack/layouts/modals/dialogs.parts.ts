/*
 * Describes the widgets of six general dialogs, from a plain message box to the settings, as plain
 * data without any logic. A child entry gives the class and, where they apply, the text key, the
 * hidden start and the widgets around it. Names, text keys and hidden flags agree with what the
 * layouts for the same paths build, so a change on one side needs the same change on the other.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The name "selection" stands for four widgets, one inside each checkbox and radio button, so it
 * has to be looked up from its own button and not from the modal as a whole. Texts without a name
 * to reach them by are listed under captions. The header and text of leave_modal have no text key
 * here, nor do its two buttons.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shared/user_dialog": {
    root: { is: "Widget", name: "root" },
    children: {
      text: { is: "Label" },
      btn_block: { is: "Widget" },
      btn_close: { is: "ImageButton" },
      top_block: { is: "Widget" },
    },
  },
  "shared/leave_modal": {
    root: { is: "Widget" },
    children: {
      header: { is: "Label" },
      text: { is: "Label" },
      btn_ok: { is: "TextButton" },
      btn_cancel: { is: "TextButton" },
      btn_close: { is: "ImageButton" },
    },
  },
  "shared/loading_block": {
    root: { is: "Widget" },
    children: {
      title: { is: "Label", text: "service_connecting_fail_modal_header" },
      loading_lbl: { is: "Label", text: "service_connecting_fail_modal_text" },
      shade: { is: "Image", isHidden: true },
      ico_loading: { is: "Image", isHidden: true },
      btn: { is: "TextButton", isHidden: true, text: "service_connecting_fail_modal_btn" },
    },
  },
  "shared/rate_us_modal": {
    root: { is: "Widget" },
    children: {
      background: { is: "Widget" },
      tail: { is: "Image", childOf: ["background"] },
      btn_left: { is: "TextButton", isHidden: true, text: "rate_us_cancel" },
      btn_middle: { is: "TextButton", text: "rate_us_later" },
      btn_right: { is: "TextButton", text: "rate_us_rate" },
    },
    captions: ["rate_us_title", "rate_us_messaage"],
  },
  "shared/settings_modal": {
    root: { is: "Widget" },
    children: {
      player_id: { is: "Label" },
      btn_close: { is: "ImageButton" },
      sound_checkbox: { is: "ImageButton" },
      music_checkbox: { is: "ImageButton" },
      en_radiobutton: { is: "ImageButton" },
      ru_radiobutton: { is: "ImageButton" },
      selection: {
        is: "Image",
        isHidden: true,
        inside: ["sound_checkbox", "music_checkbox", "en_radiobutton", "ru_radiobutton"],
      },
    },
    captions: [
      "settings_title",
      "settings_sound",
      "settings_language",
      "settings_en",
      "settings_ru",
      "btn_sounds",
      "btn_music",
    ],
  },
  "shared/popup_text_field": {
    root: { is: "Widget" },
    children: {
      header: { is: "Label", text: "profile_edit_name" },
      input: { is: "Widget" },
      btn_ok: { is: "TextButton", text: "profile_edit_name_save" },
      btn_close: { is: "ImageButton" },
      error_message: { is: "Label", isHidden: true, text: "profile_edit_name_error" },
    },
  },
};

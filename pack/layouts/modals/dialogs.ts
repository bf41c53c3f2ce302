// Dialogs that any screen may open.
import type { WidgetNode } from "#engine/reflect/layout_file";
import { answer, answers, message, NOTICE } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { at, item, pin } from "../kit/placing";
import { body, DIM, heading, LOSS, line } from "../kit/texts";
import { dialog, frame, group, icon, picture, pictureButton } from "../kit/widgets";

/** A box or ring that is filled when the choice is on, with its text beside it. */
function choice(name: string, text: string, x: number, y: number, isRound: boolean): WidgetNode {
  // The button gets no picture of its own (undefined): the box or ring is its first child, and the
  // mark comes after it. The box covers x 6 to 46 and the mark 8 to 44, so both are centred on 26;
  // the text runs from 58 to 208, just within the width of 210. Being round changes only the two
  // pictures: nothing here switches one choice off when another goes on. Each mark has the same
  // name, "selection", and starts hidden, so the program has to find it through the button whose
  // name is passed in.
  return pictureButton(name, at(x, y, 210, 56), undefined, [
    icon(at(6, 8, 40, 40), `textures_ui:frames/${isRound ? "fr_radio" : "fr_check"}`),
    icon(at(8, 9, 36, 36), isRound ? "textures_ui:marks/radio_on" : "textures_ui:icons/ico_tick", {
      name: "selection",
      hidden: true,
    }),
    line(at(58, 6, 150, 42), body(21), { text }),
  ]);
}

/** The ribbon takes its room above the message. */
const TITLED = { ...NOTICE, height: NOTICE.height + 28 };

/**
 * TITLED is 28 points higher than NOTICE, and messages under a title start 28 lower, at 72 instead
 * of 44; change both together. In settings_modal the language block is the sound block moved down
 * by 144: 78 to 222, 88 to 232, 138 to 282. Its choices are 210 wide, so the one at 56 ends at
 * 266, before the next at 290. Groups with an empty list, such as "top_block" and "input", only
 * reserve a named place. "input" lies 14 points inside its frame at the sides and 8 above and
 * below.
 */
export const layouts: Layouts = {
  "shared/user_dialog": dialog({ name: "root", ...NOTICE, close: "btn_close" }, [
    message(44, { name: "text" }),
    // Frame of the picture that the program stands beside the text, rising above the dialog.
    group(at(58, 64, 300, 100), [], { name: "top_block" }),
    answers([], "btn_block"),
  ]),

  "shared/leave_modal": dialog(
    { ...TITLED, title: { name: "header", size: 24 }, close: "btn_close" },
    [
      message(72, { name: "text" }),
      answers([answer("neutralButton", "btn_ok"), answer("positiveButton", "btn_cancel")]),
    ],
  ),

  "shared/loading_block": dialog(
    {
      ...TITLED,
      isBrief: true,
      title: { name: "title", text: "service_connecting_fail_modal_header" },
    },
    [
      message(72, { name: "loading_lbl", text: "service_connecting_fail_modal_text" }),
      icon(pin("bottom", 68, 68, 0, -24), "textures_ui:icons/ico_loader2", {
        name: "ico_loading",
        hidden: true,
      }),
      answers([
        answer("positiveButton", "btn", "service_connecting_fail_modal_btn", { hidden: true }),
      ]),
    ],
  ),

  // As wide as the box and the guide, who stands on its left.
  "shared/rate_us_modal": group(pin("centre", 850, TITLED.height), [
    dialog(
      {
        ...TITLED,
        name: "background",
        title: { text: "rate_us_title" },
        place: pin("right", TITLED.width, TITLED.height),
      },
      [
        // The program turns it to the guide.
        picture(item(40, 32), "textures:ui/frames/fr_popup_tail", { name: "tail" }),
        message(72, { text: "rate_us_messaage" }),
        answers([
          answer("neutralButton", "btn_left", "rate_us_cancel", { hidden: true }),
          answer("neutralButton", "btn_middle", "rate_us_later"),
          answer("positiveButton", "btn_right", "rate_us_rate"),
        ]),
      ],
    ),
  ]),

  "shared/settings_modal": dialog(
    { width: 560, height: 430, title: { text: "settings_title" }, close: "btn_close" },
    [
      frame(at(36, 78, 488, 130), "textures_ui:frames/fr_inset"),
      line(at(58, 88, 440, 40), heading(21), { text: "settings_sound" }),
      choice("sound_checkbox", "btn_sounds", 56, 138, false),
      choice("music_checkbox", "btn_music", 290, 138, false),
      frame(at(36, 222, 488, 130), "textures_ui:frames/fr_inset"),
      line(at(58, 232, 440, 40), heading(21), { text: "settings_language" }),
      choice("en_radiobutton", "settings_en", 56, 282, true),
      choice("ru_radiobutton", "settings_ru", 290, 282, true),
      line(at(40, 368, 480, 30), body(16, DIM), { name: "player_id", align: "centre" }),
    ],
  ),

  // The field to type in lies over "input".
  "shared/popup_text_field": dialog(
    {
      width: 540,
      height: 286,
      title: { name: "header", text: "profile_edit_name" },
      close: "btn_close",
    },
    [
      frame(at(44, 88, 452, 64), "textures_ui:frames/fr_input"),
      group(at(58, 96, 424, 48), [], { name: "input" }),
      line(at(44, 158, 452, 36), body(19, LOSS), {
        name: "error_message",
        text: "profile_edit_name_error",
        align: "centre",
        hidden: true,
      }),
      answers([answer("positiveButton", "btn_ok", "profile_edit_name_save")]),
    ],
  ),
};

// Dialogs that any screen may open.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { across, at, item, on, part, pin, whole } from "../kit/placing";
import { body, DIM, heading, LOSS, line, paragraph } from "../kit/texts";
import {
  button,
  darkening,
  dialog,
  frame,
  group,
  icon,
  picture,
  pictureButton,
  row,
  signButton,
} from "../kit/widgets";

/** A box or ring that is filled when the choice is on, with its text beside it. */
function choice(name: string, text: string, x: number, y: number, isRound: boolean): WidgetNode {
  return pictureButton(name, at(x, y, 210, 56), undefined, [
    icon(at(6, 8, 40, 40), `textures_ui:frames/${isRound ? "fr_radio" : "fr_check"}`),
    icon(at(8, 9, 36, 36), isRound ? "textures_ui:marks/radio_on" : "textures_ui:icons/ico_tick", {
      name: "selection",
      hidden: true,
    }),
    line(at(58, 6, 150, 42), body(21), { text }),
  ]);
}

/** Half of its row, on its left or right side. */
function half(look: "neutralButton" | "positiveButton", name: string, side: 0 | 1): WidgetNode {
  const place = { ...part(side, 0, 0.48, 1), size: { width: 172, height: 62 } };
  const anchor = { parent: { x: side, y: 0 }, self: { x: side, y: 0 } };
  return button(look, name, undefined, { ...place, anchor });
}

export const layouts: Layouts = {
  "shared/user_dialog": dialog({ name: "root", width: 770, height: 300, close: "btn_close" }, [
    // Frame of the picture that the program stands beside the text, rising above the dialog.
    group(at(76, 64, 420, 100), [], { name: "top_block" }),
    group(at(0, 44, 770, 146), [
      {
        ...paragraph(part(0, 0, 0.84, 1), body(22), { name: "text", align: "centre" }),
        anchor: { parent: { x: 0.5, y: 0.5 }, self: { x: 0.5, y: 0.5 } },
      },
    ]),
    row({ ...pin("bottom", 240, 62, 0, -28), hsize_policy: 1 }, 16, [], { name: "btn_block" }),
  ]),

  // Each screen gives it another width; the buttons take half of their row each, moved by the program.
  "shared/leave_modal": group(on(0.5, 0.5, "0.4vw", 300), [
    darkening,
    frame(part(0, 22 / 300, 1, 278 / 300), "textures_ui:frames/fr_panel"),
    group(across(0.74, 300, 56), [
      frame(whole, "textures_ui:frames/fr_ribbon"),
      line(across(0.8, 236, 42), heading(22), { name: "header", align: "centre" }),
    ]),
    paragraph(across(0.86, 350, 110, { down: 78 }), body(21), { name: "text", align: "centre" }),
    group(across(0.88, 360, 62, { from: 1, down: -26 }), [
      half("neutralButton", "btn_ok", 0),
      half("positiveButton", "btn_cancel", 1),
    ]),
    signButton("close", "btn_close", pin("top right", 56, 56, 0, 8)),
  ]),

  "shared/loading_block": dialog(
    {
      width: 560,
      height: 290,
      isBrief: true,
      title: { name: "title", text: "service_connecting_fail_modal_header" },
    },
    [
      paragraph(at(30, 70, 500, 76), body(21), {
        name: "loading_lbl",
        text: "service_connecting_fail_modal_text",
        align: "centre",
      }),
      icon(pin("bottom", 84, 84, 0, -34), "textures_ui:icons/ico_loader2", {
        name: "ico_loading",
        hidden: true,
      }),
      button(
        "positiveButton",
        "btn",
        "service_connecting_fail_modal_btn",
        pin("bottom", 240, 64, 0, -38),
        { hidden: true },
      ),
    ],
  ),

  // As wide as the box and the guide, who stands on its left.
  "shared/rate_us_modal": group(pin("centre", 850, 290), [
    darkening,
    group(
      at(290, 0, 560, 290),
      [
        frame(at(-20, -20, 600, 330), "textures:ui/frames/fr_popup"),
        // The program turns it to the guide.
        picture(item(40, 32), "textures:ui/frames/fr_popup_tail", { name: "tail" }),
        line(at(40, 22, 480, 46), heading(28), { text: "rate_us_title", align: "centre" }),
        paragraph(at(40, 76, 480, 110), body(21), { text: "rate_us_messaage", align: "centre" }),
        button("neutralButton", "btn_left", "rate_us_cancel", at(40, 204, 150, 62), {
          hidden: true,
        }),
        button("neutralButton", "btn_middle", "rate_us_later", at(56, 204, 214, 62)),
        button("positiveButton", "btn_right", "rate_us_rate", at(290, 204, 214, 62)),
      ],
      { name: "background" },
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
      height: 300,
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
      button("positiveButton", "btn_ok", "profile_edit_name_save", pin("bottom", 240, 64, 0, -32)),
    ],
  ),
};

// What the player's account has to say: a new rank, energy or money that runs out.

import { answer, answers, beams, inset, MESSAGE } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, neededAt, part, pin } from "../kit/placing";
import { GAIN, heading, inRow, line, number, paragraph } from "../kit/texts";
import {
  bar,
  button,
  darkening,
  dialog,
  frame,
  group,
  icon,
  ribbon,
  row,
  tutorialRing,
} from "../kit/widgets";

export const layouts: Layouts = {
  // One or two offers stand in the lower part of the background, 199 x 274 each.
  "shared/restore_energy_modal": dialog(
    {
      width: 510,
      height: 480,
      title: { name: "title", text: "not_enough_pve_energy" },
      close: "btn_close",
    },
    [
      inset(at(32, 142, 446, 306)),
      beams(at(12, 130, 486, 330)),
      group(pin("top", 530, 456, 0, 22), [], { name: "background" }),
      bar(at(88, 84, 390, 42), "blue", {
        name: "energy_bar",
        children: [
          line(at(18, 2, 140, 36), heading(20), { name: "energy_lbl" }),
          icon(at(240, 4, 32, 32), "textures_ui:icons/ico_timer"),
          line(at(276, 2, 110, 36), heading(20), { name: "timer_lbl" }),
        ],
      }),
      icon(at(32, 80, 50, 50), "textures_ui:icons/ico_energy", { name: "energy_icon" }),
    ],
  ),

  "shared/not_enough_resource_modal": dialog(
    {
      width: 540,
      height: 318,
      title: { name: "title", text: "not_enough_hard_title", size: 24 },
      close: "btn_close",
    },
    [
      inset(at(32, 72, 476, 140)),
      paragraph(at(48, 78, 444, 62), MESSAGE, {
        name: "text",
        text: "not_enough_hard_text",
        align: "centre",
      }),
      row(neededAt(0.5, 0.53), 8, [
        icon(item(52, 52), "textures_ui:ico_hard", { name: "ico_cur" }),
        inRow(number(34), { name: "amount" }),
      ]),
      answers([
        answer("neutralButton", "btn_left", "btn_cancel"),
        answer("positiveButton", "btn_right", "not_enough_hard_btn"),
      ]),
    ],
  ),

  // When only one button is left, the program puts it on the middle of the lower edge: the panel reaches below.
  // Without news it takes their height off the dialog.
  "shared/lvl_up_acc_modal": group(pin("centre", 560, 400), [
    darkening,
    frame(part(0, 0.06, 1, 1.01), "textures_ui:frames/fr_panel"),
    ribbon(400, { text: "account_level_up" }, 28),
    beams(pin("top", 460, 230, 0, 42)),
    icon(pin("top", 330, 190, 0, 58), "textures_ui:marks/rank_medal"),
    line(pin("top", 120, 74, 0, 98), heading(56), { name: "label_lvl", align: "centre" }),
    line(pin("top", 110, 28, 0, 164), heading(18), { text: "account_level", align: "centre" }),
    paragraph(at(30, 246, 500, 76), heading(21, GAIN), {
      name: "label_available",
      align: "centre",
      hidden: true,
    }),
    button("neutralButton", "btn_ok", "btn_ok", pin("bottom", 230, 62, -123), { fontSize: 22 }),
    group(fullScreen, [tutorialRing("hl")], {
      name: "tutorial_selection",
      hidden: true,
    }),
    button("positiveButton", "btn_next", "account_level_up_btn_next", pin("bottom", 230, 62, 123), {
      fontSize: 22,
    }),
  ]),
};

// What the player's account has to say: a new rank, energy or money that runs out.
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, part, pin } from "../kit/placing";
import { body, GAIN, heading, line, number, paragraph } from "../kit/texts";
import {
  bar,
  button,
  darkening,
  dialog,
  frame,
  group,
  icon,
  ribbon,
  tutorialRing,
} from "../kit/widgets";

export const layouts: Layouts = {
  // One or two offers stand in the lower part of the background, 199 x 274 each.
  "shared/restore_energy_modal": dialog(
    {
      width: 560,
      height: 484,
      title: { name: "title", text: "not_enough_pve_energy" },
      close: "btn_close",
    },
    [
      group(at(0, 22, 560, 472), [], { name: "background" }),
      bar(at(108, 86, 396, 42), "blue", {
        name: "energy_bar",
        children: [
          line(at(18, 2, 140, 36), heading(20), { name: "energy_lbl" }),
          icon(at(240, 4, 32, 32), "textures_ui:icons/ico_timer"),
          line(at(276, 2, 110, 36), heading(20), { name: "timer_lbl" }),
        ],
      }),
      icon(at(52, 82, 50, 50), "textures_ui:icons/ico_energy", { name: "energy_icon" }),
    ],
  ),

  "shared/not_enough_resource_modal": dialog(
    {
      width: 520,
      height: 300,
      title: { name: "title", text: "not_enough_hard_title", size: 24 },
      close: "btn_close",
    },
    [
      paragraph(at(40, 70, 440, 62), body(22), {
        name: "text",
        text: "not_enough_hard_text",
        align: "centre",
      }),
      icon(at(176, 142, 52, 52), "textures_ui:ico_hard", { name: "ico_cur" }),
      line(at(238, 142, 200, 52), number(32), { name: "amount" }),
      button("neutralButton", "btn_left", "btn_cancel", at(32, 214, 220, 62)),
      button("positiveButton", "btn_right", "not_enough_hard_btn", at(268, 214, 220, 62)),
    ],
  ),

  // When only one button is left, the program puts it on the middle of the lower edge: the panel reaches below.
  // Without news it takes their height off the dialog.
  "shared/lvl_up_acc_modal": group(pin("centre", 560, 400), [
    darkening,
    frame(part(0, 0.06, 1, 1.01), "textures_ui:frames/fr_panel"),
    ribbon(400, { text: "account_level_up" }, 28),
    icon(pin("top", 330, 190, 0, 58), "textures_ui:marks/rank_medal"),
    line(pin("top", 120, 74, 0, 98), heading(56), { name: "label_lvl", align: "centre" }),
    line(pin("top", 110, 28, 0, 164), heading(18), { text: "account_level", align: "centre" }),
    paragraph(at(30, 246, 500, 76), heading(21, GAIN), {
      name: "label_available",
      align: "centre",
      hidden: true,
    }),
    button("neutralButton", "btn_ok", "account_level_up_btn_ok", pin("bottom", 236, 64, -130)),
    group(fullScreen, [tutorialRing("hl")], {
      name: "tutorial_selection",
      hidden: true,
    }),
    button("positiveButton", "btn_next", "account_level_up_btn_next", pin("bottom", 236, 64, 130)),
  ]),
};

// The heroes' own screen, their training, and the card that tells of a new level.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, pin, strip, whole } from "../kit/placing";
import {
  body,
  GAIN,
  GOLD,
  heading,
  inRow,
  LOSS,
  line,
  number,
  onButton,
  paragraph,
  raw,
} from "../kit/texts";
import {
  bar,
  button,
  costButton,
  darkening,
  dialog,
  frame,
  group,
  icon,
  picture,
  row,
  signButton,
} from "../kit/widgets";

/** Dims what stands before it and frames what a tutorial points at; the program moves it over the screen. */
const tutorialLayer = (name: string, darkening?: string): WidgetNode =>
  group(
    fullScreen,
    [
      picture(fullScreen, "textures:ui/frames/frame_darkening_50", {
        ...(darkening && { name: darkening }),
      }),
      {
        ...icon(item("0.3vw", "0.1vw"), "textures_ui:hl_tutorial"),
        name: "hl",
      },
    ],
    { name, hidden: true },
  );

/** The state of the hero's training has one place: the program shows one of four. */
const STATE = strip(0.37, 0.6, 264, 164, 62);
const BAR = strip(0.12, 0.66, 290, 112, 36);

export const layouts: Layouts = {
  // Over the lower half of the hero. Above the panel there is room for a notice.
  "team/heroes_collection/hero_btns_block": group(item("0.43vw", 240), [
    frame(strip(0, 1, 440, 40, 200), "textures_ui:frames/fr_panel"),
    icon(at(25, 54, 46, 46), undefined, { name: "class_icon" }),
    line(strip(0.17, 0.5, 220, 56, 42), heading(26), { name: "name_lbl" }),
    icon(on(0.72, 77 / 240, 34, 34), "textures_ui:icons/ico_power"),
    line(strip(0.765, 0.2, 88, 56, 42), number(24), { name: "power_lbl" }),
    group(
      whole,
      [
        bar(BAR, "blue", { name: "exp_progress_bar" }),
        group(
          BAR,
          [
            line(strip(0.05, 0.9, 260, 0, 34), heading(18, GAIN), {
              text: "hero_training_ready",
              align: "centre",
            }),
          ],
          { name: "full_exp", hidden: true },
        ),
      ],
      { name: "exp_block" },
    ),
    button("neutralButton", "btn_inventory", "team_inventory", strip(0.03, 0.32, 140, 164, 62), {
      fontSize: 19,
    }),
    tutorialLayer("tutorial_selection", "darkening"),
    {
      __class: "engine.ui.Button",
      name: "exp_sphere_block",
      ...STATE,
      children: [
        {
          __class: "engine.ui.ProgressBar",
          ...whole,
          background_bitmap: "textures_ui:btn_normal_green",
          background_nine_patch: true,
        },
        icon(on(0.04, 0.46, 60, 60, [0, 0.5]), "textures_ui:ico_spher_master_size"),
        line(strip(0.25, 0.72, 188, 8, 42), onButton(19), {
          text: "hero_exp_sphere",
          align: "centre",
        }),
      ],
    },
    group(
      whole,
      [
        tutorialLayer("btn_training_hl"),
        costButton("positive", "btn_train", "hero_training_train", "textures_ui:ico_soft", STATE, {
          fontSize: 21,
        }),
      ],
      { name: "train_available_block", hidden: true },
    ),
    group(
      whole,
      [
        bar(BAR, "violet", { name: "train_progress" }),
        line(strip(0.14, 0.62, 270, 113, 34), heading(19), {
          name: "timeToFinish",
          align: "centre",
        }),
        tutorialLayer("btn_complete_hl"),
        costButton(
          "premium",
          "btn_complete",
          "hero_training_complete",
          "textures_ui:icons/ico_hard_small",
          STATE,
          { fontSize: 20 },
        ),
      ],
      { name: "train_process_block", hidden: true },
    ),
    icon(strip(0.04, 0.1, 48, 106, 48), "textures_ui:marks/level_chip"),
    line(strip(0.04, 0.1, 44, 109, 40), heading(21), { name: "level_lbl", align: "centre" }),
    line(strip(0.8, 0.18, 78, 112, 34), body(17), { name: "max_lvl_lbl" }),
    {
      __class: "engine.ui.Button",
      name: "lvl_cap_block",
      ...pin("top right", 290, 48, -14, 0),
      hidden: true,
      children: [
        frame(whole, "textures_ui:frames/fr_inset"),
        icon(at(10, 7, 32, 32), "textures_ui:icons/ico_ind_yellow"),
        line(at(50, 3, 230, 40), heading(18, GOLD), { text: "hero_training_lvl_cap" }),
      ],
    },
  ]),

  "team/heroes_collection/apply_exp_sphere_block": dialog(
    {
      name: "apply_exp_sphere_block",
      width: 560,
      height: 454,
      title: { text: "hero_exp_sphere_apply_title", size: 24 },
      close: "btn_close",
    },
    [
      bar(at(84, 84, 330, 34), "blue", {
        name: "exp_progress_bar",
        additional_bar_bitmap: "textures_ui:bars/bar_green",
      }),
      icon(at(50, 76, 50, 50), "textures_ui:marks/level_chip"),
      line(at(53, 80, 44, 40), heading(22), { name: "level_lbl", align: "centre" }),
      line(at(424, 82, 112, 38), heading(24, GAIN), { name: "sum" }),
      frame(at(40, 136, 480, 148), "textures_ui:frames/fr_inset"),
      icon(pin("top", 128, 128, 0, 140), "textures_ui:ico_spher_master_size"),
      signButton("minus", "btn_minus", at(84, 180, 60, 60)),
      signButton("plus", "btn_plus", at(416, 180, 60, 60)),
      icon(pin("top", 52, 52, 46, 220), "textures_ui:consumables/item_counter_badge"),
      line(pin("top", 48, 44, 46, 223), number(21), {
        name: "number_label",
        text: raw("1"),
        align: "centre",
      }),
      {
        ...line(at(40, 288, 480, 32), body(18), { align: "centre" }),
        name: "text",
        text: {
          __class: "game.core.l10n.LocalizedVariableString",
          key: "in_stock",
          parameters: { amount: 0 },
        },
      },
      line(at(30, 318, 500, 32), heading(18, LOSS), {
        name: "warning",
        text: "hero_exp_sphere_apply_warning",
        align: "centre",
        hidden: true,
      }),
      picture(pin("bottom", 300, 104, 0, -10), "textures_ui:hl_tutorial", {
        name: "tutorial_hl",
        hidden: true,
      }),
      button(
        "positiveButton",
        "btn_apply",
        "hero_exp_sphere_apply_btn",
        pin("bottom", 240, 64, 0, -30),
      ),
    ],
  ),

  // The silhouette stands on the lower edge of its picture; the button follows the text.
  "team/heroes_collection/locked_hero_modal": group(item(560, 520), [
    darkening,
    frame(whole, "textures_ui:frames/fr_panel"),
    group(at(30, 30, 500, 264), [
      frame(whole, "textures_ui:frames/fr_inset_light"),
      icon(pin("centre", 420, 250), "textures_ui:hl_grey"),
    ]),
    {
      __class: "engine.ui.Image",
      name: "avatar",
      ...on(0.5, 292 / 520, 500, 256, [0.5, 1]),
    },
    icon(at(466, 232, 56, 56), "textures_ui:icons/ico_padlock"),
    paragraph(
      {
        size: { width: 480, height: 60 },
        anchor: { parent: { x: 0.5, y: 0.59 }, self: { x: 0.5, y: 0 } },
        hsize_policy: 3,
        vsize_policy: 1,
      },
      body(21),
      { name: "description_lbl", align: "centre", atTop: true },
    ),
    button("positiveButton", "btn_ok", "btn_ok", pin("bottom", 220, 60, 0, -26)),
  ]),
};

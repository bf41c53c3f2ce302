// Choosing a team: its heroes on podiums, and who may take the place of one.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, item, on, pin, strip, whole } from "../kit/placing";
import { body, heading, line, number } from "../kit/texts";
import {
  backed,
  bar,
  button,
  column,
  frame,
  group,
  icon,
  ribbon,
  row,
  signButton,
} from "../kit/widgets";

/** What a class gives beside another: lit while that one is in the team. */
const synergy = (index: number): WidgetNode =>
  group(
    { size: { width: 440, height: 46 }, hsize_policy: 4, vsize_policy: 3 },
    [
      backed(whole, "textures_ui:frames/fr_row_own", { name: "bg_on", hidden: true }),
      backed(whole, "textures_ui:frames/fr_row", { name: "bg_locked", hidden: true }),
      icon(on(0, 0.5, 38, 38, [-0.2, 0.5]), undefined, { name: "hero_icon" }),
      icon(on(1, 0.5, 32, 32, [1.4, 0.5]), "textures_ui:icons/ico_padlock", { name: "hero_lock" }),
      line(strip(0.13, 0.72, 320, 3, 38), body(18), { name: "lbl_description" }),
    ],
    { name: `item${index}`, hidden: true },
  );

const partner = (name: string): WidgetNode =>
  signButton("blank", name, item(66, 66), {
    hidden: true,
    children: [icon(at(9, 6, 48, 48), undefined, { name: "hero_icon" })],
  });

export const layouts: Layouts = {
  "team/synergy_widget": row({ ...item(150, 66), hsize_policy: 1 }, 14, [
    partner("btn1"),
    partner("btn2"),
  ]),

  "team/team_replace/characters_scroll": {
    __class: "engine.ui.ScrollWidget",
    ...item("0.47vw", "0.895vh"),
    mode: 2,
  },

  // The hero stands behind; a locked button takes the place of btn_in_team.
  "team/team_replace/right_block": group(item("0.47vw", 660), [
    group(strip(0, 1, 480, 0, 62), [
      frame(whole, "textures_ui:frames/fr_inset"),
      icon(at(12, 5, 52, 52), undefined, { name: "class_icon" }),
      line(strip(0.155, 0.53, 255, 9, 42), heading(26), { name: "name_lbl" }),
      icon(on(0.735, 0.5, 36, 36), "textures_ui:icons/ico_power"),
      line(strip(0.78, 0.2, 94, 9, 42), number(24), { name: "power_lbl" }),
    ]),
    frame(strip(0, 1, 480, 372, 288), "textures_ui:frames/fr_panel"),
    bar(strip(0.11, 0.86, 410, 394, 32), "blue", { name: "exp_progress_bar" }),
    icon(at(18, 386, 50, 50), "textures_ui:marks/level_chip"),
    line(at(21, 390, 44, 40), heading(21), { name: "level_lbl", align: "centre" }),
    button("neutralButton", "btn_inventory", "team_inventory", {
      size: { width: 208, height: 46 },
      sizeFromParent: { width: 0.433, height: 0 },
      anchor: { parent: { x: 0.0257, y: 0.7393 }, self: { x: 0, y: 1 } },
      hsize_policy: 5,
      vsize_policy: 3,
    }),
    button("positiveButton", "btn_in_team", "team_select_hero", {
      size: { width: 208, height: 46 },
      sizeFromParent: { width: 0.433, height: 0 },
      anchor: { parent: { x: 0.9743, y: 0.7393 }, self: { x: 1, y: 1 } },
      hsize_policy: 5,
      vsize_policy: 3,
    }),
    column(strip(0.0257, 0.9486, 455, 498, 146), 4, [synergy(1), synergy(2), synergy(3)], {
      name: "synergy_list",
    }),
  ]),

  "team/team_selection/class_synergy_block": group(item(62, 76), [
    icon(pin("top", 58, 58), undefined, { name: "class_icon" }),
    icon(at(7, 52, 24, 24), "textures_ui:marks/pip_on", { name: "synergy1", hidden: true }),
    icon(at(31, 52, 24, 24), "textures_ui:marks/pip_on", { name: "synergy2", hidden: true }),
  ]),

  "team/team_selection/power_block": group(item(138, 40), [
    frame(whole, "textures_ui:frames/fr_inset"),
    icon(at(6, 2, 36, 36), "textures_ui:icons/ico_power"),
    line(at(46, 0, 86, 38), number(22), { name: "power_lbl" }),
  ]),

  // Over a hero on a podium; the program sets the size, and for both buttons the width of the wider.
  "team/team_selection/edit_hero_popup": group(item(240, 384), [
    button("positiveButton", "btn_replace", "team_edit", on(0.5, 0.4, 200, 62)),
    button("neutralButton", "btn_inventory", "team_inventory", on(0.5, 0.59, 200, 62)),
  ]),

  "team/team_selection/team_selection": group(item("0.98vw", 660), [
    ribbon(560, { name: "chapter_label" }, 28),
    group(
      pin("top", 560, 44, 0, 92),
      [
        frame(whole, "textures_ui:frames/fr_inset"),
        line(at(10, 3, 282, 36), body(19), { name: "recommended_power_label", align: "right" }),
        line(at(298, 3, 252, 36), heading(19), { name: "team_power_label" }),
      ],
      { name: "recommended_power_block" },
    ),
    line(pin("top", 560, 32, 0, 56), body(19), { text: "team_change_hero", align: "centre" }),
    signButton("back", "btn_back", pin("bottom left", 62, 62)),
    button("positiveButton", "btn_fight", "team_fight", pin("bottom right", 270, 70, 0, 0), {
      hidden: true,
      fontSize: 26,
    }),
  ]),
};

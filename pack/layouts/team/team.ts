// Choosing a team: its heroes on podiums, and who may take the place of one.
import { localized, type WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, item, on, part, pin, strip, whole } from "../kit/placing";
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
import { namePlate } from "./name_plate";

/**
 * Shared by `btn_in_team` and its locked twin, so that one takes exactly the place of the other
 * when the program swaps them. The strip starts at 0.51 of the block and takes 0.44 of its width;
 * 184 is about that share of the narrowest block, 420 wide. The inventory button beside it covers
 * 0.05 to 0.49, which leaves 0.02 between the two. The locked button spreads this place into its
 * own node, so its fields become the node's fields.
 */
const IN_TEAM = strip(0.51, 0.44, 184, 616, 58);

/** What a class gives beside another: lit while that one is in the team. */
const synergy = (index: number): WidgetNode =>
  group(
    { size: { width: 378, height: 40 }, hsize_policy: 4, vsize_policy: 4 },
    [
      backed(whole, "textures_ui:frames/fr_row_own", { name: "bg_on", hidden: true }),
      backed(whole, "textures_ui:frames/fr_row", { name: "bg_locked", hidden: true }),
      icon(on(0, 0.5, 32, 32, [-0.3, 0.5]), undefined, { name: "hero_icon" }),
      icon(on(1, 0.5, 32, 32, [1.4, 0.5]), "textures_ui:icons/ico_padlock", { name: "hero_lock" }),
      line(on(0, 0.48, 280, 34, [-0.18, 0.5]), body(18), { name: "lbl_description" }),
    ],
    { name: `item${index}`, hidden: true },
  );

/**
 * Both partners hold an icon called `hero_icon`, so it has to be looked up within its button. The
 * picture of 48 sits at 9 from the left, central in a button of 66, and at 6 from the top, which
 * leaves 12 below it. Two buttons and the gap take 66 + 14 + 66 = 146 of the row's 150.
 */
const partner = (name: string): WidgetNode =>
  signButton("blank", name, item(66, 66), {
    hidden: true,
    children: [icon(at(9, 6, 48, 48), undefined, { name: "hero_icon" })],
  });

/**
 * The right block stacks by fixed heights: plate to 58, hero box from 66 to 454, panel from 460 to
 * 690, and on the panel the experience bar at 483, synergies at 526 and buttons at 616. Moving one
 * means checking the next. With power shown, the plate leaves 420 - 78 - 124 = 218 for the name.
 * In `team_selection` the recommended and the arena power blocks both hang 60 below the top, so
 * only one can be read at a time; `hint` and `notification_block` share the bottom middle
 * likewise. The popup's height of 164 is 18 + 60 + 8 + 60 + 18.
 */
export const layouts: Layouts = {
  "team/synergy_widget": row({ ...item(150, 66), hsize_policy: 1 }, 14, [
    partner("btn1"),
    partner("btn2"),
  ]),

  // Between the player's panel and the back button.
  "team/team_replace/characters_scroll": group(on(0, 0, "0.56vw", 620, [-0.018, -0.106]), [
    frame(part(0, 0.035, 1, 0.965), "textures_ui:frames/fr_panel"),
    ribbon(400, { text: "team_replace_title" }, 24),
    group(part(0.026, 0.085, 0.958, 0.895), [], { name: "list" }),
  ]),

  "team/team_replace/empty_place": frame(item(187, 92), "textures_ui:frames/fr_inset"),

  "team/team_replace/right_block": group(on(1, 0, "0.41vw", 690, [1.024, -0.096]), [
    namePlate(strip(0, 1, 420, 0, 58), true),
    group(strip(0, 1, 420, 66, 388), [], { name: "hero_box" }),
    frame(strip(0, 1, 420, 460, 230), "textures_ui:frames/fr_panel"),
    bar(strip(0.12, 0.83, 350, 483, 30), "blue", { name: "exp_progress_bar" }),
    line(strip(0.2, 0.67, 280, 482, 30), heading(18), { name: "exp_lbl", align: "centre" }),
    icon(at(22, 473, 50, 50), "textures_ui:marks/level_chip"),
    line(at(25, 477, 44, 40), heading(21), { name: "level_lbl", align: "centre" }),
    column(strip(0.05, 0.9, 378, 526, 84), 4, [synergy(1), synergy(2), synergy(3)], {
      name: "synergy_list",
    }),
    button("neutralButton", "btn_inventory", "team_inventory", strip(0.05, 0.44, 184, 616, 58)),
    button("positiveButton", "btn_in_team", "team_select_hero", IN_TEAM),
    {
      __factory: "game.client.ui.widgets.ButtonsFactory",
      __method: "lockedButton",
      name: "btn_in_team_locked",
      ...IN_TEAM,
      text: localized("team_select_hero"),
      font_size: 18,
      hidden: true,
    },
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

  // Before a hero's legs, for as long as the player wants it.
  "team/team_selection/edit_hero_popup": group(item(236, 164), [
    frame(whole, "textures_ui:frames/fr_panel_plain"),
    button("positiveButton", "btn_replace", "team_edit", at(18, 18, 200, 60)),
    button("neutralButton", "btn_inventory", "team_inventory", at(18, 86, 200, 60)),
  ]),

  // Its title lies above the line-up's heroes, its last row below their buttons.
  "team/team_selection/team_selection": group(item("0.98vw", 680), [
    ribbon(460, { name: "chapter_label" }, 28),
    group(
      pin("top", 560, 44, 0, 60),
      [
        frame(whole, "textures_ui:frames/fr_inset"),
        line(at(10, 3, 282, 36), body(19), { name: "recommended_power_label", align: "right" }),
        line(at(298, 3, 252, 36), heading(19), { name: "team_power_label" }),
      ],
      { name: "recommended_power_block" },
    ),
    group(
      pin("top", 340, 46, 0, 60),
      [
        frame(whole, "textures_ui:frames/fr_inset"),
        line(at(10, 4, 160, 36), body(19), { text: "fight_team_power", align: "right" }),
        icon(at(180, 5, 36, 36), "textures_ui:icons/ico_power"),
        line(at(222, 3, 108, 38), number(23), { name: "arena_power_label" }),
      ],
      { name: "arena_power_block" },
    ),
    group(
      pin("bottom", 380, 46, 0, -6),
      [
        frame(whole, "textures_ui:frames/fr_inset"),
        line(at(14, 4, 352, 36), body(19), { text: "team_change_hero", align: "centre" }),
      ],
      { name: "hint" },
    ),
    group(pin("bottom", 350, 58), [], { name: "notification_block" }),
    signButton("back", "btn_back", pin("bottom left", 62, 62)),
    button("positiveButton", "btn_fight", "team_fight", pin("bottom right", 230, 64), {
      hidden: true,
      fontSize: 25,
    }),
  ]),
};

// The player's own page: four corners around a line, and a bar below them.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, type FixedPlace, item, on, part, pin, whole } from "../kit/placing";
import { body, DIM, GAIN, GOLD, heading, line, number, paragraph } from "../kit/texts";
import { badge, bar, button, column, frame, group, icon, row, signButton } from "../kit/widgets";

const PANEL: WidgetNode = frame(whole, "textures_ui:frames/fr_panel");

/** Icon and amount of what a task brings. */
const reward = (name: string, place: FixedPlace, size: number): WidgetNode =>
  group(
    place,
    [
      icon(at(0, 0, place.size.height, place.size.height), undefined, { name: "reward_icon" }),
      line(
        at(place.size.height + 6, 0, place.size.width - place.size.height - 6, place.size.height),
        number(size),
        { name: "reward_lbl" },
      ),
    ],
    { name },
  );

const ROW = { width: "0.8598vh", height: 66 } as const;

/** The program widens the row when there is no offer beside the tasks. */
const mission = (index: number): WidgetNode =>
  group(
    item(ROW.width, ROW.height),
    [
      group(
        whole,
        [
          frame(whole, "textures_ui:frames/fr_row"),
          group(at(8, 5, 56, 56), [icon(whole, undefined, { name: "mission_icon" })], {
            name: "mission_icon_block",
          }),
          paragraph(
            {
              sizeFromParent: { width: 0.48, height: 0 },
              anchor: { parent: { x: 0.115, y: 0.48 }, self: { x: 0, y: 0.5 } },
              hsize_policy: 5,
              vsize_policy: 1,
            },
            body(16),
            { name: "task_lbl" },
          ),
          group(
            pin("right", 230, 56, -10),
            [
              icon(at(0, 12, 30, 30), "textures_ui:icons/ico_timer"),
              line(at(34, 10, 92, 34), body(16, DIM), { name: "timer_lbl" }),
              reward("reward_block", at(134, 10, 96, 36), 21),
            ],
            { name: "time_and_reward_block" },
          ),
          button(
            "positiveButton",
            "btn_collect",
            "daily_mission_collect",
            pin("right", 142, 54, -8),
            {
              hidden: true,
              children: [reward("btn_reward_block", at(-94, 9, 90, 34), 20)],
            },
          ),
          group(
            pin("right", 100, 56, -8),
            [
              icon(at(0, 12, 30, 30), "textures_ui:icons/ico_tick"),
              line(at(34, 10, 66, 34), heading(17, GAIN), { text: "daily_mission_collected" }),
            ],
            { name: "collected_block", hidden: true },
          ),
        ],
        { name: "active_state", hidden: true },
      ),
    ],
    { name: `mission_${index}` },
  );

/** A wide button with sign and caption, for the two ends of the bar. */
function corner(name: string, place: FixedPlace, sign: WidgetNode, text: string): WidgetNode {
  return {
    __class: "engine.ui.Button",
    name,
    ...place,
    children: [
      frame(whole, "textures_ui:frames/fr_panel_plain"),
      sign,
      line(at(60, 10, place.size.width - 72, 40), heading(18), { text }),
    ],
  };
}

export const layouts: Layouts = {
  "menu/dashboard/dashboard_bottom_block": group(on(0.5, 1, "1vw", 104, [0.5, 1]), [
    corner(
      "settings_block",
      pin("left", 210, 62, 18),
      icon(at(9, 8, 44, 44), "textures_ui:buttons/btn_settings"),
      "settings_title",
    ),
    button(
      "positiveButton",
      "btn_continue",
      "dashboard_btn_continue",
      pin("centre", 320, 76, 0, -4),
      { fontSize: 28 },
    ),
    corner(
      "fullscreen_block",
      pin("right", 210, 62, -18),
      icon(at(11, 10, 40, 40), "textures_ui:icons/ico_full_scr", { name: "img_fullscreen" }),
      "btn_full_screen",
    ),
  ]),

  "menu/dashboard/profile_widget": group(at(0, 0, 462, 274), [
    PANEL,
    frame(at(24, 26, 108, 108), "textures_ui:frames/fr_inset"),
    icon(at(32, 34, 92, 92), "textures:ui/leaderboard/ico_avatar_empty", { name: "player_avatar" }),
    line(at(148, 28, 230, 44), heading(26), { name: "player_name" }),
    signButton("edit", "btn_edit_name", at(386, 24, 52, 52)),
    bar(at(172, 92, 262, 34), "yellow", { name: "acc_lvl_progress" }),
    line(at(206, 91, 220, 34), heading(19), { name: "reputation_lbl", align: "centre" }),
    icon(at(142, 78, 62, 62), "textures_ui:marks/rank_chip"),
    line(at(146, 84, 54, 48), heading(26), { name: "player_level", align: "centre" }),
    frame(at(24, 152, 414, 98), "textures_ui:frames/fr_inset"),
    line(at(44, 160, 374, 36), heading(20, GOLD), { name: "next_lvl_lbl", hidden: true }),
    line(at(44, 200, 374, 36), body(20), { name: "next_lvl_feature_lbl", hidden: true }),
  ]),

  "menu/dashboard/clan_widget": {
    __class: "engine.ui.Button",
    name: "clan_widget",
    ...at(0, 0, 422, 274),
    children: [
      PANEL,
      line(at(24, 16, 374, 40), heading(24), { text: "dashboard_clans", align: "centre" }),
      group(
        whole,
        [
          icon(pin("centre", 96, 80, 0, -8), "textures_ui:ico_clans_locked"),
          line(at(30, 186, 362, 40), heading(20, DIM), { name: "unlock_lbl", align: "centre" }),
        ],
        { name: "locked_block", hidden: true },
      ),
      group(
        whole,
        [
          icon(pin("top", 120, 100, 0, 62), "textures_ui:ico_clans"),
          paragraph(at(36, 170, 350, 80), body(20), {
            text: "clan_available_text",
            align: "centre",
          }),
        ],
        { name: "available_block", hidden: true },
      ),
      group(
        whole,
        [
          icon(at(30, 72, 104, 104), "textures_ui:ico_clan_avatar", {
            name: "clan_avatar",
            hidden: true,
          }),
          line(at(152, 84, 240, 76), heading(25, GOLD), { name: "clan_name", hidden: true }),
          row(
            at(30, 192, 362, 54),
            12,
            [
              group(at(0, 0, 175, 54), [
                frame(whole, "textures_ui:frames/fr_inset"),
                icon(at(10, 8, 36, 36), "textures_ui:icons/ico_rating"),
                line(at(52, 7, 114, 38), number(21), { name: "rating" }),
              ]),
              group(at(0, 0, 175, 54), [
                frame(whole, "textures_ui:frames/fr_inset"),
                icon(at(10, 8, 36, 36), "textures_ui:icons/ico_members"),
                line(at(52, 7, 114, 38), number(21), { name: "members" }),
              ]),
            ],
            { name: "info_block", hidden: true },
          ),
          badge(at(110, 62, 38, 38), "notif_bg", "lbl_notif"),
        ],
        { name: "active_block", hidden: true },
      ),
    ],
  },

  "menu/dashboard/daily_missions_widget": group(
    item(ROW.width, 320),
    [
      group(pin("top left", 290, 42, 0, -4), [
        frame(whole, "textures_ui:frames/fr_name_plate"),
        line(at(16, 0, 258, 40), heading(21), { text: "daily_missions_title", align: "centre" }),
      ]),
      button("neutralButton", "btn_refresh", "daily_mission_refresh", pin("top right", 160, 44), {
        hidden: true,
        fontSize: 17,
      }),
      column(part(0, 42 / 320, 1, 278 / 320), 4, [mission(0), mission(1), mission(2), mission(3)], {
        name: "missions_list",
      }),
    ],
    { name: "daily_missions_widget" },
  ),
};

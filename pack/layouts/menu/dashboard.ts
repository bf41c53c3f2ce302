// The player's own page: four corners around a line, a bar below them, and the scenery around all that.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import {
  across,
  at,
  type FixedPlace,
  fullScreen,
  item,
  on,
  part,
  pin,
  strip,
  whole,
} from "../kit/placing";
import {
  body,
  cutLine,
  DIM,
  GAIN,
  GOLD,
  heading,
  line,
  number,
  paragraph,
  WHITE,
} from "../kit/texts";
import { badge, bar, button, column, frame, group, icon, ribbon, signButton } from "../kit/widgets";

/** Of the upper corners: the game's name stands above them. */
const UPPER_HEIGHT = 172;

/** Icon and amount of what a task brings. */
const reward = (name: string, x: number, y: number): WidgetNode =>
  group(
    at(x, y, 96, 38),
    [
      icon(at(0, 0, 38, 38), undefined, { name: "reward_icon" }),
      line(at(42, 0, 54, 38), number(22), { name: "reward_lbl" }),
    ],
    { name },
  );

/** The program widens the tasks and their rows when there is no offer beside them. */
const TASKS = { width: "0.8598vh", height: 320, row: 80 } as const;

/**
 * The outer group keeps the row's height of 80 even while active_state is hidden, so the other
 * rows stay where they are. Three blocks share the right end: time_and_reward_block is not hidden
 * itself, btn_collect and collected_block are, and two shown at once would overlap. The left
 * margin of 86 clears the picture, which ends at 10 + 64 = 74. The collect button's reward lies
 * outside the button: it starts at -104, is 96 wide and so ends 8 short of the left edge. Inner
 * names repeat from row to row, so look them up within their own mission.
 */
const mission = (index: number): WidgetNode =>
  group(
    item(TASKS.width, TASKS.row),
    [
      group(
        across(0.94, 620, TASKS.row),
        [
          frame(whole, "textures_ui:frames/fr_row"),
          group(at(10, 8, 64, 64), [icon(whole, undefined, { name: "mission_icon" })], {
            name: "mission_icon_block",
          }),
          group(
            part(0, 0, 1, 1),
            [
              paragraph(strip(0, 0.47, 290, 3, 52), body(18, WHITE), { name: "task_lbl" }),
              bar(strip(0, 0.45, 278, 56, 15), "green", { name: "task_bar" }),
            ],
            { margins: { left: 86, top: 0, right: 0, bottom: 0 } },
          ),
          group(
            pin("right", 228, 56, -8),
            [
              icon(at(0, 14, 28, 28), "textures_ui:icons/ico_timer"),
              line(at(32, 10, 90, 34), body(16, DIM), { name: "timer_lbl" }),
              reward("reward_block", 130, 9),
            ],
            { name: "time_and_reward_block" },
          ),
          button(
            "positiveButton",
            "btn_collect",
            "daily_mission_collect",
            pin("right", 134, 58, -10),
            {
              hidden: true,
              children: [reward("btn_reward_block", -104, 10)],
            },
          ),
          group(
            pin("right", 100, 56, -10),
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
  // The place must carry its width as a plain number, since the caption's width is computed from
  // it: for 210 it is 210 - 72 = 138, so the caption runs from 60 to 198 and leaves 12 at the
  // right. A width written as a string of screen units could not be used in that subtraction. The
  // caption's label gets no name, which is why its text key stands under captions in the parts.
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

/**
 * One spot for the emblem in the three clan states, so it does not jump when they change. Its
 * middle lies at 34 + 52 = 86, half of UPPER_HEIGHT. keys carries a name and the hidden flag for
 * the emblem of active_block; the other two go without.
 */
const clanEmblem = (bitmap: AssetId, keys = {}) => icon(at(22, 34, 104, 104), bitmap, keys);
/**
 * Shared by the title of available_block and the clan's name in active_block. It starts 8 to the
 * right of the emblem, which ends at 22 + 104 = 126, and its lower edge at 62 stays just above
 * info_block, which begins at 66.
 */
const CLAN_TITLE = at(134, 22, 228, 40);

/**
 * y is the top edge within info_block. The two figures take 0 to 38 and 44 to 82, which uses up
 * the block's height of 82, so a third one needs a higher block. The name goes to the label with
 * the number, not to the group.
 */
const clanFigure = (name: string, sign: AssetId, y: number): WidgetNode =>
  group(at(0, y, 228, 38), [
    frame(whole, "textures_ui:frames/fr_inset"),
    icon(at(8, 3, 32, 32), sign),
    line(at(50, 1, 166, 34), number(20), { name }),
  ]);

/** Between the edge of the widest screen and the panels. */
const heroBox = (name: string, side: 0 | 1): WidgetNode =>
  group(on(side, 0.975, 216, 430, [side, 1]), [], { name });

/**
 * Keys and part names must match dashboard.parts.ts. heroBox uses side both for the point on the
 * screen and for the point on the box, so 0 sets the box flush with the left edge and 1 with the
 * right. The three blocks of clan_widget cover the same area, so show one at a time. In the
 * missions widget 56 / TASKS.height turns a distance into a share, 56 / 320 = 0.175, and the
 * list's 0.78 * 320 is about 250: enough for three rows of 80, not for four.
 */
export const layouts: Layouts = {
  "menu/dashboard/scenery": group(fullScreen, [
    icon(pin("top", 264, 132, 0, 1), "textures_ui:img_logo"),
    heroBox("left_hero", 0),
    heroBox("right_hero", 1),
  ]),

  "menu/dashboard/dashboard_bottom_block": group(on(0.5, 1, "1.16vh", 116, [0.5, 1]), [
    corner(
      "settings_block",
      pin("left", 210, 62),
      icon(at(9, 8, 44, 44), "textures_ui:buttons/btn_settings"),
      "settings_title",
    ),
    button("positiveButton", "btn_continue", "dashboard_btn_continue", pin("centre", 360, 84), {
      fontSize: 32,
    }),
    corner(
      "fullscreen_block",
      pin("right", 210, 62),
      icon(at(11, 10, 40, 40), "textures_ui:icons/ico_full_scr", { name: "img_fullscreen" }),
      "btn_full_screen",
    ),
  ]),

  "menu/dashboard/profile_widget": group(at(0, 0, 532, UPPER_HEIGHT), [
    frame(whole, "textures_ui:frames/fr_panel"),
    icon(at(24, 24, 124, 124), "textures:ui/leaderboard/ico_avatar_empty", {
      name: "player_avatar",
    }),
    cutLine(at(164, 16, 284, 42), heading(26), { name: "player_name" }),
    signButton("edit", "btn_edit_name", at(456, 20, 52, 52)),
    bar(at(190, 66, 256, 30), "yellow", { name: "acc_lvl_progress" }),
    line(at(216, 64, 222, 32), heading(18), { name: "reputation_lbl", align: "centre" }),
    icon(at(158, 54, 54, 54), "textures_ui:marks/rank_chip"),
    line(at(163, 59, 44, 42), heading(23), { name: "player_level", align: "centre" }),
    line(at(164, 106, 340, 24), heading(16, GOLD), { name: "next_lvl_lbl", hidden: true }),
    line(at(164, 128, 340, 26), body(17), { name: "next_lvl_feature_lbl", hidden: true }),
  ]),

  "menu/dashboard/clan_widget": {
    __class: "engine.ui.Button",
    name: "clan_widget",
    ...at(0, 0, 386, UPPER_HEIGHT),
    children: [
      // Flush with the tasks below, which stand a little further to the right.
      frame(at(0, 0, 394, UPPER_HEIGHT), "textures_ui:frames/fr_panel"),
      group(
        whole,
        [
          clanEmblem("textures_ui:ico_clans_locked"),
          line(at(138, 44, 224, 40), heading(26, DIM), { text: "dashboard_clans" }),
          line(at(138, 88, 224, 36), body(19), { name: "unlock_lbl" }),
        ],
        { name: "locked_block", hidden: true },
      ),
      group(
        whole,
        [
          clanEmblem("textures_ui:ico_clans"),
          line(CLAN_TITLE, heading(26), { text: "dashboard_clans" }),
          paragraph(at(134, 60, 232, 92), body(16), { text: "clan_available_text" }),
        ],
        { name: "available_block", hidden: true },
      ),
      group(
        whole,
        [
          clanEmblem("textures_ui:ico_clan_avatar", { name: "clan_avatar", hidden: true }),
          line(CLAN_TITLE, heading(24, GOLD), { name: "clan_name", hidden: true }),
          group(
            at(134, 66, 228, 82),
            [
              clanFigure("rating", "textures_ui:icons/ico_rating", 0),
              clanFigure("members", "textures_ui:icons/ico_members", 44),
            ],
            { name: "info_block", hidden: true },
          ),
          icon(on(0.5, 0.5, "0.0685vh", "0.0685vh"), "textures_ui:ico_loader", {
            name: "loading_icon",
            hidden: true,
          }),
          badge(at(90, 24, 38, 38), "notif_bg", "lbl_notif"),
        ],
        { name: "active_block", hidden: true },
      ),
    ],
  },

  "menu/dashboard/daily_missions_widget": group(
    item(TASKS.width, TASKS.height),
    [
      frame(part(0, 0.055, 1, 0.945), "textures_ui:frames/fr_panel"),
      ribbon(380, { text: "daily_missions_title" }, 24),
      button("neutralButton", "btn_refresh", "daily_mission_refresh", pin("top right", 130, 48), {
        hidden: true,
        fontSize: 17,
      }),
      column(part(0, 56 / TASKS.height, 1, 0.78), 2, [0, 1, 2].map(mission), {
        name: "missions_list",
      }),
      group(
        pin("bottom", 600, 236, 0, -18),
        [
          icon(at(0, 0, 220, 236), "textures:ui/dialogs/speakers_icons/fibbet_base"),
          paragraph(at(240, 20, 360, 190), body(22), { text: "daily_missions_none" }),
        ],
        { name: "no_missions", hidden: true },
      ),
    ],
    { name: "daily_missions_widget" },
  ),
};

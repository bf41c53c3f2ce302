// The hall of fame: three on top, the best hundred, the player's rivals.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Length } from "#engine/units";
import { emptyNotice } from "../kit/empty_notice";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, part, pin, whole } from "../kit/placing";
import { cutLine, heading, label, line, number, WHITE } from "../kit/texts";
import { backed, frame, group, icon, picture, pictureButton } from "../kit/widgets";

/**
 * Shared by the scroll block and what lies in it, so rows, top three and divider line up. The
 * window's left edge at 0.135 depends on it: (1 - 0.73) / 2 = 0.135 centres the rows on the
 * screen, and the window's 0.742vw leaves 0.012vw to their right for the scroll bar. Change the
 * three numbers together.
 */
const WIDTH = "0.73vw";
/**
 * Full row width with a given height. Callers either spread the result into a node or hand it to
 * group as its place; rows passes 0 as the starting height of a list that has nothing in it yet.
 */
const fixed = (height: Length) => item(WIDTH, height);

/** Grows with the players that the program puts in. */
const rows = (name: string): WidgetNode => ({
  __class: "engine.ui.Widget",
  name,
  ...fixed(0),
  vsize_policy: 1,
  layout: { __class: "engine.ui.VerticalLayout", item_spacing: "0.004vh" },
});

/** Name and number stand below the picture, which changes with what is ranked. */
function winner(place: 1 | 2 | 3, x: number, y: number, size: number): WidgetNode {
  // y becomes a share of the button's own size: the anchor -y / size lies y units above its top
  // edge, and setting that point on the container's top pushes the button down by y. For place 2,
  // -22 / 144 is about -0.153, which gives 22 units. The caption reaches 62 below the button, so
  // places 2 and 3 end at 22 + 144 + 62 = 228 and place 1 at 4 + 162 + 62 = 228. Keep y + size at
  // 166, or the captions no longer share one line within the container's 236.
  return pictureButton(
    `top_${place}`,
    on(x, 0, size, size, [0.5, -y / size]),
    `textures_ui:leaderboard/frame_${place}`,
    [
      icon(part(0.09, 0.09, 0.82, 0.82), "textures:ui/leaderboard/ico_avatar_empty", {
        name: "avatar",
      }),
      icon(at(-16, -12, 52, 52), `textures_ui:leaderboard/place_${place}`),
      group(pin("bottom", 226, 66, 0, 62), [
        frame(whole, "textures_ui:frames/fr_inset"),
        cutLine(at(6, 3, 214, 30), heading(18), { name: "player_name", align: "centre" }),
        icon(at(52, 33, 26, 26), "textures_ui:icons/ico_rating"),
        line(at(84, 31, 100, 30), number(19), { name: "rating" }),
      ]),
    ],
  );
}

/**
 * Keys and names must match leaderboard.parts.ts. The rows of the best hundred begin at 16 + 236 +
 * 14 = 266, a plain sum because scroll_block has an item_spacing of 0. In a player's row the
 * shares of width and height are paired to keep avatars square: avatar_background is 0.0597 * 0.73
 * = 0.0436vw wide and 0.88 * 0.0495 = 0.0436vw high. The three backgrounds start hidden, so a row
 * has no backing until one is shown. In player_position the pointer ends at 96 + 26 = 122, the
 * node's bottom edge, which is also its anchored point.
 */
export const layouts: Layouts = {
  // All heights are read and added up to find the player's row, so none may come from its content.
  "leaderboard/leaderboard": group(fullScreen, [
    frame(on(0.5, 0.9, "0.776vw", 558, [0.5, 1]), "textures_ui:frames/fr_panel_plain", {
      children: [
        emptyNotice(600, { name: "lbl_empty", text: "leaderboard_empty_rating", hidden: true }),
      ],
    }),
    {
      __class: "engine.ui.Widget",
      name: "leaderboard_window",
      // The rows stand in the panel's middle, the scroll bar beside them.
      ...on(0.135, 0.19, "0.742vw", 532, [0, 0]),
      children: [
        {
          __class: "engine.ui.Widget",
          name: "scroll_block",
          size: { width: WIDTH, height: 532 },
          hsize_policy: 3,
          vsize_policy: 1,
          layout: { __class: "engine.ui.VerticalLayout", item_spacing: 0 },
          children: [
            group(fixed(16), [], { name: "spacing_1" }),
            group(fixed(236), [], { name: "top3_container" }),
            group(fixed(14), [], { name: "spacing_2" }),
            rows("top100_container"),
            group(
              fixed(58),
              [
                group(pin("centre", 320, 44, 0, 2), [
                  frame(whole, "textures_ui:frames/fr_name_plate"),
                  line(at(16, 1, 288, 40), heading(20), {
                    name: "divider_label",
                    text: "leaderboard_your_rivals",
                    align: "centre",
                  }),
                ]),
              ],
              { name: "toparound_divider", hidden: true },
            ),
            rows("toparound_container"),
          ],
        },
      ],
    },
  ]),

  "leaderboard/top3": group(fixed(236), [
    winner(2, 0.17, 22, 144),
    winner(3, 0.83, 22, 144),
    winner(1, 0.5, 4, 162),
  ]),

  "leaderboard/top100_player_block": {
    __class: "engine.ui.ImageButton",
    ...fixed("0.0495vw"),
    enabled: false,
    children: [
      backed(whole, "textures_ui:frames/fr_row", { name: "background_top100", hidden: true }),
      backed(whole, "textures_ui:frames/fr_inset", { name: "background_toparound", hidden: true }),
      backed(whole, "textures_ui:frames/fr_row_own", { name: "background_player", hidden: true }),
      // Texts keep to shares of the row's height, which follows the screen's width.
      label(
        {
          size: { width: 60, height: 50 },
          sizeFromParent: { width: 0, height: 1 },
          anchor: { parent: { x: 0.052, y: 0 }, self: { x: 0.5, y: 0 } },
          hsize_policy: 3,
          vsize_policy: 5,
        },
        number(23),
        { name: "position", align: "right" },
      ),
      picture(part(0.1, 0.06, 0.0597, 0.88), "textures:ui/leaderboard/clan_avatar_bg_large", {
        name: "avatar_background",
      }),
      icon(part(0.1027, 0.1, 0.0543, 0.8), "textures:ui/leaderboard/ico_avatar_empty", {
        name: "avatar",
      }),
      cutLine(part(0.18, 0, 0.54, 0.96), heading(21), { name: "player_name" }),
      icon(part(0.74, 0.2, 0.041, 0.6), "textures_ui:icons/ico_rating", {
        name: "ico_rating_top100",
        hidden: true,
      }),
      icon(part(0.74, 0.14, 0.049, 0.72), "textures_ui:icons/ico_rating", {
        name: "ico_rating_player",
        hidden: true,
      }),
      label(part(0.795, 0, 0.15, 0.96), number(21), { name: "rating" }),
      icon(part(0.95, 0.34, 0.03, 0.32), "textures_ui:leaderboard/chevron", {
        name: "arrow_top100",
        hidden: true,
      }),
      // A rival's row leads nowhere: swords stand in the arrow's place.
      icon(part(0.945, 0.26, 0.036, 0.48), "textures_ui:ico_power_pvp", {
        name: "arrow_toparound",
        hidden: true,
      }),
    ],
  },

  "leaderboard/player_position": {
    __class: "engine.ui.ImageButton",
    ...on(0.93, 0.8969, 80, 122, [0.5, 1]),
    children: [
      frame(at(0, 0, 80, 80), "textures_ui:frames/fr_panel_plain"),
      icon(at(9, 9, 62, 62), "textures:ui/leaderboard/ico_avatar_empty", { name: "avatar" }),
      frame(at(4, 64, 72, 32), "textures_ui:frames/fr_name_plate"),
      line(at(8, 64, 64, 30), heading(18, WHITE), { name: "position", align: "centre" }),
      icon(at(22, 96, 36, 26), "textures_ui:marks/pointer_down", { name: "pointer" }),
    ],
  },
};

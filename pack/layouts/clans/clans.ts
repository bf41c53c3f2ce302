// Clans: finding one, founding one, and who is in it.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Length } from "#engine/units";
import { answer, answers } from "../kit/dialogs";
import { emptyNotice } from "../kit/empty_notice";
import type { Layouts } from "../kit/layouts";
import { at, item, on, type Place, part, pin, strip, whole } from "../kit/placing";
import { body, cutLine, DIM, GOLD, heading, line, number, paragraph } from "../kit/texts";
import { button, darkening, frame, group, icon, ribbon, signButton } from "../kit/widgets";

/** All lists of the social screens are this wide: 818 points on the narrowest screen. */
const LIST = "0.799vw";

/** A row that is a button as a whole. */
const entry = (
  height: number,
  children: readonly WidgetNode[],
  width: Length = LIST,
): WidgetNode => ({
  __class: "engine.ui.ImageButton",
  ...item(width, height),
  children: [frame(whole, "textures_ui:frames/fr_row"), ...children],
});

/** A sign with its number, in shares of the row's width. */
const figure = (x: number, share: number, sign: AssetId, name: string, height: number) => [
  icon(on(x, 0.5, 36, 36, [0, 0.5]), sign),
  line(strip(x + 0.052, share - 0.052, (share - 0.052) * 818, (height - 40) / 2, 38), number(22), {
    name,
  }),
];

/** A player's face and his level on its chip, at the left end of a row. */
const player: WidgetNode[] = [
  icon(at(8, 6, 54, 52), "textures:ui/leaderboard/ico_avatar_empty", { name: "avatar" }),
  icon(at(66, 11, 42, 42), "textures_ui:marks/level_chip"),
  line(at(69, 13, 36, 38), heading(19), { name: "level_lbl", align: "centre" }),
];

/** The page's text box lies over its "input". */
const input = (place: Place) =>
  frame(place, "textures_ui:frames/fr_input", {
    children: [group(part(0.015, 0.1, 0.97, 0.8), [], { name: "input" })],
  });

/** What the lists stand on; it ends above the buttons. */
const panel = (height: number) =>
  frame(on(0.5, 0.9, "0.842vw", height, [0.5, 1]), "textures_ui:frames/fr_panel_plain");

/**
 * Both panels end at 0.9 of the height, so the one under the tabs, 62 points lower, gives up that
 * room at its top. Columns are shares of the row: members from 0.6 to 0.77, rating from 0.79 to
 * 0.99. The height passed to figure() must equal the row's own, since it centres the number: 72
 * gives a top of 16, 66 gives 13. An invited player's row takes 0.52 and its buttons 0.272,
 * together 0.792 of the 0.799 line. Clan emblems have no picture here.
 */
export const layouts: Layouts = {
  "clans/panel": panel(620),
  "clans/panel_under_tabs": panel(558),

  "clans/tab": group(item("0.825vw", 526), [
    emptyNotice(600, { name: "nobody_here", text: "leaderboard_empty_rating", hidden: true }),
  ]),

  "clans/clans_list_entry": entry(72, [
    icon(at(8, 6, 60, 60), undefined, { name: "emblem" }),
    cutLine(at(78, 14, 345, 42), heading(23), { name: "name" }),
    icon(on(0.545, 0.5, 40, 40), "textures_ui:icons/ico_submitted", {
      name: "submitted",
      hidden: true,
    }),
    ...figure(0.6, 0.17, "textures_ui:icons/ico_members", "members", 72),
    ...figure(0.79, 0.2, "textures_ui:icons/ico_rating", "rating", 72),
  ]),

  "clans/members_list_entry": entry(66, [
    ...player,
    cutLine(at(118, 12, 305, 40), heading(22), { name: "name" }),
    icon(on(0.55, 0.48, 38, 38), "textures_ui:icons/ico_admin", {
      name: "ico_admin",
      hidden: true,
    }),
    icon(on(0.6, 0.49, 16, 16), "textures_ui:marks/dot_off", { name: "ico_online" }),
    line(strip(0.618, 0.16, 130, 14, 36), body(18, DIM), { name: "last_seen_lbl" }),
    ...figure(0.79, 0.2, "textures_ui:icons/ico_rating", "rating", 66),
  ]),

  // The two buttons stand at the other end of the same line.
  "clans/invited_list_entry": entry(
    66,
    [
      ...player,
      cutLine(at(118, 12, 270, 40), heading(21), { name: "name" }),
      icon(pin("right", 34, 34, -88), "textures_ui:icons/ico_rating"),
      line(pin("right", 72, 38, -10, -1), number(21), { name: "rating" }),
    ],
    "0.52vw",
  ),

  "clans/accept_deny_btns_block": group(on(1, 0.5, "0.272vw", 58, [1, 0.5]), [
    button("positiveButton", "btn_accept", "clans_btn_accept", strip(0, 0.49, 136, 0, 58), {
      fontSize: 18,
    }),
    button("neutralButton", "btn_deny", "clans_btn_deny", strip(0.51, 0.49, 136, 0, 58), {
      fontSize: 18,
    }),
  ]),

  "clans/clan_info_header": group(
    on(0.5, 0, LIST, 104, [0.5, 0]),
    [
      frame(whole, "textures_ui:frames/fr_inset"),
      icon(at(10, 9, 86, 86), undefined, { name: "emblem" }),
      paragraph(strip(0.132, 0.415, 338, 4, 94), heading(26, GOLD), { name: "name" }),
      ...figure(0.555, 0.15, "textures_ui:icons/ico_members", "members", 104),
      ...figure(0.72, 0.18, "textures_ui:icons/ico_rating", "rating", 104),
      signButton("leave", "btn_leave", on(1, 0.5, 60, 60, [1.3, 0.5])),
    ],
    { name: "clan_info_header" },
  ),

  "clans/search_line": group(item(LIST, 56), [
    input(strip(0, 0.81, 662, 0, 56)),
    button("positiveButton", "btn_search", "clans_search_btn", strip(0.82, 0.18, 147, 0, 56), {
      fontSize: 18,
    }),
  ]),

  "clans/create_clan_modal": group(on(0.5, 0.5, 573, 290), [
    darkening,
    frame(strip(0, 1, 573, 22, 268), "textures_ui:frames/fr_panel"),
    ribbon(380, { text: "clans_create" }),
    icon(on(0.18, 124 / 290, 104, 104), "textures_ui:ico_clan_avatar"),
    input(strip(0.327, 0.612, 350, 96, 58)),
    answers([
      answer("neutralButton", "btn_cancel", "clans_create_cancel"),
      answer("positiveButton", "btn_ok", "clans_create_ok"),
    ]),
  ]),
};

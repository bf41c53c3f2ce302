// Clans: finding one, founding one, and who is in it.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Length } from "#engine/units";
import type { Layouts } from "../kit/layouts";
import { at, item, on, strip, whole } from "../kit/placing";
import { body, DIM, GOLD, heading, line, number } from "../kit/texts";
import { button, darkening, frame, group, icon, ribbon, row, signButton } from "../kit/widgets";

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

/** Level on its chip at the left end of a row. */
const level = (x: number): WidgetNode[] => [
  icon(on(0, 0.5, 46, 46, [-x / 46, 0.5]), "textures_ui:marks/level_chip"),
  line(on(0, 0.5, 40, 38, [-(x + 3) / 40, 0.52]), heading(20), {
    name: "level_lbl",
    align: "centre",
  }),
];

export const layouts: Layouts = {
  "clans/clans_list_entry": entry(72, [
    icon(at(10, 9, 54, 54), "textures_ui:ico_clan_avatar"),
    line(strip(0.095, 0.43, 350, 14, 42), heading(23), { name: "name" }),
    icon(on(0.545, 0.5, 40, 40), "textures_ui:icons/ico_submitted", {
      name: "submitted",
      hidden: true,
    }),
    ...figure(0.6, 0.17, "textures_ui:icons/ico_members", "members", 72),
    ...figure(0.79, 0.2, "textures_ui:icons/ico_rating", "rating", 72),
  ]),

  "clans/members_list_entry": entry(66, [
    icon(at(14, 25, 16, 16), "textures_ui:marks/dot_off", { name: "ico_online" }),
    ...level(40),
    line(strip(0.125, 0.36, 290, 12, 40), heading(22), { name: "name" }),
    icon(on(0.52, 0.48, 38, 38), "textures_ui:icons/ico_admin", {
      name: "ico_admin",
      hidden: true,
    }),
    line(strip(0.57, 0.19, 155, 14, 36), body(18, DIM), { name: "last_seen_lbl" }),
    ...figure(0.79, 0.2, "textures_ui:icons/ico_rating", "rating", 66),
  ]),

  // The two buttons stand at the other end of the same line.
  "clans/invited_list_entry": entry(
    66,
    [
      ...level(12),
      line(strip(0.15, 0.46, 220, 12, 40), heading(21), { name: "name" }),
      icon(on(0.64, 0.5, 34, 34, [0, 0.5]), "textures_ui:icons/ico_rating"),
      line(strip(0.73, 0.25, 120, 13, 38), number(21), { name: "rating" }),
    ],
    "0.48vw",
  ),

  "clans/accept_deny_btns_block": row({ ...item(306, 58), hsize_policy: 1 }, 10, [
    button("positiveButton", "btn_accept", "clans_btn_accept", item(148, 58), { fontSize: 18 }),
    button("neutralButton", "btn_deny", "clans_btn_deny", item(148, 58), { fontSize: 18 }),
  ]),

  "clans/clan_info_header": group(
    item(LIST, 104),
    [
      frame(whole, "textures_ui:frames/fr_panel_plain"),
      icon(at(18, 14, 76, 76), "textures_ui:ico_clan_avatar"),
      line(strip(0.135, 0.4, 320, 30, 46), heading(28, GOLD), { name: "name" }),
      ...figure(0.555, 0.15, "textures_ui:icons/ico_members", "members", 104),
      ...figure(0.72, 0.18, "textures_ui:icons/ico_rating", "rating", 104),
      signButton("leave", "btn_leave", on(1, 0.5, 60, 60, [1.3, 0.5])),
    ],
    { name: "clan_info_header" },
  ),

  // The text box of the page lies over the frame, at a fixed part of the screen.
  "clans/search_line": group(item(LIST, 50), [
    frame(strip(0.049, 0.798, 652, -11, 50), "textures_ui:frames/fr_input"),
    button("positiveButton", "btn_search", "clans_search_btn", strip(0.858, 0.142, 116, -12, 52), {
      fontSize: 18,
    }),
  ]),

  "clans/create_clan_modal": group(on(0.5, 0.5, "0.56vw", 320), [
    darkening,
    frame(strip(0, 1, 573, 22, 298), "textures_ui:frames/fr_panel"),
    ribbon(380, { text: "clans_create" }),
    icon(on(0.18, 124 / 320, 104, 104), "textures_ui:ico_clan_avatar"),
    frame(strip(0.327, 0.612, 350, 70, 58), "textures_ui:frames/fr_input"),
    button("neutralButton", "btn_cancel", "clans_create_cancel", strip(0.06, 0.42, 240, 218, 66), {
      fontSize: 22,
    }),
    button("positiveButton", "btn_ok", "clans_create_ok", strip(0.52, 0.42, 240, 218, 66), {
      fontSize: 22,
    }),
  ]),
};

// What frames the screens between fights: the player's panel above, the buttons of the map below.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, item, on, part, pin, whole } from "../kit/placing";
import { cutLine, heading, label, line, number } from "../kit/texts";
import { badge, bar, frame, group, icon, picture, pictureButton, signButton } from "../kit/widgets";

/** Some screens have their tabs right below it. */
const PANEL_HEIGHT = 56;

/** A number with its sign over the left end of a dark field. */
function currency(name: string, sign: AssetId, right: number, width: number): WidgetNode {
  return group(pin("top right", width, 36, right, 8), [
    frame(whole, "textures_ui:frames/fr_inset"),
    icon(at(-12, -3, 42, 42), sign),
    // The number swells while it changes, so it has room on both sides.
    line(at(34, 0, width - 44, 34), number(20), { name, align: "centre" }),
  ]);
}

const ENERGY_WIDTH = 172;

/** Level of an energy with the time to its next point below. */
const energy = (kind: "pve" | "pvp", colour: "blue" | "red", sign: AssetId): WidgetNode[] => [
  bar(at(14, 2, ENERGY_WIDTH - 14, 28), colour, { name: `${kind}_energy_bar` }),
  line(at(34, 0, ENERGY_WIDTH - 44, 29), heading(18), { name: `${kind}_energy`, align: "centre" }),
  icon(at(-8, 0, 42, 42), sign),
  line(at(34, 29, ENERGY_WIDTH - 44, 19), heading(13), { name: `${kind}_timer`, align: "centre" }),
];

const PVP_PLACE = pin("top right", ENERGY_WIDTH, 50, -14, 4);

/** Share of a plate's width that stays free at each side. */
const RIM = 0.025;

/** Pictures and captions come from the program; locked ones explain themselves above the middle. */
function destination(name: string, index: number, count: number, hasNews = false): WidgetNode {
  return group(
    part(RIM + (index * (1 - 2 * RIM)) / count, 0, (1 - 2 * RIM) / count, 1),
    [
      {
        __class: "engine.ui.ImageButton",
        name: "icon",
        ...part(0, 0.08, 1, 0.62),
        style: "fit",
      },
      // Wider than its place: a long caption reaches towards its shorter neighbours.
      label(part(-0.1, 0.66, 1.2, 0.24), heading(16), { name: "name_lbl", align: "centre" }),
      ...(hasNews ? [badge(on(0.78, 0.22, 30, 30), "notif_bg", "notif_lbl")] : []),
    ],
    { name: `btn_${name}` },
  );
}

const plate = frame(whole, "textures_ui:frames/fr_panel_plain");

export const layouts: Layouts = {
  "menu/player_panel/player_panel": group(
    item("1vw", PANEL_HEIGHT),
    [
      picture(whole, "textures_ui:frames/fr_top_band"),
      {
        __class: "engine.ui.Button",
        name: "player_info",
        ...at(8, 2, 286, 52),
        children: [
          frame(at(0, 0, 58, 52), "textures_ui:frames/fr_panel_plain"),
          icon(at(7, 6, 44, 40), "textures:ui/leaderboard/ico_avatar_empty", {
            name: "player_avatar",
          }),
          cutLine(at(106, 0, 180, 28), heading(18), { name: "player_name" }),
          bar(at(98, 30, 180, 17), "yellow", { name: "acc_lvl_progress" }),
          icon(at(62, 5, 42, 42), "textures_ui:marks/level_chip"),
          line(at(64, 8, 38, 34), heading(18), { name: "player_level", align: "centre" }),
        ],
      },
      currency("soft_currency", "textures_ui:ico_soft", -540, 146),
      currency("hard_currency", "textures_ui:ico_hard", -396, 122),
      group(
        pin("top right", ENERGY_WIDTH, 50, -204, 4),
        energy("pve", "blue", "textures_ui:icons/ico_energy"),
      ),
      group(PVP_PLACE, energy("pvp", "red", "textures_ui:ico_power_pvp"), { name: "pvp_block" }),
      pictureButton(
        "pvp_block_locked",
        PVP_PLACE,
        undefined,
        [
          frame(at(14, 4, ENERGY_WIDTH - 14, 36), "textures_ui:frames/fr_inset"),
          icon(at(-8, 1, 42, 42), "textures_ui:ico_power_pvp"),
          icon(at(76, 4, 34, 34), "textures_ui:icons/ico_padlock"),
        ],
        { hidden: true },
      ),
    ],
    { name: "player_panel" },
  ),

  // The lower right corner stays free: there an arrow shows the way to a gate.
  "menu/navigation/navigation_panel": group(item("0.98vw", 104), [
    group(part(0, 0, 0.425, 1), [
      plate,
      destination("arcs", 0, 4),
      destination("items", 1, 4, true),
      destination("heroes", 2, 4, true),
      destination("shop", 3, 4),
    ]),
    group(
      part(0.431, 0, 0.319, 1),
      [
        plate,
        destination("arena", 0, 3),
        destination("leaderboard", 1, 3),
        destination("clans", 2, 3, true),
      ],
      { name: "right_block" },
    ),
    group(part(0.756, 0, 0.134, 1), [
      plate,
      signButton("settings", "btn_settings", on(0.28, 0.5, 54, 54)),
      signButton("blank", "btn_fullscreen", on(0.72, 0.5, 54, 54), {
        children: [
          icon(at(9, 7, 36, 36), "textures_ui:icons/ico_full_scr", { name: "img_fullscreen" }),
        ],
      }),
    ]),
  ]),
};

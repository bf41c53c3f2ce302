// What frames the screens between fights: the player's panel above, the buttons of the map below.
import type { AssetId, WidgetNode } from "../../src/engine/reflect/layout_file";
import type { Layouts } from "./layouts";
import { at, on, part, pin, whole } from "./placing";
import { heading, line, number } from "./texts";
import { badge, bar, frame, group, icon, picture, pictureButton, signButton } from "./widgets";

/**
 * The contents are placed by hand and must fit into this height: player_info ends at 4 + 74 = 78,
 * the energies at 10 + 66 = 76 and the currencies at 12 + 42 = 54.
 */
const PANEL_HEIGHT = 84;

/** A number with its sign over the left end of a dark field. */
function currency(name: string, sign: AssetId, right: number, width: number): WidgetNode {
  // A negative right moves the field leftwards from the panel's right edge. Neighbours do not
  // adjust to each other: hard_currency covers 396 to 518 from that edge and soft_currency starts
  // at 540, which leaves 22, and the sign sticks out into 12 of it. A wider field needs the ones
  // beside it moved.
  return group(pin("top right", width, 42, right, 12), [
    frame(whole, "textures_ui:frames/fr_inset"),
    icon(at(-12, -2, 44, 44), sign),
    // The number swells while it changes, so it has room on both sides.
    line(at(34, 1, width - 44, 38), number(21), { name, align: "centre" }),
  ]);
}

/**
 * Bar and texts follow this width: the bar runs from 14 to 172, the texts from 34 to 162. The
 * blocks' offsets of -14 and -204 do not follow it; 204 - 14 - 172 = 18 is the gap between the two
 * energies.
 */
const ENERGY_WIDTH = 172;

/** Level of an energy with the time to its next point below. */
const energy = (kind: "pve" | "pvp", colour: "blue" | "red", sign: AssetId): WidgetNode[] => [
  bar(at(14, 6, ENERGY_WIDTH - 14, 34), colour, { name: `${kind}_energy_bar` }),
  line(at(34, 5, ENERGY_WIDTH - 44, 34), heading(20), { name: `${kind}_energy`, align: "centre" }),
  icon(at(-8, 0, 46, 46), sign),
  line(at(34, 42, ENERGY_WIDTH - 44, 22), heading(15), { name: `${kind}_timer`, align: "centre" }),
];

/**
 * Used for pvp_block and pvp_block_locked alike, so whichever is shown stands in the same spot.
 * The locked one starts hidden.
 */
const PVP_PLACE = pin("top right", ENERGY_WIDTH, 66, -14, 10);

/** Pictures and captions come from the program; locked ones explain themselves above the middle. */
function destination(name: string, index: number, count: number, hasNews = false): WidgetNode {
  // index counts from 0 and has to stay below count, or the button leaves its block: index 2 of 4
  // starts at 0.5 and is 0.25 wide. The inner names icon and name_lbl repeat in each button, so
  // they are told apart by the btn_ name around them. Without hasNews no badge is built, so there
  // is no notif_bg or notif_lbl to look up.
  return group(
    part(index / count, 0, 1 / count, 1),
    [
      {
        __class: "engine.ui.ImageButton",
        name: "icon",
        ...part(0, 0, 1, 0.8),
        style: "fit",
      },
      {
        __class: "engine.ui.Label",
        name: "name_lbl",
        ...part(0, 0.68, 1, 0.3),
        text_style: heading(17),
        h_align: 1,
        v_align: 1,
      },
      ...(hasNews ? [badge(on(0.76, 0.1, 32, 32), "notif_bg", "notif_lbl")] : []),
    ],
    { name: `btn_${name}` },
  );
}

/**
 * One node placed in three groups, so a change here shows in all of them. It leaves the upper
 * fifth free, into which the destinations' icons rise.
 */
const plate = frame(part(0, 0.2, 1, 0.8), "textures_ui:frames/fr_panel_plain");

/**
 * The plates' widths give the destinations equal room: 0.425 / 4 and 0.319 / 3 are both about
 * 0.106 of the panel. The plates are 0.006 apart and the last ends at 0.756 + 0.134 = 0.89. The
 * two sign buttons stand at a height of 0.6, the middle of a plate that reaches from 0.2 to 1.
 */
export const layouts: Layouts = {
  "menu/player_panel/player_panel": group(
    { size: { width: "1vw", height: PANEL_HEIGHT }, hsize_policy: 3, vsize_policy: 3 },
    [
      picture(whole, "textures_ui:frames/fr_top_band"),
      {
        __class: "engine.ui.Button",
        name: "player_info",
        ...at(10, 4, 284, 74),
        children: [
          frame(at(0, 0, 78, 74), "textures_ui:frames/fr_panel_plain"),
          icon(at(8, 8, 62, 58), "textures:ui/leaderboard/ico_avatar_empty", {
            name: "player_avatar",
          }),
          line(at(88, 2, 196, 32), heading(20), { name: "player_name" }),
          bar(at(106, 42, 172, 20), "yellow", { name: "acc_lvl_progress" }),
          icon(at(84, 31, 42, 42), "textures_ui:marks/level_chip"),
          line(at(86, 34, 38, 34), heading(18), { name: "player_level", align: "centre" }),
        ],
      },
      currency("soft_currency", "textures_ui:ico_soft", -540, 146),
      currency("hard_currency", "textures_ui:ico_hard", -396, 122),
      group(
        pin("top right", ENERGY_WIDTH, 66, -204, 10),
        energy("pve", "blue", "textures_ui:icons/ico_energy"),
      ),
      group(PVP_PLACE, energy("pvp", "red", "textures_ui:ico_power_pvp"), { name: "pvp_block" }),
      pictureButton(
        "pvp_block_locked",
        PVP_PLACE,
        undefined,
        [
          frame(at(14, 4, ENERGY_WIDTH - 14, 38), "textures_ui:frames/fr_inset"),
          icon(at(-8, 0, 46, 46), "textures_ui:ico_power_pvp"),
          icon(at(72, 5, 36, 36), "textures_ui:icons/ico_padlock"),
        ],
        { hidden: true },
      ),
    ],
    { name: "player_panel" },
  ),

  // The lower right corner stays free: there an arrow shows the way to a gate.
  "menu/navigation/navigation_panel": group(
    { size: { width: "0.98vw", height: 104 }, hsize_policy: 3, vsize_policy: 3 },
    [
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
        signButton("settings", "btn_settings", on(0.27, 0.6, 54, 54)),
        signButton("blank", "btn_fullscreen", on(0.73, 0.6, 54, 54), {
          children: [
            icon(at(9, 7, 36, 36), "textures_ui:icons/ico_full_scr", { name: "img_fullscreen" }),
          ],
        }),
      ]),
    ],
  ),
};

// The figures of a hero beside the equipment, and the short card of an item.
import type { Layouts } from "../kit/layouts";
import { at, item, on, part, pin, strip, whole } from "../kit/placing";
import { body, DIM, GOLD, heading, inRow, label, line, number, raw, wrapped } from "../kit/texts";
import {
  backed,
  bar,
  button,
  column,
  frame,
  group,
  icon,
  picture,
  row,
  signButton,
} from "../kit/widgets";

export const layouts: Layouts = {
  "team/inventory/name_exp_block": group(part(0, 0, 1, 0.0915), [
    icon(on(0.03, 0.5, 54, 54, [0, 0.5]), "textures_ui:marks/rank_chip"),
    line(on(0.03, 0.5, 48, 42, [-0.06, 0.52]), heading(23), { name: "lvl_lbl", align: "centre" }),
    line(strip(0.15, 0.5, 270, 12, 44), heading(27), { name: "name_lbl" }),
    bar(strip(0.66, 0.32, 172, 20, 28), "blue", { name: "exp_progress_bar" }),
  ]),

  "team/inventory/power_block": group(item(380, 44), [
    backed(part(0, 0.11, 0.9, 0.77), "textures_ui:frames/fr_inset", { name: "background" }),
    icon(on(0.0261, 0.5, 30, 30, [0, 0.5]), "textures_ui:icons/ico_power", { name: "icon" }),
    label(on(0.14, 0.5, 120, 36, [0, 0.5]), number(23), { name: "label" }),
    {
      __class: "engine.ui.Button",
      name: "btn",
      size: { width: 60, height: 44 },
      sizeFromParent: { width: 0, height: 1 },
      anchor: { parent: { x: 1, y: 0.5 }, self: { x: 1, y: 0.5 } },
      hsize_policy: 3,
      vsize_policy: 5,
      children: [
        icon(on(0.5, 0.5, 30, 30), "textures:ui/player_panel/icons/ico_info", { name: "btn_icon" }),
      ],
    },
  ]),

  "team/inventory/mainStatBlock": group(item(126, 66), [
    row(
      { ...on(0.5, 0, 90, 32, [0.5, -0.1]), hsize_policy: 1 },
      2,
      [
        {
          ...icon({ ...item(20, 20), hsize_policy: 1 }, "textures_ui:icons/ico_health"),
          name: "icon",
          translate: { x: 0, y: 6 },
        },
        inRow(number(20), { name: "value", text: raw("10") }),
      ],
      { name: "icon_value" },
    ),
    line(strip(0, 1, 94, 36, 24), body(14), { name: "name", align: "centre" }),
  ]),

  "team/inventory/description_block": column(
    { size: { width: "0.443vw", height: 160 }, hsize_policy: 3, vsize_policy: 1 },
    12,
    [
      group({ size: { width: 450, height: 84 }, hsize_policy: 4, vsize_policy: 3 }, [
        icon(at(0, 0, 84, 84), undefined, { name: "icon" }),
        picture(at(-2, -2, 88, 88), "textures_ui:fr_ability"),
        line(strip(0.2, 0.79, 360, 6, 40), heading(25, GOLD), { name: "name" }),
        line(strip(0.2, 0.79, 360, 46, 30), body(18, DIM), { name: "type" }),
      ]),
      wrapped(body(20), 1, { name: "description" }),
    ],
  ),

  // The program sets the height of both backgrounds: one row of stats for each 25 points.
  "items/shortInfoPopup": group(item(310, 260), [
    group(at(0, 0, 310, 260), [frame(whole, "textures_ui:frames/fr_panel")], {
      name: "bottom_block",
    }),
    picture(at(0, 0, 310, 260), "textures:ui/inventory/item_compare/item_bg_glow_bottom", {
      name: "bottom_bg",
    }),
    group(
      at(0, 0, 310, 84),
      [
        line(at(22, 12, 226, 34), heading(20, GOLD), { name: "header" }),
        line(at(22, 46, 100, 28), body(16, DIM), { name: "level" }),
        line(at(126, 46, 122, 28), heading(16), { name: "rarity", align: "right" }),
      ],
      { name: "top_block" },
    ),
    signButton("close", "btn_close", at(260, -6, 54, 54)),
    button("positiveButton", "btn_ok", undefined, pin("bottom", 230, 56, 0, -8)),
  ]),
};

// The description of a hero's ability, and the short card of an item.
import type { Layouts } from "../kit/layouts";
import { at, item, pin, strip, whole } from "../kit/placing";
import { body, DIM, GOLD, heading, line, wrapped } from "../kit/texts";
import { button, column, frame, group, icon, picture, signButton } from "../kit/widgets";

export const layouts: Layouts = {
  "team/inventory/description_block": column(
    { size: { width: "0.443vw", height: 160 }, hsize_policy: 3, vsize_policy: 1 },
    12,
    [
      group(item(390, 84), [
        icon(at(0, 0, 84, 84), undefined, { name: "icon" }),
        picture(at(-2, -2, 88, 88), "textures_ui:fr_ability"),
        line(at(100, 6, 290, 40), heading(25, GOLD), { name: "name" }),
        line(at(100, 46, 290, 30), body(18, DIM), { name: "type" }),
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

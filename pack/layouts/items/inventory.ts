// The description of a hero's ability.
import type { Layouts } from "../kit/layouts";
import { at, item } from "../kit/placing";
import { body, DIM, GOLD, heading, line, wrapped } from "../kit/texts";
import { column, group, icon, picture } from "../kit/widgets";

/**
 * The frame is 88 wide around an icon of 84 and starts at -2, so it juts out by 2 on each side; it
 * has to come after the icon to cover its edge. Name and type start 16 beside the icon.
 */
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
};

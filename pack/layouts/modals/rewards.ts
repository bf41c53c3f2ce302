// What the player has won: an opened container, and the card of one piece of loot.

import { answer, answers, beams, inset } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, neededAt, on, part, pin, whole } from "../kit/placing";
import { body, GAIN, heading, line, number, paragraph } from "../kit/texts";
import { column, frame, group, icon, picture, ribbon, row } from "../kit/widgets";

/**
 * Only the anchor is kept; the size of 1 x 1 serves to call pin and is thrown away. The loot icon
 * spreads part(0, 0, 1, 1) and then sets this anchor, so it still fills its parent but is held by
 * the centre. The anchor has to come after the spread, because the later property wins.
 */
const CENTRED = pin("centre", 1, 1).anchor;

/**
 * The container's picture and the panel share the width of the screen: 0.33 + 0.65 = 0.98, with no
 * gap between them. The loot block runs from 50 to 494 in a panel 600 high, which leaves 106 for
 * the button. On the loot card the stats column starts at 0.4 x 620 = 248, the left edge of
 * lvl_lbl, and a loot_stat is 324 wide like that label, so both end at 572, inside the inset's
 * edge at 588. The stats column starts empty, and slot and icon have no picture yet.
 */
export const layouts: Layouts = {
  // The program fits the panel to the rewards. A single one's card lies on it, in place of tiles and button.
  "shop/opened_container": group(fullScreen, [
    picture(whole, "textures:ui/frames/frame_darkening_90", { name: "darkening" }),
    row(neededAt(0.5, 0.52), 0, [
      group({ ...item("0.33vw", 1), vsize_policy: 4 }, [
        beams(on(0.5, 0.5, "0.5vw", "0.5vw")),
        icon(on(0.5, 0.5, "0.34vw", "0.34vw"), "textures_ui:contLarge_open", { name: "icon" }),
      ]),
      group(
        item("0.65vw", 600),
        [
          frame(whole, "textures_ui:frames/fr_panel"),
          group(pin("top", 400, 56, 0, -22), [
            ribbon(400, { name: "title", text: "container_opened" }),
          ]),
          group({ ...item("0.6vw", 444), origin: { x: 26, y: 50 } }, [inset(whole)], {
            name: "loot_block",
          }),
          answers([answer("positiveButton", "btn_ok", "btn_ok")]),
        ],
        { name: "panel" },
      ),
    ]),
  ]),

  "campaign/mission_result/loot_description_modal": group(fullScreen, [
    picture(whole, "textures:ui/frames/frame_darkening_75", { name: "darkening" }),
    picture(pin("centre", 620, 470), undefined, {
      name: "background",
      children: [
        group(
          whole,
          [
            frame(at(0, 22, 620, 448), "textures_ui:frames/fr_panel"),
            frame(pin("top", 560, 56), "textures_ui:frames/fr_ribbon"),
          ],
          { name: "plate" },
        ),
        line(at(64, 1, 492, 42), heading(26), { name: "name_lbl", align: "centre" }),
        frame(at(32, 68, 556, 224), "textures_ui:frames/fr_inset_light"),
        line(at(248, 74, 324, 32), number(21), { name: "lvl_lbl", align: "centre", hidden: true }),
        group(
          on(0.226, 0.383, 190, 190),
          [
            beams(pin("centre", 260, 236)),
            icon(whole, undefined, { name: "slot" }),
            icon({ ...part(0, 0, 1, 1), anchor: CENTRED }, undefined, { name: "icon" }),
          ],
          { name: "picture" },
        ),
        column(neededAt(0.4, 0.41, [0, 0.5]), 4, [], { name: "stats" }),
        paragraph(at(32, 294, 556, 84), body(20), { name: "description_lbl", align: "centre" }),
        answers([answer("positiveButton", "btn_ok", "btn_ok")]),
      ],
    }),
  ]),

  "campaign/mission_result/loot_stat": group(item(324, 40), [
    frame(whole, "textures_ui:frames/fr_inset"),
    line(at(14, 2, 214, 34), body(18), { name: "stat_name" }),
    line(at(232, 2, 78, 34), number(20, GAIN), { name: "stat_value", align: "right" }),
  ]),
};

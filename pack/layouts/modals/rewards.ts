// What the player has won: an opened container, and the card of one piece of loot.
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, neededAt, on, part, pin, whole } from "../kit/placing";
import { body, GAIN, heading, line, number, paragraph } from "../kit/texts";
import { button, column, frame, group, icon, picture, ribbon } from "../kit/widgets";

const CENTRED = pin("centre", 1, 1).anchor;

export const layouts: Layouts = {
  // With a single reward its card lies on the panel, in place of tiles and button.
  "shop/opened_container": group(fullScreen, [
    picture(whole, "textures:ui/frames/frame_darkening_90", { name: "darkening" }),
    icon(on(0.18, 0.52, "0.42vw", "0.42vw"), "textures_ui:hl_modal_service"),
    icon(on(0.18, 0.52, "0.3vw", "0.3vw"), "textures_ui:contLarge", { name: "icon" }),
    group(
      on(0.67, 0.52, "0.63vw", 584),
      [
        frame(whole, "textures_ui:frames/fr_panel"),
        group(pin("top", 480, 56, 0, -22), [
          ribbon(480, { name: "title", text: "container_opened" }),
        ]),
        group(on(0.5, 0, "0.59vw", 424, [0.5, -0.11]), [], { name: "loot_block" }),
        button("positiveButton", "btn_ok", "btn_ok", pin("bottom", 240, 62, 0, -32)),
      ],
      { name: "panel" },
    ),
  ]),

  "campaign/mission_result/loot_description_modal": group(fullScreen, [
    picture(whole, "textures:ui/frames/frame_darkening_75", { name: "darkening" }),
    picture(pin("centre", 640, 490), "textures_ui:frames/panel_loot", {
      name: "background",
      children: [
        line(at(40, 24, 560, 46), heading(28), { name: "name_lbl", align: "centre" }),
        line(at(40, 68, 560, 30), number(19), { name: "lvl_lbl", align: "centre", hidden: true }),
        group(
          on(0.235, 0.41, 200, 200),
          [
            icon(whole, undefined, { name: "slot" }),
            icon({ ...part(0, 0, 1, 1), anchor: CENTRED }, undefined, { name: "icon" }),
          ],
          { name: "picture" },
        ),
        column(neededAt(0.43, 0.41, [0, 0.5]), 4, [], { name: "stats" }),
        paragraph(at(40, 310, 560, 84), body(19), { name: "description_lbl", align: "centre" }),
        button("positiveButton", "btn_ok", "btn_ok", pin("bottom", 240, 62, 0, -26)),
      ],
    }),
  ]),

  "campaign/mission_result/loot_stat": group(item(324, 40), [
    frame(whole, "textures_ui:frames/fr_inset"),
    line(at(14, 2, 214, 34), body(18), { name: "stat_name" }),
    line(at(232, 2, 78, 34), number(20, GAIN), { name: "stat_value", align: "right" }),
  ]),
};

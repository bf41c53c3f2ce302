// What the player can do next in an act, as a list.
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, pin, whole } from "../kit/placing";
import { body, GOLD, heading, line, number } from "../kit/texts";
import { column, frame, group, icon, pictureButton, ribbon, signButton } from "../kit/widgets";

/**
 * The panel is 48 points wider than this, which leaves 24 at either side of the list. Rows take
 * the same width, but the places inside a row are fixed numbers reckoned for 760 and do not follow
 * a change.
 */
const WIDTH = 760;
/**
 * The signs in a row are centred by hand for this height: 18 + 48 + 18, 22 + 40 + 22 and 20 + 44 +
 * 20 all make 84. Another height needs new tops for them, while the title and the note follow by
 * themselves.
 */
const ROW_HEIGHT = 84;
/** From the screen's middle to the side of the panel. */
const EDGE = WIDTH / 2 + 24;

/**
 * Counted from zero for the position and from one for the name: 0, 1 and 2 give left edges at 0,
 * 44 and 88 and the names star_1 to star_3. The last star ends at 128, within the group's 132.
 */
const STARS = [0, 1, 2] as const;

/**
 * The arrows are centred 380 + 24 = 404 points from the middle, on the very edge of the 808 wide
 * panel. In a row the stars end at 637 and the price begins at 650, so these two can show
 * together. The talk sign, 690 to 738, lies over the price, and the note, 430 to 740, runs beneath
 * all three; which of them are visible has to be chosen with that in mind.
 */
export const layouts: Layouts = {
  "campaign/mission_list": group(
    fullScreen,
    [
      group(on(0.5, 0.5, WIDTH + 48, 640), [
        frame(whole, "textures_ui:frames/fr_panel"),
        {
          __class: "engine.ui.ScrollWidget",
          name: "list",
          mode: 2,
          ...at(24, 56, WIDTH, 560),
          children: [column(at(0, 0, WIDTH, 560), 8, [], { name: "rows" })],
        },
        group(pin("top", 620, 56, 0, -24), [ribbon(620, { name: "arc_name" })]),
      ]),
      signButton("previous", "btn_previous_arc", pin("centre", 64, 64, -EDGE), { hidden: true }),
      signButton("next", "btn_next_arc", pin("centre", 64, 64, EDGE), { hidden: true }),
      group(pin("top right", 170, 44, -16, 8), [
        frame(whole, "textures_ui:frames/fr_inset"),
        icon(at(8, 6, 32, 32), "textures_ui:icons/ico_energy"),
        line(at(46, 2, 116, 38), number(22), { name: "energy", align: "centre" }),
      ]),
    ],
    { name: "root" },
  ),

  "campaign/mission_list_row": pictureButton(undefined, item(WIDTH, ROW_HEIGHT), undefined, [
    frame(whole, "textures_ui:frames/fr_row"),
    line(at(22, 0, 470, ROW_HEIGHT - 2), heading(24), { name: "title" }),
    line(at(430, 0, 310, ROW_HEIGHT - 2), body(17), { name: "note", align: "right" }),
    icon(at(690, 18, 48, 48), "textures_ui:campaign_map/map_dialogue_generic", {
      name: "talk",
      hidden: true,
    }),
    group(
      at(505, 22, 132, 40),
      STARS.map((star) =>
        icon(at(star * 44, 0, 40, 40), "textures_ui:ico_map_mission_star_off", {
          name: `star_${star + 1}`,
        }),
      ),
      { name: "stars", hidden: true },
    ),
    group(
      at(650, 20, 96, 44),
      [
        icon(at(0, 4, 36, 36), "textures_ui:icons/ico_energy"),
        line(at(40, 0, 52, 44), number(24, GOLD), { name: "cost" }),
      ],
      { name: "price", hidden: true },
    ),
  ]),
};

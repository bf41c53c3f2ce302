// Another player, or oneself as others see one.
import type { Layouts } from "../kit/layouts";
import { at, item, on, part, pin, whole } from "../kit/placing";
import { body, cutLine, GOLD, heading, line, number, paragraph } from "../kit/texts";
import { backed, button, frame, group, icon, ribbon, row, signButton } from "../kit/widgets";

/** Of what stands in the panel. */
const WIDTH = 720;
/**
 * Space beside and below the content. The panel is WIDTH + 2 * MARGIN = 792 wide, so the content
 * keeps its full 720.
 */
const MARGIN = 36;
/**
 * Upper edge of the panel, out of a height of 768. The title starts 22 higher, at 114, and is 56
 * high, so it reaches 34 points into the panel.
 */
const TOP = 136;
const INSET = "textures_ui:frames/fr_inset";
/**
 * Stands in for the avatar until the program sets one, and fills the plate of an unknown hero.
 */
const NOBODY = "textures:ui/leaderboard/ico_avatar_empty";

/**
 * The avatar is 252 square; after a gap of 20 the right column takes the other 448 of 720. Its two
 * plates and the gap add up to the same height: 156 + 16 + 80 = 252. bg_name covers exactly the
 * plate of the name and comes before the labels, so the name stays on top when it is shown.
 */
const player = group(item(WIDTH, 252), [
  frame(at(0, 0, 252, 252), "textures:ui/leaderboard/clan_avatar_bg_large", {
    children: [icon(part(0.05, 0.05, 0.9, 0.9), NOBODY, { name: "avatar" })],
  }),
  frame(at(272, 0, 448, 156), INSET),
  backed(at(272, 0, 448, 156), "textures_ui:frames/fr_input", {
    name: "bg_name",
    hidden: true,
    children: [signButton("edit", "btn_edit_name", pin("bottom right", 56, 56, -10, -10))],
  }),
  paragraph(at(288, 14, 416, 84), heading(27), { name: "lbl_name", align: "centre" }),
  cutLine(at(288, 102, 416, 38), heading(22, GOLD), {
    name: "lbl_clan",
    align: "centre",
    hidden: true,
  }),
  group(at(272, 172, 448, 80), [
    frame(whole, INSET),
    icon(at(18, 14, 52, 52), "textures_ui:icons/ico_rating"),
    line(at(82, 14, 130, 50), number(32), { name: "rating" }),
    button("premiumButton", "btn_kick", "profile_kick", pin("right", 216, 62, -10), {
      hidden: true,
    }),
  ]),
]);

/**
 * The panel is given a height of 0 and takes its real one from its children through the vertical
 * layout. Its upper margin of 56 keeps the player clear of the title's ribbon. The row of avatars
 * starts empty and is 92 high, as high as an unknown hero.
 */
export const layouts: Layouts = {
  "profile/title": group(pin("top", 400, 56, 0, TOP - 22), [
    ribbon(400, { text: "profile_info_tab" }),
  ]),

  // It grows downwards by the team, which comes later: nothing moves under the finger.
  "profile/profile_block": frame(
    { ...on(0.5, TOP / 768, WIDTH + 2 * MARGIN, 0, [0.5, 0]), vsize_policy: 1 },
    "textures_ui:frames/fr_panel",
    {
      margins: { left: MARGIN, right: MARGIN, top: 56, bottom: MARGIN },
      layout: { __class: "engine.ui.VerticalLayout", item_spacing: 16 },
      children: [
        player,
        group(
          item(WIDTH, 80),
          [
            frame(whole, INSET),
            line(at(24, 18, 236, 42), body(24), { text: "profile_id" }),
            line(at(290, 14, 400, 50), number(32), { name: "lbl_id" }),
          ],
          { name: "id_block", hidden: true },
        ),
      ],
    },
  ),

  "profile/team_block": group(item(WIDTH, 184), [
    frame(whole, INSET),
    line(at(24, 14, 236, 42), body(24), { text: "fight_team_power" }),
    icon(at(294, 13, 44, 44), "textures_ui:icons/ico_power"),
    line(at(354, 10, 140, 50), number(32), { name: "heroes_power_lbl" }),
    button("positiveButton", "btn_fight", "fight_start", at(500, 8, 206, 54), { hidden: true }),
    row({ ...on(0.5, 0.39, 600, 92, [0.5, 0]), hsize_policy: 1 }, 40, [], {
      name: "avatars_block",
    }),
  ]),

  "profile/unknown_hero": frame(item(187, 92), "textures_ui:frames/fr_inset_light", {
    children: [icon(pin("centre", 68, 68), NOBODY)],
  }),
};

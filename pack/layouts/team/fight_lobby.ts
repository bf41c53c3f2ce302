// Before an arena fight: both teams face each other.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, pin, whole } from "../kit/placing";
import { body, GOLD, heading, line, number } from "../kit/texts";
import { button, costButton, frame, group, icon, picture } from "../kit/widgets";

/**
 * The words themselves end up in widget names, in a bitmap's path, in pin() and in align, so
 * renaming a value would break all of these at once.
 */
type Side = "left" | "right";

/** The fight's place shows down to here; below lies the deck with the buttons. */
const DECK_TOP = 676;

/** The program moves the dark panels in from the sides. */
const shade = (side: Side): WidgetNode =>
  picture(
    on(side === "left" ? -0.202 : 1.202, 0.5194, "0.56vw", 566),
    `textures:ui/arena/banner_${side}`,
    { name: `${side}_black` },
  );

/** One hero of a team stands for it, in full size. */
const champion = (side: Side): WidgetNode =>
  group(
    on(side === "left" ? 0.385 : 0.615, 484 / 768, "0.22vw", 324, [0.5, 1]),
    [picture(on(0.5, 0.965, "0.17vw", 46), "textures_ui:shadow")],
    { name: `${side}_champion` },
  );

/**
 * Draws one panel for both sides. Everything inside is placed as for the left, and near() turns it
 * round for the right, so a new child has to take its x from near() as well.
 */
function owner(side: Side): WidgetNode {
  // Mirrors a box within the panel's 420: the avatar's frame at 16, 86 wide, moves to 420 - 16 -
  // 86 = 318 on the right. Width must be the box's real one, or the margins differ.
  const near = (x: number, width: number) => (side === "left" ? x : 420 - x - width);
  return group(
    pin(`top ${side}`, 420, 116, side === "left" ? 14 : -14, 14),
    [
      frame(whole, "textures_ui:frames/fr_panel_plain"),
      frame(at(near(16, 86), 15, 86, 86), "textures_ui:frames/fr_inset"),
      icon(at(near(20, 78), 19, 78, 78), "textures:ui/leaderboard/ico_avatar_empty", {
        name: `${side}_party_avatar`,
      }),
      line(at(near(114, 286), 15, 286, 42), heading(25), {
        name: `lbl_${side}_team_name`,
        align: side,
      }),
      icon(at(near(114, 34), 61, 34, 34), "textures_ui:icons/ico_rating"),
      line(at(near(154, 200), 60, 200, 36), number(22), {
        name: `lbl_${side}_team_rank`,
        align: side,
      }),
    ],
    { name: `${side}_party_info_block`, hidden: true },
  );
}

/**
 * consumables_block is 306 wide with 22 on either side of it, which makes up the 350. The panel
 * ends at about 663, just above DECK_TOP.
 */
const runes = group(on(0.5, 0.755, 350, 166), [
  frame(whole, "textures_ui:frames/fr_panel_plain"),
  line(at(22, 10, 200, 30), heading(18), { text: "mission_preview_consumables" }),
  group(at(22, 46, 306, 104), [], { name: "consumables_block" }),
]);

/** Below the heroes, whose middle the program puts at 0.164 of the width. */
function power(x: number, name: string, text: string): WidgetNode {
  // At 0.807 of 768 and 86 high, the panel ends at about 663, level with the panel of runes; a new
  // height needs a new share.
  return group(on(x, 0.807, 220, 86), [
    frame(whole, "textures_ui:frames/fr_panel_plain"),
    line(at(14, 10, 192, 28), body(17), { text, align: "centre" }),
    line(at(14, 35, 192, 40), number(28, GOLD), { name, align: "centre" }),
  ]);
}

/**
 * The side goes into the name alone: both labels start hidden at the same place.
 */
const level = (side: Side): WidgetNode =>
  line(pin("top", 60, 30), heading(18), { name: `lbl_${side}_team_lvl`, hidden: true });

/**
 * The sizes fill the team panel exactly: 220 less margins of 12 leaves 196, and three slots of 96
 * with two gaps of 8 make 304, which is 332 less margins of 14.
 */
const slot = (index: number): WidgetNode =>
  group(item(196, 96), [frame(whole, "textures_ui:frames/fr_inset")], {
    name: `slot_${index}`,
  });

/**
 * touch_swallower comes first so that all else lies over it. The place is lifted by 88 and ends at
 * 680, so the deck, which comes later and starts at 676, covers its lower edge. The bottom row is
 * counted from the right with gaps of 14: btn_fight reaches 14 + 230 = 244, btn_skip starts at 258
 * and reaches 528, notification_block starts at 542. Widening one means moving those to its left.
 */
export const layouts: Layouts = {
  "shared/fight_lobby": group(
    fullScreen,
    [
      { __class: "engine.ui.Button", name: "touch_swallower", ...whole },
      // Lifted, so that its ground comes out under the champions.
      picture(pin("top", 1366, 768, 0, DECK_TOP - 764), "textures_ui:bg_dark", { name: "place" }),
      shade("left"),
      shade("right"),
      champion("left"),
      champion("right"),
      icon(pin("top", 140, 116, 0, 14), "textures_ui:ico_arena"),
      // Only its upper edge is in sight.
      frame(on(0.5, DECK_TOP / 768, 1500, 160, [0.5, 0]), "textures_ui:frames/fr_panel_plain"),
      runes,
      group(pin("bottom right", 350, 58, -542, -13), [], { name: "notification_block" }),
      owner("left"),
      owner("right"),
      level("left"),
      level("right"),
      power(0.164, "heroes_power_lbl", "fight_team_power"),
      power(0.836, "mobs_power_lbl", "fight_enemy_power"),
      costButton(
        "neutral",
        "btn_skip",
        "fight_pvp_skip",
        "textures_ui:ico_soft",
        pin("bottom right", 270, 64, -258, -10),
        {
          hidden: true,
          fontSize: 22,
        },
      ),
      button("positiveButton", "btn_fight", "fight_start", pin("bottom right", 230, 64, -14, -10), {
        fontSize: 25,
      }),
    ],
    { name: "root" },
  ),

  "campaign/chapter_map/fight_info/team": frame(
    item(220, 332),
    "textures_ui:frames/fr_panel_plain",
    {
      name: "root",
      margins: { left: 12, right: 12, top: 14, bottom: 14 },
      layout: { __class: "engine.ui.VerticalLayout", item_spacing: 8 },
      children: [slot(1), slot(2), slot(3)],
    },
  ),
};

// Before an arena fight: both teams face each other.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, pin, whole } from "../kit/placing";
import { body, GOLD, heading, line, number } from "../kit/texts";
import { button, column, costButton, frame, group, icon, picture } from "../kit/widgets";

type Side = "left" | "right";

/** The program moves the dark panels in from the sides. */
const shade = (side: Side): WidgetNode => ({
  ...picture(
    on(side === "left" ? -0.202 : 1.202, 0.5194, "0.5vw", 640),
    "textures:ui/frames/frame_darkening_50",
  ),
  name: `${side}_black`,
});

function owner(side: Side): WidgetNode {
  const align = side === "left" ? "left" : "right";
  const near = (x: number, width: number) => (side === "left" ? x : 380 - x - width);
  return group(
    pin(side === "left" ? "top left" : "top right", 380, 96, side === "left" ? 24 : -24, 78),
    [
      frame(at(near(0, 96), 0, 96, 96), "textures_ui:frames/fr_panel_plain"),
      icon(at(near(9, 78), 9, 78, 78), "textures:ui/leaderboard/ico_avatar_empty", {
        name: `${side}_party_avatar`,
      }),
      line(at(near(108, 270), 6, 270, 42), heading(25), { name: `lbl_${side}_team_name`, align }),
      icon(at(near(108, 34), 52, 34, 34), "textures_ui:icons/ico_rating"),
      line(at(near(148, 200), 51, 200, 36), number(22), { name: `lbl_${side}_team_rank`, align }),
    ],
    { name: `${side}_party_info_block`, hidden: true },
  );
}

/** Below the heroes, whose middle the program puts at 0.164 of the width. */
function power(x: number, name: string, text: string): WidgetNode {
  return group(on(x, 0.775, 240, 66), [
    frame(whole, "textures_ui:frames/fr_inset"),
    line(at(10, 3, 220, 28), body(16), { text, align: "centre" }),
    line(at(10, 27, 220, 36), number(25, GOLD), { name, align: "centre" }),
  ]);
}

const level = (side: Side): WidgetNode =>
  line(pin("top", 60, 30), heading(18), { name: `lbl_${side}_team_lvl`, hidden: true });

const slot = (index: number): WidgetNode =>
  group(item("0.137vw", "0.0673vw"), [], {
    name: `slot_${index}`,
  });

export const layouts: Layouts = {
  "shared/fight_lobby": group(
    fullScreen,
    [
      picture(whole, "textures:ui/frames/frame_darkening_75"),
      shade("left"),
      shade("right"),
      icon(on(0.5, 0.42, 190, 160), "textures_ui:ico_arena"),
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
        pin("bottom", 250, 66, -134, -14),
        {
          hidden: true,
          fontSize: 22,
        },
      ),
      button("positiveButton", "btn_fight", "fight_start", pin("bottom", 250, 66, 134, -14), {
        fontSize: 25,
      }),
    ],
    { name: "root" },
  ),

  "campaign/chapter_map/fight_info/team": column(
    item("0.137vw", "0.2179vw"),
    8,
    [slot(1), slot(2), slot(3)],
    { name: "root" },
  ),
};

// Another player, or oneself as others see one.
import type { Layouts } from "../kit/layouts";
import { at, item, pin, whole } from "../kit/placing";
import { body, DIM, GOLD, heading, line, number } from "../kit/texts";
import { backed, button, frame, group, icon, row, signButton } from "../kit/widgets";

export const layouts: Layouts = {
  // From three fifths of the height on there is room for the player's team.
  "profile/profile_block": group(item(720, 500), [
    group(at(0, 0, 720, 270), [
      frame(whole, "textures_ui:frames/fr_panel"),
      frame(at(30, 34, 200, 200), "textures_ui:frames/fr_inset"),
      icon(at(46, 50, 168, 168), "textures:ui/leaderboard/ico_avatar_empty", { name: "avatar" }),
      backed(at(254, 44, 436, 60), "textures_ui:frames/fr_input", {
        name: "bg_name",
        hidden: true,
        children: [signButton("edit", "btn_edit_name", at(376, 0, 60, 60))],
      }),
      line(at(270, 50, 354, 46), heading(29), { name: "lbl_name" }),
      line(at(270, 108, 400, 38), heading(22, GOLD), { name: "lbl_clan", hidden: true }),
      group(at(254, 172, 200, 62), [
        frame(whole, "textures_ui:frames/fr_inset"),
        icon(at(12, 9, 42, 42), "textures_ui:icons/ico_rating"),
        line(at(64, 9, 126, 42), number(25), { name: "rating" }),
      ]),
      button("premiumButton", "btn_kick", "profile_kick", at(470, 172, 220, 62), { hidden: true }),
    ]),
    group(
      pin("top", 480, 48, 0, 290),
      [
        frame(whole, "textures_ui:frames/fr_inset"),
        line(at(12, 3, 456, 40), body(18, DIM), { name: "lbl_id", align: "centre" }),
      ],
      { name: "id_block", hidden: true },
    ),
  ]),

  "profile/team_block": group(item(720, 196), [
    frame(whole, "textures_ui:frames/fr_panel"),
    icon(at(34, 20, 40, 40), "textures_ui:icons/ico_power"),
    line(at(84, 18, 240, 44), number(27), { name: "heroes_power_lbl" }),
    button("positiveButton", "btn_fight", "fight_start", at(480, 12, 206, 54), { hidden: true }),
    row({ ...pin("bottom", 600, 92, 0, -26), hsize_policy: 1 }, 18, [], { name: "avatars_block" }),
  ]),
};

// Another player, or oneself as others see one.
import type { Layouts } from "../kit/layouts";
import { at, item, on, part, pin, whole } from "../kit/placing";
import { body, GOLD, heading, line, number } from "../kit/texts";
import { backed, button, frame, group, icon, row, signButton } from "../kit/widgets";

const WIDTH = 720;
const NOBODY = "textures:ui/leaderboard/ico_avatar_empty";

export const layouts: Layouts = {
  // From three fifths of the height on there is room for the player's team.
  "profile/profile_block": group(pin("centre", WIDTH, 500), [
    group(at(0, 0, WIDTH, 288), [
      frame(whole, "textures_ui:frames/fr_panel"),
      frame(at(34, 40, 208, 208), "textures_ui:frames/fr_inset", {
        children: [icon(part(0.05, 0.05, 0.9, 0.9), NOBODY, { name: "avatar" })],
      }),
      backed(at(262, 46, 424, 60), "textures_ui:frames/fr_input", {
        name: "bg_name",
        hidden: true,
        children: [signButton("edit", "btn_edit_name", at(364, 0, 60, 60))],
      }),
      line(at(276, 52, 344, 46), heading(29), { name: "lbl_name" }),
      line(at(276, 108, 400, 38), heading(22, GOLD), { name: "lbl_clan", hidden: true }),
      group(at(262, 186, 190, 62), [
        frame(whole, "textures_ui:frames/fr_inset"),
        icon(at(12, 9, 42, 42), "textures_ui:icons/ico_rating"),
        line(at(64, 9, 116, 42), number(25), { name: "rating" }),
      ]),
      button("premiumButton", "btn_kick", "profile_kick", at(470, 186, 216, 62), { hidden: true }),
    ]),
    group(
      at(0, 300, WIDTH, 104),
      [
        frame(whole, "textures_ui:frames/fr_panel"),
        line(at(40, 30, 206, 42), body(22), { text: "profile_id" }),
        frame(at(262, 26, 424, 52), "textures_ui:frames/fr_inset"),
        line(at(276, 30, 396, 42), number(25), { name: "lbl_id" }),
      ],
      { name: "id_block", hidden: true },
    ),
  ]),

  "profile/team_block": group(on(0.5, 0.6, WIDTH, 208, [0.5, 0]), [
    frame(whole, "textures_ui:frames/fr_panel"),
    line(at(40, 24, 206, 42), body(22), { text: "fight_team_power" }),
    icon(at(274, 25, 40, 40), "textures_ui:icons/ico_power"),
    line(at(326, 23, 150, 44), number(27), { name: "heroes_power_lbl" }),
    button("positiveButton", "btn_fight", "fight_start", at(480, 18, 206, 54), { hidden: true }),
    row({ ...on(0.5, 0.4, 600, 92, [0.5, 0]), hsize_policy: 1 }, 36, [], { name: "avatars_block" }),
  ]),

  "profile/unknown_hero": frame(item(187, 92), "textures_ui:frames/fr_inset", {
    children: [icon(pin("centre", 68, 58), NOBODY)],
  }),
};

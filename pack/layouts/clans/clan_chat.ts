// The clan's chat. A balloon is given here for one short line; the program widens it by what its text needs more.
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, part, pin } from "../kit/placing";
import { body, inRow, paragraph } from "../kit/texts";
import { backed, frame, group, icon, row, signButton } from "../kit/widgets";

/**
 * Colour of the message text in both kinds of balloon.
 */
const INK = { r: 40, g: 32, b: 74, a: 255 };
/**
 * For the time of sending, which should stand back behind the name and the message.
 */
const FADED = { r: 104, g: 104, b: 148, a: 255 };

/**
 * Room for one line of 100 by 24 points, with 20 free at either side of a balloon 140 wide; the
 * program's widening starts from these numbers, so text and balloon must change together. The top
 * depends on what stands above: 36 clears the name row, which ends at 34, and 11 serves the
 * balloon without one.
 */
const message = (top: number) =>
  paragraph(at(20, top, 100, 24), body(18, INK), { name: "text", atTop: true });

/**
 * The scroll area is 0.799 wide around the middle, so it spans 0.1005 to 0.8995 of the width; the
 * text box starts at the first and the send button ends at the second. The player's own message is
 * held by its right edge. Its balloon ends at 50 of the root's 60 points, and the tail, pinned to
 * the bottom, covers 43 to 59, so it overlaps the balloon by 7 and leaves no gap.
 */
export const layouts: Layouts = {
  "clans/chat_block": group(fullScreen, [
    group(on(0.5, 0.1915, "0.799vw", 464, [0.5, 0]), [], { name: "message_scroll" }),
    backed(on(0.1005, 0.842, "0.736vw", 52, [0, 0.5]), "textures_ui:frames/fr_input", {
      name: "text_box",
      children: [
        group(part(0.012, 0.1, 0.93, 0.8), [], { name: "input" }),
        icon(pin("right", 32, 32, -10), "textures_ui:ico_loader", {
          name: "loading",
          hidden: true,
        }),
      ],
    }),
    signButton("send", "button_enter", on(0.8995, 0.842, 56, 56, [1, 0.5])),
  ]),

  "clans/chat_message": group(at(0, 0, 214, 76), [
    icon(at(0, 4, 66, 66), "textures:ui/leaderboard/ico_avatar_empty", { name: "avatar" }),
    frame(at(74, 0, 140, 76), "textures_ui:frames/fr_balloon", {
      name: "background",
      children: [
        row({ ...at(20, 10, 100, 24), hsize_policy: 1 }, 10, [
          inRow(body(16, { r: 84, g: 58, b: 190, a: 255 }), { name: "name" }),
          icon(item(22, 22), "textures_ui:icons/ico_admin", { name: "ico_admin", hidden: true }),
          inRow(body(14, FADED), { name: "sent_at" }),
        ]),
        message(36),
      ],
    }),
  ]),

  "clans/chat_message_current_player": group(on(0.995, 0, 140, 60, [1, 0]), [
    frame(at(0, 0, 140, 50), "textures_ui:frames/fr_balloon_own", {
      name: "background",
      children: [message(11)],
    }),
    icon(pin("bottom right", 26, 16, -16, -1), "textures_ui:marks/balloon_tail", { name: "tail" }),
  ]),
};

// Story dialogues: the speaker's portrait comes between the background and the balloon.
import type { Layouts } from "../kit/layouts";
import { across, fullScreen, on, part, pin, whole } from "../kit/placing";
import { body, heading, label, paragraph } from "../kit/texts";
import { frame, group, signButton } from "../kit/widgets";

/** Of the balloon, and of the name plate on its upper edge. */
const BALLOON_HEIGHT = 152;
const PLATE_HEIGHT = 50;

export const layouts: Layouts = {
  "shared/dialog/dialog": group(fullScreen, [
    // At the picture's own size: the program scales it until it covers the screen.
    {
      __class: "engine.ui.Image",
      name: "background",
      anchor: { parent: { x: 0.5, y: 0.5 }, self: { x: 0.5, y: 0.5 } },
      hsize_policy: 1,
      vsize_policy: 1,
    },
    { __class: "engine.ui.Button", name: "button", ...whole },
    signButton("skip", "skip_dialog_button", pin("top right", 62, 62, -12, 12)),
  ]),

  "shared/dialog/dialog_text": {
    __class: "engine.ui.ImageButton",
    ...on(0.5, 0.985, "0.94vw", BALLOON_HEIGHT, [0.5, 1]),
    children: [
      group(whole, [frame(whole, "textures_ui:frames/fr_panel")], { name: "balloon_body" }),
      paragraph(across(0.93, 890, BALLOON_HEIGHT - 54, { down: 40 }), body(27), {
        name: "text",
        atTop: true,
      }),
    ],
  },

  // The program sets the width, as a share of the balloon's.
  "shared/dialog/dialog_speaker_name": group(part(0, 0, 0.25, PLATE_HEIGHT / BALLOON_HEIGHT), [
    frame(whole, "textures_ui:frames/fr_name_plate"),
    label(whole, heading(24), { name: "speaker_name", align: "centre" }),
  ]),
};

// Speech boxes and notices that lie over a screen.
import type { WidgetNode } from "#engine/reflect/layout_file";
import { answer, answers, message, NOTICE } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, whole } from "../kit/placing";
import { body, DIM, GAIN, heading, line, number, paragraph } from "../kit/texts";
import {
  button,
  changeableFrame,
  column,
  dialog,
  frame,
  group,
  icon,
  picture,
  tutorialRing,
} from "../kit/widgets";

const TAIL: WidgetNode = {
  __class: "engine.ui.Image",
  name: "tail",
  ...item(40, 32),
  style: "fill",
  bitmap: "textures:ui/frames/fr_popup_tail",
};

/** The program sets width and place of popup texts, and asks for the height they need. */
const POPUP_TEXT = at(50, 50, 380, 30);

/** The two buttons of the guide: wide enough for their texts, high enough for a finger. */
const GUIDE_BUTTON = { width: 230, height: 60 };

export const layouts: Layouts = {
  "shared/info_popup": group(fullScreen, [
    group(
      at(0, 0, 480, 120),
      [
        // The picture has a soft shadow of 20 points on each side; the program counts on it.
        changeableFrame(at(0, 0, 480, 120), "textures:ui/frames/fr_popup", { name: "background" }),
        paragraph(POPUP_TEXT, heading(22), { name: "title", atTop: true }),
        paragraph(POPUP_TEXT, body(18), { name: "text", atTop: true }),
        TAIL,
        { __class: "engine.ui.Button", name: "button", ...whole },
      ],
      { name: "info_popup" },
    ),
  ]),

  "shared/info_popup_2_btns": dialog({ ...NOTICE, close: "btn_close" }, [
    message(44, { name: "text" }),
    answers([
      answer("neutralButton", "btn_left", "btn_cancel"),
      answer("positiveButton", "btn_right", "btn_ok"),
    ]),
  ]),

  "shared/general_popup": group(
    item(420, 200),
    [
      changeableFrame(whole, "textures:ui/frames/fr_popup", { name: "background" }),
      paragraph(POPUP_TEXT, heading(24), { name: "title", align: "centre", atTop: true }),
      paragraph(POPUP_TEXT, body(20), { name: "text", atTop: true }),
      TAIL,
      column(
        item(GUIDE_BUTTON.width, 2 * GUIDE_BUTTON.height + 10),
        10,
        [
          button(
            "positiveButton",
            "btn_top",
            "tutorial_exp_sphere_btn_use",
            item(GUIDE_BUTTON.width, GUIDE_BUTTON.height),
          ),
          button(
            "neutralButton",
            "btn_bottom",
            "tutorial_exp_sphere_btn_later",
            item(GUIDE_BUTTON.width, GUIDE_BUTTON.height),
          ),
        ],
        {
          name: "vertical_btns_block",
          hidden: true,
        },
      ),
    ],
    { name: "general_popup" },
  ),

  // The last line of a speech: wherever that stands, it hides nothing more. As wide as the narrowest one allows.
  "shared/tap_instruction": group(item(230, 16), [
    line(at(0, 0, 230, 16), body(16, DIM), {
      name: "tap_instruction",
      text: "tap_instruction",
      align: "centre",
    }),
  ]),

  "shared/tutorial_selection": group(
    fullScreen,
    [
      picture(fullScreen, "textures:ui/frames/frame_darkening_75", { name: "darkening" }),
      tutorialRing("hl"),
    ],
    { name: "tutorial_selection", hidden: true },
  ),

  "shared/daily_mission_notification": {
    __class: "engine.ui.Button",
    ...item("0.2vw", 150),
    children: [
      frame(whole, "textures_ui:frames/fr_panel_plain"),
      line(on(0.5, 0, 180, 30, [0.5, -0.4]), heading(17, GAIN), {
        text: "daily_mission_complete",
        align: "centre",
      }),
      paragraph(on(0.5, 0.48, 180, 56), body(15), { name: "task_lbl", align: "centre" }),
      icon(on(0.5, 1, 34, 34, [1.1, 1.3]), undefined, { name: "reward_icon" }),
      line(on(0.5, 1, 80, 34, [0, 1.3]), number(20), { name: "reward_lbl" }),
    ],
  },
};

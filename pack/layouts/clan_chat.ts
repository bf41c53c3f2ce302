// The clan's chat. Balloons grow with their texts; the program reads how large they want to be.
import type { WidgetNode } from "../../src/engine/reflect/layout_file";
import type { Layouts } from "./layouts";
import { fullScreen, item, on } from "./placing";
import { body, inRow } from "./texts";
import { backed, frame, icon, row, signButton } from "./widgets";

/**
 * Text colour of the messages, the same in the player's own balloon and in those of others.
 */
const INK = { r: 40, g: 32, b: 74, a: 255 };
/**
 * Paler than the message and set smaller, for the time beside the sender's name.
 */
const FADED = { r: 104, g: 104, b: 148, a: 255 };

/**
 * The width is a share of the screen, and the text wraps at it, so a longer message gains lines
 * rather than width. At 1024 points across, 0.5vw is 512 points and 0.45vw about 461. The
 * parameter's type refuses a plain number of points.
 */
const message = (width: `${number}vw`): WidgetNode => ({
  __class: "engine.ui.Label",
  name: "text",
  size: { width, height: 24 },
  hsize_policy: 3,
  vsize_policy: 1,
  text_style: body(18, INK),
  word_wrap: true,
});

/**
 * Spread into both frames of a balloon and into the row with the name. Every level between the
 * text and the outer frame needs it, as a level of fixed size would keep the text's growth from
 * reaching the balloon around it.
 */
const fitting = { hsize_policy: 1, vsize_policy: 1 } as const;
/**
 * Stacks what a balloon holds, with 2 points between: the row with name and time, then the
 * message. In the player's own balloon the message is the single child, so no gap arises.
 */
const column = { __class: "engine.ui.VerticalLayout", item_spacing: 2 } as const;

/** A balloon within the room that it keeps to its neighbours above and below. */
const balloon = (own: boolean, children: readonly WidgetNode[]): WidgetNode => ({
  __class: "engine.ui.Frame",
  name: "background",
  ...fitting,
  margins: { left: 0, right: 0, top: 3, bottom: own ? 17 : 9 },
  layout: column,
  children: [
    {
      __class: "engine.ui.Frame",
      bitmap: `textures_ui:frames/fr_balloon${own ? "_own" : ""}`,
      ...fitting,
      margins: { left: 20, right: 20, top: 10, bottom: 14 },
      layout: column,
      children,
    },
  ],
});

/**
 * The scroll area lies within its frame by numbers, not by nesting: it is 16 points lower in
 * height, and on a screen 768 high it starts at 147 against the frame's 139, so 8 points show
 * above and below. Move or resize the two together. The text box ends at 0.0986 + 0.772 = 0.8706
 * of the width, just before the send button at 0.876, and both are centred on the same height.
 */
export const layouts: Layouts = {
  "clans/chat_block": {
    __class: "engine.ui.Widget",
    ...fullScreen,
    children: [
      frame(
        {
          size: { width: "0.825vw", height: 552 },
          anchor: { parent: { x: 0.5, y: 0.181 }, self: { x: 0.5, y: 0 } },
          hsize_policy: 3,
          vsize_policy: 3,
        },
        "textures_ui:frames/fr_inset_light",
      ),
      {
        __class: "engine.ui.ScrollWidget",
        name: "message_scroll",
        size: { width: "0.799vw", height: 536 },
        anchor: { parent: { x: 0.5, y: 0.1915 }, self: { x: 0.5, y: 0 } },
        hsize_policy: 3,
        vsize_policy: 3,
        mode: 2,
      },
      // Around the text box of the page.
      backed(
        {
          size: { width: "0.772vw", height: 48 },
          anchor: { parent: { x: 0.0986, y: 0.9394 }, self: { x: 0, y: 0.5 } },
          hsize_policy: 3,
          vsize_policy: 3,
        },
        "textures_ui:frames/fr_input",
        { name: "text_box" },
      ),
      signButton("send", "button_enter", on(0.876, 0.9394, 56, 56, [0, 0.5])),
    ],
  },

  "clans/chat_message": {
    __class: "engine.ui.Widget",
    ...item(500, 80),
    children: [
      balloon(false, [
        row({ ...fitting }, 10, [
          inRow(body(16, { r: 84, g: 58, b: 190, a: 255 }), { name: "name" }),
          icon(
            { size: { width: 22, height: 22 }, hsize_policy: 3, vsize_policy: 3 },
            "textures_ui:icons/ico_admin",
            { name: "ico_admin", hidden: true },
          ),
          inRow(body(14, FADED), { name: "sent_at" }),
        ]),
        message("0.5vw"),
      ]),
    ],
  },

  "clans/chat_message_current_player": {
    __class: "engine.ui.Widget",
    ...item(500, 80),
    children: [
      balloon(true, [message("0.45vw")]),
      icon(item(26, 16), "textures_ui:marks/balloon_tail", { name: "tail" }),
    ],
  },
};

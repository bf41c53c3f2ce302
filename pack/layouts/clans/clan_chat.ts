// The clan's chat. Balloons grow with their texts; the program reads how large they want to be.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Length } from "#engine/units";
import type { Layouts } from "../kit/layouts";
import { asNeeded, fullScreen, item, on } from "../kit/placing";
import { body, inRow, paragraph } from "../kit/texts";
import { backed, frame, icon, row, signButton } from "../kit/widgets";

const INK = { r: 40, g: 32, b: 74, a: 255 };
const FADED = { r: 104, g: 104, b: 148, a: 255 };

const message = (width: Length): WidgetNode =>
  paragraph({ ...item(width, 24), vsize_policy: 1 }, body(18, INK), { name: "text", atTop: true });
const column = { __class: "engine.ui.VerticalLayout", item_spacing: 2 } as const;

/** A balloon within the room that it keeps to its neighbours above and below. */
const balloon = (own: boolean, children: readonly WidgetNode[]): WidgetNode => ({
  __class: "engine.ui.Frame",
  name: "background",
  ...asNeeded,
  margins: { left: 0, right: 0, top: 3, bottom: own ? 17 : 9 },
  layout: column,
  children: [
    {
      __class: "engine.ui.Frame",
      bitmap: `textures_ui:frames/fr_balloon${own ? "_own" : ""}`,
      ...asNeeded,
      margins: { left: 20, right: 20, top: 10, bottom: 14 },
      layout: column,
      children,
    },
  ],
});

export const layouts: Layouts = {
  "clans/chat_block": {
    __class: "engine.ui.Widget",
    ...fullScreen,
    children: [
      frame(on(0.5, 0.181, "0.825vw", 552, [0.5, 0]), "textures_ui:frames/fr_inset_light"),
      {
        __class: "engine.ui.ScrollWidget",
        name: "message_scroll",
        ...on(0.5, 0.1915, "0.799vw", 536, [0.5, 0]),
        mode: 2,
      },
      // Around the text box of the page.
      backed(on(0.0986, 0.9394, "0.772vw", 48, [0, 0.5]), "textures_ui:frames/fr_input", {
        name: "text_box",
      }),
      signButton("send", "button_enter", on(0.876, 0.9394, 56, 56, [0, 0.5])),
    ],
  },

  "clans/chat_message": {
    __class: "engine.ui.Widget",
    ...item(500, 80),
    children: [
      balloon(false, [
        row(asNeeded, 10, [
          inRow(body(16, { r: 84, g: 58, b: 190, a: 255 }), { name: "name" }),
          icon(item(22, 22), "textures_ui:icons/ico_admin", { name: "ico_admin", hidden: true }),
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

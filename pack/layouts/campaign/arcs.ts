// The carousel in which an act of the campaign is chosen.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { TextStyle } from "#engine/ui/text_style";
import type { Layouts } from "../kit/layouts";
import { at, item, on, part, pin, whole } from "../kit/placing";
import { GAIN, heading, line, paragraph, WHITE } from "../kit/texts";
import {
  frame,
  group,
  icon,
  picture,
  pictureButton,
  ribbon,
  row,
  signButton,
} from "../kit/widgets";

/** Below the player's panel. */
const STAGE = { width: "0.982vw", height: 664 } as const;
const CARD = { width: 346, height: 460 };

/** Cards stand here; in between they slide from one holder to the next. */
const holder = (name: string, x: number): WidgetNode =>
  group(on(x, 0.5, CARD.width, CARD.height), [], { name });

/** In points of the card at its full size; the map shows it smaller. */
const onCard = (x: number, y: number, width: number, height: number) =>
  part(x / CARD.width, y / CARD.height, width / CARD.width, height / CARD.height);

/** A small picture of the act, pinned over a corner of the card. */
const snapshot = (name: string, x: number, y: number, degrees: number): WidgetNode =>
  group(
    whole,
    [
      group(
        onCard(x, y, 176, 104),
        [
          picture(part(0.04, 0.058, 0.92, 0.884), undefined, { name: `${name}_img` }),
          picture(whole, "textures_ui:arcs/snapshot_frame"),
        ],
        { rotationX: degrees },
      ),
    ],
    { name: `${name}_block` },
  );

const gateNotice: WidgetNode = group(
  pin("bottom", 290, 52, 0, -100),
  [
    frame(whole, "textures_ui:frames/fr_panel_plain"),
    icon(at(-8, -8, 68, 68), "textures_ui:map/gate_light"),
    icon(at(-22, -22, 96, 96), "textures_ui:map/gate_ring_open"),
    line(at(72, 2, 204, 46), heading(24, GAIN), {
      text: "campaign_gate_opened_header",
      align: "centre",
    }),
  ],
  { name: "open_gate_label", hidden: true },
);

const EXPLORED: TextStyle = {
  font_id: "fonts:Arimo-BoldItalic.ttf",
  font_size: 16,
  text_color: WHITE,
  shadow: true,
  shadow_offset: { x: 0.1, y: 0.1 },
  shadow_color: { r: 0, g: 0, b: 0, a: 180 },
};

const CLOSED: AssetId = "textures_ui:arcs/card_closed";

const closedHint = paragraph(onCard(30, 356, 286, 80), heading(20), {
  text: "campaign_arc_closed_hint",
  align: "centre",
});

/** The program moves it by its parent's point alone. Its own picture gives it its proportions. */
const card = (children: readonly WidgetNode[], normal?: AssetId): WidgetNode => ({
  ...pictureButton(undefined, on(0.5, 0.5, CARD.width, CARD.height), undefined, children),
  ...(normal && { states: { normal } }),
  style: "fit",
});

export const layouts: Layouts = {
  // A second copy lies over this one while the cards slide: what it must not repeat stands in the two
  // blocks that it hides.
  "campaign/arc_selection/arc_selection": group(item(STAGE.width, STAGE.height), [
    { __class: "engine.ui.GestureRecognizer", name: "gesture_recognizer", ...whole },
    group(
      part(0, 76 / STAGE.height, 1, 500 / STAGE.height),
      [holder("left_block", 0.143), holder("center_block", 0.5), holder("right_block", 0.857)],
      { name: "arcs_blocks" },
    ),
    group(
      pin("top", 620, 84, 0, -18),
      [
        group(
          at(200, 36, 220, 46),
          [
            frame(whole, "textures_ui:frames/fr_inset"),
            line(at(8, 16, 204, 28), EXPLORED, { name: "arc_progress", align: "centre" }),
          ],
          { name: "progress_block" },
        ),
        ribbon(620, { name: "arc_label" }, 28),
      ],
      { name: "text_block" },
    ),
    group(
      pin("bottom", 560, 64),
      [
        signButton("previous", "btn_left", at(0, 0, 64, 64)),
        row({ ...pin("centre", 320, 28), hsize_policy: 1 }, 12, [], { name: "page_indicators" }),
        signButton("next", "btn_right", at(496, 0, 64, 64)),
      ],
      { name: "bottom_block" },
    ),
  ]),

  "campaign/arc_selection/open_arc": card([
    group(whole, [picture(part(-0.28, -0.21, 1.56, 1.42), "textures_ui:arcs/card_glow")], {
      name: "active_beams",
    }),
    group(whole, [picture(part(-0.14, -0.1, 1.28, 1.2), "textures_ui:frames/fr_soft_shade")], {
      name: "inactive_beams",
      hidden: true,
    }),
    picture(onCard(8, 8, CARD.width - 16, CARD.height - 16), undefined, { name: "arc_img" }),
    picture(whole, "textures_ui:arcs/card_frame"),
    group(whole, [picture(part(-0.03, -0.022, 1.06, 1.044), "textures_ui:arcs/card_frame_lit")], {
      name: "active_frame",
    }),
    snapshot("top", 206, -22, 5),
    snapshot("bottom", -36, 372, -5),
    group(whole, [picture(onCard(6, 6, 334, 448), "textures:ui/frames/frame_darkening_25")], {
      name: "inactive_over",
      hidden: true,
    }),
    gateNotice,
  ]),

  // It is dark enough: with its picture as a child it isn't dimmed when disabled.
  "campaign/arc_selection/closed_arc": card(
    [picture(whole, CLOSED), closedHint, gateNotice],
    CLOSED,
  ),

  "campaign/arc_selection/page_indicator": group(at(0, 0, 28, 28), [
    icon(pin("centre", 20, 20), "textures_ui:marks/dot_off", { name: "off" }),
    icon(whole, "textures_ui:marks/dot_on", { name: "on", hidden: true }),
  ]),
};

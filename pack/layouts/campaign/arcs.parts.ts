/*
 * Describes, as plain data, the named widgets of the act carousel: the kind of each, the block it
 * lies in and whether it starts hidden. The keys are the layout paths under which the carousel's
 * widget trees are defined, and the names must agree with the names given there, so a renamed
 * widget has to change in both places.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * `inside` allows unnamed groups in between: `top_img` lies in a tilted group within `top_block`.
 * `childOf` is used for `open_gate_label`, which hangs directly on the card. Keys are plain
 * strings, so the compiler doesn't notice a misspelt path.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "campaign/arc_selection/arc_selection": {
    root: { is: "Widget" },
    children: {
      gesture_recognizer: { is: "GestureRecognizer" },
      arcs_blocks: { is: "Widget" },
      left_block: { is: "Widget", inside: ["arcs_blocks"] },
      center_block: { is: "Widget", inside: ["arcs_blocks"] },
      right_block: { is: "Widget", inside: ["arcs_blocks"] },
      text_block: { is: "Widget" },
      arc_label: { is: "Label", inside: ["text_block"] },
      progress_block: { is: "Widget", inside: ["text_block"] },
      arc_progress: { is: "Label", inside: ["progress_block"] },
      bottom_block: { is: "Widget" },
      btn_left: { is: "ImageButton", inside: ["bottom_block"] },
      btn_right: { is: "ImageButton", inside: ["bottom_block"] },
      page_indicators: { is: "Widget", inside: ["bottom_block"] },
    },
  },
  "campaign/arc_selection/open_arc": {
    root: { is: "ImageButton" },
    children: {
      arc_img: { is: "Image" },
      active_beams: { is: "Widget" },
      active_frame: { is: "Widget" },
      top_block: { is: "Widget" },
      bottom_block: { is: "Widget" },
      top_img: { is: "Image", inside: ["top_block"] },
      bottom_img: { is: "Image", inside: ["bottom_block"] },
      inactive_beams: { is: "Widget", isHidden: true },
      inactive_over: { is: "Widget", isHidden: true },
      open_gate_label: { is: "Widget", isHidden: true, childOf: ["root"] },
    },
  },
  "campaign/arc_selection/closed_arc": {
    root: { is: "ImageButton" },
    children: {
      open_gate_label: { is: "Widget", isHidden: true, childOf: ["root"] },
    },
  },
  "campaign/arc_selection/page_indicator": {
    root: { is: "Widget" },
    children: {
      on: { is: "Image", isHidden: true },
      off: { is: "Image" },
    },
  },
};

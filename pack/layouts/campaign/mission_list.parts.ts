/*
 * Describes the named widgets of the mission list's screen and of a single row in it, under the
 * same paths that mission_list.ts uses.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The row's star names are built there from a counter, so a change to the numbering has to be made
 * in both places. The arrows, the talk sign, the stars and the price start hidden.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "campaign/mission_list": {
    root: { is: "Widget", name: "root" },
    children: {
      list: { is: "ScrollWidget" },
      rows: { is: "Widget", inside: ["list"] },
      arc_name: { is: "Label" },
      energy: { is: "Label" },
      btn_previous_arc: { is: "ImageButton", isHidden: true },
      btn_next_arc: { is: "ImageButton", isHidden: true },
    },
  },
  "campaign/mission_list_row": {
    root: { is: "ImageButton" },
    children: {
      title: { is: "Label" },
      note: { is: "Label" },
      talk: { is: "Image", isHidden: true },
      stars: { is: "Widget", isHidden: true },
      star_1: { is: "Image", inside: ["stars"] },
      star_2: { is: "Image", inside: ["stars"] },
      star_3: { is: "Image", inside: ["stars"] },
      price: { is: "Widget", isHidden: true },
      cost: { is: "Label", inside: ["price"] },
    },
  },
};

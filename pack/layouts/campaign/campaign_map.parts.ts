/*
 * Lists the named widgets of the campaign map's layouts with their kinds, their enclosing blocks
 * and their first visibility. It holds no behaviour; each key and name has its counterpart in the
 * widget trees of the map, and the two must be changed together.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * A map point starts with just its island, dark vortex and dark point visible; the blocks for its
 * other states are marked `isHidden`, and what lies `inside` them is hidden along with them. The
 * names of the gates and their circles are put together from the state there, as in `locked` to
 * `locked_gate_circle`, so searching for the full name won't find them.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "campaign/map/arc_info": {
    root: { is: "Widget" },
    children: {
      arc_image: { is: "Image" },
      description_bg: { is: "Widget" },
      arc_name: { is: "Label" },
      arc_description: { is: "Label" },
    },
  },
  "campaign/map/next_arc": {
    root: { is: "Widget" },
    children: {
      shading: { is: "Image" },
      card_box: { is: "Widget" },
      next_arc_name: { is: "Label" },
      btn_next_arc: { is: "TextButton" },
    },
  },
  "campaign/map/gate_arrow": {
    root: { is: "Widget" },
    children: {
      btn: { is: "ImageButton" },
    },
  },
  "campaign/map/map_point": {
    root: { is: "Widget" },
    children: {
      island: { is: "Image" },
      vortex_black: { is: "Image" },
      point_black: { is: "Image" },
      available_block: { is: "Widget", isHidden: true },
      vortex_yellow: { is: "Image", inside: ["available_block"] },
      point_icon: { is: "Image", inside: ["available_block"] },
      ico_dialog: { is: "Image", isHidden: true },
      power_block: { is: "Widget", isHidden: true },
      power_lbl: { is: "Label", inside: ["power_block"] },
      stars: { is: "Widget", isHidden: true },
      visited_gate: { is: "Widget", isHidden: true },
      visited_gate_circle: { is: "Image", inside: ["visited_gate"] },
      locked_gate: { is: "Widget", isHidden: true },
      locked_gate_circle: { is: "Image", inside: ["locked_gate"] },
      available_gate: { is: "Widget", isHidden: true },
      available_gate_circle: { is: "Image", inside: ["available_gate"] },
      available_gate_point: { is: "Image", inside: ["available_gate"] },
    },
  },
  "campaign/map/team_icons": {
    root: { is: "Widget" },
    children: {
      avatars_block: { is: "Widget" },
      power_lbl: { is: "Label" },
    },
  },
};

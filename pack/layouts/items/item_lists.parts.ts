/*
 * Describes, as plain data, the named parts of the tiles, slots, panels and table cells that
 * item_lists.ts builds under the same keys; names and hidden states have to agree between the two.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * `as const` keeps "Image" a literal; widened to string it would no longer fit the kind of a part.
 */
const hiddenImage = { is: "Image", isHidden: true } as const;

/**
 * `level` starts visible and `level_needed` hidden, as both plates occupy the same spot. Stat
 * cells have no children because the root is itself the label.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "items/item_tile": {
    root: { is: "Widget" },
    children: {
      substrate: { is: "Image" },
      icon: { is: "Image" },
      glow: hiddenImage,
      marker: hiddenImage,
      selection: hiddenImage,
      other_hero: hiddenImage,
      equipped: hiddenImage,
      new_item: hiddenImage,
      for_upgrade: hiddenImage,
      locked: hiddenImage,
      level: { is: "Image" },
      level_lbl: { is: "Label", inside: ["level"] },
      level_needed: hiddenImage,
      level_needed_lbl: { is: "Label", inside: ["level_needed"] },
    },
  },
  "items/grid_slot": { root: { is: "Widget" }, children: { img_slot: { is: "Image" } } },
  "items/equipment_slot": {
    root: { is: "Widget" },
    children: {
      img_slot: { is: "Image" },
      lock: hiddenImage,
      lock_lbl: { is: "Label", inside: ["lock"] },
    },
  },
  "items/inventory_panel": {
    root: { is: "Widget" },
    children: { tabs_place: { is: "Widget" }, grid_place: { is: "Widget" } },
  },
  "items/titled_panel": {
    root: { is: "Widget" },
    children: { tabs_place: { is: "Widget", isHidden: true }, grid_place: { is: "Widget" } },
    captions: ["equipment_unequipped"],
  },
  "items/stats_column": { root: { is: "Widget" }, children: {} },
  "items/stat_name": { root: { is: "Label" }, children: {} },
  "items/stat_value": { root: { is: "Label" }, children: {} },
};

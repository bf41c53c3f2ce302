/*
 * Describes three layouts that show rewards: an opened container, the card of one piece of loot,
 * and a single line of its stats. The names and classes match the layouts of the same paths, where
 * both must change together.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * On the loot card, slot and icon are direct children of picture, while btn_ok is only somewhere
 * inside background, because the row of answers stands between them.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shop/opened_container": {
    root: { is: "Widget" },
    children: {
      darkening: { is: "Image" },
      icon: { is: "Image" },
      panel: { is: "Widget" },
      title: { is: "Label", text: "container_opened" },
      loot_block: { is: "Widget", childOf: ["panel"] },
      btn_ok: { is: "TextButton", text: "btn_ok" },
    },
  },
  "campaign/mission_result/loot_description_modal": {
    root: { is: "Widget" },
    children: {
      darkening: { is: "Image" },
      background: { is: "Image", childOf: ["root"] },
      plate: { is: "Widget", childOf: ["background"] },
      name_lbl: { is: "Label", inside: ["background"] },
      description_lbl: { is: "Label", inside: ["background"] },
      lvl_lbl: { is: "Label", isHidden: true, inside: ["background"] },
      picture: { is: "Widget", childOf: ["background"] },
      slot: { is: "Image", childOf: ["picture"] },
      icon: { is: "Image", childOf: ["picture"] },
      stats: { is: "Widget", childOf: ["background"] },
      btn_ok: { is: "TextButton", inside: ["background"], text: "btn_ok" },
    },
  },
  "campaign/mission_result/loot_stat": {
    root: { is: "Widget" },
    children: {
      stat_name: { is: "Label" },
      stat_value: { is: "Label" },
    },
  },
};

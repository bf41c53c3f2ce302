import type { LayoutParts } from "../kit/layout_parts";

export const parts: Readonly<Record<string, LayoutParts>> = {
  "team/inventory/description_block": {
    root: { is: "Widget" },
    children: {
      icon: { is: "Image" },
      name: { is: "Label" },
      type: { is: "Label" },
      description: { is: "Label" },
    },
  },
  "team/inventory/mainStatBlock": {
    root: { is: "Widget" },
    children: {
      icon_value: { is: "Widget" },
      icon: { is: "Image", inside: ["icon_value"] },
      value: { is: "Label", inside: ["icon_value"] },
      name: { is: "Label" },
    },
  },
  "team/inventory/name_exp_block": {
    root: { is: "Widget" },
    children: {
      name_lbl: { is: "Label" },
      lvl_lbl: { is: "Label" },
      exp_progress_bar: { is: "ProgressBar" },
    },
  },
  "team/inventory/power_block": {
    root: { is: "Widget" },
    children: {
      background: { is: "Image" },
      icon: { is: "Image" },
      label: { is: "Label" },
      btn: { is: "Button" },
      btn_icon: { is: "Image", childOf: ["btn"] },
    },
  },
  "items/shortInfoPopup": {
    root: { is: "Widget" },
    children: {
      bottom_bg: { is: "Image" },
      top_block: { is: "Widget" },
      bottom_block: { is: "Widget" },
      header: { is: "Label" },
      level: { is: "Label" },
      rarity: { is: "Label" },
      btn_ok: { is: "TextButton", childOf: ["root"] },
      btn_close: { is: "ImageButton" },
    },
  },
};

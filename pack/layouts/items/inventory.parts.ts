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

/*
 * Lists the picture and the three labels that the layout of an ability's description holds by
 * name.
 */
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
};

import type { LayoutParts } from "../kit/layout_parts";

export const parts: Readonly<Record<string, LayoutParts>> = {
  "team/hero_ability": {
    root: { is: "Widget" },
    children: {
      scroll: { is: "ScrollWidget" },
      content: { is: "Widget", childOf: ["scroll"] },
      ability_block: { is: "Widget" },
      synergy_block: { is: "Widget", isHidden: true },
      story: { is: "Label" },
    },
    captions: ["synergy"],
  },
};

/*
 * Describes a playground page as layout data and hands it to the engine to build when the page is
 * opened. Small functions make the repeated nodes: labelled boxes with a policy and a minimum, and
 * rows of such boxes. The page sets five rows in a column beside a second column of boxes, so both
 * directions can be compared. Policies appear as bare numbers, as layout files hold them.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import type { LayoutFile, WidgetNode } from "../reflect/layout_file";
import { showLayout, textStyle } from "../testing/play_engine";
import type { SizePolicy } from "./size_policy";

const NAMES: Readonly<Record<SizePolicy, string>> = {
  1: "Minimum",
  2: "Maximum",
  3: "Fixed",
  4: "Expanding",
  5: "From parent",
};

/**
 * The last parameter names the policy key across the box's main axis; the given policy goes to the
 * other key. Across, the box expands from a minimum of 40. The size matters only to policy 3 and
 * the share of 0.25 only to policy 5, so both can be present in every box.
 */
function box(
  policy: SizePolicy,
  minimum: number,
  across: "hsize_policy" | "vsize_policy",
): WidgetNode {
  const along = across === "hsize_policy" ? "vsize_policy" : "hsize_policy";
  return {
    __class: "engine.ui.Widget",
    [along]: policy,
    [across]: 4,
    size: { width: minimum, height: minimum },
    sizeFromParent: { width: 0.25, height: 0.25 },
    size_constraints: {
      min:
        across === "hsize_policy" ? { width: 40, height: minimum } : { width: minimum, height: 40 },
      max: { width: 2000, height: 2000 },
    },
    children: [
      {
        __class: "engine.ui.Frame",
        bitmap: policy === 3 ? "textures_ui:button_disabled" : "textures_ui:panel",
        hsize_policy: 4,
        vsize_policy: 4,
      },
      {
        __class: "engine.ui.Label",
        text: `${NAMES[policy]} ${minimum}`,
        text_style: textStyle(15),
        anchor: { parent: { x: 0.5, y: 0.5 }, self: { x: 0.5, y: 0.5 } },
      },
    ],
  };
}

/**
 * Policy 3 on both axes keeps the row at 800 by 80 whatever room the column has. Two gaps of 8
 * leave 784 px for three boxes.
 */
function row(...items: [policy: SizePolicy, minimum: number][]): WidgetNode {
  return {
    __class: "engine.ui.Widget",
    size: { width: 800, height: 80 },
    hsize_policy: 3,
    vsize_policy: 3,
    children: items.map(([policy, minimum]) => box(policy, minimum, "vsize_policy")),
    layout: { __class: "engine.ui.HorizontalLayout", item_spacing: 8 },
  };
}

/**
 * The second row gives 192, 400 and 192. In the third the Maximum box takes 504 beside 120 and
 * 160. In the fourth a quarter of 800 makes 200, which leaves 384 for the last box. The fifth
 * needs 916 px and runs 116 over. In the narrow column the boxes become 60, 216, 300 and 80 high.
 */
const PAGE: LayoutFile = {
  __class: "engine.ui.Widget",
  margins: { left: 40, right: 40, top: 40, bottom: 40 },
  children: [
    {
      __class: "engine.ui.Widget",
      size: { width: 800, height: 680 },
      hsize_policy: 3,
      vsize_policy: 3,
      children: [
        row([4, 100], [4, 100], [4, 100]),
        row([4, 100], [4, 400], [4, 100]),
        row([1, 120], [2, 100], [4, 160]),
        row([3, 200], [5, 100], [4, 100]),
        row([3, 400], [1, 300], [4, 200]),
      ],
      layout: { __class: "engine.ui.VerticalLayout", item_spacing: 24 },
    },
    {
      __class: "engine.ui.Widget",
      size: { width: 220, height: 680 },
      hsize_policy: 3,
      vsize_policy: 3,
      children: [
        box(1, 60, "hsize_policy"),
        box(4, 100, "hsize_policy"),
        box(4, 300, "hsize_policy"),
        box(3, 80, "hsize_policy"),
      ],
      layout: { __class: "engine.ui.VerticalLayout", item_spacing: 8 },
    },
  ],
  layout: { __class: "engine.ui.HorizontalLayout", item_spacing: 140 },
};

export const scene: PlayScene = {
  title: "Rows and columns: how items share the room; the last row overflows",
  open: (stage) => showLayout(stage, PAGE),
};

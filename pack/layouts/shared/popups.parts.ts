/*
 * Describes the widgets of six popups and notices: speech boxes, a box with two answers, a hint to
 * tap, the tutorial's highlight and a finished daily mission. Each entry names the root's class
 * and the children with their text keys and parents, matching the layouts of the same paths. The
 * data holds no behaviour.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The box behind both speech popups is a ProgressBar, not an Image, so code that fetches it has to
 * expect that class. In info_popup the box is a child of an unnamed root, while in general_popup
 * the root itself bears the name that childOf refers to. tutorial_selection is hidden at its root,
 * which hides darkening and hl with it.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shared/info_popup": {
    root: { is: "Widget" },
    children: {
      info_popup: { is: "Widget" },
      background: { is: "ProgressBar", childOf: ["info_popup"] },
      title: { is: "Label", childOf: ["info_popup"] },
      text: { is: "Label", childOf: ["info_popup"] },
      tail: { is: "Image", childOf: ["info_popup"] },
      button: { is: "Button", childOf: ["info_popup"] },
    },
  },
  "shared/info_popup_2_btns": {
    root: { is: "Widget" },
    children: {
      text: { is: "Label" },
      btn_close: { is: "ImageButton" },
      btn_left: { is: "TextButton", text: "btn_cancel" },
      btn_right: { is: "TextButton", text: "btn_ok" },
    },
  },
  "shared/general_popup": {
    root: { is: "Widget", name: "general_popup" },
    children: {
      background: { is: "ProgressBar", childOf: ["general_popup"] },
      title: { is: "Label", childOf: ["general_popup"] },
      text: { is: "Label", childOf: ["general_popup"] },
      tail: { is: "Image", childOf: ["general_popup"] },
      vertical_btns_block: { is: "Widget", isHidden: true, childOf: ["general_popup"] },
      btn_top: {
        is: "TextButton",
        inside: ["vertical_btns_block"],
        text: "tutorial_exp_sphere_btn_use",
      },
      btn_bottom: {
        is: "TextButton",
        inside: ["vertical_btns_block"],
        text: "tutorial_exp_sphere_btn_later",
      },
    },
  },
  "shared/tap_instruction": {
    root: { is: "Widget" },
    children: { tap_instruction: { is: "Label", text: "tap_instruction" } },
  },
  "shared/tutorial_selection": {
    root: { is: "Widget", name: "tutorial_selection", isHidden: true },
    children: {
      darkening: { is: "Image", childOf: ["tutorial_selection"] },
      hl: { is: "Image", childOf: ["tutorial_selection"] },
    },
  },
  "shared/daily_mission_notification": {
    root: { is: "Button" },
    children: {
      task_lbl: { is: "Label" },
      reward_icon: { is: "Image" },
      reward_lbl: { is: "Label" },
    },
    captions: ["daily_mission_complete"],
  },
};

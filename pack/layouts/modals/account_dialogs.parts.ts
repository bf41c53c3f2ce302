/*
 * Records how three account modals are put together: the class of the root, then the named widgets
 * with their class, fixed text key, hidden start and place in the tree. The keys and names are the
 * ones the layouts for the same paths use, so a rename has to be made on both sides.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * In the matching layouts childOf names the direct parent, as with btn_next under root. The two
 * captions belong to widgets that have no name of their own.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shared/restore_energy_modal": {
    root: { is: "Widget" },
    children: {
      background: { is: "Widget" },
      energy_bar: { is: "ProgressBar" },
      title: { is: "Label", text: "not_enough_pve_energy" },
      energy_icon: { is: "Image" },
      energy_lbl: { is: "Label", inside: ["energy_bar"] },
      timer_lbl: { is: "Label", inside: ["energy_bar"] },
      btn_close: { is: "ImageButton" },
    },
  },
  "shared/not_enough_resource_modal": {
    root: { is: "Widget" },
    children: {
      title: { is: "Label", text: "not_enough_hard_title" },
      text: { is: "Label", text: "not_enough_hard_text" },
      ico_cur: { is: "Image" },
      amount: { is: "Label" },
      btn_left: { is: "TextButton", text: "btn_cancel" },
      btn_right: { is: "TextButton", text: "not_enough_hard_btn" },
      btn_close: { is: "ImageButton" },
    },
  },
  "shared/lvl_up_acc_modal": {
    root: { is: "Widget" },
    children: {
      label_lvl: { is: "Label" },
      label_available: { is: "Label", isHidden: true },
      btn_next: { is: "TextButton", childOf: ["root"], text: "account_level_up_btn_next" },
      btn_ok: { is: "TextButton", childOf: ["root"], text: "btn_ok" },
      tutorial_selection: { is: "Widget", isHidden: true },
      hl: { is: "Image", childOf: ["tutorial_selection"] },
    },
    captions: ["account_level_up", "account_level"],
  },
};

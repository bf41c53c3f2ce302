/*
 * Describes the named widgets of the story dialogue's three layouts: the screen, the name plate
 * and the balloon.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The skip button and the speaker's name are tied directly to the root, so wrapping either in
 * another group breaks what is declared here.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "shared/dialog/dialog": {
    root: { is: "Widget" },
    children: {
      background: { is: "Image" },
      button: { is: "Button" },
      skip_dialog_button: { is: "ImageButton", childOf: ["root"] },
    },
  },
  "shared/dialog/dialog_speaker_name": {
    root: { is: "Widget" },
    children: {
      speaker_name: { is: "Label", childOf: ["root"] },
    },
  },
  "shared/dialog/dialog_text": {
    root: { is: "ImageButton" },
    children: {
      text: { is: "Label" },
      balloon_body: { is: "Widget" },
    },
  },
};

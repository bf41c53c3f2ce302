/*
 * Describes the named widgets of the clan chat: the block with scroll area and text box, a message
 * from someone else, and one from the player, which has neither avatar, name nor time.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * "inside" holds at any depth: the sender's name sits in a row within the background. The tail
 * hangs on the root, beside the balloon and not in it.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "clans/chat_block": {
    root: { is: "Widget" },
    children: {
      message_scroll: { is: "Widget" },
      input: { is: "Widget", inside: ["text_box"] },
      loading: { is: "Image", isHidden: true, inside: ["text_box"] },
      text_box: { is: "Image" },
      button_enter: { is: "ImageButton" },
    },
  },
  "clans/chat_message": {
    root: { is: "Widget" },
    children: {
      background: { is: "Frame" },
      avatar: { is: "Image" },
      name: { is: "Label", inside: ["background"] },
      sent_at: { is: "Label", inside: ["background"] },
      ico_admin: { is: "Image", isHidden: true, inside: ["background"] },
      text: { is: "Label", inside: ["background"] },
    },
  },
  "clans/chat_message_current_player": {
    root: { is: "Widget" },
    children: {
      background: { is: "Frame" },
      text: { is: "Label", inside: ["background"] },
      tail: { is: "Image", childOf: ["root"] },
    },
  },
};

/*
 * Lists the named parts of the sign-in block, the retry button and the two login dialogs, with
 * their classes, text keys and starting visibility, as plain data under the keys that login.ts
 * uses.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * In the dialog neither text, client_id nor btn_retry has a text key, so nothing here fixes their
 * wording.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "menu/login/sign_in": {
    root: { is: "Widget" },
    children: {
      btn_vk: { is: "TextButton", text: "sign_in_vk" },
      btn_fb: { is: "TextButton", text: "sign_in_fb" },
      btn_guest: { is: "TextButton", text: "sign_in_guest" },
    },
    captions: ["sign_in_lbl"],
  },
  "menu/login/loader_retry": {
    root: { is: "Widget" },
    children: { btn_retry: { is: "TextButton", text: "service_no_server_btn" } },
  },
  "menu/login/dialog": {
    root: { is: "Widget" },
    children: {
      text: { is: "Label" },
      client_id: { is: "Label", isHidden: true },
      btn_block: { is: "Widget" },
      btn_retry: { is: "TextButton", childOf: ["btn_block"] },
    },
  },
  "menu/login/login_error": {
    root: { is: "Widget" },
    children: {
      client_id: { is: "Label" },
      btn_send: { is: "TextButton", text: "login_error_btn" },
    },
    captions: ["login_error_text"],
  },
};

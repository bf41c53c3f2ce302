// The first screen and what may go wrong on it.

import { growingDialog, growingMessage, soleAnswer } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { across, at, item, pin, whole } from "../kit/placing";
import { body, DIM, heading, line } from "../kit/texts";
import { button, frame, group } from "../kit/widgets";

/**
 * The sign-in buttons divide the panel's 820 evenly: 32 to 272, 290 to 530 and 548 to 788, which
 * leaves 18 between neighbours. In the two dialogs the width is repeated for message, client_id
 * and answer, so change it in all four places of a dialog. client_id starts hidden in dialog but
 * not in login_error. btn_retry gets its text key in loader_retry and none in dialog.
 */
export const layouts: Layouts = {
  // Without the outer buttons the program makes it narrower.
  "menu/login/sign_in": group(pin("bottom", 820, 176, 0, -40), [
    frame(whole, "textures_ui:frames/fr_panel"),
    line(across(0.9, 320, 44, { down: 18 }), heading(26), { text: "sign_in_lbl", align: "centre" }),
    button("neutralButton", "btn_vk", "sign_in_vk", pin("bottom left", 240, 68, 32, -28)),
    button("positiveButton", "btn_guest", "sign_in_guest", pin("bottom", 240, 68, 0, -28)),
    button("neutralButton", "btn_fb", "sign_in_fb", pin("bottom right", 240, 68, -32, -28)),
  ]),

  "menu/login/loader_retry": group(pin("bottom", 240, 68, 0, -88), [
    button("positiveButton", "btn_retry", "service_no_server_btn", at(0, 0, 240, 68)),
  ]),

  "menu/login/dialog": growingDialog({ width: 500 }, [
    growingMessage(500, { name: "text" }),
    line(item(500, 22), body(16, DIM), { name: "client_id", align: "centre", hidden: true }),
    soleAnswer(500, "btn_retry"),
  ]),

  "menu/login/login_error": growingDialog({ width: 600 }, [
    growingMessage(600, { text: "login_error_text" }),
    line(item(600, 22), body(16, DIM), { name: "client_id", align: "centre" }),
    soleAnswer(600, "btn_send", "login_error_btn"),
  ]),
};

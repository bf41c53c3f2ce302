// The first screen and what may go wrong on it.
import type { Layouts } from "../kit/layouts";
import { across, at, pin, whole } from "../kit/placing";
import { body, DIM, heading, line, paragraph } from "../kit/texts";
import { button, dialog, frame, group } from "../kit/widgets";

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

  "menu/login/dialog": dialog({ width: 640, height: 340 }, [
    paragraph(at(30, 32, 580, 168), body(22), { name: "text", align: "centre" }),
    line(at(30, 206, 580, 26), body(15, DIM), { name: "client_id", align: "centre", hidden: true }),
    button("positiveButton", "btn_retry", undefined, at(200, 246, 240, 64)),
  ]),

  "menu/login/login_error": dialog({ width: 640, height: 350 }, [
    paragraph(at(40, 34, 560, 166), body(21), { text: "login_error_text", align: "centre" }),
    line(at(40, 208, 560, 26), body(15, DIM), { name: "client_id", align: "centre" }),
    button("positiveButton", "btn_send", "login_error_btn", at(190, 250, 260, 64)),
  ]),
};

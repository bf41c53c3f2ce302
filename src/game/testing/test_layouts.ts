// The layouts of the dialogs that the runtime itself shows, with nothing but the parts they must have.

export const part = (type: string, name: string, keys: object = {}) => ({
  __class: `engine.ui.${type}`,
  name,
  size: { width: 100, height: 40 },
  hsize_policy: 3,
  vsize_policy: 3,
  ...keys,
});

/**
 * A container of 400 by 300, which replaces the 100 by 40 of `part` because `part` spreads its
 * keys last. Everything after the name becomes a child, so there is no place for further keys: a
 * node that needs another size, an anchor or a text style has to be written with `part` itself.
 */
export const box = (name: string, ...children: object[]) =>
  part("Widget", name, { size: { width: 400, height: 300 }, children });

/** Story dialogues. A text breaks at 200 px. */
const STORY_LAYOUTS = {
  "shared/dialog/dialog.json": part("Widget", "", {
    size: { width: "1vw", height: "1vh" },
    children: [
      part("Image", "background"),
      part("Button", "button", { size: { width: "1vw", height: "1vh" } }),
      part("ImageButton", "skip_dialog_button"),
    ],
  }),
  "shared/dialog/dialog_text.json": part("ImageButton", "", {
    size: { width: 500, height: 100 },
    anchor: { parent: { x: 0.5, y: 1 }, self: { x: 0.5, y: 1 } },
    children: [
      part("Widget", "balloon_body"),
      part("Label", "text", {
        size: { width: 200, height: 100 },
        text_style: { font_id: "fonts:a.ttf", font_size: 20, text_color: {} },
      }),
    ],
  }),
  "shared/dialog/dialog_speaker_name.json": box("", part("Label", "speaker_name")),
};

/**
 * Root node of each layout by its path. The story layouts are spread first, so a path repeated
 * below would replace the story entry whole instead of merging with it. Nesting matters as much as
 * names: "btn_retry" hangs under "btn_block", not directly under "login_dialog". The nodes are
 * built once, when the module loads, and every importer gets the same objects, so a change made to
 * one of them is seen by the others.
 */
export const DIALOG_LAYOUTS = {
  ...STORY_LAYOUTS,
  "shared/loading_block.json": box(
    "loading_block",
    part("Label", "title"),
    part("Label", "loading_lbl"),
    part("Widget", "shade"),
    part("Widget", "ico_loading"),
    part("TextButton", "btn"),
  ),
  "shared/user_dialog.json": box(
    "root",
    part("Widget", "top_block"),
    part("Label", "text"),
    part("Widget", "btn_block"),
    part("ImageButton", "btn_close"),
  ),
  "shared/btn_text_icon_text.json": part("TextButton", "", {
    children: [part("Label", "text1"), part("Image", "icon"), part("Label", "text2")],
  }),
  "shared/locked_btn.json": part("TextButton", "", {
    children: [part("Label", "text"), part("Image", "icon")],
  }),
  "shared/btn_back.json": part("ImageButton", "btn_back"),
  "menu/login/sign_in.json": box(
    "sign_in",
    part("TextButton", "btn_vk"),
    part("TextButton", "btn_fb"),
    part("TextButton", "btn_guest"),
  ),
  "menu/login/dialog.json": box(
    "login_dialog",
    part("Label", "text"),
    part("Label", "client_id"),
    box("btn_block", part("TextButton", "btn_retry")),
  ),
  "menu/login/login_error.json": box(
    "login_error",
    part("Label", "client_id"),
    part("TextButton", "btn_send"),
  ),
  "fight/fight_scene/error_modal.json": box(
    "error_modal",
    part("TextButton", "btn_left"),
    part("TextButton", "btn_middle"),
    part("TextButton", "btn_right"),
  ),
};

/**
 * One object stands behind every picture that names it; changing it through one entry changes them
 * all.
 */
const BUTTON = { width: 34, height: 34 };

/**
 * Sizes by file name, with folder and extension as part of the key: "icons/ico_loader2.png" is not
 * found as "ico_loader2.png". Only the ribbon and the dialogue background have sizes of their own.
 */
export const PICTURES = {
  "btn_normal_yellow.png": BUTTON,
  "btn_normal_hl.png": BUTTON,
  "btn_normal_grey.png": BUTTON,
  "btn_normal_pink.png": BUTTON,
  "btn_normal_green.png": BUTTON,
  "btn_lock.png": BUTTON,
  "icons/ico_loader2.png": BUTTON,
  "ico_loader.png": BUTTON,
  "frames/fr_ribbon.png": { width: 96, height: 56 },
  "img_logo.png": BUTTON,
  "bg_dialogue.png": { width: 512, height: 512 },
  "loader_start.png": BUTTON,
};

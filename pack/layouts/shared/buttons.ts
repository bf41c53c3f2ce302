// Buttons that many screens share.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { item, neededAt, on, part, pin, rowItem } from "../kit/placing";
import { heading, inRow, line, onButton, WHITE } from "../kit/texts";
import { badge, frame, icon, picture, pictureButton, row, signButton } from "../kit/widgets";

/** A button of the factory's size that leaves its caption to its children. */
function carrier(children: readonly WidgetNode[]): WidgetNode {
  // The order inside text_style matters: the clear colour has to follow the spread of onButton, or
  // that style's own colour would win.
  return {
    __class: "engine.ui.TextButton",
    ...item(205, 56),
    frame: false,
    // The factory hands the caption to the root as well: there it must not be seen.
    text_style: { ...onButton(1), text_color: { r: 0, g: 0, b: 0, a: 0 } },
    children,
  };
}

/**
 * The name makes both widget names: "sounds" gives btn_sounds and ico_sounds, so the program can
 * change the sign without touching the button.
 */
function audioButton(name: string, sign: string): WidgetNode {
  const yellow = "textures_ui:btn_normal_yellow";
  // A disabled button keeps the normal picture, so it looks no different from one that can be
  // pressed.
  return {
    __class: "engine.ui.ImageButton",
    name: `btn_${name}`,
    ...item(64, 60),
    style: "fill",
    states: { normal: yellow, pressed: "textures_ui:btn_normal_hl", disabled: yellow },
    children: [
      icon(pin("centre", 40, 40, 0, -2), `textures_ui:icons/${sign}`, { name: `ico_${name}` }),
    ],
  };
}

/**
 * Numbers count from 1 and become part of the name. Those above 3 start hidden, so three bookmarks
 * are seen at first.
 */
function bookmark(index: number, children: readonly WidgetNode[] = []): WidgetNode {
  // Three visible bookmarks fill the row exactly, since it leaves no gaps. The anchor is cleared
  // because the row places its items itself.
  const third = { ...part(0, 0, 1 / 3, 1), anchor: undefined };
  return pictureButton(
    `btn${index}`,
    third,
    undefined,
    [
      frame(part(0.01, 0, 0.98, 1), "textures_ui:frames/fr_tab_off", { name: "plate" }),
      picture(part(0.04, 0.84, 0.92, 0.12), "textures:ui/inventory/tab_on", {
        name: "active_line",
        hidden: true,
      }),
      line(on(0.5, 0.46, 210, 40), heading(22), { name: "lbl", align: "centre" }),
      ...children,
    ],
    index > 3 ? { hidden: true } : {},
  );
}

/**
 * Sizes of rows follow from their items: audio_toggle is 64 + 12 + 64 = 140 wide, so a change to
 * the buttons or the gap has to reach it too. The icon in btn_text_icon_text has no picture until
 * the program gives it one.
 */
export const layouts: Layouts = {
  "shared/btn_back": signButton("back", "btn_back", item(62, 62)),

  "shared/btn_text_icon_text": carrier([
    row(neededAt(0.5, 0.46), 6, [
      inRow(onButton(20), { name: "text1" }),
      icon(rowItem(28), undefined, { name: "icon" }),
      inRow(onButton(20), { name: "text2" }),
    ]),
  ]),

  "shared/locked_btn": carrier([
    row(neededAt(0.5, 0.46), 6, [
      icon(rowItem(30), "textures_ui:icons/ico_padlock", { name: "icon" }),
      inRow(onButton(20, WHITE), { name: "text" }),
    ]),
  ]),

  "shared/audio_toggle": row(item(140, 60), 12, [
    audioButton("sounds", "ico_sounds_on"),
    audioButton("music", "ico_music_on"),
  ]),

  "shared/bookmarks": row(item("0.799vw", 66), 0, [
    bookmark(1, [badge(pin("top right", 34, 34, -10, 2), "notif_bg", "lbl_notif")]),
    bookmark(2),
    bookmark(3),
    bookmark(4),
    bookmark(5),
  ]),
};

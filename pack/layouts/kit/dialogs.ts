// What dialogs share: the message in its inset, and the row of answers below it. One answer is gold, the others grey.
import type { ButtonKeys, WidgetNode, WidgetRecord } from "#engine/reflect/layout_file";
import { at, fullScreen, item, on, type Place, pin } from "./placing";
import { body, paragraph, type TextOptions } from "./texts";
import { button, darkening, frame, group, picture, ribbon, row } from "./widgets";

/** From a dialog's edge to what it holds. */
const PADDING = 32;
const ANSWER = item(230, 62);
/** Of the dialogs that hold a few words and up to two answers. */
export const NOTICE = { width: 540, height: 270 };
export const MESSAGE = body(22);

export const inset = (place: Place) => frame(place, "textures_ui:frames/fr_inset");

/** Beams of light behind what is won or offered. */
export const beams = (place: Place) => picture(place, "textures_ui:marks/beams");

export function answer(
  look: "neutralButton" | "positiveButton",
  name: string,
  text?: string,
  keys: ButtonKeys = {},
): WidgetNode {
  return button(look, name, text, ANSWER, { fontSize: 22, ...keys });
}

/** In the middle of the dialog's foot, however many of them are hidden. */
export function answers(buttons: readonly WidgetNode[], name?: string): WidgetRecord {
  const place: Place = { ...pin("bottom", 230, 62, 0, -28), hsize_policy: 1 };
  return row(place, 16, buttons, name ? { name } : {});
}

/** The text of a notice, from `top` down to its answers. */
export function message(top: number, text: TextOptions): WidgetNode {
  const [width, height] = [NOTICE.width - 2 * PADDING, 120];
  return group(at(PADDING, top, width, height), [
    inset(at(0, 0, width, height)),
    paragraph(on(0.5, 0.5, width - 32, height), MESSAGE, { align: "centre", ...text }),
  ]);
}

/** An item of a growing dialog: a text in an inset that is as high as its lines. */
export function growingMessage(width: number, text: TextOptions): WidgetNode {
  const lines: Place = { ...item(width - 32, 30), vsize_policy: 1 };
  return {
    ...inset({ ...item(width, 80), vsize_policy: 1 }),
    margins: { left: 16, right: 16, top: 24, bottom: 24 },
    layout: { __class: "engine.ui.VerticalLayout", item_spacing: 0 },
    children: [paragraph(lines, MESSAGE, { align: "centre", ...text })],
  };
}

/** As high as the column of its items, which are `width` wide; what is hidden leaves no gap. */
export function growingDialog(
  { width, title }: { width: number; title?: TextOptions },
  items: readonly WidgetNode[],
): WidgetRecord {
  const head = title && group(item(width, 1), [group(at(0, -52, width, 56), [ribbon(400, title)])]);
  const place: Place = { ...on(0.5, 0.5, width + 2 * PADDING, 200), vsize_policy: 1 };
  return group(fullScreen, [
    darkening,
    frame(place, "textures_ui:frames/fr_panel", {
      margins: { left: PADDING, right: PADDING, top: 30, bottom: 28 },
      layout: { __class: "engine.ui.VerticalLayout", item_spacing: 16 },
      children: head ? [head, ...items] : items,
    }),
  ]);
}

/** An item of a growing dialog: its only answer. */
export function soleAnswer(width: number, name: string, text?: string): WidgetNode {
  const sole = button("positiveButton", name, text, pin("centre", 280, 62), { fontSize: 22 });
  return group(item(width, 62), [sole], { name: "btn_block" });
}

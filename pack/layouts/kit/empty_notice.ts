import type { WidgetNode } from "#engine/reflect/layout_file";
import { pin } from "./placing";
import { heading, paragraph, type TextOptions } from "./texts";
import { icon } from "./widgets";

/** In the middle of a list that has nothing to show: the sad guide, who comes and goes with the words below him. */
export function emptyNotice(width: number, text: TextOptions): WidgetNode {
  return {
    ...paragraph(pin("centre", width, 70, 0, 136), heading(25), {
      ...text,
      align: "centre",
      atTop: true,
    }),
    children: [icon(pin("top", 260, 240, 0, -254), "textures:ui/sad_fibbet")],
  };
}

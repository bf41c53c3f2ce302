import type { WidgetNode } from "#engine/reflect/layout_file";
import { at, type FixedPlace, pin, whole } from "../kit/placing";
import { heading, line, number } from "../kit/texts";
import { frame, group, icon } from "../kit/widgets";

const POWER_WIDTH = 124;

/** A hero's class and name on a dark strip, 58 high; the place's width is that on the narrowest screen. */
export function namePlate(place: FixedPlace, hasPower: boolean): WidgetNode {
  const nameWidth = place.size.width - 78 - (hasPower ? POWER_WIDTH : 0);
  const power = [
    icon(pin("right", 34, 34, 34 - POWER_WIDTH), "textures_ui:icons/ico_power"),
    line(pin("right", POWER_WIDTH - 48, 40, -10, -1), number(22), { name: "power_lbl" }),
  ];
  return group(place, [
    frame(whole, "textures_ui:frames/fr_panel_plain"),
    icon(at(12, 7, 44, 44), undefined, { name: "class_icon" }),
    line(at(64, 7, nameWidth, 42), heading(25), { name: "name_lbl" }),
    ...(hasPower ? power : []),
  ]);
}

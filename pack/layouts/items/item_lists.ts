// What all screens with items share: tile, slots, the panel with the grid, and the cells of a table of stats.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, type FixedPlace, item, on, type Place, part, pin, whole } from "../kit/placing";
import { body, heading, line, number, raw, WHITE } from "../kit/texts";
import { column, frame, group, icon, picture, ribbon } from "../kit/widgets";

const inventory = (name: string): AssetId => `textures:ui/inventory/${name}`;

/** A hero's slots have one size on every screen, so that he keeps his room between them. */
export const EQUIPMENT_SLOT = { width: 86, height: 99 };

/** From below the player's panel to the lower edge of the back button. */
export const PANEL_HEIGHT = 687;

/** Around the middle of a slot, in shares of its size. */
const around = (width: number, height: number) =>
  part((1 - width) / 2, (1 - height) / 2, width, height);

/** Light and brackets that point out a slot of the hero. */
export const slotHighlights: readonly WidgetNode[] = [
  picture(around(1.6, 1.52), inventory("glow_slot_equip"), { name: "glow", hidden: true }),
  picture(around(1.18, 1.16), inventory("slot_action_markers"), { name: "marker", hidden: true }),
];

function mark(corner: "top left" | "top right", name: string, bitmap: string): WidgetNode {
  return icon(pin(corner, 28, 28), inventory(bitmap), { name, hidden: true });
}

function levelPlate(name: string, bitmap: string, hidden: boolean): WidgetNode {
  const text = line(at(4, 0, 52, 28), heading(18), { name: `${name}_lbl`, align: "centre" });
  return picture(pin("bottom", 60, 29, 0, 2), inventory(bitmap), {
    name,
    hidden,
    children: [text],
  });
}

/** The cells of a column share its height. `width` is the least that they get. */
export const cell = (width: number): FixedPlace => ({
  size: { width, height: 24 },
  hsize_policy: 4,
  vsize_policy: 4,
});

/** An item of a column, as wide as the column. */
export const band = (height: number) =>
  ({ size: { width: 0, height }, hsize_policy: 4, vsize_policy: 3 }) as const satisfies Place;

/** An item on the plate of its rarity. */
export const shownItem = (name: string, place: Place): WidgetNode =>
  picture(place, undefined, {
    name,
    children: [icon(part(0.08, 0.1, 0.84, 0.8), undefined, { name: "icon" })],
  });

export const layouts: Layouts = {
  // Both upper corners have their marks; a later one covers the earlier.
  "items/item_tile": group(whole, [
    ...slotHighlights,
    picture(whole, undefined, { name: "substrate" }),
    icon(part(0.08, 0.07, 0.84, 0.7), undefined, { name: "icon" }),
    picture(around(1.14, 1.12), inventory("slot_inventory_selected"), {
      name: "selection",
      hidden: true,
    }),
    mark("top right", "other_hero", "ico_equip_other"),
    mark("top right", "equipped", "ico_equip_current"),
    icon(pin("top left", 28, 28), "textures_ui:frames/fr_notif", {
      name: "new_item",
      hidden: true,
      children: [line(at(0, 0, 27, 26), heading(17), { text: raw("!"), align: "centre" })],
    }),
    mark("top right", "for_upgrade", "ico_equip_current"),
    mark("top left", "locked", "ico_indicator_locked"),
    levelPlate("level", "plate_lvl", false),
    levelPlate("level_needed", "ico_indicator_lvl", true),
  ]),

  "items/grid_slot": group(item("0.075vw", "0.0861vw"), [
    picture(whole, inventory("slot_inventory_empty_right"), { name: "img_slot" }),
  ]),

  "items/equipment_slot": group(item(EQUIPMENT_SLOT.width, EQUIPMENT_SLOT.height), [
    picture(whole, inventory("space"), { name: "img_slot" }),
    picture(around(1.15, 1), inventory("slot_lock"), {
      name: "lock",
      hidden: true,
      children: [
        icon(pin("centre", 64, 52, 0, -3), inventory("icon_slot_locked")),
        line(pin("centre", 40, 28, -1, 6), heading(19), { name: "lock_lbl", align: "centre" }),
      ],
    }),
  ]),

  // The tabs stand on the panel's upper edge.
  "items/inventory_panel": column(item("0.443vw", PANEL_HEIGHT), -8, [
    group({ ...item(0, 66), hsize_policy: 4 }, [
      group(on(0.5, 0, "0.41vw", 66, [0.5, 0]), [], { name: "tabs_place" }),
    ]),
    group(cell(0), [
      frame(whole, "textures_ui:frames/fr_panel_plain"),
      column(whole, 0, [group(cell(0), [], { name: "grid_place" })], {
        margins: { left: 15, right: 13, top: 12, bottom: 12 },
      }),
    ]),
  ]),

  // With one tab only: its caption is the title, and the tab stays out of sight.
  "items/titled_panel": group(item("0.443vw", PANEL_HEIGHT), [
    group(item("0.41vw", 66), [], { name: "tabs_place", hidden: true }),
    frame(part(0, 0.032, 1, 0.968), "textures_ui:frames/fr_panel"),
    column(whole, 0, [group(cell(0), [], { name: "grid_place" })], {
      margins: { left: 15, right: 13, top: 56, bottom: 28 },
    }),
    ribbon(340, { text: "equipment_unequipped" }, 24),
  ]),

  "items/stats_column": column(whole, 0, []),
  "items/stat_name": line(cell(160), body(18)),
  "items/stat_value": line(cell(66), number(20, WHITE), { align: "centre" }),
};

// The screen on which a hero is dressed: his slots and figures, and the card that shows or compares items.
import {
  type AssetId,
  localized,
  type WidgetKeys,
  type WidgetNode,
} from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { across, item, on, type Place, part, pin, rowItem, whole } from "../kit/placing";
import { body, heading, line, number, paragraph, WHITE } from "../kit/texts";
import {
  bar,
  button,
  column,
  frame,
  group,
  icon,
  picture,
  ribbon,
  row,
  signButton,
} from "../kit/widgets";
import { band, cell, EQUIPMENT_SLOT, PANEL_HEIGHT, shownItem, slotHighlights } from "./item_lists";

/**
 * The name may lead into a subfolder: `hero_info/ico_stats_health` becomes
 * "textures:ui/inventory/hero_info/ico_stats_health".
 */
const inventory = (name: string): AssetId => `textures:ui/inventory/${name}`;

/** Name and level stand above this line; slots, hero and card below it. */
const HEADER = 102;
/** Between the two columns of slots, in shares of the block and on the narrowest screen. */
const MIDDLE = { share: 0.652, width: 352 };
/** The figures keep clear of the back button. */
const BESIDE_BACK_BUTTON = 72;

/**
 * The spread has to come first, so that this policy replaces the 3 set by band.
 */
const AS_HIGH_AS_NEEDED: Place = { ...band(0), vsize_policy: 1 };

/**
 * Without a third number the bottom repeats the top: margins(16, 26) keeps 26 above and below,
 * while margins(12, 69, 12) keeps 69 above and 12 below.
 */
const margins = (side: number, top: number, bottom = top): WidgetKeys => ({
  margins: { left: side, right: side, top, bottom },
});

/** Even slots stand on the left, odd ones on the right, and the last above the unfolded figures. */
function slotPlace(index: number): WidgetNode {
  // The same size is used by slot_opening, so that the film fits over the slot it is played on.
  const { width, height } = EQUIPMENT_SLOT;
  // Two slots share a row, and rows are 99 + 15 = 114 apart: slots 0 and 1 start at 112, 2 and 3
  // at 226, 4 and 5 at 340, so the last pair ends at 439.
  const down = HEADER + 10 + Math.floor(index / 2) * (height + 15);
  const place = pin(index % 2 === 0 ? "top left" : "top right", width, height, 0, down);
  // All six slots hold the very same highlight nodes, so a change made to those nodes for one slot
  // would reach the others.
  return picture(place, inventory("slot_inventory_empty_left"), {
    name: `slot_${index}`,
    children: slotHighlights,
  });
}

/**
 * `name` goes to the number only; `text` is a fixed caption, and `sign` is a picture in the
 * hero_info folder.
 */
function mainStat(name: string, sign: string, text: string): WidgetNode {
  // Three such cells with gaps of 4 need 416, which stays within the 440 that powerRow asks for.
  return group(cell(136), [
    frame(whole, "textures_ui:frames/fr_inset"),
    icon(pin("top", 28, 28, -48, 8), inventory(`hero_info/${sign}`)),
    line(pin("top", 92, 32, 18, 5), number(22, WHITE), { name }),
    line(across(0.96, 136, 24, { down: 37 }), body(15), { text, align: "centre" }),
  ]);
}

/**
 * The size given here replaces the zero width of band. At 440 the figure ends at 48 + 130 = 178
 * and the abilities button starts at 440 - 60 - 176 = 204, so 26 stay free between them; a wider
 * button or a longer figure has to live on that.
 */
const powerRow = group({ ...band(52), size: { width: 440, height: 52 } }, [
  icon(pin("left", 38, 38, 4), "textures_ui:icons/ico_power"),
  line(pin("left", 130, 44, 48), number(30), { name: "power" }),
  button("neutralButton", "btn_abilities", "inventory_abilities", pin("right", 176, 52, -60)),
  signButton("blank", "btn", pin("right", 54, 54), {
    children: [
      icon(pin("centre", 34, 34, 0, -2), "textures:ui/player_panel/icons/ico_info", {
        name: "btn_icon",
      }),
    ],
  }),
]);

/** Where a column of the table is put, in shares of the table's width. */
const tablePlace = (name: string, x: number, width: number) =>
  group(part(x, 0.03, width, 0.94), [], { name });

/** Half of a row. */
const BUTTON = {
  ...rowItem(155),
  sizeFromParent: { width: 0.487, height: 0 },
  hsize_policy: 5,
} as const;

/** Held by a group, since a row by itself would widen the card for long captions. */
const buttonRow = (name: string, buttons: readonly WidgetNode[]) =>
  group(band(54), [row(whole, 8, buttons, { name: "buttons" })], { name });

/**
 * The lines are 30 high but start at 4, 31 and 57, so their boxes overlap slightly, and the last
 * ends at 87 in a header 92 high.
 */
const headerLine = (name: string, down: number, size: number) =>
  line(across(0.96, 298, 30, { down }), heading(size), { name, align: "centre" });

/**
 * Only the table stretches. In a place 585 high, like card_place, the fixed parts take 316, the
 * gaps 32 and the margins 52, which leaves it 185. The single item and the compared pair lie in
 * the same space, as do their table columns, and none of them is hidden here, so whoever fills the
 * card has to choose between them. A row has room for two buttons: at a width of 352 the margins
 * leave 320, and two shares of 0.487 leave about 8 of that, just the gap between them.
 */
const card = column(
  whole,
  8,
  [
    group(band(92), [
      frame(whole, "textures_ui:frames/fr_inset"),
      headerLine("line_1", 4, 20),
      headerLine("line_2", 31, 16),
      headerLine("line_3", 57, 16),
    ]),
    group(band(116), [
      picture(pin("centre", 310, 150), undefined, { name: "rarity_glow" }),
      shownItem("shown_item", pin("centre", 100, 115)),
      group(
        whole,
        [
          shownItem("item_before", on(0.16, 0.5, 92, 106)),
          icon(pin("centre", 48, 30), inventory("item_info/ico_arrow_quality")),
          shownItem("item_after", on(0.84, 0.5, 92, 106)),
        ],
        { name: "compared_items" },
      ),
    ]),
    group(cell(312), [
      frame(whole, "textures_ui:frames/fr_inset"),
      tablePlace("single_names", 0.05, 0.62),
      tablePlace("single_values", 0.7, 0.27),
      tablePlace("before_values", 0.01, 0.21),
      tablePlace("compared_names", 0.215, 0.51),
      tablePlace("after_values", 0.72, 0.21),
      tablePlace("arrows", 0.93, 0.06),
    ]),
    buttonRow("first_row", [
      button("neutralButton", "btn_cancel", "item_btn_cancel", BUTTON),
      button("neutralButton", "btn_unequip", "item_btn_unequip", BUTTON),
      button("positiveButton", "btn_replace", "item_btn_replace", BUTTON),
    ]),
    buttonRow("second_row", [
      button("positiveButton", "btn_upgrade", "item_btn_upgrade", BUTTON),
      {
        __factory: "game.client.ui.widgets.ButtonsFactory",
        __method: "lockedButton",
        name: "btn_upgrade_locked",
        text: localized("item_btn_upgrade"),
        font_size: 17,
        ...BUTTON,
      },
    ]),
  ],
  margins(16, 26),
);

/**
 * On a screen 1024 wide this is about 540, and 0.652 of it gives the 352 of MIDDLE. The remaining
 * 188 leaves 94 on each side for a slot of 86. The share is tied to those numbers and to the
 * panel's 0.443, so none of them can grow alone.
 */
const LEFT_HALF = on(0, 0, "0.528vw", PANEL_HEIGHT, [0, 0]);

/**
 * Groups with a name and no children are places to be filled later. In the screen, card_place
 * comes after block_place and so lies over it. In the stage, the empty band of 92 and the gap of 4
 * start the hero at 96, and side margins of 90 keep him between the slots. The row `stats_place`
 * already holds a spacer 72 wide, so the figures have to be added after it, not put in its stead.
 */
export const layouts: Layouts = {
  "team/inventory/screen": group(
    item("1vw", "1vh"),
    [
      group(on(1, 0, "0.443vw", PANEL_HEIGHT, [1, 0]), [], { name: "panel_place" }),
      group(LEFT_HALF, [
        group(whole, [], { name: "block_place" }),
        group(across(MIDDLE.share, MIDDLE.width, PANEL_HEIGHT - HEADER, { down: HEADER }), [], {
          name: "card_place",
        }),
      ]),
    ],
    margins(12, 69, 12),
  ),

  "team/inventory/name_exp_block": group(pin("top", 432, HEADER, 0, -2), [
    frame(pin("bottom", 340, 76), "textures_ui:frames/fr_panel_plain"),
    ribbon(432, { name: "name_lbl" }),
    bar(pin("top", 264, 28, 20, 58), "blue", { name: "exp_progress_bar" }),
    line(pin("top", 230, 28, 20, 57), heading(17), { name: "exp_lbl", align: "centre" }),
    icon(pin("top", 42, 42, -134, 51), "textures_ui:marks/level_chip"),
    line(pin("top", 36, 34, -134, 54), heading(19), { name: "lvl_lbl", align: "centre" }),
  ]),

  "team/inventory/slots": group(whole, [0, 1, 2, 3, 4, 5].map(slotPlace)),

  // The film is drawn around a slot of 115 by 132.
  "team/inventory/slot_opening": group(item(EQUIPMENT_SLOT.width, EQUIPMENT_SLOT.height), [
    picture(pin("centre", 191, 213), undefined, { name: "film" }),
    line(pin("centre", 40, 28, -1, 6), heading(19), { name: "level_lbl", align: "centre" }),
  ]),

  // The hero has all the room that the panel with his figures leaves.
  "team/inventory/stage": column(whole, 4, [
    group(band(HEADER - 10), []),
    row(
      cell(0),
      0,
      [group(cell(0), [], { name: "hero_place" })],
      margins(EQUIPMENT_SLOT.width + 4, 0),
    ),
    row(AS_HIGH_AS_NEEDED, 0, [group(item(BESIDE_BACK_BUTTON, 1), [])], { name: "stats_place" }),
  ]),

  "team/inventory/hero_stats": frame(AS_HIGH_AS_NEEDED, "textures_ui:frames/fr_panel_plain", {
    ...margins(14, 14, 16),
    layout: { __class: "engine.ui.VerticalLayout", item_spacing: 6 },
    children: [
      powerRow,
      row(band(68), 4, [
        mainStat("health", "ico_stats_health", "hero_health"),
        mainStat("damage", "ico_stats_attack", "hero_damage"),
        mainStat("ability_power", "ico_stats_defence", "hero_ability_power"),
      ]),
      row(band(74), 4, [], { name: "further_stats", hidden: true }),
    ],
  }),

  "team/inventory/further_stat": group(cell(106), [
    frame(whole, "textures_ui:frames/fr_inset"),
    line(across(0.94, 96, 28, { down: 4 }), number(21, WHITE), { name: "value", align: "centre" }),
    paragraph(across(0.94, 98, 38, { down: 31 }), body(15), { name: "name", align: "centre" }),
  ]),

  "team/inventory/item_card": group(whole, [frame(whole, "textures_ui:frames/fr_panel"), card]),

  "team/inventory/stat_arrow": group(cell(18), [
    icon(pin("centre", 17, 17), undefined, { name: "arrow" }),
  ]),
};

// The screens on which items are sold and upgraded, with their cards of an item.
import { type AssetId, localized, type WidgetNode } from "#engine/reflect/layout_file";
import { emptyNotice } from "../kit/empty_notice";
import type { Layouts } from "../kit/layouts";
import { across, at, item, on, part, pin, strip, whole } from "../kit/placing";
import {
  body,
  DIM,
  GAIN,
  GOLD,
  heading,
  inRow,
  LOSS,
  line,
  number,
  paragraph,
  WHITE,
} from "../kit/texts";
import {
  bar,
  button,
  changeableFrame,
  column,
  costButton,
  frame,
  group,
  icon,
  picture,
  ribbon,
  row,
  signButton,
} from "../kit/widgets";
import { band, cell, PANEL_HEIGHT, shownItem } from "./item_lists";

/**
 * Completes the path of an item info picture, so fr_iteminfo_unused becomes
 * textures:ui/inventory/item_info/fr_iteminfo_unused.
 */
const itemInfo = (name: string): AssetId => `textures:ui/inventory/item_info/${name}`;

/**
 * The same node object is reused in several groups. That works because layouts are plain data
 * written out as JSON; changing it in place would alter each use.
 */
const inset = frame(whole, "textures_ui:frames/fr_inset");

/** Takes the taps that nothing above it wants. */
const touchCatcher: WidgetNode = { __class: "engine.ui.Button", ...whole, name: "touch_catcher" };

/** Grid and card side by side, clear of the back button. */
const screen = (halves: readonly WidgetNode[]) =>
  row(item("1vw", "1vh"), 10, [group(item(62, 1), []), ...halves], {
    margins: { left: 12, right: 12, top: 69, bottom: 12 },
  });

/**
 * Left empty, with a name by which it can be filled. Both screens use it, and the upgrade screen
 * puts it after the card instead of before.
 */
const panelPlace = group(item("0.443vw", PANEL_HEIGHT), [], { name: "panel_place" });
const cardPlace = (children: readonly WidgetNode[] = []) =>
  group(cell(460), children, { name: "card_place" });

/** The ribbon of a card rises above its panel. */
const cardPanel = frame(part(0, 0.032, 1, 0.968), "textures_ui:frames/fr_panel");

/**
 * Spread after on() so that these fields win: the width becomes 0.54 of the parent, and the height
 * comes from the rows.
 */
const AS_HIGH_AS_ITS_ROWS = {
  sizeFromParent: { width: 0.54, height: 0 },
  hsize_policy: 5,
  vsize_policy: 1,
} as const;

/**
 * The glow and the item share the centre 0.22, 0.5, so the glow of 230 shows (230 - 140) / 2 = 45
 * on either side of the item. The glow comes first to lie behind it.
 */
const pictureAndStats = group(band(248), [
  picture(on(0.22, 0.5, 230, 290), undefined, { name: "rarity_glow" }),
  shownItem("shown_item", on(0.22, 0.5, 140, 161)),
  frame(
    { ...on(1, 0.5, 222, 0, [1, 0.5]), ...AS_HIGH_AS_ITS_ROWS },
    "textures_ui:frames/fr_inset",
    {
      name: "stats",
      layout: { __class: "engine.ui.VerticalLayout", item_spacing: 0 },
      margins: { left: 18, right: 8, top: 12, bottom: 12 },
    },
  ),
]);

/** Name, level, picture and stats, and below them what the screen adds. */
function card(below: readonly WidgetNode[]): WidgetNode {
  // The level text has no content yet; item_level is the name both cards are filled by.
  const level = line(across(1, 300, 32), heading(20), { name: "item_level", align: "centre" });
  // Order matters: the touch catcher must stay first, or it would lie over the buttons and take
  // their taps. The ribbon comes last to cover the panel's edge, and the top margin of 62 keeps
  // the column below it.
  return group(whole, [
    touchCatcher,
    cardPanel,
    column(whole, 12, [group(band(30), [level]), pictureAndStats, ...below], {
      margins: { left: 24, right: 24, top: 62, bottom: 26 },
    }),
    ribbon(440, { name: "item_name" }, 24),
  ]);
}

/**
 * The parts table lists used_by as a ProgressBar, so a replacement must remain that kind of
 * widget. The unused frame is the starting picture, and the hero icon has none yet.
 */
const usedBy = changeableFrame(band(72), itemInfo("fr_iteminfo_unused"), {
  name: "used_by",
  children: [
    icon(pin("left", 116, 62, 8), undefined, { name: "hero_icon" }),
    line(on(0.5, 0.48, 272, 36), heading(20), { name: "used_by_lbl", align: "centre" }),
  ],
});

/**
 * Shared by the open and the locked upgrade button, so one can take the other's place. Centred on
 * 0.79 and 0.42 wide, it runs from 0.58 to 1, which leaves a gap of 0.02 after the sell button's
 * 0.56.
 */
const UPGRADE_BUTTON = across(0.42, 172, 60, { x: 0.79 });

/**
 * The width of 412 is the card's 460 less its two side margins of 24. The locked_lbl text spans
 * the whole row, so it stands in for the buttons and not beside them.
 */
const sellAndUpgrade = group({ ...band(60), size: { width: 412, height: 60 } }, [
  costButton("neutral", "btn_sell", "item_btn_sell", "textures_ui:ico_soft", part(0, 0, 0.56, 1)),
  button("positiveButton", "btn_upgrade", "item_btn_upgrade", UPGRADE_BUTTON),
  {
    __factory: "game.client.ui.widgets.ButtonsFactory",
    __method: "lockedButton",
    name: "btn_upgrade_locked",
    text: localized("item_btn_upgrade"),
    font_size: 18,
    ...UPGRADE_BUTTON,
  },
  paragraph(whole, heading(19, LOSS), {
    name: "locked_lbl",
    text: "item_locked",
    align: "centre",
    hidden: true,
  }),
]);

/**
 * The past rank ends at 0.42 and the next begins at 0.58, so the arrow has the middle to itself.
 * Below, the heights follow on: label 58 to 86, bar 102 to 132, instruction from 142.
 */
const grades = group(cell(400), [
  inset,
  line(strip(0.02, 0.4, 164, 16, 40), heading(24), { name: "rank_past", align: "right" }),
  icon(pin("top", 40, 25, 0, 25), itemInfo("ico_arrow_quality")),
  line(strip(0.58, 0.4, 164, 16, 40), heading(24, GAIN), { name: "rank_next" }),
  line(across(0.9, 360, 28, { down: 58 }), body(18, DIM), { name: "rank_max", align: "centre" }),
  bar(across(0.88, 360, 30, { down: 102 }), "green", { name: "upgrade_progress", value: 0 }),
  paragraph(across(0.88, 360, 66, { down: 142 }), body(19), {
    text: "upgrade_item_instruction",
    align: "centre",
  }),
]);

/**
 * The label's name is set here, while the frame around it gets no_items in the screen; showing
 * that frame shows both.
 */
const noItems = emptyNotice(380, { name: "no_items_lbl" });

/**
 * In shortInfoPopup the stats start at 86 with height 0, and the button's top is at 176 - 20 - 56
 * = 100. Two short_stat rows of 30 need 60 more, so the popup must grow to 236 to keep the button
 * below them.
 */
export const layouts: Layouts = {
  "items/collection_screen": screen([
    panelPlace,
    cardPlace([{ ...cardPanel, name: "no_items", hidden: true, children: [noItems] }]),
  ]),

  "items/upgrade_screen": screen([cardPlace(), panelPlace]),

  "items/collection_card": card([
    usedBy,
    group(cell(400), [
      inset,
      paragraph(part(0.05, 0.04, 0.9, 0.92), body(20), { name: "description", align: "centre" }),
    ]),
    sellAndUpgrade,
  ]),

  "items/upgrade_card": card([
    grades,
    group(band(60), [
      costButton(
        "locked",
        "btn_upgrade",
        "item_btn_upgrade",
        "textures_ui:ico_soft",
        pin("centre", 320, 60),
      ),
    ]),
  ]),

  "items/card_stat": group(item(194, 72), [
    line(on(0, 0.5, 194, 26, [0, 1.08]), heading(18, GOLD), { name: "stat_name" }),
    row(on(0, 0.5, 194, 30, [0, 0.1]), 12, [
      inRow(number(24, WHITE), { name: "stat_value" }),
      inRow(number(24, GAIN), { name: "stat_gain" }),
    ]),
  ]),

  // As high as it is without stats; the program adds their rows' height.
  "items/shortInfoPopup": group(item(370, 176), [
    touchCatcher,
    frame(whole, "textures_ui:frames/fr_panel"),
    line(at(28, 18, 284, 34), heading(20), { name: "header" }),
    line(at(28, 50, 126, 28), body(17, DIM), { name: "level" }),
    line(at(160, 50, 186, 28), heading(17), { name: "rarity", align: "right" }),
    column(at(28, 86, 318, 0), 0, [], { name: "stats", vsize_policy: 1 }),
    signButton("close", "btn_close", at(322, -8, 54, 54)),
    button("positiveButton", "btn_ok", undefined, pin("bottom", 230, 56, 0, -20)),
  ]),

  "items/short_stat": group(item(318, 30), [
    line(at(0, 0, 230, 30), heading(17, GOLD), { name: "stat_name" }),
    line(at(232, 0, 86, 30), number(18, WHITE), { name: "stat_value", align: "right" }),
  ]),
};

// The heroes' own screen with their training, and its two dialogs: orbs of experience and a locked hero.
import type { WidgetNode } from "#engine/reflect/layout_file";
import { growingDialog, MESSAGE, soleAnswer } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import {
  across,
  at,
  fullScreen,
  item,
  on,
  type Place,
  part,
  pin,
  rowItem,
  strip,
  whole,
} from "../kit/placing";
import {
  body,
  GAIN,
  GOLD,
  heading,
  inRow,
  LOSS,
  line,
  number,
  onButton,
  paragraph,
  raw,
  wrapped,
} from "../kit/texts";
import {
  bar,
  button,
  column,
  costButton,
  dialog,
  frame,
  group,
  icon,
  picture,
  pictureButton,
  ribbon,
  row,
  signButton,
  tutorialRing,
} from "../kit/widgets";

/** Between the player's panel and the list of heroes, the hero on the left and his panel on the right. */
const UPPER = { top: 69, height: 547 };
/**
 * Together with EDGE this takes 146 from the bottom of the screen, while the upper part ends at 69
 * + 547 = 616.
 */
const LIST_HEIGHT = 134;
/**
 * Free space below the list and at both of its ends.
 */
const EDGE = 12;
/**
 * Added to EDGE on the left, so the list starts at 88 and leaves the corner to the button.
 */
const BACK_BUTTON = 76;
/** In shares of the screen's width; the same halves as where he is dressed. */
const STAGE = { x: 0.009, share: 0.528 };
/**
 * The stage ends at 0.009 + 0.528 = 0.537, so 0.011 stays between the two. The panel ends at
 * 0.991, which leaves on the right the same 0.009 that the stage leaves on the left.
 */
const PANEL = { x: 0.548, share: 0.443 };
/**
 * Turns a share of the width into the least width that a strip may have.
 */
const NARROWEST_SCREEN = 1024;

/**
 * `top` counts from UPPER.top. The 540 is 0.528 of 1024 rounded down, so it has to follow any
 * change of STAGE.share. For example, inStage(60, 487) runs from 129 to 616.
 */
const inStage = (top: number, height: number) =>
  strip(STAGE.x, STAGE.share, 540, UPPER.top + top, height);

/** A strip of the panel, `inset` from its sides in shares of the screen. */
function inPanel(top: number, height: number, inset = 0.02) {
  // The inset comes off both sides: 0.02 leaves 0.403 of the screen, 0.03 leaves 0.383, and 0 the
  // whole 0.443.
  const share = PANEL.share - 2 * inset;
  // Rounded down, so that on the narrowest screen the minimum doesn't exceed the share itself:
  // 0.403 of 1024 is 412.67 and gives 412.
  const narrowest = Math.floor(share * NARROWEST_SCREEN);
  // Moving the start by one inset, after two were taken from the width, keeps the strip in the
  // middle of the panel. ACTION, at 456, thus runs from 525 to 591, 25 above the panel's end.
  return strip(PANEL.x + inset, share, narrowest, UPPER.top + top, height);
}

/**
 * Used for experience, for training and for the level itself, so the two bars appear in the same
 * spot. The level has a group of its own and stays visible whichever bar is shown.
 */
const LEVEL_ROW = inPanel(80, 46);
/** In the level's row. */
const BAR = strip(0.115, 0.675, 278, 8, 30);
/** What can be done for the hero has one place: the program shows one of four. */
const ACTION = inPanel(456, 66);

/** An item of a column, as wide as the column. */
const band = (height: number): Place => ({ ...item(0, height), hsize_policy: 4 });

/** Dims the screen and frames the button at which a tutorial points. */
const tutorialLayer = (name: string): WidgetNode =>
  group(
    fullScreen,
    [
      picture(fullScreen, "textures:ui/frames/frame_darkening_50", { name: "darkening" }),
      tutorialRing("hl"),
    ],
    { name, hidden: true },
  );

/**
 * A little narrower than BAR and inside it, so that the text keeps off the bar's ends. `keys` come
 * last and can add a text or hide the line; `exp_lbl` and `full_exp` share the spot, which is why
 * the second starts hidden.
 */
const onBar = (name: string, keys: { text?: string; hidden?: true } = {}) =>
  line(strip(0.13, 0.645, 264, 7, 30), heading(18), { name, align: "centre", ...keys });

/** A button that shows a picture and a text side by side. */
const actionButton = (
  name: string,
  children: readonly WidgetNode[],
  hidden = false,
): WidgetNode => ({
  __class: "engine.ui.Button",
  name,
  ...ACTION,
  hidden,
  children,
});

/**
 * The row is as wide as what it holds, so icon and text are centred together, however long the
 * translation. The 0.46 lifts it slightly: in a button 66 high its middle is at about 30 instead
 * of 33.
 */
const centred = (children: readonly WidgetNode[]) =>
  row({ ...on(0.5, 0.46, 200, 48), hsize_policy: 1 }, 10, children);

/**
 * The order of children matters, since a later one covers the earlier. Each tutorial layer comes
 * before the button it points at, so the darkening falls on what lies behind while the button
 * stays bright; put after it, the layer would cover the button too. The level cap, completing,
 * training and the orbs all occupy ACTION, and only the orbs' button starts visible. Showing
 * another therefore means hiding that one, or both lie in the same spot.
 */
const stateBlock = group(fullScreen, [
  group(inStage(0, 56), [
    ribbon(432, { name: "name_lbl" }),
    icon(pin("top", 58, 58, -192, -6), undefined, { name: "class_icon" }),
  ]),
  group(inPanel(22, 52), [
    icon(pin("left", 40, 40, 2), "textures_ui:icons/ico_power"),
    line(pin("left", 160, 48, 52), number(34), { name: "power_lbl" }),
    button("neutralButton", "btn_inventory", "team_inventory", pin("right", 184, 52)),
  ]),
  group(
    LEVEL_ROW,
    [
      bar(BAR, "blue", { name: "exp_progress_bar" }),
      onBar("exp_lbl"),
      onBar("full_exp", { text: "hero_training_ready", hidden: true }),
    ],
    { name: "exp_block" },
  ),
  actionButton(
    "lvl_cap_block",
    [
      frame(whole, "textures_ui:frames/fr_inset"),
      centred([
        icon(rowItem(34), "textures_ui:icons/ico_ind_yellow"),
        inRow(heading(22, GOLD), { text: "hero_training_lvl_cap" }),
      ]),
    ],
    true,
  ),
  group(
    whole,
    [
      group(LEVEL_ROW, [bar(BAR, "violet", { name: "train_progress" }), onBar("timeToFinish")]),
      tutorialLayer("btn_complete_hl"),
      costButton(
        "premium",
        "btn_complete",
        "hero_training_complete",
        "textures_ui:icons/ico_hard_small",
        ACTION,
        { fontSize: 24 },
      ),
    ],
    { name: "train_process_block", hidden: true },
  ),
  group(LEVEL_ROW, [
    icon(pin("left", 46, 46), "textures_ui:marks/level_chip"),
    line(pin("left", 40, 36, 3, -1), heading(20), { name: "level_lbl", align: "centre" }),
    line(strip(0.79, 0.21, 86, 6, 32), body(18), { name: "max_lvl_lbl", align: "right" }),
  ]),
  group(
    whole,
    [
      tutorialLayer("btn_training_hl"),
      costButton("positive", "btn_train", "hero_training_train", "textures_ui:ico_soft", ACTION, {
        fontSize: 24,
      }),
    ],
    { name: "train_available_block", hidden: true },
  ),
  tutorialLayer("tutorial_selection"),
  actionButton("exp_sphere_block", [
    frame(whole, "textures_ui:btn_normal_green"),
    centred([
      icon(rowItem(48), "textures_ui:ico_spher_master_size"),
      inRow(onButton(24), { text: "hero_exp_sphere" }),
    ]),
  ]),
]);

/**
 * The margins are on the row, so the frame within stretches over what is left: 1024 - 88 - 12 =
 * 924 on the narrowest screen. Its own margins leave 134 - 20 = 114 in height, enough for a tile
 * of 106 with 8 to spare for the bar.
 */
const heroList = row(
  across(1, NARROWEST_SCREEN, LIST_HEIGHT, { from: 1, down: -EDGE }),
  0,
  [
    frame({ ...rowItem(0), hsize_policy: 4 }, "textures_ui:frames/fr_panel_plain", {
      margins: { left: 12, right: 12, top: 10, bottom: 10 },
      layout: { __class: "engine.ui.HorizontalLayout", item_spacing: 0 },
      children: [group({ ...rowItem(0), hsize_policy: 4 }, [], { name: "list_place" })],
    }),
  ],
  { margins: { left: EDGE + BACK_BUTTON, right: EDGE, top: 0, bottom: 0 } },
);

/** The room of one tile in the list, above the list's bar. */
const tilePlace = (children: readonly WidgetNode[]) => group(item(204, 106), children);

/**
 * In the screen, the inset frame runs from 134 to 446 and info_place from 142 to 438, so the text
 * keeps 8 from the frame above and below, and ACTION follows 10 under it. In the orbs' dialog,
 * minus and plus stand 84 from either side of its 560, so a new width means moving one of them.
 * The line `text` is written out because its caption takes a parameter; its keys follow the spread
 * so that they win, and the amount starts at 0 as the counter starts at 1.
 */
export const layouts: Layouts = {
  "team/heroes_collection/screen": group(fullScreen, [
    group(inStage(60, UPPER.height - 60), [], { name: "hero_place" }),
    frame(inPanel(0, UPPER.height, 0), "textures_ui:frames/fr_panel"),
    frame(inPanel(134, 312), "textures_ui:frames/fr_inset"),
    group(inPanel(142, 296, 0.03), [], { name: "info_place" }),
    heroList,
    tutorialRing("hl_btn_back", { hidden: true }),
  ]),

  "team/heroes_collection/hero_btns_block": stateBlock,

  "team/heroes_collection/hero_info": column({ ...part(0, 0, 0.97, 0), vsize_policy: 1 }, 4, [
    wrapped(heading(20, GOLD), 1, { text: "hero_collect_abl_title" }),
    row(band(92), 16, [
      group(item("0.066vw", 92), [], { name: "ability_place" }),
      group(
        rowItem(4),
        [picture(pin("centre", 4, 66), "textures:ui/mission_preview/line_thin_gray")],
        { name: "separator" },
      ),
      group(rowItem(150), [], { name: "synergy_place" }),
    ]),
    wrapped(body(20), 1, { name: "story" }),
  ]),

  "team/heroes_collection/avatar_place": tilePlace([]),

  "team/heroes_collection/lock_tile": tilePlace([
    frame(pin("centre", 190, 94), "textures_ui:frames/fr_inset_light"),
    pictureButton("lock", pin("centre", 188, 95), "textures:ui/heroes_collection/ico_lock_heroes"),
  ]),

  "team/heroes_collection/apply_exp_sphere_block": dialog(
    {
      name: "apply_exp_sphere_block",
      width: 560,
      height: 454,
      title: { text: "hero_exp_sphere_apply_title", size: 24 },
      close: "btn_close",
    },
    [
      bar(at(96, 84, 318, 34), "blue", {
        name: "exp_progress_bar",
        additional_bar_bitmap: "textures_ui:bars/bar_green",
      }),
      icon(at(42, 76, 50, 50), "textures_ui:marks/level_chip"),
      line(at(45, 80, 44, 40), heading(22), { name: "level_lbl", align: "centre" }),
      line(at(424, 82, 112, 38), heading(24, GAIN), { name: "sum" }),
      frame(at(40, 136, 480, 148), "textures_ui:frames/fr_inset"),
      icon(pin("top", 128, 128, 0, 140), "textures_ui:ico_spher_master_size"),
      signButton("minus", "btn_minus", at(84, 180, 60, 60)),
      signButton("plus", "btn_plus", at(416, 180, 60, 60)),
      icon(pin("top", 52, 52, 46, 220), "textures_ui:consumables/item_counter_badge"),
      line(pin("top", 48, 44, 46, 223), number(21), {
        name: "number_label",
        text: raw("1"),
        align: "centre",
      }),
      {
        ...line(at(40, 288, 480, 32), body(18), { align: "centre" }),
        name: "text",
        text: {
          __class: "game.core.l10n.LocalizedVariableString",
          key: "in_stock",
          parameters: { amount: 0 },
        },
      },
      line(at(30, 318, 500, 32), heading(18, LOSS), {
        name: "warning",
        text: "hero_exp_sphere_apply_warning",
        align: "centre",
        hidden: true,
      }),
      tutorialRing("tutorial_hl", { hidden: true }),
      button(
        "positiveButton",
        "btn_apply",
        "hero_exp_sphere_apply_btn",
        pin("bottom", 230, 62, 0, -28),
        { fontSize: 22 },
      ),
    ],
  ),

  "team/heroes_collection/locked_hero_modal": growingDialog(
    { width: 476, title: { text: "hero_collect_locked_title" } },
    [
      group(item(476, 320), [
        frame(whole, "textures_ui:frames/fr_inset_light"),
        icon(pin("centre", 460, 300), "textures_ui:hl_grey"),
        group(pin("centre", 380, 296), [], { name: "avatar" }),
        icon(pin("bottom right", 56, 56, -12, -12), "textures_ui:icons/ico_padlock"),
      ]),
      paragraph({ ...item(476, 30), vsize_policy: 1 }, MESSAGE, {
        name: "description_lbl",
        align: "centre",
      }),
      soleAnswer(476, "btn_ok", "btn_ok"),
    ],
  ),
};

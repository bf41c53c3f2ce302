// What tells of one hero or one enemy at length.
import { answer, answers } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, neededAt, on, part, pin, whole } from "../kit/placing";
import {
  body,
  DIM,
  GAIN,
  GOLD,
  heading,
  inRow,
  label,
  line,
  number,
  paragraph,
  raw,
  WHITE,
  wrapped,
} from "../kit/texts";
import { button, column, darkening, dialog, frame, group, icon, ribbon, row } from "../kit/widgets";
import { namePlate } from "./name_plate";

/** An item of a column, as wide as the column. */
const fullWidth = (height: number) =>
  ({
    size: { width: 400, height },
    sizeFromParent: { width: 1, height: 0 },
    hsize_policy: 5,
    vsize_policy: 3,
  }) as const;

/**
 * Shared by the sunken boxes of the level-up card and the character card, so a change here alters
 * both. In each list the frame stands before the things that lie on it; keep that order when
 * adding a box.
 */
const INSET = "textures_ui:frames/fr_inset";

/** The program fills the row with entries, which share its width. */
const statsRow = (name: string, top: number) =>
  group(at(420, top, 492, 116), [frame(whole, INSET), row(at(6, 4, 480, 108), 0, [], { name })]);

/**
 * Two columns between margins of 28: the left one runs from 28 to 404, the right one from 420 to
 * 912, and both end at 560, above the buttons. The right boxes start at 186, 314 and 442, which
 * leaves 12 between them. A stats row is 480 wide inside its frame, room for four stat blocks of
 * 120. The power row is placed at 216 / 940, the middle of the left frame (28 + 376 / 2). The
 * subtitle and the hidden slot line need 46 + 2 + 40 = 88 of their column's 90. Empty groups carry
 * only a name.
 */
const levelUpCard = dialog({ width: 940, height: 664, title: { text: "hero_levelup_title" } }, [
  frame(at(28, 72, 376, 488), INSET),
  icon(at(32, 90, 368, 368), "textures_ui:hl_modal_service"),
  group(at(40, 84, 352, 380), [], { name: "avatar" }),
  line(at(40, 468, 352, 42), heading(26), { name: "name_lbl", align: "centre" }),
  row(neededAt(216 / 940, 530 / 664), 6, [
    icon(item(34, 34), "textures_ui:icons/ico_power"),
    inRow(number(22), { name: "power_lbl" }),
  ]),
  icon(at(420, 72, 100, 100), "textures_ui:marks/rank_chip"),
  line(at(434, 88, 72, 64), heading(38), { name: "level_lbl", align: "centre" }),
  column({ ...on(534 / 940, 120 / 664, 378, 90, [0, 0.5]), vsize_policy: 1 }, 2, [
    line(item(378, 46), heading(30, GAIN), { text: "hero_levelup_subtitle" }),
    group(
      item(378, 40),
      [
        icon(at(0, 3, 34, 34), "textures_ui:icons/ico_ind_green"),
        line(at(42, 1, 336, 36), heading(20, GOLD), { text: "hero_levelup_new_slot" }),
      ],
      { name: "new_slot_block", hidden: true },
    ),
  ]),
  statsRow("main_stats", 186),
  statsRow("further_stats", 314),
  frame(at(420, 442, 492, 118), INSET),
  group(at(430, 448, 110, 106), [], { name: "ability_box" }),
  line(at(552, 464, 346, 40), heading(24, GOLD), { name: "ability_lbl" }),
  line(at(552, 504, 346, 30), body(18, DIM), { text: "hero_ability" }),
  row(neededAt(0.5, 608 / 664), 20, [
    button("neutralButton", "btn_inventory", "hero_levelup_to_inventory", item(280, 64)),
    button("positiveButton", "btn_ok", "btn_ok", item(280, 64)),
  ]),
]);

/**
 * Widths here depend on one another. A character card's stat line is 322 wide like the `stats`
 * column, split into 226 for the name, a gap of 4 and 92 for the value; six lines of 36 fill the
 * column's 216. On the unlock screen the button shares the plate's horizontal point 0.505, and its
 * anchor of -310 / 170 moves a button 170 wide by 310, which leaves 10 beside the plate of 300. A
 * new plate width needs a new anchor. There `text` has to follow the spread of `button`, because
 * the later property wins.
 */
export const layouts: Layouts = {
  "team/hero_ability": group(whole, [
    frame(whole, "textures_ui:frames/fr_panel"),
    group(part(0.055, 0.045, 0.915, 0.91), [], { name: "scroll_box" }),
  ]),

  "team/hero_ability_column": column({ ...part(0, 0, 0.97, 0), vsize_policy: 1 }, 14, [
    column({ ...fullWidth(160), vsize_policy: 1 }, 0, [], { name: "ability_block" }),
    row(fullWidth(66), 18, [inRow(heading(22, GOLD), { text: "synergy" })], {
      name: "synergy_block",
      hidden: true,
    }),
    wrapped(body(18), 1, { name: "story" }),
  ]),

  // The widget without a size is how the events know that such a card is up.
  "team/hero_levelup/hero_levelup_modal": group(fullScreen, [
    group(at(0, 0, 0, 0), [], { name: "hero_levelup_modal" }),
    levelUpCard,
  ]),

  "team/hero_levelup/hero_levelup_stat_block": group({ ...item(120, 108), hsize_policy: 4 }, [
    paragraph(part(0, 0, 1, 0.42), body(15, DIM), { name: "name", align: "centre" }),
    row(
      neededAt(0.5, 0.55),
      6,
      [
        icon(item(30, 30), undefined, { name: "icon" }),
        inRow(number(23, WHITE), { name: "value" }),
      ],
      { name: "icon_value" },
    ),
    label(part(0, 0.7, 1, 0.27), heading(18, GAIN), {
      name: "value_add",
      align: "centre",
      hidden: true,
    }),
  ]),

  // The program makes the card higher by what the description needs.
  "team/character_card": group(fullScreen, [
    darkening,
    group(
      pin("centre", 640, 410),
      [
        frame(whole, "textures_ui:frames/fr_panel"),
        group(at(0, -22, 640, 56), [ribbon(520, { name: "name_lbl" })]),
        frame(at(32, 52, 206, 236), INSET),
        icon(at(42, 60, 186, 186), undefined, { name: "portrait" }),
        line(at(42, 248, 186, 34), heading(20, GOLD), { name: "level_lbl", align: "centre" }),
        frame(at(250, 52, 358, 236), INSET),
        column(at(268, 62, 322, 216), 0, [], { name: "stats" }),
        paragraph(at(40, 302, 560, 0), body(19), {
          name: "description",
          align: "centre",
          atTop: true,
        }),
        answers([answer("positiveButton", "btn_close", "item_btn_close")]),
      ],
      { name: "root" },
    ),
  ]),

  "team/character_card_stat": group({ ...item(322, 36), vsize_policy: 4 }, [
    line(at(0, 0, 226, 36), body(19), { name: "name" }),
    line(at(230, 0, 92, 36), number(21), { name: "value", align: "right" }),
  ]),

  "team/hero_unlock": group(
    fullScreen,
    [
      group(on(0.49, 110 / 768, 480, 630, [1, 0]), [], { name: "ability_box" }),
      group(on(0.505, 140 / 768, 480, 520, [0, 0]), [], { name: "hero_box" }),
    ],
    { name: "pane" },
  ),

  "team/hero_unlock_header": group(pin("top", 640, 56, 0, 26), [
    ribbon(640, { text: "chapter_finished_new_hero_header" }, 30),
  ]),

  "team/hero_unlock_name": group(fullScreen, [
    namePlate(on(0.505, 736 / 768, 300, 58, [0, 1]), false),
    {
      ...button(
        "positiveButton",
        "btn_ok",
        undefined,
        on(0.505, 740 / 768, 170, 66, [-310 / 170, 1]),
      ),
      text: raw("OK"),
    },
  ]),
};

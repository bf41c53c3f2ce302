// Buying: the details of one thing, a shortage to cover.

import { beams, inset, MESSAGE } from "../kit/dialogs";
import type { Layouts } from "../kit/layouts";
import { at, type FixedPlace, item, neededAt, on, pin, whole } from "../kit/placing";
import { body, GOLD, heading, inRow, LOSS, line, number, paragraph } from "../kit/texts";
import {
  button,
  column,
  costButton,
  dialog,
  frame,
  group,
  icon,
  row,
  signButton,
} from "../kit/widgets";

// A tutorial lays buttons of the one dialog over those of the other: they look alike.
const plus = (x: number, y: number) => signButton("plus", "btn_plus", at(x, y, 60, 60));

/**
 * The name is fixed, so a dialog can hold just one of these. When hidden is false the spread adds
 * nothing, and the node carries no hidden key at all instead of one set to false.
 */
const buy = (place: FixedPlace, hidden = false) =>
  costButton(
    "positive",
    "btn_buy_with_cost",
    "shop_consumables_btn_buy",
    "textures_ui:icons/ico_hard_small",
    place,
    { fontSize: 22, ...(hidden && { hidden }) },
  );

/**
 * Shared by the buy buttons, the cancel button and the locked label, so that one can replace
 * another without a shift. In the dialog 740 wide, centres at -143 and 143 leave 286 - 270 = 16
 * between the two buttons. With 28 below, the buttons start 16 under the inset in both dialogs:
 * 476 - 28 - 62 = 386 against 370, and 440 - 28 - 62 = 350 against 334.
 */
const BUY = { width: 270, height: 62 };

/**
 * In buy_modal amount_block and cost_block fill the same 200 by 44 at 278, so showing one means
 * hiding the other. Minus and plus both end 160 from the middle, 270. In shop_item_modal beams,
 * backlight and icon share the centre 174, 221; whoever resizes one has to move its corner by half
 * the change. The column sits at 0.464 * 476, about 221, level with them. change_amount_block is
 * hidden within the hidden amount_bg, so its buttons need both shown, and btn_minus also starts
 * disabled.
 */
export const layouts: Layouts = {
  "shop/buy_modal": dialog(
    { width: 540, height: 440, title: { name: "title", size: 24 }, close: "btn_close" },
    [
      inset(at(32, 72, 476, 262)),
      beams(pin("top", 230, 230, 0, 94)),
      paragraph(on(0.5, 0.173, 450, 64, [0.5, 0]), body(21), { name: "text", align: "centre" }),
      icon(pin("top", 110, 126, 0, 144), "textures_ui:fr_cons_dark_ui", {
        name: "icon",
        children: [icon(pin("centre", 84, 84), "textures_ui:ico_soft")],
      }),
      signButton("minus", "btn_minus", at(110, 178, 60, 60)),
      plus(370, 178),
      group(pin("top", 200, 44, 0, 278), [
        group(
          pin("centre", 200, 44),
          [
            frame(whole, "textures_ui:frames/fr_inset_light"),
            line(at(10, 2, 180, 38), number(25), { name: "number_label", align: "centre" }),
          ],
          { name: "amount_block" },
        ),
      ]),
      group(
        pin("top", 200, 44, 0, 278),
        [icon(at(80, 4, 36, 36), "textures_ui:icons/ico_hard_small", { name: "ico_cur" })],
        { name: "cost_block", hidden: true },
      ),
      buy(pin("bottom", BUY.width, BUY.height, 0, -28), true),
      button(
        "positiveButton",
        "btn_buy",
        "shop_consumables_btn_buy",
        pin("bottom", BUY.width, BUY.height, 0, -28),
        { hidden: true },
      ),
    ],
  ),

  "shop/shop_item_modal": dialog(
    { width: 740, height: 476, title: { name: "name_lbl", width: 560, size: 25 } },
    [
      inset(at(32, 72, 676, 298)),
      beams(at(24, 71, 300, 300)),
      icon(at(30, 77, 288, 288), "textures_ui:hl_modal_service", {
        name: "item_backlight",
        hidden: true,
      }),
      icon(at(49, 96, 250, 250), undefined, { name: "item_icon" }),
      // What is hidden leaves no gap.
      column(neededAt(506 / 740, 0.464), 8, [
        paragraph({ size: { width: 380, height: 1 }, hsize_policy: 3, vsize_policy: 1 }, MESSAGE, {
          name: "description_lbl",
          align: "centre",
          hidden: true,
        }),
        line(item(380, 34), heading(20, GOLD), {
          name: "in_stock_lbl",
          align: "centre",
          hidden: true,
        }),
        group(
          item(380, 60),
          [
            frame(at(90, 0, 200, 60), "textures_ui:frames/fr_inset_light"),
            row(neededAt(0.5, 0.5), 8, [
              icon(item(40, 40), undefined, { name: "amount_icon", hidden: true }),
              inRow(number(26), { name: "amount_lbl" }),
            ]),
            group(
              whole,
              [
                signButton("minus", "btn_minus", at(20, 0, 60, 60), { enabled: false }),
                plus(300, 0),
              ],
              { name: "change_amount_block", hidden: true },
            ),
          ],
          { name: "amount_bg", hidden: true },
        ),
        group(
          item(380, 36),
          [
            row(neededAt(0.5, 0.5), 6, [
              icon(item(32, 32), "textures_ui:ico_hard"),
              inRow(number(22), { name: "price_text" }),
            ]),
          ],
          { name: "price_block", hidden: true },
        ),
      ]),
      line(pin("bottom", BUY.width, BUY.height, 143, -28), heading(22, LOSS), {
        name: "locked_lbl",
        align: "centre",
        hidden: true,
      }),
      button(
        "neutralButton",
        "btn_cancel",
        "btn_cancel",
        pin("bottom", BUY.width, BUY.height, -143, -28),
        {
          fontSize: 22,
        },
      ),
      buy(pin("bottom", BUY.width, BUY.height, 143, -28)),
      button(
        "positiveButton",
        "btn_buy",
        "shop_consumables_btn_buy",
        pin("bottom", BUY.width, BUY.height, 143, -28),
        { hidden: true, fontSize: 22 },
      ),
    ],
  ),
};

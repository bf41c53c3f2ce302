// The shop's cards and what stands between them.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, item, on, part, pin, whole } from "../kit/placing";
import { body, GOLD, heading, inRow, LOSS, line, number, onButton, paragraph } from "../kit/texts";
import { backed, button, frame, group, icon, picture, row } from "../kit/widgets";

/** Four fill the shelf on every screen, so that none is cut while it rests. */
const CARD = item("0.2vw", 490);

/** Texts of cards break their lines; other screens show the cards smaller, so all places are shares. */
const text = (
  name: string,
  place: ReturnType<typeof part>,
  look: ReturnType<typeof body>,
  hidden = false,
): WidgetNode => paragraph(place, look, { name, align: "centre", ...(hidden && { hidden }) });

/**
 * The anchor comes after the spread because it has to replace the one that the place brings; of
 * part() only the size, 0.92 by 0.44 of the card, is meant to last. The icon's middle then sits at
 * 0.42 of the height, so it reaches from 0.20 to 0.64. On a card 490 high that is from 98 to about
 * 314, starting just below the header, which ends at 0.175.
 */
const bigIcon = (): WidgetNode => ({
  ...icon(part(0, 0, 0.92, 0.44), undefined, { name: "item_icon" }),
  anchor: { parent: { x: 0.5, y: 0.42 }, self: { x: 0.5, y: 0.5 } },
});

/**
 * Wider than the card by 0.04 on either side, and placed before the icon in both cards so that it
 * shines from behind. With a name in keys code can find it, as on shop_item_block; without keys it
 * is a fixed part of the card.
 */
const light = (keys = {}) =>
  icon(part(-0.04, 0.13, 1.08, 0.54), "textures_ui:hl_modal_service", keys);

/** Looks like a button: the whole card is one. */
const priceField = (
  colour: "green" | "yellow",
  children: readonly WidgetNode[],
  keys = {},
): WidgetNode =>
  group(
    part(0.09, 0.83, 0.82, 0.14),
    [
      {
        __class: "engine.ui.ProgressBar",
        ...whole,
        background_bitmap: `textures_ui:btn_normal_${colour}`,
        background_nine_patch: true,
      },
      ...children,
    ],
    keys,
  );

/**
 * One node object serves both cards, so a change to it, in the source or at run time, reaches both
 * layouts. It is hidden itself and stands in an amount_bg that is hidden too: both have to be
 * shown before it is seen. On the currency card that group holds nothing else and lies over the
 * fixed counter with its own icon, so showing it leaves the amount where it is.
 */
const amountIcon = icon(part(0.06, 0.08, 0.24, 0.84), undefined, {
  name: "amount_icon",
  hidden: true,
});

/**
 * Some places are shared by widgets that stand in for each other. On shop_item_block locked_lbl
 * covers 0.84 to 0.97 of the height and the price field 0.83 to 0.97, so price_block should be
 * hidden when the label is shown. In container_line the caption at 116 and the thin line belong to
 * lvl_block and vanish with it, while heroes_block is separate: both must go before
 * unsuitable_lbl, which runs across them, is shown. Three faces of 66 with two gaps of 4 fill the
 * 206 of heroes_block exactly.
 */
export const layouts: Layouts = {
  "shop/shop_item_block": {
    __class: "engine.ui.Button",
    ...CARD,
    children: [
      picture(whole, "textures_ui:shop/card", { name: "background" }),
      picture(whole, undefined, { name: "background_image", hidden: true }),
      light({ name: "backlight" }),
      text("header", part(0.06, 0.025, 0.88, 0.15), heading(21)),
      bigIcon(),
      text("description_lbl", part(0.06, 0.51, 0.88, 0.23), body(16), true),
      text("in_stock_lbl", part(0.06, 0.75, 0.88, 0.07), heading(18, GOLD), true),
      group(
        part(0.12, 0.7, 0.76, 0.11),
        [
          frame(whole, "textures_ui:frames/fr_inset"),
          amountIcon,
          text("amount_lbl", part(0.24, 0, 0.74, 0.96), number(22)),
        ],
        { name: "amount_bg", hidden: true },
      ),
      priceField(
        "yellow",
        [
          row(
            {
              sizeFromParent: { width: 0, height: 0.86 },
              anchor: { parent: { x: 0.5, y: 0.02 }, self: { x: 0.5, y: 0 } },
              hsize_policy: 1,
              vsize_policy: 5,
            },
            6,
            [
              group(
                { size: { width: 32, height: 32 }, hsize_policy: 3, vsize_policy: 4 },
                [icon(whole, undefined, { name: "hard_icon" })],
                { name: "hard_icon_widget", hidden: true },
              ),
              inRow(onButton(24), { name: "price_text" }),
            ],
          ),
        ],
        { name: "price_block" },
      ),
      text("locked_lbl", part(0.06, 0.84, 0.88, 0.13), heading(18, LOSS), true),
    ],
  },

  "shop/shop_currency_item": {
    __class: "engine.ui.Button",
    ...CARD,
    children: [
      picture(whole, "textures_ui:shop/card"),
      light(),
      text("header", part(0.06, 0.025, 0.88, 0.15), heading(21)),
      bigIcon(),
      group(part(0.12, 0.7, 0.76, 0.11), [
        frame(whole, "textures_ui:frames/fr_inset"),
        icon(part(0.05, 0.08, 0.24, 0.84), "textures_ui:ico_hard"),
        text("amount_lbl", part(0.26, 0, 0.72, 0.96), number(24)),
      ]),
      group(part(0.12, 0.7, 0.76, 0.11), [amountIcon], { name: "amount_bg", hidden: true }),
      priceField("green", [text("price_text", part(0.03, 0, 0.94, 0.88), onButton(22))]),
      backed(part(-0.05, 0.58, 1.1, 0.11), "textures_ui:frames/fr_ribbon", {
        name: "additional_lbl_bg",
        hidden: true,
        children: [text("additional_lbl", part(0.12, 0, 0.76, 0.8), heading(18))],
      }),
    ],
  },

  // Over the free upper part of two cards of containers.
  "shop/container_line": {
    ...picture(on(0.5, 0.1, "0.412vw", 98), "textures_ui:shop/level_line"),
    children: [
      group(pin("centre", 420, 96), [
        group(
          at(8, 0, 104, 96),
          [
            line(at(0, 16, 104, 40), number(27), { name: "lvls", align: "centre" }),
            line(at(0, 54, 104, 26), body(15), { text: "container_lvls", align: "centre" }),
            line(at(116, 32, 70, 30), body(17), { text: "container_suitable" }),
            picture(at(104, 16, 4, 64), "textures:ui/mission_preview/line_thin_gray"),
          ],
          { name: "lvl_block" },
        ),
        line(at(20, 24, 380, 46), heading(26), {
          name: "unsuitable_lbl",
          text: "container_unsuitable",
          align: "centre",
          hidden: true,
        }),
        row(at(198, 15, 206, 66), 4, [], { name: "heroes_block" }),
      ]),
    ],
  },

  "shop/hero_face": group(item(66, 66), [
    picture(at(5, 5, 56, 56), undefined, { name: "face" }),
    picture(whole, "textures_ui:shop/face_frame"),
  ]),

  "shop/additional_info": group(item(330, 66), [
    frame(whole, "textures_ui:frames/fr_panel_plain"),
    icon(at(8, 5, 56, 56), "textures_ui:ico_spher_master_size"),
    line(at(70, 12, 136, 40), heading(17), { text: "hero_exp_sphere" }),
    line(at(210, 12, 104, 40), number(24), { name: "amount", align: "right" }),
  ]),

  "shop/transfer_widget": group(item("0.443vw", 160), [
    line(pin("top", 440, 36, 0, 22), heading(20, GOLD), {
      text: "shop_transfer_lbl",
      align: "centre",
    }),
    button("shopButton", "transfer_btn", "shop_containers", pin("top", 270, 64, 0, 68), {
      fontSize: 22,
    }),
  ]),
};

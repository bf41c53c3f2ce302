// The shop's screen, and the one on which a rune is chosen for a slot.
import { emptyNotice } from "../kit/empty_notice";
import type { Layouts } from "../kit/layouts";
import { across, at, fullScreen, item, on, part, pin, whole } from "../kit/placing";
import { body, GOLD, heading, line, number, paragraph } from "../kit/texts";
import { button, frame, group, icon, picture, ribbon, signButton } from "../kit/widgets";

/**
 * Both sides are shares of the screen's width, so the tile keeps its proportions on every screen;
 * at a width of 1366 it is about 154 by 176. Three abreast take 0.339vw of the 0.4vw that
 * list_place has, and a fourth would not fit.
 */
const RUNE_TILE = item("0.113vw", "0.129vw");
/**
 * Used by both btn_use and btn_store, so only one of them may be visible. in_use_lbl is wider but
 * has the same height and offset, and stands in for either.
 */
const ACTION = pin("bottom", 300, 66, 0, -26);
/** The panels of the rune screen begin below the player's panel, under their ribbons. */
const RIBBON_RISE = 22;

/**
 * Tops are written as pixels over 768, the height the screens are drawn for. The rune panels end
 * level: 90 + 666 = 756 and 68 + 688 = 756. The right block starts RIBBON_RISE higher because
 * rune_stats keeps its ribbon inside and lowers its frame by 22, while on the left the ribbon is
 * pushed up out of the block; change one of these numbers and the panels no longer line up.
 * stats_place comes before the buttons so that its content lies under them. On the shop's screen
 * tabs_place ends at 132 and the panel, placed after it, starts at 130, which hides the lower edge
 * of the tabs.
 */
export const layouts: Layouts = {
  "shop/shop_screen": group(fullScreen, [
    picture(whole, "textures:ui/frames/frame_darkening_25", { name: "shade", hidden: true }),
    picture(pin("top", 1380, 116, 0, 52), "textures_ui:shop/awning"),
    picture(pin("bottom", 1380, 118), "textures_ui:shop/counter"),
    group(on(0.5, 132 / 768, "0.88vw", 66, [0.5, 1]), [], { name: "tabs_place" }),
    frame(across(0.93, 952, 552, { down: 130 }), "textures_ui:frames/fr_panel_plain"),
    frame(across(0.864, 884, 528, { down: 142 }), "textures_ui:frames/fr_inset"),
    group(across(0.86, 880, 524, { down: 144 }), [], { name: "goods_place" }),
    signButton("previous", "btn_previous", on(0.035, 0.525, 60, 60), { hidden: true }),
    signButton("next", "btn_next", on(0.965, 0.525, 60, 60), { hidden: true }),
  ]),

  "shop/notice": group(item(700, 490), [emptyNotice(700, { name: "notice_lbl" })]),

  "shop/rune_selection": group(fullScreen, [
    group(
      on(0.085, 90 / 768, "0.42vw", 666, [0, 0]),
      [
        frame(whole, "textures_ui:frames/fr_panel"),
        group(on(0.5, 0.515, "0.4vw", 596), [], { name: "list_place" }),
        group(pin("top", 300, 56, 0, -RIBBON_RISE), [ribbon(300, { text: "shop_consumables" })]),
      ],
      { name: "list_block" },
    ),
    group(
      on(0.525, 68 / 768, "0.435vw", 688, [0, 0]),
      [
        group(whole, [], { name: "stats_place" }),
        button("positiveButton", "btn_use", "shop_consumables_btn_use", ACTION, { fontSize: 24 }),
        button("shopButton", "btn_store", "mission_preview_consumables_shop", ACTION, {
          fontSize: 24,
          hidden: true,
        }),
        line(pin("bottom", 380, 66, 0, -26), heading(24, GOLD), {
          name: "in_use_lbl",
          text: "item_upgrade_btn_equipped",
          align: "centre",
          hidden: true,
        }),
      ],
      { name: "stats_block" },
    ),
  ]),

  "shop/rune_stats": group(whole, [
    frame(across(1, 445, 688 - RIBBON_RISE, { down: RIBBON_RISE }), "textures_ui:frames/fr_panel"),
    ribbon(400, { name: "rune_name" }, 24),
    picture(across(0.94, 418, 350, { down: 60 }), "textures_ui:consumables/market_item_glow"),
    frame(across(0.9, 400, 170, { down: 408 }), "textures_ui:frames/fr_inset"),
    paragraph(across(0.82, 364, 154, { down: 416 }), body(21), {
      name: "rune_description",
      align: "centre",
    }),
    group(
      pin("top", 270, 300, 0, 84),
      [
        icon(whole, undefined, { name: "rune_icon" }),
        icon(at(196, 220, 80, 80), "textures_ui:consumables/fr_cons_counter_ui", {
          name: "rune_badge",
          hidden: true,
          children: [
            line(at(10, 18, 60, 40), number(26), { name: "rune_amount", align: "centre" }),
          ],
        }),
      ],
      { name: "icon_block" },
    ),
  ]),

  "shop/rune_slot": group(RUNE_TILE, [
    icon(whole, "textures_ui:fr_rune_base_ui", { name: "img_slot" }),
  ]),

  "shop/rune_tile": group(RUNE_TILE, [
    icon(whole, "textures_ui:fr_rune_base_ui"),
    icon(whole, "textures_ui:fr_rune_normal_ui"),
    icon(part(0.12, 0.12, 0.76, 0.76), undefined, { name: "icon" }),
    icon(whole, "textures_ui:fr_rune_select_ui", { name: "selection", hidden: true }),
    icon(pin("top left", 34, 34), "textures_ui:consumables/ico_equip_current", {
      name: "equipped_mark",
      hidden: true,
    }),
    icon(pin("bottom right", 50, 50), "textures_ui:consumables/item_counter_badge", {
      children: [line(at(6, 9, 38, 30), heading(20), { name: "amount", align: "centre" })],
    }),
  ]),
};

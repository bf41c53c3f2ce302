// Tiles of heroes, enemies and rewards.
import type { WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { across, at, item, part, pin, whole } from "../kit/placing";
import { body, GOLD, heading, label, line, number, paragraph, WHITE } from "../kit/texts";
import { frame, group, icon, picture, pictureButton } from "../kit/widgets";

/** A reward: a picture in a frame with its name below. Three kinds, one size. */
const REWARD = { width: 170, height: 206 };

/**
 * Fixes the size and leaves all else to the children, which are placed from the top in pixels of
 * the 170 by 206 tile. Whatever is added has to end above 206, and above 136 where caption() is
 * used.
 */
function reward(children: readonly WidgetNode[]): WidgetNode {
  return { __class: "engine.ui.Button", ...item(REWARD.width, REWARD.height), children };
}

/** On a light plate, in the colour of the hero's class: a full outline would fill the digits. */
const LEVEL = { ...heading(22), outline: 0.05, shadow_offset: { x: 0, y: 0 } };

/**
 * Every mark takes the same place in the upper right corner, about 37 by 37 on the 187 by 92 tile.
 * Only one should be shown at a time, since a later one lies over an earlier one.
 */
const mark = (name: string, bitmap: `textures_ui:${string}` | `textures:${string}`) =>
  icon(part(0.78, 0.04, 0.2, 0.4), bitmap, { name, hidden: true });

/**
 * Only x differs between pips. On a tile 187 wide, 0.2 and 0.31 put them about 37 and 58 from the
 * left, just right of class_icon, which ends at 0.19.
 */
const pip = (name: string, x: number) =>
  icon(part(x, 0.68, 0.12, 0.26), "textures_ui:marks/pip_on", { name, hidden: true });

/**
 * Starts at 136 and is 70 high, so it ends at 206, exactly the height of a reward. A taller
 * caption would need a taller REWARD.
 */
const caption = () =>
  paragraph(across(0.98, 120, 70, { down: 136 }), body(16), {
    name: "name_lbl",
    align: "centre",
    atTop: true,
  });

/**
 * Takes the caption's place on a tile without a name: it begins at 134, below a picture that ends
 * at 128.
 */
const amount = (name: string) =>
  line(pin("top", 120, 36, 0, 134), number(26), { name, align: "centre" });

/**
 * Later children lie over earlier ones, so the order is part of the look: selected_background
 * comes first to show only as a rim round the avatar, and the upper rune frame comes after
 * consumable_icon to cover its edges. That icon is 114 high in a slot of 132, hence the 9 above
 * it. An undefined bitmap marks a picture that the layout leaves open. If edit_decal and
 * in_team_decal are both shown, the first covers the second.
 */
export const layouts: Layouts = {
  // The program scales the whole tile, so only the level, whose letters stay, has a size of its own.
  "shared/character_slot": pictureButton(undefined, item(187, 92), undefined, [
    picture(part(-0.03, -0.06, 1.06, 1.12), "textures_ui:frames/tile_selected", {
      name: "selected_background",
      hidden: true,
    }),
    frame(whole, "textures_ui:frames/fr_inset", { name: "bg_locked", hidden: true }),
    icon(whole, undefined, { name: "ico_avatar" }),
    icon(part(0.02, 0.62, 0.17, 0.34), undefined, { name: "class_icon" }),
    picture(at(2, 2, 40, 32), "textures_ui:marks/level_plate"),
    label(at(1, 1, 40, 32), LEVEL, { name: "level_lbl", align: "centre" }),
    pip("synergy1", 0.2),
    pip("synergy2", 0.31),
    group(
      part(0.2, 0.3, 0.78, 0.68),
      [label(whole, heading(15), { name: "train_timer", align: "centre" })],
      { name: "training_block", hidden: true },
    ),
    mark("indicator_green", "textures_ui:icons/ico_ind_green"),
    mark("indicator_yellow", "textures_ui:icons/ico_ind_yellow"),
    mark("indicator_red", "textures_ui:icons/ico_ind_red"),
    icon(part(0.78, 0.56, 0.2, 0.4), "textures:ui/inventory/ico_equip_current", {
      name: "in_team_decal",
      hidden: true,
    }),
    icon(part(0.76, 0.54, 0.22, 0.42), "textures_ui:buttons/btn_edit", {
      name: "edit_decal",
      hidden: true,
    }),
    group(
      part(0.8, 0, 0.2, 0.4),
      [
        icon(whole, "textures_ui:frames/fr_notif"),
        { ...label(whole, heading(18), { align: "centre" }), text: "!" },
      ],
      { name: "notification", hidden: true },
    ),
  ]),

  "shared/character_block": pictureButton(undefined, item(92, 92), undefined, [
    frame(whole, "textures_ui:frames/fr_panel_plain"),
    icon(at(8, 8, 76, 76), undefined, { name: "img_avatar" }),
    icon(at(2, 60, 30, 30), "textures_ui:marks/level_chip"),
    line(at(4, 60, 26, 28), heading(14), { name: "level_lbl", align: "centre" }),
    icon(at(62, 4, 26, 26), "textures_ui:buttons/btn_info", { name: "info_btn", hidden: true }),
  ]),

  "shared/item_block": reward([
    icon(pin("top", 115, 132), undefined, { name: "slot" }),
    icon(pin("top", 92, 92, 0, 18), undefined, { name: "icon" }),
    line(pin("top", 60, 26, -18, 102), number(17, WHITE), { name: "level_lbl" }),
    caption(),
  ]),

  "shared/consumable_block": reward([
    icon(pin("top", 115, 132), "textures_ui:fr_rune_base_ui", { name: "slot" }),
    icon(pin("top", 100, 114, 0, 9), undefined, { name: "consumable_icon" }),
    icon(pin("top", 115, 132), "textures_ui:fr_rune_normal_ui"),
    icon(pin("top", 40, 40, 44, 94), "textures_ui:consumables/item_counter_badge"),
    line(pin("top", 34, 32, 44, 97), number(17, GOLD), { name: "amount_lbl", align: "centre" }),
    caption(),
  ]),

  "shared/currency_block": reward([
    icon(pin("top", 128, 128), undefined, { name: "icon" }),
    amount("currency_amount_lbl"),
  ]),
};

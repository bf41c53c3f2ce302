// After a fight: the header with the rewards, the marks beside each hero's podium, the result of an
// automatic fight.
import type { AssetId, WidgetNode } from "#engine/reflect/layout_file";
import type { Layouts } from "../kit/layouts";
import { at, fullScreen, item, on, part, pin, whole } from "../kit/placing";
import { GAIN, heading, line, number, WHITE } from "../kit/texts";
import {
  bar,
  costButton,
  dialog,
  frame,
  group,
  icon,
  picture,
  pictureButton,
  ribbon,
  row,
} from "../kit/widgets";

/** A sign and its number on a dark field. */
const sum = (name: string, sign: AssetId): WidgetNode[] => [
  frame(whole, "textures_ui:frames/fr_inset"),
  icon(at(10, 6, 44, 44), sign),
  line(at(62, 8, 118, 40), number(25), { name }),
];

/** Grows from its middle when it is shown, so it has a size and a place of its own. */
const gain = (name: string, textName: string, sign: AssetId, x: number) =>
  group(at(x, 66, 190, 56), sum(textName, sign), { name, hidden: true });

/** A short notice above a podium. */
const notice = (width: number, text: string, sign: AssetId): WidgetNode =>
  group(item(width, 40), [
    frame(whole, "textures_ui:frames/fr_inset"),
    icon(at(6, 5, 30, 30), sign),
    line(at(42, 3, width - 50, 33), heading(16, GAIN), { text }),
  ]);

/**
 * The round sign at the left end of the level bar, 48 on each side. The bar begins at 36, so the
 * chip covers its first 12 units and must come after it in the list. The highlighted sign is
 * placed by its own numbers, 4 further out on each side: 48 + 8 = 56.
 */
const LEVEL_CHIP = at(0, 0, 48, 48);
/**
 * Used for both the plain and the highlighted level number, so the larger one appears exactly over
 * the other when level_up_hl is shown. The middle of the text is at 4 + 20 = 24, half the chip's
 * width. Giving one of them a different place would make the number jump.
 */
const CHIP_TEXT = at(4, 5, 40, 36);

/**
 * In the header the two visible sums run from 120 to 310 and from 330 to 520, so the pair is
 * centred on 320, half of 640. The chest block is centred there too, from 225 to 415, and would
 * overlap both sums if shown with them. A notice 212 wide leaves 212 - 50 = 162 for its text after
 * the sign. In the hero block of the automatic fight the bar starts at 90, which keeps the space
 * above it free for the tile, and the gained experience follows at 114.
 */
export const layouts: Layouts = {
  "fight/fight_result/header": group(item(640, 130), [
    ribbon(640, { name: "victory_label", text: "fight_victory" }, 28),
    line(at(34, 1, 572, 42), heading(28), {
      name: "defeat_label",
      text: "fight_defeat",
      align: "centre",
    }),
    // An arena fight gives no reputation, any other no rating: both have the same place.
    gain("soft_currency_block", "soft_currency_lbl", "textures_ui:ico_soft", 120),
    gain("xp_block", "xp_lbl", "textures_ui:ico_reputation", 330),
    gain("pvp_rate_block", "pvp_rate_lbl", "textures_ui:icons/ico_rating", 330),
    group(at(225, 66, 190, 56), [], { name: "chest_block", hidden: true }),
  ]),

  "fight/fight_result/level_block": group(item(188, 48), [
    picture(part(-0.12, -0.5, 1.24, 2), "textures_ui:hl_grey", {
      name: "level_bg_hl",
      hidden: true,
    }),
    bar(at(36, 10, 152, 28), "blue", { name: "exp_progress_bar" }),
    icon(LEVEL_CHIP, "textures_ui:marks/level_chip"),
    line(CHIP_TEXT, heading(21), { name: "level_lbl", align: "centre" }),
    group(
      whole,
      [
        icon(at(-4, -4, 56, 56), "textures_ui:marks/pip_on"),
        line(CHIP_TEXT, heading(23), { name: "level_lbl_hl", align: "centre" }),
        line(at(48, 7, 136, 32), heading(19), { text: "fight_hero_levelup", align: "centre" }),
      ],
      { name: "level_up_hl", hidden: true },
    ),
  ]),

  "fight/fight_result/exp_block": group(item(150, 44), [
    line(at(0, 0, 150, 44), heading(32, GAIN), { name: "exp_label", align: "centre" }),
  ]),

  "fight/fight_result/training_block": notice(
    212,
    "hero_training_exp_full",
    "textures_ui:icons/ico_ind_green",
  ),

  "team/heroes_collection/lvl_cap_block": notice(
    212,
    "hero_training_lvl_cap",
    "textures_ui:icons/ico_ind_yellow",
  ),

  "fight/fight_result/item_block": pictureButton(undefined, item(84, 96), undefined, [
    icon(on(0.5, 0.46, 66, 66), undefined, { name: "icon" }),
    line(at(10, 66, 50, 24), number(16, WHITE), { name: "level_lbl" }),
  ]),

  "fight/fight_result/autofight_result": group(fullScreen, [
    picture(pin("centre", 1366, 768), "textures_ui:mission_result/bg_collectloot"),
    dialog({ width: 860, height: 590, title: { text: "autofight_modal_title" }, isBrief: true }, [
      row({ ...pin("top", 700, 156, 0, 80), hsize_policy: 1 }, 30, [], { name: "heroes_list" }),
      row({ ...pin("top", 800, 220, 0, 246), hsize_policy: 1 }, 14, [
        group(
          item(190, 220),
          [
            group(at(0, 46, 190, 56), sum("reputation_lbl", "textures_ui:ico_reputation")),
            group(at(0, 118, 190, 56), sum("soft_lbl", "textures_ui:ico_soft")),
          ],
          { name: "rewards_block" },
        ),
        // As wide as its tiles need, up to this.
        group(item(600, 220), [frame(whole, "textures_ui:frames/fr_inset")], {
          name: "loot_block",
        }),
      ]),
      costButton(
        "positive",
        "btn_repeat",
        "autofight_btn_repeat",
        "textures_ui:icons/ico_energy",
        pin("bottom", 300, 68, 0, -32),
        { fontSize: 24 },
      ),
    ]),
  ]),

  // The hero's tile comes at its upper edge.
  "fight/fight_result/autofight_result_hero_block": group(item(190, 156), [
    bar(at(10, 90, 170, 22), "blue", { name: "exp_progress_bar" }),
    line(at(0, 114, 190, 36), heading(21, GAIN), {
      name: "exp_lbl",
      align: "centre",
      hidden: true,
    }),
  ]),
};

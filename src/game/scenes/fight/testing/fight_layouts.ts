// The layouts of the fight's screens, with nothing but the parts that the program reaches for.
import { box, part } from "../../../testing/test_layouts";

/**
 * For parts that start out of sight, so a test that sees one knows that the program has shown it.
 */
const hidden = (type: string, name: string) => part(type, name, { hidden: true });

/** At the lower edge, 110 px apart. */
const block = (name: string, index: number, children: object[]) =>
  part("Widget", `${name}_block_${index}`, {
    size: { width: 100, height: 100 },
    origin: { x: 110 * (index - 1), y: 0 },
    children,
  });

/**
 * Names count from 1 while the scene's slots count from 0, so btn_ability_1 belongs to slot 0. The
 * locked and inactive decals start visible: finding one hidden means that the program has hidden
 * it.
 */
const abilityBlock = (index: number) =>
  block("ability", index, [
    part("ImageButton", `btn_ability_${index}`, {
      size: { width: 100, height: 100 },
      children: [
        hidden("Image", "img_icon"),
        hidden("Label", "lbl_timer"),
        hidden("Image", "img_dead_decal"),
        part("Image", "img_locked_decal"),
        part("Image", "img_inactive_decal"),
        hidden("Image", "img_selected_decal"),
      ],
    }),
  ]);

/**
 * Unlike the ability buttons, these parts have the same names in each block, so a lookup has to
 * start from the block and not from the root. The button starts hidden and the lock visible, which
 * is the look of a closed slot until the program changes it.
 */
const consumableBlock = (index: number) =>
  block("consumable", index, [
    part("ImageButton", "btn_consumable", { size: { width: 100, height: 100 }, hidden: true }),
    part("Image", "consumable_icon"),
    hidden("Image", "selected_decal"),
    hidden("Image", "used_decal"),
    hidden("Image", "inactive_decal"),
    part("Image", "locked_decal"),
  ]);

/**
 * For "xp" this gives an xp_block that holds an xp_lbl, so a reward can be shown or hidden
 * together with its text.
 */
const reward = (name: string) => box(`${name}_block`, part("Label", `${name}_lbl`));

/**
 * The keys are the paths that the program loads, without the "ui:" in front. Names and types must
 * match what it requires, and some nesting matters as well: the announcement sets the height of
 * the parents of main_info and character_description, so each of them needs a holder of its own.
 */
export const FIGHT_LAYOUTS = {
  "fight/fight_scene/abilities.json": box(
    "abilities",
    box("ability_widgets_block", ...[1, 2, 3].map(abilityBlock)),
  ),
  "fight/fight_scene/consumables_fight.json": box(
    "consumables",
    box("consumable_widgets_block", ...[1, 2, 3].map(consumableBlock)),
  ),
  "fight/fight_scene/rage_bar.json": box(
    "rage",
    part("ProgressBar", "rage_bar"),
    part("Label", "lbl_rage"),
  ),
  "fight/fight_scene/fight_menu.json": box(
    "menu",
    part("TextButton", "btn_quit"),
    part("TextButton", "btn_back"),
    box("audio_holder"),
  ),
  "fight/fight_scene/unit_announcement.json": box(
    "announcement",
    box(
      "info_block",
      box(
        "main_info_holder",
        box("main_info", part("Label", "character_name"), part("Label", "character_type")),
      ),
      box("character_description_holder", part("Label", "character_description")),
    ),
    part("TextButton", "btn_next"),
  ),
  "shared/audio_toggle.json": box(
    "audio_toggle",
    part("ImageButton", "btn_sounds", { children: [part("Image", "ico_sounds")] }),
    part("ImageButton", "btn_music", { children: [part("Image", "ico_music")] }),
  ),
  "shared/tutorial_selection.json": part("Widget", "tutorial_selection", {
    hidden: true,
    children: [part("Image", "darkening"), part("Image", "hl")],
  }),
  "fight/fight_result/header.json": box(
    "header",
    part("Label", "victory_label"),
    part("Label", "defeat_label"),
    reward("soft_currency"),
    reward("xp"),
    reward("pvp_rate"),
  ),
  "fight/fight_result/level_block.json": box(
    "level",
    part("Label", "level_lbl"),
    part("ProgressBar", "exp_progress_bar"),
    hidden("Widget", "level_bg_hl"),
    part("Widget", "level_up_hl", { hidden: true, children: [part("Label", "level_lbl_hl")] }),
  ),
  "fight/fight_result/exp_block.json": box("exp", part("Label", "exp_label")),
  "fight/fight_result/training_block.json": box("training"),
  "team/heroes_collection/lvl_cap_block.json": box("cap"),
};

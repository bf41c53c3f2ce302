// Fills what the program fills in the game, so that a layout is seen as players see it.
import { engine } from "#engine/globals";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import type { Widget } from "#engine/ui/widget";
import { LocalizedString } from "#game/core/l10n/localized_string";
import { fillContainer } from "./sample_contents";

/** The first pattern that fits the widget's name gives its text. */
const TEXTS: readonly [RegExp, string][] = [
  [/lbl_clan/, "[Silver Wardens]"],
  [/additional_lbl/, "Best deal!"],
  [/in_stock/, "Available: 12"],
  [/lbl_description/, "Ability Power + 10%"],
  [/max_lvl/, "Max. 25"],
  [/^sum$/, "+400"],
  [/value_add/, "+12"],
  [/^value$/, "1284"],
  [/timeToFinish/, "1h 25m"],
  [/^text2$/, "120"],
  [/arc_label|arc_name/, "The Burning City"],
  [/arc_progress/, "77% explored"],
  [/available/, "Runes are now available!"],
  [/client_id|player_id|lbl_id/, "id: 7c41-20e9-5b3d"],
  [/timer|timeToFinish/, "12:48"],
  [/ago|seen|sent/, "25m ago"],
  [/lvls/, "5-10"],
  [/members/, "12/30"],
  [/^text[12]$|^lbl$/, "Caption"],
  [/_energy$/, "7/30"],
  [/reputation_lbl/, "3.4K/12K"],
  [/next_lvl_lbl/, "On Rank 7:"],
  [/next_lvl_feature/, "- Max Hero level increased to 25"],
  [/notif/, "3"],
  [/lvl|level|position|^number/, "24"],
  [/progress/, "77% explored"],
  [/task/, "Complete missions (difficulty 12+) (1 / 3)"],
  [
    /description|^text$|message/,
    "The wardens hold the northern gate, but their fires grow dim. Somebody has to walk into the fog and bring back word before the night ends.",
  ],
  [/type/, "Human"],
  [/header|title|mission_name|chapter/, "The Northern Gate"],
  [/clan_name|lbl_clan/, "Silver Wardens"],
  [/name/, "Korvald the Bold"],
  [/locked|unlock/, "Rank #7 required"],
  [
    /power|rating|amount|price|currency|reward|cost|soft|hard|exp|xp|value|sum|reputation|rank/,
    "12 450",
  ],
];

/**
 * The first fitting row wins here as well, so narrow patterns stand above wide ones. `ico_avatar`
 * must meet its own row before `avatar`, and the last row would catch `class_icon` and
 * `mission_icon` if it stood higher.
 */
const PICTURES: readonly [RegExp, string][] = [
  [/item_icon/, "textures_ui:consumables/cons_heal_small_ui"],
  [/speaker/, "textures:ui/dialogs/speakers_icons/korvald_base"],
  [/^avatar$/, "textures:ui/sad_fibbet"],
  [/^ico_avatar/, "arcs_arc00_ui:avatar_for_collection_korvald_border"],
  [/img_icon/, "textures_ui:abl_shield"],
  [/^slot$/, "textures:ui/inventory/slot_item_Rare"],
  [/avatar/, "textures:ui/leaderboard/ico_avatar_empty"],
  [/class_icon|hero_icon/, "textures_ui:ico_class_2_big"],
  [/consumable_icon|item_icon/, "textures_ui:consumables/cons_heal_small_ui"],
  [/arc_img/, "textures_ui:content/arcs/arc00_img"],
  [/img_small|top_img/, "textures_ui:content/arcs/arc00_img_small1"],
  [/bottom_img/, "textures_ui:content/arcs/arc00_img_small2"],
  [/mission_icon/, "textures_ui:daily_mission_1"],
  [/arc_image/, "arcs_arc00_map:map_arc_illustration_0"],
  [/^icon$|ico/, "textures_ui:ico_soft"],
];

/** The map's buttons, whose pictures change with what is open to the player. */
const DESTINATIONS: Readonly<Record<string, string>> = {
  btn_arcs: "act",
  btn_items: "gear",
  btn_heroes: "heroes",
  btn_shop: "shop",
  btn_arena: "arena_locked",
  btn_leaderboard: "hall",
  btn_clans: "clans",
};

/**
 * Gives undefined when no row fits. The patterns carry no `g` flag; with one, `test` would
 * remember its position from call to call and miss matches.
 */
const fitting = (table: readonly [RegExp, string][], name: string) =>
  table.find(([pattern]) => pattern.test(name))?.[1];

const isThere = (picture: string) => !!engine.assets.getPictureUrl(picture);

/** `path` is the layout's: some names are common to many. */
export function fillSamples(widget: Widget, path: string): void {
  // Taken once, as the texts, the pictures and the bar below all go by it; a widget without a name
  // gets none of these three.
  const name = widget.getName();
  // What comes in is filled there, as a layout of its own.
  const children = [...widget.getChildren()];
  // Hands over this very function, so the two call each other down the tree, each layout that
  // comes in under its own path. The children were copied before, or the newcomers would be filled
  // a second time under this layout's path.
  fillContainer(widget, path, fillSamples);
  // Empty for a layout that is only now being brought in, since it joins its container after it is
  // filled.
  const parent = widget.getParent()?.getName() ?? "";
  const destination = DESTINATIONS[parent];
  // The button is known by its parent: inside `btn_arena` it gets `textures_ui:ico_arena_locked`.
  if (destination && widget instanceof ImageButton) {
    widget.setStates({ normal: `textures_ui:ico_${destination}` });
  }
  // Inside `btn_shop` the key becomes `navigation_shop`. This stands before the general step for
  // labels, which leaves a label that already has a text.
  if (destination && widget instanceof Label) {
    widget.setText(new LocalizedString(parent.replace("btn", "navigation")));
  }
  if (widget instanceof Label && name && !widget.getText()) {
    // `mission_name` becomes "The Northern Gate", because the row for titles stands above the one
    // for `name`. A name that no row fits is shown itself, which makes the gap in `TEXTS` visible.
    widget.setText(fitting(TEXTS, name) ?? name);
  }
  // A value of zero counts as unset, so an empty bar is filled to 0.6 too.
  if (widget instanceof ProgressBar && name && !widget.getValue()) widget.setValue(0.6);
  if (widget instanceof Image && name && !widget.getBitmap()) {
    const picture = fitting(PICTURES, name);
    // A picture that the pack lacks is replaced by a stock one; an image whose name fits no row
    // stays bare.
    if (picture) widget.setBitmap(isThere(picture) ? picture : "textures_ui:loader_start");
  }
  // These belong to the same layout, so they keep its path for the lookup in `CONTENTS`.
  for (const child of children) fillSamples(child, path);
}

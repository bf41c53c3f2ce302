// Fills what the program fills in the game, so that a layout is seen as players see it.
import { engine } from "../../engine/globals";
import { loadLayout } from "../../engine/reflect/load_layout";
import { Image } from "../../engine/ui/image";
import { Label } from "../../engine/ui/label";
import type { Widget } from "../../engine/ui/widget";
import type { Anchor } from "../../engine/ui/widget_sizing";
import type { SizeValue } from "../../engine/units";

/** The first pattern that fits the widget's name gives its text. */
const TEXTS: readonly [RegExp, string][] = [
  [/client_id|player_id|lbl_id/, "id: 7c41-20e9-5b3d"],
  [/timer|timeToFinish/, "12:48"],
  [/ago|seen|sent/, "25m ago"],
  [/lvls/, "5-10"],
  [/members/, "12/30"],
  [/^text[12]$|^lbl$/, "Caption"],
  [/energy/, "7/30"],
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

const PICTURES: readonly [RegExp, string][] = [
  [/speaker/, "textures:ui/dialogs/speakers_icons/korvald_base"],
  [/^ico_avatar/, "arcs_arc00_ui:avatar_for_collection_korvald_border"],
  [/img_icon/, "textures_ui:abl_shield"],
  [/^slot$/, "textures:ui/inventory/slot_item_Rare"],
  [/avatar/, "textures:ui/leaderboard/ico_avatar_empty"],
  [/class_icon|hero_icon/, "textures_ui:ico_class_2"],
  [/consumable_icon|item_icon/, "textures_ui:consumables/cons_heal_small_ui"],
  [/arc_im/, "textures_ui:content/arcs/arc00_img"],
  [/img_small|top_img/, "textures_ui:content/arcs/arc00_img_small1"],
  [/bottom_img/, "textures_ui:content/arcs/arc00_img_small2"],
  [/mission_icon/, "textures_ui:daily_mission_1"],
  [/^icon$|ico/, "textures_ui:ico_soft"],
];

/** What the program puts into a container: a layout, how often, how large, where if not in a row. */
const CONTENTS: Readonly<
  Record<string, readonly [layout: string, count: number, size?: SizeValue, anchor?: Anchor]>
> = {
  heroes_list: ["shared/character_slot", 3, { width: "0.111vw", height: "0.0546vw" }],
  avatars_block: ["shared/character_slot", 3],
  slot_1: ["shared/character_slot", 1, { width: "0.137vw", height: "0.0673vw" }],
  slot_2: ["shared/character_slot", 1, { width: "0.137vw", height: "0.0673vw" }],
  slot_3: ["shared/character_slot", 1, { width: "0.137vw", height: "0.0673vw" }],
  items_reward_block: ["fight/fight_result/item_block", 4],
  loot_block: ["shared/consumable_block", 4],
  consumables_block: [
    "fight/fight_scene/consumables",
    1,
    undefined,
    { parent: { x: 0.5, y: 0.66 }, self: { x: 0.5, y: 0.5 } },
  ],
  page_indicators: ["campaign/arc_selection/page_indicator", 8],
  arcs_blocks: [
    "campaign/arc_selection/open_arc",
    1,
    undefined,
    { parent: { x: 0.5, y: 0.5 }, self: { x: 0.5, y: 0.5 } },
  ],
  top3_container: ["leaderboard/top3", 1],
  top100_container: ["leaderboard/top100_player_block", 4],
  toparound_container: ["leaderboard/top100_player_block", 3],
};

function fillContainer(widget: Widget): void {
  const [layout, count, size, anchor] = CONTENTS[widget.getName()] ?? [];
  if (!layout || !engine.assets.getUrl(`ui:${layout}.json`)) return;
  for (let i = 0; i < (count ?? 0); i++) {
    const content = loadLayout(`ui:${layout}.json`);
    if (size) content.setSize(size);
    if (anchor) content.setAnchor(anchor);
    widget.addChild(content);
  }
}

const fitting = (table: readonly [RegExp, string][], name: string) =>
  table.find(([pattern]) => pattern.test(name))?.[1];

export function fillSamples(widget: Widget): void {
  const name = widget.getName();
  fillContainer(widget);
  if (widget instanceof Label && name && !widget.getText()) {
    widget.setText(fitting(TEXTS, name) ?? name);
  }
  if (widget instanceof Image && name && !widget.getBitmap()) {
    const picture = fitting(PICTURES, name);
    if (picture) widget.setBitmap(picture);
  }
  for (const child of widget.getChildren()) fillSamples(child);
}

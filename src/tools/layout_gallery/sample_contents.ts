// What the game's screens put into layouts and where they put these: other layouts, in number and size.
import { engine } from "#engine/globals";
import { loadLayout } from "#engine/reflect/load_layout";
import type { Widget } from "#engine/ui/widget";
import type { Anchor } from "#engine/ui/widget_sizing";
import type { SizeValue } from "#engine/units";

/**
 * One entry of `CONTENTS`. `fillContainer` loads `layout`, then applies the size, anchor, scale
 * and switches given here. A field left out keeps what the layout itself or `PLACES` has set.
 */
interface Content {
  layout: string;
  /**
   * Without it one copy is made. All copies get the same size and anchor, so a count above one
   * suits a container that arranges its children; layouts that need different places are mapped to
   * entries of their own, as the stat blocks of the hero level-up are.
   */
  count?: number;
  size?: SizeValue;
  /** Without one the container has a row or column. */
  anchor?: Anchor;
  /**
   * Zero counts as not given, since `fillContainer` tests it for truth.
   */
  scale?: number;
  /** Widgets in it that are switched as the game does. */
  shown?: readonly string[];
  /**
   * Applied after `shown`, so a name in both lists ends up hidden.
   */
  hidden?: readonly string[];
}

/**
 * The first pair is the point in the parent, the second the point of the widget that is laid on
 * it. Each missing part of the second repeats its fellow in the first: `anchor(0.1, 0.1, 0)` gives
 * a self of x 0, y 0.1.
 */
const anchor = (x: number, y: number, selfX = x, selfY = y): Anchor => ({
  parent: { x, y },
  self: { x: selfX, y: selfY },
});
/**
 * One object shared by several entries and places: a change to its fields would show in all of
 * them.
 */
const MIDDLE = anchor(0.5, 0.5);

/**
 * The base of the character slots. Entries spread it first and then name their own fields, so a
 * `size` that follows `...slot` replaces this one.
 */
const slot: Content = {
  layout: "shared/character_slot",
  size: { width: "0.137vw", height: "0.0673vw" },
};
/**
 * For the arcs left and right of the middle one, which has the same anchor but keeps its own
 * scale.
 */
const sideCard = { anchor: MIDDLE, scale: 0.7 };

/** By the container's name, or by layout and name where the name is a common one; "root" is the layout itself. */
const CONTENTS: Readonly<Record<string, readonly Content[]>> = {
  heroes_block: [{ ...slot, count: 3, size: { width: "0.1074vh", height: "0.1074vh" } }],
  heroes_list: [{ ...slot, count: 3, size: { width: "0.111vw", height: "0.0546vw" } }],
  avatars_block: [{ ...slot, count: 3 }],
  slot_1: [slot],
  slot_2: [slot],
  slot_3: [slot],
  items_reward_block: [{ layout: "fight/fight_result/item_block", count: 4 }],
  loot_block: [{ layout: "shared/consumable_block", count: 4 }],
  consumables_block: [{ layout: "fight/fight_scene/consumables" }],
  page_indicators: [{ layout: "campaign/arc_selection/page_indicator", count: 8 }],
  "campaign/arc_selection/arc_selection/left_block": [
    {
      layout: "campaign/arc_selection/open_arc",
      ...sideCard,
      shown: ["inactive_beams", "inactive_over"],
      hidden: ["active_beams", "active_frame", "top_block", "bottom_block"],
    },
  ],
  "campaign/arc_selection/arc_selection/center_block": [
    { layout: "campaign/arc_selection/open_arc", anchor: MIDDLE },
  ],
  "campaign/arc_selection/arc_selection/right_block": [
    { layout: "campaign/arc_selection/closed_arc", ...sideCard },
  ],
  balloon_body: [{ layout: "shared/dialog/dialog_speaker_name", anchor: anchor(0.12, 0, 0, 0.5) }],
  top3_container: [{ layout: "leaderboard/top3" }],
  top100_container: [
    {
      layout: "leaderboard/top100_player_block",
      count: 4,
      shown: ["background_top100", "ico_rating_top100"],
    },
  ],
  toparound_container: [
    {
      layout: "leaderboard/top100_player_block",
      count: 3,
      shown: ["background_toparound", "ico_rating_top100"],
    },
  ],
  "team/hero_levelup/hero_levelup_modal/root": [
    { layout: "team/team_selection/power_block", anchor: anchor(0.145, 0.48, 0, 0.5) },
    ...[0.509, 0.65, 0.791].map((x) => ({
      layout: "team/hero_levelup/hero_levelup_stat_block",
      anchor: anchor(x, 0.317, 0, 0),
      shown: ["value_add"],
    })),
    ...[0.23, 0.41, 0.59, 0.77].map((x) => ({
      layout: "team/hero_levelup/hero_levelup_stat_block",
      anchor: anchor(x, 0.687, 0, 0),
      hidden: ["icon"],
      shown: ["value_add"],
    })),
  ],
  "shop/opened_container/loot_block": [0, 1, 2, 3, 4].map((i) => ({
    layout: i % 2 ? "shared/item_block" : "shared/currency_block",
    anchor: anchor(i < 4 ? 0.11 + 0.26 * i : 0.5, i < 4 ? 0 : 1, 0.5),
  })),
  "team/team_selection/team_selection/root": [
    {
      layout: "team/team_selection/class_synergy_block",
      anchor: anchor(0.2, 0.6),
      shown: ["synergy1", "synergy2"],
    },
    { layout: "team/team_selection/power_block", anchor: anchor(0.3, 0.6) },
    { layout: "team/team_selection/edit_hero_popup", anchor: anchor(0.5, 0.5) },
  ],
  message_scroll: [
    { layout: "clans/chat_message", anchor: anchor(0.1, 0.1, 0), shown: ["ico_admin"] },
    { layout: "clans/chat_message_current_player", anchor: anchor(0.5, 0.5, 0) },
  ],
  "profile/profile_block/root": [
    { layout: "profile/team_block", anchor: anchor(0.5, 0.6, 0.5, 0) },
  ],
  "leaderboard/leaderboard/root": [
    { layout: "leaderboard/player_position", anchor: anchor(0.93, 0.8969, 0.5, 1) },
  ],
  "shared/restore_energy_modal/background": [0.1055, 0.8945].map((x) => ({
    layout: "shop/shop_item_block",
    size: { width: "0.2593vh", height: "0.3574vh" },
    anchor: anchor(x, 0.9004, Math.round(x), 1),
    hidden: ["backlight"],
  })),
};

/** Of names that stand in many rows, all. */
export function setHiddenAll(widget: Widget, name: string, isHidden: boolean): void {
  // The widget handed in is tested too, not only what lies below it. Without a match nothing
  // happens and nothing is reported.
  if (widget.getName() === name) widget.setHidden(isHidden);
  // The search goes on below a match, so widgets of the same name inside one another are all
  // reached.
  for (const child of widget.getChildren()) setHiddenAll(child, name, isHidden);
}

/** Places that the screens give to whole layouts. */
const PLACES: Readonly<Record<string, Anchor>> = {
  "campaign/arc_selection/arc_selection": anchor(0.01, 0.984, 0, 1),
  "menu/navigation/navigation_panel": anchor(0.5, 0.9917, 0.5, 1),
  // The dashboard's corners stand around the middle, on a field 998 wide.
  "menu/dashboard/profile_widget": anchor(0.5, 0.3813, 0.881, 1),
  "menu/dashboard/clan_widget": anchor(0.5, 0.3813, -0.194, 1),
  "menu/dashboard/daily_missions_widget": anchor(0.5, 0.8424, 0.289, 1),
  "team/heroes_collection/apply_exp_sphere_block": MIDDLE,
  "team/heroes_collection/locked_hero_modal": MIDDLE,
  "team/team_replace/right_block": anchor(0.991, 0.984, 1, 1),
  "team/team_selection/team_selection": anchor(0.009, 0.984, 0, 1),
  "clans/clans_list_entry": anchor(0.5, 0.25, 0.5),
  "clans/search_line": anchor(0.5, 0.1083, 0.5, 0),
  "clans/clan_info_header": anchor(0.5, 0.2, 0.5, 0),
  "clans/members_list_entry": anchor(0.5, 0.36, 0.5, 0),
  "clans/invited_list_entry": anchor(0.1005, 0.47, 0, 0),
  "clans/accept_deny_btns_block": anchor(0.8995, 0.474, 1, 0),
  "shared/bookmarks": anchor(0.5, 0.176, 0.5, 1),
  "shop/shop_currency_item": anchor(0.8, 0.5, 0.5),
  "shop/container_line": anchor(0.4, 0.2, 0.5),
  "shop/additional_info": anchor(0.991, 0.984, 1, 1),
  "shop/transfer_widget": anchor(0.3, 0.984, 0.5, 1),
  "campaign/map/team_icons": anchor(0.09, 0.4722, 0.5, 0.5),
};

/**
 * Gives a fresh widget at each call, already at its place from `PLACES` if it has one. An anchor
 * that `fillContainer` sets afterwards replaces that place.
 */
export function makeLayout(path: string): Widget | undefined {
  // Asked before loading, so that a layout without a file gives undefined, which callers have to
  // handle.
  if (!engine.assets.getUrl(`ui:${path}.json`)) return undefined;
  const layout = loadLayout(`ui:${path}.json`);
  const place = PLACES[path];
  if (place) layout.setAnchor(place);
  return layout;
}

/**
 * Fills one container and, through `fill`, whatever it puts there, to any depth. `fill` is handed
 * in because samples.ts imports this module and would otherwise have to be imported back. A layout
 * that came to contain itself through `CONTENTS` would recurse without end.
 */
export function fillContainer(
  container: Widget,
  path: string,
  fill: (widget: Widget, path: string) => void,
): void {
  // A widget without a parent counts as the layout itself, whatever its own name is.
  const name = container.getParent() ? container.getName() : "root";
  // The longer key replaces the common one, the two are not merged: `loot_block` in
  // `shop/opened_container` gets the five anchored blocks listed for that layout, not the four
  // consumables listed under the bare name.
  for (const content of CONTENTS[`${path}/${name}`] ?? CONTENTS[name] ?? []) {
    for (let i = 0; i < (content.count ?? 1); i++) {
      const widget = makeLayout(content.layout);
      // Ends the filling of this container, later entries included; what was added before stays.
      if (!widget) return;
      if (content.size) widget.setSize(content.size);
      if (content.anchor) widget.setAnchor(content.anchor);
      if (content.scale) widget.setScale(content.scale);
      // Switched before `fill` runs, so this touches the layout's own widgets and not those of the
      // same name in layouts that `fill` brings in.
      for (const shown of content.shown ?? []) setHiddenAll(widget, shown, false);
      for (const hidden of content.hidden ?? []) setHiddenAll(widget, hidden, true);
      // Has to come before `addChild`: while the widget has no parent it is looked up as "root" of
      // its own layout. Added first, it would be looked up by its own name.
      fill(widget, content.layout);
      container.addChild(widget);
    }
  }
}

// The tile that stands for one of the player's heroes wherever heroes are listed.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { type Length, units } from "#engine/units";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Color } from "#platform/geometry";
import { UpdateAvatarIndicators, UpdateAvatarSynergy } from "./avatar_refresh";
import type { AvatarTile } from "./avatar_tile";
import { heroRecord } from "./hero_records";
import { DefaultHeroStateDataSource } from "./hero_state";

/**
 * Both flags decide which methods the tile gets: one that is left out means that the matching
 * `updateIndicator` or `updateSynergy` does not exist on it.
 */
export interface AvatarSettings {
  /** The tile keeps its proportions and fits inside; a side that is absent or 0 follows the other. */
  size?: { width?: Length; height?: Length };
  /** Keeps level, training and its marks up to date. */
  indicators?: boolean;
  /** Pips for the synergies that the hero has in the campaign's team. */
  synergy?: boolean;
  /**
   * Shows "edit_decal"; when it is absent the decal is hidden, whatever the layout says.
   */
  btnEdit?: boolean;
  /** Without effect. */
  btnInfo?: boolean;
}

/**
 * Keyed by the icon of the hero's class, not by the class itself. An icon that is missing here
 * leaves the level label in the colour of its layout.
 */
const LEVEL_COLOURS: Readonly<Record<string, Color>> = {
  "textures_ui:ico_class_1": { r: 2, g: 96, b: 255, a: 255 },
  "textures_ui:ico_class_2": { r: 255, g: 0, b: 219, a: 255 },
  "textures_ui:ico_class_3": { r: 38, g: 237, b: 0, a: 255 },
  "textures_ui:ico_class_4": { r: 248, g: 227, b: 37, a: 255 },
  "textures_ui:ico_class_5": { r: 139, g: 37, b: 255, a: 255 },
  "textures_ui:ico_class_6": { r: 255, g: 0, b: 86, a: 255 },
};

/**
 * Loads the layout, fits it to the size, fills in what stays fixed for this hero, then hangs the
 * refreshing methods on the button. The level is written here once; without `indicators` nothing
 * in this function renews it.
 */
export function CreateAvatarWidget(
  playerHero: PlayerHero,
  settings: AvatarSettings = {},
  dataSource = new DefaultHeroStateDataSource(),
): AvatarTile {
  const button = loadLayout("ui:shared/character_slot.json", ImageButton);
  const parts = Widget.buildChildrenMap(button);
  if (settings.size) fitInto(button, settings.size);
  button.setTag({ playerHero, dataSource, heroDisabled: false });

  const hero = heroRecord(playerHero.heroId);
  const classIcon = hero.getClazz()?.iconRes;
  const level = parts.require("level_lbl", Label);
  const colour = LEVEL_COLOURS[classIcon ?? ""];
  parts.require("ico_avatar", Image).setBitmap(`${hero.getIconResourceId()}_border`);
  parts.require("class_icon", Image).setBitmap(classIcon);
  parts.require("edit_decal", Widget).setVisible(settings.btnEdit === true);
  level.setText(playerHero.levelId);
  if (colour) level.setFontColor(colour);

  // `Object.assign` returns the button itself, so tile and button are one object and the tag set
  // above stays reachable. Spreading `false` or `undefined` adds no property, which is why
  // `update` calls both refreshers with `?.`.
  const tile = Object.assign(button, {
    parts,
    setNotificationVisible: (isVisible: boolean) =>
      parts.require("notification", Widget).setVisible(isVisible),
    ...(settings.indicators && { updateIndicator: UpdateAvatarIndicators }),
    ...(settings.synergy && { updateSynergy: UpdateAvatarSynergy }),
  }) as AvatarTile;
  // Takes the place of the inherited `update` on this one object, so `__updateSelf` has to be
  // called by hand. The refreshers are called on the tile, which makes it their `this`.
  tile.update = (dt) => {
    tile.__updateSelf(dt);
    tile.updateIndicator?.();
    tile.updateSynergy?.();
  };
  return tile;
}

/**
 * Scales by the smaller of the given ratios. A tile of 100 by 120 with a box of 50 by 90 has
 * ratios 0.5 and 0.75, so it becomes 50 by 60.
 */
function fitInto(tile: Widget, { width = 0, height = 0 }: NonNullable<AvatarSettings["size"]>) {
  const ratios = [units.map(width) / tile.getWidth(), units.map(height) / tile.getHeight()];
  // A side of 0 gives the ratio 0; if it stayed in, the minimum would shrink the tile to nothing.
  const given = ratios.filter((ratio) => ratio > 0);
  if (given.length === 0) return;
  const scale = Math.min(...given);
  tile.setSize(tile.getWidth() * scale, tile.getHeight() * scale);
}

// The preview's tiles of enemies and loot, and the rows in which they stand.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import type { Mob } from "#game_core/model/units/mob";
import type { Size } from "#platform/geometry";
import { rarityPlate, showItemIcon } from "../../../client/ui/items/item_looks";
import { ScrollList } from "../../../client/ui/lists/scroll_list";
import { Utils } from "../../../client/ui/utils";

/** Px between two tiles. */
const SPACING = 6;

/**
 * Both tile sizes are in px, the unit of `SPACING`, since `rowWidth` adds the two together.
 */
export const ENEMY_TILE: Size = { width: 92, height: 92 };
export const ITEM_TILE: Size = { width: 84, height: 96 };

export interface EnemyTag {
  character: Mob;
  lvl: number;
}

/**
 * The tag on the finished tile is the whole `EnemyTag`, so whoever handles a tap can read the mob
 * and its level back from the button.
 */
export function makeEnemyTile(tag: EnemyTag): ImageButton {
  const tile = loadLayout("ui:shared/character_block.json", ImageButton);
  const portrait = Utils.getMobAvatar(tag.character.getIconResourceId() ?? "");
  tile.requireChild("img_avatar", Image).setBitmap(portrait);
  tile.requireChild("info_btn", Widget).setHidden(false);
  tile.requireChild("level_lbl", Label).setText(tag.lvl);
  tile.setTag(tag);
  return tile;
}

export function makeItemTile(item: Item): ImageButton {
  const tile = loadLayout("ui:fight/fight_result/item_block.json", ImageButton);
  const slot = rarityPlate(item);
  // A tile has one plate for its rarity, and setting it for both states keeps the same picture
  // while the tile is pressed.
  tile.setStates({ normal: slot, pressed: slot });
  showItemIcon(tile.requireChild("icon", Image), item);
  // The number on an item's tile is the level it requires, whereas an enemy's tile shows the level
  // of the enemy itself.
  tile.requireChild("level_lbl", Label).setText(item.description.requiredLevel);
  tile.setTag(item);
  return tile;
}

/** Fills its parent: tiles that fit stand in the middle, more of them can be scrolled. */
export function makeRow(tiles: readonly Widget[], cellSize: Size): Widget {
  const row = new ScrollList<Widget>({
    direction: "horizontal",
    // The tiles are built beforehand and are themselves the items of the list, so a cell is just
    // the tile handed back.
    makeCell: (tile) => tile,
    cellSize,
    spacing: SPACING,
    centresShortContent: true,
  });
  row.setItems(tiles);
  return row;
}

/**
 * Takes one tile or more: n tiles have n - 1 gaps between them, so the last one's spacing is taken
 * off again. Three enemy tiles need 3 * (92 + 6) - 6 = 288 px.
 */
export function rowWidth(count: number, { width }: Size): number {
  return count * (width + SPACING) - SPACING;
}

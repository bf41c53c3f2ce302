// Name and picture of an item, wherever it is shown.
import { engine } from "#engine/globals";
import { Image } from "#engine/ui/image";
import { Rarity } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import type { Color } from "#platform/geometry";
import { ContextAwareString } from "../../../core/l10n/context_aware_string";
import { Utils } from "../utils";
import { requiredLevelOf } from "./inventory_item";

/** With its grade, when it has one: "Lucky Boot +2". */
export function gradedName({ description, rank }: Item): string {
  return Utils.getItemName(description) + (rank ? ` +${rank}` : "");
}

/** An item whose picture is missing goes without one. */
export function showItemIcon(image: Image, { description }: Item): void {
  const picture = Utils.getItemResId(description);
  const isThere = engine.assets.getPictureUrl(picture) !== undefined;
  image.setVisible(isThere);
  if (isThere) image.setBitmap(picture);
}

/** On the plate of its rarity, which holds an image "icon". */
export function showOnPlate(plate: Image, item: Item): void {
  plate.setBitmap(rarityPlate(item));
  showItemIcon(plate.requireChild("icon", Image), item);
}

/** The light behind its plate. */
export function rarityGlow({ description }: Item): string {
  return `textures:ui/inventory/item_compare/item_bg_glow_${description.rarity}`;
}

/** "Level 12". */
export function levelText(item: Item): ContextAwareString {
  return new ContextAwareString(`\${item_level} ${requiredLevelOf(item)}`);
}

/** The plate in the colour of its rarity, on which the icon lies. */
export function rarityPlate({ description }: Item): string {
  return `textures:ui/inventory/slot_item_${description.rarity}`;
}

/** For the name of its rarity: the light tone of its plate. */
export function rarityColour({ description }: Item): Color {
  if (description.rarity === Rarity.Epic) return { r: 255, g: 194, b: 61, a: 255 };
  if (description.rarity === Rarity.Rare) return { r: 199, g: 125, b: 255, a: 255 };
  return { r: 170, g: 180, b: 200, a: 255 };
}

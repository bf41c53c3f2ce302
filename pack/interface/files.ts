// Everything that the interface draws, as files of the pack.
import type { PackFile } from "../pack_file";
import { campaign } from "./campaign";
import { controls } from "./controls";
import { emblems } from "./emblems";
import { fightInterface } from "./fight";
import { fonts } from "./fonts";
import { frames } from "./frames";
import { inventoryPictures } from "./inventory";
import { items } from "./items";
import { layoutParts } from "./layout_parts";
import { type Picture, packFileOf } from "./picture";
import { runes } from "./runes";
import { shop } from "./shop";
import { signs } from "./signs";
import { slotOpening } from "./slot_opening";
import { stage } from "./stage";
import { stall } from "./stall";

/**
 * A list of pictures reaches the pack by being spread here; importing its module is not enough.
 * Fonts stay out, as they are no pictures.
 */
export const PICTURES: readonly Picture[] = [
  ...controls,
  ...frames,
  ...fightInterface,
  ...shop,
  ...runes,
  ...items,
  ...inventoryPictures,
  ...slotOpening,
  ...stage,
  ...campaign,
  ...layoutParts,
  ...signs,
  ...emblems,
  ...stall,
];

/**
 * The fonts are pack files already, each with its own make, while a picture must first be turned
 * into one by packFileOf.
 */
export const files: readonly PackFile[] = [...fonts, ...PICTURES.map(packFileOf)];

// The places of all fights, by the names under which the game asks for them.
import type { PackFile } from "../../pack_file";
import { type Place, pictureOf } from "../place";
import { euCatacombs } from "./eu_catacombs";
import { euLondonNight } from "./eu_london_night";
import { euSewer } from "./eu_sewer";
import { hellCages } from "./hell_cages";
import { hellCrystal } from "./hell_crystal";
import { hellStairs } from "./hell_stairs";
import { mskArbat } from "./msk_arbat";
import { mskFactory } from "./msk_factory";
import { mskMetro } from "./msk_metro";
import { mskRoof } from "./msk_roof";

export const FIGHTS = {
  hell_crystal: hellCrystal,
  hell_stairs: hellStairs,
  hell_cageInfected: hellCages,
  msk_arbat: mskArbat,
  msk_factory: mskFactory,
  msk_roof: mskRoof,
  mskHell_metro: mskMetro,
  eu_canalization: euSewer,
  eu_catacombsNight: euCatacombs,
  eu_londonNight: euLondonNight,
} satisfies Record<string, Place>;

export const fights: readonly PackFile[] = Object.entries(FIGHTS).map(([name, place]) =>
  pictureOf("arcs_arc00_fight", `${name}.jpg`, place),
);

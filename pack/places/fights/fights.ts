// The places of all fights, by the names under which the game asks for them.
import type { PackFile } from "../../pack_file";
import { type Place, pictureOf } from "../place";
import { bookPier } from "./book_pier";
import { euCatacombs } from "./eu_catacombs";
import { euLondonNight } from "./eu_london_night";
import { euMetroRailways } from "./eu_metro_railways";
import { euSewer } from "./eu_sewer";
import { euTrainStation } from "./eu_train_station";
import { hellCages } from "./hell_cages";
import { hellCrystal } from "./hell_crystal";
import { hellStairs } from "./hell_stairs";
import { mirrorVoid } from "./mirror_void";
import { mskArbat } from "./msk_arbat";
import { mskFactory } from "./msk_factory";
import { mskMetro } from "./msk_metro";
import { mskRoof } from "./msk_roof";
import { plagueCity } from "./plague_city";
import { spaceMountains } from "./space_mountains";
import { spaceWreck } from "./space_wreck";
import { usaJungle } from "./usa_jungle";
import { usaJungleSwamp } from "./usa_jungle_swamp";
import { usaPyramids } from "./usa_pyramids";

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
  eu_metroRailways: euMetroRailways,
  eu_trainStation: euTrainStation,
  usa_jungle: usaJungle,
  usa_jungle3: usaJungleSwamp,
  usa_pyramids: usaPyramids,
  spaceMountains2: spaceMountains,
  spaceMountainsRilk: spaceWreck,
  cx_bookPier: bookPier,
  plag_city: plagueCity,
  dark_mirrors: mirrorVoid,
} satisfies Record<string, Place>;

/** The arena shows any place of the first acts, so these lie together; others come with their act. */
const BUNDLES: Readonly<Record<string, string>> = {
  cx_bookPier: "arcs_arc05_fight",
  plag_city: "arcs_arc06_fight",
  dark_mirrors: "arcs_arc07_fight",
};

export const fights: readonly PackFile[] = Object.entries(FIGHTS).map(([name, place]) =>
  pictureOf(BUNDLES[name] ?? "arcs_arc00_fight", `${name}.jpg`, place),
);

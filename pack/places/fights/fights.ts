// The places of all fights, by the names under which the game asks for them.
import type { PackFile } from "../../pack_file";
import { type Place, pictureOf } from "../place";
import { bookPier } from "./book_pier";
import { bookTower } from "./book_tower";
import { euCatacombs } from "./eu_catacombs";
import { euLondonNight } from "./eu_london_night";
import { euMetroRailways } from "./eu_metro_railways";
import { euOpera } from "./eu_opera";
import { euSewer } from "./eu_sewer";
import { euTrainStation } from "./eu_train_station";
import { hellCages } from "./hell_cages";
import { hellCrystal } from "./hell_crystal";
import { hellStairs } from "./hell_stairs";
import { hellThrone } from "./hell_throne";
import { hellVillage } from "./hell_village";
import { lightStairs } from "./light_stairs";
import { mirrorVoid } from "./mirror_void";
import { mskArbat } from "./msk_arbat";
import { mskFactory } from "./msk_factory";
import { mskMetro } from "./msk_metro";
import { mskRoof } from "./msk_roof";
import { northHarbour } from "./north_harbour";
import { northPass } from "./north_pass";
import { northWorks } from "./north_works";
import { plagueCity } from "./plague_city";
import { plagueWard } from "./plague_ward";
import { spaceDeck } from "./space_deck";
import { spaceFrozenSun } from "./space_frozen_sun";
import { spaceMountains } from "./space_mountains";
import { spaceWreck } from "./space_wreck";
import { usaJungle } from "./usa_jungle";
import { usaJungleSwamp } from "./usa_jungle_swamp";
import { usaPyramids } from "./usa_pyramids";

/**
 * The keys are used as file names too, so renaming one renames its picture. They need not match
 * the module: eu_canalization is painted by euSewer. Checking with satisfies keeps the exact keys,
 * which PlaceName is built from; a plain Record annotation would reduce them to string.
 */
export const FIGHTS = {
  hell_crystal: hellCrystal,
  hell_stairs: hellStairs,
  hell_cageInfected: hellCages,
  hell_glassVillage: hellVillage,
  hell_throne: hellThrone,
  msk_arbat: mskArbat,
  msk_factory: mskFactory,
  msk_roof: mskRoof,
  mskHell_metro: mskMetro,
  eu_canalization: euSewer,
  eu_catacombsNight: euCatacombs,
  eu_londonNight: euLondonNight,
  eu_metroRailways: euMetroRailways,
  eu_trainStation: euTrainStation,
  eu_opera: euOpera,
  usa_jungle: usaJungle,
  usa_jungle3: usaJungleSwamp,
  usa_pyramids: usaPyramids,
  north_harbour: northHarbour,
  north_pass: northPass,
  north_works: northWorks,
  spaceMountains2: spaceMountains,
  spaceMountainsRilk: spaceWreck,
  space_deck: spaceDeck,
  space_frozenSun: spaceFrozenSun,
  cx_bookPier: bookPier,
  cx_baronsTower: bookTower,
  plag_city: plagueCity,
  plag_ward: plagueWard,
  dark_mirrors: mirrorVoid,
  light_stairs: lightStairs,
} satisfies Record<string, Place>;

/**
 * Grows by itself with each entry above. The bundle table is checked against it, so a misspelt
 * place there does not compile.
 */
export type PlaceName = keyof typeof FIGHTS;

/** These come with the act that first needs them. The arena shows all others, so they lie with the prologue. */
const BUNDLES: Readonly<Record<string, string>> = {
  hell_glassVillage: "arcs_arc01_fight",
  hell_throne: "arcs_arc01_fight",
  eu_opera: "arcs_arc02_fight",
  north_harbour: "arcs_arc03_fight",
  north_pass: "arcs_arc03_fight",
  north_works: "arcs_arc03_fight",
  space_deck: "arcs_arc04_fight",
  space_frozenSun: "arcs_arc04_fight",
  cx_baronsTower: "arcs_arc05_fight",
  cx_bookPier: "arcs_arc05_fight",
  plag_city: "arcs_arc06_fight",
  plag_ward: "arcs_arc06_fight",
  dark_mirrors: "arcs_arc07_fight",
  light_stairs: "arcs_arc07_fight",
} satisfies Partial<Record<PlaceName, string>>;

/**
 * One picture for each place, in the order of the table. The name eu_opera gives eu_opera.jpg in
 * arcs_arc02_fight, while usa_jungle has no entry in BUNDLES and falls back to arcs_arc00_fight. A
 * new place left out of BUNDLES thus lands in the prologue without any error. The painting
 * function is handed on here, not called. BUNDLES is typed with string keys because Object.entries
 * yields plain strings.
 */
export const fights: readonly PackFile[] = Object.entries(FIGHTS).map(([name, place]) =>
  pictureOf(BUNDLES[name] ?? "arcs_arc00_fight", `${name}.jpg`, place),
);

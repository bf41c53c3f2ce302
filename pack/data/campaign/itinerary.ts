// Where the story plays. A place holds from its step or point on, until the next one is named.
import type { PlaceName } from "../../places/fights/fights";

/**
 * Keys are a step or a step with a point, without the act, and must stand in ascending order with
 * their numbers padded to three digits. The type checks only the names of the places: a key out of
 * order would compile and give some points the wrong place.
 */
type Stations = Readonly<Record<string, PlaceName>>;

/** In the order of the road. Branches stay where they leave it; step 200 is the side road. */
const ITINERARY: Readonly<Record<string, Stations>> = {
  arc00: {
    step001: "hell_crystal",
    step002: "hell_stairs",
    step003: "hell_crystal",
  },
  arc01: {
    step001: "hell_stairs",
    step003: "hell_cageInfected",
    step006: "hell_crystal",
    step008: "hell_glassVillage",
    step011: "hell_cageInfected",
    step013: "hell_crystal",
    step014_point004: "hell_cageInfected",
    step015: "hell_stairs",
    step016: "hell_throne",
    step200: "hell_crystal",
    step200_point005: "hell_cageInfected",
    step200_point007: "hell_stairs",
  },
  arc02: {
    step001: "msk_arbat",
    step001_point003: "msk_factory",
    step003: "msk_arbat",
    step004: "msk_roof",
    step005: "mskHell_metro",
    step005_point004: "eu_metroRailways",
    step006: "eu_trainStation",
    step006_point002: "eu_londonNight",
    step007: "eu_catacombsNight",
    step007_point003: "eu_canalization",
    step008: "eu_londonNight",
    step010_point003: "eu_canalization",
    step010_point005: "eu_opera",
    step200: "msk_roof",
    step200_point004: "msk_factory",
    step200_point006: "mskHell_metro",
    step200_point008: "eu_metroRailways",
  },
  arc03: {
    step001: "north_pass",
    step001_point004: "north_harbour",
    step004_point007: "north_pass",
    step008_point002: "north_works",
    step200: "north_harbour",
    step200_point003: "north_pass",
  },
  arc04: {
    step001: "space_deck",
    step003: "spaceMountainsRilk",
    step004_point004: "space_deck",
    step005_point006: "spaceMountainsRilk",
    step005_point009: "space_deck",
    step007: "spaceMountains2",
    step008_point003: "spaceMountainsRilk",
    step009: "space_frozenSun",
    step200: "spaceMountainsRilk",
    step200_point004: "spaceMountains2",
    step200_point006: "space_deck",
  },
  arc05: {
    step001: "cx_bookPier",
    step006: "cx_baronsTower",
    step008_point004: "cx_bookPier",
    step010: "cx_baronsTower",
    step011: "cx_bookPier",
    step200: "cx_baronsTower",
    step200_point009: "usa_jungle",
  },
  arc06: {
    step001: "plag_city",
    step006: "plag_ward",
    step008: "plag_city",
    step010: "plag_ward",
    step200: "plag_city",
    step200_point004: "eu_metroRailways",
    step200_point008: "plag_city",
  },
  arc07: {
    step001: "dark_mirrors",
    step001_point002: "space_deck",
    step001_point004: "spaceMountains2",
    step001_point006: "dark_mirrors",
    step002: "msk_arbat",
    step002_point003: "msk_factory",
    step002_point006: "dark_mirrors",
    step003: "north_harbour",
    step003_point006: "north_pass",
    step004: "hell_stairs",
    step004_point002: "hell_crystal",
    step004_point003: "hell_cageInfected",
    step004_point005: "hell_throne",
    step005: "plag_city",
    step006: "cx_bookPier",
    step006_point004: "cx_baronsTower",
    step006_point006: "dark_mirrors",
    step007: "light_stairs",
  },
};

/** The picture behind a point's fights and talks. */
export function placeOf(uid: string): PlaceName {
  // "arc03_step001_point003" gives "arc03", the key of the act's stations. An act without stations
  // falls back to an empty record below and so ends in the error.
  const [act = ""] = uid.split("_");
  // Compares as text, which agrees with the order of the road because the numbers are padded. A
  // bare step sorts before its points, so "step001" holds from the first of them on. For
  // arc03_step007_point006c the last key not beyond it is step004_point007, as step008_point002
  // comes later: north_pass. The letter of a branch sorts behind its root's number, so a station
  // that begins at the root holds for the branch too.
  const reached = Object.entries(ITINERARY[act] ?? {}).findLast(
    ([from]) => `${act}_${from}` <= uid,
  );
  // Also reached by a point that sorts before the first station of its act, so each act needs one
  // from its very beginning.
  if (!reached) throw new Error(`The itinerary has no place for ${uid}`);
  return reached[1];
}

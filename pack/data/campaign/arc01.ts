// Act 1: through Hell to its throne.
import type { MobId } from "#game_core/visuals/mob_looks";
import type { ArcRow } from "./arc_row";

/** Once taught by Zerethan, now of glass. */
const PUPILS: readonly MobId[] = [
  "daemon_smallInfected_spear",
  "daemon_mediumInfected_spear",
  "daemon_heavyInfected_melee1h",
  "daemon_heavyInfected_rangeHeavy",
];

/**
 * The road climbs from level 1 to 5, and "kinds" widens the cast at steps 1, 5, 7, 12, 14 and 15.
 * Act 7 reads this same table: whoever is added here turns up there too, and it picks its glass
 * clan by the "Infected" in the id, so renaming a kind can move it in or out. Numbers under
 * "after", "enemies" and "above" must lie within "fights", as a talk for a higher number is never
 * looked up. At step 6 "above" lifts fight 1 alone by one level. The branch key repeats the uid of
 * a point on the road.
 */
export const ARC01: ArcRow = {
  id: "arc01",
  levels: [1, 5],
  kinds: {
    1: ["daemon_small_spear", "daemon_small_range2h"],
    5: ["daemon_small_spearSpecial", "daemon_small_range2hSpecial"],
    7: ["daemon_medium_spear", "daemon_medium_range2h"],
    12: ["daemon_small_mage", "daemon_small_mageFire"],
    14: [
      "daemon_mediumInfected_range2h",
      "daemon_mediumInfected_spear",
      "daemon_smallInfected_range2h",
      "daemon_smallInfected_spear",
      "daemon_smallInfected_mageFire",
      "daemon_smallInfected_mage",
    ],
    15: [
      "daemon_heavy_melee1h",
      "daemon_heavy_rangeHeavy",
      "daemon_heavyInfected_rangeHeavy",
      "daemon_heavyInfected_melee1h",
    ],
  },
  road: [
    { uid: "arc01_step001_point001", talk: "arc01_dlg01" },
    { uid: "arc01_step002_point001", fights: 1, after: { 1: "arc01_dlg02" } },
    { uid: "arc01_step003_point001", fights: 1, after: { 1: "arc01_dlg03" } },
    { uid: "arc01_step004_point001", fights: 2 },
    { uid: "arc01_step005_point001", fights: 3 },
    {
      uid: "arc01_step006_point001",
      fights: 2,
      after: { 1: "arc01_dlg05" },
      hero: "ombrin",
      entrance: { talk: "arc01_dlg04", comes: "after the team" },
      // Too many for Korvald alone.
      enemies: { 1: ["daemon_small_spear", "daemon_small_range2h", "daemon_small_spear"] },
      above: { 1: 1 },
    },
    { uid: "arc01_step007_point001", fights: 2, after: { 2: "arc01_dlg06" } },
    { uid: "arc01_step007_point002", fights: 2, after: { 2: "arc01_dlg07" } },
    { uid: "arc01_step008_point001", talk: "arc01_dlg08" },
    { uid: "arc01_step009_point001", fights: 3 },
    { uid: "arc01_step009_point002", fights: 2, before: "arc01_dlg09" },
    { uid: "arc01_step010_point001", talk: "arc01_dlg10" },
    { uid: "arc01_step011_point001", fights: 2, before: "arc01_dlg11" },
    { uid: "arc01_step012_point001", fights: 2, before: "arc01_dlg12", hero: "tessk" },
    { uid: "arc01_step012_point002", fights: 3, before: "arc01_dlg13" },
    { uid: "arc01_step013_point001", fights: 2, after: { 2: "arc01_dlg14" } },
    { uid: "arc01_step013_point002", fights: 2 },
    { uid: "arc01_step014_point001", fights: 2, before: "arc01_dlg15" },
    { uid: "arc01_step014_point002", fights: 3, after: { 3: "arc01_dlg16" } },
    { uid: "arc01_step014_point003", fights: 2 },
    { uid: "arc01_step014_point004", fights: 2, after: { 2: "arc01_dlg17" } },
    { uid: "arc01_step015_point001", fights: 2 },
    { uid: "arc01_step015_point002", talk: "arc01_dlg18" },
    { uid: "arc01_step015_point003", fights: 3, before: "arc01_dlg19" },
    { uid: "arc01_step015_point004", fights: 2, after: { 2: "arc01_dlg20" } },
    { uid: "arc01_step015_point005", fights: 2 },
    { uid: "arc01_step015_point006", fights: 2, before: "arc01_dlg21" },
    { uid: "arc01_step016_point001", talk: "arc01_dlg22" },
    {
      uid: "arc01_step016_point002",
      fights: 3,
      before: "arc01_dlg23",
      after: { 3: "arc01_dlg24" },
      enemies: {
        3: ["daemon_bossFibbet", "daemon_smallInfected_spear", "daemon_smallInfected_range2h"],
      },
    },
    { uid: "arc01_step017_point001", talk: "arc01_dlg25" },
  ],
  branches: {
    arc01_step015_point006: [
      { uid: "arc01_step015_point007a", fights: 2, before: "arc01_dlg01_minion" },
      { uid: "arc01_step015_point008a", fights: 2, before: "arc01_dlg02_minion" },
    ],
  },
  side: {
    gate: { uid: "arc01_step200_point001", rank: 7 },
    road: [
      { uid: "arc01_step200_point002", talk: "arc01_dlg50" },
      { uid: "arc01_step200_point003", fights: 2, after: { 2: "arc01_dlg51" }, kinds: PUPILS },
      {
        uid: "arc01_step200_point004",
        fights: 2,
        kinds: ["daemon_smallInfected_spear", "daemon_mediumInfected_spear"],
      },
      { uid: "arc01_step200_point005", fights: 3, after: { 3: "arc01_dlg52" } },
      { uid: "arc01_step200_point006", fights: 2 },
      { uid: "arc01_step200_point007", talk: "arc01_dlg53" },
      { uid: "arc01_step200_point008", fights: 2, after: { 2: "arc01_dlg54" } },
      {
        uid: "arc01_step200_point009",
        fights: 3,
        after: { 3: "arc01_dlg55" },
        hero: "zerethan",
        kinds: PUPILS,
      },
    ],
  },
};

// Act 7: back through all worlds, to the chosen.

import type { ArcRow } from "./arc_row";
import { ARC01 } from "./arc01";
import { ARC02 } from "./arc02";
import { ARC03 } from "./arc03";
import { ARC04 } from "./arc04";
import { ARC05 } from "./arc05";
import { ARC06 } from "./arc06";

/** Everybody who was met there. */
const kindsOf = ({ kinds = {} }: ArcRow) => Object.values(kinds).flat();

/** Tesskh's people. */
const GLASS_CLAN = kindsOf(ARC01).filter((id) => id.includes("Infected"));

/** The deep ones have changed sides. */
const WITHOUT_FISH = kindsOf(ARC05).filter((id) => !id.startsWith("cx_deepOne"));

/**
 * Steps 1 to 6 take their casts from acts 4, 2, 3, 1, 6 and 5, read on import, so a change to
 * those tables changes this act as well. A mission's own "kinds" narrows that: step 4 has the 18
 * kinds of act 1, but two of its missions use just the 8 with "Infected" in their id. Each branch
 * hangs on a mission of the road whose last fight has a dark hero, and its key must stay equal to
 * that mission's uid. "above" counts by fight: { 2: 2 } puts the second fight's enemies two levels
 * over the mission.
 */
export const ARC07: ArcRow = {
  id: "arc07",
  levels: [35, 40],
  isJourney: true,
  hardness: 1.15,
  kinds: {
    1: kindsOf(ARC04),
    2: kindsOf(ARC02),
    3: kindsOf(ARC03),
    4: kindsOf(ARC01),
    5: kindsOf(ARC06),
    6: kindsOf(ARC05),
    7: [
      "chosen_ranged2hTesla",
      "chosen_ranged2hPlasma",
      "chosen_melee1h",
      "chosen_rangedHeavyMachinegun",
      "chosen_rangedHeavy",
    ],
  },
  road: [
    { uid: "arc07_step001_point001", talk: "arc07_dlg01" },
    { uid: "arc07_step001_point002", fights: 2, after: { 2: "arc07_dlg02" } },
    { uid: "arc07_step001_point003", fights: 2 },
    { uid: "arc07_step001_point004", fights: 2, before: "arc07_dlg03" },
    { uid: "arc07_step001_point005", fights: 3, before: "arc07_dlg04" },
    {
      uid: "arc07_step001_point006",
      fights: 2,
      before: "arc07_dlg05",
      enemies: { 2: ["darkHero_solvane", "darkHero_rilk", "alien_robotMedium_melee1hSword"] },
    },
    { uid: "arc07_step002_point001", talk: "arc07_dlg06" },
    { uid: "arc07_step002_point002", fights: 2, before: "arc07_dlg07" },
    { uid: "arc07_step002_point003", fights: 2, after: { 2: "arc07_dlg08" } },
    { uid: "arc07_step002_point004", fights: 3 },
    {
      uid: "arc07_step002_point005",
      fights: 2,
      before: "arc07_dlg09",
      kinds: ["poloz_rat", "poloz_borg_heavyInfected_melee2h", "poloz_borg_heavyInfected_range2h"],
    },
    {
      uid: "arc07_step002_point006",
      fights: 2,
      before: "arc07_dlg10",
      enemies: {
        2: ["darkHero_brannoc", "poloz_borg_medium_range2h", "poloz_borg_heavyInfected_range2h"],
      },
      above: { 2: 2 },
    },
    { uid: "arc07_step003_point001", talk: "arc07_dlg11" },
    { uid: "arc07_step003_point002", fights: 2, before: "arc07_dlg12" },
    { uid: "arc07_step003_point003", fights: 3, before: "arc07_dlg13" },
    { uid: "arc07_step003_point004", fights: 2, before: "arc07_dlg14" },
    {
      uid: "arc07_step003_point005",
      fights: 2,
      before: "arc07_dlg15",
      enemies: {
        2: ["darkHero_cindra", "df_juggernaut_melee1hFist", "df_juggernaut_range2hMashinegun"],
      },
      above: { 2: 1 },
    },
    {
      uid: "arc07_step003_point006",
      fights: 2,
      before: "arc07_dlg16",
      after: { 2: "arc07_dlg17" },
      enemies: { 2: ["darkHero_wenna", "df_ubermerd_range2hFlamer", "df_soldier_rangeHeavy"] },
    },
    { uid: "arc07_step004_point001", talk: "arc07_dlg18" },
    { uid: "arc07_step004_point002", fights: 3, after: { 3: "arc07_dlg19" }, kinds: GLASS_CLAN },
    { uid: "arc07_step004_point003", fights: 2, after: { 2: "arc07_dlg20" }, kinds: GLASS_CLAN },
    { uid: "arc07_step004_point004", fights: 2, after: { 2: "arc07_dlg21" } },
    {
      uid: "arc07_step004_point005",
      fights: 2,
      before: "arc07_dlg22",
      after: { 2: "arc07_dlg23" },
      enemies: {
        2: ["darkHero_korvald", "daemon_medium_spear", "daemon_heavy_melee1h"],
      },
      above: { 2: 1 },
    },
    { uid: "arc07_step005_point001", talk: "arc07_dlg24" },
    { uid: "arc07_step005_point002", fights: 3, after: { 3: "arc07_dlg25" } },
    { uid: "arc07_step005_point003", fights: 2, after: { 2: "arc07_dlg26" } },
    { uid: "arc07_step005_point004", fights: 2, after: { 2: "arc07_dlg27" } },
    {
      uid: "arc07_step005_point005",
      fights: 2,
      before: "arc07_dlg28",
      enemies: { 2: ["darkHero_veltran", "darkHero_hallek", "plagSolider_heavy_range2hGrenade"] },
    },
    { uid: "arc07_step006_point001", talk: "arc07_dlg29" },
    { uid: "arc07_step006_point002", fights: 3, before: "arc07_dlg30" },
    { uid: "arc07_step006_point003", fights: 2, before: "arc07_dlg31" },
    { uid: "arc07_step006_point004", fights: 2, before: "arc07_dlg32", kinds: WITHOUT_FISH },
    {
      uid: "arc07_step006_point005",
      fights: 2,
      before: "arc07_dlg33",
      kinds: ["cx_worm_range1h", "cx_worm_rangeHeavy", "cx_crab_range1h"],
    },
    {
      uid: "arc07_step006_point006",
      fights: 3,
      before: "arc07_dlg34",
      kinds: WITHOUT_FISH,
      enemies: {
        3: ["darkHero_tamsel", "cx_worm_rangeHeavy", "cx_giant_melee1hClaw"],
      },
      above: { 3: 2 },
    },
    { uid: "arc07_step007_point001", talk: "arc07_dlg35" },
    { uid: "arc07_step007_point002", fights: 2, before: "arc07_dlg36" },
    { uid: "arc07_step007_point003", fights: 2, after: { 2: "arc07_dlg37" } },
    { uid: "arc07_step007_point004", fights: 2, after: { 2: "arc07_dlg38" } },
    { uid: "arc07_step007_point005", fights: 3 },
    { uid: "arc07_step007_point006", fights: 2, before: "arc07_dlg39" },
    { uid: "arc07_step007_point007", fights: 2, after: { 2: "arc07_dlg40" } },
    { uid: "arc07_step008_point001", talk: "arc07_dlg41" },
    { uid: "arc07_step008_point002", fights: 2, after: { 2: "arc07_dlg42" } },
    { uid: "arc07_step008_point003", fights: 3, after: { 3: "arc07_dlg43" } },
    { uid: "arc07_step009_point001", talk: "arc07_dlg44" },
  ],
  branches: {
    arc07_step001_point006: [
      { uid: "arc07_step001_point007a", fights: 2, before: "arc07_dlg01_minion" },
      { uid: "arc07_step001_point008a", fights: 2, before: "arc07_dlg02_minion" },
    ],
    arc07_step002_point006: [
      { uid: "arc07_step002_point007b", fights: 2, before: "arc07_dlg03_minion" },
      { uid: "arc07_step002_point008b", fights: 2 },
      { uid: "arc07_step002_point009b", fights: 2 },
    ],
    arc07_step003_point006: [
      { uid: "arc07_step003_point007c", fights: 2, before: "arc07_dlg04_minion" },
      { uid: "arc07_step003_point008c", fights: 2 },
      { uid: "arc07_step003_point009c", fights: 2 },
      { uid: "arc07_step003_point010c", fights: 2 },
    ],
    arc07_step004_point005: [
      { uid: "arc07_step004_point006d", fights: 2, before: "arc07_dlg05_minion" },
      { uid: "arc07_step004_point007d", fights: 2 },
      { uid: "arc07_step004_point008d", fights: 2 },
      { uid: "arc07_step004_point009d", fights: 2 },
    ],
    arc07_step005_point005: [
      { uid: "arc07_step005_point006e", fights: 2, before: "arc07_dlg06_minion" },
      { uid: "arc07_step005_point007e", fights: 2 },
      { uid: "arc07_step005_point008e", fights: 2 },
    ],
    arc07_step006_point006: [
      { uid: "arc07_step006_point007f", fights: 2, before: "arc07_dlg07_minion" },
      { uid: "arc07_step006_point008f", fights: 2 },
      { uid: "arc07_step006_point009f", fights: 2 },
      { uid: "arc07_step006_point010f", fights: 2 },
    ],
  },
};

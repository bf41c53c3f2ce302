// The prologue: the player learns to fight.
import type { ArcRow } from "./arc_row";

/**
 * Three missions lead to a closing talk, all at level 1. The act gives no kinds to cast from, so
 * each of its fights names its enemies by hand. The numbers under "after" and "enemies" are those
 * of the fights, counted from 1: the last mission talks after fights 1 and 3, and its second fight
 * ends without a word. A dialogue may stand here once only, since the campaign refuses one that
 * plays twice.
 */
export const ARC00: ArcRow = {
  id: "arc00",
  levels: [1, 1],
  road: [
    {
      uid: "arc00_step001_point002",
      fights: 1,
      before: "arc00_dlg01",
      after: { 1: "arc00_dlg03" },
      enemies: { 1: ["daemon_small_spearFirstFight", "daemon_small_spearFirstFight"] },
    },
    {
      uid: "arc00_step002_point001",
      fights: 3,
      before: "arc00_dlg04",
      after: { 1: "arc00_dlg05", 2: "arc00_dlg06", 3: "arc00_dlg07" },
      enemies: {
        1: ["daemon_small_spearTutorial", "daemon_small_range2hTutorial"],
        2: [
          "daemon_small_spearTutorial",
          "daemon_small_spearTutorial",
          "daemon_small_range2hTutorial",
        ],
        3: ["daemon_medium_spearTutorial", "daemon_small_range2hTutorial"],
      },
    },
    {
      uid: "arc00_step003_point001",
      fights: 3,
      before: "arc00_dlg08",
      after: { 1: "arc00_dlg09", 3: "arc00_dlg10" },
      enemies: {
        1: ["daemon_smallInfected_range2hTutorial", "daemon_small_spearTutorial"],
        2: [
          "daemon_smallInfected_range2hTutorial",
          "daemon_smallInfected_range2hTutorial",
          "daemon_small_spearTutorial",
        ],
        3: ["daemon_mediumInfected_spearTutorial", "daemon_smallInfected_range2hTutorial"],
      },
    },
    { uid: "arc00_step004_point001", talk: "arc00_dlg11" },
  ],
};

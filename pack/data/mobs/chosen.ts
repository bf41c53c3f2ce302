// The last enemies: the chosen, and the dark sides of the heroes.
import { UnitSpecies } from "#game_core/model/enums";
import { body, darkHero, type MobRow } from "./mob_row";
import { BLADE, MACHINE_GUN, PLASMA_GUN, TESLA_GUN } from "./weapons";

/**
 * Builds the rows for the chosen, who share one body and differ by weapon and ability, and for the
 * dark heroes, whose whole rows come from darkHero by the hero's name.
 */
const CHOSEN = body("chosen", "medium", UnitSpecies.Human, "metalHuman");

/**
 * The body is made as "medium", so both variants with MACHINE_GUN must name the role "heavy" in
 * their own settings.
 */
export const CHOSEN_MOBS = {
  chosen_ranged2hTesla: [CHOSEN, TESLA_GUN, "chosen_ranged2hTesla"],
  chosen_ranged2hPlasma: [CHOSEN, PLASMA_GUN, "chosen_ranged2hPlasma"],
  chosen_rangedHeavyMachinegun: [
    CHOSEN,
    MACHINE_GUN,
    "chosen_rangedHeavyMachinegun",
    { role: "heavy" },
  ],
  chosen_rangedHeavy: [CHOSEN, MACHINE_GUN, "chosen_rangedHeavy", { role: "heavy" }],
  chosen_melee1h: [CHOSEN, BLADE, "chosen_melee1h"],
  darkHero_rilk: darkHero("rilk"),
  darkHero_solvane: darkHero("solvane"),
  darkHero_brannoc: darkHero("brannoc"),
  darkHero_wenna: darkHero("wenna"),
  darkHero_cindra: darkHero("cindra"),
  darkHero_korvald: darkHero("korvald"),
  darkHero_hallek: darkHero("hallek"),
  darkHero_veltran: darkHero("veltran"),
  darkHero_tamsel: darkHero("tamsel"),
} as const satisfies Record<string, MobRow>;

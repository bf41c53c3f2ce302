// The dark god's minions.
import { UnitSpecies } from "#game_core/model/enums";
import { body, type MobRow } from "./mob_row";
import { BLADE, FISTS, PISTOL, STAFF } from "./weapons";

/**
 * A mob of this build takes its numbers from its attack as well as its role: with FISTS a light
 * one becomes LIGHT_MELEE (health 55, attack 55, every 3 seconds), with PISTOL it stays plain
 * light (50, 60, every 4).
 */
const SMALL = body("minion_small", "light", UnitSpecies.Daemon, "fleshDaemon");
const MEDIUM = body("minion_medium", "medium", UnitSpecies.Daemon, "fleshDaemon");
/**
 * The staff does not make this build a caster. Its magic rows give no role, so they keep the heavy
 * numbers, health 135 and attack 90, where the small mages override theirs and get 50 and 55.
 */
const HEAVY = body("minion_heavy", "heavy", UnitSpecies.Daemon, "fleshDaemon");

/**
 * A coloured variant repeats the row of its plain form and changes the skin. Portraits come from
 * the body and strength from id, role, weapon and ability, so the colours of one build share a
 * medal, and those with the same row are equally strong unless OWN gets an entry for one of them.
 * The small mages must repeat the caster role in both rows, or the red one would fall back to
 * light. The const assertion keeps the ids literal for the merged ROWS, while satisfies still
 * checks the shape of the rows.
 */
export const MINION_MOBS = {
  minion_small_meleeUnarmed: [SMALL, FISTS, "abl_minion_small_meleeUnarmed"],
  minion_small_meleeUnarmed_blue: [SMALL, FISTS, "abl_minion_small_meleeUnarmed", { skin: "blue" }],
  minion_small_magic: [SMALL, STAFF, "abl_minion_small_magic", { role: "caster" }],
  minion_small_magic_red: [SMALL, STAFF, "abl_minion_small_magic", { role: "caster", skin: "red" }],
  minion_small_ranged1h: [SMALL, PISTOL, "abl_minion_small_ranged1h"],
  minion_small_ranged1h_purple: [SMALL, PISTOL, "abl_minion_small_ranged1h", { skin: "purple" }],
  minion_medium_meleeUnarmed: [MEDIUM, FISTS, "abl_minion_medium_meleeUnarmed"],
  minion_medium_meleeUnarmed_red: [
    MEDIUM,
    FISTS,
    "abl_minion_medium_meleeUnarmed",
    { skin: "red" },
  ],
  minion_medium_meleeUnarmed_green: [
    MEDIUM,
    FISTS,
    "abl_minion_medium_meleeUnarmed",
    { skin: "green" },
  ],
  minion_medium_melee1h: [MEDIUM, BLADE, "abl_minion_medium_melee1h"],
  minion_medium_melee1h_red: [MEDIUM, BLADE, "abl_minion_medium_melee1h", { skin: "red" }],
  minion_medium_melee1h_green: [MEDIUM, BLADE, "abl_minion_medium_melee1h", { skin: "green" }],
  minion_medium_ranged1h: [MEDIUM, PISTOL, "abl_minion_medium_ranged1h"],
  minion_medium_ranged1h_red: [MEDIUM, PISTOL, "abl_minion_medium_ranged1h", { skin: "red" }],
  minion_medium_ranged1h_green: [MEDIUM, PISTOL, "abl_minion_medium_ranged1h", { skin: "green" }],
  minion_heavy_magic: [HEAVY, STAFF, "abl_minion_heavy_magic"],
  minion_heavy_magic_blue: [HEAVY, STAFF, "abl_minion_heavy_magic", { skin: "blue" }],
  minion_heavy_magic_red: [HEAVY, STAFF, "abl_minion_heavy_magic", { skin: "red" }],
  minion_heavy_ranged1h: [HEAVY, PISTOL, "abl_minion_heavy_ranged1h"],
  minion_heavy_ranged1h_blue: [HEAVY, PISTOL, "abl_minion_heavy_ranged1h", { skin: "blue" }],
  minion_heavy_ranged1h_red: [HEAVY, PISTOL, "abl_minion_heavy_ranged1h", { skin: "red" }],
  minion_heavy_melee1h: [HEAVY, BLADE, "abl_minion_heavy_melee1h"],
  minion_heavy_melee1h_blue: [HEAVY, BLADE, "abl_minion_heavy_melee1h", { skin: "blue" }],
  minion_heavy_melee1h_red: [HEAVY, BLADE, "abl_minion_heavy_melee1h", { skin: "red" }],
} as const satisfies Record<string, MobRow>;

// The demons. Infected ones stand here only where they differ from the healthy in more than that.
import { UnitSpecies } from "#game_core/model/enums";
import { body, type MobRow } from "./mob_row";
import { BLADE, builtIn, MACHINE_GUN, RIFLE, SPEAR, STAFF } from "./weapons";

/**
 * Builds the demon rows from four bodies and the shared weapons. Several ids hold equal rows, such
 * as the plain and tutorial spearmen, so that other data can tell them apart by id. Settings at
 * the end of a row mark where a mob departs from its body.
 */
const MEDIUM = body("daemon_medium", "medium", UnitSpecies.Daemon, "fleshDaemon");
/**
 * Both mages use this light body and set the role "caster" in their rows.
 */
const SMALL = body("daemon_small", "light", UnitSpecies.Daemon, "fleshDaemon");
/**
 * The infected variant keeps this body but gives its own species, skin and skill in the row, so
 * the healthy ones stay Daemon.
 */
const HEAVY = body("daemon_heavy", "heavy", UnitSpecies.Daemon, "fleshDaemon");
const BOSS_FIBBET = body("daemon_bossFibbet", "bigBoss", UnitSpecies.Daemon, "fleshDaemon");

/**
 * daemon_small_spearFirstFight ends after its weapon: with no settings to follow, the empty
 * ability slot can be left out.
 */
export const DEMON_MOBS = {
  daemon_medium_range2h: [MEDIUM, RIFLE, "abl_daemon_medium_range2h"],
  daemon_medium_spear: [MEDIUM, SPEAR, "abl_daemon_medium_melee1h"],
  daemon_medium_spearTutorial: [MEDIUM, SPEAR, "abl_daemon_medium_melee1h"],
  daemon_small_range2h: [SMALL, RIFLE, "abl_daemon_small_range2h"],
  daemon_small_range2hSpecial: [SMALL, RIFLE, "abl_daemon_small_range2h"],
  daemon_small_range2hTutorial: [SMALL, RIFLE, "abl_daemon_small_range2h"],
  daemon_heavy_rangeHeavy: [HEAVY, MACHINE_GUN, "abl_daemon_heavy_rangeHeavy"],
  daemon_heavyInfected_rangeHeavy: [
    HEAVY,
    MACHINE_GUN,
    "abl_daemon_heavyInfected_rangeHeavy",
    { species: UnitSpecies.Crystal, skin: "infected", skill: "skill_infected" },
  ],
  daemon_small_spearFirstFight: [SMALL, SPEAR],
  daemon_small_spearTutorial: [SMALL, SPEAR, "abl_daemon_small_spear"],
  daemon_small_spearSpecial: [SMALL, SPEAR, "abl_daemon_small_spear"],
  daemon_small_spear: [SMALL, SPEAR, "abl_daemon_small_spear"],
  daemon_heavy_melee1h: [HEAVY, BLADE, "abl_daemon_heavy_melee1h"],
  daemon_small_mage: [SMALL, STAFF, "abl_daemon_changeForm", { role: "caster" }],
  daemon_small_mageFire: [SMALL, STAFF, "abl_daemon_mageFire", { role: "caster" }],
  daemon_bossFibbet: [BOSS_FIBBET, builtIn(STAFF), "abl_daemon_bossFibbet"],
} as const satisfies Record<string, MobRow>;

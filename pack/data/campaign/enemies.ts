// Who stands in a fight: its bosses, its script's units or whoever lives at that step of the act.
import type { FightEnemy } from "#game_core/campaign/fight_info";
import type { MobId } from "#game_core/visuals/mob_looks";
import type { ArcRow, MissionRow } from "./arc_row";
import type { Casting } from "./casting";
import type { Road } from "./map";
import { pointOf, stepOf } from "./step_of";

interface Scene {
  act: ArcRow;
  row: MissionRow;
  /** Of the fight, from 1. */
  number: number;
  level: number;
  road: Road;
  /** How many the player can choose from. */
  heroes: number;
}

/** Strength of a mission's first, middle and last fight by the number of heroes who can face it. */
const SHARES = [
  [0.37, 0.37, 0.4],
  [0.4, 0.5, 0.6],
  [0.6, 0.73, 0.85],
] as const;

/** Minions fight worse than their numbers, and whoever seeks them out is well equipped. */
const BRANCH_HARDNESS = 1.12;

/**
 * Missions take turns at being plain, hard and light, by their point's number. So the strongest team has some that
 * want a player, and the weakest some that don't.
 */
const SWINGS = [1, 1.1, 0.9] as const;

export function enemiesOf(casting: Casting, scene: Scene): FightEnemy[] {
  const { row, number, level } = scene;
  const chosen = row.enemies?.[number];
  if (chosen) return casting.enter(chosen, level + (row.above?.[number] ?? 0));
  const share = shareOf(scene) * hardnessOf(scene);
  return casting.cast({ level, share, kinds: kindsAt(scene) });
}

function hardnessOf({ act, row, road }: Scene): number {
  const ofRoad = road === "branch" ? BRANCH_HARDNESS : 1;
  if (!act.hardness) return ofRoad;
  const swing = row.entrance ? 1 : SWINGS[pointOf(row.uid) % SWINGS.length]!;
  return act.hardness * swing * ofRoad;
}

function shareOf({ row, number, heroes }: Scene): number {
  const [first, middle, last] = SHARES[Math.min(heroes, SHARES.length) - 1]!;
  // Help comes only to one who has lost half of his health.
  if (number === 1) return row.entrance ? last : first;
  return number === row.fights ? last : middle;
}

function kindsAt({ act, row, road }: Scene): readonly MobId[] {
  if (row.kinds) return row.kinds;
  if (road === "branch") return minionsOf(act);
  const step = stepOf(row.uid);
  const reached = Object.entries(act.kinds ?? {}).filter(([from]) => Number(from) <= step);
  return act.isJourney ? reached.at(-1)![1] : reached.flatMap(([, kinds]) => kinds);
}

const SMALL: readonly MobId[] = [
  "minion_small_meleeUnarmed",
  "minion_small_meleeUnarmed_blue",
  "minion_small_magic",
  "minion_small_magic_red",
  "minion_small_ranged1h",
  "minion_small_ranged1h_purple",
];
const MEDIUM: readonly MobId[] = [
  "minion_medium_meleeUnarmed",
  "minion_medium_meleeUnarmed_red",
  "minion_medium_meleeUnarmed_green",
  "minion_medium_melee1h",
  "minion_medium_melee1h_red",
  "minion_medium_melee1h_green",
  "minion_medium_ranged1h",
  "minion_medium_ranged1h_red",
  "minion_medium_ranged1h_green",
];
const HEAVY: readonly MobId[] = [
  "minion_heavy_magic",
  "minion_heavy_magic_blue",
  "minion_heavy_magic_red",
  "minion_heavy_ranged1h",
  "minion_heavy_ranged1h_blue",
  "minion_heavy_ranged1h_red",
  "minion_heavy_melee1h",
  "minion_heavy_melee1h_blue",
  "minion_heavy_melee1h_red",
];

/** The dark god sends stronger ones as his plans fail. */
function minionsOf({ levels: [level] }: ArcRow): readonly MobId[] {
  if (level < 9) return SMALL;
  return level < 24 ? [...SMALL, ...MEDIUM] : [...MEDIUM, ...HEAVY];
}

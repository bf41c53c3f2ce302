// Whom a mission's preview tells the player to expect.
import type { Mission } from "#game_core/campaign/mission";

/** The heroes' dark twins come as a surprise. */
const UNANNOUNCED: ReadonlySet<string> = new Set(
  ["rilk", "solvane", "brannoc", "wenna", "cindra", "korvald", "hallek", "veltran", "tamsel"].map(
    (name) => `darkHero_${name}`,
  ),
);

export function isMobAnnouncable(mobId: string): boolean {
  return !UNANNOUNCED.has(mobId);
}

/** The highest level of each kind, in the order in which they are met. */
export function announcedEnemies({ fights }: Pick<Mission, "fights">): Map<string, number> {
  const levels = new Map<string, number>();
  for (const { id, levelId } of fights.flatMap(({ enemies }) => enemies ?? [])) {
    if (isMobAnnouncable(id)) levels.set(id, Math.max(levelId, levels.get(id) ?? 0));
  }
  return levels;
}

// What a stretch of a journey comes to.
import type { FightOutcome } from "./expedition";
import { isWon, type Visit } from "./journey";

/** Share of whole missions; NaN of none. */
export function shareWon(visits: readonly Visit[], play: "good" | "idle"): number {
  const runs: FightOutcome[][] = visits.flatMap((visit) => visit[play]);
  return runs.filter(isWon).length / runs.length;
}

export const ordinary = (visits: readonly Visit[]) => visits.filter(({ hasBoss }) => !hasBoss);
export const bosses = (visits: readonly Visit[]) => visits.filter(({ hasBoss }) => hasBoss);
export const defeats = (visits: readonly Visit[]) =>
  visits.reduce((sum, { tries }) => sum + tries - 1, 0);
export const mostTries = (visits: readonly Visit[]) =>
  Math.max(...visits.map(({ tries }) => tries));

/** The acts that teach lie behind. */
export const fromSecondAct = (visits: readonly Visit[]) =>
  visits.filter(({ mission }) => mission.uid >= "arc02");

import type { HeroState } from "./player_state";

/** What the client's clock may be ahead. */
const CLOCK_DIFFERENCE_MS = 5000;

/** A training that is over has used up the experience, whether or not the player has seen it. */
export function settleTraining(hero: HeroState, now: number): void {
  const { training } = hero;
  if (!training || training.isDone) return;
  // It has begun by now, whatever the clock said then.
  const lengthMs = training.endsAt - training.startedAt;
  training.startedAt = Math.min(training.startedAt, now);
  training.endsAt = training.startedAt + lengthMs;
  if (now < training.endsAt) return;
  training.isDone = true;
  hero.exp = 0;
}

export function isTraining(hero: HeroState): boolean {
  return hero.training !== undefined && !hero.training.isDone;
}

/** Raises the level when the training is over. */
export function levelUp(hero: HeroState, maxLevel: number, now: number): void {
  settleTraining(hero, now + CLOCK_DIFFERENCE_MS);
  if (!hero.training?.isDone) return;
  hero.training = undefined;
  hero.level = Math.min(hero.level + 1, maxLevel);
}

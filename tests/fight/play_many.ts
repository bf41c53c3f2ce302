import type { Wishes } from "./arena";
import { checkState } from "./check_state";
import { Coverage } from "./coverage";
import { playFight } from "./play_fight";

export interface RunReport {
  /** One line each, with what replays the fight. */
  failures: string[];
  /** Records and scripts that no fight has used. */
  unused: string[];
}

/** Plays the fights of so many seeds and watches each step. */
export function playMany(firstSeed: number, count: number, wishes: Wishes = {}): RunReport {
  const coverage = new Coverage();
  const failures: string[] = [];
  for (let seed = firstSeed; seed < firstSeed + count; seed++) {
    try {
      playFight(seed, wishes, {
        onStart: (calc) => coverage.onStart(calc),
        onStep: (calc) => {
          coverage.onStep(calc);
          checkState(calc);
        },
        onCommand: (command) => coverage.onCommand(command),
        onEnd: (calc) => coverage.onEnd(calc),
      });
    } catch (error) {
      failures.push(`${error}. Replay: npm run fight -- --seed ${seed}`);
    }
  }
  return { failures, unused: [...coverage.missing] };
}

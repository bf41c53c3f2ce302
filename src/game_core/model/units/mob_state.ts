/*
 * Names a mob, its level and its power for a fight setup; StatsCalculator looks up the stats by
 * the first two.
 */
import type { State } from "../player/state";

/** One mob placed in a fight setup. */
export class MobState implements State {
  constructor(
    public mobId: string,
    public levelId: number,
    public power: number,
  ) {}

  getMobId(): string {
    return this.mobId;
  }

  getLevelId(): number {
    return this.levelId;
  }

  getPower(): number {
    return this.power;
  }

  isMob(): true {
    return true;
  }
}

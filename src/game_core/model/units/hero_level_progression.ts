/** Equipment slots open from a hero level on, highest first. */
const SLOTS_FROM_LEVEL = [
  [15, 6],
  [12, 5],
  [7, 4],
  [4, 3],
] as const;

/** What each hero level asks for. Entry i of every list belongs to level i + 1. */
export class HeroLevelProgression {
  /** Experience needed. */
  levels: number[] = [];
  /** Soft currency for the training to that level. */
  costs: number[] = [];
  /** Seconds. */
  declare trainingTimes: number[];

  getMaxLevelId(): number {
    return this.levels.length;
  }

  /** The level that so much experience reaches. */
  getLevelId(experience: number): number {
    const beyond = this.levels.findIndex((needed) => needed > experience);
    return beyond < 0 ? this.levels.length : beyond;
  }

  getExperience(levelId: number): number {
    return this.levels[levelId - 1] ?? 0;
  }

  getCost(levelId: number): number {
    return this.costs[levelId - 1] ?? 0;
  }

  /** Seconds of the training that starts at that level; the last level has none. */
  getTrainingTimeInSeconds(level: number): number {
    return level < this.getMaxLevelId() ? (this.trainingTimes[level - 1] ?? 0) : 0;
  }

  getSlotsCount(level: number): number {
    return SLOTS_FROM_LEVEL.find(([from]) => level >= from)?.[1] ?? 2;
  }
}

import { growthPercent } from "../../balance/levels/hero_growth";

/** The reference ability power of each hero level. */
export class HeroLevelValues {
  /** Indexed by the level itself. */
  abilityPower: number[] = [];

  setAbilityPowerValues(values: number[]): void {
    this.abilityPower = values;
  }

  /** The list ends before the highest level: from there on it is that of a hero who started with 100. */
  getAbilityPower(levelId: number): number {
    return this.abilityPower[levelId] ?? growthPercent(levelId);
  }
}

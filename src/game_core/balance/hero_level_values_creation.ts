// The reference ability power of each level: what abilities that grow with it are measured by.
import { HeroLevelValues } from "../model/units/hero_level_values";
import { growthPercent, MAX_HERO_LEVEL } from "./levels/hero_growth";

/** The one level at which the reference is not that of a hero who started with 100. */
const ODD_LEVEL = 45;
const ODD_POWER = 12592;

export class HeroLevelValuesCreation {
  /** Indexed by the level itself; the highest level has no entry. */
  static makeHeroLevelValues(): HeroLevelValues {
    const values = new HeroLevelValues();
    const powers = Array.from({ length: MAX_HERO_LEVEL }, (_, level) => growthPercent(level));
    values.setAbilityPowerValues(powers.with(ODD_LEVEL, ODD_POWER));
    return values;
  }
}

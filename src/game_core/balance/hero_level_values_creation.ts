// The reference ability power of each level: what abilities that grow with it are measured by.
import { HeroLevelValues } from "../model/hero_level_values";

/** Indexed by the level itself. */
const REFERENCE_ABILITY_POWER = [
  0, 100, 140, 188, 244, 309, 382, 464, 556, 658, 769, 891, 1023, 1165, 1319, 1483, 1660, 1847,
  2047, 2258, 2481, 2717, 2966, 3227, 3501, 3788, 4089, 4403, 4731, 5072, 5427, 5796, 6180, 6578,
  6991, 7418, 7860, 8317, 8789, 9276, 9779, 10298, 10832, 11382, 11947, 12592, 13127, 13742, 14373,
  15020,
];

export class HeroLevelValuesCreation {
  static makeHeroLevelValues(): HeroLevelValues {
    const values = new HeroLevelValues();
    values.setAbilityPowerValues([...REFERENCE_ABILITY_POWER]);
    return values;
  }
}

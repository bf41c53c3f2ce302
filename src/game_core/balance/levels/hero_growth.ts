// How a hero's stats grow with its level.

/** The highest level a hero reaches. */
export const MAX_HERO_LEVEL = 50;

/** Per cent of the level-1 value by level; level 0 does not exist. */
const GROWTH = [
  0, 100, 140, 188, 244, 309, 382, 464, 556, 658, 769, 891, 1023, 1165, 1319, 1483, 1660, 1847,
  2047, 2258, 2481, 2717, 2966, 3227, 3501, 3788, 4089, 4403, 4731, 5072, 5427, 5796, 6180, 6578,
  6991, 7418, 7860, 8317, 8789, 9276, 9779, 10298, 10832, 11382, 11947, 12529, 13127, 13742, 14373,
  15020, 15684,
];

/** Levels above the highest grow no further. */
export function growthPercent(level: number): number {
  return GROWTH[Math.min(level, MAX_HERO_LEVEL)] ?? 0;
}

/**
 * A level-1 value grown to a level, exact halves up. It is counted in whole hundredths, since
 * fractions would fall just below some of the halves.
 */
export function grownValue(baseInHundredths: number, level: number): number {
  return Math.floor((baseInHundredths * growthPercent(level) + 5000) / 10000);
}

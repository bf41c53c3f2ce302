// What each hero level asks for: experience, then a training that takes money and time.
import { MAX_HERO_LEVEL } from "#game_core/balance/levels/hero_growth";
import { record } from "#game_core/model/record";
import { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";

/** Gathered at a level before the training for the next one may begin. */
export const experienceFor = (level: number) => 50 * level * (level + 1);

const trainingCost = (level: number) => 100 * level;

/** Seconds: 20 at first, less than a minute in the first hour of play, three and a half for level 40. */
const trainingTime = (level: number) => 15 + 5 * level;

export function makeHeroProgression(): HeroLevelProgression {
  const before = Array.from({ length: MAX_HERO_LEVEL }, (_, level) => level);
  return record(HeroLevelProgression, {
    // The price of a level stands in the place of the level that it leads to.
    levels: before.map(experienceFor),
    costs: before.map(trainingCost),
    trainingTimes: before.map((level) =>
      level + 1 < MAX_HERO_LEVEL ? trainingTime(level + 1) : 0,
    ),
  });
}

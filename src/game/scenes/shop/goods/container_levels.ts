// Containers are sold in pairs, a small and a large one for each range of heroes' levels.
import type { ContainerAnswer } from "#game_core/proto/api";

const HIGHEST_LEVEL = 40;

export interface ContainerLevel<Hero> {
  from: number;
  to: number;
  small: ContainerAnswer;
  large: ContainerAnswer;
  /** Those whom the containers suit. */
  heroes: Hero[];
}

/** Lowest first. A level without both a soft-priced and a hard-priced container is left out. */
export function containerLevels<Hero extends { levelId: number }>(
  containers: readonly ContainerAnswer[],
  heroes: readonly Hero[],
): ContainerLevel<Hero>[] {
  const pairs = containers
    .filter(({ price }) => price.type === "soft")
    .sort((a, b) => a.level - b.level)
    .flatMap((small) => {
      const large = containers.find(
        ({ level, price }) => level === small.level && price.type === "hard",
      );
      return large ? [{ from: small.level, small, large }] : [];
    });
  return pairs.map((pair, index) => {
    const to = pairs[index + 1]?.from ?? HIGHEST_LEVEL;
    const last = to >= HIGHEST_LEVEL ? to : to - 1;
    const suited = heroes.filter(({ levelId }) => levelId >= pair.from && levelId <= last);
    return { ...pair, to, heroes: suited };
  });
}

// The draws of a careless visit, all from its seed.
import { pick, type Random, seededRandom } from "#game_core/random";

export class Chance {
  private readonly random: Random;

  constructor(seed: number) {
    this.random = seededRandom(seed);
  }

  happens(share: number): boolean {
    return this.random() < share;
  }

  between(least: number, most: number): number {
    return least + this.random() * (most - least);
  }

  oneOf<Item>(items: readonly [Item, ...Item[]]): Item;
  oneOf<Item>(items: readonly Item[]): Item | undefined;
  oneOf<Item>(items: readonly Item[]): Item | undefined {
    return pick(items, this.random);
  }

  /**
   * One draw is laid along the weights end to end: with weights 1 and 3 and a draw of 0.5, left
   * starts at 2, falls to 1 and then to -2, so the second item wins. An empty list, or weights
   * that are all zero, give undefined.
   */
  weighted<Item>(items: readonly Item[], weightOf: (item: Item) => number): Item | undefined {
    const weights = items.map(weightOf);
    let left = this.random() * weights.reduce((sum, weight) => sum + weight, 0);
    return items.find((_, index) => {
      left -= weights[index]!;
      return left < 0;
    });
  }
}

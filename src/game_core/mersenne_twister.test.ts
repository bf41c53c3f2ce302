/*
 * Pins the generator to known output: the first and 10,000th numbers of the default seed, and one
 * seeded draw scaled to a fraction.
 */
import { expect, test } from "vitest";
import { MersenneTwister, twisterRandom } from "./mersenne_twister";

test("the twister gives the published numbers of its default seed", () => {
  const twister = new MersenneTwister();
  const numbers = Array.from({ length: 10_000 }, () => twister.next());
  expect([numbers[0], numbers.at(-1)]).toEqual([3499211612, 4123659995]);
  expect(twisterRandom(1)()).toBe(1791095845 / 2 ** 32);
});

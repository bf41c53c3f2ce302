/*
 * Fills the map with every sound in rising, falling and shuffled order and checks lookup,
 * iteration order and tree height. Sorted input is the hard case, since without rotations it would
 * grow into a chain.
 */
import { expect, test } from "vitest";
import { Sound } from "../model/enums";
import { seededRandom } from "../random";
import { EnumValueMap } from "./enum_value_map";

/**
 * A fixed seed gives the same shuffled order on each run.
 */
const random = seededRandom(3);

test.each([
  ["rising", [...Sound.values]],
  ["falling", [...Sound.values].reverse()],
  [
    "mixed",
    Sound.values
      .map((sound) => ({ sound, at: random() }))
      .sort((a, b) => a.at - b.at)
      .map(({ sound }) => sound),
  ],
])("keys stored in %s order are found, walked by index and lie shallow", (_, sounds) => {
  const map = EnumValueMap.of(sounds.map((sound) => [sound, sound.index]));
  // Overwriting an existing key must change its value without adding a second entry.
  map.set(Sound.Jump, 100);
  expect([...map.keys()]).toEqual(Sound.values);
  expect(
    sounds.every((sound) => map.get(sound) === (sound === Sound.Jump ? 100 : sound.index)),
  ).toBe(true);
  expect(map.root?._height).toBeLessThanOrEqual(7);
});

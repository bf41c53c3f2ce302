/*
 * Records the gains that a mixer hands to its source.
 */
import { expect, test } from "vitest";
import { Mixer } from "./mixer";

test("a mixer's gain stays between 0 and 1 and outlasts a mute", () => {
  const gains: number[] = [];
  const mixer = new Mixer();
  mixer.setGain(7);
  mixer.addSource({ setGain: (gain) => gains.push(gain) });
  mixer.setMuted(true);
  mixer.setGain(0.4);
  mixer.setMuted(false);
  mixer.setGain(-1);
  // 7 is clamped to 1 and -1 to 0; 0.4, set while muted, sends 0 and comes through on unmuting.
  expect(gains).toEqual([1, 0, 0, 0.4, 0]);
});

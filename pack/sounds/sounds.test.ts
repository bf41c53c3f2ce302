/*
 * Renders effects, instrument notes and part of a song into samples and measures them, while the
 * melody check reads only the written notation of the songs. The effects are judged by peak, mean
 * and last sample. For pitch, one note at a time goes to shareOf, which weighs a few nearby
 * frequencies against each other. The loop check compares the step over the seam with the steps
 * inside the song.
 */
import { expect, test } from "vitest";
import { perform } from "./composer";
import { FIGHT_SOUNDS, INTERFACE_SOUNDS, makeSound } from "./effects";
import { INSTRUMENTS } from "./instruments";
import { SONGS } from "./music";
import { SAMPLE_RATE, type Samples, TWO_PI } from "./signal";

test("every sound is heard, leans to no side, ends quietly and never cuts off", () => {
  for (const [name, recipe] of Object.entries({ ...INTERFACE_SOUNDS, ...FIGHT_SOUNDS })) {
    const samples = makeSound(recipe);
    // Folding sample by sample avoids spreading a whole sound into the arguments of Math.max,
    // which can overflow the stack.
    const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
    const mean = samples.reduce((sum, sample) => sum + sample, 0) / samples.length;
    expect(loudest, name).toBeGreaterThan(0.1);
    // A mean far from zero is a constant offset: it wastes headroom and clicks where the sound
    // starts or stops.
    expect(Math.abs(mean), name).toBeLessThan(0.03);
    expect(loudest, name).toBeLessThan(0.95);
    expect(Math.abs(samples[samples.length - 1]), name).toBeLessThan(0.01);
  }
});

/** How much of a tone of this frequency a sound holds. */
function shareOf(frequency: number, samples: Samples): number {
  // Summing against both sine and cosine makes the result independent of the tone's phase. The
  // sums are not divided by the length, so only shares of equally long sounds compare.
  let [across, along] = [0, 0];
  samples.forEach((sample, index) => {
    // The weight goes from 0 at the ends to 2 in the middle, so the hard cut of the excerpt does
    // not smear a tone over its neighbours.
    const weight = 1 - Math.cos((TWO_PI * index) / samples.length);
    const phase = (TWO_PI * frequency * index) / SAMPLE_RATE;
    across += weight * sample * Math.sin(phase);
    along += weight * sample * Math.cos(phase);
  });
  return Math.hypot(across, along);
}

test.each(["harp", "lute", "flute", "celesta", "bell"] as const)(
  "the %s is in tune from low to high",
  (id) => {
    for (const frequency of [220, 660, 1320, 1760]) {
      const samples = INSTRUMENTS[id](frequency, 0.6).subarray(0, SAMPLE_RATE / 2);
      // At 220 Hz, 10 cents up is about 221.3 Hz. The strongest candidate comes first after
      // sorting, and it must be the one at 0 cents.
      const [heard] = [-20, -10, 0, 10, 20]
        .map((cents) => ({ cents, share: shareOf(frequency * 2 ** (cents / 1200), samples) }))
        .sort((a, b) => b.share - a.share);
      expect(heard!.cents, `${frequency} Hz`).toBe(0);
    }
  },
);

test("a loop's end meets its beginning", () => {
  const song = SONGS.ZUQ_Combat_theme_05_master_128;
  const { left } = perform({ ...song, chords: song.chords.slice(0, 2) });
  // The modulo pairs the last sample with the first, so the last entry is the jump across the
  // seam.
  const steps = left.map((sample, index) => Math.abs(sample - left[(index + 1) % left.length]));
  // Sorted from large to small, index 441 passes over the 441 largest steps, so a few sharp
  // attacks do not set the measure.
  const usual = [...steps].sort((a, b) => b - a)[Math.floor(SAMPLE_RATE * 0.01)];
  expect(steps[steps.length - 1]).toBeLessThan(usual * 2);
});

test("melodies fill whole bars and end with their song", () => {
  for (const [name, song] of Object.entries(SONGS)) {
    for (const part of song.parts) {
      if (!("melody" in part)) continue;
      // A word counts as many eighths as the number after its slash, or one without a slash: "c/4
      // d/2 e f" gives 4 + 2 + 1 + 1 = 8. An empty bar still yields one word, counts 1 and fails.
      part.melody.split("|").forEach((bar, index) => {
        const eighths = bar
          .trim()
          .split(/\s+/)
          .reduce((sum, word) => sum + Number(word.split("/")[1] ?? 1), 0);
        expect(eighths, `${name}, ${part.play}, bar ${part.fromBar + index}: ${bar}`).toBe(8);
      });
      // One chord stands for one bar: a melody of 4 bars from bar 4 needs at least 8 chords.
      expect(part.fromBar + part.melody.split("|").length, name).toBeLessThanOrEqual(
        song.chords.length,
      );
    }
  }
});

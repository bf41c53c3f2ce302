// Building blocks of sound: buffers of samples, noise, envelopes, filters, reverberation. Samples lie in -1 to 1.
import { seededRandom } from "../art/path";

export const SAMPLE_RATE = 44100;
export const TWO_PI = Math.PI * 2;

export type Samples = Float32Array;
export interface Stereo {
  left: Samples;
  right: Samples;
}

export function seconds(duration: number): Samples {
  return new Float32Array(Math.max(1, Math.round(duration * SAMPLE_RATE)));
}

export function stereoSeconds(duration: number): Stereo {
  return { left: seconds(duration), right: seconds(duration) };
}

/** The pack must come out the same on every build, so noise is seeded. */
export function noiseSource(seed: number): () => number {
  const random = seededRandom(seed * 2654435761);
  return () => random() * 2 - 1;
}

/** Level over time: rises during the attack, then falls by half-lives; `hold` keeps it up in between. */
export function envelope(attack: number, hold: number, halfLife: number): (time: number) => number {
  return (time) => {
    if (time < attack) return time / attack;
    const falling = time - attack - hold;
    return falling < 0 ? 1 : 0.5 ** (falling / halfLife);
  };
}

export type Filter = (sample: number) => number;
export type FilterKind = "low" | "high" | "band";

/** A state-variable filter whose corner can move while it runs: call `set` between samples. */
export function movingFilter(kind: FilterKind, frequency: number, resonance = 0.7) {
  let low = 0;
  let band = 0;
  let g = 0;
  const damping = 1 / resonance;
  const set = (hertz: number) => {
    g = Math.tan((Math.PI * Math.min(Math.max(hertz, 20), SAMPLE_RATE * 0.45)) / SAMPLE_RATE);
  };
  set(frequency);
  const run: Filter = (sample) => {
    const high = (sample - (damping + g) * band - low) / (1 + g * (g + damping));
    const bandNow = g * high + band;
    const lowNow = g * bandNow + low;
    band = g * high + bandNow;
    low = g * bandNow + lowNow;
    if (kind === "low") return lowNow;
    return kind === "high" ? high : bandNow * damping;
  };
  return { run, set };
}

/** A saw without the harsh mirror tones of the naive one: its step is rounded over two samples. */
export function softSaw(phase: number, step: number): number {
  let value = 2 * phase - 1;
  if (phase < step) {
    const t = phase / step;
    value -= t + t - t * t - 1;
  } else if (phase > 1 - step) {
    const t = (phase - 1) / step;
    value -= t * t + t + t + 1;
  }
  return value;
}

export function mixInto(target: Samples, source: Samples, atSample: number, gain: number): void {
  const end = Math.min(source.length, target.length - atSample);
  for (let i = Math.max(0, -atSample); i < end; i++) target[atSample + i] += source[i] * gain;
}

/** As `mixInto`, but what hangs over the end sounds on at the beginning: so a loop has no seam. */
export function mixAround(target: Samples, source: Samples, atSample: number, gain: number): void {
  for (let i = 0, at = atSample % target.length; i < source.length; i++) {
    target[at] += source[i] * gain;
    if (++at === target.length) at = 0;
  }
}

/** What the ear makes of a sound: it hears little of the depths and more of the heights. */
function heard(samples: Samples): Samples {
  const deep = movingFilter("high", 60);
  const bright = movingFilter("high", 1700);
  return samples.map((sample) => {
    const audible = deep.run(sample);
    return audible + 0.58 * bright.run(audible);
  });
}

/** How loud the loudest stretch of so many seconds is, 0 to 1. Shorter sounds count as if silence followed. */
function loudnessOf(channels: readonly Samples[], stretch: number): number {
  const window = Math.round(stretch * SAMPLE_RATE);
  const audible = channels.map(heard);
  const powerAt = (i: number) => audible.reduce((sum, channel) => sum + channel[i] ** 2, 0);
  let power = 0;
  let most = 0;
  for (let i = 0; i < channels[0].length; i++) {
    power += powerAt(i) - (i < window ? 0 : powerAt(i - window));
    most = Math.max(most, power);
  }
  return Math.sqrt(most / window / channels.length);
}

function peakOf(channels: readonly Samples[]): number {
  let peak = 1e-9;
  for (const channel of channels) {
    for (const sample of channel) peak = Math.max(peak, Math.abs(sample));
  }
  return peak;
}

const HIGHEST_PEAK = 0.8;

/**
 * Makes the loudest stretch of so many seconds so loud, 0 to 1, unless single peaks are in the way. They are
 * rounded off instead of cut.
 */
export function level(channels: readonly Samples[], loudness: number, stretch: number): void {
  const drive = 1.6 / peakOf(channels);
  for (const channel of channels) {
    for (let i = 0; i < channel.length; i++) channel[i] = Math.tanh(channel[i] * drive);
  }
  const scale = Math.min(loudness / loudnessOf(channels, stretch), HIGHEST_PEAK / peakOf(channels));
  for (const channel of channels) {
    for (let i = 0; i < channel.length; i++) channel[i] *= scale;
  }
}

export function fadeEnds(samples: Samples, fadeIn: number, fadeOut: number): void {
  const inLength = Math.round(fadeIn * SAMPLE_RATE);
  const outLength = Math.round(fadeOut * SAMPLE_RATE);
  for (let i = 0; i < inLength && i < samples.length; i++) samples[i] *= i / inLength;
  for (let i = 0; i < outLength && i < samples.length; i++) {
    samples[samples.length - 1 - i] *= i / outLength;
  }
}

const COMBS = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
const ALL_PASSES = [556, 441, 341, 225];

/**
 * A hall: parallel echoes with damped highs, then smeared. In a loop the input is played twice and the
 * second pass kept, so that the end's echo is already in the air at the beginning.
 */
export function hall(input: Samples, size: number, spread: number, isLoop: boolean): Samples {
  const output = new Float32Array(input.length);
  const combs = COMBS.map((length) => ({
    line: new Float32Array(length + spread),
    at: 0,
    dull: 0,
  }));
  const smears = ALL_PASSES.map((length) => ({ line: new Float32Array(length + spread), at: 0 }));
  for (let pass = isLoop ? 0 : 1; pass < 2; pass++) {
    for (let i = 0; i < input.length; i++) {
      let sum = 0;
      for (const comb of combs) {
        const echo = comb.line[comb.at];
        comb.dull = echo * 0.7 + comb.dull * 0.3;
        comb.line[comb.at] = input[i] + comb.dull * size;
        if (++comb.at === comb.line.length) comb.at = 0;
        sum += echo;
      }
      for (const smear of smears) {
        const echo = smear.line[smear.at];
        smear.line[smear.at] = sum + echo * 0.5;
        if (++smear.at === smear.line.length) smear.at = 0;
        sum = echo - sum * 0.5;
      }
      output[i] = sum * 0.03;
    }
  }
  return output;
}

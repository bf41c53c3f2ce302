// The orchestra: each instrument turns a pitch and a length into samples. Drums ignore the pitch.
import {
  envelope,
  movingFilter,
  noiseSource,
  SAMPLE_RATE,
  type Samples,
  seconds,
  softSaw,
  TWO_PI,
} from "./signal";

/** Frequency in hertz, length in seconds until the note is let go. */
export type Instrument = (frequency: number, length: number) => Samples;

interface Bowed {
  detune: readonly number[];
  attack: number;
  release: number;
  /** Corner of the low-pass as a multiple of the pitch: at the start, at its widest, and in the end. */
  bright: readonly [number, number, number];
  vibrato: number;
}

/** Strings, brass and pads: several saws slightly out of tune behind a filter that opens and closes. */
function bowed({ detune, attack, release, bright, vibrato }: Bowed): Instrument {
  return (frequency, length) => {
    const samples = seconds(length + release);
    const phases = detune.map((_, index) => (index * 0.37) % 1);
    const filter = movingFilter("low", frequency * bright[0], 0.8);
    for (let i = 0; i < samples.length; i++) {
      const time = i / SAMPLE_RATE;
      if (i % 32 === 0) {
        const opening = Math.min(1, time / attack);
        const closing = Math.min(1, Math.max(0, (time - attack) / Math.max(0.05, length)));
        filter.set(
          frequency *
            (bright[0] +
              (bright[1] - bright[0]) * opening * (1 - closing) +
              (bright[2] - bright[0]) * closing),
        );
      }
      const sway = 1 + vibrato * Math.min(1, time * 2) * Math.sin(TWO_PI * 5.2 * time);
      let sum = 0;
      for (let voice = 0; voice < phases.length; voice++) {
        const step = (frequency * detune[voice] * sway) / SAMPLE_RATE;
        phases[voice] += step;
        if (phases[voice] >= 1) phases[voice] -= 1;
        sum += softSaw(phases[voice], step);
      }
      const rise = Math.min(1, time / attack);
      const fall = time < length ? 1 : Math.max(0, 1 - (time - length) / release) ** 2;
      samples[i] = (filter.run(sum) / phases.length) * rise * fall;
    }
    return samples;
  };
}

/**
 * Harp, lute: a burst of noise that runs round in a string and loses its highs. The string holds a whole
 * number of samples, so it is a little out of tune and read a little faster or slower to make up for it.
 */
function plucked(damping: number, softness: number): Instrument {
  return (frequency, length) => {
    const samples = seconds(length + 1.2);
    const period = SAMPLE_RATE / frequency;
    const line = new Float32Array(Math.floor(period));
    const noise = noiseSource(Math.round(frequency * 7));
    let last = 0;
    for (let i = 0; i < line.length; i++) {
      last = last * softness + noise() * (1 - softness);
      line[i] = last;
    }
    // What the burst leans to one side would never die away, and end in a thump.
    const lean = line.reduce((sum, value) => sum + value, 0) / line.length;
    for (let i = 0; i < line.length; i++) line[i] -= lean;
    // Each sample is mixed with its next one, which brings the string round half a sample early.
    const speed = (line.length - 0.5) / period;
    const string = new Float32Array(Math.ceil(samples.length * speed) + 2);
    for (let i = 0; i < string.length; i++) {
      const at = i % line.length;
      string[i] = line[at];
      line[at] = (line[at] + line[(at + 1) % line.length]) * 0.5 * damping;
    }
    for (let i = 0; i < samples.length; i++) {
      const at = Math.floor(i * speed);
      const between = i * speed - at;
      const time = i / SAMPLE_RATE;
      const value = string[at] * (1 - between) + string[at + 1] * between;
      // A finger lets go softly; a string that sounds at once would click.
      const rise = Math.min(1, time / 0.002);
      samples[i] = value * 2.2 * rise * (time < length ? 1 : 0.5 ** ((time - length) / 0.18));
    }
    return samples;
  };
}

/** Bells, celesta, metal: one sine bends another's phase, the bending dies away first. */
function struck(ratio: number, bend: number, halfLife: number): Instrument {
  return (frequency, length) => {
    const samples = seconds(length + halfLife * 4);
    for (let i = 0; i < samples.length; i++) {
      const time = i / SAMPLE_RATE;
      const depth = bend * 0.5 ** (time / (halfLife * 0.4));
      const phase = TWO_PI * frequency * time;
      samples[i] = Math.sin(phase + depth * Math.sin(phase * ratio)) * 0.5 ** (time / halfLife);
    }
    return samples;
  };
}

function blown(breath: number): Instrument {
  return (frequency, length) => {
    const samples = seconds(length + 0.15);
    const noise = noiseSource(Math.round(frequency));
    const air = movingFilter("band", frequency * 2, 3);
    let phase = 0;
    for (let i = 0; i < samples.length; i++) {
      const time = i / SAMPLE_RATE;
      const sway = 1 + 0.006 * Math.min(1, time * 1.5) * Math.sin(TWO_PI * 4.8 * time);
      phase += (TWO_PI * frequency * sway) / SAMPLE_RATE;
      const tone = Math.sin(phase) + 0.28 * Math.sin(2 * phase) + 0.1 * Math.sin(3 * phase);
      const fall = time < length ? 1 : Math.max(0, 1 - (time - length) / 0.15);
      samples[i] = (tone * 0.7 + air.run(noise()) * breath) * Math.min(1, time / 0.05) * fall;
    }
    return samples;
  };
}

function bass(drive: number): Instrument {
  return (frequency, length) => {
    const samples = seconds(length + 0.08);
    const filter = movingFilter("low", frequency * 6, 1.1);
    let phase = 0;
    const step = frequency / SAMPLE_RATE;
    for (let i = 0; i < samples.length; i++) {
      const time = i / SAMPLE_RATE;
      phase = (phase + step) % 1;
      if (i % 32 === 0) filter.set(frequency * (2 + 7 * 0.5 ** (time / 0.07)));
      const tone = Math.tanh((filter.run(softSaw(phase, step)) + Math.sin(TWO_PI * phase)) * drive);
      const fall = time < length ? 1 : Math.max(0, 1 - (time - length) / 0.08);
      samples[i] = tone * Math.min(1, time / 0.004) * fall;
    }
    return samples;
  };
}

/** A skin: a sine that falls in pitch, with a slap of noise. */
function skin(from: number, to: number, halfLife: number, slap: number): Instrument {
  return () => {
    const samples = seconds(halfLife * 8);
    const noise = noiseSource(Math.round(from));
    const body = movingFilter("low", from * 14, 0.7);
    let phase = 0;
    for (let i = 0; i < samples.length; i++) {
      const time = i / SAMPLE_RATE;
      phase += (TWO_PI * (to + (from - to) * 0.5 ** (time / 0.03))) / SAMPLE_RATE;
      samples[i] =
        Math.sin(phase) * 0.5 ** (time / halfLife) +
        body.run(noise()) * slap * 0.5 ** (time / 0.02);
    }
    return samples;
  };
}

function rattle(frequency: number, kind: "high" | "band", halfLife: number): Instrument {
  return () => {
    const samples = seconds(halfLife * 8);
    const noise = noiseSource(Math.round(frequency) + 5);
    const filter = movingFilter(kind, frequency, 1);
    const fall = envelope(0.001, 0, halfLife);
    for (let i = 0; i < samples.length; i++) {
      samples[i] = filter.run(noise()) * fall(i / SAMPLE_RATE);
    }
    return samples;
  };
}

function together(first: Instrument, second: Instrument, share: number): Instrument {
  return (frequency, length) => {
    const samples = first(frequency, length);
    const other = second(frequency, length);
    for (let i = 0; i < samples.length && i < other.length; i++) samples[i] += other[i] * share;
    return samples;
  };
}

export const INSTRUMENTS = {
  strings: bowed({
    detune: [0.9965, 1, 1.0038, 1.0011],
    attack: 0.14,
    release: 0.35,
    bright: [2, 5, 3],
    vibrato: 0.003,
  }),
  staccato: bowed({
    detune: [0.997, 1.003, 1],
    attack: 0.012,
    release: 0.09,
    bright: [7, 8, 2.5],
    vibrato: 0,
  }),
  brass: bowed({
    detune: [0.9985, 1.0015],
    attack: 0.05,
    release: 0.14,
    bright: [1.2, 7, 4.5],
    vibrato: 0.002,
  }),
  pad: bowed({
    detune: [0.994, 1.0055, 1, 0.5],
    attack: 0.6,
    release: 1.1,
    bright: [1.2, 2.6, 1.6],
    vibrato: 0.002,
  }),
  harp: plucked(0.997, 0.55),
  lute: plucked(0.992, 0.2),
  bell: struck(3.5, 1.6, 0.5),
  celesta: struck(4, 0.7, 0.28),
  flute: blown(0.12),
  bass: bass(1.1),
  growl: bass(2.6),
  kick: skin(150, 48, 0.11, 0.35),
  taiko: skin(105, 62, 0.24, 0.5),
  tom: skin(190, 105, 0.13, 0.3),
  snare: together(rattle(1900, "band", 0.07), skin(230, 175, 0.05, 0), 0.5),
  hat: rattle(8200, "high", 0.028),
  shaker: rattle(5200, "band", 0.04),
  crash: rattle(5200, "high", 0.5),
} satisfies Record<string, Instrument>;

export type InstrumentId = keyof typeof INSTRUMENTS;

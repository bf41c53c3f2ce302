// Plays a written song: chords, patterns and melodies become notes, notes become samples.
import { INSTRUMENTS, type InstrumentId } from "./instruments";
import {
  fadeEnds,
  hall,
  level,
  mixAround,
  mixInto,
  SAMPLE_RATE,
  type Samples,
  type Stereo,
  stereoSeconds,
} from "./signal";

const SCALES = {
  major: [0, 2, 4, 5, 7, 9, 11],
  minor: [0, 2, 3, 5, 7, 8, 10],
  harmonic: [0, 2, 3, 5, 7, 8, 11],
  dorian: [0, 2, 3, 5, 7, 9, 10],
  phrygian: [0, 1, 3, 5, 7, 8, 10],
} as const;

interface PartBase {
  play: InstrumentId;
  /** 4 is the octave of middle C. */
  octave: number;
  gain: number;
  /** -1 left to 1 right. */
  pan?: number;
  /** How much goes to the hall, 0 to 1. */
  wet?: number;
}

/**
 * A pattern has one sign for each sixteenth of a bar, bars follow each other in turn. `1` `3` `5` `8` are
 * tones of the bar's chord, `x` the whole chord or a loud beat, `o` the same softly, `-` holds, `.` rests.
 * `bars` names the bars (counted from 0, end exclusive) in which the part plays; absent: all.
 */
export interface PatternPart extends PartBase {
  pattern: readonly string[];
  bars?: readonly (readonly [number, number])[];
}

/** Scale degrees with lengths in eighths: `5/3` lasts three; `'` and `,` raise and lower an octave; `.` rests. */
export interface MelodyPart extends PartBase {
  fromBar: number;
  melody: string;
}

export interface Song {
  bpm: number;
  /** Key note as a distance from C in half tones. */
  key: number;
  scale: keyof typeof SCALES;
  /** One scale degree a bar: the root of its chord. */
  chords: readonly number[];
  loop: boolean;
  parts: readonly (PatternPart | MelodyPart)[];
}

interface Note {
  play: InstrumentId;
  pitch: number;
  atBeat: number;
  beats: number;
  gain: number;
}

function pitchOf(song: Song, degree: number, octave: number): number {
  const steps = SCALES[song.scale];
  const index = degree - 1;
  const within = ((index % 7) + 7) % 7;
  return 12 * (octave + 1) + song.key + steps[within] + 12 * Math.floor(index / 7);
}

function patternNotes(song: Song, part: PatternPart): Note[] {
  const notes: Note[] = [];
  const plays = (bar: number) =>
    !part.bars || part.bars.some(([from, to]) => bar >= from && bar < to);
  song.chords.forEach((root, bar) => {
    if (!plays(bar)) return;
    const pattern = part.pattern[bar % part.pattern.length];
    for (let slot = 0; slot < pattern.length; slot++) {
      const sign = pattern[slot];
      if (sign === "." || sign === "-") continue;
      let length = 1;
      while (pattern[slot + length] === "-") length++;
      const tones = sign === "x" || sign === "o" ? [1, 3, 5] : [Number(sign)];
      const isDrum = part.octave === 0;
      for (const tone of isDrum ? [1] : tones) {
        notes.push({
          play: part.play,
          pitch: pitchOf(song, root + tone - 1, part.octave),
          atBeat: bar * 4 + slot / 4,
          beats: length / 4,
          gain: part.gain * (sign === "o" ? 0.55 : 1) * (slot % 4 === 0 ? 1 : 0.86),
        });
      }
    }
  });
  return notes;
}

function melodyNotes(song: Song, part: MelodyPart): Note[] {
  const notes: Note[] = [];
  let atBeat = part.fromBar * 4;
  for (const word of part.melody.split(/\s+/).filter((text) => text && text !== "|")) {
    const found = /^(\.|\d)([',]*)(?:\/(\d+))?$/.exec(word);
    if (!found)
      throw new Error(`Melody holds "${word}": a degree, octave signs and a length are due`);
    const beats = Number(found[3] ?? 1) / 2;
    if (found[1] !== ".") {
      const shift = [...found[2]].reduce((sum, sign) => sum + (sign === "'" ? 1 : -1), 0);
      const pitch = pitchOf(song, Number(found[1]), part.octave + shift);
      notes.push({ play: part.play, pitch, atBeat, beats, gain: part.gain });
    }
    atBeat += beats;
  }
  return notes;
}

/** The same note of one instrument is made once: patterns repeat a lot. */
function noteMaker() {
  const made = new Map<string, Samples>();
  return ({ play, pitch, beats }: Note, beatSeconds: number): Samples => {
    const name = `${play} ${pitch} ${beats}`;
    const known = made.get(name);
    if (known) return known;
    const frequency = 440 * 2 ** ((pitch - 69) / 12);
    const samples = INSTRUMENTS[play](frequency, beats * beatSeconds * 0.96);
    made.set(name, samples);
    return samples;
  };
}

const TAIL_SECONDS = 2.2;
/** Music stays below the sounds, and all songs are equally loud. */
const LOUDNESS = 0.085;
const LOUDNESS_STRETCH = 8;

export function perform(song: Song): Stereo {
  const beatSeconds = 60 / song.bpm;
  const length = song.chords.length * 4 * beatSeconds;
  const dry = stereoSeconds(length + (song.loop ? 0 : TAIL_SECONDS));
  const wet = stereoSeconds(length + (song.loop ? 0 : TAIL_SECONDS));
  const mix = song.loop ? mixAround : mixInto;
  const make = noteMaker();
  for (const part of song.parts) {
    const pan = part.pan ?? 0;
    const leftGain = Math.cos(((pan + 1) * Math.PI) / 4);
    const rightGain = Math.sin(((pan + 1) * Math.PI) / 4);
    for (const note of "pattern" in part ? patternNotes(song, part) : melodyNotes(song, part)) {
      const samples = make(note, beatSeconds);
      const at = Math.round(note.atBeat * beatSeconds * SAMPLE_RATE);
      mix(dry.left, samples, at, note.gain * leftGain);
      mix(dry.right, samples, at, note.gain * rightGain);
      mix(wet.left, samples, at, note.gain * leftGain * (part.wet ?? 0.5));
      mix(wet.right, samples, at, note.gain * rightGain * (part.wet ?? 0.5));
    }
  }
  mixInto(dry.left, hall(wet.left, 0.82, 0, song.loop), 0, 1);
  mixInto(dry.right, hall(wet.right, 0.82, 23, song.loop), 0, 1);
  level([dry.left, dry.right], LOUDNESS, LOUDNESS_STRETCH);
  if (!song.loop) {
    fadeEnds(dry.left, 0, 1);
    fadeEnds(dry.right, 0, 1);
  }
  return dry;
}

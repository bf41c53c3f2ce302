// The score. Fights share a pulse of low strings and drums; each has its own key, mode and tune.
import type { PatternPart, Song } from "./composer";

/**
 * Two bars of sixteen steps, each a half-bar figure with notes on steps 0, 2, 3 and 6. The first
 * bar plays the figure twice. The second departs from it in its last four steps, where 8 and 5
 * lead back to the first bar. Keep both strings at sixteen characters, since a character's place
 * in the string is its time in the bar.
 */
const GALLOP = ["1.11..1.1.11..1.", "1.11..1.1.118.5."];

/**
 * Returns the kit as four parts to be spread into a song's list. One gain scales all four, so
 * their balance holds: drums(0.8, 4) gives the kick 0.64, the snare 0.4, the hat 0.16 and the
 * taiko 0.56, from bar 4 on. The default end of 99 lies past the longest song here, 28 bars, and
 * so stands for "until the end".
 */
function drums(gain: number, from = 0, to = 99): PatternPart[] {
  // One range of bars, kept as a pair: without "as const" its type would widen to arrays of any
  // length. The four parts share this one array.
  const bars = [[from, to]] as const;
  // What the four drums have in common. Their instruments take neither a pitch nor a length, so
  // the octave of 0 changes nothing in the samples they return.
  const drum = { octave: 0, bars, wet: 0.25 } as const;
  return [
    { ...drum, play: "kick", gain: 0.8 * gain, pattern: ["x.....x.x.......", "x.....x.x..x...."] },
    { ...drum, play: "snare", gain: 0.5 * gain, pattern: ["....x.......x..o", "....x..o....x.oo"] },
    { ...drum, play: "hat", gain: 0.2 * gain, pan: 0.35, pattern: ["x.o.x.o.x.o.x.oo"] },
    { ...drum, play: "taiko", gain: 0.7 * gain, pattern: ["x.........x.....", "x.....x...x.x.x."] },
  ];
}

/**
 * One cymbal hit at the start of each bar listed, counted from 0. The songs pass the bars where a
 * new section begins, so this list has to move along when a section grows or shrinks.
 */
function crashes(bars: readonly number[]): PatternPart {
  // The crash fades with a half-life of 0.5 seconds and its samples run for eight of those. A hit
  // thus rings for 4 seconds, into the bars after its own: at 128 beats a minute a bar of four
  // beats lasts 1.875 seconds.
  return {
    play: "crash",
    octave: 0,
    gain: 0.3,
    pan: -0.3,
    pattern: ["x..............."],
    bars: bars.map((bar) => [bar, bar + 1]),
  };
}

/**
 * One chord for each bar, 20 in all, and the tunes share them out: flute from bar 0, strings from
 * 8, celesta from 16 for the last four. In a melody "|" parts the bars and the number after "/" is
 * a length, 1 if left out. The lengths of a bar add up to 8, as in "3/3 2 1/2 5,/2": 3 + 1 + 2 +
 * 2. A melody unit therefore spans two of the sixteen steps of a pattern. A range such as [8, 20]
 * names the bar after its last one, as 20 is also the number of chords.
 */
const menu: Song = {
  bpm: 80,
  key: 7,
  scale: "major",
  chords: [1, 5, 6, 4, 1, 5, 4, 4, 6, 4, 1, 5, 6, 4, 2, 5, 1, 3, 4, 5],
  loop: true,
  parts: [
    { play: "pad", octave: 3, gain: 0.2, wet: 0.8, pattern: ["x---------------"] },
    { play: "bass", octave: 2, gain: 0.22, pattern: ["1-------....5---", "1-------..1-----"] },
    {
      play: "harp",
      octave: 4,
      gain: 0.3,
      pan: -0.4,
      pattern: ["1.3.5.8.5.3.5.3.", "1.5.3.8.5.8.5.3."],
    },
    {
      play: "harp",
      octave: 5,
      gain: 0.14,
      pan: 0.5,
      pattern: ["....8...5...3...", "......8...5....."],
      bars: [[8, 20]],
    },
    {
      play: "flute",
      octave: 5,
      gain: 0.19,
      pan: 0.15,
      wet: 0.8,
      fromBar: 0,
      melody: `3/3 2 1/2 5,/2 | 2/3 3 2/4 | 1/3 2 3/2 5/2 | 4/6 ./2 |
        3/3 2 1/2 5/2 | 7,/3 1 2/4 | 1/2 6,/2 1/2 3/2 | 4/3 3 2/4`,
    },
    {
      play: "strings",
      octave: 4,
      gain: 0.26,
      pan: 0.2,
      wet: 0.8,
      fromBar: 8,
      melody: `1'/4 7 6/3 | 6/3 5 4/4 | 5/3 3 5/2 1'/2 | 7/4 5/4 |
        1'/3 2' 3'/2 1'/2 | 6/3 1' 6/4 | 4/2 6/2 2'/2 1'/2 | 7/3 6 5/4`,
    },
    {
      play: "celesta",
      octave: 5,
      gain: 0.15,
      pan: -0.2,
      wet: 0.9,
      fromBar: 16,
      melody: "5/2 3/2 1'/4 | 7/2 5/2 3/4 | 6/2 4/2 1'/4 | 2'/2 7/2 5/4",
    },
    {
      play: "taiko",
      octave: 0,
      gain: 0.2,
      pattern: ["o...............", "o.........o....."],
      bars: [[8, 20]],
    },
    {
      play: "shaker",
      octave: 0,
      gain: 0.05,
      pan: 0.4,
      pattern: ["..o...o...o...o."],
      bars: [[8, 16]],
    },
  ],
};

/**
 * Three sections of eight bars, with the tune going from brass to strings and back to brass, and a
 * crash on the first bar of each. To lengthen a section, add chords and melody bars together, then
 * shift the later fromBar values and crashes. With four beats to a bar, 24 bars last 96 * 60 / 128
 * = 45 seconds.
 */
const ironMarch: Song = {
  bpm: 128,
  key: 0,
  scale: "minor",
  chords: [1, 1, 6, 7, 1, 1, 6, 5, 1, 3, 6, 7, 1, 3, 4, 5, 6, 7, 1, 1, 6, 7, 4, 5],
  loop: true,
  parts: [
    ...drums(1),
    crashes([0, 8, 16]),
    { play: "bass", octave: 1, gain: 0.5, wet: 0.1, pattern: GALLOP },
    {
      play: "staccato",
      octave: 3,
      gain: 0.2,
      pan: -0.35,
      pattern: ["x..x..x.x..x..x.", "x..x..x.x.x.x.x."],
    },
    { play: "strings", octave: 3, gain: 0.13, pan: 0.35, wet: 0.8, pattern: ["x---------------"] },
    {
      play: "brass",
      octave: 4,
      gain: 0.34,
      fromBar: 0,
      melody: `1/3 1 5/4 | 4 3 2/2 3/4 | 1'/3 7 6/2 5/2 | 7/6 ./2 |
        1/3 1 5/4 | 4 3 2/2 1/4 | 6/2 5/2 4/2 3/2 | 5/6 ./2`,
    },
    {
      play: "strings",
      octave: 5,
      gain: 0.3,
      pan: 0.1,
      fromBar: 8,
      melody: `5/2 4 3 1/4 | 3/2 4 5 7/4 | 1'/3 7 6/4 | 7/3 5 7/4 |
        5/2 4 3 1/4 | 3/2 4 5 1'/4 | 6/2 5/2 4/2 6/2 | 5/8`,
    },
    {
      play: "brass",
      octave: 4,
      gain: 0.36,
      fromBar: 16,
      melody: `6/2 1' 6 3'/4 | 2'/3 1' 7/4 | 1'/3 5 3/2 5/2 | 1'/8 |
        6/2 1' 6 3'/4 | 4'/3 3' 2'/4 | 1'/2 6/2 4/2 1'/2 | 7/4 5/4`,
    },
  ],
};

/**
 * The kit waits until bar 4, while the taiko part of its own plays from the start. From bar 4 two
 * taiko parts sound at once, at gains of 0.75 and 0.56, so a change to either shifts the weight of
 * the low drums. The flute's first bar, "./8", is a rest of full length that keeps its later bars
 * in step with the chords.
 */
const deepWater: Song = {
  bpm: 106.6667,
  key: 4,
  scale: "phrygian",
  chords: [1, 1, 2, 1, 1, 7, 2, 1, 4, 4, 1, 1, 2, 3, 2, 1, 6, 3, 2, 1],
  loop: true,
  parts: [
    ...drums(0.8, 4),
    { play: "taiko", octave: 0, gain: 0.75, pattern: ["x...x.x...x.o.o.", "x..x..x...x.x..."] },
    {
      play: "growl",
      octave: 1,
      gain: 0.3,
      wet: 0.1,
      pattern: ["1-..1-..1.1-..5.", "1-..1-..1.1.8.5."],
    },
    {
      play: "lute",
      octave: 3,
      gain: 0.36,
      pan: -0.45,
      pattern: ["1.5.8.5.1.5.8.3.", "1.5.8.5.3.1.5.3."],
    },
    { play: "pad", octave: 3, gain: 0.18, pan: 0.3, wet: 0.9, pattern: ["x---------------"] },
    {
      play: "flute",
      octave: 5,
      gain: 0.26,
      wet: 0.9,
      fromBar: 0,
      melody: `./8 | 1/2 2 1 7,/4 | 2/3 3 2/2 1/2 | 1/6 ./2 |
        5/2 4/2 3/4 | 2/3 1 7,/4 | 2/2 4/2 3/2 2/2 | 1/8`,
    },
    {
      play: "strings",
      octave: 4,
      gain: 0.32,
      pan: 0.15,
      fromBar: 8,
      melody: `1'/3 7 6/4 | 4/2 6/2 1'/4 | 5/3 4 3/3 2 | 1/8 |
        2/2 4/2 6/4 | 3/2 5/2 7/4 | 2'/3 1' 7/2 6/2 | 5/4 1'/4`,
    },
    {
      play: "brass",
      octave: 4,
      gain: 0.32,
      fromBar: 16,
      melody: "1'/3 7 6/4 | 7/3 6 5/4 | 6/2 4/2 2/2 4/2 | 1/8",
    },
  ],
};

/**
 * The last section is ten bars long, not eight: the brass enters at bar 16 and its melody runs
 * through bar 25, the last of the 26 chords. The lute's first bar has eight notes without a
 * length, which fill the 8 units one by one.
 */
const clockwork: Song = {
  bpm: 136,
  key: 9,
  scale: "dorian",
  chords: [1, 4, 1, 4, 7, 4, 1, 1, 1, 4, 1, 4, 3, 7, 4, 4, 6, 7, 1, 4, 6, 7, 1, 1, 4, 7],
  loop: true,
  parts: [
    ...drums(0.95),
    crashes([0, 8, 16]),
    {
      play: "growl",
      octave: 1,
      gain: 0.32,
      wet: 0.1,
      pattern: ["1..1..1.1..1..8.", "1..1..1.1.1.5.8."],
    },
    { play: "celesta", octave: 5, gain: 0.16, pan: -0.5, wet: 0.7, pattern: ["1.5.8.5.3.5.8.5."] },
    {
      play: "staccato",
      octave: 4,
      gain: 0.17,
      pan: 0.4,
      pattern: ["..x...x...x...x.", "..x...x...x.x.x."],
    },
    { play: "pad", octave: 3, gain: 0.12, wet: 0.9, pattern: ["x---------------"] },
    {
      play: "lute",
      octave: 4,
      gain: 0.5,
      fromBar: 0,
      melody: `1 2 3 5 4 3 2 1 | 4/2 6/2 4 3 2/2 | 1 2 3 5 7 5 4 3 | 4/3 6 4/4 |
        7/2 5/2 2/2 5/2 | 6/2 4/2 1/2 4/2 | 3 4 5 3 2 1 7, 2 | 1/8`,
    },
    {
      play: "strings",
      octave: 5,
      gain: 0.28,
      fromBar: 8,
      melody: `5/3 3 1/4 | 6/3 4 1/4 | 5/2 7/2 1'/4 | 1'/3 7 6/4 |
        7/3 5 3/4 | 7/3 4 2/4 | 6/2 5/2 4/2 3/2 | 4/8`,
    },
    {
      play: "brass",
      octave: 4,
      gain: 0.34,
      fromBar: 16,
      melody: `3'/3 2' 1'/4 | 2'/3 1' 7/4 | 5/2 3/2 1'/4 | 1'/2 6/2 4/4 |
        3'/3 2' 1'/4 | 2'/3 4' 2'/4 | 1'/3 7 5/2 3/2 | 1/8 | 4/2 6/2 1'/4 | 7/2 2'/2 7/4`,
    },
  ],
};

/**
 * The brass carries twelve bars from bar 16, so the crash at bar 24 falls inside its melody, where
 * the last four bars begin. The uneven tempo makes the length come out round: 28 bars of four
 * beats last 112 * 60 / 149.3333 = 45 seconds. Adding bars without changing the tempo would lose
 * that.
 */
const wildHunt: Song = {
  bpm: 149.3333,
  key: 2,
  scale: "minor",
  chords: [1, 1, 7, 7, 6, 6, 5, 5, 1, 1, 7, 7, 6, 7, 1, 1, 4, 4, 1, 1, 6, 6, 7, 7, 4, 1, 6, 5],
  loop: true,
  parts: [
    ...drums(0.85),
    crashes([0, 8, 16, 24]),
    {
      play: "tom",
      octave: 0,
      gain: 0.4,
      pan: -0.3,
      pattern: ["....o.o.....o.oo", "..o...o.x.x.x.xx"],
    },
    { play: "bass", octave: 1, gain: 0.46, wet: 0.1, pattern: ["1.1.5.1.1.1.5.8."] },
    { play: "lute", octave: 3, gain: 0.13, pan: 0.4, pattern: ["x..xx..xx..xx.x."] },
    { play: "strings", octave: 3, gain: 0.13, wet: 0.8, pattern: ["x---------------"] },
    {
      play: "flute",
      octave: 5,
      gain: 0.27,
      fromBar: 0,
      melody: `5 4 3 4 5/2 1/2 | 3 2 1 2 3/4 | 4 3 2 3 4/2 7,/2 | 2/3 3 4/4 |
        3 2 1 2 3/2 6,/2 | 1/3 2 3/4 | 2/2 5/2 4 3 2/2 | 2/3 3 5/4`,
    },
    {
      play: "strings",
      octave: 5,
      gain: 0.3,
      pan: -0.1,
      fromBar: 8,
      melody: `1'/3 7 5/4 | 3/2 5/2 1'/4 | 7/3 6 4/4 | 2/2 4/2 7/4 |
        6/3 5 3/4 | 7/3 6 4/4 | 5/3 4 3/2 2/2 | 1/8`,
    },
    {
      play: "brass",
      octave: 4,
      gain: 0.34,
      fromBar: 16,
      melody: `4/2 5 6 1'/4 | 6/3 5 4/4 | 5/2 4 3 1/4 | 3/3 4 5/4 |
        6/2 7 1' 3'/4 | 1'/3 7 6/4 | 7/2 1' 2' 4'/4 | 2'/8 |
        1'/3 6 4/4 | 5/3 3 1/4 | 3'/3 2' 1'/4 | 7/4 5/4`,
    },
  ],
};

/**
 * Bars 0 and 1 are an introduction without kit or tune. Drums, first crash and brass all enter at
 * bar 2, so these three numbers belong together. The brass then has six bars, up to where the
 * strings take over at bar 8. With 22 bars of four beats at this tempo the song lasts 45 seconds
 * too.
 */
const lastStand: Song = {
  bpm: 117.3333,
  key: 11,
  scale: "harmonic",
  chords: [1, 4, 5, 1, 1, 4, 5, 5, 6, 4, 1, 5, 6, 4, 5, 5, 1, 6, 4, 5, 1, 5],
  loop: true,
  parts: [
    ...drums(0.95, 2),
    crashes([2, 8, 16]),
    { play: "taiko", octave: 0, gain: 0.7, pattern: ["x..x..x.x.......", "x..x..x.x.x.xxxx"] },
    {
      play: "staccato",
      octave: 2,
      gain: 0.3,
      pan: -0.2,
      pattern: ["1.111.111.111.11", "1.111.111.115.5."],
    },
    {
      play: "bass",
      octave: 1,
      gain: 0.42,
      wet: 0.1,
      pattern: ["1-----..1-----..", "1-----..1---5---"],
    },
    { play: "strings", octave: 4, gain: 0.13, pan: 0.35, wet: 0.9, pattern: ["x---------------"] },
    {
      play: "bell",
      octave: 4,
      gain: 0.14,
      pan: 0.2,
      wet: 0.9,
      pattern: ["1...............", "5..............."],
    },
    {
      play: "brass",
      octave: 4,
      gain: 0.34,
      fromBar: 2,
      melody: `5/3 4 2/2 7,/2 | 1/8 | 1/2 3/2 5/4 | 6/3 5 4/4 | 5/2 7/2 2'/4 | 7/8`,
    },
    {
      play: "strings",
      octave: 5,
      gain: 0.32,
      fromBar: 8,
      melody: `3'/3 1' 6/4 | 4/2 6/2 1'/4 | 5/3 3 1/4 | 7,/2 2/2 5/4 |
        1'/3 6 3/4 | 6/3 5 4/4 | 5/2 4/2 2/2 4/2 | 7,/8`,
    },
    {
      play: "brass",
      octave: 4,
      gain: 0.36,
      fromBar: 16,
      melody:
        "1'/3 7 1'/2 3'/2 | 1'/3 6 3/4 | 4/2 6/2 1'/2 6/2 | 7/4 5/4 | 1'/3 5 3/2 1/2 | 7,/2 2/2 5/4",
    },
  ],
};

/**
 * Four bars, played once. Most parts write out a pattern for each bar, so the last bar can differ:
 * the snare is silent there while the bell and taiko strike once under the brass's long final
 * note. The second crash starts with that bar, about 5.5 seconds in, and its 4 seconds of samples
 * reach past the four bars, which end at about 7.3.
 */
const victory: Song = {
  bpm: 132,
  key: 2,
  scale: "major",
  chords: [1, 4, 5, 1],
  loop: false,
  parts: [
    {
      play: "brass",
      octave: 4,
      gain: 0.4,
      fromBar: 0,
      melody: "5,/1 5, 5, 1/3 3/2 | 4/2 6/2 4/2 6/2 | 5/1 5 6 7/3 5/2 | 1'/8",
    },
    {
      play: "brass",
      octave: 3,
      gain: 0.24,
      pan: -0.3,
      pattern: ["x-x-x-----x---..", "x---x---x---x---", "x-x-x-----x---..", "x---------------"],
    },
    { play: "strings", octave: 4, gain: 0.2, pan: 0.3, wet: 0.8, pattern: ["x---------------"] },
    {
      play: "bell",
      octave: 5,
      gain: 0.16,
      pan: 0.4,
      wet: 0.9,
      pattern: ["1...5...8...5...", "1...5...8...5...", "1...5...8...5...", "8..............."],
    },
    {
      play: "taiko",
      octave: 0,
      gain: 0.7,
      pattern: ["x.x.x.....x.....", "x...x...x...x.x.", "x.x.x.....x.x.x.", "x..............."],
    },
    {
      play: "snare",
      octave: 0,
      gain: 0.25,
      pattern: ["....x.......x...", "....x.....o.x.oo", "....x...o.o.xxxx", "................"],
    },
    { ...crashes([0, 3]) },
  ],
};

/**
 * Two bars on one chord, played once. The last note, "1/4", begins after 4 of the bar's 8 units,
 * which is step 8 of a pattern. Bass, bell and taiko strike on that same step, so moving the note
 * means moving them as well.
 */
const defeat: Song = {
  bpm: 72,
  key: 9,
  scale: "harmonic",
  chords: [1, 1],
  loop: false,
  parts: [
    {
      play: "strings",
      octave: 4,
      gain: 0.34,
      wet: 0.9,
      fromBar: 0,
      melody: "5/3 4 3/2 2/2 | 1/2 7,/2 1/4",
    },
    { play: "strings", octave: 3, gain: 0.2, pan: -0.3, wet: 0.8, pattern: ["x---------------"] },
    { play: "bass", octave: 1, gain: 0.3, pattern: ["1---------------", "1-------1-------"] },
    {
      play: "bell",
      octave: 3,
      gain: 0.2,
      wet: 0.9,
      pattern: ["1...............", "........1......."],
    },
    { play: "taiko", octave: 0, gain: 0.55, pattern: ["x.......o.......", "x.......x......."] },
  ],
};

/**
 * The names matter beyond this list: each becomes the path of an MP3 file, and a name that
 * contains "Menu", with that capital, goes into the bundle "sounds_ui" while the others go into
 * "music". Renaming an entry can thus move its file to another bundle. The check with "satisfies"
 * tests each entry as a Song and still keeps the exact names in the type.
 */
export const SONGS = {
  ZUQ_Menu_theme_master_128: menu,
  ZUQ_Combat_theme_01_master_128: ironMarch,
  ZUQ_Combat_theme_02_master_128: deepWater,
  ZUQ_Combat_theme_05_master_128: clockwork,
  ZUQ_Combat_theme_06_master_128: wildHunt,
  ZUQ_Combat_theme_08_master_128: lastStand,
  ZUQ_Victory_theme_master_128: victory,
  ZUQ_Defeat_theme_master_128: defeat,
} satisfies Record<string, Song>;

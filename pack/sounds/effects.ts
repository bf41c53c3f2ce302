// The short sounds: each is a few layers of tone, noise, metal and chimes, laid over one another.
import { INSTRUMENTS, type InstrumentId } from "./instruments";
import {
  envelope,
  type FilterKind,
  fadeEnds,
  hall,
  level,
  mixInto,
  movingFilter,
  noiseSource,
  SAMPLE_RATE,
  type Samples,
  seconds,
  softSaw,
  TWO_PI,
} from "./signal";

/**
 * The times of a layer count from its own start, not from that of the sound: with `at` 0.2 and
 * `attack` 0.05 the attack is over at 0.25.
 */
interface LayerBase {
  /** Seconds after the beginning. */
  at?: number;
  /**
   * Weighs the layer against the others of its sound. How loud the whole comes out is settled
   * afterwards by `level`, so doubling all gains of a recipe is not the way to make it louder;
   * `loudness` is.
   */
  gain: number;
  attack?: number;
  hold?: number;
  /**
   * In seconds. For metal it counts twice: each partial fades by it, and then the envelope is laid
   * over their sum, so metal dies sooner than a tone with the same number.
   */
  halfLife: number;
}

/** A tone that glides from one pitch to another (hertz). */
interface ToneLayer extends LayerBase {
  tone: readonly [number, number];
  /**
   * Absent means sine.
   */
  wave?: "sine" | "saw" | "square";
  /** Seconds until half of the glide is done. */
  glide?: number;
  /** Trembling: times a second and depth as a share of the pitch. */
  tremble?: readonly [number, number];
}

/** Noise through a filter that moves from one corner to another (hertz). */
interface NoiseLayer extends LayerBase {
  noise: readonly [number, number];
  kind: FilterKind;
  /**
   * Absent means 0.8; a higher value makes the noise sing at the corner, as the vowel of a cry
   * does with 4.
   */
  resonance?: number;
  glide?: number;
  /** Crackle: only this share of the samples sounds. */
  crackle?: number;
}

/** Struck metal or glass: partials that fit no scale. */
interface MetalLayer extends LayerBase {
  /**
   * Hertz of the lowest partial; the highest lies 5.27 times as high. For 3130 that is about
   * 16,500, which must stay below half the sample rate, or it would fold back as a wrong lower
   * tone.
   */
  metal: number;
}

/**
 * Has no `at` and no envelope: each note brings its own start, and its shape comes from the
 * instrument. `length` is in seconds and holds for all notes of the layer.
 */
interface NotesLayer {
  play: InstrumentId;
  /** Half tones above middle C, each with its start in seconds. */
  notes: readonly (readonly [number, number])[];
  length: number;
  gain: number;
}

/**
 * The kinds are told apart by the key they hold: `play`, `tone`, `noise`, and whatever is left is
 * metal. A new kind needs its own test in `addLayer` before that last case.
 */
type Layer = ToneLayer | NoiseLayer | MetalLayer | NotesLayer;

interface SoundRecipe {
  /**
   * The length of the finished sound. Nothing lengthens it: what layers or the hall would still
   * have to say after it is lost, so slow fades and large rooms need more seconds.
   */
  seconds: number;
  layers: readonly Layer[];
  /** How much of the hall is heard. */
  room?: number;
  /** Compared with the other sounds. */
  loudness?: number;
}

/**
 * Before the recipe's own factor: a click with `loudness` 0.4 aims at 0.08, the big explosion with
 * 1.5 at 0.3. Songs aim at 0.085.
 */
const LOUDNESS = 0.2;
/**
 * Multiples of the layer's frequency. Whole numbers would melt into one clear musical tone; these
 * do not, and that makes the sound of struck metal.
 */
const METAL_PARTIALS = [1, 1.47, 2.09, 2.56, 3.39, 4.08, 5.27];

/**
 * Covers half of what is left in each half-life and so nears `to` without a corner. From 1900 to
 * 240 with 0.04: 1900 at the start, 1070 after 0.04 s, 655 after 0.08 s. The half-life must be
 * above 0, since 0 / 0 at the first sample would give NaN.
 */
function gliding([from, to]: readonly [number, number], halfLife: number) {
  return (time: number) => to + (from - to) * 0.5 ** (time / halfLife);
}

function toneOf(layer: ToneLayer, samples: Samples): void {
  const pitch = gliding(layer.tone, layer.glide ?? 0.05);
  const [rate, depth] = layer.tremble ?? [0, 0];
  // The phase is a share of one turn, summed up step by step. A sine taken straight from pitch
  // times time would run to wrong pitches as soon as the pitch moves. Sums also carry a NaN on
  // through the rest of the layer.
  let phase = 0;
  for (let i = 0; i < samples.length; i++) {
    const time = i / SAMPLE_RATE;
    // The share of a turn done in one sample. Without `tremble` the factor stays 1; with [55,
    // 0.12] the pitch swings by 12 percent to both sides, 55 times a second.
    const step = (pitch(time) * (1 + depth * Math.sin(TWO_PI * rate * time))) / SAMPLE_RATE;
    phase = (phase + step) % 1;
    if (layer.wave === "saw") samples[i] = softSaw(phase, step);
    else if (layer.wave === "square") {
      // Two saws half a turn apart: in their difference the slopes cancel out and only the jumps
      // remain, which is a square wave.
      samples[i] = (softSaw(phase, step) - softSaw((phase + 0.5) % 1, step)) * 0.7;
    } else samples[i] = Math.sin(TWO_PI * phase);
  }
}

function noiseOf(layer: NoiseLayer, samples: Samples, seed: number): void {
  const corner = gliding(layer.noise, layer.glide ?? 0.08);
  const filter = movingFilter(layer.kind, layer.noise[0], layer.resonance ?? 0.8);
  const noise = noiseSource(seed);
  for (let i = 0; i < samples.length; i++) {
    // The corner moves slowly compared with the samples, so setting it at each 16th is enough and
    // spares most of the work. Sample 0 is among them, so the filter starts at the right corner.
    if (i % 16 === 0) filter.set(corner(i / SAMPLE_RATE));
    const sample = noise();
    // A second random number decides whether the first one sounds, so the loudness of a crackle
    // does not depend on how rare it is. Left-out samples still pass the filter as 0: it has to go
    // on running, so that each crack rings out instead of breaking off.
    const sounds = layer.crackle === undefined || Math.abs(noise()) < layer.crackle;
    samples[i] = filter.run(sounds ? sample : 0);
  }
}

function metalOf(layer: MetalLayer, samples: Samples): void {
  METAL_PARTIALS.forEach((partial, index) => {
    // The samples must be zero when this starts: unlike tone and noise, the partials are added to
    // what is there.
    const step = (TWO_PI * layer.metal * partial) / SAMPLE_RATE;
    // The factor for one sample, such that the loudness is halved after the partial's half-life.
    // Higher partials fade faster: the third has half the half-life of the first, the seventh a
    // quarter. They also start softer, with 0.4 for the first and about 0.14 for the seventh. So a
    // hit begins bright and ends dull.
    const fading = 0.5 ** (1 / ((layer.halfLife / (1 + index * 0.5)) * SAMPLE_RATE));
    let loudness = 0.4 / (1 + index * 0.3);
    for (let i = 0; i < samples.length; i++) {
      samples[i] += Math.sin(step * i) * loudness;
      loudness *= fading;
    }
  });
}

function addLayer(target: Samples, layer: Layer, seed: number): void {
  if ("play" in layer) {
    for (const [halfTones, at] of layer.notes) {
      // 261.63 Hz is middle C, and 12 half tones double it: 24 gives about 1047 Hz, -12 about 131
      // Hz.
      const note = INSTRUMENTS[layer.play](261.63 * 2 ** (halfTones / 12), layer.length);
      mixInto(target, note, Math.round(at * SAMPLE_RATE), layer.gain);
    }
    // Notes are complete here; the envelope below is for the layers that are computed from
    // scratch.
    return;
  }
  const start = Math.round((layer.at ?? 0) * SAMPLE_RATE);
  // Only the part from the layer's start to the end of the sound is computed. A layer that starts
  // after the end gets an empty array; a negative length would throw.
  const samples = new Float32Array(Math.max(0, target.length - start));
  if ("tone" in layer) toneOf(layer, samples);
  else if ("noise" in layer) noiseOf(layer, samples, seed);
  else metalOf(layer, samples);
  // Absent values mean an attack of 0.002 s and no hold: the sound is there at once and starts to
  // fade right away, as hits need.
  const loudness = envelope(layer.attack ?? 0.002, layer.hold ?? 0, layer.halfLife);
  for (let i = 0; i < samples.length; i++) samples[i] *= loudness(i / SAMPLE_RATE);
  mixInto(target, samples, start, layer.gain);
}

/**
 * The order counts: the hall needs the finished mix, the level must be measured with the hall in
 * it, and the fades come last so that nothing changes the ends after them.
 */
export function makeSound(recipe: SoundRecipe): Samples {
  const samples = seconds(recipe.seconds);
  recipe.layers.forEach((layer, index) => {
    // The place of the layer is the seed of its noise. Two noise layers of one sound thus differ
    // instead of adding up to the same noise, and each build gives the same samples. Moving a
    // layer within its recipe changes its noise.
    addLayer(samples, layer, index + 3);
  });
  // `hall` gets the dry mix and its answer is added to the same samples. A `room` of 0.5 means a
  // gain of 3; absent or 0 leaves the sound dry.
  if (recipe.room) mixInto(samples, hall(samples, 0.7, 0, false), 0, recipe.room * 6);
  level([samples], LOUDNESS * (recipe.loudness ?? 1), 0.2);
  // The fade at the end takes a quarter of a short sound, but no more than 0.12 s: 0.025 s for a
  // click of 0.1 s, 0.12 s for everything from 0.48 s on.
  fadeEnds(samples, 0.0005, Math.min(0.12, recipe.seconds / 4));
  return samples;
}

// Parts of many hits: what strikes and what is struck.
const FLESH: Layer[] = [
  { tone: [170, 62], gain: 0.9, halfLife: 0.05 },
  { noise: [1400, 300], kind: "low", gain: 0.7, halfLife: 0.03 },
];
/**
 * Shared by several hits, so a change here is heard in all of them. The lists are spread into a
 * recipe, while BULLET, SPARKLE and ZAP are single layers and are named as they are.
 */
const PLATE: Layer[] = [
  { metal: 720, gain: 0.8, halfLife: 0.06 },
  { noise: [3800, 2400], kind: "band", gain: 0.7, halfLife: 0.015 },
];
/**
 * The noise dies faster than its corner falls: after 0.02 s the corner is only halfway, at 3050
 * Hz, and the layer has already lost more than half its loudness. What is heard is mostly the
 * bright beginning.
 */
const BULLET: Layer = { noise: [5200, 900], kind: "band", gain: 0.9, halfLife: 0.014, glide: 0.02 };
/**
 * C, G and C, two to three octaves above middle C. The first starts 0.02 s late, so that the blow
 * itself is heard before the glitter.
 */
const SPARKLE: Layer = {
  play: "celesta",
  notes: [
    [24, 0.02],
    [31, 0.07],
    [36, 0.12],
  ],
  length: 0.1,
  gain: 0.25,
};
/**
 * Where a recipe needs it later or louder, it spreads this layer and sets `at` or `gain` after it;
 * put before the spread, `gain` would be overwritten.
 */
const ZAP: Layer = {
  tone: [1900, 240],
  wave: "saw",
  gain: 0.4,
  halfLife: 0.06,
  glide: 0.04,
  tremble: [55, 0.12],
};
/**
 * A falling thump, a roar that grows dull and a sparse crackle that outlasts both. After the three
 * layers of a cry its roar is layer 4 and gets seed 7, alone it is layer 1 with seed 4: the same
 * explosion with other noise.
 */
const BOOM: Layer[] = [
  { tone: [120, 34], gain: 1, halfLife: 0.28, glide: 0.09 },
  { noise: [2600, 110], kind: "low", gain: 1.1, halfLife: 0.22, glide: 0.14 },
  { noise: [1800, 700], kind: "band", gain: 0.3, halfLife: 0.35, crackle: 0.04 },
];

/** A throat: a rough tone through its own vowel, short for a hit. */
function cry(from: number, to: number, vowel: number, length: number, rough = 0.05): Layer[] {
  // `length` sets the pace and is no cut; the recipe's `seconds` does that. A cry of 0.45 holds
  // its tone for 0.135 s, halves it in 0.126 s and has done half its glide after 0.225 s. The
  // vowel is a narrow band of noise laid over the tone and sinks towards 0.7 of its start, from
  // 620 to 434 Hz. The last layer is the blow itself and stays equally short for all lengths.
  return [
    {
      tone: [from, to],
      wave: "saw",
      gain: 0.4,
      attack: 0.015,
      hold: length * 0.3,
      halfLife: length * 0.28,
      glide: length * 0.5,
      tremble: [31, rough],
    },
    {
      noise: [vowel, vowel * 0.7],
      kind: "band",
      resonance: 4,
      gain: 0.8,
      attack: 0.01,
      halfLife: length * 0.3,
    },
    { noise: [900, 260], kind: "low", gain: 0.5, halfLife: 0.03 },
  ];
}

/** Sounds of the interface, in the bundle that is there from the start. */
export const INTERFACE_SOUNDS = {
  ui_buttonClick_v3: {
    seconds: 0.1,
    loudness: 0.4,
    layers: [
      { tone: [1250, 720], gain: 0.6, halfLife: 0.012, glide: 0.01 },
      { noise: [3200, 1500], kind: "band", gain: 0.4, halfLife: 0.006 },
    ],
  },
  ui_Message_v4: {
    seconds: 0.4,
    loudness: 0.6,
    layers: [
      {
        play: "celesta",
        notes: [
          [19, 0],
          [24, 0.09],
        ],
        length: 0.12,
        gain: 0.6,
      },
    ],
  },
  ui_RangUp_v6: {
    seconds: 2,
    room: 0.5,
    layers: [
      {
        play: "brass",
        notes: [
          [0, 0],
          [4, 0.16],
          [7, 0.32],
          [12, 0.48],
        ],
        length: 0.5,
        gain: 0.5,
      },
      {
        play: "bell",
        notes: [
          [24, 0.48],
          [28, 0.6],
          [31, 0.72],
        ],
        length: 0.3,
        gain: 0.25,
      },
      {
        play: "taiko",
        notes: [
          [0, 0],
          [0, 0.48],
        ],
        length: 0.3,
        gain: 0.6,
      },
    ],
  },
  ui_characterUnlock_v7: {
    seconds: 2,
    room: 0.5,
    layers: [
      { noise: [300, 5200], kind: "band", gain: 0.35, attack: 0.4, halfLife: 0.15, glide: 0.3 },
      {
        play: "brass",
        notes: [
          [2, 0.4],
          [9, 0.4],
          [14, 0.55],
        ],
        length: 0.7,
        gain: 0.45,
      },
      {
        play: "celesta",
        notes: [
          [26, 0.55],
          [30, 0.63],
          [33, 0.71],
          [38, 0.79],
        ],
        length: 0.3,
        gain: 0.3,
      },
    ],
  },
  ui_characterLevelup_v11: {
    seconds: 1.5,
    room: 0.4,
    layers: [
      {
        play: "harp",
        notes: [
          [5, 0],
          [9, 0.08],
          [12, 0.16],
          [17, 0.24],
          [21, 0.32],
        ],
        length: 0.4,
        gain: 0.5,
      },
      {
        play: "brass",
        notes: [
          [5, 0.34],
          [12, 0.34],
        ],
        length: 0.45,
        gain: 0.3,
      },
    ],
  },
  ui_chapter_ambient: {
    seconds: 10,
    loudness: 0.25,
    layers: [
      { noise: [420, 300], kind: "band", gain: 0.5, attack: 2.5, hold: 5, halfLife: 1, glide: 3 },
      {
        noise: [1500, 700],
        kind: "band",
        gain: 0.2,
        at: 3,
        attack: 2,
        hold: 1,
        halfLife: 1,
        glide: 2,
      },
      {
        play: "harp",
        notes: [
          [7, 1],
          [14, 4.2],
          [12, 7],
        ],
        length: 1,
        gain: 0.08,
      },
    ],
  },
  ui_chestUnlock_v8: {
    seconds: 1.5,
    room: 0.4,
    layers: [
      {
        noise: [900, 420],
        kind: "band",
        resonance: 5,
        gain: 0.6,
        attack: 0.05,
        halfLife: 0.1,
        glide: 0.2,
      },
      { metal: 410, at: 0.22, gain: 0.5, halfLife: 0.08 },
      {
        play: "celesta",
        notes: [
          [19, 0.4],
          [23, 0.47],
          [26, 0.54],
          [31, 0.61],
          [35, 0.68],
        ],
        length: 0.3,
        gain: 0.35,
      },
    ],
  },
  ui_itemEquipping_v3: {
    seconds: 0.5,
    layers: [
      { noise: [2600, 1200], kind: "band", gain: 0.4, attack: 0.04, halfLife: 0.03 },
      { metal: 880, at: 0.09, gain: 0.5, halfLife: 0.07 },
      { tone: [210, 120], at: 0.09, gain: 0.6, halfLife: 0.04 },
    ],
  },
  ui_ItemGetOff_v9: {
    seconds: 0.5,
    loudness: 0.8,
    layers: [
      { metal: 640, gain: 0.4, halfLife: 0.05 },
      { noise: [1300, 2900], kind: "band", at: 0.05, gain: 0.5, attack: 0.05, halfLife: 0.05 },
    ],
  },
  ui_itemSell_v4: {
    seconds: 0.7,
    layers: [
      { metal: 2350, gain: 0.3, halfLife: 0.05 },
      { metal: 2790, at: 0.07, gain: 0.3, halfLife: 0.06 },
      { metal: 3130, at: 0.13, gain: 0.35, halfLife: 0.1 },
      { metal: 2510, at: 0.22, gain: 0.25, halfLife: 0.1 },
    ],
  },
  ui_itemUpgrade_v3: {
    seconds: 1,
    room: 0.3,
    layers: [
      { metal: 560, gain: 0.7, halfLife: 0.1 },
      { metal: 575, at: 0.2, gain: 0.7, halfLife: 0.12 },
      {
        play: "celesta",
        notes: [
          [24, 0.4],
          [28, 0.46],
          [31, 0.52],
        ],
        length: 0.2,
        gain: 0.35,
      },
    ],
  },
  "ui_GetExp-03": {
    seconds: 0.8,
    loudness: 0.7,
    layers: [
      {
        play: "harp",
        notes: [
          [12, 0],
          [14, 0.05],
          [16, 0.1],
          [19, 0.15],
          [24, 0.2],
        ],
        length: 0.2,
        gain: 0.5,
      },
    ],
  },
  ui_TrainingReady_v3: {
    seconds: 1,
    room: 0.3,
    layers: [
      {
        play: "brass",
        notes: [
          [7, 0],
          [7, 0.14],
          [12, 0.28],
        ],
        length: 0.12,
        gain: 0.4,
      },
      {
        play: "snare",
        notes: [
          [0, 0],
          [0, 0.14],
          [0, 0.28],
        ],
        length: 0.1,
        gain: 0.25,
      },
    ],
  },
  hit_grenadeLauncherv2: { seconds: 1, room: 0.3, layers: BOOM },
} satisfies Record<string, SoundRecipe>;

/** Sounds of a fight. The names, blanks and alphabets included, are what the fight asks for. */
export const FIGHT_SOUNDS = {
  hitDaemon: { seconds: 0.5, layers: cry(130, 62, 620, 0.45, 0.16) },
  hitMan_3: { seconds: 0.5, layers: cry(185, 120, 700, 0.35) },
  hitWoman: { seconds: 0.5, layers: cry(390, 270, 1150, 0.35, 0.02) },
  hitDog: { seconds: 0.5, layers: cry(520, 260, 950, 0.25, 0.1) },
  hitDefaultPoloz: {
    seconds: 0.5,
    layers: [
      ...cry(150, 210, 1900, 0.4, 0.1),
      { noise: [6200, 4200], kind: "band", gain: 0.6, halfLife: 0.12 },
    ],
  },
  hitPoloz: {
    seconds: 0.5,
    layers: [...PLATE, { noise: [5800, 3800], kind: "band", gain: 0.6, at: 0.04, halfLife: 0.12 }],
  },
  hitDefaultPolozScorpions: {
    seconds: 0.5,
    layers: [
      ...PLATE,
      {
        tone: [780, 210],
        wave: "square",
        gain: 0.25,
        at: 0.05,
        halfLife: 0.08,
        tremble: [38, 0.2],
      },
    ],
  },
  hitDefaultPolozoskelt: { seconds: 0.7, room: 0.3, layers: cry(88, 46, 430, 0.7, 0.22) },
  hitBluntOnFlesh: { seconds: 0.4, layers: FLESH },
  hitBulletOnFlesh: { seconds: 0.3, layers: [BULLET, ...FLESH] },
  hitMagicOnFlesh: { seconds: 0.5, room: 0.2, layers: [...FLESH, SPARKLE, ZAP] },
  hitEnergyOnFlesh: { seconds: 0.4, layers: [...FLESH, ZAP] },
  hitBladeOnMetal: { seconds: 0.4, layers: [...PLATE, { metal: 1750, gain: 0.5, halfLife: 0.07 }] },
  hitBulletOnMetal: { seconds: 0.3, layers: [BULLET, { metal: 2100, gain: 0.5, halfLife: 0.05 }] },
  hitMagicOnMetal: { seconds: 0.5, room: 0.2, layers: [...PLATE, SPARKLE, ZAP] },
  "hitUnarmedOnMetal v2": {
    seconds: 0.4,
    layers: [
      { metal: 310, gain: 0.7, halfLife: 0.07 },
      { tone: [190, 90], gain: 0.8, halfLife: 0.04 },
    ],
  },
  hitEnergyOnMetal: { seconds: 0.4, layers: [...PLATE, ZAP] },
  fight_jump: {
    seconds: 0.3,
    loudness: 0.7,
    layers: [
      { noise: [500, 2300], kind: "band", gain: 0.8, attack: 0.06, halfLife: 0.05 },
      { tone: [130, 240], gain: 0.3, halfLife: 0.05 },
    ],
  },
  fight_boomBig: { seconds: 1.5, room: 0.4, loudness: 1.5, layers: BOOM },
  heal: {
    seconds: 1,
    room: 0.5,
    layers: [
      {
        play: "harp",
        notes: [
          [4, 0],
          [9, 0.07],
          [12, 0.14],
          [16, 0.21],
          [21, 0.28],
        ],
        length: 0.3,
        gain: 0.4,
      },
      { play: "flute", notes: [[16, 0.1]], length: 0.5, gain: 0.2 },
    ],
  },
  hit_daemon_01: { seconds: 1, room: 0.3, layers: [...cry(95, 44, 380, 0.6, 0.2), ...BOOM] },
  pistol_single_shot: {
    seconds: 0.4,
    layers: [
      BULLET,
      { noise: [3200, 260], kind: "low", gain: 1, halfLife: 0.05, glide: 0.03 },
      { tone: [240, 60], gain: 0.7, halfLife: 0.04 },
    ],
  },
  magicShockSpell: {
    seconds: 0.7,
    room: 0.3,
    layers: [
      ZAP,
      { noise: [3600, 1500], kind: "band", gain: 0.7, halfLife: 0.18, crackle: 0.08 },
      { tone: [90, 420], wave: "saw", gain: 0.2, halfLife: 0.12 },
    ],
  },
  attack_blade: {
    seconds: 0.4,
    layers: [
      {
        noise: [1200, 5200],
        kind: "band",
        resonance: 2,
        gain: 0.9,
        attack: 0.07,
        halfLife: 0.05,
        glide: 0.06,
      },
    ],
  },
  attack_sword: {
    seconds: 0.5,
    layers: [
      {
        noise: [800, 4200],
        kind: "band",
        resonance: 2,
        gain: 0.9,
        attack: 0.09,
        halfLife: 0.06,
        glide: 0.07,
      },
      { metal: 1900, at: 0.1, gain: 0.25, halfLife: 0.1 },
    ],
  },
  rangedEnergyBrannoc: {
    seconds: 0.6,
    layers: [
      { tone: [260, 1500], wave: "saw", gain: 0.25, attack: 0.12, halfLife: 0.03 },
      { ...ZAP, at: 0.14, gain: 0.7 },
    ],
  },
  magicFireSpeel: {
    seconds: 0.7,
    room: 0.2,
    layers: [
      { noise: [350, 1900], kind: "band", gain: 1, attack: 0.1, halfLife: 0.14 },
      { noise: [2600, 1300], kind: "band", gain: 0.4, halfLife: 0.25, crackle: 0.05 },
    ],
  },
  attack_grenadeLauncher: {
    seconds: 0.6,
    layers: [
      { tone: [320, 85], gain: 1, halfLife: 0.06 },
      { noise: [1200, 260], kind: "low", gain: 0.8, halfLife: 0.06 },
      { metal: 640, at: 0.2, gain: 0.25, halfLife: 0.05 },
    ],
  },
  rangedFlamer: {
    seconds: 0.9,
    layers: [
      {
        noise: [700, 1100],
        kind: "band",
        gain: 1,
        attack: 0.08,
        hold: 0.4,
        halfLife: 0.1,
        glide: 0.3,
      },
      { noise: [240, 180], kind: "low", gain: 0.9, attack: 0.05, hold: 0.4, halfLife: 0.1 },
    ],
  },
  attack_polozgun_temp: {
    seconds: 0.5,
    layers: [
      { tone: [920, 130], wave: "square", gain: 0.4, halfLife: 0.07, glide: 0.06 },
      BULLET,
      { tone: [150, 70], gain: 0.7, halfLife: 0.06 },
    ],
  },
  attack_fist: {
    seconds: 0.3,
    layers: [{ noise: [600, 1900], kind: "band", gain: 0.7, attack: 0.05, halfLife: 0.03 }],
  },
  "Звуки в бою - Положительный эффект": {
    seconds: 0.8,
    room: 0.4,
    layers: [
      {
        play: "celesta",
        notes: [
          [12, 0],
          [16, 0.08],
          [19, 0.16],
          [24, 0.24],
        ],
        length: 0.2,
        gain: 0.5,
      },
    ],
  },
  "Звуки в бою - Негативный эффект": {
    seconds: 0.8,
    room: 0.4,
    layers: [
      {
        play: "growl",
        notes: [
          [-5, 0],
          [-6, 0.14],
          [-12, 0.28],
        ],
        length: 0.18,
        gain: 0.5,
      },
      {
        play: "bell",
        notes: [
          [6, 0],
          [0, 0.28],
        ],
        length: 0.2,
        gain: 0.2,
      },
    ],
  },
  "Звуки в бою - Разряд магической энергии": {
    seconds: 0.7,
    room: 0.3,
    layers: [
      { ...ZAP, gain: 0.6 },
      { noise: [4600, 2200], kind: "band", gain: 0.6, halfLife: 0.12, crackle: 0.1 },
      { tone: [170, 60], gain: 0.6, halfLife: 0.08 },
    ],
  },
} satisfies Record<string, SoundRecipe>;

// Sparks, drops, stars and smoke of the fights. A pair [v, s] means v plus or minus s; see the particle
// system of the platform layer for what each key does and what it is when absent.

type Spread = number | readonly [number, number];
/**
 * Red, green, blue and opacity, each from 0 to 255.
 */
type Colour = readonly [number, number, number, number];

/**
 * Keys that can be left out are never filled in here: a missing one stays missing in the written
 * file.
 */
export interface ParticleRecord {
  /** Seconds of emission; endless without it. */
  duration?: number;
  /**
   * How many appear at once. The bursts below rely on it alone, since their `rate` is 0.
   */
  burst?: number;
  rate?: number;
  max?: number;
  /**
   * Seconds, as for `duration`: [0.8, 0.25] lets a particle live between 0.55 and 1.05.
   */
  life: Spread;
  /** Degrees: 0 right, 90 up. */
  angle?: Spread;
  speed?: Spread;
  /**
   * Positive `y` is up, as with the angles: blood falls with -780, while the explosion drifts
   * upwards with 90.
   */
  gravity?: { x: number; y: number };
  size: Spread;
  /**
   * Smaller than `size` makes sparks die away; larger makes smoke spread, as from 38 to 60 for the
   * poison.
   */
  endSize?: Spread;
  spin?: Spread;
  /**
   * [160, 60] turns all particles the same way, at 100 to 220; [0, 8] lets some turn one way and
   * some the other.
   */
  spinSpeed?: Spread;
  color: Colour;
  /**
   * Each one below ends with opacity 0, so that particles fade out instead of vanishing at once.
   */
  endColor?: Colour;
  area?: { x: number; y: number };
  /**
   * One of the white pictures that the pack draws for the particles; a new name needs its shape
   * there as well.
   */
  texture?:
    | "ps_glow.png"
    | "ps_star.png"
    | "ps_drop.png"
    | "ps_smoke.png"
    | "ps_arrow.png"
    | "ps_cross.png";
  /**
   * "add" suits glowing sparks. Arrows and crosses have a dark outline, which adds next to nothing
   * to what lies behind it, so the records that use them with `aura` set "normal".
   */
  blend?: "normal" | "add";
  free?: boolean;
}

/**
 * 0 plus or minus 180 is the full circle. It serves for the direction of flight and for the first
 * turn of a picture alike.
 */
const ALL_ROUND: Spread = [0, 180];

/** Everything at once, thrown to all sides: blows and bursts. */
function burst(record: Omit<ParticleRecord, "duration" | "rate">): ParticleRecord {
  // The record comes last, so it may narrow the angle: the bleeding flies between 15 and 165
  // degrees, the blood between 60 and 180. Duration and rate are barred by the type, because a
  // burst with a steady rate would no longer come at once.
  return { duration: 0.05, rate: 0, angle: ALL_ROUND, ...record };
}

/** Rises round a figure for a moment: blessings and curses. */
function aura(color: Colour, endColor: Colour, record: Partial<ParticleRecord>): ParticleRecord {
  // What the record holds replaces these values, each key as a whole: a new `area` must give both
  // `x` and `y`. The attack debuff shows how far this goes: angle 270 sends its arrows down, and
  // spin 180 turns the picture, which is drawn pointing up, the same way.
  return {
    duration: 0.5,
    rate: 45,
    max: 40,
    life: [0.8, 0.25],
    angle: [90, 8],
    speed: [110, 40],
    size: [22, 8],
    endSize: 8,
    area: { x: 55, y: 10 },
    color,
    endColor,
    blend: "add",
    ...record,
  };
}

/** Hangs on a weapon or a hand as long as its owner lives. */
function weaponGlow(color: Colour, endColor: Colour): ParticleRecord {
  // Without `duration` it never stops by itself, so whoever attaches it must also remove it.
  return {
    rate: 26,
    max: 30,
    life: [0.6, 0.2],
    angle: [90, 60],
    speed: [26, 14],
    size: [26, 8],
    endSize: 4,
    area: { x: 6, y: 6 },
    color,
    endColor,
    blend: "add",
  };
}

/**
 * `satisfies` checks each record and still keeps the exact names as keys. The records made by
 * `burst` and `aura` end by themselves; the weapon glows and those written out in full, as
 * silence, focus, stun and fog, have no duration and go on until they are taken away.
 */
export const PARTICLES = {
  ps_silence_t: {
    rate: 5,
    life: [1.1, 0.2],
    angle: [90, 25],
    speed: [36, 10],
    size: [24, 5],
    endSize: 34,
    spin: [0, 15],
    texture: "ps_cross.png",
    color: [190, 130, 255, 235],
    area: { x: 26, y: 4 },
  },
  ps_focus_t: {
    rate: 16,
    life: [0.7, 0.1],
    angle: ALL_ROUND,
    speed: [55, 15],
    size: [18, 4],
    endSize: 6,
    color: [255, 90, 60, 230],
    endColor: [255, 190, 60, 0],
    area: { x: 45, y: 65 },
    blend: "add",
  },
  ps_stun_t: {
    rate: 6,
    life: [1, 0.1],
    angle: ALL_ROUND,
    speed: [30, 8],
    size: [26, 5],
    endSize: 14,
    spin: ALL_ROUND,
    spinSpeed: [160, 60],
    texture: "ps_star.png",
    color: [255, 222, 80, 255],
    area: { x: 36, y: 8 },
  },
  ps_bleed_t: burst({
    burst: 14,
    life: [0.6, 0.15],
    angle: [90, 75],
    speed: [150, 60],
    gravity: { x: 0, y: -620 },
    size: [15, 5],
    endSize: 7,
    texture: "ps_drop.png",
    color: [214, 24, 48, 255],
    endColor: [150, 10, 40, 0],
    area: { x: 14, y: 22 },
  }),
  ps_poison_t: aura([150, 240, 60, 210], [50, 140, 40, 0], {
    texture: "ps_smoke.png",
    size: [38, 10],
    endSize: 60,
    speed: [70, 25],
    blend: "normal",
  }),
  ps_fire_t: aura([255, 196, 70, 240], [230, 40, 20, 0], {
    size: [46, 12],
    speed: [150, 50],
    life: [0.6, 0.2],
    rate: 70,
    max: 50,
  }),
  ps_electricity_t: burst({
    burst: 26,
    life: [0.35, 0.12],
    speed: [330, 140],
    size: [24, 10],
    endSize: 3,
    color: [150, 225, 255, 255],
    endColor: [70, 110, 255, 0],
    area: { x: 25, y: 40 },
    blend: "add",
  }),
  ps_attackDebuff_t: aura([255, 110, 80, 240], [170, 30, 60, 0], {
    texture: "ps_arrow.png",
    angle: [270, 4],
    spin: 180,
    rate: 14,
    size: [26, 4],
    endSize: 18,
    speed: [70, 15],
    blend: "normal",
  }),
  ps_attackBuff_t: aura([255, 190, 60, 245], [255, 90, 30, 0], {
    texture: "ps_arrow.png",
    rate: 16,
    size: [28, 5],
    endSize: 18,
    blend: "normal",
  }),
  ps_defenceBuff_t: aura([120, 200, 255, 245], [60, 110, 255, 0], {
    texture: "ps_arrow.png",
    rate: 16,
    size: [28, 5],
    endSize: 18,
    blend: "normal",
  }),
  ps_hitViolet_t: burst({
    burst: 30,
    life: [0.5, 0.15],
    speed: [260, 110],
    size: [34, 12],
    endSize: 4,
    color: [214, 120, 255, 255],
    endColor: [90, 30, 190, 0],
    blend: "add",
  }),
  ps_hit_t: burst({
    burst: 22,
    life: [0.35, 0.1],
    speed: [380, 130],
    size: [28, 10],
    endSize: 3,
    color: [255, 240, 190, 255],
    endColor: [255, 130, 30, 0],
    blend: "add",
  }),
  ps_heal_a: aura([150, 255, 130, 240], [60, 200, 90, 0], {
    texture: "ps_cross.png",
    rate: 12,
    size: [22, 4],
    endSize: 12,
    blend: "normal",
  }),
  ps_heal_t: aura([170, 255, 140, 245], [70, 220, 110, 0], {
    rate: 60,
    max: 50,
    area: { x: 50, y: 50 },
    speed: [90, 30],
  }),
  ps_explosion_t: burst({
    burst: 60,
    life: [0.7, 0.25],
    speed: [300, 170],
    gravity: { x: 0, y: 90 },
    size: [80, 30],
    endSize: 12,
    color: [255, 210, 100, 255],
    endColor: [190, 40, 20, 0],
    area: { x: 30, y: 24 },
    blend: "add",
  }),
  ps_blood_t: burst({
    burst: 12,
    life: [0.45, 0.15],
    angle: [120, 60],
    speed: [230, 90],
    gravity: { x: 0, y: -780 },
    size: [14, 5],
    endSize: 5,
    texture: "ps_drop.png",
    color: [226, 30, 50, 255],
    endColor: [140, 10, 40, 0],
    area: { x: 8, y: 12 },
  }),
  ps_foremother_fog: {
    rate: 7,
    max: 60,
    life: [6, 1.5],
    angle: [0, 12],
    speed: [34, 14],
    size: [260, 70],
    endSize: 340,
    spin: ALL_ROUND,
    spinSpeed: [0, 8],
    texture: "ps_smoke.png",
    color: [170, 150, 200, 46],
    endColor: [150, 130, 200, 0],
    area: { x: 760, y: 26 },
  },
  ps_charWpn_elwin: weaponGlow([140, 255, 220, 220], [40, 140, 255, 0]),
  ps_charWpn_ombrin: weaponGlow([255, 150, 240, 220], [130, 60, 255, 0]),
} satisfies Record<string, ParticleRecord>;

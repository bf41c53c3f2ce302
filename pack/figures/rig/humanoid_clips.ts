// The animations of two-legged figures: one family of clips for each way of fighting.

import type { Clip, ClipEvent, Drag, Key, Wave } from "./clip";
import type { Controls } from "./figure";

/** When the weapon sounds and when the blow lands, in seconds; the fight waits for both. */
const FIRE_TIME = 0.5;
/**
 * Keys here are placed on this constant, but their neighbours are plain numbers, so a new value
 * must keep the order: armedAttack has keys at 0.68 and 0.9 around it. The blade trail and the
 * strike of creatures hold their times as plain numbers and would not move along.
 */
const DAMAGE_TIME = 0.8;

/**
 * Calls to the two functions below work this early because function declarations are hoisted; the
 * two times must already stand above. Creatures share this list.
 */
export const FIRE_AND_DAMAGE: readonly ClipEvent[] = [fire(FIRE_TIME, 1), damage(DAMAGE_TIME)];

/**
 * `last` is 1 on the final shot and 0 on the ones before it; a single shot is its own last one.
 */
export function fire(time: number, last: 0 | 1, slot = "main"): ClipEvent {
  return { time, name: "ch_event_animate_weapon", int: last, string: slot };
}

export function damage(time: number): ClipEvent {
  return { time, name: "ch_event_deal_damage" };
}

/** Capes, hair and tails follow the body. */
export const HUMANOID_DRAGS: readonly Drag[] = [
  { control: "back", follows: "hipX", strength: 0.5, delay: 0.1 },
  { control: "back", follows: "torso", strength: 0.7, delay: 0.12 },
  { control: "tail", follows: "hipX", strength: 0.6, delay: 0.12 },
  { control: "skirt", follows: "hipX", strength: 0.16, delay: 0.08 },
];

/** Rest with some controls moved by an amount. */
function moved(rest: Controls, by: Controls): Controls {
  // Holds only the controls named in `by`, as full values and not as differences: a torso at 3
  // moved by -17 gives -14. Poses spread this first, so an angle written after it replaces the
  // sum. A control that rest lacks, such as "nod", counts from 0.
  const pose: Controls = {};
  for (const [name, amount] of Object.entries(by)) pose[name] = (rest[name] ?? 0) + amount;
  return pose;
}

export function idle(rest: Controls, duration = 1.6, more: readonly Wave[] = []): Clip {
  // The rig puts the near foot at -0.8 times the hover height, so y below zero means feet in the
  // air. Their waves then match the 7 of the hips and the legs ride along; feet on the ground stay
  // put and the knees take up the small sway.
  const hovers = (rest.footNearY ?? 0) < 0;
  // Both keys are the same, so all movement comes from the waves. Delays grow from the torso (0.1)
  // over arm (0.2) and forearm (0.26) to the weapon (0.32), which lets the sway run outwards.
  return {
    duration,
    loop: true,
    keys: [
      [0, {}],
      [duration, {}],
    ],
    waves: [
      { control: "hipY", size: hovers ? 7 : 1.8, beats: 1 },
      ...(hovers
        ? [
            { control: "footNearY", size: 7, beats: 1, delay: 0.06 },
            { control: "footFarY", size: 7, beats: 1, delay: 0.1 },
          ]
        : []),
      { control: "torso", size: 1.3, beats: 1, delay: 0.1 },
      { control: "nod", size: 1.3, beats: 1, delay: 0.12 },
      { control: "head", size: 1.2, beats: 1, delay: 0.3 },
      { control: "armNear", size: 2.4, beats: 1, delay: 0.2 },
      { control: "foreNear", size: 2.6, beats: 1, delay: 0.26 },
      { control: "weapon", size: 2, beats: 1, delay: 0.32 },
      { control: "armFar", size: 2, beats: 1, delay: 0.28 },
      { control: "foreFar", size: 3, beats: 1, delay: 0.34 },
      { control: "back", size: 3.5, beats: 1, delay: 0.3 },
      { control: "tail", size: 7, beats: 1, delay: 0.2 },
      { control: "skirt", size: 1, beats: 1, delay: 0.25 },
      ...more,
    ],
  };
}

export function hit(rest: Controls): Clip {
  const struck = moved(rest, {
    hipX: -16,
    hipY: 5,
    torso: -17,
    head: -24,
    armNear: 22,
    foreNear: 26,
    weapon: -18,
    armFar: -26,
    foreFar: -10,
  });
  // The blow arrives in 0.09 seconds and wears off more slowly: the hips go to -16, are at -9 by
  // 0.2 and back at rest by 0.4.
  return {
    duration: 0.4,
    keys: [
      [0, {}],
      [0.09, struck, "brake"],
      [0.2, moved(rest, { hipX: -9, torso: -8, head: -10, armNear: 8, foreNear: 10 })],
      [0.4, {}],
    ],
  };
}

/** Staggers, drops to the knees and falls on the back: lying, before the game lets it fade. */
export function death(rest: Controls): Clip {
  // Height of the near foot at rest, negative when the figure hovers. The key at 0.3 names it
  // again, so the foot is still up there when the fall to the ground at 0 begins.
  const hang = rest.footNearY ?? 0;
  const staggered = moved(rest, {
    hipX: -20,
    hipY: 8,
    torso: -20,
    head: -30,
    armNear: 34,
    foreNear: 30,
    weapon: -30,
    armFar: -50,
    foreFar: -20,
  });
  const hipDrop = 62;
  // The hips sink 43.4 units (62 * 0.7) while both feet are set to 0, and the leg solver bends the
  // knees to fit. Arms and torso are fixed angles, so every stance ends in the same kneel.
  const kneeling = {
    ...moved(rest, { hipX: -22, hipY: hipDrop * 0.7, head: 26, weapon: 40, footFarX: 10 }),
    torso: 14,
    armNear: 24,
    foreNear: 8,
    armFar: -6,
    foreFar: -20,
    footNearY: 0,
    footFarY: 0,
  };
  const lying = fallen(rest);
  // From 1.05 to 1.24 the body bounces once: y points down, so hipY minus 7 lifts it, braking
  // upwards and accelerating down again. The last two keys are equal and keep it lying still.
  return {
    duration: 2.4,
    keys: [
      [0, {}],
      [0.12, staggered, "brake"],
      [0.3, { ...staggered, footNearY: hang }, "linear"],
      [0.58, kneeling, "accelerate"],
      [0.66, { ...kneeling, torso: 18, head: 20 }],
      [1.05, lying, "accelerate"],
      [1.14, { ...lying, hipY: lying.hipY! - 7, head: -4 }, "brake"],
      [1.24, lying, "accelerate"],
      [2.4, lying],
    ],
  };
}

/**
 * The lean turns the whole body, so angles of torso, head, arms and weapon are meant within the
 * tilted hips, while the feet are placed and turned against the ground. With lieDrop the hips end
 * 80 units times bulk above the ground, whatever the leg length or hover: for the knight 109.1 -
 * 29.1.
 */
function fallen(rest: Controls): Controls {
  return {
    lean: -88,
    hipX: -20,
    hipY: rest.lieDrop ?? 84,
    torso: 2,
    head: 6,
    armNear: 70,
    foreNear: 50,
    weapon: rest.weapon! + 20,
    armFar: -30,
    foreFar: -60,
    back: 10,
    footNearX: 58,
    footNearY: 12,
    footNearTurn: -72,
    footFarX: 66,
    footFarY: 4,
    footFarTurn: -62,
  };
}

/** Overhead cut with a step forward. The blade lands with the damage. */
export function slash(rest: Controls): Clip {
  // Arm angles are fixed, so the blade is raised alike from any stance; only hips and far foot
  // start from rest. At 132 the upper arm points up and back, since 0 hangs down and 90 points
  // backwards.
  const raised: Controls = {
    ...moved(rest, { hipX: -10, footFarX: -4 }),
    torso: -9,
    head: 2,
    armNear: 132,
    foreNear: 166,
    weapon: -52,
    armFar: -46,
    foreFar: -84,
    offHand: 22,
  };
  const struck = {
    ...moved(rest, { hipX: 34, hipY: 12, footFarX: 34, footNearX: -6 }),
    footNearTurn: 22,
    torso: 21,
    head: 6,
    armNear: -48,
    foreNear: -66,
    weapon: 80,
    armFar: 38,
    foreFar: -20,
    offHand: 10,
  };
  // The key at 0.64 lets the raised blade drift on from -52 to -62, so the figure does not freeze.
  // Then the weapon's angle runs from -62 to 80 in 0.16 seconds, past 0, which points up, so the
  // blade travels over the top. It swings on to 92 before the return.
  return {
    ...attack([
      [0, {}],
      [0.4, raised, "brake"],
      [0.64, { ...raised, weapon: -62, hipX: (raised.hipX ?? 0) - 3 }, "linear"],
      [DAMAGE_TIME, struck, "accelerate"],
      [0.95, { ...struck, weapon: 92, armNear: -34 }, "brake"],
      [1.25, {}],
    ]),
    fades: BLADE_TRAIL,
  };
}

/** Wide two-handed swing from behind the back. */
export function greatSlash(rest: Controls): Clip {
  const raised = {
    ...moved(rest, { hipX: -18, hipY: 5 }),
    torso: -16,
    head: 4,
    armNear: 96,
    foreNear: 150,
    weapon: -92,
    armFar: -100,
    foreFar: -170,
  };
  const struck = {
    ...moved(rest, { hipX: 36, hipY: 17, footFarX: 40, footNearX: -8 }),
    footNearTurn: 26,
    torso: 27,
    head: 8,
    armNear: -38,
    foreNear: -60,
    weapon: 90,
    armFar: -20,
    foreFar: -64,
  };
  // The blade turns 190 degrees, from -100 to 90, in the 0.17 seconds before the damage; torso and
  // weapon then swing a little further.
  return {
    ...attack([
      [0, {}],
      [0.46, raised, "smooth"],
      [0.63, { ...raised, weapon: -100, torso: -18 }, "linear"],
      [DAMAGE_TIME, struck, "accelerate"],
      [0.98, { ...struck, weapon: 104, torso: 30 }, "brake"],
      [1.3, {}],
    ]),
    fades: BLADE_TRAIL,
  };
}

/** Left, then a heavy right. */
export function punch(rest: Controls): Clip {
  const jab = {
    ...moved(rest, { hipX: 14, footFarX: 12 }),
    torso: 8,
    armFar: -84,
    foreFar: -90,
    armNear: 52,
    foreNear: -70,
  };
  const drawn = {
    ...moved(rest, { hipX: -8 }),
    torso: -12,
    armNear: 82,
    foreNear: -40,
    armFar: -30,
    foreFar: -120,
  };
  const struck = {
    ...moved(rest, { hipX: 38, hipY: 9, footFarX: 34, footNearX: 4 }),
    footNearTurn: 24,
    torso: 22,
    head: 6,
    armNear: -44,
    foreNear: -82,
    armFar: 20,
    foreFar: -70,
  };
  // Only the second blow meets the damage event; the jab at 0.28 has none, and the weapon sound at
  // 0.5 falls while the near arm is being drawn back.
  return attack([
    [0, {}],
    [0.28, jab, "accelerate"],
    [0.6, drawn, "brake"],
    [DAMAGE_TIME, struck, "accelerate"],
    [0.92, struck],
    [1.2, {}],
  ]);
}

/** Raises a one-handed gun, fires with a kick, lowers it. `shots` fire one after another. */
export function pistolShot(rest: Controls, shots = 1): Clip {
  // A forearm that points up at rest comes down forward, not round the back.
  const turn = rest.foreNear! > 90 ? 360 : 0;
  // With the pistol stance the forearm goes from 142 to 272, which is the same direction as -88
  // but is reached over the top. From 22, as in lowPistol, `turn` is 0 and it goes straight to
  // -88.
  const aimed = {
    ...moved(rest, { hipX: 5 }),
    torso: 5,
    head: 3,
    armNear: -62,
    foreNear: turn - 88,
    weapon: 90,
    handNear: 0,
  };
  // Needs the same `turn` as the aim: 272 to 248 is a kick of 24 degrees, whereas a mix of both
  // countings would spin the forearm round.
  const kicked = {
    ...moved(rest, { hipX: -6 }),
    torso: -4,
    head: -1,
    armNear: -66,
    foreNear: turn - 112,
    weapon: 62,
    handNear: 0,
  };
  return volley(aimed, kicked, shots);
}

/** Fires a long gun from the shoulder or the hip. */
export function rifleShot(rest: Controls, shots = 1): Clip {
  // The far arm is not posed: with a second grip the solver derives it from the near arm and the
  // weapon, and ignores armFar and foreFar.
  const aimed = {
    ...moved(rest, { hipX: 4, hipY: 4, armNear: 10, foreNear: -14 }),
    torso: 8,
    head: 5,
    weapon: 89,
  };
  const kicked = {
    ...moved(rest, { hipX: -15, hipY: 6, armNear: 30, foreNear: -8 }),
    torso: -9,
    head: -4,
    weapon: 83,
  };
  return volley(aimed, kicked, shots);
}

function volley(aimed: Controls, kicked: Controls, shots: number): Clip {
  const interval = 0.13;
  // Counts back so that the last shot falls on FIRE_TIME: three shots come at 0.24, 0.37 and 0.5.
  // Times stay positive for up to four shots, where the first is at 0.11 and the aim at 0.05.
  const first = FIRE_TIME - (shots - 1) * interval;
  const keys: Key[] = [
    [0, {}],
    [Math.min(0.3, first - 0.06), aimed, "smooth"],
  ];
  const events: ClipEvent[] = [];
  const light: (readonly [number, number])[] = [[0, 0]];
  for (let i = 0; i < shots; i++) {
    const time = first + i * interval;
    // One flash takes from 0.01 before the shot to 0.1 after it. The interval of 0.13 leaves room
    // for that; below 0.11 the flashes would overlap and their times run out of order.
    light.push([time - 0.01, 0], [time, 1], [time + 0.05, 1], [time + 0.1, 0]);
    events.push(fire(time, i === shots - 1 ? 1 : 0));
    keys.push([time, aimed, "linear"], [time + 0.05, kicked, "brake"]);
  }
  // After the last kick at 0.55 the gun returns to its aim and stays there past the damage at 0.8.
  keys.push([0.74, aimed], [0.86, aimed], [1.2, {}]);
  return {
    duration: 1.2,
    keys,
    events: [...events, damage(DAMAGE_TIME)],
    fades: { shot_light: light },
  };
}

/** Gathers power with the free hand and throws it forward. */
export function cast(rest: Controls): Clip {
  const gathered = {
    ...moved(rest, { hipX: -10, hipY: 3 }),
    torso: -10,
    head: -3,
    armFar: 20,
    foreFar: -130,
    handFar: 20,
    offHand: 0,
    weapon: rest.weapon! - 10,
  };
  const thrown = {
    ...moved(rest, { hipX: 17, hipY: 4, footFarX: 14 }),
    torso: 15,
    head: 6,
    armFar: -86,
    foreFar: -92,
    handFar: -10,
    offHand: 0,
    weapon: rest.weapon! + 16,
  };
  // The throw is complete at 0.54, just after the weapon event, while the spell's light rises from
  // 0.5 to 0.55. The pose is then nearly held until the damage has landed.
  return {
    ...attack([
      [0, {}],
      [0.36, gathered, "brake"],
      [0.44, gathered],
      [FIRE_TIME + 0.04, thrown, "accelerate"],
      [0.82, { ...thrown, torso: 13 }, "linear"],
      [1.2, {}],
    ]),
    fades: SPELL_LIGHT,
  };
}

/** Great spell: both arms up, the whole body stretches. */
export function invoke(rest: Controls): Clip {
  const crouched = {
    ...moved(rest, { hipY: 13, hipX: -4 }),
    torso: 13,
    head: 12,
    armNear: 20,
    foreNear: -30,
    armFar: -20,
    foreFar: -60,
    offHand: 0,
    weapon: rest.weapon! + 8,
  };
  // Both arms end near 180, straight up, but from opposite sides: the near one through positive
  // angles by the back, the far one through negative angles by the front. offHand at 0 keeps what
  // that hand holds level with the hips, because the solver takes out the arm's turn.
  const stretched = {
    ...moved(rest, { hipY: -5, hipX: 6 }),
    torso: -8,
    head: -14,
    armNear: 168,
    foreNear: 178,
    armFar: -158,
    foreFar: -172,
    offHand: 0,
    weapon: 14,
    handNear: 0,
  };
  return {
    ...attack([
      [0, {}],
      [0.3, crouched],
      [FIRE_TIME, stretched, "overshoot"],
      [0.9, { ...stretched, armFar: -150, torso: -5 }, "linear"],
      [1.3, {}],
    ]),
    fades: SPELL_LIGHT,
  };
}

/**
 * Serves bodies that carry any of the weapon models: a kick back as from a shot, which is also the
 * wind-up of a blow, then a thrust forward.
 */
export function armedAttack(rest: Controls): Clip {
  // Arms move by amounts from rest instead of to fixed angles, so the hold set by the stance
  // survives in all three poses.
  const ready = {
    ...moved(rest, { hipX: 4, hipY: 3, armNear: -6, foreNear: -6 }),
    torso: 8,
    head: 4,
  };
  const back = {
    ...moved(rest, { hipX: -13, hipY: 4, armNear: 26, foreNear: 8, weapon: -9 }),
    torso: -8,
    head: -3,
  };
  const thrust = {
    ...moved(rest, { hipX: 19, hipY: 6, footFarX: 18, armNear: -34, foreNear: -18, weapon: 3 }),
    torso: 15,
    head: 6,
    footNearTurn: 16,
  };
  return attack([
    [0, {}],
    [0.34, ready],
    [FIRE_TIME, ready],
    [0.57, back, "brake"],
    [0.68, back],
    [DAMAGE_TIME, thrust, "accelerate"],
    [0.9, thrust],
    [1.2, {}],
  ]);
}

/**
 * The last key sets the duration, so the list must not be empty, must be in order of time and must
 * end after DAMAGE_TIME, or the damage event would lie outside the clip.
 */
function attack(keys: readonly Key[]): Clip {
  return { duration: keys[keys.length - 1]![0], keys, events: FIRE_AND_DAMAGE };
}

/** The light that a blade leaves in the air; shown only by figures that have such a part. */
const BLADE_TRAIL: Clip["fades"] = {
  trail: [
    [0, 0],
    [0.71, 0],
    [0.79, 0.95],
    [1, 0],
  ],
};

/** Until the spell strikes; shown, like the trail, only by figures that have the part. */
const SPELL_LIGHT: Clip["fades"] = {
  spell_light: [
    [0, 0],
    [FIRE_TIME, 0],
    [FIRE_TIME + 0.05, 1],
    [DAMAGE_TIME - 0.1, 0.9],
    [DAMAGE_TIME + 0.04, 0],
  ],
};

/** Kneels into a long aim; the shot itself follows in another clip. */
export function aimClips(rest: Controls): Record<"aim_in" | "aim_idle" | "aim_out", Clip> {
  // The three clips join at this pose: aim_in ends in it, aim_idle starts and ends in it, aim_out
  // starts from it. Changing it for one clip alone would make the figure jump.
  const aimed: Controls = {
    ...moved(rest, { hipX: 2, hipY: 24, footNearX: -14, footFarX: 10, armNear: 8, foreNear: -16 }),
    torso: 12,
    head: 7,
    footNearTurn: 30,
    weapon: 90,
  };
  // Built on the aim, so the near arm kicks 18 degrees from wherever the stance put it; hipX is a
  // fixed value and replaces the one of the aim.
  const kicked = {
    ...aimed,
    torso: 2,
    head: -2,
    armNear: aimed.armNear! + 18,
    weapon: 80,
    hipX: -8,
  };
  return {
    aim_in: {
      duration: 0.5,
      keys: [
        [0, {}],
        [0.4, aimed],
        [0.5, aimed],
      ],
    },
    aim_idle: {
      duration: 1.6,
      loop: true,
      keys: [
        [0, aimed],
        [1.6, aimed],
      ],
      waves: [
        { control: "torso", size: 0.8, beats: 1 },
        { control: "weapon", size: 0.9, beats: 1, delay: 0.2 },
        { control: "back", size: 2, beats: 1, delay: 0.3 },
      ],
    },
    aim_out: {
      duration: 1.2,
      keys: [
        [0, aimed],
        [0.4, { ...aimed, torso: 14 }],
        [FIRE_TIME, aimed],
        [0.56, kicked, "brake"],
        [0.72, aimed],
        [0.85, aimed],
        [1.2, {}],
      ],
      events: FIRE_AND_DAMAGE,
    },
  };
}

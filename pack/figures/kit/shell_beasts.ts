// Parts of scorpions, crabs and other jointed animals. Limbs hang down from their joint.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse } from "../../art/path";
import { type Drawing, rivet } from "./drawing";
import { lookOf } from "./look";
import { slitEye } from "./monster_features";

/**
 * Supplies a ready palette and the loose parts from which jointed animals are put together. The
 * palette is made once, when the module loads; the drawings hold no state and take their colours
 * from whatever look they are given. Limbs grow towards positive y, while tail joints and the
 * sting grow towards negative y. Within a part, later strings paint over earlier ones: the crab's
 * eye stalks come before its shell, so the shell hides their lower ends. Its eyes stand at x 10
 * and 52, and the test against 30 picks the slope of each lid.
 */
export const SCORPION_LOOK = lookOf({
  main: "#b8642a",
  second: "#f0d08a",
  metal: "#9aa88a",
  trim: "#e8b83a",
  glow: "#ffe04a",
});

/** Pivot: middle of the body. */
export const SCORPION_BODY: Drawing = (ink, { main, second, trim, glow, metal }) =>
  ink.shape("-92 -10, -70 -36, -20 -46, 40 -44, 84 -26, 96 2, 76 26, 20 34, -50 32, -84 18", main, {
    material: "steel",
    shadow: 13,
    details:
      [-58, -28, 4, 34]
        .map((x) => ink.line(`${x} -50, ${x + 10} -8, ${x + 2} 40`, darker(main, 0.55), 3))
        .join("") + ink.fill("-80 14, -20 26, 60 20, 90 6, 76 34, -60 36", second, 0.8),
    bands: [{ along: "-90 -14, -40 -22, 30 -22, 92 -8", colour: trim, width: 4 }],
  }) +
  ink.shape("46 -34, 78 -46, 110 -30, 120 -4, 104 18, 70 20, 50 2", main, {
    material: "steel",
    shadow: 8,
    details:
      slitEye(ink, 84, -16, 12, 0.8, glow) +
      slitEye(ink, 108, -14, 7, -0.6, glow) +
      rivet(ink, 62, -24, 2.4, metal),
  }) +
  ink.shape("92 10!, 116 8!, 112 30!", second, { material: "steel", shadow: 2 }) +
  ink.shape("72 14!, 92 16!, 84 36!", second, { material: "steel", shadow: 2 });

/** One joint of an arched tail, 44 long, pointing up. */
export const TAIL_JOINT: Drawing = (ink, { main, trim }) =>
  ink.shape("-18 8, -22 -20, -14 -48, 14 -48, 22 -20, 18 8", main, {
    material: "steel",
    shadow: 7,
    details: ink.line("-26 -14, 0 -6, 26 -16", darker(main, 0.55), 2.6),
    bands: [{ along: "-20 -38, 0 -32, 20 -38", colour: trim, width: 3.5 }],
  });

/**
 * Last piece of the tail, pointing up like the joints. Its base reaches down to y 8, below the
 * pivot, so it overlaps the joint it sits on: placed 44 up that joint, it starts at -36 there and
 * covers the joint's end at -48. The halo is painted first and stays behind the body. The pale tip
 * is drawn to y -76, slightly past the outline's point at -74, so that colour fills the point
 * right to its end; keep that surplus if the outline changes. The small light at -4 -14 uses the
 * same `glow` as the halo.
 */
export const STING: Drawing = (ink, { main, glow, second }) =>
  ink.glow(10, -44, 26, glow, 0.6) +
  ink.shape("-20 8, -24 -16, -8 -38, 10 -52, 34 -74!, 24 -36, 20 -8, 14 10", main, {
    material: "steel",
    shadow: 7,
    details:
      ink.fill("6 -50, 34 -76!, 24 -34, 12 -30", second) + ink.fill(ellipse(-4, -14, 8), glow, 0.8),
  });

/** Pincers; the arm hangs down and the claw opens to the right. */
export const PINCER: Drawing = (ink, { main, second, trim }) =>
  ink.shape("-14 -8, 14 -8, 18 20, 10 44, -12 44, -18 18", main, { material: "steel", shadow: 6 }) +
  ink.shape("-26 36, 10 26, 52 34, 92 60!, 60 58, 30 64, 14 72", main, {
    material: "steel",
    shadow: 8,
    details: [40, 54, 68]
      .map((x) => ink.fill(`${x} 46!, ${x + 10} 50!, ${x + 2} 62!`, second))
      .join(""),
    trim: [trim, 2],
  }) +
  ink.shape("-28 44, -30 70, 0 92, 40 94, 78 76!, 46 74, 22 66, 4 58", second, {
    material: "steel",
    shadow: 7,
  });

/** Upper and lower half of a jointed leg, 60 and 70 long. */
export const SHELL_LEG: readonly [Drawing, Drawing] = [
  (ink, { main, trim }) =>
    ink.shape("-11 -8, 11 -8, 13 20, 9 64, -9 64, -13 20", main, {
      material: "steel",
      shadow: 5,
      bands: [{ along: "-14 52, 0 56, 14 52", colour: trim, width: 3.5 }],
    }),
  (ink, { main, second }) =>
    ink.shape("-9 -8, 9 -8, 10 24, 4 52, 1 74!, -5 52, -11 22", darker(main, 0.1), {
      material: "steel",
      shadow: 4,
      details: ink.fill("-12 44, 12 44, 2 78, -2 78", second, 0.8),
    }),
];

/** Broad shell with eyes on stalks. Pivot: middle of the body. */
export const CRAB_BODY: Drawing = (ink, { main, second, glow, trim }) =>
  [
    [10, -56],
    [52, -54],
  ]
    .map(
      ([x, y]) =>
        ink.shape(
          `${x! - 6} ${y! - 4}!, ${x! + 6} ${y! - 4}!, ${x! + 7} ${y! + 26}!, ${x! - 7} ${y! + 26}!`,
          second,
          { shadow: 2 },
        ) +
        ink.shape(ellipse(x!, y! - 14, 15), lighter(glow, 0.3), { material: "gem", shadow: 4 }) +
        ink.fill(ellipse(x! + 4, y! - 13, 5, 9), "#120a20") +
        ink.fill(ellipse(x! + 7, y! - 18, 2.4), "#ffffff") +
        // Lids that slope towards each other make it a foe.
        ink.shape(
          x! < 30
            ? `${x! - 18} ${y! - 28}!, ${x! + 2} ${y! - 35}, ${x! + 19} ${y! - 17}!, ${x! + 4} ${y! - 21}`
            : `${x! - 19} ${y! - 17}!, ${x! - 2} ${y! - 35}, ${x! + 18} ${y! - 28}!, ${x! - 4} ${y! - 21}`,
          main,
          { material: "steel", shadow: 2, lineWidth: 2.6 },
        ),
    )
    .join("") +
  ink.shape(
    "-118 2!, -104 -32, -60 -54, 0 -60, 62 -50, 104 -26, 118 4!, 84 34, 20 46, -54 42, -96 26",
    main,
    {
      material: "steel",
      shadow: 15,
      details:
        ink.fill("-110 16, -40 26, 40 26, 112 8, 80 50, -90 46", second, 0.9) +
        ink.line("-40 -56, -46 -20, -36 12", darker(main, 0.5), 3) +
        ink.line("10 -60, 12 -24, 10 12", darker(main, 0.5), 3) +
        [
          [-74, -18],
          [-18, -32],
          [-10, -8],
          [-60, 0],
        ]
          .map(([x, y]) => ink.fill(ellipse(x!, y!, 8, 6), lighter(main, 0.35), 0.8))
          .join("") +
        ink.fill("14 -30!, 44 -24, 80 -32!, 70 -8, 44 0, 22 -8", "#4a0a1c") +
        [26, 42, 58]
          .map((x) => ink.fill(`${x - 6} -27!, ${x + 6} -27!, ${x} -14!`, "#fff6e0"))
          .join("") +
        ink.line("14 -30, 44 -24, 80 -32", INK, 3),
      trim: [trim, 2.4],
    },
  );

/** A crab's great claw: arm down, claw up to the right. */
export const GREAT_CLAW: Drawing = (ink, { main, second }) =>
  ink.shape("-15 -8, 15 -8, 18 18, 12 46, -12 46, -18 18", main, { material: "steel", shadow: 6 }) +
  ink.shape(
    "-18 40, 12 26, 30 -6, 52 -40, 92 -56!, 88 -22, 112 -44!, 108 4, 80 44, 36 68, -2 66",
    main,
    {
      material: "steel",
      shadow: 13,
      details:
        ink.fill("40 40, 84 4, 112 -30, 100 30, 60 62, 20 64", second, 0.8) +
        [
          [66, -24],
          [76, -10],
          [62, -6],
        ]
          .map(([x, y]) => ink.fill(ellipse(x!, y!, 4), "#fff6e0"))
          .join("") +
        ink.line("88 -22, 72 -2, 50 10", INK, 3),
    },
  );

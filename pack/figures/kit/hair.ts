// Hair and beards of human heads, in the look's hair colour. Pivot: the neck.

import { darker, lighter } from "../../art/colour";
import type { Ink } from "../../art/ink";
import { pointsOf, tube } from "../../art/path";
import { type Drawing, EMPTY } from "./drawing";
import type { Look } from "./look";

/** `back` lies behind the body, `front` over the face. */
export interface Layers {
  /**
   * Not optional: a style with nothing behind the body gives EMPTY, so callers can draw both
   * layers without a test.
   */
  back: Drawing;
  /**
   * May hold skin as well as hair, since bald and mohawk draw the scalp here.
   */
  front: Drawing;
}

/** A mass of hair with dark furrows and one light strand. */
function mass(
  ink: Ink,
  look: Look,
  outline: string,
  furrows: string[],
  strand?: string,
  shadow = 8,
): string {
  const { hair } = look;
  // Furrows and strand are derived from the hair colour, so they suit any look. An empty list of
  // furrows adds nothing, and neither does a strand that is left out. Both go in as details of the
  // mass and not as separate pieces after it.
  return ink.shape(outline, hair, {
    material: "hair",
    shadow,
    details:
      furrows.map((line) => ink.line(line, darker(hair, 0.35), 2.2)).join("") +
      (strand ? ink.line(strand, lighter(hair, 0.5), 2.2, 0.75) : ""),
  });
}

/**
 * The entry bald refers to scalp directly while this table is being built. That works because
 * scalp is a function declaration further down and is hoisted; as a const arrow function it would
 * throw when the module loads.
 */
export const HAIR = {
  none: { back: EMPTY, front: EMPTY },
  /** Bare skull: the face alone has no back of the head. */
  bald: { back: EMPTY, front: scalp },
  long: {
    // The locks sweep to the left, down to x -128, because the face looks right. The shadow of 12,
    // against the usual 8, gives this large mass more depth than the fringe in front.
    back: (ink, look) =>
      mass(
        ink,
        look,
        "20 -96, -34 -100, -64 -66, -68 -20, -90 18, -128 30!, -108 46, -88 46, -110 78!, -74 72, -50 50, -42 92!, -18 50, 4 0, 30 -30",
        ["-30 -80, -50 -40, -54 0, -84 38", "-14 -70, -34 -20, -36 30, -60 62"],
        "-40 -84, -60 -40, -66 0, -96 28",
        12,
      ),
    // The second half of the outline runs back along the hairline and leaves the face open, then
    // drops a lock beside the cheek to -36 40.
    front: (ink, look) =>
      mass(
        ink,
        look,
        "-40 -92, 0 -106, 40 -96, 49 -72, 47 -48!, 40 -70, 28 -82, 14 -80, -4 -68, -22 -46!, -20 -62, -30 -30, -24 2, -36 40!, -52 0, -50 -50",
        ["-36 -76, -42 -36, -38 14", "36 -86, 16 -92, -12 -80, -26 -58"],
        "-30 -80, -36 -44, -34 -10",
      ),
  },
  spiky: {
    back: EMPTY,
    // Tips and valleys take turns along the top. The furrows point into the spikes and stop short
    // of them, as at -4 -130 under the tip at -4 -146, so a moved spike needs its furrow moved
    // too.
    front: (ink, look) =>
      mass(
        ink,
        look,
        "-38 -34!, -50 -60, -74 -72!, -54 -82, -70 -108!, -44 -108, -46 -136!, -20 -122, -4 -146!, 10 -124, 36 -140!, 38 -116, 60 -112!, 50 -92, 47 -66!, 36 -84, 22 -74!, 14 -86, 0 -70!, -6 -82, -20 -60!, -26 -50",
        ["-30 -60, -36 -90, -44 -106", "0 -84, 0 -110, -4 -130", "24 -84, 28 -106, 36 -126"],
      ),
  },
  /** Short, parted, combed to the side. */
  short: {
    back: EMPTY,
    front: (ink, look) =>
      mass(
        ink,
        look,
        "-30 -30!, -48 -50, -52 -90, -30 -120, 10 -130, 48 -116, 54 -92, 46 -68!, 40 -84, 20 -92, -2 -84, -18 -78!, -22 -56, -20 -42!",
        ["-34 -56, -40 -86, -22 -110", "-10 -84, 4 -106, 34 -112"],
        "-24 -92, -6 -114, 22 -118",
      ),
  },
  /** Combed straight back. */
  slick: {
    back: EMPTY,
    front: (ink, look) =>
      mass(
        ink,
        look,
        "-24 -26!, -44 -22!, -60 -38!, -50 -50, -62 -68!, -54 -90, -34 -116, 6 -124, 36 -112, 46 -80!, 34 -96, 14 -98, -8 -90, -22 -72, -26 -46",
        ["30 -102, -4 -106, -34 -86, -46 -56", "10 -102, -20 -92, -36 -64, -40 -38"],
        "24 -110, -10 -114, -42 -88",
      ),
  },
  bob: {
    // The undefined stands in for the strand, which has to be filled to reach the shadow after it.
    // With no furrows either, this is a plain mass.
    back: (ink, look) =>
      mass(
        ink,
        look,
        "10 -104, -44 -104, -64 -70, -62 -26, -54 4!, -20 12, 10 4, 20 -50",
        [],
        undefined,
        10,
      ),
    front: (ink, look) =>
      mass(
        ink,
        look,
        "-36 10!, -56 -8, -58 -70, -40 -110, 4 -124, 44 -108, 56 -76, 52 -34!, 44 -58, 38 -78, 14 -82, -8 -76, -20 -58, -22 -24, -20 6!",
        ["-40 -2, -44 -56, -28 -94", "40 -80, 24 -98, -6 -100"],
        "-30 -10, -34 -56, -16 -94",
      ),
  },
  /** High tail that streams behind. */
  ponytail: {
    // The root of the tail, from -14 -132 to -40 -112, lies under the crown of the front layer,
    // which hides the joint. Keep that overlap when either outline changes.
    back: (ink, look) =>
      mass(
        ink,
        look,
        "-14 -132, -50 -152, -100 -146, -136 -104, -146 -50, -134 6!, -122 -28, -112 -10!, -104 -60, -84 -92, -40 -112",
        ["-24 -136, -80 -132, -118 -84, -132 -20"],
        "-30 -142, -86 -140, -124 -92",
        12,
      ),
    front: (ink, look) =>
      mass(
        ink,
        look,
        "-28 -24!, -46 -44, -50 -86, -30 -118, 6 -128, 42 -112, 50 -76!, 40 -58!, 38 -82, 18 -88, 2 -80, -16 -64!, -24 -52",
        ["-36 -56, -30 -92, -14 -116", "10 -84, 2 -104, -10 -118"],
        "30 -94, 14 -112, -6 -120",
      ),
  },
  braids: {
    back: (ink, look) => braid(ink, look, "-30 -60, -70 -20, -78 30, -70 84", 24),
    // The braid is added after the mass, so its root at -26 -44 lies over the edge of the hair. It
    // is slightly thicker than the one behind, 26 against 24, as it is nearer.
    front: (ink, look) =>
      mass(
        ink,
        look,
        "-32 -34!, -48 -52, -50 -92, -26 -118, 6 -124, 42 -110, 52 -78, 48 -44!, 40 -66, 24 -84, 6 -78, -12 -64, -24 -44!",
        ["4 -114, 6 -96, 6 -82", "-34 -60, -30 -90, -10 -106"],
        "22 -90, 30 -106, 20 -114",
      ) + braid(ink, look, "-26 -44, -38 -8, -30 34, -40 76", 26),
  },
  mohawk: {
    back: EMPTY,
    // The scalp must come first: the foot of the crest, around y -98 to -114, overlaps the top of
    // the skull at -120.
    front: (ink, look) =>
      scalp(ink, look) +
      mass(
        ink,
        look,
        "-50 -74!, -82 -78!, -66 -100, -88 -118!, -58 -122, -66 -150!, -36 -138, -28 -168!, -4 -146, 14 -170!, 24 -142, 46 -150!, 44 -124, 34 -104!, 4 -114, -30 -98",
        ["-46 -90, -58 -106", "-24 -106, -38 -130", "2 -116, -6 -146", "24 -112, 26 -138"],
      ),
  },
  /** The hair itself burns. */
  flame: {
    back: EMPTY,
    front: (ink, look) => {
      const { glow } = look;
      // Does without mass, as fire needs a flat material and filled tongues instead of furrows.
      // Halo, hair, glow and pale core are nested, with their highest tips at y -190, -162 and
      // -136 for the last three, so each colour leaves a border of the one before it.
      return (
        ink.glow(-6, -128, 78, glow, 0.55) +
        ink.shape(
          "-34 -40!, -58 -62, -50 -86, -84 -112!, -56 -116, -64 -156!, -32 -136, -18 -190!, 4 -144, 36 -176!, 34 -136, 66 -140!, 50 -108, 48 -72!, 34 -88, 14 -82, -10 -80, -24 -58",
          look.hair,
          {
            material: "flat",
            shadow: 0,
            warmRim: 0.6,
            details:
              ink.fill(
                "-28 -60, -44 -84, -44 -112, -40 -136!, -20 -118, -12 -162!, 6 -122, 28 -150!, 28 -116, 46 -120, 36 -94, 10 -90, -14 -84",
                glow,
              ) +
              ink.fill(
                "-20 -76, -28 -104, -10 -104, -6 -136!, 8 -106, 22 -122!, 24 -98, 6 -92",
                lighter(glow, 0.7),
              ),
          },
        )
      );
    },
  },
} satisfies Record<string, Layers>;

/**
 * The line needs at least one point, for the clasp sits on the last. Knots need three or more,
 * since they are placed only on segments that end in an inner point: four points give six knots,
 * and the last segment stays plain.
 */
function braid(ink: Ink, look: Look, line: string, width: number): string {
  const { hair, trim } = look;
  const points = pointsOf(line);
  const end = points[points.length - 1]!;
  const knots = points.slice(1, -1).flatMap(([x, y], i) => {
    // The slice starts at the second point, so index i in the full list is the point before this
    // one.
    const before = points[i]!;
    return [0.35, 0.7, 1].map((t) => {
      // Steps along the segment by the share t. From -30 -60 to -70 -20, a t of 0.35 gives -44
      // -46; with width 24 the mark then runs from -58.4 -52 down to -44 -39 and up to -29.6 -52.
      const [kx, ky] = [before[0] + (x - before[0]) * t, before[1] + (y - before[1]) * t];
      return ink.line(
        `${kx - width * 0.6} ${ky - 6}, ${kx} ${ky + 7}, ${kx + width * 0.6} ${ky - 6}`,
        darker(hair, 0.4),
        2.4,
      );
    });
  });
  // The braid narrows to 0.7 of its width, so 24 ends at 16.8, and the clasp, 18 wide at its top,
  // is painted over that end.
  return (
    ink.shape(tube(points, width, width * 0.7), hair, {
      material: "hair",
      shadow: 6,
      details: knots.join(""),
    }) +
    ink.shape(
      `${end[0] - 9} ${end[1] - 4}!, ${end[0] + 9} ${end[1] - 4}!, ${end[0] + 8} ${end[1] + 6}!, ${end[0] - 8} ${end[1] + 6}!`,
      trim,
      { material: "gold", shadow: 2, lineWidth: 2.6 },
    )
  );
}

/**
 * The shorthand moustache also relies on hoisting, so it has to stay a function declaration. Full
 * and long add it after the beard, to lie on top.
 */
export const BEARDS = {
  none: EMPTY,
  /** Full, with a moustache. */
  full: (ink, look) =>
    mass(
      ink,
      look,
      "-38 -58!, -26 -42, -12 -30, 12 -24, 36 -28, 45 -46!, 56 -18, 52 16, 34 48!, 27 32, 12 64!, 0 42, -18 56!, -22 30, -42 28!, -42 -8",
      [
        "-26 -30, -22 0, -30 18",
        "0 -14, -4 14, -12 42",
        "22 -14, 20 12, 14 46",
        "42 -20, 40 6, 34 30",
      ],
      "-14 -22, -14 4, -20 30",
      10,
    ) + moustache(ink, look),
  /** Down to the belt. */
  long: (ink, look) =>
    mass(
      ink,
      look,
      "-36 -56!, -24 -40, -10 -29, 12 -24, 36 -28, 45 -46!, 56 -10, 54 40, 44 84, 30 120!, 22 96, 8 112!, 4 84, -12 92!, -16 44, -34 20!, -40 -12",
      [
        "-24 -28, -18 8, -20 30",
        "2 -14, 4 40, 8 88",
        "22 -14, 26 40, 26 96",
        "42 -20, 44 20, 36 70",
      ],
      "12 -14, 14 30, 18 70",
      11,
    ) + moustache(ink, look),
  moustache,
  /** Thin twirled moustache and a pointed chin beard. */
  noble: (ink, look) =>
    ink.stroke("25 -25, 12 -25, 2 -29, -6 -36", 4.5, 4, 0.8, look.hair) +
    ink.stroke("28 -25, 40 -26, 47 -30, 51 -38", 4.5, 4, 0.8, look.hair) +
    ink.shape("14 -9!, 24 -12, 33 -9!, 30 4, 24 18!, 18 4", look.hair, {
      material: "hair",
      shadow: 3,
      lineWidth: 2.4,
    }),
  // A bare fill at 0.28, without outline or shadow, so that the skin shows through.
  stubble: (ink, look) =>
    ink.fill(
      "-22 -34, -6 -22, 10 -26, 36 -28, 43 -36, 40 -18, 32 -5, 16 0, 2 -3, -16 -14",
      look.hair,
      0.28,
    ),
} satisfies Record<string, Drawing>;

/**
 * Derived from the table, so a new style extends the type and a removed one breaks its users at
 * compile time.
 */
export type HairId = keyof typeof HAIR;
export type BeardId = keyof typeof BEARDS;

/**
 * Painted in the skin colour, not the hair colour. It serves alone for bald and as the ground for
 * the mohawk.
 */
function scalp(ink: Ink, look: Look): string {
  return ink.shape(
    "-30 -30!, -46 -52, -48 -88, -26 -114, 6 -120, 34 -110, 44 -84!, 30 -92, 8 -96, -14 -92, -26 -76, -28 -54, -24 -36!",
    look.skin,
    { material: "skin", shadow: 6, gloss: 0.3 },
  );
}

/**
 * The middle lies near x 27 and not at 0, as the face is turned to the right. One line on each
 * side follows its wing.
 */
function moustache(ink: Ink, look: Look): string {
  return ink.shape(
    "27 -33, 12 -35, -4 -27, -18 -8!, 0 -8, 18 -15, 27 -19, 36 -13, 54 -8!, 50 -24, 40 -34",
    look.hair,
    {
      material: "hair",
      shadow: 5,
      lineWidth: 2.6,
      details:
        ink.line("26 -28, 10 -25, -8 -14", darker(look.hair, 0.3), 1.8) +
        ink.line("30 -28, 40 -24, 48 -14", darker(look.hair, 0.3), 1.8),
    },
  );
}

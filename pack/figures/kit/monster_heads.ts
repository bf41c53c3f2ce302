// Heads of demons, machines and shadows. Pivot: the neck; the eyes lie near y -50.

import { darker, type Hex, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse, tube } from "../../art/path";
import type { HeadDrawing } from "./drawing";
import type { Look } from "./look";
import { jaws, ringedHorn, slitEye } from "./monster_features";
import { tentacle } from "./tentacle";

/**
 * Each entry holds the centre line of the near horn, that of the far one, and the width at the
 * root. Lines start inside the skull and end at the tip. `satisfies` checks the tuples but keeps
 * the keys, from which the `horns` option takes its type, so a new entry can be chosen without
 * further changes.
 */
const HORNS = {
  small: ["-16 -96, -34 -112, -38 -134", "28 -96, 44 -112, 46 -132", 18],
  large: ["-20 -94, -46 -112, -62 -142, -50 -178", "30 -94, 56 -116, 66 -146, 52 -176", 30],
  ram: ["-14 -92, -56 -118, -88 -92, -78 -54, -52 -56", "30 -96, 62 -112, 84 -88, 78 -60", 34],
} satisfies Record<string, readonly [near: string, far: string, width: number]>;

export function demonHead(
  ink: Ink,
  look: Look,
  { horns = "large" }: { horns?: keyof typeof HORNS } = {},
): HeadDrawing {
  const { skin, glow, bone } = look;
  // The width belongs to the near horn; the far one gets 0.85 of it below, which makes it look
  // further away: 30 becomes 25.5 for "large".
  const [near, far, width] = HORNS[horns];
  // Kept apart from the face because it is drawn before it: the root around x -34 then disappears
  // behind the cheek, whose edge lies near -46.
  const ear = ink.shape("-34 -66, -64 -92, -104 -92!, -84 -62, -60 -44, -34 -42", skin, {
    material: "skin",
    shadow: 6,
    details: ink.fill("-40 -62, -66 -80, -90 -84!, -70 -62, -40 -52", darker(skin, 0.4), 0.7),
  });
  // Holds the eyes as well as the brows, in painting order: the dark hollow, the eyes in it, then
  // the strokes that press down on them. The opposite drops of 1 and -1 lower the inner corner of
  // each eye, which makes the stare angry. The far eye is narrower, 9 against 13, as the head is
  // turned to the right.
  const brows =
    ink.fill(
      "-46 -66, -12 -78, 14 -64, 28 -66, 56 -78, 58 -62, 30 -56, 14 -54, -12 -62",
      darker(skin, 0.28),
      0.7,
    ) +
    slitEye(ink, 4, -52, 13, 1, glow) +
    slitEye(ink, 40, -54, 9, -1, glow) +
    ink.stroke("-18 -70, 4 -68, 20 -58", 3, 8, 6.5, darker(skin, 0.62)) +
    ink.stroke("28 -59, 42 -70, 54 -70", 6, 6.5, 2.5, darker(skin, 0.62));
  // The whole face is passed as details of the skull. The jaws take three paths that belong
  // together: the mouth, and two rows of teeth that follow its upper and lower edge 1 to 4 units
  // inside. Moving the mouth alone would leave the teeth behind.
  const face = ink.shape(
    "-46 -56, -40 -92, -6 -108, 36 -100, 55 -70, 56 -38, 44 -12, 18 2, -12 -4, -36 -24",
    skin,
    {
      material: "skin",
      shadow: 10,
      details:
        brows +
        ink.fill("22 -48, 30 -42, 34 -38, 26 -37, 20 -40", darker(skin, 0.45)) +
        jaws(
          ink,
          "-20 -36!, 10 -27, 34 -30, 54 -44!, 48 -18, 24 -5, 0 -10",
          "-18 -35, 10 -26, 34 -29, 52 -42",
          "0 -9, 24 -4, 44 -14",
        ) +
        ink.line("-27 -42, -20 -36, -22 -28", INK, 2.4),
    },
  );
  // Only the far horn goes to the back. The near one comes after the face so that its root lies on
  // top of the forehead.
  return {
    back: ringedHorn(ink, far, width * 0.85, bone),
    front: ear + face + ringedHorn(ink, near, width, bone),
  };
}

/** The guide's kind: a large round head, bright eyes, a grin with one fang. */
export function impHead(ink: Ink, look: Look, { sad = false } = {}): HeadDrawing {
  const { skin, glow, second, bone } = look;
  // The outline and the inner patch are separate paths, so an ear that moves needs both changed.
  const ear = (points: string, inner: string) =>
    ink.shape(points, skin, { material: "skin", shadow: 7, details: ink.fill(inner, second, 0.8) });
  // Builds one eye from an ink rim 3.4 larger than the ball, the ball, then iris and pupil clipped
  // to it. Sad eyes look down: iris and pupil sit 5 below the centre and not 1. The sad lid is a
  // slanted patch in a skin tone inside the same clip, so it can't spill over the rim. For the eye
  // at 2 -62 with ry 20 its lower edge runs from y -63 on the left to -72 on the right. The
  // highlight comes after the clip and stays in place in both moods.
  const eye = (x: number, y: number, rx: number, ry: number) => {
    const ball = ellipse(x, y, rx, ry);
    return (
      ink.fill(ellipse(x, y, rx + 3.4, ry + 3.4), INK) +
      ink.fill(ball, "#fffbe8") +
      ink.clipped(
        ball,
        ink.fill(ellipse(x + 3, y + (sad ? 5 : 1), rx * 0.66, ry * 0.66), glow) +
          ink.fill(ellipse(x + 4, y + (sad ? 5 : 1), rx * 0.36, ry * 0.42), "#1a0a20") +
          (sad
            ? ink.fill(
                `${x - rx * 1.4} ${y - ry * 1.4}!, ${x + rx * 1.4} ${y - ry * 1.4}!, ${x + rx * 1.4} ${y - ry * 0.5}!, ${x - rx * 1.4} ${y - ry * 0.05}!`,
                darker(skin, 0.15),
              )
            : ""),
      ) +
      ink.fill(ellipse(x + 7, y - 5, 3.4, 4), "#ffffff")
    );
  };
  // As y grows downwards, the sad mouth, with its middle at -24 and its ends at -14 and -16, hangs
  // at the corners; the pale drop beside it is a tear. The grin does the reverse: its ends at -30
  // and -38 lie above the middle at -22. Its teeth start on the upper edge and taper to a point.
  const mouth = sad
    ? ink.stroke("8 -14, 22 -24, 40 -16", 2, 4, 2) +
      ink.fill("-2 -30, 2 -20, -2 -14, -6 -20", "#9be8ff", 0.9)
    : ink.shape("-8 -30!, 16 -22, 38 -26, 54 -38!, 46 -10, 22 -2, 2 -10", "#5a0a20", {
        material: "flat",
        shadow: 0,
        lineWidth: 2.6,
        details:
          ink.fill(ellipse(24, -4, 14, 7), "#ff6a72") +
          ink.fill("4 -30!, 14 -26!, 10 -12!", "#fffbe8") +
          ink.fill("38 -30!, 48 -36!, 45 -20!", "#fffbe8"),
      });
  // Cheeks, eyes, nose, mouth and brows are all details of the skull, with the brows last so that
  // they lie over the eyes. Sad brows climb towards the middle of the face, from y -84 to -98 on
  // the left one; cheerful ones arch, highest halfway along.
  const head = ink.shape(
    "-56 -52, -52 -96, -20 -122, 24 -122, 60 -98, 68 -58, 52 -18, 22 0, -14 -2, -42 -22",
    skin,
    {
      material: "skin",
      shadow: 13,
      details:
        ink.fill(ellipse(-24, -34, 12, 7), second, 0.5) +
        ink.fill(ellipse(58, -40, 8, 6), second, 0.5) +
        eye(2, -62, 17, 20) +
        eye(43, -64, 13, 18) +
        ink.fill("24 -46, 30 -42, 28 -38, 22 -40", darker(skin, 0.4)) +
        mouth +
        (sad
          ? ink.stroke("-18 -84, -4 -94, 12 -98", 2, 6, 5, darker(skin, 0.6)) +
            ink.stroke("36 -98, 50 -92, 60 -82", 5, 6, 2, darker(skin, 0.6))
          : ink.stroke("-18 -92, 0 -98, 16 -90", 2, 6, 5, darker(skin, 0.6)) +
            ink.stroke("34 -92, 48 -98, 60 -90", 5, 6, 2, darker(skin, 0.6))),
    },
  );
  // Unlike the demon's, both horns belong to the front: they are small and grow from the top of
  // the skull, with roots at y -110 and -112 below its edge at -122. Only the far ear is hidden
  // behind the head.
  return {
    back: ear("40 -76, 84 -108, 118 -100!, 108 -76, 66 -52", "60 -76, 88 -96, 106 -94!, 86 -74"),
    front:
      ear(
        "-40 -78, -84 -118, -136 -124!, -122 -90, -92 -60, -44 -50",
        "-50 -70, -86 -102, -120 -112!, -104 -84, -70 -64",
      ) +
      head +
      ringedHorn(ink, "-20 -110, -40 -126, -42 -150", 20, bone) +
      ringedHorn(ink, "34 -112, 50 -126, 50 -148", 17, bone),
  };
}

/** Servants of the dark god: a smooth head of smoke with burning eyes. */
export function shadowHead(
  ink: Ink,
  look: Look,
  { gear }: { gear?: "horns" | "crown" } = {},
): HeadDrawing {
  const { main, glow } = look;
  // Shared by the trailing wisps and the head itself, which differ in `amount`: 0.2 darkens the
  // wisps behind more than 0.05 does the head, so the head stands out. The cool rim is much
  // stronger than the warm one, unlike a body lit by daylight.
  const smoke = (points: string, amount: number, over = "") =>
    ink.shape(points, darker(main, amount), { shadow: 10, warmRim: 0.2, coolRim: 0.8, over });
  // Three layers for each eye: a halo, a slanted flame in lightened glow and a white core. Both
  // flames are lowest on the side towards the nose, which gives the scowl. The last stroke is the
  // mouth, a zigzag in the same glow, so the whole face is passed on as one string.
  const eyes =
    ink.glow(8, -56, 34, glow, 0.9) +
    ink.glow(42, -58, 26, glow, 0.9) +
    ink.fill("-12 -70!, 10 -62, 20 -48!, 4 -44", lighter(glow, 0.3)) +
    ink.fill("32 -48!, 40 -62, 56 -72!, 50 -48", lighter(glow, 0.3)) +
    ink.fill("-2 -64!, 10 -58, 14 -51!, 5 -50", "#ffffff", 0.8) +
    ink.fill("38 -52!, 43 -60, 50 -64!, 47 -52", "#ffffff", 0.8) +
    ink.stroke("2 -24, 12 -18, 20 -25, 28 -18, 36 -25, 48 -22", 2, 4, 2, glow);
  // Horns are split over both layers, 24 wide at the back and 32 in front, while a crown is added
  // only to the front. Without `gear` the empty strings leave the bare head. Whatever is worn
  // follows the head in the string, so it lies over the smoke.
  return {
    back:
      smoke(
        "0 -112, -40 -136, -88 -140, -112 -166!, -104 -124, -128 -108!, -92 -92, -100 -64!, -60 -60, -20 -30",
        0.2,
      ) +
      (gear === "horns" ? ringedHorn(ink, "44 -92, 74 -102, 88 -84, 84 -62", 24, look.bone) : ""),
    front:
      smoke(
        "-34 4!, -50 -34, -54 -84, -28 -118, 8 -134, 2 -160!, 26 -136, 52 -110, 62 -66, 48 -22, 24 2, -6 10",
        0.05,
        eyes,
      ) +
      (gear === "horns"
        ? ringedHorn(ink, "-22 -92, -56 -110, -86 -86, -78 -46, -54 -40", 32, look.bone)
        : "") +
      (gear === "crown"
        ? ink.shape(
            "-44 -92!, -56 -140!, -28 -116!, -14 -156!, 4 -120!, 24 -158!, 36 -118!, 60 -142!, 54 -96!, 4 -86",
            look.trim,
            {
              material: "metal",
              shadow: 6,
              details: ink.fill(ellipse(6, -102, 6), glow),
            },
          )
        : ""),
  };
}

export function robotHead(ink: Ink, look: Look): HeadDrawing {
  const { metal, main, glow } = look;
  // The aerial goes behind the skull. In front, the neck comes first, as the skull must cover its
  // upper edge at y -20. The visor follows, then the grille over the jaw, whose top at y -22 stays
  // just below the visor. The round bolt at x -30 comes last and sits on the side of the head.
  return {
    back:
      ink.shape(tube("-20 -56, -28 -88, -26 -112", 5, 4), darker(metal, 0.4), {
        shadow: 2,
        lineWidth: 2.6,
      }) + ink.shape(ellipse(-26, -114, 7), glow, { material: "gem", shadow: 3 }),
    front:
      ink.shape("-30 0!, -36 -20, 30 -20, 34 0!", darker(metal, 0.5), {
        material: "steel",
        shadow: 4,
      }) +
      ink.shape("-42 -14!, -46 -50, -26 -76, 12 -80, 42 -64, 54 -36, 50 -12!, 6 -6", main, {
        material: "metal",
        shadow: 9,
        details:
          ink.fill("-50 -10, -48 -60, -30 -80, -18 -60, -20 -10", darker(main, 0.35), 0.45) +
          ink.line("-18 -74, -14 -50, -16 -8", INK, 2, 0.8),
      }) +
      visorSlit(ink, glow) +
      ink.shape("0 -22!, 48 -22!, 44 -6!, 6 -4!", metal, {
        material: "steel",
        shadow: 3,
        lineWidth: 2.6,
        details: ink.line("M10 -24 L12 -2 M20 -24 L21 -2 M30 -24 L30 -2 M39 -24 L38 -2", INK, 2.6),
      }) +
      ink.shape(ellipse(-30, -36, 11), metal, {
        material: "steel",
        shadow: 4,
        details: ink.fill(ellipse(-30, -36, 4.5), darker(metal, 0.6)),
      }),
  };
}

function visorSlit(ink: Ink, glow: Hex): string {
  // A dark flat slot with the light put in through `over`: halo, bright bar, then a thin streak
  // that is almost white. The bar lies well inside the slot, so a dark frame remains around it. It
  // ends at x 58, a little past the skull at 54, so the visor wraps around the turned face.
  return ink.shape("-8 -50!, 30 -54, 58 -48!, 58 -30!, 30 -26, -6 -28!", "#1a1430", {
    material: "flat",
    shadow: 0,
    over:
      ink.glow(34, -39, 44, glow, 0.55) +
      ink.fill("2 -44!, 30 -47, 54 -43!, 53 -36!, 30 -33, 4 -35!", glow) +
      ink.fill("8 -42!, 30 -44, 50 -41!, 50 -39!, 30 -41, 8 -39!", lighter(glow, 0.85)),
  });
}

/** Machine of the aliens: a narrow wedge with three lamps. */
export function droneHead(ink: Ink, look: Look): HeadDrawing {
  const { metal, main, glow } = look;
  // A slimmer relative of the lamp for machine parts, with a housing only 4 larger than the lens
  // and a wider halo. Radius 9 gives a housing of 13, a halo of 23.4 and a highlight of 4.5, one
  // unit up and to the right.
  const lamp = (x: number, y: number, r: number) =>
    ink.shape(ellipse(x, y, r + 4), darker(metal, 0.5), {
      material: "steel",
      shadow: 2,
      lineWidth: 2.4,
    }) +
    ink.glow(x, y, r * 2.6, glow, 0.8) +
    ink.fill(ellipse(x, y, r), glow) +
    ink.fill(ellipse(x + 1, y - 1, r * 0.5), "#ffffff", 0.9);
  // The swept fin is drawn at the back, with its root at x -20 to -40 hidden by the wedge. The
  // wedge also covers the top of the neck. The lamps come last and get smaller from the lowest row
  // upwards: 9 and 7 side by side, then 5 above them.
  return {
    back: ink.shape("-20 -70!, -66 -110, -96 -104!, -74 -80, -40 -44!", metal, {
      material: "steel",
      shadow: 5,
    }),
    front:
      ink.shape("-26 2!, -32 -22, 26 -24, 28 0!", darker(metal, 0.5), {
        material: "steel",
        shadow: 4,
      }) +
      ink.shape(
        "-46 -22!, -52 -62, -30 -96, 8 -104, 44 -84, 74 -46!, 62 -18!, 20 -10, -20 -8",
        main,
        {
          material: "metal",
          shadow: 10,
          details:
            ink.fill("-56 -20, -54 -80, -30 -92, -18 -60, -24 -6", darker(main, 0.4), 0.45) +
            ink.line("-30 -92, -6 -66, -10 -10", INK, 2.4, 0.8) +
            ink.line("70 -44, 30 -52, -4 -48", INK, 2.4, 0.8),
        },
      ) +
      lamp(14, -34, 9) +
      lamp(42, -36, 7) +
      lamp(24, -68, 5),
  };
}

export function squidHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, second, glow } = look;
  // A flattened spot with a smaller, paler one inside it, shifted up and to the right so that it
  // seems to bulge. Radius 13 gives 13 by 10.66 outside and about 7.2 by 5.9 inside.
  const spot = (x: number, y: number, r: number) =>
    ink.fill(ellipse(x, y, r, r * 0.82), second, 0.8) +
    ink.fill(ellipse(x + 1, y - 1, r * 0.55, r * 0.45), lighter(second, 0.3), 0.7);
  // Entries are x, y and radius. They all lie at y -104 or higher, well clear of the eyes at -56.
  // `as const` makes them tuples, so the call that unpacks them gets exactly three numbers.
  const spots = [
    [-74, -146, 13],
    [-44, -160, 8],
    [-44, -130, 10],
    [-90, -118, 7],
    [-16, -146, 7],
    [-22, -116, 6],
    [-62, -104, 6],
  ] as const;
  // Tentacles on both sides of the head give it depth: the back ones come out from under it, while
  // the front ones start at y -24 to -26, above its lower edge at -12, and so hide that edge. The
  // last and widest, 25 against 19 to 21, hangs in the middle and overlaps its neighbours, so keep
  // it at the end. Eyes and brows are built like the demon's, with drops of 1 and -1 and a
  // narrower far eye.
  return {
    back:
      tentacle(ink, look, "34 -22, 58 2, 52 34, 70 52", 20) +
      tentacle(ink, look, "-20 -20, -44 8, -40 40, -62 56", 20),
    front:
      ink.shape(
        "-30 -18, -46 -44, -56 -66, -92 -84, -116 -120, -104 -162, -60 -184, -10 -174, 30 -144, 50 -104, 60 -66, 54 -32, 26 -12, -6 -12",
        skin,
        {
          material: "skin",
          shadow: 15,
          gloss: 0.25,
          details:
            ink.fill(
              "-120 -70, -60 -62, -40 -40, -20 -90, -56 -110, -84 -108, -120 -130",
              darker(skin, 0.3),
              0.45,
            ) +
            spots.map(([x, y, r]) => spot(x, y, r)).join("") +
            ink.fill(
              "-30 -72, 0 -86, 24 -70, 56 -84, 58 -66, 28 -58, 2 -66",
              darker(skin, 0.32),
              0.8,
            ) +
            slitEye(ink, 4, -56, 14, 1, glow) +
            slitEye(ink, 44, -56, 9, -1, glow) +
            ink.stroke("-20 -74, 2 -78, 24 -64", 3, 7, 6, darker(skin, 0.66)) +
            ink.stroke("32 -64, 44 -76, 56 -76", 6, 6, 2, darker(skin, 0.66)),
        },
      ) +
      tentacle(ink, look, "40 -26, 50 -2, 38 20, 48 40", 19) +
      tentacle(ink, look, "-10 -24, -22 4, -12 30, -26 54", 21) +
      tentacle(ink, look, "30 -24, 28 6, 38 28, 26 54", 21) +
      tentacle(ink, look, "8 -26, 10 6, 0 32, 14 62", 25),
  };
}

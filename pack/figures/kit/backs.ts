// Capes, wings, packs (pivot between the shoulders) and tails (pivot behind the hips).

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { tube } from "../../art/path";
import { alongCurve, type Drawing } from "./drawing";

/**
 * Using `satisfies` checks each entry against Drawing and types its parameters, yet keeps the
 * exact keys, so a misspelt name is still a type error where the table is used.
 */
export const BACKS = {
  cape(ink, look) {
    const { cape, trim } = look;
    // The trim band repeats the five hem points raised by 6: the hem's -52 200 becomes -52 194,
    // and -14 196 becomes -14 190. Reshape the hem and the band has to be moved with it.
    return ink.shape(
      "-34 -10, 20 -14, 30 40, 0 150, -14 196!, -34 182, -52 200!, -70 176, -104 184!, -92 120, -66 50",
      cape,
      {
        shadow: 16,
        details:
          ink.fill("-30 0, -10 0, -20 80, -52 200, -70 180, -44 80", darker(cape, 0.4), 0.5) +
          ink.fill("0 20, 14 20, 8 90, -14 190, -24 180, -4 90", darker(cape, 0.4), 0.5) +
          ink.line("-44 24, -70 100, -92 176", lighter(cape, 0.4), 2.4, 0.6),
        bands: [{ along: "-104 178, -70 170, -52 194!, -34 176, -14 190", colour: trim, width: 5 }],
      },
    );
  },
  wings(ink, look) {
    const { skin } = look;
    // The membrane is the darker skin and the fingers are plain skin on top. The first, thicker
    // line is the arm, and the other three branch off near it. Each line stops about 2 units short
    // of a corner of the outline, such as -102 -126 for the tip at -104 -128, so moving a corner
    // means moving its finger.
    return ink.shape(
      "0 0, -30 -64, -74 -118, -104 -128!, -118 -80, -156 -42!, -120 -36, -110 2!, -78 -12, -62 30!, -40 10, -10 24",
      darker(skin, 0.3),
      {
        shadow: 10,
        details:
          ink.line("-4 4, -46 -66, -102 -126", skin, 8) +
          ink.line("-62 -88, -104 -66, -154 -42", skin, 5) +
          ink.line("-48 -66, -84 -34, -110 0", skin, 5) +
          ink.line("-30 -36, -50 -6, -62 28", skin, 5),
      },
    );
  },
  // The two seams run from x -70 to -10, past both slanted sides, so they meet the edges at either
  // height. The upper stub comes second and reaches down to y -28, overlapping the top of the body
  // so that no gap shows between them.
  pack(ink, look) {
    const { metal } = look;
    return (
      ink.shape("-60 -30!, -20 -36!, -14 60!, -66 56!", metal, {
        material: "steel",
        shadow: 8,
        details: ink.line("M-70 0 H-10 M-70 30 H-10", INK, 3),
      }) +
      ink.shape("-58 -64, -42 -64, -42 -28, -58 -28", darker(metal, 0.4), {
        material: "steel",
        shadow: 4,
      })
    );
  },
  /** Two tanks with a valve. */
  tanks(ink, look) {
    const { main, gem, metal, trim } = look;
    // Here x is the left edge of a tank 36 wide. The straps start 4 units before it and end 4
    // units after it, so they cross the whole width.
    const tank = (x: number, colour: string) =>
      ink.shape(
        `${x} -28, ${x + 8} -42, ${x + 28} -42, ${x + 36} -28, ${x + 36} 54, ${x + 26} 66, ${x + 10} 66, ${x} 54`,
        colour,
        {
          material: "metal",
          shadow: 7,
          bands: [
            { along: `M${x - 4} -8 H${x + 40}`, colour: trim, width: 6 },
            { along: `M${x - 4} 36 H${x + 40}`, colour: trim, width: 6 },
          ],
        },
      );
    // The tanks span -84 to -48 and -50 to -14, so the second overlaps the first by 2. Their
    // middles are at -66 and -32, and the valve bar runs from -70 to -28 to join them; shifting a
    // tank means refitting the bar.
    return (
      tank(-84, gem) +
      tank(-50, main) +
      ink.shape("-70 -54!, -28 -54!, -28 -44!, -70 -44!", metal, { material: "steel", shadow: 2 })
    );
  },
  /** Jet pack with short wings and a flame. */
  jet(ink, look) {
    const { main, metal, trim, glow } = look;
    // Painted from back to front: glow, flame, wing, then the pack itself. The pack ends at y 56
    // and the flame starts at 52, so the flame's flat top is hidden, as is the root of the wing.
    return (
      ink.glow(-46, 76, 40, glow, 0.9) +
      ink.shape("-62 52!, -32 52!, -36 84, -46 116!, -58 84", glow, {
        material: "flat",
        shadow: 0,
        lineWidth: 2.4,
        details: ink.fill("-54 52!, -40 52!, -44 76, -47 94!, -51 76", "#ffffff"),
      }) +
      ink.shape("-50 -10!, -116 -44!, -128 -12!, -56 30!", main, {
        material: "metal",
        shadow: 7,
        trim: [trim, 2.6],
      }) +
      ink.shape("-66 -34, -48 -48, -26 -34, -24 56!, -68 56!", metal, {
        material: "metal",
        shadow: 8,
        bands: [{ along: "M-74 9 Q-46 12 -18 9", colour: trim, width: 6 }],
      })
    );
  },
  /** Feathered wings of light. */
  angel(ink, look) {
    const { second, trim } = look;
    const feather = (points: string) =>
      ink.shape(points, second, { material: "steel", shadow: 6, coolRim: 0.6 });
    // The feathers go from the lowest to the highest, each lying over the one before, and the gold
    // edge comes last to cover part of the upper feather.
    return (
      feather("-4 10, -50 30, -96 66!, -80 24, -30 -10") +
      feather("-4 0, -70 0, -132 28!, -104 -20, -30 -30") +
      feather("0 -10, -76 -40, -152 -34!, -116 -74, -30 -50") +
      feather("4 -14, -60 -86, -140 -116!, -90 -130, -16 -70") +
      ink.shape("-16 -20, -50 -70, -90 -120, -60 -100, 0 -40, 6 -10", trim, {
        material: "gold",
        shadow: 4,
      })
    );
  },
  /** Four clear wings of a fly. */
  insectWings(ink, look) {
    const { second, glow } = look;
    // The outline is used twice, once for the pale gem shape and once for a thin glow tint over
    // it, so the tint fits without a second set of points. The veins are separate and must be
    // redrawn if the outline moves.
    const wing = (points: string, veins: string) =>
      ink.shape(points, lighter(second, 0.4), {
        material: "gem",
        shadow: 4,
        details: ink.fill(points, glow, 0.25) + ink.line(veins, darker(second, 0.5), 2.2, 0.7),
      });
    return (
      wing("0 10, -40 34, -100 60, -124 34, -86 8, -30 -6", "M-4 8 L-110 40 M-40 14 L-80 48") +
      wing(
        "4 0, -36 -30, -96 -84, -150 -96, -158 -60, -110 -20, -40 6",
        "M0 0 L-146 -80 M-50 -20 L-120 -34 M-60 -30 L-100 -78",
      )
    );
  },
} satisfies Record<string, Drawing>;
export const TAILS = {
  /** Arched over the back, with a sting. */
  scorpion(ink, look) {
    const { main, glow, second, trim } = look;
    // One centre line feeds both the body and the plates across it, so bending the tail here
    // carries the plates along. The sting and its glow have fixed coordinates around the last
    // point, -100 -190, and do not follow.
    const line = "-60 10, -120 -20, -158 -80, -150 -150, -100 -190";
    // Turning the direction [dx, dy] a quarter gives the two ends of a plate, and its middle is
    // pushed 6 forward, which makes a chevron. For a direction of [-1, 0] the points are [x, y -
    // 24], [x - 6, y] and [x, y + 24]. The sting is painted after the body so that it covers the
    // tube's end.
    return (
      ink.shape(tube(line, 42, 26), main, {
        material: "steel",
        shadow: 9,
        details: alongCurve(line, 8, 0.08, 0.94, ([x, y], [dx, dy]) =>
          ink.line(
            [
              [x - dy * 24, y + dx * 24],
              [x + dx * 6, y + dy * 6],
              [x + dy * 24, y - dx * 24],
            ],
            trim,
            4,
          ),
        ),
      }) +
      ink.glow(-82, -186, 30, glow, 0.6) +
      ink.shape(
        "-118 -206, -88 -218, -58 -202, -44 -166, -36 -128!, -70 -154, -104 -168, -122 -186",
        main,
        {
          material: "steel",
          shadow: 7,
          details: ink.fill("-56 -180, -36 -126!, -64 -156", second),
        },
      )
    );
  },
  /** Heavy serpent's tail. */
  serpent(ink, look) {
    const { skin, second } = look;
    const line = "10 -6, -40 30, -96 56, -142 44, -160 6, -146 -24";
    // The belly marks shrink with the tail through 1 - t: their half-width is 24.7 at t 0.05 and
    // 3.9 at t 0.85. A fixed width, as on the scorpion, would overrun the thin end.
    return ink.shape(tube(line, 46, 3), skin, {
      material: "skin",
      shadow: 9,
      details: alongCurve(line, 9, 0.05, 0.85, ([x, y], [dx, dy], t) =>
        ink.line(
          [
            [x - dy * 26 * (1 - t), y + dx * 26 * (1 - t)],
            [x + dx * 5, y + dy * 5],
            [x + dy * 26 * (1 - t), y - dx * 26 * (1 - t)],
          ],
          darker(second, 0.2),
          3.4,
          0.8,
        ),
      ),
    });
  },
  /** Bushy and ringed. */
  bushy(ink, look) {
    const { hair, second } = look;
    // The two coloured rings are drawn slightly past the outline, for example to x -124 where the
    // fur ends at -122, so that the colour reaches the edge.
    return ink.shape(
      "0 -6, -30 20, -70 22, -104 -4, -122 -50, -112 -92, -86 -96!, -94 -68, -78 -40, -50 -24, -16 -18",
      hair,
      {
        material: "hair",
        shadow: 9,
        details:
          ink.fill("-124 -60, -112 -96, -80 -100, -88 -70, -100 -54", second, 0.9) +
          ink.fill("-104 -8, -86 -34, -74 -24, -88 12", second, 0.6),
      },
    );
  },
  imp(ink, look) {
    const s = look.skin;
    // The line ends at -82 -62, inside the barb, which is painted afterwards and hides the blunt
    // end of the tube. Move the last point and the barb has to move too.
    const p = "0 0, -40 16, -74 4, -92 -30, -82 -62";
    return (
      ink.shape(tube(p, 16, 6), s, { material: "skin", shadow: 6 }) +
      ink.shape("-82 -54!, -104 -70!, -76 -104!, -60 -66!", darker(s, 0.2), {
        material: "skin",
        shadow: 5,
      })
    );
  },
} satisfies Record<string, Drawing>;

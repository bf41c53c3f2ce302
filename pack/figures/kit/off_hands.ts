// What the far hand holds. Pivot: the hand.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse } from "../../art/path";
import { type Drawing, sparkle } from "./drawing";

/**
 * Draws things held in the hand as strings of vector markup, built from an ink, which makes
 * shapes, and a look, which gives colours. Pieces are joined in painting order, so halos come
 * first and small lights last. The `satisfies` check types the parameters and keeps the exact
 * keys.
 */
export const OFF_HANDS = {
  shield(ink, look) {
    const { main, metal, trim } = look;
    // Used twice: as a 5 wide ink line, closed by repeating the first point, and as the fill in
    // `over`. The darker left half repeats five of these points by hand, so move both together.
    const star = "4 -56!, 12 -30!, 32 -24!, 14 -12!, 10 34!, 0 -10!, -18 -18!, -2 -30!";
    return ink.shape("-36 -66!, -4 -76, 36 -60!, 40 -10, 10 70!, -30 18", main, {
      shadow: 9,
      trim: [metal, 8],
      details:
        ink.fill("0 -90!, 60 -90!, 60 90!, 10 90!", lighter(main, 0.25), 0.5) +
        ink.line(`${star}, 4 -56!`, INK, 5),
      over:
        ink.fill(star, trim) +
        ink.fill("4 -56!, 4 -20!, 10 34!, 0 -10!, -18 -18!, -2 -30!", darker(trim, 0.2)),
    });
  },
  orb(ink, look) {
    const { glow } = look;
    return (
      ink.glow(4, 22, 58, glow, 0.9) +
      ink.shape(ellipse(4, 22, 15), glow, {
        material: "gem",
        shadow: 4,
        lineWidth: 0,
        over: ink.fill(ellipse(4, 22, 9), "#fff", 0.85),
      }) +
      sparkle(ink, 36, -6, 5, glow) +
      sparkle(ink, -22, 2, 4, glow) +
      sparkle(ink, 26, 46, 4, glow) +
      sparkle(ink, -10, 52, 3, glow)
    );
  },
  /** Ball lightning. */
  lightning(ink, look) {
    const { glow } = look;
    // The white core is 2 wide on a 5 wide coloured stroke, which leaves 1.5 of colour on either
    // side.
    const bolt = (line: string) => ink.line(line, glow, 5, 0.8) + ink.line(line, "#ffffff", 2);
    // Bolts start inside the ball, so no gap shows: 18 10 lies about 18.4 from the centre 4 22,
    // and the radius is 19.
    return (
      ink.glow(4, 22, 66, glow, 0.9) +
      ink.shape(ellipse(4, 22, 19), glow, {
        material: "gem",
        shadow: 4,
        lineWidth: 0,
        over: ink.fill(ellipse(4, 22, 11), "#ffffff", 0.9),
      }) +
      bolt("18 10!, 34 2!, 36 -14!, 52 -22!") +
      bolt("-10 14!, -24 4!, -22 -12!, -36 -18!") +
      bolt("14 36!, 20 52!, 36 56!") +
      bolt("-8 32!, -22 40!, -24 56!")
    );
  },
  fireball(ink, look) {
    const { glow } = look;
    // Only the halo and the inner flame follow `glow`; the orange body and pale core are fixed.
    return (
      ink.glow(4, 16, 62, glow, 0.8) +
      ink.shape(
        "-20 24, -24 2, -10 -8, -14 -38!, 4 -20, 14 -48!, 20 -14, 34 -22!, 30 6, 28 28, 4 42",
        "#f2501c",
        {
          material: "flat",
          shadow: 0,
          lineWidth: 2.6,
          details:
            ink.fill("-12 24, -14 6, -2 -4, 2 -22!, 10 -6, 18 -18!, 20 8, 20 26, 4 36", glow) +
            ink.fill(ellipse(4, 20, 10, 11), "#fff3c0"),
        },
      )
    );
  },
  /** Second blade, held low. */
  dagger(ink, look) {
    const { blade, trim, leather } = look;
    return (
      ink.shape("-9 -10!, -10 -58, 0 -96!, 10 -58, 9 -10!", blade, {
        material: "metal",
        shadow: 3,
      }) +
      ink.shape("-20 -16!, 0 -10, 20 -16!, 18 -4!, -18 -4!", trim, {
        material: "gold",
        shadow: 3,
      }) +
      ink.shape("-6 -4!, 6 -4!, 5 26!, -5 26!", leather, { shadow: 2 })
    );
  },
} satisfies Record<string, Drawing>;

// Legs and feet. Pivot: the upper joint, the limb hangs down.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse } from "../../art/path";
import { type Drawing, rivet } from "./drawing";

/**
 * The joint lies at 0 0 and y grows downwards. Each outline starts at y -10 or -12, above its own
 * pivot, so that no gap opens when the limb turns, and ends at y 50 or 52, where the shin has to
 * overlap it. Keep these ends when you change a shape. `satisfies` checks the entries as drawings
 * and still keeps the exact keys.
 */
export const THIGHS = {
  cloth(ink, look) {
    const { main } = look;
    return ink.shape("-22 -10, 21 -10, 22 20, 17 52, -15 52, -22 22", main, {
      shadow: 8,
      details: ink.fill("-26 -10, -6 -10, -8 56, -26 56", darker(main, 0.3), 0.5),
    });
  },
  // Takes its colour from `skin`, as do the stone shin and foot, so the whole leg changes with
  // that one colour.
  stone(ink, look) {
    return ink.shape("-22 -12!, 20 -12!, 24 22!, 16 52!, -14 52!, -24 20!", look.skin, {
      material: "steel",
      shadow: 9,
      details: ink.fill("-26 -12!, -8 -12!, -10 56!, -26 56!", darker(look.skin, 0.35), 0.5),
    });
  },
  // Uses `under`, the suit below the armour, and not `metal`, so that it stays apart from the
  // plate shin worn with it.
  mail(ink, look) {
    const { under } = look;
    return ink.shape("-21 -10, 20 -10, 20 20, 15 52, -13 52, -20 22", under, {
      shadow: 8,
      details: ink.fill("-24 -10, -6 -10, -8 56, -24 56", darker(under, 0.3), 0.5),
    });
  },
  skin(ink, look) {
    const { skin } = look;
    return ink.shape("-20 -10, 19 -10, 20 18, 13 50, -11 50, -19 22", skin, {
      material: "skin",
      shadow: 8,
    });
  },
  // Slimmer than the other thighs and darkened, so it reads as a strut between bulkier parts. The
  // rungs run from x -20 to 20 although the outline ends near 15, which leaves no gap at the
  // edges.
  mech(ink, look) {
    const { metal } = look;
    return ink.shape("-15 -10, 15 -10, 13 50, -13 50", darker(metal, 0.4), {
      material: "steel",
      shadow: 6,
      details: ink.line("M-20 8 H20 M-20 20 H20 M-20 32 H20", INK, 3),
    });
  },
} satisfies Record<string, Drawing>;
/**
 * Same frame as the thighs: knee at 0 0, lower end at y 50, or 52 for `mech`. Feet rely on that
 * end to cover the ankle.
 */
export const SHINS = {
  // One crack, drawn twice along the same points: 4 wide in ink, then 1.8 wide in the glow colour,
  // which leaves about 1.1 of dark on either side. Change both paths together.
  stone(ink, look) {
    return ink.shape("-22 -10!, 22 -12!, 30 16!, 24 50!, -24 50!, -30 14!", look.skin, {
      material: "steel",
      shadow: 9,
      details:
        ink.line("-30 20!, 0 14!, 10 30!, 28 26!", INK, 4) +
        ink.line("-30 20!, 0 14!, 10 30!, 28 26!", look.glow, 1.8),
    });
  },
  // The knee cap comes second because it must hide the top of the greave: that starts at y -4,
  // while the cap spans -19 to 22.
  plate(ink, look) {
    const { metal, trim } = look;
    return (
      ink.shape("-15 -4, 15 -4, 21 16, 16 50!, -14 50!, -21 18", metal, {
        material: "metal",
        shadow: 8,
        details:
          ink.line("6 4, 10 24, 5 50", lighter(metal, 0.7), 2.2, 0.9) +
          ink.line("3 4, 7 24, 2 50", INK, 1.6, 0.6),
        bands: [{ along: "-20 44, 0 48, 20 43", colour: trim, width: 4 }],
      }) +
      ink.shape("-19 -2, -6 -19, 12 -18, 24 0, 14 15, 2 22!, -12 14", trim, {
        material: "gold",
        shadow: 6,
        details: ink.line("4 -18, 8 0, 2 20", darker(trim, 0.45), 2),
      })
    );
  },
  // The top edge dips in the middle, and the trim band follows it 6 to 7 units lower; move one and
  // the other has to follow.
  boot(ink, look) {
    const { leather, trim } = look;
    return ink.shape("-18 -8!, 0 -2, 20 -10!, 21 16, 15 50!, -14 50!, -20 16", leather, {
      material: "leather",
      shadow: 8,
      details: ink.line("M-22 20 Q0 28 22 18 M-20 36 Q0 44 20 34", darker(leather, 0.5), 2.2),
      bands: [{ along: "-20 -2, 0 5, 22 -4", colour: trim, width: 4 }],
    });
  },
  skin(ink, look) {
    const { skin, leather } = look;
    return ink.shape("-15 -8, 14 -8, 18 14, 11 50, -11 50, -17 16", skin, {
      material: "skin",
      shadow: 8,
      details: ink.line("M-20 28 L18 36 M-20 38 L18 28", leather, 5),
    });
  },
  // The joint disc has radius 16 around y -6, so it reaches from -22 to 10 and covers the straight
  // top edge of the shell. The rivets at y 12 sit far enough out to stay clear of it.
  mech(ink, look) {
    const { main, metal } = look;
    return (
      ink.shape("-22 -6!, 22 -6!, 30 24, 26 52!, -26 52!, -30 24", main, {
        material: "metal",
        shadow: 9,
        details:
          ink.line("-30 30, 0 36, 30 30", INK, 2.4) +
          rivet(ink, -14, 12, 2.6, metal) +
          rivet(ink, 14, 12, 2.6, metal),
      }) +
      ink.shape(ellipse(0, -6, 16), metal, {
        material: "steel",
        shadow: 5,
        details: ink.fill(ellipse(0, -6, 6), darker(metal, 0.6)),
      })
    );
  },
} satisfies Record<string, Drawing>;
/**
 * Ankle at 0 0, toes towards positive x. The flat soles share y 24, so figures with different feet
 * stand on the same ground.
 */
export const FEET = {
  stone(ink, look) {
    return ink.shape("-26 -12!, 20 -14!, 44 2!, 52 24!, -28 24!, -32 4!", look.skin, {
      material: "steel",
      shadow: 8,
      details: ink.line("18 -12!, 14 8!, 24 26!", INK, 2.4),
    });
  },
  plate(ink, look) {
    const { metal } = look;
    return ink.shape("-20 -8!, 14 -10, 32 2, 48 14, 50 24!, -22 24!, -24 8", metal, {
      material: "metal",
      shadow: 7,
      details:
        ink.line("12 -12, 8 6, 14 26", INK, 2.2) +
        ink.line("27 -4, 22 10, 28 26", INK, 2.2) +
        ink.fill("-26 18!, 54 18!, 54 26!, -26 26!", darker(metal, 0.55), 0.8),
    });
  },
  // The dark sole reaches from y 17 to 26, past the outline at 24, so that no leather shows
  // beneath it.
  boot(ink, look) {
    const { leather } = look;
    return ink.shape("-18 -8!, 14 -10, 28 2, 44 10, 46 24!, -20 24!, -22 8", leather, {
      material: "leather",
      shadow: 7,
      details:
        ink.fill("-26 17!, 54 17!, 54 26!, -26 26!", darker(leather, 0.6)) +
        ink.line("12 -8, 20 2, 30 8", lighter(leather, 0.3), 1.4, 0.7),
    });
  },
  // Each claw is placed by its x: 39 gives a root at 34 and a tip at 52, beyond the foot, which
  // ends at 40. Only the tip carries the `true` flag. The claws are joined after the foot so that
  // they lie on top of it.
  claw(ink, look) {
    const { skin } = look;
    return (
      ink.shape("-16 -8, 12 -10, 26 4, 40 12, 40 24!, -18 24!, -20 8", skin, {
        material: "skin",
        shadow: 7,
        details: ink.line("M22 6 L24 24 M8 6 L10 24", darker(skin, 0.45), 2),
      }) +
      [10, 25, 39]
        .map((x) =>
          ink.shape(
            [
              [x - 5, 14],
              [x + 4, 12],
              [x + 13, 25, true],
              [x - 4, 25],
            ],
            "#efe3c6",
            { material: "steel", shadow: 2, lineWidth: 2.4 },
          ),
        )
        .join("")
    );
  },
  mech(ink, look) {
    const { main, metal } = look;
    return ink.shape("-30 -10!, 24 -12, 50 4, 60 24!, -34 24!", main, {
      material: "metal",
      shadow: 8,
      details:
        ink.fill("-40 15!, 70 15!, 70 26!, -40 26!", darker(metal, 0.5)) +
        ink.line("M24 -14 L20 26 M42 0 L40 26", INK, 2.4),
    });
  },
} satisfies Record<string, Drawing>;

// Arms, hands and shoulder armour. Pivot: the upper joint, the limb hangs down.

import { darker, type Hex, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import type { Material } from "../../art/material";
import { ellipse } from "../../art/path";
import { type Drawing, EMPTY, rivet } from "./drawing";

/**
 * Holds four tables of drawings for upper arms, forearms, hands and shoulders, from which
 * partsOf() picks one each by the key in a figure's record. A drawing takes its colours from the
 * look, so one shape serves all skins, and returns markup in which later pieces cover earlier
 * ones. The same picture is used for the near and the far arm, the far one tinted. The build's
 * factors scale it about the origin, so moving a shape off the origin shifts it from its joint.
 */
export const UPPER_ARMS = {
  // The darker strip on the left runs past the outline, so that the shade reaches the edge.
  stone(ink, look) {
    return ink.shape("-22 -12!, 20 -14!, 26 14!, 16 48!, -16 48!, -26 12!", look.skin, {
      material: "steel",
      shadow: 9,
      details: ink.fill("-28 -12!, -8 -12!, -10 50!, -28 50!", darker(look.skin, 0.35), 0.5),
    });
  },
  // Takes the colour worn under the armour; three rows of rings, 12 apart, are drawn in a darker
  // tone of it.
  mail(ink, look) {
    const { under } = look;
    return ink.shape("-17 -10, 17 -10, 17 24, 12 48, -12 48, -17 24", under, {
      shadow: 8,
      details: ink.line(
        "M-18 8 Q0 14 18 8 M-18 20 Q0 26 18 20 M-18 32 Q0 38 18 32",
        darker(under, 0.5),
        1.8,
        0.8,
      ),
    });
  },
  // Plain skin without details; the outline starts at -16, above the pivot, to reach over the
  // joint.
  skin(ink, look) {
    const { skin } = look;
    return ink.shape("-17 -8, 0 -16, 17 -8, 19 14, 12 48, -11 48, -18 16", skin, {
      material: "skin",
      shadow: 8,
    });
  },
  // The sleeve follows the main colour, its creases a darker tone of the same.
  cloth(ink, look) {
    const { main } = look;
    return ink.shape("-20 -8, 0 -16, 20 -8, 20 22, 16 50, -15 50, -20 22", main, {
      material: "leather",
      shadow: 8,
      details: ink.line("M-20 34 Q-6 40 4 34 M20 26 Q10 32 0 28", darker(main, 0.5), 2),
    });
  },
  // A narrow strut in darkened metal; the ink bars reach from -20 to 20, wider than its 26 units,
  // so they cross it fully.
  mech(ink, look) {
    const { metal } = look;
    return ink.shape("-13 -10, 13 -10, 13 48, -13 48", darker(metal, 0.4), {
      material: "steel",
      shadow: 6,
      details: ink.line("M-20 10 H20 M-20 22 H20 M-20 34 H20", INK, 3),
    });
  },
} satisfies Record<string, Drawing>;
/**
 * Scaled by the same limb and arm factors as the upper arms. partsOf() adds a forearm after its
 * upper arm and before its hand, so it covers the one and is covered by the other.
 */
export const FOREARMS = {
  // The crack is drawn twice along the same points, ink 5 wide and then glow 2.4 wide, which
  // leaves a dark rim of 1.3 on either side. Change both paths together.
  stone(ink, look) {
    const { skin, glow } = look;
    return ink.shape("-20 -10!, 18 -12!, 34 16!, 30 48!, -28 50!, -34 14!", skin, {
      material: "steel",
      shadow: 10,
      details:
        ink.line("-34 20!, -6 14!, 6 32!, 32 24!", INK, 5) +
        ink.line("-34 20!, -6 14!, 6 32!, 32 24!", glow, 2.4),
    });
  },
  /** Bandaged from wrist to elbow. */
  wrapped(ink, look) {
    // The bandage comes after the skin and is slightly wider and longer, so bare skin shows just
    // near the elbow.
    const { skin, second } = look;
    return (
      ink.shape("-13 -8, 13 -8, 18 12, 12 46, -12 46, -18 12", skin, {
        material: "skin",
        shadow: 7,
      }) +
      ink.shape("-18 6!, 18 4!, 19 20, 14 48!, -14 48!, -19 20", second, {
        shadow: 6,
        details: ink.line(
          "M-20 18 L20 10 M-20 28 L20 20 M-18 38 L18 30 M-16 48 L16 40",
          darker(second, 0.45),
          2.2,
        ),
      })
    );
  },
  // The gold elbow piece is painted last, over the upper end of the plate.
  plate(ink, look) {
    const { metal, trim } = look;
    return (
      ink.shape("-13 -8, 13 -8, 20 12, 23 42!, -22 42!, -20 12", metal, {
        material: "metal",
        shadow: 8,
        details:
          ink.line("4 -8, 8 16, 6 44", lighter(metal, 0.8), 2, 0.9) +
          rivet(ink, -10, 10) +
          rivet(ink, -12, 22),
        bands: [{ along: "-23 36, 0 41, 24 36", colour: trim, width: 5 }],
      }) +
      ink.shape("-16 -2, -4 -16, 12 -14, 17 0, 4 12!, -10 9", trim, {
        material: "gold",
        shadow: 4,
        lineWidth: 2.8,
      })
    );
  },
  // The sleeve hangs to one side, down to 84, well past the wrist; the hand is a later part and so
  // stays visible before it.
  bell(ink, look) {
    const { main, trim } = look;
    return ink.shape("-11 -8, 11 -8, 16 16, 22 40!, 6 48, -18 66, -46 84!, -36 50, -18 16", main, {
      shadow: 8,
      trim: [trim, 3],
      details: ink.line("-4 4, -10 34, -32 72", darker(main, 0.45), 2.2),
    });
  },
  // Bare skin with a leather cuff over the lower half, from about 20 to 48.
  skin(ink, look) {
    const { skin, leather } = look;
    return (
      ink.shape("-12 -8, 12 -8, 16 12, 11 46, -11 46, -16 12", skin, {
        material: "skin",
        shadow: 7,
      }) +
      ink.shape("-15 20!, 0 25, 16 20!, 13 44!, 0 48, -13 44!", leather, {
        material: "leather",
        shadow: 4,
        details: rivet(ink, -6, 34) + rivet(ink, 6, 34),
      })
    );
  },
  // The sleeve ends at 30 and the cuff begins at 24, so the overlap leaves no gap between them.
  cloth(ink, look) {
    const { main, trim, leather } = look;
    return (
      ink.shape("-14 -8, 14 -8, 20 14, 18 30, -18 30, -19 14", main, {
        material: "leather",
        shadow: 8,
      }) +
      ink.shape("-21 24!, 0 28, 22 24!, 20 46!, 0 50, -20 46!", leather, {
        material: "leather",
        shadow: 5,
        trim: [trim, 2.6],
      })
    );
  },
  // The round elbow joint is drawn over the housing, with a dark disc of radius 7 inside one of
  // 17. The rivets are given their own size and the metal colour.
  mech(ink, look) {
    const { main, metal } = look;
    return (
      ink.shape("-18 -8!, 18 -8!, 34 14, 36 52!, -36 52!, -34 14", main, {
        material: "metal",
        shadow: 11,
        details:
          ink.line("-36 36, 0 42, 36 36", INK, 2.4) +
          ink.line("10 -8, 18 16, 16 54", lighter(main, 0.7), 2.4, 0.9) +
          rivet(ink, -20, 18, 2.8, metal) +
          rivet(ink, -20, 30, 2.8, metal),
      }) +
      ink.shape(ellipse(0, -6, 17), metal, {
        material: "steel",
        shadow: 5,
        details: ink.fill(ellipse(0, -6, 7), darker(metal, 0.6)),
      })
    );
  },
} satisfies Record<string, Drawing>;
/**
 * Every hand but `open` starts from fist(), so a change there reaches all the others. partsOf()
 * scales hands by the build's hand factor in both directions.
 */
export const HANDS = {
  // Enlarging the fist moves its right edge from 23 to about 33, to suit the thick stone forearm.
  stone(ink, look) {
    return ink.scaled(1.45, 1.4, () => fist(ink, look.skin, "steel"));
  },
  /** Metal gauntlet made for hitting. */
  brawler(ink, look) {
    // Just the fist is enlarged; cuff and studs keep plain units. The fist's edge lies at 23 *
    // 1.4, about 32, so studs running from 24 to 44 are rooted inside it and stick out by about
    // 12.
    const { metal, trim, glow } = look;
    return (
      ink.scaled(1.4, 1.35, () => fist(ink, metal, "metal")) +
      ink.shape("-28 -18!, 24 -22!, 28 -4!, -30 0!", trim, { material: "gold", shadow: 4 }) +
      [0, 12, 24]
        .map((y) =>
          ink.shape(`24 ${y - 4}!, 44 ${y + 1}!, 25 ${y + 7}!`, glow, {
            material: "gem",
            shadow: 1,
            lineWidth: 2.4,
          }),
        )
        .join("")
    );
  },
  /** Fingers spread, for spells. */
  open(ink, look) {
    // Palm and fingers are one outline, independent of fist().
    const { skin } = look;
    return ink.shape(
      "-12 -8!, 12 -8!, 17 8, 34 4, 36 11, 22 17, 30 32, 24 37, 13 26, 10 44, 2 44, 1 28, -10 38, -15 33, -9 20, -15 8",
      skin,
      {
        material: "skin",
        shadow: 5,
        details: ink.line("13 14, 5 18, 2 26", darker(skin, 0.5), 2),
      },
    );
  },
  // The metal covers the back of the hand down to about 9; the fingers below stay leather.
  gaunt(ink, look) {
    const { leather, metal } = look;
    return (
      fist(ink, leather, "leather") +
      ink.shape("-19 -10, 6 -14, 17 -8, 12 6!, -8 9, -20 3", metal, {
        material: "steel",
        shadow: 4,
        lineWidth: 2.8,
      })
    );
  },
  // The plain fist in leather, without additions.
  glove(ink, look) {
    return fist(ink, look.leather, "leather");
  },
  // The plain fist in the colour of the skin, which changes with the look.
  skin(ink, look) {
    return fist(ink, look.skin, "skin");
  },
  // Three nails, 10 apart like the finger lines of the fist. For y = 10 the points are 20 6, 25 9,
  // 18 19 and 14 13. Their colour is fixed, so skins do not change it.
  claw(ink, look) {
    return (
      fist(ink, look.skin, "skin") +
      [0, 10, 20]
        .map((y) =>
          ink.shape(
            [
              [20, y - 4],
              [25, y - 1],
              [18, y + 9, true],
              [14, y + 3],
            ],
            "#efe3c6",
            { material: "steel", shadow: 2, lineWidth: 2 },
          ),
        )
        .join("")
    );
  },
  // Wider than the stone hand, to match the broad cuff of the mech forearm.
  mech(ink, look) {
    return ink.scaled(1.55, 1.45, () => fist(ink, look.metal, "steel"));
  },
} satisfies Record<string, Drawing>;

/** A closed hand, seen from its back. */
function fist(ink: Ink, colour: Hex, material: Material): string {
  // Colour and material come from the caller. The lighter patch over the fingers must come before
  // the lines between them, or it would veil them.
  return ink.shape("-18 -6, 0 -11, 17 -6, 23 8, 17 25, -4 29, -19 19, -22 4", colour, {
    material,
    shadow: 7,
    details:
      ink.fill("4 -12, 26 -8, 26 30, 2 30, 7 10", lighter(colour, 0.25), 0.5) +
      ink.line("M5 -3 Q15 -5 22 -1 M5 7 Q16 5 24 8 M3 17 Q13 15 21 17", darker(colour, 0.66), 2.2),
  });
}
/**
 * Scaled by the pauldron factor. The near piece is added after arm and hand and so covers the top
 * of the arm; the far one is added if bothShoulders is set. `none` is a drawing too, so its part
 * still exists, unlike a thigh of "none", which adds no part.
 */
export const SHOULDERS = {
  // Coloured by `second`, not by the skin; the tufts stand out above and below the joint.
  fur(ink, look) {
    const { second } = look;
    return ink.shape(
      "-40 20!, -48 0, -38 -6!, -42 -28, -24 -28!, -16 -46, 0 -36!, 16 -46, 24 -28!, 42 -24, 36 -6!, 46 6, 36 22!, 22 12, 10 24!, -4 14, -18 26!, -28 14",
      second,
      {
        material: "hair",
        shadow: 9,
        details:
          ink.line("-24 -20, -20 -4, -26 10", darker(second, 0.35), 2) +
          ink.line("4 -26, 4 -8, 0 10", darker(second, 0.35), 2),
      },
    );
  },
  // The light upper face and the ink edge share the points -26 -22 and 0 -26, so move them
  // together. The strip in the second colour lies on top.
  stone(ink, look) {
    const { skin, second } = look;
    return (
      ink.shape("-44 26!, -54 -8!, -34 -42!, 10 -50!, 44 -28!, 50 14!, 26 30!, -14 34!", skin, {
        material: "steel",
        shadow: 12,
        details:
          ink.fill("-34 -42!, 10 -50!, 0 -26!, -26 -22!", lighter(skin, 0.25), 0.6) +
          ink.line("-26 -22!, 0 -26!, 18 0!, 12 30!", INK, 2.6),
      }) + ink.shape("-46 -18, -34 -46, -6 -54, -2 -42, -22 -34, -30 -16", second, { shadow: 4 })
    );
  },
  /** Gold-fringed shoulder board of an officer. */
  epaulette(ink, look) {
    const { main, trim } = look;
    return (
      ink.shape("-30 16, -34 -6, -16 -26, 12 -26, 30 -8, 28 16, 0 8", main, {
        material: "leather",
        shadow: 7,
      }) +
      [-24, -14, -4, 6, 16]
        .map(
          (x) => ink.line(`M${x} -6 V14`, darker(trim, 0.5), 8) + ink.line(`M${x} -6 V13`, trim, 5),
        )
        .join("") +
      ink.shape("-34 -8!, -20 -26, 12 -28, 32 -10!, 0 -2", trim, { material: "gold", shadow: 4 })
    );
  },
  /** Crystals grown out of the flesh. */
  crystal(ink, look) {
    // Shards and light both take the glow colour, so they change together with the skin.
    const { glow, main } = look;
    // Each shard's foot lies near the joint, between 2 and 10, where the flesh will cover it; the
    // middle one is the tallest.
    const shards = [
      "-30 8!, -46 -30!, -26 -40!, -12 4!",
      "-10 2!, -14 -60!, 6 -66!, 12 2!",
      "10 6!, 24 -42!, 42 -34!, 32 10!",
    ];
    // Order matters: light behind, then the shards, then flesh over their roots, so that they seem
    // to grow out of it.
    return (
      ink.glow(0, -20, 50, glow, 0.5) +
      shards.map((shard) => ink.shape(shard, glow, { material: "gem", shadow: 5 })).join("") +
      ink.shape("-36 18, -34 0, 0 -8, 36 2, 36 20, 0 12", main, { shadow: 6 })
    );
  },
  // The lower plate is drawn first and reaches down to 34; the dome covers its upper part and ends
  // around 16, with the trim band along that edge.
  dome(ink, look) {
    const { metal, trim } = look;
    return (
      ink.shape("-40 30, -38 8, 0 -6, 34 8, 36 28, 18 24!, 0 34, -22 28!", metal, {
        material: "metal",
        shadow: 6,
        trim: [trim, 3.5],
      }) +
      ink.shape("-42 16, -46 -10, -26 -38, 8 -44, 36 -24, 42 4, 36 16, 0 2", metal, {
        material: "metal",
        shadow: 10,
        details:
          ink.line("-44 -4, -20 -20, 14 -18, 40 -2", INK, 2, 0.7) +
          rivet(ink, -26, -10, 2.4) +
          rivet(ink, 4, -18, 2.4) +
          rivet(ink, 28, -8, 2.4),
        bands: [{ along: "-46 12, -24 2, 0 -2, 22 2, 40 12", colour: trim, width: 6 }],
      })
    );
  },
  // Soft cloth in the main colour; the two folds run down to the band at the hem.
  puff(ink, look) {
    const { main, trim } = look;
    return ink.shape("-22 16, -26 -6, -10 -24, 12 -22, 24 -4, 20 16, 0 12", main, {
      shadow: 8,
      details:
        ink.line("-10 -18, -12 0, -10 14", darker(main, 0.45), 2) +
        ink.line("6 -20, 6 0, 6 14", darker(main, 0.45), 2),
      bands: [{ along: "-24 13, 0 8, 22 13", colour: trim, width: 4 }],
    });
  },
  // The seam and the rivets follow the upper curve; these rivets keep the default size and colour.
  leather(ink, look) {
    const { leather, trim } = look;
    return ink.shape(
      "-34 22!, -38 -6, -18 -32, 12 -34, 34 -14, 36 18!, 18 12, 0 20!, -18 14",
      leather,
      {
        material: "leather",
        shadow: 9,
        trim: [trim, 3.4],
        details:
          ink.line("-36 0, 0 -12, 34 -2", darker(leather, 0.5), 2.2) +
          rivet(ink, -18, -16) +
          rivet(ink, 8, -22),
      },
    );
  },
  // Each row holds the root and then the tip of a spike: -20, -26, -44, -62 gives the corners -31
  // -22, -44 -62 and -9 -20. The plate is painted afterwards and hides the roots. The spikes'
  // colour is fixed, whatever the look.
  spike(ink, look) {
    const { metal, trim } = look;
    return (
      [
        [-20, -26, -44, -62],
        [6, -32, 4, -76],
        [26, -18, 48, -50],
      ]
        .map(([a, b, x, y]) =>
          ink.shape(
            [
              [a - 11, b + 4, true],
              [x, y, true],
              [a + 11, b + 6, true],
            ],
            "#efe3c6",
            { material: "steel", shadow: 4 },
          ),
        )
        .join("") +
      ink.shape("-36 18!, -40 -6, -20 -32, 12 -34, 36 -14, 38 16!, 0 6", metal, {
        material: "metal",
        shadow: 9,
        trim: [trim, 3],
      })
    );
  },
  // A dark band is laid first, then eight slanted stripes, then the ink line along its upper edge.
  // The stripes are 9 wide and 17 apart, leaving 8 dark between them; they run from -64 to 73,
  // past both sides of the outline, so none is missing at the edge.
  mech(ink, look) {
    const { main, metal, trim } = look;
    return ink.shape("-52 30!, -58 -12, -34 -46, 14 -52, 48 -30, 54 22!, 26 34!, -26 38!", main, {
      material: "metal",
      shadow: 13,
      details:
        ink.fill("-60 40!, -60 10!, 60 2!, 60 40!", INK) +
        Array.from({ length: 8 }, (_, i) =>
          ink.fill(
            [
              [-64 + i * 17, 44, true],
              [-55 + i * 17, 44, true],
              [-46 + i * 17, 0, true],
              [-55 + i * 17, 0, true],
            ],
            trim,
          ),
        ).join("") +
        ink.line("-60 9, 0 5, 60 1", INK, 3) +
        rivet(ink, -36, -14, 3.2, metal) +
        rivet(ink, 30, -20, 3.2, metal),
    });
  },
  // The ribs fan out from one point at the top: for x = 32 the line passes 20.4 halfway and ends
  // at 32. Each of the two spots is a pale disc with an ink disc of half its radius on top.
  shell(ink, look) {
    const { main } = look;
    return ink.shape(
      "-36 22!, -44 -8, -26 -36, 6 -44, 34 -24, 42 8, 34 22!, 20 12, 6 22!, -8 14, -20 24!",
      main,
      {
        material: "steel",
        shadow: 10,
        details:
          [-30, -14, 2, 18, 32]
            .map((x) =>
              ink.line(
                [
                  [-4, -46],
                  [x * 0.7 - 2, -14],
                  [x, 26],
                ],
                darker(main, 0.45),
                2.4,
              ),
            )
            .join("") +
          ink.fill(ellipse(-22, -14, 6), lighter(main, 0.6)) +
          ink.fill(ellipse(-22, -14, 3), INK) +
          ink.fill(ellipse(-8, -26, 4), lighter(main, 0.6)) +
          ink.fill(ellipse(-8, -26, 2), INK),
      },
    );
  },
  none: EMPTY,
} satisfies Record<string, Drawing>;

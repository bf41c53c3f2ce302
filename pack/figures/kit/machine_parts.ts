// Parts of walking, flying and standing machines. Pivot: where each joins the one below.

import { darker, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse } from "../../art/path";
import { type Drawing, rivet } from "./drawing";
import type { Look } from "./look";

/**
 * Builds a lamp from the outside in: housing, halo, lens, highlight. The halo follows the housing,
 * so light falls on the metal, and comes before the lens, which stays crisp. Radius 15 at 30 -14
 * gives a housing of 20, a halo of 33 and a highlight of 7.5 at 33 -17. Only the housing margin is
 * fixed, so small lamps look thicker-rimmed.
 */
function lamp(ink: Ink, { glow, metal }: Look, x: number, y: number, radius: number): string {
  return (
    ink.shape(ellipse(x, y, radius + 5), darker(metal, 0.45), { material: "steel", shadow: 3 }) +
    ink.glow(x, y, radius * 2.2, glow, 0.85) +
    ink.fill(ellipse(x, y, radius), lighter(glow, 0.2)) +
    ink.fill(ellipse(x + radius * 0.2, y - radius * 0.2, radius * 0.5), "#ffffff", 0.9)
  );
}

/** Round hull of the robot spider. */
export const SPIDER_HULL: Drawing = (ink, look) => {
  // The belly in `second` begins 8 to 12 units below the ink seam and follows its curve, so the
  // two paths belong together.
  const { main, metal, trim, second } = look;
  // The neck goes first: it ends at y -50 and the hull rises to -58, which hides the joint. The
  // lamps are added after the hull and not among its details, so they lie over its shading, rivets
  // and trim.
  return (
    ink.shape("-30 -50!, 34 -50!, 26 -74!, -20 -74!", darker(metal, 0.3), {
      material: "steel",
      shadow: 4,
    }) +
    ink.shape(
      "-74 4, -66 -36, -30 -58, 20 -58, 58 -40, 78 -6, 62 28, 20 44, -30 42, -62 28",
      main,
      {
        material: "metal",
        shadow: 14,
        details:
          ink.fill("-80 10, -40 -60, -26 -20, -30 50, -80 40", darker(main, 0.4), 0.4) +
          ink.line("-70 10, 0 24, 72 6", INK, 2.8) +
          ink.fill("-64 20, 0 32, 66 18, 40 50, -40 50", second, 0.7) +
          rivet(ink, -46, -20, 3, metal) +
          rivet(ink, -34, -38, 3, metal),
        trim: [trim, 2.2],
      },
    ) +
    lamp(ink, look, 30, -14, 15) +
    lamp(ink, look, 60, -18, 7) +
    lamp(ink, look, 8, -38, 6)
  );
};

/** Upper and lower half of a machine's leg, 74 and 86 long. */
export const STRUT: readonly [Drawing, Drawing] = [
  (ink, { main, metal }) =>
    ink.shape("-14 -12, 14 -12, 18 20, 10 78, -10 78, -18 18", main, {
      material: "metal",
      shadow: 7,
      details: ink.line("-20 40, 0 46, 20 40", INK, 2.4),
    }) +
    ink.shape(ellipse(0, 0, 12), metal, {
      material: "steel",
      shadow: 4,
      details: ink.fill(ellipse(0, 0, 5), darker(metal, 0.6)),
    }),
  (ink, { metal, trim }) =>
    ink.shape("-12 -8, 12 -8, 13 26, 6 62, 2 90!, -5 62, -13 24", metal, {
      material: "metal",
      shadow: 5,
      bands: [{ along: "-16 18, 0 22, 16 18", colour: trim, width: 5 }],
    }) + ink.shape(ellipse(0, 0, 10), darker(metal, 0.3), { material: "steel", shadow: 3 }),
];

/** Three feet and a column; the gun turns on top at y -96. */
export const TRIPOD: Drawing = (ink, { main, metal, trim }) => {
  // The two calls are mirror images in x. Each leg starts on its own side and runs a little past
  // the middle, from x -10 to 6 on the left one, so they cross below the column.
  const leg = (points: string) => ink.shape(points, metal, { material: "steel", shadow: 6 });
  // The column is drawn over the legs and hides their upper ends at y -56 and the place where they
  // cross. Its top at -104 lies 8 above the gun's pivot, so the two overlap when the gun turns.
  return (
    leg("-10 -56!, -66 -6!, -84 0!, -40 0!, 6 -40!") +
    leg("10 -56!, 66 -6!, 84 0!, 40 0!, -6 -40!") +
    ink.shape("-26 -104!, 26 -104!, 34 -44!, 18 -8!, -18 -8!, -34 -44!", main, {
      material: "metal",
      shadow: 9,
      bands: [{ along: "M-40 -57 Q0 -53 40 -57", colour: trim, width: 8 }],
      details: rivet(ink, -14, -80, 3, metal) + rivet(ink, 14, -80, 3, metal),
    })
  );
};

/** Gun head with two barrels and a lens. */
export const GUN_HEAD: Drawing = (ink, look) => {
  const { main, metal, trim } = look;
  // `y` is the axis of the barrel, which is 16 thick: -46 covers -54 to -38. The band is cut
  // longer, 14 to each side, so it crosses the full thickness. The ink ellipse at x 138 closes the
  // end as a muzzle.
  const barrel = (y: number) =>
    ink.shape(`40 ${y - 8}!, 138 ${y - 8}!, 138 ${y + 8}!, 40 ${y + 8}!`, metal, {
      material: "metal",
      shadow: 4,
      bands: [{ along: `M100 ${y - 14} V${y + 14}`, colour: darker(metal, 0.4), width: 8 }],
    }) + ink.fill(ellipse(138, y, 3, 6), INK);
  // Barrels start at x 40, inside the head, and come first so that the head hides their rear ends.
  // The striped strip is ink from y -18 to 4 with slanted bars on top. A bar is 10 wide and the
  // step is 22, which leaves 12 of ink between bars. They run from y 6 to -20, beyond the strip at
  // both edges, so no ink line remains above or below them.
  return (
    barrel(-46) +
    barrel(-18) +
    ink.shape("-62 0!, -70 -40, -44 -74, 10 -80, 52 -66!, 62 -30, 48 4!", main, {
      material: "metal",
      shadow: 12,
      details:
        ink.fill("-76 0, -70 -70, -34 -70, -26 -30, -34 6", darker(main, 0.4), 0.45) +
        ink.fill("-66 -18!, 54 -18!, 50 4!, -62 4!", INK) +
        [0, 1, 2, 3, 4, 5]
          .map((i) =>
            ink.fill(
              `${-64 + i * 22} 6!, ${-54 + i * 22} 6!, ${-44 + i * 22} -20!, ${-54 + i * 22} -20!`,
              trim,
            ),
          )
          .join(""),
    }) +
    lamp(ink, look, 22, -46, 13)
  );
};

/** Flying saucer with a dome and a gun below. */
export const SAUCER: Drawing = (ink, look) => {
  // `glow` colours the halo below, the dome and the row of lights, so a new glow changes all three
  // at once.
  const { main, metal, trim, glow } = look;
  // Order matters here: the disc comes after gun, turret and dome because it has to cover the
  // turret's upper half and the dome's base at y -22. What shows of the turret is the part below
  // the disc, from about y 36 to 65. The lights come last, flattened to 6 by 4.5 to suit the slant
  // of the rim.
  return (
    ink.glow(0, 44, 56, glow, 0.6) +
    ink.shape("14 44!, 74 45!, 74 41!, 86 41!, 86 61!, 74 61!, 74 57!, 14 60!", metal, {
      material: "steel",
      shadow: 5,
    }) +
    ink.shape(ellipse(16, 40, 27, 25), darker(metal, 0.2), {
      material: "steel",
      shadow: 7,
      details: ink.line("-14 50, 16 56, 46 50", trim, 3.4),
    }) +
    ink.shape("-44 -22, -34 -62, 0 -78, 36 -62, 46 -22", glow, {
      material: "gem",
      shadow: 8,
      details:
        ink.fill("-10 -30, -6 -50, 8 -56, 20 -48, 22 -28", INK, 0.55) +
        ink.fill("16 -66, 32 -48, 34 -30, 24 -44", "#ffffff", 0.8),
    }) +
    ink.shape("-118 2, -84 -20, 0 -32, 84 -20, 118 2, 80 24, 0 36, -80 24", main, {
      material: "metal",
      shadow: 12,
      trim: [trim, 2.6],
      details: ink.line("-116 4, 0 14, 116 4", INK, 2.6),
    }) +
    [-72, -28, 18, 64]
      .map(
        (x) =>
          ink.glow(x, 14, 14, glow, 0.8) + ink.fill(ellipse(x, 14, 6, 4.5), lighter(glow, 0.4)),
      )
      .join("")
  );
};

/** Column that lifts a turret out of its hatch; 150 high. */
export const COLUMN: Drawing = (ink, { metal, main, trim, glow }) =>
  ink.shape("-30 -150!, 30 -150!, 34 0!, -34 0!", metal, {
    material: "metal",
    shadow: 9,
    details:
      [-120, -90, -60, -30].map((y) => ink.line(`M-40 ${y} H40`, INK, 3)).join("") +
      ink.line("M0 -150 V0", glow, 5) +
      ink.line("M0 -150 V0", lighter(glow, 0.8), 1.8),
  }) +
  ink.shape("-46 -162!, 46 -162!, 40 -140!, -40 -140!", main, {
    material: "metal",
    shadow: 5,
    trim: [trim, 2],
  });

/** Glass cylinder full of energy. Pivot: its foot. */
export const ENERGY_CELL: Drawing = (ink, look) => {
  const { metal, main, trim, glow } = look;
  // The glass runs from y -194 to -22, and its ends vanish under the cap, which reaches down to
  // -176, and the foot, which starts at -40. The two side bars are drawn last, from -190 to -30,
  // so they overlap cap and foot by 14 and 10 and seem to clamp them together. They also cover the
  // glass's side edges near x 48. The halo sits at y -110, about the middle of the glass.
  return (
    ink.glow(0, -110, 120, glow, 0.6) +
    ink.shape("-46 -186, 0 -194, 46 -186, 48 -30, 0 -22, -48 -30", glow, {
      material: "gem",
      shadow: 12,
      details:
        ink.fill(
          "-20 -40, -26 -90, -6 -120, -18 -170, 10 -176, 4 -130, 24 -96, 14 -40",
          lighter(glow, 0.75),
          0.9,
        ) + ink.line("0 -176!, -12 -146!, 10 -120!, -10 -88!, 12 -60!, 0 -34!", "#ffffff", 3.4),
    }) +
    ink.shape("-58 -206!, 58 -206!, 52 -176!, -52 -176!", main, {
      material: "metal",
      shadow: 7,
      trim: [trim, 2.4],
    }) +
    ink.shape("-20 -232!, 20 -232!, 26 -204!, -26 -204!", metal, { material: "metal", shadow: 4 }) +
    ink.shape("-60 -40!, 60 -40!, 72 2!, -72 2!", main, {
      material: "metal",
      shadow: 8,
      trim: [trim, 2.4],
      details: ink.line("M-70 -18 H70", INK, 2.6),
    }) +
    ink.shape("-58 -190!, -46 -190!, -48 -30!, -60 -30!", metal, { material: "metal", shadow: 3 }) +
    ink.shape("46 -190!, 58 -190!, 60 -30!, 48 -30!", metal, { material: "metal", shadow: 3 })
  );
};

// Torsos. Pivot: centre of the hips; the neck stands near 4, -98.

import { darker, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse } from "../../art/path";
import { CLOTHED_TORSOS } from "./clothed_torsos";
import { type Drawing, rivet } from "./drawing";
import type { Look } from "./look";

/**
 * Maps names to torso drawings that share one pivot and therefore can replace one another on a
 * figure. The clothed torsos are spread in first, so a key of the same name below would win. Every
 * drawing written here paints the body first and then lays straps, collars, gems or lamps on top
 * by joining strings in that order. The front's middle lies right of x 0, mostly near 14, so
 * emblems, lacing and lamps are placed there. `plate` and `coat` finish with the shared `belt`;
 * the others close the waist in their own way.
 */
export const TORSOS = {
  ...CLOTHED_TORSOS,
  // Keeps `look` whole beside the two colours it unpacks, because `belt` at the end needs further
  // colours from it.
  plate(ink, look) {
    const { metal, trim } = look;
    // The order matters: the collar covers the top edge of the breastplate, and the belt, reaching
    // to about y 18, covers its hem at y 8. The emblem is outlined in `details` with its first
    // point repeated to close the line, then filled in `over`; its darker left half reuses four of
    // the same points. The ridge is a dark line with a light one about 3 to its right, so shift
    // them as a pair.
    return (
      ink.shape(
        "-20 -104, -52 -94, -58 -68, -48 -38, -33 -12, -34 8!, 32 8!, 33 -14, 54 -44, 60 -70, 50 -94, 22 -104",
        metal,
        {
          material: "metal",
          shadow: 12,
          turn: -6,
          details:
            ink.fill("18 -108!, 30 -60, 16 -14!, -70 14!, -70 -108!", darker(metal, 0.38), 0.42) +
            ink.fill(
              "-26 -14, -44 -34, -20 -24, 14 -20, 22 -24, 44 -36, 32 -12, 34 12, -36 12",
              darker(metal, 0.5),
              0.55,
            ) +
            ink.line("-48 -38, -20 -25, 17 -20!, 34 -26, 52 -42", INK, 2.6, 0.9) +
            ink.line("-42 -22, -10 -8, 16 -6, 42 -22", INK, 2, 0.7) +
            ink.line("19 -100, 30 -62, 18 -22", INK, 2, 0.55) +
            ink.line("22 -98, 33 -62, 21 -24", lighter(metal, 0.8), 2.2, 0.95) +
            ink.line("2 -78!, 12 -66!, 24 -76!, 20 -50!, 13 -40!, 4 -50!, 2 -78!", INK, 5),
          over:
            ink.fill("2 -78!, 12 -66!, 24 -76!, 20 -50!, 13 -40!, 4 -50!", trim) +
            ink.fill("2 -78!, 12 -66!, 13 -40!, 4 -50!", darker(trim, 0.2)),
          bands: [
            { along: "-56 -66, -52 -88, -22 -98", colour: trim, width: 4 },
            { along: "24 -99, 48 -90, 58 -68", colour: trim, width: 4 },
          ],
        },
      ) +
      ink.shape("-34 -98, -30 -112, 0 -106, 34 -114, 40 -100, 24 -86, 4 -82, -18 -86", metal, {
        material: "steel",
        shadow: 6,
        trim: [trim, 4],
      }) +
      belt(ink, look)
    );
  },
  // Skin comes first and the bodice goes over it. The skin reaches down to about y -52 while the
  // neckline dips only to -58, and that overlap keeps a gap from opening at the chest.
  dress(ink, look) {
    const { main, trim, skin, second } = look;
    // The lacing is given as path commands rather than a point list, because it consists of
    // separate strokes. Its three crosses are 16, 13 and 11 wide, narrowing with the panel behind
    // them. The necklace follows the bodice, and its gem, spanning y -84 to -72, hangs over the
    // lower edge of the chain at -81. Both gems take `glow`, unlike the buckle stone in `belt`.
    return (
      ink.shape(
        "-11 -112, -13 -96, -36 -90, -42 -74, -30 -52, 30 -52, 45 -72, 36 -90, 18 -96, 17 -112",
        skin,
        {
          material: "skin",
          shadow: 6,
          details:
            ink.fill("-14 -112, 20 -112, 20 -90, 4 -82, -14 -92", darker(skin, 0.3), 0.6) +
            ink.line("16 -70, 19 -60, 17 -50", darker(skin, 0.4), 2),
        },
      ) +
      ink.shape(
        "-40 -76!, -26 -70, -6 -74, 17 -58!, 32 -76, 46 -74!, 48 -56, 30 -38, 22 -20, 30 4!, -30 4!, -23 -22, -32 -44",
        main,
        {
          shadow: 9,
          trim: [trim, 3],
          details:
            ink.fill("-44 -80!, -12 -78, 2 -40, 0 4, -40 8", darker(main, 0.35), 0.5) +
            ink.fill("8 -56!, 17 -52, 26 -56!, 24 -24, 28 8, 6 8, 12 -24", second, 0.95) +
            ink.line(
              "M9 -44 L25 -40 M25 -44 L9 -40 M11 -32 L24 -28 M24 -32 L11 -28 M12 -20 L23 -16 M23 -20 L12 -16",
              trim,
              1.8,
            ),
        },
      ) +
      ink.shape("-27 -8!, 0 -1, 28 -9!, 32 4!, 0 13, -31 5!", trim, {
        material: "gold",
        shadow: 4,
        lineWidth: 2.8,
      }) +
      ink.shape("14 -12!, 24 0!, 14 14!, 4 1!", look.glow, {
        material: "gem",
        shadow: 3,
        lineWidth: 2.6,
      }) +
      ink.shape("-16 -96!, 0 -88, 19 -97!, 19 -91!, 4 -81, -16 -89!", trim, {
        material: "gold",
        shadow: 2,
        lineWidth: 2,
      }) +
      ink.shape(ellipse(6, -78, 5, 6), look.glow, { material: "gem", shadow: 2, lineWidth: 2 })
    );
  },
  coat(ink, look) {
    const { main, trim, leather, second } = look;
    // The shirt strip is filled first, then shaded on its left, then edged with ink; the lapels
    // come after and cover the upper part of those edges. Only the free sides of the lapels get a
    // line. The belt is stretched by 1.45 because the hem spans -50 to 50 and the plain strap only
    // about -37 to 36.
    return (
      ink.shape(
        "-22 -106, -56 -94, -62 -60, -54 -20, -50 10!, 50 10!, 56 -22, 62 -62, 52 -94, 24 -106",
        main,
        {
          material: "leather",
          shadow: 12,
          details:
            ink.fill("-70 -110, -20 -108, -8 -60, -16 14, -70 14", darker(main, 0.36), 0.45) +
            ink.fill("0 -108!, 30 -108!, 40 -56, 36 14!, 4 14!, 6 -50", second) +
            ink.fill("0 -108!, 14 -108!, 18 14!, 4 14!, 6 -50", darker(second, 0.25), 0.7) +
            ink.line("0 -106, 7 -50, 4 12", INK, 3) +
            ink.line("30 -106, 40 -56, 36 12", INK, 3) +
            ink.line("-5 -104, 2 -50, -1 12", lighter(main, 0.35), 1.4, 0.8) +
            ink.fill("2 -110!, -26 -104!, -12 -62!, 6 -50!", lighter(main, 0.12)) +
            ink.line("-26 -104!, -12 -62!, 6 -50!", INK, 2.4) +
            ink.fill("30 -110!, 54 -100!, 50 -66!, 40 -56!", lighter(main, 0.12)) +
            ink.line("54 -100!, 50 -66!, 40 -56!", INK, 2.4),
        },
      ) +
      ink.shape("-60 -74!, -50 -86!, 54 -16!, 48 0!", leather, {
        material: "leather",
        shadow: 4,
        details: [0, 1, 2, 3, 4, 5]
          .map((i) => {
            // Steps six rounds along the strap, from -38 -66 at i 0 to 37 -14 at i 5. The rise of
            // 10.4 for 15 across matches the strap's slope of roughly 0.68, so a change to the
            // strap's corners needs new steps here.
            const x = -38 + i * 15,
              y = -66 + i * 10.4;
            // Three strokes make one round: ink 9 wide, then `trim` 5.4 wide on the same points,
            // leaving a rim of 1.8 on either side, then a shorter highlight. The direction, 10
            // across and 16 up, is nearly square to the strap.
            return (
              ink.line(
                [
                  [x - 4, y + 8, true],
                  [x + 6, y - 8, true],
                ],
                INK,
                9,
              ) +
              ink.line(
                [
                  [x - 4, y + 8, true],
                  [x + 6, y - 8, true],
                ],
                trim,
                5.4,
              ) +
              ink.line(
                [
                  [x - 3, y + 4, true],
                  [x + 4, y - 7, true],
                ],
                lighter(trim, 0.7),
                1.4,
                0.9,
              )
            );
          })
          .join(""),
      }) +
      belt(ink, look, 1.45)
    );
  },
  bare(ink, look) {
    const { skin, leather, trim } = look;
    // The rivets step 26 across and 22 down to follow the slanting strap, so they must move with
    // it. The gold disc comes last, since it sits on the strap at 3 -46. The muscle lines keep to
    // a middle near x 15, not 0.
    return (
      ink.shape(
        "-18 -102, -46 -94, -52 -70, -44 -40, -40 -10, -28 10!, 28 10!, 42 -14, 50 -44, 54 -72, 44 -94, 20 -102",
        skin,
        {
          material: "skin",
          shadow: 12,
          details:
            ink.fill("-60 -110, -10 -108, 0 -60, -14 14, -60 14", darker(skin, 0.3), 0.4) +
            ink.fill(
              "-30 -62, -6 -54, 13 -58, 36 -54, 50 -64, 44 -48, 16 -48, -10 -46",
              darker(skin, 0.34),
              0.6,
            ) +
            ink.line("13 -88, 16 -62, 15 -20", darker(skin, 0.45), 2.4) +
            ink.line("-34 -62, -10 -50, 14 -56, 34 -50, 50 -62", darker(skin, 0.5), 2.4) +
            ink.line("-10 -34, 6 -30, 15 -32, 30 -30", darker(skin, 0.45), 2) +
            ink.line("-10 -18, 6 -14, 15 -16, 30 -15", darker(skin, 0.45), 2),
        },
      ) +
      ink.shape("-54 -84!, -44 -96!, 44 -20!, 38 -6!", leather, {
        material: "leather",
        shadow: 4,
        details: rivet(ink, -32, -74) + rivet(ink, -6, -52) + rivet(ink, 20, -30),
      }) +
      ink.shape(ellipse(3, -46, 11), trim, {
        material: "gold",
        shadow: 4,
        details: ink.fill("-4 -50!, 10 -50!, 3 -38!", darker(trim, 0.55)),
      })
    );
  },
  mech(ink, look) {
    const { main, metal, glow, trim } = look;
    // The waist is painted first and reaches up to y -30, so the hull, whose lower edge lies at
    // -18, overlaps it by 12. The three slats in the side vent move 15 right and 3 down per step,
    // along the dark plate under them. All rings of the lamp share the centre 14 -62, and its four
    // ticks run from 13 to 22 away from it, just outside the bright disc of radius 11. Moving the
    // lamp means changing all of these numbers.
    return (
      ink.shape("-30 -30!, 34 -30!, 30 10!, -28 10!", darker(metal, 0.45), {
        material: "steel",
        shadow: 6,
        details: ink.line("M-32 -18 L36 -18 M-32 -8 L36 -8 M-32 2 L36 2", INK, 3),
      }) +
      ink.shape(
        "-40 -116!, -72 -104, -82 -70, -62 -30!, -30 -18!, 40 -18!, 70 -34!, 86 -72, 74 -106, 40 -116!",
        main,
        {
          material: "metal",
          shadow: 14,
          details:
            ink.fill("-90 -120, -20 -120, -6 -70, -16 -10, -90 -10", darker(main, 0.38), 0.45) +
            ink.line("-80 -84, -30 -76, -22 -20", INK, 2.4, 0.8) +
            ink.line("82 -86, 52 -78, 48 -20", INK, 2.4, 0.8) +
            ink.fill("-76 -50!, -30 -40!, -28 -26!, -66 -36!", INK) +
            [0, 1, 2]
              .map((i) =>
                ink.fill(
                  [
                    [-74 + i * 15, -50 + i * 3, true],
                    [-66 + i * 15, -48 + i * 3, true],
                    [-60 + i * 15, -33 + i * 3, true],
                    [-68 + i * 15, -36 + i * 3, true],
                  ],
                  trim,
                ),
              )
              .join("") +
            rivet(ink, -62, -94, 2.8, metal) +
            rivet(ink, 64, -96, 2.8, metal) +
            rivet(ink, -36, -104, 2.8, metal) +
            rivet(ink, 44, -104, 2.8, metal) +
            ink.line("-20 -112, 10 -104, 36 -112", INK, 2.4),
        },
      ) +
      ink.shape(ellipse(14, -62, 30), metal, { material: "steel", shadow: 7 }) +
      ink.shape(ellipse(14, -62, 21), "#0e2230", {
        material: "flat",
        shadow: 0,
        lineWidth: 2.6,
        over:
          ink.glow(14, -62, 30, glow, 0.95) +
          ink.fill(ellipse(14, -62, 11), lighter(glow, 0.45)) +
          ink.fill(ellipse(14, -62, 6), "#fff") +
          ink.line("M14 -84 V-75 M14 -49 V-40 M-8 -62 H1 M27 -62 H36", INK, 4),
      })
    );
  },
  shell(ink, look) {
    const { skin, main, trim, second } = look;
    // The belly panel belongs to the skin shape, and the armour laid over it has a notch in its
    // lower edge that leaves the belly open. The four creases step 16 down: their ends lie at y
    // -56, -40, -24 and -8, with the middle 6 lower so that they sag. The gold sash replaces
    // `belt` here and comes after the armour; the gem is last, at x 16, in line with the creases'
    // middle.
    return (
      ink.shape(
        "-18 -104, -50 -94, -58 -66, -46 -30, -42 10!, 42 10!, 48 -30, 60 -68, 48 -94, 22 -104",
        skin,
        {
          material: "skin",
          shadow: 12,
          details:
            ink.fill("-4 -84, 36 -84, 40 -40, 32 14, -2 14, -8 -40", second, 0.95) +
            [0, 1, 2, 3]
              .map((i) =>
                ink.line(
                  [
                    [-8, -56 + i * 16],
                    [16, -50 + i * 16],
                    [42, -56 + i * 16],
                  ],
                  darker(second, 0.4),
                  2.2,
                ),
              )
              .join(""),
        },
      ) +
      ink.shape(
        "-30 -106!, -62 -92, -66 -56, -50 -24!, -34 -34, -20 -50!, -14 -72, 4 -70!, 24 -74, 36 -50!, 46 -36, 56 -26!, 66 -60, 56 -94, 28 -106!, 0 -96",
        main,
        {
          material: "steel",
          shadow: 9,
          trim: [trim, 3.4],
          details:
            ink.line("-40 -98, -50 -66, -46 -36", darker(main, 0.45), 2.4) +
            ink.line("-22 -98, -34 -70, -30 -44", darker(main, 0.45), 2.4) +
            ink.line("40 -98, 48 -70, 48 -44", darker(main, 0.45), 2.4) +
            ink.fill(ellipse(-50, -84, 5), lighter(main, 0.5)) +
            ink.fill(ellipse(-50, -84, 2.4), INK) +
            ink.fill(ellipse(-40, -90, 3.6), lighter(main, 0.5)) +
            ink.fill(ellipse(-40, -90, 1.6), INK),
        },
      ) +
      ink.shape("-42 -6!, 0 2, 42 -8!, 44 8!, 0 18, -43 10!", trim, {
        material: "gold",
        shadow: 4,
        details: ink.line("M-30 -8 V20 M-16 -8 V24 M32 -8 V20", darker(trim, 0.5), 2),
      }) +
      ink.shape(ellipse(16, 6, 11, 10), look.glow, { material: "gem", shadow: 4 })
    );
  },
} satisfies Record<string, Drawing>;

/** `width` stretches it for wide coats. */
function belt(ink: Ink, look: Look, width = 1): string {
  const { leather, trim } = look;
  // Only the strap and its rivets are inside the scaling, so the buckle keeps its shape and its
  // place at any width. At 1.45 the strap's ends go from -37 and 36 to about -54 and 52, and the
  // rivet at -26 moves to about -38. Height stays at factor 1. The buckle follows the strap
  // because it has to lie on top, and its stone takes `look.gem`.
  return (
    ink.scaled(width, 1, () =>
      ink.shape("-36 -8!, 0 0, 35 -9!, 36 9!, 0 18, -37 10!", leather, {
        material: "leather",
        shadow: 5,
        details:
          ink.line("-36 5, 0 13, 36 4", lighter(leather, 0.3), 1.2, 0.7) +
          rivet(ink, -26, 1) +
          rivet(ink, -14, 4),
      }),
    ) +
    ink.shape("4 -8!, 16 -12, 30 -9!, 31 12!, 17 18, 4 15!", trim, {
      material: "gold",
      shadow: 4,
      details:
        ink.fill(ellipse(17, 3, 6.5), darker(trim, 0.5)) +
        ink.fill(ellipse(17, 3, 5), look.gem) +
        ink.fill(ellipse(18.5, 1, 1.8), "#fff", 0.9),
    })
  );
}

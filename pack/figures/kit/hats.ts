// Hats, crowns and other soft headgear of human heads. Pivot: the neck; the brim lies near y -80.

import { darker, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse, tube } from "../../art/path";
import { EMPTY, rivet } from "./drawing";
import type { Headgear } from "./headgear";
import type { Look } from "./look";

/**
 * One closed outline shared by the hats that shade the forehead. Its lower edge, between y -60 and
 * -74, is what shows as the border of the shade; the upper edge at -120 is simply high enough to
 * lie under the hats. A change here affects each of those hats at once.
 */
export const BRIM_SHADE = "-40 -60, -14 -62, 12 -68, 27 -66, 44 -68, 56 -74, 50 -120, -50 -120";

/**
 * The field shade may be left out, as crown, antlers and headband do, but back is filled with
 * EMPTY where nothing lies behind the head. Keys stay exact thanks to satisfies. As in the guns,
 * parts are joined in painting order, and a later one covers an earlier one.
 */
export const HATS = {
  witch: {
    shade: BRIM_SHADE,
    back: EMPTY,
    // The brim comes first and the cone stands on it, its lower edge at y -83 well inside the
    // brim. The gold band then hides the seam between them, and the gem goes on last, over the
    // band. The darker fills are taken from main, so the folds follow the hat's colour.
    front(ink, look) {
      const { main, trim, glow } = look;
      return (
        ink.shape("-104 -66!, -66 -94, 0 -108, 64 -106, 104 -86!, 70 -74, 14 -68, -48 -62", main, {
          shadow: 8,
          trim: [trim, 3.4],
          details: ink.fill(
            "-104 -60, -50 -72, 14 -78, 80 -84, 104 -80, 60 -60, -60 -50",
            darker(main, 0.4),
            0.5,
          ),
        }) +
        ink.shape(
          "-45 -90, -42 -132, -62 -172, -112 -186, -128 -176!, -108 -206, -60 -216, -10 -192, 24 -146, 42 -94, 0 -83",
          main,
          {
            shadow: 13,
            details:
              ink.fill(
                "-50 -80, -20 -84, -14 -130, -34 -174, -90 -192, -130 -170, -60 -160",
                darker(main, 0.35),
                0.45,
              ) +
              ink.line("-40 -150, -14 -158, 6 -152", darker(main, 0.5), 2.2) +
              ink.line("-60 -172, -38 -184, -22 -178", darker(main, 0.5), 2.2),
          },
        ) +
        ink.shape("-48 -96!, -46 -112!, 0 -104, 35 -116!, 43 -98!, 0 -86", trim, {
          material: "gold",
          shadow: 4,
        }) +
        ink.shape("6 -114!, 18 -100!, 7 -82!, -5 -98!", glow, {
          material: "gem",
          shadow: 3,
          lineWidth: 2.8,
        })
      );
    },
  },
  /** A mage's tall hood that bends backwards, with runes on its hem. */
  stormHood: {
    shade: BRIM_SHADE,
    // The far edge of the hood, seen past the face. It has to lie behind the head, and the darker
    // cape colour sets it back from the front part.
    back: (ink, look) =>
      ink.shape("46 -88!, 58 -60, 52 -28, 34 0!, 41 -34, 44 -62", darker(look.cape, 0.3), {
        shadow: 3,
        lineWidth: 2.8,
      }),
    // The trim band follows the edge of the face opening in the opposite direction to the outline:
    // the outline passes -14 -72, -19 -44 and -12 -16, the band -11 -15, -17.5 -44 and -12.5 -70.
    // The two are written out separately, so a change to the opening has to be made in both. Halo
    // and rune are added after the cloth, or it would cover them.
    front(ink, look) {
      const { cape, trim, glow } = look;
      return (
        ink.shape(
          "-42 22!, -62 -20, -64 -74, -62 -116, -84 -150, -124 -162!, -96 -186, -44 -182, 2 -152, 42 -120, 62 -82!, 36 -90, 8 -88, -14 -72, -19 -44, -12 -16, 8 4!, -12 24",
          cape,
          {
            shadow: 13,
            details:
              ink.fill(
                "-130 -160, -80 -160, -40 -120, -38 -40, -24 24, -70 24, -70 -100",
                darker(cape, 0.4),
                0.5,
              ) +
              ink.line("-70 -150, -36 -140, -20 -118", darker(cape, 0.5), 2.2) +
              ink.line("-52 -112, -40 -80, -42 -30", darker(cape, 0.5), 2.2),
            bands: [
              {
                along: "9 6, -11 -15, -17.5 -44, -12.5 -70, 9 -87, 36 -90, 62 -82",
                colour: trim,
                width: 6,
              },
            ],
          },
        ) +
        ink.glow(18, -106, 26, glow, 0.8) +
        ink.shape("14 -126!, 26 -110!, 20 -108!, 28 -92!, 8 -108!, 15 -110!", glow, {
          material: "gem",
          shadow: 1,
          lineWidth: 2.4,
        })
      );
    },
  },
  crown: {
    back: EMPTY,
    // The gem hangs just below the middle valley of the points: the valley is at 2 -110, the top
    // of the gem at 4 -108. The engraved line is drawn before it and passes behind it.
    front(ink, look) {
      return (
        ink.shape(
          "-44 -86!, -52 -124!, -30 -106!, -16 -140!, 2 -110!, 20 -142!, 30 -110!, 52 -124!, 47 -88!, 4 -78",
          look.trim,
          {
            material: "gold",
            shadow: 6,
            details: ink.line("-44 -96, 4 -88, 48 -98", darker(look.trim, 0.5), 2.2),
          },
        ) +
        ink.shape("4 -108!, 13 -95!, 4 -82!, -5 -95!", look.gem, {
          material: "gem",
          shadow: 3,
          lineWidth: 2.6,
        })
      );
    },
  },
  /** Circlet from which antlers grow. */
  antlers: {
    // Side 1 is the antler on the right, which belongs to the far side of the head and therefore
    // to the back layer.
    back: (ink, look) => antler(ink, look, 1),
    // The near antler is painted before the circlet, which covers its root at y -92. Glow and gem
    // share the centre 8 -86 or lie close to it, so move them together.
    front: (ink, look) =>
      antler(ink, look, -1) +
      ink.shape("-44 -82!, -44 -94!, 4 -90, 48 -96!, 48 -84!, 6 -76", look.trim, {
        material: "gold",
        shadow: 3,
      }) +
      ink.glow(8, -86, 20, look.glow, 0.7) +
      ink.shape("8 -100!, 16 -86!, 8 -70!, 0 -86!", look.glow, {
        material: "gem",
        shadow: 2,
        lineWidth: 2.6,
      }),
  },
  beret: {
    shade: BRIM_SHADE,
    back: EMPTY,
    // The dark band comes after the soft crown and covers its lower edge. The badge is a star of
    // ten points, outer and inner in turn, starting with the top one.
    front(ink, look) {
      const { main, trim } = look;
      return (
        ink.shape("-50 -82!, -74 -96, -76 -120, -44 -140, 10 -142, 48 -124, 52 -92!, 6 -98", main, {
          shadow: 10,
          details:
            ink.fill("-80 -130, -36 -132, -30 -104, -50 -80, -90 -90", darker(main, 0.35), 0.45) +
            ink.line("-60 -100, -20 -112, 30 -108", darker(main, 0.5), 2.2),
        }) +
        ink.shape("-52 -76!, -52 -88!, 4 -98, 52 -90!, 52 -78!, 4 -84", darker(main, 0.5), {
          shadow: 3,
          lineWidth: 2.8,
        }) +
        ink.shape(
          "26 -122!, 31 -112!, 42 -110!, 34 -102!, 36 -92!, 26 -97!, 17 -92!, 19 -102!, 11 -110!, 21 -112!",
          trim,
          {
            material: "gold",
            shadow: 2,
            lineWidth: 2.6,
          },
        )
      );
    },
  },
  /** An officer's cap. */
  peakedCap: {
    shade: BRIM_SHADE,
    back: EMPTY,
    // Crown, band and visor are painted in that order, each over the lower edge of the one before.
    // The visor takes its colour from darkened leather but uses the material gem, for a polished
    // look. The gem dot at 24 -120 sits in the middle of the badge, which runs from y -136 to
    // -102.
    front(ink, look) {
      const { main, trim, leather } = look;
      return (
        ink.shape("-48 -92!, -70 -126, -56 -148, 4 -152, 60 -152, 70 -132, 50 -94!, 2 -102", main, {
          shadow: 9,
          details:
            ink.fill("-76 -150, -34 -150, -24 -118, -40 -90, -80 -90", darker(main, 0.35), 0.45) +
            ink.line("-64 -130, 0 -122, 66 -134", darker(main, 0.5), 2.2),
        }) +
        ink.shape("-50 -74!, -50 -96!, 2 -104, 50 -98!, 52 -78!, 4 -84", look.second, {
          shadow: 4,
          trim: [trim, 2.4],
        }) +
        ink.shape("-4 -84!, 28 -92, 56 -82, 76 -62!, 46 -66, 14 -66!", darker(leather, 0.5), {
          material: "gem",
          shadow: 4,
        }) +
        ink.shape("24 -136!, 38 -128, 36 -112, 24 -102!, 12 -112, 10 -128", trim, {
          material: "gold",
          shadow: 3,
          lineWidth: 2.6,
          details: ink.fill(ellipse(24, -120, 5), look.gem),
        })
      );
    },
  },
  tricorne: {
    shade: BRIM_SHADE,
    // The right end of this plume, from -30 -120 to -40 -100, reaches under the crown of the hat,
    // so no gap opens between them.
    back: (ink, look) =>
      ink.shape(
        "-30 -120, -66 -150, -104 -150!, -92 -134, -110 -122!, -84 -114, -90 -98!, -40 -100",
        look.second,
        {
          material: "hair",
          shadow: 6,
        },
      ),
    // Here the crown comes before the brim, the reverse of the witch hat, because the turned-up
    // brim stands in front of it. The trim runs about 2 above the brim's upper edge and goes on
    // past both corners, to x -92 and 108 against -88 and 104. If the brim's edge changes, the
    // band needs the same change.
    front(ink, look) {
      const { main, trim } = look;
      return (
        ink.shape("-40 -104, -34 -142, 8 -156, 44 -136, 48 -104, 4 -96", main, {
          material: "leather",
          shadow: 8,
        }) +
        ink.shape(
          "-88 -96!, -48 -132, -14 -122, 8 -112, 40 -128, 74 -122, 104 -92!, 60 -82, 12 -68!, -40 -76",
          main,
          {
            material: "leather",
            shadow: 9,
            details: ink.fill(
              "-94 -100, -30 -110, -8 -80, -10 -66, -90 -76",
              darker(main, 0.4),
              0.45,
            ),
            bands: [
              {
                along: "-92 -98, -48 -130, -14 -120, 8 -110, 40 -126, 74 -120, 108 -92",
                colour: trim,
                width: 5,
              },
            ],
          },
        ) +
        ink.shape(
          "2 -104, 12 -112, 24 -104, 22 -92, 17 -90, 17 -84!, 9 -84!, 9 -90, 4 -92",
          look.bone,
          {
            material: "steel",
            shadow: 2,
            lineWidth: 2.6,
            details: ink.fill(ellipse(9, -99, 2.6), INK) + ink.fill(ellipse(17, -99, 2.6), INK),
          },
        )
      );
    },
  },
  /** Wide brim and a long feather. */
  musketeer: {
    shade: BRIM_SHADE,
    // The feather starts at 10 -130, behind the crown, which hides its root. The long line is the
    // quill and the two short ones are splits in the vane, drawn thinner and less dark so that the
    // quill stands out.
    back: (ink, look) =>
      ink.shape(
        "10 -130, -34 -168, -86 -170, -130 -136, -146 -88!, -126 -96, -130 -74!, -108 -90, -106 -68!, -86 -92, -40 -108",
        look.second,
        {
          material: "hair",
          shadow: 8,
          details:
            ink.line("0 -128, -50 -148, -100 -128, -134 -92", darker(look.second, 0.4), 2.4) +
            ink.line("-70 -146, -92 -120", darker(look.second, 0.3), 1.8) +
            ink.line("-40 -144, -60 -118", darker(look.second, 0.3), 1.8),
        },
      ),
    // Brim, crown, band and jewel build up in that order. The jewel at -26 -102 lies on the band,
    // on the side where the feather sweeps back.
    front(ink, look) {
      const { main, trim } = look;
      return (
        ink.shape(
          "-100 -72!, -80 -100, -20 -108, 46 -110, 96 -118!, 100 -90, 64 -74, 8 -66, -52 -60",
          main,
          {
            shadow: 8,
            trim: [trim, 3.2],
            details: ink.fill(
              "-106 -70, -40 -80, 20 -84, 90 -96, 104 -84, 60 -60, -60 -50",
              darker(main, 0.4),
              0.5,
            ),
          },
        ) +
        ink.shape("-44 -92, -40 -128, -20 -142, 12 -134, 36 -140, 46 -118, 44 -96, 0 -84", main, {
          shadow: 9,
          details: ink.line("-30 -126, 4 -122, 34 -130", darker(main, 0.5), 2.2),
        }) +
        ink.shape("-45 -90!, -44 -106!, 0 -98, 44 -110!, 46 -96!, 0 -82", trim, {
          material: "gold",
          shadow: 4,
        }) +
        ink.shape(ellipse(-26, -102, 11), look.gem, { material: "gem", shadow: 3 })
      );
    },
  },
  /** A detective's felt hat. */
  fedora: {
    shade: BRIM_SHADE,
    back: EMPTY,
    // The dent of the crown is part of its outline: it falls to 2 -140 between the two humps at
    // -28 -152 and 30 -150. The crease begins at that same point, so the two belong together.
    front(ink, look) {
      const { main, second } = look;
      return (
        ink.shape("-76 -72!, -62 -92, 0 -102, 56 -100, 92 -80!, 60 -72, 10 -70, -40 -66", main, {
          shadow: 7,
        }) +
        ink.shape("-44 -92, -46 -128, -28 -152, 2 -140, 30 -150, 46 -126, 46 -96, 0 -84", main, {
          shadow: 10,
          details:
            ink.fill("-50 -150, -22 -146, -18 -110, -28 -84, -50 -84", darker(main, 0.35), 0.45) +
            ink.line("2 -140, 6 -124, 0 -112", darker(main, 0.5), 2.4),
        }) +
        ink.shape("-46 -90!, -46 -110!, 0 -102, 46 -114!, 47 -96!, 0 -82", second, {
          shadow: 4,
          lineWidth: 2.8,
        })
      );
    },
  },
  /** Headband with long ends that fly behind. */
  headband: {
    // Both ends begin at about x -36, well inside the front band, whose left edge is at -48, so
    // the band covers where they start. The lower end is darker by 0.2, which keeps the two apart
    // where they overlap.
    back: (ink, look) =>
      ink.shape("-36 -84!, -76 -96, -124 -82!, -112 -70, -130 -52!, -84 -62, -40 -72!", look.main, {
        shadow: 6,
      }) +
      ink.shape(
        "-36 -78!, -70 -66, -104 -36!, -92 -30, -98 -14!, -60 -40, -34 -66!",
        darker(look.main, 0.2),
        { shadow: 5 },
      ),
    // Cloth first, then the plate, which is slightly higher than the band where it sits and would
    // lose its edges if painted before it.
    front: (ink, look) =>
      ink.shape("-48 -72!, -48 -92!, 4 -86, 50 -94!, 50 -76!, 6 -68", look.main, { shadow: 4 }) +
      ink.shape("-4 -92!, 34 -94!, 32 -74!, -2 -72!", look.metal, {
        material: "metal",
        shadow: 3,
        lineWidth: 2.8,
        details: ink.line("4 -82, 14 -88, 26 -80", darker(look.metal, 0.6), 2),
      }),
  },
  /** Fur hat with ear flaps. */
  furHat: {
    shade: BRIM_SHADE,
    back: EMPTY,
    front(ink, look) {
      const { second, leather, gem } = look;
      const fur =
        "-54 -70, -62 -84, -54 -98, -30 -100, -6 -106, 20 -104, 44 -108, 60 -96, 58 -80, 46 -70, 20 -76, -10 -72, -30 -62";
      // The ear flap is painted between the leather crown and the roll of fur, so that the roll
      // covers the flap's upper end at y -82 to -78. Only the near flap is drawn. The jewel comes
      // last and lies on the crown above the fur.
      return (
        ink.shape("-48 -94, -50 -130, -16 -148, 26 -146, 54 -126, 52 -96, 0 -90", leather, {
          material: "leather",
          shadow: 9,
          details: ink.line("4 -148, 0 -120, 4 -96", darker(leather, 0.5), 2.2),
        }) +
        ink.shape("-54 -82, -58 -40, -46 -6, -34 0, -24 -14, -22 -50, -28 -78", second, {
          material: "hair",
          shadow: 6,
          details: ink.line("-46 -70, -46 -40, -38 -14", darker(second, 0.3), 2),
        }) +
        ink.shape(fur, second, {
          material: "hair",
          shadow: 6,
          details: ink.line("-40 -84, 0 -90, 44 -92", darker(second, 0.3), 2),
        }) +
        ink.shape(ellipse(8, -120, 10), gem, { material: "gem", shadow: 3 })
      );
    },
  },
  /** Goggles pushed up over the hair. */
  goggles: { back: EMPTY, front: goggles },
  /** Leather flying cap with goggles. */
  flyingCap: {
    back: EMPTY,
    // The seam is a dark line with a lighter copy 5 to its right, which makes it look raised. The
    // goggles are added last, since they sit on the leather, and are the same ones that can be
    // worn without the cap.
    front(ink, look) {
      const { leather } = look;
      return (
        ink.shape(
          "-34 -2!, -52 -40, -52 -92, -14 -124, 34 -116, 54 -84, 49 -70!, 20 -76, -14 -70!, -20 -44, -18 -14!",
          leather,
          {
            material: "leather",
            shadow: 10,
            details:
              ink.line("-4 -124, 4 -100, 2 -74", darker(leather, 0.5), 2) +
              ink.line("1 -124, 9 -100, 7 -74", lighter(leather, 0.35), 1.3, 0.8) +
              ink.line("-46 -30, -30 -40, -18 -38", darker(leather, 0.5), 2),
          },
        ) + goggles(ink, look)
      );
    },
  },
  /** Patch over the near eye. */
  eyePatch: {
    back: EMPTY,
    // The strap is one line across the head, painted first so that the patch covers its middle. It
    // is drawn in INK and does not follow the look, while the patch takes the darkened leather.
    front: (ink, look) =>
      ink.line("-46 -84, 4 -62, 46 -34", INK, 4.5) +
      ink.shape("-12 -62!, 18 -60!, 16 -42, 4 -34, -8 -42", darker(look.leather, 0.4), {
        material: "leather",
        shadow: 3,
        lineWidth: 2.4,
      }),
  },
  /** Metal half of the skull with a burning lens. */
  cyborg: {
    back: EMPTY,
    // The eye is built around one centre, 4 -52: a housing of radius 15, a glow of 30 over it,
    // then the lens of 9. The white spot of 3.4 is shifted by 2 each way and stays inside the
    // lens. Move all four together. The glow comes after the plate and the housing, so that it
    // lights both.
    front(ink, look) {
      const { metal, glow } = look;
      return (
        ink.shape(
          "-30 -30!, -50 -54, -50 -92, -22 -120, 10 -122, 22 -96, 21 -64, 18 -40!, 0 -32, -14 -20!",
          metal,
          {
            material: "metal",
            shadow: 8,
            details:
              ink.line("-44 -66, -18 -72, 20 -74", INK, 2.2, 0.8) +
              ink.line("-24 -116, -18 -92, -20 -72", INK, 2, 0.7) +
              rivet(ink, -34, -84, 2.4, metal) +
              rivet(ink, 8, -102, 2.4, metal),
          },
        ) +
        ink.shape(ellipse(4, -52, 15), darker(metal, 0.4), {
          material: "steel",
          shadow: 3,
          lineWidth: 2.8,
        }) +
        ink.glow(4, -52, 30, glow, 0.8) +
        ink.shape(ellipse(4, -52, 9), glow, { material: "gem", shadow: 2, lineWidth: 2 }) +
        ink.fill(ellipse(6, -54, 3.4), "#ffffff")
      );
    },
  },
} satisfies Record<string, Headgear>;

/**
 * The far lens is drawn narrower, 13 by 16 against 18 by 18 for the near one, as the head is half
 * turned. The rims end at x 25 and 23, so there is a gap of 2 between them. In each pair the glass
 * comes after its rim and sits 1 further right.
 */
function lenses(ink: Ink, { trim, glow }: Look): string {
  return (
    ink.shape(ellipse(38, -92, 13, 16), trim, { material: "gold", shadow: 4 }) +
    ink.shape(ellipse(39, -92, 8, 11), glow, { material: "gem", shadow: 3, lineWidth: 1.8 }) +
    ink.shape(ellipse(5, -91, 18, 18), trim, { material: "gold", shadow: 5 }) +
    ink.shape(ellipse(6, -91, 12, 12), glow, {
      material: "gem",
      shadow: 4,
      lineWidth: 2,
      over: ink.fill("-4 -86!, 6 -103!, 11 -103!, 0 -82!", "#ffffff", 0.7),
    })
  );
}

function antler(ink: Ink, { bone }: Look, side: 1 | -1): string {
  // The roots lie at 30 and -22, which mirror each other around x 4, the middle of the circlet,
  // and not around 0. Offsets are multiplied by side: the main beam passes x 30, 52, 56, 82 on one
  // side and -22, -44, -48, -74 on the other.
  const x = side > 0 ? 30 : -22;
  // Each pair holds a line and its width at the root. The first is the main beam; the other two
  // start close to its second and third points, so bending the beam means moving them as well. The
  // const assertion keeps each pair a tuple, so that line is typed as a string and width as a
  // number.
  const tines = [
    [`${x} -92, ${x + side * 22} -124, ${x + side * 26} -164, ${x + side * 52} -198`, 15],
    [`${x + side * 22} -126, ${x + side * 50} -138, ${x + side * 64} -160`, 10],
    [`${x + side * 26} -156, ${x + side * 8} -178, ${x + side * 10} -204`, 9],
  ] as const;
  // The reversed order paints the thick beam last, over the roots of the side tines. The list is
  // readonly, so reverse would not compile; toReversed returns a new array. Every tine narrows to
  // 2 at its tip.
  return tines
    .toReversed()
    .map(([line, width]) => ink.shape(tube(line, width, 2), bone, { material: "steel", shadow: 4 }))
    .join("");
}

/**
 * Used both as a headgear of its own and on top of the flying cap. The table above refers to it by
 * name while it is being built, so it must remain a hoisted function declaration. The strap comes
 * first, because the rims reach above and below it and have to cover it.
 */
function goggles(ink: Ink, look: Look): string {
  return (
    ink.shape("-52 -80!, -50 -94!, -10 -98, 54 -96!, 56 -84!, 0 -84", darker(look.leather, 0.45), {
      material: "leather",
      shadow: 4,
      lineWidth: 2.8,
    }) + lenses(ink, look)
  );
}

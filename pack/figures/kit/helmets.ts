// Helmets and masks of human heads. Pivot: the neck. Closed ones hide the face.

import { darker, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse, tube } from "../../art/path";
import { EMPTY, rivet } from "./drawing";
import { BRIM_SHADE } from "./hats";
import type { Headgear } from "./headgear";
import type { Look } from "./look";
import { ringedHorn } from "./monster_features";

/**
 * Draws the helmets and masks of a head as strings, one layer behind the head and one in front of
 * it. Each drawing function takes its colours from the look and joins the results of ink calls,
 * and the order of joining is the paint order, so a later piece covers an earlier one. Points are
 * measured from the neck, with negative y going up and the face turned towards positive x. Pieces
 * worn by several entries come from the functions below the table, which hold no state. The shade
 * string and the closed flag are plain data beside the drawings.
 */
const VISOR_SHADE = "-40 -60, -14 -62, 12 -68, 27 -52, 44 -68, 56 -74, 50 -120, -50 -120";

/**
 * The satisfies clause checks each entry and gives ink and look their types, yet keeps the keys
 * literal. HeadgearId is built from those keys, so a Record annotation here would widen the ids to
 * plain strings. HEADGEAR spreads this table after the hats, which means a key that also exists
 * there would replace the hat.
 */
export const HELMETS = {
  /** Knight's helmet with golden wings and a plume. */
  winged: {
    shade: VISOR_SHADE,
    // The plume starts and ends inside the outline of openHelmet, at -8 -118 and -40 -104, so the
    // shell in the front layer hides its root. Move the crown of the shell and these two points
    // have to move with it, or a gap opens.
    back(ink, look) {
      const { main } = look;
      return ink.shape(
        "-8 -118, -34 -142, -76 -146, -112 -118, -122 -74, -108 -34!, -104 -58, -96 -40!, -90 -70, -78 -52!, -70 -84, -40 -104",
        main,
        {
          shadow: 9,
          material: "hair",
          details:
            ink.line("-20 -122, -70 -130, -100 -96, -106 -52", darker(main, 0.4), 2.4) +
            ink.line("-24 -114, -66 -114, -88 -88, -92 -56", lighter(main, 0.4), 2.2, 0.7),
        },
      );
    },
    // The wing comes second because it is fastened to the outside of the shell; the other way
    // round the shell would cover its root and the round boss.
    front: (ink, look) => openHelmet(ink, look) + wing(ink, look),
  },
  /** Closed helmet with horns; fire burns behind its slit. */
  horned: {
    closed: true,
    // The far horn. Its base at 30 -92 lies inside the shell that the front layer paints, so only
    // the part beyond the outline shows.
    back: (ink, look) => ringedHorn(ink, "30 -92, 64 -104, 90 -136, 86 -178", 24, look.bone),
    // Order matters here. The ink-coloured slit goes on the shell, the two glows go into the slit,
    // and the pale eyes go on the glows; a slit painted later would put the fire out. The trim
    // line then runs 2 to 4 units above the slit's upper edge as a brow, and the near horn comes
    // last because its base sits on the shell.
    front(ink, look) {
      const { metal, trim, glow } = look;
      return (
        ink.shape(
          "-34 6!, -54 -30, -54 -88, -22 -122, 20 -124, 52 -98, 60 -56, 52 -20, 34 10!, 20 0!, 4 10!, -12 0!",
          metal,
          {
            material: "metal",
            shadow: 11,
            details:
              ink.fill("-60 10, -58 -90, -34 -110, -22 -60, -18 10", darker(metal, 0.38), 0.45) +
              ink.line("24 -122, 32 -90, 30 -64", INK, 2.4, 0.8) +
              ink.line("M18 -22 V-4 M28 -24 V-6 M38 -26 V-10", INK, 4),
          },
        ) +
        ink.fill(
          "-14 -62!, 16 -54!, 28 -46!, 40 -56!, 58 -66!, 56 -48, 38 -38, 28 -30!, 12 -36, -8 -42",
          INK,
        ) +
        ink.glow(8, -49, 24, glow, 0.9) +
        ink.glow(42, -52, 18, glow, 0.9) +
        ink.fill("-6 -56!, 16 -46!, 4 -42", lighter(glow, 0.4)) +
        ink.fill("36 -46!, 53 -58!, 48 -46", lighter(glow, 0.4)) +
        ink.line("-16 -66, 14 -58, 28 -48!, 42 -60, 60 -70", trim, 5) +
        ringedHorn(ink, "-24 -88, -62 -98, -92 -130, -90 -176", 28, look.bone)
      );
    },
  },
  /** Serpent's head whose hood spreads behind the wearer. */
  cobra: {
    shade: VISOR_SHADE,
    // The hood, with five cross lines made from one formula. At i = 0 the points are -100 -100,
    // -56 -88 and -10 -96; at i = 4 they are -100 4, -56 8 and -10 0. The left end drops 26 a step
    // and the other two points 24, so the lines spread slightly towards the outer edge. The join
    // with an empty string keeps commas out of the drawing.
    back(ink, look) {
      const { main, trim } = look;
      return ink.shape(
        "0 -134, -48 -140, -88 -112, -106 -66, -96 -18, -66 18, -36 34!, 10 20, 30 -40",
        main,
        {
          shadow: 12,
          trim: [trim, 3],
          details: [0, 1, 2, 3, 4]
            .map((i) =>
              ink.line(
                `-100 ${-100 + i * 26}, -56 ${-88 + i * 24}, -10 ${-96 + i * 24}`,
                darker(main, 0.45),
                2.6,
              ),
            )
            .join(""),
        },
      );
    },
    // The neck piece goes first and the snake's head overlaps its top. The head ends between y -72
    // and -80, which leaves the wearer's face open below it. The eye is a glow, then a gem, with
    // the slit pupil as a detail of the gem. The fangs come last so that they hang over the jaw
    // edge: x = 34 gives 34 -78, 44 -80 and a tip at 38 -58, and x = 56 repeats that 22 further
    // on.
    front(ink, look) {
      const { main, trim, glow, bone } = look;
      return (
        ink.shape("-34 0!, -50 -40, -50 -96, -20 -124, -4 -76!, -16 -60, -14 -26!", main, {
          material: "steel",
          shadow: 8,
        }) +
        ink.shape(
          "-44 -84!, -46 -122, -14 -146, 26 -142, 60 -122, 78 -96, 70 -80!, 44 -76, 16 -72, -18 -72",
          main,
          {
            material: "steel",
            shadow: 10,
            details:
              ink.fill("-50 -120, -20 -140, -24 -100, -40 -74", darker(main, 0.4), 0.5) +
              ink.line("20 -84, 50 -88, 76 -92", INK, 2.4) +
              ink.fill(ellipse(64, -104, 2.6), INK),
            bands: [{ along: "-48 -76, -10 -74, 20 -72, 48 -76, 74 -82", colour: trim, width: 4 }],
          },
        ) +
        ink.glow(30, -112, 20, glow, 0.7) +
        ink.shape("16 -118!, 30 -122, 44 -110!, 28 -104", glow, {
          material: "gem",
          shadow: 1,
          lineWidth: 2.6,
          details: ink.line("31 -124, 30 -102", INK, 3.4),
        }) +
        [34, 56]
          .map((x) =>
            ink.shape(`${x} -78!, ${x + 10} -80!, ${x + 4} -58!`, bone, {
              material: "steel",
              shadow: 1,
              lineWidth: 2.4,
            }),
          )
          .join("")
      );
    },
  },
  /** Glass dome of a space suit. */
  dome: {
    back: EMPTY,
    // The wearer's head stays visible through the dome, so the entry is not marked closed and the
    // glass gets only a faint tint. The highlights follow the glass, and the metal collar follows
    // them to cover the bottom of the dome. At the side the order is housing, aerial, gem, each
    // hiding the end of the piece before it; the gem at -72 -140 caps the aerial that stops at -72
    // -138.
    front(ink, look) {
      const { metal, glow, trim } = look;
      // One path serves both the tint and the outline, so the two cannot drift apart. It spans x
      // from -70 to 74 and y from -136 to 12. The pale inner rim repeats the centre with both
      // radii 3 smaller, and has to be changed by hand along with this one.
      const glass = ellipse(2, -62, 72, 74);
      return (
        ink.fill(glass, glow, 0.2) +
        ink.line(glass, INK, 5) +
        ink.line(ellipse(2, -62, 69, 71), lighter(glow, 0.5), 2.4, 0.9) +
        ink.fill("34 -122, 54 -100, 62 -72, 58 -56, 50 -76, 38 -100, 24 -116", "#ffffff", 0.75) +
        ink.fill("-50 -40, -40 -18, -22 -4, -42 -12, -54 -30", "#ffffff", 0.35) +
        ink.shape("-52 -8!, 0 4, 56 -12!, 54 10!, 2 24, -50 12!", metal, {
          material: "metal",
          shadow: 5,
          trim: [trim, 2.6],
        }) +
        ink.shape("-76 -84, -62 -92, -56 -60, -62 -38, -78 -48", metal, {
          material: "steel",
          shadow: 4,
        }) +
        ink.shape(tube("-70 -86, -78 -116, -72 -138", 5, 4), metal, {
          material: "steel",
          shadow: 1,
          lineWidth: 2.4,
        }) +
        ink.shape(ellipse(-72, -140, 6), look.gem, { material: "gem", shadow: 2, lineWidth: 2.4 })
      );
    },
  },
  /** Cloth over nose and mouth, hood above: only the eyes show. */
  assassin: {
    shade: BRIM_SHADE,
    // The loose ends of the cloth. They use the same colour as the mask and the neck cloth of the
    // front layer, which lies over their root near x -20, so all of it reads as one piece.
    back: (ink, look) =>
      ink.shape(
        "-20 -8!, -60 -22, -112 -4, -146 -26!, -138 0, -160 18!, -116 26, -64 10, -16 20!",
        look.second,
        { shadow: 8, details: ink.line("-30 4, -80 -2, -140 4", darker(look.second, 0.4), 2.4) },
      ),
    // Mask, hood and neck cloth are painted in that order: the hood laps over the side of the
    // mask, and the neck cloth hides the lower ends of both. The eyes show in the strip left
    // between them, which at x = 8 runs from the hood's edge at -78 to the mask's top near -40.
    // The trim band repeats the points of the hood's opening in reverse, so both lists have to
    // change together.
    front(ink, look) {
      const { cape, second, trim } = look;
      return (
        ink.shape("-28 -40!, 0 -38, 24 -44, 46 -42!, 44 -20, 32 0, 14 6, -6 4, -24 -12", second, {
          shadow: 5,
          details:
            ink.line("-20 -22, 8 -22, 40 -30", darker(second, 0.4), 2) +
            ink.line("-8 -8, 14 -10, 36 -16", darker(second, 0.4), 2),
        }) +
        ink.shape(
          "-36 16!, -56 -20, -58 -76, -44 -112, -10 -130, 28 -124, 54 -98, 58 -66!, 36 -76, 8 -78, -12 -66, -20 -40, -14 -12!",
          cape,
          {
            shadow: 10,
            details: ink.fill(
              "-62 -120, -34 -104, -34 -40, -24 18, -62 18",
              darker(cape, 0.4),
              0.5,
            ),
            bands: [
              { along: "-14 -10, -20 -40, -12 -66, 8 -78, 36 -76, 60 -66", colour: trim, width: 4 },
            ],
          },
        ) +
        ink.shape("-34 10!, -8 2, 26 4, 44 0!, 46 20, 10 30, -30 28", second, { shadow: 6 })
      );
    },
  },
  /** Steel helmet over a gas mask with round lenses. */
  gasMask: {
    closed: true,
    back: EMPTY,
    // The helmet has to follow the mask. At x = 0 the mask reaches up to about -84 and the
    // helmet's rim comes down to -80, so the rim hides the mask's upper edge.
    front: (ink, look) => gasMaskFace(ink, look) + steelHelmet(ink, look),
  },
  /** Gas mask below a hood of rubber. */
  rubberMask: {
    closed: true,
    back: EMPTY,
    // Here the order is the reverse of gasMask: the hood encloses the whole head, and the mask has
    // to lie on top of it or its lenses would vanish.
    front: (ink, look) =>
      ink.shape(
        "-32 6!, -52 -36, -52 -90, -20 -122, 20 -122, 50 -96, 50 -60, 20 -20, 0 8",
        look.leather,
        {
          material: "leather",
          shadow: 10,
          gloss: 0.5,
          details:
            ink.line("-46 -50, -24 -58, -12 -56", darker(look.leather, 0.6), 2.4) +
            ink.line("-10 -120, -2 -96, -6 -70", darker(look.leather, 0.5), 2.2),
        },
      ) + gasMaskFace(ink, look),
  },
  /** Raven's beak of the plague soldiers, under a hood. */
  raven: {
    closed: true,
    back: EMPTY,
    // The hood is painted over the face because its opening frames it: at x = 8 the hood's edge is
    // at -86, below the face's upper edge at -92.
    front: (ink, look) => ravenFace(ink, look) + ravenHood(ink, look),
  },
  /** The same beak below a steel helmet. */
  ravenHelmet: {
    closed: true,
    back: EMPTY,
    // The helmet takes the place of the hood, and its rim near -80 covers the top of the face at
    // -92.
    front: (ink, look) => ravenFace(ink, look) + steelHelmet(ink, look),
  },
  /** The same beak below a flat black hat. */
  ravenHat: {
    closed: true,
    back: EMPTY,
    // The hat sits on the complete hooded face. The brim goes before the crown, because the
    // crown's lower edge dips to -88 in the middle, past the brim's upper edge at -104, and so
    // hides the joint. The trim band runs just above that joint.
    front(ink, look) {
      const { leather, trim } = look;
      // Brim and crown share this one tone. It is derived from the leather of the face, so a look
      // that changes its leather changes the hat too.
      const hat = darker(leather, 0.45);
      return (
        ravenFace(ink, look) +
        ravenHood(ink, look) +
        ink.shape("-84 -82!, -60 -96, 0 -104, 60 -102, 92 -88!, 50 -80, -30 -74", hat, {
          material: "leather",
          shadow: 6,
        }) +
        ink.shape("-42 -96!, -46 -154!, 4 -162, 50 -156!, 44 -98!, 2 -88", hat, {
          material: "leather",
          shadow: 10,
          bands: [{ along: "-46 -108, 2 -100, 48 -110", colour: trim, width: 7 }],
        })
      );
    },
  },
  /** Smooth closed helmet with a glowing visor. */
  visor: {
    closed: true,
    back: EMPTY,
    // The glowing plate lies on the finished shell. Its tones all come from one colour: the base
    // is glow darkened by 0.55, the light on it is glow itself, and the streak is glow lightened
    // by 0.5. A new glow therefore recolours the whole plate, while its border keeps to trim.
    front(ink, look) {
      const { metal, glow, trim } = look;
      return (
        ink.shape(
          "-34 8!, -54 -34, -54 -88, -24 -122, 18 -126, 50 -104, 60 -62, 50 -22, 30 8!, 2 14",
          metal,
          {
            material: "metal",
            shadow: 11,
            details:
              ink.fill("-60 10, -58 -90, -34 -110, -24 -60, -20 10", darker(metal, 0.38), 0.45) +
              ink.line("-10 -124, -8 -90, -16 -66", INK, 2.2, 0.8) +
              ink.line("M14 -14 L40 -22 M12 -4 L36 -12", INK, 3),
          },
        ) +
        ink.shape(
          "-16 -70!, 20 -74, 58 -78!, 60 -52, 34 -36!, 4 -42, -14 -48!",
          darker(glow, 0.55),
          {
            material: "gem",
            shadow: 4,
            trim: [trim, 2],
            over:
              ink.glow(34, -60, 34, glow, 0.9) +
              ink.fill("0 -62!, 30 -66, 54 -68!, 54 -60, 30 -56, 2 -54!", lighter(glow, 0.5), 0.9),
          },
        )
      );
    },
  },
  /** Open helmet with wide feathered wings and a visor line: the valkyries. */
  valkyrie: {
    shade: VISOR_SHADE,
    // The far wing, on the side of the face. The shell in the front layer hides its root.
    back: (ink, look) => featherWing(ink, look, 1),
    // The near wing, mirrored by the -1 and painted after the shell it is attached to.
    front: (ink, look) => openHelmet(ink, look) + featherWing(ink, look, -1),
  },
} satisfies Record<string, Headgear>;

/**
 * Paints the far cheek guard, then the shell, then the gold crest over the shell's top. The face
 * shows between the first two: near y -52 the gap runs from x -15 to about 42. The trim band
 * follows the opening's edge point by point, so a changed opening needs a changed band. The winged
 * and valkyrie entries both add their wing after this result.
 */
function openHelmet(ink: Ink, { metal, trim }: Look): string {
  return (
    ink.shape("47 -82!, 54 -60, 49 -30, 36 -8!, 41 -34, 43 -62", metal, {
      material: "steel",
      shadow: 3,
      lineWidth: 2.8,
    }) +
    ink.shape(
      "-38 -4!, -55 -52, -50 -100, -8 -126, 36 -116, 58 -84!, 42 -76, 27 -62!, 10 -74, -14 -70!, -15 -52, -6 -28, 6 -6!, -16 4",
      metal,
      {
        material: "metal",
        shadow: 10,
        details:
          ink.fill(
            "-60 -20, -58 -64, -30 -70, -14 -66, -20 -40, -4 0, -30 10",
            darker(metal, 0.34),
            0.45,
          ) + ink.line("-56 -62, -34 -66, -12 -72", INK, 2.2, 0.8),
        bands: [
          {
            along: "7 -3, -5 -27, -13.5 -52, -12 -72!, 10 -77, 27 -66!, 42 -79, 60 -87",
            colour: trim,
            width: 5.5,
          },
        ],
      },
    ) +
    ink.shape("-16 -120, 2 -134, 24 -130, 40 -112, 50 -88!, 36 -92, 22 -106, 0 -112", trim, {
      material: "gold",
      shadow: 5,
    })
  );
}

/**
 * The gold wing rises backwards from its root near -30 -66. The round boss at -33 -70 is painted
 * second to cover that root, and its centre takes main, the colour of the plume.
 */
function wing(ink: Ink, { metal, trim, main }: Look): string {
  return (
    ink.shape(
      "-30 -66, -20 -84, -36 -112, -64 -130!, -62 -112, -72 -112!, -66 -96, -72 -92!, -60 -78, -48 -64",
      trim,
      {
        material: "gold",
        shadow: 5,
        details:
          ink.line("-34 -74, -44 -94, -58 -114", darker(trim, 0.45), 2) +
          ink.line("-40 -70, -52 -86, -64 -100", darker(trim, 0.45), 2),
      },
    ) +
    ink.shape(ellipse(-33, -70, 10), metal, {
      material: "steel",
      shadow: 4,
      details: ink.fill(ellipse(-33, -70, 4.5), main),
    })
  );
}

/**
 * Draws either wing from one list of points: only the x values pass through the helper, while the
 * heights are the same for both sides. The caller picks the layer, so side settles the place and
 * direction but not what the wing covers.
 */
function featherWing(ink: Ink, { second, trim }: Look, side: 1 | -1): string {
  // Turns a distance from the root into an x. For side 1 the values 0 and 70 become 20 and 69; for
  // side -1 they become -26 and -96. The far wing is thus mirrored and narrowed to 0.7 of the near
  // one, as suits a head turned to the side.
  const x = (value: number) => (side > 0 ? 20 + value * 0.7 : -26 - value);
  return ink.shape(
    `${x(0)} -66, ${x(4)} -100, ${x(22)} -148, ${x(56)} -186!, ${x(54)} -158, ${x(70)} -160!, ${x(58)} -128, ${x(70)} -122!, ${x(48)} -96, ${x(52)} -86!, ${x(24)} -64`,
    second,
    {
      material: "steel",
      shadow: 7,
      trim: [trim, 2],
      details:
        ink.line(`${x(10)} -76, ${x(26)} -120, ${x(50)} -166`, darker(second, 0.35), 2.2) +
        ink.line(`${x(20)} -72, ${x(40)} -104, ${x(60)} -138`, darker(second, 0.35), 2.2),
    },
  );
}

/**
 * Has to be joined after the face it is worn over, since its rim covers the top of that face. The
 * dark band repeats the rim's points but starts and ends 4 units further out, at -66 and 70, so
 * that it reaches past both sides of the shell.
 */
function steelHelmet(ink: Ink, { metal, main, trim }: Look): string {
  return (
    ink.shape(
      "-62 -62!, -56 -98, -26 -130, 16 -134, 52 -112, 66 -76!, 40 -82, 0 -80, -30 -70",
      main,
      {
        material: "steel",
        shadow: 11,
        details:
          ink.fill("-66 -60, -60 -110, -30 -126, -26 -90, -36 -60", darker(main, 0.38), 0.45) +
          ink.line("-40 -90, 0 -102, 54 -98", darker(main, 0.5), 2.2) +
          rivet(ink, -36, -84, 2.4, metal),
        bands: [
          { along: "-66 -62, -30 -70, 0 -80, 40 -82, 70 -76", colour: darker(main, 0.3), width: 4 },
        ],
      },
    ) +
    ink.shape("14 -128!, 30 -120!, 26 -102, 14 -94!, 4 -104, 2 -122!", trim, {
      material: "gold",
      shadow: 2,
      lineWidth: 2.4,
    })
  );
}

/**
 * Paints the mask, the filter and then two lenses from triples of centre and radius. Every part of
 * a lens scales with the radius: 16 gives a rim of 16 by 16.32, glass of 11.2, a glow of 17.6 and
 * a spark of 3.84 by 4.8. The spark is shifted by a fixed 3 and -4. The smaller second lens,
 * radius 12, belongs to the far side of the turned face. Each triple needs all three numbers, as
 * the exclamation marks switch off the check for missing ones.
 */
function gasMaskFace(ink: Ink, { leather, metal, glow }: Look): string {
  // The hood of rubberMask uses the plain leather colour, so this darker tone keeps the mask
  // distinct from it.
  const rubber = darker(leather, 0.3);
  return (
    ink.shape(
      "-34 -70, -18 -84, 20 -84, 46 -80, 50 -56, 48 -28, 36 0, 14 8, -8 4, -26 -16, -36 -44",
      rubber,
      {
        material: "leather",
        shadow: 8,
        gloss: 0.4,
        details:
          ink.line("-30 -52, -16 -54, -10 -50", INK, 2.2) +
          ink.line("-20 -20, -4 -24, 8 -20", INK, 2.2),
      },
    ) +
    ink.shape("20 -34!, 46 -38!, 66 -22!, 62 4!, 38 10!, 20 -4!", metal, {
      material: "steel",
      shadow: 5,
      details: ink.line("M34 -36 L36 8 M46 -36 L48 8 M57 -30 L58 6", INK, 2.4),
    }) +
    [
      [4, -52, 16],
      [38, -54, 12],
    ]
      .map(
        ([x, y, r]) =>
          ink.shape(ellipse(x!, y!, r!, r! * 1.02), metal, {
            material: "steel",
            shadow: 3,
            lineWidth: 2.8,
          }) +
          ink.shape(ellipse(x!, y!, r! * 0.7), darker(glow, 0.25), {
            material: "gem",
            shadow: 2,
            lineWidth: 1.8,
            over:
              ink.glow(x!, y!, r! * 1.1, glow, 0.8) +
              ink.fill(ellipse(x! + 3, y! - 4, r! * 0.24, r! * 0.3), "#ffffff", 0.9),
          }),
      )
      .join("")
  );
}

/**
 * The beak is painted over the face, and the lens over the beak, whose root it partly covers: the
 * rim reaches x = 22 and the beak begins near 12. The glass has its centre 1 unit to the right of
 * the rim's, which leaves a metal ring 7 wide on the left and 5 on the right. No headgear is
 * included, so callers add a hood or helmet afterwards.
 */
function ravenFace(ink: Ink, { second, leather, metal, glow }: Look): string {
  return (
    ink.shape("-34 -30, -40 -66, -20 -92, 20 -92, 44 -78, 50 -56, 44 -20, 20 4, -10 2", leather, {
      material: "leather",
      shadow: 8,
    }) +
    ink.shape("14 -66, 44 -70, 84 -54, 116 -26, 128 8!, 100 -8, 66 -14, 34 -12, 12 -20", second, {
      material: "leather",
      shadow: 8,
      details:
        ink.line("20 -32, 66 -36, 100 -20, 124 4", darker(second, 0.5), 2.4) +
        ink.line("M36 -70 L30 -12 M58 -68 L52 -14", darker(second, 0.5), 2) +
        [30, 48, 68].map((x) => ink.fill(ellipse(x, -24, 2.2), INK)).join(""),
    }) +
    ink.shape(ellipse(4, -56, 18), metal, { material: "steel", shadow: 4 }) +
    ink.shape(ellipse(5, -56, 12), glow, {
      material: "gem",
      shadow: 3,
      lineWidth: 2.2,
      over: ink.glow(5, -56, 18, glow, 0.8) + ink.fill(ellipse(8, -61, 3, 4), "#ffffff", 0.9),
    })
  );
}

/**
 * Open at the front, so it belongs after ravenFace, whose edges it covers. The trim band follows
 * the opening from the chin up over the brow, a unit or two off the outline's own points, and has
 * to move with them.
 */
function ravenHood(ink: Ink, { main, trim }: Look): string {
  return ink.shape(
    "-40 20!, -60 -20, -62 -76, -44 -118, -6 -136, 36 -126, 58 -92, 56 -68!, 34 -82, 8 -86, -12 -74, -20 -46, -14 -14, 6 6!, -12 22",
    main,
    {
      shadow: 11,
      details:
        ink.fill("-66 -130, -34 -106, -36 -40, -24 20, -66 20", darker(main, 0.4), 0.5) +
        ink.line("-50 -104, -38 -70, -42 -20", darker(main, 0.5), 2.2),
      bands: [
        { along: "8 8, -14 -12, -20 -46, -12 -74, 8 -86, 34 -82, 58 -68", colour: trim, width: 4 },
      ],
    },
  );
}

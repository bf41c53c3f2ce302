// Torsos in cloth: robes, uniforms, vests, suits. Pivot: centre of the hips; the neck stands near 4, -98.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse } from "../../art/path";
import { type Drawing, rivet } from "./drawing";

/**
 * Draws the clothed upper body of a figure, one function per garment, each returning markup built
 * from pieces stacked back to front: body outline with its shading, then collar, straps or belt,
 * then buckle or gem. The outline here is shared by robe, uniform, vest and labCoat, so a change
 * to it moves all four, and their shading and bands are placed by hand to fit it. The other
 * garments bring outlines of their own. The body is turned to the right, so front seams and
 * buckles lie right of x 0 and the dark side fill lies on the left.
 */
const SHOULDERED =
  "-20 -106, -54 -94, -60 -62, -50 -24, -44 10!, 44 10!, 50 -24, 60 -64, 50 -94, 22 -106";

export const CLOTHED_TORSOS = {
  /** A mage's robe with a broad collar and a sash. */
  robe(ink, look) {
    const { main, second, trim, glow } = look;
    // The front panel is filled in the second colour, then a strip along its left side is darkened
    // as a fold. The two bands trace the panel's long edges, so they must move with it. Collar and
    // sash come after the body and cover the panel's ends; the gem goes last, on the sash.
    return (
      ink.shape(SHOULDERED, main, {
        shadow: 12,
        details:
          ink.fill("-66 -110, -20 -108, -10 -50, -18 14, -66 14", darker(main, 0.36), 0.45) +
          ink.fill("2 -104!, 28 -104!, 36 -50, 32 14!, 6 14!, 6 -50", second) +
          ink.fill("2 -104!, 12 -104!, 16 14!, 6 14!, 6 -50", darker(second, 0.25), 0.7) +
          ink.line("-34 -70, -30 -34, -36 0", darker(main, 0.5), 2.4),
        bands: [
          { along: "2 -106, 7 -50, 6 14", colour: trim, width: 5 },
          { along: "28 -106, 37 -50, 33 14", colour: trim, width: 5 },
        ],
      }) +
      ink.shape(
        "-34 -100, -46 -92!, -30 -70, 4 -60!, 38 -72, 48 -94!, 30 -106, 4 -92",
        darker(main, 0.2),
        { shadow: 5, trim: [trim, 3] },
      ) +
      ink.shape("-48 -10!, 0 0, 47 -11!, 48 8!, 0 20, -48 10!", second, {
        shadow: 5,
        trim: [trim, 2.4],
      }) +
      ink.shape(ellipse(16, 4, 11, 11), glow, { material: "gem", shadow: 3, trim: [trim, 2.6] })
    );
  },
  /** An officer's coat: buttons, sash, high collar. */
  uniform(ink, look) {
    const { main, second, trim, gem } = look;
    // Four heights with two buttons at each give eight rivets. The right one sits 1 unit higher to
    // follow the turn of the body: for -76 they land at 4, -76 and 28, -77. The result is one
    // string because it is added to the coat's details.
    const buttons = [-76, -58, -40, -22]
      .map((y) => rivet(ink, 4, y, 3, trim) + rivet(ink, 28, y - 1, 3, trim))
      .join("");
    // The buttons come after the shade and the seam, so neither dulls them. The collar overlaps
    // the coat's neck, and the buckle is drawn after the belt it closes. The line on the buckle
    // returns to its first point, 11, -2, to form a whole frame.
    return (
      ink.shape(SHOULDERED, main, {
        material: "leather",
        shadow: 12,
        details:
          ink.fill("-66 -110, -20 -108, -10 -50, -18 14, -66 14", darker(main, 0.36), 0.45) +
          ink.line("16 -104, 18 -50, 17 12", darker(main, 0.6), 2.4) +
          buttons,
        bands: [{ along: "-52 -84, 0 -46, 56 -4", colour: gem, width: 13 }],
      }) +
      ink.shape("-24 -96, -26 -114, 4 -108, 32 -116, 34 -98, 20 -86, 4 -84, -14 -86", main, {
        shadow: 5,
        trim: [trim, 3],
      }) +
      ink.shape("-46 -8!, 0 2, 45 -9!, 46 8!, 0 18, -46 10!", second, {
        material: "leather",
        shadow: 4,
      }) +
      ink.shape("4 -8!, 28 -10!, 29 14!, 5 16!", trim, {
        material: "gold",
        shadow: 3,
        details: ink.line("11 -2, 22 -3, 22 8, 11 9, 11 -2", darker(trim, 0.5), 2.4),
      })
    );
  },
  /** Shirt below a soldier's vest with pouches. */
  vest(ink, look) {
    const { main, leather, metal, trim } = look;
    // Draws a pouch from its top left corner, slightly skewed. For -36, -46 the corners are -36,
    // -46, then -14, -47, then -14, -25, then -35, -24; the flap line lies at y -38 from x -38 to
    // -12, past both sides, and the stud sits at -25, -35.
    const pouch = (x: number, y: number) =>
      ink.shape(
        `${x} ${y}!, ${x + 22} ${y - 1}!, ${x + 22} ${y + 21}!, ${x + 1} ${y + 22}!`,
        lighter(leather, 0.12),
        {
          material: "leather",
          shadow: 3,
          lineWidth: 2.6,
          details:
            ink.line(`M${x - 2} ${y + 8} H${x + 26}`, darker(leather, 0.6), 2.2) +
            rivet(ink, x + 11, y + 11, 2, metal),
        },
      );
    // The vest is narrower than the shirt, which therefore shows at the shoulders and sides.
    // Pouches must follow the vest or it would cover them. The second ends at x 12 and the third
    // starts at 22, which leaves the vest's opening near x 16 in view.
    return (
      ink.shape(SHOULDERED, main, {
        shadow: 12,
        details: ink.fill("-66 -110, -26 -108, -22 -50, -26 14, -66 14", darker(main, 0.36), 0.5),
      }) +
      ink.shape(
        "-36 -98!, -20 -84, 2 -74, 26 -84, 44 -100!, 50 -60, 44 2!, -42 4!, -48 -50",
        leather,
        {
          material: "leather",
          shadow: 10,
          details:
            ink.fill("-50 -100, -16 -90, -12 -40, -18 8, -50 8", darker(leather, 0.4), 0.4) +
            ink.line("14 -78, 16 -40, 15 4", INK, 2.6),
          bands: [{ along: "-48 -62, 0 -54, 50 -64", colour: darker(leather, 0.35), width: 7 }],
        },
      ) +
      pouch(-36, -46) +
      pouch(-10, -43) +
      pouch(22, -46) +
      ink.shape("-46 -8!, 0 2, 45 -9!, 46 8!, 0 18, -46 10!", darker(leather, 0.4), {
        material: "leather",
        shadow: 4,
      }) +
      ink.shape("6 -7!, 26 -9!, 27 12!, 7 14!", trim, { material: "gold", shadow: 3 })
    );
  },
  /** Tight suit with panels and a shining line. */
  suit(ink, look) {
    const { main, second, metal, glow, trim } = look;
    // The chest panel is filled first and then edged with ink through the same points, but the
    // edge is left open at the top between 0, -86 and 32, -86. Change both lists together. The
    // shining line starts on the panel's lower edge at 15, -42 and runs down behind the belt,
    // where the round gem takes over.
    return (
      ink.shape(
        "-18 -104, -46 -94, -50 -70, -40 -40, -28 -14, -34 10!, 34 10!, 30 -14, 44 -42, 52 -70, 44 -94, 20 -104",
        main,
        {
          shadow: 11,
          gloss: 0.25,
          details:
            ink.fill("-60 -110, -16 -104, -8 -50, -14 14, -60 14", darker(main, 0.36), 0.45) +
            ink.fill("0 -86, 32 -86, 44 -62, 26 -42, 4 -42, -10 -60", second, 0.95) +
            ink.line("0 -86, -10 -60, 4 -42, 26 -42, 44 -62, 32 -86", INK, 2.4) +
            ink.line("15 -42, 16 -20, 15 12", glow, 4.5) +
            ink.line("15 -42, 16 -20, 15 12", lighter(glow, 0.8), 1.6),
        },
      ) +
      ink.shape("-22 -94, -20 -112, 4 -106, 26 -114, 30 -96, 16 -86, -8 -86", metal, {
        material: "steel",
        shadow: 4,
        trim: [trim, 2.4],
      }) +
      ink.shape("-36 -8!, 0 0, 35 -9!, 36 7!, 0 16, -37 8!", metal, {
        material: "steel",
        shadow: 4,
      }) +
      ink.shape(ellipse(16, 3, 10, 10), glow, { material: "gem", shadow: 3 })
    );
  },
  /** Torn shirt, ribs showing. */
  rags(ink, look) {
    const { skin, main, leather } = look;
    // The bare body is drawn whole, ribs included, and the shirt is two separate pieces laid on
    // it. At y -50 the left piece ends at x 4 and the right one starts near 26, and the ribs show
    // through this gap. For -62 a rib runs from -30, -62 through 4, -54 to 38, -64. The belt comes
    // last, across both torn pieces.
    return (
      ink.shape(
        "-18 -102, -44 -94, -50 -68, -40 -36, -34 10!, 32 10!, 40 -40, 50 -70, 42 -94, 20 -102",
        skin,
        {
          material: "skin",
          shadow: 11,
          details: [-62, -48, -34]
            .map((y) => ink.line(`-30 ${y}, 4 ${y + 8}, 38 ${y - 2}`, darker(skin, 0.4), 2.2))
            .join(""),
        },
      ) +
      ink.shape(
        "-46 -96!, -18 -100, -4 -84!, 4 -50!, -6 -58!, -2 -26!, -14 -36!, -12 6!, -38 8!, -42 -34, -52 -68",
        main,
        {
          shadow: 8,
          details: ink.line("-30 -90, -28 -50, -30 0", darker(main, 0.5), 2.2),
        },
      ) +
      ink.shape(
        "30 -102!, 46 -94, 54 -68, 44 -34, 38 8!, 26 0!, 28 -22!, 18 -16!, 26 -54!, 22 -80!",
        main,
        { shadow: 6 },
      ) +
      ink.shape("-36 -6!, 0 2, 35 -7!, 36 7!, 0 15, -36 9!", leather, {
        material: "leather",
        shadow: 4,
      })
    );
  },
  /** Swollen protective suit with hoses to the tanks on the back. */
  hazard(ink, look) {
    const { main, metal, glow, trim, leather } = look;
    // Three strokes along one path make a tube: ink 13 wide, metal 7.5, and a thin highlight. The
    // ink stays visible for 2.75 units on either side, (13 - 7.5) / 2, as the outline. The order
    // is essential, since the widest stroke would hide the others.
    const hose = (line: string) =>
      ink.line(line, INK, 13) +
      ink.line(line, darker(metal, 0.2), 7.5) +
      ink.line(line, lighter(metal, 0.6), 2, 0.8);
    // Both hoses end inside the steel disc, at 8, -44 and 32, -50, about 11 and 17 units from its
    // centre with a radius of 21. The disc is drawn after them and hides the ends. Moving the disc
    // means moving the hose ends, the lens and its glow, which repeat the centre 18, -40.
    return (
      ink.shape(
        "-24 -108, -60 -94, -70 -54, -62 -12, -46 14!, 46 14!, 64 -14, 72 -56, 58 -94, 26 -108",
        main,
        {
          material: "leather",
          shadow: 14,
          gloss: 0.3,
          details:
            ink.fill("-76 -110, -22 -108, -8 -50, -18 18, -76 18", darker(main, 0.36), 0.45) +
            ink.line("-60 -30, 0 -18, 64 -32", darker(main, 0.5), 2.6) +
            ink.line("14 -104, 18 -40, 14 14", darker(main, 0.5), 2.6),
        },
      ) +
      hose("-58 -84, -30 -70, -6 -58, 8 -44") +
      hose("60 -84, 46 -66, 32 -50") +
      ink.shape(ellipse(18, -40, 21), metal, { material: "steel", shadow: 5, trim: [trim, 2.4] }) +
      ink.shape(ellipse(18, -40, 12), glow, {
        material: "gem",
        shadow: 3,
        lineWidth: 2.4,
        over: ink.glow(18, -40, 16, glow, 0.8),
      }) +
      ink.shape("-54 -4!, 0 8, 54 -5!, 54 12!, 0 24, -54 14!", leather, {
        material: "leather",
        shadow: 5,
      })
    );
  },
  /** White coat over a shirt, pens in its pocket. */
  labCoat(ink, look) {
    const { main, second, gem, glow } = look;
    // The whole coat is a single shape with everything else as details, so their order does the
    // layering: shirt, then tie, then the ink of the lapels over both. The pens follow the pocket
    // and overlap its upper edge by a few units. The buttons at x 24 stay right of the seam at 18.
    return ink.shape(SHOULDERED, main, {
      shadow: 12,
      details:
        ink.fill("-66 -110, -20 -108, -10 -50, -18 14, -66 14", darker(main, 0.28), 0.45) +
        ink.fill("0 -108!, 30 -108!, 34 -60, 18 -20!, 4 -60", second) +
        ink.fill("12 -104!, 20 -104!, 22 -50!, 17 -38!, 11 -52!", gem) +
        ink.line("0 -106, 4 -60, 18 -20!, 34 -60, 30 -106", INK, 2.6) +
        ink.line("18 -20, 18 14", INK, 2.4) +
        ink.fill("-34 -60!, -10 -56!, -12 -34!, -34 -36!", darker(main, 0.2)) +
        ink.line("-28 -56, -28 -68", glow, 4) +
        ink.line("-20 -55, -20 -66", gem, 4) +
        [-8, 6].map((y) => rivet(ink, 24, y, 2.4, second)).join(""),
    });
  },
  /** A pelt with a strap across. */
  fur(ink, look) {
    const { hair, skin, leather, trim } = look;
    // The bare chest is a patch of skin colour painted on the pelt, with its muscle lines after
    // it. The strap runs from the upper left to the lower right; both rivets and the gold clasp at
    // -2, -48 lie on its middle line, so they have to shift with it.
    return (
      ink.shape(
        "-20 -102, -48 -92, -58 -66!, -50 -56, -58 -36!, -46 -26, -50 0!, -30 14, 30 14, 50 0!, 46 -24, 60 -36!, 50 -56, 60 -68!, 46 -92, 20 -102",
        hair,
        {
          material: "hair",
          shadow: 12,
          details:
            ink.fill("-4 -78, 34 -78, 42 -40, 30 12, 0 12, -12 -36", skin, 0.9) +
            ink.line("6 -60, 14 -54, 24 -60", darker(skin, 0.3), 2) +
            ink.line("4 -34, 14 -28, 26 -34", darker(skin, 0.3), 2),
        },
      ) +
      ink.shape("-56 -78!, -46 -92!, 48 -18!, 42 -2!", leather, {
        material: "leather",
        shadow: 4,
        details: rivet(ink, -30, -68, 2.4, trim) + rivet(ink, 22, -28, 2.4, trim),
      }) +
      ink.shape(ellipse(-2, -48, 10), trim, { material: "gold", shadow: 3 })
    );
  },
  /** Slabs of rock with fire between them. */
  stone(ink, look) {
    const { skin, glow, second } = look;
    // A wide ink stroke below a narrow glowing one leaves a dark rim of 1.6 units on either side,
    // (6 - 2.8) / 2.
    const crack = (line: string) => ink.line(line, INK, 6) + ink.line(line, glow, 2.8);
    // The cracks share the points -14, -50 and 20, -42, which joins them into one net; moving such
    // a point in one crack alone breaks it apart. The dark side fill also turns at -14, -50, so
    // its upper edge is hidden by the first crack. The patch on the left shoulder is a separate
    // shape because it rises above the rock's outline.
    return (
      ink.shape(
        "-30 -106!, -66 -96!, -78 -62!, -60 -26!, -46 12!, 46 12!, 62 -28!, 80 -64!, 64 -98!, 30 -108!",
        skin,
        {
          material: "steel",
          shadow: 14,
          details:
            ink.fill("-80 -110!, -24 -106!, -14 -50!, -26 14!, -80 14!", darker(skin, 0.35), 0.45) +
            ink.fill("20 -104!, 62 -96!, 50 -76!, 24 -84!", lighter(skin, 0.25), 0.6) +
            crack("-24 -106!, -14 -50!, -34 -30!, -26 14!") +
            crack("-14 -50!, 20 -42!, 34 -60!, 78 -62!") +
            crack("20 -42!, 24 -16!, 14 12!"),
        },
      ) + ink.shape("-66 -92, -48 -112, -20 -108, -22 -94, -40 -92, -52 -80", second, { shadow: 5 })
    );
  },
} satisfies Record<string, Drawing>;

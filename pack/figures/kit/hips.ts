// What hangs from the belt. Pivot: centre of the hips.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse, tube } from "../../art/path";
import { alongCurve, type Drawing, rivet } from "./drawing";
import { tentacle } from "./tentacle";

/**
 * Draws whatever takes the place of clothing or lower body at the hips, one function for each
 * kind. Each takes the pen and the look and returns a single string, in which later pieces lie
 * over earlier ones. Points are measured from the centre of the hips, with y growing downwards.
 * The entries do not call each other and share no state; the curved bodies lean on tube,
 * alongCurve and tentacle for their outlines. The satisfies clause types the parameters and keeps
 * the keys literal.
 */
export const HIPS = {
  // The cloth goes first so that the metal plate overlaps its left edge. Both rivets are given
  // only a position and rely on the defaults of rivet.
  tabard(ink, look) {
    const { main, trim, metal } = look;
    return (
      ink.shape("-4 6!, 34 2!, 42 34, 37 58!, 18 74!, -4 60!, -8 30", main, {
        shadow: 8,
        trim: [trim, 4],
        details:
          ink.fill("-10 4, 6 4, 4 70, -12 60", darker(main, 0.4), 0.5) +
          ink.line("24 8, 28 36, 24 66", darker(main, 0.4), 2),
      }) +
      ink.shape("-42 2!, -2 10!, 2 38, -18 56!, -44 44, -50 22", metal, {
        material: "metal",
        shadow: 7,
        details:
          ink.line("-50 16, -24 24, 2 22", INK, 2) +
          ink.line("-50 32, -24 40, 2 36", INK, 2) +
          rivet(ink, -38, 12) +
          rivet(ink, -10, 17),
      })
    );
  },
  // The underskirt in the second colour goes first, then the two panels of the overskirt. The
  // panels do not meet: at y = 58 the left one ends at x 18 and the right one starts near 37, and
  // the underskirt shows in between. Without it the gown would have a hole there.
  gown(ink, look) {
    const { main, trim, second } = look;
    return (
      ink.shape("-20 0, 26 0, 44 40, 54 92, 24 106, -10 100, -30 60", second, {
        shadow: 8,
        details:
          ink.line("14 8, 24 50, 24 104", darker(second, 0.35), 2.4) +
          ink.line("0 8, 2 50, -2 100", darker(second, 0.35), 2.4),
        bands: [{ along: "60 88, 24 100, -14 94", colour: trim, width: 3.4 }],
      }) +
      ink.shape(
        "-28 -4!, 2 4, 16 20, 18 58, 4 96, -12 112!, -40 106, -80 116!, -74 80, -48 36",
        main,
        {
          shadow: 11,
          trim: [trim, 3.4],
          details:
            ink.fill("-30 0, -14 0, -22 50, -40 116, -66 116, -40 50", darker(main, 0.4), 0.5) +
            ink.line("-2 8, -2 56, -18 108", darker(main, 0.45), 2.4) +
            ink.line("-26 20, -42 60, -60 108", lighter(main, 0.3), 2, 0.6),
        },
      ) +
      ink.shape("14 2!, 30 -4!, 50 34, 70 80, 72 100!, 50 92, 34 50", main, {
        shadow: 7,
        trim: [trim, 3.4],
      })
    );
  },
  // Unlike the gown and the robe, the coat has no inner layer. Around y 50 nothing is painted
  // between x 2 and about 38, so whatever was drawn before it stays visible.
  coat(ink, look) {
    const { main, trim } = look;
    return (
      ink.shape("-50 4!, 4 10!, 2 50, -12 84!, -44 80, -72 88!, -66 44", main, {
        material: "leather",
        shadow: 10,
        details:
          ink.fill("-50 4, -30 4, -38 90, -64 90", darker(main, 0.4), 0.5) +
          ink.line("-24 10, -30 46, -40 82", darker(main, 0.5), 2.2) +
          ink.line("0 10, -3 48, -16 82", lighter(main, 0.35), 1.4, 0.8),
        bands: [{ along: "-74 82, -44 73, -8 78", colour: trim, width: 3 }],
      }) +
      ink.shape("34 8!, 50 4!, 64 40, 64 74!, 46 72, 38 44", main, {
        material: "leather",
        shadow: 6,
      })
    );
  },
  // The belt covers the upper edge of the cloth, and the bone ornament covers the middle of the
  // belt. The ornament's colour is fixed, so it stays the same in every look.
  loin(ink, look) {
    const { main, leather } = look;
    return (
      ink.shape(
        "-28 2!, 32 0!, 34 26, 28 50!, 22 40!, 14 60!, 6 44!, -4 56!, -10 38!, -24 44!, -30 22",
        main,
        {
          shadow: 8,
          details:
            ink.line("4 8, 4 28, 0 50", darker(main, 0.45), 2.2) +
            ink.line("20 8, 22 28, 18 50", darker(main, 0.45), 2.2),
        },
      ) +
      ink.shape("-32 -8!, 0 0, 34 -9!, 35 7!, 0 15, -33 8!", leather, {
        material: "leather",
        shadow: 4,
      }) +
      ink.shape("4 -8, 18 -13, 31 -7, 30 8, 24 16!, 17 13, 10 16!, 4 8", "#efe3c6", {
        material: "steel",
        shadow: 4,
        lineWidth: 2.8,
        details:
          ink.fill(ellipse(12, 0, 3.4, 4), INK) +
          ink.fill(ellipse(24, 0, 3, 4), INK) +
          ink.fill("17 5!, 20 9!, 16 9!", INK),
      })
    );
  },
  // The plate is painted in main although its material is metal; the look's metal colour goes only
  // to the rivet.
  mech(ink, look) {
    const { metal, main } = look;
    return ink.shape("-40 0!, 40 0!, 34 26, 14 38!, -8 38!, -32 26", main, {
      material: "metal",
      shadow: 8,
      details:
        ink.line("-16 0, -8 38", INK, 2.2) +
        ink.line("26 0, 18 38", INK, 2.2) +
        rivet(ink, 5, 12, 2.8, metal),
    });
  },
  /** Belt with pouches over trousers. */
  pouches(ink, look) {
    const { main, leather, trim } = look;
    // x and y are the upper left corner. A pouch is 24 wide and 24 high and narrows by 2 on each
    // side: -36 and 6 give the corners -36 6, -12 6, -14 30 and -34 30. The flap line sags by 4 in
    // the middle and runs 2 past both sides.
    const pouch = (x: number, y: number) =>
      ink.shape(`${x} ${y}!, ${x + 24} ${y}!, ${x + 22} ${y + 24}, ${x + 2} ${y + 24}`, leather, {
        material: "leather",
        shadow: 4,
        details: ink.line(
          `${x - 2} ${y + 9}, ${x + 12} ${y + 13}, ${x + 26} ${y + 9}`,
          darker(leather, 0.55),
          2.2,
        ),
      });
    // Trousers, belt, pouches, buckle: the pouches have to follow the belt because their tops
    // overlap it, and the buckle ends up on top of everything.
    return (
      ink.shape("-38 -2!, 38 -4!, 42 22, 30 34, 6 30, -8 34, -30 36, -44 22", main, {
        shadow: 7,
        details: ink.line("2 4, 0 20, -4 34", darker(main, 0.5), 2.4),
      }) +
      ink.shape("-38 -6!, 0 3, 37 -7!, 38 8!, 0 17, -38 9!", darker(leather, 0.35), {
        material: "leather",
        shadow: 4,
      }) +
      pouch(-36, 6) +
      pouch(-8, 12) +
      ink.shape("14 -6!, 30 -8!, 31 10!, 15 13!", trim, { material: "gold", shadow: 3 })
    );
  },
  /** A man's long robe, open in front. */
  robe(ink, look) {
    // The inner robe is painted first and fills the gap between the two outer panels. On the left
    // panel a single band trims both hem and front edge: it runs along the bottom to -12 100, then
    // climbs to 6 10.
    const { main, second, trim } = look;
    return (
      ink.shape("-10 0, 36 0, 46 50, 50 96, 20 104, -20 100", second, {
        shadow: 8,
        details: ink.line("14 8, 18 50, 16 104", darker(second, 0.4), 2.4),
      }) +
      ink.shape("-44 0!, 6 8!, 8 50, -4 98, -14 110!, -40 104, -76 112!, -68 70, -50 30", main, {
        shadow: 11,
        details:
          ink.fill("-44 0, -24 4, -32 50, -44 114, -70 114, -50 40", darker(main, 0.4), 0.5) +
          ink.line("-10 12, -12 56, -24 106", darker(main, 0.5), 2.4),
        bands: [{ along: "-78 104, -40 94, -12 100, 0 74, 6 10", colour: trim, width: 5 }],
      }) +
      ink.shape("34 2!, 46 -2!, 62 40, 70 96!, 52 94, 42 50", main, { shadow: 7, trim: [trim, 3] })
    );
  },
  /** Smoke instead of legs. */
  smoke(ink, look) {
    // The glow goes first so that it shines out from behind the smoke instead of veiling it. The
    // same colour returns as a thin line down the middle.
    const { main, glow } = look;
    return (
      ink.glow(0, 70, 60, glow, 0.35) +
      ink.shape(
        "-42 -6, 42 -8, 50 26, 36 54, 46 78!, 24 72, 14 98, 20 126!, -4 108, -16 134!, -24 100, -48 106!, -40 70, -56 40",
        darker(main, 0.1),
        {
          shadow: 12,
          coolRim: 0.7,
          details:
            ink.line("-20 6, -16 50, -26 92", darker(main, 0.5), 3) +
            ink.line("16 4, 14 44, 8 100", darker(main, 0.5), 3) +
            ink.line("0 20, -4 60, 0 100", glow, 2, 0.6),
        },
      )
    );
  },
  /** The lower body of a serpent, curled under itself. */
  serpentTail(ink, look) {
    const { skin, second } = look;
    // The body and its cross lines are both built from this one curve, so bending it keeps the
    // lines on the body.
    const line = "0 -6, 14 40, -10 82, -52 96, -86 74, -78 44";
    return ink.shape(tube(line, 74, 4), skin, {
      material: "skin",
      shadow: 13,
      details: alongCurve(line, 10, 0.04, 0.86, ([x, y], [dx, dy], t) => {
        // Shrinks with t as the tail gets thinner. At the two limits handed to alongCurve, 0.04
        // gives 28.98 and 0.86 gives 8.07; even at 1 it would still be 4.5.
        const width = 30 * (1 - t * 0.85);
        // Draws one line from the middle of the body to one side, since dy and -dx form the
        // direction at right angles to the curve. Heading straight down, with dx 0, dy 1 and width
        // 20, a line from 0 0 passes through 12 4 and ends at 26 0. The factor 1.3 carries it out
        // to the edge: near the start 28.98 becomes about 37.7, against half of the tube's 74. The
        // stroke thins along with t too.
        return ink.line(
          [
            [x, y],
            [x + dx * 4 + dy * width * 0.6, y + dy * 4 - dx * width * 0.6],
            [x + dy * width * 1.3, y - dx * width * 1.3],
          ],
          second,
          6 * (1 - t * 0.6),
          0.85,
        );
      }),
    });
  },
  /** Thorax and hanging belly of an insect. */
  abdomen(ink, look) {
    // Each cross line slants, its right end 22 higher than its left: y = 12 gives -56 22, -8 16
    // and 44 0. The glowing patch is added after the lines and so tints them as well.
    const { skin, main, glow } = look;
    return ink.shape("-30 -8, 26 -10, 40 20, 30 56, 2 92, -34 112!, -50 78, -50 30", main, {
      material: "steel",
      shadow: 12,
      details:
        [12, 34, 56, 76]
          .map((y) => ink.line(`-56 ${y + 10}, -8 ${y + 4}, 44 ${y - 12}`, darker(skin, 0.55), 5))
          .join("") + ink.fill("6 10, 26 6, 24 46, 2 80, -14 84", glow, 0.3),
    });
  },
  /** A scorpion's body with its legs; the feet stand 108 below the hips. */
  scorpion(ink, look) {
    const { main, trim, second } = look;
    // A leg tapers from 20 at the body to 3 at the foot, so the points have to be listed from the
    // body outwards.
    const leg = (line: string, colour: string) =>
      ink.shape(tube(line, 20, 3), colour, { material: "steel", shadow: 5 });
    // The darker tone sets the three far legs apart from the near ones, which use main like the
    // body.
    const behind = darker(main, 0.45);
    // The body lies between the two sets of legs: it hides the roots of the far three, and the
    // near three are painted over it. The far feet end at y 94 to 96 and the near ones at 108,
    // which makes the far ones seem to stand further back.
    return (
      leg("-60 10, -112 -10, -128 40, -146 94", behind) +
      leg("-10 20, 10 30, 14 66, 8 96", behind) +
      leg("50 10, 96 -6, 112 40, 128 94", behind) +
      ink.shape("-112 14, -90 -18, -30 -30, 30 -24, 62 -4, 66 28, 30 44, -40 46, -96 38", main, {
        material: "steel",
        shadow: 13,
        details:
          [-78, -46, -14, 20]
            .map((x) => ink.line(`${x} -36, ${x + 10} 6, ${x + 2} 52`, darker(main, 0.55), 3))
            .join("") + ink.fill("-110 30, -40 38, 60 30, 30 56, -90 56", second, 0.7),
        bands: [{ along: "-112 6, -40 -8, 20 -6, 66 14", colour: trim, width: 4 }],
      }) +
      leg("-80 26, -128 12, -146 56, -166 108", main) +
      leg("-30 34, -42 40, -52 72, -64 108", main) +
      leg("38 28, 78 14, 90 60, 104 108", main)
    );
  },
  // Only the courses are set here; tentacle does the drawing. The middle one comes last and lies
  // over the other two where they cross.
  tentacles(ink, look) {
    return (
      tentacle(ink, look, "24 4, 44 44, 34 80, 62 106, 84 96", 38) +
      tentacle(ink, look, "-24 4, -40 44, -28 82, -56 110, -84 100", 40) +
      tentacle(ink, look, "2 4, 6 46, -4 84, 18 112, 44 108", 42)
    );
  },
} satisfies Record<string, Drawing>;

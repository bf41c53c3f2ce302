// Swords, staves and everything that is swung. Pivot: the grip; the blade points up.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse } from "../../art/path";
import type { Drawing } from "./drawing";

/**
 * Turns a pen and a figure's colours into the markup of one swung thing, with one function per
 * entry. An entry takes the colours it needs from look, draws its pieces and joins the strings
 * with +; later strings are painted over earlier ones, so the order of the pieces decides which
 * joints are hidden. With y growing downwards and the grip at 0, heads and blades have negative y
 * and butts positive. The entries do not call one another. The satisfies clause types ink and look
 * while BLADES keeps its exact key names.
 */
export const BLADES = {
  staff(ink, look) {
    const { trim, leather, glow } = look;
    // The glow comes after the shaft but before the fork, so it lights the wood and stays behind
    // gold and gem. The gem ends at y -168, just above the fork's inner floor at -166. The collar
    // must come last: it spans -152 to -136 and hides where the shaft top (-150) meets the fork's
    // foot (-146).
    return (
      ink.shape("-5 -150!, 6 -150!, 6 110, 0 122!, -5 110", leather, {
        material: "leather",
        shadow: 3,
        details: ink.line("M-8 -120 L8 -110 M-8 -100 L8 -90 M-8 60 L8 70 M-8 80 L8 90", trim, 4),
      }) +
      ink.glow(0, -190, 62, glow, 0.85) +
      ink.shape(
        "-10 -146!, -40 -168, -44 -206, -16 -238!, -24 -206, -14 -178, 0 -166, 14 -178, 24 -206, 16 -238!, 44 -206, 40 -168, 10 -146!",
        trim,
        { material: "gold", shadow: 5 },
      ) +
      ink.shape("0 -228!, 15 -200!, 0 -168!, -15 -200!", glow, {
        material: "gem",
        shadow: 0,
        over:
          ink.fill("0 -228!, 0 -168!, -15 -200!", lighter(glow, 0.55), 0.6) +
          ink.fill("0 -228!, 15 -200!, 4 -202!", "#fff", 0.75),
      }) +
      ink.shape("-11 -152!, 11 -152!, 9 -136!, -9 -136!", trim, { material: "gold", shadow: 3 })
    );
  },
  spear(ink, look) {
    const { blade, trim, leather, glow } = look;
    // Shaft and head overlap by just 2 units (-130 against -128), and the collar from -134 to -116
    // covers that seam. In the head's details the pale fill takes the left half, x 0 to -40; the
    // glowing line follows it so that the half-tone edge at x 0 does not cut through the light.
    return (
      ink.shape("-4.5 -130!, 4.5 -130!, 5 84!, 0 98!, -5 84!", leather, {
        material: "leather",
        shadow: 3,
        details: ink.line(
          "M-8 -20 L8 -12 M-8 -8 L8 0 M-8 4 L8 12 M-8 16 L8 24",
          lighter(leather, 0.3),
          3,
        ),
      }) +
      ink.shape(
        "0 -228!, 22 -180, 16 -160!, 34 -172!, 30 -144, 9 -128!, -9 -128!, -30 -144, -34 -172!, -16 -160!, -22 -180",
        blade,
        {
          material: "metal",
          shadow: 0,
          details:
            ink.fill("0 -230!, 0 -120!, -40 -120!, -40 -200!", lighter(blade, 0.4), 0.65) +
            ink.line("0 -214, 0 -140", glow, 4) +
            ink.line("0 -214, 0 -140", lighter(glow, 0.8), 1.4),
        },
      ) +
      ink.shape("-10 -134!, 10 -134!, 8 -116!, -8 -116!", trim, { material: "gold", shadow: 3 })
    );
  },
  /** As long as its bearer, with a jagged edge of fire. */
  greatsword(ink, look) {
    const { blade, trim, leather, glow } = look;
    // The guard is painted over the foot of the blade, which ends at -30, and the grip starts at
    // 0, inside the guard's lower point at 6. The gem likewise starts at 56 to cover the grip's
    // end at 62. Moving one piece means keeping these overlaps, or a gap opens. The bright core
    // line is 8 units shorter at the top and 4 at the bottom than the wide one, so colour
    // surrounds its ends.
    return (
      ink.shape(
        "-20 -30!, -26 -90!, -18 -98!, -24 -170!, -16 -178!, 0 -246!, 16 -178!, 24 -170!, 18 -98!, 26 -90!, 20 -30!",
        blade,
        {
          material: "metal",
          shadow: 6,
          details:
            ink.fill("0 -250!, 40 -180!, 40 -20!, 0 -20!", darker(blade, 0.35), 0.6) +
            ink.line("0 -214, 0 -44", glow, 7) +
            ink.line("0 -206, 0 -48", lighter(glow, 0.7), 2.6),
        },
      ) +
      ink.shape(
        "-58 -48!, -34 -24, 0 -34!, 34 -24, 58 -48!, 50 -12, 14 -2, 0 6!, -14 -2, -50 -12",
        trim,
        { material: "gold", shadow: 5 },
      ) +
      ink.shape("-8 0!, 8 0!, 7 62!, -7 62!", leather, {
        shadow: 3,
        details: ink.line(
          "M-9 10 L9 18 M-9 24 L9 32 M-9 38 L9 46 M-9 52 L9 60",
          darker(leather, 0.5),
          2.4,
        ),
      }) +
      ink.shape("0 56!, 14 70!, 0 86!, -14 70!", look.gem, { material: "gem", shadow: 3 })
    );
  },
  /** Slim curved blade that crackles. */
  stormblade(ink, look) {
    const { blade, trim, leather, glow } = look;
    // The lightning is a line of its own after the blade, not one of the blade's details, because
    // it leaps past the edge: it reaches x 26 at y -186, where the blade is about 22 wide on that
    // side. The guard follows and covers the blade's foot at -26.
    return (
      ink.glow(4, -130, 54, glow, 0.5) +
      ink.shape("-9 -26!, -12 -110, -4 -180, 20 -238!, 22 -176, 12 -110, 9 -26!", blade, {
        material: "metal",
        shadow: 3,
        details: ink.fill(
          "-12 -26, -14 -110, -6 -180, 20 -240, 6 -176, -2 -110, -3 -26",
          lighter(blade, 0.7),
          0.8,
        ),
      }) +
      ink.line(
        "-14 -60!, 6 -76!, -10 -104!, 16 -126!, -2 -152!, 26 -186!, 16 -214!",
        lighter(glow, 0.5),
        3,
      ) +
      ink.shape("-22 -32!, 0 -36, 22 -32!, 20 -20!, 0 -16, -20 -20!", trim, {
        material: "gold",
        shadow: 3,
      }) +
      ink.shape("-7 -16!, 7 -16!, 6 56!, -6 56!", leather, {
        shadow: 3,
        details: ink.line(
          "M-8 -6 L8 4 M8 -6 L-8 4 M-8 12 L8 22 M8 12 L-8 22 M-8 30 L8 40 M8 30 L-8 40",
          lighter(leather, 0.35),
          2,
        ),
      })
    );
  },
  // The blade leans to the right, from the grip up to its tip at 54, -178, so the bright strip for
  // the cutting edge lies on the right and the dark groove to its left. The grip hooks the same
  // way, out to x 16 at y 42.
  scimitar(ink, look) {
    const { blade, trim, leather } = look;
    return (
      ink.shape("-10 -18!, -16 -60, -8 -110, 24 -156, 54 -178!, 44 -132, 26 -84, 12 -18!", blade, {
        material: "metal",
        shadow: 5,
        details:
          ink.line("0 -24, 2 -74, 20 -120, 42 -156", darker(blade, 0.5), 2.4) +
          ink.fill("26 -60, 34 -110, 60 -180, 50 -100, 20 -20, 14 -20", lighter(blade, 0.7), 0.8),
      }) +
      ink.shape("-30 -26!, 0 -22, 26 -32!, 24 -14!, 0 -6, -26 -8!", trim, {
        material: "gold",
        shadow: 4,
      }) +
      ink.shape("-7 -6!, 7 -6!, 8 30, 16 42!, -2 44, -8 30", leather, {
        shadow: 3,
        details: ink.line("M-8 6 L8 12 M-8 16 L8 22 M-8 26 L8 32", darker(leather, 0.5), 2),
      })
    );
  },
  rapier(ink, look) {
    const { blade, trim, leather, gem } = look;
    // The cup hides the lowest part of the blade, and its ribs are details of the cup. The bow
    // runs from the cup at 22, -18 down to 12, 38; being 6 wide it touches the pommel, whose right
    // edge is at x 9. The pommel comes last and covers the grip's end, 31 against 34.
    return (
      ink.shape("-5 -20!, -4 -150!, 0 -212!, 4 -150!, 5 -20!", blade, {
        material: "metal",
        shadow: 1,
      }) +
      ink.shape("-30 -20!, -24 -36, 0 -44, 24 -36, 30 -20!, 14 -10, -14 -10", trim, {
        material: "gold",
        shadow: 5,
        details: ink.line("M-20 -38 V-8 M0 -44 V-8 M20 -38 V-8", darker(trim, 0.5), 2),
      }) +
      ink.line("22 -18, 36 8, 12 38", trim, 6) +
      ink.shape("-6 -8!, 6 -8!, 5 34!, -5 34!", leather, { shadow: 2 }) +
      ink.shape(ellipse(0, 40, 9), gem, { material: "gem", shadow: 3 })
    );
  },
  /** Broad chopping blade. */
  cleaver(ink, look) {
    const { blade, metal, leather } = look;
    // The hole near the top is a spot of ink painted on the blade, not a real opening, so nothing
    // behind the figure shows through it. The bright strip on the right marks the cutting side.
    return (
      ink.shape("-16 -22!, -20 -120, -12 -160!, 18 -172, 32 -150!, 26 -80, 16 -22!", blade, {
        material: "metal",
        shadow: 6,
        details:
          ink.fill("16 -16, 22 -80, 24 -160, 44 -160, 40 -20", lighter(blade, 0.7), 0.85) +
          ink.fill(ellipse(0, -142, 5), INK) +
          ink.line("-8 -110, -6 -60, -8 -30", darker(blade, 0.5), 2.4),
      }) +
      ink.shape("-24 -28!, 24 -28!, 22 -14!, -22 -14!", metal, { material: "steel", shadow: 3 }) +
      ink.shape("-8 -14!, 8 -14!, 9 36!, -7 38!", leather, {
        material: "leather",
        shadow: 3,
        details: ink.line("M-9 0 H10 M-9 12 H10 M-9 24 H10", darker(leather, 0.55), 2.2),
      })
    );
  },
  axe(ink, look) {
    const { blade, leather, trim } = look;
    // The head is laid over the shaft and the gold band over the head. The band's height, -146 to
    // -120, stays within that of the head at the shaft, -154 to -112, so it seems to strap the
    // head on.
    return (
      ink.shape("-6 -164!, 7 -164!, 8 38!, -7 38!", leather, {
        material: "leather",
        shadow: 3,
        details: ink.line("M-9 0 H10 M-9 12 H10 M-9 24 H10", darker(leather, 0.55), 2.2),
      }) +
      ink.shape("-12 -154!, 16 -154!, 62 -178!, 72 -132, 58 -84!, 16 -112!, -12 -112!", blade, {
        material: "metal",
        shadow: 6,
        details: ink.fill("56 -190, 50 -132, 52 -74, 80 -80, 80 -190", lighter(blade, 0.7), 0.85),
      }) +
      ink.shape("-14 -146!, 14 -146!, 14 -120!, -14 -120!", trim, { material: "gold", shadow: 3 })
    );
  },
  /** Of a small ship; the hand covers its ring. */
  anchor(ink, look) {
    const iron = darker(look.metal, 0.25);
    // One closed outline: up the right of the shank, out along the right arm, over the crown at
    // -170, back along the left arm and down. The crown points up, and the shank runs on to 36 so
    // that a hand at 0 has something to hold.
    return (
      ink.shape(
        "-8 36!, 8 36!, 9 -134!, 42 -120, 54 -92!, 68 -96!, 54 -142, 12 -170, -12 -170, -54 -142, -68 -96!, -54 -92!, -42 -120, -9 -134!",
        iron,
        { material: "steel", shadow: 6 },
      ) +
      ink.shape("-34 -66!, 34 -66!, 34 -52!, -34 -52!", look.leather, {
        material: "leather",
        shadow: 3,
      })
    );
  },
  /** A ghostly scythe. */
  scythe(ink, look) {
    const { leather, trim, glow, metal } = look;
    // The glow lies over the shaft but under the blade. Both light lines follow the blade's lower,
    // inner edge a few units inside it, so a change to that edge must be made in them too. The
    // collar, -212 to -166, is last and hides the shaft top and the blade's root.
    return (
      ink.shape("-5 -200!, 6 -200!, 5 112, 0 126!, -5 112", leather, {
        material: "leather",
        shadow: 3,
        details: ink.line("M-8 -120 L8 -110 M-8 -100 L8 -90 M-8 60 L8 70 M-8 80 L8 90", trim, 4),
      }) +
      ink.glow(52, -186, 70, glow, 0.6) +
      ink.shape("-14 -206!, 30 -226, 84 -204, 118 -146!, 76 -172, 34 -180, -10 -172!", metal, {
        material: "metal",
        shadow: 6,
        details:
          ink.line("0 -180, 40 -184, 84 -174, 116 -148", glow, 7) +
          ink.line("0 -180, 40 -184, 84 -174, 116 -148", lighter(glow, 0.8), 2.4),
      }) +
      ink.shape("-16 -212!, 10 -212!, 12 -166!, -14 -166!", trim, { material: "gold", shadow: 3 })
    );
  },
  club(ink, look) {
    const { leather, metal, bone } = look;
    // In each triangle the middle point is the tip; the other two lie inside the club's outline.
    // The top spike, for example, has its base at -160 while the wood reaches -164.
    const spikes = [
      "-24 -120!, -48 -128!, -22 -104!",
      "24 -132!, 48 -142!, 24 -114!",
      "-22 -84!, -44 -84!, -18 -68!",
      "22 -92!, 44 -96!, 20 -74!",
      "-10 -160!, -4 -188!, 10 -160!",
    ];
    // Spikes go first so that the wood covers their bases and they seem to grow out of it. The
    // join with an empty string matters: adding the bare array to a string would put commas
    // between the pieces.
    return (
      spikes.map((spike) => ink.shape(spike, bone, { material: "steel", shadow: 2 })).join("") +
      ink.shape(
        "-8 40!, -9 -20, -22 -70, -28 -130, -14 -164, 14 -164, 28 -134, 22 -72, 9 -20, 8 40!",
        leather,
        {
          material: "leather",
          shadow: 8,
          bands: [
            { along: "M-40 -110 Q0 -100 40 -112", colour: metal, width: 9 },
            { along: "M-40 -70 Q0 -60 40 -72", colour: metal, width: 8 },
          ],
        },
      )
    );
  },
} satisfies Record<string, Drawing>;

// Weapons and what the other hand holds. Pivot: the grip; blade or barrel point up.

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { ellipse } from "../../art/path";
import { type Drawing, EMPTY, sparkle } from "./drawing";

export const WEAPONS = {
  sword(ink, look) {
    const { trim, main, leather } = look;
    return (
      ink.shape(
        "-15 -20!, -17 -120!, -21 -136!, -17 -146!, 0 -196!, 17 -146!, 21 -136!, 17 -120!, 15 -20!",
        "#b7c9e6",
        {
          material: "flat",
          shadow: 0,
          gloss: 0.2,
          warmRim: 0.9,
          details:
            ink.fill("0 -200!, 24 -140!, 24 -10!, 0 -10!", "#64779f") +
            ink.fill("-24 -140!, 0 -200!, 0 -185!, -10 -140!, -9 -10!, -24 -10!", "#eef5ff") +
            ink.fill("-4 -150!, 0 -164!, 4 -150!, 4 -20!, -4 -20!", "#33416b") +
            ink.fill("0 -164!, 4 -150!, 4 -20!, 1 -20!", "#8fb9ff"),
        },
      ) +
      ink.shape(
        "-46 -40!, -30 -22, 0 -30!, 30 -22, 46 -40!, 40 -14, 12 -4, 0 2!, -12 -4, -40 -14",
        trim,
        { material: "gold", shadow: 5 },
      ) +
      ink.shape("-7 0!, 7 0!, 6 34!, -6 34!", leather, {
        shadow: 3,
        details: ink.line("M-8 8 L8 14 M-8 18 L8 24 M-8 28 L8 34", darker(leather, 0.5), 2),
      }) +
      ink.shape(ellipse(0, 42, 11), trim, {
        material: "gold",
        shadow: 4,
        details: ink.fill(ellipse(0, 42, 5), look.gem),
      }) +
      ink.shape("0 -32!, 9 -18, 0 -4!, -9 -18", look.gem, {
        material: "gem",
        shadow: 3,
        lineWidth: 2.6,
      })
    );
  },
  staff(ink, look) {
    const { trim, leather, glow } = look;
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
  gun(ink, look) {
    const { trim, metal, leather, glow } = look; // barrel to -y, top of the gun to -x
    return (
      ink.shape("-12 14!, 14 6!, 24 36, 34 84!, 2 92!, -8 52", leather, {
        material: "leather",
        shadow: 6,
        trim: [trim, 2.6],
      }) +
      ink.shape("-17 -118!, 17 -118!, 17 -20!, -17 -20!", darker(metal, 0.3), {
        material: "metal",
        shadow: 6,
        details: ink.line("M-2 -120 V-20", INK, 2, 0.5),
        bands: [
          { along: "M-24 -100 H24", colour: trim, width: 7 },
          { along: "M-24 -66 H24", colour: trim, width: 7 },
        ],
      }) +
      ink.shape("-32 -160!, 32 -160!, 20 -112!, -20 -112!", trim, {
        material: "gold",
        shadow: 8,
        details:
          ink.line("-28 -146, 0 -142, 28 -146", darker(trim, 0.5), 2.4) +
          ink.line("-22 -122, 0 -118, 22 -122", darker(trim, 0.5), 2.4),
      }) +
      ink.shape(ellipse(0, -160, 32, 8), darker(metal, 0.75), {
        material: "flat",
        shadow: 0,
        lineWidth: 3,
        over: ink.glow(0, -160, 26, glow, 1),
      }) +
      ink.shape("-26 -58!, 22 -58!, 28 -40, 28 4, 18 20!, -22 24!", darker(metal, 0.22), {
        material: "metal",
        shadow: 8,
        trim: [trim, 2.8],
      }) +
      ink.shape("-8 -50, 10 -50, 14 -40, 14 -10, 8 0, -8 0, -12 -10, -12 -40", glow, {
        material: "gem",
        shadow: 5,
        lineWidth: 2.8,
        details:
          ink.line("M-16 -36 H18 M-16 -25 H18 M-16 -14 H18", darker(glow, 0.6), 2.6) +
          ink.fill(ellipse(1, -25, 5, 16), "#fff", 0.5),
      }) +
      ink.shape("-46 -78!, -32 -78!, -30 -6!, -44 -6!", leather, {
        material: "leather",
        shadow: 3,
        bands: [
          { along: "M-50 -70 H-20", colour: trim, width: 5 },
          { along: "M-50 -12 H-20", colour: trim, width: 5 },
        ],
      }) +
      ink.shape(ellipse(-39, -80, 9, 5), glow, { material: "gem", shadow: 1, lineWidth: 2.4 })
    );
  },
  axe(ink, look) {
    const { blade, trim, leather } = look;
    return (
      ink.shape("-6 -150!, 6 -150!, 6 80!, -6 80!", leather, {
        material: "leather",
        shadow: 3,
        details: ink.line(
          "M-8 0 L8 8 M-8 12 L8 20 M-8 24 L8 32 M-8 36 L8 44",
          lighter(leather, 0.3),
          3,
        ),
      }) +
      [1, -1]
        .map((s) =>
          ink.shape(
            [
              [s * 4, -140, true],
              [s * 22, -150],
              [s * 52, -176, true],
              [s * 68, -132],
              [s * 50, -84, true],
              [s * 24, -108],
              [s * 4, -112, true],
            ],
            blade,
            {
              material: "metal",
              shadow: 7,
              details:
                ink.fill(
                  [
                    [s * 46, -180, true],
                    [s * 74, -180, true],
                    [s * 74, -80, true],
                    [s * 44, -80, true],
                    [s * 56, -130],
                  ],
                  lighter(blade, 0.7),
                  0.9,
                ) +
                ink.line(
                  [
                    [s * 20, -140],
                    [s * 26, -128],
                    [s * 20, -116],
                  ],
                  darker(blade, 0.5),
                  2.4,
                ),
            },
          ),
        )
        .join("") +
      ink.shape("-13 -148!, 0 -164!, 13 -148!, 13 -106!, 0 -94!, -13 -106!", trim, {
        material: "gold",
        shadow: 4,
        details: ink.fill(ellipse(0, -127, 5.5), look.gem),
      })
    );
  },
  spear(ink, look) {
    const { blade, trim, leather, glow } = look;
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
  anchor(ink, look) {
    const { blade, trim, leather } = look;
    return (
      ink.shape("-8 -170!, 8 -170!, 7 60!, -7 60!", blade, {
        material: "steel",
        shadow: 4,
        details: ink.line("M-10 10 L10 18 M-10 22 L10 30 M-10 34 L10 42 M-10 -2 L10 6", leather, 6),
      }) +
      ink.shape("-34 -64!, 34 -64!, 36 -50!, -36 -50!", trim, { material: "gold", shadow: 3 }) +
      ink.shape(
        "0 -206!, 12 -184, 44 -170, 62 -136, 76 -146!, 78 -92!, 34 -116!, 46 -124, 34 -146, 8 -156, 0 -150!, -8 -156, -34 -146, -46 -124, -34 -116!, -78 -92!, -76 -146!, -62 -136, -44 -170, -12 -184",
        blade,
        {
          material: "metal",
          shadow: 8,
          details:
            ink.fill(ellipse(-40, -156, 6, 4), "#2f8f7a", 0.7) +
            ink.fill(ellipse(30, -158, 5, 3), "#2f8f7a", 0.7) +
            ink.fill(ellipse(64, -120, 6, 8), "#3fae8a", 0.6),
        },
      ) +
      ink.shape(ellipse(0, 70, 15), blade, {
        material: "steel",
        shadow: 4,
        details: ink.fill(ellipse(0, 70, 7.5), INK),
      })
    );
  },
  none: EMPTY,
} satisfies Record<string, Drawing>;
export const OFF_HANDS = {
  shield(ink, look) {
    const { main, metal, trim } = look;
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
  none: EMPTY,
} satisfies Record<string, Drawing>;

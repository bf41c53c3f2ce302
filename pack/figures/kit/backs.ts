// Capes, wings, packs (pivot between the shoulders) and tails (pivot behind the hips).

import { darker, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { tube } from "../../art/path";
import { type Drawing, EMPTY } from "./drawing";

export const BACKS = {
  cape(ink, look) {
    const { cape, trim } = look;
    return ink.shape(
      "-34 -10, 20 -14, 30 40, 0 150, -14 196!, -34 182, -52 200!, -70 176, -104 184!, -92 120, -66 50",
      cape,
      {
        shadow: 16,
        details:
          ink.fill("-30 0, -10 0, -20 80, -52 200, -70 180, -44 80", darker(cape, 0.4), 0.5) +
          ink.fill("0 20, 14 20, 8 90, -14 190, -24 180, -4 90", darker(cape, 0.4), 0.5) +
          ink.line("-44 24, -70 100, -92 176", lighter(cape, 0.4), 2.4, 0.6),
        bands: [{ along: "-104 178, -70 170, -52 194!, -34 176, -14 190", colour: trim, width: 5 }],
      },
    );
  },
  wings(ink, look) {
    const { main, skin } = look;
    return ink.shape(
      "0 0, -30 -64, -74 -118, -104 -128!, -118 -80, -156 -42!, -120 -36, -110 2!, -78 -12, -62 30!, -40 10, -10 24",
      darker(skin, 0.3),
      {
        shadow: 10,
        details:
          ink.line("-4 4, -46 -66, -102 -126", skin, 8) +
          ink.line("-62 -88, -104 -66, -154 -42", skin, 5) +
          ink.line("-48 -66, -84 -34, -110 0", skin, 5) +
          ink.line("-30 -36, -50 -6, -62 28", skin, 5),
      },
    );
  },
  pack(ink, look) {
    const { metal, glow } = look;
    return (
      ink.shape("-60 -30!, -20 -36!, -14 60!, -66 56!", metal, {
        material: "steel",
        shadow: 8,
        details: ink.line("M-70 0 H-10 M-70 30 H-10", INK, 3),
      }) +
      ink.shape("-58 -64, -42 -64, -42 -28, -58 -28", darker(metal, 0.4), {
        material: "steel",
        shadow: 4,
      })
    );
  },
  none: EMPTY,
} satisfies Record<string, Drawing>;
export const TAILS = {
  imp(ink, look) {
    const s = look.skin;
    const p = "0 0, -40 16, -74 4, -92 -30, -82 -62";
    return (
      ink.shape(tube(p, 16, 6), s, { material: "skin", shadow: 6 }) +
      ink.shape("-82 -54!, -104 -70!, -76 -104!, -60 -66!", darker(s, 0.2), {
        material: "skin",
        shadow: 5,
      })
    );
  },
  none: EMPTY,
} satisfies Record<string, Drawing>;

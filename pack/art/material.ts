// How a surface takes the light: the gradient of its fill and the strength of its rims and shine.

import { darker, type Hex, lighter, mix, toLch } from "./colour";

export type Material =
  "cloth" | "leather" | "skin" | "hair" | "steel" | "metal" | "gold" | "gem" | "flat";

/** Strengths 0 to 1. */
export interface Surface {
  /** Warm line on the lit edge. */
  warmRim: number;
  /** Cool line on the edge turned away. */
  coolRim: number;
  /** Soft highlight of the rounded form. */
  gloss: number;
  /** White stripe parallel to the lit edge. */
  stripe: number;
}

export const SURFACES: Record<Material, Surface> = {
  cloth: { warmRim: 0.38, coolRim: 0.4, gloss: 0, stripe: 0 },
  leather: { warmRim: 0.38, coolRim: 0.35, gloss: 0.16, stripe: 0.12 },
  skin: { warmRim: 0.35, coolRim: 0.25, gloss: 0.06, stripe: 0 },
  hair: { warmRim: 0.4, coolRim: 0.35, gloss: 0.12, stripe: 0.22 },
  steel: { warmRim: 0.8, coolRim: 0.5, gloss: 0.3, stripe: 0.35 },
  metal: { warmRim: 0.85, coolRim: 0.55, gloss: 0.35, stripe: 0.5 },
  gold: { warmRim: 0.9, coolRim: 0.4, gloss: 0.4, stripe: 0.45 },
  gem: { warmRim: 0.6, coolRim: 0.3, gloss: 0.9, stripe: 0.5 },
  flat: { warmRim: 0.25, coolRim: 0.25, gloss: 0, stripe: 0 },
};

const NAVY = "#1c3a8c";
const COLD_CHROMA = 0.075;

/** Cold metal darkens into navy, everything else into its own violet shade. */
function metalShade(colour: Hex, amount: number): Hex {
  return toLch(colour)[1] < COLD_CHROMA
    ? mix(darker(colour, amount * 0.9), NAVY, amount * 0.62)
    : darker(colour, amount);
}

type Stop = readonly [offset: number, colour: Hex];

/** Colours along the light, from the lit side to the far one. */
export function surfaceStops(colour: Hex, material: Material): Stop[] {
  const shade = (amount: number) => metalShade(colour, amount);
  switch (material) {
    case "metal":
      return [
        [0, lighter(colour, 0.95)],
        [0.15, lighter(colour, 0.8)],
        [0.17, lighter(colour, 0.38)],
        [0.4, lighter(colour, 0.1)],
        [0.58, shade(0.16)],
        [0.6, shade(0.42)],
        [0.8, shade(0.5)],
        [0.82, shade(0.2)],
        [1, shade(0.1)],
      ];
    case "steel":
      return [
        [0, lighter(colour, 0.8)],
        [0.35, lighter(colour, 0.3)],
        [0.6, colour],
        [0.82, shade(0.36)],
        [1, shade(0.26)],
      ];
    case "gold":
      return [
        [0, lighter(colour, 0.75)],
        [0.28, lighter(colour, 0.3)],
        [0.5, colour],
        [0.75, darker(colour, 0.24)],
        [1, darker(colour, 0.34)],
      ];
    case "gem":
      return threeStops(lighter(colour, 0.75), 0.45, colour, darker(colour, 0.4));
    case "skin":
      return threeStops(lighter(colour, 0.2), 0.55, colour, darker(colour, 0.12));
    case "hair":
      return threeStops(lighter(colour, 0.28), 0.4, colour, darker(colour, 0.28));
    case "flat":
      return [
        [0, colour],
        [1, colour],
      ];
    default:
      return threeStops(lighter(colour, 0.16), 0.45, colour, darker(colour, 0.28));
  }
}

function threeStops(lit: Hex, middle: number, base: Hex, dark: Hex): Stop[] {
  return [
    [0, lit],
    [middle, base],
    [1, dark],
  ];
}

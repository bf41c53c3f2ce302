// How a surface takes the light: the gradient of its fill and the strength of its rims and shine.

import { darker, type Hex, lighter, mix, toLch } from "./colour";
import type { Stops } from "./gradient";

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

/** Colours along the light, from the lit side to the far one. */
export function surfaceStops(colour: Hex, material: Material): Stops {
  const shade = (amount: number) => metalShade(colour, amount);
  switch (material) {
    case "metal":
      return [
        [lighter(colour, 0.95), 0],
        [lighter(colour, 0.8), 0.15],
        [lighter(colour, 0.38), 0.17],
        [lighter(colour, 0.1), 0.4],
        [shade(0.16), 0.58],
        [shade(0.42), 0.6],
        [shade(0.5), 0.8],
        [shade(0.2), 0.82],
        [shade(0.1), 1],
      ];
    case "steel":
      return [
        [lighter(colour, 0.8), 0],
        [lighter(colour, 0.3), 0.35],
        [colour, 0.6],
        [shade(0.36), 0.82],
        [shade(0.26), 1],
      ];
    case "gold":
      return [
        [lighter(colour, 0.75), 0],
        [lighter(colour, 0.3), 0.28],
        [colour, 0.5],
        [darker(colour, 0.24), 0.75],
        [darker(colour, 0.34), 1],
      ];
    case "gem":
      return [lighter(colour, 0.75), [colour, 0.45], darker(colour, 0.4)];
    case "skin":
      return [lighter(colour, 0.2), [colour, 0.55], darker(colour, 0.12)];
    case "hair":
      return [lighter(colour, 0.28), [colour, 0.4], darker(colour, 0.28)];
    case "flat":
      return [colour, colour];
    default:
      return [lighter(colour, 0.16), [colour, 0.45], darker(colour, 0.28)];
  }
}

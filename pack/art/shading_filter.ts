// The SVG filter that gives one closed shape its cel shadow, volume, shine and rims.

import type { Surface } from "./material";

export interface Shading extends Surface {
  /** Width of the cel shadow in pixels, about a tenth of the shape; 0 for none. */
  shadow: number;
  /**
   * Multiplied onto the drawing, so it can only darken; unused when `shadow` is 0.
   */
  shadowColour: string;
}

/** Unit vector towards the light: upper right. */
const LIGHT = [0.6, -0.8] as const;

/**
 * Positive distances move towards the light, negative ones away from it. LIGHT has length 1, so 10
 * gives dx 6.00 and dy -8.00.
 */
const offset = (distance: number) =>
  `dx="${(LIGHT[0] * distance).toFixed(2)}" dy="${(LIGHT[1] * distance).toFixed(2)}"`;

/**
 * Each step reads the result the one before it has named: shaded, glossy, striped if there is a
 * stripe, warmLit, coolLit. Renaming or reordering one breaks the chain. The last composite cuts
 * everything back to the outline, because diffuse lighting also fills the area around the shape.
 */
export function shadingFilter(id: string, shading: Shading): string {
  const parts = [celShadow(shading), volume(shading)];
  if (shading.stripe) parts.push(stripe(shading));
  // The negative shift puts the warm rim on the side facing the light; the positive one below puts
  // the cool rim opposite.
  parts.push(rim("warm", -2.1, "#fff1d0", shading.warmRim, shading.stripe ? "striped" : "glossy"));
  parts.push(rim("cool", 2, "#6f9dff", shading.coolRim, "warmLit"));
  return `<filter id="${id}" x="-4%" y="-4%" width="108%" height="108%" color-interpolation-filters="sRGB">${parts.join("")}<feComposite in="coolLit" in2="SourceAlpha" operator="in"/></filter>`;
}

/**
 * The shadow is the part of the shape that a copy moved towards the light no longer covers, so it
 * lies at the lower left. Without a shadow the drawing passes through unmoved, still named
 * "shaded" for volume to find.
 */
function celShadow({ shadow, shadowColour }: Shading): string {
  if (!shadow) return `<feOffset in="SourceGraphic" result="shaded"/>`;
  return (
    `<feOffset in="SourceAlpha" ${offset(shadow)} result="moved"/>` +
    `<feComposite in="SourceAlpha" in2="moved" operator="out" result="side"/>` +
    `<feFlood flood-color="${shadowColour}" result="violet"/>` +
    `<feComposite in="violet" in2="side" operator="in" result="cel"/>` +
    `<feBlend in="cel" in2="SourceGraphic" mode="multiply" result="shaded"/>`
  );
}

/** Light on the blurred outline: weak, so that large shapes show no bands. */
function volume({ shadow, gloss }: Shading): string {
  // The lower limits keep some roundness when `shadow` is 0: blur 2 and height 3, against 8 and
  // 11.5 for a shadow of 10. Slope and intercept add up to 1 in each channel, so full light stays
  // white and only dimmer parts take on a tint.
  const diffuse =
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${Math.max(2, shadow * 0.8)}" result="soft"/>` +
    `<feComposite in="soft" in2="SourceAlpha" operator="in" result="form"/>` +
    `<feDiffuseLighting in="form" surfaceScale="${Math.max(3, shadow * 1.15)}" diffuseConstant="1.22" lighting-color="#ffffff" result="light"><feDistantLight azimuth="-53" elevation="56"/></feDiffuseLighting>` +
    `<feComponentTransfer in="light" result="lightSoft"><feFuncR type="linear" slope=".74" intercept=".26"/><feFuncG type="linear" slope=".84" intercept=".16"/><feFuncB type="linear" slope=".55" intercept=".45"/></feComponentTransfer>` +
    `<feBlend in="lightSoft" in2="shaded" mode="multiply" result="round"/>`;
  if (!gloss) return `${diffuse}<feOffset in="round" result="glossy"/>`;
  return (
    diffuse +
    `<feSpecularLighting in="form" surfaceScale="${Math.max(3, shadow)}" specularConstant="${gloss}" specularExponent="24" lighting-color="#fffaf0" result="spot"><feDistantLight azimuth="-53" elevation="46"/></feSpecularLighting>` +
    `<feBlend in="spot" in2="round" mode="screen" result="glossy"/>`
  );
}

/**
 * Two copies move away from the light by different distances, and what the nearer covers beyond
 * the farther is the band. A shadow of 10 gives 5.4 and 10.8; 0 gives 2.6 and 3.6, a band one
 * pixel wide.
 */
function stripe({ shadow, stripe: strength }: Shading): string {
  return (
    `<feOffset in="SourceAlpha" ${offset(-(2.6 + shadow * 0.28))} result="near"/>` +
    `<feOffset in="SourceAlpha" ${offset(-(3.6 + shadow * 0.72))} result="far"/>` +
    `<feComposite in="near" in2="far" operator="out" result="band"/>` +
    `<feComposite in="band" in2="SourceAlpha" operator="in" result="bandIn"/>` +
    `<feFlood flood-color="#ffffff" flood-opacity="${strength}" result="white"/>` +
    `<feComposite in="white" in2="bandIn" operator="in" result="shine"/>` +
    `<feBlend in="shine" in2="glossy" mode="screen" result="striped"/>`
  );
}

/**
 * `name` prefixes the results so that two rims in one filter don't clash. A strength of 0 still
 * emits the steps, leaving `below` unchanged under the new name.
 */
function rim(name: string, shift: number, colour: string, strength: number, below: string): string {
  return (
    `<feOffset in="SourceAlpha" ${offset(shift)} result="${name}Moved"/>` +
    `<feComposite in="SourceAlpha" in2="${name}Moved" operator="out" result="${name}Edge"/>` +
    `<feFlood flood-color="${colour}" flood-opacity="${strength}" result="${name}Colour"/>` +
    `<feComposite in="${name}Colour" in2="${name}Edge" operator="in" result="${name}Rim"/>` +
    `<feBlend in="${name}Rim" in2="${below}" mode="screen" result="${name}Lit"/>`
  );
}

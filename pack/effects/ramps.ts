// Colours of what burns, from the coldest edge to the white core.

import type { Hex } from "../art/colour";

export interface Ramp {
  /** Evenly spread from cold (0) to hot (1). */
  tones: readonly Hex[];
  line: Hex;
  /** Light that it throws around itself. */
  glow: Hex;
}

const ramp = (line: Hex, glow: Hex, ...tones: Hex[]): Ramp => ({ line, glow, tones });

/** Fire that cools to smoke. */
export const FIRE = ramp(
  "#331638",
  "#ff7a2a",
  "#50385e",
  "#745478",
  "#9a7088",
  "#c03a2a",
  "#f0441c",
  "#ff8a22",
  "#ffc93c",
  "#fff2b0",
  "#ffffff",
);

/** Flames without smoke. */
export const FLAME = ramp(
  "#7c1626",
  "#ff7a2a",
  "#c8301e",
  "#f0441c",
  "#ff8a22",
  "#ffc93c",
  "#fff2b0",
  "#ffffff",
);

export const PLASMA = ramp(
  "#17226a",
  "#3ac8ff",
  "#2440b8",
  "#2a7ae6",
  "#35c8f8",
  "#8af4ff",
  "#e2ffff",
  "#ffffff",
);

/** Magic of the Order: royal blue, pale light. */
export const ARCANE = ramp(
  "#1a1a6a",
  "#7fe6ff",
  "#2a3ac0",
  "#3a74f0",
  "#6ab8ff",
  "#b4ecff",
  "#fff4c8",
  "#ffffff",
);

export const VOLT = ramp(
  "#2a1a78",
  "#7ab0ff",
  "#4a3ad0",
  "#5a7cff",
  "#7ac4ff",
  "#c4ecff",
  "#ffffff",
);

export const BLOOD_RED = ramp(
  "#4a0a2a",
  "#ff4a3a",
  "#a81238",
  "#e02a34",
  "#ff5a3a",
  "#ff9a5a",
  "#ffe0b0",
  "#ffffff",
);

export const ICE_BLUE = ramp(
  "#14246a",
  "#4aa0ff",
  "#1c3cb4",
  "#2a6ae8",
  "#3aa8ff",
  "#86dcff",
  "#dcfaff",
  "#ffffff",
);

export const VENOM_GREEN = ramp(
  "#0e3a34",
  "#7aff4a",
  "#12704a",
  "#2aa83c",
  "#6ad832",
  "#b8f45a",
  "#f2ffb8",
  "#ffffff",
);

export const ACID = ramp(
  "#20400e",
  "#a8ff3a",
  "#3c6a1e",
  "#5c9a24",
  "#8ccc2a",
  "#c4f04a",
  "#f4ffb0",
  "#ffffff",
);

export const BLADE_TEAL = ramp(
  "#0a3458",
  "#5af0ff",
  "#126a9a",
  "#1f9ec0",
  "#3ad4e4",
  "#98f8f8",
  "#effffa",
  "#ffffff",
);

/** The dark magic that lets minions in. */
export const VOID = ramp(
  "#1a0a3a",
  "#a04aff",
  "#1f0f4a",
  "#3a1880",
  "#5c26b8",
  "#8a3cf0",
  "#b87aff",
  "#e6c4ff",
  "#ffffff",
);

export function toneOf({ tones }: Ramp, heat: number): Hex {
  const place = Math.floor(heat * tones.length);
  return tones[Math.max(0, Math.min(tones.length - 1, place))]!;
}

// The colours that the program gives to texts on dark ground; the layouts use the same.
import type { Color } from "#platform/geometry";

export const GAIN: Color = { r: 141, g: 240, b: 106, a: 255 };
export const CAUTION: Color = { r: 255, g: 211, b: 90, a: 255 };
export const LOSS: Color = { r: 255, g: 110, b: 110, a: 255 };

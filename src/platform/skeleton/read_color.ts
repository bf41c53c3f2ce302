/*
 * Turns hex colour text into four shares from 0 to 1; missing or unreadable pairs count as 1.
 */
import type { SlotColor } from "./skeleton_data";

/** "rrggbbaa", or without the alpha. */
export function readColor(text: string | undefined): SlotColor {
  const channel = (at: number) => {
    const value = Number.parseInt(text?.slice(at, at + 2) ?? "", 16);
    return Number.isNaN(value) ? 1 : value / 255;
  };
  return [channel(0), channel(2), channel(4), channel(6)];
}

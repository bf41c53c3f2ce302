// Light of a shot or a spell, as long as a hero's own model has to show it. It points up from the origin.

import { type Hex, lighter } from "../../art/colour";
import type { Drawing } from "./drawing";

const STAR =
  "0 10!, -14 -12!, -42 -18!, -22 -36!, -36 -66!, -11 -54!, 0 -116!, 11 -54!, 36 -66!, 22 -36!, 42 -18!, 14 -12!";
const HEART = "0 4!, -9 -14!, -22 -18!, -12 -34!, 0 -78!, 12 -34!, 22 -18!, 9 -14!";

/** At the mouth of a barrel, with the trace of the shot. */
export const shotFlash =
  (colour: Hex): Drawing =>
  (ink) =>
    ink.glow(0, -34, 78, colour, 0.75) +
    ink.fill("-5 -90!, 0 -330!, 5 -90!", lighter(colour, 0.6), 0.85) +
    ink.fill(STAR, colour) +
    ink.fill(HEART, lighter(colour, 0.75));

/** From an open hand: a bolt that thins out ahead. */
export const spellFlash =
  (colour: Hex): Drawing =>
  (ink) =>
    ink.glow(0, -20, 92, colour, 0.95) +
    ink.fill("-24 -10!, -13 -120, 0 -350!, 13 -120, 24 -10!", colour, 0.75) +
    ink.fill("-10 -10!, -5 -110, 0 -290!, 5 -110, 10 -10!", "#ffffff", 0.9) +
    ink.fill("0 34!, -8 -12!, -52 -20!, -8 -28!, 0 -74!, 8 -28!, 52 -20!, 8 -12!", "#ffffff", 0.9);

import type { Point } from "#platform/geometry";

/**
 * Where the slots of both parties lie: fractions of the scene's width and height, y upwards. The first
 * index is the party id, the second the slot. The parties mirror each other.
 */
export const PartyPositions: readonly (readonly Readonly<Point>[])[] = [
  [
    { x: 0.11, y: 1 - 0.68 },
    { x: 0.28, y: 1 - 0.805 },
    { x: 0.39, y: 1 - 0.6 },
  ],
  [
    { x: 0.61, y: 1 - 0.6 },
    { x: 0.72, y: 1 - 0.805 },
    { x: 0.89, y: 1 - 0.68 },
  ],
];

// Ways from 0 to 1 that begin or end gently.

export const soften = (t: number): number => t * t * (3 - 2 * t);

export const brake = (t: number): number => 1 - (1 - t) ** 3;

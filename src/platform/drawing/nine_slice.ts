// Cuts a stretched picture into nine parts: corners keep their size, the middle takes up the rest.

/** Where the parts begin and end along one axis. */
interface Slices {
  /** In the picture, its own pixels. */
  from: [number, number, number, number];
  /** On the surface. */
  to: [number, number, number, number];
}

export function makeSlices(): Slices {
  return { from: [0, 0, 0, 0], to: [0, 0, 0, 0] };
}

/** When there is less room than both ends need, they shrink alike and nothing is left of the middle. */
export function slice(
  out: Slices,
  pictureStart: number,
  pictureLength: number,
  firstCap: number,
  lastCap: number,
  start: number,
  length: number,
): void {
  const { from, to } = out;
  from[0] = pictureStart;
  from[1] = pictureStart + firstCap;
  from[2] = pictureStart + pictureLength - lastCap;
  from[3] = pictureStart + pictureLength;
  const caps = firstCap + lastCap;
  const shrink = caps > length ? length / caps : 1;
  to[0] = start;
  to[1] = start + firstCap * shrink;
  to[2] = shrink < 1 ? to[1] : start + length - lastCap;
  to[3] = start + length;
}

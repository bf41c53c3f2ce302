// Arms and legs that must reach a point: the angles of two joined bones.

export interface Reach {
  /** Angles of the two bones, degrees clockwise; 0 hangs straight down. */
  upper: number;
  lower: number;
}

const DEGREES = 180 / Math.PI;

/**
 * `bend` 1 moves the joint clockwise off the straight line when seen from the start (a knee that looks
 * right), -1 the other way (an elbow below a hand that reaches right).
 */
export function reach(
  from: readonly [number, number],
  to: readonly [number, number],
  upperLength: number,
  lowerLength: number,
  bend: 1 | -1,
): Reach {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const longest = (upperLength + lowerLength) * 0.999;
  const distance = Math.min(
    longest,
    Math.max(Math.hypot(dx, dy), Math.abs(upperLength - lowerLength) + 0.01),
  );
  const straight = hangAngle(dx, dy);
  const cosine =
    (upperLength ** 2 + distance ** 2 - lowerLength ** 2) / (2 * upperLength * distance);
  const upper = straight - bend * Math.acos(Math.max(-1, Math.min(1, cosine))) * DEGREES;
  const joint = along(from, upper, upperLength);
  const end = along(from, straight, distance);
  return { upper, lower: hangAngle(end[0] - joint[0], end[1] - joint[1]) };
}

function hangAngle(dx: number, dy: number): number {
  return Math.atan2(-dx, dy) * DEGREES;
}

/** The end of a bone that hangs from a point at an angle. */
export function along(
  from: readonly [number, number],
  angle: number,
  length: number,
): [number, number] {
  const radians = angle / DEGREES;
  return [from[0] - Math.sin(radians) * length, from[1] + Math.cos(radians) * length];
}

export function rotated(x: number, y: number, angle: number): [number, number] {
  const [sin, cos] = [Math.sin(angle / DEGREES), Math.cos(angle / DEGREES)];
  return [x * cos - y * sin, x * sin + y * cos];
}

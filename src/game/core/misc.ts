export class Misc {
  /** A steep start and a slow end, for t from 0 to 1. */
  static easeExponentialOut(t: number): number {
    return t === 1 ? 1 : 1 - 2 ** (-10 * t);
  }
}

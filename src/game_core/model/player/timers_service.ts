/** A moment: a date, or milliseconds. */
export type Instant = Date | number;

export class TimersService {
  /** What skipping the rest of a running timer costs: the share of the full price that is left. */
  static getCurrentSkipCost(
    start: Instant,
    finish: Instant,
    current: Instant,
    skipCost: number,
  ): number {
    const total = Number(finish) - Number(start);
    const left = Number(finish) - Number(current);
    if (total <= 0 || left <= 0) return 0;
    return Math.round((left / total) * skipCost);
  }
}

/** A moment: a date, or milliseconds. */
export type Instant = Date | number;

export class TimersService {
  static getCurrentSkipCost(
    start: Instant,
    finish: Instant,
    current: Instant,
    skipCost: number,
  ): number {
    return new TimersService().getCurrentSkipPrice(start, finish, current, skipCost);
  }

  /** What skipping the rest of a running timer costs: the share of the full price that is left. */
  getCurrentSkipPrice(start: Instant, finish: Instant, current: Instant, skipCost: number): number {
    const total = Number(finish) - Number(start);
    const left = Number(finish) - Number(current);
    if (total <= 0 || left <= 0) return 0;
    return Math.round((left / total) * skipCost);
  }
}

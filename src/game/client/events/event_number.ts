/** Numbers the client's own events, from 0. */
export class EventNumber {
  private last = -1;

  nextNumber(): number {
    this.last += 1;
    return this.last;
  }
}

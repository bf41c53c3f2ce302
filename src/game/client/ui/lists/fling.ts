// Keeps content moving after the finger has let go of it, as fast as the finger last moved and ever slower.

/** Only the last seconds of a drag count: a finger that rests before it lifts flings nothing. */
const RECENT_SECONDS = 0.1;
/** The part of the speed that is left after a second. */
const SPEED_LEFT = 0.08;
/** In px a second. */
const SLOWEST = 30;
const FAST = 200;
const FASTEST = 6000;

export class Fling {
  private speed = 0;
  private clock = 0;
  /** Where the content was in the last frames; empty while no finger holds it. */
  private trail: { time: number; position: number }[] = [];

  hold(position: number): void {
    this.speed = 0;
    this.trail = [{ time: this.clock, position }];
  }

  release(position: number): void {
    const [oldest] = this.trail;
    this.stop();
    if (!oldest || oldest.time === this.clock) return;
    const speed = (position - oldest.position) / (this.clock - oldest.time);
    if (Math.abs(speed) > FAST) this.speed = Math.max(-FASTEST, Math.min(speed, FASTEST));
  }

  stop(): void {
    this.speed = 0;
    this.trail = [];
  }

  /** Too fast to aim at anything in it. */
  isFast(): boolean {
    return Math.abs(this.speed) > FAST;
  }

  /** Px by which the content flies on in this frame. */
  update(dt: number, position: number): number {
    this.clock += dt;
    if (this.trail.length > 0) {
      this.trail = this.trail.filter(({ time }) => this.clock - time <= RECENT_SECONDS);
      this.trail.push({ time: this.clock, position });
    }
    const way = this.speed * dt;
    this.speed *= SPEED_LEFT ** dt;
    if (Math.abs(this.speed) < SLOWEST) this.speed = 0;
    return way;
  }
}

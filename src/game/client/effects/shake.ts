// Shakes a node around its place, ever weaker.
import { Action, type ActionTarget } from "#platform/actions/action";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";

/** Where a target stands while nothing shakes it, and how many shakes run on it. */
const restingPlaces = new WeakMap<ActionTarget, { place: Point; shakes: number }>();

/**
 * The offset is noise times decay times amplitude, added to a resting place that all shakes of one
 * target share. The last of them to end puts the target back there.
 */
export class Shake extends Action {
  private readonly amplitudeY: number;
  private readonly samples: Point[];
  private shakenFor = 0;
  private isRunning = false;

  /** Seconds, samples of noise per second, px; one amplitude counts for both directions. */
  constructor(
    duration: number,
    private readonly frequency: number,
    private readonly amplitudeX: number,
    amplitudeY?: number,
  ) {
    super(duration);
    this.amplitudeY = amplitudeY ?? amplitudeX;
    const draw = () => platform.random() * 2 - 1;
    // At least one sample, however short the shake: 0.04 seconds at 20 per second would otherwise
    // give none, and `noise` would have nothing to read.
    const count = Math.max(1, Math.floor(duration * frequency));
    this.samples = Array.from({ length: count }, () => ({ x: draw(), y: draw() }));
  }

  clone(): Shake {
    return new Shake(this.duration, this.frequency, this.amplitudeX, this.amplitudeY);
  }

  /** Of shakes that overlap, all swing around the place where the first began. */
  override start(target: ActionTarget): void {
    super.start(target);
    this.shakenFor = 0;
    const resting = restingPlaces.get(target);
    // The target is already swaying, so its present position must not be taken for its resting
    // place.
    if (resting) resting.shakes += 1;
    else restingPlaces.set(target, { place: { ...target.getPosition() }, shakes: 1 });
    this.isRunning = true;
  }

  override stop(): void {
    super.stop();
    this.end();
  }

  update(progress: number): void {
    const resting = restingPlaces.get(this.target);
    if (!this.isRunning || !resting) return;
    // Capped at the duration, since beyond it the decay would turn negative and the shake would
    // grow again.
    this.shakenFor = Math.min(
      this.shakenFor + platform.director.getLastFrameInterval(),
      this.duration,
    );
    const { x, y } = this.noise(this.shakenFor);
    const { place } = resting;
    this.target.setPosition(place.x + x * this.amplitudeX, place.y + y * this.amplitudeY);
    if (progress >= 1) this.end();
  }

  private end(): void {
    const resting = restingPlaces.get(this.target);
    // Reached from both `update` and `stop`; the flag keeps one shake from being counted off
    // twice.
    if (!this.isRunning || !resting) return;
    this.isRunning = false;
    resting.shakes -= 1;
    if (resting.shakes > 0) return;
    restingPlaces.delete(this.target);
    this.target.setPosition(resting.place);
  }

  private noise(time: number): Point {
    const last = this.samples.length - 1;
    const at = time * this.frequency;
    // At 0.125 seconds and 20 samples per second, `at` is 2.5: halfway between samples 2 and 3. At
    // the end both indices rest on the last sample.
    const index = Math.min(Math.floor(at), last);
    const from = this.samples[index]!;
    const to = this.samples[Math.min(index + 1, last)]!;
    const decay = this.duration > 0 ? (this.duration - time) / this.duration : 0;
    const share = at - index;
    return {
      x: (from.x + (to.x - from.x) * share) * decay,
      y: (from.y + (to.y - from.y) * share) * decay,
    };
  }
}

export const shake = (...args: ConstructorParameters<typeof Shake>) => new Shake(...args);

// Buttons shrink a little while they are pressed and spring back on release.
import { CSpline } from "../math/c_spline";

interface Curve {
  scale: CSpline;
  seconds: number;
}

export const PRESS: Curve = {
  scale: CSpline.through([0, 1], [0.5, 0.96], [1, 0.95]),
  seconds: 0.1,
};
export const RELEASE: Curve = {
  scale: CSpline.through([0, 0.95], [0.5, 1.02], [1, 1]),
  seconds: 0.15,
};

export class PressAnimation {
  private curve: Curve | undefined;
  private time = 0;

  /** Replaces a running one; a release starts from the pressed scale in any case. */
  start(isPressed: boolean): void {
    this.curve = isPressed ? PRESS : RELEASE;
    this.time = 0;
  }

  /** The scale to show now; undefined when nothing moves. */
  update(dt: number): number | undefined {
    if (!this.curve) return undefined;
    const { scale, seconds } = this.curve;
    this.time += dt;
    const progress = Math.min(1, this.time / seconds);
    if (progress === 1) this.curve = undefined;
    return scale.getValue(progress);
  }
}

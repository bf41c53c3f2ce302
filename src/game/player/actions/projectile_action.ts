import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import type { IAction } from "./action";

/** What a flight needs of the shot that flies. */
export interface Flying {
  readonly __from: Point;
  readonly __to: Point;
  /** px per second */
  readonly __speed: number;
  spawn(): void;
  /** At this share of the flight. */
  updatePosition(share: number): void;
  remove(): void;
}

/** One shot on its way; it is made at once and shown with the first update. */
export class ProjectileAction<P extends Flying = Flying, Data = unknown> implements IAction {
  private readonly __projectile: P;
  private readonly __duration: number;
  private __elapsed = 0;
  private __finish = false;

  constructor(
    data: Data,
    getProjectileFunc: (data: Data) => P,
    private readonly __onEndFunction?: (projectile: P) => void,
  ) {
    this.__projectile = getProjectileFunc(data);
    const { __from: from, __to: to, __speed: speed } = this.__projectile;
    this.__duration = Math.hypot(to.x - from.x, to.y - from.y) / speed;
  }

  update(): boolean {
    const duration = this.__duration;
    if (this.__elapsed === 0) this.__projectile.spawn();
    this.__elapsed = Math.min(this.__elapsed + platform.director.getLastFrameInterval(), duration);
    this.__projectile.updatePosition(duration > 0 ? this.__elapsed / duration : 1);
    const isFlying = this.__elapsed < duration && !this.__finish;
    if (!isFlying) this.end();
    return isFlying;
  }

  finish(): void {
    this.__finish = true;
  }

  abandon(): void {
    this.__projectile.remove();
  }

  /** A failure here must not keep the attack from ending. */
  private end(): void {
    try {
      this.__projectile.remove();
      this.__onEndFunction?.(this.__projectile);
    } catch (error) {
      platform.log.error(String(error));
    }
  }
}

export const projectile = <P extends Flying, Data>(
  data: Data,
  getProjectileFunc: (data: Data) => P,
  onEndFunction?: (projectile: P) => void,
) => new ProjectileAction(data, getProjectileFunc, onEndFunction);

import { CSpline } from "#engine/math/c_spline";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import type { IAction } from "./action";

/** What a move needs of the unit it moves. */
export interface Movable {
  setPosition(position: Point): void;
  /** 0 on the ground, 1 at the top of a jump. */
  setJumpHeight(fraction: number): void;
  setLayer(layer: number): void;
}

/** Moves a unit over the field, on the ground or in a jump. */
export class MoveAction implements IAction {
  /** Share of the way by share of the time: slow at first. */
  static readonly MoveAnimationCurve = CSpline.through([0, 0], [0.3, 0.2], [1, 1]);
  static readonly JumpAnimationCurve = CSpline.through([0, 0], [0.5, 1], [1, 0]);

  private __elapsed = 0;
  private __zOrderDirty = true;
  private __finish = false;

  /** The points are read at every update: a step before the move may still fill them in. */
  constructor(
    private readonly __unit: Movable,
    private readonly __from: Point,
    private readonly __to: Point,
    private readonly __duration: number,
    /** Taken half way. */
    private readonly __targetLayer: number,
    private readonly __withJump = false,
  ) {}

  update(): boolean {
    if (this.__finish) return false;
    const { __unit: unit, __from: from, __to: to } = this;
    this.__elapsed = Math.min(
      this.__elapsed + platform.director.getLastFrameInterval(),
      this.__duration,
    );
    const time = this.__duration > 0 ? this.__elapsed / this.__duration : 1;
    const share = MoveAction.MoveAnimationCurve.getValue(time);
    unit.setPosition({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
    if (this.__withJump) unit.setJumpHeight(MoveAction.JumpAnimationCurve.getValue(time));
    if (this.__zOrderDirty && time >= 0.5) {
      this.__zOrderDirty = false;
      unit.setLayer(this.__targetLayer);
    }
    return this.__elapsed < this.__duration;
  }

  finish(): void {
    this.__finish = true;
  }
}

export const move = (...args: ConstructorParameters<typeof MoveAction>) => new MoveAction(...args);

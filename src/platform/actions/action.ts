// What every timed action is. Actions drive any object that offers the members of ActionTarget.
import type { Color, Point } from "../geometry";

/** A node, or any other object with a number of its own. Optional members are needed by some actions only. */
export interface ActionTarget {
  __instanceId: number;
  getPosition(): Point;
  getPositionX?(): number;
  getPositionY?(): number;
  setPosition(x: number | Point, y?: number): void;
  scaleX: number;
  scaleY: number;
  rotationX?: number;
  rotationY?: number;
  opacity?: number;
  color?: Color;
  visible?: boolean;
  setSpriteFrame?(frame: { getTexture(): unknown }): void;
  removeFromParent?(cleanup?: boolean): void;
}

/** Frame times are sums of fractions: a rounding error must not cost a frame. */
const ROUNDING_S = 1e-9;

export abstract class Action {
  target!: ActionTarget;
  /** Seconds; Infinity for endless ones. With 0 the first step brings progress 1. */
  readonly duration: number;
  protected isStopped = false;
  private elapsed = 0;
  private isFinished = false;

  constructor(duration: number) {
    this.duration = Math.max(0, duration);
  }

  /** Called when the action is run, and again for each round of a repetition. Overrides call it first. */
  start(target: ActionTarget): void {
    this.target = target;
    this.elapsed = 0;
    this.isFinished = false;
    this.isStopped = false;
  }

  step(dt: number): void {
    this.elapsed += dt;
    this.seek(this.elapsed);
  }

  /** Shows the state that many seconds after the start. */
  seek(seconds: number): void {
    // Under an easing the time may lie before the start: what has no duration happens all the same.
    this.isFinished = this.duration === 0 || seconds >= this.duration - ROUNDING_S;
    this.update(this.isFinished ? 1 : seconds / this.duration);
  }

  /** Progress from 0 to 1, beyond both under some easings. The last call always brings 1. */
  abstract update(progress: number): void;

  isDone(): boolean {
    return this.isFinished;
  }

  /** Taken from its target before its end: nothing that was still to come happens. */
  stop(): void {
    this.isStopped = true;
  }

  /** A fresh action with the same settings. */
  abstract clone(): Action;
}

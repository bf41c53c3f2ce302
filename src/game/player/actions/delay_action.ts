/*
 * Lets frame time add up until the given seconds are reached; even a delay of zero takes one
 * update.
 */
import { platform } from "#platform/platform";
import type { IAction } from "./action";

export class DelayAction implements IAction {
  private __elapsed = 0;
  private __finish = false;

  /** In seconds. */
  constructor(private readonly __duration: number) {}

  update(): boolean {
    if (this.__finish) return false;
    // With frames of 0.1 s, 0.25 s end at the third update, at about 0.3 s.
    this.__elapsed += platform.director.getLastFrameInterval();
    return this.__elapsed < this.__duration;
  }

  finish(): void {
    this.__finish = true;
  }
}

export const delay = (seconds: number) => new DelayAction(seconds);

import { IDENTITY } from "../geometry";
import { Canvas } from "./canvas";

/** For playground pages: a canvas that is drawn anew in every frame, as widgets draw theirs. */
export abstract class PlayingCanvas extends Canvas {
  /** Since it was shown. */
  protected seconds = 0;

  protected abstract draw(): void;

  override onEnter(): void {
    super.onEnter();
    this.scheduleUpdate();
  }

  override update(dt: number): void {
    this.seconds += dt;
    this.pushTransform(IDENTITY);
    this.draw();
    this.popTransform();
  }
}

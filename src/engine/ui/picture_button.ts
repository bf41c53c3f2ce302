// What image and text buttons share: a picture for each state, and the movement of a press.
import type { Canvas } from "#platform/drawing/canvas";
import type { Point } from "#platform/geometry";
import { Bitmap, type BitmapSource } from "./bitmap";
import { Button, ButtonState } from "./button";
import type { Context } from "./context";
import { PRESS, PressAnimation, RELEASE } from "./press_animation";

/** As layout files write them. */
export interface StatePictures {
  normal?: BitmapSource;
  pressed?: BitmapSource;
  disabled?: BitmapSource;
}

export abstract class PictureButton extends Button {
  static readonly AnimationCurvePress = PRESS.scale;
  static readonly AnimationCurveRelease = RELEASE.scale;

  readonly #bitmaps = new Map<ButtonState, Bitmap>();
  readonly #animation = new PressAnimation();
  #normalScale: Point = { x: 1, y: 1 };

  setBitmapForState(state: ButtonState, source: BitmapSource): void {
    this.#bitmaps.set(state, new Bitmap(source));
  }

  /** States that are not named keep their picture. */
  setStates({ normal, pressed, disabled }: StatePictures): void {
    if (normal) this.setBitmapForState(ButtonState.Normal, normal);
    if (pressed) this.setBitmapForState(ButtonState.Pressed, pressed);
    if (disabled) this.setBitmapForState(ButtonState.Disabled, disabled);
  }

  getBitmapForState(state: ButtonState): Bitmap | undefined {
    return this.#bitmaps.get(state);
  }

  /** The scale at rest, applied at once; pressing multiplies it. */
  setNormalScale(...scale: [number | Point] | [x: number, y: number]): void {
    this.setScale(...scale);
    this.#normalScale = { ...this.getScale() };
  }

  getNormalScale(): Point {
    return this.#normalScale;
  }

  override __stateChanged(state: ButtonState): void {
    this.#animation.start(state === ButtonState.Pressed);
  }

  override __updateSelf(dt: number): void {
    const factor = this.#animation.update(dt);
    if (factor === undefined) return;
    this.setScale(this.#normalScale.x * factor, this.#normalScale.y * factor);
  }

  /** A disabled button that has no other picture for it is drawn darker, with all that lies on it. */
  override render(canvas: Canvas, context: Context): void {
    const wasDimmed = canvas.isDimmed;
    canvas.isDimmed ||= this.getState() === ButtonState.Disabled && this.#lacksDisabledLook();
    super.render(canvas, context);
    canvas.isDimmed = wasDimmed;
  }

  #lacksDisabledLook(): boolean {
    const normal = this.#bitmaps.get(ButtonState.Normal);
    return !!normal && normal.texture === this.#bitmaps.get(ButtonState.Disabled)?.texture;
  }
}

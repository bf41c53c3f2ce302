// A button with a picture for each state; a state without one draws nothing.
import type { Canvas } from "../../platform/canvas";
import type { Point, Size } from "../../platform/geometry";
import { type SizeArguments, units } from "../units";
import type { BitmapSource } from "./bitmap";
import { Button, ButtonState } from "./button";
import { drawImage, fittedSize, ImageStyle, minimumImageSize } from "./image_style";
import { PressAnimation } from "./press_animation";
import { StateBitmaps, type StatePictures } from "./state_bitmaps";

export class ImageButton extends Button {
  readonly #bitmaps = new StateBitmaps();
  readonly #animation = new PressAnimation();
  #style: ImageStyle = ImageStyle.Center;
  #normalScale: Point = { x: 1, y: 1 };

  setBitmapForState(state: ButtonState, source: BitmapSource): void {
    this.#bitmaps.set(state, source);
  }

  setStates(pictures: StatePictures): void {
    this.#bitmaps.setAll(pictures);
  }

  setStyle(style: ImageStyle): void {
    this.#style = style;
  }

  getStyle(): ImageStyle {
    return this.#style;
  }

  /** The scale at rest, applied at once; pressing multiplies it. */
  setNormalScale(...scale: [number | Point] | [x: number, y: number]): void {
    this.setScale(...scale);
    this.#normalScale = { ...this.getScale() };
  }

  getNormalScale(): Point {
    return this.#normalScale;
  }

  /** Like an image's size it does not mark the layout dirty. */
  override setSize(...size: SizeArguments): void {
    const normal = this.#bitmaps.get(ButtonState.Normal);
    this.__storeSize(fittedSize(this, units.size(...size), normal, this.#style));
  }

  override __stateChanged(state: ButtonState): void {
    this.#animation.start(state === ButtonState.Pressed);
  }

  override __updateSelf(dt: number): void {
    const factor = this.#animation.update(dt);
    if (factor === undefined) return;
    this.setScale(this.#normalScale.x * factor, this.#normalScale.y * factor);
  }

  override __minimumSize(): Size {
    if (!this.getCurrentContext()) return { width: 0, height: 0 };
    return minimumImageSize(this, this.#bitmaps.get(ButtonState.Normal), this.#style);
  }

  override __renderSelf(canvas: Canvas): void {
    const bitmap = this.#bitmaps.get(this.getState());
    if (bitmap?.isValid()) drawImage(canvas, this, bitmap, this.#style);
  }
}

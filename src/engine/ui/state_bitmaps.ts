// The pictures of a button, one for each state.
import { Bitmap, type BitmapSource } from "./bitmap";
import { ButtonState } from "./button";

/** As layout files write them. */
export interface StatePictures {
  normal?: BitmapSource;
  pressed?: BitmapSource;
  disabled?: BitmapSource;
}

export class StateBitmaps {
  private readonly bitmaps = new Map<ButtonState, Bitmap>();

  set(state: ButtonState, source: BitmapSource): void {
    this.bitmaps.set(state, new Bitmap(source));
  }

  /** States that are not named keep their picture. */
  setAll({ normal, pressed, disabled }: StatePictures): void {
    if (normal) this.set(ButtonState.Normal, normal);
    if (pressed) this.set(ButtonState.Pressed, pressed);
    if (disabled) this.set(ButtonState.Disabled, disabled);
  }

  get(state: ButtonState): Bitmap | undefined {
    return this.bitmaps.get(state);
  }
}

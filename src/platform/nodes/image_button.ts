import { listenToTouchesOn } from "../input/touch_area";
import { Sprite } from "./sprite";

/** A picture that calls back as soon as a finger comes down on it. */
export class ImageButton extends Sprite {
  constructor(url: string, name: string, onTouch: () => void) {
    super(url);
    this.name = name;
    listenToTouchesOn(this, { onBegan: onTouch });
  }
}

// How the design area lies on the screen: scaled evenly until it fits, the rest stays empty.
import type { Point, Size } from "../geometry";

export interface View {
  /** Device pixels of the element that holds the game, read afresh at each call. */
  getFrameSize(): Size;
  /** From then on new scenes are made for this size and everything speaks design pixels. */
  setDesignResolution(width: number, height: number): void;
  getDesignSize(): Size;
  /** Largest texture of the device, in pixels. */
  maxTextureSize: number;
  /** Where the scene on show lies in the frame. */
  getFit(): Fit;
  /** Set by whoever fits the design size: the frame has another size, also by full screen or a turned phone. */
  onFrameChange?: () => void;
}

/** Device pixels for one design pixel, and the picture's upper left corner in the frame. */
export interface Fit {
  scale: number;
  left: number;
  top: number;
  /** Design size of what is on show. */
  shown: Size;
}

export class FittedView implements View {
  maxTextureSize = 4096;
  onFrameChange?: () => void;
  private designSize: Size | undefined;

  constructor(
    private readonly readFrameSize: () => Size,
    /** Scenes keep the size they were made with, so the one on show decides. */
    private readonly getShownSize: () => Size | undefined,
  ) {}

  getFrameSize(): Size {
    return this.readFrameSize();
  }

  setDesignResolution(width: number, height: number): void {
    this.designSize = { width, height };
  }

  getDesignSize(): Size {
    return { ...(this.designSize ?? this.readFrameSize()) };
  }

  getFit(): Fit {
    const frame = this.readFrameSize();
    const shown = this.getShownSize() ?? this.getDesignSize();
    const scale = Math.min(frame.width / shown.width, frame.height / shown.height);
    return {
      scale: Number.isFinite(scale) && scale > 0 ? scale : 1,
      left: (frame.width - shown.width * scale) / 2,
      top: (frame.height - shown.height * scale) / 2,
      shown,
    };
  }
}

/** From device pixels, y down, to design pixels, y up. */
export function frameToDesign(fit: Fit, x: number, y: number): Point {
  return { x: (x - fit.left) / fit.scale, y: fit.shown.height - (y - fit.top) / fit.scale };
}

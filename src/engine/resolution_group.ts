// Fits the design area to the screen: its proportions stay within what the pictures are drawn for.
import type { Size } from "#platform/geometry";

class ResolutionGroup {
  constructor(
    readonly name: string,
    readonly size: Size,
    /** Smallest and largest width-to-height ratio shown. */
    readonly minAspect: number,
    readonly maxAspect: number,
  ) {}

  /** The design size, in whole px, for a screen of that many device pixels. */
  adjust(frame: Size): Size {
    const aspect = frame.width / frame.height;
    const width = aspect > this.maxAspect ? Math.floor(frame.height * this.maxAspect) : frame.width;
    const height =
      aspect < this.minAspect ? Math.floor(frame.width / this.minAspect) : frame.height;
    const scale = Math.min(this.size.width / width, this.size.height / height);
    return { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  }
}

/** The one set of pictures there is. */
export const HD = new ResolutionGroup("hd", { width: 1366, height: 768 }, 4 / 3, 16 / 9);

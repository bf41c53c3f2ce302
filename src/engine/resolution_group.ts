// Fits the design area to the screen: its proportions stay within what the pictures are drawn for.
import type { Size } from "#platform/geometry";

export interface ResolutionRecord extends Size {
  name: string;
  /** Smallest and largest width-to-height ratio shown; any when absent. */
  minAspect?: number;
  maxAspect?: number;
}

export class ResolutionGroup {
  readonly name: string;
  readonly size: Size;
  readonly minAspect: number | undefined;
  readonly maxAspect: number | undefined;

  constructor({ name, width, height, minAspect, maxAspect }: ResolutionRecord) {
    this.name = name;
    this.size = { width, height };
    this.minAspect = minAspect;
    this.maxAspect = maxAspect;
  }

  /** Of groups in rising size the last before one that the frame does not cover; the first at the least. */
  static match([first, ...larger]: ResolutionGroups, frame: Size): ResolutionGroup {
    let matched = first;
    for (const group of larger) {
      if (group.size.width > frame.width || group.size.height > frame.height) break;
      matched = group;
    }
    return matched;
  }

  /** The design size, in whole px, for a screen of that many device pixels. */
  adjust(frame: Size): Size {
    const { minAspect = 0, maxAspect = Number.POSITIVE_INFINITY } = this;
    const aspect = frame.width / frame.height;
    const width = aspect > maxAspect ? Math.floor(frame.height * maxAspect) : frame.width;
    const height = aspect < minAspect ? Math.floor(frame.width / minAspect) : frame.height;
    const scale = Math.min(this.size.width / width, this.size.height / height);
    return { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  }
}

type ResolutionGroups = readonly [ResolutionGroup, ...ResolutionGroup[]];

/** The sets of pictures there are. */
export const RESOLUTION_GROUPS: ResolutionGroups = [
  new ResolutionGroup({
    name: "hd",
    width: 1366,
    height: 768,
    minAspect: 4 / 3,
    maxAspect: 16 / 9,
  }),
];

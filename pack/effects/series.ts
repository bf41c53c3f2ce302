// The frames of one animation, or a single still picture, as files of the pack.

import type { PackFile } from "../pack_file";
import { pngOf } from "../png";
import type { Plate } from "./plate";

export interface Moment {
  /** Counts from 0. */
  index: number;
  count: number;
  /** 0 in the first frame, 1 in the last. */
  time: number;
  /** Share of a full round; the frame after the last would be 1 again. */
  round: number;
}

export interface Series {
  /** Below the bundle's base path, without ending. */
  names: readonly string[];
  draw(moment: Moment): Plate;
  /** Of the palette; flat tones need few, and 16 make small files. */
  colours?: number;
}

function momentOf(index: number, count: number): Moment {
  return { index, count, time: count > 1 ? index / (count - 1) : 0, round: index / count };
}

export function packFilesOf({ names, draw, colours = 16 }: Series): PackFile[] {
  return names.map((name, index) => ({
    bundle: "fight",
    path: `${name}.png`,
    key: "",
    make: () => pngOf(draw(momentOf(index, names.length)).pixels(), colours),
  }));
}

// One picture of the interface: where it belongs, how large it is and how it is drawn.
import type { PackFile } from "../pack_file";
import { svgToJpg, svgToPng } from "../png";
import { Pen } from "./pen";

/** Draws into a space of the picture's size, with the origin at the top left. */
export type Draw = (pen: Pen, width: number, height: number) => string;

export interface Picture {
  bundle: string;
  path: string;
  width: number;
  height: number;
  draw: Draw;
  /** How many the file's palette holds at most. */
  colours?: number;
}

export type Size = readonly [width: number, height: number];

/** Makes pictures of one bundle; names without ending are PNGs. */
export function picturesOf(bundle: string) {
  return (name: string, [width, height]: Size, draw: Draw): Picture => {
    const path = /\.jpg$/.test(name) ? name : `${name}.png`;
    return { bundle, path, width, height, draw };
  };
}

function svgOf({ width, height, draw }: Picture): string {
  const pen = new Pen();
  return pen.document({ x: 0, y: 0, width, height }, draw(pen, width, height));
}

export function packFileOf(picture: Picture): PackFile {
  const { bundle, path, colours } = picture;
  const make = () => {
    const svg = svgOf(picture);
    return path.endsWith(".jpg") ? svgToJpg(svg) : svgToPng(svg, { colours });
  };
  // The drawing code is among the area's sources, so there is nothing more to tell files apart.
  return { bundle, path, key: "", make };
}

// A place is a painting as large as the screen; pictures of the pack show all of it or a part.
import type { PackFile } from "../pack_file";
import { jpgOf } from "../png";
import { type Area, Painting } from "./kit/painting";

export const SCREEN = { width: 1366, height: 768 } as const;

export type Place = (painting: Painting) => void;

export function paint(place: Place): Painting {
  const painting = new Painting(SCREEN.width, SCREEN.height);
  place(painting);
  return painting;
}

export interface View {
  part?: Area;
  /** Width of the finished picture. */
  width?: number;
  isMirrored?: boolean;
  quality?: number;
}

export function pictureOf(bundle: string, path: string, place: Place, view: View = {}): PackFile {
  const make = () =>
    jpgOf(paint(place).toPixels(view.part, view.width, view.isMirrored), view.quality ?? 70);
  return { bundle, path, key: "", make };
}

// The three files of one model: skeleton.json, skeleton.atlas and the page with its pictures.

import type { PackFile } from "../pack_file";
import { drawSvg, pngOf } from "../png";
import type { PosedFigure } from "./humanoid_figure";
import { atlasText, drawPage, layOutPage, type Page } from "./rig/picture_page";
import { picturesOf, skeletonFile } from "./rig/skeleton_file";

export interface Model {
  bundle: string;
  /** Folder below the bundle's base path. */
  folder: string;
  /** Called only when a file is made: drawing is what costs time. */
  figure(): PosedFigure;
  /** Pixels for each art unit, fewer when the page would grow too large. */
  sharpness: number;
}

const PAGE_FILE = "skeleton.png";
const LONGEST_SIDE = 1024;

export function modelFiles(model: Model): PackFile[] {
  const pageOf = (figure: PosedFigure): Page =>
    layOutPage(picturesOf(figure), model.sharpness, LONGEST_SIDE);
  const file = (name: string, make: PackFile["make"]): PackFile => ({
    bundle: model.bundle,
    path: `${model.folder}/${name}`,
    key: `${model.sharpness}`,
    make,
  });
  return [
    file("skeleton.json", () => {
      const figure = model.figure();
      return JSON.stringify(skeletonFile(figure, pageOf(figure), figure.rest, figure.drags));
    }),
    file("skeleton.atlas", () => atlasText(pageOf(model.figure()), PAGE_FILE)),
    file(PAGE_FILE, () => pngOf(drawSvg(drawPage(pageOf(model.figure()))))),
  ];
}

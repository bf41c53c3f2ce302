// The first pictures a player sees. An area of its own, since the scene shows figures.
import { type Picture, packFileOf, picturesOf } from "../interface/picture";
import type { PackFile } from "../pack_file";
import { logo } from "./logo";
import { startScene } from "./start_scene";

const ui = picturesOf("textures_ui");

const PICTURES: readonly Picture[] = [
  ui("img_logo", [600, 300], logo),
  ui("loader_start.jpg", [1366, 1024], startScene),
];

export const files: readonly PackFile[] = PICTURES.map(packFileOf);

// All files that this area gives to the pack.

import type { PackFile } from "../pack_file";
import { HERO_NAMES, heroFigure } from "./heroes";
import { LARGE_MODEL_SIDE, modelFiles } from "./model_files";

/** Pixels for each art unit: a figure 420 high stands about 270 px high in a fight, 420 px on screens. */
const FIGHT_SHARPNESS = 0.9;
const SCREEN_SHARPNESS = 1.2;

const heroes = HERO_NAMES.flatMap((name) => [
  ...modelFiles({
    bundle: "arcs_arc00_fight",
    folder: `models/${name}_base_sd`,
    figure: () => heroFigure(name),
    sharpness: FIGHT_SHARPNESS,
  }),
  ...modelFiles(
    {
      bundle: "textures_ui",
      folder: `content/models/${name}_base_hd`,
      figure: () => heroFigure(name, { plain: true }),
      sharpness: SCREEN_SHARPNESS,
    },
    LARGE_MODEL_SIDE,
  ),
]);

export const files: PackFile[] = heroes;

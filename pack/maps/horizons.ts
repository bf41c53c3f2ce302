// Paints each act's land as it lies far below the road; the map's sky shows above it.
import { ARCS } from "../bundles";
import type { PackFile } from "../pack_file";
import { layer } from "../places/kit/layer";
import { smoothStep } from "../places/kit/noise";
import type { Painting } from "../places/kit/painting";
import { pngOf } from "../png";
import { LANDS, type Land } from "./lands";
import { cutOut, TILE, wrapped } from "./tiles";

/** From far to near: how much air lies before a row, and the picture's rows between which its foot sinks into mist. */
const DEPTHS = [
  { even: 0.5, from: 400, to: 600 },
  { even: 0.26, from: 520, to: 720 },
  { even: 0.1, from: 680, to: 900 },
] as const;

function paintLand(painting: Painting, { light, air, heavens, rows }: Land): void {
  painting.cover(light, (_x, y) => smoothStep(190, 600, y) * 0.8);
  heavens?.(painting);
  const lamp = { x: TILE.width / 2, y: 240, colour: light };
  rows().forEach((drawing, depth) => {
    // Without brush marks the file is a third of the size.
    const look = { lamp, rim: 0.55, rimWidth: 2, volume: 0.25, rough: 1.2, texture: 0 };
    layer(painting, wrapped(drawing), {
      ...look,
      haze: { colour: air, foot: 0.5, ...DEPTHS[depth] },
    });
  });
}

export const horizons: readonly PackFile[] = ARCS.map((arc) => ({
  bundle: `arcs_${arc}_map`,
  path: "horizon.png",
  key: "",
  make: () => pngOf(cutOut(TILE.width, TILE.height, (painting) => paintLand(painting, LANDS[arc]))),
}));

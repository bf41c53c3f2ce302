// Crystals that grow out of infected bodies; nothing in looks without infection.

import type { Drawing } from "./drawing";

const growth =
  (shards: readonly string[], x: number, y: number): Drawing =>
  (ink, { infection }) =>
    infection === undefined
      ? ""
      : ink.glow(x, y, 46, infection, 0.55) +
        shards.map((shard) => ink.shape(shard, infection, { material: "gem", shadow: 5 })).join("");

/** On the back of the near shoulder; drawn on the torso. */
export const TORSO_CRYSTALS = growth(
  [
    "-58 -66!, -96 -104!, -80 -112!, -44 -80!",
    "-50 -78!, -66 -138!, -46 -142!, -32 -84!",
    "-38 -84!, -30 -120!, -18 -114!, -20 -80!",
    "30 -44!, 46 -62!, 54 -48!, 40 -34!",
  ],
  -54,
  -100,
);

/** Out of the skull; drawn on the head. */
export const HEAD_CRYSTALS = growth(
  ["-44 -70!, -76 -96!, -62 -104!, -32 -84!", "-36 -82!, -44 -126!, -26 -128!, -16 -92!"],
  -44,
  -96,
);

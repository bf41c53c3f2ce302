// The splinters of the worlds as floating islands, each with what it is known for.
import type { Hex } from "../../art/colour";
import { tower } from "./buildings";
import { domes, steppedTower } from "./city";
import { clockTower, island, pyramid } from "./landmarks";
import { palm } from "./plants";
import { cluster, crystal } from "./rock";
import { disc, moved } from "./shapes";

const GLASS: Hex = "#ffe09a";

/** The demons' splinter, with towers like horns. */
export function demonIsland(x: number, y: number, size: number): string {
  const colour = "#7a2a44";
  // Offset, height and width are shares of `size`: at 200 the middle tower is 92 high and 24 wide.
  // It stands last so that it is painted over the others.
  const towers = [
    [-0.3, 0.24, 0.07, "horns"],
    [0.3, 0.26, 0.07, "horns"],
    [-0.14, 0.36, 0.08, "spire"],
    [0.15, 0.34, 0.08, "spire"],
    [0, 0.46, 0.12, "horns"],
  ] as const;
  return (
    island({ x, y, size, rock: "#5a1f3c", ground: "#a8443c", seed: 4, crystal: "#ff7a2a" }) +
    towers
      .map(([dx, height, width, roof], i) =>
        tower({
          x: x + dx * size,
          base: y,
          width: width * size,
          height: height * size,
          colour,
          roof,
          window: "#ffc04d",
          seed: i + 2,
        }),
      )
      .join("")
  );
}

/**
 * Everything stands on row `y` and scales with `size`. The domes are painted after the stepped
 * tower and cover it where they meet.
 */
export function cityIsland(x: number, y: number, size: number): string {
  return (
    island({ x, y, size, rock: "#4a3a78", ground: "#b8a8e0", seed: 7, crystal: "#f04ad8" }) +
    steppedTower(x + size * 0.14, y, size * 0.78, "#7a6ab0", GLASS, 3) +
    domes(
      x - size * 0.2,
      y,
      size * 0.42,
      "#c0708a",
      ["#3f9cc8", "#e8a83a", "#4fb08a", "#d8506a", "#ffcf4a"],
      GLASS,
    )
  );
}

export function clockIsland(x: number, y: number, size: number): string {
  // The clock tower is drawn at its own fixed size and shrunk as a whole, unlike the other parts,
  // which take their measures from `size`. At 420 it keeps its size; at 190 it shrinks to about
  // 0.45.
  const scale = size / 420;
  // The three cone towers step down to the right, 0.26, 0.21 and 0.16 of `size` high.
  return (
    island({ x, y, size, rock: "#35506c", ground: "#7ab0a0", seed: 9, crystal: "#f04ad8" }) +
    moved(clockTower(0, 0, "#8a7a6c"), x - size * 0.08, y, scale) +
    [0.14, 0.24, 0.34]
      .map((dx, i) =>
        tower({
          x: x + dx * size,
          base: y,
          width: size * 0.08,
          height: size * (0.26 - i * 0.05),
          colour: "#7a6a70",
          roof: "cone",
          roofColour: "#4a5a7c",
          window: GLASS,
          seed: i + 5,
        }),
      )
      .join("") +
    tower({
      x: x - size * 0.28,
      base: y,
      width: size * 0.1,
      height: size * 0.2,
      colour: "#86727a",
      roof: "battlements",
      window: GLASS,
      seed: 9,
    })
  );
}

/**
 * The left palm is painted before the pyramid and the right one after it, which places the pyramid
 * between them in depth.
 */
export function pyramidIsland(x: number, y: number, size: number): string {
  return (
    island({ x, y, size, rock: "#6a4a54", ground: "#6aa858", seed: 12, crystal: "#5ad8c8" }) +
    palm(x - size * 0.36, y, size * 0.3, "#8a6244", "#4f9a48", 4) +
    pyramid(x, y, size * 0.6, "#d8a060") +
    palm(x + size * 0.34, y, size * 0.34, "#8a6244", "#4f9a48", 5, -0.1)
  );
}

/**
 * The large cluster has nine stems around a root just left of the middle; the single crystal on
 * the right leans outwards by 14 degrees.
 */
export function iceIsland(x: number, y: number, size: number): string {
  return (
    island({ x, y, size, rock: "#3a5a98", ground: "#d8f4ff", seed: 15, crystal: "#5ad8ff" }) +
    cluster(x - size * 0.04, y, size * 0.52, "#7ad8f4", 6, 9) +
    disc(x + size * 0.26, y - size * 0.02, size * 0.1, "#6a7aa8", size * 0.09) +
    crystal(x + size * 0.38, y, size * 0.2, 14, "#9ae8ff")
  );
}

// The paths of a map are bridges of planks, seen from above, in tiles that join without a seam.
import { darker, type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import { type Draw, type Picture, picturesOf, type Size } from "../interface/picture";

const textures = picturesOf("textures");
const TILE: Size = [24, 34];

const LOOKS: Record<string, readonly [wood: Hex, rope: Hex]> = {
  explored: ["#d98f3c", "#ffe08a"],
  unexplored: ["#5f5f9c", "#8f94cc"],
};

/**
 * The two planks are 12 wide and stand at x 0 and 12, so they fill the 24 of the tile exactly and
 * the next tile carries on the same rhythm. Another tile width needs other numbers here. Without
 * `postX`, or with 0, the ropes get no posts.
 */
function tile(wood: Hex, rope: Hex, postX?: number): Draw {
  return (pen, width, height) => {
    const plank = (x: number, overhang: number, colour: Hex) =>
      pen.rect(x, 5 - overhang, 12, height - 10 + 2 * overhang, 2.5, INK) +
      pen.rect(
        x + 1.2,
        6.6 - overhang,
        9.6,
        height - 13.2 + 2 * overhang,
        1.5,
        pen.down([lighter(colour, 0.3), colour, darker(colour, 0.25)]),
      );
    // The ropes start 1 px before the tile and end 1 px behind it, so that no rope end shows where
    // two tiles meet.
    const rails = [9, height - 9].map(
      (y) =>
        pen.rect(-1, y - 2.2, width + 2, 4.4, 0, INK) +
        pen.rect(-1, y - 1.1, width + 2, 2.2, 0, rope) +
        (postX ? pen.ellipse(postX, y, 5, 5, INK) + pen.ellipse(postX, y, 3.4, 3.4, rope) : ""),
    );
    return plank(0, 2, wood) + plank(12, 0.5, darker(wood, 0.12)) + rails.join("");
  };
}

/**
 * Posts at 6 and 18 stand on the middles of the first and the second plank.
 */
export const bridges: readonly Picture[] = Object.entries(LOOKS).flatMap(([state, look]) => [
  textures(`ui/campaign_map/map_way_${state}`, TILE, tile(...look)),
  textures(`ui/campaign_map/map_way_${state}_left`, TILE, tile(...look, 6)),
  textures(`ui/campaign_map/map_way_${state}_right`, TILE, tile(...look, 18)),
]);

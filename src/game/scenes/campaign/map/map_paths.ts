// Draws the paths between the points of a map, tile by tile.
import { Bitmap } from "#engine/ui/bitmap";
import type { Canvas } from "#platform/drawing/canvas";
import type { Point } from "#platform/geometry";

const TILE_WIDTH = 24;
/** px from a point's centre: down to the ground of its island, and on to where a path begins beneath that. */
const GROUND = 22;
const POINT_ROOM = 24;

function tilesOf(state: string) {
  const id = `textures:ui/campaign_map/map_way_${state}`;
  return {
    left: new Bitmap(`${id}_left`),
    middle: new Bitmap(id),
    right: new Bitmap(`${id}_right`),
  };
}

export class MapPaths {
  private readonly explored = tilesOf("explored");
  private readonly unexplored = tilesOf("unexplored");

  __drawConnection(canvas: Canvas, from: Point, to: Point, isExplored: boolean): void {
    const { left, middle, right } = isExplored ? this.explored : this.unexplored;
    const distance = Math.hypot(to.x - from.x, to.y - from.y);
    const length = distance - 2 * POINT_ROOM;
    const count = Math.round(length / TILE_WIDTH);
    if (count < 1) return;
    const cos = (to.x - from.x) / distance;
    const sin = (to.y - from.y) / distance;
    canvas.pushTransform({ a: cos, b: sin, c: -sin, d: cos, tx: from.x, ty: from.y + GROUND });
    const width = length / count;
    const { height } = middle;
    for (let index = 0; index < count; index++) {
      const tile = index === 0 ? left : index === count - 1 ? right : middle;
      const x = POINT_ROOM + index * width;
      if (tile.isValid()) canvas.drawBitmap(tile, { x, y: -height / 2, width, height });
    }
    canvas.popTransform();
  }
}

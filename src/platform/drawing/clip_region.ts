// Cuts the quads of a picture to a convex polygon, in place and without allocating.

import { FLOATS_PER_QUAD, FLOATS_PER_VERTEX, type QuadBatch } from "./quad_batch";

/** A quad cut by eight edges has at most twelve corners. */
const MAX_CORNERS = 24;
/**
 * Places of the values within one corner of the work arrays, `FIELDS` apart. Colour and slot are
 * the same for the whole quad, so they are not cut along with these.
 */
const X = 0;
const Y = 1;
const U = 2;
const V = 3;
const FIELDS = 4;

export class ClipRegion {
  /** Corners x, y, x, y ... in one sense of rotation. */
  private readonly corners: number[] = [];
  /**
   * 1 or -1, so that `side` is positive inside whichever way round the corners were given.
   */
  private sense = 1;
  /**
   * The box around the polygon, for turning away quads far from it without looking at its edges.
   */
  private left = 0;
  private top = 0;
  private right = 0;
  private bottom = 0;
  /**
   * `cut` reads from one array and writes to the other, then swaps them after each edge.
   */
  private current = new Float64Array(MAX_CORNERS * FIELDS);
  private next = new Float64Array(MAX_CORNERS * FIELDS);

  begin(): void {
    this.corners.length = 0;
  }

  addCorner(x: number, y: number): void {
    this.corners.push(x, y);
  }

  /**
   * Must follow the last corner, since `cutLastQuad` relies on the box and the sense found here.
   */
  end(): void {
    const { corners } = this;
    // With no corners the box stays inside out, left beyond right, and every quad is dropped.
    this.left = this.top = Number.POSITIVE_INFINITY;
    this.right = this.bottom = Number.NEGATIVE_INFINITY;
    let area = 0;
    for (let i = 0; i < corners.length; i += 2) {
      const x = corners[i]!;
      const y = corners[i + 1]!;
      const after = (i + 2) % corners.length;
      // Adds up to twice the signed area. The corners (0,0), (10,0), (10,10), (0,10) give 200 and
      // a sense of 1; mirrored by a transform they give -200 and -1.
      area += x * corners[after + 1]! - corners[after]! * y;
      this.left = Math.min(this.left, x);
      this.right = Math.max(this.right, x);
      this.top = Math.min(this.top, y);
      this.bottom = Math.max(this.bottom, y);
    }
    this.sense = area < 0 ? -1 : 1;
  }

  /** Cuts the batch's newest quad: it stays, goes, or becomes a fan of smaller ones. */
  cutLastQuad(batch: QuadBatch): void {
    const at = (batch.quadCount - 1) * FLOATS_PER_QUAD;
    const { floats } = batch;
    const x0 = floats[at]!;
    const x1 = floats[at + 6]!;
    const x2 = floats[at + 12]!;
    const x3 = floats[at + 18]!;
    const y0 = floats[at + 1]!;
    const y1 = floats[at + 7]!;
    const y2 = floats[at + 13]!;
    const y3 = floats[at + 19]!;
    const minX = Math.min(x0, x1, x2, x3);
    const maxX = Math.max(x0, x1, x2, x3);
    const minY = Math.min(y0, y1, y2, y3);
    const maxY = Math.max(y0, y1, y2, y3);
    const isEmpty = this.left >= this.right || this.top >= this.bottom;
    // A quad that merely touches the box has no area inside it and goes as well.
    if (
      isEmpty ||
      maxX <= this.left ||
      minX >= this.right ||
      maxY <= this.top ||
      minY >= this.bottom
    ) {
      batch.quadCount -= 1;
      return;
    }
    // The polygon is convex, so four corners inside mean the whole quad is inside and can stay as
    // it is.
    if (
      this.isInside(x0, y0) &&
      this.isInside(x1, y1) &&
      this.isInside(x2, y2) &&
      this.isInside(x3, y3)
    )
      return;

    const { current } = this;
    for (let corner = 0; corner < 4; corner++) {
      for (let field = 0; field < FIELDS; field++) {
        current[corner * FIELDS + field] = floats[at + corner * FLOATS_PER_VERTEX + field]!;
      }
    }
    // Corners, colour and slot are read out before the quad is given up, as the fan may be written
    // over its place.
    const color = batch.colors[at + 4]!;
    const slot = floats[at + 5]!;
    batch.quadCount -= 1;
    this.writeFan(batch, this.cut(), color, slot);
  }

  private isInside(x: number, y: number): boolean {
    for (let i = 0; i < this.corners.length; i += 2) if (this.side(i, x, y) < 0) return false;
    return true;
  }

  /** Positive on the inner side of the edge that starts at corner `edge`. */
  private side(edge: number, x: number, y: number): number {
    const { corners } = this;
    const after = (edge + 2) % corners.length;
    const ax = corners[edge]!;
    const ay = corners[edge + 1]!;
    // The cross product of the edge and the way from its start to the point; 0 means on the edge,
    // which counts as inside.
    return this.sense * ((corners[after]! - ax) * (y - ay) - (corners[after + 1]! - ay) * (x - ax));
  }

  /** Cuts the corners in `current` edge by edge; returns how many are left. */
  private cut(): number {
    let count = 4;
    for (let edge = 0; edge < this.corners.length && count > 0; edge += 2) {
      const { current, next } = this;
      let kept = 0;
      for (let i = 0; i < count; i++) {
        const from = i * FIELDS;
        const to = ((i + 1) % count) * FIELDS;
        const fromSide = this.side(edge, current[from + X]!, current[from + Y]!);
        const toSide = this.side(edge, current[to + X]!, current[to + Y]!);
        // A corner inside is kept before the crossing that may follow it, so the new outline stays
        // in order. The limit keeps writes within the arrays.
        if (fromSide >= 0 && kept < MAX_CORNERS) {
          for (let f = 0; f < FIELDS; f++) next[kept * FIELDS + f] = current[from + f]!;
          kept += 1;
        }
        if (fromSide >= 0 !== toSide >= 0 && kept < MAX_CORNERS) {
          // The sides differ in sign here, so the divisor is never 0. With sides of 30 and -10 the
          // crossing lies at 30 / 40 = 0.75 of the way; u and v take the same share, which keeps
          // the texture's scale.
          const share = fromSide / (fromSide - toSide);
          for (let f = 0; f < FIELDS; f++) {
            next[kept * FIELDS + f] =
              current[from + f]! + share * (current[to + f]! - current[from + f]!);
          }
          kept += 1;
        }
      }
      count = kept;
      this.current = next;
      this.next = current;
    }
    return count;
  }

  private writeFan(batch: QuadBatch, count: number, color: number, slot: number): void {
    // All quads share corner 0. Six corners give 0 1 2 3 and 0 3 4 5, five give 0 1 2 3 and 0 3 4
    // 4. Fewer than three give nothing, and the quad is gone.
    for (let second = 1; second + 1 < count; second += 2) {
      const at = batch.claimQuad();
      // An odd rest is a triangle: its last corner stands twice.
      const last = Math.min(second + 2, count - 1);
      this.writeCorner(batch, at, 0, color, slot);
      this.writeCorner(batch, at + FLOATS_PER_VERTEX, second, color, slot);
      this.writeCorner(batch, at + FLOATS_PER_VERTEX * 2, second + 1, color, slot);
      this.writeCorner(batch, at + FLOATS_PER_VERTEX * 3, last, color, slot);
    }
  }

  private writeCorner(batch: QuadBatch, at: number, corner: number, color: number, slot: number) {
    const { floats } = batch;
    const from = corner * FIELDS;
    // Read through the field, because after the swaps in `cut` the result may lie in either array.
    floats[at] = this.current[from + X]!;
    floats[at + 1] = this.current[from + Y]!;
    floats[at + 2] = this.current[from + U]!;
    floats[at + 3] = this.current[from + V]!;
    batch.colors[at + 4] = color;
    floats[at + 5] = slot;
  }
}

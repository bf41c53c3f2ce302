import { blurred } from "./blur";
import { between } from "./noise";

/** Pixels of the picture for each of its own: soft things need no more. */
const STEP = 4;

/** How much there is around each place, softly: from it follows which side of a body is lit. */
export class SoftMass {
  private readonly values: Float32Array;
  private readonly columns: number;
  private readonly rows: number;

  constructor(cover: Float32Array, width: number, height: number, radius: number) {
    this.columns = Math.ceil(width / STEP);
    this.rows = Math.ceil(height / STEP);
    const small = new Float32Array(this.columns * this.rows);
    for (let y = 0, p = 0; y < height; y++) {
      const row = Math.floor(y / STEP) * this.columns;
      for (let x = 0; x < width; x++, p++) {
        small[row + Math.floor(x / STEP)]! += cover[p]! / (STEP * STEP);
      }
    }
    this.values = blurred(small, this.columns, this.rows, radius / STEP);
  }

  at(x: number, y: number): number {
    const u = Math.max(0, Math.min(this.columns - 1.001, x / STEP - 0.5));
    const v = Math.max(0, Math.min(this.rows - 1.001, y / STEP - 0.5));
    const left = Math.floor(u);
    const i = Math.floor(v) * this.columns + left;
    return between(this.values, i, this.columns, u - left, v - Math.floor(v));
  }
}

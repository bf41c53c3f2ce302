// A picture that is painted point by point: flat tones with an ink line around them, as in a drawn comic.
// Drawings made of lines and shapes can lie above and below.

import { type Hex, toRgb } from "../art/colour";
import { Ink } from "../art/ink";
import { drawSvg, type Pixels } from "../png";

/** The colour of a point, or nothing where the shape does not reach. */
export type Shade = (x: number, y: number) => Hex | undefined;

export interface Line {
  colour: Hex;
  width: number;
}

export class Plate {
  private readonly columns: number;
  private readonly rows: number;
  /** Red, green, blue times alpha, and alpha, all 0 to 255. */
  private readonly data: Float32Array;

  /** `grain`: points on each side of a pixel. They are averaged in the end, which smooths the edges. */
  constructor(
    readonly width: number,
    readonly height: number,
    private readonly grain = 3,
  ) {
    this.columns = width * grain;
    this.rows = height * grain;
    this.data = new Float32Array(this.columns * this.rows * 4);
  }

  /** Fills all points that `shade` colours and draws the line around them. */
  paint(shade: Shade, line?: Line, opacity = 1): this {
    const { columns, rows, grain } = this;
    const colours: (Hex | undefined)[] = new Array(columns * rows);
    for (let row = 0; row < rows; row++) {
      for (let column = 0; column < columns; column++) {
        const colour = shade((column + 0.5) / grain, (row + 0.5) / grain);
        if (colour) colours[row * columns + column] = colour;
      }
    }
    if (line) this.addLine(colours, line);
    const known = new Map<Hex, [number, number, number]>();
    for (let i = 0; i < colours.length; i++) {
      const colour = colours[i];
      if (!colour) continue;
      const rgb = known.get(colour) ?? toRgb(colour);
      known.set(colour, rgb);
      this.cover(i * 4, ...rgb, opacity);
    }
    return this;
  }

  /** Lays a drawing over what is there. Its units are pixels. */
  draw(make: (ink: Ink) => string, opacity = 1): this {
    const ink = new Ink();
    const drawing = make(ink);
    if (!drawing) return this;
    const frame = { x: 0, y: 0, width: this.width, height: this.height };
    const { data } = drawSvg(ink.document(frame, drawing), this.grain);
    for (let i = 0; i < data.length; i += 4) {
      const alpha = data[i + 3]!;
      if (alpha > 0) this.cover(i, data[i]!, data[i + 1]!, data[i + 2]!, (alpha / 255) * opacity);
    }
    return this;
  }

  pixels(): Pixels {
    const { width, height, grain, columns } = this;
    const data = new Uint8Array(width * height * 4);
    for (let i = 0; i < width * height; i++) {
      const corner = (Math.floor(i / width) * columns + (i % width)) * grain;
      const sum = [0, 0, 0, 0];
      for (let point = 0; point < grain * grain; point++) {
        const at = (corner + Math.floor(point / grain) * columns + (point % grain)) * 4;
        for (let c = 0; c < 4; c++) sum[c]! += this.data[at + c]!;
      }
      const alpha = sum[3]!;
      if (alpha === 0) continue;
      for (let c = 0; c < 3; c++) data[i * 4 + c] = Math.round((sum[c]! * 255) / alpha);
      data[i * 4 + 3] = Math.round(alpha / grain ** 2);
    }
    return { width, height, data };
  }

  private cover(at: number, red: number, green: number, blue: number, opacity: number): void {
    const { data } = this;
    const rest = 1 - opacity;
    data[at] = data[at]! * rest + red * opacity;
    data[at + 1] = data[at + 1]! * rest + green * opacity;
    data[at + 2] = data[at + 2]! * rest + blue * opacity;
    data[at + 3] = data[at + 3]! * rest + 255 * opacity;
  }

  /** Sets a round dot on every point of the edge, outside the shape. */
  private addLine(colours: (Hex | undefined)[], { colour, width }: Line): void {
    const { columns, rows } = this;
    const radius = width * this.grain;
    const reach = Math.floor(radius);
    const edge: number[] = [];
    for (let i = 0; i < colours.length; i++) {
      if (!colours[i]) continue;
      const column = i % columns;
      const isInside =
        (column === 0 || colours[i - 1]) &&
        (column === columns - 1 || colours[i + 1]) &&
        (i < columns || colours[i - columns]) &&
        (i >= colours.length - columns || colours[i + columns]);
      if (!isInside) edge.push(i);
    }
    for (const i of edge) {
      const [column, row] = [i % columns, Math.floor(i / columns)];
      for (let dy = -reach; dy <= reach; dy++) {
        const half = Math.floor(Math.sqrt(radius * radius - dy * dy));
        if (row + dy < 0 || row + dy >= rows) continue;
        const from = Math.max(0, column - half);
        const to = Math.min(columns - 1, column + half);
        for (let x = from; x <= to; x++) colours[(row + dy) * columns + x] ??= colour;
      }
    }
  }
}

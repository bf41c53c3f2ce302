// Draws inked, cel-shaded shapes as SVG. One Ink collects the gradients, filters and clips that its
// shapes need; `document` puts them and the drawing into one picture.

import { darker, type Hex, lighter, mix } from "./colour";
import { stopTags } from "./gradient";
import { type Material, SURFACES, type Surface, surfaceStops } from "./material";
import { type Point, pathData, pointsOf, type Shape, scalePath, strip } from "./path";
import { type Shading, shadingFilter } from "./shading_filter";

export const INK: Hex = "#170d2b";
const SHADOW_COLOUR = "#7358a8";
/** Dark line on both sides of a trim, together. */
const DARK_EDGE = 3.5;

/** A coloured edge or strap on a shape: drawn over a dark line, lit on its own. */
export interface Band {
  along: Shape;
  colour: Hex;
  width: number;
}

export interface ShapeOptions extends Partial<Surface> {
  material?: Material;
  /** Visible width of the ink line. */
  lineWidth?: number;
  lineColour?: Hex;
  /** Width of the cel shadow, about a tenth of the shape. */
  shadow?: number;
  shadowColour?: Hex;
  /** Turns the fill's gradient, in degrees. */
  turn?: number;
  /** Drawing on the surface, shaded with it and clipped to it. */
  details?: string;
  /** Drawing over the finished surface, clipped to it. */
  over?: string;
  /** Edge in another colour all around. */
  trim?: readonly [colour: Hex, width: number];
  bands?: readonly Band[];
}

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export class Ink {
  private readonly definitions: string[] = [];
  private readonly ids = new Map<string, string>();
  private count = 0;
  private scaleX = 1;
  private scaleY = 1;

  /**
   * `prefix` keeps the ids of two Inks apart when their drawings meet in one document. With
   * `outlinesOnly` shapes are drawn as bare silhouettes: enough to measure a drawing, and quick.
   */
  constructor(
    private readonly prefix = "i",
    private readonly outlinesOnly = false,
  ) {}

  /** Everything drawn inside is larger or smaller, lines keep their width. */
  scaled(sx: number, sy: number, draw: () => string): string {
    const before = [this.scaleX, this.scaleY] as const;
    this.scaleX *= sx;
    this.scaleY *= sy;
    const drawing = draw();
    [this.scaleX, this.scaleY] = before;
    return drawing;
  }

  /** One closed shape with its outline, surface, details and light. */
  shape(outline: Shape, colour: Hex, options: ShapeOptions = {}): string {
    const data = this.path(outline);
    const material = options.material ?? "cloth";
    const lineWidth = options.lineWidth ?? 3.2;
    if (this.outlinesOnly)
      return `<path d="${data}" stroke="#000000" stroke-width="${lineWidth * 2}"/>`;
    const line = options.lineColour ?? outlineOf(colour);
    const ink = lineWidth
      ? `<path d="${data}" fill="${line}" stroke="${line}" stroke-width="${lineWidth * 2}" stroke-linejoin="round"/>`
      : "";
    const trim = this.trimmings(data, options);
    const details = (options.details ?? "") + trim.below;
    const inside = details || trim.above || options.over;
    const clip = inside ? ` clip-path="url(#${this.clipId(data)})"` : "";
    const group = (content: string) => (content ? `<g${clip}>${content}</g>` : "");
    const filter = this.filterId({
      ...SURFACES[material],
      ...pickSurface(options),
      shadow: options.shadow ?? 7,
      shadowColour: options.shadowColour ?? SHADOW_COLOUR,
    });
    const surface = `<g filter="url(#${filter})"><path d="${data}" fill="url(#${this.gradientId(colour, material, options.turn ?? 0)})"/>${group(details)}</g>`;
    const edges = trim.above
      ? `<g filter="url(#${this.filterId(TRIM_SHADING)})">${group(trim.above)}</g>`
      : "";
    return `<g>${ink}${surface}${edges}${group(options.over ?? "")}</g>`;
  }

  /** Open line of even width. */
  line(along: Shape, colour: Hex = INK, width = 1.8, opacity = 1): string {
    return `<path d="${this.path(along, false)}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacityOf(opacity)}/>`;
  }

  /** Flat area without outline and light. */
  fill(outline: Shape, colour: string, opacity = 1): string {
    return `<path d="${this.path(outline)}" fill="${colour}"${opacityOf(opacity)}/>`;
  }

  /** Brush stroke whose width changes from start over middle to end. */
  stroke(
    along: string | readonly Point[],
    start: number,
    middle: number,
    end: number,
    colour: Hex = INK,
  ): string {
    const widthAt = (t: number) =>
      t < 0.5 ? start + (middle - start) * t * 2 : middle + (end - middle) * (t * 2 - 1);
    return this.fill(strip(pointsOf(along), widthAt), colour);
  }

  /** Soft light around a point. */
  glow(x: number, y: number, radius: number, colour: Hex, opacity = 0.8): string {
    const id = this.define(
      `glow ${colour}`,
      (name) =>
        `<radialGradient id="${name}"><stop offset="0" stop-color="${lighter(colour, 0.6)}"/><stop offset=".35" stop-color="${colour}" stop-opacity=".65"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`,
    );
    return `<circle cx="${x * this.scaleX}" cy="${y * this.scaleY}" r="${radius}" fill="url(#${id})"${opacityOf(opacity)}/>`;
  }

  /** Shows `drawing` only inside the outline. */
  clipped(outline: Shape, drawing: string): string {
    if (this.outlinesOnly) return this.fill(outline, INK);
    return `<g clip-path="url(#${this.clipId(this.path(outline))})">${drawing}</g>`;
  }

  /** Registers any further definition once and gives its id: `url(#id)`. */
  define(key: string, make: (id: string) => string): string {
    const known = this.ids.get(key);
    if (known) return known;
    const id = this.nextId();
    this.ids.set(key, id);
    this.definitions.push(make(id));
    return id;
  }

  /** The whole picture as SVG text. */
  document(frame: Frame, drawing: string): string {
    const { x, y, width, height } = frame;
    return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}"><defs>${this.definitions.join("")}</defs>${drawing}</svg>`;
  }

  private nextId(): string {
    this.count += 1;
    return `${this.prefix}${this.count.toString(36)}`;
  }

  private path(shape: Shape, closed = true): string {
    return scalePath(pathData(shape, closed), this.scaleX, this.scaleY);
  }

  private trimmings(data: string, { trim, bands }: ShapeOptions): { below: string; above: string } {
    let below = "";
    let above = "";
    const add = (path: string, colour: Hex, width: number) => {
      const open = `<path d="${path}" fill="none" stroke-linecap="round" stroke-linejoin="round"`;
      below += `${open} stroke="${outlineOf(colour)}" stroke-width="${width + DARK_EDGE}"/>`;
      above += `${open} stroke="${colour}" stroke-width="${width}"/>`;
    };
    if (trim) add(data, trim[0], trim[1] * 2);
    for (const band of bands ?? []) add(this.path(band.along, false), band.colour, band.width);
    return { below, above };
  }

  private clipId(data: string): string {
    return this.define(
      `clip ${data}`,
      (id) => `<clipPath id="${id}"><path d="${data}"/></clipPath>`,
    );
  }

  private filterId(shading: Shading): string {
    return this.define(`filter ${Object.values(shading).join()}`, (id) =>
      shadingFilter(id, shading),
    );
  }

  private gradientId(colour: Hex, material: Material, turn: number): string {
    return this.define(`surface ${colour} ${material} ${turn}`, (id) => {
      const angle = ((turn + 112) * Math.PI) / 180;
      const [x, y] = [Math.cos(angle) / 2, Math.sin(angle) / 2];
      const end = (value: number) => (0.5 + value).toFixed(3);
      const stops = stopTags(surfaceStops(colour, material));
      return `<linearGradient id="${id}" x1="${end(-x)}" y1="${end(-y)}" x2="${end(x)}" y2="${end(y)}">${stops}</linearGradient>`;
    });
  }
}

const TRIM_SHADING: Shading = {
  shadow: 2,
  shadowColour: "#8a5a6a",
  warmRim: 0.9,
  coolRim: 0,
  gloss: 0.3,
  stripe: 0,
};

/** Half ink, half the shape's own colour, much darkened. */
export function outlineOf(colour: Hex): Hex {
  return mix(INK, darker(colour, 0.66), 0.5);
}

function opacityOf(opacity: number): string {
  return opacity === 1 ? "" : ` opacity="${opacity}"`;
}

function pickSurface(options: Partial<Surface>): Partial<Surface> {
  const picked: Partial<Surface> = {};
  for (const name of ["warmRim", "coolRim", "gloss", "stripe"] as const) {
    if (options[name] !== undefined) picked[name] = options[name];
  }
  return picked;
}

// Lengths of the widget toolkit: pixels of the design resolution, or texts with a unit such as "0.5vw".
import type { Point, Size } from "#platform/geometry";

export type Unit = "px" | "vw" | "vh" | "%w" | "%h";
/** A number of px, or a number with its unit: "0.5vw" is half the design width, "50%w" too. */
export type Length = number | `${number}${Unit}`;
export interface SizeValue {
  width: Length;
  height: Length;
}
export interface PointValue {
  x: Length;
  y: Length;
}
/** Operations that take a size accept one record or width and height; points likewise. */
export type SizeArguments = [size: SizeValue] | [width: Length, height: Length];
export type PointArguments = [point: PointValue] | [x: Length, y: Length];

/** Code may write a new one in every frame. */
const MOST_TEXTS = 4000;

class Units {
  readonly Pixels = "px";
  readonly RelativeWidth = "vw";
  readonly RelativeHeight = "vh";
  readonly PercentWidth = "%w";
  readonly PercentHeight = "%h";

  private width = 800;
  private height = 480;
  /** As they were read: every new widget brings the same few. */
  private readonly texts = new Map<string, { number: number; unit: string }>();

  /** The application calls this at each resize. */
  setDesignResolution(size: Size): void {
    this.width = size.width;
    this.height = size.height;
  }

  /** In px. A text carries its own unit; an unknown unit gives 0. */
  map(value: Length, unit: Unit = "px"): number {
    if (typeof value === "number") return this.inPixels(value, unit);
    const length = this.texts.get(value) ?? this.read(value);
    return this.inPixels(length.number, length.unit);
  }

  size(...size: SizeArguments): Size {
    const [first, height] = size;
    return typeof first === "object"
      ? { width: this.map(first.width), height: this.map(first.height) }
      : { width: this.map(first), height: this.map(height ?? 0) };
  }

  point(...point: PointArguments): Point {
    const [first, y] = point;
    return typeof first === "object"
      ? { x: this.map(first.x), y: this.map(first.y) }
      : { x: this.map(first), y: this.map(y ?? 0) };
  }

  private read(text: string) {
    const number = /[^a-z]+/.exec(text);
    const unit = /[a-z%]+/.exec(text);
    if (!number || !unit) {
      throw new Error(`"${text}" is no length: write a number and px, vw, vh, %w or %h`);
    }
    const length = { number: Number.parseFloat(number[0]), unit: unit[0] };
    if (this.texts.size === MOST_TEXTS) this.texts.clear();
    this.texts.set(text, length);
    return length;
  }

  private inPixels(number: number, unit: string): number {
    switch (unit) {
      case "px":
        return number;
      case "vw":
        return number * this.width;
      case "vh":
        return number * this.height;
      case "%w":
        return (number * this.width) / 100;
      case "%h":
        return (number * this.height) / 100;
      default:
        return 0;
    }
  }
}

export const units = new Units();

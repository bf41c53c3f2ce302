// The ink kit with what interface pictures need besides: plain gradients, texts and icons.
import { darker, type Hex, lighter } from "../art/colour";
import { type Stops, stopTags } from "../art/gradient";
import { INK, Ink } from "../art/ink";
import { iconPath, outlinesOf } from "./icon_path";

export interface IconOptions {
  line?: Hex;
  lineWidth?: number;
  /** Colour behind the icon's holes. */
  hole?: Hex;
  /** Degrees clockwise. */
  turn?: number;
}

export class Pen extends Ink {
  /** Fill from top to bottom. */
  down(stops: Stops): string {
    return this.gradient(stops, `x1="0" y1="0" x2="0" y2="1"`);
  }

  /** Fill from left to right. */
  across(stops: Stops): string {
    return this.gradient(stops, `x1="0" y1="0" x2="1" y2="0"`);
  }

  private gradient(stops: Stops, direction: string): string {
    const id = this.define(
      `${direction} ${stops.join()}`,
      (name) => `<linearGradient id="${name}" ${direction}>${stopTags(stops)}</linearGradient>`,
    );
    return `url(#${id})`;
  }

  /** Fill from the middle outwards; `centreY` 0 to 1 moves the middle up or down. */
  around(stops: Stops, centreY = 0.5, radius = 0.5): string {
    const id = this.define(
      `around ${stops.join()} ${centreY} ${radius}`,
      (name) =>
        `<radialGradient id="${name}" cx=".5" cy="${centreY}" r="${radius}">${stopTags(stops)}</radialGradient>`,
    );
    return `url(#${id})`;
  }

  rect(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    fill: string,
    opacity = 1,
  ): string {
    if (width <= 0 || height <= 0) return "";
    return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${Math.max(0, radius)}" fill="${fill}" opacity="${opacity}"/>`;
  }

  ellipse(x: number, y: number, rx: number, ry: number, fill: string, opacity = 1): string {
    return `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" opacity="${opacity}"/>`;
  }

  /** Path with an ink line of the given visible width around it. */
  inked(data: string, fill: string, lineWidth = 3): string {
    return `<path d="${data}" fill="${fill}" stroke="${INK}" stroke-width="${lineWidth * 2}" stroke-linejoin="round" paint-order="stroke"/>`;
  }

  /** A drawing in soft focus; it must lie at least partly inside the picture. */
  blurred(drawing: string, deviation: number): string {
    const id = this.define(
      `blur ${deviation}`,
      (name) =>
        `<filter id="${name}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${deviation}"/></filter>`,
    );
    return `<g filter="url(#${id})">${drawing}</g>`;
  }

  /** White letters in a dark line, their middle at `x`. */
  text(x: number, baseline: number, text: string, size: number): string {
    const at = `x="${x}" font-family="Open Sans" font-weight="800" font-size="${size}" text-anchor="middle"`;
    return (
      `<text ${at} y="${baseline + size * 0.06}" fill="${INK}" stroke="${INK}" stroke-width="${size * 0.2}" stroke-linejoin="round">${text}</text>` +
      `<text ${at} y="${baseline}" fill="#ffffff">${text}</text>`
    );
  }

  /** An icon of the package as a small inked, lit object; `size` is the side of its square. */
  icon(
    name: string,
    x: number,
    y: number,
    size: number,
    colour: Hex,
    options: IconOptions = {},
  ): string {
    const scale = size / 512;
    const path = iconPath(name);
    const line = options.line ?? INK;
    const width = (options.lineWidth ?? Math.max(1.6, size * 0.07)) / scale;
    const holes = outlinesOf(path)
      .map((outline) => `<path d="${outline}"/>`)
      .join("");
    const fill = this.down([lighter(colour, 0.5), colour, darker(colour, 0.25)]);
    const turned = options.turn ? ` rotate(${options.turn} 256 256)` : "";
    return (
      `<g transform="translate(${x} ${y}) scale(${scale})${turned}">` +
      `<path d="${path}" fill="${line}" stroke="${line}" stroke-width="${width}" stroke-linejoin="round" transform="translate(0 ${1.2 / scale})"/>` +
      `<g fill="${options.hole ?? darker(colour, 0.52)}">${holes}</g>` +
      `<g filter="url(#${this.iconShading()})"><path d="${path}" fill="${fill}"/></g></g>`
    );
  }

  /** Cel shadow on the lower left and a bright edge on the upper right, in the icon's own units. */
  private iconShading(): string {
    return this.define(
      "icon shading",
      (id) =>
        `<filter id="${id}" x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB">` +
        `<feOffset in="SourceAlpha" dx="14" dy="-18" result="moved"/><feComposite in="SourceAlpha" in2="moved" operator="out" result="side"/>` +
        `<feFlood flood-color="#7a5cb0"/><feComposite in2="side" operator="in" result="shadow"/>` +
        `<feBlend in="shadow" in2="SourceGraphic" mode="multiply" result="shaded"/>` +
        `<feOffset in="SourceAlpha" dx="-6" dy="8" result="back"/><feComposite in="SourceAlpha" in2="back" operator="out" result="edge"/>` +
        `<feFlood flood-color="#ffffff" flood-opacity=".75"/><feComposite in2="edge" operator="in" result="rim"/>` +
        `<feMerge><feMergeNode in="shaded"/><feMergeNode in="rim"/></feMerge></filter>`,
    );
  }
}

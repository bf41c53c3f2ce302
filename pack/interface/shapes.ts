// The building blocks of the interface: buttons, panels, bars, tiles, medals, badges.
// Whatever is stretched on screen keeps its corners and repeats its middle two pixels, so these have
// plain middles and only gradients from top to bottom.
import { darker, type Hex, lighter, mix } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "./pen";
import {
  BARS,
  type BarColour,
  type ButtonColours,
  GOLD,
  GOLD_RIM,
  INSET,
  PANEL,
  RARITY,
  type Rarity,
} from "./theme";

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The box with `edge` taken away on all sides. */
export function inside({ x, y, width, height }: Box, edge: number): Box {
  return { x: x + edge, y: y + edge, width: width - 2 * edge, height: height - 2 * edge };
}

export function boxRect(pen: Pen, box: Box, radius: number, fill: string, opacity = 1): string {
  return pen.rect(box.x, box.y, box.width, box.height, radius, fill, opacity);
}

export const whole = (width: number, height: number): Box => ({ x: 0, y: 0, width, height });

/** Only the line of a rounded box; `dash` as in SVG. */
export function outline(
  { x, y, width, height }: Box,
  radius: number,
  colour: string,
  line: number,
  dash = "",
): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="none" stroke="${colour}" stroke-width="${line}"${dash && ` stroke-dasharray="${dash}"`}/>`;
}

/** Soft light that fills a box and fades to nothing at its edge; `strength` 0 to 1 in the middle. */
export function halo(pen: Pen, { x, y, width, height }: Box, colour: Hex, strength = 0.6): string {
  const at = (share: number) =>
    colour +
    Math.round(strength * share * 255)
      .toString(16)
      .padStart(2, "0");
  const fill = pen.around([at(1), [at(0.5), 0.55], at(0)]);
  return pen.ellipse(x + width / 2, y + height / 2, width / 2, height / 2, fill);
}

/** Field in a frame of gold, with ink on both sides of the gold. */
export function goldPlate(pen: Pen, box: Box, radius: number, fill: string): string {
  return (
    boxRect(pen, box, radius + 3, INK) +
    boxRect(pen, inside(box, 3), radius, pen.down(GOLD_RIM)) +
    boxRect(pen, inside(box, 7), radius - 3.5, INK) +
    boxRect(pen, inside(box, 9), radius - 5, fill)
  );
}

/** Gold line on ink, open in the middle, to lie over an icon. */
export function goldFrame(pen: Pen, box: Box, radius: number): string {
  return outline(box, radius, INK, 9) + outline(box, radius, pen.down(GOLD_RIM), 4.5);
}

/** A short bright or dark line along an upper or lower edge, ends rounded. */
function edgeLine(
  x1: number,
  x2: number,
  y: number,
  colour: string,
  width: number,
  opacity: number,
) {
  if (x2 <= x1) return "";
  return `<path d="M${x1} ${y}H${x2}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" opacity="${opacity}"/>`;
}

export interface ButtonOptions {
  isPressed?: boolean;
  /** Shine on the upper half. */
  gloss?: number;
}

export function button(pen: Pen, box: Box, colours: ButtonColours, options: ButtonOptions = {}) {
  const { isPressed = false, gloss = 0.3 } = options;
  const [top, middle, bottom, lip] = isPressed
    ? [mix(colours[1], colours[2], 0.5), mix(colours[1], colours[2], 0.65), colours[2], colours[3]]
    : colours;
  const sink = isPressed ? 4 : 0;
  const lipHeight = isPressed ? 2 : 5;
  const face = inside({ ...box, y: box.y + sink, height: box.height - sink }, 3);
  const radius = Math.min(14, face.height * 0.32);
  const height = face.height - lipHeight;
  return (
    pen.rect(box.x, box.y + sink, box.width, box.height - sink, radius + 3, INK) +
    boxRect(pen, face, radius, lip) +
    pen.rect(face.x, face.y, face.width, height, radius, pen.down([top, middle, bottom])) +
    pen.rect(
      face.x + 4,
      face.y + 3,
      face.width - 8,
      height * 0.42,
      radius - 4,
      "#fff",
      gloss * (isPressed ? 0.4 : 1),
    ) +
    edgeLine(
      face.x + radius,
      face.x + face.width - radius,
      face.y + 2,
      "#fff",
      1.8,
      gloss * 2.6 * (isPressed ? 0.4 : 1),
    )
  );
}

/** Frame of gold around a blue field; `studs` sit on the corners. */
export function panel(
  pen: Pen,
  box: Box,
  { studs = true, radius = 16, fill = PANEL } = {},
): string {
  const field = inside(box, 9);
  const corner = radius * 0.75 + 6;
  const stud = (x: number, y: number) =>
    pen.inked(
      `M${x} ${y - 7}L${x + 7} ${y}L${x} ${y + 7}L${x - 7} ${y}Z`,
      pen.down(["#fff0b4", "#f0a52c", "#b0621c"]),
      1.4,
    );
  const right = box.x + box.width;
  const bottom = box.y + box.height;
  return (
    goldPlate(pen, box, radius, pen.down(fill)) +
    edgeLine(field.x + radius, right - 9 - radius, field.y + 2, "#8d9cf0", 2, 0.6) +
    edgeLine(field.x + radius, right - 9 - radius, bottom - 11, "#0c0b26", 2, 0.6) +
    (studs
      ? stud(box.x + corner, box.y + corner) +
        stud(right - corner, box.y + corner) +
        stud(box.x + corner, bottom - corner) +
        stud(right - corner, bottom - corner)
      : "")
  );
}

/** Dark field let into a panel, for lists, texts and numbers. */
export function inset(pen: Pen, box: Box, radius = 10, fill = INSET): string {
  return (
    boxRect(pen, box, radius, INK) +
    boxRect(pen, inside(box, 2), radius - 2, pen.down(fill)) +
    edgeLine(
      box.x + radius,
      box.x + box.width - radius,
      box.y + box.height - 1,
      "#7f8be0",
      1.4,
      0.45,
    )
  );
}

/** Field in a thin rim of its own colour. */
export function rimmed(
  pen: Pen,
  box: Box,
  radius: number,
  rim: string,
  fill: readonly Hex[],
): string {
  return (
    boxRect(pen, box, radius, INK) +
    boxRect(pen, inside(box, 2.5), radius - 2, rim) +
    boxRect(pen, inside(box, 4.5), radius - 4, pen.down(fill))
  );
}

/** The empty groove of a bar. */
export function groove(pen: Pen, box: Box, radius = box.height / 2): string {
  return (
    boxRect(pen, box, radius, INK) +
    boxRect(pen, inside(box, 2), radius - 2, pen.down(["#0f0e28", "#2b2d5c"]))
  );
}

/** The liquid of a bar; as wide as the value, so its ends are kept small. */
export function filling(
  pen: Pen,
  box: Box,
  colour: BarColour,
  radius = Math.min(box.height, box.width) / 2,
): string {
  return (
    boxRect(pen, box, radius, pen.down(BARS[colour])) +
    pen.rect(
      box.x + 2,
      box.y + box.height * 0.12,
      box.width - 4,
      box.height * 0.3,
      box.height * 0.15,
      "#fff",
      0.5,
    )
  );
}

/** Square tile with a coloured rim and a lit field. */
export function tile(pen: Pen, box: Box, rarity: Rarity): string {
  const [light, dark] = RARITY[rarity];
  const radius = Math.min(box.width, box.height) * 0.14;
  const rim = inside(box, 3);
  const field = inside(rim, 6);
  const { x, y, width, height } = field;
  const shine = `<path d="M${x} ${y + height * 0.72}L${x + width * 0.72} ${y}H${x + width}L${x} ${y + height}Z" fill="#fff" opacity=".09"/>`;
  const path = roundedPath(field, radius * 0.62);
  return (
    boxRect(pen, box, radius + 3, INK) +
    boxRect(pen, rim, radius, pen.down([lighter(light, 0.65), light, darker(dark, 0.05), light])) +
    boxRect(pen, inside(rim, 4), radius - 3, INK) +
    boxRect(
      pen,
      field,
      radius * 0.62,
      pen.around([mix(light, dark, 0.35), darker(dark, 0.45)], 0.4, 0.75),
    ) +
    pen.clipped(path, shine) +
    edgeLine(rim.x + radius, rim.x + rim.width - radius, rim.y + 1.8, "#fff", 1.8, 0.8)
  );
}

/** Absolute path of a rounded box, for clips. */
export function roundedPath({ x, y, width, height }: Box, radius: number): string {
  const arc = `A${radius} ${radius} 0 0 1`;
  const right = x + width;
  const bottom = y + height;
  return `M${x + radius} ${y}H${right - radius}${arc} ${right} ${y + radius}V${bottom - radius}${arc} ${right - radius} ${bottom}H${x + radius}${arc} ${x} ${bottom - radius}V${y + radius}${arc} ${x + radius} ${y}Z`;
}

/** Round badge with a bright rim: levels, counters, marks. */
export function badge(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  colour: Hex,
  rim = GOLD,
): string {
  return (
    pen.ellipse(x, y, radius, radius, INK) +
    pen.ellipse(x, y, radius - 1.6, radius - 1.6, pen.down(rim)) +
    pen.ellipse(x, y, radius - 3.6, radius - 3.6, INK) +
    pen.ellipse(
      x,
      y,
      radius - 4.6,
      radius - 4.6,
      pen.around([lighter(colour, 0.3), darker(colour, 0.35)], 0.35, 0.75),
    )
  );
}

/** Six-sided chip, as levels stand on. */
export function chip(pen: Pen, x: number, y: number, radius: number, colour: Hex): string {
  const r = radius;
  return pen.inked(
    `M${x} ${y - r * 1.1}L${x + r} ${y - r * 0.5}V${y + r * 0.5}L${x} ${y + r * 1.1}L${x - r} ${y + r * 0.5}V${y - r * 0.5}Z`,
    pen.down([lighter(colour, 0.35), colour, darker(colour, 0.3)]),
    2,
  );
}

export function starPath(x: number, y: number, radius: number): string {
  const corners = Array.from({ length: 10 }, (_, i) => {
    const angle = -Math.PI / 2 + (i * Math.PI) / 5;
    const reach = i % 2 ? radius * 0.5 : radius;
    return `${(x + Math.cos(angle) * reach).toFixed(2)} ${(y + Math.sin(angle) * reach).toFixed(2)}`;
  });
  return `M${corners.join("L")}Z`;
}

// Pieces of modern cities: skylines, spires, wires, trains.
import { darker, type Hex, lighter } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { tower } from "./buildings";
import { box, disc, line, path, poly, repeated } from "./shapes";

/** Blocks of flats with a few lit windows, along the row `base`. */
export function skyline(
  base: number,
  colour: Hex,
  window: Hex,
  seed: number,
  { low = 60, high = 190, from = -20, to = 1386, lights = 0.3 } = {},
): string {
  const random = seededRandom(seed);
  const blocks: string[] = [];
  for (let x = from; x < to; ) {
    const width = 34 + random() * 64;
    const height = low + random() ** 1.6 * (high - low);
    const top = base - height;
    const tone = random() < 0.5 ? colour : darker(colour, 0.1);
    blocks.push(
      box(x, top, width, height, tone),
      box(x + width * 0.72, top, width * 0.28, height, darker(tone, 0.16)),
    );
    if (random() < 0.4) blocks.push(box(x + width * 0.3, top - 16, width * 0.2, 16, tone));
    if (random() < 0.3)
      blocks.push(line(`M${x + width * 0.6} ${top}v-${18 + random() * 26}`, tone, 2.4));
    for (let y = top + 8; y < base - 14; y += 11) {
      for (let wx = x + 6; wx < x + width - 8; wx += 10) {
        if (random() < lights) blocks.push(box(wx, y, 5, 6, window, 0.5 + random() * 0.5));
      }
    }
    x += width + random() * 10;
  }
  return blocks.join("");
}

/** A palace of many steps that ends in a spire with a star. */
export function steppedTower(
  x: number,
  base: number,
  size: number,
  colour: Hex,
  window: Hex,
  seed = 1,
): string {
  const random = seededRandom(seed);
  const steps = [
    [1, 0.3],
    [0.66, 0.46],
    [0.44, 0.64],
    [0.3, 0.76],
    [0.2, 0.83],
  ] as const;
  const blocks = steps.map(([share, rise]) => {
    const half = size * 0.32 * share;
    const top = base - size * rise;
    const corner = (side: number) =>
      poly(
        [
          [x + side * half - size * 0.014, top],
          [x + side * half, top - size * 0.05],
          [x + side * half + size * 0.014, top],
        ],
        colour,
      );
    const panes = repeated(Math.floor((size * rise * 0.5) / 10), (row) =>
      repeated(Math.max(2, Math.floor((half * 2) / 11)), (_i, t) =>
        random() < 0.42
          ? box(x + (t - 0.5) * half * 1.72 - 2, top + 8 + row * 10, 3.6, 5.4, window, 0.9)
          : "",
      ),
    );
    return (
      box(x - half, top, half * 2, base - top, colour) +
      box(x + half * 0.55, top, half * 0.45, base - top, lighter(colour, 0.12)) +
      box(x - half, top, half * 2, 3, lighter(colour, 0.3)) +
      corner(-0.94) +
      corner(0.94) +
      panes
    );
  });
  const peak = base - size * 0.83;
  return (
    blocks.join("") +
    poly(
      [
        [x - size * 0.045, peak],
        [x, peak - size * 0.2],
        [x + size * 0.045, peak],
      ],
      lighter(colour, 0.12),
    ) +
    star(x, peak - size * 0.21, size * 0.024, "#ffd35a")
  );
}

export function star(x: number, y: number, radius: number, colour: Hex): string {
  return poly(
    Array.from({ length: 10 }, (_, i) => {
      const angle = (i / 10) * 2 * Math.PI - Math.PI / 2;
      const reach = i % 2 ? radius * 0.42 : radius;
      return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach] as const;
    }),
    colour,
  );
}

/** A church with bright onion domes. */
export function domes(
  x: number,
  base: number,
  size: number,
  wall: Hex,
  colours: readonly Hex[],
  window: Hex,
): string {
  const towers = [
    [-0.42, 0.42, 0.12],
    [0.42, 0.44, 0.12],
    [-0.22, 0.56, 0.13],
    [0.22, 0.54, 0.13],
    [0, 0.72, 0.17],
  ] as const;
  return (
    box(x - size * 0.5, base - size * 0.24, size, size * 0.24, wall) +
    towers
      .map(([offset, height, width], i) =>
        tower({
          x: x + offset * size,
          base,
          width: width * size,
          height: height * size,
          colour: i % 2 ? wall : lighter(wall, 0.08),
          roof: "onion",
          roofColour: colours[i % colours.length]!,
          window,
          seed: i + 2,
        }),
      )
      .join("") +
    repeated(7, (_i, t) => {
      const ax = x + (t - 0.5) * size * 0.86;
      const w = size * 0.045;
      return path(
        `M${ax - w} ${base}v${-size * 0.1}q${w} ${-w * 1.8} ${w * 2} 0v${size * 0.1}Z`,
        darker(wall, 0.3),
      );
    })
  );
}

/** Small lamps on a sagging wire. */
export function lightString(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  sag: number,
  colours: readonly Hex[],
  wire: Hex,
): string {
  const count = Math.round(Math.hypot(x2 - x1, y2 - y1) / 30);
  return (
    line(`M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + sag * 2} ${x2} ${y2}`, wire, 2) +
    repeated(count, (i, t) => {
      const x = x1 + (x2 - x1) * t;
      const y = y1 + (y2 - y1) * t + sag * 4 * t * (1 - t) + 4;
      return disc(x, y, 4, colours[i % colours.length]!);
    })
  );
}

/** The front of an underground train with its lamps on. */
export function trainFront(
  x: number,
  base: number,
  width: number,
  colour: Hex,
  light: Hex,
): string {
  const height = width * 1.04;
  const top = base - height;
  const half = width / 2;
  const body = `M${x - half} ${base - 14}V${top + width * 0.22}Q${x - half * 0.94} ${top} ${x} ${top}Q${x + half * 0.94} ${top} ${x + half} ${top + width * 0.22}V${base - 14}Z`;
  const glass = darker(colour, 0.6);
  return (
    box(x - half * 0.86, base - 20, width * 0.86, 20, "#150f22") +
    path(body, colour) +
    box(x - half, top + height * 0.56, width, height * 0.1, lighter(colour, 0.45)) +
    path(
      `M${x - half * 0.84} ${top + height * 0.52}V${top + height * 0.2}Q${x} ${top + height * 0.1} ${x + half * 0.84} ${top + height * 0.2}V${top + height * 0.52}Z`,
      glass,
    ) +
    poly(
      [
        [x - half * 0.7, top + height * 0.5],
        [x - half * 0.3, top + height * 0.17],
        [x, top + height * 0.16],
        [x - half * 0.4, top + height * 0.5],
      ],
      lighter(glass, 0.3),
      0.5,
    ) +
    box(x - 3, top + height * 0.14, 6, height * 0.4, colour) +
    box(x - half * 0.34, top + height * 0.05, half * 0.68, height * 0.065, "#ffd35a") +
    [-1, 1]
      .map(
        (side) =>
          disc(x + side * half * 0.62, top + height * 0.76, width * 0.085, "#2a2238") +
          disc(x + side * half * 0.62, top + height * 0.76, width * 0.066, light),
      )
      .join("") +
    box(x - half * 0.9, base - 24, width * 0.9, 8, "#2a2238")
  );
}

/** A carriage seen from the side, its wheels hidden behind the platform. */
export function carriage(
  x: number,
  base: number,
  width: number,
  height: number,
  colour: Hex,
  light: Hex,
): string {
  const bay = width / 4;
  const windows = repeated(4, (i) => {
    const left = x + i * bay;
    const isDoor = i % 2 === 1;
    return isDoor
      ? box(
          left + bay * 0.16,
          base - height * 0.84,
          bay * 0.68,
          height * 0.84,
          darker(colour, 0.16),
        ) +
          box(left + bay * 0.22, base - height * 0.76, bay * 0.24, height * 0.36, light) +
          box(left + bay * 0.54, base - height * 0.76, bay * 0.24, height * 0.36, light) +
          box(
            left + bay * 0.49,
            base - height * 0.84,
            bay * 0.025,
            height * 0.84,
            darker(colour, 0.5),
          )
      : box(
          left + bay * 0.07,
          base - height * 0.78,
          bay * 0.86,
          height * 0.38,
          darker(colour, 0.5),
        ) + box(left + bay * 0.11, base - height * 0.75, bay * 0.78, height * 0.32, light);
  });
  return (
    path(
      `M${x} ${base}V${base - height * 0.9}Q${x} ${base - height} ${x + width * 0.04} ${base - height}H${x + width * 0.96}Q${x + width} ${base - height} ${x + width} ${base - height * 0.9}V${base}Z`,
      colour,
    ) +
    box(x, base - height * 0.34, width, height * 0.07, lighter(colour, 0.6)) +
    box(x, base - height * 0.96, width, height * 0.035, lighter(colour, 0.3)) +
    windows
  );
}

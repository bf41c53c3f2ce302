// Towers, walls, arches and houses; all stand on the row `base`.
import { darker, type Hex, lighter } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { box, disc, line, path, poly, repeated } from "./shapes";

export interface Tower {
  x: number;
  base: number;
  width: number;
  height: number;
  colour: Hex;
  roof?: "cone" | "battlements" | "horns" | "broken" | "onion" | "spire";
  roofColour?: Hex;
  window?: Hex;
  seed?: number;
  /** The lit side. */
  lit?: -1 | 1;
}

export function tower(look: Tower): string {
  const { x, base, width, height, colour, roof = "cone", window, seed = 1, lit = 1 } = look;
  const roofColour = look.roofColour ?? darker(colour, 0.25);
  const random = seededRandom(seed * 977 + 3);
  const top = base - height;
  const half = width / 2;
  const body =
    box(x - half, top, width, height, colour) +
    box(lit > 0 ? x + half * 0.45 : x - half, top, width * 0.275, height, lighter(colour, 0.16)) +
    box(
      lit > 0 ? x - half : x + half * 0.45,
      top,
      width * 0.3,
      height,
      darker(colour, 0.28),
      0.75,
    ) +
    repeated(Math.max(1, Math.floor(height / 70)), (i) =>
      box(x - half * 1.06, top + 50 + i * 70, width * 1.06, 4, darker(colour, 0.25), 0.6),
    );
  const panes = window
    ? repeated(Math.floor(height / 44), (row) =>
        repeated(Math.max(1, Math.round(width / 26)), (i, t) => {
          if (random() > 0.55) return "";
          const wx = x + (width < 52 ? 0 : (t - 0.5) * width * 0.56);
          const wy = top + 20 + row * 44;
          const w = Math.min(5.5, width * 0.11);
          return i >= 0
            ? path(
                `M${wx - w} ${wy + w * 3.4}V${wy}Q${wx} ${wy - w * 2.4} ${wx + w} ${wy}V${wy + w * 3.4}Z`,
                window,
              )
            : "";
        }),
      )
    : "";
  return body + panes + roofOf(roof, x, top, half, roofColour, lit, random);
}

function roofOf(
  kind: NonNullable<Tower["roof"]>,
  x: number,
  top: number,
  half: number,
  colour: Hex,
  lit: -1 | 1,
  random: () => number,
): string {
  const eave = half * 1.3;
  const shine = lighter(colour, 0.25);
  switch (kind) {
    case "cone":
      return (
        path(
          `M${x - eave} ${top + 4}Q${x - half * 0.5} ${top - half * 1.2} ${x} ${top - half * 3.8}Q${x + half * 0.5} ${top - half * 1.2} ${x + eave} ${top + 4}Z`,
          colour,
        ) +
        path(
          `M${x} ${top - half * 3.8}Q${x + lit * half * 0.5} ${top - half * 1.2} ${x + lit * eave} ${top + 4}H${x + lit * half * 0.35}Z`,
          shine,
          0.8,
        )
      );
    case "spire":
      return (
        poly(
          [
            [x - eave, top + 3],
            [x - half * 0.7, top - half * 0.8],
            [x, top - half * 7],
            [x + half * 0.7, top - half * 0.8],
            [x + eave, top + 3],
          ],
          colour,
        ) +
        poly(
          [
            [x, top - half * 7],
            [x + lit * half * 0.7, top - half * 0.8],
            [x + lit * eave, top + 3],
            [x + lit * half * 0.2, top + 3],
          ],
          shine,
          0.8,
        )
      );
    case "onion": {
      const r = half * 1.35;
      const dome = (s: number) =>
        `M${x - half * 0.8 * s} ${top}C${x - r * 1.5 * s} ${top - r * 0.9} ${x - r * 0.6 * s} ${top - r * 1.7} ${x} ${top - r * 2.5}C${x + r * 0.6 * s} ${top - r * 1.7} ${x + r * 1.5 * s} ${top - r * 0.9} ${x + half * 0.8 * s} ${top}Z`;
      return (
        box(x - half * 1.15, top - 2, half * 2.3, 6, shine) +
        path(dome(1), colour) +
        path(dome(0.5), shine, 0.55) +
        line(
          `M${x} ${top - r * 2.4}v${-r * 0.9}M${x - r * 0.22} ${top - r * 2.95}h${r * 0.44}`,
          "#ffd98a",
          Math.max(1.6, half * 0.09),
        )
      );
    }
    case "horns":
      return (
        box(x - eave, top - 6, eave * 2, 14, colour) +
        [-1, 1]
          .map((side) =>
            path(
              `M${x + side * eave} ${top + 4}C${x + side * eave * 1.5} ${top - half * 1.2} ${x + side * eave * 1.2} ${top - half * 2.2} ${x + side * half * 0.6} ${top - half * 3}C${x + side * half * 0.9} ${top - half * 1.8} ${x + side * half * 0.7} ${top - half} ${x + side * half * 0.2} ${top}Z`,
              side === lit ? shine : colour,
            ),
          )
          .join("")
      );
    case "battlements": {
      const count = Math.max(3, Math.round(half / 6));
      const step = (eave * 2) / (count * 2 - 1);
      return (
        box(x - eave, top - 5, eave * 2, 16, colour) +
        repeated(count, (i) =>
          box(
            x - eave + i * step * 2,
            top - 5 - step * 1.3,
            step,
            step * 1.4,
            i / count > 0.5 === lit > 0 ? shine : colour,
          ),
        )
      );
    }
    case "broken":
      return poly(
        [
          [x - half, top + 2],
          [x - half * 0.8, top - half * (0.4 + random())],
          [x - half * 0.3, top - half * 0.2],
          [x, top - half * (0.7 + random())],
          [x + half * 0.4, top],
          [x + half * 0.8, top - half * random()],
          [x + half, top + 2],
        ],
        colour,
      );
  }
}

/** An opening with a round or pointed head, as path data. */
export function archPath(
  x: number,
  base: number,
  width: number,
  height: number,
  pointed = 0,
): string {
  const half = width / 2;
  const spring = base - height + half * (1 + pointed * 0.6);
  const head = base - height;
  return `M${x - half} ${base}V${spring}C${x - half} ${spring - half * 0.62} ${x - half * (0.55 - pointed * 0.25)} ${head} ${x} ${head}C${x + half * (0.55 - pointed * 0.25)} ${head} ${x + half} ${spring - half * 0.62} ${x + half} ${spring}V${base}Z`;
}

/** A column with base and head. */
export function column(
  x: number,
  base: number,
  width: number,
  height: number,
  colour: Hex,
  lit: -1 | 1 = 1,
): string {
  const half = width / 2;
  const top = base - height;
  const flutes = repeated(4, (i) =>
    box(
      x - half + width * (0.14 + i * 0.22),
      top + width * 0.5,
      width * 0.07,
      height - width * 0.9,
      darker(colour, 0.3),
      0.45,
    ),
  );
  return (
    box(x - half, top, width, height, colour) +
    box(lit > 0 ? x + half * 0.4 : x - half, top, width * 0.3, height, lighter(colour, 0.22), 0.9) +
    box(lit > 0 ? x - half : x + half * 0.4, top, width * 0.3, height, darker(colour, 0.35), 0.6) +
    flutes +
    poly(
      [
        [x - half * 1.6, top - width * 0.25],
        [x + half * 1.6, top - width * 0.25],
        [x + half * 1.05, top + width * 0.22],
        [x - half * 1.05, top + width * 0.22],
      ],
      lighter(colour, 0.08),
    ) +
    box(x - half * 1.75, top - width * 0.42, width * 1.75, width * 0.2, lighter(colour, 0.2)) +
    box(x - half * 1.4, base - width * 0.34, width * 1.4, width * 0.34, lighter(colour, 0.05)) +
    box(x - half * 1.4, base - width * 0.34, width * 1.4, 3, lighter(colour, 0.4), 0.7)
  );
}

export interface House {
  x: number;
  base: number;
  width: number;
  height: number;
  colour: Hex;
  storeys: number;
  bays: number;
  window: Hex;
  /** How many windows are dark, 0 to 1. */
  nightShare?: number;
  trim?: Hex;
  roof?: "gable" | "mansard" | "flat";
  roofColour?: Hex;
  seed?: number;
  shop?: Hex;
}

/** A street front with rows of windows. */
export function house(look: House): string {
  const { x, base, width, height, colour, storeys, bays, window, seed = 1, roof = "flat" } = look;
  const { nightShare = 0.45, trim = lighter(colour, 0.3), shop } = look;
  const night = darker(colour, 0.5);
  const roofColour = look.roofColour ?? darker(colour, 0.4);
  const random = seededRandom(seed * 3571 + 11);
  const top = base - height;
  const storey = height / storeys;
  const bay = width / bays;
  const pane = (i: number, row: number) => {
    const w = bay * 0.44;
    const h = storey * 0.56;
    const wx = x + (i + 0.5) * bay - w / 2;
    const wy = top + row * storey + storey * 0.24;
    const glass = random() < nightShare ? night : window;
    return (
      box(wx - 3, wy - 4, w + 6, h + 7, trim) +
      box(wx, wy, w, h, glass) +
      box(wx + w / 2 - 1, wy, 2, h, trim) +
      box(wx, wy + h * 0.36, w, 2, trim) +
      box(wx - 5, wy + h + 2, w + 10, 3, lighter(trim, 0.3))
    );
  };
  const rows = shop ? storeys - 1 : storeys;
  const ground = shop
    ? box(x, base - storey, width, storey, darker(colour, 0.3)) +
      repeated(Math.max(1, Math.round(bays / 2)), (i) => {
        const w = width / Math.max(1, Math.round(bays / 2));
        return (
          box(x + i * w + w * 0.1, base - storey * 0.72, w * 0.8, storey * 0.58, window) +
          poly(
            [
              [x + i * w + w * 0.04, base - storey * 0.72],
              [x + i * w + w * 0.96, base - storey * 0.72],
              [x + i * w + w * 1.02, base - storey * 0.5],
              [x + i * w - w * 0.02, base - storey * 0.5],
            ],
            i % 2 ? shop : lighter(shop, 0.3),
          )
        );
      })
    : "";
  const roofs = {
    flat:
      box(x - 5, top - 9, width + 10, 12, trim) + box(x - 2, top - 14, width + 4, 6, roofColour),
    gable: poly(
      [
        [x - 8, top + 2],
        [x + width / 2, top - width * 0.42],
        [x + width + 8, top + 2],
      ],
      roofColour,
    ),
    mansard:
      poly(
        [
          [x - 4, top],
          [x + 12, top - storey * 0.85],
          [x + width - 12, top - storey * 0.85],
          [x + width + 4, top],
        ],
        roofColour,
      ) +
      repeated(Math.ceil(bays / 2), (i, t) => {
        const dx = x + width * (0.2 + t * 0.6);
        return (
          poly(
            [
              [dx - 13, top - 2],
              [dx - 13, top - storey * 0.45],
              [dx, top - storey * 0.68],
              [dx + 13, top - storey * 0.45],
              [dx + 13, top - 2],
            ],
            trim,
          ) + box(dx - 7, top - storey * 0.42, 14, storey * 0.34, i % 2 ? window : night)
        );
      }),
  };
  return (
    roofs[roof] +
    box(x, top, width, height, colour) +
    repeated(rows, (row) => box(x, top + (row + 1) * storey - 3, width, 4, trim, 0.7)) +
    repeated(rows, (row) => repeated(bays, (i) => pane(i, row))) +
    ground
  );
}

export function lantern(x: number, base: number, height: number, metal: Hex, light: Hex): string {
  const top = base - height;
  return (
    box(x - 3, top + 26, 6, height - 26, metal) +
    box(x - 8, base - 24, 16, 24, metal) +
    line(`M${x - 15} ${top + 34}Q${x} ${top + 24} ${x + 15} ${top + 34}`, metal, 3.5) +
    poly(
      [
        [x - 10, top],
        [x + 10, top],
        [x + 7, top + 26],
        [x - 7, top + 26],
      ],
      light,
    ) +
    poly(
      [
        [x - 13, top],
        [x, top - 13],
        [x + 13, top],
      ],
      metal,
    ) +
    disc(x, top - 14, 2.6, metal) +
    line(`M${x} ${top}V${top + 26}`, metal, 1.6)
  );
}

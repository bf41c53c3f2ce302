// Single things that stand, hang or burn in the demons' halls.
import { darker, type Hex, lighter } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { cluster } from "./rock";
import { box, disc, line, path, poly, repeated } from "./shapes";

export function chain(x: number, from: number, to: number, colour: Hex, size = 9): string {
  return repeated(Math.ceil((to - from) / (size * 1.5)), (i) =>
    i % 2
      ? box(x - size * 0.16, from + i * size * 1.5 - size * 0.3, size * 0.32, size * 2, colour)
      : `<ellipse cx="${x}" cy="${from + i * size * 1.5 + size * 0.7}" rx="${size * 0.55}" ry="${size}" fill="none" stroke="${colour}" stroke-width="${size * 0.36}"/>`,
  );
}

/** A fall of lava with a bright core; it widens on its way down. */
export function lavaFall(x: number, top: number, bottom: number, width: number): string {
  const stream = (share: number, colour: Hex) =>
    path(
      `M${x - width * 0.3 * share} ${top}C${x - width * 0.5 * share} ${top + 40} ${x - width * 0.3 * share} ${bottom - 90} ${x - width * share} ${bottom}H${x + width * share}C${x + width * 0.3 * share} ${bottom - 90} ${x + width * 0.5 * share} ${top + 40} ${x + width * 0.3 * share} ${top}Z`,
      colour,
    );
  return (
    stream(1, "#e8431a") +
    stream(0.72, "#ff7a1f") +
    stream(0.4, "#ffd45a") +
    stream(0.16, "#fff3c0")
  );
}

/** Rock that hangs from the ceiling. */
export function stalactites(colour: Hex, seed: number, depth: (t: number) => number): string {
  const random = seededRandom(seed);
  const teeth: string[] = [];
  const edge: [number, number][] = [[-40, -20]];
  for (let x = -40; x < 1410; x += 30 + random() * 50) {
    const reach = depth(x / 1366);
    edge.push([x, reach * (0.3 + random() * 0.16)]);
    const length = reach * (0.45 + random() ** 3 * 0.9);
    const half = 7 + length * 0.1 + random() * 8;
    const root = reach * 0.3;
    teeth.push(
      path(
        `M${x - half * 1.8} ${root - 14}Q${x - half * 0.7} ${root + 6} ${x - half * 0.35} ${root + length * 0.45}L${x} ${root + length}L${x + half * 0.4} ${root + length * 0.4}Q${x + half * 0.8} ${root + 4} ${x + half * 2} ${root - 14}Z`,
        random() < 0.5 ? colour : darker(colour, 0.12),
      ),
    );
  }
  edge.push([1410, -20]);
  return teeth.join("") + poly(edge, colour);
}

export function brazier(x: number, base: number, height: number, metal: Hex): string {
  const top = base - height;
  return (
    path(
      `M${x - 6} ${top + 20}L${x - 20} ${base}h8L${x} ${top + 40}L${x + 12} ${base}h8L${x + 6} ${top + 20}Z`,
      metal,
    ) +
    path(
      `M${x - 34} ${top}Q${x - 26} ${top + 30} ${x} ${top + 32}Q${x + 26} ${top + 30} ${x + 34} ${top}Z`,
      metal,
    ) +
    line(`M${x - 36} ${top}H${x + 36}`, lighter(metal, 0.25), 5)
  );
}

export function flame(x: number, base: number, size: number): string {
  const tongue = (s: number, colour: Hex) =>
    path(
      `M${x - size * 0.42 * s} ${base}C${x - size * 0.62 * s} ${base - size * 0.5 * s} ${x - size * 0.16 * s} ${base - size * 0.55 * s} ${x - size * 0.2 * s} ${base - size * 1.05 * s}C${x + size * 0.02 * s} ${base - size * 0.9 * s} ${x + size * 0.02 * s} ${base - size * 0.72 * s} ${x + size * 0.08 * s} ${base - size * 1.35 * s}C${x + size * 0.34 * s} ${base - size * 0.9 * s} ${x + size * 0.3 * s} ${base - size * 0.7 * s} ${x + size * 0.36 * s} ${base - size * 0.82 * s}C${x + size * 0.6 * s} ${base - size * 0.4 * s} ${x + size * 0.5 * s} ${base - size * 0.1 * s} ${x + size * 0.4 * s} ${base}Z`,
      colour,
    );
  return (
    tongue(1, "#f0441c") +
    tongue(0.78, "#ff8a22") +
    tongue(0.55, "#ffc93c") +
    tongue(0.3, "#fff2b0")
  );
}

/** A horned guardian of stone that leans on its sword. */
export function guardian(colour: Hex): string {
  const shade = darker(colour, 0.3);
  const lit = lighter(colour, 0.16);
  return (
    poly(
      [
        [-64, 0],
        [-56, -34],
        [56, -34],
        [64, 0],
      ],
      lit,
    ) +
    poly(
      [
        [-44, -34],
        [-50, -120],
        [-34, -190],
        [34, -190],
        [50, -120],
        [44, -34],
      ],
      colour,
    ) +
    poly(
      [
        [-50, -120],
        [-62, -196],
        [-40, -222],
        [40, -222],
        [62, -196],
        [50, -120],
        [0, -150],
      ],
      lit,
    ) +
    poly(
      [
        [-62, -196],
        [-80, -150],
        [-66, -108],
        [-18, -118],
        [-20, -134],
        [-52, -140],
      ],
      colour,
    ) +
    poly(
      [
        [62, -196],
        [80, -150],
        [66, -108],
        [18, -118],
        [20, -134],
        [52, -140],
      ],
      shade,
    ) +
    poly(
      [
        [-24, -222],
        [-22, -262],
        [0, -274],
        [22, -262],
        [24, -222],
        [0, -212],
      ],
      colour,
    ) +
    path("M-22 -258C-54 -262 -60 -292 -48 -316C-44 -292 -30 -284 -12 -276Z", lit) +
    path("M22 -258C54 -262 60 -292 48 -316C44 -292 30 -284 12 -276Z", shade) +
    poly(
      [
        [-6, -126],
        [6, -126],
        [7, -26],
        [0, -14],
        [-7, -26],
      ],
      lighter(colour, 0.3),
    ) +
    box(-24, -132, 48, 8, lit) +
    poly(
      [
        [-14, -246],
        [-4, -242],
        [-12, -238],
      ],
      "#ffd23a",
    ) +
    poly(
      [
        [14, -246],
        [4, -242],
        [12, -238],
      ],
      "#ffd23a",
    )
  );
}

/** A round cage on a chain with something crystalline inside. */
export function cage(
  x: number,
  top: number,
  size: number,
  metal: Hex,
  inside: Hex,
  seed: number,
): string {
  const width = size * 0.72;
  const bars = repeated(7, (_i, t) => {
    const bend = (t - 0.5) * width;
    return line(
      `M${x + bend * 0.35} ${top}C${x + bend * 1.15} ${top + size * 0.2} ${x + bend} ${top + size * 0.5} ${x + bend} ${top + size}`,
      metal,
      size * 0.032,
    );
  });
  return (
    chain(x, -20, top - 8, metal, size * 0.07) +
    cluster(x, top + size * 0.97, size * 0.66, inside, seed, 6) +
    bars +
    disc(x, top - 2, size * 0.09, metal) +
    box(x - width * 0.54, top + size * 0.5, width * 1.08, size * 0.045, metal) +
    box(x - width * 0.58, top + size * 0.96, width * 1.16, size * 0.08, metal) +
    box(x - width * 0.58, top + size * 0.96, width * 1.16, 3, lighter(metal, 0.3))
  );
}

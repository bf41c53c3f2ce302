// Rock, ridges, stones and the crystals that grow everywhere.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { line, poly } from "./shapes";

type Spot = readonly [x: number, y: number];

/** Refines a broken line by halving its pieces and pushing the middles aside. */
function jagged(
  points: readonly Spot[],
  jag: number,
  rounds: number,
  random: () => number,
): Spot[] {
  let refined = [...points];
  // Each round turns n points into 2n - 1, so three rounds make 33 out of 5. The given points
  // never move; only new middles do, and by less each time: a `jag` of 26 shifts them at most 13
  // up or down, then 7.15, then 3.9.
  for (let round = 0, push = jag; round < rounds; round++, push *= 0.55) {
    refined = refined.flatMap((point, i): Spot[] => {
      const next = refined[i + 1];
      if (!next) return [point];
      const middle: Spot = [
        (point[0] + next[0]) / 2 + (random() - 0.5) * push * 0.7,
        (point[1] + next[1]) / 2 + (random() - 0.5) * push,
      ];
      return [point, middle];
    });
  }
  return refined;
}

export interface Ridge {
  points: readonly Spot[];
  bottom: number;
  colour: Hex;
  seed: number;
  jag?: number;
  /** Strength of the lit and dark faces. */
  faces?: number;
  /** Light falls from this side. */
  lit?: -1 | 1;
}

/** A mountain or heap of rock below a skyline, with faces that turn to and from the light. */
export function ridge(look: Ridge): string {
  const { points, bottom, colour, seed, jag = 26, faces = 0.5, lit = 1 } = look;
  const random = seededRandom(seed);
  const skyline = jagged(points, jag, 3, random);
  const first = skyline[0]!;
  const last = skyline[skyline.length - 1]!;
  // The skyline is closed by dropping straight down from both ends, so the points should run from
  // one side to the other.
  const shape = poly([...skyline, [last[0], bottom], [first[0], bottom]], colour);
  const planes = skyline.slice(1, -1).map(([x, y], i) => {
    // `slice` dropped the first point, so this one is `skyline[i + 1]` and its neighbours are at
    // `i` and `i + 2`.
    const before = skyline[i]!;
    const after = skyline[i + 2]!;
    // Rows count downwards, so a peak has the smaller `y`.
    const isPeak = y < before[1] && y < after[1];
    // Peaks keep their faces; other points lose theirs in 45 of 100 cases, which leaves calm
    // areas. A peak takes no random number here, so moving a point can change all faces after it.
    if (!isPeak && random() < 0.45) return "";
    const drop = (bottom - y) * (0.25 + random() * 0.5);
    const lean = (random() - 0.5) * drop * 0.5;
    const side = lit > 0 ? after : before;
    const other = lit > 0 ? before : after;
    // A face runs from the point along the skyline to its neighbour, then down into the rock. With
    // `faces` at 0.5 its opacity falls between 0.25 and 0.5, so overlapping faces blend.
    const face = (end: Spot, tone: Hex, reach: number) =>
      poly(
        [
          [x, y],
          end,
          [end[0] + (end[0] - x) * reach + lean * 0.5, end[1] + drop * 0.55],
          [x + lean, y + drop],
        ],
        tone,
        faces * (0.5 + random() * 0.5),
      );
    return face(side, lighter(colour, 0.2), 0.6) + face(other, darker(colour, 0.3), 0.4);
  });
  return shape + planes.join("");
}

/** A prism with three visible faces and a cut tip; `turn` leans it, in degrees. */
export function crystal(x: number, y: number, height: number, turn: number, colour: Hex): string {
  // Drawn upright with its root at 0, 0 and placed only at the end, so `turn` swings it around the
  // root and positive values lean it right. A height of 100 gives a half width of 11.5 and
  // shoulders at -76. The three faces share their edges, so a change to one corner has to be made
  // in both neighbours.
  const half = height * 0.115;
  const shoulder = -height * 0.76;
  const tip: Spot = [half * 0.25, -height];
  const left = poly(
    [[-half, 0], [-half, shoulder], tip, [-half * 0.25, shoulder * 0.93], [-half * 0.25, 0]],
    darker(colour, 0.28),
  );
  const front = poly(
    [
      [-half * 0.25, 0],
      [-half * 0.25, shoulder * 0.93],
      tip,
      [half * 0.62, shoulder * 0.96],
      [half * 0.62, 0],
    ],
    colour,
  );
  const right = poly(
    [[half * 0.62, 0], [half * 0.62, shoulder * 0.96], tip, [half, shoulder * 1.03], [half, 0]],
    lighter(colour, 0.45),
  );
  const shine =
    line(
      `M${half * 0.1} ${shoulder * 0.86}V${shoulder * 0.3}`,
      lighter(colour, 0.7),
      height * 0.014,
      0.8,
    ) +
    line(
      `M${-half} ${shoulder}L${tip[0]} ${tip[1]}L${half} ${shoulder * 1.03}`,
      lighter(colour, 0.75),
      height * 0.01,
      0.8,
    );
  return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(1)})">${left}${front}${right}${shine}</g>`;
}

/** Crystals that fan out of one root, the tallest in the middle. */
export function cluster(
  x: number,
  y: number,
  size: number,
  colour: Hex,
  seed: number,
  count = 7,
): string {
  const random = seededRandom(seed);
  const stems = Array.from({ length: count }, (_, i) => {
    // Runs from -0.5 to 0.5. `count` has to be at least 2, because a single stem would divide 0 by
    // 0.
    const side = i / (count - 1) - 0.5;
    // The outermost stems get 0.375 of the middle one's height before chance is applied: at size
    // 100 about 29 to 42, against 78 to 113 in the middle.
    const height = size * (1 - Math.abs(side) * 1.25) * (0.78 + random() * 0.35);
    return {
      side,
      height,
      turn: side * 84 + (random() - 0.5) * 12,
      tone: mix(colour, lighter(colour, 0.3), random() * 0.6),
    };
  });
  // Sorted from the middle outwards and then reversed, so the outer stems are painted first and
  // the middle one covers their roots. The random part is too small to mix steps at 7 stems, where
  // they differ by 1.67; it only decides between a left and right pair.
  return stems
    .sort((a, b) => Math.abs(a.side) * 10 - Math.abs(b.side) * 10 + (random() - 0.5))
    .reverse()
    .map(({ side, height, turn, tone }) => crystal(x + side * size * 0.34, y, height, turn, tone))
    .join("");
}

/** A stone with a lit top, lying on the row `y`. */
export function stone(
  x: number,
  y: number,
  size: number,
  colour: Hex,
  random: () => number,
): string {
  const r = () => 0.8 + random() * 0.4;
  // Both ends lie exactly on `y`, which gives a flat underside. The faces below pick these corners
  // by index, so their order matters.
  const outline: Spot[] = [
    [x - size * r(), y],
    [x - size * 0.8 * r(), y - size * 0.45 * r()],
    [x - size * 0.15, y - size * 0.85 * r()],
    [x + size * 0.6 * r(), y - size * 0.6 * r()],
    [x + size * r(), y],
  ];
  return (
    poly(outline, colour) +
    poly(
      [outline[1]!, outline[2]!, outline[3]!, [x + size * 0.2, y - size * 0.35]],
      lighter(colour, 0.2),
      0.8,
    ) +
    poly(
      [outline[0]!, outline[1]!, [x + size * 0.2, y - size * 0.35], [x + size * 0.1, y]],
      darker(colour, 0.25),
      0.6,
    )
  );
}

/** Stones along a row, denser at both sides of the picture. */
export function rubble(
  y: number,
  count: number,
  size: number,
  colour: Hex,
  seed: number,
  spread = 380,
): string {
  const random = seededRandom(seed);
  // Sorted by row before drawing, so that lower stones, which seem nearer, cover those behind
  // them.
  return Array.from({ length: count }, () => {
    // The power pulls values towards the picture's side: a draw of 0.5 lands about 125 inwards
    // instead of 190 when `spread` is 380.
    const inward = random() ** 1.6 * spread;
    const x = random() < 0.5 ? inward : 1366 - inward;
    const scale = size * (0.35 + random() ** 2 * 0.9);
    return { x, y: y + random() * size * 0.5, scale };
  })
    .sort((a, b) => a.y - b.y)
    .map((s) => stone(s.x, s.y, s.scale, mix(colour, darker(colour, 0.3), random()), random))
    .join("");
}

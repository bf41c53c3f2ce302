// Trees, leaves and vines.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { disc, line, path, poly } from "./shapes";

/** A broad leaf that starts at a point and hangs in a direction, in degrees (0 right, 90 down). */
export function leaf(
  x: number,
  y: number,
  length: number,
  turn: number,
  colour: Hex,
  width = 0.3,
): string {
  // Offset of the control points, not the half width itself: the curve reaches three quarters of
  // it, so a leaf of length 100 and width 0.3 bulges 22.5 to each side.
  const w = length * width;
  // The leaf is drawn along the x axis from its stalk and then turned about that point. The
  // lighter half therefore turns with it and does not follow a fixed light. The vein stays at
  // least 1 thick on small leaves.
  return (
    `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(0)})">` +
    path(
      `M0 0C${length * 0.25} ${-w} ${length * 0.7} ${-w} ${length} 0C${length * 0.7} ${w} ${length * 0.25} ${w} 0 0Z`,
      colour,
    ) +
    path(
      `M0 0C${length * 0.25} ${-w} ${length * 0.7} ${-w} ${length} 0Z`,
      lighter(colour, 0.14),
      0.8,
    ) +
    line(`M0 0L${length * 0.94} 0`, darker(colour, 0.25), Math.max(1, length * 0.018), 0.7) +
    "</g>"
  );
}

/** A feathered frond that bends under its weight. */
export function frond(
  x: number,
  y: number,
  length: number,
  side: number,
  lift: number,
  colour: Hex,
): string {
  // The point at share `t` of the frond; feathers and spine both use it, so they stay joined.
  // `side` carries the direction and also scales the reach. The sine lifts the frond up to about t
  // = 0.75, while the squared term pulls the tip down by 0.42 of the length.
  const at = (t: number): [number, number] => [
    x + side * length * t * (1 - t * 0.12),
    y - lift * length * Math.sin(t * 2.1) + t * t * length * 0.42,
  ];
  const feathers = Array.from({ length: 15 }, (_, i) => {
    const t = 0.08 + (i / 15) * 0.9;
    const [px, py] = at(t);
    // Longest a little before the middle, at about t = 0.43, and shortest at the tip.
    const size = length * 0.26 * Math.sin(Math.PI * (0.16 + t * 0.8));
    // Feathers near the tip reach further outwards than those near the stem.
    const lean = side * (0.5 + t * 0.5);
    return (
      poly(
        [
          [px, py - 2],
          [px + size * lean * 0.5, py + size * 0.3],
          [px + size * lean, py + size],
          [px + size * lean * 0.2, py + size * 0.5],
        ],
        colour,
      ) +
      poly(
        [
          [px, py + 1],
          [px + size * lean * 0.7, py - size * 0.25],
          [px + size * lean * 1.15, py + size * 0.12],
          [px + size * lean * 0.5, py + size * 0.06],
        ],
        lighter(colour, 0.12),
      )
    );
  });
  // Eight points joined by straight pieces are enough for the bend. The spine is drawn last and
  // covers the starts of the feathers.
  const spine = Array.from({ length: 8 }, (_, i) =>
    at(i / 7)
      .map((value) => value.toFixed(1))
      .join(" "),
  );
  return feathers.join("") + line(`M${spine.join("L")}`, darker(colour, 0.12), length * 0.022);
}

/**
 * Draws a leaning trunk, then its rings, the crown and two discs at the top. `lean` is a share of
 * the height: with 0.12, a palm 200 high has its top 24 to the right of its foot; a negative value
 * leans left.
 */
export function palm(
  x: number,
  base: number,
  height: number,
  trunk: Hex,
  green: Hex,
  seed: number,
  lean = 0.12,
): string {
  const random = seededRandom(seed);
  const topX = x + height * lean;
  const top = base - height;
  const half = height * 0.035;
  // The squared `t` follows the bend of the trunk, whose curve starts upright and ends at `topX`.
  // With a plain `t` the rings would slide off the trunk halfway up.
  const rings = Array.from({ length: 12 }, (_, i) => {
    const t = i / 12;
    const cx = x + height * lean * t * t;
    return line(
      `M${cx - half * (1.2 - t * 0.4)} ${base - height * t}q${half} ${half * 0.6} ${half * 2.2} 0`,
      darker(trunk, 0.3),
      2,
      0.6,
    );
  });
  // Sides alternate, beginning on the left. Each frond takes its random numbers in a fixed order,
  // so one more draw here would change the fronds after it.
  const crown = Array.from({ length: 11 }, (_, i) => {
    const side = i % 2 ? 1 : -1;
    return frond(
      topX,
      top,
      height * (0.42 + random() * 0.2),
      side * (0.6 + random() * 0.5),
      0.1 + random() * 0.6,
      mix(green, darker(green, 0.35), random()),
    );
  });
  return (
    path(
      `M${x - half * 1.5} ${base}Q${x - half} ${base - height * 0.5} ${topX - half * 0.8} ${top}H${topX + half * 0.8}Q${x + half * 1.4} ${base - height * 0.5} ${x + half * 1.7} ${base}Z`,
      trunk,
    ) +
    rings.join("") +
    crown.join("") +
    disc(topX - 5, top + 8, half, darker(trunk, 0.2)) +
    disc(topX + 8, top + 10, half * 0.9, darker(trunk, 0.1))
  );
}

/** A huge trunk with roots like walls; its crown lies above the picture. */
export function giantTree(x: number, base: number, width: number, bark: Hex, seed: number): string {
  const random = seededRandom(seed);
  const w = width / 2;
  // The outline rises to y = -20, above the picture, so that no cut edge shows at the top. The
  // feet spread to about 2.7 half widths on either side, and the curves on the way back leave two
  // openings between the roots, 0.9 half widths high.
  const roots = path(
    `M${x - w * 2.7} ${base}C${x - w * 1.5} ${base - w * 0.5} ${x - w} ${base - w * 1.8} ${x - w * 0.84} ${base - w * 3.2}L${x - w * 0.8} -20H${x + w * 0.86}L${x + w * 0.8} ${base - w * 3}C${x + w} ${base - w * 1.6} ${x + w * 1.7} ${base - w * 0.6} ${x + w * 2.6} ${base}H${x + w * 1.2}Q${x + w * 0.8} ${base - w * 0.6} ${x + w * 0.4} ${base - w * 0.9}Q${x + w * 0.2} ${base - w * 0.3} ${x + w * 0.1} ${base}H${x - w * 0.7}Q${x - w * 0.6} ${base - w * 0.6} ${x - w * 0.9} ${base - w * 0.9}Q${x - w * 1.2} ${base - w * 0.3} ${x - w * 1.6} ${base}Z`,
    bark,
  );
  // The grooves start within 0.36 of the width from the middle, inside the trunk, and end above
  // the openings between the roots. Every third one is light, the others dark.
  const grooves = Array.from({ length: 9 }, (_, i) => {
    const gx = x + (i / 8 - 0.5) * width * 0.72;
    const bend = (random() - 0.5) * 24;
    return line(
      `M${gx} -10Q${gx + bend} ${base * 0.4} ${gx + bend * 0.4} ${base - w * 1.2}`,
      i % 3 ? darker(bark, 0.28) : lighter(bark, 0.16),
      2 + random() * 4,
      0.6,
    );
  });
  return roots + grooves.join("");
}

/** Leaves in a heap: a bush, or a crown when it is large. */
export function bush(
  x: number,
  y: number,
  width: number,
  height: number,
  colour: Hex,
  seed: number,
  leafSize = 26,
  grows: "up" | "down" = "down",
): string {
  const random = seededRandom(seed);
  // Dark discs behind the leaves, so that gaps look like depth. The factor 1.7 keeps the value
  // under the root positive: at the ends 0.85 squared is 0.72, which leaves a reach of about 0.53.
  // A factor above 2 would give NaN there.
  const mass = Array.from({ length: 7 }, (_, i) => {
    const side = i / 6 - 0.5;
    const reach = Math.sqrt(1 - (side * 1.7) ** 2);
    return disc(
      x + side * width * 0.86,
      y + (random() - 0.5) * height * 0.2,
      width * 0.2,
      darker(colour, 0.36),
      height * (0.2 + reach * 0.26),
    );
  });
  // Grows with the area and shrinks with the square of the leaf size: 100 by 60 with leaves of 26
  // gives 21 + 10 = 31. The extra 10 keep small bushes from looking bare.
  const count = Math.round((width * height) / (leafSize * leafSize * 0.42)) + 10;
  const leaves = Array.from({ length: count }, () => {
    const turn = random() * Math.PI * 2;
    // A power of 0.5 would spread the leaves evenly over the ellipse; 0.42 moves them slightly
    // outwards, for a fuller edge.
    const reach = random() ** 0.42;
    return {
      x: x + Math.cos(turn) * reach * width * 0.5,
      y: y + Math.sin(turn) * reach * height * 0.46,
      shade: random(),
    };
  })
    .sort((a, b) => b.y - a.y)
    .map((spot) => {
      // 1 at the top and 0 at the bottom, so higher leaves are lighter. The sort has put the
      // lowest leaves first, and the lighter ones above overlap them.
      const high = (y + height / 2 - spot.y) / height;
      const tone = mix(
        darker(colour, 0.34),
        lighter(colour, 0.16),
        high * 0.75 + spot.shade * 0.25,
      );
      // Up to 75 degrees at the left and right edges, so that leaves fan out from the middle. When
      // growing down, a leaf at the right edge points to 90 - 75 = 15 degrees, before a scatter of
      // up to 40 either way.
      const lean = ((spot.x - x) / width) * 150;
      const turn = (grows === "down" ? 90 - lean : lean - 90) + (spot.shade - 0.5) * 80;
      return leaf(spot.x, spot.y, leafSize * (0.6 + spot.shade * 0.6), turn, tone, 0.36);
    });
  return mass.join("") + leaves.join("");
}

/** A vine that hangs between two points, with leaves. */
export function vine(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  sag: number,
  colour: Hex,
  seed: number,
  leafSize = 15,
): string {
  const random = seededRandom(seed);
  // The straight line between the ends plus a parabola that is 0 at both ends and exactly `sag` in
  // the middle.
  const at = (t: number) =>
    [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t)] as const;
  // Straight distance plus sag stands in for the length of the vine: 200 across with a sag of 40
  // and leaves of 15 gives 240 / 19.5, so 12 leaves. Very short vines still get 3.
  const count = Math.max(3, Math.round((Math.hypot(x2 - x1, y2 - y1) + sag) / (leafSize * 1.3)));
  const leaves = Array.from({ length: count }, (_, i) => {
    const [x, y] = at((i + 0.5) / count);
    return leaf(
      x,
      y,
      leafSize * (0.7 + random() * 0.7),
      50 + random() * 80,
      mix(colour, darker(colour, 0.3), random()),
      0.36,
    );
  });
  // The control point lies twice the sag below the middle because a quadratic curve goes only
  // halfway towards it. That makes the stem the same curve as `at`, with the leaves sitting on it.
  return (
    line(
      `M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + sag * 2} ${x2} ${y2}`,
      darker(colour, 0.35),
      leafSize * 0.22,
    ) + leaves.join("")
  );
}

/** Blades of grass along a row. */
export function grass(
  from: number,
  to: number,
  y: number,
  height: number,
  colour: Hex,
  seed: number,
  step = 9,
): string {
  const random = seededRandom(seed);
  const blades: string[] = [];
  // Uneven strides that average about `step`, which has to be positive or the loop would not end.
  // When `from` is not below `to`, the result is an empty string.
  for (let x = from; x < to; x += step * (0.5 + random())) {
    const h = height * (0.5 + random() * 0.8);
    // The tip leans by at most 0.45 of the blade's own height to either side.
    const lean = (random() - 0.5) * h * 0.9;
    blades.push(
      path(
        `M${x - 2.4} ${y}Q${x} ${y - h * 0.5} ${x + lean} ${y - h}Q${x + 2} ${y - h * 0.4} ${x + 3} ${y}Z`,
        mix(colour, lighter(colour, 0.24), random()),
      ),
    );
  }
  return blades.join("");
}

/**
 * The order matters: the stem reaches up to 0.8 of the size, behind the cap, whose rim lies at
 * 0.68. The pale underside then covers the place where they meet, and the spots come last. The cap
 * is 1.2 times `size` wide and 1.26 times `size` high above `base`.
 */
export function mushroom(x: number, base: number, size: number, cap: Hex, stem: Hex): string {
  return (
    path(
      `M${x - size * 0.13} ${base}Q${x - size * 0.06} ${base - size * 0.5} ${x - size * 0.1} ${base - size * 0.8}H${x + size * 0.1}Q${x + size * 0.08} ${base - size * 0.4} ${x + size * 0.16} ${base}Z`,
      stem,
    ) +
    path(
      `M${x - size * 0.6} ${base - size * 0.68}Q${x - size * 0.5} ${base - size * 1.24} ${x} ${base - size * 1.26}Q${x + size * 0.5} ${base - size * 1.24} ${x + size * 0.6} ${base - size * 0.68}Q${x} ${base - size * 0.54} ${x - size * 0.6} ${base - size * 0.68}Z`,
      cap,
    ) +
    path(
      `M${x - size * 0.58} ${base - size * 0.68}Q${x} ${base - size * 0.54} ${x + size * 0.58} ${base - size * 0.68}Q${x} ${base - size * 0.78} ${x - size * 0.58} ${base - size * 0.68}Z`,
      lighter(cap, 0.6),
    ) +
    disc(x - size * 0.2, base - size * 1.02, size * 0.09, lighter(cap, 0.55)) +
    disc(x + size * 0.18, base - size * 0.92, size * 0.12, lighter(cap, 0.55)) +
    disc(x + size * 0.02, base - size * 1.14, size * 0.06, lighter(cap, 0.55))
  );
}

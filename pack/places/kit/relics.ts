// Single things that stand, hang or burn in the demons' halls.
import { darker, type Hex, lighter } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { cluster } from "./rock";
import { box, disc, line, path, poly, repeated } from "./shapes";

/**
 * Even links are open rings and odd ones narrow bars, like rings seen from the edge. They sit 1.5
 * sizes apart but are 2 sizes tall, so each reaches half a size into the next. The count is
 * rounded up: at size 9 a run of 100 gives 8 links, and the last may pass `to`. When `to` is not
 * below `from`, nothing is drawn.
 */
function chain(x: number, from: number, to: number, colour: Hex, size = 9): string {
  return repeated(Math.ceil((to - from) / (size * 1.5)), (i) =>
    i % 2
      ? box(x - size * 0.16, from + i * size * 1.5 - size * 0.3, size * 0.32, size * 2, colour)
      : `<ellipse cx="${x}" cy="${from + i * size * 1.5 + size * 0.7}" rx="${size * 0.55}" ry="${size}" fill="none" stroke="${colour}" stroke-width="${size * 0.36}"/>`,
  );
}

/** A fall of lava with a bright core; it widens on its way down. */
export function lavaFall(x: number, top: number, bottom: number, width: number): string {
  // Widths are multiplied by `share` around the same `x`, so the streams nest. The half width goes
  // from 0.3 of `width` at the top to the full `width` at the foot: with 50, the outer stream is
  // 30 wide above and 100 wide below.
  const stream = (share: number, colour: Hex) =>
    path(
      `M${x - width * 0.3 * share} ${top}C${x - width * 0.5 * share} ${top + 40} ${x - width * 0.3 * share} ${bottom - 90} ${x - width * share} ${bottom}H${x + width * share}C${x + width * 0.3 * share} ${bottom - 90} ${x + width * 0.5 * share} ${top + 40} ${x + width * 0.3 * share} ${top}Z`,
      colour,
    );
  // Widest first, since later shapes cover earlier ones and the pale core must end on top.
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
  // The ceiling outline starts and ends above the picture, at row -20, so its upper side stays out
  // of sight.
  const edge: [number, number][] = [[-40, -20]];
  // The row runs from -40 to beyond 1366, so `depth` also gets values slightly below 0 and above 1
  // and must cope with them.
  for (let x = -40; x < 1410; x += 30 + random() * 50) {
    const reach = depth(x / 1366);
    edge.push([x, reach * (0.3 + random() * 0.16)]);
    // The cube keeps most teeth short: a draw of 0.5 gives 0.56 of `reach`, and only draws near 1
    // come close to 1.35.
    const length = reach * (0.45 + random() ** 3 * 0.9);
    const half = 7 + length * 0.1 + random() * 8;
    // 0.3 is the least depth the ceiling edge can take at this column, so the tooth begins inside
    // the rock that is painted over it at the end.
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

/**
 * The rim lies at `base - height`, which is the row to give a flame as its base. Only the legs
 * stretch with `height`; the bowl stays 68 wide and 32 deep. The legs part 40 below the rim, so
 * `height` has to be more than that.
 */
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

/**
 * Each tongue is the same outline shrunk towards the point (`x`, `base`), so all four share a foot
 * and the paler ones lie inside the redder. The highest tip stands at 1.35 sizes: at size 100 the
 * outer tongue rises 135 and the innermost 40.5.
 */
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

/** A horned guardian of stone that leans on its sword; its feet stand at the origin, 330 high. */
export function guardian(colour: Hex): string {
  // The light comes from the left: in the mirrored parts below, side -1 gets the brighter tone and
  // side 1 the darker.
  const shade = darker(colour, 0.3);
  const deep = darker(colour, 0.5);
  const lit = lighter(colour, 0.16);
  const both = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);
  const cloak = path("M-44 -214C-92 -180 -84 -60 -78 -30H78C84 -60 92 -180 44 -214Z", deep);
  const skirt =
    path("M-46 -118L-60 -34H60L46 -118Z", colour) +
    repeated(6, (i) =>
      path(
        `M${-44 + i * 17} -116L${-56 + i * 21} -36L${-47 + i * 21} -36L${-38 + i * 17} -116Z`,
        i % 2 ? shade : lit,
        0.8,
      ),
    );
  const chest =
    path("M-46 -206Q0 -222 46 -206L38 -124Q0 -108 -38 -124Z", colour) +
    path("M0 -216Q30 -214 46 -206L38 -124Q20 -116 0 -114Z", shade) +
    path("M-36 -190Q-18 -206 -3 -190V-160Q-20 -150 -34 -162Z", lit) +
    path("M36 -190Q18 -206 3 -190V-160Q20 -150 34 -162Z", colour) +
    box(-43, -128, 86, 13, lit);
  // The point ends at row -6, behind the plinth that starts at -38, so the sword seems to rest on
  // the stone.
  const blade =
    path("M-9 -120H9L8 -24L0 -6L-8 -24Z", lighter(colour, 0.34)) +
    path("M0 -120H9L8 -24L0 -6Z", colour) +
    path("M-34 -128Q0 -116 34 -128L30 -116Q0 -104 -30 -116Z", lit) +
    box(-5, -160, 10, 36, shade) +
    disc(0, -164, 8, lit);
  // One set of coordinates serves both arms, because `x` flips the sign for the left one. The
  // discs at the end are the hands; they reach across the middle and close over the grip.
  const arms = both((side) => {
    const x = (value: number) => value * side;
    const tone = side < 0 ? colour : shade;
    return (
      path(
        `M${x(50)} -196L${x(78)} -176L${x(72)} -128L${x(18)} -136L${x(16)} -154L${x(46)} -158Z`,
        tone,
      ) +
      path(`M${x(56)} -140L${x(14)} -146L${x(15)} -158L${x(54)} -160Z`, side < 0 ? lit : colour) +
      path(
        `M${x(24)} -222Q${x(78)} -236 ${x(84)} -178Q${x(58)} -196 ${x(32)} -190Z`,
        side < 0 ? lit : colour,
      ) +
      poly(
        [
          [x(56), -222],
          [x(78), -254],
          [x(74), -208],
        ],
        lit,
      ) +
      poly(
        [
          [x(72), -208],
          [x(98), -226],
          [x(84), -186],
        ],
        lit,
      ) +
      disc(x(8), -150, 10, side < 0 ? lit : colour)
    );
  });
  const helmet =
    path("M-26 -222Q-34 -274 0 -284Q34 -274 26 -222L10 -206H-10Z", colour) +
    path("M0 -284Q34 -274 26 -222L10 -206H0Z", shade) +
    path("M-28 -248L0 -238L28 -248L24 -232L5 -226V-204H-5V-226L-24 -232Z", deep) +
    poly(
      [
        [-21, -242],
        [-7, -237],
        [-19, -233],
      ],
      "#ffd23a",
    ) +
    poly(
      [
        [21, -242],
        [7, -237],
        [19, -233],
      ],
      "#ffd23a",
    ) +
    both((side) =>
      path(
        `M${side * 22} -262C${side * 64} -262 ${side * 66} -300 ${side * 44} -330C${side * 48} -300 ${side * 30} -286 ${side * 8} -280Z`,
        side < 0 ? lit : colour,
      ),
    ) +
    poly(
      [
        [-5, -284],
        [0, -304],
        [5, -284],
      ],
      lit,
    );
  const plinth =
    box(-78, -34, 156, 34, colour) +
    box(-86, -38, 172, 9, lit) +
    box(-86, -9, 172, 9, shade) +
    repeated(5, (i) =>
      poly(
        [
          [-60 + i * 28, -14],
          [-52 + i * 28, -27],
          [-44 + i * 28, -14],
        ],
        deep,
      ),
    );
  // Back to front. The arms must follow the blade to hold it, and the plinth comes last to hide
  // the lower ends of cloak, skirt and sword.
  return cloak + skirt + chest + blade + arms + helmet + plinth;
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
  // `t` spreads the bars evenly from -0.5 to 0.5 of the width, and the fourth hangs straight. At
  // size 100 the outermost stand 36 from the middle at the floor but only 12.6 at the top, which
  // rounds the cage.
  const bars = repeated(7, (_i, t) => {
    const bend = (t - 0.5) * width;
    return line(
      `M${x + bend * 0.35} ${top}C${x + bend * 1.15} ${top + size * 0.2} ${x + bend} ${top + size * 0.5} ${x + bend} ${top + size}`,
      metal,
      size * 0.032,
    );
  });
  // The crystals come before the bars so that they look enclosed, and their root at 0.97 is
  // covered by the floor, which begins at 0.96.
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

// The scene behind the login: splinters of worlds afloat at dawn, heroes on both sides, the middle free. Narrow
// screens see all of it, wide ones only the band in its middle, where everything of note stands.
import { darker, type Hex, lighter, mix } from "../art/colour";
import { seededRandom } from "../art/path";
import { guideFigure } from "../figures/guide";
import { type HeroName, heroFigure } from "../figures/heroes";
import { drawShot } from "../figures/rig/poser";
import type { Pen } from "../interface/pen";
import { logo, splinter } from "./logo";

/**
 * `x` is the centre and `y` the ground line on which the town stands. `size` is the full width of
 * the rock, and other measures are shares of it, so an island scales as a whole.
 */
interface Island {
  x: number;
  y: number;
  size: number;
  tone: Hex;
  edge: Hex;
  seed: number;
}

/** A piece of a broken world: a town on its back, torn rock below. */
function island(pen: Pen, land: Island): string {
  const { x, y, size, tone, edge, seed } = land;
  // One generator feeds the crumbs, then both rows of the town, then the three layers of rock.
  // Another order or number of calls changes each shape that comes after.
  const random = seededRandom(seed);
  const rock = (reach: number, depth: number) => {
    const steps = 11;
    const points = Array.from({ length: steps }, (_, i) => {
      // The points run from right to left, because the path has just drawn the upper edge from
      // left to right and goes on from its right end.
      const t = (i + 1) / (steps + 1);
      // Deepest in the middle, shallow at the sides. For size 330 and depth 0.5 the middle point
      // hangs between about 125 and 216 below the ground line.
      const drop = Math.sin(t * Math.PI) ** 1.4 * (0.7 + random() * 0.55);
      return `${(x + size * reach * (0.5 - t)).toFixed(1)} ${(y + size * (0.03 + drop * depth)).toFixed(1)}`;
    });
    return `M${x - (size * reach) / 2} ${y}Q${x} ${y - size * 0.06} ${x + (size * reach) / 2} ${y}L${points.join("L")}Z`;
  };
  /** Crumbs that the world has lost, still afloat below it. */
  const crumbs = Array.from({ length: 7 }, (_, i) => {
    const left = x + size * (i / 6 - 0.5) * 0.8;
    // The crumbs follow the belly of the rock: 0.3 to 0.4 of the size below ground at the sides,
    // 0.6 to 0.7 in the middle.
    const top = y + size * (0.3 + Math.sin((i / 6) * Math.PI) * 0.3 + random() * 0.1);
    const width = size * (0.02 + random() * 0.035);
    return (
      pen.fill(
        `M${left} ${top}L${left + width} ${top - width * 0.3}L${left + width * 1.5} ${top + width * 0.2}L${left + width * 0.6} ${top + width}Z`,
        darker(tone, 0.25),
      ) +
      `<path d="M${left} ${top}L${left + width} ${top - width * 0.3}L${left + width * 1.5} ${top + width * 0.2}" fill="none" stroke="${edge}" stroke-width="${Math.max(1, size * 0.006)}" stroke-opacity=".7"/>`
    );
  }).join("");
  // The same curve as the upper edge of the full-width rock, so both must change together.
  const rim = `<path d="M${x - size / 2} ${y}Q${x} ${y - size * 0.06} ${x + size / 2} ${y}" fill="none" stroke="${edge}" stroke-width="${Math.max(1.6, size * 0.011)}" stroke-linecap="round"/>`;
  // The back row comes first, wider and tinted towards the edge colour so that it looks farther
  // away. The rock follows the houses and covers their feet, and its two narrower layers only
  // shade it.
  return (
    town(land, random, 9, 0.86, mix(tone, edge, 0.16)) +
    town(land, random, 8, 0.7, tone) +
    pen.fill(rock(1, 0.5), pen.down([tone, darker(tone, 0.42)])) +
    pen.fill(rock(0.62, 0.34), darker(tone, 0.2), 0.6) +
    pen.fill(rock(0.9, 0.13), mix(tone, edge, 0.22), 0.55) +
    crumbs +
    rim
  );
}

/** One row of houses and towers, highest in the middle; windows are lit, roofs catch the dawn. */
function town(
  { x, y, size, edge }: Island,
  random: () => number,
  count: number,
  spread: number,
  tone: Hex,
): string {
  return Array.from({ length: count }, (_, i) => {
    // Runs from -0.5 to 0.5; `count` must be at least 2, or this divides by zero.
    const place = i / (count - 1) - 0.5;
    const width = size * (0.07 + random() * 0.045);
    // At the ends a house is 0.08 of the size high; in the middle the square adds 0.25 times 0.9
    // to 1.8, which makes 0.305 to 0.53.
    const height = size * (0.08 + (0.5 - Math.abs(place)) ** 2 * (0.9 + random() * 0.9));
    const left = x + size * spread * place - width / 2;
    const top = y - height;
    // Buildings higher than a fifth of the island's size become towers with a steep spire; the
    // others get a low roof.
    const roof = width * (height > size * 0.2 ? 1.9 : 0.75);
    const line = Math.max(1, size * 0.006);
    // Takes one random number whether the window is lit or dark, so changing the share of lit ones
    // leaves the shapes of the houses alone.
    const window = (shareX: number, shareY: number) =>
      random() < 0.65
        ? `<rect x="${left + width * shareX}" y="${top + height * shareY}" width="${width * 0.18}" height="${width * 0.34}" rx="${width * 0.09}" fill="#ffdf8f"/>`
        : "";
    return (
      `<path d="M${left} ${y}V${top}H${left + width}V${y}Z" fill="${tone}"/>` +
      `<path d="M${left - width * 0.14} ${top}L${left + width / 2} ${top - roof}L${left + width * 1.14} ${top}Z" fill="${darker(tone, 0.3)}"/>` +
      `<path d="M${left + width} ${y}V${top}M${left + width * 1.14} ${top}L${left + width / 2} ${top - roof}" fill="none" stroke="${edge}" stroke-width="${line}" stroke-opacity=".75"/>` +
      window(0.22, 0.16) +
      window(0.6, 0.16) +
      window(0.42, 0.48)
    );
  }).join("");
}

function clouds(
  pen: Pen,
  y: number,
  colour: Hex,
  opacity: number,
  seed: number,
  width: number,
): string {
  const random = seededRandom(seed);
  const puffs = Array.from({ length: 26 }, (_, i) => {
    // Starts 50 before the left edge and reaches at least 50 past the right one, so the bank has
    // no visible end.
    const x = (i / 25) * (width + 100) - 50 + random() * 40;
    return pen.ellipse(x, y + random() * 26, 60 + random() * 70, 22 + random() * 26, colour);
  });
  // Opacity lies on the whole group, not on single puffs; otherwise each overlap would show as a
  // denser patch.
  return `<g opacity="${opacity}">${pen.blurred(puffs.join(""), 9)}</g>`;
}

/** Rock that rises to both sides, from `y` in the middle. */
function ridge(
  pen: Pen,
  y: number,
  rise: number,
  colours: readonly Hex[],
  seed: number,
  width: number,
  height: number,
): string {
  const random = seededRandom(seed);
  const points = Array.from({ length: 41 }, (_, i) => {
    const x = (i / 40) * width;
    // 0 in the middle of the picture, 1 at either edge.
    const side = Math.abs(x / width - 0.5) * 2;
    // The ground is level in the middle and reaches its full rise two thirds of the way to the
    // edge. With `y` 722 and `rise` 92, a third of the way gives 722 - 0.25 * 92 = 699, less up to
    // 9 for roughness.
    return `${x.toFixed(0)} ${(y - Math.min(1, side * 1.5) ** 2 * rise - random() * 9).toFixed(0)}`;
  });
  // The crest alone, left open, so that the light line does not run down the sides and along the
  // bottom of the filled shape.
  const edge = `M${points.join("L")}`;
  return (
    pen.fill(`M0 ${height}L${points.join("L")}L${width} ${height}Z`, pen.down(colours)) +
    `<path d="${edge}" fill="none" stroke="${lighter(colours[0]!, 0.35)}" stroke-width="3" stroke-opacity=".55"/>`
  );
}

/** Stones and tufts on the ground, their upper edges lit by the dawn in the middle. */
function litter(
  pen: Pen,
  width: number,
  count: number,
  seed: number,
  place: (x: number) => number,
) {
  const random = seededRandom(seed);
  return Array.from({ length: count }, () => {
    const x = random() * width;
    // `place` gives the ground's height at x, and things lie up to 46 below it. The curve
    // startScene passes follows its ridge 12 to 20 lower, so nothing floats above the crest; if
    // the ridge changes, that curve must follow.
    const y = place(x) + random() * 46;
    const size = 9 + random() * 15;
    // 1 lights the right side of stones in the left half, -1 the left side of those in the right
    // half: both face the middle.
    const lit = x < width / 2 ? 1 : -1;
    if (random() < 0.4) {
      // Four blades on a base 3.2 wide, leaning from left to right, their heights alternating
      // between 1.1 and 0.8 of the size.
      const blades = [-0.5, -0.15, 0.2, 0.55].map(
        (lean, i) =>
          `M${x + lean * size * 0.7 - 1.6} ${y}Q${x + lean * size * 0.8} ${y - size * 0.5} ${x + lean * size * 1.5} ${y - size * (1.1 - (i % 2) * 0.3)}Q${x + lean * size} ${y - size * 0.4} ${x + lean * size * 0.7 + 1.6} ${y}Z`,
      );
      return pen.fill(blades.join(""), "#6d3f92");
    }
    const stone = `M${x - size} ${y}L${x - size * 0.8} ${y - size * 0.5}L${x - size * 0.1} ${y - size * 0.8}L${x + size * 0.7} ${y - size * 0.55}L${x + size} ${y}Z`;
    const top = `M${x + lit * size} ${y}L${x + lit * size * 0.75} ${y - size * 0.52}L${x - lit * size * 0.05} ${y - size * 0.8}`;
    return (
      pen.fill(stone, pen.down(["#7c4a9e", "#3c1b62"])) +
      `<path d="${top}" fill="none" stroke="#ffab8a" stroke-width="2" stroke-linejoin="round" stroke-opacity=".6"/>`
    );
  }).join("");
}

/** Front ones last; those on the right look to the left. */
const CAST: readonly {
  name: HeroName;
  x: number;
  /**
   * The ground under the feet: the shadow is centred here and the figure's origin is moved here.
   */
  y: number;
  size: number;
  isMirrored?: boolean;
}[] = [
  { name: "ombrin", x: 282, y: 652, size: 1 },
  { name: "zerethan", x: 1092, y: 640, size: 1, isMirrored: true },
  { name: "cindra", x: 392, y: 716, size: 0.84 },
  { name: "pibbo", x: 968, y: 716, size: 0.78, isMirrored: true },
  { name: "korvald", x: 178, y: 744, size: 1 },
  { name: "nimra", x: 1192, y: 744, size: 0.98, isMirrored: true },
];

function cast(pen: Pen): string {
  return CAST.map(({ name, x, y, size, isMirrored }) => {
    // Drawn outside the figure's group, so it takes the size itself and needs no mirroring.
    const shadow = pen.ellipse(
      x,
      y,
      105 * size,
      17 * size,
      pen.around(["#0a0620b0", ["#0a062070", 0.6], "#0a062000"]),
    );
    // A fixed moment of the clip, so the still picture shows the same pose each time.
    const figure = drawShot(pen, heroFigure(name, { plain: true }), { clip: "idle", time: 0.4 });
    // The negative horizontal scale mirrors the figure about its own origin, which the translation
    // has already put in place, so it turns round without moving away.
    return `${shadow}<g transform="translate(${x} ${y}) scale(${isMirrored ? -size : size} ${size})">${figure}</g>`;
  }).join("");
}

/**
 * Height of the band in which the scene is laid out. The y values in startScene count from the
 * band's top, not from the picture's.
 */
const BAND_HEIGHT = 768;

/**
 * Cast, guide, crystals and the side islands stand at fixed places that suit a width of 1366; only
 * what is reckoned from `width` or `middle` moves with another width.
 */
export function startScene(pen: Pen, width: number, height: number): string {
  // Shared by stars and motes, so another number of stars also moves the motes. Islands, clouds,
  // ridges and litter have seeds of their own and stay as they are.
  const random = seededRandom(5);
  const middle = width / 2;
  // For a height of 1024 this is 128 above and below the band. The picture's lower edge then lies
  // at 896 in the band's own measure, and the ridges are filled down to there.
  const margin = (height - BAND_HEIGHT) / 2;
  const bottom = height - margin;
  const sky = pen.down([
    "#150a36",
    ["#3c1560", 0.35],
    ["#8c2a78", 0.54],
    ["#e2606a", 0.69],
    ["#ffbf6b", 0.87],
  ]);
  // Heights run from -margin to 330, so the strip above the band has stars too.
  const stars = Array.from({ length: 90 }, () => {
    const size = 0.6 + random() * 1.3;
    return pen.ellipse(
      random() * width,
      random() * (330 + margin) - margin,
      size,
      size,
      "#fff3dc",
      0.3 + random() * 0.6,
    );
  }).join("");
  // Fourteen wedges from the sun at (middle, 380), each 0.17 radians wide and about 0.45 apart.
  // Their length of 1000 passes the farthest corner, about 856 away at 1366 by 1024, so no ray
  // ends inside the picture.
  const rays = Array.from({ length: 14 }, (_, i) => {
    const point = (turn: number) => {
      const angle = (i / 14) * 2 * Math.PI + 0.15 + turn;
      return `${(middle + Math.cos(angle) * 1000).toFixed(0)} ${(380 + Math.sin(angle) * 1000).toFixed(0)}`;
    };
    return `<path d="M${middle} 380L${point(0)}L${point(0.17)}Z" fill="#ffd9a0" fill-opacity=".07"/>`;
  }).join("");
  const far = mix("#7a2f78", "#e2606a", 0.25);
  // The glow comes before the splinter and so lies behind it, centred 0.4 of the height above its
  // point.
  const crystal = (x: number, y: number, size: number, turn: number, colour: Hex) =>
    pen.glow(x, y - size * 0.4, size * 1.4, colour, 0.45) + splinter(pen, x, y, size, turn, colour);
  const crystals = (
    cluster: readonly (readonly [x: number, y: number, size: number, turn: number, colour: Hex])[],
  ) => cluster.map((one) => crystal(...one)).join("");
  /** Sparks of the broken worlds, in front of everything. */
  const motes = Array.from({ length: 60 }, () => {
    const [x, y, size] = [random() * width, 240 + random() * 520, 1 + random() * 2.4];
    return (
      pen.ellipse(x, y, size * 3.2, size * 3.2, pen.around(["#ffd28a90", "#ffd28a00"])) +
      pen.ellipse(x, y, size * 0.8, size * 0.8, "#fff4d6", 0.9)
    );
  }).join("");
  const guide = `<g transform="translate(524 452)">${drawShot(pen, guideFigure({ size: 0.62 }), {})}</g>`;
  // Painted from back to front, so the order decides what covers what. The sky lies outside the
  // shifted group, as it must fill the whole height. The cast stands between the two ridges: at
  // the sides the near crest climbs to 747 at most, just below the front heroes' feet at 744. The
  // logo is drawn 600 wide and scaled by 0.8 to 480, so moving it 240 left of the middle centres
  // it.
  return (
    `${pen.rect(0, 0, width, height, 0, sky)}<g transform="translate(0 ${margin})">` +
    stars +
    rays +
    pen.ellipse(
      middle,
      380,
      340,
      340,
      pen.around(["#fff4d6f0", ["#ffd28ab0", 0.25], ["#ff8a6b40", 0.6], "#ff8a6b00"]),
    ) +
    clouds(pen, 440, "#ff9d7a", 0.4, 3, width) +
    island(pen, { x: 430, y: 330, size: 150, tone: far, edge: "#ffc890", seed: 11 }) +
    island(pen, { x: 960, y: 310, size: 170, tone: far, edge: "#ffc890", seed: 12 }) +
    island(pen, {
      x: middle,
      y: 505,
      size: 330,
      tone: mix(far, "#5a1f6a", 0.45),
      edge: "#ffd8a0",
      seed: 13,
    }) +
    clouds(pen, 575, "#c2487a", 0.6, 4, width) +
    island(pen, { x: 130, y: 360, size: 290, tone: "#54226a", edge: "#ff9d78", seed: 14 }) +
    island(pen, { x: 1245, y: 350, size: 310, tone: "#54226a", edge: "#ff9d78", seed: 15 }) +
    clouds(pen, 640, "#6d2a78", 0.85, 6, width) +
    crystals([
      [528, 724, 58, -16, "#35a8f0"],
      [552, 726, 92, 8, "#35e0d0"],
      [580, 728, 50, 26, "#7a4df0"],
      [792, 728, 54, -24, "#9a4df0"],
      [822, 726, 100, -6, "#e0559a"],
      [850, 724, 60, 18, "#ff8a5a"],
    ]) +
    ridge(pen, 722, 92, ["#573084", "#3a1a60", "#2a1248"], 77, width, bottom) +
    litter(pen, width, 34, 31, (x) => 734 - Math.min(1, Math.abs(x / middle - 1) * 1.5) ** 2 * 84) +
    guide +
    cast(pen) +
    crystals([
      [38, 790, 118, -13, "#7a4df0"],
      [88, 794, 76, 12, "#35a8f0"],
      [1330, 790, 124, 12, "#35e0d0"],
      [1280, 794, 74, -15, "#e0559a"],
    ]) +
    ridge(pen, 792, 36, ["#2f1552", "#150a2c"], 78, width, bottom) +
    motes +
    `<g transform="translate(${middle - 240} 4) scale(.8)">${logo(pen, 600)}</g></g>`
  );
}

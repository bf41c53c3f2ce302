// The first pictures a player sees: the logo and the scene behind the login.
import { darker, type Hex, lighter, mix } from "../art/colour";
import { INK } from "../art/ink";
import { seededRandom } from "../art/path";
import type { Pen } from "./pen";
import { type Picture, picturesOf } from "./picture";

const ui = picturesOf("textures_ui");

/** A splinter of crystal, standing on its point at (x, y). */
function splinter(
  pen: Pen,
  x: number,
  y: number,
  height: number,
  turn: number,
  colour: Hex,
): string {
  // The unit for all sideways measures. A splinter of height 150 has a width of 45 and reaches
  // from x - 45 to x + 36, so it leans slightly to the left even before it is turned.
  const width = height * 0.3;
  const top = y - height;
  const outline = `M${x} ${y}L${x - width} ${top + height * 0.38}L${x - width * 0.35} ${top}L${x + width * 0.8} ${top + height * 0.24}Z`;
  // The lit face shares the foot, the peak and the right shoulder with the outline and only pulls
  // the left shoulder in. The strip left uncovered shows the darker fill and reads as the side in
  // shadow.
  const facet = `M${x} ${y}L${x - width * 0.1} ${top + height * 0.44}L${x - width * 0.35} ${top}L${x + width * 0.8} ${top + height * 0.24}Z`;
  // The turn is about the foot at (x, y), so that point stays put whatever the angle. The white
  // line follows the ridge between the two faces and comes last, or the lit face would cover half
  // of it.
  return (
    `<g transform="rotate(${turn} ${x} ${y})">` +
    pen.inked(outline, pen.down([darker(colour, 0.15), darker(colour, 0.45)]), 4) +
    pen.fill(facet, pen.down([lighter(colour, 0.65), colour])) +
    `<path d="M${x - width * 0.35} ${top}L${x - width * 0.1} ${top + height * 0.44}" stroke="#ffffff" stroke-width="2" opacity=".7"/></g>`
  );
}

/** Letters on a flat arch, gold with a thick dark line and a second rim. */
function archedText(pen: Pen, text: string, arch: string, size: number, spacing: number): string {
  const id = pen.define(`arch ${arch}`, (name) => `<path id="${name}" d="${arch}" fill="none"/>`);
  // One copy of the word, centred on the arch by the middle anchor and the 50% offset; `shift`
  // moves it down. The text goes into the markup as it is, so it must not hold characters such as
  // & or <.
  const layer = (paint: string, shift = 0) =>
    `<text font-family="Open Sans" font-weight="800" font-size="${size}" letter-spacing="${spacing}" text-anchor="middle" transform="translate(0 ${shift})" stroke-linejoin="round" ${paint}><textPath xlink:href="#${id}" startOffset="50%">${text}</textPath></text>`;
  const line = size * 0.13;
  // The strokes get narrower from layer to layer, so each leaves a rim of the one beneath. At size
  // 106 they are about 34.5, 18.6, 15.2 and 6.2 wide, half of that outside the letters, and the
  // last layer is the gradient with no stroke. The two lowest layers are also shifted down, which
  // gives the word its thickness.
  return (
    layer(`fill="${INK}" stroke="${INK}" stroke-width="${line * 2.5}"`, size * 0.07) +
    layer(`fill="#a85a1c" stroke="#a85a1c" stroke-width="${line * 1.35}"`, size * 0.03) +
    layer(`fill="#ffe9a0" stroke="#ffe9a0" stroke-width="${line * 1.1}"`) +
    layer(`fill="${INK}" stroke="${INK}" stroke-width="${line * 0.45}"`) +
    layer(`fill="${pen.down(["#fffbe0", ["#ffd85a", 0.35], ["#ff9d1f", 0.62], "#d2500f"])}"`)
  );
}

function logo(pen: Pen, width: number): string {
  const middle = width / 2;
  // Offset from the middle, foot, height, turn and colour. The offset is halved when drawn, so
  // -150 puts a foot at 225 in a logo 600 wide. The outer crystals come first and the upright one
  // last, in front of them.
  const crystals = [
    [-150, 232, 150, -50, "#7a4df0"],
    [150, 232, 150, 50, "#e0559a"],
    [-92, 222, 178, -27, "#35a8f0"],
    [92, 222, 178, 27, "#9a4df0"],
    [0, 214, 205, 4, "#35e0d0"],
  ] as const;
  return (
    pen.ellipse(middle, 150, 290, 145, pen.around(["#7a4df0a0", ["#5a2aa850", 0.5], "#5a2aa800"])) +
    crystals
      .map(([x, y, height, turn, colour]) =>
        splinter(pen, middle + x * 0.5, y, height, turn, colour),
      )
      .join("") +
    archedText(pen, "TARVEL", `M${middle - 200} 148Q${middle} 112 ${middle + 200} 148`, 46, 8) +
    archedText(pen, "NORVALE", `M${middle - 290} 246Q${middle} 190 ${middle + 290} 246`, 106, 0)
  );
}

/** A piece of a broken world afloat: flat above, torn below, with towers on it. */
function island(
  pen: Pen,
  x: number,
  y: number,
  size: number,
  tone: Hex,
  edge: Hex,
  seed: number,
): string {
  // Everything irregular about the island comes from this one sequence, first the torn edge and
  // then the towers. An extra call in between would reshape whatever follows it.
  const random = seededRandom(seed);
  const steps = 9;
  // Runs from right to left, because the ground's path has just reached the right corner and
  // closes at the left one. With nine steps t goes from 0.1 to 0.9, so no point falls on a corner.
  // The sine makes the rock deepest near the middle: at size 200 the point for t = 0.5 lies 78 to
  // 141 below y.
  const under = Array.from({ length: steps }, (_, i) => {
    const t = (i + 1) / (steps + 1);
    const depth = Math.sin(t * Math.PI) * (0.5 + random() * 0.45);
    return `${(x + size * (0.5 - t)).toFixed(1)} ${(y + size * (0.04 + depth * 0.7)).toFixed(1)}`;
  });
  const ground = `M${x - size / 2} ${y}Q${x} ${y - size * 0.07} ${x + size / 2} ${y}L${under.join("L")}Z`;
  const towers = [-0.24, -0.1, 0.03, 0.17, 0.27].map((place, i) => {
    const width = size * (0.055 + random() * 0.035);
    // The third tower is always the tallest, at half the island's size, while the others stay
    // between 0.16 and 0.36 of it. It also takes no random number for its height.
    const height = size * (0.16 + (i === 2 ? 0.34 : random() * 0.2));
    const left = x + size * place;
    const top = y - height;
    const window = `<rect x="${left + width * 0.38}" y="${top + height * 0.2}" width="${width * 0.24}" height="${width * 0.45}" rx="${width * 0.12}" fill="#ffd884" opacity=".9"/>`;
    return (
      `<path d="M${left} ${y}V${top}H${left + width}V${y}Z" fill="${tone}"/>` +
      `<path d="M${left - width * 0.22} ${top}L${left + width / 2} ${top - width * 1.7}L${left + width * 1.22} ${top}Z" fill="${darker(tone, 0.25)}"/>` +
      `<path d="M${left + width} ${y}V${top}L${left + width / 2} ${top - width * 1.7}" fill="none" stroke="${edge}" stroke-width="${Math.max(1, size * 0.005)}" opacity=".8"/>${window}`
    );
  });
  // The ground is painted after the towers and hides their feet: its curve rises above y by up to
  // 0.035 of the size, about 10 for an island of 300.
  return (
    towers.join("") +
    `<path d="${ground}" fill="${pen.down([tone, darker(tone, 0.45)])}"/>` +
    `<path d="M${x - size / 2} ${y}Q${x} ${y - size * 0.07} ${x + size / 2} ${y}" fill="none" stroke="${edge}" stroke-width="${Math.max(1.4, size * 0.008)}" stroke-linecap="round"/>`
  );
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
    // Spreads the puffs from 50 left of the picture to 50 right of it, plus up to 40 of jitter. At
    // a width of 1366 the step is about 59, so neighbours are at most 99 apart and, being at least
    // 60 in radius, always overlap.
    const x = (i / 25) * (width + 100) - 50 + random() * 40;
    return pen.ellipse(x, y + random() * 26, 60 + random() * 70, 22 + random() * 26, colour);
  });
  // The opacity belongs to the whole group; set on each puff, it would add up where they overlap
  // and show their outlines.
  return `<g opacity="${opacity}">${pen.blurred(puffs.join(""), 9)}</g>`;
}

/** Rows of rock towards the viewer, with glowing splinters in the gaps. */
function foreground(pen: Pen, width: number, height: number): string {
  const random = seededRandom(77);
  const ridge = (base: number, rise: number, colour: string) => {
    const points = Array.from({ length: 33 }, (_, i) => {
      const x = (i / 32) * width;
      // 0 in the middle of the picture and 1 at both edges. Squared, it lifts the rock mostly at
      // the sides: with base 690 and rise 150 the ridge lies at 668 to 690 in the middle but at
      // 518 to 540 at the edges, which keeps the centre open.
      const side = Math.abs(x / width - 0.5) * 2;
      return `${x.toFixed(0)} ${(base - side ** 2 * rise - random() * 22).toFixed(0)}`;
    });
    return `<path d="M0 ${height}L${points.join("L")}L${width} ${height}Z" fill="${colour}"/>`;
  };
  const crystal = (x: number, y: number, size: number, turn: number, colour: Hex) =>
    pen.glow(x, y - size * 0.4, size * 1.5, colour, 0.5) + splinter(pen, x, y, size, turn, colour);
  // The crystals stand between the two ridges, so the front one buries their feet. At x = 190 it
  // reaches up to about 649 to 671, above the foot at 676.
  return (
    ridge(690, 150, "#3a1c5c") +
    crystal(96, 640, 150, -14, "#35a8f0") +
    crystal(190, 676, 92, 16, "#35e0d0") +
    crystal(1262, 636, 160, 12, "#e0559a") +
    crystal(1170, 680, 96, -18, "#9a4df0") +
    ridge(760, 170, "#1d0e38")
  );
}

function startScene(pen: Pen, width: number, height: number): string {
  const random = seededRandom(5);
  const middle = width / 2;
  const sky = pen.down([
    "#150a36",
    ["#3c1560", 0.3],
    ["#8c2a78", 0.55],
    ["#e2606a", 0.75],
    "#ffbf6b",
  ]);
  const stars = Array.from({ length: 90 }, () =>
    pen.ellipse(
      random() * width,
      random() * 330,
      0.6 + random() * 1.3,
      0.6 + random() * 1.3,
      "#fff3dc",
      0.3 + random() * 0.6,
    ),
  ).join("");
  const rays = Array.from({ length: 14 }, (_, i) => {
    // Fourteen rays about 0.45 radians apart, each 0.17 wide, so the gaps are wider than the rays.
    // Their length of 1000 carries them past the farthest corner, about 811 from the sun's centre.
    const angle = (i / 14) * 2 * Math.PI + 0.15;
    const point = (turn: number) =>
      `${(middle + Math.cos(angle + turn) * 1000).toFixed(0)} ${(330 + Math.sin(angle + turn) * 1000).toFixed(0)}`;
    return `<path d="M${middle} 330L${point(0)}L${point(0.17)}Z" fill="#ffd9a0" opacity=".07"/>`;
  }).join("");
  const far = mix("#7a2f78", "#e2606a", 0.25);
  // Painted from far to near: sky, stars, rays and sun, then islands between bands of cloud that
  // sit lower and grow denser towards the viewer, from 0.4 to 0.85. Each island and cloud band has
  // its own seed, since an equal one would repeat the same shape.
  return (
    pen.rect(0, 0, width, height, 0, sky) +
    stars +
    rays +
    pen.ellipse(
      middle,
      330,
      330,
      330,
      pen.around(["#fff4d6f0", ["#ffd28ab0", 0.25], ["#ff8a6b40", 0.6], "#ff8a6b00"]),
    ) +
    clouds(pen, 430, "#ff9d7a", 0.4, 3, width) +
    island(pen, 300, 330, 200, far, "#ffc890", 11) +
    island(pen, 1090, 290, 230, far, "#ffc890", 12) +
    island(pen, 690, 440, 300, mix(far, "#5a1f6a", 0.4), "#ffd8a0", 13) +
    clouds(pen, 545, "#c2487a", 0.6, 4, width) +
    island(pen, 130, 480, 330, "#54226a", "#ff9d78", 14) +
    island(pen, 1250, 470, 360, "#54226a", "#ff9d78", 15) +
    clouds(pen, 640, "#6d2a78", 0.85, 6, width) +
    foreground(pen, width, height)
  );
}

/**
 * The logo has no ending and becomes a PNG, which keeps its surroundings transparent. The scene
 * keeps its .jpg ending and is written as a JPEG, which has no transparency; its sky fills the
 * whole picture.
 */
export const loading: readonly Picture[] = [
  ui("img_logo", [600, 300], logo),
  ui("loader_start.jpg", [1366, 768], startScene),
];

// A violet desert between two moons, where an old ship has come down.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { planet } from "../kit/heavens";
import { type Lamp, layer } from "../kit/layer";
import { plates } from "../kit/materials";
import { cluster, ridge, rubble } from "../kit/rock";
import { disc, line, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { frontRocks } from "./foreground";

/** A ship as long as a street: its nose in the ground, bare ribs where the stern was. */
function hull(colour: Hex): string {
  // The shade for every other rib, the spine, the seams and the underside, mixed from the hull's
  // own colour.
  const dark = darker(colour, 0.34);
  // Towards the stern each rib starts 12 lower at the top and ends 6 higher at the foot, so the
  // row shrinks into the distance. The first stands at x 858, within the body's outline; the body
  // is painted later, so the ribs seem to come out of it.
  const ribs = repeated(6, (i) => {
    const x = 858 + i * 40;
    const top = 176 + i * 12;
    return line(
      `M${x - 10} ${404 - i * 6}Q${x + 34} ${top + 150} ${x + 16} ${top + 40}Q${x + 2} ${top - 8} ${x - 34} ${top + 6}`,
      i % 2 ? dark : colour,
      10,
    );
  });
  // The row climbs 10 for each 28 to the right, from 560, 376 to 840, 276, along the tilt of the
  // wreck. Windows 1, 5 and 9 are still lit.
  const windows = repeated(11, (i) =>
    disc(560 + i * 28, 376 - i * 10, 6, i % 4 === 1 ? "#5affe0" : "#2a1448"),
  );
  // The upper ends rise by 22 from seam to seam with the back of the ship, while all of them end
  // at y 440, the ground. That makes the hull look sunk into it.
  const plating = repeated(7, (i) =>
    line(
      `M${540 + i * 50} ${350 - i * 22}Q${566 + i * 50} ${396 - i * 12} ${560 + i * 52} 440`,
      dark,
      3,
      0.7,
    ),
  );
  // Later parts cover earlier ones: body over ribs, shade over body, then seams and windows. The
  // dark breach follows the seams so that they break off at its edge, and the pale scratches come
  // last. The coordinates are absolute, so the colour is all a caller can change.
  return (
    ribs +
    line("M840 190Q980 200 1076 250", dark, 9) +
    path("M430 440Q470 350 580 306L820 176Q880 160 890 200Q906 300 880 440Z", colour) +
    path("M430 440Q520 400 640 372L890 300Q892 380 880 440Z", dark, 0.8) +
    path("M560 316L640 226L690 236L668 274Z", lighter(colour, 0.12)) +
    path("M476 400Q500 356 556 330L574 352Q530 372 508 410Z", "#8affec") +
    plating +
    windows +
    path("M690 440L720 380L770 372L790 404L836 398L850 440Z", "#1c0c38") +
    line("M700 300l40-16M760 268l46-20", lighter(colour, 0.4), 5, 0.7)
  );
}

/**
 * The ground and the cliffs leave the middle open for the wreck, which lies between x 430 and
 * roughly 1100. The layers go from the far mesas to the rocks in front.
 */
export const spaceWreck: Place = (painting) => {
  const lamp: Lamp = { x: 900, y: 210, colour: "#ffd0b0" };
  sky(painting, [
    [0, "#120a38"],
    [0.22, "#3a1c6c"],
    [0.4, "#8c3a94"],
    [0.52, "#f07a8a"],
    [0.58, "#ffc09a"],
    [1, "#3a1c58"],
  ]);
  stars(painting, 360, 260, 39);
  clouds(painting, {
    top: 0,
    bottom: 400,
    dark: "#4a1c78",
    lit: "#ff9ab0",
    amount: 0.5,
    sun: [900, 300],
    size: 2.2,
    stretch: 2.2,
    seed: 27,
    opacity: 0.6,
  });
  glow(painting, { x: 330, y: 150, radius: 240, colour: "#ff9ac8", strength: 0.4 });
  // Both moons take the same light direction, to the right and slightly down, which points to the
  // bright spot low in the sky near x 900.
  planet(painting, {
    x: 330,
    y: 150,
    radius: 108,
    dark: "#4a1c5c",
    light: "#ffb8a0",
    band: "#d86a9a",
    sun: [0.85, 0.25],
  });
  planet(painting, {
    x: 484,
    y: 74,
    radius: 34,
    dark: "#3a2468",
    light: "#c8e0ff",
    band: "#8aa0e0",
    sun: [0.85, 0.25],
  });
  glow(painting, { x: 900, y: 330, radius: 420, colour: "#ffc8a0", strength: 0.6 });
  // Falling stars, each given by its head and the length of its trail. For 1080, 60 and 190 the
  // trail ends at 1270, -35, above the picture.
  for (const [x, y, size] of [
    [1080, 60, 190],
    [1240, 130, 130],
    [720, 46, 110],
  ] as const) {
    // The third corner lies just beside the second, which makes a thin wedge with its point at the
    // head; the small disc then covers that point. The glow has to follow the layer to shine over
    // the head.
    layer(
      painting,
      poly(
        [
          [x, y],
          [x + size, y - size * 0.5],
          [x + size * 0.98, y - size * 0.46],
        ],
        "#ffe0c8",
        0.8,
      ) + disc(x, y, 4, "#fffbe8"),
      { rough: 0, texture: 0 },
    );
    glow(painting, { x, y, radius: 34, colour: "#ffd0a0", strength: 0.8 });
  }
  // The even haze goes down from 0.4 through 0.24 to 0.08 for the far mesas, the near mesas and
  // the wreck, so distance is read from this one number.
  const hazeOf = (even: number) => ({ colour: "#ffa89a", even, foot: 0.5, from: 240, to: 440 });
  layer(painting, mesas("#9a4a8a", 4, 300), { lamp, rim: 0.5, volume: 0.3, haze: hazeOf(0.4) });
  // Between the two rows of mesas on purpose of depth: the rays wash over the far row, and the
  // near row stands dark before them.
  beams(painting, {
    x: 900,
    y: 320,
    colour: "#ffd8b8",
    strength: 0.26,
    reach: 800,
    count: 40,
    seed: 5,
  });
  layer(painting, mesas("#7a3a80", 9, 350), { lamp, rim: 0.6, volume: 0.4, haze: hazeOf(0.24) });
  fog(painting, { colour: "#ffc0a8", y: 428, above: 130, below: 12, amount: 0.6, seed: 8 });
  layer(painting, hull("#5a3c78"), { lamp, rim: 0.9, volume: 0.5, rough: 1.2, haze: hazeOf(0.08) });
  // The left frame of the view, dropping from y 110 at the edge to 436 at x 350. Its counterpart
  // on the right climbs from 1040 to the other edge. Both go down to 446, a little below the
  // ground line at 440, so the floor painted next can meet them without a gap.
  const cliff = ridge({
    points: [
      [-20, 110],
      [70, 130],
      [120, 240],
      [180, 250],
      [220, 340],
      [300, 360],
      [350, 436],
    ],
    bottom: 446,
    colour: "#48246c",
    seed: 12,
  });
  const arch = ridge({
    points: [
      [1040, 436],
      [1080, 330],
      [1130, 300],
      [1160, 190],
      [1240, 170],
      [1290, 90],
      [1390, 80],
    ],
    bottom: 446,
    colour: "#48246c",
    seed: 15,
    lit: -1,
  });
  layer(painting, cliff + arch, { lamp, rim: 0.95, volume: 0.7 });
  floor(painting, {
    material: plates(0.035),
    size: 240,
    tones: ["#ffae98", "#8a4a90", "#2c1650"],
    other: "#b86a8a",
    joint: "#2c1450",
    light: "#ffe0c0",
    relief: 0.8,
    ragged: 5,
  });
  layer(
    painting,
    rubble(442, 36, 24, "#6a3a80", 43, 420) +
      cluster(420, 446, 84, "#5affe0", 4, 6) +
      cluster(110, 456, 110, "#f04ad8", 5, 7) +
      cluster(1250, 456, 120, "#f04ad8", 8, 7) +
      cluster(1010, 444, 54, "#5affe0", 9, 6),
    { lamp, rim: 0.7, volume: 0.4 },
  );
  // Positions and colours repeat those of the four clusters just painted. A cluster that is moved
  // or recoloured needs its entry changed here as well.
  for (const [x, colour] of [
    [110, "#f04ad8"],
    [1250, "#f04ad8"],
    [420, "#5affe0"],
    [1010, "#5affe0"],
  ] as const) {
    glow(painting, { x, y: 420, radius: 130, colour, strength: 0.4 });
    glow(painting, { x, y: 464, radius: 150, flat: 0.2, colour, strength: 0.4 });
  }
  frontRocks(painting, "#1c0c3c", "#ff9ab0", 7, "sloping");
  specks(painting, "#ffe0d0", 90, 151, { size: 1.4, bottom: 620 });
  bloom(painting, { strength: 0.36 });
  finish(painting, { corner: "#12062c", contrast: 1.1 });
};

/** Flat-topped rocks with bands and a long foot of scree. */
function mesas(colour: Hex, seed: number, top: number): string {
  // Nothing here is random: the remainders turn seed and index into fixed variety. Rock 0 with
  // seed 4 and top 300 gets middle 58, half width 48 and summit y 184. The sideways shift stays
  // below 90, so with steps of 220 the rocks keep their order from left to right.
  return repeated(7, (i) => {
    const middle = i * 220 + ((seed * 37 + i * 53) % 90);
    const half = 46 + ((seed * 13 + i * 71) % 50);
    // The value passed as top is the lowest summit allowed; up to 119 is taken off, and a smaller
    // y is higher.
    const y = top - ((seed * 29 + i * 97) % 120);
    // The steep part takes 0.45 of the height above the ground at 440. For y 184 that is 115.2,
    // and the scree fills the rest.
    const wall = (440 - y) * 0.45;
    // Four bands share the wall. With a wall of 115.2 they start about 17, 46, 75 and 104 below
    // the summit. Each is 3 wider on both sides than the one above, to follow the slope, and dark
    // and light take turns.
    const bands = repeated(4, (k) => {
      const at = y + (k + 0.6) * (wall / 4);
      return poly(
        [
          [middle - half - k * 3, at],
          [middle + half + k * 3, at + 3],
          [middle + half + k * 3 + 2, at + 9],
          [middle - half - k * 3 - 2, at + 7],
        ],
        k % 2 ? darker(colour, 0.16) : lighter(colour, 0.16),
        0.7,
      );
    });
    // The foot reaches 190 beyond the wall on either side. With a half width of 48 it is 476 wide,
    // more than twice the spacing of 220, so neighbouring slopes run together into one ground. It
    // ends at 444, slightly under the ground line.
    const rock = `M${middle - half} ${y}L${middle + half * 0.3} ${y - 7}L${middle + half} ${y + 4}L${middle + half + 12} ${y + wall}Q${middle + half + 60} ${y + wall * 1.7} ${middle + half + 190} 444H${middle - half - 190}Q${middle - half - 60} ${y + wall * 1.7} ${middle - half - 12} ${y + wall}Z`;
    return path(rock, colour) + bands;
  });
}

// Frozen peaks on a world without air, under a ringed planet.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { aurora, planet, planetRing } from "../kit/heavens";
import { type Lamp, layer } from "../kit/layer";
import { soil } from "../kit/materials";
import { cluster, rubble } from "../kit/rock";
import { box, disc, line, path, poly, repeated } from "../kit/shapes";
import { peaks } from "../kit/winter";
import type { Place } from "../place";
import { frontRocks } from "./foreground";

export const spaceMountains: Place = (painting) => {
  // The clouds take their light from the same point. It lies left of the ringed planet, whose lit
  // side therefore faces left.
  const lamp: Lamp = { x: 420, y: 120, colour: "#dff8ff" };
  sky(painting, [
    [0, "#060a2c"],
    [0.24, "#12245c"],
    [0.42, "#2a5a9c"],
    [0.54, "#6ac0d8"],
    [0.58, "#b0f0f0"],
    [1, "#1c3060"],
  ]);
  stars(painting, 400, 320, 29);
  clouds(painting, {
    top: 0,
    bottom: 380,
    dark: "#2a2a78",
    lit: "#6a5ac8",
    amount: 0.45,
    sun: [420, 120],
    size: 2,
    stretch: 1.6,
    seed: 17,
    opacity: 0.5,
  });
  aurora(painting, "#4affc0", 240, 210, 1, 0.5);
  aurora(painting, "#7a8aff", 300, 200, 4, 0.4);
  const rings = ["#ffe0b8", "#d8a8c0", "#9a8ad0"];
  // The ring is painted in two parts with the planet between them: this part passes behind, the
  // one with the flag set to true passes in front. Centre, radius, tilt and colours must be the
  // same in both calls or the halves will not meet.
  layer(painting, planetRing(950, 160, 118, -18, rings, false), { rough: 0, texture: 0.1 });
  glow(painting, { x: 950, y: 160, radius: 240, colour: "#b08aff", strength: 0.4 });
  planet(painting, {
    x: 950,
    y: 160,
    radius: 118,
    dark: "#2c1c58",
    light: "#f0a890",
    band: "#fff0d0",
    sun: [-0.85, -0.4],
  });
  layer(painting, planetRing(950, 160, 118, -18, rings, true), { rough: 0, texture: 0.1 });
  // Shared by the two ranges. The far one takes 0.36 of even haze and the near one 0.1; the rest
  // is equal, so they fade in the same air.
  const hazeOf = (even: number) => ({ colour: "#9ae0f0", even, foot: 0.5, from: 220, to: 440 });
  // Summits and saddles alternate about every 120 across the whole width, which makes an unbroken
  // far wall behind the lower middle of the nearer range.
  layer(
    painting,
    peaks(
      [
        [-20, 330],
        [80, 250],
        [190, 320],
        [300, 210],
        [420, 310],
        [540, 230],
        [660, 330],
        [800, 250],
        [930, 320],
        [1060, 220],
        [1190, 310],
        [1290, 240],
        [1390, 330],
      ],
      "#3f6aa8",
      4,
    ),
    { lamp, rim: 0.5, volume: 0.3, rough: 1.4, haze: hazeOf(0.36) },
  );
  // Lies between the two ranges: it swallows the feet of the far peaks, while the nearer ones rise
  // in front of it.
  fog(painting, { colour: "#b8f4ff", y: 420, above: 130, below: 20, amount: 0.6, seed: 6 });
  // High at both edges and down to y 420 and 430 between x 440 and 900. That gap is where the
  // station stands, its legs reaching from 490 to 730.
  layer(
    painting,
    peaks(
      [
        [-20, 170],
        [60, 120],
        [160, 240],
        [250, 300],
        [350, 380],
        [440, 420],
        [900, 430],
        [1010, 350],
        [1110, 260],
        [1190, 290],
        [1280, 130],
        [1390, 90],
      ],
      "#2a4a8c",
      11,
    ),
    { lamp, rim: 0.7, volume: 0.5, rough: 1.4, haze: hazeOf(0.1) },
  );
  layer(painting, station(610, 432, "#4a5a88"), {
    lamp,
    rim: 0.8,
    volume: 0.4,
    rough: 0.5,
    haze: { colour: "#9ae0f0", even: 0.16, foot: 0.3, from: 330, to: 440 },
  });
  // Sits at the station's dish: the base of 432 less 170 gives 262, and the light is set slightly
  // lower. The beam starts there too and goes straight up, since y grows downwards and -90 points
  // to the top. Moving the station means moving both.
  glow(painting, { x: 610, y: 270, radius: 110, colour: "#5affe0", strength: 0.7 });
  beams(painting, {
    x: 610,
    y: 268,
    colour: "#8affec",
    strength: 0.4,
    reach: 420,
    aim: -90,
    spread: 16,
    count: 26,
    seed: 4,
  });
  floor(painting, {
    material: soil(0.5, 0.8),
    size: 300,
    tones: ["#c8f4ff", "#6a9ad0", "#243a78"],
    other: "#7a7ac8",
    otherShare: 0.42,
    joint: "#243a78",
    light: "#f4ffff",
    relief: 1.1,
    wet: 0.16,
    ragged: 6,
  });
  // The two blue clusters near the edges are the large ones, and the smaller magenta pair stands
  // further in. The seeds differ, so no two clusters repeat each other.
  layer(
    painting,
    rubble(442, 30, 26, "#4a6aa8", 33, 420) +
      cluster(130, 452, 130, "#5ad8ff", 4, 7) +
      cluster(1236, 454, 150, "#5ad8ff", 5, 7) +
      cluster(330, 444, 60, "#f04ad8", 6, 6) +
      cluster(1030, 444, 66, "#f04ad8", 9, 6),
    { lamp, rim: 0.6, volume: 0.4 },
  );
  // The x values are those of the two blue clusters. Each gets a round glow around the crystals
  // and a flat one on the ground; the magenta pair has none.
  for (const x of [130, 1236]) {
    glow(painting, { x, y: 400, radius: 170, colour: "#5ad8ff", strength: 0.4 });
    glow(painting, { x, y: 466, radius: 200, flat: 0.2, colour: "#5ad8ff", strength: 0.5 });
  }
  // Painted over the floor, the crystals and their glow, so these dark rocks form the nearest edge
  // of the view.
  frontRocks(painting, "#101c4c", "#9ae8ff", 6, "sloping");
  specks(painting, "#ffffff", 130, 141, { size: 1.3, strength: 0.7 });
  bloom(painting, { strength: 0.36 });
  finish(painting, { corner: "#050a2a", contrast: 1.1 });
};

/** A listening post of the aliens: a dome, legs and a dish of light. */
function station(x: number, base: number, colour: Hex): string {
  // Derived from the colour passed in, as are the shaded side, the ledge and the dish, so one
  // argument recolours the whole building apart from its lights.
  const dark = darker(colour, 0.35);
  // The offsets of the legs are multiplied by -1 and 1, which gives a matching pair: for x 610 the
  // feet stand at 490 to 510 and 710 to 730. The legs come first so that the dome and the ledge
  // cover their upper ends. The seven lights run from x - 66 to x + 66 in steps of 22, with the
  // fourth on the centre line.
  return (
    [-1, 1]
      .map((side) =>
        poly(
          [
            [x + side * 40, base - 70],
            [x + side * 120, base],
            [x + side * 100, base],
            [x + side * 26, base - 56],
          ],
          dark,
        ),
      )
      .join("") +
    box(x - 12, base - 132, 24, 132, colour) +
    path(
      `M${x - 92} ${base - 58}Q${x - 84} ${base - 122} ${x} ${base - 126}Q${x + 84} ${base - 122} ${x + 92} ${base - 58}Z`,
      colour,
    ) +
    path(
      `M${x + 20} ${base - 125}Q${x + 84} ${base - 120} ${x + 92} ${base - 58}H${x + 40}Z`,
      darker(colour, 0.2),
    ) +
    box(x - 98, base - 62, 196, 12, lighter(colour, 0.26)) +
    repeated(7, (i) => disc(x - 66 + i * 22, base - 84, 5.4, "#5affe0")) +
    path(
      `M${x - 54} ${base - 170}Q${x} ${base - 120} ${x + 54} ${base - 170}Q${x} ${base - 156} ${x - 54} ${base - 170}Z`,
      lighter(colour, 0.14),
    ) +
    line(`M${x} ${base - 146}V${base - 168}`, "#5affe0", 5) +
    disc(x, base - 172, 9, "#d8fff8")
  );
}

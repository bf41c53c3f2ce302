// Where the dark doubles come from: a square of black glass under a dead sun.
import { type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { archPath } from "../kit/buildings";
import { floor } from "../kit/floor";
import { island } from "../kit/landmarks";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { cluster } from "../kit/rock";
import { disc, line, mirrored, moved, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

/** A mirror as high as a house; somebody stands in it. */
export function mirror(x: number, base: number, size: number, glass: Hex): string {
  // All measures are shares of size, so a mirror keeps its look at any height. For size 330 the
  // frame is about 152 wide and the glass about 125, which leaves 13 of frame on either side. The
  // glass is raised by 3 percent to leave a sill.
  const shape = archPath(x, base, size * 0.46, size, 0.5);
  const inner = archPath(x, base - size * 0.03, size * 0.38, size * 0.92, 0.5);
  // Turns shares into path text: u runs right from the centre line and v upwards from the base.
  // With x 96, base 440 and size 330, at(0.1, 0.24) gives "129.0 360.8".
  const at = (u: number, v: number) =>
    `${(x + u * size).toFixed(1)} ${(base - v * size).toFixed(1)}`;
  // Body and sword use the same colour, so they melt into one silhouette and the eyes alone stand
  // out.
  const dark: Hex = "#0c0620";
  // A hooded figure that leans on its sword.
  const figure =
    path(
      `M${at(-0.15, 0.03)}L${at(-0.1, 0.24)}L${at(-0.13, 0.44)}Q${at(-0.1, 0.52)} ${at(-0.05, 0.53)}Q${at(-0.075, 0.62)} ${at(0.015, 0.7)}Q${at(0.08, 0.62)} ${at(0.055, 0.53)}Q${at(0.11, 0.52)} ${at(0.13, 0.44)}L${at(0.1, 0.24)}L${at(0.16, 0.03)}Z`,
      dark,
    ) +
    line(
      `M${at(0.13, 0.42)}L${at(0.1, 0.3)}M${at(0.07, 0.3)}L${at(0.14, 0.3)}`,
      dark,
      size * 0.016,
    ) +
    poly(
      [
        [x - size * 0.034, base - size * 0.588],
        [x - size * 0.006, base - size * 0.574],
        [x - size * 0.03, base - size * 0.568],
      ],
      "#ff5ae0",
    ) +
    poly(
      [
        [x + size * 0.034, base - size * 0.588],
        [x + size * 0.006, base - size * 0.574],
        [x + size * 0.03, base - size * 0.568],
      ],
      "#ff5ae0",
    );
  // The three cracks meet in one point, 0.04 right of the centre and 0.66 up. Their stroke stays
  // 1.6 at any size, unlike the frame, which thickens with the mirror.
  const cracks = line(
    `M${x + size * 0.16} ${base - size * 0.74}L${x + size * 0.04} ${base - size * 0.66}L${x - size * 0.06} ${base - size * 0.72}M${x + size * 0.04} ${base - size * 0.66}L${x + size * 0.08} ${base - size * 0.52}`,
    "#ffffff",
    1.6,
    0.7,
  );
  // The order builds the mirror from the back: frame, its edge, the glass, a faint lighter veil,
  // then the figure. The cracks come last, so they run across the figure too and it seems to stand
  // behind the glass.
  return (
    path(shape, "#5a4a78") +
    line(shape, "#8a78b0", size * 0.02) +
    path(inner, glass) +
    path(inner, lighter(glass, 0.3), 0.16) +
    figure +
    cracks
  );
}

/**
 * The scene is symmetrical about 683, and the light comes from a ring around a dark sun at 683,
 * 190. Clouds, glows and beams use that same point, so they have to move together.
 */
export const mirrorVoid: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 190, colour: "#ffb8f0" };
  sky(painting, [
    [0, "#05030f"],
    [0.26, "#1c0a3a"],
    [0.44, "#4a1a6c"],
    [0.54, "#a83a9c"],
    [1, "#0c0620"],
  ]);
  stars(painting, 420, 260, 91);
  clouds(painting, {
    top: 0,
    bottom: 440,
    dark: "#1c0c3c",
    lit: "#c85ac0",
    amount: 0.56,
    sun: [683, 190],
    size: 1.8,
    stretch: 2,
    seed: 91,
    opacity: 0.75,
  });
  glow(painting, { x: 683, y: 190, radius: 460, colour: "#ff6ae0", strength: 0.65 });
  beams(painting, {
    x: 683,
    y: 190,
    colour: "#ffc8f4",
    strength: 0.6,
    reach: 820,
    count: 50,
    seed: 5,
  });
  glow(painting, { x: 683, y: 190, radius: 190, colour: "#fff0fc", strength: 1 });
  // Kept as a function because the sun is painted twice with the same shape and place. The first
  // time sets it against its glow, before the islands.
  const deadSun = () => layer(painting, disc(683, 190, 96, "#0a0418"), { rough: 0, texture: 0 });
  deadSun();
  // Each row holds x, y, size and seed. The const assertion keeps the rows as tuples of four, so
  // the destructuring below gets definite numbers.
  const drifting = [
    [180, 150, 130, 4],
    [420, 90, 80, 6],
    [1020, 110, 100, 8],
    [1240, 190, 140, 11],
  ] as const;
  layer(
    painting,
    drifting
      .map(([x, y, size, seed]) =>
        island({ x, y, size, rock: "#2c1850", ground: "#6a3a8c", seed, crystal: "#f04ad8" }),
      )
      .join(""),
    { lamp, rim: 0.8, volume: 0.4, haze: { colour: "#6a2a8c", even: 0.24 } },
  );
  fog(painting, { colour: "#e06ad0", y: 428, above: 130, below: 10, amount: 0.5, seed: 4 });
  // Sizes and bases shrink towards the middle, 330, 250 and 190, so the row seems to lead into the
  // distance. The frames do not touch: the first ends near 172 and the second starts near 228.
  const row =
    mirror(96, 440, 330, "#4a2a80") +
    mirror(286, 436, 250, "#55309a") +
    mirror(432, 434, 190, "#6038a8");
  layer(painting, row + mirrored(row), {
    lamp,
    rim: 0.7,
    volume: 0.3,
    rough: 0.7,
    haze: { colour: "#a83a9c", foot: 0.24, from: 330, to: 440 },
  });
  floor(painting, {
    material: slabs(0.014),
    size: 240,
    tones: ["#9a4aa8", "#3a1c64", "#0c0620"],
    other: "#5a2a80",
    joint: "#0a0418",
    light: "#ffc8f4",
    relief: 0.7,
    wet: 0.85,
    ragged: 0,
  });
  // The slabs are 6 high but only 5 apart, so each covers the lower edge of the one before. They
  // widen by 16 on each side, and the lightening falls from 0.3 to 0.1 towards the viewer.
  const steps = repeated(3, (i) =>
    poly(
      [
        [500 - i * 16, 434 + i * 5],
        [866 + i * 16, 434 + i * 5],
        [876 + i * 16, 440 + i * 5],
        [490 - i * 16, 440 + i * 5],
      ],
      lighter("#4a2474", 0.1 * (3 - i)),
    ),
  );
  // The big clusters share a position through mirroring, 192 and 1174, but differ in size and
  // seed, so the sides are not exact copies. The small ones are built at the origin and moved to
  // 520 and 846.
  layer(
    painting,
    steps +
      cluster(192, 450, 80, "#f04ad8", 4, 6) +
      mirrored(cluster(192, 450, 90, "#f04ad8", 7, 6)) +
      moved(cluster(0, 0, 54, "#8a5aff", 9, 6), 520, 440) +
      moved(cluster(0, 0, 54, "#8a5aff", 3, 6), 846, 440),
    { lamp, rim: 0.6, volume: 0.2 },
  );
  glow(painting, { x: 683, y: 450, radius: 520, flat: 0.2, colour: "#ff8ae8", strength: 0.4 });
  specks(painting, "#ffc8f4", 90, 231, { size: 1.4, bottom: 640 });
  // The second painting covers the haze and specks that have drifted over the disc, so it is solid
  // dark again before the bloom. It would also cover anything else within 96 of its centre, so
  // nothing in front should be placed there.
  deadSun();
  bloom(painting, { strength: 0.36 });
  finish(painting, { corner: "#030108", contrast: 1.08 });
};

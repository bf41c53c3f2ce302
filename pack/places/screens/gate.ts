// The gate of light through which new heroes come.
import { type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { column } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { cluster } from "../kit/rock";
import { mirrored, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

/**
 * The heart of the gate: wheel, lamp, clouds, beams and the first two glows share it. X is half
 * the screen's 1366, which keeps the wheel centred between the mirrored pillars.
 */
const X = 683;
const Y = 330;

/** A wheel of stones with signs that glow. */
function wheel(radius: number, stone: Hex, light: Hex): string {
  const blocks = repeated(18, (i) => {
    // Each of the 18 blocks spans 20 degrees, less 0.02 radians at both ends; at radius 232 this
    // leaves a joint of about 9 units.
    const from = (i / 18) * Math.PI * 2 + 0.02;
    const to = ((i + 1) / 18) * Math.PI * 2 - 0.02;
    const at = (angle: number, r: number): [number, number] => [
      X + Math.cos(angle) * r,
      Y + Math.sin(angle) * r,
    ];
    const middle = (from + to) / 2;
    // A diamond within the block: for radius 232 it runs from about 241 to 267, while the block
    // runs from 232 to 278.
    const sign = [
      at(middle, radius * 1.04),
      at(middle + 0.05, radius * 1.09),
      at(middle, radius * 1.15),
      at(middle - 0.05, radius * 1.09),
    ];
    // The corners go around the block, the inner pair and then the outer pair backwards; with the
    // outer two swapped the outline would cross itself.
    return (
      poly(
        [at(from, radius), at(to, radius), at(to, radius * 1.2), at(from, radius * 1.2)],
        i % 2 ? stone : lighter(stone, 0.1),
      ) + poly(sign, light)
    );
  });
  return blocks;
}

export const gate: Place = (painting) => {
  const lamp: Lamp = { x: X, y: Y, colour: "#b8f0ff" };
  sky(painting, [
    [0, "#0a0e3c"],
    [0.4, "#1c3484"],
    [0.72, "#3a6ac0"],
    [1, "#141c54"],
  ]);
  stars(painting, 600, 240, 95);
  clouds(painting, {
    top: -100,
    bottom: 700,
    dark: "#1c2a78",
    lit: "#7ab8f8",
    amount: 0.5,
    sun: [X, Y],
    size: 1.9,
    stretch: 1.8,
    seed: 61,
    opacity: 0.7,
  });
  glow(painting, { x: X, y: Y, radius: 600, colour: "#4aa8ff", strength: 0.7 });
  beams(painting, {
    x: X,
    y: Y,
    colour: "#c8f4ff",
    strength: 0.65,
    reach: 960,
    count: 46,
    seed: 14,
  });
  // Painted before the wheel, so the brightest light shows through its open middle and does not
  // wash over the stones.
  glow(painting, { x: X, y: Y, radius: 250, colour: "#f4ffff", strength: 0.95 });
  layer(painting, wheel(232, "#3f56a0", "#a8f4ff"), { lamp, rim: 0.9, volume: 0.5, rough: 1 });
  const pillars =
    column(96, 590, 76, 430, "#3a4c98") +
    column(262, 590, 56, 360, "#4a60b0") +
    cluster(180, 590, 110, "#5ad8ff", 5, 7);
  // The columns are drawn for the left side; mirrored adds the right.
  layer(painting, pillars + mirrored(pillars), {
    lamp,
    rim: 0.9,
    rimWidth: 3,
    volume: 0.5,
    rough: 1,
    haze: { colour: "#4a8ae0", foot: 0.3, from: 400, to: 590 },
  });
  fog(painting, { colour: "#c0ecff", y: 580, above: 130, below: 20, amount: 0.5, seed: 5 });
  // Begins at row 582, over the last 8 rows of the pillars, so it has to come after them.
  floor(painting, {
    material: slabs(0.02),
    top: 582,
    vanish: 400,
    size: 230,
    tones: ["#8ad0f8", "#3a5ab0", "#121c58"],
    other: "#4a5ac0",
    joint: "#101a4c",
    light: "#d8f8ff",
    wet: 0.5,
    ragged: 0,
  });
  glow(painting, { x: X, y: 640, radius: 520, flat: 0.24, colour: "#a8ecff", strength: 0.5 });
  specks(painting, "#d8f8ff", 130, 201, { size: 1.6 });
  bloom(painting, { strength: 0.34, from: 190 });
  finish(painting, { corner: "#060a34" });
};

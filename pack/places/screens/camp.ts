// A camp at night: the quiet place where stories are told.
import { type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { tower } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { soil } from "../kit/materials";
import { bush, giantTree, grass } from "../kit/plants";
import { flame } from "../kit/relics";
import { ridge, rubble } from "../kit/rock";
import { disc, line, mirrored, path, poly } from "../kit/shapes";
import type { Place } from "../place";

/**
 * Returns SVG text for one tent that stands on the row base. Rows grow downwards, so heights are
 * subtracted: tent(390, 560, 110) has its peak at x 379, row 443.4, and its front runs from 280 to
 * 458.2 along the ground.
 */
function tent(x: number, base: number, size: number, cloth: Hex): string {
  // Later shapes cover earlier ones: front, shaded side, lit opening, flap, pole, pennant. The
  // side shares the edge from the peak to the front's right foot, so both must change together.
  // The opening starts 0.06 of the size below the peak, which leaves a strip of cloth above it.
  return (
    poly(
      [
        [x - size, base],
        [x - size * 0.1, base - size * 1.06],
        [x + size * 0.62, base],
      ],
      cloth,
    ) +
    poly(
      [
        [x - size * 0.1, base - size * 1.06],
        [x + size * 0.62, base],
        [x + size * 1.06, base - size * 0.12],
        [x + size * 0.42, base - size * 0.94],
      ],
      "#3a2a58",
    ) +
    poly(
      [
        [x - size * 0.1, base - size * 1.0],
        [x - size * 0.42, base],
        [x + size * 0.14, base],
      ],
      "#ffb45a",
    ) +
    poly(
      [
        [x - size * 0.1, base - size * 1.0],
        [x - size * 0.42, base],
        [x - size * 0.5, base],
      ],
      lighter(cloth, 0.3),
    ) +
    line(`M${x - size * 0.1} ${base - size * 1.2}V${base - size * 0.9}`, "#5a3a3c", 5) +
    path(
      `M${x - size * 0.1} ${base - size * 1.2}l${size * 0.3} ${size * 0.07}l${-size * 0.3} ${size * 0.08}Z`,
      "#e0353f",
    )
  );
}

/**
 * Paints from far to near, since each call lies on top of what is there: sky, moon, ridge, trees,
 * tents, ground, fire, then light over the whole.
 */
export const camp: Place = (painting) => {
  // Stands above the fire at row 592 and lights the near layers; the ridge gets the moon as its
  // lamp instead.
  const lamp: Lamp = { x: 683, y: 470, colour: "#ffb060" };
  sky(painting, [
    [0, "#0e1240"],
    [0.3, "#262c74"],
    [0.48, "#5a4a9c"],
    [0.6, "#a86a9c"],
    [1, "#1c1a44"],
  ]);
  stars(painting, 400, 260, 85);
  clouds(painting, {
    top: 0,
    bottom: 470,
    dark: "#2a2a74",
    lit: "#a88ad0",
    amount: 0.45,
    sun: [1000, 120],
    size: 1.4,
    stretch: 4,
    seed: 51,
    opacity: 0.7,
  });
  // The moon's centre, 1010 by 130, is repeated in its glow, the ridge's lamp and the beams; move
  // them together.
  layer(painting, disc(1010, 130, 44, "#f4f0dc"), { rough: 0, texture: 0.1 });
  glow(painting, { x: 1010, y: 130, radius: 200, colour: "#c8d0ff", strength: 0.45 });
  const ruin =
    tower({
      x: 600,
      base: 520,
      width: 60,
      height: 190,
      colour: "#4a4488",
      roof: "broken",
      seed: 3,
    }) +
    tower({
      x: 690,
      base: 520,
      width: 46,
      height: 120,
      colour: "#4a4488",
      roof: "broken",
      seed: 6,
    }) +
    tower({
      x: 820,
      base: 520,
      width: 70,
      height: 240,
      colour: "#4a4488",
      roof: "battlements",
      window: "#ffc87a",
      seed: 8,
    });
  // The towers follow the ridge in one drawing, so they stand in front of it and share its rim and
  // haze. Their feet at 520 lie above the ridge's bottom row, 540.
  layer(
    painting,
    ridge({
      points: [
        [-20, 380],
        [200, 330],
        [420, 420],
        [660, 400],
        [900, 430],
        [1140, 340],
        [1390, 390],
      ],
      bottom: 540,
      colour: "#3a3a80",
      seed: 5,
    }) + ruin,
    {
      lamp: { x: 1010, y: 130, colour: "#d0d8ff" },
      rim: 0.5,
      volume: 0.3,
      haze: { colour: "#7a6ab0", even: 0.24, foot: 0.4, from: 380, to: 530 },
    },
  );
  fog(painting, { colour: "#a890d0", y: 510, above: 110, below: 30, amount: 0.5, seed: 6 });
  const trees =
    giantTree(60, 560, 84, "#2a2450", 4) +
    giantTree(214, 550, 46, "#32295c", 6) +
    bush(120, 30, 380, 190, "#24305c", 9, 34) +
    bush(330, 0, 240, 100, "#24305c", 11, 30);
  layer(painting, trees + mirrored(trees), { lamp, rim: 0.8, volume: 0.5 });
  layer(painting, tent(390, 560, 110, "#8a5a78") + mirrored(tent(400, 556, 92, "#6a5a9c")), {
    lamp,
    rim: 0.8,
    volume: 0.4,
    rough: 1,
  });
  // Has to follow the trees and tents: it begins at row 540 and covers their feet, which reach
  // down to 560.
  floor(painting, {
    material: soil(0.7, 0.6),
    top: 540,
    vanish: 380,
    size: 260,
    tones: ["#a8706a", "#4a3a68", "#1a1638"],
    other: "#4a5a5a",
    otherShare: 0.5,
    joint: "#14122c",
    light: "#ffb870",
    relief: 0.8,
    ragged: 6,
  });
  // Comes after the floor, or the floor would hide it. The grass leaves 420 to 950 free for the
  // fire.
  layer(
    painting,
    grass(-10, 420, 558, 24, "#4a4a78", 4) +
      grass(950, 1380, 558, 24, "#4a4a78", 5) +
      rubble(560, 10, 20, "#4a3a60", 5, 400),
    { lamp, rim: 0.5 },
  );
  glow(painting, { x: 683, y: 560, radius: 330, colour: "#ff9a3a", strength: 0.6 });
  // The two logs cross at x 683, row 591, where the flame is set.
  const logs = line("M640 600L726 582M726 600L640 582", "#5a3438", 13);
  layer(painting, logs + flame(683, 592, 64), { rough: 3, volume: 0, texture: 0 });
  glow(painting, { x: 683, y: 604, radius: 460, flat: 0.22, colour: "#ffa04a", strength: 0.6 });
  beams(painting, {
    x: 1010,
    y: 130,
    colour: "#c8d0ff",
    strength: 0.2,
    reach: 700,
    count: 30,
    seed: 4,
  });
  specks(painting, "#ffc070", 60, 191, { size: 1.5 });
  bloom(painting, { strength: 0.4 });
  finish(painting, { corner: "#080828" });
};

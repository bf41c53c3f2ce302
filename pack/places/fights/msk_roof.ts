// On the roofs of the big city, under a full moon.
import { lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { skyline, steppedTower } from "../kit/city";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { metal } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc, line, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

/**
 * Shared by the lamp, the halo, the disc, the clouds and the sheen on the roof, so that moving the
 * moon moves its light too.
 */
const MOON = [905, 150] as const;

export const mskRoof: Place = (painting) => {
  const lamp: Lamp = { x: MOON[0], y: MOON[1], colour: "#cfe4ff" };
  sky(painting, [
    [0, "#0a1038"],
    [0.26, "#1c2a6c"],
    [0.44, "#3f5aa8"],
    [0.55, "#7a8fd8"],
    [1, "#1c2050"],
  ]);
  stars(painting, 360, 220, 7);
  // The halo goes under the disc and the clouds over both, so this order has to stay.
  glow(painting, { x: MOON[0], y: MOON[1], radius: 430, colour: "#8ab0ff", strength: 0.6 });
  // The spots are placed relative to the centre and stay well inside the radius of 78. No lamp is
  // passed, since the moon is itself the light.
  layer(
    painting,
    disc(MOON[0], MOON[1], 78, "#f4f2e0") +
      disc(MOON[0] - 26, MOON[1] - 18, 16, "#d8d8d0") +
      disc(MOON[0] + 24, MOON[1] + 22, 22, "#dcdcd2", 18) +
      disc(MOON[0] + 18, MOON[1] - 36, 9, "#d8d8d0") +
      disc(MOON[0] - 22, MOON[1] + 34, 10, "#dcdcd2"),
    { rough: 0, texture: 0.14 },
  );
  clouds(painting, {
    top: 0,
    bottom: 430,
    dark: "#1f2c6a",
    lit: "#c8dcff",
    amount: 0.5,
    sun: MOON,
    size: 1.3,
    stretch: 4.4,
    seed: 9,
    opacity: 0.78,
  });
  // The far town is taller (90 to 210) and veiled by even haze. The near one further down is lower
  // (40 to 118) and has haze at its foot alone, so the far roofs still show above it.
  layer(painting, skyline(440, "#4a62a8", "#ffe2a0", 21, { low: 90, high: 210, lights: 0.2 }), {
    lamp,
    rim: 0.25,
    volume: 0,
    rough: 0.6,
    haze: { colour: "#7a94dc", even: 0.4, foot: 0.45, from: 250, to: 430 },
  });
  layer(
    painting,
    steppedTower(410, 440, 430, "#3f5598", "#ffdf90", 6) +
      steppedTower(1150, 440, 250, "#4a62a8", "#ffdf90", 8),
    {
      lamp,
      rim: 0.6,
      volume: 0,
      rough: 0.6,
      haze: { colour: "#6a84d0", even: 0.2, foot: 0.5, from: 240, to: 430 },
    },
  );
  // Searchlights look for something in the clouds.
  beams(painting, {
    x: 260,
    y: 440,
    colour: "#b8d0ff",
    strength: 0.5,
    reach: 620,
    aim: -70,
    spread: 5,
    count: 3,
    seed: 3,
  });
  // Leans toward the first searchlight. Straight up is -90, so -112 tilts 22 degrees left while
  // -70 tilts 20 degrees right. Both start at y = 440, where the near houses, painted later, hide
  // their feet.
  beams(painting, {
    x: 700,
    y: 440,
    colour: "#b8d0ff",
    strength: 0.5,
    reach: 620,
    aim: -112,
    spread: 5,
    count: 3,
    seed: 5,
  });
  fog(painting, { colour: "#8fa8ec", y: 430, above: 130, below: 12, amount: 0.55, seed: 4 });
  layer(painting, skyline(446, "#263468", "#ffd27a", 33, { low: 40, high: 118, lights: 0.34 }), {
    lamp,
    rim: 0.5,
    volume: 0,
    rough: 0.6,
    haze: { colour: "#5a74c0", foot: 0.4, from: 330, to: 440 },
  });
  const dark = "#1a2250";
  // These stand at 430 or 436, and the parapet painted next reaches down to 436, so it covers
  // their feet.
  layer(
    painting,
    chimneys(dark) +
      waterTank(1190, 436, dark) +
      aerial(96, 430, 300, dark) +
      aerial(1310, 430, 240, dark),
    { lamp, rim: 0.9, rimWidth: 2.4, volume: 0.4, rough: 0.8 },
  );
  // The coping overlaps the wall by 3, which leaves no gap between them. Joints every 58 reach x =
  // 1330, enough for the whole width.
  const wall =
    box(-10, 398, 1386, 38, "#2a3468") +
    box(-10, 392, 1386, 9, lighter("#2a3468", 0.3)) +
    repeated(24, (i) => box(i * 58 - 4, 402, 3, 34, "#1a2250", 0.6));
  layer(painting, wall, { lamp, rim: 0.4, volume: 0.2, rough: 1 });
  floor(painting, {
    material: metal(0.02),
    size: 200,
    tones: ["#6a80c0", "#3a4888", "#151a42"],
    other: "#5a5aa0",
    joint: "#0e1234",
    light: "#d8e6ff",
    wet: 0.38,
  });
  layer(
    painting,
    skylight(258, 474) +
      cluster(1130, 452, 110, "#f04ad8", 15, 7) +
      cluster(196, 440, 60, "#f04ad8", 18, 5),
    { lamp, rim: 0.6, volume: 0.3, rough: 1 },
  );
  glow(painting, { x: 1130, y: 420, radius: 190, colour: "#f04ad8", strength: 0.4 });
  // Flattened to a fifth to lie along the roof as moonlight; it has to follow the floor or it
  // would be painted over.
  glow(painting, {
    x: MOON[0] - 120,
    y: 450,
    radius: 560,
    flat: 0.2,
    colour: "#b0ccff",
    strength: 0.36,
  });
  specks(painting, "#e8f0ff", 90, 28, { size: 1.3, strength: 0.6 });
  bloom(painting, { strength: 0.42 });
  finish(painting, { corner: "#060a28" });
};

function chimneys(colour: string): string {
  // The foot is fixed at 436 and height is measured up from it. Pots number one per 30 of width
  // but at least two: 92 gives 3, 60 gives 2. They spread from x + 6 to x + width - 20 and are 14
  // wide, which leaves 6 free at either end. Rounding the courses down keeps the lines below the
  // top.
  const stack = (x: number, width: number, height: number) =>
    box(x, 436 - height, width, height, colour) +
    box(x - 6, 430 - height, width + 12, 12, lighter(colour, 0.12)) +
    repeated(Math.max(2, Math.round(width / 30)), (_i, t) =>
      box(x + 6 + t * (width - 26), 412 - height, 14, 20, lighter(colour, 0.06)),
    ) +
    repeated(Math.floor(height / 16), (row) =>
      line(`M${x} ${436 - row * 16}h${width}`, "#0f1538", 1.6, 0.5),
    );
  return stack(150, 92, 128) + stack(300, 60, 84) + stack(1010, 76, 100);
}

function waterTank(x: number, base: number, colour: string): string {
  // The parts overlap slightly so that no sky shows through: the tank reaches 4 below the top of
  // the legs, and the roof starts 2 below the top of the tank.
  return (
    line(
      `M${x - 46} ${base}L${x - 34} ${base - 100}M${x + 46} ${base}L${x + 34} ${base - 100}M${x - 42} ${base - 30}L${x + 38} ${base - 76}M${x + 42} ${base - 30}L${x - 38} ${base - 76}`,
      colour,
      7,
    ) +
    box(x - 56, base - 206, 112, 110, lighter(colour, 0.08)) +
    repeated(8, (i) => line(`M${x - 48 + i * 14} ${base - 206}v110`, "#0f1538", 1.6, 0.5)) +
    box(x - 60, base - 180, 120, 6, colour) +
    box(x - 60, base - 124, 120, 6, colour) +
    poly(
      [
        [x - 66, base - 204],
        [x, base - 258],
        [x + 66, base - 204],
      ],
      colour,
    )
  );
}

function aerial(x: number, base: number, height: number, colour: string): string {
  // Each bar starts 3 further in and is 6 shorter, so they stay centred on the mast: widths run
  // 68, 62, 56, 50, 44.
  const bars = repeated(5, (i) =>
    line(`M${x - 34 + i * 3} ${base - height + 14 + i * 16}h${68 - i * 6}`, colour, 3),
  );
  // The stays meet the mast at 0.6 of its height, while the bars reach down 78 from the top. For
  // the height of 240 that puts the stays at y = 286 and the lowest bar at 268.
  return (
    line(
      `M${x} ${base}v${-height}M${x} ${base - height * 0.6}L${x - 60} ${base}M${x} ${base - height * 0.6}L${x + 60} ${base}`,
      colour,
      3.4,
    ) + bars
  );
}

/** A window in the roof, lit from the attic. */
function skylight(x: number, base: number): string {
  // A pane is 38 wide at the foot and 32 at the top, following the slope of the frame. Starting
  // them 46 apart leaves bars of 8 between them.
  const pane = (from: number) =>
    poly(
      [
        [x + from, base - 18],
        [x + from + 10, base - 52],
        [x + from + 42, base - 52],
        [x + from + 38, base - 18],
      ],
      "#ffd88a",
    );
  return (
    box(x - 72, base - 16, 150, 18, "#2a3468") +
    poly(
      [
        [x - 72, base - 14],
        [x - 52, base - 60],
        [x + 70, base - 60],
        [x + 78, base - 14],
      ],
      "#3a4688",
    ) +
    pane(-62) +
    pane(-16) +
    pane(30)
  );
}

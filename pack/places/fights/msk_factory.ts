// A steel works whose furnaces still burn.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { metal } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc, line, mirrored, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

const STEEL: Hex = "#3a3558";

/**
 * Paints from back to front: evening sky and chimneys, then the wall whose windows show them, then
 * roof, furnaces, floor and loose goods. Each step can cover what is already there, so moving a
 * call changes what hides what. The helpers below return strings of shapes, which reach the
 * painting through layer.
 */
export const mskFactory: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 280, colour: "#ffc070" };
  sky(painting, [
    [0, "#4a3a6a"],
    [0.2, "#a8567a"],
    [0.4, "#f08a50"],
    [0.54, "#ffd27a"],
    [1, "#3a2a4a"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 430,
    dark: "#7a4a78",
    lit: "#ffd08a",
    amount: 0.6,
    sun: [683, 330],
    size: 1.2,
    stretch: 2,
    seed: 6,
  });
  // Outside: chimneys that smoke into the evening.
  const stacks = [300, 470, 640, 800, 960, 1090];
  // Chimney tops cycle through three heights, y = 170, 214, 258 and then 170 again; the pale band
  // stays 20 below the top because it uses the same i % 3. Each of the twelve roof pieces has two
  // saw teeth and is 90 wide, equal to the step, so they join into one row from x = 180 to 1260.
  layer(
    painting,
    stacks
      .map(
        (x, i) =>
          poly(
            [
              [x - 20, 430],
              [x - 12, 170 + (i % 3) * 44],
              [x + 12, 170 + (i % 3) * 44],
              [x + 20, 430],
            ],
            "#a05a6a",
          ) + box(x - 15, 190 + (i % 3) * 44, 30, 10, "#f0e0d0", 0.7),
      )
      .join("") +
      repeated(12, (i) =>
        poly(
          [
            [180 + i * 90, 430],
            [180 + i * 90, 352],
            [225 + i * 90, 322],
            [225 + i * 90, 352],
            [270 + i * 90, 322],
            [270 + i * 90, 430],
          ],
          "#94506a",
        ),
      ),
    {
      lamp,
      rim: 0.3,
      volume: 0,
      haze: { colour: "#ffb070", even: 0.2, foot: 0.4, from: 250, to: 430 },
    },
  );
  // Reuses the chimneys' index so that smoke follows their heights. It steps by 40 where the tops
  // step by 44, so it hangs 50, 54 or 58 above the mouth.
  for (const [i, x] of stacks.entries())
    glow(painting, {
      x: x + 26,
      y: 120 + (i % 3) * 40,
      radius: 90,
      flat: 0.7,
      colour: "#c07a8a",
      strength: 0.35,
    });
  // Has to follow the chimneys and their smoke, which are seen through the holes in this wall.
  layer(painting, windowWall(), {
    lamp,
    rim: 0.9,
    rimWidth: 2.4,
    volume: 0.2,
    rough: 0.7,
    haze: { colour: "#c8607a", even: 0.12, foot: 0.2, from: 200, to: 430 },
  });
  beams(painting, {
    x: 683,
    y: 60,
    colour: "#ffdf9a",
    strength: 0.3,
    reach: 820,
    aim: 90,
    spread: 75,
    count: 54,
    seed: 3,
  });
  // The rear truss comes first in the string, so the front one is drawn over it. They barely miss
  // each other: the front spans y = 0 to 56, the rear 58 to 88.
  const girders = roofTruss(58, 30, darker(STEEL, 0.1)) + roofTruss(0, 56, darker(STEEL, 0.3));
  layer(painting, girders + ladle(683, 118, 1), {
    lamp,
    rim: 0.8,
    rimWidth: 2,
    volume: 0.3,
    rough: 0.7,
  });
  // Tied by hand to the ladle at y = 118, whose body runs from about 188 to 289; move both
  // together.
  glow(painting, { x: 683, y: 262, radius: 210, colour: "#ff8a2a", strength: 0.75 });
  fog(painting, { colour: "#ffb070", y: 430, above: 120, below: 14, amount: 0.4, seed: 7 });
  // One side is built at the left edge and reflected, so a change to furnace or pipes shows on
  // both sides.
  const side = furnace(186, 440) + pipes();
  // The spread makes a copy with a lower light, level with the furnace mouths; the shared lamp
  // keeps y = 280 for the crates further down.
  layer(painting, side + mirrored(side), {
    lamp: { ...lamp, y: 330 },
    rim: 0.75,
    volume: 0.5,
    rough: 1,
  });
  // 1180 is 1366 - 186, the place of the mirrored furnace. If the furnace moves, both numbers must
  // follow.
  for (const x of [186, 1180]) {
    glow(painting, { x, y: 350, radius: 200, colour: "#ff7a1f", strength: 0.75 });
    glow(painting, { x, y: 462, radius: 240, flat: 0.22, colour: "#ff8a3a", strength: 0.6 });
  }
  floor(painting, {
    material: metal(0.02),
    size: 230,
    tones: ["#c0707a", "#55406c", "#1e1834"],
    other: "#7a5a6a",
    joint: "#140e24",
    light: "#ffc080",
    wet: 0.42,
  });
  // Drawn after the floor so that the goods stand on it instead of being painted over.
  layer(painting, crates(402, 442) + barrels(940, 444) + cluster(480, 438, 66, "#f04ad8", 7, 6), {
    lamp,
    rim: 0.7,
    volume: 0.4,
    rough: 0.9,
  });
  specks(painting, "#ffc860", 110, 44, { size: 1.4, bottom: 620 });
  bloom(painting, { strength: 0.5 });
  finish(painting, { corner: "#0e0820", contrast: 1.18, saturation: 1.12 });
};

function windowWall(): string {
  // Each window is a closed outline 224 wide with a curved head. They are joined into the wall's
  // own path, where the even-odd rule turns them into holes.
  const holes = [300, 555, 811, 1066]
    .map((x) => `M${x - 112} 392V170Q${x - 112} 96 ${x} 90Q${x + 112} 96 ${x + 112} 170V392Z`)
    .join("");
  // Bars stand 32 apart and rails 46 apart, and the odd panes are 32 by 46 on that same grid, so
  // they fill whole cells. The first and last bar (i = 0 and 6) start at 120 rather than 96,
  // because the arch has already dropped to about y = 124 there.
  const frames = [300, 555, 811, 1066]
    .map(
      (x) =>
        repeated(7, (i) =>
          line(`M${x - 96 + i * 32} ${i % 6 ? 96 : 120}V392`, "#4a3a5e", i === 3 ? 7 : 3),
        ) +
        repeated(6, (i) => line(`M${x - 112} ${150 + i * 46}h224`, "#4a3a5e", i % 2 ? 5 : 3)) +
        // Some panes are broken or painted over.
        box(x - 64, 242, 32, 46, "#6a5068", 0.7) +
        box(x + 32, 334, 32, 46, "#6a5068", 0.7) +
        box(x, 196, 32, 46, "#ffe8b0", 0.5),
    )
    .join("");
  // The piers stand midway between windows: 172 + 255.5 = 427.5 is the middle of 300 and 555. With
  // windows 224 wide, about 31 of wall is left for a pier of 30. The sill at 392 matches the foot
  // of the holes.
  return (
    `<path fill-rule="evenodd" d="M-10 -10H1376V440H-10Z${holes}" fill="#4f3c62"/>` +
    frames +
    repeated(
      5,
      (i) =>
        box(172 + i * 255.5 - 15, 0, 30, 440, "#5c466e") +
        box(172 + i * 255.5 + 4, 0, 11, 440, "#403050"),
    ) +
    box(0, 392, 1366, 10, "#7a5c80")
  );
}

function roofTruss(y: number, depth: number, colour: Hex): string {
  // Each V ends where the next begins: i * 60 + 40 equals (i + 1) * 60 - 20. The 24 of them run
  // from -20 to 1420, past both edges.
  const webs = repeated(24, (i) =>
    line(`M${i * 60 - 20} ${y}L${i * 60 + 10} ${y + depth}L${i * 60 + 40} ${y}`, colour, 5),
  );
  // The two chords follow the webs so that they cover the bare joints of the zigzag.
  return (
    webs +
    box(-10, y - 5, 1386, 10, colour) +
    box(-10, y + depth - 4, 1386, 9, colour) +
    box(-10, y - 5, 1386, 2, lighter(colour, 0.3))
  );
}

/** A bucket of liquid steel on its hook, tilted so that it pours. */
function ladle(x: number, y: number, scale: number): string {
  const s = scale;
  // Later shapes lie on earlier ones: bucket, band, liquid surface, then the stream from the right
  // lip. The stream ends at a fixed y of 430, so a higher ladle gives a longer fall, not a stream
  // that stops in the air.
  return (
    line(`M${x - 8} -10V${y - 10}M${x + 8} -10V${y - 10}`, "#2a2440", 4) +
    box(x - 22, y - 16, 44, 26, "#e0a030") +
    repeated(4, (i) =>
      poly(
        [
          [x - 22 + i * 12, y + 10],
          [x - 16 + i * 12, y + 10],
          [x - 10 + i * 12, y - 16],
          [x - 16 + i * 12, y - 16],
        ],
        "#2a2440",
      ),
    ) +
    line(`M${x - 66 * s} ${y + 76}L${x} ${y + 16}L${x + 66 * s} ${y + 76}`, "#2a2440", 7) +
    path(
      `M${x - 62} ${y + 70}L${x - 48} ${y + 160}Q${x} ${y + 182} ${x + 48} ${y + 160}L${x + 62} ${y + 70}Z`,
      "#453a5e",
    ) +
    box(x - 60, y + 96, 120, 9, "#6a5878") +
    path(
      `M${x - 64} ${y + 70}Q${x} ${y + 56} ${x + 64} ${y + 70}Q${x} ${y + 86} ${x - 64} ${y + 70}Z`,
      "#ffe08a",
    ) +
    path(
      `M${x + 52} ${y + 70}Q${x + 76} ${y + 80} ${x + 74} ${y + 130}L${x + 72} 430H${x + 86}L${x + 88} ${y + 120}Q${x + 86} ${y + 66} ${x + 58} ${y + 62}Z`,
      "#ff9a2a",
    ) +
    line(`M${x + 66} ${y + 70}Q${x + 82} ${y + 84} ${x + 80} 430`, "#fff2b0", 5)
  );
}

function furnace(x: number, base: number): string {
  const rivets = repeated(9, (i) => disc(x - 100 + i * 25, base - 196, 3, "#7a6688"));
  // The mouth is four nested arches, dark to almost white, each narrower and lower but with one
  // common foot at base - 30. The bars end there too, and the hearth starts at base - 32 to hide
  // that edge. The flue is base - 290 high from y = -10, so it meets the hood at base - 300 for
  // whatever base is given; with 440 that is y = 140.
  return (
    box(x - 112, base - 210, 224, 210, "#3c3050") +
    box(x - 112, base - 210, 224, 26, "#54426a") +
    rivets +
    path(
      `M${x - 64} ${base - 30}V${base - 112}Q${x} ${base - 176} ${x + 64} ${base - 112}V${base - 30}Z`,
      "#231830",
    ) +
    path(
      `M${x - 52} ${base - 30}V${base - 106}Q${x} ${base - 158} ${x + 52} ${base - 106}V${base - 30}Z`,
      "#ff6a1f",
    ) +
    path(
      `M${x - 40} ${base - 30}V${base - 90}Q${x} ${base - 132} ${x + 40} ${base - 90}V${base - 30}Z`,
      "#ffb83a",
    ) +
    path(
      `M${x - 24} ${base - 30}V${base - 70}Q${x} ${base - 100} ${x + 24} ${base - 70}V${base - 30}Z`,
      "#fff0b0",
    ) +
    repeated(5, (i) => box(x - 54 + i * 25, base - 130, 6, 100, "#2a1c36")) +
    box(x - 84, base - 32, 168, 32, "#4a3a5e") +
    poly(
      [
        [x - 50, base - 210],
        [x - 36, base - 300],
        [x + 36, base - 300],
        [x + 50, base - 210],
      ],
      "#46385c",
    ) +
    box(x - 36, -10, 72, base - 290, "#3a2f50") +
    box(x + 10, -10, 18, base - 290, "#55446c")
  );
}

function pipes(): string {
  // Strokes one path three times: a dark one 5 wider, which leaves an edge of 2.5 on either side,
  // then the body, then a thin shine.
  const pipe = (d: string, width: number) =>
    line(d, "#2c2440", width + 5) +
    line(d, "#6a4a5e", width) +
    line(d, "#a8707a", width * 0.24, 0.7);
  // Coordinates are absolute for the left edge. The gauge sits at x = 74, on the upright run of
  // the wider pipe.
  return (
    pipe("M-20 196H52Q74 196 74 220V440", 22) +
    pipe("M-20 250H20Q40 250 40 272V440", 16) +
    disc(74, 330, 20, "#2c2440") +
    disc(74, 330, 15, "#d8b090") +
    line("M74 330L82 320", "#c8323a", 3)
  );
}

function crates(x: number, base: number): string {
  // The frame is inset by 3, half its stroke of 6, so its outer edge falls exactly on the crate's
  // edge. It is drawn last and covers the ends of the brace.
  const crate = (cx: number, cy: number, size: number) =>
    box(cx, cy - size, size, size, "#7a5248") +
    line(`M${cx + 4} ${cy - size + 4}L${cx + size - 4} ${cy - 4}`, "#553640", 6) +
    `<rect x="${cx + 3}" y="${cy - size + 3}" width="${size - 6}" height="${size - 6}" fill="none" stroke="#96685a" stroke-width="6"/>`;
  // The small crate rests on the first: its base is raised by 58, the first one's size, and 8 + 42
  // + 8 = 58 centres it.
  return crate(x, base, 58) + crate(x + 50, base + 8, 46) + crate(x + 8, base - 58, 42);
}

function barrels(x: number, base: number): string {
  const barrel = (bx: number, by: number, colour: Hex) =>
    path(
      `M${bx - 20} ${by - 58}Q${bx - 25} ${by - 30} ${bx - 20} ${by}H${bx + 20}Q${bx + 25} ${by - 30} ${bx + 20} ${by - 58}Z`,
      colour,
    ) +
    box(bx - 22, by - 44, 44, 4, darker(colour, 0.35)) +
    box(bx - 22, by - 18, 44, 4, darker(colour, 0.35)) +
    disc(bx, by - 58, 20, lighter(colour, 0.2), 5);
  // Listed from far to near, with growing base, so that the front barrel overlaps the two behind.
  return (
    barrel(x, base - 4, "#3f7a7a") +
    barrel(x + 42, base, "#c05a3a") +
    barrel(x + 20, base + 8, "#3f7a7a")
  );
}

// The square before the great step pyramid, in the first sun.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { pyramid } from "../kit/landmarks";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { bush, palm, vine } from "../kit/plants";
import { cluster, ridge, rubble } from "../kit/rock";
import { box, disc, line, mirrored, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

/** A feathered serpent of stone that guards the stairs. */
function serpent(x: number, base: number, colour: Hex): string {
  // Here x is the line the figure is built around and base the row it stands on; parts are placed
  // by offsets from these two. The head looks to the right, so a guard on the right side has to be
  // mirrored.
  const dark = darker(colour, 0.42);
  const lit = lighter(colour, 0.2);
  const feathers = repeated(9, (i, t) => {
    // A feather lies along the x axis until it is turned. At -172 degrees it points almost
    // straight left, and a growing t swings it up and over towards the right.
    const turn = -172 + t * 150;
    // Three colours in turn. The remainder stays within 0 to 2, so the lookup cannot miss and the
    // exclamation mark holds.
    const tone = ["#2f9a88", "#c8503c", "#e0a838"][i % 3]!;
    // Moves the feather's root to a point behind the neck and then turns it there. The helper
    // leafBlade is a constant defined further down, which works because serpent is called when the
    // scene is painted, after the module has loaded; a call at the top of the module would throw.
    return `<g transform="translate(${x - 8} ${base - 150}) rotate(${turn})">${leafBlade(92 + (i % 2) * 14, tone)}</g>`;
  });
  // Odd rows are shifted by 9, about half the step of 19, so that the arcs interlock like scales.
  const scales = repeated(5, (row) =>
    repeated(3, (i) =>
      line(`M${x - 40 + i * 19 + (row % 2) * 9} ${base - 64 - row * 17}q8 9 16 0`, dark, 2.4, 0.7),
    ),
  );
  const head =
    path(
      `M${x - 48} ${base - 52}C${x - 58} ${base - 130} ${x - 52} ${base - 190} ${x - 2} ${base - 194}Q${x + 34} ${base - 196} ${x + 52} ${base - 176}L${x + 82} ${base - 166}Q${x + 92} ${base - 150} ${x + 80} ${base - 140}L${x + 28} ${base - 134}L${x + 76} ${base - 116}Q${x + 72} ${base - 100} ${x + 44} ${base - 98}H${x + 10}Q${x + 16} ${base - 70} ${x + 22} ${base - 52}Z`,
      colour,
    ) +
    path(
      `M${x - 6} ${base - 182}Q${x + 26} ${base - 196} ${x + 48} ${base - 172}L${x + 6} ${base - 166}Z`,
      lit,
    ) +
    path(`M${x + 28} ${base - 134}L${x + 70} ${base - 139}L${x + 66} ${base - 118}Z`, "#7a2430") +
    repeated(4, (i) =>
      poly(
        [
          [x + 36 + i * 11, base - 138],
          [x + 40 + i * 11, base - 126],
          [x + 45 + i * 11, base - 139],
        ],
        "#fff4dc",
      ),
    ) +
    disc(x + 16, base - 160, 9, "#2a1c30", 7) +
    disc(x + 17, base - 160, 5.4, "#ffd35a") +
    disc(x + 74, base - 156, 3, dark) +
    line(`M${x - 44} ${base - 96}Q${x - 10} ${base - 84} ${x + 12} ${base - 98}`, "#e0a838", 6);
  // The ledge sticks out 8 on both sides of the block and overlaps its top by 3, so no gap can
  // show between them.
  const plinth =
    box(x - 72, base - 46, 144, 46, colour) +
    box(x - 80, base - 56, 160, 13, lit) +
    repeated(4, (i) => path(`M${x - 58 + i * 32} ${base - 10}v-22h20v13h-9v9Z`, dark, 0.7));
  // Feathers first, so they fan out behind the head, and the plinth last: the neck ends at base -
  // 52, which the ledge from base - 56 to base - 43 covers.
  return feathers + head + scales + plinth;
}

/** One feather along the x axis. */
const leafBlade = (length: number, colour: Hex) =>
  path(`M0 0Q${length * 0.5} -13 ${length} 0Q${length * 0.5} 13 0 0Z`, colour) +
  path(`M0 0Q${length * 0.5} -13 ${length} 0Z`, lighter(colour, 0.2)) +
  line(`M0 0H${length * 0.9}`, darker(colour, 0.3), 2);

export const usaPyramids: Place = (painting) => {
  // The sun is painted at (470, 210), 20 below this lamp. Glow, disc, clouds and beams repeat its
  // place, so they have to move together.
  const lamp: Lamp = { x: 470, y: 190, colour: "#fff0b0" };
  sky(painting, [
    [0, "#3f86c0"],
    [0.2, "#7ac0d0"],
    [0.38, "#ffd8a0"],
    [0.52, "#ffb070"],
    [0.58, "#ffe0a0"],
    [1, "#7a6a5a"],
  ]);
  glow(painting, { x: 470, y: 210, radius: 420, colour: "#fff0b8", strength: 0.75 });
  // The disc follows the glow, so its pale colour is not brightened further. The clouds come
  // afterwards and may pass in front of it.
  layer(painting, disc(470, 210, 50, "#fffbe0"), { rough: 0, texture: 0 });
  clouds(painting, {
    top: 0,
    bottom: 420,
    dark: "#e8a08a",
    lit: "#fffbe0",
    amount: 0.48,
    sun: [470, 210],
    size: 1.3,
    stretch: 3.4,
    seed: 8,
    opacity: 0.85,
  });
  // The even share falls from 0.4 for the hills to 0.34 for the far pyramids and 0.2 for the
  // bushes. The great pyramid has its own, much thinner haze.
  const hazeOf = (even: number) => ({ colour: "#ffd8a0", even, foot: 0.42, from: 260, to: 440 });
  layer(
    painting,
    ridge({
      points: [
        [-20, 330],
        [160, 270],
        [300, 320],
        [480, 290],
        [660, 330],
        [900, 270],
        [1130, 300],
        [1390, 250],
      ],
      bottom: 442,
      colour: "#a88a8a",
      seed: 4,
    }),
    { lamp, rim: 0.5, volume: 0.4, haze: hazeOf(0.4) },
  );
  layer(painting, pyramid(260, 440, 300, "#d0a078") + pyramid(1130, 440, 330, "#d0a078"), {
    lamp,
    rim: 0.4,
    volume: 0,
    rough: 1,
    haze: hazeOf(0.34),
  });
  layer(
    painting,
    repeated(15, (i) => bush(i * 100, 404 + (i % 2) * 10, 150, 80, "#6a9a58", i + 5, 22, "up")),
    { lamp, rim: 0.3, volume: 0.2, haze: hazeOf(0.2) },
  );
  // Lies between the far and the great pyramid: it veils rows 320 to 440 behind the main building
  // and leaves that one clear.
  fog(painting, { colour: "#fff0c8", y: 430, above: 110, below: 10, amount: 0.5, seed: 3 });
  layer(painting, pyramid(700, 440, 640, "#d89a5c"), {
    lamp,
    rim: 0.6,
    volume: 0.2,
    rough: 1.2,
    haze: { colour: "#ffd8a0", even: 0.04, foot: 0.26, from: 320, to: 440 },
  });
  layer(
    painting,
    bush(450, 420, 130, 50, "#5a9a48", 31, 20, "up") +
      bush(950, 422, 130, 46, "#5a9a48", 32, 20, "up") +
      vine(560, 262, 620, 330, 30, "#4f9a4a", 4, 11) +
      vine(800, 210, 880, 330, 20, "#4f9a4a", 6, 11),
    { lamp, rim: 0.3 },
  );
  // Painted before the guards and palms, so these stand unlit by the beams in front of the bright
  // square.
  beams(painting, {
    x: 470,
    y: 190,
    colour: "#fff4c0",
    strength: 0.34,
    reach: 900,
    count: 46,
    seed: 8,
  });
  // Built once and used twice in the next layer, as it is and mirrored, so both guards stay alike
  // and face each other across the stairs.
  const statue = serpent(206, 442, "#a8907a");
  layer(
    painting,
    palm(60, 446, 330, "#8a6244", "#4f9a48", 3) +
      palm(330, 440, 220, "#9a7250", "#5aa450", 5, -0.1) +
      mirrored(
        palm(80, 446, 350, "#8a6244", "#4f9a48", 8) +
          palm(322, 440, 200, "#9a7250", "#5aa450", 9, -0.08),
      ) +
      statue +
      mirrored(statue),
    { lamp, rim: 0.6, volume: 0.4, rough: 1 },
  );
  floor(painting, {
    material: slabs(0.026),
    size: 210,
    tones: ["#ffd09a", "#c08a62", "#54405a"],
    other: "#8a9a5a",
    otherShare: 0.24,
    joint: "#5a4248",
    light: "#fff4c0",
    relief: 0.9,
  });
  // Long shadows of the guards and palms.
  for (const [x, width] of [
    [330, 220],
    [1180, 240],
    [120, 160],
  ] as const) {
    // Has to follow the floor, which would otherwise paint over the shadows, and comes before the
    // rubble and flowers, which keep their full colour.
    painting.cover(
      "#5a3a58",
      (px, py) => {
        // Runs from 0 at the back edge of the floor, row 440, to 1 at row 560, the end of the area
        // given below.
        const t = (py - 440) / 120;
        // The shadow slides 150 to the right on its way towards the viewer.
        const middle = x + t * 150;
        // Darkest along the middle line and fading to its sides, while it narrows and weakens with
        // t. For x 330 and width 220, halfway down at t 0.5, the middle is at 405, the half width
        // is 79.2 * 0.85 = 67.3 and the strongest share is 0.25.
        return (1 - Math.abs(px - middle) / (width * 0.36 * (1 - t * 0.3))) * 0.5 * (1 - t);
      },
      { left: x - 160, right: x + 360, top: 440, bottom: 560 },
    );
  }
  layer(
    painting,
    rubble(440, 26, 18, "#b08a68", 14, 420) +
      cluster(480, 444, 66, "#f04ad8", 4, 6) +
      cluster(930, 446, 80, "#f04ad8", 7, 6),
    { lamp, rim: 0.6, volume: 0.3 },
  );
  specks(painting, "#fff8d0", 70, 131, { size: 1.4, bottom: 600, strength: 0.8 });
  // A high threshold, so that the pale morning sky does not flood the picture with shine.
  bloom(painting, { strength: 0.26, from: 210 });
  finish(painting, { corner: "#3a1c3c", contrast: 1.12, vignette: 0.4 });
};

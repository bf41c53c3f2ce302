// Brick tunnels under the city, with a river of something green.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { beams, bloom, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { bricks } from "../kit/materials";
import { cluster, rubble } from "../kit/rock";
import { box, disc, line, mirrored, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

const SLIME: Hex = "#9af04a";

/** A vault seen from the front: a ring of bricks around a round opening. */
function vault(radius: number, colour: Hex, joint: Hex): string {
  // Centre of the round part. Below it the sides drop straight to the ground: a radius of 250
  // gives cy 300 and a crown at y 50.
  const cy = 440 - radius * 0.56;
  const opening = `M${683 - radius} 442V${cy}A${radius} ${radius} 0 0 1 ${683 + radius} ${cy}V442Z`;
  // Dividing by 33 puts the first and last of the 34 joints on the two ends of the half circle.
  // Angles from pi to two pi have a negative sine, which points up here. The joints run from 1 to
  // 1.14 radii, just the width of the stroked ring they lie on.
  const ring = repeated(34, (i) => {
    const angle = Math.PI + (i / 33) * Math.PI;
    const [c, s] = [Math.cos(angle), Math.sin(angle)];
    return line(
      `M${683 + c * radius} ${cy + s * radius}L${683 + c * radius * 1.14} ${cy + s * radius * 1.14}`,
      joint,
      radius * 0.012,
    );
  });
  // Bricks grow with the radius, so nearer vaults show larger ones: 57 rows at radius 96, but 14
  // at 390. Rows are counted up from the ground over 460 to pass the top edge, and every odd row
  // is shifted by half a brick.
  const courses = repeated(Math.ceil(460 / (radius * 0.085)), (row) => {
    const y = 440 - row * radius * 0.085;
    return (
      line(`M-10 ${y}H1376`, joint, radius * 0.008, 0.5) +
      repeated(Math.ceil(1366 / (radius * 0.24)) + 1, (i) =>
        line(
          `M${(i + (row % 2) / 2) * radius * 0.24} ${y}v${-radius * 0.085}`,
          joint,
          radius * 0.008,
          0.5,
        ),
      )
    );
  });
  // The id ties the clip path to the group that uses it. Vaults that share one drawing need radii
  // that round to different numbers, or they would use the same clip.
  const id = `v${Math.round(radius)}`;
  // With the even-odd rule the opening becomes a hole in the clip, so wall and courses can be
  // drawn right across and whatever was painted earlier still shows through the arch. The ring is
  // stroked outside the clip.
  return (
    `<defs><clipPath id="${id}"><path clip-rule="evenodd" d="M-10 -10H1376V442H-10Z${opening}"/></clipPath></defs>` +
    `<g clip-path="url(#${id})">${box(-10, -10, 1386, 452, colour)}${courses}</g>` +
    `<path d="M${683 - radius * 1.07} 442V${cy}A${radius * 1.07} ${radius * 1.07} 0 0 1 ${683 + radius * 1.07} ${cy}V442" fill="none" stroke="${lighter(colour, 0.1)}" stroke-width="${radius * 0.14}"/>` +
    ring
  );
}

/** A pipe mouth in the wall from which slime falls into the gutter. */
function spout(x: number, y: number, size: number): string {
  // The discs go from large to small to leave two rims round the dark mouth. The three streams
  // start inside that mouth and end at y 440 whatever the height of the pipe, so y must stay well
  // above the ground.
  return (
    disc(x, y, size * 1.25, "#2a3440") +
    disc(x, y, size * 1.08, "#5a6a70") +
    disc(x, y, size * 0.86, "#141a24") +
    path(
      `M${x - size * 0.66} ${y + size * 0.4}Q${x} ${y + size * 0.1} ${x + size * 0.66} ${y + size * 0.4}L${x + size * 0.6} 440H${x - size * 0.6}Z`,
      "#5fb83a",
    ) +
    path(
      `M${x - size * 0.36} ${y + size * 0.36}L${x - size * 0.3} 440H${x - size * 0.02}L${x - size * 0.06} ${y + size * 0.3}Z`,
      SLIME,
    ) +
    path(
      `M${x + size * 0.2} ${y + size * 0.34}L${x + size * 0.24} 440H${x + size * 0.38}L${x + size * 0.34} ${y + size * 0.36}Z`,
      "#d8ff9a",
    )
  );
}

export const euSewer: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 250, colour: "#e0ffb0" };
  sky(painting, [
    [0, "#2a4a4a"],
    [0.3, "#6aa86a"],
    [0.5, "#c8f09a"],
    [1, "#1c3038"],
  ]);
  glow(painting, { x: 683, y: 300, radius: 240, colour: "#f0ffd0", strength: 0.8 });
  // From the farthest vault to the nearest. Each wall fills the picture except for its opening, so
  // a smaller radius painted later would close the view through the larger one.
  const radii = [96, 158, 250, 390];
  radii.forEach((radius, depth) => {
    // The share runs from 0 for the farthest wall to 1 for the nearest, from pale green to dark
    // blue, while the haze below thins from 0.3 to about nothing.
    const wall = mix("#7a9a70", "#2c3850", depth / 3);
    layer(painting, vault(radius, wall, darker(wall, 0.35)), {
      lamp,
      rim: 0.8,
      rimWidth: 1.6 + depth,
      volume: 0.5,
      rough: 1.2,
      haze: {
        colour: "#b8e88a",
        even: 0.3 - depth * 0.1,
        foot: 0.34 - depth * 0.09,
        from: 240,
        to: 440,
      },
    });
    // The river is laid in pieces, one behind each nearer wall. Half widths of 48, 79 and 125 fit
    // inside the next openings of 158, 250 and 390, so no piece is cut off. The nearest vault gets
    // none.
    if (depth < 3) {
      const half = radius * 0.5;
      layer(
        painting,
        poly(
          [
            [683 - half, 442],
            [683 - half * 0.62, 442 - radius * 0.06],
            [683 + half * 0.62, 442 - radius * 0.06],
            [683 + half, 442],
          ],
          "#7ad84a",
        ),
        { volume: 0, rough: 1 },
      );
    }
    // Fog follows every wall, so the farthest one lies under four veils and the nearest under one.
    fog(painting, {
      colour: "#c0f090",
      y: 438,
      above: 60 + depth * 12,
      below: 8,
      amount: 0.34 - depth * 0.05,
      seed: depth * 5,
    });
  });
  beams(painting, {
    x: 683,
    y: -60,
    colour: "#e8ffc0",
    strength: 0.42,
    reach: 640,
    aim: 90,
    spread: 26,
    count: 60,
    seed: 4,
  });
  // Only the left side is described. The mirrored copy puts the large spout at x 1238, where the
  // second glow below expects it.
  const side = spout(128, 214, 46) + spout(262, 318, 24) + pipeRun();
  layer(painting, side + mirrored(side), { lamp, rim: 0.7, volume: 0.5, rough: 1 });
  for (const x of [128, 1238])
    glow(painting, { x, y: 330, radius: 170, colour: "#8aff4a", strength: 0.45 });
  floor(painting, {
    material: bricks(1.7, 0.05, 0.2),
    size: 150,
    tones: ["#8ab080", "#3a5660", "#141e34"],
    other: "#5a7a5a",
    joint: "#0c1626",
    light: "#d8ffb0",
    wet: 0.7,
  });
  // The gutter along the wall.
  painting.cover("#3f8a34", (x, y) => 0.85 - Math.abs(y - 437) / 9 + Math.sin(x / 23) * 0.08, {
    ...painting.whole,
    top: 428,
    bottom: 446,
  });
  // Steps of 211 wrapped at 1366 scatter the lights without a random source: 0, 211 and so on to
  // 1266, then 111. No x repeats within 40 steps, and y stays between 432 and 441, inside the
  // gutter.
  for (let i = 0; i < 40; i++)
    glow(painting, {
      x: (i * 211) % 1366,
      y: 432 + (i % 4) * 3,
      radius: 26,
      flat: 0.1,
      colour: "#e0ffa0",
      strength: 0.7,
    });
  layer(
    painting,
    rubble(452, 18, 16, "#3a4a54", 81, 300) +
      cluster(400, 448, 70, "#f04ad8", 4, 6) +
      cluster(1010, 448, 84, "#f04ad8", 6, 6) +
      rat(520, 446) +
      rat(884, 450, -1),
    { lamp, rim: 0.7, volume: 0.3, rough: 0.8 },
  );
  specks(painting, "#d0ff8a", 50, 71, { size: 1.4, bottom: 600 });
  bloom(painting, { strength: 0.42 });
  finish(painting, { corner: "#060e1c", contrast: 1.12 });
};

function pipeRun(): string {
  // One path is stroked three times, each narrower than the last: outline, body and a thin shine.
  // A width of 20 gives 25, 20 and 4.4.
  const pipe = (d: string, width: number) =>
    line(d, "#1a222e", width + 5) +
    line(d, "#5a5a50", width) +
    line(d, "#a89a70", width * 0.22, 0.8);
  const joints = repeated(5, (i) => box(30 + i * 92, 96, 12, 34, "#2a323c"));
  // Both pipes start left of the picture and leave through its top, so their cut ends stay hidden.
  // The joints are centred on y 113 and fit the thick pipe only.
  return (
    pipe("M-20 113H372Q396 113 396 90V-20", 20) +
    joints +
    pipe("M-20 152H330Q350 152 350 130V-20", 10) +
    disc(206, 113, 17, "#a83a34") +
    line("M194 113h24M206 101v24", "#5a1c28", 4)
  );
}

/**
 * Drawn with its feet at the origin, scaled, then moved to (x, base). A facing of -1 flips it on
 * the spot, since the scale works before the move, and the height keeps its sign.
 */
function rat(x: number, base: number, facing = 1): string {
  return `<g transform="translate(${x} ${base}) scale(${facing * 0.8} .8)">${path("M-20 0Q-24 -18 -4 -20Q14 -22 24 -8L30 -3Q26 0 20 0Z", "#1a2230") + disc(12, -17, 4.4, "#1a2230") + line("M-20 -4Q-40 -2 -44 -14", "#1a2230", 2.6) + disc(21, -9, 1.6, "#ff5a5a")}</g>`;
}

// The dungeon where the infected are kept.
import { lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { archPath, column } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { cage } from "../kit/relics";
import { cluster, rubble } from "../kit/rock";
import { line } from "../kit/shapes";
import type { Place } from "../place";
import { frontRocks } from "./foreground";

/**
 * Works from the farthest hall to the nearest cages, then floor and rubble. The front rocks come
 * after all of these, because they must cover whatever reaches into the lower corners.
 */
export const hellCages: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 300, colour: "#9fffe8" };
  const stoneColour = "#3a2050";
  sky(painting, [
    [0, "#120a28"],
    [0.3, "#2c1a52"],
    [0.5, "#3f7a86"],
    [0.57, "#7fe0c8"],
    [1, "#241640"],
  ]);
  glow(painting, { x: 683, y: 330, radius: 520, flat: 0.8, colour: "#4ff0cc", strength: 0.6 });
  clouds(painting, {
    top: 0,
    bottom: 440,
    dark: "#1f1240",
    lit: "#7fe8d0",
    amount: 0.5,
    sun: [683, 330],
    size: 1,
    stretch: 1.6,
    seed: 12,
    opacity: 0.6,
  });
  // Halls behind halls: each arch frames the next.
  for (const [depth, colour] of [
    [0, "#4f7f92"],
    [1, "#41527e"],
    [2, stoneColour],
  ] as const) {
    // Gives 0.42, 0.71 and 1, so the last hall has the measures below at full size.
    const scale = 0.42 + depth * 0.29;
    // Arches are 560 wide and 760 apart before scaling, which leaves piers of 200 between them.
    // They must not overlap, or the even-odd fill of the wall would close the shared part again.
    const arches = [-1, 0, 1]
      .map((i) => archPath(683 + i * 760 * scale, 440, 560 * scale, 470 * scale, 0.7))
      .join("");
    const wall = `<path fill-rule="evenodd" d="M-10 -10H1376V440H-10Z${arches}" fill="${colour}"/>`;
    // The ribs are 40 wider than the openings, so they run on the wall just outside the edge.
    const ribs = [-1, 0, 1]
      .map((i) =>
        line(
          archPath(683 + i * 760 * scale, 442, 600 * scale, 494 * scale, 0.7),
          lighter(colour, 0.14),
          14 * scale,
        ),
      )
      .join("");
    // Halves put the columns in the middle of the piers. The outer pair is seen only in the
    // farthest hall, at about x 204 and 1162; in the others it falls outside the picture.
    const columns = [-1.5, -0.5, 0.5, 1.5]
      .map((i) =>
        column(683 + i * 760 * scale, 440, 92 * scale, 300 * scale, colour, i < 0 ? 1 : -1),
      )
      .join("");
    layer(painting, wall + ribs + columns, {
      lamp,
      rim: 0.9,
      rimWidth: 2 + depth,
      volume: 0.35,
      rough: 1.5,
      haze: {
        colour: "#58d8c0",
        even: 0.3 - depth * 0.14,
        foot: 0.55 - depth * 0.16,
        from: 240,
        to: 440,
      },
    });
    // These cages hang between the farthest wall and the next one, whose middle arch, from about x
    // 484 to 882, frames them.
    if (depth === 0)
      layer(
        painting,
        cage(683, 150, 130, "#2a4660", "#ff8ae8", 3) +
          cage(560, 210, 70, "#3a5a74", "#ff8ae8", 4) +
          cage(800, 190, 76, "#3a5a74", "#ff8ae8", 5),
        { lamp, rim: 0.4, volume: 0, rough: 1 },
      );
    fog(painting, {
      colour: "#6ff0d4",
      y: 432,
      above: 110,
      below: 14,
      amount: 0.42 - depth * 0.1,
      seed: depth * 3,
    });
  }
  beams(painting, {
    x: 683,
    y: -200,
    colour: "#a8ffe8",
    strength: 0.42,
    reach: 860,
    aim: 90,
    spread: 48,
    count: 60,
    seed: 8,
  });
  const cagesNear = [
    [158, 120, 190, "#b06bff"],
    [404, 60, 132, "#ff5ae0"],
    [962, 70, 138, "#ff5ae0"],
    [1212, 110, 196, "#b06bff"],
  ] as const;
  // The glows come before the cages, so the dark bars stand out against them. The first is centred
  // at 120 + 190 * 0.6 = 234, inside its cage.
  for (const [x, top, size, colour] of cagesNear)
    glow(painting, { x, y: top + size * 0.6, radius: size * 1.15, colour, strength: 0.55 });
  layer(
    painting,
    cagesNear
      .map(([x, top, size, colour], i) => cage(x, top, size, "#1c1030", colour, i + 11))
      .join(""),
    { lamp, rim: 0.5, volume: 0, rough: 1.2 },
  );
  floor(painting, {
    material: slabs(0.024),
    size: 190,
    tones: ["#4f8f98", "#3a2f62", "#170e2c"],
    other: "#5a3a86",
    joint: "#0d0820",
    light: "#9fffe8",
    wet: 0.5,
  });
  // Laid after the floor, which would otherwise paint over it.
  layer(
    painting,
    rubble(434, 18, 18, "#2f1d48", 51, 260) +
      cluster(60, 470, 90, "#8a5cff", 61, 6) +
      cluster(1310, 474, 100, "#8a5cff", 62, 6),
    { lamp, rim: 0.7, volume: 0.3 },
  );
  frontRocks(painting, "#0c0618", "#6fe8d0", 12);
  specks(painting, "#a8ffe8", 60, 35, { size: 1.4, bottom: 620 });
  bloom(painting, { strength: 0.5 });
  finish(painting, {});
};

// A cave in the demons' world where the first great crystal has burst out of the rock.
import { type Hex, mix } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { plates } from "../kit/materials";
import { lavaFall, stalactites } from "../kit/relics";
import { cluster, ridge, rubble } from "../kit/rock";
import type { Place } from "../place";
import { demonCity } from "./demon_city";
import { frontRocks } from "./foreground";

/**
 * The main cluster takes this colour pure and the two beside it take it mixed with violet, so a
 * change here shifts the whole landmark together.
 */
const INFECTION: Hex = "#f04ad8";

/**
 * The calls run from the farthest thing to the nearest: sky, clouds, city, lava, cave walls, fog,
 * crystal, near rock, floor, front rocks. That order is the depth of the picture, so a new element
 * belongs between its neighbours in distance and not at the end.
 */
export const hellCrystal: Place = (painting) => {
  const lamp: Lamp = { x: 690, y: 350, colour: "#ffb066" };
  // A second lamp, above the warm one on the same x of 690. The crystal layer uses it, while the
  // rock and the city stay lit by the warm lamp.
  const crystalLight: Lamp = { x: 690, y: 230, colour: "#ffc0f6" };
  sky(painting, [
    [0, "#140a34"],
    [0.22, "#33134f"],
    [0.4, "#8c2450"],
    [0.53, "#ff7a3c"],
    [0.6, "#ffc46a"],
    [1, "#5a1a2c"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 430,
    dark: "#2a0c2c",
    lit: "#ff8a4a",
    amount: 0.62,
    sun: [690, 400],
    size: 1.2,
    stretch: 2.2,
    seed: 2,
  });
  layer(painting, demonCity(430, "#7c2a35", 5), {
    lamp,
    rim: 0.5,
    volume: 0,
    haze: { colour: "#ff9a50", even: 0.32, foot: 0.6, from: 250, to: 430 },
  });
  layer(
    painting,
    lavaFall(330, 120, 428, 40) + lavaFall(1060, 90, 428, 52) + lavaFall(1160, 190, 428, 20),
    { rough: 7, volume: 0, texture: 0.1 },
  );
  // Both far walls and the hanging rock share one colour, so they read as a single cave mouth. The
  // ridge on the right passes lit: -1 and the left one leaves it out, because the light lies on
  // opposite sides of them. The stalactite function gives 60 at t = 0.5 and 190 at t = 0 or 1,
  // which keeps the middle open for the landmark.
  const far = "#5c1c33";
  layer(
    painting,
    ridge({
      points: [
        [-20, 120],
        [90, 190],
        [180, 150],
        [300, 120],
        [318, 330],
        [370, 430],
      ],
      bottom: 440,
      colour: far,
      seed: 4,
    }) +
      ridge({
        points: [
          [1000, 430],
          [1030, 330],
          [1040, 90],
          [1130, 130],
          [1200, 200],
          [1290, 110],
          [1390, 150],
        ],
        bottom: 440,
        colour: far,
        seed: 8,
        lit: -1,
      }) +
      stalactites(far, 6, (t) => 60 + Math.abs(t - 0.5) * 260),
    {
      lamp,
      rim: 0.9,
      volume: 0.8,
      haze: { colour: "#e2552e", even: 0.1, foot: 0.55, from: 260, to: 440 },
    },
  );
  fog(painting, { colour: "#ff9a50", y: 425, above: 130, below: 20, amount: 0.55, seed: 3 });
  // The landmark: a heart of crystal that has burst out of the rock.
  glow(painting, { x: 690, y: 270, radius: 420, flat: 0.85, colour: "#e03ad0", strength: 0.6 });
  // The three clusters stand on the same line, 432, and the haze ends at 435, so their feet sink
  // into the warm air while the tops stay clear. The glow before and the beams after share the x
  // of 690 with the big cluster, so all of them must move together.
  layer(
    painting,
    cluster(690, 432, 372, INFECTION, 12, 9) +
      cluster(520, 432, 120, mix(INFECTION, "#7a5cff", 0.5), 4, 6) +
      cluster(872, 432, 150, mix(INFECTION, "#7a5cff", 0.4), 9, 6),
    {
      lamp: crystalLight,
      rim: 0.25,
      volume: 0,
      texture: 0.2,
      rough: 1.5,
      haze: { colour: "#ff8a5a", foot: 0.55, from: 330, to: 435 },
    },
  );
  beams(painting, {
    x: 690,
    y: 250,
    colour: "#ff9af2",
    strength: 0.34,
    reach: 620,
    spread: 180,
    count: 46,
    seed: 5,
  });
  // The nearer frame is darker than the far one. Its stalactite function is cut off at 0: between
  // t = 0.325 and t = 0.675 it gives nothing, and at t = 0 it gives 0.65 * 330 = 214.5. Without
  // Math.max the middle would give negative values. The lamp is spread into a new object, so the
  // rubble further down still gets the original colour.
  const near = "#34122c";
  layer(
    painting,
    ridge({
      points: [
        [-20, 200],
        [60, 170],
        [120, 290],
        [190, 330],
        [250, 400],
        [360, 432],
      ],
      bottom: 450,
      colour: near,
      seed: 14,
    }) +
      ridge({
        points: [
          [1010, 432],
          [1110, 396],
          [1170, 300],
          [1240, 320],
          [1300, 180],
          [1390, 160],
        ],
        bottom: 450,
        colour: near,
        seed: 17,
        lit: -1,
      }) +
      cluster(214, 424, 120, "#8a5cff", 21, 6) +
      cluster(1168, 420, 140, "#8a5cff", 22, 6) +
      stalactites(near, 9, (t) => Math.max(0, Math.abs(t - 0.5) * 2 - 0.35) * 330),
    { lamp: { ...lamp, colour: "#ff9a6a" }, rim: 0.95, volume: 0.7 },
  );
  floor(painting, {
    material: plates(0.06, 0.95),
    size: 190,
    tones: ["#8a3a3c", "#4a2038", "#1f0e26"],
    other: "#6a2f5a",
    joint: "#170a1e",
    light: "#ff9a5c",
    glow: "#ff5a1a",
    wet: 0.12,
  });
  // Rubble follows the floor so that the stones lie on top of it.
  layer(painting, rubble(436, 40, 26, "#4a1c34", 31), { lamp, rim: 0.8, volume: 0.4 });
  // The low flat value makes this a pool of light on the ground; the glow behind the crystal uses
  // 0.85 instead.
  glow(painting, { x: 690, y: 450, radius: 620, flat: 0.16, colour: "#ff6ae0", strength: 0.4 });
  frontRocks(painting, "#12061c", "#ff7a4a", 3);
  specks(painting, "#ffb05a", 80, 15, { size: 1.5, bottom: 640 });
  specks(painting, "#ffc0f6", 26, 16, { size: 1.4, bottom: 460 });
  // Bloom and finish come last because they treat the picture as a whole. Anything painted after
  // them would miss both.
  bloom(painting, { strength: 0.55 });
  finish(painting, {});
};

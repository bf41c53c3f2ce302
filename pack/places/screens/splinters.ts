// The splinters of the worlds, afloat in a sea of clouds.
import type { Hex } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import type { Painting } from "../kit/painting";
import { cluster } from "../kit/rock";
import { box, disc, mirrored, moved, repeated } from "../kit/shapes";
import { cityIsland, clockIsland, demonIsland, iceIsland, pyramidIsland } from "../kit/worlds";
import type { Place } from "../place";

/**
 * What openSky hands back so that the islands of the scene match its sky: the light and the colour
 * of far air.
 */
interface Air {
  lamp: Lamp;
  haze: Hex;
}

/** The sky that all splinters share, from early night to dawn. */
function openSky(painting: Painting): Air {
  const lamp: Lamp = { x: 683, y: 330, colour: "#ffdfa8" };
  sky(painting, [
    [0, "#1a1450"],
    [0.2, "#45288c"],
    [0.4, "#a8489c"],
    [0.55, "#f0808a"],
    [0.68, "#ffc48a"],
    [0.82, "#ffe0b0"],
    [1, "#c87a9c"],
  ]);
  stars(painting, 330, 200, 55);
  glow(painting, { x: lamp.x, y: 400, radius: 560, colour: "#ffe0a8", strength: 0.6 });
  clouds(painting, {
    top: 0,
    bottom: 520,
    dark: "#6a3a9c",
    lit: "#ffc8a0",
    amount: 0.5,
    sun: [683, 400],
    size: 1.7,
    stretch: 3,
    seed: 31,
    opacity: 0.75,
  });
  return { lamp, haze: "#ffb8a0" };
}

/** Clouds from above, as a floor far below. */
function cloudSea(painting: Painting, top: number, dark: Hex, lit: Hex, seed: number): void {
  // The clouds run to 260 rows below the picture, row 1028, so their lower end stays out of sight.
  // Their light sits 140 rows above the top edge: top 410 puts it at row 270.
  clouds(painting, {
    top,
    bottom: painting.height + 260,
    dark,
    lit,
    amount: 0.86,
    sun: [683, top - 140],
    size: 0.9,
    stretch: 4.4,
    seed,
    opacity: 0.95,
  });
}

/**
 * Goes from far to near: sky, two pale islands, the sea of clouds, three nearer islands, fog and
 * beams, then the balustrade and the floor. The sea has to be painted between the two groups, so
 * that it lies in front of the far islands and behind the near ones.
 */
export const welcome: Place = (painting) => {
  const { lamp, haze } = openSky(painting);
  // The nearer layers spread this and override parts of it. Later keys win and haze is replaced
  // whole, so its colour has to be given again; even drops from 0.42 to 0.14 and 0.2 for the
  // nearer islands.
  const far = { lamp, rim: 0.4, volume: 0.2, rough: 0.8, haze: { colour: haze, even: 0.42 } };
  layer(painting, clockIsland(470, 300, 190) + iceIsland(905, 270, 200), far);
  cloudSea(painting, 410, "#c86a9c", "#ffe4c0", 3);
  layer(painting, cityIsland(250, 330, 330) + pyramidIsland(1128, 330, 330), {
    ...far,
    rim: 0.7,
    volume: 0.3,
    haze: { colour: haze, even: 0.14 },
  });
  layer(painting, demonIsland(683, 420, 280), {
    ...far,
    rim: 0.6,
    haze: { colour: haze, even: 0.2 },
  });
  fog(painting, { colour: "#ffd8c0", y: 520, above: 110, below: 60, amount: 0.6, seed: 4 });
  beams(painting, {
    x: 683,
    y: 380,
    colour: "#fff0c8",
    strength: 0.32,
    reach: 860,
    count: 44,
    seed: 9,
  });
  // The uprights stand 62 apart; the last runs from 1356 to 1374, past the edge at 1366. The bars
  // come after them and cover their ends at rows 566 and 620.
  const rail =
    repeated(
      23,
      (i) => box(i * 62 - 8, 566, 18, 54, "#6a4a9c") + disc(i * 62 + 1, 590, 12, "#7a5ab0", 18),
    ) +
    box(-10, 552, 1386, 18, "#8a68c0") +
    box(-10, 552, 1386, 5, "#ffd8b8") +
    box(-10, 614, 1386, 16, "#5a3c8c");
  const post =
    box(0, 520, 62, 112, "#6a4a9c") +
    box(-8, 508, 78, 16, "#9a78d0") +
    cluster(31, 510, 70, "#5ad8ff", 6, 6);
  layer(painting, rail + moved(post, 150, 0) + mirrored(moved(post, 150, 0)), {
    lamp,
    rim: 0.8,
    volume: 0.3,
    rough: 0.7,
  });
  // Starts at row 628 and covers the lowest rows of the rail, which ends at 630, and of the posts,
  // which end at 632.
  floor(painting, {
    material: slabs(0.02),
    top: 628,
    vanish: 470,
    size: 230,
    tones: ["#c88ab0", "#6a4a9c", "#2c1c5c"],
    other: "#8a5aa8",
    joint: "#2a1a54",
    light: "#ffe0b8",
    relief: 0.8,
    wet: 0.3,
    ragged: 0,
  });
  specks(painting, "#fff0c8", 70, 161, { size: 1.4 });
  bloom(painting, { strength: 0.3, from: 200 });
  finish(painting, { corner: "#140a3c", contrast: 1.06 });
};

/** Behind the cards of the acts: the splinters at night, dark in the middle. */
export const carousel: Place = (painting) => {
  // The point 683 by 380 is also the clouds' sun and the source of glow and beams; change them
  // together, or the light no longer comes from one place.
  const lamp: Lamp = { x: 683, y: 380, colour: "#b8a0ff" };
  sky(painting, [
    [0, "#0c0a34"],
    [0.4, "#2a1c6c"],
    [0.7, "#5a3a9c"],
    [1, "#1c144c"],
  ]);
  stars(painting, 760, 420, 65);
  // Reaches 200 rows above and 132 below the picture, so no edge of the cloud band shows.
  clouds(painting, {
    top: -200,
    bottom: 900,
    dark: "#2a1c6c",
    lit: "#9a6ad8",
    amount: 0.55,
    sun: [683, 380],
    size: 2.4,
    stretch: 1.5,
    seed: 41,
    opacity: 0.6,
  });
  glow(painting, { x: 683, y: 380, radius: 620, colour: "#8a6aff", strength: 0.5 });
  beams(painting, {
    x: 683,
    y: 380,
    colour: "#c8b0ff",
    strength: 0.42,
    reach: 900,
    count: 36,
    seed: 12,
  });
  const look = { lamp, rim: 0.7, volume: 0.4, rough: 0.8, haze: { colour: "#4a348c", even: 0.4 } };
  layer(
    painting,
    clockIsland(420, 330, 150) +
      iceIsland(952, 330, 150) +
      pyramidIsland(1166, 190, 160) +
      cityIsland(206, 200, 170) +
      demonIsland(1166, 690, 160),
    look,
  );
  specks(painting, "#d8c8ff", 90, 171, { size: 1.4 });
  bloom(painting, { strength: 0.36 });
  finish(painting, { corner: "#08062a", vignette: 0.6 });
};

/** Behind lists of players and clans: wide, quiet, with a far horizon. */
export const horizon: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 420, colour: "#ffd0b0" };
  // The brightest stop, 0.6, falls at row 461 of 768; the flat glow at 462 and the cloud sea from
  // 450 follow that line, so they move together.
  sky(painting, [
    [0, "#141448"],
    [0.26, "#2f3a90"],
    [0.44, "#6a5ab8"],
    [0.55, "#d88ab0"],
    [0.6, "#ffd0b0"],
    [0.64, "#8a5aa0"],
    [1, "#1c1a50"],
  ]);
  stars(painting, 360, 240, 75);
  clouds(painting, {
    top: 0,
    bottom: 480,
    dark: "#3a3a94",
    lit: "#f0a8b8",
    amount: 0.46,
    sun: [683, 440],
    size: 1.5,
    stretch: 5,
    seed: 21,
    opacity: 0.7,
  });
  layer(painting, cityIsland(1130, 330, 190) + clockIsland(236, 310, 170), {
    lamp,
    rim: 0.5,
    volume: 0.2,
    haze: { colour: "#a87ab8", even: 0.44 },
  });
  // Painted after the islands, so where the two meet the clouds lie in front.
  cloudSea(painting, 450, "#4a3a8c", "#f0b0c0", 13);
  glow(painting, { x: 683, y: 462, radius: 760, flat: 0.3, colour: "#ffc8a8", strength: 0.5 });
  specks(painting, "#ffe8d8", 50, 181, { size: 1.2 });
  // Bloom and finish work on the picture as it stands, so they come after everything else.
  bloom(painting, { strength: 0.3 });
  finish(painting, { corner: "#0a0830", vignette: 0.55 });
};

// A foggy bank of the river, with the clock tower on the other side.
import { darker, type Hex, lighter } from "../../art/colour";
import { bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { house, lantern, tower } from "../kit/buildings";
import { skyline } from "../kit/city";
import { floor } from "../kit/floor";
import { clockTower } from "../kit/landmarks";
import { type Lamp, layer } from "../kit/layer";
import { bricks } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc, line, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

/**
 * Shared by the houses, the far bank and a third of the river lights, so that the reflections
 * match the windows.
 */
const GLASS = "#ffd27a";

/**
 * The scene is built in depth, from the sky over the far bank, river and bridge to the houses and
 * the street. Fog is laid twice, once over the water before the bridge is drawn and once over the
 * finished street.
 */
export const euLondonNight: Place = (painting) => {
  const lamp: Lamp = { x: 640, y: 190, colour: "#d0f0e8" };
  sky(painting, [
    [0, "#0c1a3c"],
    [0.25, "#1f3f62"],
    [0.42, "#3f7a8a"],
    [0.54, "#8ac0b0"],
    [1, "#1c2c4c"],
  ]);
  stars(painting, 200, 70, 9);
  glow(painting, { x: 640, y: 200, radius: 460, colour: "#a0e0d0", strength: 0.45 });
  clouds(painting, {
    top: 0,
    bottom: 440,
    dark: "#1f3a5c",
    lit: "#c8f0dc",
    amount: 0.62,
    sun: [640, 200],
    size: 1.4,
    stretch: 3.4,
    seed: 14,
    opacity: 0.85,
  });
  layer(painting, skyline(400, "#3f7080", GLASS, 12, { low: 30, high: 90, lights: 0.2 }), {
    lamp,
    rim: 0.2,
    volume: 0,
    rough: 0.6,
    haze: { colour: "#8ac4b4", even: 0.4, foot: 0.4, from: 300, to: 400 },
  });
  layer(painting, parliament(505, 404, "#3a6474") + clockTower(846, 404, "#35606f"), {
    lamp,
    rim: 0.6,
    volume: 0.2,
    rough: 0.6,
    haze: { colour: "#8ac4b4", even: 0.12, foot: 0.5, from: 240, to: 400 },
  });
  // Shares its x with the clock tower drawn just before, so the two move together.
  glow(painting, { x: 846, y: 146, radius: 150, colour: "#ffe6a0", strength: 0.6 });
  // The river holds the lights of the far bank.
  painting.cover("#24506a", () => 0.92, { ...painting.whole, top: 398, bottom: 430 });
  // Remainders scatter the lights without a random source. They stay between x 200 and 1159 and
  // between y 402 and 425, inside the river band. Light 6 falls at x 278 and y 420 and takes the
  // warm colour, as 6 is divisible by 3.
  for (let i = 0; i < 34; i++) {
    glow(painting, {
      x: 200 + ((i * 173) % 960),
      y: 402 + ((i * 7) % 24),
      radius: 22,
      flat: 0.1,
      colour: i % 3 ? "#a8e0d0" : GLASS,
      strength: 0.7,
    });
  }
  fog(painting, { colour: "#a8d8c8", y: 404, above: 120, below: 26, amount: 0.72, seed: 8 });
  // The bridge has a layer of its own because it needs its own haze, and it comes after the fog,
  // which would otherwise veil it.
  const bridge = bridgeOver(404, "#28485c");
  layer(painting, bridge, {
    lamp,
    rim: 0.6,
    volume: 0,
    rough: 0.6,
    haze: { colour: "#8ac4b4", even: 0.2, foot: 0.3, from: 330, to: 420 },
  });
  // Two houses on each side leave the view of the river open between x 256 and 1110. The railing
  // below starts and ends at these numbers, so it has to change when an inner house moves or
  // grows.
  const houses =
    house({
      x: -50,
      base: 436,
      width: 178,
      height: 350,
      colour: "#5a4a5c",
      storeys: 4,
      bays: 3,
      window: GLASS,
      nightShare: 0.6,
      roof: "mansard",
      roofColour: "#2a2c44",
      shop: "#2f6a5a",
      seed: 4,
    }) +
    house({
      x: 132,
      base: 436,
      width: 124,
      height: 272,
      colour: "#7a5a54",
      storeys: 4,
      bays: 3,
      window: GLASS,
      nightShare: 0.55,
      roof: "gable",
      roofColour: "#2a2c44",
      seed: 6,
    }) +
    house({
      x: 1240,
      base: 436,
      width: 178,
      height: 362,
      colour: "#6a5450",
      storeys: 4,
      bays: 3,
      window: GLASS,
      nightShare: 0.6,
      roof: "mansard",
      roofColour: "#2a2c44",
      shop: "#7a2a3a",
      seed: 8,
    }) +
    house({
      x: 1110,
      base: 436,
      width: 126,
      height: 262,
      colour: "#4f4f68",
      storeys: 4,
      bays: 3,
      window: GLASS,
      nightShare: 0.5,
      roof: "gable",
      roofColour: "#2a2c44",
      seed: 11,
    });
  layer(painting, houses, {
    lamp,
    rim: 0.6,
    volume: 0.3,
    rough: 0.8,
    haze: { colour: "#5a8a94", even: 0.1, foot: 0.3, from: 300, to: 440 },
  });
  layer(painting, railing(256, 1110, 438, "#16243c"), { lamp, rim: 0.5, volume: 0, rough: 0.4 });
  floor(painting, {
    material: bricks(1.2, 0.06, 0.22),
    size: 130,
    tones: ["#7aa8a4", "#35546c", "#121c38"],
    other: "#4a6a7c",
    joint: "#0c1630",
    light: "#c8f0e0",
    wet: 0.72,
  });
  // One list places both the lanterns and their glows, so a lamp added here gets its light as
  // well. Each has a round glow near the top of the post and a flat one on the paving at its foot.
  const lamps = [66, 330, 1036, 1300];
  layer(
    painting,
    lamps.map((x) => lantern(x, 462, 196, "#10182c", "#fff4c0")).join("") +
      postBox(214, 470) +
      cluster(1170, 446, 84, "#f04ad8", 9, 6),
    { lamp, rim: 0.5, volume: 0.2, rough: 0.5 },
  );
  for (const x of lamps) {
    glow(painting, { x, y: 280, radius: 180, colour: "#ffd27a", strength: 0.6 });
    glow(painting, { x, y: 474, radius: 180, flat: 0.2, colour: "#ffcf7a", strength: 0.45 });
  }
  fog(painting, {
    colour: "#b0dccc",
    y: 450,
    above: 50,
    below: 60,
    amount: 0.34,
    seed: 21,
    torn: 1,
  });
  specks(painting, "#e0fff0", 26, 61, { size: 1.1, strength: 0.4 });
  bloom(painting, { strength: 0.45 });
  finish(painting, { corner: "#060e26", contrast: 1.1 });
};

/** A long palace with a pinnacle on every buttress. */
function parliament(x: number, base: number, colour: Hex): string {
  return (
    box(x - 250, base - 92, 560, 92, colour) +
    repeated(24, (i) => {
      // The 24 buttresses are 24 apart and 6 wide, so the last one ends exactly at the right edge
      // of the front, x + 310. Windows 1, 5, 9 and so on stay dark.
      const px = x - 248 + i * 24;
      return (
        box(px, base - 104, 6, 104, lighter(colour, 0.1)) +
        poly(
          [
            [px - 2, base - 104],
            [px + 3, base - 126],
            [px + 8, base - 104],
          ],
          colour,
        ) +
        path(
          `M${px + 10} ${base - 20}v-48q4 -9 8 0v48Z`,
          i % 4 === 1 ? darker(colour, 0.3) : GLASS,
          0.85,
        )
      );
    }) +
    tower({
      x: x - 236,
      base,
      width: 66,
      height: 190,
      colour,
      roof: "battlements",
      window: GLASS,
      seed: 3,
    }) +
    tower({
      x: x - 20,
      base,
      width: 34,
      height: 150,
      colour,
      roof: "spire",
      window: GLASS,
      seed: 5,
    }) +
    tower({
      x: x + 150,
      base,
      width: 28,
      height: 120,
      colour,
      roof: "cone",
      window: GLASS,
      seed: 7,
    })
  );
}

/**
 * The arches are not cut out but painted over the solid deck in the blue of water, so nothing
 * behind the bridge shows through them. Each is 64 wide at a spacing of 74, which leaves piers of
 * 10; the lanterns share that spacing and so stand above the piers.
 */
function bridgeOver(water: number, colour: Hex): string {
  const arches = repeated(3, (i) => {
    const x = 930 + i * 74;
    return path(`M${x} ${water + 18}Q${x + 32} ${water - 22} ${x + 64} ${water + 18}Z`, "#35607a");
  });
  return (
    box(912, water - 26, 240, 44, colour) +
    box(908, water - 32, 248, 7, lighter(colour, 0.25)) +
    arches +
    repeated(4, (i) => lantern(922 + i * 74, water - 30, 40, colour, "#fff0b0"))
  );
}

/**
 * The extra post closes the right end: a width of 854 makes 7 spans and 8 posts. Spacing comes
 * from the width, so the posts meet both ends, while the thin bars keep a fixed step of 17.
 */
function railing(from: number, to: number, base: number, colour: Hex): string {
  const width = to - from;
  const posts = repeated(
    Math.round(width / 122) + 1,
    (_i, t) =>
      box(from + t * width - 8, base - 52, 16, 52, colour) +
      disc(from + t * width, base - 56, 8, colour),
  );
  return (
    posts +
    line(`M${from} ${base - 40}H${to}`, colour, 6) +
    line(`M${from} ${base - 8}H${to}`, colour, 5) +
    repeated(Math.round(width / 17), (i) =>
      line(`M${from + i * 17 + 8} ${base - 40}v32`, colour, 2.4),
    )
  );
}

/**
 * Base is the ground line. The darker strip on the right is drawn over the red body and makes it
 * look round.
 */
function postBox(x: number, base: number): string {
  return (
    box(x - 19, base - 78, 38, 70, "#c8283a") +
    box(x + 7, base - 78, 12, 70, "#8a1a34") +
    path(`M${x - 23} ${base - 76}Q${x} ${base - 100} ${x + 23} ${base - 76}Z`, "#e04050") +
    box(x - 22, base - 10, 44, 10, "#2a1828") +
    box(x - 11, base - 62, 22, 4, "#2a1020")
  );
}

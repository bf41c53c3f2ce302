// The stairs to the gate of the demons' palace.
import { darker, mix } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { archPath, tower } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { brazier, flame, guardian } from "../kit/relics";
import { ridge, rubble } from "../kit/rock";
import { box, mirrored, moved, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { demonCity } from "./demon_city";
import { frontRocks } from "./foreground";

/**
 * The scene is symmetrical about x = 683. The lamp, the sun in the clouds and the first glow share
 * the point 683, 170, with the beams starting 20 lower, so the light seems to come out of the
 * palace. Moving the gate means moving all of these.
 */
export const hellStairs: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 170, colour: "#ffcf7a" };
  sky(painting, [
    [0, "#2a0a3a"],
    [0.2, "#6a1840"],
    [0.36, "#c83a36"],
    [0.5, "#ff9440"],
    [0.6, "#ffd27a"],
    [1, "#5a1a2c"],
  ]);
  glow(painting, { x: 683, y: 170, radius: 470, colour: "#ffd98a", strength: 0.75 });
  clouds(painting, {
    top: 0,
    bottom: 460,
    dark: "#4a1238",
    lit: "#ffb060",
    amount: 0.6,
    sun: [683, 170],
    size: 1.5,
    stretch: 2.6,
    seed: 7,
  });
  layer(painting, demonCity(434, "#9c3a3a", 15), {
    lamp,
    rim: 0.4,
    volume: 0,
    haze: { colour: "#ffa050", even: 0.42, foot: 0.5, from: 220, to: 430 },
  });
  const palace = "#6e2440";
  // Here t goes from 0 at the top step to 1 at the bottom one. The exponent above 1 makes the
  // steps taller as they come nearer: the first runs from 240 to about 249.8, the last from 428 to
  // about 443.1. The half width grows from 92 to 282 over the same way.
  const steps = repeated(15, (i) => {
    const t = i / 14;
    const y = 240 + t ** 1.12 * 188;
    const half = 92 + t * 190;
    const next = 240 + ((i + 1) / 14) ** 1.12 * 188;
    // The extra 1 in the height lets a step reach under the next one, so no hairline shows between
    // them. The second box is the bright edge of the tread, 3 high at the top and 5.5 at the
    // bottom.
    return (
      box(683 - half, y, half * 2, next - y + 1, mix("#a84a42", "#5a2440", t)) +
      box(683 - half, y, half * 2, 3 + t * 2.5, mix("#ffd08a", "#e87a50", t))
    );
  });
  // The towers stand in pairs around the axis (560 + 806 = 622 + 744 = 1366). They are written out
  // instead of mirrored because each has its own seed and the right ones need lit: -1. The two
  // arches share a foot at 246, and the smaller, brighter one lies over the larger as the light in
  // the doorway.
  const gate =
    tower({
      x: 560,
      base: 246,
      width: 54,
      height: 130,
      colour: palace,
      roof: "horns",
      window: "#ffd35a",
      seed: 3,
    }) +
    tower({
      x: 806,
      base: 246,
      width: 54,
      height: 130,
      colour: palace,
      roof: "horns",
      window: "#ffd35a",
      seed: 4,
      lit: -1,
    }) +
    tower({
      x: 622,
      base: 246,
      width: 44,
      height: 170,
      colour: palace,
      roof: "spire",
      window: "#ffd35a",
      seed: 5,
    }) +
    tower({
      x: 744,
      base: 246,
      width: 44,
      height: 170,
      colour: palace,
      roof: "spire",
      window: "#ffd35a",
      seed: 6,
      lit: -1,
    }) +
    box(600, 120, 166, 126, palace) +
    poly(
      [
        [590, 124],
        [683, 62],
        [776, 124],
      ],
      darker(palace, 0.2),
    ) +
    path(archPath(683, 246, 104, 118, 0.8), "#ffe9a8") +
    path(archPath(683, 246, 84, 104, 0.8), "#fffbe6");
  // The gate goes before the steps in the string. Its foot is at 246 and the top step begins at
  // 240, so the steps cover the join.
  layer(painting, gate + steps, {
    lamp,
    rim: 0.65,
    volume: 0.2,
    rough: 1.6,
    haze: { colour: "#ff9a50", even: 0.14, foot: 0.3, from: 330, to: 430 },
  });
  const cliff = "#4a1a36";
  // One cliff is built and then mirrored. It reaches x = 430 while the bottom step starts at 683 -
  // 282 = 401, so this later layer overlaps the corners of the stairs and leaves no gap beside
  // them.
  const side = ridge({
    points: [
      [-20, 150],
      [70, 190],
      [150, 170],
      [230, 260],
      [330, 300],
      [390, 400],
      [430, 432],
    ],
    bottom: 446,
    colour: cliff,
    seed: 23,
  });
  layer(painting, side + mirrored(side), {
    lamp,
    rim: 0.9,
    volume: 0.8,
    haze: { colour: "#e2552e", foot: 0.4, from: 330, to: 440 },
  });
  beams(painting, {
    x: 683,
    y: 190,
    colour: "#ffdf9a",
    strength: 0.5,
    reach: 760,
    count: 54,
    spread: 180,
    seed: 2,
  });
  fog(painting, { colour: "#ffa860", y: 428, above: 90, below: 16, amount: 0.5, seed: 6 });
  const stoneColour = "#3c1834";
  // The guardian is moved first and mirrored afterwards, because the mirror image is taken about
  // the middle of the picture: 170 becomes 1196 and 352 becomes 1014. Both sizes stand on 436.
  const pair = (x: number, scale: number) => {
    const one = moved(guardian(stoneColour), x, 436, scale);
    return one + mirrored(one);
  };
  // A copy of the lamp, lowered from 170 to 260, lights the statues from nearer their own height.
  // The shared lamp stays as it was for the rubble and the braziers.
  layer(painting, pair(170, 1.12) + pair(352, 0.72), {
    lamp: { ...lamp, y: 260 },
    rim: 1,
    rimWidth: 3,
    volume: 0.7,
    rough: 2,
  });
  floor(painting, {
    material: slabs(0.022),
    size: 210,
    tones: ["#b0524a", "#64283f", "#260f2a"],
    other: "#8c3a4a",
    joint: "#1c0a20",
    light: "#ffb46a",
    relief: 1,
    wet: 0.16,
  });
  layer(painting, rubble(434, 26, 20, "#54203a", 41, 300), { lamp, rim: 0.8, volume: 0.3 });
  // Braziers, glows and flames all read their x from this list, so a change here moves a whole
  // fire. The values are pairs that add up to 1366, which keeps the scene symmetrical.
  const fires = [64, 262, 1104, 1302];
  layer(painting, fires.map((x) => brazier(x, 476, 70, "#2a1026")).join(""), { lamp, rim: 0.7 });
  // The glow is painted between the brazier and the flame, so it lies over the metal but behind
  // the fire.
  for (const x of fires)
    glow(painting, { x, y: 390, radius: 150, colour: "#ff8a2a", strength: 0.7 });
  // Flames get no lamp, volume or texture: they are a source of light and must not be shaded like
  // stone.
  layer(painting, fires.map((x) => flame(x, 412, 46)).join(""), {
    volume: 0,
    rough: 4,
    texture: 0,
  });
  glow(painting, { x: 683, y: 440, radius: 560, flat: 0.2, colour: "#ffc070", strength: 0.5 });
  frontRocks(painting, "#160720", "#ff8a4a", 8);
  specks(painting, "#ffc46a", 90, 25, { size: 1.5, bottom: 640 });
  bloom(painting, { strength: 0.45 });
  finish(painting, {});
};

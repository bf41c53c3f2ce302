// An occupied town in the north, seen across the ice of its harbour under a low sun.
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { lantern, tower } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { plates } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc, line, path, repeated } from "../kit/shapes";
import { cabin, drifts, fir, firs, icicles, peaks, SNOW } from "../kit/winter";
import type { Place } from "../place";
import { banner, poster } from "./duskfall_signs";
import { frontRocks } from "./foreground";

const GLASS = "#ffd27a";
/**
 * The indexing below takes % 5 as a literal and silences the compiler with an exclamation mark, so
 * removing a colour would hand undefined to cabin.
 */
const BOARDS = ["#b8403c", "#d89a38", "#3f7a9c", "#a84a5a", "#4a8a78"] as const;
/**
 * The first and last x lie outside 0 to 1366, so the ridge runs past both edges of the picture.
 */
const FELLS = [
  [-20, 200],
  [130, 110],
  [300, 230],
  [450, 150],
  [600, 300],
  [800, 320],
  [980, 170],
  [1110, 230],
  [1260, 100],
  [1390, 190],
] as const;

export const northHarbour: Place = (painting) => {
  const lamp: Lamp = { x: 800, y: 250, colour: "#ffe4c0" };
  sky(painting, [
    [0, "#24408c"],
    [0.16, "#5a7cc4"],
    [0.3, "#d8a8c0"],
    [0.42, "#ffd8a8"],
    [1, "#4a6aa8"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 330,
    dark: "#6a74b8",
    lit: "#ffe0c8",
    amount: 0.5,
    sun: [800, 280],
    stretch: 4,
    seed: 21,
  });
  glow(painting, { x: 810, y: 270, radius: 260, colour: "#fff0c0", strength: 0.8 });
  layer(painting, peaks(FELLS, "#5670b0", 7), {
    lamp,
    rim: 0.6,
    volume: 0.3,
    rough: 1.4,
    haze: { colour: "#e8d0dc", even: 0.22, foot: 0.5, from: 200, to: 430 },
  });
  layer(painting, firs([180, 1200], 410, 120, "#35587c", "#c8d4f4"), {
    lamp,
    rim: 0.3,
    volume: 0,
    rough: 1,
    haze: { colour: "#d0c8e4", even: 0.3 },
  });
  // The hall comes first in the string, so the harbour wall and its snow cover the foot of the
  // tower.
  layer(painting, townHall(660, 410) + quay(), {
    lamp,
    rim: 0.5,
    volume: 0.2,
    rough: 0.8,
    haze: { colour: "#d0c8e4", even: 0.12 },
  });
  fog(painting, { colour: "#f0e8ff", y: 426, above: 50, below: 10, amount: 0.35, seed: 4 });
  const near = [
    [-40, 190, 230],
    [150, 140, 170],
    [1090, 140, 160],
    [1228, 190, 220],
  ] as const;
  // Doubling the index picks colours 0, 2, 4 and 1, so no two of the four houses match. They leave
  // x = 290 to 1090 open for the view of the harbour.
  const houses = near.map(([x, width, height], i) =>
    cabin({
      x,
      base: 434,
      width,
      height,
      colour: BOARDS[(i * 2) % 5]!,
      storeys: 3,
      bays: 3,
      window: GLASS,
      seed: i + 9,
    }),
  );
  layer(painting, houses.join("") + poster(197, 384, 30) + poster(1183, 382, 30), {
    lamp,
    rim: 0.5,
    volume: 0.25,
    rough: 0.8,
  });
  floor(painting, {
    material: plates(0.022),
    size: 420,
    tones: ["#dce4fc", "#7ea4d8", "#2c4688"],
    other: "#a8d4ec",
    otherShare: 0.4,
    joint: "#f0faff",
    light: "#fff0e0",
    relief: 0.5,
    wet: 0.4,
  });
  // Stands on the ice, so it follows the floor. The drifts come last in the string to bury the
  // feet of what stands behind them.
  layer(
    painting,
    divingTower(960, 440) +
      fir(322, 446, 190, "#1f4a58") +
      lantern(430, 446, 150, "#241c3c", "#fff0b8") +
      cluster(1056, 446, 66, "#f04ad8", 8, 6) +
      drifts(-20, 440, 448, 36) +
      drifts(940, 1390, 448, 36),
    { lamp, rim: 0.4, volume: 0.2, rough: 0.9 },
  );
  // Belongs to the lantern at x = 430: with base 446 and height 150 its top is at 296, and the
  // glow sits 12 below.
  glow(painting, { x: 430, y: 308, radius: 100, colour: "#ffc46a", strength: 0.5 });
  beams(painting, { x: 810, y: 270, colour: "#ffe8c8", strength: 0.14, reach: 640, seed: 6 });
  // Painted after the whole scene because these rocks are nearest to the viewer.
  frontRocks(painting, "#22346c", "#e0ecff", 12, "low");
  specks(painting, "#ffffff", 260, 52, { size: 1.6, strength: 0.8 });
  bloom(painting, { from: 215, strength: 0.22 });
  finish(painting, { corner: "#0c1440", contrast: 1.12, saturation: 1.12 });
};

function townHall(x: number, base: number): string {
  // Height of the clock's centre. The two hands are one stroke: 14 straight up for the long one,
  // then a short one up to the left, which reads eleven o'clock.
  const clock = base - 190;
  // The snow lies at the tower's full height of 230 and juts out 11 on each side. The icicles
  // start at base - 223, its lower edge.
  return (
    tower({ x, base, width: 66, height: 230, colour: "#9c4a48", roofColour: "#3f8a88" }) +
    box(x - 44, base - 230, 88, 7, SNOW) +
    icicles(x - 42, base - 223, 84, 14) +
    disc(x, clock, 22, "#3a2838") +
    disc(x, clock, 18, "#fff0c8") +
    line(`M${x} ${clock - 14}V${clock}l-5 -10`, "#3a2838", 3) +
    banner(x, base - 154, 42, 116)
  );
}

/** A row of store houses on the harbour wall, with room for the town hall. */
function quay(): string {
  // Houses are 76 wide and mostly 82 apart. The jump from 544 to 700 leaves 80 free, from 620 to
  // 700, and the hall's tower of 66 at x = 660 fills 627 to 693. Heights alternate between 66 and
  // 83, because i * 17 modulo 34 is either 0 or 17.
  const houses = [300, 380, 462, 544, 700, 782, 864, 1010].map((x, i) =>
    cabin({
      x,
      base: 410,
      width: 76,
      height: 66 + ((i * 17) % 34),
      colour: BOARDS[i % 5]!,
      storeys: 2,
      bays: 2,
      window: GLASS,
      nightShare: 0.3,
      seed: i,
    }),
  );
  // The wall and its snow follow the houses and cover their feet at 410. The icicles hang from
  // 411, where the snow ends.
  return (
    houses.join("") +
    box(0, 408, 1366, 22, "#4a4a74") +
    repeated(36, (i) => box(i * 38, 408, 7, 22, "#32305a")) +
    box(0, 404, 1366, 7, SNOW) +
    icicles(280, 411, 800, 12)
  );
}

function divingTower(x: number, base: number): string {
  // The board runs from x - reach to x + 62, so it passes the right leg by 10. Icicles hang under
  // the free part alone, not inside the frame.
  const board = (y: number, reach: number) =>
    box(x - reach, y, reach + 62, 8, "#b8403c") +
    path(`M${x - reach} ${y}q${reach / 2} -14 ${reach + 62} 0Z`, SNOW) +
    icicles(x - reach, y + 8, reach, 20);
  // Five crossed braces of 48 reach 240, just where the upper board lies. The ring is a pale
  // circle with red dashes on top: its length is 2 * pi * 17, about 106.8, and an eighth of that
  // is 13.35, which gives four equal dashes and four gaps.
  return (
    repeated(5, (i) => line(`M${x} ${base - i * 48}l52 -48m-52 0l52 48`, "#4a4468", 4)) +
    line(`M${x} ${base}v-282h52v282M${x} ${base - 262}h52`, "#38345a", 6) +
    board(base - 240, 96) +
    board(base - 144, 60) +
    `<circle cx="${x + 26}" cy="${base - 72}" r="17" fill="none" stroke="#fff0e8" stroke-width="10"/>` +
    `<circle cx="${x + 26}" cy="${base - 72}" r="17" fill="none" stroke="#e0483a" stroke-width="10" stroke-dasharray="13.35"/>`
  );
}

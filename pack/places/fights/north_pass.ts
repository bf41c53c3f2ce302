// A road through snowed-in firs under the northern lights, with a bridge across the gorge ahead.
import { bloom, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { archPath } from "../kit/buildings";
import { floor } from "../kit/floor";
import { aurora } from "../kit/heavens";
import { type Lamp, layer } from "../kit/layer";
import { soil } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, line, path, repeated } from "../kit/shapes";
import { cabin, drifts, fir, firs, icicles, peaks, SNOW } from "../kit/winter";
import type { Place } from "../place";
import { banner, poster } from "./duskfall_signs";
import { frontRocks } from "./foreground";

/**
 * Runs past both edges of the picture, from -20 to 1390, so the ridge has no visible end.
 */
const FELLS = [
  [-20, 240],
  [150, 150],
  [330, 270],
  [500, 170],
  [640, 280],
  [790, 140],
  [960, 270],
  [1150, 170],
  [1390, 260],
] as const;

export const northPass: Place = (painting) => {
  // Hangs high and greenish, in keeping with the northern lights, which are the brightest thing in
  // this sky.
  const lamp: Lamp = { x: 640, y: 90, colour: "#c8ffe8" };
  sky(painting, [
    [0, "#081238"],
    [0.22, "#123460"],
    [0.42, "#2a7088"],
    [0.56, "#8ad0c8"],
    [1, "#1c3060"],
  ]);
  stars(painting, 300, 220, 41);
  // The faint violet band goes first so that the stronger green one lies over it; both cover the
  // stars.
  aurora(painting, "#c85af0", 90, 130, 5, 0.35);
  aurora(painting, "#3aff9a", 150, 170, 2, 0.75);
  layer(painting, peaks(FELLS, "#34588c", 19), {
    lamp,
    rim: 0.6,
    volume: 0.3,
    rough: 1.4,
    haze: { colour: "#86ccd0", even: 0.2, foot: 0.55, from: 220, to: 430 },
  });
  layer(painting, firs([400, 980], 430, 84, "#2c5c74", "#9ccce0"), {
    rough: 1,
    haze: { colour: "#86ccd0", even: 0.35 },
  });
  layer(painting, viaduct(683, 432), {
    lamp,
    rim: 0.5,
    volume: 0.3,
    rough: 1,
    haze: { colour: "#86ccd0", even: 0.1, foot: 0.3, from: 340, to: 430 },
  });
  fog(painting, { colour: "#c0f0f0", y: 426, above: 70, below: 12, amount: 0.45, seed: 8 });
  // The two stands leave x = 400 to 970 open. The viaduct spans 323 to 1043, so both its ends
  // vanish behind the trees and it seems to run on.
  const wood = (from: number, to: number) => firs([from, to], 432, 250, "#1c4858", "#a8cce4");
  layer(painting, wood(-20, 400) + wood(970, 1390), {
    lamp,
    rim: 0.4,
    volume: 0.2,
    rough: 1.4,
    haze: { colour: "#5aa0b8", even: 0.18 },
  });
  floor(painting, {
    material: soil(0.3, 1.1),
    size: 420,
    tones: ["#d0f0f4", "#7ca8d4", "#2c4484"],
    other: "#8ad8cc",
    otherShare: 0.36,
    joint: "#2c4484",
    light: "#f0fff8",
    relief: 1.6,
    ragged: 6,
  });
  const hut = cabin({
    x: 1010,
    base: 444,
    width: 130,
    height: 84,
    colour: "#8a4a3c",
    storeys: 1,
    bays: 2,
    window: "#ffc860",
    nightShare: 0,
  });
  const trees = [
    [50, 430],
    [220, 340],
    [1210, 330],
    [1330, 440],
  ] as const;
  // Each poster directly follows its own fir in the string, so it hangs on the tree. The drifts
  // end at 458 and 456 and come last, which hides the feet of hut, trunks and signpost.
  layer(
    painting,
    hut +
      trees
        .map(([x, height]) => fir(x, 456, height, "#143a48", "#d8e8fc") + poster(x, 408, 26))
        .join("") +
      signpost(372, 448) +
      cluster(950, 446, 62, "#f04ad8", 6, 6) +
      drifts(-20, 400, 458, 34) +
      drifts(960, 1390, 456, 34),
    { lamp, rim: 0.4, volume: 0.25, rough: 1.2 },
  );
  // The window light is centred on the hut: 1010 + 130 / 2 = 1075. Move it, and the flat glow on
  // the snow below, along with the hut.
  glow(painting, { x: 1075, y: 404, radius: 130, colour: "#ffb04a", strength: 0.5 });
  glow(painting, { x: 1075, y: 478, radius: 200, flat: 0.2, colour: "#ffb04a", strength: 0.4 });
  frontRocks(painting, "#14245a", "#b8f8e8", 15, "sloping");
  specks(painting, "#ffffff", 200, 63, { size: 1.5, strength: 0.75 });
  bloom(painting, { from: 205, strength: 0.26 });
  finish(painting, { corner: "#050c2c", contrast: 1.1 });
};

function viaduct(x: number, base: number): string {
  const deck = base - 132;
  // Arches are 104 wide and 136 apart, so piers of 32 remain between them. The outermost reach 324
  // from the centre, inside the deck's 360. At 108 high they leave 24 of stone under the deck.
  const arches = repeated(5, (i) => archPath(x + (i - 2) * 136, base, 104, 108));
  // The same arch outlines cut the holes by the even-odd rule and then edge them, so both stay in
  // step. The banners at 68 from the centre, half of 136, hang on the piers beside the middle
  // arch.
  return (
    `<path fill-rule="evenodd" d="M${x - 360} ${deck}h720V${base}h-720Z${arches}" fill="#4c5884"/>` +
    line(arches, "#6c7aa4", 6) +
    repeated(37, (i) => box(x - 360 + i * 20, deck - 18, 4, 18, "#343c68")) +
    box(x - 360, deck - 22, 720, 5, SNOW) +
    box(x - 360, deck - 3, 720, 9, SNOW) +
    icicles(x - 360, deck + 6, 720, 20) +
    banner(x - 68, deck + 12, 28, 76) +
    banner(x + 68, deck + 12, 28, 76)
  );
}

function signpost(x: number, base: number): string {
  // The upper board points right and the lower one left. The snow is drawn last, as a stroke along
  // the top edge of each board, and would vanish behind them if it came earlier.
  return (
    box(x - 4, base - 116, 8, 116, "#4a3038") +
    path(`M${x - 26} ${base - 108}h62l14 12l-14 12h-62Z`, "#a8704c") +
    path(`M${x + 24} ${base - 76}h-56l-13 11l13 11h56Z`, "#8a5a44") +
    line(`M${x - 24} ${base - 110}h58M${x - 30} ${base - 77}h52`, SNOW, 6)
  );
}

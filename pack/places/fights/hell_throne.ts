// The hall of Hell's palace: a hard chair, far too large, with the great shard in its back.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { archPath, column } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { brazier, flame, guardian } from "../kit/relics";
import { cluster, crystal } from "../kit/rock";
import { box, disc, line, mirrored, moved, path, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { demonCity } from "./demon_city";

/**
 * The wall and the steps of the throne use the same stone, so the seat looks built out of the
 * hall.
 */
const STONE: Hex = "#42203c";
const GOLD: Hex = "#e8a038";

/**
 * The city is painted before the wall because the wall has real holes for windows, and whatever
 * was painted earlier shows through them. Throne, fog, floor and side pieces then follow from back
 * to front.
 */
export const hellThrone: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 200, colour: "#ffb878" };
  sky(painting, [
    [0, "#561840"],
    [0.25, "#d8482c"],
    [0.5, "#ffc060"],
    [1, "#5a1a2c"],
  ]);
  layer(painting, demonCity(440, "#a03c38", 21), {
    volume: 0,
    haze: { colour: "#ffa850", even: 0.35, foot: 0.4, from: 250, to: 430 },
  });
  layer(painting, wall(), {
    lamp,
    rim: 0.8,
    volume: 0.3,
    rough: 1,
    haze: { colour: "#c8484c", even: 0.06, foot: 0.2, from: 260, to: 430 },
  });
  layer(painting, throne(683, 432), { lamp, rim: 0.7, volume: 0.4, rough: 0.8 });
  // The glow and the beams sit on the shard in the throne's back. Their 683 and 150 are plain
  // numbers that throne() knows nothing about, so a change to its position or height has to be
  // repeated here.
  glow(painting, { x: 683, y: 150, radius: 220, colour: "#f04ad8", strength: 0.5 });
  beams(painting, { x: 683, y: 150, colour: "#ff9af2", strength: 0.22, reach: 600, seed: 15 });
  fog(painting, { colour: "#ff9060", y: 428, above: 60, below: 10, amount: 0.3, seed: 9 });
  floor(painting, {
    material: slabs(0.02),
    size: 240,
    tones: ["#a8484c", "#4c2040", "#1c0c24"],
    other: "#7a2c48",
    joint: "#14081c",
    light: "#ffb070",
    wet: 0.5,
  });
  // The left side is built once and mirrored as a whole, statue, crystals and brazier together.
  const side =
    moved(guardian("#38183a"), 90, 452, 1.05) +
    cluster(250, 446, 84, "#f04ad8", 11) +
    brazier(420, 444, 84, "#2c1430");
  layer(painting, side + mirrored(side), { lamp, rim: 0.8, volume: 0.5, rough: 1 });
  // The brazier at 420 has its mirror image at 1366 - 420 = 946. The flames are painted in their
  // own layer because they go without the lamp and volume that the braziers get. Two glows follow
  // for each fire, one round about the flame and a flat one on the floor at 466.
  for (const x of [420, 946]) {
    layer(painting, flame(x, 358, 52), { volume: 0, texture: 0, rough: 2 });
    glow(painting, { x, y: 336, radius: 150, colour: "#ff8a2a", strength: 0.55 });
    glow(painting, { x, y: 466, radius: 190, flat: 0.2, colour: "#ff8a3a", strength: 0.45 });
  }
  specks(painting, "#ffb05a", 70, 107, { size: 1.4, bottom: 600 });
  bloom(painting, { strength: 0.42 });
  finish(painting, { contrast: 1.12 });
};

function wall(): string {
  // This is path data and not yet a shape, because it is used twice: to cut the openings and to
  // draw their frames. The side windows lie at 300 and 1066, equally far from 683.
  const windows =
    archPath(683, 430, 330, 410, 1) +
    [300, 1066].map((x) => archPath(x, 380, 130, 290, 1)).join("");
  // Drawn around 0, 0 so that it can be moved to the middle of the banner, which spans 402 to 478
  // and so has its centre at 440.
  const crown = path("M-22 14L-26 -14L-12 -2L0 -22L12 -2L26 -14L22 14Z", GOLD);
  // Later pieces cover earlier ones: the banner hangs over the column at 440 and the crown lies on
  // the banner. The bars, from 236 to 364, fit the window that is 130 wide around 300.
  const side =
    line("M300 92V380M236 220h128M236 300h128", darker(STONE, 0.2), 6) +
    column(170, 432, 56, 420, lighter(STONE, 0.08)) +
    column(440, 432, 56, 420, lighter(STONE, 0.08)) +
    path("M402 30h76v200l-38 -30l-38 30Z", "#a82438") +
    box(396, 26, 88, 7, GOLD) +
    moved(crown, 440, 120);
  // With the evenodd rule, an area inside both the outer rectangle and a window counts twice and
  // stays empty. The windows must not overlap, or the shared part would be filled again. The
  // rectangle runs 10 past the picture on both sides, so the wall has no visible end.
  return `<path fill-rule="evenodd" d="M-10 -10H1376V440H-10Z${windows}" fill="${STONE}"/>${line(windows, lighter(STONE, 0.18), 12)}${side}${mirrored(side)}`;
}

/**
 * Half the chair is drawn and then mirrored about the middle of the picture, so x has to be 683;
 * with another x the two halves would come apart. The base is where the lowest step ends, and the
 * seat lies 112 above it.
 */
function throne(x: number, base: number): string {
  const seat = base - 112;
  // The back starts at x + 1, a little past the axis, so the two halves overlap and no seam shows
  // down the middle.
  const half =
    path(`M${x - 62} ${seat - 110}q-84 -30 -62 -150q14 84 84 96Z`, "#e8c8a0") +
    path(`M${x + 1} ${seat + 56}h-78v-200l30 -46l48 -20Z`, "#2c1430") +
    line(`M${x - 66} ${seat}v-140l26 -40l40 -17`, GOLD, 5) +
    box(x - 108, seat - 36, 38, 92, "#3c1c3c") +
    disc(x - 89, seat - 42, 20, GOLD);
  // Cushion, shard and steps lie over the finished halves. The ladder comes last and stands on one
  // side only, which is why it is not part of the half. With base 432 its rails run from 330 to
  // 378, just past the top of the first step at 376, and the rungs shift by 2 to follow their
  // slant.
  return (
    half +
    mirrored(half) +
    path(archPath(x, seat, 92, 104, 1), "#a82438") +
    box(x - 72, seat - 6, 144, 22, "#d0384a") +
    crystal(x, seat - 108, 150, 0, "#f04ad8") +
    repeated(4, (i) => {
      // With base 432 the steps begin at 376, 390, 404 and 418, so the last ends exactly on the
      // base. They widen by 26 on each side as they descend, and the carpet by 7.
      const [y, reach] = [base - 56 + i * 14, 130 + i * 26];
      return (
        box(x - reach, y, reach * 2, 14, STONE) +
        box(x - reach, y, reach * 2, 4, lighter(STONE, 0.3)) +
        box(x - 50 - i * 7, y, 100 + i * 14, 14, "#c02c40", 0.8)
      );
    }) +
    // Its owner cannot get up there without a ladder.
    line(
      `M${x + 22} ${seat + 10}l8 48m14 -48l8 48${repeated(3, (i) => `M${x + 24 + i * 2} ${seat + 20 + i * 14}h22`)}`,
      "#c8905c",
      3.4,
    )
  );
}

// The laboratory of the city of masks: made beds, and the cure in bottles under the sign of a small sun.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { archPath } from "../kit/buildings";
import { star } from "../kit/city";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { bricks } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc, line, mirrored, moved, path, repeated } from "../kit/shapes";
import type { Place } from "../place";

const TILES: Hex = "#3c5c58";
const BRASS: Hex = "#b8863c";
/**
 * The bottles, the tube in the flask's neck and the glow at the centre share this colour, which
 * ties them together as the same liquid.
 */
const CURE: Hex = "#ffe890";

export const plagueWard: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 250, colour: "#fff0b0" };
  sky(painting, [
    [0, "#14242c"],
    [0.55, "#3c5c58"],
    [1, "#14242c"],
  ]);
  // The wall comes first in the string below and the niches lie on top. Niches at 150 and 400
  // return mirrored at 1216 and 966, leaving the middle free for the flask.
  const side = shelves(150) + shelves(400);
  layer(painting, tiledWall() + side + mirrored(side), {
    lamp,
    volume: 0,
    rough: 0.7,
    haze: { colour: "#a8b878", foot: 0.2, from: 260, to: 430 },
  });
  glow(painting, { x: 683, y: 250, radius: 380, colour: "#e8d870", strength: 0.4 });
  layer(painting, still(683, 432), { lamp, rim: 0.5, volume: 0.2, rough: 0.6 });
  // Set close to the flask's belly, whose centre is 432 less 160, or 272. The beams start from the
  // same point, so all three have to move together.
  glow(painting, { x: 683, y: 270, radius: 150, colour: CURE, strength: 0.45 });
  beams(painting, { x: 683, y: 270, colour: "#fff0b0", strength: 0.2, reach: 620, seed: 21 });
  fog(painting, { colour: "#d8e0a0", y: 428, above: 60, below: 10, amount: 0.3, seed: 18 });
  floor(painting, {
    material: bricks(1, 0.025, 0.08),
    size: 150,
    tones: ["#a8b484", "#48645c", "#16242c"],
    other: "#7a8c70",
    otherShare: 0.5,
    joint: "#101c24",
    light: "#fff0b0",
    wet: 0.5,
    ragged: 0,
  });
  // The farther bed stands at y 440 with scale 0.8, the nearer one at 456 with 1.05 and later in
  // the string, so size, height and order all agree on the depth.
  const beds = moved(bed(), 300, 440, 0.8) + moved(bed(), 60, 456, 1.05);
  layer(painting, beds + mirrored(beds) + cluster(868, 440, 56, "#f04ad8", 4, 6), {
    lamp,
    rim: 0.6,
    volume: 0.3,
    rough: 0.7,
  });
  specks(painting, "#fff4c0", 70, 129, { size: 1.3, bottom: 520 });
  bloom(painting, { from: 190, strength: 0.4 });
  finish(painting, { corner: "#06101a", contrast: 1.14 });
};

/**
 * Joints every 30 make square tiles: 15 rows and 46 columns cover the wall of 1366 by 440. The
 * arch's fill and its frame share a top at y 52, but the frame goes down to 440, the wall's lower
 * edge, 8 further than the fill.
 */
function tiledWall(): string {
  return (
    box(0, 0, 1366, 440, TILES, 0.6) +
    repeated(15, (i) => box(0, i * 30, 1366, 2, "#101c24", 0.3)) +
    repeated(46, (i) => box(i * 30, 0, 2, 440, "#101c24", 0.3)) +
    path(archPath(683, 432, 320, 380), darker(TILES, 0.35)) +
    line(archPath(683, 440, 320, 388), lighter(TILES, 0.2), 14) +
    line("M-10 34H1376", darker(BRASS, 0.4), 18) +
    line("M-10 31H1376", BRASS, 8)
  );
}

function shelves(x: number): string {
  const niche = archPath(x, 372, 190, 290);
  // Drawn with its foot at y 0, so the y given to moved is the height of the shelf board it stands
  // on.
  const bottle =
    path("M-9 0V-22Q-9 -28 -3 -30V-38H3V-30Q9 -28 9 -22V0Z", CURE) +
    box(-4, -43, 8, 6, "#8a5a3c") +
    box(-9, -17, 18, 9, "#e0a848");
  // A bottle is left out where k + 2i + x divides by 7. For x 150 the gaps are the places 4, 2, 0
  // and 5 from the top row down; for x 400 the top row is full. So x also decides the gaps, and
  // moving a niche changes them.
  const row = (i: number) =>
    repeated(6, (k) => ((k + i * 2 + x) % 7 ? moved(bottle, x - 70 + k * 28, 182 + i * 60) : "")) +
    box(x - 95, 182 + i * 60, 190, 7, "#6a4a34");
  // The supply pipe starts at y 36 under the brass main on the wall and ends just inside the
  // niche. The niche's outline comes last to cover the ends of the boards, which are as wide as
  // the niche itself.
  return (
    line(`M${x} 36V84`, BRASS, 8) +
    path(niche, "#14242c") +
    repeated(4, row) +
    line(niche, lighter(TILES, 0.16), 10)
  );
}

/** The great flask that all bottles are filled from. */
function still(x: number, base: number): string {
  const belly = base - 160;
  // Only the left coil is drawn. Its mirror image is taken about the picture's centre, so the
  // flask fits its right coil only at x 683. Each of the four turns drops 22 and returns to the
  // same x, 88 in all, before the pipe runs down to the base.
  const coil =
    line(`M${x - 96} ${belly + 20}h-30${"q-26 10 0 20q26 -4 0 2".repeat(4)}V${base}`, BRASS, 7) +
    line(`M${x - 60} ${belly + 80}L${x - 86} ${base}`, darker(BRASS, 0.3), 12);
  // The neck reaches into the belly, and the disc painted after it hides the joint. The liquid's
  // lower edge is an arc of radius 98, the same as the inner glass. The star is laid twice, the
  // second turned by 36 degrees, and the discs over its middle leave the rays showing.
  return (
    coil +
    mirrored(coil) +
    box(x - 24, 40, 48, belly - 120, "#9cc0a8") +
    box(x - 7, 40, 14, belly - 100, CURE) +
    repeated(2, (i) => box(x - 32, 66 + i * 76, 64, 14, BRASS)) +
    disc(x, belly, 106, "#9cc0a8") +
    disc(x, belly, 98, "#6a9484") +
    path(`M${x - 90} ${belly - 38}q45 -14 90 0t90 0a98 98 0 1 1 -180 0Z`, "#f0c050") +
    star(x, belly + 24, 50, "#fff8d8") +
    `<g transform="rotate(36 ${x} ${belly + 24})">${star(x, belly + 24, 50, "#fff8d8")}</g>` +
    disc(x, belly + 24, 28, "#e8a838") +
    disc(x, belly + 24, 23, "#fff8d8") +
    line(`M${x - 76} ${belly - 36}q14 -36 48 -46`, "#ffffff", 7, 0.7) +
    box(x - 74, belly + 88, 148, 16, BRASS) +
    box(x - 110, base - 16, 220, 16, darker(BRASS, 0.4))
  );
}

/**
 * The posts stand on y 0, so moved is given the floor height. The pillow and the higher post are
 * at x 0, which puts the heads towards the side walls once the beds are mirrored.
 */
function bed(): string {
  return (
    box(0, -52, 180, 22, "#d8dcc8") +
    disc(30, -57, 24, "#f0f0e0", 10) +
    path("M58 -58H178V-22H58Z", "#6a8c94") +
    box(58, -58, 16, 36, "#f0f0e0") +
    line("M0 0V-92M180 0V-70M0 -28H180", "#1c282c", 7) +
    disc(0, -96, 7, BRASS) +
    disc(180, -74, 7, BRASS) +
    box(150, -46, 20, 28, "#f0e0b8")
  );
}

// The stage of the opera, whose boards have been broken from below.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { archPath, column } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { planks } from "../kit/materials";
import { bush } from "../kit/plants";
import { cluster } from "../kit/rock";
import { box, disc, line, mirrored, moved, path, repeated } from "../kit/shapes";
import type { Place } from "../place";

/**
 * Shared by the helpers below, which shade these three with darker and lighter instead of naming
 * new colours.
 */
const VELVET: Hex = "#a01c38";
const GOLD: Hex = "#e0a040";
const WALL: Hex = "#4a2438";

/**
 * The calls run from back to front, and each covers what was painted before it: backcloth,
 * curtain, boxes, chandelier, floor, splinters, then the light over them all. Moving a call
 * changes what hides what.
 */
export const euOpera: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 170, colour: "#ffe0a8" };
  // The backcloth shows a garden by night.
  sky(painting, [
    [0, "#101c48"],
    [0.3, "#24507c"],
    [0.55, "#6ab8a8"],
    [1, "#1c2840"],
  ]);
  stars(painting, 330, 120, 59);
  clouds(painting, {
    top: 120,
    bottom: 420,
    dark: "#2c5480",
    lit: "#b8f0d8",
    amount: 0.45,
    sun: [683, 400],
    seed: 47,
  });
  // The columns stand at x 548, 638, 728 and 818, evenly about the middle at 683, and the gable
  // spans 520 to 846 to rest over all four.
  const ruin =
    repeated(4, (i) => column(548 + i * 90, 430, 22, 130, "#7aa8b0")) +
    path("M520 290H846L683 244Z", "#8cb8bc");
  // The jump of 470 from the third bush on leaves the ruin free: the bushes stand at 400, 430, 930
  // and 960.
  const trees = repeated(4, (i) =>
    bush(
      400 + i * 30 + (i > 1 ? 470 : 0),
      380 - (i % 2) * 40,
      150,
      130,
      "#2c6868",
      i + 3,
      22,
      "up",
    ),
  );
  layer(painting, ruin + trees, {
    lamp,
    rim: 0.4,
    volume: 0.2,
    haze: { colour: "#6ab8a8", even: 0.25, foot: 0.4, from: 320, to: 430 },
  });
  // The valance comes last in the string so that it hangs over the tops of both curtains. It
  // already spans the full width, so it is not mirrored.
  layer(painting, curtain() + mirrored(curtain()) + valance(), {
    lamp,
    rim: 0.5,
    volume: 0.4,
    rough: 1.2,
  });
  // Painted after the curtain, because the wall reaches x 220 and hides the curtain's straight
  // outer edge at 200.
  layer(painting, boxes() + mirrored(boxes()), { lamp, rim: 0.7, volume: 0.3, rough: 0.7 });
  // The chandelier is drawn round its own origin, moved to (683, 170) and only then tilted about
  // (683, 40). The tilt carries its centre to about (663, 168), which is why the glow below sits
  // at x 664.
  layer(painting, `<g transform="rotate(9 683 40)">${moved(chandelier(), 683, 170)}</g>`, {
    volume: 0,
    rough: 0.4,
  });
  glow(painting, { x: 664, y: 160, radius: 200, colour: "#ffc870", strength: 0.5 });
  fog(painting, { colour: "#b8f0c8", y: 428, above: 50, below: 10, amount: 0.3, seed: 20 });
  floor(painting, {
    material: planks(0.03, 4),
    size: 96,
    tones: ["#b87850", "#643438", "#24101f"],
    other: "#8a4a3c",
    joint: "#180a18",
    light: "#ffd098",
    wet: 0.3,
    ragged: 0,
  });
  // Five boards turn about one point at (x, 456), at -54, -28, -2, 24 and 50 degrees. Odd ones are
  // 66 long instead of 44.
  const splinters = (x: number) =>
    repeated(
      5,
      (i) =>
        `<g transform="rotate(${i * 26 - 54} ${x} 456)">${path(`M${x - 8} 440v-${44 + (i % 2) * 22}l6 8l4 -14l6 12V440Z`, i % 2 ? "#8a5440" : "#6a3c34")}</g>`,
    );
  layer(
    painting,
    splinters(400) +
      cluster(400, 444, 70, "#f04ad8", 4, 6) +
      splinters(980) +
      cluster(980, 444, 96, "#f04ad8", 8),
    { lamp, rim: 0.6, volume: 0.2, rough: 0.7 },
  );
  // The two beams mirror each other: the x values add up to 1366, the width of the picture, and
  // the aims to 180.
  for (const [x, aim] of [
    [150, 46],
    [1216, 134],
  ] as const)
    beams(painting, {
      x,
      y: -40,
      colour: "#fff0c8",
      strength: 0.3,
      reach: 900,
      aim,
      spread: 12,
      count: 14,
      seed: 4,
    });
  glow(painting, { x: 683, y: 520, radius: 520, flat: 0.2, colour: "#ffd8a0", strength: 0.22 });
  specks(painting, "#ffe0a8", 70, 140, { size: 1.3, bottom: 520 });
  bloom(painting, { strength: 0.4 });
  finish(painting, { contrast: 1.1 });
};

/** The left half, gathered by a cord. */
function curtain(): string {
  // All folds start at x 200 and the widest is drawn first, so each later one leaves a strip of
  // the one before it in view. Drawn the other way round, only the widest would show.
  const fold = (i: number) => {
    const [top, waist, foot] = [470 - i * 32, 300 - i * 11, 336 - i * 16];
    return path(
      `M200 0H${top}Q${top - 10} 210 ${waist} 300Q${foot} 350 ${foot} 434H200Z`,
      i % 2 ? darker(VELVET, 0.3) : VELVET,
    );
  };
  // The cord ends at x 304, just past the waist of the widest fold at 300, and the tassel hangs
  // from there.
  return (
    repeated(8, fold) + line("M214 288q44 26 90 10v44", GOLD, 7) + path("M304 336l9 30h-18Z", GOLD)
  );
}

/**
 * Six swags of 160 run from x 203 to 1163, equally far from both sides of the picture.
 */
function valance(): string {
  return repeated(6, (i) => {
    // A quadratic curve falls half as far as its control point, so a sag of 130 dips 65 below y
    // 20.
    const swag = (sag: number) => `M${203 + i * 160} 20q80 ${sag} 160 0`;
    return (
      path(`${swag(130)}V-10h-160Z`, darker(VELVET, 0.15)) +
      line(swag(130), GOLD, 6) +
      line(swag(84) + swag(40), darker(VELVET, 0.42), 5)
    );
  });
}

function boxes(): string {
  // The opening runs from x 16 to 156. The drapes fill its upper corners, and the parapet and rail
  // come later to cover their lower ends.
  const tier = (base: number) =>
    path(archPath(86, base, 140, 116), "#1c0c20") +
    path(
      `M16 ${base - 40}V${base - 116}H86Q60 ${base - 60} 16 ${base - 40}ZM156 ${base - 40}V${base - 116}H86Q112 ${base - 60} 156 ${base - 40}Z`,
      VELVET,
    ) +
    path(
      `M6 ${base - 34}H166Q166 ${base + 8} 86 ${base + 10}Q6 ${base + 8} 6 ${base - 34}Z`,
      darker(GOLD, 0.25),
    ) +
    box(2, base - 39, 168, 8, GOLD) +
    repeated(5, (i) => disc(34 + i * 26, base - 14, 7, lighter(GOLD, 0.25)));
  // Bases lie at 130, 270 and 410. A parapet ends 10 below its base and the next opening starts 24
  // below it, so a band of wall stays between tiers.
  return (
    box(-10, -10, 230, 446, WALL) +
    repeated(3, (i) => tier(130 + i * 140)) +
    column(204, 436, 40, 430, darker(GOLD, 0.2))
  );
}

function chandelier(): string {
  const ring = (y: number, half: number, candles: number) =>
    line(
      `M${-half} ${y}Q0 ${y + 26} ${half} ${y}M${-half} ${y}Q${-half * 0.2} ${y - 16} 0 -80Q${half * 0.2} ${y - 16} ${half} ${y}`,
      GOLD,
      3.4,
    ) +
    repeated(candles, (_i, t) => {
      // This is the formula of the ring's own front curve, so the candles stand exactly on it: at
      // t 0.5 x is 0 and the row lies 13 below y.
      const [x, row] = [(t * 2 - 1) * half, y + 52 * t * (1 - t)];
      return (
        box(x - 2, row - 16, 4, 16, "#f8e8c8") +
        disc(x, row - 21, 3.4, "#fff8c0", 6) +
        path(`M${x} ${row + 3}l4 10l-4 9l-4 -9Z`, "#d8f0ff")
      );
    });
  // The rod starts 180 above the origin, which puts its end above the top edge of the picture once
  // the chandelier is moved down by 170.
  return line("M0 -180V44", darker(GOLD, 0.2), 5) + ring(-28, 56, 6) + ring(14, 104, 11);
}

// An underground palace of marble into which the demons' world has broken.
import { type Hex, lighter, mix } from "../../art/colour";
import { beams, bloom, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { archPath, column } from "../kit/buildings";
import { carriage, star } from "../kit/city";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { cluster, rubble } from "../kit/rock";
import { box, disc, line, mirrored, path, repeated } from "../kit/shapes";
import type { Place } from "../place";

const MARBLE: Hex = "#d8b8a0";
const GOLD: Hex = "#e8b04a";

/** One row of arches across the hall; nearer rows are larger and darker. */
function hallRow(scale: number, wall: Hex): string {
  // All sizes and offsets grow from the point (683, 440), so rows of different scale share one
  // floor line and one axis. At scale 0.46 the middle arch is about 239 wide, at 1.22 about 634.
  const middle = archPath(683, 440, 520 * scale, 460 * scale, 0.08);
  const sides = [-1, 1]
    .map((side) => archPath(683 + side * 530 * scale, 440, 330 * scale, 330 * scale, 0.08))
    .join("");
  // The first gold line reuses the path that cuts the hole and so follows its edge; the paler one
  // is 20 wider on each side and 24 higher.
  const trims = [
    line(middle, GOLD, 7 * scale),
    line(archPath(683, 440, 560 * scale, 484 * scale, 0.08), lighter(wall, 0.3), 5 * scale),
    ...[-1, 1].map((side) =>
      line(
        archPath(683 + side * 530 * scale, 440, 348 * scale, 340 * scale, 0.08),
        GOLD,
        5 * scale,
      ),
    ),
  ].join("");
  // The offset 314 falls between the middle arch, which ends at 260, and the side arch, which
  // starts at 365; 746 lies beyond the side arch. The last argument changes sign so that left and
  // right mirror each other.
  const columns = [-1, 1]
    .flatMap((side) =>
      [314, 746].map((offset) =>
        column(
          683 + side * offset * scale,
          440,
          62 * scale,
          250 * scale,
          mix(wall, "#fff0dc", 0.2),
          side < 0 ? 1 : -1,
        ),
      ),
    )
    .join("");
  // Sits above the crown of the middle arch. At scale 0.46 that is y = 201; at 1.22 it is about
  // -194, out of the picture.
  const badge =
    disc(683, 440 - 520 * scale, 34 * scale, GOLD) +
    disc(683, 440 - 520 * scale, 28 * scale, "#8a2a3a") +
    star(683, 440 - 520 * scale, 22 * scale, "#ffe08a");
  // The wall keeps its full width at any scale, so what lies behind a row shows through its arches
  // alone.
  return `<path fill-rule="evenodd" d="M-10 -10H1376V440H-10Z${middle}${sides}" fill="${wall}"/>${trims}${columns}${badge}`;
}

function chandelier(x: number, y: number, size: number): string {
  const tier = (rise: number, radius: number, count: number) =>
    line(
      `M${x - radius} ${y + rise}Q${x} ${y + rise + radius * 0.4} ${x + radius} ${y + rise}`,
      GOLD,
      size * 0.05,
    ) +
    repeated(count, (_i, t) => {
      // As t goes from 0 to 1 the candles spread from -radius to +radius. The parabola gives 0 at
      // the ends and 0.2 * radius in the middle, which is exactly the sag of the curve above,
      // whose control point hangs at 0.4 * radius.
      const lx = x + (t - 0.5) * 2 * radius;
      const ly = y + rise + (1 - (2 * t - 1) ** 2) * radius * 0.2;
      return (
        box(lx - size * 0.025, ly - size * 0.14, size * 0.05, size * 0.14, "#fff0d0") +
        disc(lx, ly - size * 0.18, size * 0.045, "#fffbe0", size * 0.07)
      );
    });
  return (
    line(`M${x} ${y - size * 2}V${y + size * 0.3}`, GOLD, size * 0.05) +
    tier(0, size * 0.3, 5) +
    tier(size * 0.3, size * 0.56, 8) +
    disc(x, y + size * 0.5, size * 0.1, GOLD)
  );
}

export const mskMetro: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 300, colour: "#ffcf8a" };
  sky(painting, [
    [0, "#4a1030"],
    [0.3, "#b0303a"],
    [0.5, "#ff7a30"],
    [0.58, "#ffd070"],
    [1, "#4a1a34"],
  ]);
  glow(painting, { x: 683, y: 360, radius: 260, colour: "#ffd27a", strength: 0.8 });
  // Behind the breach the other world burns.
  layer(
    painting,
    path(
      "M560 440L590 330L610 360L640 250L668 330L690 290L716 350L744 260L770 372L800 340L820 440Z",
      "#7a1c30",
    ) + cluster(683, 440, 120, "#f04ad8", 3, 7),
    {
      lamp,
      rim: 0.6,
      volume: 0,
      haze: { colour: "#ff9a4a", even: 0.3, foot: 0.4, from: 330, to: 440 },
    },
  );
  const rows = [0.46, 0.64, 0.88, 1.22];
  // Goes from the farthest row to the nearest, and each pass lays wall, chandelier and fog over
  // the last. The formulas fit four rows: a fifth would push depth / 3 above 1 and the even haze
  // below 0, as 0.22 - 0.28 = -0.06.
  rows.forEach((scale, depth) => {
    // The train goes in just before the nearest row, so it is seen through that row's side arches.
    // It ends at x = 280, short of the middle arch, which opens at about 366.
    if (depth === 3) {
      const train = carriage(-150, 440, 430, 208, "#2f7a9c", "#ffeab0");
      layer(painting, train + mirrored(train), {
        lamp,
        rim: 0.4,
        volume: 0,
        rough: 0.6,
        haze: { colour: "#e8805a", even: 0.14 },
      });
    }
    const wall = mix(mix(MARBLE, "#d8603a", 0.55), "#4a2a54", depth / 3);
    layer(painting, hallRow(scale, wall), {
      lamp,
      rim: 0.9,
      rimWidth: 2 + depth * 0.6,
      volume: 0.35,
      rough: 0.8,
      haze: {
        colour: "#ff9a5a",
        even: 0.22 - depth * 0.07,
        foot: 0.3 - depth * 0.07,
        from: 240,
        to: 440,
      },
    });
    // The nearest row gets no chandelier: at scale 1.22 it would hang at about y = -41, above the
    // picture.
    if (depth < 3) {
      const size = 84 * scale + 10;
      const y = 440 - 440 * scale + size * 0.5;
      layer(painting, chandelier(683, y, size), { rough: 0, volume: 0, texture: 0 });
      glow(painting, {
        x: 683,
        y: y + size * 0.2,
        radius: size * 2.4,
        colour: "#ffd890",
        strength: 0.26,
      });
    }
    fog(painting, {
      colour: "#ff9a5a",
      y: 436,
      above: 70,
      below: 10,
      amount: 0.3 - depth * 0.06,
      seed: depth,
    });
  });
  beams(painting, {
    x: 683,
    y: 360,
    colour: "#ffb86a",
    strength: 0.2,
    reach: 700,
    count: 50,
    seed: 6,
  });
  floor(painting, {
    material: (across, away, spot) => {
      // Must run before the tint is set, because the light squares keep a little of the tint it
      // leaves in spot.
      slabs(0.014)(across, away, spot);
      // Gives 1 or 0 in a checkerboard, and also 1 for negative odd sums, so the pattern carries
      // on across zero.
      const isDark = (Math.floor(across) + Math.floor(away)) & 1;
      // Puts the squares on either side of otherShare, 0.5: dark ones at 0.95, light ones between
      // 0.2 and 0.35 for a slab tint of 0 to 1.
      spot.tint = isDark ? 0.95 : 0.2 + spot.tint * 0.15;
    },
    size: 200,
    tones: ["#f0a880", "#a0607a", "#3a2040"],
    other: "#5a2440",
    otherShare: 0.5,
    joint: "#34162e",
    light: "#ffd8a0",
    relief: 0.5,
    wet: 0.5,
  });
  layer(
    painting,
    rubble(436, 34, 22, "#7a4a58", 71, 330) +
      cluster(170, 446, 84, "#f04ad8", 12, 6) +
      cluster(1210, 448, 74, "#f04ad8", 14, 6),
    { lamp, rim: 0.8, volume: 0.3 },
  );
  specks(painting, "#ffc070", 80, 54, { size: 1.4, bottom: 620 });
  bloom(painting, { strength: 0.34 });
  finish(painting, { corner: "#1a0618", contrast: 1.16 });
};

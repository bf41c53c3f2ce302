// A great station hall on a bright morning; the last train still waits.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { skyline } from "../kit/city";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc, line, mirrored, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

const IRON: Hex = "#3f5a78";

/**
 * Painted from the sky forwards: town, roofs, beams, train, steam, hanging things, floor, luggage.
 * The train comes after the beams and so stands in front of them, and the steam must follow the
 * train to drift over it.
 */
export const euTrainStation: Place = (painting) => {
  const lamp: Lamp = { x: 740, y: 200, colour: "#fff0c0" };
  sky(painting, [
    [0, "#4f94c8"],
    [0.3, "#8ac8dc"],
    [0.48, "#ffe8b8"],
    [0.56, "#ffd49a"],
    [1, "#5a6a8a"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 430,
    dark: "#8aa8c8",
    lit: "#fffbe8",
    amount: 0.5,
    sun: [740, 220],
    size: 1.2,
    stretch: 2.4,
    seed: 5,
    opacity: 0.8,
  });
  glow(painting, { x: 740, y: 220, radius: 380, colour: "#fff4d0", strength: 0.7 });
  layer(painting, skyline(432, "#a8a8b8", "#fff0d0", 8, { low: 40, high: 130, lights: 0.1 }), {
    lamp,
    rim: 0.3,
    volume: 0,
    haze: { colour: "#ffe0b0", even: 0.4, foot: 0.4, from: 300, to: 430 },
  });
  // Three roofs of glass, one behind the other.
  for (const [depth, colour] of [
    [0, "#9ab0b8"],
    [1, "#6a8aa0"],
    [2, IRON],
  ] as const) {
    // Gives 0.56, 0.86 and 1.16. The nearest roof is then about 800 wide to each side of the
    // middle, so its feet lie outside the picture and only its vault is seen.
    const scale = 0.56 + depth * 0.3;
    layer(painting, glassRoof(scale, colour), {
      lamp,
      rim: 0.9,
      rimWidth: 1.4 + depth * 0.6,
      volume: 0,
      rough: 0.5,
      haze: {
        colour: "#ffeccc",
        even: 0.36 - depth * 0.16,
        foot: 0.3 - depth * 0.1,
        from: 200,
        to: 440,
      },
    });
    // A veil after each roof dims the ones behind it again, with 0.3, 0.22 and 0.14 as the roofs
    // come nearer.
    fog(painting, {
      colour: "#fff0d0",
      y: 432,
      above: 90,
      below: 8,
      amount: 0.3 - depth * 0.08,
      seed: depth * 4,
    });
  }
  beams(painting, {
    x: 820,
    y: -120,
    colour: "#fff4c8",
    strength: 0.5,
    reach: 860,
    aim: 100,
    spread: 54,
    count: 46,
    seed: 6,
  });
  // The engine fills the left side from about x -24 to 390. The carriages bring themselves to the
  // right side, so neither is mirrored here.
  layer(painting, locomotive(238, 436) + carriages(), { lamp, rim: 0.8, volume: 0.4, rough: 0.6 });
  // Puffs of steam rise to the right from just above the chimney, whose top is at about (308,
  // 200). The index widens them from 70 to 148.
  for (const [i, spot] of [
    [330, 170],
    [352, 120],
    [390, 74],
    [440, 30],
  ].entries()) {
    // The spots are plain number arrays, not tuples, so the marks after the indexes assure the
    // compiler that both numbers exist.
    glow(painting, {
      x: spot[0]!,
      y: spot[1]!,
      radius: 70 + i * 26,
      flat: 0.8,
      colour: "#f4f0f0",
      strength: 0.62,
    });
  }
  layer(
    painting,
    clock(683, 150) + signBoard(1004, 238) + column(570) + column(796) + column(1290),
    { lamp, rim: 0.7, volume: 0.3, rough: 0.5 },
  );
  floor(painting, {
    // The slabs fill the spot first and the tint is set afterwards, so the chequered pattern has
    // the last word. Across 2.3 and away 3.9 give 2 + 3, which is odd, hence 0.85; across 3.1
    // gives 6 and 0.25. The bit test also works for negative sums.
    material: (across, away, spot) => {
      slabs(0.016)(across, away, spot);
      spot.tint = (Math.floor(across) + Math.floor(away)) & 1 ? 0.85 : 0.25;
    },
    size: 170,
    tones: ["#f0d8b8", "#a8988c", "#4a4a6c"],
    other: "#7a6a80",
    otherShare: 0.42,
    joint: "#4a4464",
    light: "#fff0c8",
    relief: 0.6,
    wet: 0.42,
  });
  glow(painting, { x: 700, y: 470, radius: 480, flat: 0.24, colour: "#fff0c0", strength: 0.4 });
  // Painted after the floor, since everything here stands on it, with bases between 442 and 448.
  layer(
    painting,
    luggage(890, 446) +
      bench(1130, 446) +
      cluster(1240, 448, 86, "#f04ad8", 5, 6) +
      cluster(500, 442, 54, "#f04ad8", 7, 5),
    { lamp, rim: 0.6, volume: 0.3, rough: 0.5 },
  );
  specks(painting, "#fffbe0", 60, 101, { size: 1.3, bottom: 560, strength: 0.7 });
  bloom(painting, { strength: 0.28, from: 205 });
  finish(painting, { corner: "#1a1c40", contrast: 1.12 });
};

/**
 * All measures hang on the scale and on the ground point (683, 442), so a roof grows outwards and
 * upwards while its feet stay on the same line.
 */
function glassRoof(scale: number, colour: Hex): string {
  const half = 690 * scale;
  const rise = 470 * scale;
  // Grow scales the whole curve about the ground point, which makes the three arches run side by
  // side. The path stays open at the bottom, as it is meant for a stroke. At scale 0.56 the crown
  // of the main arch lies at about y 168.
  const arch = (grow: number) =>
    `M${683 - half * grow} 442V${442 - rise * 0.42 * grow}Q${683 - half * grow} ${442 - rise * 1.02 * grow} 683 ${442 - rise * 1.04 * grow}Q${683 + half * grow} ${442 - rise * 1.02 * grow} ${683 + half * grow} ${442 - rise * 0.42 * grow}V442`;
  // The spokes fan over the upper half, stopping short of the horizontal at both ends. The topmost
  // one ends at 0.3 + 0.74 = 1.04 rises above the ground, exactly the crown of the main arch, so
  // these shares must change together.
  const spokes = repeated(17, (_i, t) => {
    const angle = Math.PI * (1.04 + t * 0.92);
    const [c, s] = [Math.cos(angle), Math.sin(angle)];
    return line(
      `M${683 + c * half * 0.84} ${442 - rise * 0.3 + s * rise * 0.62}L${683 + c * half} ${442 - rise * 0.3 + s * rise * 0.74}`,
      colour,
      4 * scale,
    );
  });
  // The posts are 26 wide at scale 1, and taking off 13 centres them on the feet of the main arch.
  return (
    line(arch(1), colour, 20 * scale) +
    line(arch(0.86), colour, 9 * scale) +
    line(arch(1.1), colour, 9 * scale) +
    spokes +
    box(683 - half - 13 * scale, 442 - rise * 0.5, 26 * scale, rise * 0.5, colour) +
    box(683 + half - 13 * scale, 442 - rise * 0.5, 26 * scale, rise * 0.5, colour)
  );
}

/**
 * The iron column of this hall, not the one from the buildings kit: only x can be chosen, and it
 * always stands from y 186 to 440. The brackets reach 62 to each side, so neighbours need more
 * than 124 between them.
 */
function column(x: number): string {
  return (
    box(x - 8, 186, 16, 254, IRON) +
    box(x + 2, 186, 4, 254, lighter(IRON, 0.4)) +
    box(x - 16, 420, 32, 20, darker(IRON, 0.2)) +
    box(x - 15, 190, 30, 8, "#e0b050") +
    line(
      `M${x - 4} 214Q${x - 12} 160 ${x - 62} 142M${x + 4} 214Q${x + 12} 160 ${x + 62} 142`,
      IRON,
      8,
    ) +
    disc(x - 36, 176, 10, IRON) +
    disc(x + 36, 176, 10, IRON)
  );
}

function clock(x: number, y: number): string {
  // Twelve marks lie 30 degrees apart. The remainder is 0 for every third one, which makes the
  // marks at the quarters larger.
  const marks = repeated(12, (i) => {
    const angle = (i / 12) * 2 * Math.PI;
    return disc(x + Math.cos(angle) * 38, y + Math.sin(angle) * 38, i % 3 ? 2.4 : 4, "#2a2848");
  });
  // The rods begin above the picture, so the clock seems to hang from the roof. Marks and hands
  // must follow the pale face, or it would cover them.
  return (
    line(`M${x - 20} -10V${y - 40}M${x + 20} -10V${y - 40}`, IRON, 6) +
    disc(x, y, 60, "#2a3c5c") +
    disc(x, y, 55, "#e0b050") +
    disc(x, y, 47, "#fffbe8") +
    marks +
    line(`M${x} ${y}L${x - 14} ${y - 20}`, "#2a2848", 6) +
    line(`M${x} ${y}L${x + 28} ${y - 16}`, "#2a2848", 4) +
    disc(x, y, 5, "#c8323a")
  );
}

function signBoard(x: number, y: number): string {
  // Bars stand in for writing. Odd rows are 18 shorter, and the third row has a red bar at its
  // end. The last row ends at y + 71, within the board's height of 84.
  const rows = repeated(
    4,
    (row) =>
      box(x - 66, y + 12 + row * 17, 84 - (row % 2) * 18, 8, "#ffd35a") +
      box(x + 34, y + 12 + row * 17, 32, 8, row === 2 ? "#ff6a5a" : "#a8f0c0"),
  );
  return (
    line(`M${x - 60} 100V${y}M${x + 60} 100V${y}`, IRON, 5) +
    box(x - 80, y, 160, 84, "#1c2444") +
    rows
  );
}

/** Seen from the side, its nose towards the hall. */
function locomotive(x: number, base: number): string {
  // The centre lies one radius above the base, so wheels of any size touch the same rail. The
  // angle 0.785 is about an eighth of a turn, and each line crosses the hub, so four lines make
  // eight spokes.
  const wheel = (wx: number, r: number) =>
    disc(wx, base - r, r, "#1c1830") +
    disc(wx, base - r, r * 0.76, "#a8323c") +
    repeated(4, (i) =>
      line(
        `M${wx + Math.cos(i * 0.785) * r * 0.7} ${base - r + Math.sin(i * 0.785) * r * 0.7}L${wx - Math.cos(i * 0.785) * r * 0.7} ${base - r - Math.sin(i * 0.785) * r * 0.7}`,
        "#1c1830",
        3,
      ),
    ) +
    disc(wx, base - r, r * 0.2, "#e0b050");
  const body = "#24443f";
  // Here x is a point within the boiler, not an edge: the shapes reach from x - 262 to x + 150.
  // Chimney and dome start slightly below the boiler's top edge so that no gap shows, and the
  // wheels come late to stand in front of the frame.
  return (
    box(x - 250, base - 196, 120, 150, body) +
    box(x - 262, base - 208, 146, 16, "#1c2c34") +
    box(x - 226, base - 176, 66, 50, "#ffe0a0") +
    box(x - 140, base - 158, 240, 100, body) +
    box(x - 140, base - 150, 240, 16, lighter(body, 0.24)) +
    box(x - 140, base - 78, 240, 20, darker(body, 0.3)) +
    repeated(4, (i) => box(x - 104 + i * 58, base - 158, 7, 100, "#e0b050")) +
    poly(
      [
        [x + 54, base - 156],
        [x + 48, base - 226],
        [x + 92, base - 226],
        [x + 84, base - 156],
      ],
      "#1c2c34",
    ) +
    box(x + 42, base - 236, 56, 14, "#e0b050") +
    path(
      `M${x - 60} ${base - 156}Q${x - 58} ${base - 192} ${x - 36} ${base - 192}Q${x - 14} ${base - 192} ${x - 12} ${base - 156}Z`,
      "#e0b050",
    ) +
    disc(x + 100, base - 108, 20, "#1c2c34", 52) +
    disc(x + 112, base - 150, 15, "#e0b050") +
    disc(x + 114, base - 150, 11, "#fffbe0") +
    box(x - 250, base - 52, 360, 16, "#a8323c") +
    poly(
      [
        [x + 96, base - 44],
        [x + 150, base - 2],
        [x + 80, base - 2],
      ],
      "#8a2834",
    ) +
    [-210, -150].map((dx) => wheel(x + dx, 24)).join("") +
    [-76, -8, 60].map((dx) => wheel(x + dx, 32)).join("") +
    line(`M${x - 76} ${base - 32}H${x + 60}`, "#c8b8a0", 7)
  );
}

function carriages(): string {
  // Everything but x is fixed: the wheels end at y 438, near the engine's base of 436. The third
  // window is left dark.
  const one = (x: number) =>
    box(x, 300, 230, 110, "#8a3444") +
    box(x, 300, 230, 14, "#e8d8b0") +
    repeated(4, (i) => box(x + 16 + i * 52, 326, 40, 36, i === 2 ? "#4a5a78" : "#ffe6b0")) +
    box(x, 374, 230, 7, "#e0b050") +
    box(x - 4, 292, 238, 10, "#4a2438") +
    box(x, 410, 230, 10, "#2a2038") +
    disc(x + 46, 424, 14, "#1c1830") +
    disc(x + 184, 424, 14, "#1c1830");
  // Only the mirrored copy is returned. Carriages drawn at -60 and 180 therefore appear from 1196
  // and 956, and the outer one runs off the right edge.
  return mirrored(one(-60) + one(180));
}

function luggage(x: number, base: number): string {
  // The point by is the bottom of the bag, so one bag is stacked on another by passing base minus
  // the lower one's height, as with 46 below. Straps and handle are shares of the width and fit
  // any size.
  const bag = (bx: number, by: number, w: number, h: number, colour: Hex) =>
    `<rect x="${bx}" y="${by - h}" width="${w}" height="${h}" rx="5" fill="${colour}"/>${box(bx + w * 0.2, by - h, 5, h, lighter(colour, 0.3))}${box(bx + w * 0.74, by - h, 5, h, lighter(colour, 0.3))}${line(`M${bx + w * 0.38} ${by - h}q${w * 0.12} -10 ${w * 0.24} 0`, "#3a2434", 4)}`;
  return (
    bag(x, base, 76, 46, "#8a4a34") +
    bag(x + 10, base - 46, 52, 30, "#3a7a7a") +
    bag(x + 82, base + 2, 44, 34, "#c89040")
  );
}

function bench(x: number, base: number): string {
  // The seat lies 32 above the base with two slats over it as a back. The legs run 64 up, past the
  // upper slat, and so carry all three.
  return (
    box(x - 60, base - 32, 120, 8, "#9a5a3c") +
    box(x - 60, base - 62, 120, 7, "#9a5a3c") +
    box(x - 60, base - 50, 120, 6, "#85492f") +
    line(`M${x - 50} ${base}v-64M${x + 50} ${base}v-64`, "#24304c", 6)
  );
}

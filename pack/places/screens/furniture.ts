// What stands along the walls of the hall.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { cluster } from "../kit/rock";
import { box, disc, line, moved, path, poly, repeated } from "../kit/shapes";

const WOOD: Hex = "#7a4a44";
const STEEL: Hex = "#9aa8d0";
const GOLD: Hex = "#f0b040";

/** Armour on a stand, its foot at the origin. */
function armour(cloth: Hex): string {
  // Rows above the foot are negative. The helmet's top at -205, drawn at scale 1.25 from row 566,
  // lands near row 310. The darker plate must follow the steel one: it lies on its right part as
  // the shaded side.
  return (
    box(-5, -60, 10, 60, WOOD) +
    box(-30, -8, 60, 10, darker(WOOD, 0.2)) +
    poly(
      [
        [-30, -150],
        [30, -150],
        [24, -62],
        [0, -50],
        [-24, -62],
      ],
      STEEL,
    ) +
    poly(
      [
        [4, -150],
        [30, -150],
        [24, -62],
        [4, -52],
      ],
      darker(STEEL, 0.3),
    ) +
    poly(
      [
        [-22, -66],
        [22, -66],
        [28, -26],
        [10, -34],
        [0, -22],
        [-10, -34],
        [-28, -26],
      ],
      cloth,
    ) +
    disc(-37, -140, 17, STEEL, 14) +
    disc(37, -140, 17, darker(STEEL, 0.2), 14) +
    path("M-18 -158V-184Q-16 -204 0 -205Q16 -204 18 -184V-158Z", STEEL) +
    box(-14, -184, 28, 6, "#1c1a40") +
    box(-2, -182, 4, 20, "#1c1a40") +
    path("M-4 -204Q10 -236 34 -214Q18 -214 8 -200Z", cloth) +
    line("M-24 -106H24", GOLD, 5)
  );
}

function weaponRack(): string {
  const sword = (x: number) =>
    poly(
      [
        [x - 4, -52],
        [x - 4, -150],
        [x, -164],
        [x + 4, -150],
        [x + 4, -52],
      ],
      lighter(STEEL, 0.2),
    ) +
    box(x - 13, -54, 26, 6, GOLD) +
    box(x - 3, -50, 6, 22, WOOD);
  const spear = (x: number) =>
    line(`M${x} -6V-180`, WOOD, 6) +
    poly(
      [
        [x - 9, -176],
        [x, -214],
        [x + 9, -176],
      ],
      STEEL,
    );
  const axe = (x: number) =>
    line(`M${x} -10V-164`, WOOD, 7) +
    path(`M${x} -158Q${x + 34} -172 ${x + 32} -128Q${x + 16} -126 ${x} -118Z`, STEEL);
  // Rails, then weapons, then posts: the weapons stand in front of the rails, and the posts hide
  // the rail ends at -74 and 74. The blade of the axe at 34 reaches about 66, just short of the
  // right post at 68.
  return (
    box(-74, -70, 148, 11, darker(WOOD, 0.12)) +
    box(-74, -24, 148, 11, darker(WOOD, 0.12)) +
    sword(-52) +
    spear(-24) +
    sword(6) +
    axe(34) +
    box(-78, -84, 10, 84, WOOD) +
    box(68, -84, 10, 84, WOOD)
  );
}

function anvil(): string {
  // The hammer's head is turned by -37 degrees to follow its handle, which climbs 28 rows over 38
  // columns, about 36 degrees. Change one and the other has to follow.
  return (
    poly(
      [
        [-40, 0],
        [-30, -44],
        [30, -44],
        [40, 0],
      ],
      WOOD,
    ) +
    path("M-26 -44L-20 -58H-30Q-60 -60 -74 -84H52V-68L24 -58L28 -44Z", "#5a6490") +
    box(-74, -86, 126, 6, lighter("#5a6490", 0.4)) +
    line("M6 -92L44 -120", WOOD, 7) +
    `<rect x="-14" y="-104" width="30" height="17" rx="3" transform="rotate(-37 0 -96)" fill="${STEEL}"/>`
  );
}

/** A cupboard with bottles, books and glowing stones. */
function shelf(width: number, height: number, seed: number): string {
  // The seed fixes the contents. The draws share one stream, so an extra call to random changes
  // everything after it.
  const random = seededRandom(seed);
  const colours: Hex[] = ["#5ad8ff", "#ff7a9a", "#8aff8a", "#ffd35a", "#c88aff"];
  const pick = () => colours[Math.floor(random() * colours.length)]!;
  // One board per 64 rows: height 330 gives 5 boards and 200 gives 3. A height below 64 leaves the
  // cupboard empty.
  const rows = Math.floor(height / 64);
  const things = repeated(rows, (row) => {
    const y = -row * 64 - 12;
    const parts: string[] = [];
    // The margins keep things clear of the side walls. A width of 230 runs from -97 to below 99 in
    // steps of 24 to 34, which makes six to nine things a board.
    for (let x = -width / 2 + 18; x < width / 2 - 16; x += 24 + random() * 10) {
      // One draw picks the kind: 42 in 100 bottles, 32 sets of books, the rest glowing stones. In
      // row 0 the books are 34, 40 and 37 high; their top rises by the same amount, so their feet
      // stay on the board.
      const kind = random();
      const colour = pick();
      if (kind < 0.42)
        parts.push(
          path(
            `M${x - 10} ${y}Q${x - 14} ${y - 20} ${x - 4} ${y - 26}V${y - 38}H${x + 4}V${y - 26}Q${x + 14} ${y - 20} ${x + 10} ${y}Z`,
            colour,
          ) +
            box(x - 5, y - 43, 10, 6, WOOD) +
            disc(x - 4, y - 12, 3, "#ffffff", 4, 0.7),
        );
      else if (kind < 0.74)
        parts.push(
          repeated(3, (i) =>
            box(
              x - 10 + i * 7,
              y - 34 - ((i * 5 + row) % 3) * 3,
              6,
              34 + ((i * 5 + row) % 3) * 3,
              mix(colour, "#3a2050", 0.3 + i * 0.15),
            ),
          ),
        );
      else parts.push(cluster(x, y, 32, colour, Math.floor(random() * 99) + 1, 5));
    }
    return box(-width / 2, y, width, 8, lighter(WOOD, 0.14)) + parts.join("");
  });
  return (
    box(-width / 2 - 6, -height, width + 12, height, darker(WOOD, 0.52)) +
    things +
    box(-width / 2 - 12, -height, 12, height, WOOD) +
    box(width / 2, -height, 12, height, WOOD) +
    box(-width / 2 - 18, -height - 12, width + 36, 14, lighter(WOOD, 0.1))
  );
}

function chest(size: number): string {
  const s = size;
  // The gold bands are placed by their left edge: from -0.78 to -0.62 and from 0.62 to 0.78 of the
  // size, which is even on both sides.
  return (
    box(-s, -s * 0.72, s * 2, s * 0.72, WOOD) +
    path(
      `M${-s} ${-s * 0.72}Q${-s} ${-s * 1.34} 0 ${-s * 1.36}Q${s} ${-s * 1.34} ${s} ${-s * 0.72}Z`,
      lighter(WOOD, 0.1),
    ) +
    [-0.78, 0.62].map((x) => box(x * s, -s * 1.28, s * 0.16, s * 1.28, GOLD)).join("") +
    box(-s, -s * 0.78, s * 2, s * 0.1, GOLD) +
    box(-s * 0.16, -s * 0.86, s * 0.32, s * 0.34, lighter(GOLD, 0.3)) +
    disc(0, -s * 0.7, s * 0.06, "#3a2040")
  );
}

/** Coins in a heap. */
function gold(width: number, height: number, seed: number): string {
  const random = seededRandom(seed);
  const coins = Array.from({ length: Math.round(width * height * 0.02) }, () => {
    const x = (random() - 0.5) * width;
    // The heap's height at x: full in the middle, nothing at the edges. With width 420 and height
    // 210, x 105 gives 210 * (1 - 0.5 ** 1.7), about 145.
    const roof = height * (1 - (Math.abs(x) / (width / 2)) ** 1.7);
    // The exponent 0.7 pushes coins up towards the surface: a draw of 0.5 becomes about 0.62.
    // Sorted lowest first here and reversed below, they are painted from the top down, so lower
    // coins overlap those above.
    return { x, y: -(random() ** 0.7) * roof, tone: random() };
  }).sort((a, b) => b.y - a.y || a.x - b.x);
  return (
    path(
      `M${-width / 2} 0Q${-width * 0.3} ${-height} 0 ${-height}Q${width * 0.3} ${-height} ${width / 2} 0Z`,
      "#b06a24",
    ) +
    coins
      .reverse()
      .map(
        ({ x, y, tone }) =>
          disc(x, y + 2, 9, "#9a5418", 4.6) + disc(x, y, 9, mix("#e89a2a", "#ffe98a", tone), 4.4),
      )
      .join("")
  );
}

/**
 * Rows are meant for a floor at 560; hall lifts the drawing by 108, so 566 becomes 458.
 */
export const armoury = (): string =>
  moved(armour("#c8324a"), 184, 566, 1.25) +
  moved(weaponRack(), 330, 566, 1.05) +
  moved(anvil(), 1030, 574, 1) +
  moved(armour("#2857cf"), 1186, 566, 1.25) +
  moved(weaponRack(), 40, 566, 1.05) +
  moved(weaponRack(), 1330, 566, 1.05);

export const stalls = (): string => {
  const awning = repeated(23, (i) =>
    path(
      `M${i * 62 - 20} 0H${i * 62 + 42}V74Q${i * 62 + 11} 108 ${i * 62 - 20} 74Z`,
      i % 2 ? "#f4e4d0" : "#c8324a",
    ),
  );
  return (
    moved(shelf(230, 330, 3), 136, 566) +
    moved(shelf(230, 330, 8), 1230, 566) +
    moved(shelf(190, 200, 5), 398, 566) +
    moved(shelf(190, 200, 9), 968, 566) +
    awning +
    box(0, 0, 1366, 8, "#8a2038")
  );
};

/**
 * Gold first, so chests and stones stand before it. The chest of size 44 has its foot at row 470,
 * 120 above the heap's foot, and so sits up on the gold.
 */
export const treasury = (): string =>
  moved(gold(420, 210, 4), 120, 590) +
  moved(gold(440, 220, 6), 1260, 590) +
  moved(gold(300, 74, 8), 480, 584) +
  moved(gold(300, 80, 9), 900, 584) +
  moved(chest(58), 330, 590) +
  moved(chest(70), 1050, 594) +
  moved(chest(44), 216, 470) +
  moved(cluster(0, 0, 96, "#5ad8ff", 5, 7), 440, 566) +
  moved(cluster(0, 0, 84, "#ff7ad8", 8, 7), 960, 566);

/** Shields of the winners on the pillars. */
export const trophies = (): string =>
  [255, 541, 825, 1111]
    .map((x, i) =>
      moved(
        path("M-34 -40H34V0Q34 36 0 52Q-34 36 -34 0Z", GOLD) +
          path("M-27 -33H27V0Q27 30 0 43Q-27 30 -27 0Z", i % 2 ? "#2857cf" : "#c8324a") +
          path("M0 -26l6 16 16 6-16 6-6 26-6-26-16-6 16-6Z", "#ffe9a0"),
        x,
        428,
        0.9,
      ),
    )
    .join("");

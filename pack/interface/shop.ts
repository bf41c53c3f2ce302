// Pictures of the shop and of rewards: currencies, packs, orbs, containers.
import { darker, type Hex, lighter, mix } from "../art/colour";
import type { Pen } from "./pen";
import { type Draw, type Picture, picturesOf } from "./picture";
import { goldPlate, halo, whole } from "./shapes";
import {
  CHESTS,
  chest,
  coin,
  openedChest,
  orb,
  type Place,
  placed,
  SHARD_COLOURS,
  shard,
} from "./treasures";

/**
 * Draws currencies, packs and chests as markup strings, mostly on square pictures with the width
 * as the only measure. Places are kept as shares of the side and turned into pixels by one helper
 * just before coins, shards or orbs are drawn. Piles come from hand-set lists or from a computed
 * heap, and a list's order is its painting order, so later items lie on top. Where a pack has a
 * chest front, it is painted after the pile to cover its lower part. The loot chest and the level
 * cards are tall and use the height too.
 */
const ui = picturesOf("textures_ui");
const textures = picturesOf("textures");

/** Places as shares of the picture's side, so that one drawing serves several sizes. */
type Share = readonly [x: number, y: number, size: number, turn?: number];

/**
 * On a side of 40 the first coin, [0.4, 0.36, 0.66, -12], lands at 16 and 14.4 with size 26.4; the
 * turn is an angle and is not scaled.
 */
const scaledTo = (side: number, [x, y, size, turn]: Share): Place => ({
  x: x * side,
  y: y * side,
  size: size * side,
  turn,
});

const TWO_COINS: readonly Share[] = [
  [0.4, 0.36, 0.66, -12],
  [0.58, 0.64, 0.74, 8],
];

const gold: Draw = (pen, side) =>
  TWO_COINS.map((share) => coin(pen, scaledTo(side, share))).join("");

const SHARD_CLUSTER: readonly Share[] = [
  [0.3, 0.58, 0.62, -26],
  [0.71, 0.6, 0.56, 28],
  [0.5, 0.49, 0.88, 2],
];

const shards: Draw = (pen, side) =>
  SHARD_CLUSTER.map((share, i) =>
    shard(pen, scaledTo(side, share), SHARD_COLOURS[(i + 1) % 3]!),
  ).join("");

const singleOrb: Draw = (pen, side) => orb(pen, { x: side / 2, y: side / 2, size: side * 1.08 });

/** Heap in rows, the front one lowest; every row is one shorter than the one before it. */
function heapOf(rows: number, size: number): Share[] {
  // Less than half a size, so neighbours crowd together: three rows of size 0.46 step by 0.2024,
  // with the front row at 0.2976, 0.5 and 0.7024.
  const step = size * 0.44;
  // Three rows give counts of 3, 2 and 1, six items in all. The reversal at the end puts the
  // highest row first, so each lower row is painted in front of it.
  return Array.from({ length: rows }, (_, row) => rows - row)
    .flatMap((count, row) =>
      Array.from({ length: count }, (_, i): Share => {
        // Items lean from -23 to 23 across a row; a lone item is handled apart because 0 divided
        // by 0 would make the angle NaN.
        const lean = count === 1 ? 0 : (i / (count - 1) - 0.5) * 46;
        return [0.5 + (i - (count - 1) / 2) * step, 0.78 - row * size * 0.26, size, lean];
      }),
    )
    .reverse();
}

const glowBehind = (pen: Pen, side: number, colour: Hex) =>
  halo(pen, whole(side, side), colour, 0.56);

/** A loose handful first, then ever larger chests that no longer shut. */
function shardPack(level: number): Draw {
  // Levels run from 1 to 6, and this table and the next need an entry for each: rows of 2, 3 and 4
  // mean 3, 6 and 10 shards.
  const rows = [2, 2, 3, 3, 4, 4][level - 1]!;
  const size = [0.6, 0.44, 0.4, 0.4, 0.34, 0.4][level - 1]!;
  // Levels 2 and 3 are drawn smaller within the same picture; from level 4 on the table has run
  // out and the fallback 1 uses the full side.
  const room = [1, 0.7, 0.84][level - 1] ?? 1;
  return (pen, side) => {
    const width = side * room;
    const heap = heapOf(rows, size)
      .map(([x, y, size, turn], i) =>
        shard(pen, scaledTo(width, [x, y - 0.18, size, turn]), SHARD_COLOURS[i % 3]!),
      )
      .join("");
    const box = level > 1 ? openChest(pen, width, level > 4 ? "large" : "small") : "";
    // For level 2 at side 200 the drawing is 140 wide and 60 is left over: it moves 30 to the
    // right and 42 down, which sets it low while the glow still fills the whole picture.
    const rest = side - width;
    return `${glowBehind(pen, side, "#ff7ac0")}<g transform="translate(${rest / 2} ${rest * 0.7})">${heap}${box}</g>`;
  };
}

/** Front of an open chest, to stand before what lies in it. */
function openChest(pen: Pen, side: number, kind: keyof typeof CHESTS): string {
  const { wood, metal, gem } = CHESTS[kind];
  return placed(pen, { x: side / 2, y: side * 0.72, size: side * 0.86 }, () => {
    const strap = (x: number) =>
      pen.shape(`M${x - 6} -9H${x + 6}V27H${x - 6}Z`, metal, {
        material: "gold",
        lineWidth: 1.8,
        shadow: 3,
      });
    return (
      pen.shape("-46 -10!, 46 -10!, 42 27!, -42 27!", wood, {
        shadow: 9,
        lineWidth: 3,
        details: pen.line("M-60 3H60M-60 15H60", darker(wood, 0.5), 2, 0.8),
      }) +
      strap(-28) +
      strap(28) +
      pen.shape("M-49 -14H49V-5H-49Z", metal, { material: "gold", lineWidth: 2.4, shadow: 3 }) +
      pen.shape("0 -12!, 10 0!, 0 13!, -10 0!", gem, { material: "gem", lineWidth: 2.4, shadow: 4 })
    );
  });
}

const ORB_PACKS: Record<string, readonly Share[]> = {
  spherePack_10: [
    [0.36, 0.4, 0.6],
    [0.62, 0.6, 0.68],
  ],
  spherePack_100: [
    [0.33, 0.38, 0.56],
    [0.68, 0.42, 0.56],
    [0.5, 0.66, 0.64],
  ],
  spherePack_500: heapOf(3, 0.46),
  spherePack_5000: heapOf(4, 0.38),
  spherePack_10000: heapOf(4, 0.38),
};

function orbPack(name: string): Draw {
  return (pen, side) => {
    const isLargest = name === "spherePack_10000";
    // The largest heap is raised by 0.16, its front row from 0.78 to 0.62, to keep orbs in sight
    // above the chest front painted after it. The lean from the heap is dropped here.
    const orbs = ORB_PACKS[name]!.map(([x, y, size]) =>
      orb(pen, scaledTo(side, [x, y - (isLargest ? 0.16 : 0), size])),
    ).join("");
    return (
      glowBehind(pen, side, "#4fc8ff") + orbs + (isLargest ? openChest(pen, side, "large") : "")
    );
  };
}

const container =
  (kind: keyof typeof CHESTS): Draw =>
  (pen, side) =>
    glowBehind(pen, side, kind === "large" ? "#ffc23d" : "#7fc0ff") +
    chest(
      pen,
      { x: side / 2, y: side * 0.52, size: side * (kind === "large" ? 0.95 : 0.78) },
      CHESTS[kind],
    );

/**
 * These are shares of the whole picture, not of the chest, so moving or resizing the chest means
 * adjusting them and the shards by hand.
 */
const COINS_IN_CHEST: readonly Share[] = [
  [0.44, 0.535, 0.15, -24],
  [0.58, 0.54, 0.15, 20],
  [0.28, 0.585, 0.15, -14],
  [0.72, 0.585, 0.15, 16],
  [0.39, 0.59, 0.16, 8],
  [0.62, 0.595, 0.16, -10],
  [0.5, 0.575, 0.16, 0],
];

const SHARDS_IN_CHEST: readonly Share[] = [
  [0.34, 0.52, 0.2, -24],
  [0.67, 0.515, 0.22, 22],
  [0.51, 0.46, 0.24, 3],
];

const SPARKLES = [
  [0.2, 0.36, 0.035],
  [0.36, 0.27, 0.025],
  [0.68, 0.3, 0.04],
  [0.84, 0.45, 0.025],
] as const;

const openedContainer =
  (kind: keyof typeof CHESTS): Draw =>
  (pen, side) => {
    const gems = kind === "large" ? SHARDS_IN_CHEST : [];
    // Shards come first, so the coins are painted over them. Their colour index does not wrap, so
    // a fourth shard would need a fourth colour.
    const heap = [
      ...gems.map((share, i) => shard(pen, scaledTo(side, share), SHARD_COLOURS[i]!)),
      ...COINS_IN_CHEST.map((share) => coin(pen, scaledTo(side, share))),
    ];
    const sparkles = SPARKLES.map(([x, y, size]) =>
      placed(pen, scaledTo(side, [x, y, size * 2, 0]), () =>
        pen.fill("0 -50!, 10 -10!, 50 0!, 10 10!, 0 50!, -10 10!, -50 0!, -10 -10!", "#fffbe0"),
      ),
    );
    return (
      glowBehind(pen, side, "#ffc23d") +
      pen.ellipse(side / 2, side * 0.925, side * 0.4, side * 0.04, "#0a0620", 0.45) +
      openedChest(pen, scaledTo(side, [0.5, 0.56, 0.76, 0]), CHESTS[kind], heap.join("")) +
      sparkles.join("")
    );
  };

/** Rays of light stand over the chest that waits after a mission. */
function lootContainer(pen: Pen, width: number, height: number): string {
  const middle = width / 2;
  const foot = height * 0.62;
  const light = pen.down(["#fff6d800", ["#ffe9a0b0", 0.45], "#ffe08af0"]);
  const rays = [-34, -17, 0, 17, 34]
    .map((turn, i) => {
      // Positions 0, 2 and 4 are the wide rays, 52 across at the top, against 32 for the two
      // between them. All turn about the same foot point, which the chest painted last covers.
      const half = i % 2 ? 16 : 26;
      return `<path d="M${middle - 8} ${foot}L${middle - half} 0H${middle + half}L${middle + 8} ${foot}Z" transform="rotate(${turn} ${middle} ${foot})" fill="${light}"/>`;
    })
    .join("");
  return (
    pen.ellipse(middle, height * 0.88, width * 0.46, 24, "#0a0620", 0.4) +
    pen.ellipse(
      middle,
      foot,
      width * 0.5,
      height * 0.3,
      pen.around(["#ffd97aa0", ["#ffb02e50", 0.55], "#ffb02e00"]),
    ) +
    pen.blurred(rays, 3) +
    chest(pen, { x: middle, y: height * 0.66, size: width * 0.92 }, CHESTS.large)
  );
}

/** Cards of the eight levels of containers: the higher, the warmer and richer. */
const LEVEL_COLOURS: readonly Hex[] = [
  "#4d6a8c",
  "#2f7d5a",
  "#2a78b8",
  "#3d55c8",
  "#7a3fc8",
  "#b8388c",
  "#c8402e",
  "#d08a1a",
];

function levelCard(colour: Hex): Draw {
  return (pen, width, height) => {
    // Twelve rays at 30 degrees close the circle. At 230 by 490 their ends lie 436.4 from the
    // centre, past the farthest corner at about 334, so none ends in view; the clip keeps them off
    // the gold rim.
    const rays = Array.from(
      { length: 12 },
      (_, i) =>
        `<path d="M${width / 2} ${height * 0.36}L${width / 2 - 34} -260H${width / 2 + 34}Z" transform="rotate(${i * 30} ${width / 2} ${height * 0.36})" fill="#ffffff" fill-opacity=".08"/>`,
    ).join("");
    // The halo's box centres on half the width and 0.36 of the height (0.16 + 0.2), the very point
    // the rays start from, so both must move together.
    return (
      goldPlate(
        pen,
        whole(width, height),
        16,
        pen.down([lighter(colour, 0.18), [colour, 0.4], darker(colour, 0.55)]),
      ) +
      pen.clipped(`M9 9H${width - 9}V${height - 9}H9Z`, rays) +
      halo(
        pen,
        { x: width * 0.06, y: height * 0.16, width: width * 0.88, height: height * 0.4 },
        mix(colour, "#ffffff", 0.55),
        0.6,
      )
    );
  };
}

export const shop: readonly Picture[] = [
  ui("ico_soft", [40, 40], gold),
  ui("ico_hard", [40, 40], shards),
  ui("icons/ico_hard_small", [24, 24], shards),
  ui("ico_sphere_small", [40, 40], singleOrb),
  ui("ico_spher_master_size", [128, 128], singleOrb),
  textures(
    "ui/shop_screens/packs/ico_bank_crystal_1",
    [128, 128],
    (pen, side, height) => glowBehind(pen, side, "#ff7ac0") + shards(pen, side, height),
  ),
  textures(
    "ui/shop_screens/packs/ico_bank_gold1",
    [128, 128],
    (pen, side, height) => glowBehind(pen, side, "#ffc23d") + gold(pen, side, height),
  ),
  ...[1, 2, 3, 4, 5, 6].map((level) =>
    ui(`shop/ico_bank_crystal_0${level}`, [200, 200], shardPack(level)),
  ),
  ...Object.keys(ORB_PACKS).map((name) => ui(name, [200, 200], orbPack(name))),
  ui("contSmall", [200, 200], container("small")),
  ui("contLarge", [200, 200], container("large")),
  ui("contSmall_open", [440, 440], openedContainer("small")),
  ui("contLarge_open", [440, 440], openedContainer("large")),
  ui("ico_box_big", [270, 380], lootContainer),
  ...LEVEL_COLOURS.map((colour, i) => ui(`fr_cont_${i + 1}`, [230, 490], levelCard(colour))),
];

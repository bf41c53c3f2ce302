// Pictures that only the layouts need, drawn to the size of their widgets.
import { darker, type Hex, lighter } from "../../art/colour";
import { INK } from "../../art/ink";
import { type Draw, packFileOf, picturesOf, type Size } from "../../interface/picture";
import {
  badge,
  boxRect,
  chip,
  goldPlate,
  halo,
  inside,
  outline,
  roundedPath,
  whole,
} from "../../interface/shapes";
import { GOLD, GOLD_RIM } from "../../interface/theme";

/**
 * The path given to `ui` is what layouts write after the colon: "marks/beams" is shown by `beams`
 * in dialogs.ts as "textures_ui:marks/beams". Renaming one here means changing the layouts that
 * name it.
 */
const ui = picturesOf("textures_ui");

/** A gold glow around a tile, open in the middle. */
const tileGlow: Draw = (pen, width, height) => {
  // The ring runs 5 in from the edge, so even the stroke of 7, which reaches 3.5 outwards, leaves
  // 1.5 for its blur. `fill="none"` keeps the middle open.
  const ring = (colour: string, line: number, opacity = 1) =>
    `<rect x="5" y="5" width="${width - 10}" height="${height - 10}" rx="13" fill="none" stroke="${colour}" stroke-width="${line}" opacity="${opacity}"/>`;
  // The wide blurred ring comes first and the thin sharp one after it, because what is drawn later
  // lies on top.
  return pen.blurred(ring("#ffe27a", 7, 0.95), 2.2) + ring("#fff7d0", 3.5);
};

/** The rank in a wreath, with light around it; the number is set upon it. */
const rankMedal: Draw = (pen, width, height) => {
  // Only the centre and the halo follow the picture's size. The wreath of 196 and the chips of 72
  // and 62 are fixed, so a new size in `pictures` needs new numbers here too. The smaller blue
  // chip comes last, which leaves the gold one visible as its rim.
  const x = width / 2;
  const y = height / 2;
  return (
    halo(pen, whole(width, height), "#ffd35a", 0.7) +
    pen.icon("laurels", x - 98, y - 94, 196, "#ffc23d", { lineWidth: 7 }) +
    chip(pen, x, y, 72, "#f0a52c") +
    chip(pen, x, y, 62, "#2857cf")
  );
};

/** The same chip in the size of a heading. */
const rankChip: Draw = (pen, width, height) =>
  chip(pen, width / 2, height / 2, width * 0.43, "#f0a52c") +
  chip(pen, width / 2, height / 2, width * 0.36, "#2857cf");

/** Light, so that a number in the colour of any class can be read on it. */
const levelPlate: Draw = (pen, width, height) =>
  boxRect(pen, whole(width, height), 10, INK) +
  boxRect(pen, inside(whole(width, height), 2), 8, pen.down(["#ffffff", "#fff3d0"]));

const namePlate: Draw = (pen, width, height) =>
  goldPlate(pen, whole(width, height), 12, pen.down(["#7a4fd0", "#4a2aa8", "#351d80"]));

// ───────── acts ─────────

const CARD: Size = [346, 460];

/** Only the rim, to lie over a picture. */
function rim(width: number, height: number, radius: number, gold: string): string {
  // Inset by half of the ink's stroke of 10, so that its outer half ends at the picture's edge and
  // isn't cut. The gold stroke of 5 on the same path leaves 2.5 of ink on either side.
  const box = inside(whole(width, height), 5);
  return outline(box, radius, INK, 10) + outline(box, radius, gold, 5);
}

/** The picture is stretched a little beyond the card: light around a gold edge. */
const litCardFrame: Draw = (pen, width, height) => {
  const box = inside(whole(width, height), 14);
  return (
    pen.blurred(outline(box, 24, "#ffe27a", 13), 5) +
    outline(box, 22, INK, 12) +
    outline(box, 22, pen.down(GOLD_RIM), 7) +
    outline(inside(box, -1.5), 23, "#fff7d0", 1.6)
  );
};

/** Wedges from the middle to the edge. */
function wedges(width: number, height: number): string {
  const [x, y] = [width / 2, height / 2];
  // Fourteen wedges stand about 0.45 radians apart and are 0.18 wide, so light fills some two
  // fifths of the circle.
  return Array.from({ length: 14 }, (_, i) => {
    // The 0.2 turns the whole star, so that the first wedge spans 0.11 to 0.29 instead of lying
    // level.
    const angle = (i / 14) * 2 * Math.PI + 0.2;
    // Width and height are scaled apart: at 200 by 242 the corners lie on an ellipse with radii
    // 100 and 121.
    const corner = (turn: number) =>
      `${x + Math.cos(angle + turn) * width * 0.5} ${y + Math.sin(angle + turn) * height * 0.5}`;
    // Each wedge is a closed triangle from the middle. Joined, they make the data of a single
    // path, so the caller gives them one fill.
    return `M${x} ${y}L${corner(-0.09)}L${corner(0.09)}Z`;
  }).join("");
}

/** Faint enough to lie under a picture on any panel. */
const beams: Draw = (pen, width, height) => {
  // The last two hex digits are opacity: about 75% in the middle, 31% halfway and none at 0.95, so
  // the light is gone before the wedges end.
  const light = pen.around(["#ffe9a0c0", ["#ffd35a50", 0.5], ["#ffc23d00", 0.95]]);
  return pen.blurred(`<path d="${wedges(width, height)}" fill="${light}"/>`, 1.5);
};

/** Beams of light behind the card. */
const cardGlow: Draw = (pen, width, height) => {
  // Stronger than in `beams`, but the path's opacity of .8 also counts: the middle shows at 80%
  // and the stop at 0.55 at about 64%.
  const light = pen.around(["#ffe9a0ff", ["#ffd35acc", 0.55], "#ffc23d00"]);
  return (
    halo(pen, whole(width, height), "#ffd35a", 0.85) +
    pen.blurred(`<path d="${wedges(width, height)}" fill="${light}" opacity=".8"/>`, 3)
  );
};

const closedCard: Draw = (pen, width, height) => {
  const box = whole(width, height);
  const field = inside(box, 9);
  const [x, y] = [width / 2, height / 2];
  // Nine rows of 50 make 450, enough for the field's height of 442 on a card of 460. The clip
  // below cuts off the rest.
  const stones = Array.from({ length: 9 }, (_, row) => {
    const top = field.y + row * 50;
    // Odd rows move left by 42, half the step of 84, so the joints are staggered. Five columns
    // still reach 378 from the field's left edge, past its width of 328. Stones of 80 by 46 leave
    // joints 4 wide.
    return Array.from({ length: 5 }, (_, column) =>
      pen.rect(field.x + column * 84 - (row % 2) * 42 + 2, top + 2, 80, 46, 7, "#8fa0e0", 0.07),
    ).join("");
  }).join("");
  // Drawn from back to front: each box covers the middle of the one before and leaves a band of
  // it, 3 of ink, 4 of grey, 2 of ink. The padlock comes last, outside the clip, so it lies over
  // the portal.
  return (
    boxRect(pen, box, 20, INK) +
    boxRect(pen, inside(box, 3), 17, pen.down(["#7f8ab0", "#4a5278", "#363c60"])) +
    boxRect(pen, inside(box, 7), 14, INK) +
    boxRect(pen, field, 12, pen.down(["#2b2f5e", "#1d1f47", "#141532"])) +
    pen.clipped(
      roundedPath(field, 12),
      stones +
        halo(pen, { x: x - 170, y: y - 170, width: 340, height: 340 }, "#6f7fe0", 0.55) +
        pen.icon("portal", x - 120, y - 128, 240, "#4d558c", { lineWidth: 6, line: "#12132c" }),
    ) +
    pen.icon("padlock", x - 52, y - 58, 104, "#ffc23d", { lineWidth: 8 })
  );
};

/** Where a picture ends beside the map: a golden bar and its shadow. */
const illustrationEdge: Draw = (pen, width, height) =>
  pen.rect(
    12,
    0,
    width - 12,
    height,
    0,
    pen.across(["#0a0620d0", ["#0a062060", 0.4], "#0a062000"]),
  ) +
  pen.rect(0, 0, 14, height, 0, INK) +
  pen.rect(3, 0, 8, height, 0, pen.across(GOLD));

// ───────── shop ─────────

const goodsCard: Draw = (pen, width, height) =>
  goldPlate(
    pen,
    whole(width, height),
    18,
    pen.down(["#4a55b0", "#30367a", ["#1e2052", 0.8], "#1a1b42"]),
  );

const levelLine: Draw = (pen, width, height) =>
  goldPlate(pen, whole(width, height), 16, pen.down(["#5a35c8", "#3a1c80", "#2a1460"]));

// ───────── hall of fame and chat ─────────

const MEDALS: readonly (readonly [rim: readonly Hex[], field: Hex])[] = [
  [["#fff3b8", "#f0b02c", "#b0621c"], "#2857cf"],
  [["#ffffff", "#b9c6e0", "#66739c"], "#4a5a9a"],
  [["#ffd9b0", "#d0803a", "#7a3a18"], "#8a3a1c"],
];

/**
 * Each medal gives two pictures, numbered from 1 by its position in `MEDALS`: the first entry
 * makes frame_1 and place_1. Reordering the entries changes which place gets which colours. Here
 * `rim` is the medal's colours and hides the function of that name.
 */
const MEDAL_PICTURES = MEDALS.flatMap(([rim, field], i) => [
  ui(`leaderboard/frame_${i + 1}`, [160, 160], (pen, size) => {
    // Only the width is taken, for both sides, so these pictures must be listed as squares.
    const box = whole(size, size);
    return (
      boxRect(pen, box, 23, INK) +
      boxRect(pen, inside(box, 3), 20, pen.down(rim)) +
      boxRect(pen, inside(box, 11), 13, INK) +
      boxRect(
        pen,
        inside(box, 13),
        11,
        pen.around([lighter(field, 0.35), darker(field, 0.45)], 0.4, 0.75),
      )
    );
  }),
  ui(
    `leaderboard/place_${i + 1}`,
    [52, 52],
    (pen, size) =>
      badge(pen, size / 2, size / 2, size / 2 - 1, field, rim) +
      pen.text(size / 2, size * 0.69, String(i + 1), 28),
  ),
]);

/**
 * At 24 by 28 the line is 4.8 thick and its round ends reach 2.4 further. The upper end, at 3.92,
 * therefore stays within the picture.
 */
const chevron: Draw = (_pen, width, height) =>
  `<path d="M${width * 0.3} ${height * 0.14}L${width * 0.7} ${height / 2}L${width * 0.3} ${height * 0.86}" fill="none" stroke="#98a3d8" stroke-width="${width * 0.2}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Hangs from the lower edge of the player's own balloon, whose lines it breaks. */
const balloonTail: Draw = (pen) =>
  pen.fill("M2 3.5H25L23 16Z", INK) +
  pen.fill("M4.5 1.5H23L21.2 12.2Z", "#7bd04a") +
  pen.fill("M7 0H21.2L19.6 9Z", "#c4f2a3");

/**
 * A drawing becomes a pack file only through an entry here. The size beside it is what the drawing
 * receives, but `balloonTail` and the scroll pictures use fixed coordinates, so theirs can't be
 * changed alone. The plain frame and the closed card share `CARD` to fit the same place.
 */
export const pictures = [
  ui("frames/tile_selected", [198, 103], tileGlow),
  ui("frames/scroll_track", [8, 8], (pen) => pen.rect(0, 0, 8, 8, 3.5, INK, 0.6)),
  ui("frames/scroll_thumb", [8, 8], (pen) => pen.rect(0.5, 0.5, 7, 7, 3, "#ffd35a")),
  ui("marks/beams", [320, 320], beams),
  ui("marks/level_plate", [40, 32], levelPlate),
  ui("marks/rank_medal", [330, 190], rankMedal),
  ui("marks/rank_chip", [62, 62], rankChip),
  ui("frames/fr_name_plate", [64, 50], namePlate),
  ui("arcs/card_frame", CARD, (pen, width, height) =>
    rim(width, height, 18, pen.down(["#aab6d8", "#6f7ca8", "#4a5480"])),
  ),
  ui("arcs/card_frame_lit", [366, 480], litCardFrame),
  ui("arcs/card_glow", [200, 242], cardGlow),
  ui("arcs/card_closed", CARD, closedCard),
  ui("arcs/snapshot_frame", [176, 104], (pen, width, height) =>
    rim(width, height, 10, pen.down(GOLD)),
  ),
  ...MEDAL_PICTURES,
  ui("leaderboard/chevron", [24, 28], chevron),
  ui("icons/ico_members", [40, 40], (pen) => pen.icon("three-friends", 1, 1, 38, "#9fd0ff")),
  ui("marks/balloon_tail", [26, 16], balloonTail),
  ui("shop/card", [230, 490], goodsCard),
  ui("shop/face_frame", [72, 72], (pen, size) => rim(size, size, 8, pen.down(GOLD))),
  ui("shop/level_line", [480, 98], levelLine),
  ui("map/illustration_edge", [60, 64], illustrationEdge),
].map(packFileOf);

// Marks of the campaign and of the social screens: waypoints, headers.
import { darker, lighter } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "./pen";
import { type Draw, type Picture, picturesOf, type Size } from "./picture";
import { boxRect, goldPlate, halo, inside, whole } from "./shapes";
import { BARS, GOLD } from "./theme";

const ui = picturesOf("textures_ui");
const textures = picturesOf("textures");

/** Points left, to the gate of another act. */
const gateArrow: Draw = (pen, width, height) => {
  // The tip is at the left, the barbs stand at half the width, and the shaft fills the height from
  // 30 to 70 percent. At 92 by 81 that puts the tip at 6, 40.5, the barbs at x 46 and the shaft
  // between y 24.3 and 56.7. The fixed margins of 6 to 8 leave space for outline and glow.
  const head = `M6 ${height / 2}L${width * 0.5} 7V${height * 0.3}H${width - 8}V${height * 0.7}H${width * 0.5}V${height - 7}Z`;
  // The blurred copy goes first, to shine out from behind the arrow. The white line is an open
  // path along the upper edges only, so it reads as light from above.
  return (
    pen.blurred(pen.fill(head, "#ffc23d", 0.7), 5) +
    pen.inked(head, pen.down(BARS.yellow), 3.5) +
    `<path d="M13 ${height / 2}L${width * 0.46} 17V${height * 0.35}H${width - 13}" fill="none" stroke="#ffffff" stroke-width="2.4" stroke-linejoin="round" opacity=".8"/>`
  );
};

/**
 * Must stay square: `waypoint` is handed only the first side and uses it for both.
 */
const WAYPOINT: Size = [41, 41];

/** A passed fight; the bar on its side meets the bar of the neighbour. */
function waypoint(
  pen: Pen,
  size: number,
  joins: { left?: boolean; right?: boolean } | undefined,
): string {
  const middle = size / 2;
  // A green band of 7 on a dark one of 12 leaves 2.5 of outline above and below. The separate line
  // picture further down uses the same two heights, so change them together or the joints will
  // show a step.
  const bar = (x1: number, x2: number) =>
    pen.rect(x1, middle - 6, x2 - x1, 12, 0, INK) +
    pen.rect(x1, middle - 3.5, x2 - x1, 7, 0, pen.down(BARS.green));
  // Undefined means not yet passed, while an empty object means passed without neighbours. The two
  // must not be merged, though neither draws a bar.
  const isPassed = joins !== undefined;
  const field = isPassed ? "#2f9d4c" : "#3a3f6e";
  // The bars run from the middle to the edge of the picture and come first, so that the discs
  // cover their inner ends. The discs shrink from 17 to 15, 11.5 and 10, which leaves rings of
  // ink, metal and ink around the field.
  return (
    (joins?.left ? bar(0, middle) : "") +
    (joins?.right ? bar(middle, size) : "") +
    pen.ellipse(middle, middle, 17, 17, INK) +
    pen.ellipse(middle, middle, 15, 15, pen.down(isPassed ? GOLD : ["#9fabc6", "#5b6592"])) +
    pen.ellipse(middle, middle, 11.5, 11.5, INK) +
    pen.ellipse(
      middle,
      middle,
      10,
      10,
      pen.around([lighter(field, 0.35), darker(field, 0.3)], 0.35, 0.75),
    ) +
    (isPassed
      ? pen.icon("check-mark", middle - 8, middle - 8, 16, "#ffffff", { lineWidth: 2.4 })
      : pen.icon("crossed-swords", middle - 7.5, middle - 7.5, 15, "#b9c2e0", { lineWidth: 2 }))
  );
}

/**
 * The names tell the place in the row, the flags the side of the bar: the left end joins to its
 * right, the right end to its left, and the middle one to both.
 */
const progress: Picture[] = [
  ...Object.entries({
    ico_fight_incomplete: undefined,
    ico_fight_complete: {},
    ico_fight_complete_left: { right: true },
    ico_fight_complete_middle: { left: true, right: true },
    ico_fight_complete_right: { left: true },
  }).map(([name, joins]) =>
    textures(`ui/mission_progress/${name}`, WAYPOINT, (pen, size) => waypoint(pen, size, joins)),
  ),
  textures(
    "ui/mission_progress/ico_fight_complete_line",
    [64, 20],
    (pen, width) =>
      pen.rect(0, 4, width, 12, 0, INK) + pen.rect(0, 6.5, width, 7, 0, pen.down(BARS.green)),
  ),
  textures(
    "ui/mission_progress/ico_fight_incomplete_path",
    [16, 16],
    (pen) => pen.ellipse(8, 8, 5, 5, INK) + pen.ellipse(8, 8, 3.2, 3.2, "#98a3c4"),
  ),
];

/** Shade at the left edge, darkest at the rim. */
const sideShade: Draw = (pen, width, height) =>
  pen.rect(0, 0, width, height, 0, pen.across(["#0a0620f0", ["#0a0620b8", 0.45], "#0a062000"]));

/**
 * The halo is painted over the plate and given as shares of the card: at 199 by 274 it starts at
 * about 16, 27 and measures 167 by 164, which keeps it off the lowest part.
 */
const card: Draw = (pen, width, height) =>
  goldPlate(pen, whole(width, height), 15, pen.down(["#4a55b0", "#30367a", "#1e2052"])) +
  halo(
    pen,
    { x: width * 0.08, y: height * 0.1, width: width * 0.84, height: height * 0.6 },
    "#8fb0ff",
    0.5,
  );

const levelLine: Draw = (pen, width, height) =>
  goldPlate(pen, whole(width, height), 16, pen.down(["#4d5370", "#363b56"]));

/**
 * Takes one side for both, so its entry in the list below must be square.
 */
const clanFrame: Draw = (pen, size) =>
  goldPlate(pen, whole(size, size), 20, pen.around(["#5a4fc0", "#2a2468"], 0.4, 0.75));

const nobody: Draw = (pen, width, height) => {
  // The inner box is 4 smaller on each side and its corner radius drops by the same 4, from 18 to
  // 14, so the dark rim keeps its width round the corners. The helm of 100 is centred by taking
  // off 50; it does not scale with the picture.
  const box = whole(width, height);
  return (
    boxRect(pen, box, 18, INK) +
    boxRect(
      pen,
      inside(box, 4),
      14,
      pen.around(["#ffb84a", ["#e0603a", 0.6], "#9a2c48"], 0.4, 0.75),
    ) +
    pen.icon("visored-helm", width / 2 - 50, height / 2 - 50, 100, "#ffe9b0", { lineWidth: 7 })
  );
};

/** Locked hero: a dark plate with a lock, laid over the avatar. */
const heroLock: Draw = (pen, width, height) => {
  const box = inside(whole(width, height), 1);
  // The plate is let through at 0.62, so the avatar below still shows. The lock has a fixed size
  // of 54 and sits one unit above the middle: at 188 by 95 it covers y 19.5 to 73.5.
  return (
    boxRect(pen, box, 14, "#0a0620", 0.62) +
    pen.icon("padlock", width / 2 - 27, height / 2 - 28, 54, "#ffc23d", { lineWidth: 5 })
  );
};

/**
 * Only what is listed here leaves the module, so a new drawing needs an entry with its name and
 * its width and height. The thin line is clear at both ends and strongest at 0.7 of its height.
 */
export const campaign: readonly Picture[] = [
  ...progress,
  textures("ui/campaign_map/icon_navig_glow", [92, 81], gateArrow),
  textures("ui/campaign_map/arc_info/hl_map_shadow_left", [256, 192], sideShade),
  textures("ui/mission_preview/line_thin_gray", [4, 64], (pen, width, height) =>
    pen.rect(
      0,
      0,
      width,
      height,
      0,
      pen.down(["#aab6f500", ["#aab6f5", 0.3], ["#aab6f5", 0.7], "#aab6f500"]),
      0.8,
    ),
  ),
  textures("ui/leaderboard/clan_avatar_bg_large", [160, 160], clanFrame),
  textures("ui/leaderboard/ico_avatar_empty", [128, 128], nobody),
  textures("ui/heroes_collection/ico_lock_heroes", [188, 95], heroLock),
  ui("fr_energy", [199, 274], card),
  ui("fr_lvl_no_active", [480, 98], levelLine),
];

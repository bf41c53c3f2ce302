// The interface that lies over a fight: health bars, status icons, pause, marks for choosing targets.
import { darker, type Hex, lighter, mix } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "./pen";
import { type Picture, picturesOf, type Size } from "./picture";
import { button, chip, goldFrame, halo, inside, panel, whole } from "./shapes";
import { BARS, BUTTONS, ENEMY_SIDE, OWN_SIDE } from "./theme";

const fight = picturesOf("fight");

const CELL: Size = [18, 15];
/** What a unit has lost: present, but quieter than what it still has. */
const LOST: readonly Hex[] = ["#a8344c", "#64182f"];
/**
 * Goes into the bar named yellow, which stands to the blue one as LOST stands to the green.
 */
const LOST_SHIELD: readonly Hex[] = ["#94763a", "#54401f"];

/**
 * A unit's bar is a row of equal cells; the filled one is cut from the right. The dark gap at the
 * right end of each cell counts the health.
 */
function cell(colours: readonly Hex[]) {
  // In a cell of 18 by 15 the colour covers 17 by 11, starting 2 from the top; the last column
  // stays empty, so the ink of the background shows through as the gap. The gloss takes the upper
  // 3.85 of those 11.
  return (pen: Pen, width: number, height: number) =>
    pen.rect(0, 2, width - 1, height - 4, 0, pen.down(colours)) +
    pen.rect(0, 2, width - 1, (height - 4) * 0.35, 0, "#fff", 0.35);
}

/**
 * The background inks its whole cell and the others leave the same edges free, so all must share
 * CELL and the same insets or the gaps no longer meet. For the level icon the group halves
 * everything: the 20 given to the chip lands at 10, the middle of the picture, and 16 becomes 8.
 */
const healthBar: Picture[] = [
  fight(
    "ui/hp_bar/health_bar_full_bg",
    CELL,
    (pen, width, height) =>
      pen.rect(0, 0, width, height, 0, INK) +
      pen.rect(0, 2, width - 1, height - 4, 0, pen.down(["#191838", "#34376e"])),
  ),
  fight("ui/hp_bar/health_bar_full_red", CELL, cell(LOST)),
  fight("ui/hp_bar/health_bar_full_green", CELL, cell(BARS.green)),
  fight("ui/hp_bar/health_bar_full_yellow_4px", CELL, cell(LOST_SHIELD)),
  fight("ui/hp_bar/health_bar_full_blue_4px", CELL, cell(BARS.blue)),
  // Shown much larger than it is listed, so its line is drawn finer.
  fight(
    "icons/level",
    [20, 20],
    (pen, size) => `<g transform="scale(.5)">${chip(pen, size, size, 16, "#2857cf")}</g>`,
  ),
];

const HELPS = "#2f9d4c";
const HURTS = "#c62f4e";

/** Each stands 24 points small over a unit: light sign on a green field when it helps, red when it hurts. */
const STATUS_ICONS: Record<string, readonly [icon: string, field: Hex, sign: Hex]> = {
  eff_infected: ["biohazard", "#8a2fb8", "#e9b5ff"],
  silence: ["silence", HURTS, "#ffffff"],
  focus: ["bullseye", HURTS, "#ffe27a"],
  apDebuff: ["crystal-wand", HURTS, "#e3c8ff"],
  defenceBuff: ["shield", HELPS, "#e4f6ff"],
  attackDebuff: ["broken-axe", HURTS, "#ffe0d0"],
  defenceDebuff: ["broken-shield", HURTS, "#dbe6ff"],
  bleed: ["droplets", HURTS, "#ff9d9d"],
  poison: ["poison-bottle", "#3c7d22", "#c8ff6a"],
  fire: ["flame", "#b33a12", "#ffd04a"],
  attackBuff: ["broadsword", HELPS, "#fff1c0"],
  speed: ["running-shoe", HELPS, "#ffffff"],
  chains: ["crossed-chains", "#55607e", "#e6ecff"],
  stun: ["star-swirl", "#a36a10", "#fff08a"],
  luck: ["clover", HELPS, "#d6ff9a"],
  dorren: ["stone-tower", "#8a6a45", "#f2e2c4"],
};

/**
 * The key is the file name, so renaming one renames its picture. The sign is 17 wide with 3.5 free
 * on both sides, but sits half a point high: 3 above it, 4 below.
 */
const statusIcons = Object.entries(STATUS_ICONS).map(([name, [icon, field, sign]]) =>
  fight(
    `icons/${name}`,
    [24, 24],
    (pen, size) =>
      pen.rect(0, 0, size, size, 6, INK) +
      pen.rect(
        1.5,
        1.5,
        size - 3,
        size - 3,
        4.6,
        pen.down([lighter(field, 0.35), field, darker(field, 0.3)]),
      ) +
      pen.icon(icon, 3.5, 3, size - 7, sign, { lineWidth: 2.2 }),
  ),
);

/** Flat ring on the ground, seen from the side. */
function groundRing(colour: Hex, glow: number) {
  return (pen: Pen, width: number, height: number) => {
    const ring = (rx: number, ry: number, line: number, opacity: number) =>
      `<ellipse cx="${width / 2}" cy="${height / 2}" rx="${rx}" ry="${ry}" fill="none" stroke="${colour}" stroke-width="${line}" opacity="${opacity}"/>`;
    // The ring keeps clear of the edge to leave room for its glow. At 400 by 120 with a glow of
    // 10, ry is 43.2 and the blurred line reaches 10 further, to 53.2 of the 60 available; a
    // larger glow needs a larger picture.
    const rx = width * 0.44;
    const ry = height * 0.36;
    // Two digits of opacity are appended to the colour, so it must be written as # with six
    // digits; a short or named colour would give an invalid one.
    return (
      pen.ellipse(
        width / 2,
        height / 2,
        rx,
        ry,
        pen.around([
          [`${colour}00`, 0.45],
          [`${colour}70`, 1],
        ]),
      ) +
      pen.blurred(ring(rx, ry, glow * 2, 0.7), glow * 0.5) +
      ring(rx, ry, glow, 1) +
      ring(rx * 0.84, ry * 0.84, glow * 0.5, 0.6)
    );
  };
}

/**
 * The keys end the file names, the values paint the marks.
 */
const SIDES: Record<string, Hex> = { green: OWN_SIDE, red: ENEMY_SIDE };

/** Where a shot will go: a ring with four teeth inside a slowly turning outer ring. */
function aimCentre(colour: Hex) {
  return (pen: Pen, size: number) => {
    const middle = size / 2;
    // Without a fill of "none" the circle would be a solid black disc, as SVG fills shapes by
    // default.
    const circle = (radius: number, stroke: string, line: number) =>
      `<circle cx="${middle}" cy="${middle}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${line}"/>`;
    // The teeth carry no colour of their own: they take it from the group around them, so one
    // string serves for the ink and for the coloured layer. Their heights, 8 to 38, are fixed for
    // a picture of 128, where the ring's top lies at about 18 and each tooth crosses it.
    const teeth = [0, 90, 180, 270]
      .map(
        (turn) =>
          `<path d="M${middle - 9} 8H${middle + 9}L${middle} 38Z" transform="rotate(${turn} ${middle} ${middle})"/>`,
      )
      .join("");
    // Both ink layers come before the colours; otherwise the ink of the teeth would cut across the
    // coloured ring. Ink of 14 under a line of 7 leaves a rim of 3.5 on either side.
    return (
      circle(size * 0.36, INK, 14) +
      `<g fill="${INK}" stroke="${INK}" stroke-width="8" stroke-linejoin="round">${teeth}</g>` +
      circle(size * 0.36, mix(colour, "#ffffff", 0.15), 7) +
      `<g fill="${mix(colour, "#ffffff", 0.35)}">${teeth}</g>` +
      pen.ellipse(middle, middle, 6, 6, INK) +
      pen.ellipse(middle, middle, 3.6, 3.6, "#ffffff")
    );
  };
}

function aimSide(colour: Hex) {
  return (_pen: Pen, size: number) => {
    const middle = size / 2;
    const radius = size * 0.44;
    // Dash and gap together are 1.57 radii, a quarter of the circumference of 6.28, so exactly
    // four arcs fit around. Each spans about 60 degrees and each gap about 30, less what the round
    // ends take. Changing one factor means changing the other to keep the sum.
    const arc = (stroke: string, line: number) =>
      `<circle cx="${middle}" cy="${middle}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${line}" stroke-linecap="round" stroke-dasharray="${radius * 1.05} ${radius * 0.52}"/>`;
    return arc(INK, 14) + arc(mix(colour, "#ffffff", 0.1), 7) + arc("#ffffff", 1.6);
  };
}

/**
 * Each side gets the same four pictures, so a new entry in SIDES brings a full set.
 */
const targetMarks = Object.entries(SIDES).flatMap(([side, colour]) => [
  fight(`abilities_using/backlit_${side}`, [340, 292], (pen, width, height) =>
    halo(pen, whole(width, height), colour, 0.52),
  ),
  fight(`abilities_using/bracket_text_${side}`, [48, 48], () => {
    // One corner, the upper left. The ink is 12 wide around a line at 7, so it begins at 1, and
    // its round ends reach just to 48, the picture's edge.
    const corner = (stroke: string, line: number) =>
      `<path d="M7 42V16Q7 7 16 7H42" fill="none" stroke="${stroke}" stroke-width="${line}" stroke-linecap="round"/>`;
    return corner(INK, 12) + corner(colour, 6) + corner("#ffffff", 1.6);
  }),
  fight(`abilities_using/aim_center_${side}`, [128, 128], aimCentre(colour)),
  fight(`abilities_using/aim_side_${side}`, [192, 192], aimSide(colour)),
]);

/**
 * The larger ring has a thicker glow, 18 against 10, so that both keep similar proportions.
 */
const chosenUnits: Picture[] = [
  fight("abilities_using/choose_shadow_goes", [400, 120], groundRing("#ffd23a", 10)),
  fight("abilities_using/choose_shadow_all", [600, 180], groundRing("#ffffff", 18)),
  fight("abilities_using/darkening_2", [64, 36], (pen, width, height) =>
    pen.rect(0, 0, width, height, 0, "#0a0620", 0.62),
  ),
];

/** Soft and dark in the middle, gone before the edge. */
export function groundShadow(pen: Pen, width: number, height: number): string {
  // All three stops share one colour and differ in opacity alone, from about 66% through 50% to
  // nothing. As the last stop is the ellipse's rim, no edge shows.
  const fill = pen.around([
    ["#120a26a8", 0.1],
    ["#120a2680", 0.55],
    ["#120a2600", 1],
  ]);
  return pen.ellipse(width / 2, height / 2, width / 2, height / 2, fill);
}

/**
 * The name fr_ability also occurs among the controls, in textures_ui: that is a separate picture
 * with its own size, and a change to one leaves the other as it was.
 */
export const fightInterface: readonly Picture[] = [
  ...healthBar,
  ...statusIcons,
  ...targetMarks,
  ...chosenUnits,
  fight("shadow", [128, 36], groundShadow),
  fight("fr_ability", [100, 100], (pen, size) =>
    goldFrame(pen, inside(whole(size, size), 4.5), 15),
  ),
  fight("ui/fr_abilities", [130, 360], (pen, width, height) =>
    panel(pen, whole(width, height), { studs: false }),
  ),
  fight("ui/pause", [64, 64], (pen, width, height) => {
    // The grey lies 2 beyond the white at the left, right and top but 3 below, which gives the bar
    // some weight. With x at 20 and 35 the pair spans 18 to 46, centred in 64.
    const bar = (x: number) =>
      pen.rect(x - 2, 15, 13, 28, 4, BUTTONS.grey[3]) + pen.rect(x, 17, 9, 23, 2.5, "#ffffff");
    return (
      button(pen, { x: 2, y: 2, width: width - 4, height: height - 4 }, BUTTONS.grey) +
      bar(20) +
      bar(35)
    );
  }),
];

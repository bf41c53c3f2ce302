// What heroes stand on and in: podiums, lights, highlights around things to touch.
import { darker, type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import { seededRandom } from "../art/path";
import { groundShadow } from "./fight";
import { type Draw, type Picture, picturesOf, type Size } from "./picture";
import { halo, inside, outline, whole } from "./shapes";

const ui = picturesOf("textures_ui");
const textures = picturesOf("textures");

const PODIUM: Size = [256, 80];
/** Podiums are shown larger than they are drawn. */
const PODIUM_DENSITY = 2;

/** Round stone step; the hero's feet are a little above the middle of the picture. */
function podium(stone: Hex, trim: Hex, light?: Hex): Draw {
  // `light` fills the inner disc in place of the thin dark ring. Two digits of opacity are
  // appended to it, so it must be a colour of the form #rrggbb.
  return (pen) => {
    // Drawn in PODIUM's own 256 x 80 and not in the size of the picture; the group at the end
    // scales it up.
    const [width, height] = PODIUM;
    const x = width / 2;
    // The shares must fit the height together: y = 31.2, ry = 26.4 and depth = 16, so the shadow,
    // 3 lower and 2 larger, ends at 78.6 of 80. In width it reaches 124.3 of the 128 on each side.
    const y = height * 0.39;
    const rx = width * 0.47;
    const ry = height * 0.33;
    const depth = height * 0.2;
    const ring = (share: number, colour: Hex, line: number, opacity = 1) =>
      `<ellipse cx="${x}" cy="${y}" rx="${rx * share}" ry="${ry * share}" fill="none" stroke="${colour}" stroke-width="${line}" opacity="${opacity}"/>`;
    // Down the left edge, along the front half of the ellipse and up the right edge. The straight
    // line that closes it at `y` is covered by the top face, which is painted later.
    const side = `M${x - rx} ${y}V${y + depth}A${rx} ${ry} 0 0 0 ${x + rx} ${y + depth}V${y}Z`;
    // Painted from back to front: shadow, side, trim along the side, then an ink ellipse 1.6
    // larger than the top face, of which only the rim stays visible as an outline.
    const drawing =
      pen.ellipse(x, y + depth + 3, rx + 4, ry + 2, "#0a0620", 0.35) +
      pen.inked(
        side,
        pen.across([darker(stone, 0.45), [darker(stone, 0.15), 0.45], darker(stone, 0.5)]),
        1.6,
      ) +
      `<path d="M${x - rx} ${y + depth * 0.55}A${rx} ${ry} 0 0 0 ${x + rx} ${y + depth * 0.55}" fill="none" stroke="${trim}" stroke-width="3"/>` +
      pen.ellipse(x, y, rx + 1.6, ry + 1.6, INK) +
      pen.ellipse(x, y, rx, ry, pen.down([lighter(stone, 0.3), stone, darker(stone, 0.22)])) +
      ring(0.985, lighter(stone, 0.6), 1.4, 0.8) +
      ring(0.78, trim, 2.2) +
      (light
        ? pen.ellipse(x, y, rx * 0.76, ry * 0.76, pen.around([`${light}d0`, `${light}10`]))
        : ring(0.74, darker(stone, 0.35), 1));
    return `<g transform="scale(${PODIUM_DENSITY})">${drawing}</g>`;
  };
}

/** Sparks that rise in a column of light; `seed` keeps every picture its own. */
function risingLight(colour: Hex, sparks: number, seed: number): Draw {
  return (pen, width, height) => {
    // The generator starts from `seed` at each drawing, so the same picture comes out every time.
    // Each spark takes three numbers in the order y, x, size; changing that order moves them all.
    const random = seededRandom(seed);
    const column = pen.ellipse(
      width / 2,
      height,
      width * 0.46,
      height * 0.94,
      pen.around([`${colour}70`, [`${colour}38`, 0.5], `${colour}00`]),
    );
    const dots = Array.from({ length: sparks }, () => {
      const y = height * (0.08 + random() * 0.84);
      const x = width * (0.5 + (random() - 0.5) * 0.74);
      // Sparks shrink as they rise: the second factor is about 1.14 at the lowest place (0.92 of
      // the height) and 0.46 at the highest (0.08).
      const size = (1.2 + random() * 2.6) * (0.4 + (y / height) * 0.8);
      return (
        pen.ellipse(x, y, size * 2.2, size * 2.2, colour, 0.28) +
        pen.ellipse(x, y, size, size, lighter(colour, 0.8), 0.95)
      );
    });
    return column + dots.join("");
  };
}

/** Wide rays behind the hero in the middle. */
const backlight: Draw = (pen, width, height) => {
  // Degrees by which each ray is turned about the middle of the bottom edge, so they fan out from
  // one point. They are joined before the blur, which therefore runs once over all of them.
  const rays = [-8, -4, 0, 4, 8]
    .map(
      (turn) =>
        `<path d="M${width / 2 - 6} ${height}L${width / 2 - 7} 0H${width / 2 + 7}L${width / 2 + 6} ${height}Z" transform="rotate(${turn} ${width / 2} ${height})" fill="${pen.down(["#ffe9a000", ["#ffe9a050", 0.4], "#fff6d8c0"])}"/>`,
    )
    .join("");
  return (
    pen.ellipse(
      width / 2,
      height * 0.6,
      width * 0.5,
      height * 0.42,
      pen.around(["#ffe08a80", ["#ffc23d38", 0.55], "#ffc23d00"]),
    ) + pen.blurred(rays, 2)
  );
};

const softLight =
  (colour: Hex): Draw =>
  (pen, width, height) =>
    halo(pen, whole(width, height), colour, 0.68);

/** Stretched to any shape, so it fades evenly on all sides. */
const touchHere: Draw = (pen, size) => {
  // Only the width is taken and used for both sides, so the picture has to be square. The inset of
  // 18 leaves room for the 16 wide line and its blur; the two sharp lines follow the same path on
  // top.
  const ring = (colour: Hex, line: number) =>
    outline(inside(whole(size, size), 18), size * 0.24, colour, line);
  return pen.blurred(ring("#ffc23d", 16), 5) + ring("#ffe27a", 6) + ring("#ffffff", 2.2);
};

/**
 * 512 x 160: it must grow with the same factor as the drawing in `podium`, or the step would be
 * cut off or leave part of the file empty.
 */
const PODIUM_FILE: Size = [PODIUM[0] * PODIUM_DENSITY, PODIUM[1] * PODIUM_DENSITY];

const podiums: Picture[] = [
  textures("ui/team_select/new/hl_slot_podium", PODIUM_FILE, podium("#7a5ab8", "#f0ab2a")),
  textures(
    "ui/fight_results/win/hl_slot_podium_win",
    PODIUM_FILE,
    podium("#c8862a", "#fff0b4", "#fff3c0"),
  ),
  textures("ui/fight_results/hl_slot_podium_lose", PODIUM_FILE, podium("#5d6484", "#8b98ab")),
  textures(
    "ui/new_hero/hl_slot_podium_new_hero",
    PODIUM_FILE,
    podium("#3f6be0", "#8fe6ff", "#a8f0ff"),
  ),
];

/**
 * The sparks have a different seed in each picture, so no two share a pattern. Their number is
 * fixed by hand and doesn't follow the size.
 */
const lights: Picture[] = [
  textures(
    "ui/fight_results/win/hl_slot_front_particles_win",
    [128, 128],
    risingLight("#ffc23d", 22, 3),
  ),
  textures(
    "ui/fight_results/hl_slot_front_particles_lose",
    [128, 128],
    risingLight("#7f8fc0", 9, 4),
  ),
  textures(
    "ui/fight_results/hl_slot_back_particles_win",
    [128, 256],
    risingLight("#ffb02e", 34, 5),
  ),
  textures("ui/fight_results/hl_slot_backlight_win", [128, 256], backlight),
  textures(
    "ui/new_hero/hl_slot_front_particles_new_hero",
    [256, 138],
    risingLight("#5ac8ff", 34, 6),
  ),
  ui("hl_grey", [200, 200], softLight("#c8d0e8")),
  ui("hl_modal_service", [512, 512], softLight("#6a7fe8")),
  ui("hl_tutorial", [160, 160], touchHere),
  // Only its size is read: it must be that of the shadow in fights.
  ui("shadow", [128, 36], groundShadow),
];

export const stage: readonly Picture[] = [...podiums, ...lights];

// What a point shows when it has no face: a fight that waits, a story, a point not reached, a gate.
import { darker, type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "../interface/pen";
import { type Draw, type Picture, picturesOf, type Size } from "../interface/picture";
import { badge, halo, whole } from "../interface/shapes";
import { GOLD } from "../interface/theme";

const ui = picturesOf("textures_ui");

/** All medals are pictures of this size: those of bosses need the room for their thorns. */
export const MEDAL: Size = [104, 104];
const MEDAL_RADIUS = 42;
/** A badge that is drawn small and enlarged has a stout rim. */
const RIM_SCALE = 1.7;
export const FIELD_RADIUS = MEDAL_RADIUS - 4.6 * RIM_SCALE;

export function blankMedal(pen: Pen, size: number, field: Hex, rim = GOLD): string {
  const drawing = badge(pen, 0, 0, MEDAL_RADIUS / RIM_SCALE, field, rim);
  return `<g transform="translate(${size / 2} ${size / 2}) scale(${RIM_SCALE})">${drawing}</g>`;
}

const medal =
  (field: Hex, icon: string, colour: Hex): Draw =>
  (pen, size) =>
    blankMedal(pen, size, field) +
    pen.icon(icon, size / 2 - 25, size / 2 - 26, 50, colour, { lineWidth: 4.5 });

const unreached: Draw = (pen, size) =>
  badge(pen, size / 2, size / 2, size * 0.48, "#3a3c6e", ["#aab0dc", "#5b6092"]) +
  `<g opacity=".5">${pen.text(size / 2, size * 0.68, "?", size * 0.5)}</g>`;

/** The same shape so many times around the middle of a picture. */
export function around(size: number, count: number, shape: string): string {
  const turned = (index: number) => `rotate(${(index * 360) / count} ${size / 2} ${size / 2})`;
  return Array.from(
    { length: count },
    (_, i) => `<path d="${shape}" transform="${turned(i)}"/>`,
  ).join("");
}

/** Behind a point that waits for the player. */
const rays: Draw = (pen, size) => {
  const middle = size / 2;
  const ray = `M${middle - 11} ${middle - 34}L${middle} 2L${middle + 11} ${middle - 34}Z`;
  return (
    halo(pen, whole(size, size), "#ffc23d", 1) +
    `<g fill="#fff0a8" opacity=".85">${around(size, 12, ray)}</g>` +
    pen.blurred(pen.ellipse(middle, middle, 47, 47, "#fffbe0"), 3)
  );
};

const swirl: Draw = (pen, size) => {
  const m = size / 2;
  const arm = `M${m} ${m - 8}C${size * 0.8} ${size * 0.16} ${size * 0.98} ${size * 0.44} ${size * 0.88} ${size * 0.7}C${size * 0.86} ${size * 0.48} ${size * 0.68} ${size * 0.42} ${m} ${m + 8}Z`;
  return (
    pen.ellipse(m, m, m * 0.94, m * 0.94, pen.around(["#ffffff", "#4fc8ff", "#2448b8"])) +
    `<g fill="#e0faff" opacity=".75">${around(size, 3, arm)}</g>`
  );
};

function ring(pen: Pen, size: number, share: number, colour: Hex, line: number): string {
  const circle = (stroke: string, width: number) =>
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size * share}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;
  const fill = pen.down([lighter(colour, 0.5), colour, darker(colour, 0.25)]);
  return circle(INK, line + 5) + circle(fill, line);
}

/** A ring with teeth that turns around the gate's middle. */
const gateRing =
  (colour: Hex): Draw =>
  (pen, size) => {
    const teeth = around(size, 8, `M${size / 2 - 10} 24H${size / 2 + 10}L${size / 2} 5Z`);
    return (
      `<g fill="${INK}" stroke="${INK}" stroke-width="6" stroke-linejoin="round">${teeth}</g>` +
      `<g fill="${lighter(colour, 0.4)}">${teeth}</g>` +
      ring(pen, size, 0.33, colour, 13)
    );
  };

export const marks: readonly Picture[] = [
  ui("campaign_map/map_dialogue_generic", MEDAL, medal("#2857cf", "conversation", "#ffffff")),
  ui("map/point_gold", MEDAL, medal("#e8502a", "crossed-swords", "#fff4d8")),
  ui("map/point_done", MEDAL, medal("#2f9d4c", "check-mark", "#ffffff")),
  ui("map/point_locked", MEDAL, medal("#4a1c3c", "padlock", "#ffc23d")),
  ui("map/point_dark", [64, 64], unreached),
  ui("map/vortex_dark", [96, 32], (pen, width, height) =>
    halo(pen, whole(width, height), "#0a0620", 0.9),
  ),
  ui("map/vortex_gold", [164, 164], rays),
  ui("map/gate_ring_open", [160, 160], gateRing("#4fb2ff")),
  ui("map/gate_ring_visited", [160, 160], gateRing("#7a86c0")),
  ui("map/gate_ring_locked", [160, 160], gateRing("#c8405a")),
  ui("map/gate_light", [96, 96], swirl),
];

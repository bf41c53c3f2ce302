// What is pressed, pulled or waited for: buttons, scroll marks, toggles, busy signs.
import { INK } from "../art/ink";
import type { Pen } from "./pen";
import { type Picture, picturesOf, type Size } from "./picture";
import { badge, button, goldFrame, inside, whole } from "./shapes";
import { BARS, BUTTONS, type ButtonColours, GOLD } from "./theme";

const ui = picturesOf("textures_ui");

/** One size for all: the picture of the normal state gives a button its smallest size. */
const BUTTON_SIZE: Size = [64, 56];

const BUTTON_PICTURES: Record<string, ButtonColours> = {
  btn_normal_yellow: BUTTONS.yellow,
  btn_normal_grey: BUTTONS.grey,
  btn_normal_pink: BUTTONS.pink,
  btn_normal_green: BUTTONS.green,
};

const buttons: Picture[] = [
  ...Object.entries(BUTTON_PICTURES).map(([name, colours]) =>
    ui(name, BUTTON_SIZE, (pen, width, height) => button(pen, whole(width, height), colours)),
  ),
  ui("btn_normal_hl", BUTTON_SIZE, (pen, width, height) =>
    button(pen, whole(width, height), BUTTONS.yellow, { isPressed: true }),
  ),
  ui("btn_lock", BUTTON_SIZE, (pen, width, height) =>
    button(pen, whole(width, height), BUTTONS.disabled, { gloss: 0.08 }),
  ),
];

/** Round switch with an icon; a struck-out icon means "off". */
function toggle(icon: string, isOn: boolean) {
  return (pen: Pen, size: number) => {
    const middle = size / 2;
    const colour = isOn ? "#3f6be0" : "#5b6283";
    const strike = `<path d="M${size * 0.24} ${size * 0.26}L${size * 0.76} ${size * 0.74}" stroke-linecap="round"`;
    return (
      badge(pen, middle, middle, middle, colour) +
      pen.icon(icon, size * 0.21, size * 0.21, size * 0.58, isOn ? "#ffffff" : "#b9bfd2") +
      (isOn
        ? ""
        : `${strike} stroke="${INK}" stroke-width="8"/>${strike} stroke="#ff5a6e" stroke-width="4"/>`)
    );
  };
}

const TOGGLES: Record<string, readonly [icon: string, isOn: boolean]> = {
  ico_sounds_on: ["speaker", true],
  ico_sounds_off: ["speaker", false],
  ico_music_on: ["musical-notes", true],
  ico_music_off: ["musical-notes", false],
  ico_full_scr: ["expand", true],
  ico_normal_scr: ["contract", true],
};

const toggles = Object.entries(TOGGLES).map(([name, [icon, isOn]]) =>
  ui(`icons/${name}`, [40, 40], toggle(icon, isOn)),
);

/** Ring of eight sparks that fade around the circle: it is turned as a whole. */
function spinner(pen: Pen, size: number): string {
  const middle = size / 2;
  const count = 8;
  return Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * 2 * Math.PI;
    const strength = (i + 1) / count;
    const x = middle + Math.sin(angle) * size * 0.35;
    const y = middle - Math.cos(angle) * size * 0.35;
    const radius = size * (0.05 + 0.075 * strength);
    return (
      pen.ellipse(x, y, radius + 2, radius + 2, INK, 0.25 + 0.75 * strength) +
      pen.ellipse(x, y, radius, radius, pen.down(BARS.yellow), 0.2 + 0.8 * strength)
    );
  }).join("");
}

const waiting: Picture[] = [
  ui("icons/ico_loader2", [64, 64], spinner),
  ui("ico_loader", [52, 52], spinner),
];

const scrolling: Picture[] = [
  // Drawn as thin as 2 points, so one plain colour with soft ends.
  ui("fr_scroll", [8, 8], (pen) => pen.rect(0, 0, 8, 8, 3, "#aab6f5", 0.85)),
  ui(
    "welcome_spacer",
    [32, 8],
    (pen) =>
      pen.rect(0, 2, 32, 4, 2, INK, 0.6) +
      pen.rect(1, 3, 30, 2, 1, pen.down(GOLD.slice(0, 2)), 0.9),
  ),
];

export const controls: readonly Picture[] = [
  ...buttons,
  ...toggles,
  ...waiting,
  ...scrolling,
  ui("fr_ability", [90, 88], (pen, width, height) =>
    goldFrame(pen, inside(whole(width, height), 4.5), 15),
  ),
];

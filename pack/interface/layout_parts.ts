// Pictures that only the layouts use: round buttons, ticks, decals, balloons, rings of the map.
// No program asks for them by name, so they may change with the layouts. pack/README.md lists them.
import type { Hex } from "../art/colour";
import { INK } from "../art/ink";
import { type Draw, type Picture, picturesOf, type Size } from "./picture";
import { badge, boxRect, button, chip, goldPlate, inside, rimmed, whole } from "./shapes";
import { BARS, BUTTONS } from "./theme";

/**
 * The names given to this carry their folder, so "icons/ico_rage" ends up as icons/ico_rage.png in
 * the bundle.
 */
const ui = picturesOf("textures_ui");

/**
 * Taken from the theme's own keys, so a button row naming a colour that BUTTONS lacks fails to
 * compile.
 */
type ButtonColour = keyof typeof BUTTONS;

/** Each exists twice: as it is and, with "_hl" behind its name, pressed. */
const ICON_BUTTONS: Record<string, readonly [icon: string, colour: ButtonColour, turn?: number]> = {
  btn_back: ["arrow-left", "grey"],
  btn_close: ["cross", "pink"],
  btn_plus: ["health-normal", "green"],
  btn_minus: ["minus", "grey"],
  btn_previous: ["play-button", "yellow", 180],
  btn_next: ["play-button", "yellow"],
  btn_settings: ["cog", "grey"],
  btn_edit: ["quill", "yellow"],
  btn_info: ["info", "grey"],
  btn_send: ["paper-plane", "green"],
  btn_skip: ["fast-forward-button", "grey"],
  btn_leave: ["exit-door", "pink"],
  btn_blank: ["", "grey"],
};

const BUTTON_SIZE: Size = [60, 60];

/**
 * Makes the normal and the pressed picture of one button from the same drawing code, so the two
 * can't drift apart. The name must be a key of ICON_BUTTONS, as the lookup is not checked.
 */
function iconButtons(name: string): Picture[] {
  const [icon, colour, turn] = ICON_BUTTONS[name]!;
  const draw =
    (isPressed: boolean): Draw =>
    (pen, width, height) => {
      // A pressed button moves its icon down by 3, from 11 to 14. Across, the icon is centred in
      // the 60 wide picture: 14 + 32 + 14.
      const down = isPressed ? 3 : 0;
      // An empty icon name gives an empty string here, so btn_blank gets its plate alone and
      // pen.icon is never asked for a nameless icon. The line takes the fourth entry of the
      // button's colours instead of the usual ink, and a missing turn leaves the icon upright.
      const sign =
        icon &&
        pen.icon(icon, 14, 11 + down, 32, "#ffffff", {
          line: BUTTONS[colour][3],
          lineWidth: 4.5,
          turn,
        });
      return button(pen, whole(width, height), BUTTONS[colour], { isPressed }) + sign;
    };
  return [
    ui(`buttons/${name}`, BUTTON_SIZE, draw(false)),
    ui(`buttons/${name}_hl`, BUTTON_SIZE, draw(true)),
  ];
}

/**
 * For square pictures, as only the width is read. At 40 the icon takes a square of 36 from (2,
 * 1.6), and with no line width given pen.icon falls back to 7 percent of that, 2.52.
 */
const icon =
  (name: string, colour: Hex): Draw =>
  (pen, size) =>
    pen.icon(name, size * 0.05, size * 0.04, size * 0.9, colour);

const ICONS: Record<string, readonly [icon: string, colour: Hex]> = {
  ico_energy: ["power-lightning", "#4fc8ff"],
  ico_timer: ["stopwatch", "#e8edf8"],
  ico_rating: ["trophy-cup", "#ffd35a"],
  ico_power: ["mailed-fist", "#ffb070"],
  ico_admin: ["crown", "#ffd35a"],
  ico_submitted: ["envelope", "#8fd0ff"],
  ico_team: ["crossed-swords", "#e8edf8"],
  ico_rage: ["flame", "#ff8a2a"],
  ico_rune: ["rune-stone", "#4d559c"],
  ico_chat: ["chat-bubble", "#8fd0ff"],
  ico_tick: ["check-mark", "#8df06a"],
  ico_padlock: ["padlock", "#ffc23d"],
  ico_dead: ["skull-crossed-bones", "#f0e6d0"],
};

/** Speech balloons; the tail is a picture of its own. */
const balloon =
  (colours: readonly Hex[], rim: Hex): Draw =>
  (pen, width, height) =>
    rimmed(pen, whole(width, height), 16, rim, colours);

/**
 * Frame of a list row, painted from the outside in: ink, then the edge colour, then the fill. Each
 * box covers the middle of the one before, so what remains of the edge is a ring 1.5 wide, between
 * the insets 2 and 3.5. The order can't be swapped without hiding the inner boxes.
 */
const row =
  (colours: readonly Hex[], edge: Hex): Draw =>
  (pen, width, height) => {
    const box = whole(width, height);
    return (
      boxRect(pen, box, 11, INK, 0.8) +
      boxRect(pen, inside(box, 2), 9.5, edge) +
      boxRect(pen, inside(box, 3.5), 8, pen.down(colours))
    );
  };

/** Laid over the icon of an ability or a rune. */
const decal =
  (sign: string, colour: Hex, shade: number): Draw =>
  (pen, width, height) => {
    // Measured on the shorter side, so that the sign fits both ways. For 90 by 88 that is 88 *
    // 0.54 = 47.52, placed at (21.24, 20.24). With an empty sign, as in decal_inactive, only the
    // dark plate is drawn.
    const size = Math.min(width, height) * 0.54;
    return (
      boxRect(pen, inside(whole(width, height), 3), 12, "#0a0620", shade) +
      (sign &&
        pen.icon(sign, (width - size) / 2, (height - size) / 2, size, colour, { lineWidth: 4 }))
    );
  };

/**
 * Keys hold folder and name; the size stands beside the drawing because many drawings count in
 * fixed pixels and must change along with it. Those that take only `size` read the width and rely
 * on a square. The pointer, at 36 by 28, keeps 5 free on each side, of which its ink line uses
 * 2.5.
 */
const PARTS: Record<string, readonly [Size, Draw]> = {
  "frames/fr_balloon": [[48, 48], balloon(["#ffffff", "#e4e9fb"], "#aab6e0")],
  "frames/fr_balloon_own": [[48, 48], balloon(["#e4ffd0", "#c2f0a0"], "#7bd04a")],
  "frames/fr_row": [[40, 40], row(["#30356f", "#262a5c"], "#4d568f")],
  "frames/fr_row_own": [[40, 40], row(["#5a4a1c", "#7a5a1c"], "#ffd35a")],
  "frames/fr_gauge": [
    [48, 44],
    (pen, width, height) =>
      goldPlate(pen, whole(width, height), 18, pen.down(["#0f0e28", "#2b2d5c"])),
  ],
  "frames/fr_check": [
    [36, 36],
    (pen, size) =>
      boxRect(pen, whole(size, size), 9, INK) +
      boxRect(pen, inside(whole(size, size), 2.5), 7, "#7f8be0") +
      boxRect(pen, inside(whole(size, size), 4.5), 5.5, pen.down(["#12122f", "#23265a"])),
  ],
  "frames/fr_radio": [
    [36, 36],
    (pen, size) => badge(pen, size / 2, size / 2, size / 2, "#20235a", ["#aab6f5", "#5b6592"]),
  ],
  "marks/radio_on": [
    [36, 36],
    (pen, size) => pen.ellipse(size / 2, size / 2, 8, 8, pen.down(["#d3ff7c", "#35b01f"])),
  ],
  "marks/dot_on": [[20, 20], (pen, size) => badge(pen, size / 2, size / 2, size / 2, "#ffb92e")],
  "marks/dot_off": [
    [20, 20],
    (pen, size) =>
      pen.ellipse(size / 2, size / 2, 7, 7, INK) + pen.ellipse(size / 2, size / 2, 5, 5, "#6a739f"),
  ],
  "marks/pip_on": [[24, 24], (pen, size) => chip(pen, size / 2, size / 2, 8.5, "#ffb92e")],
  "marks/pip_off": [[24, 24], (pen, size) => chip(pen, size / 2, size / 2, 8.5, "#4a4f78")],
  "marks/level_chip": [[40, 40], (pen, size) => chip(pen, size / 2, size / 2, 15, "#2857cf")],
  "marks/pointer_down": [
    [36, 28],
    (pen, width, height) =>
      pen.inked(`M5 5H${width - 5}L${width / 2} ${height - 5}Z`, pen.down(BARS.yellow), 2.5),
  ],
  "marks/decal_inactive": [[90, 88], decal("", "#ffffff", 0.55)],
  "marks/decal_locked": [[90, 88], decal("padlock", "#ffc23d", 0.6)],
  "marks/decal_dead": [[90, 88], decal("skull-crossed-bones", "#f0e6d0", 0.66)],
  "marks/decal_used": [[90, 88], decal("check-mark", "#8df06a", 0.6)],
};

/**
 * Each button name yields two pictures, hence flatMap, while icons and parts yield one each. The
 * folders buttons, icons, frames and marks keep the paths of the three tables from colliding.
 */
export const layoutParts: readonly Picture[] = [
  ...Object.keys(ICON_BUTTONS).flatMap(iconButtons),
  ...Object.entries(ICONS).map(([name, [sign, colour]]) =>
    ui(`icons/${name}`, [40, 40], icon(sign, colour)),
  ),
  ...Object.entries(PARTS).map(([name, [size, draw]]) => ui(name, size, draw)),
];

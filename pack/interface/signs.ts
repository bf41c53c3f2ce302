// Small signs of the screens: navigation, hero classes, stats, marks, tasks.
import { darker, type Hex, lighter, mix } from "../art/colour";
import { INK } from "../art/ink";
import { type Draw, type Picture, picturesOf } from "./picture";
import { badge, halo, starPath, whole } from "./shapes";
import { BARS } from "./theme";

/**
 * Turns tables of icon names and colours into the small pictures of the screens. Builders for a
 * bare icon, a round badge, a six-sided plate or an arrow take such values and return a drawing,
 * which gets the pen and the picture's measures and returns markup. The exported list walks the
 * tables, so a new row there is enough for a new picture, and its key or position becomes part of
 * the picture's name. The online dot and the equals sign use fixed pixel numbers that suit their
 * one size.
 */
const ui = picturesOf("textures_ui");
const textures = picturesOf("textures");

/** An icon alone, fitted into the picture. */
const icon =
  (name: string, colour: Hex, share = 0.92): Draw =>
  (pen, width, height) => {
    // The shorter side rules, so the icon also fits pictures that are not square. At 40 by 40 it
    // measures 36.8 and starts 1.6 from the left and 1.1 from the top, as it is lifted by half a
    // pixel.
    const size = Math.min(width, height) * share;
    return pen.icon(name, (width - size) / 2, (height - size) / 2 - 0.5, size, colour);
  };

/** Icon on a round badge. */
const mark =
  (name: string, field: Hex, colour: Hex = "#ffffff"): Draw =>
  (pen, size) =>
    badge(pen, size / 2, size / 2, size / 2, field) +
    pen.icon(name, size * 0.22, size * 0.21, size * 0.56, colour, {
      lineWidth: Math.max(1.4, size * 0.06),
    });

/** Icon on a six-sided plate: hero classes and daily missions. */
const plate =
  (name: string, colour: Hex): Draw =>
  (pen, size) => {
    const m = size / 2;
    const hexagon = (r: number) =>
      `M${m} ${m - r}L${m + r * 0.9} ${m - r * 0.5}V${m + r * 0.5}L${m} ${m + r}L${m - r * 0.9} ${m + r * 0.5}V${m - r * 0.5}Z`;
    const line = Math.max(1.2, size * 0.035);
    // The stroke has the fill's colour and widens the shape by `line` on every side with rounded
    // corners, which is why the ink's radius below is smaller by just that much.
    const joined = (path: string, fill: string) =>
      `<path d="${path}" fill="${fill}" stroke="${fill}" stroke-width="${line * 2}" stroke-linejoin="round"/>`;
    // At size 64 the ink's points reach 32 from the centre, the light rim's 29.31 and the coloured
    // field's 26.18, so each layer leaves a ring of the one below it.
    return (
      joined(hexagon(m - line), INK) +
      joined(hexagon(m - line * 2.2), lighter(colour, 0.45)) +
      pen.fill(
        hexagon(m - line * 2.6),
        pen.down([lighter(colour, 0.25), colour, darker(colour, 0.4)]),
      ) +
      pen.icon(name, size * 0.23, size * 0.21, size * 0.54, "#ffffff", {
        line: darker(colour, 0.75),
        lineWidth: Math.max(1.6, size * 0.055),
      })
    );
  };

/** The picture's number is not the number of the class. */
const CLASSES: readonly (readonly [icon: string, colour: Hex])[] = [
  ["wizard-staff", "#2a62ff"],
  ["crossed-swords", "#e02ac0"],
  ["gear-hammer", "#2fb82a"],
  ["chess-knight", "#e0b81c"],
  ["bordered-shield", "#8b38f0"],
  ["mailed-fist", "#f02a5c"],
];

interface Destination {
  icon: string;
  colour: Hex;
  /**
   * Adds a third picture, with the icon in a fixed grey and a padlock over it.
   */
  canBeLocked?: boolean;
}

const NAVIGATION: Record<string, Destination> = {
  ico_act: { icon: "treasure-map", colour: "#f2c878" },
  ico_gear: { icon: "breastplate", colour: "#a9c4ee" },
  ico_heroes: { icon: "spartan-helmet", colour: "#ffb83a" },
  ico_shop: { icon: "shop", colour: "#7fe08a" },
  ico_arena: { icon: "crossed-swords", colour: "#ff8a7a", canBeLocked: true },
  ico_hall: { icon: "laurels-trophy", colour: "#ffd75a", canBeLocked: true },
  ico_clans: { icon: "vertical-banner", colour: "#c79aff", canBeLocked: true },
};

function navigation(name: string, { icon: sign, colour, canBeLocked }: Destination): Picture[] {
  const draw =
    (tint: Hex, down: number, isLocked = false): Draw =>
    (pen, width, height) => {
      // At 96 by 80 the icon measures 75.2 and starts 1.4 from the top, or 4.4 when pressed, so it
      // sinks by 3. The padlock ends at 91.2 and 78.4, just inside the picture.
      const size = height * 0.94;
      return (
        pen.icon(sign, (width - size) / 2, (height - size) / 2 + down, size, tint, {
          lineWidth: 5,
        }) +
        (isLocked
          ? pen.icon("padlock", width * 0.55, height * 0.5, height * 0.48, "#ffd35a", {
              lineWidth: 4,
            })
          : "")
      );
    };
  return [
    ui(name, [96, 80], draw(colour, -1)),
    ui(`${name}_pressed`, [96, 80], draw(mix(colour, "#5a4a80", 0.35), 2)),
    ...(canBeLocked ? [ui(`${name}_locked`, [96, 80], draw("#7d86a6", -1, true))] : []),
  ];
}

const star =
  (isLit: boolean): Draw =>
  (pen, size) => {
    const fill = isLit
      ? pen.down(["#fff2a6", "#ffc021", "#ea7d0d"])
      : pen.down(["#4a4f80", "#2f3360"]);
    // A star of five points reaches a full radius up but only about 0.81 of it down, so the centre
    // sits at 0.53 to even out the margins: at size 62 about 2.2 above and 3.4 below, outline
    // included.
    const path = starPath(size / 2, size * 0.53, size * 0.42);
    const shine = starPath(size / 2, size * 0.5, size * 0.24);
    const line = isLit ? INK : "#1a1b3c";
    // Half of each stroke lies outside the path, 0.075 and 0.025 of the size, so an even dark line
    // of 0.05 stays visible around the star, 3.1 at size 62.
    return (
      `<path d="${path}" fill="${line}" stroke="${line}" stroke-width="${size * 0.15}" stroke-linejoin="round"/>` +
      `<path d="${path}" fill="${fill}" stroke="${fill}" stroke-width="${size * 0.05}" stroke-linejoin="round"/>` +
      (isLit ? `<path d="${shine}" fill="#fffbe0" opacity=".55"/>` : "")
    );
  };

/** By type number; type 4 does not exist. */
const DAILY_MISSIONS: Record<number, readonly [icon: string, colour: Hex]> = {
  1: ["treasure-map", "#3f8ae0"],
  2: ["anvil", "#8a6ae0"],
  3: ["crossed-swords", "#d8403a"],
  5: ["rune-stone", "#2ab0b8"],
  6: ["shaking-hands", "#d8902a"],
  7: ["trophy-cup", "#d84a9a"],
  8: ["upgrade", "#3fae4a"],
};

/** Energy offers: a lightning for the campaign, swords for the arena; by watching or filled at once. */
function energyCard(sign: string, colour: Hex, isFull: boolean): Draw {
  return (pen, width, height) => {
    // At 180 by 165 the sign measures 118.8 and is lifted by 6. The small mark, 66 wide, starts at
    // 108 and 92.4, so it overlaps the sign's lower right corner without leaving the picture.
    const size = height * 0.72;
    const small = height * 0.4;
    return (
      halo(pen, whole(width, height), colour, 0.69) +
      pen.icon(sign, (width - size) / 2, (height - size) / 2 - 6, size, colour, { lineWidth: 7 }) +
      pen.icon(
        isFull ? "battery-100" : "film-projector",
        width * 0.6,
        height * 0.56,
        small,
        isFull ? "#8df06a" : "#e8edf8",
        { lineWidth: 5 },
      )
    );
  };
}

const PLAIN_ICONS: Record<string, readonly [icon: string, colour: Hex, size: number]> = {
  ico_reputation: ["laurel-crown", "#ffd35a", 40],
  ico_video: ["film-projector", "#e8edf8", 40],
  ico_power_pvp: ["crossed-swords", "#ff8a7a", 40],
  "icons/ico_ability": ["wizard-staff", "#c79aff", 40],
  "icons/ico_attack": ["broadsword", "#ffb070", 40],
  "icons/ico_health": ["hearts", "#ff6a7a", 40],
};

/**
 * Uses the same signs and colours as the three icons/ entries of the table above, so the two have
 * to be changed together to stay alike.
 */
const STATS: Record<string, readonly [icon: string, colour: Hex]> = {
  ico_stats_health: ["hearts", "#ff6a7a"],
  ico_stats_attack: ["broadsword", "#ffb070"],
  ico_stats_defence: ["wizard-staff", "#c79aff"],
};

/** Chevron pointing right, or up after a turn. */
function arrow(colours: readonly Hex[], turn = 0): Draw {
  return (pen, width, height) => {
    const path = `M${width * 0.12} ${height * 0.34}H${width * 0.5}V${height * 0.1}L${width * 0.9} ${height / 2}L${width * 0.5} ${height * 0.9}V${height * 0.66}H${width * 0.12}Z`;
    const line = Math.max(1, Math.min(width, height) * 0.08);
    // The turn acts on the finished shape, so its gradient turns with it. Positive angles run
    // clockwise in SVG: -90 points the tip up and 90 points it down.
    return `<g transform="rotate(${turn} ${width / 2} ${height / 2})">${pen.inked(path, pen.down(colours), line)}</g>`;
  };
}

/**
 * The ink bars cover 3 to 7 and 8 to 12, which centres the pair on 7.5 in a picture 15 high; each
 * light core is 2 high inside its bar.
 */
const equalSign: Draw = (pen, width) =>
  [4, 9]
    .map(
      (y) =>
        pen.rect(1, y - 1, width - 2, 4, 1.5, INK) + pen.rect(2, y, width - 4, 2, 0.6, "#d3dbea"),
    )
    .join("");

/** Round arrow button that folds the hero's stats in or out. */
const fold = (sign: string): Draw => mark(sign, "#3f6be0");

/**
 * Class numbers are positions plus one, so reordering CLASSES renumbers the pictures. Mission
 * numbers come from the keys, so the gap at 4 stays a gap.
 */
export const signs: readonly Picture[] = [
  ...Object.entries(NAVIGATION).flatMap(([name, destination]) => navigation(name, destination)),
  ...CLASSES.flatMap(([sign, colour], i) => [
    ui(`ico_class_${i + 1}`, [32, 32], plate(sign, colour)),
    ui(`ico_class_${i + 1}_big`, [54, 54], plate(sign, colour)),
  ]),
  ...Object.entries(PLAIN_ICONS).map(([name, [sign, colour, size]]) =>
    ui(name, [size, size], icon(sign, colour)),
  ),
  ...Object.entries(DAILY_MISSIONS).map(([type, [sign, colour]]) =>
    ui(`daily_mission_${type}`, [64, 64], plate(sign, colour)),
  ),
  ui("ico_energy_1", [180, 165], energyCard("power-lightning", "#4fc8ff", false)),
  ui("ico_energy_2", [180, 165], energyCard("power-lightning", "#4fc8ff", true)),
  ui("ico_energy_pvp_1", [180, 165], energyCard("crossed-swords", "#ff8a7a", false)),
  ui("ico_energy_pvp_2", [180, 165], energyCard("crossed-swords", "#ff8a7a", true)),
  ui("ico_map_mission_star_on", [62, 62], star(true)),
  ui("ico_map_mission_star_off", [62, 62], star(false)),
  ui(
    "ico_online",
    [16, 16],
    (pen) =>
      pen.ellipse(8, 8, 7, 7, INK) + pen.ellipse(8, 8, 5, 5, pen.down(["#d3ff7c", "#35b01f"])),
  ),
  ui("icons/ico_ind_red", [32, 32], mark("hourglass", "#d8304a")),
  ui("icons/ico_ind_green", [32, 32], mark("upgrade", "#2f9d4c")),
  ui("icons/ico_ind_yellow", [32, 32], mark("padlock", "#d89a1a")),
  ui("hero_levelup/arrow", [24, 23], arrow(BARS.green, -90)),
  ...Object.entries(STATS).map(([name, [sign, colour]]) =>
    textures(`ui/inventory/hero_info/${name}`, [32, 32], icon(sign, colour, 0.95)),
  ),
  textures("ui/inventory/hero_info/ico_close_small", [32, 32], fold("contract")),
  textures("ui/player_panel/icons/ico_info", [32, 32], fold("expand")),
  textures("ui/inventory/item_info/ico_arrow_quality", [40, 25], arrow(BARS.yellow)),
  textures(
    "ui/inventory/item_compare/arrow_compare_green",
    [15, 15],
    arrow(["#d3ff7c", "#35b01f"], -90),
  ),
  textures(
    "ui/inventory/item_compare/arrow_compare_red",
    [15, 15],
    arrow(["#ff9c8a", "#d8202a"], 90),
  ),
  textures("ui/inventory/item_compare/arrow_compare_gray", [15, 15], equalSign),
];

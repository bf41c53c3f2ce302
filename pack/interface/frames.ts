// What holds other things: panels, popups, bands, bars, darkenings. Nearly all of them are stretched.
import { darker } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "./pen";
import { type Draw, type Picture, picturesOf, type Size } from "./picture";
import {
  badge,
  boxRect,
  filling,
  groove,
  halo,
  inset,
  inside,
  outline,
  panel,
  whole,
} from "./shapes";
import { BARS, type BarColour, BUTTONS, GOLD } from "./theme";

const ui = picturesOf("textures_ui");
const textures = picturesOf("textures");

/** One even colour, stretched over the screen. */
const fill =
  (colour: string, opacity: number): Draw =>
  (pen, width, height) =>
    pen.rect(0, 0, width, height, 0, colour, opacity);

/** Popups carry a soft shadow around them: the field begins this far inside the picture. */
const POPUP_MARGIN = 20;

function popup(colours: readonly string[], rim: readonly string[]): Draw {
  return (pen, width, height) => {
    const field = inside(whole(width, height), POPUP_MARGIN - 4);
    return (
      pen.blurred(boxRect(pen, { ...field, y: field.y + 4 }, 12, "#0a0620", 0.6), 5) +
      boxRect(pen, field, 11, INK) +
      boxRect(pen, inside(field, 2), 9, pen.down(rim)) +
      boxRect(pen, inside(field, 4), 7, pen.down(colours))
    );
  };
}

/** Points up. Its lines end in the popup's own, and its foot opens the popup's rim. */
function popupTail(colour: string, rim: string): Draw {
  return (pen, width) => {
    const middle = width / 2;
    const tip = (top: number, foot: number) =>
      `M${middle - (foot - top)} ${foot}L${middle} ${top}L${middle + (foot - top)} ${foot}Z`;
    return (
      pen.fill(tip(1, POPUP_MARGIN - 3), INK) +
      pen.fill(tip(4, POPUP_MARGIN - 1), rim) +
      pen.fill(tip(7, POPUP_MARGIN + 1), colour)
    );
  };
}

/** Darker than the panels that they lie upon. */
const POPUP = ["#262a62", "#1d2050", "#16173c"];

const popups: Picture[] = [
  // The program knows two kinds; they look alike.
  ...["", "_grey"].flatMap((kind) => [
    textures(`ui/frames/fr_popup${kind}`, [64, 64], popup(POPUP, GOLD)),
    textures(`ui/frames/fr_popup_tail${kind}`, [40, 32], popupTail(POPUP[0]!, GOLD[0]!)),
  ]),
  textures("ui/frames/fr_modal_service", [96, 96], (pen, width, height) =>
    panel(pen, whole(width, height)),
  ),
  textures("ui/frames/fr_modal_transparent00", [32, 32], fill("#0a0620", 0.55)),
];

const darkenings: Picture[] = [
  ...[25, 50, 75, 90].map((percent) =>
    textures(`ui/frames/frame_darkening_${percent}`, [16, 16], fill("#000000", percent / 100)),
  ),
  textures("ui/collect_loot/hl_iteminfo_loot_darkening", [16, 16], fill("#0a0620", 0.7)),
  textures("ui/1px", [1, 1], fill("#000000", 0)),
  ui("hl_darkening_bg", [64, 64], fill("#0a0620", 0.5)),
];

/** A team's colours in the arena: they reach in from the screen's edge and thin out towards the other team. */
function teamBanner(colour: string, isRight: boolean): Draw {
  return (pen, width, height) => {
    const fading = (tint: string) =>
      pen.across([`${tint}f2`, `${tint}e6`, `${tint}b3`, `${tint}40`, `${tint}00`]);
    const seam = (y: number) =>
      pen.rect(0, y, width, 8, 0, fading(INK)) + pen.rect(0, y + 2, width, 4, 0, fading("#ffd36b"));
    const cloth = pen.rect(0, 4, width, height - 8, 0, fading(colour)) + seam(0) + seam(height - 8);
    return isRight ? `<g transform="translate(${width} 0) scale(-1 1)">${cloth}</g>` : cloth;
  };
}

const teamBanners: Picture[] = [
  textures("ui/arena/banner_left", [256, 510], teamBanner("#16286e", false)),
  textures("ui/arena/banner_right", [256, 510], teamBanner("#5e0f30", true)),
];

/** Header with folded ends; the ends keep their shape, the middle grows with the text. */
function ribbon(pen: Pen, width: number, height: number): string {
  const end = (mirror: string) =>
    `<g transform="${mirror}">${pen.inked(`M30 13H4L13 ${height / 2 + 4}L4 ${height - 4}H30Z`, darker("#9c1747", 0.3), 2)}</g>`;
  const cloth = `M16 3H${width - 16}V${height - 11}H16Z`;
  const line = (y: number, colour: string, opacity: number) =>
    `<path d="M20 ${y}H${width - 20}" stroke="${colour}" stroke-width="2" opacity="${opacity}"/>`;
  return (
    end("") +
    end(`translate(${width} 0) scale(-1 1)`) +
    pen.inked(cloth, pen.down(["#ff7a8f", "#d92f59", "#9c1747"]), 2.5) +
    line(6, "#ffffff", 0.5) +
    line(height - 15, "#ffd36b", 0.9)
  );
}

/** Dark band along the upper screen edge with a gold line below. */
function topBand(pen: Pen, width: number, height: number): string {
  return (
    pen.rect(
      0,
      0,
      width,
      height - 4,
      0,
      pen.down([
        ["#3a4288", 0],
        ["#22255a", 0.7],
        ["#1a1b42", 1],
      ]),
      0.96,
    ) +
    pen.rect(0, height - 8, width, 8, 0, INK) +
    pen.rect(0, height - 6, width, 3, 0, pen.down(GOLD.slice(0, 2)))
  );
}

/** Frames for the layouts; no program asks for these by name. */
const FRAMES: Record<string, readonly [Size, Draw]> = {
  fr_panel: [[80, 80], (pen, width, height) => panel(pen, whole(width, height))],
  fr_panel_plain: [
    [64, 64],
    (pen, width, height) => panel(pen, whole(width, height), { studs: false }),
  ],
  fr_inset: [[48, 48], (pen, width, height) => inset(pen, whole(width, height))],
  fr_inset_light: [
    [48, 48],
    (pen, width, height) => inset(pen, whole(width, height), 10, ["#2d3169", "#3a4083"]),
  ],
  fr_input: [
    [48, 40],
    (pen, width, height) => inset(pen, whole(width, height), 9, ["#0d0d24", "#1a1b40"]),
  ],
  fr_ribbon: [[96, 56], ribbon],
  fr_top_band: [[16, 72], topBand],
  fr_side_shade: [
    [128, 16],
    (pen, width, height) =>
      pen.rect(0, 0, width, height, 0, pen.across(["#0a0620e6", ["#0a0620b0", 0.5], "#0a062000"])),
  ],
  fr_soft_shade: [
    [64, 64],
    (pen, width, height) => halo(pen, whole(width, height), "#0a0620", 0.78),
  ],
  fr_selected: [
    [64, 64],
    (pen, width, height) => {
      const box = inside(whole(width, height), 7);
      return pen.blurred(outline(box, 13, "#ffe27a", 6), 2.4) + outline(box, 13, "#fff7d0", 3);
    },
  ],
  fr_tab_on: [
    [48, 48],
    (pen, width, height) => tab(pen, width, height, BUTTONS.yellow.slice(0, 3)),
  ],
  fr_tab_off: [
    [48, 48],
    (pen, width, height) => tab(pen, width, height, ["#6c78a8", "#525c8c", "#3f4775"]),
  ],
};

/** Round above, straight below, where it meets its panel. */
function tab(pen: Pen, width: number, height: number, colours: readonly string[]): string {
  const shape = (edge: number, radius: number) =>
    `M${edge} ${height}V${edge + radius}A${radius} ${radius} 0 0 1 ${edge + radius} ${edge}H${width - edge - radius}A${radius} ${radius} 0 0 1 ${width - edge} ${edge + radius}V${height}Z`;
  return (
    pen.fill(shape(0, 13), INK) +
    pen.fill(shape(3, 10), pen.down(colours)) +
    pen.rect(7, 6, width - 14, height * 0.34, 6, "#ffffff", 0.25)
  );
}

const BAR_SIZE: Size = [48, 24];
/** As large as it is shown, since a plain sprite stretches its corners too. */
const LOADER_BAR_SIZE: Size = [614, 38];
/** So small that a filling squeezed to its beginning stays within the groove. */
const LOADER_BAR_RADIUS = 8;

const bars: Picture[] = [
  ui("bars/bar_base", BAR_SIZE, (pen, width, height) => groove(pen, whole(width, height))),
  ...(Object.keys(BARS) as BarColour[]).map((colour) =>
    ui(`bars/bar_${colour}`, BAR_SIZE, (pen, width, height) =>
      filling(pen, inside(whole(width, height), 3), colour),
    ),
  ),
  ui("loader_start_prbar_base", LOADER_BAR_SIZE, (pen, width, height) =>
    groove(pen, whole(width, height), LOADER_BAR_RADIUS),
  ),
  ui("loader_start_prbar_bar", LOADER_BAR_SIZE, (pen, width, height) =>
    filling(pen, inside(whole(width, height), 4), "yellow", LOADER_BAR_RADIUS / 2),
  ),
];

const marks: Picture[] = [
  ui("frames/fr_notif", [36, 36], (pen, size) =>
    badge(pen, size / 2, size / 2, size / 2, "#e0263f"),
  ),
];

export const frames: readonly Picture[] = [
  ...popups,
  ...darkenings,
  ...teamBanners,
  ...bars,
  ...marks,
  ...Object.entries(FRAMES).map(([name, [size, draw]]) => ui(`frames/${name}`, size, draw)),
];

// Pictures that only the layouts need, drawn to the size of their widgets.
import { type Picture, packFileOf, picturesOf } from "../interface/picture";
import { panel } from "../interface/shapes";

/** Image widgets cannot stretch a frame, so their panels come in full size. */
const panelOf = (name: string, width: number, height: number): Picture =>
  ui(`frames/${name}`, [width, height], (pen) => panel(pen, { x: 0, y: 0, width, height }));

const ui = picturesOf("textures_ui");

/** A gold glow around a tile, open in the middle. */
const tileGlow: Picture = ui("frames/tile_selected", [198, 103], (pen, width, height) => {
  const ring = (colour: string, line: number, opacity = 1) =>
    `<rect x="5" y="5" width="${width - 10}" height="${height - 10}" rx="13" fill="none" stroke="${colour}" stroke-width="${line}" opacity="${opacity}"/>`;
  return pen.blurred(ring("#ffe27a", 7, 0.95), 2.2) + ring("#fff7d0", 3.5);
});

export const pictures = [tileGlow, panelOf("panel_loot", 700, 470)].map(packFileOf);

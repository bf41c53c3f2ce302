// The game's logo.
import { darker, type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "../interface/pen";

/** A splinter of crystal, standing on its point at (x, y). */
export function splinter(
  pen: Pen,
  x: number,
  y: number,
  height: number,
  turn: number,
  colour: Hex,
): string {
  const width = height * 0.3;
  const top = y - height;
  // Runs from the lower point over the left shoulder and the peak to the right shoulder. At height
  // 100 the width is 30, the left shoulder lies 62 above the point and the right one 76.
  const outline = `M${x} ${y}L${x - width} ${top + height * 0.38}L${x - width * 0.35} ${top}L${x + width * 0.8} ${top + height * 0.24}Z`;
  // Shares the point, peak and right shoulder with the outline but pulls the left corner inwards,
  // so a dark strip stays visible on the left.
  const facet = `M${x} ${y}L${x - width * 0.1} ${top + height * 0.44}L${x - width * 0.35} ${top}L${x + width * 0.8} ${top + height * 0.24}Z`;
  // Turning about (x, y) keeps the point in place however far the crystal leans.
  return (
    `<g transform="rotate(${turn} ${x} ${y})">` +
    pen.inked(outline, pen.down([darker(colour, 0.15), darker(colour, 0.45)]), 4) +
    pen.fill(facet, pen.down([lighter(colour, 0.65), colour])) +
    `<path d="M${x - width * 0.35} ${top}L${x - width * 0.1} ${top + height * 0.44}" stroke="#ffffff" stroke-width="2" opacity=".7"/></g>`
  );
}

/** Letters on a flat arch, gold with a thick dark line and a second rim. */
function archedText(pen: Pen, text: string, arch: string, size: number, spacing: number): string {
  const id = pen.define(`arch ${arch}`, (name) => `<path id="${name}" d="${arch}" fill="none"/>`);
  // Anchoring the text in its middle at half the path's length centres it on the arch, whatever
  // its width.
  const layer = (paint: string, shift = 0) =>
    `<text font-family="Open Sans" font-weight="800" font-size="${size}" letter-spacing="${spacing}" text-anchor="middle" transform="translate(0 ${shift})" stroke-linejoin="round" ${paint}><textPath xlink:href="#${id}" startOffset="50%">${text}</textPath></text>`;
  const line = size * 0.13;
  // Painted from the widest stroke to the narrowest, since each layer covers the one before and
  // leaves only its rim. At size 106 the strokes are about 34, 19, 15 and 6 wide, and half of each
  // lies outside the letter. The first two are also shifted down, which gives the letters
  // thickness.
  return (
    layer(`fill="${INK}" stroke="${INK}" stroke-width="${line * 2.5}"`, size * 0.07) +
    layer(`fill="#a85a1c" stroke="#a85a1c" stroke-width="${line * 1.35}"`, size * 0.03) +
    layer(`fill="#ffe9a0" stroke="#ffe9a0" stroke-width="${line * 1.1}"`) +
    layer(`fill="${INK}" stroke="${INK}" stroke-width="${line * 0.45}"`) +
    layer(`fill="${pen.down(["#fffbe0", ["#ffd85a", 0.35], ["#ff9d1f", 0.62], "#d2500f"])}"`)
  );
}

/**
 * Only the horizontal middle follows the width; heights and sizes are fixed, so another size needs
 * scaling from outside, as startScene does.
 */
export function logo(pen: Pen, width: number): string {
  const middle = width / 2;
  // Each row holds x from the middle, y, height, turn and colour. The x is halved when drawn, so
  // -150 lands 75 left of the middle. The upright crystal comes last and covers the feet of the
  // leaning ones.
  const crystals = [
    [-150, 232, 150, -50, "#7a4df0"],
    [150, 232, 150, 50, "#e0559a"],
    [-92, 222, 178, -27, "#35a8f0"],
    [92, 222, 178, 27, "#9a4df0"],
    [0, 214, 205, 4, "#35e0d0"],
  ] as const;
  return (
    pen.ellipse(middle, 150, 290, 145, pen.around(["#7a4df0a0", ["#5a2aa850", 0.5], "#5a2aa800"])) +
    crystals
      .map(([x, y, height, turn, colour]) =>
        splinter(pen, middle + x * 0.5, y, height, turn, colour),
      )
      .join("") +
    archedText(pen, "TARVEL", `M${middle - 200} 148Q${middle} 112 ${middle + 200} 148`, 46, 8) +
    archedText(pen, "NORVALE", `M${middle - 290} 246Q${middle} 190 ${middle + 290} 246`, 106, 0)
  );
}

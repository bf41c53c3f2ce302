// The film of a closed equipment slot that opens: the lock shakes, bursts, and light floods out.
// It is played from the last frame to the first, and the last one stands still before that.
import { INK } from "../art/ink";
import { seededRandom } from "../art/path";
import { lockCover, padlock, SLOT } from "./inventory";
import type { Pen } from "./pen";
import { type Picture, picturesOf } from "./picture";

const FRAMES = 40;
const WIDTH = 256;
const HEIGHT = 284;
/**
 * The middle of the picture, (128, 142): the lock turns about it, and pieces, rays and ring spread
 * from it.
 */
const X = WIDTH / 2;
const Y = HEIGHT / 2;

/** Share of the film (0 to 1) at which the lock breaks. */
const BURST = 0.36;

/** 0 before `from`, 1 after `to`. */
const progress = (t: number, from: number, to: number) =>
  Math.max(0, Math.min(1, (t - from) / (to - from)));

function closedSlot(pen: Pen, t: number): string {
  // Nothing moves until t = 0.04; then this grows to 1 at the burst and drives the tilt (up to 7
  // degrees either way), the swelling (up to 1.1) and the glow together.
  const shake = progress(t, 0.04, BURST);
  const turn = Math.sin(t * 95) * 7 * shake;
  const swell = 1 + 0.1 * shake;
  const lock = { x: X - 41, y: Y - 47, width: 82, height: 78 };
  const cover = lockCover(pen, {
    x: X - SLOT[0] / 2,
    y: Y - SLOT[1] / 2,
    width: SLOT[0],
    height: SLOT[1],
  });
  const glow = pen.ellipse(
    X,
    Y,
    74,
    74,
    pen.around(["#fff6d0e0", ["#ffd35a90", 0.5], "#ffd35a00"]),
    shake * 0.8,
  );
  // SVG applies these transforms from right to left: the centre goes to the origin, the lock is
  // scaled and turned there, then moved back. Cover and glow stand outside the group, so they
  // don't shake.
  return `${cover}${glow}<g transform="translate(${X} ${Y}) rotate(${turn.toFixed(2)}) scale(${swell.toFixed(3)}) translate(${-X} ${-Y})">${padlock(pen, lock)}</g>`;
}

/** Pieces of the cover fly apart, turning and falling. */
function pieces(t: number): string {
  // Started afresh for each frame, so a piece keeps its angle, reach, size and first turn, and
  // only `flown` and `fade` change it. Four numbers are drawn per piece in a fixed order; another
  // draw in between would rearrange the pieces.
  const random = seededRandom(19);
  const flown = progress(t, BURST, 1);
  const fade = 1 - progress(t, 0.62, 0.97);
  if (fade <= 0) return "";
  return Array.from({ length: 16 }, (_, i) => {
    const angle = (i / 16) * 2 * Math.PI + random() * 0.3;
    // The root makes pieces leave fast and slow down, while their fall grows with the square: at
    // `flown` 0.25 a piece has half of its reach, but only 2.6 of the 42 pixels of fall.
    const reach = (24 + random() * 66) * Math.sqrt(flown);
    const x = X + Math.cos(angle) * (reach + 32);
    const y = Y + Math.sin(angle) * (reach + 32) + flown * flown * 42;
    const size = (9 + random() * 9) * (1 - flown * 0.45);
    const colour = i % 3 === 0 ? "#ffb92e" : i % 3 === 1 ? "#5a6190" : "#b4c6e4";
    const turn = random() * 360 + flown * 420 * (i % 2 ? 1 : -1);
    return `<path d="M${-size} ${-size * 0.6}L${size * 0.7} ${-size}L${size} ${size * 0.5}L${-size * 0.3} ${size}Z" transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(0)})" fill="${colour}" fill-opacity="${fade.toFixed(2)}" stroke="${INK}" stroke-opacity="${fade.toFixed(2)}" stroke-width="2.4" stroke-linejoin="round"/>`;
  }).join("");
}

function light(pen: Pen, t: number): string {
  const grown = progress(t, BURST, BURST + 0.16);
  const fade = 1 - progress(t, BURST + 0.2, 1);
  // At t = 1 the fade is 0 here and in `pieces`, so picture 1 of the film is empty.
  if (grown <= 0 || fade <= 0) return "";
  const radius = 62 + 62 * grown;
  const rays = Array.from({ length: 10 }, (_, i) => {
    const length = radius * (i % 2 ? 0.82 : 1.08);
    return `<path d="M-7 0L0 ${-length.toFixed(1)}L7 0Z" transform="translate(${X} ${Y}) rotate(${(i * 36 + t * 60).toFixed(1)})" fill="#fff3c0" fill-opacity="${(fade * 0.8).toFixed(2)}"/>`;
  }).join("");
  const ring = progress(t, BURST, 0.8);
  return (
    pen.ellipse(
      X,
      Y,
      radius,
      radius,
      pen.around(["#ffffff", ["#ffe9a0d0", 0.35], ["#ffb92e60", 0.65], "#ffb92e00"]),
      fade,
    ) +
    rays +
    `<circle cx="${X}" cy="${Y}" r="${(30 + 88 * ring).toFixed(1)}" fill="none" stroke="#fff6d8" stroke-width="${(9 * (1 - ring) + 1).toFixed(1)}" stroke-opacity="${(fade * 0.9).toFixed(2)}"/>`
  );
}

function frame(pen: Pen, t: number): string {
  return t < BURST ? closedSlot(pen, t) : light(pen, t) + pieces(t);
}

/** Frames pass by in a blink, and there are many of them. */
const COLOURS = 64;

export const slotOpening: readonly Picture[] = Array.from({ length: FRAMES }, (_, i) => {
  // Numbers run against time: picture 1 has t = 1 and picture 40 has t = 0. The slot is still
  // closed at i = 25 (t = 0.359) and has burst at i = 24 (t = 0.385).
  const t = 1 - i / (FRAMES - 1);
  const name = `slot_animation/1 (${i + 1})`;
  const picture = picturesOf("inventory")(name, [WIDTH, HEIGHT], (pen) => frame(pen, t));
  return { ...picture, colours: COLOURS };
});

// Orveil's chains: thrown glowing from his hands, then wound around whoever they caught.

import { frames } from "#game_core/visuals/look";
import { type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import { polygon } from "../art/path";
import { Plate } from "./plate";
import { FLAME } from "./ramps";
import type { Series } from "./series";
import { layered, type Spot, star } from "./shapes";

/**
 * Everything in a link is measured as a share of `link`, its outline too, so one number makes a
 * chain coarser or finer.
 */
interface ChainLook {
  colour: Hex;
  line: Hex;
  /** Length of a link in pixels. */
  link: number;
  /** Share of a link's size at a place, 0 to 1 along the chain. */
  size?: (along: number) => number;
}

/** Links seen from the front and from the side in turn; `shift` moves them on by links. */
function chain(place: (along: number) => Spot, look: ChainLook, shift = 0): string {
  const { colour, line, link, size = () => 1 } = look;
  let length = 0;
  // Adds up 40 straight pieces, because `place` may be any curve and its length is not known
  // beforehand.
  for (let i = 0; i < 40; i++) length += distance(place(i / 40), place((i + 1) / 40));
  // A link moves the chain on by only 0.72 of its own length, so neighbours reach into each other.
  // A curve of 216 pixels with links of 30 gets 216 / 21.6 = 10. At least one is kept, as the
  // count is divided by below.
  const count = Math.max(1, Math.round(length / (link * 0.72)));
  const links = Array.from({ length: count }, (_, i) => {
    // Front and side views alternate, so the pattern repeats after two links and a larger shift is
    // cut back to less than two. With a shift the last links can pass 1, so `place` and `size`
    // must bear values a little beyond it.
    const number = i + (shift % 2);
    const along = number / count;
    const [x, y] = place(along);
    const [ax, ay] = place(along + 0.01);
    // The direction is taken from a point slightly further along the curve, and turned into
    // degrees, which SVG expects in `rotate`.
    const angle = (Math.atan2(ay - y, ax - x) * 180) / Math.PI;
    const scale = size(along);
    // Goes by `i` and not by the shifted number, so a link keeps its view while it slides along.
    const isSide = i % 2 === 1;
    const [long, wide] = [link * 0.5, isSide ? link * 0.06 : link * 0.27];
    const ring = (stroke: Hex, width: number, opacity = 1) =>
      `<rect x="${-long}" y="${-wide}" width="${2 * long}" height="${2 * wide}" rx="${wide}" fill="none" stroke="${stroke}" stroke-width="${width}" opacity="${opacity}"/>`;
    // The dark stroke is wider than the coloured one above it and shows as a rim on both sides:
    // for a link of 30 they are 10.2 and 5.7 wide, which leaves 2.25 pixels at each edge.
    const drawing =
      ring(line, link * 0.34) +
      ring(colour, link * 0.19) +
      `<g transform="translate(${link * 0.02} ${-link * 0.05})">${ring(lighter(colour, 0.7), link * 0.05, 0.9)}</g>`;
    const group = `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${angle.toFixed(1)}) scale(${scale.toFixed(2)})">${drawing}</g>`;
    return { isSide, group: scale > 0.05 ? group : "" };
  });
  const side = (isSide: boolean) =>
    links.map((one) => (one.isSide === isSide ? one.group : "")).join("");
  // Links seen from the side come last, so they lie across the rings of both neighbours and the
  // chain looks joined.
  return side(false) + side(true);
}

const distance = (a: Spot, b: Spot) => Math.hypot(b[0] - a[0], b[1] - a[1]);

/**
 * One colour for each frame of the throw, from glowing to cooled. It is read by the frame's index,
 * as are the tables in `draw`, so another frame needs another entry in each.
 */
const GLOWING: readonly Hex[] = ["#ffb830", "#ffa42c", "#ff9028", "#e8702a", "#a8402e"];

/** Flies out in a wave, bites and is pulled taut; a claw of fire leads it. */
const throwing: Series = {
  names: frames("spritesheets/orveil_chains/fx_chain_attack_projectile01", 5),
  draw: ({ index }) => {
    const reach = [0.42, 0.78, 1, 1, 1][index]!;
    const slack = [12, 15, 8, 2, 10][index]!;
    const end = 454 * reach;
    // Three half waves, whose phase moves with the frame. The swing shrinks towards the end to 0.3
    // of `slack`, so with a slack of 15 the tip strays by at most 4.5 pixels.
    const place = (along: number): Spot => [
      4 + end * along,
      62 + slack * Math.sin(along * Math.PI * 3 + index) * (1 - along * 0.7),
    ];
    const heat = [0.75, 0.7, 0.62, 0.5, 0.3][index]!;
    const [hx, hy] = place(1);
    // A negative `grow` gives the smaller claw that lies inside: with -4 the point moves from 32
    // to 28 pixels ahead of the chain's end.
    const claw = (grow: number) =>
      polygon([
        [hx + 32 + grow, hy],
        [hx + 2, hy - 20 - grow],
        [hx + 8, hy - 6 - grow * 0.4],
        [hx - 14 - grow, hy],
        [hx + 8, hy + 6 + grow * 0.4],
        [hx + 2, hy + 20 + grow],
      ]);
    const plate = new Plate(512, 96, 2);
    plate.draw((ink) => ink.glow(hx, 50, 44, FLAME.glow, heat));
    plate.draw(
      () => chain(place, { colour: GLOWING[index]!, line: "#3a1226", link: 30 }),
      index === 4 ? 0.7 : 1,
    );
    // The two frames after the chain has reached its full length show the bite, large at first and
    // then smaller.
    if (index === 2 || index === 3) {
      const size = index === 2 ? 40 : 26;
      plate.draw((ink) =>
        layered(
          ink,
          [
            [star(hx + 8, hy, size, { seed: index }), "#ffc93c"],
            [star(hx + 8, hy, size * 0.68, { seed: index }), "#ffffff"],
          ],
          FLAME.line,
          2.2,
        ),
      );
    }
    return plate.draw((ink) =>
      index === 4
        ? ""
        : layered(
            ink,
            [
              [claw(0), "#e0401c"],
              [claw(-4), "#ffc93c"],
            ],
            "#3a1226",
            2.4,
          ),
    );
  },
};

const IRON = "#8f86a0";

/** Three turns around a body, of which only the near halves are seen; they creep on for ever. */
const binding: Series = {
  names: frames("spritesheets/orveil_chains_debuff/fx_chain_attack_debuff01", 8),
  colours: 32,
  draw: ({ index, round }) => {
    const turns = [
      { y: 46, tilt: 15, rx: 52 },
      { y: 74, tilt: -17, rx: 60 },
      { y: 104, tilt: 12, rx: 56 },
    ];
    const pulse = 0.5 + 0.5 * Math.sin(round * 2 * Math.PI);
    return new Plate(160, 160)
      .draw((ink) => ink.glow(80, 82, 66, FLAME.glow, 0.16 + 0.14 * pulse))
      .draw((ink) =>
        turns
          .map(({ y, tilt, rx }, i) => {
            // Runs from left to right through the lower half of a tilted ellipse. The first turn
            // goes from (28, 31) through (80, 63) to (132, 61).
            const place = (along: number): Spot => {
              const angle = Math.PI * (1 - along);
              return [80 + rx * Math.cos(angle), y + 17 * Math.sin(angle) + tilt * Math.cos(angle)];
            };
            // Links shrink to a quarter at both ends, where the chain goes behind the body, and
            // are whole from about 0.19 of the way.
            const size = (along: number) => Math.min(1, 4 * Math.min(along, 1 - along) + 0.25);
            const look = { colour: IRON, line: INK, link: 19, size };
            // A hot spot travels along each turn once in a `round`, about a third of the way apart
            // from that of the next turn.
            const hot = place((0.2 + round + i * 0.33) % 1);
            return chain(place, look, round * 2) + ink.glow(...hot, 12, "#ff7a2a", 0.85);
          })
          .join(""),
      )
      .draw((ink) =>
        layered(
          ink,
          [
            ["M68 78Q68 70 80 70Q92 70 92 78L94 98Q80 106 66 98Z", "#c8882e"],
            ["M71 79Q72 73 81 73Q89 73 90 79L91 86Q80 82 70 88Z", "#ffd070"],
            [`M78 84H82L84 95H76Z`, index % 4 < 2 ? "#ff8a22" : "#ffc93c"],
          ],
          INK,
          2,
        ),
      );
  },
};

export const chains: Series[] = [throwing, binding];

// Things to win and to buy, drawn by hand since they are shown large: shards, coins, orbs, chests.
// Each is drawn around (0, 0) into a space of about 100 x 100; `placed` puts it into a picture.
import { darker, type Hex, lighter } from "../art/colour";
import { ellipse } from "../art/path";
import type { Pen } from "./pen";

/**
 * Where the drawing's (0, 0) lands in the picture, how large it becomes and by how many degrees it
 * is turned.
 */
export interface Place {
  x: number;
  y: number;
  /** Pixels for 100 units. */
  size: number;
  turn?: number;
}

/** Lines keep their width at any size. */
export function placed(pen: Pen, { x, y, size, turn = 0 }: Place, draw: () => string): string {
  // Standing after the translation, it turns the drawing about its own (0, 0) and not about the
  // picture's corner. A turn of 0 is simply left out.
  const rotation = turn ? ` rotate(${turn})` : "";
  // `draw` is handed over as a function so that it runs within `pen.scaled`; shapes made
  // beforehand would know nothing of the scale that their line widths depend on.
  return `<g transform="translate(${x} ${y})${rotation}">${pen.scaled(size / 100, size / 100, draw)}</g>`;
}

/** Outlines become thinner on small pictures. */
const lineOf = (size: number) => Math.max(1.3, Math.min(3, size * 0.022));

export const SHARD_COLOURS: readonly Hex[] = ["#f04fa0", "#b25af5", "#ff7ac0"];

/**
 * The three fills reuse corners of the outline and meet at two inner ones, (-4, -20) and (-3, 14).
 * The facet at the right has no fill of its own and keeps the plain colour. Whoever moves a corner
 * must move it in the outline, the fills and the white edges alike.
 */
export function shard(pen: Pen, place: Place, colour: Hex): string {
  return placed(pen, place, () =>
    pen.shape("-5 48!, -23 14!, -15 -28!, 2 -50!, 21 -22!, 23 18!, 7 49!", colour, {
      material: "gem",
      lineWidth: lineOf(place.size),
      shadow: place.size * 0.05,
      details:
        pen.fill("-5 48!, -23 14!, -15 -28!, -4 -20!, -3 14!", lighter(colour, 0.55)) +
        pen.fill("-15 -28!, 2 -50!, 21 -22!, -4 -20!", lighter(colour, 0.8)) +
        pen.fill("-3 14!, 23 18!, 7 49!, -5 48!", darker(colour, 0.32)) +
        pen.line(
          "M-4 -20L-3 14L-5 48M-4 -20L21 -22M-3 14L23 18",
          "#ffffff",
          lineOf(place.size) * 0.5,
          0.65,
        ),
    }),
  );
}

/** A coin lying a little turned towards the viewer. */
export function coin(pen: Pen, place: Place): string {
  // 2.2 at size 100; `lineOf` stops at 1.3 below a size of about 59 and at 3 above about 136. The
  // body reaches down to 41 and the face only to 26, which leaves the coin's edge visible in
  // front. On the face, the lighter ellipse lies 2 lower than the dark one, so a dark crescent
  // remains at the top and the middle looks sunken.
  const line = lineOf(place.size);
  return placed(
    pen,
    place,
    () =>
      pen.shape("M-46 -2A46 31 0 0 1 46 -2V10A46 31 0 0 1 -46 10Z", "#c8741a", {
        material: "gold",
        lineWidth: line,
        shadow: place.size * 0.04,
      }) +
      pen.shape(ellipse(0, -4, 46, 30), "#ffc12e", {
        material: "gold",
        lineWidth: line * 0.3,
        shadow: place.size * 0.02,
        details:
          pen.fill(ellipse(0, -4, 35, 21), "#e0921a") +
          pen.fill(ellipse(0, -2, 34, 20), "#ffd04a") +
          pen.fill("0 -19!, 7 -6!, 22 -3!, 7 1!, 0 14!, -7 1!, -22 -3!, -7 -6!", "#c8741a"),
      }),
  );
}

/** Experience orb: glass with a turning light inside. */
export function orb(pen: Pen, place: Place): string {
  // One colour gives the glow, the glass and, made lighter and darker, its shading. The glow comes
  // first, so the glass covers its middle.
  const colour = "#2fb0f0";
  return placed(
    pen,
    place,
    () =>
      pen.glow(0, 0, place.size * 0.56, colour, 0.7) +
      pen.shape(ellipse(0, 0, 38), colour, {
        material: "gem",
        lineWidth: lineOf(place.size),
        shadow: place.size * 0.07,
        details:
          pen.fill(
            ellipse(0, 0, 38),
            pen.around([lighter(colour, 0.75), [colour, 0.5], darker(colour, 0.5)], 0.6, 0.6),
          ) +
          pen.fill(
            "-30 6, -10 -14, 16 -10, 24 6, 10 18, -6 12, -2 2, 10 4!, 6 -4, -8 -4, -16 10, -4 24, 16 24!, -10 34",
            "#e8fbff",
            0.7,
          ) +
          pen.fill("0 -24!, 3 -15!, 12 -12!, 3 -9!, 0 0!, -3 -9!, -12 -12!, -3 -15!", "#ffffff"),
        over:
          pen.fill(ellipse(-13, -22, 13, 7), "#ffffff", 0.75) +
          pen.fill(ellipse(18, 24, 7, 4), "#ffffff", 0.4),
      }),
  );
}

/**
 * `wood` is also darkened for the joints between planks and changed a little for the lid; `metal`
 * serves straps, band and lock alike.
 */
export interface ChestColours {
  wood: Hex;
  metal: Hex;
  gem: Hex;
}

export const CHESTS = {
  small: { wood: "#a5612c", metal: "#a9b8cf", gem: "#4fb2ff" },
  large: { wood: "#6a3fb8", metal: "#f0ab2a", gem: "#ff5fa8" },
} as const satisfies Record<string, ChestColours>;

/** Closed chest seen from the front; its foot is at y = 40. */
export function chest(pen: Pen, place: Place, { wood, metal, gem }: ChestColours): string {
  const line = lineOf(place.size);
  const shadow = place.size * 0.05;
  // The lines run from -60 to 60, past the widest part of box and lid, so they reach the slanting
  // sides at any height. They belong in `details` of a shape, not on their own.
  const planks = (ys: readonly number[]) =>
    ys.map((y) => pen.line(`M-60 ${y}H60`, darker(wood, 0.5), line * 0.7, 0.8)).join("");
  const strap = (x: number, top: number, bottom: number) =>
    pen.shape(`M${x - 6} ${top}H${x + 6}V${bottom}H${x - 6}Z`, metal, {
      material: "gold",
      lineWidth: line * 0.7,
      shadow: shadow * 0.4,
    });
  // The order matters: the straps run over lid and box in one piece, the band then hides the seam
  // at y = -4, and lock and gem lie on top.
  return placed(
    pen,
    place,
    () =>
      pen.shape("-45 -4!, 45 -4!, 42 40!, -42 40!", wood, {
        lineWidth: line,
        shadow,
        details: planks([10, 25]),
      }) +
      pen.shape("-48 -4!, -46 -26, -34 -39, 0 -42, 34 -39, 46 -26, 48 -4!", lighter(wood, 0.08), {
        lineWidth: line,
        shadow,
        details: planks([-30, -17]),
      }) +
      strap(-27, -38, 40) +
      strap(27, -38, 40) +
      pen.shape("M-50 -8H50V2H-50Z", metal, {
        material: "gold",
        lineWidth: line * 0.8,
        shadow: shadow * 0.4,
      }) +
      pen.shape("-13 -14!, 13 -14!, 13 6, 0 17!, -13 6", metal, {
        material: "gold",
        lineWidth: line,
        shadow: shadow * 0.5,
      }) +
      pen.shape("0 -10!, 7 -2!, 0 9!, -7 -2!", gem, {
        material: "gem",
        lineWidth: line * 0.6,
        shadow: shadow * 0.3,
      }),
  );
}

/** The same chest with its lid thrown back: light comes out, and `heap` lies in it. Its foot is at y = 48. */
export function openedChest(pen: Pen, place: Place, colours: ChestColours, heap: string): string {
  const { wood, metal, gem } = colours;
  const line = lineOf(place.size);
  const shadow = place.size * 0.04;
  // Every metal part of the opened chest goes through here, so they share line and shadow.
  const fitting = (outline: string) =>
    pen.shape(outline, metal, { material: "gold", lineWidth: line * 0.8, shadow: shadow * 0.4 });
  const planks = (ys: readonly number[]) =>
    ys.map((y) => pen.line(`M-60 ${y}H60`, darker(wood, 0.5), line * 0.7, 0.8)).join("");
  // From back to front: metal frame, a smaller wooden lining that leaves a metal rim about 8 wide,
  // the clasp, and the bright opening, which ends at y = 8 where the box begins.
  const lid = () =>
    fitting("-41 2!, -50 -38, -40 -53, 0 -57, 40 -53, 50 -38, 41 2!") +
    pen.shape("-34 2!, -42 -36, -35 -46, 0 -49, 35 -46, 42 -36, 34 2!", darker(wood, 0.25), {
      lineWidth: line * 0.7,
      shadow,
      details:
        planks([-36, -23, -10]) +
        pen.fill(ellipse(0, 0, 56, 52), pen.around(["#fffbe0", ["#ffd35ad0", 0.4], "#ffb02e00"])),
    }) +
    fitting("-9 -59!, 0 -63!, 9 -59!, 8 -49, 0 -43!, -8 -49") +
    pen.shape("-41 -2!, 41 -2!, 48 8!, -48 8!", "#fff3b8", { lineWidth: line, shadow: 0 });
  // Each ray widens and leans outwards as it rises: for x = 40 it spans 24 to 32 at y = 4 and 51
  // to 69 at y = -68. The result is a list, joined by the caller below.
  const rays = () =>
    [-40, -20, 0, 20, 40].map((x) =>
      pen.fill(
        `M${x * 0.7 - 4} 4L${x * 1.5 - 9} -68H${x * 1.5 + 9}L${x * 0.7 + 4} 4Z`,
        pen.down(["#fff6d800", ["#fff0b050", 0.45], "#fffbe0e0"]),
      ),
    );
  // It stands 8 units lower than the box of `chest`, so at the same place and size 100 the foot is
  // 8 pixels lower. The band comes after the straps and covers their upper ends.
  const box = () =>
    pen.shape("-45 8!, 45 8!, 42 48!, -42 48!", wood, {
      lineWidth: line,
      shadow,
      details: planks([24, 36]),
    }) +
    [-27, 27].map((x) => fitting(`M${x - 6} 8H${x + 6}V48H${x - 6}Z`)).join("") +
    fitting("M-50 6H50V15H-50Z") +
    fitting("-12 4!, 12 4!, 12 23, 0 33!, -12 23") +
    pen.shape("0 8!, 7 16!, 0 26!, -7 16!", gem, {
      material: "gem",
      lineWidth: line * 0.6,
      shadow: shadow * 0.3,
    });
  // Lid and rays lie behind the heap and the box in front, so the box hides the heap's lower part.
  // Both halves need the same `place` to fit together. `heap` is inserted as it is, neither scaled
  // nor turned: its coordinates are those of the picture, not the chest's 100 units.
  return placed(pen, place, () => lid() + rays().join("")) + heap + placed(pen, place, box);
}

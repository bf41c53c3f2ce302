// The stairs above the clouds that lead to the Light and his mirror, whole but for one piece.
import type { Hex } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { column } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { box, disc, line, mirrored, moved, path, repeated } from "../kit/shapes";
import type { Place } from "../place";

const GOLD: Hex = "#e0a038";
const MARBLE: Hex = "#d8c4cc";

/**
 * Lamp, sun, glow and beams share the point 683, 150, and the mirror hangs 2 above it, so the
 * light seems to come from the glass. The mirror is painted after the glow and beams so that they
 * shine from behind it.
 */
export const lightStairs: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 150, colour: "#fff8e0" };
  sky(painting, [
    [0, "#3c54a8"],
    [0.2, "#7c8cd0"],
    [0.4, "#e8b8b8"],
    [0.55, "#ffe0a8"],
    [1, "#8a7ab0"],
  ]);
  clouds(painting, {
    top: 60,
    bottom: 520,
    dark: "#a888c0",
    lit: "#fff4d8",
    amount: 0.66,
    sun: [683, 150],
    size: 1.3,
    stretch: 2.2,
    seed: 31,
  });
  glow(painting, { x: 683, y: 150, radius: 380, colour: "#ffe8a8", strength: 0.55 });
  beams(painting, {
    x: 683,
    y: 150,
    colour: "#fff0c0",
    strength: 0.4,
    reach: 800,
    count: 44,
    seed: 12,
  });
  layer(painting, mirror(683, 148), { lamp, rim: 0.3, volume: 0, rough: 0.6, texture: 0.08 });
  // The stairs end at 430 - 168 = 262, while the rim of the mirror reaches 148 + 118 = 266 and its
  // lowest ray 298. Painting the stairs second hides those parts, so the mirror seems to stand
  // behind the top step.
  layer(painting, stairs(683, 430), {
    lamp,
    rim: 0.4,
    volume: 0,
    rough: 0.7,
    haze: { colour: "#fff0d0", even: 0.08 },
  });
  // The far columns come before fog and floor and get haze. The near ones further down are larger,
  // stand lower and follow the floor without haze. Both sets are built on the left and mirrored.
  const far = pillar(430, 400, 26, 190) + pillar(320, 420, 36, 250);
  layer(painting, far + mirrored(far), {
    lamp,
    rim: 0.6,
    volume: 0.2,
    rough: 0.7,
    haze: { colour: "#ffe0c0", even: 0.2, foot: 0.4, from: 320, to: 430 },
  });
  fog(painting, { colour: "#fff4e0", y: 424, above: 60, below: 12, amount: 0.5, seed: 14 });
  floor(painting, {
    material: slabs(0.016),
    size: 250,
    tones: ["#f4dcc0", "#a48cb4", "#484078"],
    other: "#c8a8b8",
    joint: "#c88a30",
    light: "#fff0c8",
    wet: 0.4,
  });
  const near = pillar(190, 448, 50, 320) + pillar(30, 462, 66, 400);
  layer(painting, near + mirrored(near), { lamp, rim: 0.7, volume: 0.4, rough: 0.7 });
  specks(painting, "#fff0b8", 90, 85, { size: 1.5, bottom: 560 });
  bloom(painting, { from: 225, strength: 0.22 });
  finish(painting, { corner: "#2c2058", contrast: 1.12, saturation: 1.12 });
};

/** The gap in its middle has the shape of somebody who stands there. */
function mirror(x: number, y: number): string {
  // Twenty-four rays at 15 degrees close the full circle, with the tips alternating between 150
  // and 134. They are drawn around 0, 0 because the rotation turns about that point; the whole
  // mirror is moved into place at the end.
  const rays = repeated(
    24,
    (i) =>
      `<g transform="rotate(${i * 15})">${path(`M-11 -112L0 ${i % 2 ? -134 : -150}L11 -112Z`, GOLD)}</g>`,
  );
  // The seams start inside the figure and end about 100 from the centre, just within the glass,
  // whose radius is 102.
  const seams =
    "M-8 -40L-30 -70L-24 -98M14 -20L56 -44L80 -62M20 20L60 30L92 42M-20 10L-58 -6L-98 -16M-22 50L-48 60L-66 76M18 56L36 94";
  // Each smaller disc covers the middle of the one before and leaves a ring of it. The first also
  // hides the feet of the rays. The lightest is shifted by 8 both ways, yet stays inside the
  // glass: 88 + 11.3 is less than 102.
  const glass =
    disc(0, 0, 118, "#a86c28") +
    disc(0, 0, 112, "#ffd060") +
    disc(0, 0, 102, "#8cc0ec") +
    disc(-8, -8, 88, "#c0e4fc") +
    path("M-84 30L20 -96L48 -88L-72 62Z", "#ffffff", 0.6) +
    line(seams, "#5c88c8", 2.4);
  // Painted after the seams, so it covers their inner ends and the cracks appear to start at its
  // outline.
  const gap =
    disc(0, -40, 14, "#241448", 16) +
    path("M-9 -26L-25 -14L-30 30L-20 26L-26 72H26L20 26L30 30L25 -14L9 -26Z", "#241448");
  return moved(rays + glass + gap, x, y);
}

function stairs(x: number, base: number): string {
  // Here t is 0 at the bottom step and 1 at the top. The height goes from base to 168 above it and
  // the half width from 330 to 100. The exponent 1.3 makes the rises shrink with distance, from
  // about 13.5 for the first of sixteen to about 4.6 for the last.
  const step = (t: number) => ({
    y: base - 168 * (1 - (1 - t) ** 1.3),
    half: 330 - 230 * t ** 0.8,
  });
  // Each step is as wide as its lower edge. The extra 1 in the height closes the seam with the
  // step below. The golden strip takes 30 percent of the width, so it narrows together with the
  // stairs.
  const steps = repeated(16, (i) => {
    const [low, high] = [step(i / 16), step((i + 1) / 16)];
    const rise = low.y - high.y;
    return (
      box(x - low.half, high.y, low.half * 2, rise + 1, "#b898b4") +
      box(x - low.half, high.y, low.half * 2, rise * 0.4, "#fff0e0") +
      box(x - low.half * 0.3, high.y, low.half * 0.6, rise + 1, "#f0b040", 0.55)
    );
  });
  // A post is drawn with its foot at 0, 0, so scaling it leaves the foot on the edge of the step.
  // The factor 0.94 stops the row a little short of the top. Since the right side comes from
  // mirroring, x has to be the middle of the picture, 683.
  const posts = repeated(7, (_i, t) => {
    const { y, half } = step(t * 0.94);
    return moved(
      box(-8, -46, 16, 46, MARBLE) + box(-11, -50, 22, 6, GOLD) + disc(0, -59, 9, "#fff4c0"),
      x - half,
      y,
      1 - t * 0.55,
    );
  });
  return steps + posts + mirrored(posts);
}

/** A column that carries nothing but a pair of golden wings. */
function pillar(x: number, base: number, width: number, height: number): string {
  const wing = path(
    "M4 0Q30 -4 58 -52Q62 -34 52 -24Q56 -22 58 -24Q52 -8 38 -4Q40 0 44 0Q26 12 4 6Z",
    GOLD,
  );
  // The second wing is flipped about x = 0, which works only while the wings are still at the
  // origin. The disc comes last and covers the place where they meet.
  const wings = `${wing}<g transform="scale(-1 1)">${wing}</g>${disc(0, -6, 13, "#ffe890")}`;
  // The wings scale with the width, full size at 50. For the column at 190 they sit at 448 - 320 -
  // 28 = 100.
  return (
    column(x, base, width, height, MARBLE) +
    moved(wings, x, base - height - width * 0.56, width / 50)
  );
}

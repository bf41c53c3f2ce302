// A human face in three-quarter view to the right. Pivot: the neck; the eyes lie at y -50.

import { darker, type Hex, lighter } from "../../art/colour";
import { stopTags } from "../../art/gradient";
import { INK, type Ink } from "../../art/ink";
import { ellipse } from "../../art/path";

/**
 * Draws a human face as one skin-coloured shape whose details hold the rest. drawFace picks an
 * outline and a set of features by options.woman, and both sets call the same eye helper with
 * different measures. Inside an eye the iris is painted between the white and the lids, unless a
 * burning colour replaces it. The parts share no variables: colours and options are passed down,
 * and strings come back to be joined in painting order.
 */
export interface FaceOptions {
  woman?: boolean;
  iris?: Hex;
  brow?: Hex;
  lips?: Hex;
  /** How far the brows drop towards the nose, 0 to 6. */
  anger?: number;
  mouth?: "smirk" | "teeth" | "shout" | "calm";
  /** Eyes without iris, burning in this colour. */
  burning?: Hex;
}

/**
 * Measures of one eye around its centre, in face coordinates. Tilt lowers the right corner by its
 * full value and the left by half, so a negative tilt raises both.
 */
interface EyeShape {
  x: number;
  y: number;
  /** Half sizes. */
  width: number;
  height: number;
  tilt: number;
  /** Share of the eye that the upper lid hides. */
  lid: number;
}

const WOMAN_OUTLINE =
  "-33 -62, -30 -96, 4 -110, 36 -98, 42 -66, 42 -46, 37 -28, 25 -8, 16 -3, 6 -6, -16 -20, -29 -38";
const MAN_OUTLINE =
  "-35 -62, -32 -96, 4 -110, 38 -98, 44 -66, 44 -44, 41 -24, 33 -6, 16 0, 2 -3, -18 -14, -31 -36";

/** `shade` is drawn over the finished face: the shadow of a hat. */
export function drawFace(ink: Ink, skin: Hex, brow: Hex, options: FaceOptions, shade = ""): string {
  const features = options.woman
    ? womanFeatures(ink, skin, brow, options)
    : manFeatures(ink, skin, brow, options);
  // Shading goes below the features and shade comes last, so a hat's shadow also darkens eyes and
  // mouth. The outline must match the chosen features, as both are placed by fixed numbers.
  return ink.shape(options.woman ? WOMAN_OUTLINE : MAN_OUTLINE, skin, {
    material: "skin",
    shadow: 6,
    details: planes(ink, skin, options.woman === true) + features + shade,
  });
}

function planes(ink: Ink, skin: Hex, woman: boolean): string {
  const side = woman
    ? "-40 -70, -22 -60, -18 -36, -2 -14, 14 -2, 0 6, -40 -10"
    : "-42 -70, -20 -58, -16 -36, -4 -16, 12 -4, 6 8, -40 -6";
  const blush = woman ? 0.3 : 0.14;
  return (
    ink.fill(side, darker(skin, 0.16), 0.55) +
    ink.fill("18 -56, 23 -60, 31 -36, 27 -32, 20 -36", darker(skin, 0.16), woman ? 0.25 : 0.5) +
    ink.fill(ellipse(4, -32, 9, 5), "#f0695a", blush) +
    ink.fill(ellipse(37, -33, 5, 4.5), "#f0695a", blush)
  );
}

function womanFeatures(ink: Ink, skin: Hex, brow: Hex, options: FaceOptions): string {
  // An anger of 0 is kept, because ?? replaces just a missing value. With 3, the brow ends next to
  // the nose drop from -67 to -64, while the far outer end stays at -69.
  const anger = options.anger ?? 3;
  // These lashes are fixed to the outer corner of the nearer eye, about -5.5, -48.5. They do not
  // follow if that eye is moved or resized.
  const lashes =
    ink.stroke("-4.4 -52.5, -10.8 -57.6", 3.2, 1.8, 0.4) +
    ink.stroke("-5.7 -49.5, -11.3 -52.5", 2.8, 1.6, 0.4);
  return (
    eye(ink, { x: 5, y: -49, width: 10.5, height: 11.5, tilt: 1, lid: 0.12 }, options) +
    eye(ink, { x: 33, y: -50, width: 7.2, height: 11, tilt: 0, lid: 0.12 }, options) +
    lashes +
    ink.stroke(`-9 ${-68 + anger * 0.3}, 2 -73, 16 ${-67 + anger}`, 1.5, 4, 3.4, brow) +
    ink.stroke(`26 ${-67 + anger}, 33 -72, 41 -69`, 3.2, 3.4, 1.2, brow) +
    ink.stroke("27 -37, 30 -34, 26 -32.4", 1, 1.2, 1.4, darker(skin, 0.32)) +
    ink.fill(
      "15 -19!, 21 -21.5, 24 -20.5, 27 -21.5, 31 -19!, 25 -14, 20 -14.6",
      options.lips ?? "#c9415a",
    ) +
    ink.stroke("14 -19, 22 -18.3, 32 -19.4", 1.2, 1.2, 1.2, "#5d1630") +
    ink.fill(ellipse(24, -15.6, 2.6, 1), "#ffffff", 0.35)
  );
}

function manFeatures(ink: Ink, skin: Hex, brow: Hex, options: FaceOptions): string {
  const anger = options.anger ?? 3;
  // Anger is added to the upper and lower inner corner of a brow alike, so the brow sinks but
  // stays 6 units thick there: with 3 they are at -57 and -51. The far eye is narrower than the
  // near one, 7.4 against 10.5, because the head is turned.
  return (
    eye(ink, { x: 5, y: -48, width: 10.5, height: 9.5, tilt: 2.2, lid: 0.34 }, options) +
    eye(ink, { x: 34, y: -49, width: 7.4, height: 9.2, tilt: -1, lid: 0.34 }, options) +
    ink.fill(`-11 -62!, -2 -68, 18 ${-60 + anger}!, 19 ${-54 + anger}!, 0 -60, -9 -58`, brow) +
    ink.fill(`25 ${-54 + anger}!, 26 ${-60 + anger}!, 36 -66, 44 -62!, 43 -59!, 35 -60`, brow) +
    ink.stroke("23 -52, 30 -38, 32 -33, 26 -30", 0.6, 2, 2.2, darker(skin, 0.32)) +
    ink.fill("24 -31, 31 -32, 28 -28.5", darker(skin, 0.32), 0.6) +
    mouth(ink, skin, options.mouth ?? "smirk")
  );
}

function mouth(ink: Ink, skin: Hex, kind: NonNullable<FaceOptions["mouth"]>): string {
  // The smirk has no case of its own and is drawn by default, so a kind added to the type without
  // a case would also smirk.
  switch (kind) {
    case "calm":
      return (
        ink.stroke("12 -18, 21 -17, 32 -18.6", 1.4, 2.6, 1.2, "#5d1f2c") +
        ink.fill("15 -12, 22 -11.5, 27 -12.6, 22 -9.8", darker(skin, 0.32), 0.7)
      );
    case "teeth":
      return ink.shape("9 -20!, 20 -22, 33 -23!, 32 -14, 20 -11, 10 -13", "#fff8ee", {
        lineWidth: 1.6,
        shadow: 2,
        material: "flat",
        details: ink.line("M9 -17 L33 -18.5 M15 -24 V-10 M21 -24 V-10 M27 -24 V-10", "#6d4a5a", 1),
      });
    case "shout":
      return ink.shape("10 -20!, 20 -21, 33 -23!, 31 -10, 22 -5, 13 -9", "#6b1628", {
        lineWidth: 1.8,
        shadow: 0,
        material: "flat",
        details:
          ink.fill("M8 -24 H36 V-17 H8Z", "#fff8ee") + ink.fill(ellipse(22, -6, 7, 4), "#e0606a"),
      });
    default:
      return (
        ink.stroke("10 -17, 20 -16.5, 31 -20, 33 -22", 1.6, 2.8, 1.2, "#5d1f2c") +
        ink.fill("15 -11.5, 22 -11, 27 -12.5, 22 -9.6", darker(skin, 0.32), 0.7)
      );
  }
}

function eye(ink: Ink, shape: EyeShape, options: FaceOptions): string {
  const { x, y, width: w, height: h, tilt, lid } = shape;
  const outline = `${x - w} ${y + tilt * 0.5}!, ${x - w * 0.55} ${y - h * (1 - lid)}, ${x + w * 0.45} ${y - h * (1 - lid * 1.1) + tilt * 0.6}, ${x + w} ${y - h * 0.1 + tilt}!, ${x + w * 0.55} ${y + h * 0.82}, ${x - w * 0.45} ${y + h * 0.8}`;
  // Repeats the two upper points of the outline, 0.6 higher, and runs past both corners. A change
  // to the lid formula in one must be made in the other. For a woman's near eye the first of these
  // points is -49 - 11.5 * 0.88 = -59.12 in the outline and -59.72 here.
  const upperLid = ink.stroke(
    `${x - w * 1.12} ${y + tilt * 0.5 + 1}, ${x - w * 0.5} ${y - h * (1 - lid) - 0.6}, ${x + w * 0.45} ${y - h * (1 - lid * 1.1) + tilt * 0.6 - 0.6}, ${x + w * 1.06} ${y - h * 0.1 + tilt}`,
    options.woman ? 1.5 : 2,
    options.woman ? 4.6 : 4.2,
    2.2,
  );
  const lowerLid = ink.line(
    `M${x - w * 0.5} ${y + h * 0.92} Q${x} ${y + h * 1.12} ${x + w * 0.6} ${y + h * 0.9}`,
    "#5a2b3a",
    1.1,
    0.6,
  );
  // A burning eye returns early: no white, iris or lower lid, but the upper lid still goes over
  // the fire to keep the expression.
  if (options.burning) {
    const fire =
      ink.fill(outline, options.burning) +
      ink.fill(ellipse(x + 1, y, w * 0.5, h * 0.4), lighter(options.burning, 0.8));
    return ink.glow(x, y, w * 2.2, options.burning, 0.7) + fire + upperLid;
  }
  // The iris is clipped to the eye's outline because its ball can be taller than the opening. In a
  // man's near eye it rises about 7.7 above the centre while the lid stands at 6.3.
  return (
    ink.fill(outline, "#fbf6f2") +
    ink.clipped(outline, iris(ink, shape, options)) +
    upperLid +
    lowerLid
  );
}

/** Dark above, light below, two white dots. */
function iris(
  ink: Ink,
  { x, y, width: w, height: h, tilt }: EyeShape,
  options: FaceOptions,
): string {
  const colour = options.iris ?? "#2f8fe0";
  // The key contains the colour, so irises of different colours do not share a gradient. The name
  // that comes back is what the ball's fill refers to.
  const gradient = ink.define(
    `iris ${colour}`,
    (id) =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stopTags([darker(colour, 0.55), colour, lighter(colour, 0.6)])}</linearGradient>`,
  );
  const centre = x + w * 0.16;
  // The smaller limit wins so that the ball suits narrow and flat eyes alike. A woman's near eye
  // gives 7.56 from its width against 10.9 from its height.
  const radius = Math.min(w * 0.72, h * 0.95);
  const lidShadow = `${x - w * 1.2} ${y - h * 1.2}, ${x + w * 1.2} ${y - h * 1.2}, ${x + w * 1.2} ${y - h * 0.35 + tilt}, ${x - w * 1.2} ${y - h * 0.45}`;
  const ball = ellipse(centre, y + h * 0.02, radius * 0.86, radius * 1.05);
  // The lid's shadow comes before the ball and so tints the white but not the iris. The white dots
  // must stay last, or pupil and ball would cover them.
  return (
    ink.fill(lidShadow, "#9a86b8", 0.55) +
    ink.fill(ball, `url(#${gradient})`) +
    ink.line(ball, darker(colour, 0.7), 1.2) +
    ink.fill(ellipse(centre, y, radius * 0.4, radius * 0.5), INK) +
    ink.fill(
      ellipse(centre + radius * 0.34, y - h * 0.34, radius * 0.28, radius * 0.3),
      "#ffffff",
    ) +
    ink.fill(
      ellipse(centre - radius * 0.3, y + h * 0.42, radius * 0.18, radius * 0.16),
      "#ffffff",
      0.7,
    )
  );
}

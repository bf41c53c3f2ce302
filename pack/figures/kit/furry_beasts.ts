// Bodies and legs of rats and hounds.

import { darker } from "../../art/colour";
import { ellipse, tube } from "../../art/path";
import { type Drawing, rivet } from "./drawing";

/** Pivot: middle of the back; the chest is on the right. */
export const HOUND_BODY: Drawing = (ink, { skin, second, leather, metal }) =>
  ink.shape(
    "-96 -6, -84 -38, -40 -48, 20 -52, 70 -46, 92 -14, 84 24, 50 40, 10 26, -40 22, -78 28",
    skin,
    {
      material: "hair",
      shadow: 14,
      details:
        ink.fill("-90 20, -40 10, 20 14, 70 30, 40 50, -80 40", second, 0.7) +
        ink.line("-50 -40, -56 -10, -44 14", darker(skin, 0.4), 2.6) +
        ink.line("56 -44, 46 -10, 56 24", darker(skin, 0.4), 2.6),
      bands: [{ along: "20 -58, 26 -10, 16 34", colour: leather, width: 15 }],
    },
  ) +
  rivet(ink, 24, -26, 3.4, metal) +
  rivet(ink, 24, 4, 3.4, metal);

/**
 * Takes only skin and second from the look, so unlike the hound it has no collar and no rivets.
 * The two furrows use darker(skin, 0.4), which keeps them in step with the coat when the look
 * changes. The body spans x -96 to 80, against -96 to 92 for the hound.
 */
export const RAT_BODY: Drawing = (ink, { skin, second }) =>
  ink.shape(
    "-96 14, -92 -30, -56 -62, -4 -66, 50 -48, 80 -16, 74 20, 36 34, -20 34, -74 36",
    skin,
    {
      material: "hair",
      shadow: 14,
      details:
        ink.fill("-90 30, -40 18, 20 16, 76 10, 50 44, -80 46", second, 0.7) +
        ink.line("-60 -54, -44 -20, -58 14", darker(skin, 0.4), 2.6) +
        ["-40 -66!, -34 -86!, -20 -66!", "-8 -68!, 0 -88!, 12 -64!", "22 -60!, 34 -76!, 40 -52!"]
          .map((tuft) => ink.fill(tuft, skin))
          .join(""),
    },
  );

/** Upper and lower half of a leg, 42 and 40 long, and its paw. */
export const PAW_LEG: readonly [Drawing, Drawing, Drawing] = [
  (ink, { skin }) =>
    ink.shape("-22 -18, 20 -20, 24 8, 13 46, -11 46, -22 14", skin, {
      material: "hair",
      shadow: 7,
    }),
  (ink, { skin }) =>
    ink.shape("-11 -8, 11 -8, 10 16, 9 40, -9 40, -11 16", skin, {
      material: "hair",
      shadow: 5,
    }),
  (ink, { skin, second, bone }) =>
    ink.shape("-13 -12, 10 -14, 26 -6, 33 8, 28 13!, -14 13!, -17 2", skin, {
      material: "hair",
      shadow: 4,
      details:
        ink.fill("-20 4, 10 2, 40 0, 40 20, -20 20", second, 0.5) +
        ink.line("12 0, 14 6, 12 12", darker(skin, 0.5), 2.2),
    }) +
    [12, 22, 31]
      .map((x) =>
        ink.shape(`${x - 4} 6!, ${x + 2} 5!, ${x + 6} 13!, ${x - 3} 14!`, bone, {
          material: "steel",
          shadow: 1,
          lineWidth: 1.6,
        }),
      )
      .join(""),
];

/**
 * One line of five points is thickened by tube, with 15 for the end at the body and 2 for the tip.
 * It starts at x 6, a little inside the body, so that the joint has some overlap. Colour second
 * with material skin makes it look bare beside the furry body.
 */
export const RAT_TAIL: Drawing = (ink, { second }) =>
  ink.shape(tube("6 0, -40 14, -84 4, -116 -30, -150 -24", 15, 2), second, {
    material: "skin",
    shadow: 4,
  });

/**
 * The outline runs along the lower edge to the tip at -70 -88 and back along the upper edge. The
 * ellipse that colours the tip is centred on -62 -74 with radii 12 and 20, so it just takes in the
 * tip point; move both together.
 */
export const HOUND_TAIL: Drawing = (ink, { skin, second }) =>
  ink.shape("8 4, -26 -12, -58 -46, -70 -88!, -46 -72, -18 -40, 8 -18", skin, {
    material: "hair",
    shadow: 6,
    details: ink.fill(ellipse(-62, -74, 12, 20), second, 0.6),
  });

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

/** Upper and lower half of a leg with a paw, 42 and 40 long. */
export const PAW_LEG: readonly [Drawing, Drawing] = [
  (ink, { skin }) =>
    ink.shape("-20 -16, 18 -18, 22 10, 12 46, -10 46, -20 14", skin, {
      material: "hair",
      shadow: 7,
    }),
  (ink, { skin, second, bone }) =>
    ink.shape("-10 -8, 10 -8, 11 18, 24 32, 28 44!, -12 44!, -12 18", skin, {
      material: "hair",
      shadow: 5,
      details: ink.fill("-14 30, 30 30, 30 48, -14 48", second, 0.5),
    }) +
    [8, 18, 27].map((x) => ink.fill(`${x - 3} 38!, ${x + 3} 38!, ${x + 3} 48!`, bone)).join(""),
];

export const RAT_TAIL: Drawing = (ink, { second }) =>
  ink.shape(tube("6 0, -40 14, -84 4, -116 -30, -150 -24", 15, 2), second, {
    material: "skin",
    shadow: 4,
  });

export const HOUND_TAIL: Drawing = (ink, { skin, second }) =>
  ink.shape("8 4, -26 -12, -58 -46, -70 -88!, -46 -72, -18 -40, 8 -18", skin, {
    material: "hair",
    shadow: 6,
    details: ink.fill(ellipse(-62, -74, 12, 20), second, 0.6),
  });

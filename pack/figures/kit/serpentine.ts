// Long bodies made of joints: worms, dragon necks, giant tentacles. Joints point up, 1 is the size of a man's arm.

import { darker, lighter } from "../../art/colour";
import { type Stops, stopTags } from "../../art/gradient";
import { INK, type Ink, outlineOf } from "../../art/ink";
import { ellipse } from "../../art/path";
import type { Drawing, HeadDrawing } from "./drawing";
import type { Look } from "./look";
import { jaws, ringedHorn, slitEye } from "./monster_features";

/** Scaled joint with a pale belly on the right, 60 long. */
export const NECK_JOINT: Drawing = (ink, { skin, second }) =>
  ink.shape("-40 14, -46 -22, -38 -66, 38 -66, 46 -24, 40 14", skin, {
    material: "skin",
    shadow: 13,
    gloss: 0.2,
    details:
      ink.fill("16 20, 22 -20, 14 -74, 60 -74, 60 20", second, 0.95) +
      [-52, -32, -12, 8]
        .map((y) => ink.line(`14 ${y}, 32 ${y + 5}, 52 ${y - 2}`, darker(second, 0.4), 2.4))
        .join("") +
      ink.line("-34 -50, -22 -44, -30 -36", darker(skin, 0.4), 2.4) +
      ink.line("-14 -24, -2 -18, -10 -10", darker(skin, 0.4), 2.4) +
      ink.line("-38 -6, -26 0, -34 8", darker(skin, 0.4), 2.4),
  });

/** Spines along the back of a neck; drawn on its joint. */
export const BACK_SPINE: Drawing = (ink, { trim }) =>
  ink.shape("-34 8!, -84 -26!, -38 -44!", trim, { material: "steel", shadow: 4 });

/** Dragon-like head. Pivot: end of the neck; it looks right. */
export function dragonHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, second, glow, bone, trim } = look;
  return {
    back: ringedHorn(ink, "10 -70, -20 -110, -70 -128, -116 -112", 28, bone),
    front:
      ink.shape("-10 -6, 40 -18, 100 -4, 142 6!, 110 26, 50 34, -6 26", darker(skin, 0.12), {
        material: "skin",
        shadow: 8,
        details: ink.fill("0 0, 50 -8, 142 6!, 100 14, 40 14", "#7a1428"),
      }) +
      [44, 66, 88, 110]
        .map((x) =>
          ink.shape(`${x - 6} 2!, ${x + 6} 2!, ${x} -16!`, "#fff6e0", {
            material: "steel",
            shadow: 1,
            lineWidth: 2,
          }),
        )
        .join("") +
      ink.shape(
        "-44 26!, -62 -20, -50 -70, -8 -94, 36 -84, 70 -58, 128 -52, 164 -36, 166 -14!, 120 -12, 70 -10, 30 -4, 4 24!",
        skin,
        {
          material: "skin",
          shadow: 14,
          gloss: 0.25,
          details:
            ink.fill("-60 -60, -20 -80, -14 -30, -16 30, -70 30", darker(skin, 0.3), 0.45) +
            ink.fill("60 -24, 120 -30, 166 -24, 160 -6, 70 -6", second, 0.5) +
            ink.fill(ellipse(148, -36, 5, 3), INK) +
            slitEye(ink, 34, -52, 19, 1, glow) +
            ink.stroke("2 -74, 34 -78, 64 -54", 5, 12, 7, darker(skin, 0.6)),
          bands: [{ along: "-50 -30, -10 -20, 30 -8", colour: trim, width: 5 }],
        },
      ) +
      [58, 82, 106, 130, 150]
        .map((x, i) =>
          ink.shape(`${x - 7} -14!, ${x + 7} -15!, ${x + 1} ${i % 2 ? 8 : 16}!`, "#fff6e0", {
            material: "steel",
            shadow: 1,
            lineWidth: 2,
          }),
        )
        .join("") +
      ringedHorn(ink, "-20 -76, -54 -112, -106 -122, -146 -92", 34, bone) +
      ink.shape("-46 -20!, -92 -44!, -70 -10!, -104 10!, -50 18!", trim, {
        material: "steel",
        shadow: 5,
      }),
  };
}

/** A worm's end: a ring of teeth that opens to the right. */
export function wormHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, second, glow } = look;
  const hook = (points: string) => ink.shape(points, look.bone, { material: "steel", shadow: 4 });
  return {
    back: hook("20 -74, 64 -104, 120 -92!, 90 -78, 50 -52"),
    front:
      ink.shape(
        "-48 26, -62 -20, -44 -70, 0 -92, 50 -86, 84 -58, 92 -16, 74 26, 30 44, -14 42",
        skin,
        {
          material: "skin",
          shadow: 15,
          gloss: 0.3,
          details:
            ink.line("-56 -30, -30 -40, -24 -80", darker(skin, 0.4), 3) +
            ink.line("-58 0, -22 -6, -8 40", darker(skin, 0.4), 3) +
            ink.fill("26 40, 40 -80, 90 -60, 96 0, 70 36", second, 0.6) +
            jaws(
              ink,
              "44 -70, 76 -52, 84 -18, 68 16, 44 26, 32 -20",
              "46 -66, 74 -48, 82 -18",
              "46 24, 66 12, 80 -14",
              11,
            ),
        },
      ) +
      [
        [-4, -54, 8],
        [18, -62, 6],
        [-2, -28, 6],
      ]
        .map(
          ([x, y, r]) =>
            ink.glow(x!, y!, r! * 2, glow, 0.7) +
            ink.shape(ellipse(x!, y!, r!), glow, { material: "gem", shadow: 2, lineWidth: 2.4 }) +
            ink.fill(ellipse(x! + 2, y!, r! * 0.35, r! * 0.6), INK),
        )
        .join("") +
      hook("50 16, 90 44, 132 34!, 108 62, 62 50, 36 30"),
  };
}

const ARM_OUTLINE = "-41 0, -29 29, 0 41, 29 29, 41 0, 36 -56, 26 -82, 0 -92, -26 -82, -36 -56";
const TIP_OUTLINE =
  "-41 0, -29 29, 0 41, 29 29, 41 0, 43 -40, 49 -78, 43 -112, 30 -136, 40 -158, 70 -172!, 30 -184, -6 -168, -36 -134, -50 -88, -46 -40";

/**
 * The line around a part of a tentacle. All lines lie below all parts, so that the parts grow together and no
 * seam shows where the tentacle bends.
 */
const silhouette =
  (outline: string): Drawing =>
  (ink, { skin }) => {
    const colour = outlineOf(skin);
    return ink.shape(outline, colour, { lineColour: colour, shadow: 0, warmRim: 0, coolRim: 0 });
  };
export const ARM_LINE = silhouette(ARM_OUTLINE);
export const TIP_LINE = silhouette(TIP_OUTLINE);

/** Light across the arm, the same in all parts, and suckers along its right side. */
function armSkin(
  ink: Ink,
  { skin, second }: Look,
  outline: string,
  suckers: readonly (readonly [x: number, y: number, size: number])[],
): string {
  const stops: Stops = [
    [darker(skin, 0.5), 0],
    [darker(skin, 0.22), 0.2],
    [skin, 0.22],
    [lighter(skin, 0.2), 0.42],
    [darker(skin, 0.12), 0.62],
    [darker(second, 0.45), 0.64],
    [darker(second, 0.12), 0.67],
    [second, 0.8],
    [darker(second, 0.2), 1],
  ];
  const light = ink.define(
    `arm ${skin} ${second}`,
    (id) =>
      `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="-41" x2="41" y1="0" y2="0">${stopTags(stops)}</linearGradient>`,
  );
  return (
    ink.fill(outline, `url(#${light})`) +
    suckers
      .map(
        ([x, y, size]) =>
          ink.fill(ellipse(x, y + 1.5, size * 1.12, size * 0.86), darker(second, 0.45)) +
          ink.fill(ellipse(x, y, size, size * 0.74), lighter(second, 0.5)) +
          ink.fill(ellipse(x, y, size * 0.45, size * 0.32), darker(second, 0.5)),
      )
      .join("")
  );
}

/** Joint of a tentacle, 56 long. Its lower end barely covers the joint before, so that the light runs on. */
export const ARM_JOINT: Drawing = (ink, look) =>
  armSkin(
    ink,
    look,
    "-41 5!, 0 11, 41 5!, 41 0!, 36 -56, 26 -82, 0 -92, -26 -82, -36 -56, -41 0!",
    [
      [26, -13, 10],
      [24, -41, 9],
    ],
  ) +
  ink.fill(ellipse(-14, -34, 7, 5), darker(look.skin, 0.3), 0.6) +
  ink.fill(ellipse(-20, -14, 5, 4), darker(look.skin, 0.3), 0.6);

/** What lies below the first joint. */
export const ARM_ROOT: Drawing = (ink, look) => armSkin(ink, look, ARM_OUTLINE, []);

/** End of a tentacle: a broad club that runs out in a hook. */
export const ARM_TIP: Drawing = (ink, look) =>
  armSkin(
    ink,
    look,
    TIP_OUTLINE.replace("-41 0, -29 29, 0 41, 29 29, 41 0", "-41 5!, 0 11, 41 5!, 41 0!"),
    [
      [26, -10, 10],
      [28, -36, 11],
      [31, -62, 12],
      [29, -92, 10],
      [24, -118, 8],
      [22, -140, 6],
      [26, -158, 4.5],
    ],
  ) +
  ["44 -100!, 76 -112!, 48 -82!", "48 -66!, 80 -70!, 46 -48!", "43 -32!, 72 -28!, 42 -14!"]
    .map((claw) => ink.shape(claw, look.bone, { material: "steel", shadow: 2 }))
    .join("");

/** Broken ground around whatever came out of it. Pivot: the middle of the hole. */
export const BURROW: Drawing = (ink) => {
  const rock = (points: string, colour: string) =>
    ink.shape(points, colour, { material: "leather", shadow: 7 });
  return (
    rock("-104 26!, -96 -10!, -70 -26!, -48 2!, -40 30!", "#6a5468") +
    rock("104 28!, 100 -4!, 78 -22!, 52 0!, 40 32!", "#5c4a60") +
    rock("-66 40!, -58 4!, -26 -4!, -4 12!, 0 42!", "#7a6274") +
    rock("-10 44!, -2 8!, 30 0!, 62 10!, 70 40!", "#6a5468") +
    rock("-120 40!, -110 20!, -84 22!, -78 42!", "#7a6274") +
    rock("80 42!, 88 18!, 114 24!, 122 42!", "#7a6274")
  );
};

// The city of the masks: smog, quarantine and a tower that looks back.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { house, lantern, tower } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { bricks } from "../kit/materials";
import { cluster, rubble } from "../kit/rock";
import { box, disc, line, moved, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

const GLASS: Hex = "#e8d05a";

/** A mask with a beak and round glasses, 100 high. */
function mask(colour: Hex, glass: Hex): string {
  // One dark shade serves the eye rims, the seams and the breathing slits, so a mask of any colour
  // keeps its contrast.
  const dark = darker(colour, 0.4);
  // Drawn around its own origin, so moved can place and scale it. The right half is painted again
  // a little darker for shade. Each glint sits 3 to the right of its eye on both sides, not
  // mirrored, so the two seem to catch the same light.
  return (
    path(
      "M-36 -30Q-40 -78 0 -82Q40 -78 36 -30Q32 -6 16 4Q12 40 0 62Q-12 40 -16 4Q-32 -6 -36 -30Z",
      colour,
    ) +
    path("M0 -82Q40 -78 36 -30Q32 -6 16 4Q12 40 0 62Z", darker(colour, 0.16)) +
    [-1, 1]
      .map(
        (side) =>
          disc(side * 18, -32, 15, dark) +
          disc(side * 18, -32, 10.5, glass) +
          disc(side * 18 + 3, -35, 3, "#ffffff", 3, 0.8),
      )
      .join("") +
    line("M-8 16h4M-9 26h5M4 16h4M4 26h4", dark, 2.6) +
    line("M-36 -46H-32M32 -46H36M-3 -80V-52", dark, 3)
  );
}

export const plagueCity: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 230, colour: "#ffe890" };
  sky(painting, [
    [0, "#2a2438"],
    [0.24, "#5a4a50"],
    [0.42, "#a8884a"],
    [0.53, "#f0d070"],
    [1, "#2c2a34"],
  ]);
  glow(painting, { x: 683, y: 250, radius: 430, colour: "#ffe890", strength: 0.55 });
  clouds(painting, {
    top: 0,
    bottom: 430,
    dark: "#3a2f40",
    lit: "#f0cc7a",
    amount: 0.74,
    sun: [683, 260],
    size: 1.5,
    stretch: 2.2,
    seed: 81,
  });
  // Haze shared by the two tower layers. The even part falls from 0.42 for the distant row to 0.14
  // for the keep, which pushes the row back; colour and range stay equal so that both stand in the
  // same smog.
  const air = (even: number) => ({ colour: "#d8b868", even, foot: 0.5, from: 240, to: 436 });
  // Fifteen towers, 96 apart, reach from x 20 to 1364. Width and roof both follow the remainder by
  // 3, so cones are 52 wide, spires 68 and battlements 84. Heights look irregular but are fixed:
  // 130, 183, 236, then 179. The index into the roofs stays within 0 to 2, which is why the
  // non-null mark holds.
  const back = repeated(15, (i) =>
    tower({
      x: 20 + i * 96,
      base: 440,
      width: 52 + (i % 3) * 16,
      height: 130 + ((i * 53) % 110),
      colour: "#7a6650",
      roof: (["cone", "spire", "battlements"] as const)[i % 3]!,
      window: GLASS,
      seed: i + 3,
    }),
  );
  layer(painting, back, { lamp, rim: 0.4, volume: 0, rough: 1, haze: air(0.42) });
  // The order in the string is the order of painting: the broad tower, its two flanking towers at
  // 117 to either side, then the mask, the gate with its bars and the banners on top of the stone.
  const keep =
    tower({
      x: 683,
      base: 440,
      width: 190,
      height: 330,
      colour: "#5f5048",
      roof: "battlements",
      seed: 4,
    }) +
    tower({
      x: 566,
      base: 440,
      width: 58,
      height: 280,
      colour: "#554840",
      roof: "spire",
      roofColour: "#3a3448",
      window: GLASS,
      seed: 6,
    }) +
    tower({
      x: 800,
      base: 440,
      width: 58,
      height: 280,
      colour: "#554840",
      roof: "spire",
      roofColour: "#3a3448",
      window: GLASS,
      seed: 7,
    }) +
    moved(mask("#d8c8a8", "#d8ff6a"), 683, 226, 1.2) +
    path("M640 440V368Q683 326 726 368V440Z", "#2a2230") +
    repeated(5, (i) => line(`M${649 + i * 17} 440V352`, "#6a5a50", 5)) +
    [603, 763]
      .map(
        (x) =>
          poly(
            [
              [x - 18, 170],
              [x + 18, 170],
              [x + 18, 310],
              [x, 330],
              [x - 18, 310],
            ],
            "#3a7a4a",
          ) + disc(x, 224, 10, "#e8e0b0"),
      )
      .join("");
  // The keep is lit from y 60 instead of 230. The spread makes a new lamp, so the layers that
  // follow still use the shared one unchanged.
  layer(painting, keep, {
    lamp: { ...lamp, y: 60 },
    rim: 0.7,
    volume: 0.3,
    rough: 1,
    haze: air(0.14),
  });
  // These are the eyes of the great mask. They lie 18 to each side and 32 up, and the scale of 1.2
  // turns that into 683 plus or minus 21.6 and 226 less 38.4, about 661, 705 and 188. Moving or
  // scaling the mask means working these out again.
  for (const x of [661, 705])
    glow(painting, { x, y: 188, radius: 50, colour: "#d8ff6a", strength: 0.7 });
  fog(painting, { colour: "#e0c878", y: 430, above: 130, below: 12, amount: 0.55, seed: 6 });
  // The right side is written out instead of mirrored, so its houses differ in size, colour and
  // seed. The outer houses run past the picture edges, and the gap from x 272 to 1096 keeps the
  // keep in view.
  const houses =
    house({
      x: -60,
      base: 438,
      width: 196,
      height: 340,
      colour: "#5a4a58",
      storeys: 4,
      bays: 3,
      window: GLASS,
      nightShare: 0.66,
      roof: "gable",
      roofColour: "#2e2838",
      seed: 5,
    }) +
    house({
      x: 142,
      base: 438,
      width: 130,
      height: 250,
      colour: "#6a5648",
      storeys: 3,
      bays: 2,
      window: GLASS,
      nightShare: 0.6,
      roof: "gable",
      roofColour: "#2e2838",
      seed: 7,
    }) +
    house({
      x: 1232,
      base: 438,
      width: 196,
      height: 350,
      colour: "#54485c",
      storeys: 4,
      bays: 3,
      window: GLASS,
      nightShare: 0.66,
      roof: "gable",
      roofColour: "#2e2838",
      seed: 9,
    }) +
    house({
      x: 1096,
      base: 438,
      width: 132,
      height: 240,
      colour: "#6a5a4a",
      storeys: 3,
      bays: 2,
      window: GLASS,
      nightShare: 0.6,
      roof: "gable",
      roofColour: "#2e2838",
      seed: 12,
    });
  // Two planks cross over a field 58 wide and 26 high on each outer house. They follow the houses
  // in the layer's string, otherwise the walls would cover them.
  const boards = [30, 1290]
    .map((x) => line(`M${x - 26} 296l58 26M${x - 26} 322l58 -26`, "#8a6a48", 9))
    .join("");
  // Small masks, at 0.4 of full size, hang near the middle of the two inner houses.
  const signs = [206, 1160].map((x) => moved(mask("#c8b898", "#4a5a3a"), x, 390, 0.4)).join("");
  layer(painting, houses + boards + signs, {
    lamp,
    rim: 0.6,
    volume: 0.4,
    rough: 1,
    haze: { colour: "#b89a58", even: 0.08, foot: 0.2, from: 300, to: 440 },
  });
  beams(painting, {
    x: 683,
    y: 160,
    colour: "#fff0a8",
    strength: 0.26,
    reach: 800,
    count: 40,
    seed: 8,
  });
  floor(painting, {
    material: bricks(1.2, 0.06, 0.16),
    size: 140,
    tones: ["#d0b070", "#5f5458", "#1f1a2c"],
    other: "#5a6a48",
    otherShare: 0.4,
    joint: "#18141f",
    light: "#ffe8a0",
    wet: 0.44,
  });
  // One list places both the lanterns and their glows, so the light follows when a lantern is
  // moved.
  const lamps = [320, 1046];
  layer(
    painting,
    lamps.map((x) => lantern(x, 458, 180, "#1f1a28", "#d8ff8a")).join("") +
      barricade(110) +
      barricade(1256) +
      rubble(446, 18, 18, "#4a4048", 11, 360) +
      cluster(410, 446, 70, "#f04ad8", 4, 6) +
      cluster(960, 446, 60, "#f04ad8", 8, 6),
    { lamp, rim: 0.6, volume: 0.3, rough: 0.8 },
  );
  // Two lights for each lantern: a round one up at its head and a flattened one on the ground just
  // below its foot at 458.
  for (const x of lamps) {
    glow(painting, { x, y: 292, radius: 150, colour: "#c8ff6a", strength: 0.55 });
    glow(painting, { x, y: 470, radius: 170, flat: 0.2, colour: "#c8ff6a", strength: 0.35 });
  }
  // A second fog, painted after the foreground, so it drifts over the feet of the lanterns and
  // barricades. The earlier one lies between the keep and the houses.
  fog(painting, {
    colour: "#c8d878",
    y: 452,
    above: 44,
    below: 70,
    amount: 0.3,
    seed: 31,
    torn: 1,
  });
  specks(painting, "#fff0a0", 70, 221, { size: 1.4, bottom: 620 });
  bloom(painting, { strength: 0.36 });
  finish(painting, { corner: "#0e0a18", contrast: 1.12 });
};

/** Crossed beams with wire between them. */
function barricade(x: number): string {
  // The beams stand 68 apart at the foot and 60 at the top. Both heights are absolute, so a
  // barricade can be shifted sideways but not up or down.
  const cross = (cx: number) =>
    line(`M${cx - 34} 466L${cx + 30} 396M${cx + 34} 466L${cx - 30} 396`, "#7a5a44", 11);
  // The wire's second half continues the curve with the control point reflected, so it bows up on
  // the left and sags on the right. The board and its slanted stripes come last and cover the
  // middle of the wire.
  return (
    cross(x - 50) +
    cross(x + 50) +
    line(`M${x - 90} 428Q${x - 50} 410 ${x} 430T${x + 90} 428`, lighter("#5a5a68", 0.2), 3) +
    box(x - 40, 414, 80, 30, "#d8b040") +
    repeated(4, (i) =>
      poly(
        [
          [x - 40 + i * 22, 444],
          [x - 30 + i * 22, 414],
          [x - 20 + i * 22, 414],
          [x - 30 + i * 22, 444],
        ],
        "#2a2430",
      ),
    )
  );
}

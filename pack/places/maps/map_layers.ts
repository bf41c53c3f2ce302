/*
 * Paints the three background layers of the campaign map and lists them as files of the pack. The
 * far layer is a full painting of sky, stars and clouds; the other two are cut out and hold only
 * islands or rocks, so what lies behind shows through. Within a layer, later calls paint over
 * earlier ones, so the order runs from back to front.
 */
import { seededRandom } from "../../art/path";
import type { PackFile } from "../../pack_file";
import { jpgOf, type Pixels, pngOf } from "../../png";
import { clouds, finish, fog, sky, stars } from "../kit/atmosphere";
import { island } from "../kit/landmarks";
import { type Lamp, layer } from "../kit/layer";
import { Painting } from "../kit/painting";
import { cluster, ridge } from "../kit/rock";
import { cityIsland, clockIsland, demonIsland, iceIsland, pyramidIsland } from "../kit/worlds";
import { cutOut, OVERLAP, seamless } from "./tiles";

const WIDTH = 1536;
const HEIGHT = 768;
const LAMP: Lamp = { x: 860, y: 260, colour: "#b8a8ff" };

/** The far layer: a sea of stars and clouds, dark enough for points and paths to stand out. */
function farLayer(): Painting {
  // Painted wider than the final picture by `OVERLAP`, the spare columns that `seamless` works
  // with at the end.
  const painting = new Painting(WIDTH + OVERLAP, HEIGHT);
  sky(painting, [
    [0, "#141046"],
    [0.35, "#2a1f72"],
    [0.62, "#4a3494"],
    [0.82, "#6a4aa4"],
    [1, "#2c1f6a"],
  ]);
  stars(painting, 700, 420, 7);
  clouds(painting, {
    top: -300,
    bottom: 620,
    dark: "#2a1c6c",
    lit: "#7a62c8",
    amount: 0.52,
    sun: [860, 500],
    size: 2.3,
    stretch: 2.2,
    seed: 3,
    opacity: 0.7,
  });
  // This second bank starts at 430, above the end of the first at 620, so the two overlap. It runs
  // on below the picture's last row.
  clouds(painting, {
    top: 430,
    bottom: 1100,
    dark: "#3a2a80",
    lit: "#b08ad8",
    amount: 0.8,
    sun: [860, 300],
    size: 1.3,
    stretch: 4,
    seed: 9,
    opacity: 0.8,
  });
  fog(painting, { colour: "#8a6ac8", y: 560, above: 170, below: 150, amount: 0.3, seed: 5 });
  // No vignette, since darkened sides would show where the picture meets itself. Joining the sides
  // comes last, so nothing painted later can break the join.
  finish(painting, { vignette: 0, contrast: 1.02 });
  return seamless(painting);
}

/** Splinters afloat between the sky and the points, dim with distance. */
function middleLayer(): Pixels {
  return cutOut(WIDTH, HEIGHT, (painting) => {
    // Shared by both groups of islands. Each adds its own haze: 0.5 for the small ones and 0.4 for
    // the large, which lets the small ones sink further back.
    const far = { lamp: LAMP, rim: 0.6, volume: 0.3, rough: 0.8, opacity: 0.8 };
    const air = "#4a3890";
    // Column, row, size, rock colour and seed.
    const small = [
      [90, 250, 90, "#4a3f90", 3],
      [560, 120, 70, "#54449c", 5],
      [690, 620, 100, "#4a3f90", 7],
      [1010, 160, 84, "#54449c", 9],
      [1450, 640, 96, "#4a3f90", 11],
    ] as const;
    layer(
      painting,
      small
        .map(([x, y, size, rock, seed]) =>
          island({ x, y, size, rock, ground: "#8a78d0", seed, crystal: "#b06aff" }),
        )
        .join(""),
      { ...far, haze: { colour: air, even: 0.5 } },
    );
    layer(
      painting,
      clockIsland(330, 620, 190) +
        pyramidIsland(860, 330, 180) +
        iceIsland(1240, 610, 170) +
        cityIsland(300, 230, 200) +
        demonIsland(1270, 240, 190),
      { ...far, haze: { colour: air, even: 0.4 } },
    );
  });
}

/** Rocks and crystals that pass close before the eye, at the lower and the upper edge. */
function nearLayer(): Pixels {
  return cutOut(WIDTH, HEIGHT, (painting) => {
    const random = seededRandom(8);
    // The foot points lie at row 800, below the picture's 768, so the rocks rise from its edge by
    // about 50. `i` also varies the seeds and moves the crystals towards the middle, to columns
    // 370 and 1030.
    const rocks = [330, 1080].map((x, i) => {
      const half = 190 + random() * 60;
      return (
        ridge({
          points: [
            [x - half, 800],
            [x - half * 0.6, 742],
            [x - half * 0.1, 716],
            [x + half * 0.4, 736],
            [x + half, 800],
          ],
          bottom: 810,
          colour: "#1c1450",
          seed: i + 4,
          jag: 18,
          faces: 0.5,
        }) + cluster(x + 40 - i * 90, 738, 74, i ? "#8a5ae0" : "#4a8ae0", i + 6, 7)
      );
    });
    layer(painting, rocks.join(""), {
      lamp: { x: 800, y: 300, colour: "#9a86f0" },
      rim: 0.6,
      volume: 0.3,
      soft: 0.8,
    });
  });
}

/**
 * `make` is a function, so no layer is painted before its file is asked for. The far layer fills
 * its whole area and can be a JPEG; the others need the transparency of PNG.
 */
export const mapLayers: readonly PackFile[] = [
  {
    bundle: "textures",
    path: "ui/campaign_map/bg_map_3.jpg",
    key: "",
    make: () => jpgOf(farLayer().toPixels(), 66),
  },
  {
    bundle: "textures",
    path: "ui/campaign_map/bg_map_2.png",
    key: "",
    make: () => pngOf(middleLayer(), 200),
  },
  {
    bundle: "textures",
    path: "ui/campaign_map/bg_map_1.png",
    key: "",
    make: () => pngOf(nearLayer(), 96),
  },
];

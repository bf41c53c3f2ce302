// The three layers that all maps share. They are nearly grey: the program gives them the colour of the act.
import { seededRandom } from "../art/path";
import type { PackFile } from "../pack_file";
import { clouds, finish, sky, stars } from "../places/kit/atmosphere";
import { island } from "../places/kit/landmarks";
import { type Lamp, layer } from "../places/kit/layer";
import { Painting } from "../places/kit/painting";
import { cluster, ridge } from "../places/kit/rock";
import { jpgOf, type Pixels, pngOf } from "../png";
import { cutOut, OVERLAP, seamless, TILE, wrapped } from "./tiles";

const LAMP: Lamp = { x: 860, y: 420, colour: "#ffffff" };

/** The far layer: stars and clouds, dark enough for points and paths to stand out. */
function farLayer(): Painting {
  const painting = new Painting(TILE.width + OVERLAP, TILE.height);
  sky(painting, [
    [0, "#2c2a44"],
    [0.3, "#58546c"],
    [0.6, "#a09ca8"],
    [1, "#c8c4c8"],
  ]);
  stars(painting, 520, 420, 7);
  clouds(painting, {
    top: -200,
    bottom: 700,
    dark: "#44405c",
    lit: "#f4eeee",
    amount: 0.55,
    sun: [860, 620],
    size: 1.7,
    stretch: 3,
    seed: 3,
    opacity: 0.8,
  });
  finish(painting, { vignette: 0, contrast: 1.04 });
  return seamless(painting);
}

/** Splinters afloat between the horizon and the points: small and dim, so that nobody takes them for points. */
function middleLayer(): Pixels {
  const splinters = [
    [90, 250, 54],
    [150, 296, 24],
    [560, 130, 44],
    [700, 340, 30],
    [1010, 170, 62],
    [1076, 146, 22],
    [1380, 300, 36],
  ] as const;
  const drawing = splinters.map(
    ([x, y, size], seed) =>
      island({ x, y, size, rock: "#5a566c", ground: "#a8a4b4", seed: seed + 3 }) +
      cluster(x + size * 0.1, y, size * 0.4, "#c8c4d8", seed, 3),
  );
  return cutOut(TILE.width, TILE.height, (painting) =>
    layer(painting, wrapped(drawing.join("")), { lamp: LAMP, rim: 0.5, rough: 0.6, opacity: 0.85 }),
  );
}

/** Rocks and crystals that pass close before the eye, at the lower edge. */
function nearLayer(): Pixels {
  return cutOut(TILE.width, TILE.height, (painting) => {
    const random = seededRandom(8);
    const rocks = [480, 1200].map((x, i) => {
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
          colour: "#2c2a40",
          seed: i + 4,
          jag: 18,
          faces: 0.5,
        }) + cluster(x + 40 - i * 90, 738, 74, "#b8b4d0", i + 6, 7)
      );
    });
    layer(painting, rocks.join(""), { lamp: LAMP, rim: 0.6, volume: 0.3, soft: 0.8 });
  });
}

const shared = (name: string, make: PackFile["make"]): PackFile => ({
  bundle: "textures",
  path: `ui/campaign_map/${name}`,
  key: "",
  make,
});

export const mapLayers: readonly PackFile[] = [
  shared("bg_map_3.jpg", () => jpgOf(farLayer().toPixels(), 70)),
  shared("bg_map_2.png", () => pngOf(middleLayer(), 96)),
  shared("bg_map_1.png", () => pngOf(nearLayer(), 96)),
];

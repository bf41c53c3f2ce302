// Dark things at the lower corners, out of focus: they frame the picture.
import type { Hex } from "../../art/colour";
import { layer } from "../kit/layer";
import type { Painting } from "../kit/painting";
import { leaf } from "../kit/plants";
import { type Ridge, ridge } from "../kit/rock";
import { mirrored, repeated } from "../kit/shapes";

/** `drawing` shows the left corner; `light` shines on it from the middle of the field. */
function inCorners(
  painting: Painting,
  drawing: string,
  light: Hex,
  { rim, soft }: { rim: number; soft: number },
): void {
  // Both corners go into one layer and share the lamp on the middle line, so the light falls on
  // each from its inner side.
  layer(painting, drawing + mirrored(drawing), {
    lamp: { x: 683, y: 420, colour: light },
    rim,
    soft,
    volume: 0,
  });
}

/**
 * The shape of the ridge and the look of its layer are kept together, and frontRocks splits them
 * again.
 */
interface Rocks extends Pick<Ridge, "points" | "jag" | "faces"> {
  rim: number;
  soft: number;
}

/**
 * The outlines start left of the picture and fall towards the middle. Only the steep kind sets
 * jag; the others leave it to ridge.
 */
const ROCKS = {
  steep: {
    points: [
      [-30, 640],
      [40, 650],
      [90, 690],
      [160, 712],
      [230, 752],
      [300, 790],
    ],
    jag: 30,
    faces: 0.2,
    rim: 0.5,
    soft: 1.4,
  },
  sloping: {
    points: [
      [-30, 640],
      [50, 650],
      [110, 704],
      [190, 740],
      [280, 790],
    ],
    faces: 0.3,
    rim: 0.5,
    soft: 1.3,
  },
  low: {
    points: [
      [-30, 660],
      [60, 670],
      [110, 712],
      [200, 744],
      [270, 790],
    ],
    faces: 0.2,
    rim: 0.4,
    soft: 1.4,
  },
} satisfies Record<string, Rocks>;

export function frontRocks(
  painting: Painting,
  colour: Hex,
  light: Hex,
  seed: number,
  kind: keyof typeof ROCKS = "steep",
): void {
  // What remains in shape goes to ridge alone, while rim and soft belong to the layer.
  const { rim, soft, ...shape } = ROCKS[kind];
  inCorners(painting, ridge({ ...shape, bottom: 800, colour, seed }), light, { rim, soft });
}

export function frontLeaves(
  painting: Painting,
  length: number,
  colours: readonly [Hex, Hex],
  light: Hex,
): void {
  // The leaves fan out from -78 to -3 in steps of 15, each 14 shorter than the last. The sixth has
  // length - 70, so length must be well above 70.
  const leaves = repeated(6, (i) =>
    leaf(-20 + i * 12, 790, length - i * 14, -78 + i * 15, colours[i % 2]!, 0.16),
  );
  inCorners(painting, leaves, light, { rim: 0.4, soft: 1.3 });
}

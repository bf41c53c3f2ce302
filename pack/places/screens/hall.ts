// The heroes' hall: the calm room behind most screens, in many moods.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import type { Painting } from "../kit/painting";
import { blob, box, disc, line, path, poly, repeated } from "../kit/shapes";

/**
 * Three colours are required; hall has fallback values for the rest. The whole look is handed to
 * furniture, which may draw by it.
 */
export interface Hall {
  wall: Hex;
  light: Hex;
  banner: Hex;
  trim?: Hex;
  /** Middle of the light, as a share of the width. */
  lampX?: number;
  /** 0 is night, 1 full day. */
  day?: number;
  /** Things that stand along the wall. */
  furniture?: (hall: Hall) => string;
  wet?: number;
  /**
   * Amount of specks, 40 when left out; a 0 is kept as 0.
   */
  sparks?: number;
}

/** What the sky blushes with on its way from night to the lamp's colour. */
const DAWN = "#c85a9c";

/**
 * Window centres, 285 apart, each opening reaching 84 to either side. The pillars stand midway
 * between them, the outer two partly off the screen. The trophies repeat the four inner pillar
 * positions, so they must move along.
 */
const WINDOWS = [113, 398, 683, 968, 1253];
const PILLARS = [-30, 255, 541, 825, 1111, 1396];
/** The row where the walls end: high enough for a hero to stand on the floor with a panel below him. */
const FLOOR = 452;
const SILL = FLOOR - 64;
/** Furniture and valley are drawn for a floor that begins at this row. */
const DRAWN_FLOOR = 560;

/**
 * Lifts a drawing by 108 rows, from a floor at 560 to one at 452: a foot at row 566 lands at 458.
 */
const raised = (drawing: string) =>
  `<g transform="translate(0 ${FLOOR - DRAWN_FLOOR})">${drawing}</g>`;

/**
 * Builds the room from back to front: sky and hills, the wall with its openings, pillars,
 * furniture, floor, then light over it all. Each call paints on the result of the one before, so
 * the order decides what hides what.
 */
export function hall(painting: Painting, look: Hall): void {
  const { wall, light, banner, trim = "#f0ab2a", lampX = 0.5, day = 0.8 } = look;
  const lamp: Lamp = { x: painting.width * lampX, y: painting.height * 0.4, colour: light };
  const deep = darker(wall, 0.45);
  // Behind the windows: a valley under a wide sky.
  sky(painting, [
    [0, darker(wall, 0.3)],
    [0.24, mix(darker(wall, 0.1), DAWN, 0.6 * day)],
    [0.44, mix(mix(wall, DAWN, 0.5), light, 0.2 + 0.5 * day)],
    [0.54, mix(wall, lighter(light, 0.3), 0.3 + 0.7 * day)],
    [1, mix(wall, light, 0.3)],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 500,
    dark: mix(wall, light, 0.15),
    lit: lighter(light, 0.4),
    amount: 0.55,
    opacity: 0.3 + day * 0.4,
    stretch: 2.4,
    sun: [lamp.x, lamp.y + 120],
    seed: 4,
  });
  // Darkens the sky with distance from the lamp: 0 at the lamp and 0.4 at both edges for lampX
  // 0.5. It runs before the wall, which therefore keeps its own colours.
  painting.cover(darker(wall, 0.3), (x) => (Math.abs(x - lamp.x) / painting.width) * 0.8);
  const hills = mix(wall, light, 0.3);
  // Nine hills, 170 apart and 290 wide, overlap into one range that runs past both edges. The
  // remainders of 3 and 2 vary their heights in a pattern that repeats after six.
  layer(
    painting,
    raised(
      repeated(
        9,
        (i) =>
          blob(
            [
              [i * 170 - 60, 540, true],
              [i * 170 + 20, 400 - (i % 3) * 26],
              [i * 170 + 110, 372 + (i % 2) * 30],
              [i * 170 + 230, 540, true],
            ],
            hills,
            0.55,
          ) +
          poly(
            [
              [i * 170 + 92, 400],
              [i * 170 + 92, 330 - (i % 3) * 18],
              [i * 170 + 100, 312 - (i % 3) * 18],
              [i * 170 + 108, 330 - (i % 3) * 18],
              [i * 170 + 108, 400],
            ],
            hills,
            0.7,
          ),
      ),
    ),
    { lamp, volume: 0, texture: 0.1 },
  );
  fog(painting, {
    colour: lighter(light, 0.3),
    y: SILL - 16,
    above: 170,
    below: 60,
    amount: 0.5 * day,
    torn: 0.3,
  });
  layer(painting, wallWithWindows(wall, deep), {
    lamp,
    rim: 0.85,
    volume: 0.3,
    texture: 0.2,
    rough: 0.8,
    rimWidth: 2.5,
  });
  layer(painting, pillars(wall, banner, trim), {
    lamp,
    rim: 0.6,
    volume: 0.6,
    texture: 0.16,
    rough: 0.8,
  });
  // Without furniture this stays undefined and both furniture layers are skipped.
  const furniture = look.furniture && raised(look.furniture(look));
  const stand = { lamp, rim: 0.7, volume: 0.5, texture: 0.18, rough: 1.4 };
  // Drawn twice: the floor mirrors the first one and covers its foot.
  if (furniture) layer(painting, furniture, stand);
  floor(painting, {
    material: slabs(0.02),
    top: FLOOR,
    vanish: FLOOR - 190,
    size: 250,
    centre: lamp.x,
    tones: [mix(wall, light, 0.28), darker(wall, 0.12), darker(wall, 0.55)],
    other: mix(wall, light, 0.2),
    joint: darker(wall, 0.7),
    light,
    relief: 0.7,
    wet: look.wet ?? 0.4,
    ragged: 0,
  });
  if (furniture) layer(painting, furniture, stand);
  // The glows, the beams and the valley fog scale with day, so at 0 their strength is nothing.
  glow(painting, {
    x: lamp.x,
    y: lamp.y,
    radius: 560,
    flat: 0.8,
    colour: light,
    strength: 0.34 * day,
  });
  glow(painting, {
    x: lamp.x,
    y: FLOOR + 60,
    radius: 520,
    flat: 0.2,
    colour: light,
    strength: 0.32 * day,
  });
  // The source lies 160 rows above the picture, so the point where the beams meet stays out of
  // sight.
  beams(painting, {
    x: lamp.x + 160,
    y: -160,
    colour: light,
    strength: 0.3 * day,
    reach: 980,
    aim: 98,
    spread: 46,
    count: 30,
    seed: 3,
  });
  specks(painting, lighter(light, 0.4), look.sparks ?? 40, 9, { size: 1.2, strength: 0.6 });
  bloom(painting, { strength: 0.4 });
  finish(painting, { vignette: 0.5 });
}

/** A wall of blocks with five tall openings. */
function wallWithWindows(wall: Hex, deep: Hex): string {
  const holes = WINDOWS.map(
    (x) => `M${x - 84} ${SILL}V190Q${x - 84} 92 ${x} 52Q${x + 84} 92 ${x + 84} 190V${SILL}Z`,
  ).join("");
  const courses = repeated(14, (row) =>
    repeated(15, (i) => {
      // A fixed pattern in place of chance: 0 and 1 give a light block, 2 and 3 a dark one, the
      // rest none. In row 0, i 0 gives 0 (light), 1 gives 7 (none) and 3 gives 3 (dark).
      const shift = (i * 7 + row * 5) % 9;
      return shift < 4
        ? box(
            i * 96 + (row % 2) * 48 - 46,
            row * 42 + 2,
            92,
            38,
            shift < 2 ? lighter(wall, 0.1) : deep,
            0.3,
          )
        : "";
    }),
  );
  // Kept out of the clipped group, because the bars cross the openings and would be cut away.
  const frames = WINDOWS.map(
    (x) =>
      line(`M${x} 52V${SILL}M${x - 84} 200H${x + 84}M${x - 84} 294H${x + 84}`, deep, 7) +
      line(`M${x - 42} 84V${SILL}M${x + 42} 84V${SILL}`, deep, 3) +
      box(x - 102, SILL, 204, 16, lighter(wall, 0.16)),
  ).join("");
  // The openings run the same way round as the outer rectangle, so it takes the even-odd rule to
  // leave them out of the clip; the valley painted earlier shows through. The id must be unique
  // within the drawing.
  const stones = `<clipPath id="w"><path clip-rule="evenodd" d="M0 0H1366V${FLOOR + 4}H0Z${holes}"/></clipPath>`;
  return (
    `<defs>${stones}</defs><g clip-path="url(#w)"><path d="M0 0H1366V${FLOOR + 4}H0Z" fill="${darker(wall, 0.22)}"/>${courses}</g>` +
    frames +
    box(0, FLOOR - 34, 1366, 38, darker(wall, 0.35)) +
    box(0, FLOOR - 38, 1366, 5, lighter(wall, 0.2))
  );
}

function pillars(wall: Hex, banner: Hex, trim: Hex): string {
  const stone = darker(wall, 0.08);
  return PILLARS.map((x) => {
    // The darker strip shades the right side of the banner. The cloth is built first but added
    // last below, so it hangs in front of the stone.
    const cloth =
      poly(
        [
          [x - 25, 96],
          [x + 25, 96],
          [x + 25, 330],
          [x, 362],
          [x - 25, 330],
        ],
        banner,
      ) +
      poly(
        [
          [x + 4, 96],
          [x + 25, 96],
          [x + 25, 330],
          [x + 4, 356],
        ],
        darker(banner, 0.28),
        0.7,
      ) +
      line(`M${x - 21} 324L${x} 351L${x + 21} 324`, trim, 4) +
      path(`M${x} 168l8 22 22 8-22 8-8 34-8-34-22-8 22-8Z`, trim) +
      disc(x, 198, 5, darker(banner, 0.3));
    return (
      box(x - 34, 0, 68, FLOOR, stone) +
      box(x - 34, 0, 10, FLOOR, lighter(wall, 0.18)) +
      box(x - 8, 0, 5, FLOOR, darker(wall, 0.3), 0.6) +
      box(x + 14, 0, 20, FLOOR, darker(wall, 0.36)) +
      box(x - 46, 60, 92, 20, lighter(wall, 0.12)) +
      box(x - 46, FLOOR - 44, 92, 48, lighter(wall, 0.05)) +
      box(x - 46, FLOOR - 44, 92, 5, lighter(wall, 0.35)) +
      box(x - 40, 84, 80, 7, trim) +
      cloth
    );
  }).join("");
}

// The deck of the machines' ship, with a wide window on the frozen sun.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, stars } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { planet } from "../kit/heavens";
import { type Lamp, layer } from "../kit/layer";
import { metal } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc, line, mirrored, moved, path, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { frozenSun } from "./space_frozen_sun";

const HULL: Hex = "#38486c";
/**
 * Marks what is switched on: ship windows, wall strips, desk edges, charts and their glow.
 */
const SIGNAL: Hex = "#5affe0";

export const spaceDeck: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 200, colour: "#c8f4ff" };
  sky(painting, [
    [0, "#060828"],
    [0.3, "#161c58"],
    [0.55, "#34388c"],
    [1, "#101838"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 440,
    dark: "#34247c",
    lit: "#c86ad0",
    amount: 0.5,
    sun: [800, 170],
    size: 1.8,
    stretch: 1.8,
    seed: 39,
    opacity: 0.6,
  });
  stars(painting, 520, 420, 47);
  // Painted before the planet and the ships, so both can pass in front of it. The lit side of the
  // planet, 0.7 right and 0.6 up, faces this sun.
  frozenSun(painting, 760, 170, 46);
  planet(painting, {
    x: 470,
    y: 380,
    radius: 170,
    dark: "#141c50",
    light: "#4a9cc8",
    band: "#b8f0f0",
    sun: [0.7, -0.6],
  });
  // One ship around its own origin, placed three times. The scales 0.8, 0.7 and 0.4 make the
  // copies look differently far away.
  const ship =
    path("M-60 0L-40 -12H10L20 -22H38L44 -10L64 -6V8H-36Z", "#6a78a8") +
    repeated(6, (i) => box(-30 + i * 13, -4, 6, 3, SIGNAL)) +
    disc(68, 1, 9, "#ffc070", 4);
  layer(
    painting,
    moved(ship, 590, 130, 0.8) + moved(ship, 980, 220, 0.7) + moved(ship, 770, 300, 0.4),
    { lamp, rim: 0.5, volume: 0, rough: 0 },
  );
  // The wall is opaque apart from the window, so everything outside has to be painted before it.
  // The window also trims the planet, which reaches down to y 550.
  layer(painting, bulkhead(), { lamp, rim: 0.7, rimWidth: 2, volume: 0.35, rough: 0.5 });
  fog(painting, { colour: "#7ad8f0", y: 428, above: 50, below: 10, amount: 0.25, seed: 12 });
  floor(painting, {
    material: metal(0.02),
    size: 210,
    tones: ["#6c98bc", "#364874", "#141a3c"],
    other: "#4a5c94",
    joint: "#0c1028",
    light: "#b8f4ff",
    wet: 0.45,
    ragged: 0,
  });
  layer(
    painting,
    desk(330, 444) + mirrored(desk(330, 444)) + cluster(1150, 448, 76, "#f04ad8", 9, 6),
    { lamp, rim: 0.6, volume: 0.3, rough: 0.5 },
  );
  // One glow for each desk: 330 is given and 1036 is its mirrored place, 1366 less 330. The height
  // falls within the floating chart.
  for (const x of [330, 1036])
    glow(painting, { x, y: 350, radius: 130, colour: SIGNAL, strength: 0.35 });
  // The lamps over the doors: the box in the bulkhead starts at 82, 162 and measures 44 by 12, so
  // its centre is 104, 168, and 1262 is the mirrored x.
  for (const x of [104, 1262])
    glow(painting, { x, y: 168, radius: 110, colour: "#ff8a3a", strength: 0.55 });
  // The rays leave from the centre of the frozen sun at 760, 170. They come after the wall, floor
  // and desks, so the light falls into the room.
  beams(painting, {
    x: 760,
    y: 170,
    colour: "#b8ecff",
    strength: 0.16,
    reach: 700,
    aim: 110,
    spread: 50,
    seed: 3,
  });
  bloom(painting, { strength: 0.4 });
  finish(painting, { corner: "#050820", contrast: 1.12 });
};

function bulkhead(): string {
  // Used three times, for the opening and for a broad dark and a narrow light frame, so the three
  // cannot drift apart. It is already symmetrical about x 683 and needs no mirroring.
  const pane = "M350 56H1016L1126 160V300L1060 372H306L240 300V160Z";
  const door = "M30 430V230L62 196H146L178 230V430Z";
  // The left half of the fittings. The three ceiling pipes keep 24 between them and get shorter by
  // 30, so they nest around the bend. The panels' light bars measure 14, 27, 40, 25, 38 and 23,
  // short enough for their panels, and the last panel ends at x 676, just before the centre line.
  const side =
    line("M520 56L480 160V300L506 372", darker(HULL, 0.2), 14) +
    repeated(3, (i) =>
      line(
        `M-10 ${40 + i * 24}H${270 - i * 30}L${320 - i * 30} ${-10 + i * 24}V-10`,
        i === 1 ? "#b8683c" : darker(HULL, 0.3),
        12,
      ),
    ) +
    path(door, darker(HULL, 0.3)) +
    line(door, lighter(HULL, 0.2), 10) +
    line("M104 200V290l-18 18v30l18 18v74", darker(HULL, 0.6), 4) +
    repeated(6, (i) => path(`M${38 + i * 22} 416l10 -18h11l-10 18Z`, "#e8b03a")) +
    box(82, 162, 44, 12, "#ffb060") +
    box(204, 190, 7, 190, SIGNAL) +
    repeated(
      6,
      (i) =>
        box(262 + i * 72, 392, 54, 22, darker(HULL, 0.35)) +
        box(268 + i * 72, 400, 14 + ((i * 13) % 28), 5, i % 3 ? SIGNAL : "#ffb060"),
    ) +
    repeated(4, (i) => box(390 + i * 76, 22, 54, 8, "#d8f8ff"));
  // Wall and window are one path. Both outlines run the same way round, so under the default fill
  // rule the window would be filled in; evenodd is what makes it a hole.
  return `<path fill-rule="evenodd" d="M-10 -10H1376V440H-10Z${pane}" fill="${HULL}"/>${side}${mirrored(side)}${line(pane, darker(HULL, 0.4), 22)}${line(pane, lighter(HULL, 0.22), 9)}`;
}

/** A console whose chart hangs in the air above it. */
function desk(x: number, base: number): string {
  // The chart's light widens from 80 at the desk to 112 above it, like a projected beam. The pale
  // curve drops from left to right inside it.
  return (
    path(`M${x - 30} ${base}l8 -44l-30 -10v-12h104v12l-30 10l8 44Z`, darker(HULL, 0.2)) +
    box(x - 46, base - 63, 92, 4, SIGNAL) +
    path(`M${x - 40} ${base - 66}l-16 -70h112l-16 70Z`, SIGNAL, 0.25) +
    line(`M${x - 40} ${base - 124}l20 12l16 -6l20 22l20 14`, "#d8fff8", 3)
  );
}

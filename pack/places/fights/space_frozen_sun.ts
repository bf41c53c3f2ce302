// The end of the Cold Stars: a sun that has kept its shine and lost its warmth.
import { seededRandom } from "../../art/path";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { planet } from "../kit/heavens";
import { type Lamp, layer } from "../kit/layer";
import { plates } from "../kit/materials";
import type { Painting } from "../kit/painting";
import { cluster, crystal, ridge, rubble } from "../kit/rock";
import { mirrored, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { frontRocks } from "./foreground";

/**
 * The sun at 683, 230 is also the lamp, the clouds' sun and the source of the beams. The number is
 * written out for each, so they must be changed together.
 */
export const spaceFrozenSun: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 230, colour: "#e0f8ff" };
  sky(painting, [
    [0, "#05061e"],
    [0.3, "#121650"],
    [0.5, "#34409c"],
    [0.57, "#7a9ce0"],
    [1, "#141c4c"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 420,
    dark: "#201c68",
    lit: "#6a8ae8",
    amount: 0.45,
    sun: [683, 230],
    size: 2,
    stretch: 1.6,
    seed: 43,
    opacity: 0.5,
  });
  stars(painting, 420, 340, 53);
  beams(painting, {
    x: 683,
    y: 230,
    colour: "#9ad8ff",
    strength: 0.4,
    reach: 760,
    count: 50,
    seed: 18,
  });
  // Comes after the beams, so the disc covers the point where the rays meet, and before the
  // ridges, which may stand in front of its light.
  frozenSun(painting, 683, 230, 140);
  // The ridge falls from y 300 at the left edge to 428 at x 600. With its mirror image it forms a
  // valley that stays open from 600 to 766, below the sun.
  const far =
    ridge({
      points: [
        [-20, 300],
        [160, 340],
        [300, 320],
        [440, 400],
        [600, 428],
      ],
      bottom: 440,
      colour: "#3c54a4",
      seed: 27,
    }) + cluster(360, 430, 170, "#6a9cf0", 14);
  layer(painting, far + mirrored(far), {
    lamp,
    rim: 0.7,
    volume: 0.3,
    haze: { colour: "#8ab0f0", even: 0.2, foot: 0.4, from: 300, to: 430 },
  });
  fog(painting, { colour: "#c0e0ff", y: 426, above: 70, below: 14, amount: 0.5, seed: 16 });
  floor(painting, {
    material: plates(0.035, 0.7),
    size: 280,
    tones: ["#9cbcf0", "#40549c", "#161c50"],
    other: "#5a5cb8",
    joint: "#141a4c",
    light: "#e0f4ff",
    glow: "#5ad8ff",
    wet: 0.4,
  });
  // The rubble and the magenta cluster are added outside the mirrored part, so the foreground is
  // not a perfect reflection.
  const near = cluster(90, 452, 340, "#4a78d8", 17, 8) + cluster(250, 448, 110, "#5ad8ff", 5);
  layer(
    painting,
    near +
      mirrored(near) +
      rubble(444, 22, 22, "#3c4c94", 41) +
      cluster(990, 444, 58, "#f04ad8", 6, 6),
    { lamp, rim: 0.6, volume: 0.3, rough: 1.2 },
  );
  frontRocks(painting, "#0c123c", "#9ad8ff", 18);
  specks(painting, "#d8f4ff", 90, 118, { size: 1.3, strength: 0.7 });
  bloom(painting, { from: 195, strength: 0.32 });
  finish(painting, { corner: "#040620", contrast: 1.1 });
};

/** Its flames stand around it as spikes of ice. */
export function frozenSun(painting: Painting, x: number, y: number, radius: number): void {
  // The generator is made anew with a fixed seed on each call, so both places that paint this sun
  // get the same pattern of flames, whatever was drawn before and at whatever size.
  const random = seededRandom(5);
  const flames = repeated(30, (i) => {
    // Thirty steps of 12 degrees close the circle. The sine and the negative cosine put flame 0 at
    // the top and go clockwise, and the same angle in degrees, i * 12, turns the crystal outwards.
    const angle = (i * Math.PI) / 15;
    // The roots lie at 0.8 of the radius, inside the disc, so no gap can open between the sun and
    // its flames.
    const [u, v] = [Math.sin(angle) * radius * 0.8, -Math.cos(angle) * radius * 0.8];
    // Even flames start from 0.68 of the radius and odd ones from 0.45, plus up to 0.2. For radius
    // 140 that is about 95 to 123 against 63 to 91, so long and short stay distinct.
    const length = radius * ((i % 2 ? 0.45 : 0.68) + random() * 0.2);
    return crystal(x + u, y + v, length, i * 12, i % 2 ? "#6ab0f8" : "#9ce0ff");
  });
  // The order matters: the wide cold halo lies behind, the disc then covers the roots of the
  // flames, and the small warm glow comes last to light the disc from the front.
  glow(painting, { x, y, radius: radius * 2.6, colour: "#5aa8ff", strength: 0.55 });
  layer(painting, flames, { volume: 0, rough: 0.6 });
  planet(painting, {
    x,
    y,
    radius,
    dark: "#5a94e0",
    light: "#c8ecff",
    band: "#fff8e0",
    sun: [-0.3, -0.6],
  });
  glow(painting, { x, y, radius: radius * 0.8, colour: "#fff4d0", strength: 0.5 });
}

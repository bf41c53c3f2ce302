// On the tracks of the underground, with a train on its way.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { beams, bloom, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { trainFront } from "../kit/city";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { tracks } from "../kit/materials";
import { cluster, rubble } from "../kit/rock";
import { box, disc, line, mirrored, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

/** Iron rings that line the tunnel, smaller the farther away. */
function ring(radius: number, colour: Hex): string {
  // The centre lies half a radius above the floor. As 0.87 and 0.5 are close to the cosine and
  // sine of 30 degrees, the arc meets the floor line at 0.87 of the radius to each side. Radius
  // 408 gives a centre at y 236 and ends 355 from the middle.
  const cy = 440 - radius * 0.5;
  const hole = `M${683 - radius * 0.87} 442A${radius} ${radius} 0 1 1 ${683 + radius * 0.87} 442Z`;
  const bolts = repeated(19, (i) => {
    // Angles run from 0.92 to 2.08 times pi, over the top because y points down. Bolt 9 sits at
    // the crown, and dividing by 18 brings the last of the 19 to the far end.
    const angle = Math.PI * 0.92 + (i / 18) * Math.PI * 1.16;
    return disc(
      683 + Math.cos(angle) * radius * 1.07,
      cy + Math.sin(angle) * radius * 1.07,
      radius * 0.012,
      lighter(colour, 0.3),
    );
  });
  // The wall fills everything outside the hole, by the even-odd rule. Both hoops are full circles
  // whose lower parts reach below the floor line; the floor is painted later, over that area.
  return (
    `<path fill-rule="evenodd" d="M-10 -10H1376V442H-10Z${hole}" fill="${colour}"/>` +
    `<circle cx="683" cy="${cy}" r="${radius * 1.07}" fill="none" stroke="${darker(colour, 0.25)}" stroke-width="${radius * 0.06}"/>` +
    `<circle cx="683" cy="${cy}" r="${radius * 1.02}" fill="none" stroke="${lighter(colour, 0.16)}" stroke-width="${radius * 0.035}"/>` +
    bolts
  );
}

export const euMetroRailways: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 350, colour: "#fff0b8" };
  sky(painting, [
    [0, "#1a2444"],
    [0.5, "#ffe6a0"],
    [1, "#1a2040"],
  ]);
  glow(painting, { x: 683, y: 360, radius: 260, colour: "#fff0c0", strength: 0.4 });
  const radii = [150, 186, 236, 306, 408];
  // Depth 0 is the farthest ring, with the smallest hole. The order must stay from small to large,
  // since a small ring painted later would cover the wider ones around it.
  radii.forEach((radius, depth) => {
    // The colour turns from warm to dark towards the viewer. For depth 4 the share would be 1.28,
    // so it is capped at 1. The haze below falls to 0 at the same depth, so a sixth radius would
    // need a new step there.
    const wall = mix("#c89a6a", "#2c3258", Math.min(1, depth / 3.4 + 0.1));
    layer(painting, ring(radius, wall), {
      lamp,
      rim: 0.95,
      rimWidth: 1.4 + depth * 0.7,
      volume: 0.4,
      rough: 0.6,
      haze: { colour: "#ffd890", even: 0.2 - depth * 0.05 },
    });
    // The train goes in straight after the farthest ring, so that the nearer rings are painted
    // over it and frame it. It has its own lamp from above, as the shared one shines from the end
    // of the tunnel.
    if (depth === 0) {
      layer(painting, trainFront(683, 436, 176, "#c8384a", "#fffbe0"), {
        rough: 0.4,
        volume: 0.3,
        lamp: { x: 683, y: 100, colour: "#fff0c0" },
        rim: 0.3,
        haze: { colour: "#ffe0a0", even: 0.12 },
      });
      // The headlights, 55 to each side of the middle. The two fans of beams after the loop repeat
      // these positions and differ in seed, so their rays are not copies of each other.
      for (const x of [628, 738])
        glow(painting, { x, y: 388, radius: 90, colour: "#fff6d0", strength: 0.5 });
      fog(painting, { colour: "#ffe8b0", y: 432, above: 60, below: 8, amount: 0.3, seed: 2 });
    }
  });
  beams(painting, {
    x: 628,
    y: 388,
    colour: "#fff0c0",
    strength: 0.4,
    reach: 700,
    spread: 170,
    count: 34,
    seed: 2,
  });
  beams(painting, {
    x: 738,
    y: 388,
    colour: "#fff0c0",
    strength: 0.4,
    reach: 700,
    spread: 170,
    count: 34,
    seed: 9,
  });
  const wallThings = tileWall() + cables();
  // Posters, tiles and cables are drawn for the left wall, and the mirror image makes the right
  // one.
  layer(painting, wallThings + mirrored(wallThings), { lamp, rim: 0.7, volume: 0.3, rough: 0.6 });
  // Mirroring turns 322 into 1044, which is where the green glow below is placed.
  const signal = signalPost(334, 440, "#ff4a4a") + mirrored(signalPost(322, 440, "#5aff8a"));
  layer(painting, signal, { lamp, rim: 0.8, volume: 0.2, rough: 0.4 });
  glow(painting, { x: 334, y: 268, radius: 90, colour: "#ff4a4a", strength: 0.7 });
  glow(painting, { x: 1044, y: 290, radius: 90, colour: "#5aff8a", strength: 0.7 });
  floor(painting, {
    material: tracks(1.6, 4.2),
    size: 190,
    tones: ["#c8a478", "#5c4f70", "#1c1a3a"],
    other: "#4a3040",
    otherShare: 0.5,
    joint: "#151230",
    light: "#ffe6b0",
    glow: "#ffe8c0",
    relief: 0.55,
  });
  glow(painting, { x: 683, y: 440, radius: 520, flat: 0.24, colour: "#fff0c0", strength: 0.6 });
  layer(
    painting,
    rubble(438, 28, 15, "#5a4a60", 22, 380) +
      cluster(96, 448, 96, "#f04ad8", 5, 6) +
      cluster(1240, 446, 74, "#f04ad8", 9, 6),
    { lamp, rim: 0.8, volume: 0.3 },
  );
  specks(painting, "#fff0c0", 80, 91, { size: 1.2, bottom: 620, strength: 0.7 });
  bloom(painting, { strength: 0.4 });
  finish(painting, { corner: "#080a24", contrast: 1.12 });
};

function tileWall(): string {
  const posters: readonly (readonly [Hex, Hex])[] = [
    ["#d8863a", "#ffe0a0"],
    ["#3a8a9c", "#c0f0f0"],
  ];
  return (
    posters
      .map(([ground, ink], i) => {
        // The index also chooses the picture: poster 0 has a disc above two bars, poster 1 a hill
        // with a sun. The second hangs 118 further right and 10 lower.
        const x = 26 + i * 118;
        return (
          box(x - 5, 236 + i * 10, 100, 132, "#1c2044") +
          box(x, 241 + i * 10, 90, 122, ground) +
          (i
            ? path(`M${x + 12} 350Q${x + 46} 260 ${x + 78} 350Z`, ink) +
              disc(x + 62, 280, 12, "#ffd35a")
            : disc(x + 45, 290, 26, ink) +
              box(x + 14, 330, 62, 8, ink) +
              box(x + 24, 344, 42, 6, ink))
        );
      })
      .join("") +
    poly(
      [
        [-10, 418],
        [286, 418],
        [300, 440],
        [-10, 440],
      ],
      "#3a3c66",
    ) +
    box(-10, 412, 296, 7, "#e0b040")
  );
}

/**
 * T continues each curve with the control point reflected, so the cables dip before x 160 and rise
 * after it without a kink. The brackets come last and lie over them.
 */
function cables(): string {
  return (
    [0, 1, 2, 3]
      .map((i) =>
        line(
          `M-10 ${128 + i * 15}Q80 ${142 + i * 15} 160 ${128 + i * 15}T330 ${118 + i * 14}`,
          i % 2 ? "#1c2044" : "#6a4a5c",
          6,
        ),
      )
      .join("") + [40, 160, 280].map((x) => box(x, 116, 9, 72, "#4a4a74")).join("")
  );
}

/**
 * The lit lamp is the middle one, whatever its colour. The upper lamp gets a dull red if light is
 * exactly this string, so changing the red where the post is placed means changing it here too.
 */
function signalPost(x: number, base: number, light: Hex): string {
  const top = base - 196;
  return `${box(x - 4, top, 8, 196, "#1a1c38")}<rect x="${x - 16}" y="${top - 6}" width="32" height="74" rx="10" fill="#14162e"/>${disc(x, top + 12, 9, light === "#ff4a4a" ? "#4a1a2a" : "#2a2c44")}${disc(x, top + 30, 10, light)}${disc(x, top + 30, 5, lighter(light, 0.7))}${disc(x, top + 50, 9, "#2a2c44")}`;
}

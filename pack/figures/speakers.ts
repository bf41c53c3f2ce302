// Speakers who never fight: the Deity of Light, and the communicator that is only a voice.

import { darker, lighter } from "../art/colour";
import { INK } from "../art/ink";
import { ellipse } from "../art/path";
import { creature } from "./creature_figure";
import { humanoid, type PosedFigure } from "./humanoid_figure";
import { type Drawing, sparkle } from "./kit/drawing";
import { humanHead } from "./kit/human_head";
import { lookOf } from "./kit/look";
import { cast } from "./rig/humanoid_clips";

/**
 * Painted from back to front: the glow, twelve rays, then the ring in three ever thinner strokes.
 * All share the centre 4, -60, and the ring's radius of 92 is that of the rays' feet, so it covers
 * where they start.
 */
const HALO: Drawing = (ink, { glow, trim }) =>
  ink.glow(4, -60, 150, glow, 0.75) +
  Array.from({ length: 12 }, (_, i) => {
    // Steps of 30 degrees, with 0 pointing straight up and the angle growing clockwise.
    const angle = (i * Math.PI) / 6;
    // A corner of a ray at a distance from the centre; `side` turns it a little, in radians. At 92
    // a turn of 0.08 moves a foot about 7 units sideways.
    const ray = (distance: number, side: number) =>
      `${4 + Math.sin(angle + side) * distance} ${-60 - Math.cos(angle + side) * distance}!`;
    // Even rays reach 150 and odd ones 128. Ray 3 points right at 90 degrees, so its tip is at 4 +
    // 128 = 132, -60.
    return ink.shape([ray(92, -0.08), ray(i % 2 ? 128 : 150, 0), ray(92, 0.08)].join(", "), trim, {
      material: "gold",
      shadow: 2,
    });
  }).join("") +
  ink.line(ellipse(4, -60, 92), INK, 11) +
  ink.line(ellipse(4, -60, 92), trim, 6) +
  ink.line(ellipse(4, -60, 92), lighter(trim, 0.7), 2);

export function deityFigure(): PosedFigure {
  return humanoid({
    look: lookOf({
      main: "#f4f0ff",
      second: "#ffe08a",
      metal: "#f4e8c0",
      trim: "#f0b83a",
      skin: "#ffe4b8",
      hair: "#fffaf0",
      glow: "#fff0a0",
      gem: "#7ad8ff",
      cape: "#e8e0ff",
      leather: "#c8a86a",
      burning: "#ffd86a",
    }),
    build: { bulk: 1, limb: 0.86, hand: 0.9, leg: 1.1 },
    stance: "caster",
    head: (ink, look) => {
      const head = humanHead(ink, look, {
        hair: "long",
        gear: "crown",
        brow: "#e8c878",
        mouth: "calm",
        anger: 0,
      });
      // The halo comes first in the back layer, so the rest of that layer is painted over it and
      // the front of the head stays as it was.
      return { front: head.front, back: HALO(ink, look) + head.back };
    },
    torso: "robe",
    hips: "robe",
    thigh: "cloth",
    upperArm: "cloth",
    forearm: "bell",
    hand: "skin",
    shoulder: "dome",
    bothShoulders: true,
    back: "angel",
    offHand: "orb",
    offHandInFront: true,
    // Attack and ability are the same gesture, each built from the rest pose it is handed.
    fighting: (rest) => ({ attack: cast(rest), ability: cast(rest) }),
  });
}

/** A field set with a round screen on which a voice swings. */
const SET: Drawing = (ink, look) => {
  const { main, metal, trim, glow } = look;
  // Starts and ends on the middle line of the screen, y -286, and swings between -330 and -240.
  // The string is drawn twice below, wide and dim, then thin and bright, so both strokes must use
  // the same points.
  const wave =
    "-66 -286!, -48 -286!, -38 -314!, -24 -250!, -8 -330!, 8 -240!, 22 -312!, 34 -270!, 46 -286!, 68 -286!";
  // The order is the depth: the aerial starts at y -360, below the case's top edge of -386, and
  // the case painted after it hides the foot. The metal disc of 84 under the glass of 72 leaves a
  // rim of 12.
  return (
    ink.line("M-70 -360 L-104 -424", metal, 7) +
    ink.shape(ellipse(-106, -428, 9), look.gem, { material: "gem", shadow: 2 }) +
    ink.shape(
      "-112 -370, -96 -386, 96 -386, 112 -370, 112 -120, 96 -104, -96 -104, -112 -120",
      main,
      { material: "metal", shadow: 16, trim: [trim, 3.4] },
    ) +
    ink.shape(ellipse(0, -286, 84), metal, { material: "metal", shadow: 8 }) +
    ink.shape(ellipse(0, -286, 72), darker(glow, 0.72), {
      material: "gem",
      shadow: 6,
      over:
        ink.glow(0, -286, 80, glow, 0.6) +
        [-316, -286, -256].map((y) => ink.line(`M-72 ${y} H72`, glow, 1.4, 0.35)).join("") +
        ink.line(wave, glow, 7, 0.6) +
        ink.line(wave, lighter(glow, 0.8), 3),
    }) +
    [-176, -156, -136].map((y) => ink.line(`M-80 ${y} H10`, INK, 6)).join("") +
    [40, 76]
      .map((x) =>
        ink.shape(ellipse(x, -156, 14), trim, {
          material: "gold",
          shadow: 3,
          details: ink.line(`M${x} -170 V-156`, INK, 3),
        }),
      )
      .join("") +
    sparkle(ink, 104, -402, 7, glow)
  );
};

export function communicatorFigure(): PosedFigure {
  // One empty pose serves all four poses, and nothing breathes, so the set asks for no movement of
  // its own.
  const still = {};
  // The single bone lies at the ground point, so the heights in the drawing and in the two points
  // count from the ground. The head point, y -286, is the centre of the screen.
  return creature({
    look: lookOf({ main: "#54627c", metal: "#a8b4c4", trim: "#f0a53a", glow: "#5affb0" }),
    bones: { body: { x: 0, y: 0 } },
    parts: [{ slot: "set", bone: "body", draw: SET }],
    poses: { back: still, strike: still, hurt: still, dead: still, breath: [] },
    top: 400,
    bodyPoint: { parent: "body", x: 0, y: -240 },
    headPoint: { parent: "body", x: 0, y: -286 },
    shadow: 1,
    size: [240, 440],
  });
}

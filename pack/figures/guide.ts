// Fibbet, the little demon who guides the player.

import { humanoid, type PosedFigure } from "./humanoid_figure";
import { lookOf } from "./kit/look";
import { impHead } from "./kit/monster_heads";
import { idle } from "./rig/humanoid_clips";

/**
 * Builds the guide by way of humanoid(), then adapts the result: the ground bone is moved and
 * scaled, wings and tail shrink, and one idle clip of his own replaces the whole set. The second
 * look copies this one and changes three colours.
 */
const LOOK = lookOf({
  main: "#7a2f9a",
  second: "#ffb0a0",
  metal: "#8a7ab0",
  trim: "#ffc83a",
  skin: "#f0603a",
  leather: "#5a2f3c",
  glow: "#5ac04a",
  bone: "#fff0cc",
});

/** Changed by the sickness that ends the prologue. */
const AFFECTED_LOOK = { ...LOOK, skin: "#8a5ac0", second: "#e08af0", glow: "#ff5ae0" };

/** Half of his height: his origin lies in his middle. */
const MIDDLE = 122;

/** `x` and `y` tell how far beside and below his origin he is. */
export function guideFigure({ size = 1, sad = false, x = 0, y = 0 } = {}): PosedFigure {
  // No weapon, muzzle or armed factor is given, so the muzzle point stays at the grip.
  const figure = humanoid({
    look: LOOK,
    skins: { affected: AFFECTED_LOOK },
    build: {
      bulk: 0.52,
      leg: 0.42,
      limb: 0.54,
      arm: 0.62,
      head: 0.94,
      hand: 0.66,
      foot: 0.62,
      pauldron: 0.5,
      neck: -62,
      hips: 22,
      stance: 1.4,
    },
    stance: "loose",
    rest: { armFar: -70, foreFar: -140, armNear: 34, foreNear: -30 },
    // The mood is fixed when the figure is built.
    head: (ink, look) => impHead(ink, look, { sad }),
    torso: "bare",
    hips: "loin",
    thigh: "skin",
    shin: "skin",
    foot: "claw",
    upperArm: "skin",
    forearm: "skin",
    hand: "open",
    shoulder: "none",
    back: "wings",
    tail: "imp",
    // Fills the two required keys; the clips returned below replace them.
    fighting: (rest) => ({ attack: idle(rest), ability: idle(rest) }),
    size: [200, 2 * MIDDLE],
  });
  // The new clip must start from the pose the rig settled on.
  const { rest } = figure;
  // Lowers the feet by half his scaled height: size 0.5 with y 10 gives 122 * 0.5 + 10 = 71.
  Object.assign(figure.bones.ground!, { x, y: MIDDLE * size + y, scaleX: size, scaleY: size });
  const flutter = { control: "back", size: 16, beats: 4 };
  return {
    ...figure,
    parts: figure.parts.map((part) =>
      part.slot === "back" || part.slot === "tail" ? { ...part, scale: [0.72, 0.72] } : part,
    ),
    clips: {
      ch_fibbet_idle: idle(rest, 1.6, [
        flutter,
        { control: "hipY", size: 3, beats: 2 },
        { control: "foreFar", size: 16, beats: 2, delay: 0.2 },
        { control: "head", size: 4, beats: 1, delay: 0.1 },
      ]),
    },
  };
}

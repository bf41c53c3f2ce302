// What figures get only for the field of a fight: the size of a boss, the light of an ability, a place for the bar.

import type { Hex } from "../art/colour";
import type { PosedFigure } from "./humanoid_figure";
import { AURAS } from "./kit/auras";
import type { Clip } from "./rig/clip";
import { shotBox } from "./snapshot";

export type Aura = readonly [shape: keyof typeof AURAS, colour: Hex];

/** The aura's size at the start of the ability; it grows to 1. */
const AURA_SEED = 0.55;
/** Art units between the head and the bar. */
const HEADROOM = 10;
const HEAD_SLOTS = ["head", "head_back", "head_crystals"];

export function enlarged(figure: PosedFigure, factor: number): PosedFigure {
  const ground = figure.bones.ground!;
  const [scaleX, scaleY] = [(ground.scaleX ?? 1) * factor, (ground.scaleY ?? 1) * factor];
  return {
    ...figure,
    bones: { ...figure.bones, ground: { ...ground, scaleX, scaleY } },
    width: figure.width * factor,
    height: figure.height * factor,
  };
}

/** It swells and fades while the figure plays its ability. */
export function withAura(figure: PosedFigure, [shape, colour]: Aura): PosedFigure {
  const ability = figure.clips.ability!;
  const { duration } = ability;
  const lit: Clip = {
    ...ability,
    waves: [...(ability.waves ?? []), { control: "aura", size: 1 - AURA_SEED, beats: 0.35 }],
    fades: {
      ...ability.fades,
      aura: [
        [0, 0],
        [0.25, 1],
        [duration - 0.25, 1],
        [duration - 0.02, 0],
      ],
    },
  };
  return {
    ...figure,
    bones: {
      ...figure.bones,
      aura: { parent: "ground", x: 0, y: 0, scaleX: AURA_SEED, scaleY: AURA_SEED },
    },
    parts: [
      ...figure.parts,
      {
        slot: "aura",
        bone: "aura",
        draw: (ink) => AURAS[shape](ink, colour),
        sharpness: 0.5,
        hidden: true,
      },
    ],
    clips: { ...figure.clips, ability: lit },
    solve: (controls) => {
      const size = AURA_SEED + (controls.aura ?? 0);
      return { ...figure.solve(controls), aura: { scaleX: size, scaleY: size } };
    },
  };
}

/** Lifts the health bar over hats, horns and crowns. */
export function withBarOverHead(figure: PosedFigure): PosedFigure {
  const parts = figure.parts.filter(({ slot }) => HEAD_SLOTS.includes(slot));
  if (parts.length === 0) return figure;
  const skin = "infected" in figure.looks ? "infected" : "default";
  const top = shotBox({ ...figure, parts }, { skin }).y / (figure.bones.ground!.scaleY ?? 1);
  const bar = figure.bones.ch_attach_statusbar!;
  const lifted = { ...bar, y: Math.min(bar.y, top - HEADROOM) };
  return { ...figure, bones: { ...figure.bones, ch_attach_statusbar: lifted } };
}

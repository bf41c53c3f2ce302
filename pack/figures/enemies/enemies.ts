// Every enemy that walks, floats or flies upright, by the name of its model.

import { type HumanoidSpec, humanoid, type PosedFigure } from "../humanoid_figure";
import { ABYSS } from "./abyss";
import { ALIENS } from "./aliens";
import { DARK_ONES } from "./dark_ones";
import { DEMONS } from "./demons";
import { PLAGUE } from "./plague";
import { SERPENTS } from "./serpents";
import { SOLDIERS } from "./soldiers";

const HUMANOIDS: Record<string, HumanoidSpec> = {
  ...DEMONS,
  ...SERPENTS,
  ...SOLDIERS,
  ...ALIENS,
  ...ABYSS,
  ...PLAGUE,
  ...DARK_ONES,
};

export const ENEMY_NAMES = Object.keys(HUMANOIDS);

export function enemyFigure(name: string): PosedFigure {
  const spec = HUMANOIDS[name];
  if (!spec) throw new Error(`No enemy "${name}"`);
  return humanoid(spec);
}

// Every enemy that walks, floats or flies upright, by the name of its model.

import { type CreatureSpec, creature } from "../creature_figure";
import { type HumanoidSpec, humanoid, type PosedFigure } from "../humanoid_figure";
import { ABYSS } from "./abyss";
import { ALIENS } from "./aliens";
import { FOREMOTHER, GRAUSEL } from "./bosses";
import { CHAINS } from "./chains";
import { CREATURES } from "./creatures";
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
  df_grausel: GRAUSEL,
};

const OTHERS: Record<string, CreatureSpec> = { ...CREATURES, ...CHAINS, cx_foremother: FOREMOTHER };

export const ENEMY_NAMES = [...Object.keys(HUMANOIDS), ...Object.keys(OTHERS)];

/** Every enemy can be given a weapon, so the slot exists even where no record uses it. */
const WEAPON_SLOT = "ch_weapon_slot_main";

export function enemyFigure(name: string): PosedFigure {
  const figure = figureOf(name);
  if (figure.parts.some((part) => part.slot === WEAPON_SLOT)) return figure;
  return { ...figure, parts: [...figure.parts, { slot: WEAPON_SLOT, bone: "ch_attach_body" }] };
}

function figureOf(name: string): PosedFigure {
  if (HUMANOIDS[name]) return humanoid(HUMANOIDS[name]);
  if (OTHERS[name]) return creature(OTHERS[name]);
  throw new Error(`No enemy "${name}"`);
}

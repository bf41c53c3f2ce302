// By which picture the map remembers a mob. Balance is kept out of what this imports: it would redraw all medals.
import type { MobId } from "#game_core/visuals/mob_looks";
import { portraitOf } from "./mob_row";
import { isBoss, ROWS, rowOf } from "./mob_rows";

export interface Medal {
  name: string;
  /** Name of the portrait. */
  face: string;
  isBoss: boolean;
}

export function medalOf(id: MobId): Medal {
  const [body] = rowOf(id);
  const medal = { face: portraitOf(body), isBoss: isBoss(id) };
  return { name: `pt_${medal.isBoss ? "boss_" : ""}${medal.face}`, ...medal };
}

/** Each once: mobs of one build share theirs, and so do the infected. */
export function medalsOfMobs(): Medal[] {
  const medals = (Object.keys(ROWS) as (keyof typeof ROWS)[]).map(medalOf);
  return [...new Map(medals.map((medal) => [medal.name, medal])).values()];
}

// By which picture the map remembers a mob.
import type { Mob } from "#game_core/model/units/mob";
import type { MobId } from "#game_core/visuals/mob_looks";
import { isBoss, makeMobDatabase } from "./mob_database";

export interface Medal {
  name: string;
  /** Name of the portrait. */
  face: string;
  isBoss: boolean;
}

export function medalOf(mob: Mob): Medal {
  const face = mob.getIconResourceId()!;
  const medal = { face, isBoss: isBoss(mob.id as MobId) };
  return { name: `pt_${medal.isBoss ? "boss_" : ""}${face}`, ...medal };
}

/** Each once: mobs of one build share theirs. */
export function medalsOfMobs(): Medal[] {
  const mobs = [...makeMobDatabase().map.values()];
  const medals = mobs.filter((mob) => mob.getIconResourceId()).map(medalOf);
  return [...new Map(medals.map((medal) => [medal.name, medal])).values()];
}

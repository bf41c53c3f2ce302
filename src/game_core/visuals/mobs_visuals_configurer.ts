// Gives the mobs their looks, once, right after the mob database was read.
import type { MobDatabase } from "../model/databases/mob_database";
import type { MobLook } from "./mob_look";
import { MOB_LOOKS, type MobId } from "./mob_looks";
import { OSKELT_LOOKS } from "./mobs/oskelt";
import { makeVisuals } from "./unit_look";

export class MobsVisualsConfigurer {
  /**
   * Mobs of one row share one record. Gives the ids that the database lacks: the pack's build stops
   * at them, a player's login reports them and goes on.
   */
  static configure(database: MobDatabase | null | undefined): MobId[] {
    if (!database) return [];
    const missing: MobId[] = [];
    for (const look of looksFor(database)) {
      const visuals = makeVisuals(look);
      for (const id of look.mobs) {
        const mob = database.getMob(id);
        if (!mob) {
          missing.push(id);
          continue;
        }
        mob.visuals = visuals;
        if (look.attackType) mob.setAttackType(look.attackType);
      }
    }
    return missing;
  }
}

/** The heads of the oskelt are one boss: without all three of them none is dressed. */
function looksFor(database: MobDatabase): readonly (MobLook & { mobs: readonly MobId[] })[] {
  const isWhole = OSKELT_LOOKS.every(({ mobs }) => mobs.every((id) => database.getMob(id)));
  if (isWhole) return MOB_LOOKS;
  const heads: readonly MobLook[] = OSKELT_LOOKS;
  return MOB_LOOKS.filter((look) => !heads.includes(look));
}

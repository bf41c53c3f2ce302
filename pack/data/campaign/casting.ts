// Chooses the enemies of a fight: kinds that live there, together as strong as the fight should be.
import { growthPercent, MAX_HERO_LEVEL } from "../../../src/game_core/balance/levels/hero_growth";
import type { FightEnemy } from "../../../src/game_core/campaign/fight_info";
import type { MobDatabase } from "../../../src/game_core/model/mob_database";
import type { MobId } from "../../../src/game_core/visuals/mob_looks";

/** Power of a plain hero of level 1; it grows as everything does. */
const PLAIN_POWER = 355;
/** Items make a team so much stronger than its heroes alone, from level 20 on. */
const ITEMS_SHARE = 0.25;
const ITEMS_LEVEL = 20;

/** How far a line-up's power may lie from the wanted one. */
const TOLERANCE = 0.05;
/** Enemies of a fight may stand so many levels above the mission. */
const MOST_LEVELS_ABOVE = 2;
/** Enemies that stand at once. */
const SLOTS = 3;

/** At most one of them in a fight: they take a part of each hero's health, however much that is. */
const ONE_OF: ReadonlySet<MobId> = new Set<MobId>([
  "daemon_small_mageFire",
  "daemon_smallInfected_mageFire",
  "df_ubermerd_range2hFlamer",
]);

export interface Part {
  level: number;
  /** Strength as a share of three plain heroes of that level. */
  share: number;
  kinds: readonly MobId[];
}

export class Casting {
  /** How often each kind has been on stage. */
  private readonly seen = new Map<MobId, number>();

  constructor(private readonly mobs: MobDatabase) {}

  cast({ level, share, kinds }: Part): FightEnemy[] {
    const wanted = powerOf(level) * share;
    let best: { ids: MobId[]; level: number; cost: number } | undefined;
    for (let above = 0; above <= MOST_LEVELS_ABOVE; above++) {
      const mobLevel = Math.min(level + above, MAX_HERO_LEVEL);
      for (const ids of lineUps(kinds)) {
        const power = ids.reduce((sum, id) => sum + this.powerOfMob(id, mobLevel), 0);
        const miss = Math.max(0, Math.abs(power / wanted - 1) - TOLERANCE);
        const cost = miss * 1000 + this.weariness(ids) + above * 5;
        if (!best || cost < best.cost) best = { ids, level: mobLevel, cost };
      }
    }
    if (!best) throw new Error("Nobody to fight against");
    return this.enter(best.ids, best.level);
  }

  /** These and no others, at that level. */
  enter(ids: readonly MobId[], level: number): FightEnemy[] {
    return ids.map((id) => {
      this.seen.set(id, (this.seen.get(id) ?? 0) + 1);
      return { id, levelId: level, power: this.powerOfMob(id, level), isMob: true };
    });
  }

  private powerOfMob(id: MobId, level: number): number {
    return this.mobs.getMob(id)?.getLevel(level)?.power ?? 0;
  }

  /** The less of it the better: nobody wants to meet the same ones again, or two strangers at once. */
  private weariness(ids: readonly MobId[]): number {
    const times = ids.reduce((sum, id) => sum + (this.seen.get(id) ?? 0), 0);
    const strangers = new Set(ids.filter((id) => !this.seen.has(id))).size;
    return times + (strangers > 1 ? 100 * (strangers - 1) : 0) + (new Set(ids).size === 1 ? 3 : 0);
  }
}

/** Any two or three of them. */
function* lineUps(kinds: readonly MobId[]): Generator<MobId[]> {
  for (const [first, one] of kinds.entries()) {
    for (let second = first; second < kinds.length; second++) {
      const two = [one, kinds[second]!];
      if (isAllowed(two)) yield two;
      for (let third = second; third < kinds.length; third++) {
        const three = [...two, kinds[third]!];
        if (isAllowed(three)) yield three;
      }
    }
  }
}

function isAllowed(ids: readonly MobId[]): boolean {
  return ids.filter((id) => ONE_OF.has(id)).length <= 1;
}

function powerOf(level: number): number {
  const heroes = SLOTS * Math.round((PLAIN_POWER * growthPercent(level)) / 100);
  return heroes * (1 + ITEMS_SHARE * Math.min(1, level / ITEMS_LEVEL));
}

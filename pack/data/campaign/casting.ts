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

// Against the times that the enemies were met before.
const ONE_STRANGER = 30;
const MANY_STRANGERS = 100;
const ALL_ALIKE = 3;

export interface Part {
  level: number;
  /** Strength as a share of three plain heroes of that level. */
  share: number;
  kinds: readonly MobId[];
}

interface LineUp {
  ids: readonly MobId[];
  level: number;
  /** The less the better. */
  cost: number;
}

export class Casting {
  /** How often each kind has been on stage. */
  private readonly seen = new Map<MobId, number>();

  constructor(private readonly mobs: MobDatabase) {}

  cast({ level, share, kinds }: Part): FightEnemy[] {
    const wanted = powerOf(level) * share;
    let best: LineUp | undefined;
    for (let above = 0; above <= MOST_LEVELS_ABOVE; above++) {
      const mobLevel = Math.min(level + above, MAX_HERO_LEVEL);
      const powers = kinds.map((id) => this.powerOfMob(id, mobLevel) / wanted);
      for (const picked of lineUps(kinds.length)) {
        const power = picked.reduce((sum, index) => sum + powers[index]!, 0);
        const miss = Math.max(0, Math.abs(power - 1) - TOLERANCE);
        const cost = miss * 1000 + above * 5;
        if (best && cost - ONE_STRANGER >= best.cost) continue;
        const ids = picked.map((index) => kinds[index]!);
        const whole = cost + this.weariness(ids);
        if (isAllowed(ids) && (!best || whole < best.cost)) {
          best = { ids, level: mobLevel, cost: whole };
        }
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

  /** Best is one stranger at a time, worst are several at once; nobody wants the same ones again. */
  private weariness(ids: readonly MobId[]): number {
    const times = ids.reduce((sum, id) => sum + (this.seen.get(id) ?? 0), 0);
    const strangers = new Set(ids.filter((id) => !this.seen.has(id))).size;
    const surprise = strangers > 1 ? MANY_STRANGERS : strangers === 1 ? -ONE_STRANGER : 0;
    return times + surprise + (new Set(ids).size === 1 ? ALL_ALIKE : 0);
  }
}

/** All pairs and threes of so many kinds, by index; a kind may come more than once. */
const lineUps = remember((count: number): readonly (readonly number[])[] => {
  const all: number[][] = [];
  for (let first = 0; first < count; first++) {
    for (let second = first; second < count; second++) {
      all.push([first, second]);
      for (let third = second; third < count; third++) all.push([first, second, third]);
    }
  }
  return all;
});

function remember<Result>(make: (count: number) => Result): (count: number) => Result {
  const made = new Map<number, Result>();
  return (count) => {
    const result = made.get(count) ?? make(count);
    made.set(count, result);
    return result;
  };
}

function isAllowed(ids: readonly MobId[]): boolean {
  return ids.filter((id) => ONE_OF.has(id)).length <= 1;
}

function powerOf(level: number): number {
  const heroes = SLOTS * Math.round((PLAIN_POWER * growthPercent(level)) / 100);
  return heroes * (1 + ITEMS_SHARE * Math.min(1, level / ITEMS_LEVEL));
}

// Chooses the enemies of a fight: kinds that live there, together as strong as the fight should be.
import { ABILITY_TABLES, type AbilityId } from "#game_core/balance/abilities";
import type { AbilityRow } from "#game_core/balance/ability_row";
import { growthPercent, MAX_HERO_LEVEL } from "#game_core/balance/levels/hero_growth";
import type { FightEnemy } from "#game_core/campaign/fight_info";
import type { MobDatabase } from "#game_core/model/databases/mob_database";
import type { MobId } from "#game_core/visuals/mob_looks";

/** Power of a plain hero of level 1; it grows as everything does. */
const PLAIN_POWER = 355;
/** Items make a team so much stronger than its heroes alone, from level 20 on. */
const ITEMS_SHARE = 0.25;
const ITEMS_LEVEL = 20;

/** How far a line-up's power may lie from the wanted one. */
const TOLERANCE = 0.05;
/** Enemies of a fight may stand so many levels above the mission. */
const MOST_LEVELS_ABOVE = 4;
/** Enemies that stand at once; others wait until one falls, and so count for less. */
const SLOTS = 3;
const RESERVE_SHARE = 0.75;

/** They take a part of a hero's health, however much that is. */
const BURNS_BY_SHARE: ReadonlySet<string> = new Set<AbilityId>([
  "abl_daemon_mageFire",
  "abl_df_ubermerd_range2hFlamer",
]);
const MOST_BURNING = 1;
const STUNS: ReadonlySet<string> = new Set(
  ABILITY_TABLES.flatMap((table) => Object.entries<AbilityRow>(table))
    .filter(([, { effects }]) => effects?.includes("eff_stun"))
    .map(([id]) => id),
);
const MOST_STUNNING = 2;

// Against the times that the enemies were met before.
const ONE_STRANGER = 30;
const MANY_STRANGERS = 100;
const ONE_TWIN = 8;
const ONE_LEVEL_ABOVE = 10;

export interface Part {
  level: number;
  /** Strength as a share of three plain heroes of that level. */
  share: number;
  kinds: readonly MobId[];
}

export class Casting {
  /** In how many fights each kind has been on stage. */
  private readonly seen = new Map<MobId, number>();

  constructor(private readonly mobs: MobDatabase) {}

  cast({ level, share, kinds }: Part): FightEnemy[] {
    const wanted = powerOf(level) * share;
    let best: readonly MobId[] = [];
    let bestLevel = level;
    let lowest = Number.POSITIVE_INFINITY;
    for (let above = 0; above <= MOST_LEVELS_ABOVE; above++) {
      const mobLevel = Math.min(level + above, MAX_HERO_LEVEL);
      const shares = kinds.map((id) => this.powerOfMob(id, mobLevel) / wanted);
      forEachLineUp(shares, (share, ...indices) => {
        const miss = Math.max(0, Math.abs(share - 1) - TOLERANCE);
        const cost = miss * 1000 + above * ONE_LEVEL_ABOVE;
        // Not even a stranger would make up for that.
        if (cost - ONE_STRANGER >= lowest) return;
        const ids = indices.map((index) => kinds[index]!);
        const whole = cost + this.weariness(ids);
        if (whole >= lowest || !this.isAllowed(ids)) return;
        best = ids;
        bestLevel = mobLevel;
        lowest = whole;
      });
    }
    if (best.length === 0) throw new Error("Nobody to fight against");
    return this.enter(best, bestLevel);
  }

  /** These and no others, at that level. */
  enter(ids: readonly MobId[], level: number): FightEnemy[] {
    for (const id of new Set(ids)) this.seen.set(id, (this.seen.get(id) ?? 0) + 1);
    return ids.map((id) => ({
      id,
      levelId: level,
      power: this.powerOfMob(id, level),
      isMob: true,
    }));
  }

  private powerOfMob(id: MobId, level: number): number {
    return this.mobs.getMob(id)?.getLevel(level)?.power ?? 0;
  }

  private isAllowed(ids: readonly MobId[]): boolean {
    const abilities = ids.map((id) => this.mobs.getMob(id)?.primaryAbilityId ?? "");
    const burning = abilities.filter((id) => BURNS_BY_SHARE.has(id));
    const stunning = abilities.filter((id) => STUNS.has(id));
    return burning.length <= MOST_BURNING && stunning.length <= MOST_STUNNING;
  }

  /** Best is one stranger at a time, worst are several at once; nobody wants the same ones again. */
  private weariness(ids: readonly MobId[]): number {
    const kinds = new Set(ids);
    let times = 0;
    let strangers = 0;
    for (const id of kinds) {
      const seen = this.seen.get(id) ?? 0;
      times += seen;
      if (seen === 0) strangers++;
    }
    const surprise = strangers > 1 ? MANY_STRANGERS : strangers === 1 ? -ONE_STRANGER : 0;
    const twins = Math.min(ids.length, SLOTS) - kinds.size;
    return times / kinds.size + surprise + twins * ONE_TWIN;
  }
}

/** Pairs, threes, and threes whose first ones come again; `shares` are those of the wanted power. */
function forEachLineUp(
  shares: readonly number[],
  visit: (share: number, ...indices: number[]) => void,
): void {
  for (const [one, first] of shares.entries()) {
    for (let two = one; two < shares.length; two++) {
      const pair = first + shares[two]!;
      visit(pair, one, two);
      for (let three = two; three < shares.length; three++) {
        const all = pair + shares[three]!;
        visit(all, one, two, three);
        visit(all + first * RESERVE_SHARE, one, two, three, one);
        visit(all + pair * RESERVE_SHARE, one, two, three, one, two);
      }
    }
  }
}

/** Of three plain heroes with their items. */
export function powerOf(level: number): number {
  const heroes = SLOTS * Math.round((PLAIN_POWER * growthPercent(level)) / 100);
  return heroes * (1 + ITEMS_SHARE * Math.min(1, level / ITEMS_LEVEL));
}

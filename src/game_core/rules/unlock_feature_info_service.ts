// What the account level opens.
import { GateUnlockInfo } from "../campaign/gate_unlock_info";
import type { BalanceValues } from "../model/balance_values";
import { Feature, PointType } from "../model/enums";
import type { IArcProvider, IPointsProvider } from "../model/providers";

/**
 * The level at which each feature opens, that level included. A feature left out here counts as
 * level 0: it is never locked and never reported as new.
 */
const FEATURE_LEVELS: ReadonlyMap<Feature, number> = new Map<Feature, number>([
  [Feature.Runes, 2],
  [Feature.ItemUpgrade, 3],
  [Feature.Arena, 4],
  [Feature.Clans, 5],
]);

/** What holds from an account level on, lowest level first. */
type LevelTable = ReadonlyMap<number, number>;

/**
 * Entries must stay in rising order, because the lookup takes the last one that fits: level 4
 * still has cap 5, level 5 has 10, and 30 keeps the 40 of level 27.
 */
const HERO_LEVEL_CAPS: LevelTable = new Map([
  [1, 5],
  [5, 10],
  [10, 15],
  [13, 20],
  [16, 25],
  [20, 30],
  [23, 35],
  [27, 40],
]);

/**
 * The entry with 0 slots matters too: it makes level 1 the answer to which level opens 0 slots.
 */
const CONSUMABLE_SLOTS: LevelTable = new Map([
  [1, 0],
  [2, 1],
  [6, 2],
  [8, 3],
]);

function valueAt(table: LevelTable, level: number): number {
  // A Map keeps its insertion order, so the last entry not above the level is the highest one
  // reached. Below the first entry the fallback pair gives 0.
  const [, value] = [...table].findLast(([from]) => from <= level) ?? [0, 0];
  return value;
}

/** `getNew…` tell what opens at exactly one level, the account's own when none is given. */
export class UnlockFeatureInfoService {
  private readonly gates: readonly GateUnlockInfo[];

  constructor(
    /** Read anew at every question. */
    private readonly resources: { readonly level: number },
    arcs: IArcProvider,
    points: IPointsProvider,
    private readonly balanceValues: BalanceValues,
  ) {
    // The gates are gathered once, in the order of arcs and their points, so arcs or points added
    // later are not seen. Only the account level stays live.
    this.gates = arcs.getArcs().flatMap((arc) =>
      points
        .getPoints(arc.id)
        .filter((point) => point.type === PointType.Gate)
        .map((gate) => new GateUnlockInfo(gate.conditions.accountLvl, arc.id, gate.uid)),
    );
  }

  isFeatureLocked(feature: Feature): boolean {
    return this.getLevelUnlock(feature) > this.resources.level;
  }

  /** 0 for a feature that is always open. */
  getLevelUnlock(feature: Feature): number {
    return FEATURE_LEVELS.get(feature) ?? 0;
  }

  getNewFeatures(level = this.resources.level): Feature[] {
    return Feature.values.filter((feature) => FEATURE_LEVELS.get(feature) === level);
  }

  getNewGate(level = this.resources.level): GateUnlockInfo | undefined {
    // When several gates open at one level, the first in campaign order is the answer.
    return this.gates.find((gate) => gate.lvl === level);
  }

  getNewHeroesMaxLvl(level = this.resources.level): number | undefined {
    return HERO_LEVEL_CAPS.get(level);
  }

  getNewConsumablesSlotsNumber(level = this.resources.level): number | undefined {
    return CONSUMABLE_SLOTS.get(level);
  }

  getNewDailyMissionsSlotsNumber(level = this.resources.level): number | undefined {
    // There is no table of steps here, so a level counts as new when it has more slots than the
    // level before it.
    const slots = this.balanceValues.getDailyMissionsSlots(level);
    return slots > this.balanceValues.getDailyMissionsSlots(level - 1) ? slots : undefined;
  }

  /** The account level that opens so many consumable slots. */
  getConsumableSlotsLvlUnlock(slotCount: number): number | undefined {
    return [...CONSUMABLE_SLOTS].find(([, slots]) => slots === slotCount)?.[0];
  }

  getHeroesMaxLevel(): number {
    return valueAt(HERO_LEVEL_CAPS, this.resources.level);
  }

  /** False once no further rank brings the heroes higher levels. */
  canHeroesMaxLevelRise(): boolean {
    // The highest key is 27: at level 26 a rise is still ahead, at 27 no longer.
    return Math.max(...HERO_LEVEL_CAPS.keys()) > this.resources.level;
  }

  getConsumablesSlotsNumber(): number {
    return valueAt(CONSUMABLE_SLOTS, this.resources.level);
  }

  getDailyMissionsSlotsNumber(): number {
    return this.balanceValues.getDailyMissionsSlots(this.resources.level);
  }
}

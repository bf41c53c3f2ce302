// The game's data and the core's rules over them: the same for every player.
import type { Arc } from "#game_core/campaign/arc";
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { ItemFactory } from "#game_core/items/item_factory";
import type { BalanceValues } from "#game_core/model/balance_values";
import type { ArcDatabase } from "#game_core/model/databases/arc_database";
import type { ConsumableDatabase } from "#game_core/model/databases/consumable_database";
import type { HeroDatabase } from "#game_core/model/databases/hero_database";
import type { ItemDescriptionDatabase } from "#game_core/model/databases/item_description_database";
import type { ItemStatsDatabase } from "#game_core/model/databases/item_stats_database";
import type { ItemUpgradeCostsDatabase } from "#game_core/model/databases/item_upgrade_costs_database";
import { MissionsDatabase } from "#game_core/model/databases/missions_database";
import type { MobDatabase } from "#game_core/model/databases/mob_database";
import { PointsDatabase } from "#game_core/model/databases/points_database";
import { PointType } from "#game_core/model/enums";
import { Item } from "#game_core/model/items/item";
import { record } from "#game_core/model/record";
import type { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";
import type { OfferPlan } from "#game_core/proto/offer_plan";
import { PowerCalculatorImpl } from "#game_core/rules/power_calculator_impl";
import { SoftCostCalculator } from "#game_core/rules/soft_cost_calculator";
import { UnlockFeatureInfoService } from "#game_core/rules/unlock_feature_info_service";
import type { DataFiles } from "./data_files";

/**
 * The constructor reads all the data; afterwards just the two private caches grow. What differs
 * between players comes in as an argument, a level or an item's id, uid and rank, so one instance
 * can serve them all.
 */
export class World {
  readonly heroes: HeroDatabase;
  readonly heroLevels: HeroLevelProgression;
  readonly consumables: ConsumableDatabase;
  readonly items: ItemDescriptionDatabase;
  readonly itemStats: ItemStatsDatabase;
  readonly upgradeCosts: ItemUpgradeCostsDatabase;
  readonly arcs: ArcDatabase;
  readonly points: PointsDatabase;
  readonly missions: MissionsDatabase;
  readonly mobs: MobDatabase;
  readonly offers: readonly OfferPlan[];
  readonly balanceValues: BalanceValues;
  readonly powerCalculator: PowerCalculatorImpl;
  readonly softCosts: SoftCostCalculator;
  /** Arc that a point opens. */
  readonly arcOpenedBy: ReadonlyMap<string, string>;
  /**
   * Filled by unlocksAt, one entry for each account level that was asked for.
   */
  private readonly unlocks = new Map<number, UnlockFeatureInfoService>();
  private readonly itemFactory: ItemFactory;
  /** Once made, since the stats look through all their rows at every question. */
  private readonly itemTemplates = new Map<string, Item>();

  /**
   * The order counts where one field is built from another: itemStats before itemFactory, arcs
   * before points, balanceValues before both calculators, and arcOpenedBy after arcs and points. A
   * file without content makes read throw, so no half-filled world comes out.
   */
  constructor(files: DataFiles) {
    this.heroes = files.read<HeroDatabase>("HeroDatabase.json");
    this.heroLevels = files.read<HeroLevelProgression>("HeroLevelProgression.json");
    this.consumables = files.read<ConsumableDatabase>("ConsumableDatabase.json");
    this.items = files.read<ItemDescriptionDatabase>("ItemDescriptionDatabase.json");
    this.itemStats = files.read<ItemStatsDatabase>("ItemStatsDatabase.json");
    this.itemFactory = new ItemFactory(this.itemStats);
    this.upgradeCosts = files.read<ItemUpgradeCostsDatabase>("ItemUpgradeCostsDatabase.json");
    this.arcs = files.read<ArcDatabase>("ArcDatabase.json");
    this.points = new PointsDatabase(files.read<Point[]>("CampaignPointsArray.json"), this.arcs);
    this.missions = new MissionsDatabase(files.read<Mission[]>("CampaignMissionsArray.json"));
    this.mobs = files.read<MobDatabase>("MobsDatabase.json");
    this.offers = files.read<OfferPlan[]>("Offers.json");
    this.balanceValues = files.read<BalanceValues>("BalanceValues.json");
    this.powerCalculator = new PowerCalculatorImpl(this.balanceValues);
    this.softCosts = new SoftCostCalculator(this.balanceValues);
    this.arcOpenedBy = arcOpeners(this.arcs.getArcs(), this.points);
  }

  /** What an account of that level may do. */
  unlocksAt(level: number): UnlockFeatureInfoService {
    // The answer depends on the level and the world's data alone, so accounts of the same level
    // share one instance. Callers must not change it.
    let unlocks = this.unlocks.get(level);
    if (!unlocks) {
      unlocks = new UnlockFeatureInfoService({ level }, this.arcs, this.points, this.balanceValues);
      this.unlocks.set(level, unlocks);
    }
    return unlocks;
  }

  /** Nothing for a kind or rank that the data have no more. */
  makeItem(id: number, uid: string, rank: number): Item | undefined {
    // The space keeps the two parts apart: uid "a1" with rank 2 and uid "a" with rank 12 would
    // otherwise both give "a12".
    const key = `${uid} ${rank}`;
    let template = this.itemTemplates.get(key);
    if (!template) {
      const description = this.items.get(uid);
      // Both lookups have to succeed before the factory is asked. A miss isn't remembered, so the
      // same unknown kind is looked up again next time.
      if (!description || !this.itemStats.get(uid, rank)) return undefined;
      template = this.itemFactory.fillItem(description, rank);
      this.itemTemplates.set(key, template);
    }
    // The id stands after the spread so that the caller's wins over the template's. The spread
    // goes one level deep: an object held in a field of the template is passed on by reference and
    // must not be changed through one item.
    return record(Item, { ...template, id });
  }
}

/** An arc's main road ends at the gate of its side road, or with the arc: its last point opens the next arc. */
function arcOpeners(arcs: readonly Arc[], points: PointsDatabase): Map<string, string> {
  const openers = new Map<string, string>();
  // The last arc is left out, since no arc follows it. The slice starts at 0, so index + 1 still
  // finds the next arc in the full list.
  arcs.slice(0, -1).forEach((arc, index) => {
    const road = points.getPoints(arc.id);
    const gate = road.find(({ type }) => type === PointType.Gate);
    // With a gate, the main road ends at the point that leads to it: in a road of A, B, gate and C
    // that is B. Without one it is the last point listed, so in the test world
    // arc00_step004_point001 opens arc01.
    const last = gate ? road.find((point) => point.nextPointsUids.includes(gate.uid)) : road.at(-1);
    // An empty road, or a gate that no point leads to, leaves the next arc without an entry.
    if (last) openers.set(last.uid, arcs[index + 1]!.id);
  });
  return openers;
}

// What a player has who plays each mission once, in order, trains as soon as possible and wears the best of
// what was found: no purchases, no second visits.

import type { Mission } from "#game_core/campaign/mission";
import { ItemFactory } from "#game_core/items/item_factory";
import { Feature } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import { UnlockFeatureInfoService } from "#game_core/rules/unlock_feature_info_service";
import type { World } from "#pack/data/world";
import { reputationToRankUp } from "#server/world/account_levels";

const TEAM_SIZE = 3;
const START_SOFT = 500;

/** The state of a team before a mission. */
export interface Standing {
  /** Of each hero. */
  level: number;
  rank: number;
  soft: number;
  /** Ids of the heroes who have joined. */
  heroes: readonly string[];
  /** For the first, second and third hero. */
  equipment: readonly (readonly Item[])[];
}

export class Career {
  private readonly account = { level: 1 };
  private reputation = 0;
  private soft = START_SOFT;
  private level = 1;
  private experience = 0;
  private items: Item[] = [];
  private readonly heroes = ["korvald_base"];
  private readonly unlocks: UnlockFeatureInfoService;
  private readonly factory: ItemFactory;

  constructor(private readonly world: World) {
    const noPoints = { getPoints: () => [], getParticularPoint: () => undefined };
    const { campaign, balanceValues, items } = world;
    this.unlocks = new UnlockFeatureInfoService(
      this.account,
      campaign.arcs,
      noPoints,
      balanceValues,
    );
    this.factory = new ItemFactory(items.stats);
  }

  get standing(): Standing {
    const { level, soft } = this;
    const heroes = [...this.heroes];
    return { level, rank: this.account.level, soft, heroes, equipment: this.equipment() };
  }

  win({ rewards: { account, heroes } }: Mission): void {
    this.soft += account.softCurrency;
    this.reputation += account.reputation;
    while (this.reputation >= reputationToRankUp(this.account.level)) {
      this.reputation -= reputationToRankUp(this.account.level++);
    }
    this.items.push(...account.items.map((item) => this.factory.fillItem(item.description, 0)));
    if (account.unlockedHero) this.heroes.push(account.unlockedHero.uid);
    this.gainExperience(heroes.exp);
    this.upgradeItems();
  }

  private get trainingPrice(): number {
    const teamSize = Math.min(this.heroes.length, TEAM_SIZE);
    return this.world.heroProgression.getCost(this.level + 1) * teamSize;
  }

  private gainExperience(gained: number): void {
    const needed = this.world.heroProgression.getExperience(this.level + 1);
    this.experience = Math.min(this.experience + gained, needed);
    const isAllowed = this.level < this.unlocks.getHeroesMaxLevel();
    if (this.experience < needed || this.soft < this.trainingPrice || !isAllowed) return;
    this.soft -= this.trainingPrice;
    this.level++;
    this.experience = 0;
  }

  /** The best first, dealt out in turn. */
  private equipment(): Item[][] {
    const slots = this.world.heroProgression.getSlotsCount(this.level);
    const best = this.items
      .filter((item) => (item.description.requiredLevel ?? 1) <= this.level)
      .sort((one, other) => worthOf(other) - worthOf(one))
      .slice(0, slots * TEAM_SIZE);
    return Array.from({ length: TEAM_SIZE }, (_, hero) =>
      best.filter((_item, index) => index % TEAM_SIZE === hero),
    );
  }

  /** Puts what nobody wears into the best item, as long as the next training stays affordable. */
  private upgradeItems(): void {
    if (this.unlocks.isFeatureLocked(Feature.ItemUpgrade)) return;
    const worn = this.equipment().flat();
    for (const item of worn) {
      const { rarity, requiredLevel = 1 } = item.description;
      const costs = this.world.items.upgradeCosts;
      const gold = costs.getCostGold(rarity, requiredLevel, item.rank + 1);
      if (gold < 0 || gold > this.soft - this.trainingPrice) continue;
      let missing = costs.getCostPoints(rarity, requiredLevel, item.rank + 1);
      const material: Item[] = [];
      for (const spare of this.items.filter((other) => !worn.includes(other))) {
        if (missing <= 0) break;
        missing -= spare.fusionPoints;
        material.push(spare);
      }
      if (missing > 0) return;
      this.soft -= gold;
      const better = this.factory.fillItem(item.description, item.rank + 1);
      this.items = this.items.filter((other) => other !== item && !material.includes(other));
      this.items.push(better);
    }
  }
}

/** In terms of a hero's power; the second gifts weigh little. */
function worthOf(item: Item): number {
  const weights = new Map([
    ["health", 1 / 15],
    ["attack", 1],
    ["ability_power", 1],
  ]);
  return item.modifiers.reduce(
    (sum, { statId, value }) => sum + value * (weights.get(statId) ?? 0),
    0,
  );
}

// Makes the three item files: every type for every required level, its bonuses and prices rank by rank.
import { ItemDescription } from "#game_core/items/item_description";
import { ItemRankTableEntry } from "#game_core/items/item_rank_table_entry";
import { UpgradeCostTableEntry } from "#game_core/items/upgrade_cost_table_entry";
import { ItemDescriptionDatabase } from "#game_core/model/databases/item_description_database";
import { ItemStatsDatabase } from "#game_core/model/databases/item_stats_database";
import { ItemUpgradeCostsDatabase } from "#game_core/model/databases/item_upgrade_costs_database";
import { Rarity } from "#game_core/model/enums";
import { record } from "#game_core/model/record";
import { modifiersOf, nameSetOf } from "./item_bonuses";
import { ITEM_TYPES, type ItemType } from "./item_types";

/**
 * Crosses every item type with every required level and fills three databases from the result. An
 * item's uid joins its type and level, and ties its description to its rows of stats, one per
 * rank. Upgrade costs depend on rarity and level alone, so they are made apart from the types. The
 * rarity, read from the start of the type's name, decides how many ranks there are and how prices
 * grow.
 */
const REQUIRED_LEVELS = [1, 5, 10, 15, 20, 25, 30, 35, 40] as const;

interface RarityRow {
  rarity: Rarity;
  /**
   * Ranks start at 0, so a common item has four rows of stats, 0 to 3, but three upgrades.
   */
  highestRank: number;
  /** Worth of an item when it is sold or spent on an upgrade. */
  worth: number;
  /**
   * Multiplies the price of an upgrade only; the points that it takes grow with the worth.
   */
  upgradePrice: number;
}

const RARITIES = {
  common: { rarity: Rarity.Common, highestRank: 3, worth: 1, upgradePrice: 1 },
  rare: { rarity: Rarity.Rare, highestRank: 5, worth: 3, upgradePrice: 2 },
  epic: { rarity: Rarity.Epic, highestRank: 7, worth: 9, upgradePrice: 4 },
} as const satisfies Record<string, RarityRow>;

export type RarityName = keyof typeof RARITIES;

/**
 * The cast is unchecked: a type whose name starts with anything but a key of RARITIES would find
 * no row there.
 */
export const rarityOf = (type: ItemType) => type.split("_")[0] as RarityName;

/** The kind of that type which a hero of the level may wear. */
export function itemUid(type: ItemType, heroLevel: number): string {
  // Relies on the ascending order of the levels: a hero of level 12 gets 10, one of level 40 or
  // more gets 40. Below 1 nothing matches and 1 is taken.
  const level = REQUIRED_LEVELS.findLast((required) => required <= heroLevel) ?? 1;
  // Two digits for each level, so 5 ends in "_05" and 10 in "_10".
  return `${type}_${`${level}`.padStart(2, "0")}`;
}

/** Upgrades of items for higher levels take more points. */
const tier = (level: number) => 1 + Math.floor(level / 5);

export interface ItemDatabases {
  descriptions: ItemDescriptionDatabase;
  stats: ItemStatsDatabase;
  upgradeCosts: ItemUpgradeCostsDatabase;
}

export function makeItemDatabases(): ItemDatabases {
  const descriptions = new ItemDescriptionDatabase();
  const stats = new ItemStatsDatabase();
  for (const type of ITEM_TYPES) {
    for (const requiredLevel of REQUIRED_LEVELS) {
      const uid = itemUid(type, requiredLevel);
      descriptions.add(
        record(ItemDescription, {
          uid,
          rarity: RARITIES[rarityOf(type)].rarity,
          requiredLevel,
          nameKey: `itemTpName_${type};itemStName_st_${nameSetOf(type)}`,
          descriptionKey: `itemTpDesc_${type}`,
          iconResourceId: type,
        }),
      );
      for (const entry of ranksOf(type, requiredLevel)) stats.add(entry);
    }
  }
  return { descriptions, stats, upgradeCosts: makeUpgradeCosts() };
}

/** Rank 0 is that of a new item. */
function ranksOf(type: ItemType, level: number): ItemRankTableEntry[] {
  const { highestRank, worth } = RARITIES[rarityOf(type)];
  return Array.from({ length: highestRank + 1 }, (_, rank) => {
    // A rare item for level 10 at rank 2 is priced 20 * 10 * 3 * 3 = 1800 and counts for 3 * 3 * 3
    // = 27 points.
    const price = 20 * level * worth * (1 + rank);
    const points = worth * tier(level) * (1 + rank);
    const entry = new ItemRankTableEntry(itemUid(type, level), rank, price, points);
    entry.modifiers = modifiersOf(type, level, rank);
    return entry;
  });
}

function makeUpgradeCosts(): ItemUpgradeCostsDatabase {
  const costs = new ItemUpgradeCostsDatabase();
  for (const { rarity, highestRank, worth, upgradePrice } of Object.values(RARITIES)) {
    for (const level of REQUIRED_LEVELS) {
      const entry = new UpgradeCostTableEntry();
      // Starts at 1 because a new item already has rank 0.
      for (let rank = 1; rank <= highestRank; rank++) {
        // For a rare item of level 10, rank 2 costs 50 * 10 * 2 * 2 = 2000 and takes 2 * 3 * 3 =
        // 18 points.
        entry.addRank(rank, 50 * level * rank * upgradePrice, rank * worth * tier(level));
      }
      costs.addEntry(rarity, level, entry);
    }
  }
  return costs;
}

// The data files of a small world: the real heroes and runes, two short arcs, a few items.
import { ConsumablesCreation } from "#game_core/balance/consumables_creation";
import { HeroesCreation } from "#game_core/balance/heroes_creation";
import { AccountRewards } from "#game_core/campaign/account_rewards";
import { Arc } from "#game_core/campaign/arc";
import { FightInfo } from "#game_core/campaign/fight_info";
import { HeroUnlockType } from "#game_core/campaign/hero_unlock_type";
import { HeroesRewards } from "#game_core/campaign/heroes_rewards";
import { Mission } from "#game_core/campaign/mission";
import { Point } from "#game_core/campaign/point";
import { PointOpenConditions } from "#game_core/campaign/point_open_conditions";
import { Rewards } from "#game_core/campaign/rewards";
import { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import { ItemDescription } from "#game_core/items/item_description";
import { ItemFactory } from "#game_core/items/item_factory";
import { ItemRankTableEntry } from "#game_core/items/item_rank_table_entry";
import { UpgradeCostTableEntry } from "#game_core/items/upgrade_cost_table_entry";
import { BalanceValues } from "#game_core/model/balance_values";
import { ArcDatabase } from "#game_core/model/databases/arc_database";
import { ItemDescriptionDatabase } from "#game_core/model/databases/item_description_database";
import { ItemStatsDatabase } from "#game_core/model/databases/item_stats_database";
import { ItemUpgradeCostsDatabase } from "#game_core/model/databases/item_upgrade_costs_database";
import { MobDatabase } from "#game_core/model/databases/mob_database";
import { PointType, Rarity } from "#game_core/model/enums";
import { record } from "#game_core/model/record";
import { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";
import { Modifier, ModifierType } from "#game_core/model/units/modifier";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { type DataFile, DataFiles } from "../world/data_files";

const MAX_LEVEL = 50;
const RARITIES = [Rarity.Common, Rarity.Rare, Rarity.Epic];
const ITEM_LEVELS = [1, 5, 10];

const levels = Array.from({ length: MAX_LEVEL }, (_, index) => index);
/**
 * Each table has 50 entries, at indexes 0 to 49. Index 1 gets 50 * 1 * 2 = 100 in levels, 100 in
 * costs and 20 * 2 ** 2 = 80 in training times. The last training time is 0, since no level
 * follows.
 */
const progression = record(HeroLevelProgression, {
  levels: levels.map((level) => 50 * level * (level + 1)),
  costs: levels.map((level) => 100 * level),
  trainingTimes: levels.map((index) => (index + 1 < MAX_LEVEL ? 20 * (index + 1) ** 2 : 0)),
});

/**
 * These three are filled together in the loops below, so that each description has its stats and
 * prices: three levels by three rarities make nine items.
 */
const items = new ItemDescriptionDatabase();
const stats = new ItemStatsDatabase();
const upgradeCosts = new ItemUpgradeCostsDatabase();
for (const requiredLevel of ITEM_LEVELS) {
  for (const rarity of RARITIES) {
    // Level 1 and the common rarity give "common_hp_01", the uid that TEST_ITEM names; the padding
    // keeps every level at two digits.
    const uid = `${rarity.name.toLowerCase()}_hp_${String(requiredLevel).padStart(2, "0")}`;
    const texts = { nameKey: uid, descriptionKey: uid, iconResourceId: uid };
    items.add(record(ItemDescription, { uid, rarity, requiredLevel, ...texts }));
    const prices = new UpgradeCostTableEntry();
    for (const rank of [0, 1, 2]) {
      const entry = new ItemRankTableEntry(uid, rank, 20 * (rank + 1), rank + 1);
      // Ranks 0, 1 and 2 give 150, 300 and 450 health, so an upgrade shows in the stats.
      entry.modifiers = [new Modifier(ModifierType.Flat, "health", 150 * (rank + 1))];
      stats.add(entry);
      // Rank 0 gets no price because no upgrade leads to it. Rank 1 is entered with 50 and 1, rank
      // 2 with 100 and 2.
      if (rank > 0) prices.addRank(rank, 50 * rank, rank);
    }
    // Prices are filed by rarity and level, not by uid: a second kind of item with the same two
    // would share them.
    upgradeCosts.addEntry(rarity, requiredLevel, prices);
  }
}
/**
 * Has to be one of the uids built above, since sketchMission looks it up without allowing for a
 * miss.
 */
const TEST_ITEM = "common_hp_01";

/**
 * Names just what sets a mission apart. The defaults in sketchMission fill the rest: one fight,
 * level 1, 17 experience for the heroes, no hard currency, and no item, sphere or hero.
 */
interface MissionSketch {
  fights?: number;
  level?: number;
  exp?: number;
  hard?: number;
  item?: string;
  sphere?: boolean;
  hero?: string;
  /** Number of the fight after which the hero joins. */
  joinsAfter?: number;
}
/**
 * The gate is the account level that the point asks for. A point with neither mission nor gate
 * becomes a dialogue.
 */
type PointSketch = { uid: string; mission?: MissionSketch; gate?: number };

/** Each point leads to the next. */
const ARCS: Readonly<Record<string, readonly PointSketch[]>> = {
  arc00: [
    { uid: "arc00_step001_point002", mission: { exp: 100 } },
    { uid: "arc00_step002_point001", mission: { fights: 3, hard: 3 } },
    { uid: "arc00_step003_point001", mission: { item: TEST_ITEM, sphere: true } },
    { uid: "arc00_step004_point001" },
  ],
  arc01: [
    { uid: "arc01_step001_point001" },
    { uid: "arc01_step001_point002", mission: { fights: 2, hero: "ombrin_base" } },
    { uid: "arc01_step002_point001", mission: { fights: 2, hero: "tessk_base", joinsAfter: 1 } },
    { uid: "arc01_step200_point001", gate: 7 },
    { uid: "arc01_step200_point002", mission: { level: 9 } },
  ],
};

const arcs = new ArcDatabase();
const points: Point[] = [];
/**
 * No point refers to this first mission. The call works above the declaration because functions
 * are hoisted, but the items and stats that sketchMission reads must already exist.
 */
const missions: Mission[] = [sketchMission("random_encounter", {})];
for (const [arcId, sketches] of Object.entries(ARCS)) {
  const arc = new Arc(arcId);
  arc.pointsUids = sketches.map(({ uid }) => uid);
  arcs.add(arc);
  sketches.forEach(({ uid, mission, gate }, index) => {
    // Undefined at the last point, which then leads nowhere.
    const next = sketches[index + 1];
    // A mission goes before a gate, and a gate of 0 would count as none.
    const type = mission ? PointType.Mission : gate ? PointType.Gate : PointType.Dialogue;
    // The gate arc01_step200_point001 asks for account level 7; points without a gate ask for
    // level 0, which keeps nobody out.
    points.push(
      record(Point, {
        uid,
        type,
        x: 300 * index,
        y: 480,
        conditions: record(PointOpenConditions, { accountLvl: gate ?? 0 }),
        missionUid: mission ? uid : null,
        dialogues: [],
        nextPointsUids: next ? [next.uid] : [],
      }),
    );
    // The mission carries the uid of its point, which is what missionUid above refers to.
    if (mission) missions.push(sketchMission(uid, mission));
  });
}

function sketchMission(uid: string, sketch: MissionSketch): Mission {
  const { fights = 1, level = 1, exp = 17, hard = 0, item, sphere, hero, joinsAfter } = sketch;
  // Without an item this stays undefined and the list of reward items below is empty. The item is
  // given at rank 0.
  const reward = item && new ItemFactory(stats).fillItem(items.get(item)!, 0);
  // Fights are numbered from 1, so three of them end in "_fight01" to "_fight03", the names that
  // TestPlayer.win counts through. The energy cost equals the number of fights. A hero with
  // joinsAfter gets an unlock type that holds that fight's number, as tessk_base does with 1;
  // ombrin_base has none and gets null.
  return record(Mission, {
    uid,
    fights: Array.from({ length: fights }, (_, index) =>
      Object.assign(new FightInfo(), { uid: `${uid}_fight0${index + 1}`, enemies: [] }),
    ),
    rewards: record(Rewards, {
      account: record(AccountRewards, {
        softCurrency: 100,
        hard,
        reputation: 30,
        items: reward ? [reward] : [],
        consumables: sphere ? [{ consumableUid: "xpSphere_200", amount: 1 }] : [],
        unlockedHero: hero
          ? record(UnlockedHero, {
              uid: hero,
              level: 1,
              instanceId: 0,
              unlockType: joinsAfter
                ? record(HeroUnlockType, { fightId: joinsAfter, unlockType: 1, dialogId: "" })
                : null,
            })
          : null,
      }),
      heroes: record(HeroesRewards, { exp }),
    }),
    energyCost: fights,
    iconResId: "",
    level,
  });
}

/**
 * The Record type makes the compiler ask for an entry for each DataFile, so a name added to that
 * list needs contents here too.
 */
const CONTENTS: Record<DataFile, unknown> = {
  "HeroLevelProgression.json": progression,
  "BalanceValues.json": new BalanceValues(),
  "ConsumableDatabase.json": ConsumablesCreation.getConsumablesDatabase(),
  "HeroDatabase.json": HeroesCreation.getHeroDatabase(),
  "ItemDescriptionDatabase.json": items,
  "ItemStatsDatabase.json": stats,
  "ItemUpgradeCostsDatabase.json": upgradeCosts,
  "ArcDatabase.json": arcs,
  "CampaignPointsArray.json": points,
  "CampaignMissionsArray.json": missions,
  "MobsDatabase.json": new MobDatabase(),
  "Offers.json": [],
};

/**
 * Wrapped as DataFiles.read expects it: a JSON object whose content is the serialized text. The
 * texts are made once, when the module loads, but each read parses them anew, so servers that
 * share this constant build their worlds from separate objects.
 */
export const TEST_DATA = new DataFiles(
  new Map(
    Object.entries(CONTENTS).map(([name, value]) => [
      name,
      JSON.stringify({ content: SerializationService.serializeLinked(value) }),
    ]),
  ),
);

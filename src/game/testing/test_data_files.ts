// The data files as small as they may be: one arc with one mission point.
import { Arc } from "#game_core/campaign/arc";
import { Point } from "#game_core/campaign/point";
import { BalanceValues } from "#game_core/model/balance_values";
import { ArcDatabase } from "#game_core/model/databases/arc_database";
import { ConsumableDatabase } from "#game_core/model/databases/consumable_database";
import { DialogDatabase } from "#game_core/model/databases/dialog_database";
import { HeroDatabase } from "#game_core/model/databases/hero_database";
import { ItemDescriptionDatabase } from "#game_core/model/databases/item_description_database";
import { ItemStatsDatabase } from "#game_core/model/databases/item_stats_database";
import { ItemUpgradeCostsDatabase } from "#game_core/model/databases/item_upgrade_costs_database";
import { MobDatabase } from "#game_core/model/databases/mob_database";
import { PointType } from "#game_core/model/enums";
import { record } from "#game_core/model/record";
import { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";
import { SerializationService } from "#game_core/serialization/serialization_service";

/**
 * Turns plain values into data files that tests can serve: each value is serialized and wrapped as
 * the content of its file name. The arc database is filled first, since the files are made once,
 * when the module loads, and later changes to the objects do not reach them. The two exported sets
 * hold the balance data and the campaign data.
 */
function files(contents: Record<string, unknown>): Record<string, { content: string }> {
  return Object.fromEntries(
    Object.entries(contents).map(([name, value]) => [
      name,
      { content: SerializationService.serialize(value) },
    ]),
  );
}

const arcs = new ArcDatabase();
const arc = new Arc("arc00");
// Must name the uid of the point in CampaignPointsArray.json below, or the arc would refer to a
// point that does not exist.
arc.pointsUids = ["p1"];
arcs.add(arc);

/**
 * Mostly empty databases and records: enough for the files to be there, with no heroes or items
 * added.
 */
export const BALANCE_FILES = files({
  "HeroLevelProgression.json": record(HeroLevelProgression, {}),
  "BalanceValues.json": record(BalanceValues, {}),
  "ConsumableDatabase.json": new ConsumableDatabase(),
  "HeroDatabase.json": new HeroDatabase(),
  "ItemDescriptionDatabase.json": new ItemDescriptionDatabase(),
  "ItemStatsDatabase.json": record(ItemStatsDatabase, {}),
  "ItemUpgradeCostsDatabase.json": record(ItemUpgradeCostsDatabase, {}),
});

/**
 * The dialogue texts stay outside files(): they are a plain object by language, not serialized and
 * without a `content` wrapper. The single point has no next points, so the campaign ends where it
 * begins.
 */
export const CAMPAIGN_FILES = {
  "DialogueTexts.json": { en: {}, ru: {} },
  ...files({
    "ArcDatabase.json": arcs,
    "CampaignPointsArray.json": [
      record(Point, { uid: "p1", type: PointType.Mission, nextPointsUids: [], dialogues: [] }),
    ],
    "CampaignMissionsArray.json": [],
    "DialogDatabase.json": new DialogDatabase(),
    "MobsDatabase.json": new MobDatabase(),
  }),
};

// The data files that client and server read.
import { SerializationService } from "#game_core/serialization/serialization_service";
import { MobsVisualsConfigurer } from "#game_core/visuals/mobs_visuals_configurer";
import type { PackFile } from "../pack_file";
import { makeMobDatabase } from "./mobs/mob_database";
import { makeWorld, type World } from "./world";

/**
 * Lists the JSON files of the balance and campaign bundles and says which part of the world goes
 * into each. Nothing is computed while the list is built: a file's content is picked, serialized
 * and wrapped in "content" when its make function is called. All files draw on one world, which
 * the first such call creates.
 */
type ContentOf = (world: World) => unknown;

const BALANCE: Readonly<Record<string, ContentOf>> = {
  HeroDatabase: ({ heroes }) => heroes,
  HeroLevelProgression: ({ heroProgression }) => heroProgression,
  ConsumableDatabase: ({ consumables }) => consumables,
  ItemDescriptionDatabase: ({ items }) => items.descriptions,
  ItemStatsDatabase: ({ items }) => items.stats,
  ItemUpgradeCostsDatabase: ({ items }) => items.upgradeCosts,
  BalanceValues: ({ balanceValues }) => balanceValues,
};

const CAMPAIGN: Readonly<Record<string, ContentOf>> = {
  ArcDatabase: ({ campaign }) => campaign.arcs,
  CampaignPointsArray: ({ campaign }) => campaign.points,
  CampaignMissionsArray: ({ campaign }) => campaign.missions,
  DialogDatabase: ({ dialogs }) => dialogs,
  // A failed look-up stops the making of this file, while the others can still be made.
  MobsDatabase: ({ mobs }) => {
    // The looks are no part of the file, so they are tried on others.
    const missing = MobsVisualsConfigurer.configure(makeMobDatabase());
    if (missing.length > 0) throw new Error(`There are no mobs ${missing.join(", ")}`);
    return mobs;
  },
};

let world: World | undefined;

const filesOf = (bundle: string, contents: Readonly<Record<string, ContentOf>>) =>
  Object.entries(contents).map(
    ([name, contentOf]): PackFile => ({
      bundle,
      path: `${name}.json`,
      key: "",
      make: () => {
        // Kept for later calls, so that records in different files come from the same world. If
        // makeWorld throws, the variable stays empty and the next call tries again.
        world ??= makeWorld();
        return JSON.stringify({ content: SerializationService.serializeLinked(contentOf(world)) });
      },
    }),
  );

export const files: PackFile[] = [...filesOf("balance", BALANCE), ...filesOf("campaign", CAMPAIGN)];

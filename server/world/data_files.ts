// The balance and campaign files of the asset pack: handed to the clients as they are, and read for the
// server's own rules.
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { SerializationService } from "../../src/game_core/serialization/serialization_service";

export const DATA_FILES = [
  "HeroLevelProgression.json",
  "BalanceValues.json",
  "ConsumableDatabase.json",
  "HeroDatabase.json",
  "ItemDescriptionDatabase.json",
  "ItemStatsDatabase.json",
  "ItemUpgradeCostsDatabase.json",
  "ArcDatabase.json",
  "CampaignPointsArray.json",
  "CampaignMissionsArray.json",
  "DialogDatabase.json",
  "MobsDatabase.json",
] as const;
export type DataFile = (typeof DATA_FILES)[number];

export class DataFiles {
  private readonly texts: ReadonlyMap<string, string>;

  constructor(packFolder: string) {
    const folder = join(packFolder, "server_bundles");
    const missing = DATA_FILES.filter((name) => !existsSync(join(folder, name)));
    if (missing.length > 0) {
      throw new Error(`${folder} lacks ${missing.join(", ")}: build the pack with "npm run pack"`);
    }
    this.texts = new Map(
      DATA_FILES.map((name) => [name, readFileSync(join(folder, name), "utf8")]),
    );
  }

  /** Nothing for any other name. */
  textOf(name: string): string | undefined {
    return this.texts.get(name);
  }

  read<Held>(name: DataFile): Held {
    const { content } = JSON.parse(this.texts.get(name) ?? "{}") as { content?: string };
    if (content === undefined) throw new Error(`Data file ${name} has no content`);
    return SerializationService.deserialize<Held>(content);
  }
}

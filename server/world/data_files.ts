// The balance and campaign files of the asset pack: handed to the clients as they are, and read for the
// server's own rules.
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { SerializationService } from "#game_core/serialization/serialization_service";

/** Those that the server's own rules need. */
const READ_HERE = [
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
  "MobsDatabase.json",
  "Offers.json",
] as const;
export type DataFile = (typeof READ_HERE)[number];

export class DataFiles {
  /** Content of each file by its name. */
  constructor(private readonly texts: ReadonlyMap<string, string>) {}

  static ofPack(packFolder: string): DataFiles {
    const folder = join(packFolder, "server_bundles");
    const names = existsSync(folder) ? readdirSync(folder) : [];
    const missing = READ_HERE.filter((name) => !names.includes(name));
    if (missing.length > 0) {
      throw new Error(`${folder} lacks ${missing.join(", ")}: build the pack with "npm run pack"`);
    }
    return new DataFiles(
      new Map(names.map((name) => [name, readFileSync(join(folder, name), "utf8")])),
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

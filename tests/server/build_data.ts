/*
 * Runs the maker of each served file, all at the same time, and hands the texts, keyed by path, to
 * DataFiles. Offer files outside the "offers" bundle are left out.
 */
import { files } from "#pack/data/files";
import { files as offerFiles } from "#pack/offers/files";
import { DataFiles } from "#server/world/data_files";

/** The server's data as they would be built now. */
export async function buildData(): Promise<DataFiles> {
  const served = [...files, ...offerFiles.filter(({ bundle }) => bundle === "offers")];
  const texts = served.map(async ({ path, make }) => [path, String(await make())] as const);
  return new DataFiles(new Map(await Promise.all(texts)));
}

// Our phone has no store to install from. Its package is the server's pack as it was when this edition of the
// program first ran: the manifest is kept, the files are fetched when they are needed.
import { PROJECT_MANIFEST, type ProjectManifest, readProjectManifest } from "../project_manifest";
import type { Folder } from "./folder";

const PACKAGE = "/package/";

/** Gives the package's manifest; undefined when none can be had, and then the next start tries again. */
export async function install(
  folder: Folder,
  edition: string,
  download: (url: string) => Promise<Uint8Array | undefined>,
): Promise<ProjectManifest | undefined> {
  const path = PACKAGE + edition;
  const installed = readProjectManifest(folder.read(path));
  if (installed) return installed;
  const bytes = await download(PROJECT_MANIFEST);
  const manifest = readProjectManifest(bytes);
  if (manifest) {
    folder.clear(PACKAGE);
    folder.write(new Map([[path, bytes]]));
  }
  return manifest;
}

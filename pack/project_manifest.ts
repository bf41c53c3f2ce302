// Lists the built pack for phones, which download what differs from their own list.
import { createHash } from "node:crypto";
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import {
  type ListedFile,
  PROJECT_MANIFEST,
  type ProjectManifest,
  readProjectManifest,
} from "#platform/phone/project_manifest";
import { BuiltPack } from "./built_pack";
import { archiveOf, BUNDLES } from "./bundles";
import { writeWhole } from "./write_whole";

/** The version stays as long as the files do. The data files are left out: they always come from the server. */
export function writeProjectManifest(folder: string): void {
  const path = join(folder, PROJECT_MANIFEST);
  const last = readProjectManifest(existsSync(path) ? readFileSync(path) : undefined);
  const lists = listFiles(folder);
  const textOf = (version: number) => JSON.stringify({ version, ...lists });
  if (last && textOf(last.version) === JSON.stringify(last)) return;
  // By the clock, so that it also grows when the last build was thrown away.
  const text = textOf(Math.max(Date.now(), (last?.version ?? 0) + 1));
  if (!readProjectManifest(Buffer.from(text))) {
    throw new Error("Phones would refuse this pack: a file's name holds one of \\ : ? # %");
  }
  writeWhole(path, text);
}

function listFiles(folder: string): Omit<ProjectManifest, "version"> {
  const listed = (path: string): ListedFile => {
    const bytes = readFileSync(join(folder, path));
    return { path, size: bytes.length, hash: createHash("sha256").update(bytes).digest("hex") };
  };
  const { manifests } = new BuiltPack(folder);
  const files: ProjectManifest["files"] = [];
  const archives: ProjectManifest["archives"] = [];
  for (const bundle of BUNDLES) {
    files.push(listed(bundle.manifest));
    if (bundle.basePath === undefined) continue;
    const archive = archiveOf(bundle);
    archives.push({ ...listed(archive), folder: bundle.basePath });
    const { assets = [], early = [], on_demand: onDemand = [] } = manifests.get(bundle.id) ?? {};
    for (const name of assets) {
      const isApart = early.includes(name) || onDemand.includes(name);
      files.push({ ...listed(bundle.basePath + name), archive: isApart ? undefined : archive });
    }
  }
  return { files, archives };
}

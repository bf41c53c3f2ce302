// The areas of the pack: every folder with a `files.ts` makes some of its files.
import { existsSync, readdirSync } from "node:fs";
import { join } from "node:path";
import type { PackFile } from "./pack_file";

export function areaNames(): string[] {
  const pack = import.meta.dirname;
  return readdirSync(pack).filter((name) => existsSync(join(pack, name, "files.ts")));
}

export async function filesOf(area: string): Promise<readonly PackFile[]> {
  const { files } = (await import(`./${area}/files.ts`)) as { files: readonly PackFile[] };
  return files;
}

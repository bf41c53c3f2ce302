// What an update downloads: single files, and a bundle's archive where most of that bundle is wanted.
import { unpackArchive } from "../../../loading/archive";
import { isInnerPath, type ListedFile, type ProjectManifest } from "../../project_manifest";
import { isAsListed } from "./update_folder";

export interface Parcel extends ListedFile {
  /** Only of an archive. */
  packed?: { folder: string; wanted: readonly ListedFile[] };
}

export function parcelsFor(wanted: ProjectManifest["files"], version: ProjectManifest): Parcel[] {
  const archives = version.archives.flatMap(({ folder, ...archive }) => {
    const within = wanted.filter((file) => file.archive === archive.path);
    const isWorthIt = within.length > 1 && sizeOf(within) > archive.size / 2;
    return isWorthIt ? [{ ...archive, packed: { folder, wanted: within } }] : [];
  });
  const isSingle = ({ archive }: { archive?: string }) =>
    archives.every(({ path }) => path !== archive);
  const singles = wanted.filter(isSingle).map(({ path, size, hash }) => ({ path, size, hash }));
  return [...archives, ...singles];
}

/** The wanted files by their paths. Throws when an archive holds anything but what its manifest promises. */
export function openParcel({ path, packed }: Parcel, bytes: Uint8Array): [string, Uint8Array][] {
  if (!packed) return [[path, bytes]];
  const held = new Map<string, Uint8Array>();
  for (const file of unpackArchive(bytes)) {
    const place = packed.folder + file.name;
    if (!isInnerPath(place)) throw new Error(`"${file.name}" leads out of its folder`);
    held.set(place, file.bytes);
  }
  return packed.wanted.map((file) => {
    const content = held.get(file.path);
    if (!isAsListed(content, file)) throw new Error(`"${file.path}" is missing or damaged`);
    // A copy, or the whole archive would be stored with each of its files.
    return [file.path, content.slice()];
  });
}

export function sizeOf(files: readonly ListedFile[]): number {
  return files.reduce((sum, { size }) => sum + size, 0);
}

// The list of all files of the asset pack, by which a phone learns what has changed: the pack writes it.

/** On the server, and below the pack's folder. */
export const PROJECT_MANIFEST = "res/project.manifest";

export interface ListedFile {
  path: string;
  size: number;
  /** SHA-256, in hexadecimal. */
  hash: string;
}

export interface ProjectManifest {
  /** Grows with every change of the pack. */
  version: number;
  /** `archive` is the path of one that holds the file too. */
  files: (ListedFile & { archive?: string })[];
  /** The names within one continue its `folder`. */
  archives: (ListedFile & { folder: string })[];
}

/** Whether the path leads down from where it begins, and means the same as an address. */
export function isInnerPath(path: string): boolean {
  if (/[\\:?#%\p{Control}]/u.test(path)) return false;
  return path.split("/").every((step) => step !== "" && step !== "." && step !== "..");
}

/** Undefined for anything that is not a manifest from end to end. */
export function readProjectManifest(bytes: Uint8Array | undefined): ProjectManifest | undefined {
  try {
    const manifest: ProjectManifest = JSON.parse(new TextDecoder().decode(bytes));
    const { version, files, archives } = manifest;
    const isSound =
      Number.isSafeInteger(version) &&
      files.every(isListedFile) &&
      archives.every((archive) => isListedFile(archive) && typeof archive.folder === "string");
    return isSound ? manifest : undefined;
  } catch {
    return undefined;
  }
}

function isListedFile({ path, size, hash }: ListedFile): boolean {
  const isInPack = path.startsWith("res/") && isInnerPath(path);
  return isInPack && Number.isSafeInteger(size) && size >= 0 && /^[0-9a-f]{64}$/.test(hash);
}

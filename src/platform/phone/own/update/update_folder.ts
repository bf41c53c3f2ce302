// What the last finished update has left on the phone: its manifest, and the files in which it differs from the
// package. It is believed only as a whole, and only while it is newer than the package.
import { type ListedFile, type ProjectManifest, readProjectManifest } from "../../project_manifest";
import type { Folder } from "../folder";
import { sha256 } from "./sha256";

const MANIFEST = "project.manifest";

export function isAsListed(bytes: Uint8Array | undefined, file: ListedFile): bytes is Uint8Array {
  return bytes?.length === file.size && sha256(bytes) === file.hash;
}

export class UpdateFolder {
  /** Undefined while it holds no update. */
  manifest: ProjectManifest | undefined;
  /** Of the files that it holds, by their paths in the pack. */
  hashes: ReadonlyMap<string, string> = new Map();

  constructor(
    private readonly folder: Folder,
    readonly path: string,
    readonly packaged: ProjectManifest,
  ) {
    const stored = readProjectManifest(this.read(MANIFEST));
    const isBelieved =
      stored &&
      stored.version > packaged.version &&
      this.beyondPackage(stored).every((file) => isAsListed(this.read(file.path), file));
    if (isBelieved) this.hold(stored);
    else this.discard();
  }

  read(name: string): Uint8Array | undefined {
    return this.folder.read(this.path + name);
  }

  /** The files of that version which the phone has neither here nor in its package. */
  lacking(version: ProjectManifest): ProjectManifest["files"] {
    return this.beyondPackage(version).filter(({ path, hash }) => this.hashes.get(path) !== hash);
  }

  /** Goes over to that version in one step, given the files that were lacking. */
  replace(
    version: ProjectManifest,
    files: ReadonlyMap<string, Uint8Array>,
    done: (isKept: boolean) => void,
  ): void {
    const changes = new Map<string, Uint8Array | undefined>();
    for (const name of this.hashes.keys()) changes.set(this.path + name, undefined);
    for (const { path } of this.beyondPackage(version)) {
      changes.set(this.path + path, files.get(path) ?? this.read(path));
    }
    changes.set(this.path + MANIFEST, new TextEncoder().encode(JSON.stringify(version)));
    this.folder.write(changes, (isKept) => {
      if (isKept) this.hold(version);
      done(isKept);
    });
  }

  discard(): void {
    this.folder.clear(this.path);
    this.manifest = undefined;
    this.hashes = new Map();
  }

  private hold(manifest: ProjectManifest): void {
    this.manifest = manifest;
    this.hashes = new Map(this.beyondPackage(manifest).map(({ path, hash }) => [path, hash]));
  }

  private beyondPackage({ files }: ProjectManifest): ProjectManifest["files"] {
    const packaged = new Map(this.packaged.files.map(({ path, hash }) => [path, hash]));
    return files.filter(({ path, hash }) => packaged.get(path) !== hash);
  }
}

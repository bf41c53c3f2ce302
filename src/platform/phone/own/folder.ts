// The phone's writable folder. It is read from memory; what is written goes to a place that lasts.

/** By path; undefined removes the file. */
export type Changes = ReadonlyMap<string, Uint8Array | undefined>;

/** Keeps all of the changes or none, in the order of the calls, and tells which it was. */
export type KeepChanges = (changes: Changes, done: (areKept: boolean) => void) => void;

export const WRITABLE_PATH = "/data/";

export class Folder {
  /** Without `keep` it lasts as long as the object. */
  constructor(
    private readonly files = new Map<string, Uint8Array>(),
    private readonly keep: KeepChanges = (_changes, done) => done(true),
  ) {}

  read(path: string): Uint8Array | undefined {
    return this.files.get(path);
  }

  /** Paths of all files below this folder. */
  list(folder: string): string[] {
    return [...this.files.keys()].filter((path) => path.startsWith(folder));
  }

  /** All of them or none. */
  write(changes: Changes, done: (areKept: boolean) => void = () => {}): void {
    this.keep(changes, (areKept) => {
      if (areKept) this.apply(changes);
      done(areKept);
    });
  }

  /** Takes effect at once. */
  clear(folder: string): void {
    const changes = new Map(this.list(folder).map((path) => [path, undefined]));
    this.apply(changes);
    this.keep(changes, () => {});
  }

  private apply(changes: Changes): void {
    for (const [path, bytes] of changes) {
      if (bytes) this.files.set(path, bytes);
      else this.files.delete(path);
    }
  }
}

// Archives that hold many files each: one request brings them all, then each is handed out from memory.
import { unpackArchive } from "./archive";
import type { Downloads } from "./downloads";
import type { TakeFile } from "./files";

interface Archive {
  url: string;
  /** Name in the archive → URL of the file. */
  urls: ReadonlyMap<string, string>;
  waiting: (() => void)[];
  state: "listed" | "asked for" | "open";
  /** The largest part of it that has ever arrived, 0 to 1. */
  fraction: number;
}

export class ArchiveShelf {
  private readonly archiveOf = new Map<string, Archive>();
  private readonly unpacked = new Map<string, Uint8Array>();

  constructor(
    private readonly downloads: Downloads,
    private readonly reportError: (text: string) => void,
  ) {}

  add(archiveUrl: string, urls: ReadonlyMap<string, string>): void {
    const archive: Archive = { url: archiveUrl, urls, waiting: [], state: "listed", fraction: 0 };
    for (const url of urls.values()) {
      const { state = "open" } = this.archiveOf.get(url) ?? {};
      if (state === "open" && !this.unpacked.has(url)) this.archiveOf.set(url, archive);
    }
  }

  /** Part of the file's archive that has arrived. */
  getFraction(url: string): number {
    return this.archiveOf.get(url)?.fraction ?? 0;
  }

  /** Calls back once it is known whether an archive holds the file; undefined: ask for the single file. */
  take(url: string, done: (bytes: Uint8Array | undefined) => void): void {
    const archive = this.archiveOf.get(url);
    if (!archive || archive.state === "open") {
      done(this.takeUnpacked(url));
      return;
    }
    archive.waiting.push(() => done(this.takeUnpacked(url)));
    if (archive.state === "asked for") return;
    archive.state = "asked for";
    // After a break it comes from its beginning again.
    const onProgress = (fraction: number) => {
      archive.fraction = Math.max(archive.fraction, fraction);
    };
    const open: TakeFile = (bytes, problem) => this.open(archive, bytes, problem);
    this.downloads.fetch(archive.url, open, { onProgress });
  }

  private open(archive: Archive, bytes: Uint8Array | undefined, problem: string): void {
    try {
      if (!bytes) throw new Error(problem);
      for (const file of unpackArchive(bytes)) {
        const url = archive.urls.get(file.name);
        if (url !== undefined && this.archiveOf.get(url) === archive) {
          this.unpacked.set(url, file.bytes);
        }
      }
    } catch (error) {
      const reason = error instanceof Error ? error.message : String(error);
      this.reportError(`Archive "${archive.url}" is of no use (${reason}): asking for its files`);
    }
    Object.assign(archive, { state: "open", fraction: 1 });
    for (const tell of archive.waiting.splice(0)) tell();
  }

  /** Each file is handed out once: should it prove broken, the next try gets the single file. */
  private takeUnpacked(url: string): Uint8Array | undefined {
    const bytes = this.unpacked.get(url);
    this.unpacked.delete(url);
    return bytes;
  }
}

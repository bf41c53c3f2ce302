// What the game reads on our phone: a file of an update where the search paths lead to one, else the package's.
import { platform } from "../../globals";
import type { FileAccess } from "../../loading/files";
import type { UpdateFolder } from "./update/update_folder";

export class PhoneFiles implements FileAccess {
  /** The first that holds a file wins. */
  updates: readonly UpdateFolder[] = [];

  constructor(private readonly packaged: FileAccess) {}

  fetch(...[url, done, options]: Parameters<FileAccess["fetch"]>): void {
    const bytes = this.updated(url);
    if (bytes) platform.timers.setTimeout(() => done(bytes, ""), 0);
    else this.packaged.fetch(url, done, options);
  }

  isReplaced(url: string): boolean {
    return this.updated(url) !== undefined;
  }

  decodePicture(...call: Parameters<FileAccess["decodePicture"]>): void {
    this.packaged.decodePicture(...call);
  }

  addFont(...call: Parameters<FileAccess["addFont"]>): void {
    this.packaged.addFont(...call);
  }

  private updated(url: string): Uint8Array | undefined {
    return this.updates.find((update) => update.hashes.has(url))?.read(url);
  }
}

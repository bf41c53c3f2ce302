// Fetches files, turns them into what the game works with, and keeps that under the files' raw URLs.

import { platform } from "../globals";
import { fontFamily } from "../text/text_measure";
import { ArchiveShelf } from "./archive_shelf";
import { Downloads } from "./downloads";
import { type FileAccess, fileKind, type TakeFile } from "./files";
import { PreloadScene } from "./preload_scene";
import type { PictureFile } from "./texture_cache";

export interface ResourceLoader {
  /**
   * `onItem` gets the content of each file that arrived; `onEnd` comes once, always, with the URLs that failed.
   * Neither comes inside the call. Until `onEnd` the player waits, unless the files are `isBackground`.
   */
  load(
    urls: string | readonly string[],
    onItem?: (content: unknown, url: string) => void,
    onEnd?: (failed: string[]) => void,
    options?: { isBackground?: boolean },
  ): void;
  /** The parsed record, the text, the texture, or the bytes; undefined when not held. */
  getContent(url: string): unknown;
  /** A phone keeps the content all the same: the game counts on reading its files again at once. */
  release(url: string): void;
  /** The file has changed, or is of no use: the next load fetches it anew. */
  forget(url: string): void;
  /** Tells where an archive lies that holds these URLs (by their names in it): one request then answers them all. */
  addArchive(archiveUrl: string, urls: ReadonlyMap<string, string>): void;
  /**
   * Covers the running scene with the preload screen until all has arrived or been given up. What comes next is
   * the completion's business: pop the screen, or run another scene. A second preload waits for its turn.
   */
  preload(urls: readonly string[], completion: () => void, target?: object): void;
  /** How much of these files is there, from 0 to 1. */
  getProgress(urls: readonly string[]): number;
  /** The player waits for files that cannot come before the server can be reached again. */
  readonly isHeldUp: boolean;
  /** URLs of what the preload screen wears once they are held; until then it draws itself. */
  preloadLook: { picture?: string | undefined; font?: string | undefined };
  /** Seconds for which a preload with failures offers to try again before it goes on without the files. */
  retryOfferS: number;
  /** Milliseconds before a failed file is asked for again; twice as many before the last try. */
  retryDelayMs: number;
}

const TRIES = 3;

interface Preload {
  urls: readonly string[];
  completion: () => void;
}

export class FileLoader implements ResourceLoader {
  preloadLook: ResourceLoader["preloadLook"] = {};
  retryOfferS = 8;
  retryDelayMs = 300;
  private readonly contents = new Map<string, unknown>();
  private readonly waiting = new Map<string, ((isHeld: boolean) => void)[]>();
  private readonly preloads: Preload[] = [];
  private readonly givenUp = new Set<string>();
  private readonly downloads: Downloads;
  /** Loads whose end the player waits for. */
  private awaited = 0;
  private readonly shelf: ArchiveShelf;

  constructor(private readonly files: FileAccess) {
    this.downloads = new Downloads(files);
    this.shelf = new ArchiveShelf(this.downloads, (text) => platform.log.error(text));
  }

  get isHeldUp(): boolean {
    return this.downloads.isLineLost && this.awaited > 0;
  }

  load(
    urls: string | readonly string[],
    onItem?: (content: unknown, url: string) => void,
    onEnd?: (failed: string[]) => void,
    { isBackground = onEnd === undefined } = {},
  ): void {
    if (!isBackground) this.awaited += 1;
    const wanted = [...new Set(typeof urls === "string" ? [urls] : urls)];
    const failed: string[] = [];
    // One more than there are files: the held ones below are told together and count as one.
    let open = wanted.length + 1;
    const close = () => {
      open -= 1;
      if (open > 0) return;
      if (!isBackground) this.awaited -= 1;
      onEnd?.(failed);
    };
    const tell = (url: string, isHeld: boolean) => {
      try {
        if (isHeld) onItem?.(this.contents.get(url), url);
        else failed.push(url);
      } finally {
        close();
      }
    };
    const held = wanted.filter((url) => this.contents.has(url));
    for (const url of wanted) {
      if (!this.contents.has(url)) this.obtain(url, (isHeld) => tell(url, isHeld));
    }
    platform.timers.setTimeout(() => {
      for (const url of held) tell(url, true);
      close();
    }, 0);
  }

  getContent(url: string): unknown {
    return this.contents.get(url);
  }

  release(url: string): void {
    if (!platform.isNative) this.contents.delete(url);
  }

  forget(url: string): void {
    this.contents.delete(url);
    platform.textures.forget(url);
  }

  addArchive(archiveUrl: string, urls: ReadonlyMap<string, string>): void {
    this.shelf.add(archiveUrl, urls);
  }

  getProgress(urls: readonly string[]): number {
    if (urls.length === 0) return 1;
    let arrived = 0;
    for (const url of urls) {
      arrived += this.contents.has(url) ? 1 : this.shelf.getFraction(url) * 0.9;
    }
    return arrived / urls.length;
  }

  preload(urls: readonly string[], completion: () => void, target?: object): void {
    this.preloads.push({ urls: [...urls], completion: () => completion.call(target) });
    if (this.preloads.length === 1) this.showPreload();
  }

  /** Pictures that nobody preloaded: avatars, and what was forgotten. Answers never inside the call. */
  fetchPicture(url: string, done: (picture: PictureFile | undefined) => void): void {
    const take: TakeFile = (bytes, problem) => {
      const finish = (picture: PictureFile | undefined) => {
        if (!picture) platform.log.error(`Picture "${url}": ${problem || "cannot be read"}`);
        done(picture);
      };
      if (bytes) this.files.decodePicture(bytes, finish);
      else finish(undefined);
    };
    this.downloads.fetch(url, take, { isUrgent: true });
  }

  private showPreload(): void {
    const next = this.preloads[0];
    if (!next) return;
    const { director, timers } = platform;
    // The screen of the preload before, when its caller has left it standing.
    if (director.getRunningScene() instanceof PreloadScene) director.popScene();
    const finish = () => {
      try {
        next.completion();
      } finally {
        // The scene that the completion asked for comes first.
        timers.setTimeout(() => {
          this.preloads.shift();
          this.showPreload();
        }, 0);
      }
    };
    director.pushScene(new PreloadScene(next.urls, finish, this.givenUp));
  }

  /** One download for all who ask meanwhile. */
  private obtain(url: string, done: (isHeld: boolean) => void): void {
    const waiting = this.waiting.get(url);
    if (waiting) {
      waiting.push(done);
      return;
    }
    this.waiting.set(url, [done]);
    const take = (bytes?: Uint8Array) => {
      if (bytes) this.open(url, bytes, 1);
      else this.fetch(url, 1);
    };
    if (this.files.isReplaced?.(url)) take();
    else this.shelf.take(url, take);
  }

  private fetch(url: string, attempt: number): void {
    const take: TakeFile = (bytes, problem, isBroken) => {
      if (bytes) this.open(url, bytes, attempt);
      else this.fail(url, problem, isBroken ? TRIES : attempt);
    };
    this.downloads.fetch(url, take, { fresh: attempt > 1 });
  }

  private open(url: string, bytes: Uint8Array, attempt: number): void {
    const keep = (content: unknown) => {
      this.contents.set(url, content);
      this.answer(url, true);
    };
    const refuse = () => this.fail(url, "its content is broken", attempt);
    switch (fileKind(url)) {
      case "record": {
        const record = parseRecord(bytes);
        if (record === undefined) refuse();
        else keep(record);
        break;
      }
      case "text":
        keep(new TextDecoder().decode(bytes));
        break;
      case "picture":
        this.files.decodePicture(bytes, (picture) => {
          if (picture) keep(platform.textures.put(url, picture));
          else refuse();
        });
        break;
      case "font":
        this.files.addFont(fontFamily(url), bytes, (isReady) => {
          if (isReady) keep(true);
          else refuse();
        });
        break;
      case "data":
        // A copy of its own: the archive it came in can then be forgotten.
        keep(bytes.slice());
    }
  }

  private fail(url: string, problem: string, attempt: number): void {
    if (attempt >= TRIES) {
      platform.log.error(`File "${url}" cannot be loaded: ${problem}`);
      this.answer(url, false);
      return;
    }
    platform.log.warn(`File "${url}" is asked for again: ${problem}`);
    const again = () => this.fetch(url, attempt + 1);
    platform.timers.setTimeout(again, this.retryDelayMs * attempt);
  }

  private answer(url: string, isHeld: boolean): void {
    const waiting = this.waiting.get(url) ?? [];
    this.waiting.delete(url);
    // Each on its own: a caller that throws must not cost the others their answer.
    for (const done of waiting) platform.timers.setTimeout(() => done(isHeld), 0);
  }
}

function parseRecord(bytes: Uint8Array): unknown {
  try {
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    return undefined;
  }
}

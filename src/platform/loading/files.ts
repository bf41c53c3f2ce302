// Where files come from: the page's server, or memory when there is no page. The loader decides what to ask for.
import type { PictureFile } from "./texture_cache";

/**
 * `bytes` is missing when the file cannot be had, `problem` then says why. `isBroken`: nobody has refused it, the
 * connection was lost or never made.
 */
export type TakeFile = (bytes: Uint8Array | undefined, problem: string, isBroken?: boolean) => void;

/** The address of the page itself. */
export const PAGE = ".";

export interface FileAccess {
  /** Answers exactly once, never inside the call. `fresh` passes by the browser's own copy, which may be broken. */
  fetch(
    url: string,
    done: TakeFile,
    options?: { fresh?: boolean; onProgress?: (fraction: number) => void },
  ): void;
  /** Whether a newer file stands in the place of the one that an archive holds. */
  isReplaced?(url: string): boolean;
  /** Answers like `fetch`; undefined for what is no picture. */
  decodePicture(bytes: Uint8Array, done: (picture: PictureFile | undefined) => void): void;
  /** From then on texts can be written in that family. */
  addFont(family: string, bytes: Uint8Array, done: (isReady: boolean) => void): void;
}

type FileKind = "record" | "text" | "picture" | "font" | "data";

const KINDS: Readonly<Record<string, FileKind>> = {
  json: "record",
  plist: "record",
  atlas: "text",
  fsh: "text",
  vsh: "text",
  txt: "text",
  png: "picture",
  jpg: "picture",
  jpeg: "picture",
  webp: "picture",
  gif: "picture",
  ttf: "font",
  otf: "font",
  woff: "font",
  woff2: "font",
};

/** By the extension of the path: an address may carry a query, as "HeroDatabase.json?v=1.4.12". */
export function fileKind(url: string): FileKind {
  const path = url.replace(/[?#].*$/, "");
  const extension = path.slice(path.lastIndexOf(".") + 1).toLowerCase();
  return KINDS[extension] ?? "data";
}

/** Whether it is a whole address, and not one beside the page. */
export function isForeign(url: string): boolean {
  return /^[a-z][a-z0-9+.-]*:/i.test(url);
}

/** Our own names may hold blanks, brackets and Cyrillic letters; foreign addresses come ready for use. */
export function requestAddress(url: string): string {
  return isForeign(url) ? url : encodeURI(url).replaceAll("#", "%23");
}

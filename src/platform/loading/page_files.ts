// Files from the page's server, decoded by the browser.

import { forgetTexts } from "../text/text_atlas";
import { type FileAccess, PAGE, requestAddress, type TakeFile } from "./files";
import type { PictureFile } from "./texture_cache";

/** A connection that brings nothing for so long is given up. */
const SILENCE_MS = 20_000;

/** The server has answered, but not with the file. */
class Refusal extends Error {}

export class PageFiles implements FileAccess {
  fetch(
    url: string,
    done: TakeFile,
    options: { fresh?: boolean; onProgress?: (fraction: number) => void } = {},
  ): void {
    download(url, options.fresh ?? false, options.onProgress).then(
      (bytes) => done(bytes, ""),
      (error: unknown) => {
        const problem = error instanceof Error ? error.message : String(error);
        done(undefined, problem, !(error instanceof Refusal));
      },
    );
  }

  decodePicture(bytes: Uint8Array, done: (picture: PictureFile | undefined) => void): void {
    createImageBitmap(new Blob([bytes.slice()])).then(
      (image) => done({ width: image.width, height: image.height, image }),
      () => done(undefined),
    );
  }

  addFont(family: string, bytes: Uint8Array, done: (isReady: boolean) => void): void {
    new FontFace(family, bytes.slice().buffer).load().then(
      (font) => {
        document.fonts.add(font);
        forgetTexts();
        done(true);
      },
      () => done(false),
    );
  }
}

async function download(
  url: string,
  fresh: boolean,
  onProgress: ((fraction: number) => void) | undefined,
): Promise<Uint8Array> {
  const aborter = new AbortController();
  const giveUp = () => aborter.abort(new Error("the connection fell silent"));
  let watchdog = window.setTimeout(giveUp, SILENCE_MS);
  try {
    const answer = await fetch(requestAddress(url), {
      signal: aborter.signal,
      cache: fresh ? "reload" : "default",
    });
    if (!answer.ok) throw new Refusal(`the server answered ${answer.status}`);
    // Networks that want a login first put their own page in the place of everything.
    if (url !== PAGE && answer.headers.get("content-type")?.startsWith("text/html")) {
      throw new Error("a page came instead");
    }
    // Compressed on the way, the file is longer than announced: the share stays below 1 then.
    const expected = Number(answer.headers.get("content-length")) || Number.POSITIVE_INFINITY;
    const chunks: Uint8Array[] = [];
    let received = 0;
    const reader = answer.body?.getReader();
    for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
      window.clearTimeout(watchdog);
      watchdog = window.setTimeout(giveUp, SILENCE_MS);
      chunks.push(part.value);
      received += part.value.length;
      onProgress?.(Math.min(0.99, received / expected));
    }
    return joinChunks(chunks, received);
  } finally {
    window.clearTimeout(watchdog);
  }
}

function joinChunks(chunks: readonly Uint8Array[], length: number): Uint8Array {
  const bytes = new Uint8Array(length);
  let offset = 0;
  for (const chunk of chunks) {
    bytes.set(chunk, offset);
    offset += chunk.length;
  }
  return bytes;
}

// Files in memory, for programs without a page: put them in, and the loader finds them.

import type { Timers } from "../time/timers";
import type { FileAccess, TakeFile } from "./files";
import type { PictureFile } from "./texture_cache";

const PNG_MAGIC = 0x89504e47;

export class MemoryFiles implements FileAccess {
  private readonly files = new Map<string, Uint8Array>();
  /** Every address asked for, in order. */
  readonly requests: string[] = [];

  constructor(private readonly timers: Timers) {}

  set(url: string, content: Uint8Array | string): void {
    this.files.set(url, typeof content === "string" ? new TextEncoder().encode(content) : content);
  }

  /** The head of a picture file: without a page only its size counts. */
  setPicture(url: string, width: number, height: number): void {
    const bytes = new Uint8Array(24);
    const view = new DataView(bytes.buffer);
    view.setUint32(0, PNG_MAGIC);
    view.setUint32(16, width);
    view.setUint32(20, height);
    this.files.set(url, bytes);
  }

  delete(url: string): void {
    this.files.delete(url);
  }

  fetch(url: string, done: TakeFile): void {
    this.requests.push(url);
    this.timers.setTimeout(() => done(this.files.get(url), "there is no such file"), 0);
  }

  decodePicture(bytes: Uint8Array, done: (picture: PictureFile | undefined) => void): void {
    this.timers.setTimeout(() => done(pictureSize(bytes)), 0);
  }

  addFont(_family: string, _bytes: Uint8Array, done: (isReady: boolean) => void): void {
    this.timers.setTimeout(() => done(true), 0);
  }
}

/** Reads the size from the head of a PNG or JPEG file. */
export function pictureSize(bytes: Uint8Array): PictureFile | undefined {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  if (bytes.length >= 24 && view.getUint32(0) === PNG_MAGIC) {
    return { width: view.getUint32(16), height: view.getUint32(20) };
  }
  if (bytes.length < 4 || view.getUint16(0) !== 0xffd8) return undefined;
  // JPEG: a chain of segments; the one that starts the picture holds its size.
  for (let offset = 2; offset + 9 <= bytes.length; offset += 2 + view.getUint16(offset + 2)) {
    const marker = view.getUint16(offset);
    const isStart = marker >= 0xffc0 && marker <= 0xffcf;
    if (isStart && marker !== 0xffc4 && marker !== 0xffc8 && marker !== 0xffcc) {
      return { width: view.getUint16(offset + 7), height: view.getUint16(offset + 5) };
    }
  }
  return undefined;
}

// Where a visit takes place: in Node or in a page. Everything else is the same in both.
import type { Size } from "#platform/geometry";
import type { PictureFile } from "#platform/loading/texture_cache";
import type { Backstage } from "./server/backstage";

export interface Venue {
  backstage: Omit<Backstage, "file">;
  /** By its address on the server; nothing when there is none. */
  file(url: string): Promise<Uint8Array | undefined>;
  decodePicture(bytes: Uint8Array): Promise<PictureFile | undefined>;
  addFont(family: string, bytes: Uint8Array): Promise<void>;
  /** The platform has just been started afresh. */
  onPlatform?(): void;
  /** The game's frame gets that size; also after each start. */
  onResize?(size: Size): void;
  /** The next frame waits for it. */
  afterFrame?(): Promise<void>;
  /** Keeps a picture of what is on show. */
  photograph?(name: string): Promise<void>;
}

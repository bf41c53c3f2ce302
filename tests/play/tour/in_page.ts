// Visits in a page: the same stepped clock as in Node, with real pictures and fonts. The screen is drawn only for a
// photograph, since drawing without a graphics card is slow.
import { graphics, setGraphics } from "#platform/drawing/graphics";
import { Screen } from "#platform/drawing/screen";
import { PageFiles } from "#platform/loading/page_files";
import type { FileLoader } from "#platform/loading/resource_loader";
import { type PictureFile, TextureCache } from "#platform/loading/texture_cache";
import { platform } from "#platform/platform";
import type { Venue } from "../venue";
import type { Look } from "./looks";
import { type Route, walkRoute } from "./route";

/** What the page offers to the program that drives it. */
export interface TourPage {
  /** Subject and name of every route. */
  list(): [subject: string, name: string][];
  walk(subject: string, name: string, look: Look): Promise<string[]>;
}

export async function offerTour(routes: Readonly<Record<string, readonly Route[]>>): Promise<void> {
  const venue = await openVenue(document.getElementById("gameCanvas")!);
  const tour: TourPage = {
    list: () =>
      Object.entries(routes).flatMap(([subject, ofSubject]) =>
        ofSubject.map(({ name }): [string, string] => [subject, name]),
      ),
    walk: (subject, name, look) =>
      walkRoute(venue, subject, routes[subject]!.find((route) => route.name === name)!, look),
  };
  Object.assign(window, { tour });
}

export async function openVenue(holder: HTMLElement): Promise<Venue & { draw(): void }> {
  // Each start of the platform brings a new view.
  const screen = await Screen.open(holder, {
    getFit: () => platform.view.getFit(),
    maxTextureSize: 0,
  });
  const drawing = graphics();
  // One for all visits, so that each picture is decoded and uploaded once.
  const textures = new TextureCache(
    (url, done) => (platform.loader as FileLoader).fetchPicture(url, done),
    (text) => platform.log.error(text),
  );
  const pageFiles = new PageFiles();
  const files = new Map<string, Promise<Uint8Array | undefined>>();
  const fonts = new Map<string, Promise<unknown>>();
  const pictures = new Map<ArrayBufferLike, Map<number, Promise<PictureFile | undefined>>>();
  const draw = () => screen.draw(platform.director.getRunningScene());
  return {
    draw,
    backstage: new Proxy({} as Venue["backstage"], {
      get:
        (_, name: string) =>
        (...args: unknown[]) =>
          callDriver(name, args),
    }),
    file: (url) => once(files, url, () => download(url)),
    decodePicture: (bytes) =>
      once(
        once(pictures, bytes.buffer, () => new Map()),
        bytes.byteOffset,
        () => new Promise((done) => pageFiles.decodePicture(bytes, done)),
      ),
    async addFont(family, bytes) {
      await once(
        fonts,
        family,
        () => new Promise((done) => pageFiles.addFont(family, bytes, done)),
      );
    },
    onPlatform() {
      setGraphics(drawing);
      platform.textures = textures;
      for (const field of holder.querySelectorAll("input")) field.remove();
    },
    onResize({ width, height }) {
      Object.assign(holder.style, { width: `${width}px`, height: `${height}px` });
    },
    async photograph(name) {
      draw();
      await callDriver("photograph", [name, platform.view.getFrameSize()]);
    },
  };
}

async function callDriver(name: string, args: unknown[]): Promise<unknown> {
  // JSON would make null of those that were left out.
  const given = args.slice(0, args.findLastIndex((arg) => arg !== undefined) + 1);
  const answer = await fetch(`/driver/${name}`, { method: "POST", body: JSON.stringify(given) });
  if (!answer.ok) throw new Error(await answer.text());
  return (await answer.json()).value;
}

async function download(url: string): Promise<Uint8Array | undefined> {
  const answer = await fetch(url);
  return answer.ok ? new Uint8Array(await answer.arrayBuffer()) : undefined;
}

function once<Key, Value>(made: Map<Key, Value>, key: Key, make: () => Value): Value {
  if (!made.has(key)) made.set(key, make());
  return made.get(key)!;
}

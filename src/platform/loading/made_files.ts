// Pictures and other files made by code, for playground pages and browser tests: the loader finds them like any.

import { platform } from "../globals";
import { packArchive } from "./archive";

type MadeFile = string | HTMLCanvasElement;

export function drawCanvas(
  width: number,
  height: number,
  draw: (surface: CanvasRenderingContext2D) => void,
): HTMLCanvasElement {
  const canvas = document.createElement("canvas");
  canvas.width = width;
  canvas.height = height;
  draw(canvas.getContext("2d")!);
  return canvas;
}

/** Kept when all of them are loaded. Keys are the URLs under which they are found from then on. */
export async function provideFiles(files: Readonly<Record<string, MadeFile>>): Promise<void> {
  const urls = Object.keys(files);
  const contents = await Promise.all(urls.map((url) => bytesOf(files[url]!)));
  const archive = packArchive(contents.map((bytes, index) => ({ name: urls[index]!, bytes })));
  const address = URL.createObjectURL(new Blob([archive.slice()]));
  platform.loader.addArchive(address, new Map(urls.map((url) => [url, url])));
  await loadFiles(urls);
}

export function loadFiles(urls: readonly string[]): Promise<void> {
  return new Promise((resolve, reject) => {
    platform.loader.load(urls, undefined, (failed) => {
      if (failed.length === 0) resolve();
      else reject(new Error(`Not loaded: ${failed.join(", ")}`));
    });
  });
}

async function bytesOf(file: MadeFile): Promise<Uint8Array> {
  if (typeof file === "string") return new TextEncoder().encode(file);
  const blob = await new Promise<Blob | null>((resolve) => file.toBlob(resolve));
  if (!blob) throw new Error("The browser could not write the picture");
  return new Uint8Array(await blob.arrayBuffer());
}

// The door to PixiJS. In Node it stays shut: nodes then have no picture and everything else works.

import type { WebGLRenderer } from "pixi.js";

export type PixiParts = typeof import("./pixi_parts");

export interface Pixi extends PixiParts {
  renderer: WebGLRenderer;
}

let current: Pixi | undefined;

/** PixiJS and its renderer; undefined without a page. */
export function pixi(): Pixi | undefined {
  return current;
}

/** Called once by the start code of the browser, before the first node is made. */
export async function openPixi(
  makeRenderer: (parts: PixiParts) => Promise<WebGLRenderer>,
): Promise<Pixi> {
  const parts = await import("./pixi_parts");
  current = { ...parts, renderer: await makeRenderer(parts) };
  return current;
}

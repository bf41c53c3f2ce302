// Access to PixiJS. It cannot even be imported without a page, so it is loaded by the browser start only:
// all code that draws asks here first and goes without a picture when there is no graphics.
import type * as PixiModule from "pixi.js";

export type Pixi = typeof PixiModule;

export interface Graphics {
  pixi: Pixi;
  /** Nothing may be drawn while its context is lost: shaders that PixiJS first meets then stay broken. */
  renderer: PixiModule.WebGLRenderer;
}

let current: Graphics | undefined;

/** Undefined in Node. */
export function graphics(): Graphics | undefined {
  return current;
}

export function setGraphics(next: Graphics | undefined): void {
  current = next;
}

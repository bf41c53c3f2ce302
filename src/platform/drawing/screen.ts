// The canvas on the page: as large as the fitted picture, so the bands beside it stay empty by themselves.
import type { Container } from "pixi.js";
import type { Scene } from "../nodes/scene";
import { teachTextPages } from "../text/text_page";
import type { Graphics } from "./graphics";
import { setGraphics } from "./graphics";
import { teachStrips } from "./picture_source";
import { compileQuadPrograms } from "./quad_view";
import { RenderTexture } from "./render_texture";
import type { View } from "./view";

/** The browser has no WebGL 2, or it is turned off. Nothing else can draw our shaders. */
export class NoWebGLError extends Error {
  override name = "NoWebGLError";
}

export class Screen {
  private readonly root: Container;
  /** What the canvas' style was last set from. */
  private place = "";

  private constructor(
    private readonly graphics: Graphics,
    private readonly canvas: HTMLCanvasElement,
    private readonly view: Pick<View, "getFit">,
  ) {
    this.root = new graphics.pixi.Container();
    setGraphics(graphics);
    compileQuadPrograms(graphics);
  }

  static async open(
    holder: HTMLElement,
    view: Pick<View, "getFit" | "maxTextureSize">,
  ): Promise<Screen> {
    // First: PixiJS never ends its start with a context that was lost while it loaded.
    const pixi = await import("pixi.js");
    const canvas = document.createElement("canvas");
    canvas.style.position = "absolute";
    const context = canvas.getContext("webgl2", { alpha: false, antialias: true, stencil: true });
    if (!context) throw new NoWebGLError("This browser offers no WebGL 2");
    teachStrips(pixi);
    teachTextPages(pixi);
    const renderer = new pixi.WebGLRenderer();
    await renderer.init({
      canvas,
      context,
      antialias: true,
      backgroundColor: 0x000000,
      // Input is our own business: PixiJS would search its tree at each move of the mouse.
      eventFeatures: { move: false, globalMove: false, click: false, wheel: false },
      accessibilityOptions: { activateOnTab: false },
    });
    // PixiJS hears of it first.
    canvas.addEventListener("webglcontextrestored", RenderTexture.redrawHeld);
    holder.prepend(canvas);
    view.maxTextureSize = renderer.gl.getParameter(renderer.gl.MAX_TEXTURE_SIZE);
    return new Screen({ pixi, renderer }, canvas, view);
  }

  /** The browser has taken the graphics card away, as it may when a computer wakes up; mostly it comes back soon. */
  get isLost(): boolean {
    return this.graphics.renderer.context.isLost;
  }

  draw(scene: Scene | undefined): void {
    this.fit();
    if (this.root.children[0] !== scene?.display) {
      this.root.removeChildren();
      if (scene?.display) this.root.addChild(scene.display);
    }
    this.graphics.renderer.render({ container: this.root });
  }

  /** Follows the window, and the size of the scene on show. */
  private fit(): void {
    const { scale, left, top, shown } = this.view.getFit();
    const width = Math.max(1, Math.round(shown.width * scale));
    const height = Math.max(1, Math.round(shown.height * scale));
    if (this.canvas.width !== width || this.canvas.height !== height) {
      this.graphics.renderer.resize(width, height);
    }
    const perPixel = window.devicePixelRatio;
    const place = `${left} ${top} ${width} ${height} ${perPixel}`;
    if (place !== this.place) {
      this.place = place;
      const { style } = this.canvas;
      style.left = `${left / perPixel}px`;
      style.top = `${top / perPixel}px`;
      style.width = `${width / perPixel}px`;
      style.height = `${height / perPixel}px`;
    }
    // The one flip: below it y counts upwards.
    this.root.scale.set(scale, -scale);
    this.root.position.set(0, height);
  }
}

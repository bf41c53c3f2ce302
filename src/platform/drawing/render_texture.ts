// A picture that is drawn by code: nodes are put into it one by one, also such as lie in no scene.
// Inside, (0, 0) is the lower left corner. Its rows are stored from the bottom upwards, so as an ordinary picture
// it stands on its head; its own sprite shows it upright.

import type { RenderTexture as PixiRenderTexture } from "pixi.js";
import type { Color } from "../geometry";
import { platform } from "../globals";
import { SceneNode } from "../nodes/scene_node";
import { Sprite } from "../nodes/sprite";
import { visitSubtree } from "../nodes/visit";
import { runAll } from "../run_all";
import { graphics } from "./graphics";
import { screenScale } from "./screen_scale";
import { Texture } from "./texture";

/** Pictures that nobody can show any more. */
const forgotten = new FinalizationRegistry<PixiRenderTexture>((target) => target.destroy(true));

/** Oldest first: one may show another. */
const held = new Set<WeakRef<RenderTexture>>();

class RenderTextureSprite extends Sprite {
  /** The vertical anchor counts from the upper edge. */
  override setAnchor(x: number, y: number): void {
    super.setAnchor(x, 1 - y);
  }

  override get anchorY(): number {
    return 1 - super.anchorY;
  }

  override set anchorY(y: number) {
    this.setAnchor(this.anchorX, y);
  }

  /** Its rows already run upwards, like the node's coordinates. */
  protected override layoutPicture(): void {
    const picture = this.getPicture();
    picture?.scale.set(this.flippedX ? -1 : 1, this.flippedY ? -1 : 1);
    picture?.position.set(this.flippedX ? this.width : 0, this.flippedY ? this.height : 0);
  }
}

export class RenderTexture extends SceneNode {
  /** Between its `begin` and `end`: what is visited meanwhile is drawn into it. */
  static open: RenderTexture | undefined;

  /** Shows the picture at this node's place; takes a program, a tint and actions. */
  readonly sprite: Sprite;
  private readonly texture: Texture;
  private readonly target: PixiRenderTexture | undefined;
  private clearColor: [number, number, number, number] | undefined;
  private background: [number, number, number, number] | undefined;
  private content: SceneNode[] = [];
  private holders = 0;
  private readonly self = new WeakRef<RenderTexture>(this);

  constructor(width: number, height: number) {
    super();
    const pixi = graphics()?.pixi;
    const size = { width: Math.max(1, width), height: Math.max(1, height) };
    this.target = pixi?.RenderTexture.create({ ...size, resolution: fittingResolution(size) });
    this.texture = new Texture("render texture", size.width, size.height, this.target?.source);
    if (this.target) {
      this.target.source.autoGarbageCollect = false;
      forgotten.register(this.texture, this.target);
    }
    this.sprite = new RenderTextureSprite(this.texture);
    this.addChild(this.sprite);
  }

  /** When the graphics card has lost them: what rests, such as the units of a paused fight, nobody else draws again. */
  static redrawHeld(): void {
    runAll([...held], (texture) => texture.deref()?.redraw());
  }

  getTexture(): Texture {
    return this.texture;
  }

  /** Empties the picture; transparent unless a colour is given. */
  begin(clear: Color = { r: 0, g: 0, b: 0, a: 0 }): void {
    const alpha = (clear.a ?? 255) / 255;
    const share = alpha / 255;
    this.background = [clear.r * share, clear.g * share, clear.b * share, alpha];
    this.clearColor = this.background;
    this.content = [];
    RenderTexture.open = this;
  }

  /** At the node's own position, whatever parents it has. */
  draw(node: SceneNode): void {
    this.content.push(node);
    visitSubtree(node);
    const renderer = graphics()?.renderer;
    if (!renderer || !this.target || !node.display || !node.visible) return;
    if (renderer.context.isLost) return;
    renderer.render({
      container: node.display,
      target: this.target,
      clear: this.clearColor !== undefined,
      ...(this.clearColor && { clearColor: this.clearColor }),
    });
    this.clearColor = undefined;
  }

  /** Until here the clearing may still be due: nothing was drawn. */
  end(): void {
    if (RenderTexture.open === this) RenderTexture.open = undefined;
    const drawing = graphics();
    if (!drawing || !this.target || !this.clearColor || drawing.renderer.context.isLost) return;
    const container = new drawing.pixi.Container();
    const { target, clearColor } = this;
    drawing.renderer.render({ container, target, clear: true, clearColor });
    this.clearColor = undefined;
  }

  private redraw(): void {
    const { content } = this;
    // A photograph of the scene that it lies in stays empty, and the scene shows through.
    for (let node: SceneNode | undefined = this; node; node = node.parent) {
      if (content.includes(node)) return;
    }
    this.clearColor = this.background;
    this.content = [];
    for (const node of content) this.draw(node);
    this.end();
  }

  /** Who holds it gives it back: with the last one the graphics memory goes. What still shows it turns empty. */
  override retain(): void {
    this.holders += 1;
    held.add(this.self);
  }

  override release(): void {
    this.holders -= 1;
    if (this.holders !== 0) return;
    this.target?.source.unload();
    held.delete(this.self);
    this.content = [];
  }
}

/** As sharp as the screen, as far as the device's largest texture allows. */
function fittingResolution({ width, height }: { width: number; height: number }): number {
  const largest = platform.view.maxTextureSize / Math.max(width, height);
  return Math.max(1, Math.min(2, screenScale(), largest));
}

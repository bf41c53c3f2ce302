// A large living hero, whole and as large as his box allows: the way to show one on any screen or dialog.
//
//   const figure = new HeroFigure(layout.requireChild("hero_box", Widget));
//   figure.show(playerHero, { podium: PLAIN_PODIUM });
import type { Context } from "#engine/ui/context";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { Canvas } from "#platform/drawing/canvas";
import { RenderTexture } from "#platform/drawing/render_texture";
import { screenScale } from "#platform/drawing/screen_scale";
import type { TextureEffect } from "../render_targets/texture_effect";
import { CharacterNode, type PodiumPictures } from "./character_node";
import type { HeroIdentity } from "./hero_records";

export interface FigureLook {
  /** Without one he stands on the box's lower edge. */
  podium?: PodiumPictures;
  /** He is drawn through it, and it is disposed of with him. */
  effect?: TextureEffect;
}

/**
 * It fills the box and takes no touches; `setPause` makes the hero rest. Its pictures are freed when it
 * leaves the screen, and drawn anew if it comes back.
 */
export class HeroFigure extends Widget {
  private readonly image = new Image(this);
  private node: CharacterNode | undefined;
  private effect: TextureEffect | undefined;
  /** The hero's own picture, then the one that the effect makes of it. */
  private pictures: RenderTexture[] = [];
  private madeForScale = 0;
  private hasMoved = false;

  constructor(box: Widget) {
    super();
    for (const widget of [this, this.image]) {
      widget.setSizeFromParent(1, 1);
      widget.setSizePolicy(SizePolicy.FromParent);
    }
    this.image.setStyle(Image.StyleFill);
    box.addChild(this);
  }

  /** In place of the hero shown before. */
  show(hero: HeroIdentity, { podium, effect }: FigureLook = {}): void {
    this.clear();
    this.node = new CharacterNode(hero, 1, podium);
    this.effect = effect;
  }

  clear(): void {
    this.freePictures();
    this.node?.cleanup();
    this.effect?.dispose();
    this.node = this.effect = undefined;
  }

  /** He is drawn here, where the box has its size and is known to be on show. */
  override render(canvas: Canvas, context: Context): void {
    // A window that has grown needs sharper pictures.
    if (this.madeForScale !== screenScale()) this.freePictures();
    const isStale = this.hasMoved || this.pictures.length === 0;
    if (this.node && isStale && !this.isHidden()) this.draw(this.node);
    super.render(canvas, context);
  }

  override __updateSelf(dt: number): void {
    this.node?.animate(dt);
    this.hasMoved = true;
  }

  override __sizeChanged(): void {
    this.freePictures();
  }

  override setCurrentContext(context: Context | null | undefined): void {
    super.setCurrentContext(context);
    if (!context) this.freePictures();
  }

  override cleanup(recursive = false): void {
    this.clear();
    super.cleanup(recursive);
  }

  private draw(node: CharacterNode): void {
    if (this.pictures.length === 0) this.makePictures(node);
    this.hasMoved = false;
    this.effect?.update();
    this.pictures.forEach((picture, index) => {
      picture.begin();
      picture.draw(this.pictures[index - 1] ?? node);
      picture.end();
    });
  }

  private makePictures(node: CharacterNode): void {
    const [width, height] = [Math.round(this.getWidth()), Math.round(this.getHeight())];
    this.madeForScale = screenScale();
    node.fitInto({ x: 0, y: 0, width, height });
    const plain = new RenderTexture(width, height);
    plain.setPosition(width / 2, height / 2);
    this.effect?.attach(plain.sprite);
    const shown = this.effect ? new RenderTexture(width, height) : plain;
    this.pictures = [...new Set([plain, shown])];
    for (const picture of this.pictures) picture.retain();
    this.image.setSpriteFrame(shown);
    // A drawn picture stands on its head.
    this.image.setScale(1, -1);
  }

  private freePictures(): void {
    for (const picture of this.pictures.splice(0)) picture.release();
    this.image.setBitmap(undefined);
  }
}

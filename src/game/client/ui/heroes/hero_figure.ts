// A large living hero, whole and as large as his box allows: the way to show one on any screen or dialog.
//
//   const figure = new HeroFigure(layout.requireChild("hero_box", Widget));
//   figure.show(playerHero, { podium: PLAIN_PODIUM });
import type { Context } from "#engine/ui/context";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { Canvas } from "#platform/drawing/canvas";
import { screenScale } from "#platform/drawing/screen_scale";
import type { TextureEffect } from "../render_targets/texture_effect";
import { UnitRenderTargetService } from "../render_targets/unit_render_target_service";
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
  /** Holds his pictures, from the first drawing until they are freed. */
  private __rtService: UnitRenderTargetService | undefined;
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
    const isStale = this.hasMoved || !this.__rtService;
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
    this.hasMoved = false;
    if (this.__rtService) this.__rtService.render();
    else this.__rtService = this.makePictures(node);
  }

  private makePictures(node: CharacterNode): UnitRenderTargetService {
    const size = { width: Math.round(this.getWidth()), height: Math.round(this.getHeight()) };
    this.madeForScale = screenScale();
    node.fitInto({ x: 0, y: 0, ...size });
    const service = new UnitRenderTargetService();
    service.initWithNode(node, size);
    if (this.effect) service.useEffect(this.effect);
    service.render();
    this.image.setSpriteFrame(service.getTarget()!);
    // A drawn picture stands on its head.
    this.image.setScale(1, -1);
    return service;
  }

  private freePictures(): void {
    this.__rtService?.cleanup();
    this.__rtService = undefined;
    this.image.setBitmap(undefined);
  }
}

// A picture in the scene, centred on its position unless its anchor says otherwise.

import type { Sprite as PixiSprite } from "pixi.js";
import { graphics } from "../drawing/graphics";
import { ShadedQuad } from "../drawing/shaded_quad";
import type { ShaderProgram } from "../drawing/shader_program";
import type { Texture } from "../drawing/texture";
import type { Rect } from "../geometry";
import { platform } from "../globals";
import { SceneNode } from "./scene_node";

type BlendMode = "normal" | "add";

/**
 * Shows a texture through a plain PixiJS sprite or, while a program is set, through a
 * `ShadedQuad`. `showTexture` chooses between them and hands the result to `setPicture`;
 * `layoutPicture` then fits it to the node's box.
 */
export class Sprite extends SceneNode {
  private texture: Texture | undefined;
  /** In the texture's pixels, y down; undefined: all of it. */
  private textureRect: Rect | undefined;
  /**
   * Made at first need and kept while a program is in use, so that going back to no program reuses
   * it.
   */
  private plain: PixiSprite | undefined;
  /**
   * Built for one program, hence dropped when the program changes.
   */
  private shaded: ShadedQuad | undefined;
  private ownProgram: ShaderProgram | undefined;
  private ownBlendMode: BlendMode = "normal";
  private isFlippedX = false;
  private isFlippedY = false;

  constructor(picture?: Texture | string) {
    super();
    this.setAnchor(0.5, 0.5);
    if (picture) this.setTexture(picture);
  }

  /** Another picture, shown whole. */
  setTexture(picture: Texture | string): void {
    const texture = typeof picture === "string" ? platform.textures.addImage(picture) : picture;
    // The same texture still has to go through when a part of it is shown, since this call returns
    // to the whole.
    if (texture === this.texture && !this.textureRect) return;
    this.texture = texture;
    this.textureRect = undefined;
    this.setContentSize(texture.width, texture.height);
    texture.whenFilled(() => {
      // The sprite may have been given another texture before this one is filled; the late call
      // must not touch it then.
      if (this.texture !== texture) return;
      // A part chosen in the meantime has set the size already, and the texture's full size must
      // not replace it.
      if (!this.textureRect) this.setContentSize(texture.width, texture.height);
      this.showTexture();
    });
    this.showTexture();
  }

  getTexture(): Texture | undefined {
    return this.texture;
  }

  /** Frames of an animation and render textures alike. */
  setSpriteFrame(frame: { getTexture(): Texture }): void {
    this.setTexture(frame.getTexture());
  }

  /** Shows a part of the texture; the sprite takes its size. */
  setTextureRect(rect: Rect): void {
    // Set before the size, because a change of size runs `layoutPicture`, which divides by this
    // rectangle.
    this.textureRect = { ...rect };
    this.setContentSize(rect.width, rect.height);
    this.showTexture();
  }

  getTextureRect(): Rect {
    // Without a texture or a chosen part the result is an empty rectangle at 0, 0.
    const { width = 0, height = 0 } = this.texture ?? {};
    return this.textureRect ? { ...this.textureRect } : { x: 0, y: 0, width, height };
  }

  get flippedX(): boolean {
    return this.isFlippedX;
  }

  set flippedX(flipped: boolean) {
    this.isFlippedX = flipped;
    this.layoutPicture();
  }

  get flippedY(): boolean {
    return this.isFlippedY;
  }

  set flippedY(flipped: boolean) {
    this.isFlippedY = flipped;
    this.layoutPicture();
  }

  get blendMode(): BlendMode {
    return this.ownBlendMode;
  }

  set blendMode(mode: BlendMode) {
    this.ownBlendMode = mode;
    this.refreshLook();
  }

  get program(): ShaderProgram | undefined {
    return this.ownProgram;
  }

  /** The sprite holds its program until it gets another. */
  set program(program: ShaderProgram | undefined) {
    if (program === this.ownProgram) return;
    program?.retain();
    this.ownProgram?.release();
    this.ownProgram = program;
    this.shaded = undefined;
    this.showTexture();
  }

  protected showTexture(): void {
    const pixi = graphics()?.pixi;
    // Without graphics nothing is drawn, yet texture, rectangle and size are kept, so the sprite
    // can still be measured.
    if (!pixi || !this.texture) return;
    const rect = this.getTextureRect();
    if (this.ownProgram) {
      this.shaded ??= new ShadedQuad(pixi, this.ownProgram);
      this.shaded.show(this.texture, rect);
      // `setPicture` returns at once for the object it already has, so showing another region just
      // changes the content.
      this.setPicture(this.shaded.mesh);
    } else {
      this.plain ??= new pixi.Sprite();
      this.plain.texture = this.texture.makeRegion(rect) ?? pixi.Texture.EMPTY;
      this.setPicture(this.plain);
    }
  }

  /** The picture fills the sprite's box; flipping leaves the box where it is. */
  protected override layoutPicture(): void {
    const picture = this.getPicture();
    if (!picture) return;
    const { width, height } = this.getTextureRect();
    // A region 50 wide in a box 100 wide is stretched by 2; an empty region takes 1, which avoids
    // dividing by zero.
    const stretchX = width > 0 ? this.width / width : 1;
    const stretchY = height > 0 ? this.height / height : 1;
    // Pictures count downwards and nodes upwards, so the unflipped picture has the negative y
    // scale and the flipped one the positive.
    picture.scale.set(
      this.isFlippedX ? -stretchX : stretchX,
      this.isFlippedY ? stretchY : -stretchY,
    );
    // A negative scale draws back from the position, so the picture starts at the far edge: with a
    // width of 100, flipped x runs from 100 to 0.
    picture.position.set(this.isFlippedX ? this.width : 0, this.isFlippedY ? 0 : this.height);
  }

  protected override refreshLook(): void {
    super.refreshLook();
    const picture = this.getPicture();
    // The blend mode belongs to the picture, so it is set again here when `setPicture` swaps the
    // plain sprite for the shaded one.
    if (picture) picture.blendMode = this.ownBlendMode;
  }
}

// Draws a picture once through a shader effect, for screens that show the result in a widget.
import { Assets } from "#engine/resources/assets";
import { RenderTexture } from "#platform/drawing/render_texture";
import { Sprite } from "#platform/nodes/sprite";
import type { TextureEffect } from "./texture_effect";

export class ImageRenderTargetService {
  /** The asset id may leave out the ending. */
  renderFromFile(imageAssetId: string, effect: TextureEffect): RenderTexture {
    return this.renderFromSprite(new Sprite(Assets.loadTexture(imageAssetId)), effect);
  }

  /** As an ordinary picture the result stands on its head: show it with a vertical scale of -1. */
  renderFromSprite(sprite: Sprite, effect: TextureEffect): RenderTexture {
    const { width, height } = sprite.getContentSize();
    sprite.setPosition(width / 2, height / 2);
    const target = new RenderTexture(width, height);
    effect.attach(sprite);
    effect.update();
    target.begin();
    target.draw(sprite);
    target.end();
    return target;
  }
}

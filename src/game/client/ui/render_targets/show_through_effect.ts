import type { Image } from "#engine/ui/image";
import { ImageRenderTargetService } from "./image_render_target_service";
import type { TextureEffect } from "./texture_effect";

/** Uses the effect up. The drawn picture lasts until the image is cleaned up, or the returned function called. */
export function showThroughEffect(
  image: Image,
  assetId: string,
  effect: TextureEffect,
): () => void {
  const picture = new ImageRenderTargetService().renderFromFile(assetId, effect);
  effect.dispose();
  picture.retain();
  image.setSpriteFrame(picture);
  // It stands on its head, and the turn needs the image's present middle.
  image.setScale(1, -1);
  image.__sizeChanged = () => image.setScale(image.getScale());
  const { cleanup } = image;
  const release = () => {
    image.cleanup = cleanup;
    picture.release();
  };
  image.cleanup = (recursive) => {
    release();
    image.cleanup(recursive);
  };
  return release;
}

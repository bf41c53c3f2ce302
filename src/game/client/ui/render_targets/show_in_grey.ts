import type { Image } from "#engine/ui/image";
import { ImageRenderTargetService } from "./image_render_target_service";
import { TextureGreyscaleEffect } from "./texture_greyscale_effect";

/** The drawn picture lasts until the image is cleaned up. */
export function showInGrey(image: Image, assetId: string): void {
  const effect = new TextureGreyscaleEffect();
  const picture = new ImageRenderTargetService().renderFromFile(assetId, effect);
  effect.dispose();
  picture.retain();
  image.setSpriteFrame(picture);
  // It stands on its head, and the turn needs the image's present middle.
  image.setScale(1, -1);
  image.__sizeChanged = () => image.setScale(1, -1);
  const { cleanup } = image;
  image.cleanup = (recursive) => {
    image.cleanup = cleanup;
    image.cleanup(recursive);
    picture.release();
  };
}

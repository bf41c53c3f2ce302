/*
 * Shows an asset in grey; the picture is held until the image is cleaned up.
 */
import type { Image } from "#engine/ui/image";
import { showThroughEffect } from "./show_through_effect";
import { TextureGreyscaleEffect } from "./texture_greyscale_effect";

export function showInGrey(image: Image, assetId: string): void {
  showThroughEffect(image, assetId, new TextureGreyscaleEffect());
}

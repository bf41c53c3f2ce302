import { engine } from "#engine/globals";
import { Bitmap } from "#engine/ui/bitmap";
import { Image } from "#engine/ui/image";
import { units } from "#engine/units";
import { DialogPhrase } from "#game_core/campaign/dialog_phrase";
import { platform } from "#platform/platform";
import { Utils } from "../ui/utils";

const GUIDES = ["fibbet_base", "fibbet_affected"];
/** The guide's picture shows all of him: so high in heights of the screen, his legs behind the balloon. */
const GUIDE_HEIGHT = 0.76;
const GUIDE_FOOT = 0.96;
/** All others stand on the lower edge and keep their proportions to this hero, who is so high. */
const MODEL_HERO = "korvald_base";
const MODEL_HEIGHT = 0.8;

/** Most speakers' pictures are not preloaded. Calls back at once when none is missing, never when it fails to come. */
export function fetchSpeakerImage(speakerId: string, onThere?: () => void): void {
  const { textures } = platform;
  const url = engine.assets.getPictureUrl(Utils.getDialoguesSpeakerImage(speakerId));
  if (!url || textures.getTextureForKey(url)?.width) onThere?.();
  else textures.loadImage(url, (texture) => texture && onThere?.());
}

/** Stands at his edge of the screen and looks inwards. A speaker without a picture is only heard. */
export function makeSpeakerImage(
  speakerId: string,
  position: DialogPhrase["speakerPosition"],
): Image | undefined {
  const assetId = Utils.getDialoguesSpeakerImage(speakerId);
  if (!engine.assets.getPictureUrl(assetId)) {
    platform.log.warn(`Speaker "${speakerId}" has no picture "${assetId}": add it to the pack`);
    return undefined;
  }
  const image = new Image();
  image.setName("speaker_image");
  image.setBitmap(assetId);
  const { width, height } = image.getBitmapSize();
  const isGuide = GUIDES.includes(speakerId);
  const scale = isGuide
    ? units.map(GUIDE_HEIGHT, "vh") / height
    : units.map(MODEL_HEIGHT, "vh") / modelHeight();
  const halfWidth = (width * scale) / 2 / units.map("1vw");
  const isRight = position === DialogPhrase.RIGHT_SPEAKER;
  image.setAnchor({
    parent: { x: isRight ? 1 - halfWidth : halfWidth, y: isGuide ? GUIDE_FOOT : 1 },
    self: { x: 0.5, y: 1 },
  });
  image.setPivot(0.5, 1);
  image.setScale(isRight ? -scale : scale, scale);
  return image;
}

function modelHeight(): number {
  return new Bitmap(Utils.getDialoguesSpeakerImage(MODEL_HERO)).getHeight();
}

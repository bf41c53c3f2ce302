// Players' own pictures, which come from anywhere and may never arrive.
import type { Image } from "#engine/ui/image";
import { platform } from "#platform/platform";

const NO_AVATAR = "textures:ui/leaderboard/ico_avatar_empty";

/** The address last asked for: an image that is used again ignores the late picture of its former player. */
const awaited = new WeakMap<Image, string | null | undefined>();

/** Until the picture is there, and without one, the image keeps what its layout gave it or shows a silhouette. */
export function LoadAvatar(avatarWidget: Image, avatarUrl: string | null | undefined): void {
  const showsOtherPlayer = awaited.get(avatarWidget) && awaited.get(avatarWidget) !== avatarUrl;
  if (showsOtherPlayer || !avatarWidget.getBitmap()?.isValid()) avatarWidget.setBitmap(NO_AVATAR);
  awaited.set(avatarWidget, avatarUrl);
  if (!avatarUrl) return;
  platform.textures.loadImage(avatarUrl, (texture) => {
    if (texture && awaited.get(avatarWidget) === avatarUrl) avatarWidget.setBitmap(texture);
  });
}

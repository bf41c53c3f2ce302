import type { Image } from "#engine/ui/image";
import type { Id } from "#game_core/proto/api";

const EMBLEMS = 12;

/** Clans choose no emblem: it follows from the id, so a clan has the same wherever it is shown. */
export function showClanEmblem(image: Image, clanId: Id): void {
  image.setBitmap(`textures_ui:clans/emblem_${Number(clanId) % EMBLEMS || 0}`);
}

import { platform } from "#platform/platform";
import type { SoundValue } from "../client_services";
import { engine } from "../globals";

/** A sound of the game or an asset id such as "audio:heal"; nothing is silence. */
export type SoundSource = SoundValue | string | null | undefined;

/** One of the sound's variants by chance; throws for a sound that the sound map does not know. */
export function pickAssetId(source: SoundSource): string {
  if (!source || typeof source === "string") return source ?? "";
  const variants = engine.client.sounds.get(source);
  if (!variants) throw new Error(`Can't find sound ${source.name}`);
  return variants[Math.floor(platform.random() * variants.length)] ?? "";
}

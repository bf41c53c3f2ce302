// Pictures and particles of the fight. One that is missing is reported once and shown as nothing: a fight
// must not stand still for it.
import { engine } from "../../../engine/globals";
import type { Assets } from "../../../engine/resources/assets";
import { ParticleSystem } from "../../../platform/particle_system";
import { platform } from "../../../platform/platform";
import { Texture } from "../../../platform/texture";

const PICTURES = ["png", "jpg", "jpeg"];
const NO_PARTICLES = { duration: 0, rate: 0, life: [0, 0], speed: [0, 0], size: [1, 0] };
/** Asset ids that were reported, for each run of the client. */
const missing = new WeakMap<Assets, Set<string>>();

/** The asset id may leave out the ending. */
export function loadPicture(assetId: string): Texture {
  const url = findUrl(assetId, PICTURES);
  return url ? platform.textures.addImage(url) : new Texture(assetId, 1, 1);
}

/** Emits from now on. `assetId` names a particle file, whose picture lies beside it. */
export function makeParticles(assetId: string): ParticleSystem {
  return new ParticleSystem(findUrl(assetId) ?? NO_PARTICLES);
}

function findUrl(assetId: string, extensions?: readonly string[]): string | undefined {
  const { assets } = engine;
  const url = assets.getUrl(assetId, extensions);
  if (url) return url;
  const reported = missing.get(assets) ?? new Set();
  missing.set(assets, reported);
  if (!reported.has(assetId))
    platform.log.error(`No bundle holds "${assetId}": the fight goes on without it`);
  reported.add(assetId);
  return undefined;
}

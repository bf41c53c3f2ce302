// Pictures and particles of the fight. One that is missing is reported once and shown as nothing: a fight
// must not stand still for it.
import { engine } from "#engine/globals";
import type { Assets } from "#engine/resources/assets";
import { Texture } from "#platform/drawing/texture";
import { ParticleSystem } from "#platform/particles/particle_system";
import { platform } from "#platform/platform";

const NO_PARTICLES = { duration: 0, rate: 0, life: [0, 0], speed: [0, 0], size: [1, 0] };
/** Asset ids that were reported, for each run of the client. */
const missing = new WeakMap<Assets, Set<string>>();

/** The asset id may leave out the ending. */
export function loadPicture(assetId: string): Texture {
  const url = engine.assets.getPictureUrl(assetId);
  if (url) return platform.textures.addImage(url);
  reportMissing(assetId);
  return new Texture(assetId, 1, 1);
}

/** Emits from now on. `assetId` names a particle file, whose picture lies beside it. */
export function makeParticles(assetId: string): ParticleSystem {
  const url = engine.assets.getUrl(assetId);
  if (!url) reportMissing(assetId);
  return new ParticleSystem(url ?? NO_PARTICLES);
}

function reportMissing(assetId: string): void {
  const { assets } = engine;
  const reported = missing.get(assets) ?? new Set();
  missing.set(assets, reported);
  if (!reported.has(assetId))
    platform.log.error(`No bundle holds "${assetId}": the fight goes on without it`);
  reported.add(assetId);
}

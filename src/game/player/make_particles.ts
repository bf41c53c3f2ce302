import { engine } from "../../engine/globals";
import { ParticleSystem } from "../../platform/particle_system";

/** Emits from now on. `assetId` names a particle file, whose picture lies beside it. */
export function makeParticles(assetId: string): ParticleSystem {
  const url = engine.assets.getUrl(assetId);
  if (url === undefined) throw new Error(`Asset with id '${assetId}' not found.`);
  return new ParticleSystem(url);
}

// The mobs against their models: a skin that a model lacks would show a mob without a body.
import type { BuiltPack } from "../built_pack";
import { makeMobDatabase } from "./mobs/mob_database";

export function check(pack: BuiltPack): string[] {
  const skins = new Map<string, Set<string>>();
  for (const bundle of pack.manifests.keys()) {
    for (const asset of pack.assetsOf(bundle)) {
      const [, model] = /^(models\/.+)\/skeleton\.json$/.exec(asset) ?? [];
      if (!model) continue;
      const skeleton = JSON.parse(pack.read(bundle, asset).toString()) as { skins: object };
      skins.set(model, new Set(Object.keys(skeleton.skins)));
    }
  }
  return [...makeMobDatabase().map.values()]
    .filter((mob) => mob.getMeshResourceId())
    .filter((mob) => !skins.get(mob.getMeshResourceId()!)?.has(mob.getSkinId()!))
    .map((mob) => `${mob.getMeshResourceId()} has no skin "${mob.getSkinId()}" for ${mob.id}`);
}

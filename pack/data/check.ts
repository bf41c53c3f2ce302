// What the records promise: every mob has its body, every upgrade of an item gives something.
import type { BuiltPack } from "../built_pack";
import { makeItemDatabases } from "./items/item_databases";
import { makeMobDatabase } from "./mobs/mob_database";

export const check = (pack: BuiltPack): string[] => [...missingSkins(pack), ...idleUpgrades()];

/** A skin that a model lacks would show a mob without a body. */
function missingSkins(pack: BuiltPack): string[] {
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

function idleUpgrades(): string[] {
  const { stats } = makeItemDatabases();
  return stats.entries
    .filter(({ itemUid, rank, modifiers }) => {
      const before = stats.get(itemUid, rank - 1)?.modifiers;
      return before && !modifiers.some(({ value }, index) => value > before[index]!.value);
    })
    .map(({ itemUid, rank }) => `${itemUid} gains nothing from +${rank - 1} to +${rank}`);
}

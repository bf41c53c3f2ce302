// The runes against the catalogue, which puts the names of their two pictures together.
import { CONSUMABLES } from "#game_core/balance/consumables";
import type { BuiltPack } from "../built_pack";

export function check(pack: BuiltPack): string[] {
  return Object.values(CONSUMABLES)
    .flatMap(({ icon }) => [icon, `${icon}_ui`])
    .map((name) => `textures_ui:consumables/${name}`)
    .filter((id) => !pack.has(id))
    .map((id) => `${id} is missing: the catalogue names it`);
}

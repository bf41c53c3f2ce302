import type { VisualMap } from "./visual_map";

/** How an ability looks; a map is absent where the ability shows nothing of its kind. */
export class AbilityVisualConfiguration {
  /** Played on each target. */
  declare target?: VisualMap;
  /** Played on the caster. */
  declare unit?: VisualMap;
  declare projectiles?: VisualMap;
  declare muzzle?: VisualMap;
  declare flare?: VisualMap;
}

import type { VisualMap } from "./visual_map";

/** How a unit's auto-attack looks; a map is absent where the attack shows nothing of its kind. */
export class AttackVisualConfiguration {
  /** Playback speeds of attack and ability animations. */
  declare unit?: VisualMap;
  declare projectiles?: VisualMap;
  declare ranged?: VisualMap;
  declare target?: VisualMap;
  declare muzzle?: VisualMap;
  declare melee?: VisualMap;
  declare flare?: VisualMap;
}

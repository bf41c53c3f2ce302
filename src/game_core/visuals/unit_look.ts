// How a hero or a mob moves and attacks in a fight, written as one row of a table.
import { VisualsConfiguration } from "../model/units/visuals_configuration";
import { type Look, toLookMap } from "./look";

export interface UnitLook {
  /** 1 as drawn, -1 mirrored; absent: as the side it stands on. */
  direction?: 1 | -1;
  /** How it enters the field: "transfer_move" when absent. */
  entry?: string;
  /** Gap in scene points that it keeps to a target it strikes; absent: by the width of its model. */
  width?: number;
  /** Speed factors of its animations. */
  tempo?: Tempo;
  projectiles?: Look;
  muzzle?: Look;
  /** Shown on whoever is hit. */
  target?: Look;
  flare?: Look;
  ranged?: Look;
}

export interface Tempo {
  attack: number;
  ability?: number;
  hit: number;
  death: number;
  idle: number;
}

const ATTACK_PARTS = ["projectiles", "muzzle", "target", "flare", "ranged"] as const;

export function makeVisuals(look: UnitLook): VisualsConfiguration {
  const visuals = new VisualsConfiguration(look.direction);
  if (look.entry) visuals.transferTemplate = look.entry;
  if (look.width) visuals.width = look.width;
  if (look.tempo) {
    const { attack, ability, ...anim_speed } = look.tempo;
    visuals.attack.unit = toLookMap(
      ability === undefined
        ? { attack_speed: attack }
        : { attack_speed: attack, ability_speed: ability },
    );
    visuals.unit = toLookMap({ anim_speed });
  }
  for (const part of ATTACK_PARTS) {
    const effect = look[part];
    if (effect) visuals.attack[part] = toLookMap(effect);
  }
  return visuals;
}

import { AbilityVisualConfiguration } from "./ability_visual_configuration";
import { AttackVisualConfiguration } from "./attack_visual_configuration";
import type { VisualMap } from "./visual_map";

/** How a unit looks and moves in a fight. */
export class VisualsConfiguration {
  /** Where the model faces: -1 for mobs drawn the other way round, absent for heroes. */
  declare direction?: number;
  transferTemplate = "transfer_move";
  attack = new AttackVisualConfiguration();
  ability = new AbilityVisualConfiguration();
  unit: VisualMap = new Map();
  /** Width of the model for placing effects; absent: taken from the model. */
  declare width?: number;

  constructor(direction?: number) {
    if (direction !== undefined) this.direction = direction;
  }
}

import { AbilityTrigger } from "../model/enums";
import type { Calculator } from "./calculator";
import { UseAbilityTimer } from "./runtime/use_ability_timer";
import type { Unit } from "./unit";

/** Starts the abilities that fire by themselves when their unit enters. */
export class AbilitiesManager {
  constructor(private readonly calculator: Calculator) {}

  handleUnitAppearence(unit: Unit): void {
    if (unit.isDead()) return;
    for (const ability of unit.abilities) {
      if (ability.trigger !== AbilityTrigger.Timer) continue;
      this.calculator.trace?.(`Applying ability timer ${ability.id} of ${unit}`);
      this.calculator.addBehavior(new UseAbilityTimer(ability, unit));
      // From now on the timer alone uses it.
      if (unit.primaryAbilityId === ability.id) unit.clearPrimaryAbility();
    }
  }
}

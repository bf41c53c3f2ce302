import type { Calculator } from "../../calculator";
import type { Unit } from "../../unit";
import { DefaultAbilityPrecondition } from "./default_ability_precondition";

/** Share of its health at which a unit may withdraw into its cocoon. */
const COCOON_HEALTH = 0.4;

export class CocoonAbilityPrecondition extends DefaultAbilityPrecondition {
  override check(calc: Calculator, unit: Unit): boolean {
    return unit.getNormalizedHealth() <= COCOON_HEALTH && super.check(calc, unit);
  }
}

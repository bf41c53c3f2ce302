import type { Calculator } from "../calculator";
import type { Unit } from "../unit";
import type { Ability } from "./ability";

/** What the class named by an ability's description does when the ability is used. */
export interface IAbility {
  use(ability: Ability, caster: Unit, targets: Unit[], calc: Calculator): void;
}

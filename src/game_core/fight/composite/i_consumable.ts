import type { ConsumableDescription } from "../../model/items/consumable_description";
import type { Calculator } from "../calculator";
import type { Unit } from "../unit";

/** What the class named by a consumable's description does when a slot is used. */
export interface IConsumable {
  use(targets: Unit[], calc: Calculator, description: ConsumableDescription): void;
}

/*
 * Adds a stop to attacks and abilities to what a silence announces.
 */
import type { Unit } from "../unit";
import { Silence } from "./silence";

/** No attacks and no abilities. */
export class Stun extends Silence {
  protected override setDisabled(unit: Unit, isDisabled: boolean): void {
    // Comes first because the parent announces abilities as enabled only if the unit can cast
    // again.
    unit.setActive(!isDisabled, this);
    super.setDisabled(unit, isDisabled);
  }
}

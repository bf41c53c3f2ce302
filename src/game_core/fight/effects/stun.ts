import type { Unit } from "../unit";
import { Silence } from "./silence";

/** No attacks and no abilities. Of two at once the first to end frees the unit. */
export class Stun extends Silence {
  protected override setDisabled(unit: Unit, isDisabled: boolean): void {
    unit.setActive(!isDisabled);
    super.setDisabled(unit, isDisabled);
  }
}

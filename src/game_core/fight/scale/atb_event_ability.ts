import type { Unit } from "../unit";
import { ActionUseAbility } from "./action_use_ability";
import { ATBEvent } from "./atb_event";

/** A queued ability; keeps the target list that was current when it was asked for. */
export class ATBEventAbility extends ATBEvent {
  constructor(caster: Unit, abilityId: string, targets: Unit[], position: number) {
    super(caster, position, new ActionUseAbility(caster, abilityId, targets));
  }
}

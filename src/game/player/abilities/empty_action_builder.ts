/*
 * Plays an ability without showing anything: it waits until the caster and the first target are
 * free, then reports the start and the use in separate frames. Nobody is marked busy here, so
 * nothing has to be released afterwards.
 */
import type { Dictionary } from "#game_core/fight/dictionary";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { IAbilityActionBuilder, TargetUnit } from "../fight_tables";
import { UnitObject } from "../objects/unit_object";

/** Nothing is to be seen of the ability itself. */
export class EmptyActionBuilder implements IAbilityActionBuilder {
  build(
    caster: UnitObject,
    [target]: readonly TargetUnit[],
    _visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction {
    return sequence([
      wait(() => UnitObject.isGroupBusy([caster, target?.unit])),
      exec(() => onStarted?.()),
      exec(() => caster.abilityUsed.notify(abilityId)),
    ]);
  }
}

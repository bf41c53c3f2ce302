import type { Dictionary } from "#game_core/fight/dictionary";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import type { IAbilityActionBuilder, TargetUnit } from "../fight_tables";
import { UnitObject } from "../objects/unit_object";
import { AbilityUse } from "./ability_use";

/** An ability that its caster acts out, from the moment all who take part are free. */
export abstract class StagedAbility implements IAbilityActionBuilder {
  /** Whether all targets are busy until it strikes, or the first one alone. */
  protected readonly holdsAll: boolean = true;

  build(
    caster: UnitObject,
    targets: readonly TargetUnit[],
    visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction {
    const use = new AbilityUse(caster, targets, this.holdsAll, visuals, abilityId);
    return sequence([
      wait(() => UnitObject.isGroupBusy([caster, ...use.held])),
      ...this.stepsOf(use, () => onStarted?.()),
      exec(() => caster.setBusy(false)),
    ]);
  }

  /** Until the caster is free again; one of them calls `onStarted`. */
  protected abstract stepsOf(use: AbilityUse, onStarted: () => void): IAction[];
}

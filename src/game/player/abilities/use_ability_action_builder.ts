import type { Dictionary } from "../../../game_core/fight/dictionary";
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import type { IAbilityActionBuilder, TargetUnit } from "../fight_tables";
import { showHitEffect } from "../hit_effects";
import { UnitObject } from "../objects/unit_object";
import { AbilityUse } from "./ability_use";

/** A gesture: it takes effect at once, while the caster still plays it. */
export class UseAbilityActionBuilder implements IAbilityActionBuilder {
  build(
    caster: UnitObject,
    [target]: readonly TargetUnit[],
    visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction {
    const { unit } = target!;
    const use = new AbilityUse(caster, [unit], visuals, abilityId);
    return use.play([
      exec(() => onStarted?.()),
      exec(() => {
        UnitObject.setGroupBusy([caster, unit], true);
        caster.evokeAnimState("ability");
        caster.waitIdleAndExec(() => {
          use.isComplete = true;
        });
        if (use.target) showHitEffect(unit, use.target);
        caster.abilityUsed.notify(abilityId);
        caster.dealDamage.notify();
      }),
      use.completion(),
      exec(() => unit.setBusy(false)),
    ]);
  }
}

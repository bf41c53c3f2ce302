/*
 * Plays an ability whose effect shows as soon as the gesture begins. The base class waits for the
 * participants and frees the caster last; the steps here mark caster and first unit busy, start
 * the animation and free the unit.
 */
import type { IAction } from "../actions/action";
import { exec } from "../actions/exec";
import { showHitEffect } from "../hit_effects";
import { UnitObject } from "../objects/unit_object";
import type { AbilityUse } from "./ability_use";
import { StagedAbility } from "./staged_ability";

/** A gesture: it takes effect at once, while the caster still plays it. */
export class UseAbilityActionBuilder extends StagedAbility {
  protected override readonly holdsAll = false;

  protected override stepsOf(use: AbilityUse, onStarted: () => void): IAction[] {
    const { caster } = use;
    const unit = use.units[0]!;
    return [
      exec(onStarted),
      exec(() => {
        UnitObject.setGroupBusy([caster, unit], true);
        caster.evokeAnimState("ability");
        // Only the end of the gesture hangs on this callback; hit effect, use and damage below are
        // told in the frame that starts it.
        caster.waitIdleAndExec(() => {
          use.isComplete = true;
        });
        if (use.target) showHitEffect(unit, use.target);
        caster.abilityUsed.notify(use.abilityId);
        caster.dealDamage.notify();
      }),
      use.completion(),
      exec(() => unit.setBusy(false)),
    ];
  }
}

/*
 * Hands the show to the caster's own attack builder, aimed at the first target only, so the list
 * must not be empty. The builder's damage callback reports the start first and then the use; the
 * visuals are not read.
 */
import type { Dictionary } from "#game_core/fight/dictionary";
import type { IAction } from "../actions/action";
import type { IAbilityActionBuilder, TargetUnit } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";

/** Looks like the caster's ordinary attack. */
export class Attack implements IAbilityActionBuilder {
  build(
    caster: UnitObject,
    [target]: readonly TargetUnit[],
    _visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction {
    const builder = caster.__attackActionBuilder;
    if (!builder) throw new Error(`Unit #${caster.__objectId} has no attack builder`);
    const onDamage = () => {
      onStarted?.();
      caster.abilityUsed.notify(abilityId);
    };
    return builder.build(caster, target!.unit, onDamage, "on_attack");
  }
}

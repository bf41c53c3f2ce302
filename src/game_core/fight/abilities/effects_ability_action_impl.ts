import { EffectTarget } from "../../model/enums";
import type { Calculator } from "../calculator";
import type { IAbilityAction } from "../composite/i_ability_action";
import { EnqueueEffectAction } from "../enqueue_effect_action";
import type { Unit } from "../unit";

/** Applies the ability's effects, each to the units that its own description names. */
export class EffectsAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, targets, ability, context, calc) => {
    calc.trace?.("-> performing action EffectsAbilityActionImpl");
    for (const effect of ability.effects ?? []) {
      const units = findTargets(effect.target, caster, targets, calc);
      new EnqueueEffectAction(caster, effect, units, context).execute(calc);
    }
  };
}

function findTargets(
  kind: EffectTarget | undefined,
  caster: Unit,
  targets: Unit[],
  calc: Calculator,
): Unit[] {
  const { field } = calc;
  const allies = field.getPartyForId(caster.getPartyId());
  const enemies = field.getEnemyParty(caster.getPartyId());
  const oneOf = (partyId: number | undefined) => {
    const unit = partyId === undefined ? undefined : calc.getRandomUnit(partyId);
    return unit ? [unit] : [];
  };
  switch (kind) {
    case EffectTarget.Caster:
      return [caster];
    case EffectTarget.AllyParty:
      return allies?.getUnits() ?? [];
    case EffectTarget.EnemyParty:
      return enemies?.getUnits() ?? [];
    case EffectTarget.AllyHero:
      return oneOf(allies?.id);
    case EffectTarget.EnemyHero:
      return oneOf(enemies?.id);
    case EffectTarget.Everyone:
      return [...(field.left.getUnits() ?? []), ...(field.right.getUnits() ?? [])];
    default:
      return targets;
  }
}

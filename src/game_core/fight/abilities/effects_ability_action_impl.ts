/*
 * Goes through the ability's effects in order, works out the units for each one and passes them to
 * EnqueueEffectAction with the shared context.
 */
import { EffectTarget } from "../../model/enums";
import type { Calculator } from "../calculator";
import type { IAbilityAction } from "../composite/i_ability_action";
import { EnqueueEffectAction } from "../enqueue_effect_action";
import type { Party } from "../party";
import type { Unit } from "../unit";

/** Applies the ability's effects, each to the units that its own description names. */
export class EffectsAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, targets, ability, context, calc) => {
    calc.trace?.("-> performing action EffectsAbilityActionImpl");
    for (const effect of ability.effects ?? []) {
      // Looked up anew for each effect, so two effects meant for one random enemy may land on
      // different units.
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
  // A missing or empty party gives an empty list, not a list holding undefined.
  const oneOf = (party: Party | undefined) => {
    const unit = party && calc.getRandomUnit(party.id);
    return unit ? [unit] : [];
  };
  switch (kind) {
    case EffectTarget.Caster:
      return [caster];
    case EffectTarget.AllyParty:
      return caster.party?.getUnits() ?? [];
    case EffectTarget.EnemyParty:
      return field.listEnemiesOf(caster);
    case EffectTarget.AllyHero:
      return oneOf(caster.party);
    case EffectTarget.EnemyHero:
      return oneOf(field.getEnemyParty(caster.getPartyId()));
    case EffectTarget.Everyone:
      return field.listAllUnits();
    // An effect that names no target, or one not listed above, goes to the targets the ability was
    // cast on.
    default:
      return targets;
  }
}

// An ability made of steps, and the formula variables that its steps share.
import { Utils } from "../../formula/utils";
import { StatsDatabase } from "../../model/databases/stats_database";
import { abilityVariables } from "../../rules/ability_variables";
import type { Calculator } from "../calculator";
import type { Unit } from "../unit";
import type { Ability } from "./ability";
import type { FormulaContext } from "./formula_context";
import type { IAbility } from "./i_ability";
import type { IAbilityAction } from "./i_ability_action";

export class CompositeAbility implements IAbility {
  constructor(private readonly actions: readonly IAbilityAction[]) {}

  /** A silenced caster has paid and shown the ability, but nothing comes of it. */
  use(ability: Ability, caster: Unit, targets: Unit[], calc: Calculator): void {
    if (calc.effectsManager.listEffectsOn(caster, "eff_silence").length > 0) return;
    const context = buildAbilityContext(ability, caster, targets, calc);
    for (const action of this.actions) action.perform(caster, targets, ability, context, calc);
  }
}

/** The ability's own numbers and texts, then what the moment gives: it wins over equal names. */
export function buildAbilityContext(
  ability: Ability,
  caster: Unit,
  targets: readonly Unit[],
  calc: Calculator,
): FormulaContext {
  const { chargeTime, rage } = ability;
  const getStat = (statId: string) => caster.getStat(statId);
  const variables = new Map(
    abilityVariables(chargeTime, rage, getStat, calc.balance.balanceValues),
  );
  variables.set("effects", targets.length === 1 ? countEffects(targets[0]!, calc) : 0);
  for (const target of targets) {
    variables.set(`max_health_${target.objectId}`, target.getMaxHealth());
    variables.set(`attack_${target.objectId}`, target.getStat(StatsDatabase.StatAttack));
  }
  return Utils.merge(ability.properties.getMap(), variables);
}

/** A stun counts twice. */
function countEffects(target: Unit, calc: Calculator): number {
  const effects = calc.effectsManager.listEffectsOn(target);
  return effects.length + effects.filter(({ description }) => description.id === "eff_stun").length;
}

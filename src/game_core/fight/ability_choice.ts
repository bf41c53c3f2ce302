// How a party that nobody plays casts: on whom, and which of several abilities.
import { Target } from "../model/enums";
import { pick } from "../random";
import type { Calculator } from "./calculator";
import type { Ability } from "./composite/ability";
import { Dictionary } from "./dictionary";
import type { Unit } from "./unit";
import { ValueArray } from "./value_array";

export function chooseAbilityTargets(calc: Calculator, caster: Unit, ability: Ability): Unit[] {
  const { field } = calc;
  const allies = caster.party?.getUnits() ?? [];
  const oneOf = (units: Unit[]) => {
    const unit = pick(units, calc.random);
    return unit ? [unit] : [];
  };
  switch (ability.target) {
    case Target.Self:
      return [caster];
    case Target.EnemyParty:
      return field.listEnemiesOf(caster);
    case Target.AllyParty:
      return allies;
    case Target.Hero:
      return field.listAllUnits();
    case Target.EnemyHero:
      return oneOf(field.listEnemiesOf(caster));
    case Target.AllyHero:
      return oneOf(withForms(allies, ability));
    case Target.AllExceptCaster:
      return field.listAllUnits().filter((unit) => unit !== caster);
    default:
      return [];
  }
}

/** A selector ability only offers others, of which one is cast. */
export function chooseAbilityId(calc: Calculator, ability: Ability): string {
  const uids = ability.properties.get("uids");
  if (ability.abilityClassName !== "MultipleCasting" || !(uids instanceof ValueArray)) {
    return ability.id;
  }
  return pick(uids.impl, calc.random)?.asString() ?? ability.id;
}

/** An ability that changes forms is of use only to units that have another form. */
function withForms(units: Unit[], ability: Ability): Unit[] {
  const forms = ability.properties.get("forms");
  if (!(forms instanceof Dictionary)) return units;
  return units.filter((unit) => forms.exists(unit.characterId));
}

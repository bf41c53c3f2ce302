import type { Calculator } from "../calculator";
import { DamageCalculator } from "../damage_calculator";
import { abilityHit } from "../hit";
import type { Unit } from "../unit";

/** Damage that a behaviour deals on the side: effects and other behaviours hear nothing of it. */
export function shareDamage(calc: Calculator, caster: Unit, target: Unit, damage: number): void {
  const taken = DamageCalculator.calculateAbilityDamage(caster, target, damage);
  target.onDamageReceived(calc, abilityHit(caster, "Unclassified", taken));
}

/** Ends the others of this kind in the party: each party has one at a time. */
export function endOthersOfParty(calc: Calculator, tag: string, owner: Unit): void {
  for (const other of [...calc.behaviors]) {
    if (other.toString() !== tag || other.getOwner()?.party !== owner.party) continue;
    calc.scale.removeEvents(other);
    calc.removeBehavior(other);
  }
}

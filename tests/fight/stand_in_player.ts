/*
 * Plays the left party through the calculator, as a caller would do once per step. At most one
 * hero casts in a call, because the loop breaks after the first who is ready, while several runes
 * may follow in the same call. Both hand over their targets through `aimAt` before the use itself.
 */
import { chooseAbilityId, chooseAbilityTargets } from "#game_core/fight/ability_choice";
import { Calculator } from "#game_core/fight/calculator";
import type { Unit } from "#game_core/fight/unit";
import { Target } from "#game_core/model/enums";

/** How often, for each step, an unused rune is thrown. */
const RUNE_CHANCE = 0.002;

/** Plays the heroes: casts whatever is ready and throws each rune once. */
export function playHeroes(calc: Calculator): void {
  const { left } = calc.field;
  for (const hero of left.units) {
    const ability = hero?.getPrimaryAbility();
    if (!hero || !ability?.precondition?.check(calc, hero)) continue;
    aimAt(calc, chooseAbilityTargets(calc, hero, ability));
    const slot = left.findUnitPosition(hero);
    calc.useAbility(Calculator.PartyLeft, slot, chooseAbilityId(calc, ability));
    break;
  }
  for (const { isUsed, consumable, index } of left.consumables) {
    // The draw comes last, so used and empty slots take no number from the fight's random
    // sequence.
    if (isUsed || !consumable || calc.random() >= RUNE_CHANCE) continue;
    const isForEnemies = consumable.getTargeting() === Target.EnemyParty;
    const party = isForEnemies ? calc.field.right : calc.field.left;
    aimAt(calc, party.getUnits() ?? []);
    calc.useConsumable(Calculator.PartyLeft, index, false);
  }
}

export function aimAt(calc: Calculator, units: readonly Unit[]): void {
  // Without this, the targets of an earlier cast would be hit as well.
  calc.clearTargets();
  for (const unit of units) calc.addTargetUnit(unit);
}

// What must hold between any two steps of any fight.
import type { Calculator } from "#game_core/fight/calculator";
import { FightAIForemother } from "#game_core/fight/calculator/boss_foremother/fight_ai_foremother";
import type { Unit } from "#game_core/fight/unit";

/**
 * Throws at the first rule that is broken, and changes nothing in the fight, so it may be called
 * after any step.
 */
export function checkState(calc: Calculator): void {
  for (const party of [calc.field.left, calc.field.right]) {
    // Written as a negated range so that NaN fails as well; `rage < 0 || rage > 100` would let it
    // through.
    if (!(party.rage >= 0 && party.rage <= 100)) throw new Error(`${party}: rage ${party.rage}`);
    for (const unit of party.units) {
      if (!unit) continue;
      if (unit.party !== party) throw new Error(`${unit} stands in a party that is not its own`);
      // A unit at zero health must already have left its slot when a step is over.
      if (!(unit.health > 0 && unit.health <= unit.getMaxHealth())) {
        throw new Error(`${unit} of ${unit.getMaxHealth()} stands on the field`);
      }
      // Changes are legitimate while something still works on the unit, so the remaining rules
      // wait until nothing does.
      if (isTouched(calc, unit)) continue;
      checkUntouched(unit);
      // The foremother keeps melee heroes from casting for the whole fight.
      if (!unit.isAbilitiesActive && !(calc.fightAI instanceof FightAIForemother)) {
        throw new Error(`${unit} is kept from casting by nothing`);
      }
    }
  }
}

/** Whether an effect or behaviour may still change the unit. */
function isTouched(calc: Calculator, unit: Unit): boolean {
  return (
    calc.effectsManager.effects.some(
      (effect) => effect.caster === unit || effect.targets.includes(unit),
    ) || [...calc.behaviors].some((behavior) => behavior.getOwner() === unit)
  );
}

function checkUntouched(unit: Unit): void {
  // The list of a modifier may stay behind, but it must be empty once its effect is gone.
  for (const [statId, attribute] of unit.attributes) {
    for (const modifiers of attribute.modifiers.values()) {
      if (modifiers.length > 0) throw new Error(`${unit} keeps a change of "${statId}"`);
    }
  }
  if (unit.abilityDamageDebuff !== 0) throw new Error(`${unit} keeps its ability damage lowered`);
}

// The active effects of one fight. Whether an effect may join, and what the presentation learns of
// it, is decided before (`addEffect` and `removeEffect` of the calculator).
import { EffectTarget } from "../../model/enums";
import type { Calculator } from "../calculator";
import type { Unit } from "../unit";
import type { Effect } from "./effect";
import { EffectsComparer } from "./effects_comparer";

export class EffectsManager {
  /** In the order of addition. */
  readonly effects: Effect[] = [];

  constructor(private readonly calculator: Calculator) {}

  addEffect(effect: Effect): true {
    this.effects.push(effect);
    effect.init();
    return true;
  }

  /** Takes the place of the first effect with that id, whomever it lies on. */
  replaceEffect(effect: Effect): boolean {
    const old = this.effects.find(({ description }) => description.id === effect.description.id);
    if (!old) return false;
    this.calculator.removeEffect(old);
    return this.addEffect(effect);
  }

  /** No effect can be made to last longer. */
  prolongEffect(_effect: Effect): boolean {
    return false;
  }

  /** An effect that fails to end must not end the fight. */
  removeEffect(effect: Effect): void {
    const index = this.effects.indexOf(effect);
    if (index >= 0) this.effects.splice(index, 1);
    this.calculator.scale.removeEvents(effect);
    try {
      effect.remove();
    } catch (error) {
      this.calculator.logger?.log(`Effect ${effect} failed to end: ${error}`);
    }
  }

  /** Ends what the unit cast, unless it outlives its caster, and what lay on the unit alone. */
  handleUnitDeath(unit: Unit): void {
    for (const effect of this.listEffectsOf(unit)) {
      if (effect.description.removeOnCasterDeath) this.calculator.removeEffect(effect);
    }
    for (const effect of this.listEffectsOn(unit)) {
      if (effect.targets.length === 1) this.calculator.removeEffect(effect);
      else effect.targets.splice(effect.targets.indexOf(unit), 1);
    }
  }

  /** Whoever joins a party comes under the effects that lie on the whole of it. */
  handleUnitAppearence(unit: Unit): void {
    for (const effect of this.effects) {
      if (this.isPartyEffect(effect) && this.isTargetFor(unit, effect)) effect.targets.push(unit);
    }
  }

  listActiveEffects(id?: string): Effect[] {
    return this.effects.filter((effect) => id === undefined || effect.description.id === id);
  }

  listEffectsOf(caster: Unit, id?: string): Effect[] {
    return this.listActiveEffects(id).filter((effect) => effect.caster === caster);
  }

  listEffectsOn(target: Unit, id?: string): Effect[] {
    return this.effects.filter(
      ({ description, targets }) =>
        (id === undefined || description.id === id) && targets.includes(target),
    );
  }

  containsEffect(effect: Effect): boolean {
    return this.effects.some((other) => EffectsComparer.equals(other, effect));
  }

  isPartyEffect({ description }: Effect): boolean {
    return (
      description.target === EffectTarget.AllyParty ||
      description.target === EffectTarget.EnemyParty
    );
  }

  isTargetFor(unit: Unit, { caster, description }: Effect): boolean {
    const isAlly = caster.party === unit.party;
    if (description.target === EffectTarget.AllyParty) return isAlly;
    return description.target === EffectTarget.EnemyParty && !isAlly;
  }
}

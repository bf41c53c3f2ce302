import { Utils } from "../../formula/utils";
import { setTargetVariables } from "../composite/formula_context";
import { DamageCalculator } from "../damage_calculator";
import { abilityHit } from "../hit";
import { ATBEventEffectTick } from "../scale/atb_event_effect_tick";
import { ATBEventRemoveEffect } from "../scale/atb_event_remove_effect";
import type { Unit } from "../unit";
import { Effect } from "./effect";

/** Seconds between the last tick and the end. */
const END_DELAY = 0.01;

/** Deals its damage in equal ticks, spread over its duration. */
export class DamageOverTime extends Effect {
  /** May hold a fraction: the whole part is how often it ticks. */
  private ticks = 0;

  override init(): void {
    const { scale } = this.calculator;
    const start = scale.get_position();
    const duration = this.calcValue("duration");
    this.ticks = this.calcValue("ticks");
    const step = duration / this.ticks;
    for (let tick = 1; tick <= this.ticks; tick++) {
      scale.addEvent(new ATBEventEffectTick(this, this, start + tick * step));
    }
    scale.addEvent(new ATBEventRemoveEffect(this, start + duration + END_DELAY));
  }

  override tick(): void {
    const calc = this.calculator;
    const type = this.description.properties.get("damage_type");
    const damageType = typeof type === "string" ? type : "Unclassified";
    // Over a copy: a death takes its unit off the list.
    for (const target of [...this.targets]) {
      if (!target.isInParty()) continue;
      const share = this.damageOf(target) / this.ticks;
      const damage = DamageCalculator.calculateAbilityDamage(this.caster, target, share);
      calc.onDealDamage(this.caster, target, damage, damageType);
      target.onDamageReceived(calc, abilityHit(this.caster, damageType, damage));
    }
  }

  /** The whole amount, over all ticks. */
  private damageOf(target: Unit): number {
    setTargetVariables(this.params, target);
    const formula = this.calcText("value");
    return Math.max(0, Math.ceil(Utils.evaluate(formula, this.params, this.calculator.random)));
  }
}

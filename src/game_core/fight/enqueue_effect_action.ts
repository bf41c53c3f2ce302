/*
 * Turns an effect description into events on the active-time line. Dead targets are dropped, the
 * duration is worked out, and every remaining target gets its own instance with an event that adds
 * it now and, where needed, one that removes it later. Nothing is applied here directly: the
 * instance takes effect through its event.
 */
import type { EffectDescription } from "../balance/effect_description";
import { Utils } from "../formula/utils";
import type { Calculator } from "./calculator";
import type { FormulaContext } from "./composite/formula_context";
import { Effect } from "./effects/effect";
import { classNamed } from "./fight_classes";
import type { IFightBehavior } from "./runtime/i_fight_behavior";
import { ATBEventAddEffect } from "./scale/atb_event_add_effect";
import { ATBEventRemoveEffect } from "./scale/atb_event_remove_effect";
import type { Unit } from "./unit";

/** Casts an effect through the active-time line: one instance for each living target. */
export class EnqueueEffectAction {
  constructor(
    private readonly caster: Unit,
    private readonly effectDescr: EffectDescription,
    private readonly targets: readonly Unit[],
    private readonly context: FormulaContext,
  ) {}

  /**
   * With no living target this schedules nothing and raises no error.
   */
  execute(calc: Calculator): void {
    const { id, name, properties } = this.effectDescr;
    const living = this.targets.filter((unit) => {
      if (unit.isDead()) {
        calc.trace?.(`Attempted to cast ability effects on dead unit ${unit}`);
      }
      return !unit.isDead();
    });
    // Worked out once, so that all instances of this cast share one length.
    const duration = this.evaluateDuration();
    if (calc.trace) {
      calc.trace(`Casting effect ${id} # ${name}`);
      for (const unit of living) calc.trace(`-> on ${unit}`);
      if (duration !== undefined) calc.trace(`-> duration: ${duration} sec`);
      if (properties.exists("ticks")) calc.trace(`-> ticks: ${properties.get("ticks")}`);
    }
    // A singleton goes to the first living target: of a dead unit, A and B, only A gets it.
    const isSingleton = properties.get("singleton") === true;
    for (const target of isSingleton ? living.slice(0, 1) : living) {
      this.cast(calc, target, duration);
    }
  }

  /** Seconds; nothing for an effect without a scheduled end. */
  private evaluateDuration(): number | undefined {
    const formula = this.effectDescr.properties.get("duration");
    // Only a formula given as text counts; for any other value no end is scheduled.
    return typeof formula === "string" ? Utils.evaluate(formula, this.context) : undefined;
  }

  private cast(calc: Calculator, target: Unit, duration: number | undefined): void {
    const effect = this.instantiate(calc, target);
    const now = calc.scale.get_position();
    calc.scale.addEvent(new ATBEventAddEffect(effect, now));
    // An effect with ticks schedules its own end.
    if (duration !== undefined && !this.effectDescr.properties.exists("ticks")) {
      // The same instance as in the event above; cast at 12 for 5 seconds, it is removed at 17.
      calc.scale.addEvent(new ATBEventRemoveEffect(effect, now + duration));
    }
  }

  /** A description whose class is no effect class names a fight behaviour. */
  private instantiate(calc: Calculator, target: Unit): Effect | IFightBehavior {
    const { effectDescr, caster, context } = this;
    // Own keys only, so a name such as "toString" does not pass for an effect class. A name in
    // both tables makes an effect.
    if (Object.hasOwn(calc.classes.effects, effectDescr.name)) {
      return Effect.instantiate(effectDescr, caster, [target], context, calc);
    }
    // Throws for a name that neither table has, before any event is scheduled.
    const make = classNamed(calc.classes.behaviors, effectDescr.name, "effect or behaviour");
    return make(effectDescr, target, context, calc.generateObjectId());
  }
}

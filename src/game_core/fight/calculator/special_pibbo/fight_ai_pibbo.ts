/*
 * Scripts a guest fight with a single hero who is strengthened on arrival. The inherited spawning
 * places the hero and calls the welcome hook, which puts a speed effect and an attack effect on
 * it. Both effects take their numbers by name from one shared context.
 */
import { EffectBuilder } from "../../../balance/effect_builder";
import { StatsDatabase } from "../../../model/databases/stats_database";
import { EffectTarget } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import type { FormulaContext } from "../../composite/formula_context";
import { EnqueueEffectAction } from "../../enqueue_effect_action";
import type { Unit } from "../../unit";
import { FightAIGuestHeroes } from "../generic/fight_ai_guest_heroes";

/** Far longer than any fight, in seconds. */
const Endless = 9999999;

/** One small hero against a crowd: four times as fast and six times as strong. */
export class FightAIPibbo extends FightAIGuestHeroes {
  protected readonly guests = [{ heroId: "pibbo_base", levelId: 22, slot: 2 }];

  protected override welcome(calc: Calculator, guest: Unit): void {
    this.applyBuffOnTarget(calc, guest);
  }

  applyBuffOnTarget(calc: Calculator, unit: Unit): void {
    // The builders below refer to these keys as text, so renaming a key here means renaming it
    // there: "n2" feeds the speed value, "n3" its duration and "n1" the attack value.
    const context: FormulaContext = new Map(Object.entries({ n1: 5, n2: 3, n3: Endless }));
    const speed = EffectBuilder.withClass("SpeedModifier")
      .id("eff_buff_speed")
      .on(EffectTarget.Target)
      .params({ value: "n2", value_anim: "n2", positive: true })
      .lastsFor("n3")
      .singleton(false)
      .visuals({ icon_id: "fight:icons/speed" })
      .build();
    const attack = EffectBuilder.withName("eff_buff_attack")
      .buffStat(StatsDatabase.StatAttack)
      .on(EffectTarget.Caster)
      .value("n1")
      .infinite()
      .visuals({ icon_id: "fight:icons/attackBuff" })
      .build();
    for (const buff of [speed, attack]) {
      // The unit is both caster and only target, so the effect aimed at the target and the one
      // aimed at the caster land on the same hero.
      new EnqueueEffectAction(unit, buff, [unit], context).execute(calc);
    }
  }
}

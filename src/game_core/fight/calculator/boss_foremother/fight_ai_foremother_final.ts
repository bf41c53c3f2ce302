/*
 * Varies the foremother fight for its last stage by overriding two steps of the base class. The
 * body is spawned from another id as a plain Unit. When the second phase begins, the base steps
 * run first, then come a pause and a dialog, and last each enemy of the body gets three endless
 * effects.
 */
import { EffectBuilder, type EffectBuilder_Class } from "../../../balance/effect_builder";
import { StatsDatabase } from "../../../model/databases/stats_database";
import { EffectTarget } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import type { FormulaContext } from "../../composite/formula_context";
import { Effect } from "../../effects/effect";
import { Unit } from "../../unit";
import { pause, showDialog } from "../generic/staging";
import { FightAIForemother } from "./fight_ai_foremother";

/**
 * The value is formula text, not a number: "n1" or "n2" gets its number from the context that
 * applyBuff passes.
 */
const lasting = (
  id: string,
  kind: (builder: EffectBuilder_Class) => EffectBuilder,
  value: string,
) =>
  kind(EffectBuilder.withName(id))
    .on(EffectTarget.Caster)
    .value(value)
    .infinite()
    .visuals({ icon_id: "fight:icons/attackBuff" })
    .build();

/** The last stand: when the body wakes, the heroes grow beyond themselves. */
export class FightAIForemotherFinal extends FightAIForemother {
  protected override makeBody(calc: Calculator): Unit {
    return this.respawnBody("cx_foremother", calc, Unit);
  }

  protected override begin2ndPhase(calc: Calculator, body: Unit): void {
    super.begin2ndPhase(calc, body);
    pause(calc, 1);
    showDialog(calc, "arc05_dlg52");
    for (const hero of calc.field.listEnemiesOf(body)) this.applyBuff(calc, hero);
  }

  applyBuff(calc: Calculator, target: Unit): void {
    const { StatIncomeDamageModifier, StatAttack, StatAbilityPower } = StatsDatabase;
    const context: FormulaContext = new Map(Object.entries({ n1: 10, n2: 0.8 }));
    const buffs = [
      lasting("eff_buff_health", (effect) => effect.debuffStat(StatIncomeDamageModifier), "n2"),
      lasting("eff_buff_attack", (effect) => effect.buffStat(StatAttack), "n1"),
      lasting("eff_buff_ability", (effect) => effect.buffStat(StatAbilityPower), "n1"),
    ];
    for (const buff of buffs) {
      // The hero is both caster and target, since the effects are aimed at their caster.
      calc.effectsManager.addEffect(Effect.instantiate(buff, target, [target], context, calc));
    }
  }
}

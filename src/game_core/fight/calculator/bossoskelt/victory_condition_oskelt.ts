/*
 * Settles the fight by the script's count of living heads, which includes those waiting off the
 * field. An empty left side is checked first and loses, whatever the count.
 */
import { FightResult } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import type { IVictoryCondition } from "../i_victory_condition";
import type { FightAIOskeltFinal } from "./fight_ai_oskelt_final";

/** Won with the last head; minions do not count. */
export class VictoryConditionOskelt implements IVictoryCondition {
  constructor(private readonly fightAI: FightAIOskeltFinal) {}

  check(calc: Calculator): FightResult {
    if (calc.field.left.isEmpty()) return FightResult.Defeat;
    return this.fightAI.getOskeltAliveHeadsAmount() > 0
      ? FightResult.Continues
      : FightResult.Victory;
  }
}

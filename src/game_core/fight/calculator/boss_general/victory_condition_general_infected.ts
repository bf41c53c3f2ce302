/*
 * Decides the infected general's fight from his life and the heroes' side of the field.
 */
import { FightResult } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import type { IVictoryCondition } from "../i_victory_condition";
import type { FightAIGeneralInfected } from "./fight_ai_general_infected";

export class VictoryConditionGeneralInfected implements IVictoryCondition {
  constructor(private readonly fightAI: FightAIGeneralInfected) {}

  check(calc: Calculator): FightResult {
    // Asked first, so his death wins even when no hero is left.
    if (!this.fightAI.isGeneralAlive()) return FightResult.Victory;
    return calc.field.left.isEmpty() ? FightResult.Defeat : FightResult.Continues;
  }
}

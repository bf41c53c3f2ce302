import { FightResult } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import type { IVictoryCondition } from "../i_victory_condition";
import type { FightAIForemother } from "./fight_ai_foremother";

/** Won with the body's death, even when no hero is left on the field. */
export class VictoryConditionForemother implements IVictoryCondition {
  constructor(private readonly fightAI: FightAIForemother) {}

  check(calc: Calculator): FightResult {
    if (!this.fightAI.isForemotherAlive()) return FightResult.Victory;
    return calc.field.left.isEmpty() ? FightResult.Defeat : FightResult.Continues;
  }
}

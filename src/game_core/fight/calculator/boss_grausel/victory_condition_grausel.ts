/*
 * Decides after the boss's flight how many enemies may still stand for a win. The script's escape
 * flag raises that number from 0 to 1, and an empty left side loses before enemies are counted.
 */
import { FightResult } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import type { IVictoryCondition } from "../i_victory_condition";
import type { FightAIGrausel } from "./fight_ai_grausel";

/** After the boss's escape the last of his soldiers gives up. */
export class VictoryConditionGrausel implements IVictoryCondition {
  constructor(private readonly fightAI: FightAIGrausel) {}

  check({ field }: Calculator): FightResult {
    if (field.left.isEmpty()) return FightResult.Defeat;
    // Two soldiers left after the escape keep the fight going, one ends it; before the escape even
    // a single enemy does.
    const enemiesToLeave = this.fightAI.isGrauselEscaped() ? 1 : 0;
    return field.right.getNumberOfUnits() <= enemiesToLeave
      ? FightResult.Victory
      : FightResult.Continues;
  }
}

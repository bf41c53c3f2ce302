import { FightResult } from "../../../model/enums";
import type { Calculator } from "../../calculator";
import type { IVictoryCondition } from "../i_victory_condition";

/** The fight ends with the last unit of a side; a draw is lost. */
export class VictoryCondition implements IVictoryCondition {
  check(calc: Calculator): FightResult {
    if (calc.field.left.isEmpty()) return FightResult.Defeat;
    return calc.field.right.isEmpty() ? FightResult.Victory : FightResult.Continues;
  }
}

import type { FightResult } from "../../model/enums";
import type { Calculator } from "../calculator";

/** Asked after every step whether the fight goes on. */
export interface IVictoryCondition {
  check(calc: Calculator): FightResult;
}

// Builds the calculator that a fight needs: the one place that puts scripts and class tables together.
import type { FightInfo } from "../../campaign/fight_info";
import type { MissionState } from "../../campaign/mission_state";
import type { Random } from "../../random";
import { ABILITY_CLASSES } from "../abilities/ability_classes";
import { Calculator } from "../calculator";
import { CONSUMABLE_CLASSES } from "../consumables/consumable_classes";
import { EFFECT_CLASSES } from "../effects/effect_classes";
import type { FightClasses } from "../fight_classes";
import type { ILogger } from "../i_logger";
import { BEHAVIOR_CLASSES } from "../runtime/behavior_classes";
import { SKILL_CLASSES } from "../runtime/skills/skill_classes";
import { FightAI } from "./generic/fight_ai";
import { VictoryCondition } from "./generic/victory_condition";
import { type FightScript, makeSpecialFight } from "./special_fights";

export const FIGHT_CLASSES: FightClasses = {
  abilities: ABILITY_CLASSES,
  effects: EFFECT_CLASSES,
  behaviors: BEHAVIOR_CLASSES,
  skills: SKILL_CLASSES,
  consumables: CONSUMABLE_CLASSES,
};

/** Every start of a fight, a restart too, takes a new calculator. */
export class CalculatorFactory {
  /** For a fight of the campaign; the mission state tells what earlier fights of the mission left. */
  static create(
    fightInfo: FightInfo,
    missionState: MissionState | null | undefined,
    logger: ILogger | undefined,
    random: Random,
  ): Calculator {
    const script = makeSpecialFight(fightInfo, missionState ?? undefined);
    return make(script ?? ordinaryFight(), logger, random);
  }

  static makeDefaultCalculator(logger: ILogger | undefined, random: Random): Calculator {
    return make(ordinaryFight(), logger, random);
  }
}

function ordinaryFight(): FightScript {
  return { fightAI: new FightAI(), victoryCondition: new VictoryCondition() };
}

function make(script: FightScript, logger: ILogger | undefined, random: Random): Calculator {
  return new Calculator({ ...script, logger, random, classes: FIGHT_CLASSES });
}

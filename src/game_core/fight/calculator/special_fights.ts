// Which fights run by a script of their own. The first row that fits a fight decides.
import type { FightInfo } from "../../campaign/fight_info";
import type { MissionState } from "../../campaign/mission_state";
import type { IFightAI } from "./i_fight_ai";
import type { IVictoryCondition } from "./i_victory_condition";

export interface FightScript {
  fightAI: IFightAI;
  victoryCondition: IVictoryCondition;
}

interface SpecialFight {
  matches(fight: FightInfo): boolean;
  make(fight: FightInfo, missionState: MissionState | undefined): FightScript;
}

const SPECIAL_FIGHTS: readonly SpecialFight[] = [];

export function makeSpecialFight(
  fight: FightInfo,
  missionState: MissionState | undefined,
): FightScript | undefined {
  return SPECIAL_FIGHTS.find((special) => special.matches(fight))?.make(fight, missionState);
}

/*
 * Sets out how strength becomes numbers: heroes are rated from level and attributes, teams from a
 * list of powers, missions with the help of their mobs, and two powers compare to a difficulty.
 */
import type { Mission } from "../campaign/mission";
import type { MissionDifficulty } from "../model/enums";
import type { IMobProvider } from "../model/providers";
import type { AttributeMap } from "../model/units/attribute";
import type { CharacterLevel } from "../model/units/character_level";

export interface IPowerCalculator {
  calculateHeroPower(level: CharacterLevel, attributes: AttributeMap): number;
  calculateTeamPower(powers: readonly number[]): number;
  calculateMissionPower(mission: Mission, mobs: IMobProvider): number;
  compareTeamPowers(myPower: number, theirPower: number): MissionDifficulty;
}

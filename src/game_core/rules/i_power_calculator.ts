import type { Mission } from "../campaign/mission";
import type { AttributeMap } from "../model/attribute";
import type { CharacterLevel } from "../model/character_level";
import type { MissionDifficulty } from "../model/enums";
import type { IMobProvider } from "../model/providers";

export interface IPowerCalculator {
  calculateHeroPower(level: CharacterLevel, attributes: AttributeMap): number;
  calculateTeamPower(powers: readonly number[]): number;
  calculateMissionPower(mission: Mission, mobs: IMobProvider): number;
  compareTeamPowers(myPower: number, theirPower: number): MissionDifficulty;
}

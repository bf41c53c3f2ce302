/*
 * Turns attributes into a single power number and compares such numbers. Hero powers are added up
 * to a team's, and a mission's power comes from its fights, which are handed this calculator to
 * evaluate their enemies. The comparison then sorts the two totals into a difficulty by two
 * balance coefficients.
 */
import type { Mission } from "../campaign/mission";
import type { BalanceValues } from "../model/balance_values";
import { MissionDifficulty } from "../model/enums";
import type { IMobProvider } from "../model/providers";
import type { AttributeMap } from "../model/units/attribute";
import type { CharacterLevel } from "../model/units/character_level";
import type { IPowerCalculator } from "./i_power_calculator";

export class PowerCalculatorImpl implements IPowerCalculator {
  constructor(private readonly balanceValues: BalanceValues) {}

  calculateHeroPower(level: CharacterLevel, attributes: AttributeMap): number {
    // A missing attribute counts as 0, so an incomplete map still gives a number.
    const stat = (id: string) => attributes.get(id)?.eval() ?? 0;
    const critical = 1 + stat("critical") * this.balanceValues.getCritModifier();
    const ability = stat("ability_power") * (level.abilityValue ?? 0);
    // Rounding comes last, on the sum, so fractions of the parts can still add up to a point.
    return Math.round(stat("health") / 15 + stat("attack") * critical + ability);
  }

  calculateTeamPower(powers: readonly number[]): number {
    return powers.reduce((sum, power) => sum + power, 0);
  }

  /** The power that the mission states, else that of its strongest fight. */
  calculateMissionPower(mission: Mission, mobs: IMobProvider): number {
    if (mission.power !== undefined && mission.power !== null) return mission.power;
    // The leading 0 is the answer for a mission without fights; Math.max of nothing is -Infinity.
    return Math.max(0, ...mission.fights.map((fight) => fight.evalPower(this, mobs)));
  }

  compareTeamPowers(myPower: number, theirPower: number): MissionDifficulty {
    // Easy is tested first and includes its limit, while a power exactly at the hard limit is
    // still Medium.
    if (myPower * this.balanceValues.getPowerEasyCoeff() >= theirPower)
      return MissionDifficulty.Easy;
    if (myPower * this.balanceValues.getPowerHardCoeff() < theirPower)
      return MissionDifficulty.Hard;
    return MissionDifficulty.Medium;
  }
}

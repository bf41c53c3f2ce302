// What an account's level brings besides the features that it opens.
import { EnergyService } from "#game_core/rules/energy_service";

/** Account experience from this level to the next. */
export function reputationToRankUp(level: number): number {
  return 60 + 40 * level;
}

export interface EnergyRules {
  /** Up to here the energy refills by itself. */
  max: number;
  /** ms for one point. */
  restoreMs: number;
  /** Hard currency for a refill. */
  refillCost: number;
}

export function energyRules(kind: "pve" | "pvp", level: number): EnergyRules {
  return kind === "pve"
    ? {
        max: new EnergyService().getMaxPveEnergy() + level - 1,
        restoreMs: 45_000,
        refillCost: 9 + level,
      }
    : { max: 5, restoreMs: 1_800_000, refillCost: 10 };
}

import type { EnergyRules } from "../world/account_levels";
import type { EnergyState } from "./player_state";

/** Counts up what was refilled until now. More than the maximum stays as it is. */
export function refillEnergy(
  energy: EnergyState,
  { max, restoreMs }: EnergyRules,
  now: number,
): void {
  if (energy.value < max && energy.restoresSince !== undefined) {
    const points = Math.max(0, Math.floor((now - energy.restoresSince) / restoreMs));
    energy.value = Math.min(max, energy.value + points);
    energy.restoresSince += points * restoreMs;
  }
  // A clock set back must not stop the refill.
  if (energy.value >= max) energy.restoresSince = undefined;
  else energy.restoresSince = Math.min(energy.restoresSince ?? now, now);
}

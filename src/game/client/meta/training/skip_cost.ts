import type { PlayerHero } from "#game_core/model/player/player_hero";
import { TimersService } from "#game_core/model/player/timers_service";
import { serverNow } from "../../../core/profile/server_time";

/** Hard currency for ending the hero's training now; it falls as the training goes on. */
export function skipCostOf({ trainingState: state }: PlayerHero): number {
  if (!state) return 0;
  const { startTime, completionTime, skipCost } = state;
  return TimersService.getCurrentSkipCost(startTime, completionTime, serverNow(), skipCost);
}

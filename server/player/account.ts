import { reputationToRankUp } from "../world/account_levels";
import type { PlayerState } from "./player_state";

/** One level at a time: the client tells of each by itself, and some bring things that must be told. */
export function gainReputation(player: PlayerState, amount: number): void {
  player.reputation += amount;
  const needed = reputationToRankUp(player.level);
  if (player.reputation < needed) return;
  player.reputation -= needed;
  player.level += 1;
}

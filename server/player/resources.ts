/*
 * Turns the player's balances into the fields of an answer. Amounts are taken as stored, while
 * energy limits, refill times and costs, and the reputation for the next level are looked up by
 * account level. Energy is not refilled here: that must have happened before, as `Turn` does when
 * it is made.
 */
import type { ResourcesAnswer } from "#game_core/proto/api";
import { energyRules, reputationToRankUp } from "../world/account_levels";
import type { PlayerState } from "./player_state";

/** What every answer says of the player's balances; the client learns of new ones in no other way. */
export function resourcesAnswer(player: PlayerState): ResourcesAnswer {
  const pve = energyRules("pve", player.level);
  const pvp = energyRules("pvp", player.level);
  return {
    energyPvE: player.energy.pve.value,
    pveEnergyMaxValue: pve.max,
    pveEnergyRestoreTime: pve.restoreMs,
    pveEnergyRestoreStartTime: player.energy.pve.restoresSince ?? null,
    pveEnergyRestoreCost: pve.refillCost,
    energyPvP: player.energy.pvp.value,
    pvpEnergyMaxValue: pvp.max,
    pvpEnergyRestoreTime: pvp.restoreMs,
    pvpEnergyRestoreStartTime: player.energy.pvp.restoresSince ?? null,
    pvpEnergyRestoreCost: pvp.refillCost,
    reputation: player.reputation,
    reputationToRankUp: reputationToRankUp(player.level),
    currencySoft: player.soft,
    currencyHard: player.hard,
    pvpRating: player.rating,
    level: player.level,
  };
}

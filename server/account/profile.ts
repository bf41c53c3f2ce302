// Who the player is and what he comes back to.
import type * as api from "#game_core/proto/api";
import { TEXT_LENGTHS } from "#game_core/rules/text_lengths";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { endOutdatedRun } from "../campaign/missions";
import { campaignState } from "../campaign/progress_records";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";
import { listRunningOffers } from "../shop/offers";
import { deliverPaidOrders } from "../shop/payments";
import { forfeitForgottenFight } from "../social/arena";
import { completedTutorials } from "./tutorials";

export function loadProfile(
  turn: Turn,
  { clientId }: { clientId: string },
): Fields<api.LoadProfileAnswer> {
  const { playerId, player, store, records } = turn;
  // Refused before anything on the turn is changed: the client id must belong to the player of
  // this turn.
  if (!store.players.isClientOf(playerId, clientId)) throw new Refusal("NOT_ALLOWED");
  turn.showsDailyMissions = true;
  // These four steps come before the answer is put together, so that what they change is already
  // in the state and the run it reads.
  endOutdatedRun(turn);
  forfeitForgottenFight(turn);
  deliverPaidOrders(turn);
  listRunningOffers(turn);
  // A mission is named as paid only while its run has no finished fight; without a run, or after
  // the first fight, the field is undefined.
  return {
    clientId,
    state: SerializationService.serialize(records.whole(playerId, store.clans.clanOf(playerId))),
    completedTutorials: completedTutorials(player),
    campaignState: SerializationService.serialize(campaignState(player)),
    paidMissionUid: player.run?.finishedFights.length === 0 ? player.run.pointUid : undefined,
  };
}

/** Renews the session; an idle player hears here of what has happened meanwhile. */
export function loadResources(turn: Turn): object {
  turn.showsDailyMissions = true;
  return {};
}

export function updateProfile({ player }: Turn, request: { name: string }): { name: string } {
  const name = request.name.trim();
  // The length is counted in code points after trimming, so an emoji made of one surrogate pair
  // counts as 1, not 2. A name of spaces alone is refused.
  if (name === "" || [...name].length > TEXT_LENGTHS.playerName) throw new Refusal("NOT_ALLOWED");
  player.name = name;
  return { name };
}

// Clans: founding, finding, joining and leaving them.

import { Clan } from "#game_core/clans/clan";
import { ClanDetails } from "#game_core/clans/clan_details";
import { ClanInvitation } from "#game_core/clans/clan_invitation";
import { Feature } from "#game_core/model/enums";
import { record } from "#game_core/model/record";
import type * as api from "#game_core/proto/api";
import { TEXT_LENGTHS } from "#game_core/rules/text_lengths";
import { SerializationService } from "#game_core/serialization/serialization_service";
import type { Turn } from "../player/turn";
import { Refusal } from "../request/refusal";
import { type ClanRecord, type JoinRequest, MAX_MEMBERS } from "../store/clans";
import { ADMISSION_MS, thankForAdmission } from "./made_up_life";
import { MAX_PROFILES } from "./other_players";

/**
 * A missing query searches with an empty text, and spaces around it do not count.
 */
export function listClans(
  { store }: Turn,
  { query = "" }: { query?: string | undefined },
): { clans: string[] } {
  const clans = store.clans.find(query.trim()).map(({ id, name, rating, memberCount }) =>
    SerializationService.serialize(
      record(Clan, {
        id,
        name,
        rating,
        membersNumber: memberCount,
        membersMax: MAX_MEMBERS,
      }),
    ),
  );
  return { clans };
}

/**
 * Open to members and strangers alike; only an unknown id is refused.
 */
export function getClan(turn: Turn, { id }: { id: number }): { clan: string } {
  return { clan: details(turn, clanWith(turn, id)) };
}

export function createClan(turn: Turn, request: { name: string }): { details: string } {
  const { store, playerId } = turn;
  refuseMembers(turn);
  const name = request.name.trim();
  // Spreading the name counts code points rather than UTF-16 units, so an emoji such as a single
  // smiley takes one place, not two.
  if (name === "" || [...name].length > TEXT_LENGTHS.clanName) throw new Refusal("NOT_ALLOWED");
  // The store returns no id when it did not add the clan, which is answered as a name already in
  // use.
  const id = store.clans.add(name, playerId);
  if (id === undefined) throw new Refusal("ALREADY_EXISTS");
  turn.player.clanNewsAt = turn.now;
  return { details: details(turn, clanWith(turn, id)) };
}

/** The clan's admin decides. */
export function joinClan(turn: Turn, { id }: { id: number }): object {
  refuseMembers(turn);
  // Checked here for the asking player and again in `answerRequest`, because the clan may fill up
  // while the request waits.
  if (clanWith(turn, id).memberCount >= MAX_MEMBERS) throw new Refusal("NOT_ALLOWED");
  turn.store.clans.addRequest(id, turn.playerId);
  turn.player.clanNewsAt = turn.now + ADMISSION_MS;
  return {};
}

/**
 * The id must be that of the player's present clan, so a repeated call, or one from a player
 * without a clan, is refused.
 */
export function leaveClan({ store, playerId }: Turn, { id }: { id: number }): object {
  if (store.clans.clanOf(playerId) !== id) throw new Refusal("NOT_ALLOWED");
  store.clans.removeMember(id, playerId);
  return {};
}

export function listOwnRequests({ store, playerId }: Turn): { requests: string[] } {
  return { requests: store.clans.requestsOf(playerId).map(invitation) };
}

/** The oldest ones. As they are answered the others move up. */
export function listRequestsToClan(turn: Turn, { id }: { id: number }): { invitations: string[] } {
  // Called for its check alone: it throws unless the player is the clan's admin.
  ownClan(turn, id);
  const requests = turn.store.clans.requestsTo(id).slice(0, MAX_PROFILES);
  return { invitations: requests.map(invitation) };
}

/**
 * Takes a request off the list and, if it is accepted, makes the asking player a member. Being
 * admin of `clanId` is not enough: the request must be addressed to that same clan, else an admin
 * could answer those of others.
 */
export function answerRequest(
  turn: Turn,
  { clanId, id, accept }: { clanId: number; id: number; accept: boolean },
): { membersList: api.Id[]; clanRating: number } {
  const { clans } = turn.store;
  const clan = ownClan(turn, clanId);
  const request = clans.getRequest(id);
  if (request?.clanId !== clanId) throw new Refusal("NOT_FOUND");
  // Dropped whatever the answer is, so a refused request and one of a player who has since joined
  // a clan both disappear.
  clans.dropRequest(id);
  // He may have found another clan meanwhile.
  if (accept && clans.clanOf(request.playerId) === undefined) {
    // `clan` was read before the new member is added, so its count is that of the others: one
    // below the maximum still lets him in.
    if (clan.memberCount >= MAX_MEMBERS) throw new Refusal("NOT_ALLOWED");
    clans.addMember(clanId, request.playerId);
    thankForAdmission(turn, clanId, request.playerId);
  }
  // Members and rating are read from the store again, so that the answer includes who has just
  // joined.
  return { membersList: clans.membersOf(clanId), clanRating: clanWith(turn, clanId).rating };
}

/**
 * An admin cannot remove himself this way. The answer is built from a clan read after the removal.
 */
export function kickMember(
  turn: Turn,
  { clanId, playerId }: { clanId: number; playerId: number },
): { clan: string } {
  const { clans } = turn.store;
  const { adminId } = ownClan(turn, clanId);
  if (playerId === adminId || clans.clanOf(playerId) !== clanId) throw new Refusal("NOT_ALLOWED");
  clans.removeMember(clanId, playerId);
  return { clan: details(turn, clanWith(turn, clanId)) };
}

/**
 * Also turns away players for whom clans are still locked, so founding and joining need no check
 * of their own.
 */
function refuseMembers({ unlocks, store, playerId }: Turn): void {
  const isMember = store.clans.clanOf(playerId) !== undefined;
  if (isMember || unlocks.isFeatureLocked(Feature.Clans)) throw new Refusal("NOT_ALLOWED");
}

/**
 * Turns an unknown id into a refusal, which lets the callers use the record without testing it.
 */
function clanWith({ store }: Turn, id: number): ClanRecord {
  const clan = store.clans.get(id);
  if (!clan) throw new Refusal("NOT_FOUND");
  return clan;
}

/** The clan when the player is its admin. */
function ownClan(turn: Turn, id: number): ClanRecord {
  const clan = clanWith(turn, id);
  if (clan.adminId !== turn.playerId) throw new Refusal("NOT_ALLOWED");
  return clan;
}

/**
 * The record carries no list of members, so this asks the store for it at the time of the call.
 */
function details({ store }: Turn, { id, name, rating, adminId }: ClanRecord): string {
  return SerializationService.serialize(
    record(ClanDetails, {
      id,
      name,
      avatar: "",
      rating,
      membersList: store.clans.membersOf(id),
      membersMax: MAX_MEMBERS,
      adminId,
    }),
  );
}

/**
 * Serves the player's own requests as well as those to a clan. The `id` is the request's own,
 * which `answerRequest` expects back.
 */
function invitation({ id, clanId, playerId }: JoinRequest): string {
  return SerializationService.serialize(
    record(ClanInvitation, {
      id,
      clanId,
      playerId,
    }),
  );
}

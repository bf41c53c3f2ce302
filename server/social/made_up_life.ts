// What the made-up players do for a player's eyes: they come and go, let him into their clans and ask to join
// his own. Nothing runs in the background: what is due happens with his next request.
import { pick } from "#game_core/random";
import type { Turn } from "../player/turn";
import { MAX_MEMBERS } from "../store/clans";
import type { StoredPlayer } from "../store/players";
import type { Store } from "../store/store";
import { MADE_UP_CLANS } from "../world/made_up_players";
import { say } from "./clan_chat";
import { phrasesFor } from "./made_up_phrases";

const MINUTE = 60_000;
/** Each is online for the first part of his round. */
const ROUND_MS = 300 * MINUTE;
const ONLINE_MS = 75 * MINUTE;
/** Spreads the rounds of neighbouring ids far apart. */
const ROUND_SHIFT_MS = 113 * MINUTE;

export const ADMISSION_MS = 10_000;
const BETWEEN_APPLICANTS_MS = 60 * MINUTE;
const WAITING_APPLICANTS = 3;
/** Larger clans are left to real players. */
const SMALL_CLAN = 12;
/** Who was away so long gives his place, or his made-up members, to those who are there. */
const ABSENCE_MS = 30 * 24 * 60 * MINUTE;

/** The admins are always there, since they answer at any hour. */
export function madeUpLastSeenAt(
  { clans }: Store,
  { id, lastSeenAt }: StoredPlayer,
  now: number,
): number {
  const clanId = clans.clanOf(id);
  if (clanId !== undefined && clans.get(clanId)?.adminId === id) return now;
  const inRound = (now + id * ROUND_SHIFT_MS) % ROUND_MS;
  return Math.max(lastSeenAt, now - Math.max(0, inRound - ONLINE_MS));
}

export function hearFromMadeUpPlayers(turn: Turn): void {
  const { player, playerId, store, now } = turn;
  player.clanNewsAt = Math.min(player.clanNewsAt ?? now, now + BETWEEN_APPLICANTS_MS);
  if (player.clanNewsAt > now) return;
  // Again and again: the clan that he has asked, or his own, may have another admin by then.
  player.clanNewsAt = now + ADMISSION_MS;
  const clanId = store.clans.clanOf(playerId);
  if (clanId === undefined) admit(turn);
  else if (store.clans.get(clanId)?.adminId === playerId) sendApplicants(turn, clanId);
}

export function thankForAdmission(turn: Turn, clanId: number, memberId: number): void {
  if (turn.store.players.isMadeUp(memberId))
    say(turn, clanId, memberId, pick(phrasesFor(turn.player).thanks, turn.random)!);
}

/** Into the last of their clans that he has asked and that has room. */
function admit(turn: Turn): void {
  const { clans, players } = turn.store;
  clans.makeRoom(turn.now - ABSENCE_MS);
  const clan = clans
    .requestsOf(turn.playerId)
    .flatMap(({ clanId }) => clans.get(clanId) ?? [])
    .findLast(({ memberCount, adminId }) => memberCount < MAX_MEMBERS && players.isMadeUp(adminId));
  if (!clan) return;
  clans.addMember(clan.id, turn.playerId);
  const greet = pick(phrasesFor(turn.player).greetings, turn.random)!;
  say(turn, clan.id, clan.adminId, greet(turn.player.name));
}

function sendApplicants({ store: { clans }, player, now, random }: Turn, clanId: number): void {
  player.clanNewsAt = now + BETWEEN_APPLICANTS_MS;
  if (clans.membersOf(clanId).length >= SMALL_CLAN) return;
  if (clans.madeUpWithoutClan().length < WAITING_APPLICANTS)
    clans.leaveDeserted(MADE_UP_CLANS, now - ABSENCE_MS);
  const free = clans.madeUpWithoutClan();
  for (let waiting = clans.requestsTo(clanId).length; waiting < WAITING_APPLICANTS; waiting++) {
    const [applicant] = free.splice(Math.floor(random() * free.length), 1);
    if (applicant !== undefined) clans.addRequest(clanId, applicant);
  }
}

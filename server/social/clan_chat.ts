/*
 * Keeps a clan's chat and tells its members of new messages. `sendMessage` checks the sender and
 * the text, then `say` stores the message and queues an event in the state of each other member
 * who is not made up. `say` itself checks no membership, so its callers must have done so. Both
 * reading and sending answer with the clan's messages as the store holds them.
 */
import { Message } from "#game_core/clans/message";
import { Event } from "#game_core/events/event";
import { EventType } from "#game_core/model/enums";
import { record } from "#game_core/model/record";
import { TEXT_LENGTHS } from "#game_core/rules/text_lengths";
import { SerializationService } from "#game_core/serialization/serialization_service";
import type { Turn } from "../player/turn";
import { Refusal } from "../request/refusal";
import { cutText } from "../request/shape";

/** Of one kind: who was away long need not hear of every message. */
const MAX_WAITING_EVENTS = 20;

/**
 * A player without a clan is refused too, since `undefined` equals no clan id.
 */
export function listMessages(turn: Turn, { clanId }: { clanId: number }): { messages: string[] } {
  const { clans } = turn.store;
  if (clans.clanOf(turn.playerId) !== clanId) throw new Refusal("NOT_ALLOWED");
  const messages = clans
    .messagesOf(clanId)
    .map(({ senderId, text, sentAt }) =>
      SerializationService.serialize(record(Message, { senderId, text, sentAt: new Date(sentAt) })),
    );
  return { messages };
}

export function sendMessage(
  turn: Turn,
  { clanId, text }: { clanId: number; text: string },
): { messages: string[] } {
  const { store, playerId } = turn;
  // The text is cut before the check for emptiness, so what counts is what would be stored. Text
  // that is too long is shortened, not refused.
  const said = cutText(text, TEXT_LENGTHS.chatMessage);
  if (store.clans.clanOf(playerId) !== clanId || said === "") throw new Refusal("NOT_ALLOWED");
  say(turn, clanId, playerId, said);
  return listMessages(turn, { clanId });
}

/** The other members hear of it with their next answer. */
export function say(turn: Turn, clanId: number, senderId: number, text: string): void {
  const { clans, players } = turn.store;
  clans.addMessage(clanId, { senderId, text, sentAt: turn.now });
  // Of made-up players no session tells that they are there.
  players.noteSeen(senderId, turn.now);
  // The sender need not be the player of this turn, who may then be among those told.
  for (const memberId of clans.membersOf(clanId)) {
    if (memberId !== senderId && !players.isMadeUp(memberId)) announce(turn, memberId, clanId);
  }
}

function announce({ store, now, player, playerId }: Turn, memberId: number, clanId: number): void {
  // For the turn's own player the event must go into the state that the turn is working on, not
  // into one fetched from the store.
  const member = memberId === playerId ? player : store.players.get(memberId)?.state;
  // With 20 events waiting no further one is queued, but the message itself is already stored with
  // the clan.
  if (!member || member.events.length >= MAX_WAITING_EVENTS) return;
  const event = record(Event, {
    id: String(store.nextId("event")),
    type: EventType.IncomingMessage,
    createdAt: new Date(now),
    objectId: clanId,
  });
  member.events.push(SerializationService.serialize(event));
  store.players.save(memberId, member);
}
